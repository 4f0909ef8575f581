/*
 * Works out what has to be stored after editing a chart. listChartChanges builds the complete new
 * value of each editable setting, compares it with the stored chart and returns those that differ.
 * The helpers hand back the stored slice and tooltip settings untouched if their metrics and
 * dimensions are the same, so that refreshed names, formulas or formats alone don't count as a
 * change. Otherwise they combine the edited rows with what is stored under the same names.
 */
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ChartDisplaySettings, PivotChartRecord } from '../../contract/chartRecords';
import type {
  MetricKey,
  PivotSlice,
  PivotSliceField,
  PivotSliceMeasure,
} from '../../contract/tableRecords';
import { MetricFormatService } from '../../formats/MetricFormatService';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import { dropFiltersOfMissingMeasures } from '../../rules/exploreFilterUtils';
import { findByUniqueName } from '../../rules/exploreUtils';
import { getActiveMeasures, isSameMetric } from '../../rules/measureUtils';
import { findYearBeside, getChartDimensions } from '../../rules/pivotChartDataUtils';
import type { ChartEditState, ChartFieldsSource, MetricRow } from './ChartEditState';
import { getLayout } from './layout';
import { getThresholdToSave, isThresholdSet } from './threshold';

/** Returns only the settings that changed, as the others may have been changed elsewhere meanwhile. */
export function listChartChanges(state: ChartEditState): Partial<PivotChartRecord> {
  const { chart, type } = state;
  const edited: Partial<PivotChartRecord> = {
    name: state.name,
    chart: { type },
    displaySettings: getDisplaySettingsToSave(state),
    slice: getSliceToSave(state),
    tooltipSettings: getTooltipSettingsToSave(state),
    thresholdSettings: getThresholdToSave(state),
  };
  // An unset threshold is saved as an empty object, which would differ from a chart that has none.
  // If the stored threshold is set, the empty object stays in the result and replaces it.
  if (!isThresholdSet(edited.thresholdSettings) && !isThresholdSet(chart.thresholdSettings)) {
    delete edited.thresholdSettings;
  }
  // Each setting is compared and returned as a whole: one changed label returns all display
  // settings.
  return Object.fromEntries(
    Object.entries(edited).filter(
      ([key, value]) => !isStoredAlike(value, chart[key as keyof PivotChartRecord]),
    ),
  );
}

/** Compares values in their stored form, which has no `undefined` properties. */
const isStoredAlike = (a: unknown, b: unknown) => deepEqual(toStored(a), toStored(b));
/**
 * JSON.stringify gives no text for undefined, which JSON.parse couldn't read, hence the null. A
 * missing setting therefore equals a stored null.
 */
const toStored = (value: unknown) => JSON.parse(JSON.stringify(value ?? null));

function getDisplaySettingsToSave(state: ChartEditState): ChartDisplaySettings {
  const { displaySettings, type, dimensions } = state;
  const { isStacked, isOneAxis } = getLayout(state);
  const offered = PIVOT_CHART_TYPE_CONFIG[type].getVisibilitySettings({
    dimensionsCount: dimensions.length,
  });
  const { visibility } = displaySettings;
  // The flags are combined with their own old value so that one that was never set stays
  // undefined. A plain false from the layout would look like a change. Labels that the type
  // doesn't offer are left out.
  return {
    ...displaySettings,
    isStacked: displaySettings.isStacked && isStacked,
    isOneAxis: displaySettings.isOneAxis && isOneAxis,
    visibility: Object.fromEntries(offered.map((key) => [key, visibility?.[key]])),
  };
}

function getTooltipSettingsToSave({ chart, source, type, tooltipMetrics }: ChartEditState) {
  if (!PIVOT_CHART_TYPE_CONFIG[type].tooltipSettings) return undefined;
  const { measures = [] } = chart.tooltipSettings ?? {};
  if (areSameMetrics(tooltipMetrics, measures)) return chart.tooltipSettings;
  return {
    ...chart.tooltipSettings,
    measures: tooltipMetrics.map((metric) => toMeasure(metric, measures, source)),
  };
}

/** The chart's new fields and metrics, with the stored filters, sorting and expanded groups. */
function getSliceToSave({ chart, source, metrics, dimensions }: ChartEditState): PivotSlice {
  const { slice } = chart;
  // The order counts too: the same two dimensions swapped are a change, as the first is stored as
  // a row and the second as a column.
  const isAsStored =
    areSameMetrics(metrics, getActiveMeasures(slice.measures)) &&
    isStoredAlike(dimensions.map(getName), getChartDimensions(slice).map(getName));
  if (isAsStored) return slice;
  const known = keepFilters(slice, metrics);
  const [rows = [], columns = []] = dimensions.map((dimension): PivotSliceField[] => {
    const { uniqueName } = dimension;
    const name = findByUniqueName(source.fields, uniqueName)?.name;
    const year = findYearBeside(slice, dimension)?.uniqueName;
    // A field that was in the slice keeps its stored form, and a new one starts with just its
    // names. The year beside a stored field stays after it in the same list, unless it is a
    // dimension itself and would appear twice.
    return [
      findByUniqueName(known, uniqueName) ?? { uniqueName, name },
      ...known.filter((field) => field.uniqueName === year && !findByUniqueName(dimensions, year)),
    ];
  });
  return {
    ...slice,
    rows,
    columns,
    measures: getMetricsToSave(slice.measures ?? [], metrics, source),
  };
}

const getName = ({ uniqueName }: { uniqueName: string }) => uniqueName;

const areSameMetrics = (metrics: readonly MetricKey[], others: readonly MetricKey[]) =>
  metrics.length === others.length &&
  metrics.every((metric, place) => {
    const other = others[place];
    return other && isSameMetric(metric, other);
  });

/** Fields keep their filters and sorting when they move, unless the chart lacks a filter's metric. */
const keepFilters = ({ rows = [], columns = [] }: PivotSlice, metrics: readonly MetricRow[]) =>
  dropFiltersOfMissingMeasures([...rows, ...columns], metrics);

/** Metrics that the chart no longer shows are stored as hidden, with their formulas and formats. */
function getMetricsToSave(
  stored: readonly PivotSliceMeasure[],
  metrics: readonly MetricRow[],
  source: ChartFieldsSource,
) {
  const measures = metrics.map((metric) => toMeasure(metric, stored, source));
  for (const measure of stored) {
    // Looks for the field only, not the aggregation. If the average of Hours replaces its sum, the
    // sum isn't added as hidden. If Hours is gone altogether, its first stored metric is added
    // with active set to false.
    if (!findByUniqueName(measures, measure.uniqueName)) {
      measures.push({ ...measure, active: false });
    }
  }
  return measures;
}

/** A stored metric gets the name and formula that its field has in the table now. */
function toMeasure(
  { uniqueName, aggregation }: MetricRow,
  stored: readonly PivotSliceMeasure[],
  { fields, formats, metaFields }: ChartFieldsSource,
): PivotSliceMeasure {
  const key = { uniqueName, aggregation };
  const field = findByUniqueName(fields, uniqueName);
  const same: PivotSliceMeasure = stored.find((measure) => isSameMetric(measure, key)) ?? key;
  // Without its old flag, a metric that was stored as hidden is shown again when the user chooses
  // it.
  const { active: _, ...kept } = same;
  // A new aggregation of a field takes over the format of the field's first stored metric. Only
  // without one does the table's format apply.
  const formatSettings =
    findByUniqueName(stored, uniqueName)?.formatSettings ??
    MetricFormatService.excludeDefaultSettings(
      MetricFormatService.getMetricFormat(formats, key, metaFields, true),
    );
  // The order decides which value wins: a stored metric's own format replaces the one found above,
  // while the table's current name and formula replace the stored ones.
  return {
    formatSettings,
    ...kept,
    name: field?.name,
    ...(field?.formula && { formula: field.formula, individual: field.individual }),
  };
}
