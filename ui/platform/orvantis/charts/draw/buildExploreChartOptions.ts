import type { Chart } from '../../../charts/Chart';
import type { AxisOptions, ChartOptions } from '../../../charts/ChartOptions';
import { mergeOptions } from '../../../charts/model/mergeOptions';
import { toList } from '../../../charts/model/values';
import { joinLabel } from '../../../core/text/punctuation';
import type { ThresholdSettings } from '../../contract/chartRecords';
import { DEFAULT_THRESHOLD_COLOR } from '../../contract/exploreSettings';
import type { ChartModel } from '../../rules/chartModel';
import { EXPLORE_DEFAULT_CHART_OPTIONS } from '../../rules/chartTypes';
import { CHART_OPTION_ENRICHERS } from './chartOptionEnrichers';
import { createThresholdLabel } from './createThresholdLabel';
import { findMetric, writeValue } from './metricValues';

/** All options for drawing a chart. `undefined` for KPI cards, and until the chart has data. */
export function buildExploreChartOptions(
  model: ChartModel,
  threshold: ThresholdSettings | undefined = model.savedChartSettings?.thresholdSettings,
): ChartOptions | undefined {
  const { chartType, data } = model;
  if (!data || chartType === 'kpi') return undefined;
  const options = CHART_OPTION_ENRICHERS[chartType].reduce(
    (enriched, enrich) => enrich(enriched, model),
    data,
  );
  return mergeOptions(
    EXPLORE_DEFAULT_CHART_OPTIONS,
    { title: { text: describeChart(model), enabled: Boolean(options.title?.text) } },
    addThreshold(options, model, threshold),
  );
}

/** The chart's name or, without one, its metrics and dimensions. Screen readers read this title. */
function describeChart({ savedChartSettings, rawData: { meta } }: ChartModel) {
  const metrics = Array.from({ length: meta.vAmount }, (_, i) => meta[`v${i}Name`]);
  const fields = [meta.r0Name, meta.c0Name].filter(Boolean);
  return savedChartSettings?.name || joinLabel(metrics.join(', '), fields.join(', '));
}

/** A share of the plot's width. A wider threshold label starts collapsed, as it would hide the chart. */
const WIDEST_LABEL = 0.5;

/** Draws a line at the threshold's value on the axis of its metric, and extends the axis to the line. */
function addThreshold(
  options: ChartOptions,
  model: ChartModel,
  { metric: uniqueName, aggregation, condition, displaySettings }: ThresholdSettings = {},
): ChartOptions {
  const { thresholdAxisArray = [] } = model.chartConfig;
  const value = condition?.value;
  // Old thresholds have no aggregation, so their metric is found by its field alone.
  const metric = aggregation
    ? findMetric(model, { uniqueName, aggregation })
    : model.chartMetrics.find((one) => one.uniqueName === uniqueName);
  if (!metric || typeof value !== 'number') return options;

  const { showTitle, showMetricLabel, showValue, title } = displaySettings ?? {};
  const label = createThresholdLabel({
    title: showTitle && title,
    metricLabel:
      showMetricLabel && model.rawData.meta[`v${model.chartMetrics.indexOf(metric)}Name`],
    value: showValue && writeValue(value, metric),
  });
  const line = {
    id: `${uniqueName}.${aggregation ?? ''}`,
    value,
    color: condition?.color || DEFAULT_THRESHOLD_COLOR,
    width: 2,
    dashStyle: 'ShortDash',
    label: label && { element: label.element },
  };
  const mark = (axes: ChartOptions['yAxis']) => {
    const list = toList(axes);
    const isOwn = (axis: AxisOptions) => findMetric(model, axis) === metric;
    // Several metrics can share the only value axis. In scatter charts, each metric has its own axis.
    const isShared = list.length === 1 && thresholdAxisArray.length === 1;
    return list.map((axis) => (isShared || isOwn(axis) ? { ...axis, plotLines: [line] } : axis));
  };
  const foldIfWide = (chart: Chart) => {
    if (label && label.element.offsetWidth > chart.plotWidth * WIDEST_LABEL) label.fold(true);
  };
  return {
    ...options,
    chart: { ...options.chart, events: { load: foldIfWide } },
    ...Object.fromEntries(thresholdAxisArray.map((key) => [key, mark(options[key])])),
  };
}
