import { localize } from '@tovu/i18n';
import type { TableFieldDescription } from '../contract/TableApi';
import type { MetricKey, PivotFieldFilter, PivotSliceField } from '../contract/tableRecords';
import { findByUniqueName } from './exploreUtils';
import { isSameMetric } from './measureUtils';
import './texts';

/** An empty record, or a metric without a condition, lets everybody through. */
export const isRealFilter = (filter?: PivotFieldFilter | null) =>
  Boolean(
    filter?.members || filter?.exclude || (filter?.query && Object.keys(filter.query).length > 0),
  );

/** "Sum of Hours"; a calculated metric has its name alone. */
export function getMeasureCaption(
  allMeasures: readonly TableFieldDescription[],
  { uniqueName, aggregation = '' }: MetricKey,
) {
  const field = findByUniqueName(allMeasures, uniqueName);
  if (!field) return '';
  const place = field.availableAggregations?.indexOf(aggregation) ?? -1;
  const caption = field.availableAggregationsCaptions?.[place];
  return caption ? localize('insights_explorer.metricOfField', [caption, field.name]) : field.name;
}

/** Whether a filter looks at a metric that isn't among these. */
export const isFilterMeasureMissing = (measures: readonly MetricKey[], measure?: MetricKey) =>
  measure !== undefined && !measures.some((shown) => isSameMetric(shown, measure));

/** Without its metric, such a filter would show nobody. */
export const dropFiltersOfMissingMeasures = (
  fields: readonly PivotSliceField[] = [],
  measures: readonly MetricKey[],
): PivotSliceField[] =>
  fields.map((field) =>
    isFilterMeasureMissing(measures, field.filter?.measure)
      ? { uniqueName: field.uniqueName }
      : field,
  );
