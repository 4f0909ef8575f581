import { listPlainFormats, PERCENT_AGGREGATIONS } from '../../contract/aggregations';
import type { PivotFieldMapping } from '../../contract/fieldMapping';
import type {
  MetricFormat,
  MetricFormatType,
  PivotSliceMeasure,
} from '../../contract/tableRecords';
import { MetricFormatService } from '../../formats/MetricFormatService';

export interface MetricToFormat extends PivotSliceMeasure {
  name: string;
}

/** Ranks a metric by how well it represents its field's format. Counts, indexes and shares differ from it. */
function getRank({ aggregation = '' }: PivotSliceMeasure) {
  if (listPlainFormats(aggregation)) return 0;
  return PERCENT_AGGREGATIONS.includes(aggregation) ? 1 : 2;
}

/**
 * A field has a single format, so it is listed once. If the table shows both its count and its sum, the sum
 * determines which formats are available.
 */
export function listFormattedFields(metrics: readonly MetricToFormat[]) {
  const fields = new Map<string, MetricToFormat>();
  for (const metric of metrics) {
    const known = fields.get(metric.uniqueName);
    if (!known || getRank(metric) >= getRank(known)) fields.set(metric.uniqueName, metric);
  }
  return [...fields.values()];
}

export const openFormat = (
  metric: MetricToFormat,
  formats: readonly MetricFormat[],
  metaFields: PivotFieldMapping,
): MetricFormat => MetricFormatService.getMetricFormat(formats, metric, metaFields, true);

export const getDefaultFormat = ({ type, name }: MetricFormat, metaFields: PivotFieldMapping) =>
  MetricFormatService.getDefaultForFormat(type, name, metaFields[name ?? '']);

/** As soon as a format follows the user's preferences, they replace its separators and its currency. */
export function changeFormat(
  format: MetricFormat,
  changes: Partial<MetricFormat>,
  metaFields: PivotFieldMapping,
) {
  const changed = MetricFormatService.excludeDefaultSettings({ ...format, ...changes });
  return MetricFormatService.incorporateDefaultSettings(changed, metaFields[format.name ?? '']);
}

/** Changes the type of a format. Settings that the new type also has are kept. */
export function changeFormatType(
  format: MetricFormat,
  type: MetricFormatType,
  metaFields: PivotFieldMapping,
) {
  const kept = MetricFormatService.getAvailableFields({ type }).flatMap((field) =>
    field !== 'type' && format[field] !== undefined ? [[field, format[field]] as const] : [],
  );
  return MetricFormatService.incorporateDefaultSettings<MetricFormat>(
    { ...Object.fromEntries(kept), type },
    metaFields[format.name ?? ''],
  );
}
