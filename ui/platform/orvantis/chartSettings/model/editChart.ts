/*
 * Opens a stored chart for editing and keeps its settings consistent after every change.
 * startEditing turns the chart into a state, editChart returns a new state for each edit, and
 * checkChart lists what is still missing before saving. The stored chart stays in the state
 * unchanged, so that saving can compare with it. Opening ends with a call of editChart, so new and
 * edited states pass through the same adjustments.
 */
import { compareTexts } from '../../../core/text/compareTexts';
import type { PivotChartRecord, VisibilityKey } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import type { PivotSliceMeasure } from '../../contract/tableRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import { findByUniqueName } from '../../rules/exploreUtils';
import { getActiveMeasures, isCalculated } from '../../rules/measureUtils';
import { getChartDimensions } from '../../rules/pivotChartDataUtils';
import type {
  ChartChoices,
  ChartEditError,
  ChartEditState,
  ChartFieldsSource,
  MetricRow,
} from './ChartEditState';
import { processTypeLimits } from './fieldChoices';
import { findThresholdErrors, settleThreshold } from './threshold';
import '../texts';

/** Changes a chart's settings, and adjusts all settings that depend on the change. */
export function editChart(old: ChartEditState, changes: Partial<ChartChoices>): ChartEditState {
  const state = { ...old, ...changes };
  // Comes after the merge, so a change of type also overrides a tab given in the changes.
  if (state.type !== old.type) state.tab = 'settings';
  // The order of these steps matters. The limits settle the number of metrics and dimensions, on
  // which the default visibility depends, and the threshold needs the final metrics and display
  // settings to know whether the chart is stacked.
  Object.assign(state, processTypeLimits(state.type, state.source.fields, state));
  state.displaySettings = keepDefaultsInLine(old, state);
  Object.assign(state, settleThreshold(state));
  state.errors = old.errors.length ? findErrors(state) : [];
  return state;
}

/** Until the user changes them, a chart's titles, labels and legend follow its type and fields. */
function keepDefaultsInLine(
  old: ChartEditState,
  { type, dimensions, metrics, displaySettings }: ChartEditState,
) {
  // Compared by identity: a new object in the changes counts as the user's choice, even if its
  // content is the same.
  if (displaySettings !== old.displaySettings) return displaySettings;
  const { visibility } = displaySettings;
  // Compares with the defaults for the old type and fields, as the new ones may differ without any
  // choice. A key that isn't stored counts as unchanged.
  const isChosen = Object.entries(getDefaultVisibility(old)).some(
    ([key, isShown]) => (visibility?.[key as VisibilityKey] ?? isShown) !== isShown,
  );
  return isChosen
    ? displaySettings
    : { ...displaySettings, visibility: getDefaultVisibility({ type, dimensions, metrics }) };
}

const getDefaultVisibility = ({
  type,
  dimensions,
  metrics,
}: Pick<ChartChoices, 'type' | 'dimensions' | 'metrics'>) =>
  PIVOT_CHART_TYPE_CONFIG[type].getPivotChartDefaultVisibility(dimensions.length, metrics.length);

/** Lists the required settings that are still empty, and switches to the tab of the first one. */
export function checkChart(state: ChartEditState): ChartEditState {
  const errors = findErrors(state);
  // With both an empty name and an empty threshold value, the settings tab opens, as findErrors
  // lists the name first. Without errors the tab stays.
  return { ...state, errors, tab: errors[0]?.tab ?? state.tab };
}

const findErrors = (state: ChartEditState): ChartEditError[] => [
  ...(state.name.trim() ? [] : [{ tab: 'settings' as const, label: 'reports.chartTitle' }]),
  ...findThresholdErrors(state),
];

/** The settings of a stored chart for editing, without fields that the report no longer has. */
export function startEditing(
  chart: PivotChartRecord,
  tableApi: Pick<TableApi, 'getAllMeasures' | 'getDataModel'>,
): ChartEditState {
  const { slice, displaySettings, thresholdSettings, tooltipSettings } = chart;
  // The value conditions are edited as separate rows with ids, and getThresholdToSave puts them
  // back. A chart without a threshold gets an empty object, which isThresholdSet treats as not
  // set.
  const { valueSettings, ...threshold } = thresholdSettings ?? {};
  const { formats, metaFields } = tableApi.getDataModel();
  const fields = tableApi
    .getAllMeasures()
    .sort((a, b) => compareTexts(getCaption(a), getCaption(b)));
  const { type } = chart.chart;
  // Only the names are kept. Filters and sorting stay in the stored slice, where saving finds them
  // by name.
  const dimensions = getChartDimensions(slice)
    .filter(({ uniqueName }) => findByUniqueName(fields, uniqueName))
    .map(({ uniqueName }) => ({ uniqueName }));
  const metrics = readMetrics(getActiveMeasures(slice.measures), fields);
  const state: ChartEditState = {
    chart,
    type,
    dimensions,
    metrics,
    threshold,
    source: { fields, formats, metaFields },
    tab: 'settings',
    name: chart.name ?? '',
    tooltipMetrics: readMetrics(tooltipSettings?.measures ?? [], fields),
    displaySettings: {
      ...displaySettings,
      visibility:
        displaySettings?.visibility ?? getDefaultVisibility({ type, dimensions, metrics }),
    },
    valueConditions: valueSettings?.conditions ?? [],
    errors: [],
  };
  // Even without changes this call is needed: it gives the rows their ids, adds fields up to the
  // type's minimum and completes the threshold.
  return editChart(state, {});
}

const getCaption = ({ caption, name }: ChartFieldsSource['fields'][number]) => caption || name;

function readMetrics(
  measures: readonly PivotSliceMeasure[],
  fields: ChartFieldsSource['fields'],
): MetricRow[] {
  return measures.flatMap(({ uniqueName, aggregation }) => {
    const field = findByUniqueName(fields, uniqueName);
    // An empty list passes this check, so calculated metrics without any aggregations are kept.
    if (!field?.availableAggregations) return [];
    if (isCalculated(field)) return [{ uniqueName, aggregation: 'none' }];
    const [first] = field.availableAggregations;
    // A custom column stored with sum that now offers only count opens with count. Other fields
    // keep their stored aggregation without a look at the list.
    const isGone = !aggregation || isAggregationGone(uniqueName, aggregation, field);
    return [{ uniqueName, aggregation: isGone ? first : aggregation }];
  });
}

/** If users change the type of a custom column, aggregations such as sums may no longer exist. */
const isAggregationGone = (
  uniqueName: string,
  aggregation: string,
  { availableAggregations = [] }: PivotSliceMeasure,
) => uniqueName.startsWith('CustomColumn') && !availableAggregations.includes(aggregation);
