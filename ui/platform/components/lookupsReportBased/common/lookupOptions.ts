import type { Key } from '../../../core/navigation/keySets/KeySetSource';
import { isEmptyValue } from '../../formControls/control/checks';
import { readField } from '../../table/TableColumn';
import type { ReportLookupOption } from './reportContract';

/** The fields of a record that hold its key and its name. */
export interface RecordFields {
  valuePropertyName?: string;
  namePropertyName?: string;
}

/** Converts a record to an option with a key and a name. `undefined` for a record without a key. */
export function toNormalizedOptionValue(
  record: object | null | undefined,
  { valuePropertyName = 'value', namePropertyName = 'name' }: RecordFields,
): ReportLookupOption | undefined {
  const value = record && readField(record, valuePropertyName);
  if (!record || isEmptyValue(value)) return undefined;
  return { name: String(readField(record, namePropertyName) ?? ''), value: value as Key };
}

export const fromNormalizedOptionValue = (
  { name, value }: ReportLookupOption,
  { valuePropertyName = 'value', namePropertyName = 'name' }: RecordFields,
): object => ({ [valuePropertyName]: value, [namePropertyName]: name });

/** The suggestions, followed by those selected records that aren't among them. */
export function addSelectedValuesToListOptions(
  listOptions: readonly ReportLookupOption[],
  chosen: readonly ReportLookupOption[],
) {
  const listed = new Set(listOptions.map(({ value }) => value));
  return [...listOptions, ...chosen.filter(({ value }) => !listed.has(value))];
}
