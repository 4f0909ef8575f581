import type { ChartPoint } from '../../../charts/Chart';
import type { AxisOptions, ChartOptions, DataLabelOptions } from '../../../charts/ChartOptions';
import { escapeText } from '../../../core/text/escapeText';
import type { ChartSeriesData, TransformedChartData } from '../data/transformInput';
import type {
  ChartCategory,
  ChartFields,
  ChartSettingDto,
  ReportChartSetting,
} from '../model/chartRecords';

export interface ChartOptionsInput extends Pick<TransformedChartData, 'categories' | 'series'> {
  chartSetting: ChartSettingDto & Pick<ReportChartSetting, 'sizeOptions' | 'report_chart_height'>;
  chartFields: ChartFields;
}

/** What a click on a bar, slice or cell tells: a value for each category that it is about. */
export interface PressedCategory {
  category: ChartCategory;
  categoryValue: string;
}

/** How charts of a type are drawn, and what a press on one of their points means. */
export interface ChartDrawing {
  draw: (input: ChartOptionsInput) => ChartOptions;
  readPress: (point: ChartPoint, input: ChartOptionsInput) => PressedCategory[];
}

/** The values of the categories in turn, as far as both are there. */
export const pairCategories = (
  categories: readonly ChartCategory[],
  values: readonly (string | undefined)[],
): PressedCategory[] =>
  categories.flatMap((category, i) => {
    const categoryValue = values[i];
    return categoryValue === undefined ? [] : { category, categoryValue };
  });

/** By name, by number or both, as the chart's setting wants it. Rows may hold anything, so it is escaped. */
export function createLabels(
  { chartSetting, series }: ChartOptionsInput,
  write: (value: number, series: ChartSeriesData) => string,
): DataLabelOptions {
  const { show_category_labels: hasNames, show_data_labels: hasNumbers } = chartSetting;
  return {
    enabled: Boolean(hasNames || hasNumbers),
    formatter: ({ point, series: { name, options } }) => {
      // In a stack they would pile up.
      if (chartSetting.is_stacked && !point.y) return '';
      return [
        hasNames && (series.length > 1 ? name : point.key),
        hasNumbers && write(point.y ?? 0, options),
      ]
        .filter(Boolean)
        .map(escapeText)
        .join('<br/>');
    },
  };
}

export const createAxis = (text: string, others?: AxisOptions): AxisOptions => ({
  title: { text },
  ...others,
});
