import { User } from '@tovu/runtime';
import type {
  AxisOptions,
  ChartOptions,
  PointData,
  PointOptions,
  SeriesOptions,
} from '../../../charts/ChartOptions';
import { isRecord, toList } from '../../../charts/model/values';
import { escapeText } from '../../../core/text/escapeText';
import type { PivotChartType } from '../../contract/chartRecords';
import { EMPTY_VALUE_MARK } from '../../contract/exploreSettings';
import { MetricFormatService } from '../../formats/MetricFormatService';
import { type ChartDimension, type ChartModel, getDisplaySettings } from '../../rules/chartModel';
import { findMetric, writeSharedValue, writeValue } from './metricValues';

/** Adds one aspect to a chart's options, according to the chart's stored settings. */
type ChartOptionEnricher = (options: ChartOptions, model: ChartModel) => ChartOptions;

const readSettings = ({ chartType, rawData, savedChartSettings }: ChartModel) =>
  getDisplaySettings(chartType, rawData, savedChartSettings?.displaySettings);

const getVisibility = (model: ChartModel) => readSettings(model).visibility ?? {};

const isStacked = (model: ChartModel) =>
  Boolean(model.chartConfig.canStack && readSettings(model).isStacked);

const getMetricNames = ({ chartMetrics, rawData: { meta } }: ChartModel) =>
  chartMetrics.map((_, i) => meta[`v${i}Name`] ?? '');

const mapSeries = (
  options: ChartOptions,
  change: (series: SeriesOptions, index: number) => SeriesOptions,
): ChartOptions => ({
  ...options,
  series: options.series?.map(change),
  ...(options.drilldown && {
    drilldown: { ...options.drilldown, series: options.drilldown.series?.map(change) },
  }),
});

/** Leaves out surplus metrics, as a stored chart may have more than its type allows. */
const limitMetrics: ChartOptionEnricher = (options, { chartConfig: { maxMetrics } }) => ({
  ...options,
  yAxis: toList(options.yAxis).slice(0, maxMetrics),
  series: options.series?.filter(({ yAxis = 0 }) => yAxis < maxMetrics),
});

const createMemberWriter = (dimension?: ChartDimension) => (member: unknown) =>
  MetricFormatService.formatDimensionValue(member, dimension) || EMPTY_VALUE_MARK;

/** Formats the values of a chart's fields, such as cost centers, for axes, labels, legend and tooltips. */
const writeMembers: ChartOptionEnricher = (options, model) => {
  const { mainChartDimension: main, secondChartDimension: second } = model;
  const [writeMain, writeSecond] = [main, second].map(createMemberWriter);
  if (!writeMain || !writeSecond) return options;
  const rename = (write: typeof writeMain) => (point: PointData) =>
    isNamed(point) ? { ...point, name: write(point.name) } : point;
  const { series, drilldown } = options;
  return {
    ...options,
    xAxis: toList(options.xAxis).map((axis) => ({
      ...axis,
      categories: axis.categories?.map(writeMain),
    })),
    series: series?.map((one) => ({
      ...one,
      name: second ? writeSecond(one.name) : one.name,
      data: one.data?.map(rename(writeMain)),
    })),
    drilldown: drilldown && {
      ...drilldown,
      series: drilldown.series?.map((one) => ({
        ...one,
        name: writeMain(one.name),
        // After a click on a group, such as a cost center, the chart shows its details under this title.
        axisTitle: `${writeMain(one.name)} – ${one.axisTitle}`,
        data: one.data?.map(rename(writeSecond)),
      })),
    },
  };
};

const isNamed = (point: PointData): point is PointOptions =>
  isRecord(point) && point.name !== undefined;

/** Sets each series' metric: in scatter charts that of the vertical axis, in treemaps the first one. */
const nameMetrics: ChartOptionEnricher = (options, { chartType, chartMetrics }) => {
  const metric = chartMetrics[chartType === 'treemap' ? 0 : 1];
  const { uniqueName, aggregation } = metric ?? {};
  return mapSeries(options, (series) => ({ ...series, uniqueName, aggregation }));
};

/** Formats values by their metric, such as money or hours, in tooltips and for screen readers. */
const writeValues: ChartOptionEnricher = (options, model) =>
  mapSeries(options, (series) => {
    const metric = findMetric(model, series);
    return { ...series, tooltip: { valueFormatter: (value) => writeValue(value, metric) } };
  });

const describeAxes: ChartOptionEnricher = (options, model) => {
  const { dimensionsTitle, metricsTitle } = getVisibility(model);
  const describe = (axis: AxisOptions): AxisOptions => {
    const metric = findMetric(model, axis);
    if (!metric) return { ...axis, title: { ...axis.title, enabled: dimensionsTitle === true } };
    return {
      ...axis,
      title: { ...axis.title, enabled: metricsTitle === true },
      labels: { formatter: ({ value }) => escapeText(writeValue(value, metric)) },
    };
  };
  return {
    ...options,
    xAxis: toList(options.xAxis).map(describe),
    yAxis: toList(options.yAxis).map(describe),
  };
};

/** Puts all metrics on the first axis if they are stacked, or if the user wants a single axis. */
const shareAxis: ChartOptionEnricher = (options, model) => {
  const [first, ...others] = toList(options.yAxis);
  const isShared = isStacked(model) || readSettings(model).isOneAxis;
  if (!first || !others.length || !isShared) return options;
  const axes = [first, ...others];
  const metrics = axes.flatMap((axis) => findMetric(model, axis) ?? []);
  return {
    ...options,
    yAxis: [
      {
        ...first,
        title: { ...first.title, text: axes.map(({ title }) => title?.text).join(', ') },
        labels: { formatter: ({ value }) => escapeText(writeSharedValue(value, metrics)) },
      },
    ],
    series: options.series?.map((series) => ({ ...series, yAxis: 0 })),
  };
};

const stack: ChartOptionEnricher = (options, model) =>
  isStacked(model) ? { ...options, plotOptions: { series: { stacking: 'normal' } } } : options;

/** Labels show a group's name, such as a cost center, and its value. Stacked values share one name. */
const addLabels: ChartOptionEnricher = (options, model) => {
  const { dimensionsLabel, metricsLabel } = getVisibility(model);
  const hasStacks = isStacked(model);
  return {
    ...options,
    plotOptions: {
      series: {
        ...options.plotOptions?.series,
        dataLabels: {
          enabled: Boolean(dimensionsLabel || metricsLabel),
          formatter({ chart, series, point }) {
            if (typeof point.value !== 'number') return '';
            const isFirst =
              !hasStacks ||
              chart.series.find((one) => one.visible && isFilled(one.points[point.index])) ===
                series;
            const texts = [
              dimensionsLabel && isFirst && point.key,
              metricsLabel && writeValue(point.value, findMetric(model, series.options)),
            ];
            return texts.filter(Boolean).map(escapeText).join('<br>');
          },
        },
      },
    },
  };
};

const isFilled = (point?: { y: number | null }) => typeof point?.y === 'number';

const showLegend: ChartOptionEnricher = (options, model) => ({
  ...options,
  legend: { enabled: getVisibility(model).legend === true },
});

/** Without a second dimension, all dots belong to one series, so a legend has no use. */
const showLegendOfPoints: ChartOptionEnricher = (options, model) =>
  model.secondChartDimension
    ? showLegend(options, model)
    : { ...options, legend: { enabled: false } };

/** A pie has no axes, so their names become its title. */
const addPieTitle: ChartOptionEnricher = (options, model) => {
  const { dimensionsTitle, metricsTitle } = getVisibility(model);
  const [[dimension], [metric]] = [toList(options.xAxis), toList(options.yAxis)];
  const texts = [dimensionsTitle && dimension?.title?.text, metricsTitle && metric?.title?.text];
  return { ...options, title: { text: texts.filter(Boolean).join(' / ') || undefined } };
};

/** Tooltips of dots list the value on each axis and, in bubble charts, the value that sets the size. */
const tellPoints: ChartOptionEnricher = (options, model) => {
  const { chartMetrics, secondChartDimension, rawData } = model;
  const names = getMetricNames(model);
  return {
    ...options,
    tooltip: {
      pointsName: rawData.meta.r0Name || rawData.meta.c0Name,
      listParts: ({ series, point: { x, y, z } }) => [
        ...(secondChartDimension
          ? [[rawData.meta.c0Name ?? '', series.name] satisfies [string, string]]
          : []),
        ...chartMetrics
          .slice(0, 3)
          .map((metric, i): [string, string] => [names[i] ?? '', writeValue([x, y, z][i], metric)]),
      ],
    },
  };
};

/** The first metric sets the size of the tiles, the second one their colour. */
const drawTiles: ChartOptionEnricher = (options, model) => {
  const { metricsTitle, legend } = getVisibility(model);
  const [size, shade] = model.chartMetrics;
  const names = getMetricNames(model).slice(0, 2);
  const [sizeName = '', shadeName = ''] = names;
  return {
    // Removes the label settings of each series, since labels are set for the whole chart.
    ...mapSeries(options, ({ dataLabels: _, ...series }) => series),
    title: { text: metricsTitle ? names.join(' / ') : undefined },
    legend: { enabled: legend === true && shade !== undefined },
    colorAxis: {
      ...options.colorAxis,
      labels: { formatter: ({ value }) => escapeText(writeValue(value, shade)) },
    },
    tooltip: {
      pointsName: model.rawData.meta.r0Name || model.rawData.meta.c0Name,
      listParts: ({ point: { value, options: tile } }) => [
        [sizeName, writeValue(value, size)],
        ...(shade && !tile.isEmptyColorValue
          ? [[shadeName, writeValue(tile.colorValue, shade)] satisfies [string, string]]
          : []),
      ],
    },
  };
};

/** Each bar becomes a series of its own, so that the user can hide it in the legend. */
const nameBars: ChartOptionEnricher = (options) => {
  if (!User.isToggleEnabled('DRILLABLE_BAR_CHART_FIXES')) {
    return { ...options, legend: { enabled: false } };
  }
  const { series = [] } = options;
  const bars = series.flatMap((one) =>
    (one.data ?? []).filter(isNamed).map((point) => ({ series: one, point })),
  );
  const [axis] = toList(options.xAxis);
  return {
    ...options,
    legend: { enabled: true },
    xAxis: { ...axis, categories: bars.map(({ point }) => point.name ?? '') },
    series: bars.map(({ series: one, point }, x) => ({
      ...one,
      name: point.name,
      data: [{ ...point, x }],
    })),
  };
};

const PLOT = [writeMembers, writeValues, describeAxes];
const LANES = [limitMetrics, ...PLOT, shareAxis, stack, addLabels, showLegend];
const DRILLABLE_BARS = [...PLOT, addLabels, nameBars];

/** For each chart type, the steps that turn the table's numbers into the chart's options, in order. */
export const CHART_OPTION_ENRICHERS: Readonly<
  Record<Exclude<PivotChartType, 'kpi'>, readonly ChartOptionEnricher[]>
> = {
  bar: LANES,
  column: LANES,
  line: LANES,
  horizontal_drillable_bar: DRILLABLE_BARS,
  vertical_drillable_bar: DRILLABLE_BARS,
  pie: [...PLOT, addPieTitle, addLabels, showLegend],
  scatter: [nameMetrics, ...PLOT, tellPoints, showLegendOfPoints],
  bubble: [nameMetrics, ...PLOT, tellPoints, addLabels, showLegendOfPoints],
  treemap: [nameMetrics, writeMembers, writeValues, addLabels, drawTiles],
};
