import { readField } from '../../../components/table/TableColumn';
import type { FieldModel } from '../../../forms/FieldModel';
import { isEmptyValue, isObject } from '../../../runtime/objects/objectUtils';
import type { LookupFieldSettings } from './LookupFieldKind';

/*
 * What a field has found last stays in its settings, as `listOptions`. The rows of its value stay there
 * whatever is found next, since forms often keep no more than an id.
 */

/** Where the rows have their keys and names. */
export interface RowFields {
  value: string;
  label: string;
}

/** Fields in which values carry a name, whatever their rows call it. */
const NAMES = ['display_name', 'name', 'benefit_plan_name', 'code'];

/** A row for each value: the one that was found, or what the value says of itself. */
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

/** Stores what was found last. */
export function storeFound(field: FieldModel, fields: RowFields, found: FoundRows) {
  const chosen = listChosenRows(field.getValue(), fields, field.getUiTypeProps());
  const named = chosen.filter((row) => readField(row, fields.label));
  const listOptions = addRows(found.rows, named, fields);
  return field.updateUiTypeProps({ listOptions, totalRows: found.total });
}

/** Stores a choice with the rows that name it. */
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
  /** How many there are in all, where the service pages. */
  total?: number;
}

const readRows = (settings: LookupFieldSettings = {}) =>
  (settings.listOptions ?? []) as readonly object[];

function addRows(rows: readonly object[], others: readonly object[], { value }: RowFields) {
  const keys = new Set(rows.map((row) => String(readField(row, value))));
  return [...rows, ...others.filter((row) => !keys.has(String(readField(row, value))))];
}

/** Ids come as numbers or as texts. */
const isSameKey = (a: unknown, b: unknown) => String(a) === String(b);
