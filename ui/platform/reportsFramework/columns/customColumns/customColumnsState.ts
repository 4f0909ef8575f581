import type { CompanyCurrency } from '../../../services/reports/CompanyCurrencyService';
import type { FormatsMap } from '../../model/formatTypeUtils';
import type { CustomColumn } from '../../model/reportRecords';

/** What somebody says of a custom column. */
export interface CustomColumnAttributes {
  label?: string;
  expression?: string;
  /** One of `CUSTOM_COLUMN_DATA_TYPES`. */
  data_type?: string;
  format_string?: string;
  /** Of amounts, where the company has several currencies. */
  currency_code?: string;
  do_sum?: boolean;
  isAdvancedMode: boolean;
}

export interface CustomColumnError {
  field: 'format_string' | 'data_type' | 'currency_code' | 'label' | 'expression';
  message: string;
  /** Others wait until somebody applies. */
  showImmediately?: boolean;
  /** Stands in the label of the expression. */
  isShowInLabel?: boolean;
}

/** One custom column as the popup edits it. */
export interface CustomColumnEditorItem {
  /** The empty column where there is none. It is never saved. */
  isTemplate: boolean;
  name: string;
  /** The last title that wasn't blank. */
  label?: string;
  isExpanded: boolean;
  isDirty: boolean;
  isError: boolean;
  errors: readonly CustomColumnError[];
  position?: number;
  attributes: CustomColumnAttributes;
  /** As it came. */
  stored?: { column: CustomColumn; attributes: CustomColumnAttributes };
}

export interface CustomColumnsPermissions {
  canCreateNewCustomColumn: boolean;
  canCreateNewAdvancedCustomColumn: boolean;
  /** How many advanced columns there are, of how many; empty without any. */
  advancedCustomColumnsLimitLabel: string;
}

export interface CustomColumnsPopupState extends CustomColumnsPermissions {
  /** All errors show, once somebody has tried to apply. */
  displayErrors: boolean;
  /** Never empty. */
  customColumns: readonly CustomColumnEditorItem[];
  customColumnsInitial: readonly CustomColumnEditorItem[];
  /** The lists of formats that have come. */
  formatsMap?: FormatsMap;
  currencyCodes?: readonly CompanyCurrency[];
}
