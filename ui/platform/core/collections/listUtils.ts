import { isDefined, isPlainObject } from '../../runtime/objects/objectUtils';
import { compareIgnoringCase } from '../text/compareTexts';
import { containsIgnoreCase } from '../text/stringUtils';
import { propertyComparator } from './propertyComparator';

export { propertyComparator };

type Key = string | number;
type Equality = (a: unknown, b: unknown) => boolean;

interface NormalizedList<T> {
  byId: Record<Key, T>;
  results: Key[];
}

interface SortingItem {
  name: string;
  isDescending?: boolean;
}

export function findInArrayByAttr<T>(list: readonly T[], name: keyof T, value: unknown) {
  return list.find((item) => item[name] === value);
}

/** The values of a record, or those of the given keys in their order; a missing one leaves a gap. */
export function mapObjectToArray<T>(record: Record<Key, T> | null | undefined): T[];
export function mapObjectToArray<T>(
  record: Record<Key, T> | null | undefined,
  keys?: readonly Key[],
): (T | undefined)[];
export function mapObjectToArray<T>(
  record: Record<Key, T> | null | undefined,
  keys?: readonly Key[],
) {
  if (!isPlainObject(record)) return [];
  const values = record as Record<Key, T>;
  if (!keys) return Object.values(values);
  return keys.map((key) => (Object.hasOwn(values, key) ? values[key] : undefined));
}

/** The items by the value of their field `name`. Without `name`, each item is stored under itself. */
export function keyBy<T>(list: readonly T[], name?: keyof T): Record<Key, T> {
  return Object.fromEntries(list.map((item) => [name === undefined ? item : item[name], item]));
}

/** Whether two values are equal, or two lists item by item. */
export function shallowEqual(a: unknown, b: unknown, isEqual: Equality = Object.is) {
  if (isEqual(a, b)) return true;
  if (!Array.isArray(a) || !Array.isArray(b) || a.length !== b.length) return false;
  return a.every((item, i) => isEqual(item, b[i]));
}

export function containsExactlyInAnyOrder(a: unknown, b: unknown, isEqual: Equality = Object.is) {
  const sort = (value: unknown) => (Array.isArray(value) ? [...value].sort() : value);
  return isEqual(a, b) || shallowEqual(sort(a), sort(b), isEqual);
}

export function areArraysEqualByValue(
  a: readonly unknown[] | null | undefined,
  b: readonly unknown[] | null | undefined,
) {
  if (a === b) return true;
  if (!a || !b || a.length !== b.length) return false;
  return a.every((item, i) => item === b[i]);
}

/** Sorts the rows in place, by the column that comes first in `sorting`. */
export function sortTableData<T extends object>(rows: T[], sorting?: readonly SortingItem[]) {
  const first = sorting?.[0];
  if (!first) return rows;
  const getValue = (row: T) => row[first.name as keyof T];
  return rows.sort(propertyComparator(getValue, first.isDescending));
}

/** A copy, sorted by the property's text whatever its case; items without it come first. */
export function sortByProperty<T>(list: readonly T[], name: keyof T) {
  const getText = (item: T) => String(item[name] ?? '');
  return list.toSorted((a, b) => compareIgnoringCase(getText(a), getText(b)));
}

export function filterArrayByProperty<T>(list: readonly T[], name: keyof T, searchText: string) {
  return list.filter((item) => {
    const value = item[name];
    return isDefined(value) && containsIgnoreCase(String(value), searchText);
  });
}

/** The list without repeats; the first item of each key stays. */
export function unique<T>(list: readonly T[], getKey: (item: T) => unknown = (item) => item) {
  const keys = new Set<unknown>();
  return list.filter((item) => {
    const key = getKey(item);
    return !keys.has(key) && keys.add(key);
  });
}

export function chunk<T>(list: readonly T[], size: number) {
  const chunks: T[][] = [];
  for (let i = 0; size >= 1 && i < list.length; i += size) chunks.push(list.slice(i, i + size));
  return chunks;
}

/** A copy with two items exchanged. */
export function swap<T>(list: readonly T[], i: number, j: number) {
  const copy = [...list];
  if (i in list && j in list) [copy[i], copy[j]] = [list[j] as T, list[i] as T];
  return copy;
}

/** The whole numbers from `from` to `to`, both included, counting up or down. */
export function range(from: number, to: number) {
  const step = from > to ? -1 : 1;
  return Array.from({ length: Math.abs(to - from) + 1 }, (_, i) => from + i * step);
}

/** Splits a list into a record of its items by key, and a list of the keys. */
export function normalize<T>(
  list: readonly T[] | null | undefined,
  name: keyof T,
): NormalizedList<T> {
  if (!Array.isArray(list)) return { byId: {}, results: [] };
  return { byId: keyBy<T>(list, name), results: list.map((item) => item[name]) };
}

/** The items with the given ids, a gap for each that isn't there; without ids, all of them. */
export function denormalize<T>(
  ids: readonly Key[] | null | undefined,
  byId: Record<Key, T> | null | undefined,
) {
  return mapObjectToArray(byId, Array.isArray(ids) ? ids : undefined);
}
