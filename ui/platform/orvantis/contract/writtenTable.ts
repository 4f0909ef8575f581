import type { MetricFormat, PivotCondition } from './tableRecords';

/** Any table that leaves as a file: the explorer's own, or the numbers behind a chart. */
export interface WrittenTable {
  /** Without the ending. */
  filename: string;
  /** With a format, its numbers stay numbers and look like on the page. */
  columns: { caption: string; format?: MetricFormat }[];
  rows: (string | number | null)[][];
  /** Of rows whose numbers are of another kind than those above and below them. */
  rowFormats?: (MetricFormat | undefined)[];
}

export type WriteTable = (type: 'EXCEL' | 'CSV', table: WrittenTable) => Promise<void>;

export interface PrintedCell {
  text: string;
  isHead?: boolean;
  columnSpan?: number;
  rowSpan?: number;
  /** How many groups it stands in. */
  indent?: number;
  align?: 'left' | 'center' | 'right';
  /** Its colours. */
  format?: PivotCondition['format'];
}

/** A table as one reads it on paper or in a page of its own, all its lines at once. */
export interface PrintedTable {
  heads: PrintedCell[][];
  lines: Iterable<{ isTotal?: boolean; cells: PrintedCell[] }>;
}
