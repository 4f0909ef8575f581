import type { ReportColumn } from '../../model/reportRecords';
import { getReportSize, REPORT_SIZE_BREAKPOINTS, type ReportSize } from '../../model/reportSizes';
import { isPicture } from '../rowFunctions';

/** In px. */
export const OVERFLOW_COLUMN_WIDTHS = {
  ROW_SELECTION: 54,
  GROUP_OR_OVERFLOW_COLUMNS_EXPAND: 34,
  /** Without boxes before it. */
  GROUP_OR_OVERFLOW_COLUMNS_EXPAND_WITH_PADDING: 39,
  NORMAL_COLUMN: 180,
  NORMAL_COLUMN_TINY: 100,
  AGGREGATED_CONTROLS: 85,
} as const;

const LEAST_COLUMNS = 2;

/** Of columns that need less than is reckoned for them. The texts beside them get what is left over. */
const PICTURE_WIDTH = 80;
const MENU_WIDTH = 56;

interface NarrowTable {
  /** Of the report, in px. */
  width: number;
  visibleColumns: readonly ReportColumn[];
  hasRowSelectionColumn: boolean;
  hasGroups: boolean;
  /** The last column holds the menus of the rows. */
  hasMenuColumn: boolean;
}

export interface OverflowTableParameters {
  isTinyMode: boolean;
  reportSize: ReportSize;
  /** Some columns stand below their row. */
  hasDataRowOverflow: boolean;
  /** How many don't, with that of the menus. */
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
  // What opens a row takes room of its own, unless groups have it already.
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
  /** Those of a row, and those below it. */
  shownColumns: readonly ReportColumn[];
  foldedColumns: readonly ReportColumn[];
  /** Between the boxes and the values stands what opens groups and rows. */
  hasFoldingColumn: boolean;
  /** The widths, as a grid takes them. */
  tracks: string;
}

export function layOutNarrowTable(table: NarrowTable): NarrowColumns {
  const { visibleColumns, hasRowSelectionColumn, hasGroups, hasMenuColumn } = table;
  const parameters = calculateTableParameters(table);
  const { hasDataRowOverflow, numOfColumnsOutsideOverflow } = parameters;
  const menus = hasMenuColumn ? visibleColumns.slice(-1) : [];
  const others = hasMenuColumn ? visibleColumns.slice(0, -1) : visibleColumns;
  const count = numOfColumnsOutsideOverflow - menus.length;
  const hasFoldingColumn = hasGroups || hasDataRowOverflow;
  const shown = others.slice(0, count);
  return {
    ...parameters,
    shownColumns: [...shown, ...menus],
    foldedColumns: others.slice(count),
    hasFoldingColumn,
    tracks: [
      hasRowSelectionColumn && `${OVERFLOW_COLUMN_WIDTHS.ROW_SELECTION}px`,
      hasFoldingColumn && `${getFoldingWidth(hasRowSelectionColumn)}px`,
      ...shown.map((column) => (isPicture(column) ? `${PICTURE_WIDTH}px` : 'minmax(0, 1fr)')),
      ...menus.map(
        ({ label }) => `${label ? OVERFLOW_COLUMN_WIDTHS.AGGREGATED_CONTROLS : MENU_WIDTH}px`,
      ),
    ]
      .filter(Boolean)
      .join(' '),
  };
}
