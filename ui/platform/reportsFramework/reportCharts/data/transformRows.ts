import { drawnColors } from '../../../charts/chartColors';
import { CHART_TYPE, ROW_COUNT_METRIC_ID } from '../../../charts/chartTypeCatalog';
import { unique } from '../../../core/collections/listUtils';
import { findChartField } from '../model/ChartSettingTransformer';
import { MAX_CHART_DATA_POINTS, MAX_DRAWN_POINTS } from '../model/chartConstants';
import type {
  ChartDataRow,
  ChartFieldOption,
  ChartMetric,
  ChartSettingDto,
} from '../model/chartRecords';
import {
  formatCategoryValue,
  listCategoryValues,
  readText,
  sortCategoryValues,
} from './categoryValues';
import { createMetricReader } from './metricValues';
import type { ChartDataInput, TransformData } from './transformInput';
import { tooMuch } from './transformInput';

const ROW_COUNT: ChartMetric = { id: ROW_COUNT_METRIC_ID, operation: 'COUNT' };

/** A chart without metrics counts its rows. */
export const getMetrics = ({ metrics }: Pick<ChartSettingDto, 'metrics'>) =>
  metrics.length > 0 ? metrics : [ROW_COUNT];

/** The categories of a chart, with their options and a function that formats their values. */
export const describeCategories = ({ chartSetting, chartFields }: ChartDataInput) =>
  chartSetting.categories.map((category) => {
    const option = findChartField(chartFields.categoryOptions, category.id);
    const format = (value: string) =>
      formatCategoryValue(option?.data_type, category.operation, value);
    return { category, option, format };
  });

const describeMetrics = ({ chartSetting, chartFields }: ChartDataInput) =>
  getMetrics(chartSetting).map((metric, index) => ({
    index,
    id: metric.id,
    name: findChartField(chartFields.metricOptions, metric.id)?.label ?? metric.label ?? '',
    read: createMetricReader(metric, chartFields),
  }));

/** The data of bar, line and pie charts. */
export const transformRows: TransformData = (input) =>
  input.chartSetting.categories.length > 1 ? transformPairs(input) : transformList(input);

/** Charts with one category: a point for each row or, with several metrics, for each category value. */
const transformList: TransformData = (input) => {
  const { chartData, chartSetting } = input;
  const [first] = describeCategories(input);
  const metrics = describeMetrics(input);
  const read = (row: ChartDataRow) => readText(row, first?.category.id);
  const rows = metrics.length > 1 ? unique(chartData, read) : chartData;
  const sorted = sortRows(rows, read, first?.option);
  const names = sorted.map((row) => first?.format(read(row)) ?? '');
  const isColored = metrics.length === 1 && chartSetting.chart_type !== CHART_TYPE.LINE;
  return {
    categories: names,
    series: metrics.map(({ index, id, name, read: readMetric }) => ({
      metric: index,
      id,
      name,
      // Each point has its own colour, so the legend can't show one for the whole series.
      ...(isColored && chartSetting.chart_type !== CHART_TYPE.PIE && { showInLegend: false }),
      data: sorted.map((row, i) => ({
        name: names[i],
        y: readMetric(row),
        ...(isColored && { color: getPointColor(row, i) }),
      })),
    })),
  };
};

/** Sorts a chart's rows by the value of a category. Rows with the same value stay in their order. */
function sortRows(
  rows: readonly ChartDataRow[],
  read: (row: ChartDataRow) => string,
  option?: ChartFieldOption,
) {
  if (!option?.do_sort) return rows;
  const values = sortCategoryValues(unique(rows.map(read)), option);
  const places = new Map(values.map((value, place) => [value, place]));
  const getPlace = (row: ChartDataRow) => places.get(read(row)) ?? 0;
  return [...rows].sort((a, b) => getPlace(a) - getPlace(b));
}

const getPointColor = ({ color }: ChartDataRow, index: number) =>
  color ? String(color) : drawnColors[index % drawnColors.length];

/** Charts with two categories. For each metric, the second category's values become series. */
const transformPairs: TransformData = (input) => {
  const { chartData, chartSetting } = input;
  const [first, second] = describeCategories(input);
  const metrics = describeMetrics(input);
  const values = listCategoryValues(chartData, first?.category, first?.option);
  const others = listCategoryValues(chartData, second?.category, second?.option);
  // Pies can show fewer points: slices need more space than bars, and each has a legend entry.
  const isPie = chartSetting.chart_type === CHART_TYPE.PIE;
  const most = isPie ? MAX_CHART_DATA_POINTS : MAX_DRAWN_POINTS;
  if (values.length * others.length * metrics.length >= most) return tooMuch(most);

  const rows = new Map<string, Map<string, ChartDataRow>>();
  const colors = new Map<string, string>();
  for (const row of chartData) {
    const other = readText(row, second?.category.id);
    const value = readText(row, first?.category.id);
    const ofOther = rows.get(other) ?? new Map<string, ChartDataRow>();
    rows.set(other, ofOther);
    if (!ofOther.has(value)) ofOther.set(value, row);
    if (row.color && row.coloredColumn === second?.category.id) {
      colors.set(other, String(row.color));
    }
  }
  const names = values.map((value) => first?.format(value) ?? value);
  return {
    categories: names,
    series: metrics.flatMap(({ index, id, name, read }) =>
      others.map((other) => {
        const otherName = second?.format(other) ?? other;
        return {
          metric: index,
          categoryValue: otherName,
          ...(metrics.length > 1
            ? { id, name: `${name} (${otherName})`, stack: otherName }
            : { name: otherName, color: colors.get(other) }),
          data: values.map((value, i) => ({
            name: names[i],
            y: read(rows.get(other)?.get(value)),
          })),
        };
      }),
    ),
  };
};
