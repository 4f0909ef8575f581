/*
 * Joins a combo box and a popup table into one field that selects a single record. Whichever part
 * the user selects in, the new value and its record go through `change`, which stores both before
 * it tells the owner. The stored record then returns to both parts: as the combo box's
 * `chosenOption` and as the table's selected row.
 */
import type { ReactNode } from 'react';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { ComboBoxConstants } from '../comboBoxes/ComboBoxConstants';
import { type ComboValue, isEmptyComboValue } from '../comboBoxes/comboBoxUtils';
import {
  SingleSelectLookupComboBox,
  type SingleSelectLookupComboBoxProps,
} from '../comboBoxes/lookup/SingleSelectLookupComboBox';
import { useChosenOption } from '../comboBoxes/lookup/useLookupField';
import { PopupPortal } from '../popups/PopupPortal';
import type { LookupTableSearch, LookupTableSettings } from './lookupTable';
import {
  SingleSelectLookupPopup,
  type SingleSelectLookupPopupProps,
} from './SingleSelectLookupPopup';
import { useBrowsing } from './useBrowsing';

/** A suggestion in a lookup's list. Props name the fields that contain its label and its value. */
export type LookupOption = object;

export interface LookupChoice {
  value: unknown;
  /** The selected suggestion, or the selected row of the table. */
  option?: LookupOption;
}

/**
 * The combo box's props that this component sets itself or offers under another name, such as
 * `listOptions` for `options`.
 */
type OfField =
  | 'options'
  | 'onInputChange'
  | 'onOpenLookup'
  | 'onChange'
  | 'onClose'
  | 'labelFieldName'
  | 'valueFieldName';

interface SingleSelectLookupBase
  extends Omit<SingleSelectLookupComboBoxProps, OfField>,
    Pick<SingleSelectLookupPopupProps, 'customButtonsConfig' | 'selector' | 'selectionPopupRef'> {
  /** The results of the latest search. Each response has to be a new list. */
  listOptions?: readonly LookupOption[];
  /** The field that contains an option's value. It also identifies the rows of the table. */
  listValueFieldName?: string;
  listLabelFieldName?: string;
  /** Searches for suggestions, at most `count` of them. */
  onListSearch?: (text: string, count: number) => void;
  onTableSearch: LookupTableSearch;
  tableSettings: LookupTableSettings;
  popupTitle?: ReactNode;
  onLookupTableOpen?: () => void;
  onLookupTableClose?: () => void;
  /**
   * Belongs to the combo box's list. Closing the table calls `onLookupTableClose` instead.
   */
  onListClose?: () => void;
}

/**
 * `useNewFormat` decides what `onChange` receives. If it is omitted, that is the plain value,
 * without the record.
 */
export type SingleSelectLookupProps = SingleSelectLookupBase &
  (
    | { useNewFormat: true; onChange?: (choice: LookupChoice, name?: string) => void }
    | { useNewFormat?: false; onChange?: (value: unknown, name?: string) => void }
  );

const SUGGESTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS + 1;

/** Selects one record, by typing or in a table. Callbacks do the search. */
export function SingleSelectLookup({
  value: givenValue,
  listOptions,
  listValueFieldName,
  listLabelFieldName,
  chosenOption,
  onListSearch,
  onTableSearch,
  tableSettings,
  popupTitle,
  customButtonsConfig,
  selector,
  selectionPopupRef,
  onLookupTableOpen,
  onLookupTableClose,
  onListClose,
  useNewFormat,
  onChange,
  ...props
}: SingleSelectLookupProps) {
  const [value, setValue] = useFollowedValue(givenValue);
  // Shared by `useChosenOption` and the combo box, so that both read an option's value and label
  // from the same fields.
  const fields = { valueFieldName: listValueFieldName, labelFieldName: listLabelFieldName };
  const { chosen, keep } = useChosenOption(value, {
    ...fields,
    options: listOptions,
    chosenOption,
  });
  const { open, popup, defaultSearch } = useBrowsing('combo-lookup-modal', {
    onOpen: onLookupTableOpen,
    onClose: onLookupTableClose,
  });

  // Clearing the selection in the table arrives here without a key. With `useNewFormat` the owner
  // then still gets an object, whose `value` is undefined.
  const change = (newValue: unknown, option?: LookupOption) => {
    // A row selected in the table needn't be among `listOptions`, so the record itself is handed
    // over along with the value.
    keep(option);
    setValue(newValue as ComboValue);
    // Selecting the record with the value 12 reports `{ value: 12, option }` in the new format and
    // just `12` otherwise.
    if (useNewFormat) onChange?.({ value: newValue, option }, props.name);
    else onChange?.(newValue, props.name);
  };
  // The table identifies its selected row by `rowKey`, which the chosen option may lack, so the
  // value is written into that field. With the key `id` and the value 7, `{ name: 'Oslo' }`
  // becomes `{ name: 'Oslo', id: 7 }`.
  return (
    <>
      <SingleSelectLookupComboBox
        {...props}
        {...fields}
        value={value}
        options={listOptions}
        chosenOption={chosen}
        onInputChange={(text) => onListSearch?.(text, SUGGESTIONS)}
        onOpenLookup={open}
        onChange={(newValue, _, option) => change(newValue, option)}
        onClose={onListClose}
      />
      <PopupPortal {...popup}>
        <SingleSelectLookupPopup
          tableSettings={tableSettings}
          customButtonsConfig={customButtonsConfig}
          selector={selector}
          selectionPopupRef={selectionPopupRef}
          defaultSearch={defaultSearch}
          title={popupTitle}
          isValueSelected={!isEmptyComboValue(value)}
          onSearch={onTableSearch}
          selectedRowsData={chosen && [{ ...chosen, [tableSettings.rowKey]: value }]}
          onLookupSelect={(key, [row]) => change(key, row)}
        />
      </PopupPortal>
    </>
  );
}
SingleSelectLookup.displayName = 'SingleSelectLookup';
