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

/** What a rule can be about, and how its values are entered. */
export interface ConditionMetric {
  value: string;
  label: string;
  /** Without an aggregation it stands for all metrics of its field, and without a name for all there are. */
  measure: MetricKey;
  dataType: string;
  formatSettings?: ValueFormat;
}

/** All metrics, each one that is shown, and those of rules that aren't, be it only for now. */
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

/** The metric of a rule, as the list of metrics has it. */
export const findConditionMetric = (
  metrics: readonly ConditionMetric[],
  { measure: uniqueName, aggregation }: { measure: string; aggregation?: string },
) =>
  metrics.find(({ measure }) => isSameMetric(measure, { uniqueName, aggregation })) ?? metrics[0];
