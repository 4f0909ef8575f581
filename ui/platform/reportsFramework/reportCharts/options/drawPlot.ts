import { localize } from '@tovu/i18n';
import type { ChartPoint } from '../../../charts/Chart';
import type { ChartKind, ChartOptions } from '../../../charts/ChartOptions';
import { formatPattern, readDate } from '../../../core/dates/datePatterns';
import { localizePattern } from '../../../core/dates/localizePattern';
import { getDrawnCategories } from '../model/chartConstants';
import { describeMetrics, type MetricLook, writeNumber } from './describeMetrics';
import {
  type ChartDrawing,
  type ChartOptionsInput,
  createAxis,
  createLabels,
  pairCategories,
} from './optionsInput';
import '../model/texts';

/** Stacked metrics of the same unit share an axis. Unstacked ones do only if all units are the same. */
function getAxisIndex(looks: readonly MetricLook[], index: number, isStacked: boolean) {
  const isSameUnit = ({ unit }: MetricLook) => unit === looks[index]?.unit;
  if (isStacked) return Math.max(looks.findIndex(isSameUnit), 0);
  return looks.every(isSameUnit) ? 0 : index;
}

/**
 * Whether metrics of the same unit are stacked, with a stack for each value of the second category. If each
 * metric has a unit of its own, such a stack would have one segment, so the values are stacked instead.
 */
const hasStackForValue = (looks: readonly MetricLook[]) =>
  new Set(looks.map(({ unit }) => unit)).size < looks.length;

/** Shortens the name of the month on the axis. Values contain the full name. */
function shortenMonth(value: string) {
  const day = readDate(value, localizePattern('YYYY MMMM'));
  return day ? formatPattern(day, localizePattern('MMM YYYY')) : value;
}

/** Draws categories along one axis, and the numbers of each metric along the others. */
export function drawPlot(
  kind: ChartKind,
  input: ChartOptionsInput,
  /** Formats the numbers of a chart without metrics, such as the number of rows. */
  writeOwn = writeNumber,
): ChartOptions {
  const { chartSetting, chartFields, categories, series } = input;
  const { show_category_title, show_stack_sum_labels } = chartSetting;
  const isStacked = Boolean(chartSetting.is_stacked) && (kind === 'column' || kind === 'bar');
  const looks = describeMetrics(chartSetting, chartFields);
  const getWriter = (metric = 0) => looks[metric]?.write ?? writeOwn;
  const [first] = chartSetting.categories;
  const hasTitle = Boolean(show_category_title && first);
  // Horizontal bars end with their number, so the axis below needs no labels.
  const hasNumbers = kind === 'bar' && !isStacked && chartSetting.show_data_labels;
  // A chart without metrics counts rows.
  const axes = looks.length > 0 ? looks : [{ title: localize('reports.rowCountLabel') }];
  return {
    chart: { type: kind },
    legend: { enabled: hasTitle },
    xAxis: [
      createAxis((hasTitle && first?.label) || '', {
        categories: categories.map(String),
        ...(first?.operation === 'YEAR_MONTH' && {
          labels: { formatter: ({ value }) => shortenMonth(String(value)) },
        }),
      }),
    ],
    yAxis: axes.map(({ title }, index) => {
      const write = getWriter(index);
      return createAxis(title, {
        opposite: index > 0,
        labels: { enabled: !hasNumbers, formatter: ({ value }) => write(Number(value)) },
        ...(isStacked &&
          show_stack_sum_labels && {
            stackLabels: { enabled: true, formatter: ({ total }) => write(total) },
          }),
      });
    }),
    plotOptions: {
      series: {
        stacking: isStacked ? 'normal' : null,
        dataLabels: createLabels(input, (value, { metric }) =>
          getWriter(Number(metric ?? 0))(value),
        ),
      },
    },
    series: series.map(({ metric = 0, ...one }) => ({
      tooltip: { valueFormatter: getWriter(metric) },
      ...one,
      metric,
      yAxis: getAxisIndex(looks, metric, isStacked),
      stack: hasStackForValue(looks) ? one.stack : undefined,
    })),
  };
}

const getCategory = ({ category, key }: ChartPoint) => category ?? key;

const readFirst: ChartDrawing['readPress'] = (point, { chartSetting }) =>
  pairCategories(chartSetting.categories, [getCategory(point)]);

/** Draws bars. Each bar has a tooltip of its own, instead of one for all bars that stand together. */
const drawBars = (kind: 'column' | 'bar'): ChartDrawing => ({
  draw: (input) => ({ ...drawPlot(kind, input), tooltip: { shared: false } }),
  readPress: (point, { chartSetting }) =>
    pairCategories(getDrawnCategories(chartSetting), [
      getCategory(point),
      point.series.options.categoryValue as string | undefined,
    ]),
});

export const columns = drawBars('column');
export const bars = drawBars('bar');

export const lines: ChartDrawing = {
  draw: (input) => drawPlot('line', input),
  readPress: readFirst,
};

export const pie: ChartDrawing = {
  draw: (input) => drawPlot('pie', input),
  readPress: readFirst,
};
