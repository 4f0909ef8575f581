import { useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { FiltersPanelState } from '../../filters/columns/FiltersPanelState';
import {
  type FilterMap,
  getFilterKey,
  toAppliedFilters,
} from '../../model/filters/reportFilterUtils';
import type { ReportColumnFilter } from '../../model/reportRecords';
import type { ReportOfCharts } from '../useReportOfCharts';
import { useReportEvent } from './useReportEvent';

type FilteredReport = Pick<
  ReportOfCharts,
  'filters' | 'columns' | 'onColumnFilterChange' | 'events'
>;

interface Press {
  /** The filters that the columns had before the user first clicked a category in a chart. */
  before: Readonly<Record<string, ReportColumnFilter | undefined>>;
  applied: FilterMap;
}

/**
 * Filters the report by the categories that the user clicks in a chart, and can undo that. Undoing is no
 * longer possible when the view is saved or one of the columns gets another filter.
 */
export function useChartFilter({ filters, columns, onColumnFilterChange, events }: FilteredReport) {
  const [press, setPress] = useState<Press>();
  const isCurrent = press && isStillApplied(press.applied, filters);
  useEffect(() => {
    if (isCurrent === false) setPress(undefined);
  }, [isCurrent]);
  useReportEvent(events, 'SAVE_REPORT', () => setPress(undefined));

  return {
    canUndo: Boolean(isCurrent),
    apply: useEvent((pressed: readonly ReportColumnFilter[]) => {
      const applied = Object.fromEntries(pressed.map((filter) => [getFilterKey(filter), filter]));
      if (isStillApplied(applied, filters)) return;
      const before = Object.fromEntries(Object.keys(applied).map((key) => [key, filters[key]]));
      const earlier = isCurrent ? press : undefined;
      setPress({
        before: { ...before, ...earlier?.before },
        applied: { ...earlier?.applied, ...applied },
      });
      onColumnFilterChange(pressed);
    }),
    undo: useEvent(() => {
      if (!press) return;
      const former = Object.entries(press.applied).map(([key, filter]) => {
        const column = columns.find(({ name }) => name === key);
        return press.before[key] ?? FiltersPanelState.clearFilterValue({ filter, column });
      });
      setPress(undefined);
      onColumnFilterChange(former);
    }),
  };
}

function isStillApplied(applied: FilterMap, filters: FilterMap) {
  const [wanted, current] = [toAppliedFilters(applied), toAppliedFilters(filters)];
  return Object.entries(wanted).every(([key, filter]) => deepEqual(filter, current[key]));
}
