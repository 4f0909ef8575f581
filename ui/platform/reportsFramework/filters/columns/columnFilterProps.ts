import type { KeyboardEvent, Ref } from 'react';
import type { ReportColumnDataType, ServerDataType } from '../../../services/reports/reportTypes';
import type { ReportFilterOperatorOption } from '../../../services/reports/reportViewRecords';
import type { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import type { FilterOperator, ReportColumn } from '../../model/reportRecords';
import type { ColumnFilterChange, FilteredField } from './columnFilterEdits';
import type { FilterEditValue } from './filterValueTypes';
import type { PanelColumnFilter, PanelFilterMap } from './panelFilters';

export interface ColumnFilterValueHandle {
  focus: () => void;
}

export interface ColumnFilterValueProps {
  ref?: Ref<ColumnFilterValueHandle>;
  filterValue: FilterEditValue;
  filterOperator?: FilterOperator;
  columnDataType: ReportColumnDataType;
  /** The service's type of the filter's text. It also determines what separates several values. */
  serverDataType?: ServerDataType;
  columnName: string;
  filtersAppliedChecker?: FiltersAppliedChecker;
  onChange: (value: FilterEditValue) => void;
  /** Called when the user presses Enter in the field for the filter's value. */
  onKeyPress?: (event: KeyboardEvent) => void;
  onFocusChange?: (change: { isInFocus: boolean }) => void;
  /** Whether `onChange` is called for each key press, and not only after a pause. */
  isApplyOnChangeImmediately?: boolean;
  disabled?: boolean;
  allowEmpty?: boolean;
  error?: boolean;
  /** Whether the value stands in the table's filter row. */
  isInline?: boolean;
  ariaLabelledBy?: string;
}

type FilterChangeHandler = (field: FilteredField, change: ColumnFilterChange) => void;

export interface ColumnFilterLabelValueProps {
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
  /** Whether the filter's errors stay visible while the user is typing. */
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
  column: ReportColumn;
  /** The column's filter when the column's menu opens. */
  filter?: PanelColumnFilter;
  filtersAppliedChecker: FiltersAppliedChecker;
  onApply: (filter: PanelColumnFilter) => void;
  /** Closes the menu that contains the filter. */
  close: () => void;
}

export interface ColumnFiltersTabProps {
  filters: PanelFilterMap;
  /** All columns that the current view contains. Those that don't support filters are left out. */
  columns: readonly ReportColumn[];
  groups?: readonly { field_names?: readonly string[] }[] | null;
  focusedFieldName?: string;
  onClearAll: () => void;
  onChange: FilterChangeHandler;
}
