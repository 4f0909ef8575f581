import type { SeriesOptions } from '../../../charts/ChartOptions';
import type { ReportChartType } from '../../../services/reports/reportViewRecords';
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
  tooltips?: CellTip[];
}

export interface TransformedChartData {
  /** Of a heat map or talent matrix, the names along both axes. */
  categories: string[] | [string[], string[]];
  series: ChartSeriesData[];
  /** There are so many rows or points, or more, that none is drawn. */
  reachedLimit?: number;
}

export interface ChartDataTransform {
  transformData: (input: ChartDataInput) => TransformedChartData;
}

/** Makes the categories and series of a chart from its rows, by the chart's type. */
export const ChartDataTransformFactory = {
  /** Nothing for a type that isn't known. */
  createTransform: (_chartType: string): ChartDataTransform | undefined => undefined,
};
