import type { ReportParameters } from '../../../services/reports/reportParamsCodec';
import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import type { FiltersChange } from '../../api/ReportApiHandlers';
import type { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import type { FilterTab } from '../../model/filters/FilterTab';
import type { FilterMap } from '../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../model/reportRecords';
import type { EditedParameters } from '../../selectors/SelectorProps';
import type { ColumnFilterChange, FilteredField } from '../columns/columnFilterEdits';
import type { ColumnFiltersTabProps } from '../columns/columnFilterProps';
import type { PanelFilterMap } from '../columns/panelFilters';
import type { PanelFilterNode } from '../custom/customFilterTree';

/** What `withFiltersPanelContainer` takes of a report. */
export interface FiltersContainerProps {
  /** The text of the report's key. */
  reportKey: string;
  /** Those that apply. */
  filters: FilterMap;
  /** Those that were typed since, laid over them. */
  filterEdits?: FilterMap;
  selectors: readonly ReportSelector[];
  customFilter?: ReportCustomFilter | null;
  columns: readonly ReportColumn[];
  tab?: FilterTab;
  /** The view waits for its button. */
  isLoadingPrevented?: boolean;
  filtersAppliedChecker: FiltersAppliedChecker;
  /** The report's `onApplyGlobalFilters`. */
  onApply: (change: FiltersChange) => void;
  close?: () => void;
}

/** What it makes of that for the view that it wraps. */
export interface SuppliedFilters {
  tab: FilterTab;
  /** As they are edited here. */
  filters: PanelFilterMap;
  selectors: readonly ReportSelector[];
  customFilter?: PanelFilterNode;
  isCustomFilterEnabled: boolean;
  isCustomFilterUsageAllowed: boolean;
  /** Waits for inputs that still hold changes, hands all over, and closes. */
  onApply: () => Promise<void>;
  onCancel: () => void;
  /** Those of the columns. */
  onClearAllFilters: () => Promise<void>;
  onTabChange: (tab: string) => void;
  onFilterChange: (field: FilteredField, change: ColumnFilterChange) => void;
  onSelectorChange: (name: string, parameters: EditedParameters) => void;
  /** Asks what the selectors offer now, as some depend on others. */
  onSelectorsRefresh: () => void;
  /** Nothing removes the filter. */
  onCustomFilterChange: (tree?: PanelFilterNode | null) => void;
  onCustomFilterToggle: (isEnabled: boolean) => void;
}

/** What the report's panel takes beside that. */
export interface FiltersPanelProps extends FiltersContainerProps {
  settingsId: number | string;
  /** Those of the report, with which its columns are asked for. */
  parameters?: ReportParameters;
  groups?: ColumnFiltersTabProps['groups'];
  /** The column whose filter gets the focus. */
  focusedFieldName?: string;
}
