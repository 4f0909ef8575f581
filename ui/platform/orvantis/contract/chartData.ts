import type { ChartOptions } from '../../charts/ChartOptions';
import type { PivotSlice } from './tableRecords';

/**
 * A row of a chart's data: "r0" and "c0" are the values of the first row and column field, such as a cost
 * center, "v0", "v1" and so on the numbers, or NaN without a number. Rows that aren't totals also have
 * "r0_full" or "c0_full", the names by which the report identifies these values.
 */
export type RawChartRow = Readonly<Record<string, string | number | null | undefined>>;

/** How many row fields, column fields and values a chart's data have. "r0Name" names the first one. */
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

/** Converts the rows into chart options, for chart types that need more than the usual conversion. */
export type PrepareChartData = (rawData: RawChartData, options: ChartOptions) => ChartOptions;

export interface ChartDataRequest {
  /** The type of the chart's series. */
  type: string;
  /** The chart's fields, metrics and filters. By default, the chart follows those of the table. */
  slice?: PivotSlice;
  /** Picks the chart's fields, metrics and filters from those of the table. By default, all are used. */
  prepareSlice?: (slice: PivotSlice) => PivotSlice;
  /** How many fields the chart uses: the first field of the rows, then the first one of the columns. */
  maxDimensions: number;
  /** Whether a click on a value of the first field shows how it splits up by the second field. */
  isDrillable?: boolean;
  prepareDataFunction?: PrepareChartData;
}

export type ReceiveChartData = (data: ChartOptions, rawData: RawChartData) => void;
