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
  /** Null when nothing is chosen. */
  value: unknown[] | null;
  /** The suggestion, or the rows of the table; one that was never loaded has its key alone. */
  options?: LookupOption[];
}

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
  /** What the newest search has found, as records with `value` and `label`; a new list for each answer. */
  listOptions?: readonly LookupOption[];
  /** Records of chosen values that the owner has, which name them whatever was found. */
  chosenOptions?: readonly LookupOption[];
  /** Searches for suggestions, as many as the count. */
  onListSearch: (text: string, count: number) => void;
  onTableSearch: LookupTableSearch;
  tableSettings: LookupTableSettings;
  /** Where the rows of the table have what options call `label` and `value`. */
  tableRowLabelFieldName?: string;
  tableRowValueFieldName?: string;
  popupTitle?: ReactNode;
  onChange?: (choices: LookupChoices, name?: string) => void;
}

const SUGGESTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS + 1;
const NONE: readonly never[] = [];

/** Finds several records among many: one by typing, or any number in a table. The owner searches. */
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
      return { [labelField ?? 'label']: label, [valueField ?? 'value']: value, [rowKey]: value };
    },
    [labelField, valueField, rowKey],
  );
  const known = useMemo(
    () => [...listOptions, ...chosenOptions].map(toRow),
    [listOptions, chosenOptions, toRow],
  );
  const { rows, keep } = useRowsOf(values, known, rowKey);
  const [only] = values.length === 1 ? rows : [];

  const change = (keys: readonly unknown[], options: LookupOption[]) => {
    setValues(keys);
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
            keep(selected);
            change(keys, selected);
          }}
        />
      </PopupPortal>
    </>
  );
}
MultiSelectLookup.displayName = 'MultiSelectLookup';

interface KnownRows {
  values: readonly unknown[];
  known: readonly object[];
  rows: readonly object[];
}

/** The rows of the chosen values, which stay known when other options come. */
function useRowsOf(values: readonly unknown[], known: readonly object[], rowKey: string) {
  const merge = (earlier: readonly object[]) =>
    mergeSelectedRows({ selectedRowsData: known, data: earlier, selectedIds: values, key: rowKey });
  const [state, setState] = useState<KnownRows>(() => ({ values, known, rows: merge(NONE) }));
  if (state.values !== values || state.known !== known) {
    setState({ values, known, rows: merge(state.rows) });
  }
  return {
    rows: state.rows,
    keep: (rows: readonly object[]) => setState((now) => ({ ...now, rows })),
  };
}
