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

/** A category of the bar, slice or cell that the user has clicked, with its value. */
export interface PressedCategory {
  category: ChartCategory;
  categoryValue: string;
}

/** How charts of a type are drawn, and what a click on one of their points means. */
export interface ChartDrawing {
  draw: (input: ChartOptionsInput) => ChartOptions;
  readPress: (point: ChartPoint, input: ChartOptionsInput) => PressedCategory[];
}

/** Pairs each category with the value at the same position, if there is one. */
export const pairCategories = (
  categories: readonly ChartCategory[],
  values: readonly (string | undefined)[],
): PressedCategory[] =>
  categories.flatMap((category, i) => {
    const categoryValue = values[i];
    return categoryValue === undefined ? [] : { category, categoryValue };
  });

/** Labels with names, numbers or both, as the chart's settings say. Texts from rows are escaped. */
export function createLabels(
  { chartSetting, series }: ChartOptionsInput,
  write: (value: number, series: ChartSeriesData) => string,
): DataLabelOptions {
  const { show_category_labels: hasNames, show_data_labels: hasNumbers } = chartSetting;
  return {
    enabled: Boolean(hasNames || hasNumbers),
    formatter: ({ point, series: { name, options } }) => {
      // Empty segments of a stack get no label, since their labels would overlap.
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
