import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { ReportDataTableProps } from '../../../api/ReportDataTableProps';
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
import type { ReportColumnFilter } from '../../../model/reportRecords';

type FilteredTable = Pick<
  ReportDataTableProps,
  | ('filters' | 'filterEdits' | 'columns' | 'isLoadingPrevented')
  | ('filtersAppliedChecker' | 'onApplyFilters')
>;

/** What the filter row and the menus of the columns do with filters. It stays the same. */
export interface GridFilters extends Pick<FilteredTable, 'filtersAppliedChecker'> {
  /** As it is edited now. */
  find: (name: string) => PanelColumnFilter | undefined;
  /** Keeps what was typed. It doesn't apply yet. */
  edit: (field: FilteredField, change: ColumnFilterChange) => void;
  /** All edits apply, unless the column of which somebody pressed Enter can't be read. */
  apply: (name?: string) => Promise<void>;
  applyOne: (filter: PanelColumnFilter) => void;
  clearAll: () => Promise<void>;
}

/** What applies, with what was typed since laid over it. */
export function useGridFilters(table: FilteredTable) {
  const { filters, filterEdits, columns, filtersAppliedChecker } = table;
  // One that stays the same isn't drawn anew.
  const convert = useMemo(() => {
    const known = new WeakMap<ReportColumnFilter, PanelColumnFilter>();
    return (key: string, filter: ReportColumnFilter) => {
      const converted = known.get(filter) ?? toPanelFilter(key, filter, columns);
      known.set(filter, converted);
      return converted;
    };
  }, [columns]);
  const shown: PanelFilterMap = useMemo(() => {
    const edited = Object.entries({ ...filters, ...filterEdits });
    return Object.fromEntries(edited.map(([key, filter]) => [key, convert(key, filter)]));
  }, [filters, filterEdits, convert]);
  /** Several inputs can hand over before the next drawing. */
  const newest = useRef(shown);
  useLayoutEffect(() => {
    newest.current = shown;
  }, [shown]);

  const change = useEvent((next: PanelFilterMap, isApplied: boolean) => {
    newest.current = next;
    table.onApplyFilters({ filters: toReportFilters(next) }, isApplied);
  });
  const edit = useEvent((field: FilteredField, filterConfig: ColumnFilterChange) => {
    const { isLoadingPrevented } = table;
    const params = { filterConfig, filtersConverted: newest.current, isLoadingPrevented };
    change(setColumnFilter({ field, params, columns }), false);
  });
  const clearAll = useEvent(async () => {
    await filtersAppliedChecker.waitUntilAllFiltersApplied();
    change(clearFilters(newest.current, { columns }), true);
  });
  const [gridFilters] = useState<GridFilters>(() => ({
    ...{ filtersAppliedChecker, edit, clearAll },
    find: (name) => newest.current[name],
    async apply(name = '') {
      await filtersAppliedChecker.waitUntilAllFiltersApplied();
      if (!newest.current[name]?.rawValuesErrors?.length) change(newest.current, true);
    },
    applyOne: (filter) => change({ ...newest.current, [filter.field_name]: filter }, true),
  }));
  return { shown, gridFilters };
}
