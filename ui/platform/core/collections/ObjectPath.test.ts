/*
 * Checks cached values, the reading of nested fields, and that writing by path stays within the
 * given record.
 */
import { expect, test, vi } from 'vitest';
import { ObjectPath } from './ObjectPath';

test('an instance caches what a factory gives, a zero too', () => {
  const cache = new ObjectPath();
  const factory = vi.fn(() => 0);
  expect(cache.computeIfAbsent('12.timeZones', factory)).toBe(0);
  // The 0 is stored inside an entry object, so it isn't taken for a missing value.
  expect(cache.computeIfAbsent('12.timeZones', factory)).toBe(0);
  expect(factory).toHaveBeenCalledOnce();
  // The methods defined on the instance are not enumerable, so only the cached key shows.
  expect(Object.keys(cache)).toEqual(['12']);
  cache.clear('12.timeZones');
  expect(cache.has('12.timeZones')).toBe(false);
});

test('what is read of a record', () => {
  const record = { a: { zero: 0, text: 'x', none: null } };
  expect(ObjectPath.get(record, 'a.text', 'other')).toBe('x');
  expect(ObjectPath.get(record, 'a.zero', 5)).toBe(5);
  expect(ObjectPath.get(null, 'a', 5)).toBe(5);
  // The walk stops at the null and returns it, and null counts as a value.
  expect(ObjectPath.has(record, 'a.none.deeper')).toBe(true);
  expect(ObjectPath.has(record, 'a.missing')).toBe(false);
});

test('a path from outside does not reach what all records share', () => {
  ObjectPath.set({}, 'constructor.prototype.isAdmin', true);
  ObjectPath.set({}, '__proto__.isAdmin', true);
  expect('isAdmin' in {}).toBe(false);
});
