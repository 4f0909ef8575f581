import { isPlainObject } from '../../runtime/objects/objectUtils';

type Fields = Record<string, unknown>;

/**
 * A copy of the record with another value at the dotted path. Only the records on the path are new, and
 * those that are missing are made. The updater gets the new value first and then the old one.
 */
export function setAtPath<T extends object, Value>(
  record: T,
  path: string,
  value: Value,
  update: (value: Value, oldValue: unknown) => unknown = (newValue) => newValue,
): T {
  const [key = '', ...rest] = path.split('.');
  const old = Object.hasOwn(record, key) ? (record as Fields)[key] : undefined;
  const next = rest.length
    ? setAtPath(isPlainObject(old) ? old : {}, rest.join('.'), value, update)
    : update(value, old);
  return { ...record, [key]: next };
}

/** A copy of the record, with the fields merged into the record at the dotted path. */
export const mergeAtPath = <T extends object>(record: T, path: string, fields: object): T =>
  setAtPath(record, path, fields, (added, old) => ({ ...Object(old), ...added }));

/** A copy of the record, with the items appended to the list at the dotted path. */
export const appendAtPath = <T extends object>(
  record: T,
  path: string,
  items: readonly unknown[],
): T =>
  setAtPath(record, path, items, (added, old) => [...(Array.isArray(old) ? old : []), ...added]);
