import { isObject } from '../../../runtime/objects/objectUtils';

type EntryFilter = (key: string, value: unknown) => boolean;

/** By default, comparing two objects ignores entries that are `undefined` or an empty list. */
export const DEFAULT_ENTRY_FILTERS: readonly EntryFilter[] = [
  (_, value) => value !== undefined && !(Array.isArray(value) && value.length === 0),
];

interface Options {
  /** Whether nested objects are compared by their entries, not only by identity. */
  oneLevelDeep?: boolean;
  objectEntryFilters?: readonly EntryFilter[];
}

/** Whether two objects have the same values, apart from entries that `objectEntryFilters` exclude. */
export function shallowEqualObjects(
  a: unknown,
  b: unknown,
  { oneLevelDeep = false, objectEntryFilters = DEFAULT_ENTRY_FILTERS }: Options = {},
): boolean {
  if (a === b) return true;
  if (!isObject(a) || !isObject(b)) return false;
  const list = (record: Record<string, unknown>) =>
    Object.entries(record).filter(([key, value]) =>
      objectEntryFilters.every((isCounted) => isCounted(key, value)),
    );
  const entries = list(a);
  const others = new Map(list(b));
  return (
    entries.length === others.size &&
    entries.every(([key, value]) => {
      const other = others.get(key);
      return value === other || (oneLevelDeep && shallowEqualObjects(value, other));
    })
  );
}
