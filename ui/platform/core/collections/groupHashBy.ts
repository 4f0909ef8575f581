type Key = string | number;
type Index<T> = Record<Key, Record<Key, T>>;

interface KeyGetters<T> {
  getGroupKey: (item: T) => Key;
  getHashKey: (item: T) => Key;
}

/** Groups items into a record by their group's key. Each group is a record of its items by key. */
export function groupHashBy<T>(
  items: readonly T[],
  { getGroupKey, getHashKey }: KeyGetters<T>,
): Index<T> {
  const groups = new Map<string, Record<Key, T>>();
  for (const item of items) {
    const key = String(getGroupKey(item));
    const group = groups.get(key) ?? {};
    group[getHashKey(item)] = item;
    groups.set(key, group);
  }
  return Object.fromEntries(groups);
}
