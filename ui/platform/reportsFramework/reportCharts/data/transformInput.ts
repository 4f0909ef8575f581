import type { SeriesOptions } from '../../../charts/ChartOptions';
import type { ReportChartType } from '../../../services/reports/reportViewRecords';
import { MAX_DRAWN_POINTS } from '../model/chartConstants';
import type { ChartDataRow, ChartFields, ChartSettingDto } from '../model/chartRecords';

export interface ChartDataInput {
  chartSetting: ChartSettingDto;
  chartFields: ChartFields;
  /** As they came. */
  chartData: readonly ChartDataRow[];
  chartTypes?: readonly ReportChartType[];
}

/** A cell of a talent matrix, told in markup. */
export interface CellTip {
  x: number;
  y: number;
  tooltip: string;
}

export interface ChartSeriesData extends SeriesOptions {
  /** The position of its metric in the setting. */
  metric?: number;
  /** Of the second category. */
  categoryValue?: string;
  tooltips?: CellTip[];
}

export interface TransformedChartData {
  /** Of a heat map or talent matrix, the names along both axes. */
  categories: string[] | [string[], string[]];
  series: ChartSeriesData[];
  /** There are so many rows or points, or more, that none is drawn. */
  reachedLimit?: number;
}

export type TransformData = (input: ChartDataInput) => TransformedChartData;

export const tooMuch = (reachedLimit = MAX_DRAWN_POINTS): TransformedChartData => ({
  categories: [],
  series: [],
  reachedLimit,
});
