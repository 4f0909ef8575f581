import { localize } from '@tovu/i18n';
import { useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import type { DrawnTable, TableDrawing } from '../table/DrawnTable';
import { CellMenu, type CellMenuEntries } from './CellMenu';
import { GridHead } from './GridHead';
import { type GridColumns, listGridColumns } from './gridColumns';
import { useGridCells } from './useGridCells';
import { useGridRows } from './useGridRows';
import '../../components/icons/glyphStyles';
import '../../components/table/longTable/tableBox.css';
import './PivotGrid.css';
import './texts';

export interface PivotGridProps {
  table: DrawnTable;
  className?: string;
  /** Opens the filter of a field. Without this callback, headers have no filter buttons. */
  onFilterButtonClick?: (button: HTMLElement, uniqueName: string) => void;
  /** Returns entries for a cell's menu, in addition to the grid's own, such as those for sorting. */
  listMenuEntries?: CellMenuEntries;
}

/**
 * The pivot table of the pivot explorer. The page contains all rows, but the browser renders only visible
 * ones.
 */
export function PivotGrid({ table, ...props }: PivotGridProps) {
  const stored = useSyncExternalStore(table.subscribe, table.getDrawing);
  const isNarrow = useIsMobileBreakpoint();
  const drawing = useMemo(() => (isNarrow ? toCompact(stored) : stored), [stored, isNarrow]);
  return drawing && <Grid {...props} table={table} drawing={drawing} />;
}

/** A column for each field would leave no room for numbers on a phone. */
const toCompact = (drawing: TableDrawing | undefined) =>
  drawing && { ...drawing, grid: { ...drawing.grid, type: 'compact' as const } };

/** Further columns are rendered when the user scrolls to them. */
const COLUMNS_AT_ONCE = 200;

function Grid({
  table,
  drawing,
  className,
  onFilterButtonClick,
  listMenuEntries,
}: PivotGridProps & { drawing: TableDrawing }) {
  const box = useRef<HTMLDivElement>(null);
  const element = useRef<HTMLTableElement>(null);
  const [columnLimit, setColumnLimit] = useState(COLUMNS_AT_ONCE);
  const { getCell, folding } = drawing;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the columns depend only on these values.
  const all = useMemo(() => listGridColumns(drawing), [getCell, folding.columns]);
  const columns = useMemo(() => cutColumns(all, columnLimit), [all, columnLimit]);
  const { onDrawn, ...rows } = useGridRows({ box, element, drawing, columns });
  const cells = useGridCells({ table, element, ...rows });
  onDrawn.current = cells.keepStop;

  const hasRows = drawing.fields.rows.length === 0 || drawing.table.rows[1]?.order.length !== 0;
  const followScroll = () => {
    const { scrollLeft = 0, clientWidth = 0, scrollWidth = 0 } = box.current ?? {};
    const isNearEnd = scrollLeft + 2 * clientWidth > scrollWidth;
    if (isNearEnd && columnLimit < all.columns.length)
      setColumnLimit(columnLimit + COLUMNS_AT_ONCE);
  };
  return (
    <div
      ref={box}
      className={classNames('c-pivot-grid c-table-box', className)}
      onScroll={followScroll}
    >
      <table
        ref={element}
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: rows can be collapsed, and cells are reached by keys.
        role="treegrid"
        aria-label={localize('insights_explorer.grid.table')}
        aria-colcount={all.columns.length > columnLimit ? all.columns.length : undefined}
        className={classNames('c-pivot-grid__table c-measured-table', {
          'm-foldable': drawing.fields.rows.length > 1,
          'm-read-only': drawing.isReadOnly,
        })}
        data-long=""
        data-frozen=""
        {...cells.handlers}
      >
        <GridHead drawing={drawing} columns={columns} onFilterButtonClick={onFilterButtonClick} />
        <tfoot />
      </table>
      {!hasRows && (
        <p className="c-pivot-grid__notice">{localize('insights_explorer.grid.noRows')}</p>
      )}
      {cells.menu && (
        <CellMenu
          cell={cells.menu}
          table={table}
          drawing={drawing}
          listMenuEntries={listMenuEntries}
          onShowRows={cells.showRows}
          onClose={cells.closeMenu}
        />
      )}
    </div>
  );
}

function cutColumns(all: GridColumns, limit: number): GridColumns {
  if (all.columns.length <= limit) return all;
  return {
    ...all,
    columns: all.columns.slice(0, limit),
    heads: all.heads
      .filter(({ column }) => column < limit)
      .map((head) => ({ ...head, colSpan: Math.min(head.colSpan, limit - head.column) })),
  };
}
