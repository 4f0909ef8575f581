import { localize } from '@tovu/i18n';
import { getMappedName, type PivotFieldMapping } from '../contract/fieldMapping';
import type { TableApi, TableFieldDescription } from '../contract/TableApi';
import type { MetricKey, PivotFieldFilter, PivotSliceField } from '../contract/tableRecords';
import { findByUniqueName } from './exploreUtils';
import { isCalculated, isSameMetric } from './measureUtils';
import './texts';

/** A filter as its pill tells it. */
export interface FilterDescriptor extends PivotFieldFilter {
  uniqueName: string;
  caption: string;
}

/** An empty record, or a metric without a condition, lets everybody through. */
export const isRealFilter = (filter?: PivotFieldFilter | null) =>
  Boolean(
    filter?.members || filter?.exclude || (filter?.query && Object.keys(filter.query).length > 0),
  );

/** Also of members that today's rows lack: the filter is there, and somebody may want to change it. */
export function getMemberFilterDescriptor(
  { uniqueName, name, filter }: PivotSliceField,
  tableApi: Pick<TableApi, 'getMembers'>,
): FilterDescriptor {
  const caption = tableApi.getMembers(uniqueName)[0]?.hierarchyCaption ?? name ?? uniqueName;
  return { ...filter, uniqueName, caption };
}

/** The fields whose filter still counts: they exist, and so does the metric that it looks at. */
export const keepValidFilters = (
  fields: readonly PivotSliceField[] = [],
  metaFields: PivotFieldMapping,
  allMeasures: readonly TableFieldDescription[],
) =>
  fields.filter(({ uniqueName, filter }) => {
    const { measure } = filter ?? {};
    const description = findByUniqueName(allMeasures, measure?.uniqueName);
    return (
      isRealFilter(filter) &&
      metaFields[getMappedName(uniqueName)] &&
      (!measure || metaFields[measure.uniqueName] || (description && isCalculated(description)))
    );
  });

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
