import { localize } from '@tovu/i18n';
import type { TableApi } from '../../contract/TableApi';
import type { MetricKey } from '../../contract/tableRecords';
import type { ValueFormat } from '../../formats/formatServices';
import { getTotalCaption } from '../../rules/aggregationCaptions';
import { findByUniqueName } from '../../rules/exploreUtils';
import { FILTER_DATA_TYPES } from '../../rules/filterConditions';
import { isSameMetric } from '../../rules/measureUtils';
import { listMetricOptions } from '../filters/pivotFilterUtils';
import './texts';

/** A metric whose cells a rule can format, and the number format for the rule's conditions. */
export interface ConditionMetric {
  value: string;
  label: string;
  /** Without an aggregation, this stands for all metrics of a field. Without a name, for all metrics. */
  measure: MetricKey;
  dataType: string;
  formatSettings?: ValueFormat;
}

/** An option for all metrics, and one for each that is visible or has a rule that formats its cells. */
export function listConditionMetrics(tableApi: TableApi): ConditionMetric[] {
  const { formats, metaFields } = tableApi.getDataModel();
  const allMeasures = tableApi.getAllMeasures();
  const measures = tableApi.getMeasures();
  for (const { measure: uniqueName, aggregation } of tableApi.getAllConditions()) {
    const key = { uniqueName, aggregation };
    if (!uniqueName || measures.some((measure) => isSameMetric(measure, key))) continue;
    const field = findByUniqueName(allMeasures, uniqueName) ?? { name: uniqueName, type: '' };
    measures.push({ ...field, ...key, caption: getTotalCaption(field.name, aggregation) });
  }
  const all = {
    value: '',
    label: localize('reports.pivotPopups.conditionalFormatting.allMetrics'),
    measure: { uniqueName: '' },
    dataType: FILTER_DATA_TYPES.NUMBER,
  };
  return [all, ...listMetricOptions({ measures, formats, metaFields })];
}

/** The option for the metric of a formatting rule. */
export const findConditionMetric = (
  metrics: readonly ConditionMetric[],
  { measure: uniqueName, aggregation }: { measure: string; aggregation?: string },
) =>
  metrics.find(({ measure }) => isSameMetric(measure, { uniqueName, aggregation })) ?? metrics[0];
