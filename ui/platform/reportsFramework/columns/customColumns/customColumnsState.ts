import type { CompanyCurrency } from '../../../services/reports/CompanyCurrencyService';
import type { FormatsMap } from '../../model/formatTypeUtils';
import type { CustomColumn } from '../../model/reportRecords';

/** The settings of a custom column that the user can edit. */
export interface CustomColumnAttributes {
  label?: string;
  expression?: string;
  /** The type of the column's values: one of `CUSTOM_COLUMN_DATA_TYPES`. */
  data_type?: string;
  format_string?: string;
  /** The currency of the column's amounts, if the company has several currencies. */
  currency_code?: string;
  do_sum?: boolean;
  isAdvancedMode: boolean;
}

export interface CustomColumnError {
  field: 'format_string' | 'data_type' | 'currency_code' | 'label' | 'expression';
  message: string;
  /** Whether the error is shown at once. Others are shown when the user applies the changes. */
  showImmediately?: boolean;
  /** Whether an icon beside the title of the formula's field shows the error. */
  isShowInLabel?: boolean;
}

/** One custom column as the popup edits it. */
export interface CustomColumnEditorItem {
  /** Whether this is the empty column that is shown if there is no other. It is never saved. */
  isTemplate: boolean;
  name: string;
  /** The column's last title that wasn't blank. */
  label?: string;
  isExpanded: boolean;
  isDirty: boolean;
  isError: boolean;
  errors: readonly CustomColumnError[];
  position?: number;
  attributes: CustomColumnAttributes;
  /** The column as it was loaded. Missing for a new column. */
  stored?: { column: CustomColumn; attributes: CustomColumnAttributes };
}

export interface CustomColumnsPermissions {
  canCreateNewCustomColumn: boolean;
  canCreateNewAdvancedCustomColumn: boolean;
  /** The text "2 of 5 used" for custom columns that can be sorted ("advanced"), or empty without them. */
  advancedCustomColumnsLimitLabel: string;
}

export interface CustomColumnsPopupState extends CustomColumnsPermissions {
  /** Whether all errors are shown, since the user has tried to apply the changes. */
  displayErrors: boolean;
  /** Never empty: if the view has no custom column, the list contains an empty one to fill in. */
  customColumns: readonly CustomColumnEditorItem[];
  customColumnsInitial: readonly CustomColumnEditorItem[];
  /** The loaded formats from which a custom column's format can be chosen, by type of value. */
  formatsMap?: FormatsMap;
  currencyCodes?: readonly CompanyCurrency[];
}
