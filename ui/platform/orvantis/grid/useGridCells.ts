/*
 * Turns events in the table into actions on its cells: moving the focus, folding groups, sorting,
 * opening the menu and showing the rows behind a number. The handlers serve the whole table, and
 * `read` finds the cell for an event's target, based on the table as it was last drawn. The tab
 * stop lives in a ref and is written straight to the elements, while the cell with the open menu
 * is state, as it has to cause a render. `keepStop` has to run after the rows were redrawn, since
 * it looks for a replacement among the new cells.
 */
import {
  createElement,
  type KeyboardEvent,
  type MouseEvent,
  type RefObject,
  useRef,
  useState,
} from 'react';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useLongPress } from '../../core/react/hooks/useLongPress';
import type { DrawnTable, TableDrawing } from '../table/DrawnTable';
import { findLine, type GridCell, readCell } from './gridCell';
import { getHeadPlace } from './gridLines';
import { findNextCell, getColumn } from './gridMoves';
import { getSortDirection } from './gridSorting';
import { type RowsBehindCell, RowsBehindPopup } from './RowsBehindPopup';
import type { DrawnRows, GridRows } from './useGridRows';

interface GridCellsOptions {
  table: DrawnTable;
  element: RefObject<HTMLTableElement | null>;
  rows: GridRows;
  drawn: RefObject<DrawnRows | undefined>;
}

type Cell = HTMLTableCellElement;

/** Handles focus, keys and clicks in the grid's cells, which have a single tab stop. */
export function useGridCells({ table, element, rows, drawn }: GridCellsOptions) {
  /** The cell that can be reached with Tab. */
  const stop = useRef<GridCell>(undefined);
  // The cell whose menu is open, or `undefined` if the menu is closed.
  const [menu, setMenu] = useState<GridCell>();
  const read = (target: EventTarget) =>
    drawn.current && rows.current && readCell(target, drawn.current, rows.current);

  const setStop = (cell: Cell) => {
    // The previous cell loses its `tabindex` first, so that Tab reaches just one cell. If the cell
    // stays the same, it is still read again, as its line may have changed.
    if (stop.current?.element !== cell) stop.current?.element.removeAttribute('tabindex');
    cell.tabIndex = 0;
    stop.current = read(cell);
  };
  const focus = (cell: Cell) => {
    // Has to come first, because a table cell without a `tabindex` can't take the focus.
    setStop(cell);
    cell.focus({ preventScroll: true });
    cell.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  };
  /** After a change, the cell at the same position gets the tab stop, and the focus if it was there. */
  const keepStop = useEvent((before: TableDrawing | undefined, hadFocus: boolean) => {
    const { element: cell, line } = stop.current ?? {};
    if (cell?.isConnected) {
      // Focuses the cell again if it has lost the focus because it was moved within the page.
      if (hadFocus && document.activeElement === document.body) cell.focus({ preventScroll: true });
      // The element was kept, but what it shows may be new.
      stop.current = read(cell);
      return;
    }
    if (!drawn.current) return;
    // Looks up where the old line is in the new table. Without an old line, the first row is used.
    const row = rows.current?.getRow(line && before ? findLine(drawn.current, before, line) : 0);
    const column = cell ? getColumn(cell) : 0;
    // The new row can be shorter: for column 7 and a row of 5 cells, this takes the last one, at
    // index 4. If no row is found, the first header cell is used.
    const next = row?.cells[Math.min(column, row.cells.length - 1)];
    const found = next ?? element.current?.querySelector<Cell>('th');
    if (found) (hadFocus ? focus : setStop)(found);
  });

  // Returns whether there was a group to fold, so that `act` knows whether to go on. A column
  // group takes precedence over a row group.
  const toggle = ({ line, head, rowHead = 0 }: GridCell) => {
    const { drawing } = drawn.current ?? {};
    const place = drawing && line && getHeadPlace(drawing, line, rowHead);
    if (head?.isOpen !== undefined) table.toggleGroup('columns', head.place);
    else if (place) table.toggleGroup('rows', place);
    return Boolean(place) || head?.isOpen !== undefined;
  };
  const showRows = ({ line, column }: GridCell) => {
    // The metric belongs to the column or, if metrics are shown as rows, to the line.
    const metric = column?.metric ?? line?.metric;
    if (!drawn.current || !line?.hasValues || !column || !metric) return;
    openRowsBehind({ drawing: drawn.current.drawing, metric, line, column });
  };
  const sort = ({ column }: GridCell) => {
    const { drawing } = drawn.current ?? {};
    if (!drawing || !column?.metric) return;
    // Repeated sorting goes from unsorted to ascending, to descending, and back to unsorted.
    const next = { asc: 'desc', desc: undefined, none: 'asc' } as const;
    const direction = next[getSortDirection(drawing, column) ?? 'none'];
    table.sortBy('rows', column.metric, column.place, direction);
  };

  const act = (cell: GridCell) => {
    // Buttons for folding don't count here. With two or more others, the menu opens instead, and a
    // single one is clicked. Without any, the cell folds its group, or shows the rows behind its
    // number if it has none.
    const [button, other] = cell.element.querySelectorAll<HTMLElement>('button:not([data-fold])');
    if (other) setMenu(cell);
    else if (button) button.click();
    else if (!toggle(cell)) showRows(cell);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const cell = read(event.target);
    if (!cell || !rows.current || !element.current || event.altKey) return;
    const { key } = event;
    const isOpen = isOpenGroup(cell);
    // ArrowLeft closes an open group and ArrowRight opens a closed one. The opposite arrow moves
    // the focus, as do both if there is no group.
    if (key === 'Enter' || key === ' ') act(cell);
    else if (key === (isOpen ? 'ArrowLeft' : 'ArrowRight') && isOpen !== undefined) toggle(cell);
    else {
      const places = { table: element.current, rows: rows.current };
      const next = findNextCell(cell.element, event, places);
      // Leaves before `preventDefault`, so keys without a target, such as Tab, keep their usual
      // effect.
      if (!next) return;
      focus(next);
    }
    event.preventDefault();
  };
  // Returns whether the menu was opened. If not, the browser's own context menu isn't suppressed.
  const openMenu = (target: EventTarget) => {
    const cell = read(target);
    if (!cell || drawn.current?.drawing.isReadOnly) return false;
    setMenu(cell);
    return true;
  };
  // A long press opens the menu on phones that have no context menu.
  const longPress = useLongPress(openMenu);
  const handleClick = ({ target }: MouseEvent) => {
    const cell = read(target);
    if (!cell || !(target instanceof Element)) return;
    // The buttons are checked before the row header around them, or a click on one could fold the
    // group instead. A click on the header itself is ignored while text is selected, so that names
    // can be copied.
    if (target.closest('[data-sort]')) sort(cell);
    else if (target.closest('[data-fold]')) toggle(cell);
    else if (cell.rowHead !== undefined && getSelection()?.isCollapsed !== false) toggle(cell);
  };
  return {
    menu,
    showRows,
    keepStop,
    closeMenu: () => setMenu(undefined),
    handlers: {
      onKeyDown: handleKeyDown,
      onClick: handleClick,
      onMouseDown({ target }: MouseEvent) {
        // Runs before the browser moves the focus, so the cell can already receive it.
        const cell = read(target);
        if (cell) setStop(cell.element);
      },
      onDoubleClick({ target }: MouseEvent) {
        const cell = read(target);
        if (cell) showRows(cell);
      },
      onContextMenu(event: MouseEvent) {
        if (openMenu(event.target)) event.preventDefault();
      },
      ...longPress,
    },
  };
}

/** `undefined` if the cell has no group to expand. */
function isOpenGroup({ element, rowHead }: GridCell) {
  // For the first row header, the state can also be on the row, where `updateRow` in `useGridRows`
  // sets it.
  const expanded =
    element.ariaExpanded ?? (rowHead === 0 ? element.parentElement?.ariaExpanded : undefined);
  return expanded ? expanded === 'true' : undefined;
}

/** Shows the rows of the report from which a number comes. */
function openRowsBehind(cell: RowsBehindCell) {
  ViewPopupService.openPopup({
    baseId: 'rows_behind',
    componentElement: createElement(RowsBehindPopup, cell),
  });
}
