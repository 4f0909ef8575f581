import { useMemo } from 'react';
import { type OwnedReport, useOwnedReport, useReportFrame } from '../../../api/useReport';
import {
  type ColumnFilterChange,
  clearFilters,
  type FilteredField,
  setColumnFilter,
} from '../../../filters/columns/columnFilterEdits';
import {
  type PanelColumnFilter,
  type PanelFilterMap,
  toPanelFilter,
  toReportFilters,
} from '../../../filters/columns/panelFilters';
import { isLoadingPrevented, type ReportState } from '../../../model/ReportState';
import type { ReportColumn, ReportColumnFilter } from '../../../model/reportRecords';
import { listShownColumns } from '../../tableColumns';

interface Converted {
  columns: readonly ReportColumn[];
  filter: PanelColumnFilter;
}

/** Caches converted filters, so that an editor whose filter hasn't changed isn't rendered again. */
const known = new WeakMap<ReportColumnFilter, Converted>();

function convert(key: string, filter: ReportColumnFilter, columns: readonly ReportColumn[]) {
  const before = known.get(filter);
  if (before?.columns === columns && before.filter.field_name === key) return before.filter;
  const converted = toPanelFilter(key, filter, columns);
  known.set(filter, { columns, filter: converted });
  return converted;
}

type FilteredState = Pick<ReportState, 'filters' | 'filterEdits' | 'columns'>;

/** The applied filters, overridden by edits that don't apply yet. */
export const listGridFilters = ({ filters, filterEdits, columns }: FilteredState): PanelFilterMap =>
  Object.fromEntries(
    Object.entries({ ...filters, ...filterEdits }).map(([key, filter]) => [
      key,
      convert(key, filter, columns),
    ]),
  );

/** Returns the functions by which the filter row and the menus of the columns change filters. */
export function useGridFilters() {
  const report = useOwnedReport();
  const { filtersAppliedChecker: checker, isEmbeddedReport } = useReportFrame();
  return useMemo(
    () => createGridFilters(report, checker, isEmbeddedReport),
    [report, checker, isEmbeddedReport],
  );
}

function createGridFilters(
  { getState, actions }: OwnedReport,
  filtersAppliedChecker: ReturnType<typeof useReportFrame>['filtersAppliedChecker'],
  isEmbeddedReport: boolean,
) {
  const list = () => listGridFilters(getState());
  const change = (next: PanelFilterMap, isApplied: boolean) =>
    actions.onApplyGlobalFilters({ filters: toReportFilters(next) }, isApplied);
  return {
    filtersAppliedChecker,
    /** The column's filter, including what is typed in the table's filter row but isn't applied yet. */
    find: (name: string): PanelColumnFilter | undefined => list()[name],
    /** Stores what the user has typed into a column's filter, without applying it. */
    edit(field: FilteredField, filterConfig: ColumnFilterChange) {
      const state = getState();
      const params = {
        filterConfig,
        filtersConverted: list(),
        isLoadingPrevented: isLoadingPrevented(state),
      };
      change(setColumnFilter({ field, params, columns: state.columns }), false);
    },
    /** Applies all edited filters, unless the filter in which the user pressed Enter is invalid. */
    async apply(name = '') {
      await filtersAppliedChecker.waitUntilAllFiltersApplied();
      const filters = list();
      if (!filters[name]?.rawValuesErrors?.length) change(filters, true);
    },
    applyOne: (filter: PanelColumnFilter) =>
      change({ ...list(), [filter.field_name]: filter }, true),
    async clearAll() {
      await filtersAppliedChecker.waitUntilAllFiltersApplied();
      const columns = listShownColumns(getState(), isEmbeddedReport);
      change(clearFilters(list(), { columns }), true);
    },
  };
}
export type GridFilters = ReturnType<typeof useGridFilters>;
