import { getOuterWidth } from '../../buttonRows/collapsible/measureButtonWidths';
import { pickWidest } from './pickWidest';
import { SECTION_SIZE } from './planRows';
import { keepWidths, shareRoom } from './shareRoom';

/** The settings on which the width and the position of a table's column depend. */
export interface ColumnShape {
  /** If all columns have names, they can move and change their widths without being measured again. */
  name?: string;
  /** Whether the column is as wide as its content. The others share the remaining room. */
  isNarrow?: boolean;
  /** Whether the column is never wider than its content, but narrower if there is less room. */
  isFitted?: boolean;
  /** The column's fixed width in px, whatever its content. */
  width?: number;
  /** The column's usual width in px, whatever its content. Such columns share the room in proportion. */
  share?: number;
  /** What the column never cuts off, whatever its `width` is: the header's words, or the values as well. */
  whole?: 'head' | 'values';
  /** For texts that end in "…": their maximum width in px if there is little room, and if there is enough. */
  textLimits?: { least: number; natural: number };
  /** The additional padding of the column's cells, compared with other columns, in px. */
  indent?: number;
  /** The side on which the column stays visible when the table scrolls horizontally. */
  frozen?: 'left' | 'right';
}

/** A column's width with wrapped texts, with whole texts, and that of the longest word in its header. */
export interface ColumnWidths {
  least: number;
  natural: number;
  head: number;
  /** The width of a frozen column in a box that is `room` px wide. */
  frozen?: { room: number; width: number };
}

/** The measured widths of columns with names, which are valid while their content stays. */
export type KnownWidths = Map<string, ColumnWidths>;

interface Layout {
  columns: readonly ColumnShape[];
  isLong: boolean;
  known: KnownWidths;
  /** Whether columns of texts get the visible room that the other columns leave. */
  isRoomShared?: boolean;
  /** Whether columns keep their widths, and only grow if their numbers would be cut off. */
  isHeld?: boolean;
  /** The height of the box around the table before the rows changed, in px. By default, it is measured. */
  heightBefore?: number;
  /** How far the box is scrolled vertically, in px, if it scrolls both ways. */
  scrollTop?: number;
}

/** The maximum widths of a column's texts, in px: `least` if there is little room, `natural` otherwise. */
const TEXT_LIMITS = { least: 160, natural: 480 };

/** How much of their usual width columns keep if there is little room. */
const LEAST_SHARE = 0.8;

/** Marks the rows from which the widths of the columns are measured, now and later. Returns these rows. */
export function markSample(rows: readonly HTMLTableRowElement[]) {
  for (const row of rows) row.toggleAttribute('data-sample', true);
  return rows;
}

/** Picks rows by which a table is measured: the first ones, and those with the longest texts. */
export function pickSample(table: HTMLTableElement) {
  const rows = [...table.rows];
  const columns = findHeads(table).keys();
  const getLength = ({ cells }: HTMLTableRowElement, column: number) =>
    cells[column]?.textContent.length ?? 0;
  return [...rows.slice(0, SECTION_SIZE), ...pickWidest(rows, [...columns], getLength)];
}

/**
 * Sets variables of the box: the widths of the columns, and the positions of frozen ones. A long table
 * becomes a grid with these widths, so that the browser can skip rows. Other tables keep the browser's own
 * layout. Returns `undefined` if the table isn't visible, and so has no widths, and otherwise whether columns have
 * other widths than they would have without `isHeld`.
 */
export function layOutTable(box: HTMLElement, table: HTMLTableElement, layout: Layout) {
  const { columns, isLong, known, isRoomShared, isHeld } = layout;
  const heads = findHeads(table);
  const held = isHeld ? heads.map((head) => head.getBoundingClientRect().width) : [];
  const widths = findWidths(columns, known) ?? measureWidths(box, table, heads, layout);
  if (!widths) return undefined;
  const natural = widths.map((width, index) => {
    const { textLimits, indent = 0, share } = columns[index] ?? {};
    if (share) return share;
    return Math.min(width.natural, textLimits?.natural ?? width.natural) + indent;
  });
  const least = widths.map((width, index) => getLeast(columns[index] ?? {}, width));
  const whole = widths.map((width, index) => {
    const { share, indent = 0 } = columns[index] ?? {};
    return share ?? width.natural + indent;
  });
  const room = readLength(box, '--box-width');
  const isGrowing = ({ textLimits, frozen, width }: ColumnShape = {}) =>
    textLimits && frozen && !width;
  const settled = widths.map(({ frozen }, index) =>
    isGrowing(columns[index]) && frozen?.room === room ? frozen.width : undefined,
  );
  const kept = isHeld && keepWidths(columns, { held, least, room });
  const shareAll = () =>
    isRoomShared
      ? shareRoom(columns, { least, natural, whole, room, settled })
      : { widths: least, isWide: false };
  const { widths: shared, isWide } = kept ? { widths: kept, isWide: true } : shareAll();

  for (const [index, column] of columns.entries()) {
    const [own, width] = [widths[index], shared[index]];
    if (!column.name || !own || !width) continue;
    const isSettled = isWide && !kept && isGrowing(column);
    known.set(column.name, isSettled ? { ...own, frozen: { room, width } } : own);
  }
  const tracks = shared.map((width, index) => {
    const { isNarrow, isFitted, width: fixed } = columns[index] ?? {};
    if (isNarrow || fixed || isWide) return `${width}px`;
    // A column fitted to its content is at most that wide. The others share the remaining room.
    return `minmax(${width}px, ${isFitted ? `${natural[index]}px` : `${natural[index] || 1}fr`})`;
  });
  setVariables(box, {
    '--table-columns': tracks.join(' '),
    '--table-width': `${sum(shared)}px`,
    // Where nothing scrolls, the positions have no effect, but new ones would give all cells new styles.
    ...placeFrozen(columns, isWide ? shared : least),
  });
  box.dataset.roomToFreeze = `${getRoomToFreeze(columns, least, ['left', 'right'])}`;
  box.dataset.roomToFreezeLeft = `${getRoomToFreeze(columns, least, ['left'])}`;
  if (!isLong) {
    const shares = sum(columns.map(({ share = 0 }) => share));
    for (const [index, { style }] of heads.entries()) {
      style.minWidth = `${shared[index]}px`;
      const { share, width = natural[index], ...shape } = columns[index] ?? {};
      if (share) style.width = `${(100 * share) / shares}%`;
      else if (shape.isNarrow || shape.isFitted || shape.textLimits) style.width = `${width}px`;
    }
  }
  table.toggleAttribute('data-long', isLong);
  table.toggleAttribute(
    'data-frozen',
    columns.some(({ frozen }) => frozen),
  );
  box.style.minHeight = '';
  box.style.removeProperty('--held-width');
  box.style.removeProperty('--held-height');
  // Skips a table that is hidden by now, since it has no sizes.
  if (table.offsetHeight) {
    const sizes = readSizes(box, table);
    writeBoxWidth(box);
    setVariables(box, sizes);
  }
  // Where long texts end in "…", the widths that columns have kept are as good as others.
  const isSame = kept && held.every((width, index) => width === kept[index]);
  return Boolean(kept) && !(isRoomShared && isSame);
}

function getLeast(
  { width, share, isNarrow, whole, textLimits, indent = 0 }: ColumnShape,
  own: ColumnWidths,
) {
  if (isNarrow) return width ?? own.natural;
  if (share) return LEAST_SHARE * share;
  const needed = { head: own.head, values: own.natural }[whole ?? 'head'];
  if (width) return whole ? Math.max(width, needed + indent) : width;
  if (!textLimits) return own.least + indent;
  const text = Math.min(Math.max(own.least, own.natural), Math.max(textLimits.least, own.head));
  return text + indent;
}

/** Sets the visible width, for content below a row that is to be read without scrolling horizontally. */
export function writeBoxWidth(box: HTMLElement) {
  const { clientWidth, scrollLeft } = box;
  setVariables(box, { '--box-width': `${clientWidth}px` });
  const { roomToFreeze, roomToFreezeLeft } = box.dataset;
  box.toggleAttribute('data-crowded', clientWidth < Number(roomToFreeze));
  box.toggleAttribute('data-crowded-left', clientWidth < Number(roomToFreezeLeft));
  markEnds(box, { clientWidth, scrollLeft });
}

/** Marks whether there are more columns beyond the left and the right edge of the box. */
export function markEnds(
  box: HTMLElement,
  { clientWidth, scrollLeft }: Pick<HTMLElement, 'clientWidth' | 'scrollLeft'> = box,
) {
  const tableWidth = readLength(box, '--table-width');
  box.toggleAttribute('data-scrolled', scrollLeft > 0);
  // The browser rounds scroll positions, so the right end may be reached up to 1 px early.
  box.toggleAttribute('data-more', scrollLeft + clientWidth < tableWidth - 1);
}

/** A cell for each column, to measure it: in an invisible row, if the table has one, or in the header. */
function findHeads(table: HTMLTableElement) {
  const row = table.querySelector<HTMLTableRowElement>('[data-columns]') ?? table.tHead?.rows[0];
  return [...(row?.cells ?? [])];
}

/** Measures the box, header and footer at once, since reading after writing updates all cells' styles. */
const readSizes = (box: HTMLElement, table: HTMLTableElement) => ({
  '--box-width': `${box.clientWidth}px`,
  '--head-height': `${table.tHead?.offsetHeight ?? 0}px`,
  '--foot-height': `${measureStuckFoot(table)}px`,
});

function measureStuckFoot({ tFoot }: HTMLTableElement) {
  return tFoot && getComputedStyle(tFoot).position === 'sticky' ? tFoot.offsetHeight : 0;
}

function findWidths(columns: readonly ColumnShape[], known: KnownWidths) {
  const widths = columns.flatMap(({ name = '' }) => known.get(name) ?? []);
  return widths.length === columns.length ? widths : undefined;
}

function measureWidths(
  box: HTMLElement,
  table: HTMLTableElement,
  heads: readonly HTMLElement[],
  { columns, heightBefore = box.offsetHeight, scrollTop = 0 }: Layout,
): ColumnWidths[] | undefined {
  // Keeps the box's height and the scroll positions while most rows are hidden for measuring.
  box.style.minHeight = `${heightBefore}px`;
  box.style.setProperty('--held-height', `${scrollTop + heightBefore}px`);
  box.style.setProperty('--held-width', box.style.getPropertyValue('--table-width') || '0px');
  for (const { style } of heads) style.minWidth = style.width = '';

  table.dataset.measuring = '';
  table.tHead?.toggleAttribute('data-breaking', true);
  limitTexts(table, TEXT_LIMITS.natural);
  const natural = heads.map(measure);
  const words = heads.map((head) => Math.ceil(measureWords(head)));
  const rowHeight = measureRowHeight(table);
  table.tHead?.toggleAttribute('data-breaking', false);
  // Limits the texts' widths only in the header if the columns can't be narrower than their texts.
  const limited = columns.every(isNeverBroken) ? table.tHead : table;
  limitTexts(limited, TEXT_LIMITS.least);
  const least = heads.map(measure);
  // Measures the box, header and footer here, where it is fast: the browser has just updated the layout.
  const sizes = readSizes(box, table);
  limitTexts(limited);
  limitTexts(table);
  delete table.dataset.measuring;
  if (!natural.some(Boolean)) return undefined;

  setVariables(box, { ...sizes, '--row-height': `${rowHeight}px` });
  return least.map((width, index) => ({
    least: width,
    natural: natural[index] ?? width,
    head: words[index] ?? 0,
  }));
}

/** Whether texts in the column never wrap: they are cut off, or have all the room that they need. */
const isNeverBroken = ({ textLimits, whole, isNarrow }: ColumnShape) =>
  isNarrow || textLimits !== undefined || whole === 'values';

const limitTexts = (element?: HTMLElement | null, limit?: number) =>
  element?.style.setProperty('--text-limit', limit ? `${limit}px` : '');

const measure = (head: HTMLElement) => Math.ceil(getOuterWidth(head));

/** The width of the longest word in a header that can wrap, or 0 for other headers. */
const measureWords = ({ firstElementChild: content }: HTMLElement) =>
  content?.hasAttribute('data-breaking-head') ? content.getBoundingClientRect().width : 0;

/** Places each frozen column after the previous ones. Columns are counted from 1, from the left. */
function placeFrozen(columns: readonly ColumnShape[], widths: readonly number[]) {
  const variables: Record<string, string> = {};
  for (const side of ['left', 'right'] as const) {
    // Clears all positions first, since some columns may no longer be frozen.
    for (const index of columns.keys()) variables[`--${side}-of-column-${index + 1}`] = '';
    const frozen = [...columns.keys()].filter((index) => columns[index]?.frozen === side);
    if (side === 'right') frozen.reverse();
    let offset = 0;
    for (const index of frozen) {
      variables[`--${side}-of-column-${index + 1}`] = `${offset}px`;
      offset += widths[index] ?? 0;
    }
    variables[`--frozen-${side}`] = `${offset}px`;
  }
  return variables;
}

/**
 * The width that the box needs for frozen columns: the widest of the others has to fit beside them. Columns
 * on the left stay frozen longest, as they show whose row it is.
 */
function getRoomToFreeze(
  columns: readonly ColumnShape[],
  widths: readonly number[],
  sides: readonly ColumnShape['frozen'][],
) {
  const isFrozen = (_width: number, index: number) => sides.includes(columns[index]?.frozen);
  const others = widths.filter((width, index) => !isFrozen(width, index));
  return sum(widths.filter(isFrozen)) + Math.max(0, ...others);
}

/**
 * The average height of a row, by which the browser estimates rows that were never visible. While the table is
 * measured, only the sample's rows are visible.
 */
function measureRowHeight(table: HTMLTableElement) {
  const [section] = table.tBodies;
  const count = section?.querySelectorAll(':scope > [data-sample]').length;
  return section && count ? section.offsetHeight / count : 0;
}

/** The value of a CSS variable in px, as it was last set. */
export const readLength = ({ style }: HTMLElement, name: string) =>
  Number.parseFloat(style.getPropertyValue(name));

/** Sets only variables that have changed, since all elements below inherit them and get new styles. */
function setVariables({ style }: HTMLElement, variables: Record<string, string>) {
  for (const [name, value] of Object.entries(variables)) {
    if (style.getPropertyValue(name) !== value) style.setProperty(name, value);
  }
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
