import { localize } from '@tovu/i18n';
import type { TableFieldDescription } from '../contract/TableApi';
import type { MetricKey, PivotFieldFilter, PivotSliceField } from '../contract/tableRecords';
import { findByUniqueName } from './exploreUtils';
import { isSameMetric } from './measureUtils';
import './texts';

/** Whether a filter has an effect. Empty filters, and metrics without a condition, hide nothing. */
export const isRealFilter = (filter?: PivotFieldFilter | null) =>
  Boolean(
    filter?.members || filter?.exclude || (filter?.query && Object.keys(filter.query).length > 0),
  );

/** A metric's caption, such as "Sum of Hours". For a calculated metric, this is only its name. */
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

/** Whether a filter refers to a metric that isn't among `measures`. */
export const isFilterMeasureMissing = (measures: readonly MetricKey[], measure?: MetricKey) =>
  measure !== undefined && !measures.some((shown) => isSameMetric(shown, measure));

/**
 * Removes filters by a metric that the table no longer has, as they would hide everything. Limits that the
 * client has set itself, such as the 5 largest, use the first metric instead.
 */
export const dropFiltersOfMissingMeasures = (
  fields: readonly PivotSliceField[] = [],
  measures: readonly MetricKey[],
): PivotSliceField[] =>
  fields.map((field) => {
    const { uniqueName, filter } = field;
    if (!isFilterMeasureMissing(measures, filter?.measure)) return field;
    const [first] = measures;
    if (!filter?.isLimit || !first) return { uniqueName };
    const measure = { uniqueName: first.uniqueName, aggregation: first.aggregation };
    return { ...field, filter: { ...filter, measure } };
  });
