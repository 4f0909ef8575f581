type Fields = Record<string, unknown>;

interface DeepEqualOptions {
  /** How many levels of nested records are compared key by key. `isEqual` compares deeper values. */
  depth?: number;
  isEqual?: (a: unknown, b: unknown) => boolean;
}

/** A key that parsed JSON can contain. Setting it would change an object's prototype. */
const PROTOTYPE = '__proto__';

/** Whether two values have the same content. Records and lists are compared key by key. */
export function deepEqual(
  a: unknown,
  b: unknown,
  { depth = Number.POSITIVE_INFINITY, isEqual = isSameValue }: DeepEqualOptions = {},
): boolean {
  if (depth <= 0 || !isObjectKind(a) || !isObjectKind(b)) return isEqual(a, b);
  if (isKeyless(a) || isKeyless(b)) return isSameValue(a, b) || isEqual(a, b);
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(
      (key) => Object.hasOwn(b, key) && deepEqual(a[key], b[key], { depth: depth - 1, isEqual }),
    )
  );
}

/** Whether the value is missing, or a record or list without entries. Other values are never empty. */
export function isEmpty(value: unknown = {}) {
  if (value === null) return true;
  return isObjectKind(value) && !isKeyless(value) && Object.keys(value).length === 0;
}

export function isObject(value: unknown): value is Fields {
  return isObjectKind(value) && !Array.isArray(value);
}

export function isPlainObject(value: unknown): value is Fields {
  return tagOf(value) === '[object Object]';
}

/** Merges the sources into the target; later ones win. Nested records are copied, except in lists. */
export function deepMerge<T extends object, S extends object[]>(
  target: T,
  ...sources: S
): T & S[number];
export function deepMerge(target: Fields, ...sources: Fields[]) {
  for (const source of sources) {
    for (const [key, value] of Object.entries(source ?? {})) {
      if (key === PROTOTYPE) continue;
      if (isPlainObject(value)) {
        const current = target[key];
        target[key] = deepMerge(isPlainObject(current) ? current : {}, value);
      } else {
        target[key] = Array.isArray(value) ? [...value] : value;
      }
    }
  }
  return target;
}

/** Copies all fields of `source` to `target`. Nested records are replaced, not merged. */
export function copyFields(target: object, source: object) {
  for (const [key, value] of Object.entries(source ?? {})) {
    if (key !== PROTOTYPE) Reflect.set(target, key, value);
  }
}

/** The value at a dotted path. The fallback replaces `undefined`, but not null. */
export function getByPath<T = unknown>(record: unknown, path: string, fallback: T): T;
export function getByPath<T = unknown>(record: unknown, path: string): T | undefined;
export function getByPath(record: unknown, path: string, fallback?: unknown) {
  let value = record;
  for (const step of path.split('.')) value = isObjectKind(value) ? value[step] : undefined;
  return value === undefined ? fallback : value;
}

export function isDefined<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined;
}

/** Whether a field with this value counts as not filled in. */
export function isEmptyValue(value: unknown) {
  return value === '' || isEmpty(value);
}

function isObjectKind(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null;
}

/** Whether the object's content isn't in its keys, as in dates and files. */
function isKeyless(value: object) {
  return !Array.isArray(value) && !isPlainObject(value) && Object.keys(value).length === 0;
}

/** Whether two values are identical, or dates with the same type and text. */
function isSameValue(a: unknown, b: unknown) {
  if (Object.is(a, b)) return true;
  const tag = tagOf(a);
  return /Temporal|Date/.test(tag) && tag === tagOf(b) && JSON.stringify(a) === JSON.stringify(b);
}

function tagOf(value: unknown) {
  return Object.prototype.toString.call(value);
}
