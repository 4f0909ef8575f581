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
 * Whether a chart would bring other rows now than at its last run. A new title or size doesn't, nor
 * does a save, which only makes new records of the same parameters.
 */
export function shouldReloadChartData(
  lastRun: ChartRunInputs | undefined,
  next: ChartRunInputs & { isReadyToLoadData?: boolean },
) {
  if (next.isReadyToLoadData === false) return false;
  if (!lastRun || lastRun.reportId !== next.reportId) return true;
  return (
    !deepEqual(getQuestion(lastRun.chartSetting), getQuestion(next.chartSetting)) ||
    !deepEqual(getParameters(lastRun.selectors), getParameters(next.selectors)) ||
    !deepEqual(toAppliedFilters(lastRun.filters ?? {}), toAppliedFilters(next.filters ?? {})) ||
    !deepEqual(getCustomFilter(lastRun), getCustomFilter(next)) ||
    hasOtherFormats(lastRun, next) ||
    (reportToggles.hasRowActions() && lastRun.isRowActionsEnabled !== next.isRowActionsEnabled)
  );
}

function getQuestion(chart: ReportChartSetting) {
  const toField = ({ id, operation }: { id: string; operation: string | null }) => [id, operation];
  return {
    id: chart.id,
    type: chart.chart_type,
    categories: getDrawnCategories(chart).map(toField),
    metrics: chart.metrics.map(toField),
    selectors: getParameters(chart.selectors),
  };
}

const getParameters = (selectors?: readonly Pick<ReportSelector, 'name' | 'parameters'>[] | null) =>
  selectors?.map(({ name, parameters }) => [name, stripValidationKeys(parameters)]) ?? [];

const getCustomFilter = ({ customFilter }: ChartRunInputs) =>
  customFilter?.enabled ? customFilter : undefined;

/** Only of the columns that the chart is made of. */
function hasOtherFormats(lastRun: ChartRunInputs, { chartSetting, columns }: ChartRunInputs) {
  const getFormat = (list: ChartRunInputs['columns'], id: string) =>
    list?.find(({ name }) => name === id)?.format;
  return [...chartSetting.categories, ...chartSetting.metrics].some(
    ({ id }) => !areEqualFormats(getFormat(lastRun.columns, id), getFormat(columns, id)),
  );
}
