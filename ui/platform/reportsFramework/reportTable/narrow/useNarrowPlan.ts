/*
 * Works out the layout of the narrow table for a given width in two passes. Control columns are
 * taken out, and a column of menus takes their place if there is one. An estimate by width then
 * picks the candidates, `useColumnNeeds` measures these, and `layOutNarrowTable` settles which
 * columns stand in a row. Until the first measurement is in, the layout rests on default widths.
 */
import { useMemo } from 'react';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { useStable } from '../../api/useStable';
import { type ReportColumn, RowSelectionMode } from '../../model/reportRecords';
import { useRowMenus } from '../useRowMenus';
import { useRowPlan } from '../useRowPlan';
import { ANSWERING_COLUMNS, calculateTableParameters, layOutNarrowTable } from './narrowColumns';
import { useColumnNeeds } from './useColumnNeeds';

const isControl = ({ control }: ReportColumn) => Boolean(control);

/** The narrow table's rows, and `plan`: what all of them need to render, such as the visible columns. */
export function useNarrowPlan(width: number) {
  const rows = useRowPlan();
  const { visibleColumns: all, hasRowSelectionColumn, hasGroups, convert } = rows;
  const controls = useMemo(() => all.filter(isControl), [all]);
  const { data, menuColumn } = useRowMenus(useSameWhileEqual(controls));
  const hasBoxMenu = rows.reportRowSelectionMode === RowSelectionMode.MULTI_SELECT_ALL_PAGES;
  // Memoized, as a new `candidates` array on each render would have the texts measured again each
  // time.
  const table = useMemo(() => {
    const others = all.filter((column) => !isControl(column));
    const visibleColumns = menuColumn ? [...others, menuColumn] : others;
    const hasMenuColumn = menuColumn !== undefined;
    const frame = { width, visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn };
    const { numOfColumnsOutsideOverflow: most } = calculateTableParameters(frame);
    // Three are measured even if the estimate is two, because `layOutNarrowTable` raises the
    // number to three only if all three have been measured.
    const candidates = others.slice(0, Math.max(most, ANSWERING_COLUMNS));
    return { ...frame, hasBoxMenu, candidates };
  }, [all, menuColumn, width, hasRowSelectionColumn, hasGroups, hasBoxMenu]);
  const { candidates, visibleColumns, hasMenuColumn } = table;
  const needs = useColumnNeeds({ columns: candidates, data, convert, hasRowSelectionColumn });
  const layout = useMemo(() => layOutNarrowTable({ ...table, needs }), [table, needs]);
  return { plan: useStable({ ...rows, visibleColumns, hasMenuColumn, layout }), data };
}
export type NarrowPlan = ReturnType<typeof useNarrowPlan>['plan'];
