/*
 * Checks the copies that the path functions return: what is shared with the old record, what is
 * made and what stays untouched.
 */
import { expect, test, vi } from 'vitest';
import { appendAtPath, mergeAtPath, setAtPath } from './recordPaths';

test('only the records on the path are new', () => {
  const record = { a: { b: 1, c: [1] }, d: {} };
  const next = setAtPath(record, 'a.b', 2);
  expect(next).toEqual({ a: { b: 2, c: [1] }, d: {} });
  expect(next.a).not.toBe(record.a);
  expect(next.a.c).toBe(record.a.c);
  expect(next.d).toBe(record.d);
  expect(record.a.b).toBe(1);

  const update = vi.fn();
  setAtPath(record, 'a.b', 2, update);
  // The mock returns undefined, so only its arguments matter here: the new value, then the old
  // one.
  expect(update).toHaveBeenCalledWith(2, 1);
});

test('what is missing on the way is made', () => {
  expect(setAtPath({}, 'x.y.z', 1)).toEqual({ x: { y: { z: 1 } } });
  // A null on the way isn't a record, so a new one takes its place.
  expect(setAtPath({ x: null }, 'x.y', 1)).toEqual({ x: { y: 1 } });
  expect(mergeAtPath({}, 'x.y', { a: 1 })).toEqual({ x: { y: { a: 1 } } });
  expect(mergeAtPath({ x: { a: 1, b: 1 } }, 'x', { a: 2 })).toEqual({ x: { a: 2, b: 1 } });
  expect(appendAtPath({}, 'x.list', [1])).toEqual({ x: { list: [1] } });
  expect(appendAtPath({ list: [1] }, 'list', [2])).toEqual({ list: [1, 2] });
});

test('a path reaches nothing that all records share', () => {
  const next = setAtPath({}, '__proto__.polluted', true);
  // A computed `__proto__` key makes an ordinary field of the copy and leaves its prototype alone.
  expect(Object.hasOwn(next, '__proto__')).toBe(true);
  expect('polluted' in {}).toBe(false);
});
