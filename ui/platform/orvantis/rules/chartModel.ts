/*
 * Turns the table's fields, metrics and formats into the two forms of a chart: the model that it
 * is drawn from, and the record that it is stored as. Both start from a slice, but the model adds
 * descriptions and complete formats to it, while the record strips it of what can be looked up
 * again. The configuration of the chart type sets how many dimensions the model has and which
 * settings the record keeps. Nothing here holds state.
 */
import type { ChartOptions } from '../../charts/ChartOptions';
import type { RawChartData } from '../contract/chartData';
import type {
  ChartDisplaySettings,
  FormattedMetric,
  PivotChartRecord,
  PivotChartType,
  ThresholdSettings,
} from '../contract/chartRecords';
import { NEW_CHART_CONTENT_HEIGHT, NEW_CHART_CONTENT_WIDTH } from '../contract/exploreSettings';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableFieldDescription } from '../contract/TableApi';
import type { MetricFormat, PivotSlice, PivotSliceField } from '../contract/tableRecords';
import { MetricFormatService } from '../formats/MetricFormatService';
import { PIVOT_CHART_TYPE_CONFIG, type PivotChartTypeConfig } from './chartTypes';
import {
  findByUniqueName,
  withNamesFromMeasures,
  withoutAvailableAggregations,
  withoutCaption,
} from './exploreUtils';
import { getDefaultExportTitle } from './exportTitles';
import { getActiveMeasures } from './measureUtils';
import { getChartDimensions } from './pivotChartDataUtils';

/** A field on a chart's axis, and the format of its values. */
export interface ChartDimension extends PivotSliceField {
  dimensionType?: string;
  dimensionFormat: MetricFormat;
}

type SavedChartSettings = Partial<PivotChartRecord>;

/** All that a chart is drawn from. */
export interface ChartModel {
  chartType: PivotChartType;
  chartConfig: PivotChartTypeConfig;
  data?: ChartOptions;
  rawData: RawChartData;
  slice: PivotSlice;
  chartMetrics: FormattedMetric[];
  allMetrics: readonly TableFieldDescription[];
  mainChartDimension?: ChartDimension;
  secondChartDimension?: ChartDimension;
  savedChartSettings?: SavedChartSettings;
  metaFields: PivotFieldMapping;
  formats: readonly MetricFormat[];
}

/**
 * What the caller supplies. The omitted properties are derived from these in `buildChartModel`, so
 * that they match the slice and the chart type.
 */
type ModelParts = Omit<
  ChartModel,
  'chartConfig' | 'chartMetrics' | 'mainChartDimension' | 'secondChartDimension'
>;

export function buildChartModel(parts: ModelParts): ChartModel {
  const { allMetrics, slice, chartType, metaFields, formats } = parts;
  const chartConfig = PIVOT_CHART_TYPE_CONFIG[chartType];
  // With Team in the rows and Month in the columns, a bar chart gets both as dimensions. A pie has
  // a `maxDimensions` of 1, so its second dimension stays undefined.
  const [mainChartDimension, secondChartDimension] = getChartDimensions(
    slice,
    chartConfig.maxDimensions,
  ).map((field): ChartDimension => {
    const description = findByUniqueName(allMetrics, field.uniqueName);
    // The slice's field is spread last, so its own properties win and the description only fills
    // the gaps. For a field without a description, `dimensionType` is undefined.
    return {
      ...description,
      ...field,
      dimensionType: description?.type,
      dimensionFormat: MetricFormatService.getDimensionFormat(field.uniqueName, metaFields),
    };
  });
  // Inactive metrics are left out of `chartMetrics`, but remain in the `slice` that is passed on.
  return {
    ...parts,
    chartConfig,
    mainChartDimension,
    secondChartDimension,
    chartMetrics: getActiveMeasures(slice.measures).map((measure) => ({
      ...measure,
      metricFormat: MetricFormatService.getMetricFormat(formats, measure, metaFields),
    })),
  };
}

/** Until the user changes what a chart displays, the defaults of its type apply. */
export const getDisplaySettings = (
  chartType: PivotChartType,
  { meta }: RawChartData,
  displaySettings?: ChartDisplaySettings,
): ChartDisplaySettings => {
  const { getPivotChartDefaultVisibility } = PIVOT_CHART_TYPE_CONFIG[chartType];
  // The defaults replace a missing `visibility` as a whole. If only some of its keys are stored,
  // the others aren't filled in. For a column chart with one field, one metric gives no legend by
  // default, and two metrics give one.
  const visibility =
    displaySettings?.visibility ??
    getPivotChartDefaultVisibility(meta.rAmount + meta.cAmount, meta.vAmount);
  return { ...displaySettings, visibility };
};

interface NewChart {
  allMeasures: readonly TableFieldDescription[];
  formats: readonly MetricFormat[];
  metaFields: PivotFieldMapping;
  selectedChartType: PivotChartType;
  slice: PivotSlice;
  visible: boolean;
  displaySettings?: ChartDisplaySettings;
  thresholdSettings?: ThresholdSettings;
  name?: string;
  tooltipSettings?: PivotChartRecord['tooltipSettings'];
}

/** Creates a chart with the table's content, which can be stored. The service sets the chart's id. */
export function buildChartRecord({
  allMeasures,
  formats,
  metaFields,
  selectedChartType,
  slice,
  visible,
  displaySettings,
  thresholdSettings,
  name,
  tooltipSettings,
}: NewChart): PivotChartRecord {
  const { rows, columns, measures = [], reportFilters, expands, sorting } = slice;
  // Both methods are called without their object, so they must work without `this`.
  const { excludeDefaultSettings, getMetricFormat } = MetricFormatService;
  // Inactive metrics are stored as well. Each metric carries its own `formatSettings`, as the
  // record has no list of formats.
  const formatted = measures.map((measure) => ({
    ...withoutAvailableAggregations(measure),
    formatSettings: excludeDefaultSettings(getMetricFormat(formats, measure, metaFields, true)),
  }));
  // An empty name gets the default title, just like a missing one. `tooltipSettings` are stored
  // only for types that are configured for them, which are the KPI cards. For other types the
  // property is absent, even if the caller passes a value.
  return {
    name: name || getDefaultExportTitle({ isChart: true }),
    description: '',
    viewType: 'chart',
    chart: { type: selectedChartType },
    slice: {
      rows: withNamesFromMeasures(rows, allMeasures).map(withoutCaption),
      columns: withNamesFromMeasures(columns, allMeasures).map(withoutCaption),
      measures: withNamesFromMeasures(formatted, allMeasures),
      reportFilters: withNamesFromMeasures(reportFilters, allMeasures),
      expands,
      sorting,
    },
    contentWidth: NEW_CHART_CONTENT_WIDTH,
    contentHeight: NEW_CHART_CONTENT_HEIGHT,
    displaySettings,
    thresholdSettings,
    visible,
    ...(PIVOT_CHART_TYPE_CONFIG[selectedChartType].tooltipSettings && { tooltipSettings }),
  };
}
