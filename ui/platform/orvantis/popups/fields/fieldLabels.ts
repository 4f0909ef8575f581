/*
 * Turns areas and fields of the layout into the localized text that stands for them. A label comes
 * from the first source that fits: the fixed name of the metrics placeholder, the field's own
 * caption or name, or the metric's caption, which is built from name and aggregation if it is
 * missing.
 */
import { localize } from '@tovu/i18n';
import { MEASURES_FIELD } from '../../contract/tableRecords';
import { getTotalCaption } from '../../rules/aggregationCaptions';
import { isCalculated } from '../../rules/measureUtils';
import {
  AREA_TYPES,
  type AreaType,
  type FieldsListItem,
  type KnownFields,
} from './fieldsListState';
import './texts';

const AREA_TITLES: Readonly<Record<AreaType, string>> = {
  allMeasures: 'insights_explorer.fieldsList.allFields',
  filter: 'insights_explorer.fieldsList.filters',
  column: 'reports.columns',
  row: 'editor.Rows',
  metric: 'reports.metrics',
};

export const getAreaTitle = (area: AreaType) => localize(AREA_TITLES[area]);

/** The name of a field as the user sees it. The names of metrics include their aggregation. */
export function getFieldLabel(
  { entry: { uniqueName, aggregation, caption } }: FieldsListItem,
  area: AreaType,
  fields: KnownFields,
) {
  if (uniqueName === MEASURES_FIELD) return localize('reports.metrics');
  const field = fields.get(uniqueName);
  // A field whose column is gone isn't in `fields`, so its unique name stands in.
  const name = field?.name ?? uniqueName;
  if (area !== AREA_TYPES.METRIC || (field && isCalculated(field))) return field?.caption || name;
  return caption || getTotalCaption(name, aggregation);
}
