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

/** A suggestion. Its label and value stand in fields that the owner names. */
export type LookupOption = object;

export interface LookupChoice {
  value: unknown;
  /** The suggestion, or the row of the table. */
  option?: LookupOption;
}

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
  /** What the newest search has found; a new list for each answer. */
  listOptions?: readonly LookupOption[];
  /** The value's field is also the one that identifies a row of the table. */
  listValueFieldName?: string;
  listLabelFieldName?: string;
  /** Searches for suggestions, as many as the count. */
  onListSearch?: (text: string, count: number) => void;
  onTableSearch: LookupTableSearch;
  tableSettings: LookupTableSettings;
  popupTitle?: ReactNode;
  onLookupTableOpen?: () => void;
  onLookupTableClose?: () => void;
  onListClose?: () => void;
}

export type SingleSelectLookupProps = SingleSelectLookupBase &
  (
    | { useNewFormat: true; onChange?: (choice: LookupChoice, name?: string) => void }
    | { useNewFormat?: false; onChange?: (value: unknown, name?: string) => void }
  );

const SUGGESTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS + 1;

/** Finds one record among many: by typing, or in a table. The owner searches. */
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

  const change = (newValue: unknown, option?: LookupOption) => {
    keep(option);
    setValue(newValue as ComboValue);
    if (useNewFormat) onChange?.({ value: newValue, option }, props.name);
    else onChange?.(newValue, props.name);
  };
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
