import { isObject } from '../../../runtime/objects/objectUtils';

type EntryFilter = (key: string, value: unknown) => boolean;

/** Only what is there counts. */
export const DEFAULT_ENTRY_FILTERS: readonly EntryFilter[] = [
  (_, value) => value !== undefined && !(Array.isArray(value) && value.length === 0),
];

interface Options {
  /** Records inside the two are compared, too, not just told apart. */
  oneLevelDeep?: boolean;
  objectEntryFilters?: readonly EntryFilter[];
}

/** Whether two records hold the same values, as far as the entries count. */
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
