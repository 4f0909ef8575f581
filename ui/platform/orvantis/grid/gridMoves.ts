import type { PlainRows } from '../../components/table/plainRows/PlainRows';

type Cell = HTMLTableCellElement;

/** The index of the first column that a cell covers. Columns of row headers count, too. */
export function getColumn(cell: Cell) {
  if (cell.ariaColIndex) return Number(cell.ariaColIndex) - 1;
  let column = 0;
  for (const { colSpan } of listBefore(cell)) column += colSpan;
  return column;
}

const listBefore = (cell: Cell) =>
  [...(cell.parentElement as HTMLTableRowElement).cells].slice(0, cell.cellIndex);

function findCell(row: HTMLTableRowElement | undefined, column: number): Cell | undefined {
  let end = 0;
  for (const cell of row?.cells ?? []) {
    end += cell.colSpan;
    if (column < end) return cell;
  }
  return row?.cells[row.cells.length - 1];
}

/** Finds the header cell at a row and column, since cells can span several rows. Both start at 0. */
function findHead({ tHead }: HTMLTableElement, row: number, column: number) {
  const cells = [...(tHead?.querySelectorAll<Cell>('th') ?? [])];
  return cells.find((cell) => {
    const [top, left] = [Number(cell.dataset.row), getColumn(cell)];
    const isInRow = top <= row && row < top + cell.rowSpan;
    return isInRow && left <= column && column < left + cell.colSpan;
  });
}

interface GridPlaces {
  table: HTMLTableElement;
  rows: Pick<PlainRows<unknown>, 'getIndex' | 'getRow' | 'lines'>;
}

/** The cell to which a key moves the focus. `undefined` if the focus stays, or the key does something else. */
export function findNextCell(
  cell: Cell,
  { key, ctrlKey, metaKey }: Pick<KeyboardEvent, 'key' | 'ctrlKey' | 'metaKey'>,
  { table, rows }: GridPlaces,
): Cell | undefined {
  const row = cell.parentElement as HTMLTableRowElement;
  const column = getColumn(cell);
  const isInHead = table.tHead?.contains(cell);
  const footRows = [...(table.tFoot?.rows ?? [])];
  const headRows = table.tHead?.rows.length ?? 0;
  const bodyIndex = rows.getIndex(row);
  const count = rows.lines.length;
  const isWhole = ctrlKey || metaKey;
  const window = table.parentElement?.clientHeight ?? 0;
  const pageSize = Math.max(1, Math.floor(window / (cell.offsetHeight || 1)) - headRows - 1);

  /** Rows are counted from the first one below the header. The rows of the footer come last. */
  const getAt = (index: number, at = column) => {
    if (index < 0) return findHead(table, headRows + index, at);
    return findCell(index < count ? rows.getRow(index) : footRows[index - count], at);
  };
  const index = isInHead
    ? Number(cell.dataset.row) - headRows
    : bodyIndex < 0
      ? count + footRows.indexOf(row)
      : bodyIndex;
  const last = count + footRows.length - 1;
  switch (key) {
    case 'ArrowRight':
      return isInHead
        ? findHead(table, headRows + index, column + cell.colSpan)
        : nextCell(cell, 1);
    case 'ArrowLeft':
      return isInHead ? findHead(table, headRows + index, column - 1) : nextCell(cell, -1);
    case 'ArrowDown':
      return index < last ? getAt(index + (isInHead ? cell.rowSpan : 1)) : undefined;
    case 'ArrowUp':
      return getAt(index - 1);
    case 'PageDown':
      return getAt(Math.min(Math.max(index, 0) + pageSize, last));
    case 'PageUp':
      return getAt(Math.max(index - pageSize, 0));
    case 'Home':
      return getAt(isWhole ? 0 : index, 0);
    case 'End':
      return getAt(isWhole ? last : index, Number.POSITIVE_INFINITY);
    default:
      return undefined;
  }
}

const nextCell = (cell: Cell, step: number) =>
  (cell.parentElement as HTMLTableRowElement).cells[cell.cellIndex + step];
