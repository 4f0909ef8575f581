import type { ReportColumn } from '../../model/reportRecords';
import { getReportSize, REPORT_SIZE_BREAKPOINTS, type ReportSize } from '../../model/reportSizes';

/** In px: the widths that the narrow table reserves for each type of column. */
export const OVERFLOW_COLUMN_WIDTHS = {
  ROW_SELECTION: 54,
  GROUP_OR_OVERFLOW_COLUMNS_EXPAND: 34,
  /** In a table without checkboxes: the width of the column whose buttons expand groups or rows. */
  GROUP_OR_OVERFLOW_COLUMNS_EXPAND_WITH_PADDING: 39,
  NORMAL_COLUMN: 180,
  NORMAL_COLUMN_TINY: 100,
  AGGREGATED_CONTROLS: 85,
} as const;

const LEAST_COLUMNS = 2;
/** A narrow table's rows show at least this many columns, such as a name and a date, if all have room. */
export const ANSWERING_COLUMNS = 3;
/** In px, including padding: this much of a text is enough to tell rows apart. */
const READABLE = 104;

/**
 * In px: the exact widths of a narrow table's checkboxes, menus and arrows. `OVERFLOW_COLUMN_WIDTHS` are only
 * estimates, from which the table first calculates how many columns fit.
 */
const WIDTHS = { boxes: 44, boxesWithMenu: 54, menus: 44, namedMenus: 85, arrow: 40, borders: 2 };

/** How wide a column has to be, in px, including padding. */
export interface ColumnNeed {
  /** The column's minimum width. Below it, a word in the header or a figure would be cut off. */
  least: number;
  /** The width of the column's longest text on one line. */
  natural: number;
  /** Whether the column wouldn't make use of more room. */
  isFixed?: boolean;
}
export type ColumnNeeds = Readonly<Record<string, ColumnNeed>>;

const NOT_MEASURED: ColumnNeed = { least: 0, natural: OVERFLOW_COLUMN_WIDTHS.NORMAL_COLUMN_TINY };

interface NarrowTable {
  /** The width of the report in px. */
  width: number;
  visibleColumns: readonly ReportColumn[];
  hasRowSelectionColumn: boolean;
  hasGroups: boolean;
  /** Whether the last column holds the menus of the rows. */
  hasMenuColumn: boolean;
  /** Whether the checkbox in the header has a menu. */
  hasBoxMenu?: boolean;
  /** The widths that columns need, by name. Only measured columns are included. */
  needs?: ColumnNeeds;
}

export interface OverflowTableParameters {
  isTinyMode: boolean;
  reportSize: ReportSize;
  /** Whether some columns don't fit into their row and stand below it. */
  hasDataRowOverflow: boolean;
  /** The number of columns that fit into a row of the table, including the column with the rows' menus. */
  numOfColumnsOutsideOverflow: number;
}

/** How many columns fit into a row. */
export function calculateTableParameters(table: NarrowTable): OverflowTableParameters {
  const { width, visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn } = table;
  const isTinyMode = width <= REPORT_SIZE_BREAKPOINTS.MEDIUM;
  const { ROW_SELECTION, AGGREGATED_CONTROLS, NORMAL_COLUMN, NORMAL_COLUMN_TINY } =
    OVERFLOW_COLUMN_WIDTHS;
  const normal = isTinyMode ? NORMAL_COLUMN_TINY : NORMAL_COLUMN;
  const foldingWidth = getFoldingWidth(hasRowSelectionColumn);
  const room =
    width -
    (hasGroups ? foldingWidth : 0) -
    (hasRowSelectionColumn ? ROW_SELECTION : 0) +
    (hasMenuColumn ? normal - AGGREGATED_CONTROLS : 0);
  const count = (px: number) => Math.max(LEAST_COLUMNS, Math.floor(px / normal));
  const all = visibleColumns.length;
  const fitting = count(room);
  // The button that expands a row needs a column of its own, unless the groups' column holds it.
  const shown = fitting < all && !hasGroups ? count(room - foldingWidth) : fitting;
  return {
    isTinyMode,
    reportSize: getReportSize(width),
    hasDataRowOverflow: shown < all,
    numOfColumnsOutsideOverflow: shown,
  };
}

const getFoldingWidth = (hasRowSelectionColumn: boolean) =>
  hasRowSelectionColumn
    ? OVERFLOW_COLUMN_WIDTHS.GROUP_OR_OVERFLOW_COLUMNS_EXPAND
    : OVERFLOW_COLUMN_WIDTHS.GROUP_OR_OVERFLOW_COLUMNS_EXPAND_WITH_PADDING;

export interface NarrowColumns extends OverflowTableParameters {
  /** The columns that stand in a row. The `foldedColumns` stand below it. */
  shownColumns: readonly ReportColumn[];
  foldedColumns: readonly ReportColumn[];
  /** Whether each row ends with a button that expands it, and the header with one for all rows. */
  hasFoldingColumn: boolean;
  /** The column widths, as a CSS grid takes them. */
  tracks: string;
  /** In px: the width of the first column, if the values of an expanded row can begin where it ends. */
  labelWidth?: number;
}

/** In px. Below a wider column, the values of an expanded row would be too far from their labels. */
const MOST_FOR_LABELS = 240;
/** In px, without the column of the arrows. */
const LEAST_FOR_VALUES = 88;

export function layOutNarrowTable(table: NarrowTable): NarrowColumns {
  const { visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn, needs = {} } = table;
  const parameters = calculateTableParameters(table);
  const menus = hasMenuColumn ? visibleColumns.slice(-1) : [];
  const others = hasMenuColumn ? visibleColumns.slice(0, -1) : visibleColumns;
  const boxes = table.hasBoxMenu ? WIDTHS.boxesWithMenu : WIDTHS.boxes;
  const menuWidth = menus[0]?.label ? WIDTHS.namedMenus : WIDTHS.menus;
  const hasFolding = (count: number) => hasGroups || count < others.length;
  const getRoom = (count: number) =>
    table.width -
    WIDTHS.borders -
    (hasRowSelectionColumn ? boxes : 0) -
    (hasMenuColumn ? menuWidth : 0) -
    (hasFolding(count) ? WIDTHS.arrow : 0);
  const listNeeds = (count: number) =>
    others.slice(0, count).map(({ name }) => needs[name] ?? NOT_MEASURED);
  const isTight = (count: number) => sum(listNeeds(count), 'least') > getRoom(count);

  const isReadable = (count: number) =>
    others.slice(0, count).every(({ name }) => needs[name]) &&
    listNeeds(count).reduce((total, need) => total + getReadableWidth(need), 0) <= getRoom(count);

  let count = Math.min(parameters.numOfColumnsOutsideOverflow - menus.length, others.length);
  if (count < ANSWERING_COLUMNS && others.length >= ANSWERING_COLUMNS) {
    if (isReadable(ANSWERING_COLUMNS)) count = ANSWERING_COLUMNS;
  }
  while (count + menus.length > LEAST_COLUMNS && isTight(count)) count -= 1;
  const shown = listNeeds(count);
  return {
    ...parameters,
    hasDataRowOverflow: count < others.length,
    numOfColumnsOutsideOverflow: count + menus.length,
    shownColumns: [...others.slice(0, count), ...menus],
    foldedColumns: others.slice(count),
    hasFoldingColumn: hasFolding(count),
    tracks: [
      hasRowSelectionColumn && `${boxes}px`,
      ...listTracks(shown, getRoom(count)),
      hasMenuColumn && `${menuWidth}px`,
      hasFolding(count) && `${WIDTHS.arrow}px`,
    ]
      .filter(Boolean)
      .join(' '),
    labelWidth: findLabelWidth(shown, getRoom(count)),
  };
}

function findLabelWidth([first, ...others]: readonly ColumnNeed[], room: number) {
  const isKnown = first?.isFixed || others.every(({ isFixed }) => isFixed);
  // A text gets all the room that the figures beside it leave.
  const width = first?.isFixed ? first.least : room - sum(others, 'least');
  const isFitting = width <= MOST_FOR_LABELS && room - width >= LEAST_FOR_VALUES;
  return isKnown && isFitting ? width : undefined;
}

const getReadableWidth = ({ least, natural }: ColumnNeed) =>
  Math.max(least, Math.min(natural, READABLE));

const sum = (needs: readonly ColumnNeed[], size: 'least' | 'natural') =>
  needs.reduce((total, need) => total + need[size], 0);

/** The first text column tells rows apart, so it gets more room than others where none has enough. */
const FIRST_WEIGHT = 1.5;

/** Figures get the width they need. Short texts are shown in full before long ones share the rest. */
function listTracks(needs: readonly ColumnNeed[], room: number) {
  const fixed = needs.filter(({ isFixed }) => isFixed);
  if (sum(needs, 'least') > room || fixed.length === needs.length) {
    return needs.map(({ natural }) => `minmax(0, ${natural}fr)`);
  }
  const first = needs.find(({ isFixed }) => !isFixed);
  const getWeight = (need: ColumnNeed) => (need === first ? FIRST_WEIGHT : 1);
  const texts = needs
    .filter(({ isFixed }) => !isFixed)
    .sort((one, other) => one.natural / getWeight(one) - other.natural / getWeight(other));
  let free = room - sum(fixed, 'least');
  let weights = texts.reduce((total, need) => total + getWeight(need), 0);
  const shares = new Map<ColumnNeed, number>();
  for (const need of texts) {
    const fair = (free * getWeight(need)) / weights;
    const share = Math.max(need.least, Math.min(need.natural, fair));
    shares.set(need, share);
    free -= share;
    weights -= getWeight(need);
  }
  return needs.map((need) =>
    need.isFixed
      ? `${need.least}px`
      : `minmax(${need.least}px, ${Math.round(shares.get(need) ?? 0)}fr)`,
  );
}
