import type { MetricFormat, PivotCondition } from './tableRecords';

/** A table for an exported file: the pivot explorer's own table, or the numbers behind a chart. */
export interface WrittenTable {
  /** The file's name without its extension. */
  filename: string;
  /** With a `format`, the column's numbers look the same in spreadsheets as in the pivot explorer. */
  columns: { caption: string; format?: MetricFormat }[];
  rows: (string | number | null)[][];
  /** The number format of each row, if the metrics are laid out in rows. */
  rowFormats?: (MetricFormat | undefined)[];
}

export type WriteTable = (type: 'EXCEL' | 'CSV', table: WrittenTable) => Promise<void>;

export interface PrintedCell {
  text: string;
  isHead?: boolean;
  columnSpan?: number;
  rowSpan?: number;
  /** The number of groups that contain the cell. */
  indent?: number;
  align?: 'left' | 'center' | 'right';
  /** The cell's colours and font. */
  format?: PivotCondition['format'];
}

/** A table for printing or for an exported page. Contains all rows, not only the visible ones. */
export interface PrintedTable {
  heads: PrintedCell[][];
  lines: Iterable<{ isTotal?: boolean; cells: PrintedCell[] }>;
}
