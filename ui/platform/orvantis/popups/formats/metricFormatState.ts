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

/** Counts, indexes and shares aren't written as what they are taken from. */
function getRank({ aggregation = '' }: PivotSliceMeasure) {
  if (listPlainFormats(aggregation)) return 0;
  return PERCENT_AGGREGATIONS.includes(aggregation) ? 1 : 2;
}

/**
 * A field has one format, so it is listed once. If it is counted and also added up, the sum decides what
 * it can look like.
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

/** What follows the company is as the company has it, from the moment when it does so. */
export function changeFormat(
  format: MetricFormat,
  changes: Partial<MetricFormat>,
  metaFields: PivotFieldMapping,
) {
  const changed = MetricFormatService.excludeDefaultSettings({ ...format, ...changes });
  return MetricFormatService.incorporateDefaultSettings(changed, metaFields[format.name ?? '']);
}

/** Another type keeps of the format what it has, too. */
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
