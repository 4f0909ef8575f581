import type { MetricFormat } from './tableRecords';

/** Any table that leaves as a file: the explorer's own, or the numbers behind a chart. */
export interface WrittenTable {
  /** Without the ending. */
  filename: string;
  /** With a format, its numbers stay numbers and look like on the page. */
  columns: { caption: string; format?: MetricFormat }[];
  rows: (string | number | null)[][];
}

export type WriteTable = (type: 'EXCEL' | 'CSV', table: WrittenTable) => Promise<void>;
