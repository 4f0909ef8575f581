import { isDefined, isObject } from '../../runtime/objects/objectUtils';

/** Removes nulls from a stored record, in which a null means the same as a missing field. */
export function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(isDefined).map(withoutNulls);
  if (!isObject(value)) return value;
  const fields = Object.entries(value).filter(([, field]) => isDefined(field));
  return Object.fromEntries(fields.map(([key, field]) => [key, withoutNulls(field)]));
}
