import type { ColumnShape } from './layOutTable';

interface Widths {
  least: readonly number[];
  natural: readonly number[];
  /** The widths with which no text is cut off, which may exceed the natural ones. */
  whole?: readonly number[];
  /** The visible width of the table, in px. */
  room: number;
  /** What frozen columns keep while other columns move. If they moved, too, all cells would get new styles. */
  settled?: readonly (number | undefined)[];
}

/**
 * Gives the remaining room to texts that would be cut off. If the table is wider than its visible part, the
 * last visible column ends where the columns begin that are frozen on the right. Otherwise, a number could be
 * cut off there, and be misread.
 */
export function shareRoom(
  columns: readonly ColumnShape[],
  { least: own, natural, whole = natural, room, settled = [] }: Widths,
) {
  const isWide = sum(own) > room;
  const least = isWide ? own.map((width, index) => settled[index] ?? width) : own;
  const isAtEnd = (index: number) => columns[index]?.frozen === 'right';
  let free = room - sum(least.filter((_, index) => isAtEnd(index)));
  const inSight: number[] = [];
  for (const [index, width] of least.entries()) {
    if (width > free || isAtEnd(index)) break;
    inSight.push(index);
    free -= width;
  }
  const getWish = (index: number) =>
    canGrow(columns[index]) ? Math.max(0, (natural[index] ?? 0) - (least[index] ?? 0)) : 0;
  // A last column of texts goes beyond the edge if the texts before it are only cut off to make room for it.
  const last = inSight.at(-1) ?? 0;
  const wishes = sum(inSight.slice(0, -1).map(getWish));
  const roomOfLast = least[last] ?? 0;
  if (isWide && canGrow(columns[last]) && wishes > free && wishes <= free + roomOfLast) {
    inSight.pop();
    free += roomOfLast;
  }
  const widths = least.map((width, index) =>
    inSight.includes(index) ? width : width + getWish(index),
  );
  const texts = inSight.filter((index) => canGrow(columns[index]));
  free = widen(widths, texts, natural, free);
  // Without a scrollbar, frozen columns can be wider, too, since they don't cover any others.
  const cut = isWide ? texts : inSight.filter((index) => isText(columns[index]));
  free = widen(widths, cut, whole, free);
  if (isWide) {
    const frozen = inSight.filter((index) => columns[index]?.frozen && !settled[index]);
    free = widenFrozen(columns, widths, { frozen, whole, room, free });
  }
  const longest = texts.toSorted((one, other) => getWish(one) - getWish(other)).at(-1);
  if (isWide && longest !== undefined) widths[longest] = (widths[longest] ?? 0) + free;
  // Without visible columns of texts, the other visible columns share the room that is left.
  const figures = isWide && !texts.length ? inSight.filter((index) => isFree(columns[index])) : [];
  for (const index of figures) widths[index] = (least[index] ?? 0) + free / figures.length;
  if (isWide && columns.some(({ frozen }) => frozen === 'left')) {
    alignEnd(columns, widths, { inSight, room });
  }
  return { widths, isWide };
}

/**
 * Gives the room that no other text needs to frozen texts that are cut off, while the widest of the other columns
 * still fits beside them. Returns the room that is left.
 */
function widenFrozen(
  columns: readonly ColumnShape[],
  widths: number[],
  {
    frozen,
    whole,
    room,
    free,
  }: Pick<Widths, 'room'> & {
    frozen: readonly number[];
    whole: readonly number[];
    free: number;
  },
) {
  const fixed = sum(widths.filter((_, index) => columns[index]?.frozen));
  const widest = Math.max(0, ...widths.filter((_, index) => !columns[index]?.frozen));
  const spare = Math.max(0, Math.min(free, room - fixed - widest));
  const texts = frozen.filter((index) => columns[index]?.textLimits && isText(columns[index]));
  return free - spare + widen(widths, texts, whole, spare);
}

/**
 * Widens columns that are only visible after scrolling, so that at the right end, too, no number is cut off
 * beside the frozen columns, and no text of which less than half would be visible.
 */
function alignEnd(
  columns: readonly ColumnShape[],
  widths: number[],
  { inSight, room }: { inSight: readonly number[]; room: number },
) {
  const scrolled = [...widths.keys()].filter((index) => !columns[index]?.frozen);
  let free = room - sum(widths.filter((_, index) => !scrolled.includes(index)));
  let cut = scrolled.pop() ?? 0;
  const atEnd: number[] = [];
  while ((widths[cut] ?? 0) <= free && scrolled.length > 0) {
    atEnd.push(cut);
    free -= widths[cut] ?? 0;
    cut = scrolled.pop() ?? 0;
  }
  if (columns[cut]?.whole !== 'values' && free > (widths[cut] ?? 0) / 2) return;
  const hidden = atEnd.filter((index) => !inSight.includes(index) && isFree(columns[index]));
  const texts = hidden.filter((index) => canGrow(columns[index]));
  const widened = texts.length ? texts : hidden;
  for (const index of widened) widths[index] = (widths[index] ?? 0) + free / widened.length;
}

/**
 * The widths of columns while the user points at a header: they stay, except that figures are never cut off. The
 * texts in sight make room for them, or else the last visible column would be cut off. Returns `undefined` if the
 * texts don't have that much room.
 */
export function keepWidths(
  columns: readonly ColumnShape[],
  { held, least, room }: Pick<Widths, 'least' | 'room'> & { held: readonly number[] },
) {
  const widths = held.map((width, index) =>
    columns[index]?.whole === 'values' ? Math.max(width, least[index] ?? 0) : width,
  );
  const end = room - sum(held.filter((_, index) => columns[index]?.frozen === 'right'));
  const inSight = [...held.keys()].filter(
    // The browser rounds widths, so the last column may end a little behind the edge.
    (index) => columns[index]?.frozen !== 'right' && sum(held.slice(0, index + 1)) < end + 1,
  );
  let missing = sum(inSight.map((index) => widths[index] ?? 0)) - end;
  const getSpare = (index: number) => (widths[index] ?? 0) - (least[index] ?? 0);
  const texts = inSight.filter((index) => canGrow(columns[index]) && getSpare(index) > 0);
  for (const index of texts.sort((one, other) => getSpare(other) - getSpare(one))) {
    if (missing < 1) break;
    const less = Math.min(missing, getSpare(index));
    widths[index] = (widths[index] ?? 0) - less;
    missing -= less;
  }
  return missing < 1 ? widths : undefined;
}

/**
 * Widens columns up to the given limits, first those that lack the least room. The columns for which the room
 * isn't enough share it. Returns the room that is left.
 */
function widen(
  widths: number[],
  indexes: readonly number[],
  limits: readonly number[],
  room: number,
) {
  let free = room;
  const wishes = indexes
    .map((index) => ({ index, wish: Math.max(0, (limits[index] ?? 0) - (widths[index] ?? 0)) }))
    .sort((one, other) => one.wish - other.wish);
  for (const [place, { index, wish }] of wishes.entries()) {
    const more = wish <= free ? wish : free / (wishes.length - place);
    widths[index] = (widths[index] ?? 0) + more;
    free -= more;
  }
  return free;
}

/** Whether a column's width may change. Users want the widths that they have set, and frozen columns come last. */
const isFree = ({ width, isNarrow, frozen }: ColumnShape = {}) => !width && !isNarrow && !frozen;

/** Whether a column becomes more readable with more room. Columns of numbers don't. */
const isText = ({ width, isNarrow, whole }: ColumnShape = {}) =>
  !width && !isNarrow && whole !== 'values';

const canGrow = (column?: ColumnShape) => isFree(column) && isText(column);

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
