import { getOuterWidth } from '../../buttonRows/collapsible/measureButtonWidths';
import { pickWidest } from './pickWidest';
import { SECTION_SIZE } from './planRows';
import { shareRoom } from './shareRoom';

/** A column as the layout sees it. */
export interface ColumnShape {
  /** Once all are measured, columns with names move and change their widths without another measure. */
  name?: string;
  /** As wide as its content; the others share what is left. */
  isNarrow?: boolean;
  /** No wider than its content, but narrower where there is less room. */
  isFitted?: boolean;
  /** In px, whatever it holds. */
  width?: number;
  /** What is never cut, whatever its `width`: the words of its head, or its values as well. */
  whole?: 'head' | 'values';
  /** In px. Texts that end in "…" ask for no more than this where there is little room, and where there is enough. */
  textLimits?: { least: number; natural: number };
  /** In px. What its cells have at their edges beyond those of other columns. */
  indent?: number;
  /** It stays in sight while the table scrolls sideways. */
  frozen?: 'left' | 'right';
}

/** How wide a column wants to be, with its texts broken and whole, and how wide the longest word of its head is. */
export interface ColumnWidths {
  least: number;
  natural: number;
  head: number;
}

/** Those of the columns with names, for as long as their content stays. */
export type KnownWidths = Map<string, ColumnWidths>;

interface Layout {
  columns: readonly ColumnShape[];
  isLong: boolean;
  known: KnownWidths;
  /** Texts get what the other columns leave of what one sees. */
  isRoomShared?: boolean;
  /** The columns stay where they are, and only figures that would be cut get more room. */
  isHeld?: boolean;
  /** In px: how high the box was before the rows in it changed. Without it, they are laid out once more to tell. */
  heightBefore?: number;
}

/** In px: a text breaks above the first, when the room is short, and asks for no more than the second. */
const TEXT_LIMITS = { least: 160, natural: 480 };

/** Marks the rows by which the table is measured, also later, and returns them. */
export function markSample(rows: readonly HTMLTableRowElement[]) {
  for (const row of rows) row.toggleAttribute('data-sample', true);
  return rows;
}

/** Of the many rows of a table, the first ones and those with the longest texts. */
export function pickSample(table: HTMLTableElement) {
  const rows = [...table.rows];
  const columns = findHeads(table).keys();
  const getLength = ({ cells }: HTMLTableRowElement, column: number) =>
    cells[column]?.textContent.length ?? 0;
  return [...rows.slice(0, SECTION_SIZE), ...pickWidest(rows, [...columns], getLength)];
}

/**
 * Writes the widths of the columns into variables of the box, and the places of frozen ones. A long
 * table becomes a grid of them, whose rows can be skipped; another one stays as the browser lays it out.
 * Returns whether it could: a table that isn't shown has no widths.
 */
export function layOutTable(box: HTMLElement, table: HTMLTableElement, layout: Layout) {
  const { columns, isLong, known, isRoomShared, isHeld } = layout;
  const heads = findHeads(table);
  const held = isHeld && heads.map((head) => head.getBoundingClientRect().width);
  const widths = findWidths(columns, known) ?? measureWidths(box, table, heads, layout);
  if (!widths) return false;
  for (const [index, { name }] of columns.entries()) {
    if (name && widths[index]) known.set(name, widths[index]);
  }
  const natural = widths.map((width, index) => {
    const { textLimits, indent = 0 } = columns[index] ?? {};
    return Math.min(width.natural, textLimits?.natural ?? width.natural) + indent;
  });
  const least = widths.map((width, index) => getLeast(columns[index] ?? {}, width));
  const share = () =>
    isRoomShared
      ? shareRoom(columns, { least, natural, room: readLength(box, '--box-width') })
      : { widths: least, isWide: false };
  const { widths: shared, isWide } = held
    ? { widths: widenFigures(columns, held, least), isWide: true }
    : share();

  const tracks = shared.map((width, index) => {
    const { isNarrow, isFitted, width: fixed } = columns[index] ?? {};
    if (isNarrow || fixed || isWide) return `${width}px`;
    // A column without content takes what the others leave.
    return `minmax(${width}px, ${isFitted ? `${natural[index]}px` : `${natural[index] || 1}fr`})`;
  });
  setVariables(box, {
    '--table-columns': tracks.join(' '),
    '--table-width': `${sum(shared)}px`,
    ...placeFrozen(columns, shared),
  });
  box.dataset.roomToFreeze = `${getRoomToFreeze(columns, least, ['left', 'right'])}`;
  box.dataset.roomToFreezeLeft = `${getRoomToFreeze(columns, least, ['left'])}`;
  if (!isLong) {
    for (const [index, { style }] of heads.entries()) {
      style.minWidth = `${least[index]}px`;
      const { isNarrow, isFitted, textLimits, width = natural[index] } = columns[index] ?? {};
      if (isNarrow || isFitted || textLimits) style.width = `${width}px`;
    }
  }
  table.toggleAttribute('data-long', isLong);
  table.toggleAttribute(
    'data-frozen',
    columns.some(({ frozen }) => frozen),
  );
  box.style.minHeight = '';
  box.style.removeProperty('--held-width');
  // Hidden by now, it has no sizes.
  if (table.offsetHeight) {
    const sizes = readSizes(box, table);
    writeBoxWidth(box);
    setVariables(box, sizes);
  }
  return true;
}

const widenFigures = (
  columns: readonly ColumnShape[],
  widths: readonly number[],
  least: readonly number[],
) =>
  widths.map((width, index) =>
    columns[index]?.whole === 'values' ? Math.max(width, least[index] ?? 0) : width,
  );

function getLeast(
  { width, isNarrow, whole, textLimits, indent = 0 }: ColumnShape,
  own: ColumnWidths,
) {
  if (isNarrow) return width ?? own.natural;
  const needed = { head: own.head, values: own.natural }[whole ?? 'head'];
  if (width) return whole ? Math.max(width, needed + indent) : width;
  if (!textLimits) return own.least + indent;
  const text = Math.min(Math.max(own.least, own.natural), Math.max(textLimits.least, own.head));
  return text + indent;
}

/** For what stands below a row, and is to be read without scrolling sideways. */
export function writeBoxWidth(box: HTMLElement) {
  const { clientWidth, scrollLeft } = box;
  setVariables(box, { '--box-width': `${clientWidth}px` });
  const { roomToFreeze, roomToFreezeLeft } = box.dataset;
  box.toggleAttribute('data-crowded', clientWidth < Number(roomToFreeze));
  box.toggleAttribute('data-crowded-left', clientWidth < Number(roomToFreezeLeft));
  markEnds(box, { clientWidth, scrollLeft });
}

/** Tells whether there are columns beyond the left and the right edge of what one sees. */
export function markEnds(
  box: HTMLElement,
  { clientWidth, scrollLeft }: Pick<HTMLElement, 'clientWidth' | 'scrollLeft'> = box,
) {
  const tableWidth = readLength(box, '--table-width');
  box.toggleAttribute('data-scrolled', scrollLeft > 0);
  // The browser rounds positions.
  box.toggleAttribute('data-more', scrollLeft + clientWidth < tableWidth - 1);
}

/** A table may have heads for some columns only, and marks another row then. */
function findHeads(table: HTMLTableElement) {
  const row = table.querySelector<HTMLTableRowElement>('[data-columns]') ?? table.tHead?.rows[0];
  return [...(row?.cells ?? [])];
}

/** All at once: whoever reads after writing has all cells get new styles. */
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
  { columns, heightBefore = box.offsetHeight }: Layout,
): ColumnWidths[] | undefined {
  // Whoever has scrolled stays there while the table is narrow and most rows are away.
  box.style.minHeight = `${heightBefore}px`;
  box.style.setProperty('--held-width', box.style.getPropertyValue('--table-width') || '0px');
  for (const { style } of heads) style.minWidth = style.width = '';

  table.dataset.measuring = '';
  table.tHead?.toggleAttribute('data-breaking', true);
  limitTexts(table, TEXT_LIMITS.natural);
  const natural = heads.map(measure);
  const words = heads.map((head) => Math.ceil(measureWords(head)));
  const rowHeight = measureRowHeight(table);
  table.tHead?.toggleAttribute('data-breaking', false);
  // Rows get new styles only where columns may be narrower than their whole texts.
  const limited = columns.every(isNeverBroken) ? table.tHead : table;
  limitTexts(limited, TEXT_LIMITS.least);
  const least = heads.map(measure);
  // Most of them stay as they are when the columns get their widths.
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

/** Its texts are cut where they are too long, or have all the room that they need. */
const isNeverBroken = ({ textLimits, whole, isNarrow }: ColumnShape) =>
  isNarrow || textLimits !== undefined || whole === 'values';

const limitTexts = (element?: HTMLElement | null, limit?: number) =>
  element?.style.setProperty('--text-limit', limit ? `${limit}px` : '');

const measure = (head: HTMLElement) => Math.ceil(getOuterWidth(head));

/** Heads that break between their words do so while the rest is measured whole. */
const measureWords = ({ firstElementChild: content }: HTMLElement) =>
  content?.hasAttribute('data-breaking-head') ? content.getBoundingClientRect().width : 0;

/** Each frozen column stands behind those before it. They are numbered from 1, from the left. */
function placeFrozen(columns: readonly ColumnShape[], widths: readonly number[]) {
  const variables: Record<string, string> = {};
  for (const side of ['left', 'right'] as const) {
    // Those that aren't frozen any more give up their places.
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
 * Frozen columns stay in sight only where the widest of the others fits beside them. Those on the left
 * stay longest, as they tell whose row it is.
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

/** An average, by which rows are reckoned that were never in sight. */
function measureRowHeight(table: HTMLTableElement) {
  const [section] = table.tBodies;
  return section ? section.offsetHeight / (Number(section.dataset.drawn) || 1) : 0;
}

/** In px, as it was written last. */
export const readLength = ({ style }: HTMLElement, name: string) =>
  Number.parseFloat(style.getPropertyValue(name));

/** What is below takes them over, and gets new styles with each change. */
function setVariables({ style }: HTMLElement, variables: Record<string, string>) {
  for (const [name, value] of Object.entries(variables)) {
    if (style.getPropertyValue(name) !== value) style.setProperty(name, value);
  }
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
