import type { ChartOptions } from '../../charts/ChartOptions';
import type { PivotSlice } from './tableRecords';

/**
 * What a chart shows, by position: "r0" and "c0" are members of the first row and column field, "v0"
 * and on are values, NaN where there is none. Rows that aren't totals also have "r0_full" or "c0_full".
 */
export type RawChartRow = Readonly<Record<string, string | number | null | undefined>>;

/** How many row fields, column fields and values there are, and their names: "r0Name", "v1Name". */
export interface RawChartMeta {
  rAmount: number;
  cAmount: number;
  vAmount: number;
  [name: `${'r' | 'c' | 'v'}${number}Name`]: string | undefined;
}

export interface RawChartData {
  data: RawChartRow[];
  meta: RawChartMeta;
}

/** Makes the chart from its rows, where the usual way doesn't do. */
export type PrepareChartData = (rawData: RawChartData, options: ChartOptions) => ChartOptions;

export interface ChartDataRequest {
  /** The kind of its series. */
  type: string;
  /** Without one, the chart shows what the table shows, and changes with it. */
  slice?: PivotSlice;
  /** What the chart shows of the table's slice, if not all. */
  prepareSlice?: (slice: PivotSlice) => PivotSlice;
  /** How many fields count: the first of the rows, then the first of the columns. */
  maxDimensions: number;
  /** The second field opens below the first. */
  isDrillable?: boolean;
  prepareDataFunction?: PrepareChartData;
}

export type ReceiveChartData = (data: ChartOptions, rawData: RawChartData) => void;
