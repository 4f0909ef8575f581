import { useMemo } from 'react';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { useStable } from '../../api/useStable';
import type { ReportColumn } from '../../model/reportRecords';
import { useRowMenus } from '../useRowMenus';
import { useRowPlan } from '../useRowPlan';
import { layOutNarrowTable } from './narrowColumns';

const isControl = ({ control }: ReportColumn) => Boolean(control);

/** What all rows of the narrow table need, which stays the same until one of its values changes, and the rows. */
export function useNarrowPlan(width: number) {
  const rows = useRowPlan();
  const { visibleColumns: all, hasRowSelectionColumn, hasGroups } = rows;
  const controls = useMemo(() => all.filter(isControl), [all]);
  const { data, menuColumn } = useRowMenus(useSameWhileEqual(controls));
  const visibleColumns = useMemo(
    () => [...all.filter((column) => !isControl(column)), ...(menuColumn ? [menuColumn] : [])],
    [all, menuColumn],
  );
  const hasMenuColumn = menuColumn !== undefined;
  const layout = useMemo(
    () =>
      layOutNarrowTable({ width, visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn }),
    [width, visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn],
  );
  return { plan: useStable({ ...rows, visibleColumns, hasMenuColumn, layout }), data };
}
export type NarrowPlan = ReturnType<typeof useNarrowPlan>['plan'];
