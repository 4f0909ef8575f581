/*
 * Keeps the rows, footer and column widths of the table up to date by changing the page directly,
 * without rendering cells in React. One effect creates the `PlainRows` for the body, the next one
 * draws whenever the drawing or the columns change, and the last one measures again when needed.
 * Their order matters, as drawing uses the instance from the first effect. The refs `rows` and
 * `drawn` let event handlers see what is on the page, and `onDrawn` is called at the end of each
 * drawing.
 */
import { type RefObject, useLayoutEffect, useMemo, useRef } from 'react';
import { PlainRows } from '../../components/table/plainRows/PlainRows';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { TableDrawing } from '../table/DrawnTable';
import { countHeadColumns, createRowDrawer } from './drawRow';
import type { GridColumns } from './gridColumns';
import { type GridLine, isSameLine, listGrandTotals, listGridLines } from './gridLines';
import { layOutColumns } from './layOutColumns';
import { type ColumnWidths, measureColumns } from './measureColumns';

interface GridRowsOptions {
  box: RefObject<HTMLDivElement | null>;
  element: RefObject<HTMLTableElement | null>;
  drawing: TableDrawing;
  columns: GridColumns;
}

/** The table as it is currently rendered. */
export interface DrawnRows {
  drawing: TableDrawing;
  columns: GridColumns;
  lines: GridLine[];
  /**
   * Shown in the footer, whereas `lines` are in the body.
   */
  totals: GridLine[];
}

export type GridRows = RefObject<PlainRows<GridLine> | undefined>;

/** Updates the rendered rows and the widths of the columns. */
export function useGridRows({ box, element, drawing, columns }: GridRowsOptions) {
  const rows: GridRows = useRef(undefined);
  // A ref, because the `PlainRows` outlives a single drawing and has to use the latest function.
  const drawRow = useRef<(line: GridLine) => HTMLTableRowElement>(undefined);
  // The last measured widths, with the levels of rows that were included.
  const widths = useRef<{ known: ColumnWidths; levels: Set<number> }>(undefined);
  const drawn = useRef<DrawnRows>(undefined);
  /** Called after rendering, with the previous table and whether the focus was in it. */
  const onDrawn = useRef<(before: TableDrawing | undefined, hadFocus: boolean) => void>(undefined);
  // Keeps its identity until the drawing or the columns change, so other renders don't draw the
  // rows again.
  const current = useMemo(
    () => ({
      drawing,
      columns,
      lines: listGridLines(drawing),
      totals: listGrandTotals(drawing),
    }),
    [drawing, columns],
  );

  useLayoutEffect(() => {
    if (!element.current || !box.current) return undefined;
    const plainRows = new PlainRows<GridLine>({
      table: element.current,
      scroller: box.current,
      renderRow: (line) => drawRow.current?.(line) ?? document.createElement('tr'),
      isSame: isSameLine,
      // Rows that stay are changed in place when their group opens or closes, which keeps their
      // elements and the focus.
      needsUpdate: (before, after) => before.isOpen !== after.isOpen,
      updateRow: (row, { isOpen }) => {
        row.ariaExpanded = String(isOpen);
      },
    });
    rows.current = plainRows;
    return () => {
      plainRows.end();
      // Makes the next drawing count as entirely new.
      drawn.current = undefined;
    };
  }, [box, element]);

  const measure = useEvent((isAnew: boolean) => {
    const table = element.current;
    // A hidden table has no widths to measure. `widths` then stays empty on the first try, which
    // lets the observer below measure later.
    if (!table?.checkVisibility()) return;
    const levels = new Set(current.totals.map(({ place }) => place.level));
    for (const { place } of current.lines) levels.add(place.level);
    const { levels: known } = widths.current ?? {};
    // If levels 0 and 1 were measured, collapsing to level 0 keeps the widths. Expanding to level
    // 2 measures again, as that level has other numbers.
    if (!isAnew && known && [...levels].every((level) => known.has(level))) return;
    widths.current = { known: measureColumns(table, drawing, columns, levels), levels };
    layOutColumns(table, columns.columns, widths.current.known);
    // Read after the widths are set, since they decide how header texts wrap.
    table.style.setProperty('--head-height', `${table.tHead?.offsetHeight ?? 0}px`);
  });

  useLayoutEffect(() => {
    const table = element.current;
    const before = drawn.current;
    if (!table?.tFoot) return;
    // Has to be read before rows are replaced, because removing a focused cell loses the focus.
    const hadFocus = table.contains(document.activeElement);
    // Whether all table rows have to change. Expanding or collapsing a group affects no other rows.
    const isAnew =
      before?.drawing.getCell !== drawing.getCell ||
      before.drawing.grid.type !== drawing.grid.type ||
      before.columns !== columns;
    // Both refs are set before `setLines`, which renders rows with the new function.
    drawRow.current = createRowDrawer(drawing, columns.columns);
    drawn.current = current;
    measure(isAnew);
    const cellCount = countHeadColumns(drawing) + columns.columns.length;
    rows.current?.setLines(current.lines, { isAnew, cellCount });
    if (isAnew) {
      table.tFoot.replaceChildren(...current.totals.map(drawRow.current));
      table.style.setProperty('--foot-height', `${table.tFoot.offsetHeight}px`);
    }
    // Comes last, as the tab stop may have to move to a cell that was just drawn.
    onDrawn.current?.(before?.drawing, hadFocus);
  }, [element, drawing, columns, current, measure]);

  // Measures widths again when fonts have loaded, or when a section around the table is expanded.
  useLayoutEffect(() => {
    if (!box.current) return undefined;
    const remeasure = () => measure(true);
    const observer = new ResizeObserver(() => {
      // Only for tables that haven't been measured yet. Later changes of the size are left to CSS,
      // where the widths of row headers depend on the container.
      if (!widths.current) requestAnimationFrame(remeasure);
    });
    observer.observe(box.current);
    document.fonts.addEventListener('loadingdone', remeasure);
    return () => {
      observer.disconnect();
      document.fonts.removeEventListener('loadingdone', remeasure);
    };
  }, [box, measure]);
  return { rows, drawn, onDrawn };
}
