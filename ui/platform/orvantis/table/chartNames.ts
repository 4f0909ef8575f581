import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableFieldDescription } from '../contract/TableApi';
import type { ChartNames } from '../engine/chartData';
import { findByUniqueName } from '../rules/exploreUtils';
import { nameMetric } from './fieldDescriptions';
import { readMember } from './memberTexts';

/** The names of fields and metrics in charts. Stored names are used only for fields that no longer exist. */
export const createChartNames = (
  fields: readonly TableFieldDescription[],
  metaFields: PivotFieldMapping,
): ChartNames => ({
  writeMember: ({ uniqueName }, member) => readMember(uniqueName, member, metaFields),
  getFieldName: ({ uniqueName, caption, name }) =>
    caption || findByUniqueName(fields, uniqueName)?.caption || name || uniqueName,
  getMetricName(metric) {
    const field = findByUniqueName(fields, metric.uniqueName);
    // Uses a calculated metric's name in the table, which may be newer than the one in the chart.
    return field?.calculated ? field.name : nameMetric(metric, field);
  },
});
