/*
 * Pins down the edge cases of comparing, merging and reading nested records. Dates and files get
 * special attention because their content isn't in their keys, so a comparison by keys alone would
 * find any two of them equal.
 */
import { expect, test } from 'vitest';
import { deepEqual, deepMerge, getByPath, isEmpty, isEmptyValue } from './objectUtils';

const day = (text: string) => Temporal.PlainDate.from(text);

// `{ a: undefined }` and `{ b: 1 }` have one key each, so only the check for the key itself tells
// them apart. Dates are equal by type and text, files only by identity.
test.each<[unknown, unknown, boolean]>([
  [['a', { b: 1 }], ['a', { b: 1 }], true],
  [['a', 'b'], { 0: 'a', 1: 'b' }, false],
  [{ a: Number.NaN }, { a: Number.NaN }, true],
  [{ a: undefined }, { b: 1 }, false],
  [{ a: 1 }, { a: 1, b: undefined }, false],
  [{ a: null }, { a: {} }, false],
  [{ on: day('2025-03-01') }, { on: day('2025-03-01') }, true],
  [{ on: day('2025-03-01') }, { on: day('2025-03-02') }, false],
  [day('2025-03-01'), Temporal.PlainDateTime.from('2025-03-01'), false],
  [day('2025-03-01'), {}, false],
  [new Date(1), new Date(2), false],
  [new File(['a'], 'a.txt'), new File(['b'], 'b.txt'), false],
])('deepEqual of %o and %o is %s', (a, b, equal) => {
  expect(deepEqual(a, b)).toBe(equal);
  // The keys come from the first argument, so the swapped order must give the same answer.
  expect(deepEqual(b, a)).toBe(equal);
});

test('deepEqual compares what lies below its depth as whole values', () => {
  // At depth 1 the fields are no longer opened: `shared` passes because it is the same object, and
  // the dates pass by their text. Two separate `{}` fail below.
  const shared = {};
  expect(
    deepEqual(
      { a: shared, on: day('2025-03-01') },
      { a: shared, on: day('2025-03-01') },
      { depth: 1 },
    ),
  ).toBe(true);
  expect(deepEqual({ a: {} }, { a: {} }, { depth: 1 })).toBe(false);
  expect(deepEqual({ a: '1' }, { a: 1 }, { isEqual: (a, b) => String(a) === String(b) })).toBe(
    true,
  );
});

test('empty are null, nothing and what has no entries', () => {
  expect([undefined, null, {}, []].map(isEmpty)).toEqual([true, true, true, true]);
  expect([0, '', false, [0], day('2025-03-01')].map(isEmpty)).toEqual([
    false,
    false,
    false,
    false,
    false,
  ]);
  // Unlike `isEmpty`, this also counts an empty text, but not a space.
  expect([undefined, null, '', [], {}].every(isEmptyValue)).toBe(true);
  expect([0, false, ' ', day('2025-03-01')].some(isEmptyValue)).toBe(false);
});

test('deepMerge changes the target alone', () => {
  const target = {};
  const first = { a: true, c: { d: 1, e: 2 } };
  const merged = deepMerge(target, first, { a: false, c: { d: 3 } });
  expect(merged).toBe(target);
  expect(merged).toEqual({ a: false, c: { d: 3, e: 2 } });
  expect(first).toEqual({ a: true, c: { d: 1, e: 2 } });
  // `JSON.parse` creates an own `__proto__` key, which an object literal would not. Merging into
  // it would add `polluted` to the prototype that all plain objects share.
  deepMerge({}, JSON.parse('{"__proto__": {"polluted": true}}'));
  expect({}).not.toHaveProperty('polluted');
});

test('getByPath stops where there is nothing to go into', () => {
  const record = { a: null, list: [{ name: 'x' }] };
  // The step `a` gives null, which has no `b`, so the fallback 5 applies. The path `a` alone ends
  // at null, which is kept.
  expect(getByPath(record, 'a.b', 5)).toBe(5);
  expect(getByPath(record, 'a', 5)).toBe(null);
  expect(getByPath(record, 'list.0.name')).toBe('x');
  expect(getByPath(record, 'list.1.name')).toBe(undefined);
});
