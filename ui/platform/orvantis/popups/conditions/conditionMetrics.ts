import { localize } from '@tovu/i18n';
import type { TableApi } from '../../contract/TableApi';
import type { ValueFormat } from '../../formats/formatServices';
import { MetricFormatService } from '../../formats/MetricFormatService';
import { findByUniqueName } from '../../rules/exploreUtils';
import { FILTER_DATA_TYPES } from '../../rules/filterConditions';
import { listFormattedFields } from '../formats/metricFormatState';
import './texts';

/** What a rule can be about, and how its values are entered. */
export interface ConditionMetric {
  /** Its unique name; an empty text means all metrics. */
  value: string;
  label: string;
  dataType: string;
  formatSettings?: ValueFormat;
}

/** All metrics, each one that is shown, and those of rules that aren't, be it only for now. */
export function listConditionMetrics(tableApi: TableApi): ConditionMetric[] {
  const { formats, metaFields } = tableApi.getDataModel();
  const allMeasures = tableApi.getAllMeasures();
  const shown = listFormattedFields(tableApi.getMeasures());
  const names = new Set(tableApi.getAllConditions().map(({ measure }) => measure));
  const others = [...names]
    .filter((uniqueName) => uniqueName && !findByUniqueName(shown, uniqueName))
    .map(
      (uniqueName) => findByUniqueName(allMeasures, uniqueName) ?? { uniqueName, name: uniqueName },
    );
  const all = {
    value: '',
    label: localize('reports.pivotPopups.conditionalFormatting.allMetrics'),
    dataType: FILTER_DATA_TYPES.NUMBER,
  };
  const metrics = [...shown, ...others].map((metric) => {
    const formatSettings = MetricFormatService.getMetricFormat(formats, metric, metaFields);
    return {
      value: metric.uniqueName,
      label: metric.name,
      dataType: formatSettings.type?.toLowerCase() ?? FILTER_DATA_TYPES.NUMBER,
      formatSettings,
    };
  });
  return [all, ...metrics];
}
