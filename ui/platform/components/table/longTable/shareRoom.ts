import type { ColumnShape } from './layOutTable';

interface Widths {
  least: readonly number[];
  natural: readonly number[];
  /** The visible width of the table, in px. */
  room: number;
}

/**
 * Gives the remaining room to texts that would be cut off. If the table is wider than its visible part, the
 * last visible column ends where the columns begin that are frozen on the right. Otherwise, a number could be
 * cut off there, and be misread.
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
  const getWish = (index: number) => (widths[index] ?? 0) - (least[index] ?? 0);
  // A last column of texts goes beyond the edge if the texts before it are only cut off to make room for it.
  const last = inSight.at(-1) ?? 0;
  const wishes = sum(inSight.slice(0, -1).map(getWish));
  const roomOfLast = least[last] ?? 0;
  if (isWide && canGrow(columns[last]) && wishes > free && wishes <= free + roomOfLast) {
    inSight.pop();
    free += roomOfLast;
  }
  const texts = inSight
    .filter((index) => canGrow(columns[index]))
    .map((index) => ({ index, wish: getWish(index) }))
    .sort((one, other) => one.wish - other.wish);
  // Widens the columns whose texts lack the least room first. The longest texts share the rest.
  for (const [place, { index, wish }] of texts.entries()) {
    const share = free / (texts.length - place);
    const isFilling = isWide && place === texts.length - 1;
    const more = isFilling ? share : Math.min(wish, share);
    widths[index] = (least[index] ?? 0) + more;
    free -= more;
  }
  // Without visible columns of texts, the other visible columns share the room that is left.
  const figures = isWide && !texts.length ? inSight.filter((index) => isFree(columns[index])) : [];
  for (const index of figures) widths[index] = (least[index] ?? 0) + free / figures.length;
  return { widths, isWide };
}

/**
 * Whether a column's width may change. Users want the widths that they have set. Frozen columns keep theirs,
 * since all rows get new styles when such columns move.
 */
const isFree = ({ width, isNarrow, frozen }: ColumnShape = {}) => !width && !isNarrow && !frozen;

/** Whether a column becomes more readable with more room. Columns of numbers don't. */
const canGrow = (column?: ColumnShape) => isFree(column) && column?.whole !== 'values';

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
