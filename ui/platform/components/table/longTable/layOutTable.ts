import { getOuterWidth } from '../../buttonRows/collapsible/measureButtonWidths';
import { pickWidest } from './pickWidest';
import { SECTION_SIZE } from './planRows';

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
  /** It stays in sight while the table scrolls sideways. */
  frozen?: 'left' | 'right';
}

/** How wide a column wants to be, with its texts broken and whole. */
interface ColumnWidths {
  least: number;
  natural: number;
}

/** Those of the columns with names, for as long as their content stays. */
export type KnownWidths = Map<string, ColumnWidths>;

interface Layout {
  columns: readonly ColumnShape[];
  isLong: boolean;
  known: KnownWidths;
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
 */
export function layOutTable(
  box: HTMLElement,
  table: HTMLTableElement,
  { columns, isLong, known }: Layout,
) {
  const heads = findHeads(table);
  const widths = findWidths(columns, known) ?? measureWidths(box, table, heads);
  for (const [index, { name }] of columns.entries()) {
    if (name && widths[index]) known.set(name, widths[index]);
  }
  const natural = widths.map((width) => width.natural);
  const least = widths.map((width, index) => {
    const { width: fixed, isNarrow } = columns[index] ?? {};
    return fixed ?? (isNarrow ? width.natural : width.least);
  });

  const tracks = least.map((width, index) => {
    const { isNarrow, isFitted, width: fixed } = columns[index] ?? {};
    if (isNarrow || fixed) return `${width}px`;
    // A column without content takes what the others leave.
    return `minmax(${width}px, ${isFitted ? `${natural[index]}px` : `${natural[index] || 1}fr`})`;
  });
  setVariables(box, {
    '--table-columns': tracks.join(' '),
    '--table-width': `${sum(least)}px`,
    ...placeFrozen(columns, least),
  });
  box.dataset.roomToFreeze = `${getRoomToFreeze(columns, least, ['left', 'right'])}`;
  box.dataset.roomToFreezeLeft = `${getRoomToFreeze(columns, least, ['left'])}`;
  if (!isLong) {
    for (const [index, { style }] of heads.entries()) {
      style.minWidth = `${least[index]}px`;
      const { isNarrow, isFitted, width = natural[index] } = columns[index] ?? {};
      if (isNarrow || isFitted) style.width = `${width}px`;
    }
  }
  table.toggleAttribute('data-long', isLong);
  table.toggleAttribute(
    'data-frozen',
    columns.some(({ frozen }) => frozen),
  );
  setVariables(box, {
    '--head-height': `${table.tHead?.offsetHeight ?? 0}px`,
    '--foot-height': `${measureStuckFoot(table)}px`,
  });
  writeBoxWidth(box);
  box.style.minHeight = '';
  box.style.removeProperty('--held-width');
}

/** For what stands below a row, and is to be read without scrolling sideways. */
export function writeBoxWidth(box: HTMLElement) {
  box.style.setProperty('--box-width', `${box.clientWidth}px`);
  const { roomToFreeze, roomToFreezeLeft } = box.dataset;
  const tableWidth = Number.parseFloat(box.style.getPropertyValue('--table-width'));
  box.toggleAttribute('data-wide', box.clientWidth < tableWidth);
  box.toggleAttribute('data-crowded', box.clientWidth < Number(roomToFreeze));
  box.toggleAttribute('data-crowded-left', box.clientWidth < Number(roomToFreezeLeft));
}

/** A table may have heads for some columns only, and marks another row then. */
function findHeads(table: HTMLTableElement) {
  const row = table.querySelector<HTMLTableRowElement>('[data-columns]') ?? table.tHead?.rows[0];
  return [...(row?.cells ?? [])];
}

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
): ColumnWidths[] {
  // Whoever has scrolled stays there while the table is narrow and most rows are away.
  const { offsetHeight, scrollWidth } = box;
  box.style.minHeight = `${offsetHeight}px`;
  box.style.setProperty('--held-width', `${scrollWidth}px`);
  for (const { style } of heads) style.minWidth = style.width = '';
  const natural = measure(box, table, heads, TEXT_LIMITS.natural);
  box.style.setProperty('--row-height', `${measureRowHeight(table)}px`);
  const least = measure(box, table, heads, TEXT_LIMITS.least);
  delete table.dataset.measuring;
  return least.map((width, index) => ({ least: width, natural: natural[index] ?? width }));
}

function measure(
  box: HTMLElement,
  table: HTMLTableElement,
  heads: readonly HTMLElement[],
  textLimit: number,
) {
  table.dataset.measuring = '';
  box.style.setProperty('--text-limit', `${textLimit}px`);
  return heads.map((head) => Math.ceil(getOuterWidth(head)));
}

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

function setVariables({ style }: HTMLElement, variables: Record<string, string>) {
  for (const [name, value] of Object.entries(variables)) style.setProperty(name, value);
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
