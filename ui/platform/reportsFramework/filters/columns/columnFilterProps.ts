import type { KeyboardEvent, Ref, SyntheticEvent } from 'react';
import type { ReportColumnDataType, ServerDataType } from '../../../services/reports/reportTypes';
import type { ReportFilterOperatorOption } from '../../../services/reports/reportViewRecords';
import type { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import type { FilterMap } from '../../model/filters/reportFilterUtils';
import type { FilterOperator, ReportColumn, ReportGroupInfo } from '../../model/reportRecords';
import type { ColumnFilterChange, FilteredField } from './FiltersPanelState';
import type { FilterEditValue } from './filterValueTypes';

export interface ColumnFilterValueHandle {
  /** Hands over what is typed, and reports the key. */
  handleOnKeyPress: (event: SyntheticEvent) => void;
  focus: () => void;
}

export interface ColumnFilterValueProps {
  ref?: Ref<ColumnFilterValueHandle>;
  filterValue: FilterEditValue;
  filterOperator?: FilterOperator;
  columnDataType: ReportColumnDataType;
  /** Tells how the service reads the text, and so what separates several values. */
  serverDataType?: ServerDataType;
  columnName: string;
  filtersAppliedChecker?: FiltersAppliedChecker;
  onChange: (value: FilterEditValue) => void;
  /** Enter was pressed. */
  onKeyPress?: (event: KeyboardEvent) => void;
  onFocusChange?: (change: { isInFocus: boolean }) => void;
  /** Each key is handed over, not only the last one of a word. */
  isApplyOnChangeImmediately?: boolean;
  disabled?: boolean;
  allowEmpty?: boolean;
  error?: boolean;
  /** In the table's filter row. */
  isInline?: boolean;
  ariaLabelledBy?: string;
}

type FilterChangeHandler = (field: FilteredField, change: ColumnFilterChange) => void;

export interface ColumnFilterLabelValueHandle {
  handleApplyInColumnFilterValue: (event: SyntheticEvent) => void;
}

export interface ColumnFilterLabelValueProps {
  ref?: Ref<ColumnFilterLabelValueHandle>;
  dataType: ReportColumnDataType;
  serverDataType?: ServerDataType;
  name: string;
  filterValue: FilterEditValue;
  label?: string;
  labelId?: string;
  selectedOperator?: FilterOperator;
  allSupportedOperators?: readonly ReportFilterOperatorOption[];
  onChange: FilterChangeHandler;
  onOperatorChange: FilterChangeHandler;
  onEnterPress?: () => void;
  index?: number;
  parentName?: string;
  filtersAppliedChecker?: FiltersAppliedChecker;
  /** Reasons stay in sight while somebody types. */
  isOnFocusChangeDisabled?: boolean;
  isErrorHiddenFromOuterScope?: boolean;
  isFocused?: boolean;
  isApplyOnChangeImmediately?: boolean;
  isInline?: boolean;
  isDisabled?: boolean;
  selectId?: string;
  selectAriaLabelledBy?: string;
  inputAriaLabelledBy?: string;
}

export interface ColumnFilterProps {
  /** One. */
  columns: readonly ReportColumn[];
  filters: FilterMap;
  filtersAppliedChecker: FiltersAppliedChecker;
  onFilterChange: FilterChangeHandler;
  onClearFilter: (name: string) => void;
  onApply: () => void;
  /** Ends the menu in which it stands. */
  close?: () => void;
}

export interface ColumnFiltersTabProps {
  filters: FilterMap;
  /** All of the report. */
  columns: readonly ReportColumn[];
  groups?: readonly Pick<ReportGroupInfo, 'field_names'>[];
  focusedFieldName?: string;
  onClearAll: () => void;
  onChange: FilterChangeHandler;
}
