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

/** An editor whose filter stays the same isn't rendered anew. */
const known = new WeakMap<ReportColumnFilter, Converted>();

function convert(key: string, filter: ReportColumnFilter, columns: readonly ReportColumn[]) {
  const before = known.get(filter);
  if (before?.columns === columns && before.filter.field_name === key) return before.filter;
  const converted = toPanelFilter(key, filter, columns);
  known.set(filter, { columns, filter: converted });
  return converted;
}

type FilteredState = Pick<ReportState, 'filters' | 'filterEdits' | 'columns'>;

/** What applies, with what was typed since laid over it. */
export const listGridFilters = ({ filters, filterEdits, columns }: FilteredState): PanelFilterMap =>
  Object.fromEntries(
    Object.entries({ ...filters, ...filterEdits }).map(([key, filter]) => [
      key,
      convert(key, filter, columns),
    ]),
  );

/** What the filter row and the menus of the columns do with filters. */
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
    /** As it is edited now. */
    find: (name: string): PanelColumnFilter | undefined => list()[name],
    /** Keeps what was typed. It doesn't apply yet. */
    edit(field: FilteredField, filterConfig: ColumnFilterChange) {
      const state = getState();
      const params = {
        filterConfig,
        filtersConverted: list(),
        isLoadingPrevented: isLoadingPrevented(state),
      };
      change(setColumnFilter({ field, params, columns: state.columns }), false);
    },
    /** All edits apply, unless the column of which somebody pressed Enter can't be read. */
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
