import type { ColumnShape } from './layOutTable';

interface Widths {
  least: readonly number[];
  natural: readonly number[];
  /** Of what one sees of the table. */
  room: number;
}

/**
 * Where a table is wider than what one sees of it, a cut figure would be taken for a whole one. So the last
 * column in sight ends where those begin that are frozen at the right, and texts take the room that is left.
 * Returns all widths, or nothing if there is room for the whole table.
 */
export function endOnColumn(columns: readonly ColumnShape[], { least, natural, room }: Widths) {
  if (sum(least) <= room) return undefined;
  let free = room - sum(least.filter((_, index) => columns[index]?.frozen === 'right'));
  const inSight: number[] = [];
  for (const [index, width] of least.entries()) {
    if (width > free || columns[index]?.frozen === 'right') break;
    inSight.push(index);
    free -= width;
  }
  const widths = least.map((width, index) =>
    canGrow(columns[index]) ? Math.max(width, natural[index] ?? 0) : width,
  );
  const texts = inSight
    .filter((index) => canGrow(columns[index]))
    .map((index) => ({ index, wish: (widths[index] ?? 0) - (least[index] ?? 0) }))
    .sort((one, other) => one.wish - other.wish);
  // Most texts are whole by little more, and the longest ones share the rest.
  for (const [place, { index, wish }] of texts.entries()) {
    const share = free / (texts.length - place);
    const isLast = place === texts.length - 1;
    const more = isLast ? share : Math.min(wish, share);
    widths[index] = (least[index] ?? 0) + more;
    free -= more;
  }
  return widths;
}

/** Figures gain nothing by more room, and who has set a width wants that. */
const canGrow = ({ width, isNarrow, whole }: ColumnShape = {}) =>
  !width && !isNarrow && whole !== 'values';

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
