import type { SeriesOptions } from '../../../charts/ChartOptions';
import type { ReportChartType } from '../../../services/reports/reportViewRecords';
import { MAX_DRAWN_POINTS } from '../model/chartConstants';
import type { ChartDataRow, ChartFields, ChartSettingDto } from '../model/chartRecords';

export interface ChartDataInput {
  chartSetting: ChartSettingDto;
  chartFields: ChartFields;
  /** The rows as the service has sent them. */
  chartData: readonly ChartDataRow[];
  chartTypes?: readonly ReportChartType[];
}

/** The tooltip for a cell of a talent matrix, as HTML. */
export interface CellTip {
  x: number;
  y: number;
  tooltip: string;
}

export interface ChartSeriesData extends SeriesOptions {
  /** The index of the series' metric in the chart's settings. */
  metric?: number;
  /** The value of the second category to which the series belongs. */
  categoryValue?: string;
  tooltips?: CellTip[];
}

export interface TransformedChartData {
  /** The names along the chart's axis. A heat map or talent matrix has names along both axes. */
  categories: string[] | [string[], string[]];
  series: ChartSeriesData[];
  /** Set if there are too many rows or points to draw the chart: the limit that they have reached. */
  reachedLimit?: number;
}

export type TransformData = (input: ChartDataInput) => TransformedChartData;

export const tooMuch = (reachedLimit = MAX_DRAWN_POINTS): TransformedChartData => ({
  categories: [],
  series: [],
  reachedLimit,
});
