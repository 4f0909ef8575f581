import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableFieldDescription } from '../contract/TableApi';
import type { ChartNames } from '../engine/chartData';
import { findByUniqueName } from '../rules/exploreUtils';
import { nameMetric } from './fieldDescriptions';
import { readMember } from './memberTexts';

/** What charts call their fields and metrics. Stored names count only for what is gone. */
export const createChartNames = (
  fields: readonly TableFieldDescription[],
  metaFields: PivotFieldMapping,
): ChartNames => ({
  writeMember: ({ uniqueName }, member) => readMember(uniqueName, member, metaFields),
  getFieldName: ({ uniqueName, caption, name }) =>
    caption || findByUniqueName(fields, uniqueName)?.caption || name || uniqueName,
  getMetricName(metric) {
    const field = findByUniqueName(fields, metric.uniqueName);
    // The table may have given a calculated metric another name since.
    return field?.calculated ? field.name : nameMetric(metric, field);
  },
});
