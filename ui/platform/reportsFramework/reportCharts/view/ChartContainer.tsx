/*
 * Loads the rows of a report's chart and turns them into something to draw. `useChartRun` delivers
 * the latest answer, a transform chosen by chart type makes categories and series of it, and a
 * builder makes chart options of those. `ChartWrapper` then shows the chart, a spinner or the
 * errors. While a run is under way, the setting of the last answer stays in use, so that setting
 * and rows match. A press goes the other way: it reaches the page as clicked categories whose
 * values fit a filter.
 */
import { localize } from '@tovu/i18n';
import { type RefObject, useMemo } from 'react';
import { mergeOptions } from '../../../charts/model/mergeOptions';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportChartType } from '../../../services/reports/reportViewRecords';
import { ChartDataTransformFactory } from '../data/ChartDataTransformFactory';
import { findChartField } from '../model/ChartSettingTransformer';
import type { ChartFields, ReportChartSetting } from '../model/chartRecords';
import { getChartHeight } from '../model/layoutChartSettings';
import { chartOptionsBuilderFactory } from '../options/chartOptionsBuilderFactory';
import type { PressedCategory } from '../options/optionsInput';
import { ChartWrapper } from './ChartWrapper';
import type { ClickedChartCategory } from './chartCategoryFilters';
import { toClickedCategory } from './chartCategoryValueConverter';
import { type ChartRunProps, useChartRun } from './useChartRun';
import '../../../core/http/texts';
import './texts';

/** In px. A chart's height is this base, and a step for each unit of its height. */
const REPORT_CHART_BASE_HEIGHT = 100;
const REPORT_CHART_HEIGHT_STEP = 50;

/**
 * With a height of 4 units, this gives 100 + 50 * 4 = 300 px.
 */
export const getDrawnHeight = (chart: ReportChartSetting) =>
  REPORT_CHART_BASE_HEIGHT + REPORT_CHART_HEIGHT_STEP * getChartHeight(chart);

export interface ChartContainerProps extends ChartRunProps {
  chartTypes?: readonly ReportChartType[];
  onChartCategoryClick?: (clicked: ClickedChartCategory[]) => void;
  /** Whether the chart fills the element around it. */
  isSingleChartMode?: boolean;
  chartContainerRef?: RefObject<Element | null>;
}

/** A chart of a report, over the rows that the report's filters and parameters leave. */
export function ChartContainer({
  chartTypes,
  onChartCategoryClick,
  isSingleChartMode = false,
  chartContainerRef,
  ...runProps
}: ChartContainerProps) {
  // The four props taken out above concern only the drawing. They aren't among the inputs that are
  // compared to decide on a new request.
  const { answer, isLoading, run } = useChartRun(runProps);
  const { chartFields, chartData, failure, inputs } = answer ?? {};
  // New categories and metrics are shown only when their rows are loaded.
  const chartSetting = (isLoading && inputs?.chartSetting) || runProps.chartSetting;
  const { chart_type } = chartSetting;

  const data = useMemo(() => {
    // A failed answer has neither fields nor rows, so it ends here too, as does the time before
    // the first answer.
    if (!chartFields || !chartData) return undefined;
    const transform = ChartDataTransformFactory.createTransform(chart_type);
    return transform?.transformData({ chartSetting, chartFields, chartData, chartTypes });
  }, [chart_type, chartSetting, chartFields, chartData, chartTypes]);

  const handlePress = useEvent((pressed: PressedCategory[]) => {
    if (!pressed.length) return;
    onChartCategoryClick?.(
      pressed.map(({ category, categoryValue }) => toClickedCategory(category, categoryValue)),
    );
  });
  // The options depend on whether there is a callback, not on which one, so a new function from
  // the parent is no reason in itself to build them again.
  const isClickable = Boolean(onChartCategoryClick);
  // Taken from the current setting, not from the one kept during loading, so a resized chart gets
  // its new height at once.
  const height = getDrawnHeight(runProps.chartSetting);
  const chartOptions = useMemo(() => {
    if (!data || !chartFields) return undefined;
    const { categories, series } = data;
    const builder = chartOptionsBuilderFactory.createBuilder(
      ...([chartSetting, chartFields, categories, series] as const),
    );
    // The handler has to be set before `build()`, which makes the options.
    if (isClickable) builder?.setPointClickEvent(handlePress);
    const options = builder?.build();
    // In single chart mode the options get no height here, since the chart takes its size from the
    // element around it.
    return options && (isSingleChartMode ? options : mergeOptions(options, { chart: { height } }));
  }, [chartSetting, chartFields, data, height, isClickable, isSingleChartMode, handlePress]);

  // A failure stays in `answer` until the next run ends, so its message remains visible during
  // another try.
  const errors = failure
    ? explainFailure(failure)
    : findErrors(chartSetting, chartFields, chartTypes, Boolean(data));
  return (
    <ChartWrapper
      chartSetting={chartSetting}
      chartOptions={chartOptions}
      data={data}
      errors={errors}
      chartContainerRef={chartContainerRef}
      classNames={isSingleChartMode ? 'reports-framework__full-height-bar' : undefined}
      isLoadingContent={isLoading}
      height={isSingleChartMode ? undefined : height}
      onTryAgain={failure ? run : undefined}
    />
  );
}

/** The reasons why a chart can't be drawn although its rows have been loaded. */
function findErrors(
  { chart_type, chart_title, categories, metrics }: ReportChartSetting,
  chartFields: ChartFields | undefined,
  chartTypes: readonly ReportChartType[] = [],
  hasData = false,
) {
  // Without fields nothing has been loaded yet. An empty list lets `ChartWrapper` show its
  // spinner.
  if (!chartFields) return [];
  // The fields are there but no data came out, for example because there is no transform for the
  // chart's type.
  if (!hasData) return [localize('core.serverError')];
  // The types listed in `chartTypes` skip the check for missing columns below.
  if (chartTypes.some(({ type }) => type === chart_type)) return [];
  const { categoryOptions, metricOptions } = chartFields;
  const gone = [
    ...categories.filter(({ id }) => !findChartField(categoryOptions, id)),
    ...metrics.filter(({ id }) => !findChartField(metricOptions, id)),
  ];
  if (!gone.length) return [];
  // A column without a label is named by its id, so the message names each missing column as far
  // as the setting knows it.
  const names = gone.map(({ id, label }) => label || id).join(', ');
  return [localize('reports.notSupportedColumnsMessage', [chart_title, names])];
}
