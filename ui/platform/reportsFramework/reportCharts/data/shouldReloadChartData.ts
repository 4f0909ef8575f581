/*
 * Decides whether a chart has to request its data again by comparing the inputs of its last run
 * with the next ones. Helpers reduce both sides in the same way to the parts that matter for the
 * data, and the results are compared by content. The first difference settles the answer. Nothing
 * is remembered here, so the caller has to keep the inputs of the last run and pass them in.
 */
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { areEqualFormats } from '../../model/columns/columnFormats';
import { toAppliedFilters } from '../../model/filters/reportFilterUtils';
import { reportToggles } from '../../model/reportToggles';
import { stripValidationKeys } from '../../model/selectors/selectorsTransform';
import { getDrawnCategories } from '../model/chartConstants';
import type { ReportChartSetting } from '../model/chartRecords';
import type { ChartRunInputs } from './ReportChartSettingsService';

/**
 * Whether the chart's data has to be loaded again. A new title or size doesn't require that, nor does a save,
 * after which the same parameters are new objects.
 */
export function shouldReloadChartData(
  lastRun: ChartRunInputs | undefined,
  next: ChartRunInputs & { isReadyToLoadData?: boolean },
) {
  // Comes before the check for a first run, so a chart that isn't ready stays unloaded even if it
  // has no data yet. Only an explicit false blocks: undefined counts as ready.
  if (next.isReadyToLoadData === false) return false;
  if (!lastRun || lastRun.reportId !== next.reportId) return true;
  return (
    !deepEqual(getRequestedData(lastRun.chartSetting), getRequestedData(next.chartSetting)) ||
    !deepEqual(getParameters(lastRun.selectors), getParameters(next.selectors)) ||
    !deepEqual(toAppliedFilters(lastRun.filters ?? {}), toAppliedFilters(next.filters ?? {})) ||
    !deepEqual(getCustomFilter(lastRun), getCustomFilter(next)) ||
    hasOtherFormats(lastRun, next) ||
    (reportToggles.hasRowActions() && lastRun.isRowActionsEnabled !== next.isRowActionsEnabled)
  );
}

/**
 * A setting left out here can change without a reload, so anything new that affects the data has
 * to be added. Changing a metric from SUM to COUNT turns ["Hours", "SUM"] into ["Hours", "COUNT"]
 * and reloads, but a new label doesn't.
 */
function getRequestedData(chart: ReportChartSetting) {
  const toField = ({ id, operation }: { id: string; operation: string | null }) => [id, operation];
  return {
    id: chart.id,
    type: chart.chart_type,
    categories: getDrawnCategories(chart).map(toField),
    metrics: chart.metrics.map(toField),
    selectors: getParameters(chart.selectors),
  };
}

/**
 * Missing selectors become an empty list, so going from undefined or null to [] isn't a change.
 */
const getParameters = (selectors?: readonly Pick<ReportSelector, 'name' | 'parameters'>[] | null) =>
  selectors?.map(({ name, parameters }) => [name, stripValidationKeys(parameters)]) ?? [];

/**
 * A filter that is switched off counts as none. Editing it in that state causes no reload, but
 * switching it on does.
 */
const getCustomFilter = ({ customFilter }: ChartRunInputs) =>
  customFilter?.enabled ? customFilter : undefined;

/** Compares the formats of only those columns that the chart uses. */
function hasOtherFormats(lastRun: ChartRunInputs, { chartSetting, columns }: ChartRunInputs) {
  // A column that isn't in the list has the format undefined, as does every column if there is no
  // list.
  const getFormat = (list: ChartRunInputs['columns'], id: string) =>
    list?.find(({ name }) => name === id)?.format;
  return [...chartSetting.categories, ...chartSetting.metrics].some(
    ({ id }) => !areEqualFormats(getFormat(lastRun.columns, id), getFormat(columns, id)),
  );
}
