import type { ColumnShape } from './layOutTable';

interface Widths {
  least: readonly number[];
  natural: readonly number[];
  /** Of what one sees of the table. */
  room: number;
}

/**
 * Gives the room that is left to texts that would be cut. Where the table is wider than what one sees of it, a cut
 * figure would be taken for a whole one: the last column in sight ends where those begin that are frozen at the
 * right.
 */
export function shareRoom(columns: readonly ColumnShape[], { least, natural, room }: Widths) {
  const isWide = sum(least) > room;
  const isAtEnd = (index: number) => columns[index]?.frozen === 'right';
  let free = room - sum(least.filter((_, index) => isAtEnd(index)));
  const inSight: number[] = [];
  for (const [index, width] of least.entries()) {
    if (width > free || isAtEnd(index)) break;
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
    const isFilling = isWide && place === texts.length - 1;
    const more = isFilling ? share : Math.min(wish, share);
    widths[index] = (least[index] ?? 0) + more;
    free -= more;
  }
  // Without a text in sight, all share the rest, or the head of the next column would run below those at the right.
  const figures = isWide && !texts.length ? inSight.filter((index) => isFree(columns[index])) : [];
  for (const index of figures) widths[index] = (least[index] ?? 0) + free / figures.length;
  return { widths, isWide };
}

/** Who has set a width wants that. Frozen columns keep theirs, as all rows get new styles when these move. */
const isFree = ({ width, isNarrow, frozen }: ColumnShape = {}) => !width && !isNarrow && !frozen;

/** Figures gain nothing by more room. */
const canGrow = (column?: ColumnShape) => isFree(column) && column?.whole !== 'values';

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
