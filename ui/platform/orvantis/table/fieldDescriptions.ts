import { localize } from '@tovu/i18n';
import {
  isNumericType,
  type PivotFieldEntry,
  type PivotFieldMapping,
} from '../contract/fieldMapping';
import type { TableFieldDescription, TableSliceField } from '../contract/TableApi';
import {
  MEASURES_FIELD,
  type PivotSlice,
  type PivotSliceField,
  type PivotSliceMeasure,
} from '../contract/tableRecords';
import { DATE_PARTS } from '../engine/storedSlice';
import { AGGREGATION_CAPTIONS, getTotalCaption } from '../rules/aggregationCaptions';
import '../rules/texts';

const DATE_PART_TEXTS = {
  Year: 'employee.shortYEAR',
  Month: 'employee.month',
  Day: 'employee.day',
};

/** All fields in the report's order, including the parts of dates, such as the month. */
export const describeFields = (metaFields: PivotFieldMapping) =>
  Object.values(metaFields).flatMap((field) => {
    if (!field) return [];
    return field.isExtraColumn ? describeDateParts(field) : describeField(field);
  });

function describeField(field: PivotFieldEntry): TableFieldDescription {
  const { uniqueName, type, availableAggregations = [] } = field;
  const name = field.caption || uniqueName;
  return {
    uniqueName,
    name,
    caption: name,
    type: isNumericType(type) ? 'number' : type,
    aggregation: availableAggregations[0],
    availableAggregations,
    availableAggregationsCaptions: availableAggregations.map(
      (aggregation) => AGGREGATION_CAPTIONS[aggregation]?.caption ?? aggregation,
    ),
  };
}

/** The parts of a date field, such as "Work date.Month". Lists group them by the text before the point. */
const describeDateParts = ({ uniqueName, type, caption }: PivotFieldEntry) =>
  DATE_PARTS.map((part): TableFieldDescription => {
    const text = localize(DATE_PART_TEXTS[part]);
    const name = `${caption}.${text}`;
    return { uniqueName: `${uniqueName}.${part}`, name, caption: `${caption} (${text})`, type };
  });

export function describeFormula(measure: PivotSliceMeasure): TableFieldDescription {
  const name = measure.caption || measure.name || measure.uniqueName;
  return {
    ...measure,
    name,
    caption: name,
    type: 'number',
    calculated: true,
    aggregation: 'none',
    availableAggregations: [],
    availableAggregationsCaptions: [],
  };
}

/** The name that the user has given to a metric, or a default such as "Sum of hours". */
export const nameMetric = (
  { uniqueName, aggregation, caption }: PivotSliceMeasure,
  field?: TableFieldDescription,
) => caption || getTotalCaption(field?.name ?? uniqueName, aggregation);

/**
 * Adds the field's description to a metric of the table. If the field no longer exists, the metric's stored
 * name or its unique name is used.
 */
export function describeMetric(
  measure: PivotSliceMeasure,
  field?: TableFieldDescription,
): TableFieldDescription {
  if (field?.calculated) return { ...field };
  const name = field?.name ?? measure.name ?? measure.uniqueName;
  return { type: 'number', ...field, ...measure, name, caption: nameMetric(measure, field) };
}

export function describeSliceField(
  sliceField: PivotSliceField,
  field?: TableFieldDescription,
): TableSliceField {
  const { uniqueName, caption } = sliceField;
  const isMetrics = uniqueName === MEASURES_FIELD;
  const name = isMetrics ? localize('reports.metrics') : (field?.name ?? sliceField.name);
  return {
    type: 'string',
    ...field,
    ...sliceField,
    name: name ?? uniqueName,
    caption: caption ?? field?.caption ?? name ?? uniqueName,
  };
}

/** The calculated metrics of a table, also those that it doesn't show. */
export const listFormulas = ({ measures = [] }: PivotSlice) =>
  measures.filter(({ formula }) => formula);
