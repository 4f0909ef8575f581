import { isDefined, isObject } from '../../runtime/objects/objectUtils';

/** Each part of a stored record may be missing, and null says the same. */
export function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(isDefined).map(withoutNulls);
  if (!isObject(value)) return value;
  const fields = Object.entries(value).filter(([, field]) => isDefined(field));
  return Object.fromEntries(fields.map(([key, field]) => [key, withoutNulls(field)]));
}
