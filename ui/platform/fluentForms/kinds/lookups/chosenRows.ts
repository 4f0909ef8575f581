import { readField } from '../../../components/table/TableColumn';
import type { FieldModel } from '../../../forms/FieldModel';
import { isEmptyValue, isObject } from '../../../runtime/objects/objectUtils';
import type { LookupFieldSettings } from './LookupFieldKind';

/* A field's settings store the rows that the last search has found, as `listOptions`. The rows of selected
   values always stay there, since forms often store nothing but an id. */

/** The names of the fields that contain a row's key and name. */
export interface RowFields {
  value: string;
  label: string;
}

/** The fields in which a selected record may contain its name. The first one with a value counts. */
const NAMES = ['display_name', 'name', 'benefit_plan_name', 'code'];

/** A row for each selected value: the one that a search has found, or one built from the value itself. */
export function listChosenRows(
  value: unknown,
  fields: RowFields,
  settings: LookupFieldSettings = {},
): object[] {
  const { idKey = fields.value, displayNameKey = fields.label } = settings;
  return [value].flat().flatMap((chosen): object[] => {
    const record = isObject(chosen) ? chosen : {};
    const key = isObject(chosen) ? (record[String(idKey)] ?? record.id) : chosen;
    if (isEmptyValue(key)) return [];
    const found = readRows(settings).find((row) => isSameKey(readField(row, fields.value), key));
    const names = [String(displayNameKey), ...NAMES].map((name) => record[name]);
    const label = [found && readField(found, fields.label), ...names].find(
      (name) => !isEmptyValue(name),
    );
    return [{ ...record, ...found, [fields.value]: key, [fields.label]: label }];
  });
}

export function storeFound(field: FieldModel, fields: RowFields, found: FoundRows) {
  const chosen = listChosenRows(field.getValue(), fields, field.getUiTypeProps());
  const named = chosen.filter((row) => readField(row, fields.label));
  const listOptions = addRows(found.rows, named, fields);
  return field.updateUiTypeProps({ listOptions, totalRows: found.total });
}

/** Stores the selected values in the form's field, and the rows with their names in its settings. */
export function storeChoice(
  field: FieldModel,
  fields: RowFields,
  { value, rows }: { value: unknown; rows: readonly object[] },
) {
  const listOptions = addRows(rows, readRows(field.getUiTypeProps()), fields);
  return field.setValue(value).updateUiTypeProps({ listOptions });
}

export interface FoundRows {
  rows: readonly object[];
  /** The number of all rows that were found, if the service sends them page by page. */
  total?: number;
}

const readRows = (settings: LookupFieldSettings = {}) =>
  (settings.listOptions ?? []) as readonly object[];

function addRows(rows: readonly object[], others: readonly object[], { value }: RowFields) {
  const keys = new Set(rows.map((row) => String(readField(row, value))));
  return [...rows, ...others.filter((row) => !keys.has(String(readField(row, value))))];
}

/** Compares two ids as texts, since the service sends them as numbers or as texts. */
const isSameKey = (a: unknown, b: unknown) => String(a) === String(b);
