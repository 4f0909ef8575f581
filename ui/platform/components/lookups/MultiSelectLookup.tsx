/*
 * Joins a combo box for typing and a popup table into one field that selects several records. Both
 * parts read the same `values` and `rows`, and each reports a selection in two steps: `keep`
 * stores the records that came with it, then `change` sets the new keys and tells the owner.
 * `useRowsOf` derives the rows again whenever the values or the options become a different list,
 * so these lists must keep their identity while nothing changes.
 */
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import { Device } from '../../core/shell/Device';
import { ComboBoxConstants } from '../comboBoxes/ComboBoxConstants';
import type { ComboValue } from '../comboBoxes/comboBoxUtils';
import {
  MultiSelectLookupComboBox,
  type MultiSelectLookupComboBoxProps,
} from '../comboBoxes/lookup/MultiSelectLookupComboBox';
import { PopupPortal } from '../popups/PopupPortal';
import { readField } from '../table/TableColumn';
import { type LookupTableSearch, type LookupTableSettings, mergeSelectedRows } from './lookupTable';
import type { LookupOption } from './SingleSelectLookup';
import { SelectionPopup, type SelectionPopupProps } from './selectionPopup/SelectionPopup';
import { useBrowsing } from './useBrowsing';

export interface LookupChoices {
  /** Null if nothing is selected. */
  value: unknown[] | null;
  /** The selected suggestion or rows. A row that was never loaded consists of its key. */
  options?: LookupOption[];
}

/**
 * The combo box's props that this component supplies itself. Since it passes no field names on,
 * options have to use `value` and `label`.
 */
type OfField =
  | 'value'
  | 'options'
  | 'chosenOption'
  | 'onInputChange'
  | 'onOpenLookup'
  | 'onChange'
  | 'labelFieldName'
  | 'valueFieldName';
type OfPopup = 'limitSelectionConfig' | 'isShowCheckboxForMultiSelect' | 'rowsOnPage';

export interface MultiSelectLookupProps
  extends Omit<MultiSelectLookupComboBoxProps, OfField>,
    Pick<SelectionPopupProps, OfPopup> {
  value?: readonly unknown[] | null;
  /** The results of the latest search, with `value` and `label`. Each response has to be a new list. */
  listOptions?: readonly LookupOption[];
  /** The records of selected values, for their labels. They needn't be among `listOptions`. */
  chosenOptions?: readonly LookupOption[];
  /** Searches for suggestions, at most `count` of them. */
  onListSearch: (text: string, count: number) => void;
  onTableSearch: LookupTableSearch;
  tableSettings: LookupTableSettings;
  /** The field of the table's rows that corresponds to the `label` of an option. */
  tableRowLabelFieldName?: string;
  tableRowValueFieldName?: string;
  popupTitle?: ReactNode;
  /**
   * An empty selection is reported as `{ value: null }`, without `options`.
   */
  onChange?: (choices: LookupChoices, name?: string) => void;
}

/**
 * Asks for one record more than the combo box's maximum, so a response of this length means that
 * there are more matches than the maximum.
 */
const SUGGESTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS + 1;
/**
 * Has to be one shared list. An inline `[]` as a default would be new in each render, `known`
 * would change with it, and `useRowsOf` would set its state without end.
 */
const NONE: readonly never[] = [];

/** Selects several records: one by typing, or any number in a table. Callbacks do the search. */
export function MultiSelectLookup({
  value: givenValue,
  listOptions = NONE,
  chosenOptions = NONE,
  onListSearch,
  onTableSearch,
  tableSettings,
  tableRowLabelFieldName: labelField,
  tableRowValueFieldName: valueField,
  popupTitle,
  limitSelectionConfig,
  isShowCheckboxForMultiSelect,
  rowsOnPage,
  onChange,
  ...props
}: MultiSelectLookupProps) {
  const { rowKey } = tableSettings;
  const [values, setValues] = useFollowedValue(useSameWhileEqual(givenValue || NONE));
  const { open, popup, defaultSearch } = useBrowsing('_multi_select_lookup_popup_');

  const toRow = useCallback(
    (option: LookupOption) => {
      const value = readField(option, 'value');
      const label = readField(option, 'label');
      // The key comes last, so it wins if one of the field names equals `rowKey`. With the key
      // `id` and no field names, the option `{ value: 7, label: 'Oslo' }` becomes `{ label:
      // 'Oslo', value: 7, id: 7 }`.
      return { [labelField ?? 'label']: label, [valueField ?? 'value']: value, [rowKey]: value };
    },
    [labelField, valueField, rowKey],
  );
  const known = useMemo(
    () => [...listOptions, ...chosenOptions].map(toRow),
    [listOptions, chosenOptions, toRow],
  );
  const { rows, keep } = useRowsOf(values, known, rowKey);
  // Undefined unless exactly one value is selected and its row is known. The combo box then gets
  // no `chosenOption`.
  const [only] = values.length === 1 ? rows : [];

  const change = (keys: readonly unknown[], options: LookupOption[]) => {
    setValues(keys);
    // The owner gets a copy of the keys, so changing that array doesn't alter the one held here.
    const choices = keys.length ? { value: [...keys], options } : { value: null };
    onChange?.(choices, props.name);
  };
  return (
    <>
      <MultiSelectLookupComboBox
        {...props}
        value={values as readonly ComboValue[]}
        options={listOptions}
        chosenOption={
          only && { value: readField(only, rowKey), label: readField(only, labelField ?? 'label') }
        }
        onInputChange={(text) => onListSearch(text, SUGGESTIONS)}
        onOpenLookup={open}
        onChange={({ value, options = [] }) => {
          // Suggestions lack the table's key field, so they are converted before they are stored
          // as rows. The owner still receives them unconverted.
          keep(options.map(toRow));
          change(value ?? NONE, options);
        }}
      />
      <PopupPortal {...popup}>
        <SelectionPopup
          tableSettings={tableSettings}
          limitSelectionConfig={limitSelectionConfig}
          isShowCheckboxForMultiSelect={isShowCheckboxForMultiSelect}
          rowsOnPage={rowsOnPage}
          defaultSearch={defaultSearch}
          isMultiSelection
          isShowClearAndClose={Device.mobile}
          isClearAndCloseDisabled={values.length === 0}
          title={popupTitle}
          selectedKeys={values}
          selectedRowsData={rows}
          onSearch={onTableSearch}
          onSelect={(keys, selected) => {
            // Rows of the table are stored and reported as they are, without `toRow`.
            keep(selected);
            change(keys, selected);
          }}
        />
      </PopupPortal>
    </>
  );
}
MultiSelectLookup.displayName = 'MultiSelectLookup';

/**
 * The lists from which `rows` was last derived, stored with it to detect by identity when it is
 * outdated.
 */
interface KnownRows {
  values: readonly unknown[];
  known: readonly object[];
  rows: readonly object[];
}

/** The rows of the selected values. They are stored, since later options may not include them. */
function useRowsOf(values: readonly unknown[], known: readonly object[], rowKey: string) {
  const merge = (earlier: readonly object[]) =>
    mergeSelectedRows({ selectedRowsData: known, data: earlier, selectedIds: values, key: rowKey });
  const [state, setState] = useState<KnownRows>(() => ({ values, known, rows: merge(NONE) }));
  // Setting state while rendering makes React drop this output and render again at once, so
  // outdated rows aren't shown. The second pass finds the same two lists in the state, which ends
  // the repetition.
  if (state.values !== values || state.known !== known) {
    setState({ values, known, rows: merge(state.rows) });
  }
  return {
    rows: state.rows,
    // Replaces all rows but leaves `values` and `known`, so the next change of the values merges
    // from the rows stored here.
    keep: (rows: readonly object[]) => setState((now) => ({ ...now, rows })),
  };
}
