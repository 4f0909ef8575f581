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

/** The props that `withFiltersPanelContainer` needs from a report. */
export interface FiltersContainerProps {
  /** Identifies the report: the text of its `ReportKey`. */
  reportKey: string;
  /** The column filters that apply. */
  filters: FilterMap;
  /** Column filters that the user has typed, but not applied yet. They replace those in `filters`. */
  filterEdits?: FilterMap;
  selectors: readonly ReportSelector[];
  customFilter?: ReportCustomFilter | null;
  columns: readonly ReportColumn[];
  tab?: FilterTab;
  /** Whether the view's rows don't load until the user clicks the run button. */
  isLoadingPrevented?: boolean;
  filtersAppliedChecker: FiltersAppliedChecker;
  /** Applies the edited filters: the report's action `onApplyGlobalFilters`. */
  onApply: (change: FiltersChange) => void;
  close?: () => void;
}

/** The props that `withFiltersPanelContainer` passes to the component that it wraps. */
export interface SuppliedFilters {
  tab: FilterTab;
  /** The column filters as the user edits them. */
  filters: PanelFilterMap;
  selectors: readonly ReportSelector[];
  customFilter?: PanelFilterNode;
  isCustomFilterEnabled: boolean;
  isCustomFilterUsageAllowed: boolean;
  /** Waits for inputs that still hold changes, applies all filters, and closes the panel. */
  onApply: () => Promise<void>;
  onCancel: () => void;
  /** Clears all column filters. */
  onClearAllFilters: () => Promise<void>;
  onTabChange: (tab: string) => void;
  onFilterChange: (field: FilteredField, change: ColumnFilterChange) => void;
  onSelectorChange: (name: string, parameters: EditedParameters) => void;
  /** Loads the selectors' options again, since some depend on other selectors. */
  onSelectorsRefresh: () => void;
  /** Without a tree, the custom filter is removed. */
  onCustomFilterChange: (tree?: PanelFilterNode | null) => void;
  onCustomFilterToggle: (isEnabled: boolean) => void;
}

export interface FiltersPanelProps extends FiltersContainerProps {
  settingsId: number | string;
  /** The report's parameters, needed to load its columns. */
  parameters?: ReportParameters;
  groups?: ColumnFiltersTabProps['groups'];
  /** The column whose filter gets the focus. */
  focusedFieldName?: string;
}
