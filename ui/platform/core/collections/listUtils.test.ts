/*
 * Checks the list helpers on small inputs whose results can be worked out by hand. The table of
 * column orders sorts the same rows up and then down, so each case covers both directions. The
 * later tests look at edge cases: repeats, missing items, indexes out of range and names that
 * objects inherit.
 */
import { describe, expect, test } from 'vitest';
import { groupHashBy } from './groupHashBy';
import {
  chunk,
  containsExactlyInAnyOrder,
  denormalize,
  filterArrayByProperty,
  normalize,
  propertyComparator,
  range,
  shallowEqual,
  sortTableData,
  swap,
  unique,
} from './listUtils';

describe('order of a column', () => {
  const day = (text: string) => Temporal.PlainDate.from(text);
  const moment = (text: string) => Temporal.Instant.from(text).toZonedDateTimeISO('UTC');
  test.each([
    ['numbers below zero', [3, null, -5, 10], [null, -5, 3, 10]],
    ['texts', ['b', undefined, 'É', 'a', 'f'], [undefined, 'a', 'b', 'É', 'f']],
    ['dates', [new Date(5), new Date(1)], [new Date(1), new Date(5)]],
    [
      'calendar days',
      [day('2024-10-01'), null, day('2024-02-01')],
      [null, day('2024-02-01'), day('2024-10-01')],
    ],
    [
      'moments',
      [moment('2024-10-01T10:00Z'), moment('2024-10-01T09:00Z')],
      [moment('2024-10-01T09:00Z'), moment('2024-10-01T10:00Z')],
    ],
  ])('%s', (_, values, sorted) => {
    // The values are wrapped in rows because `sort` puts bare undefined items last without asking
    // the comparator.
    const rows = values.map((value) => ({ value }));
    const read = () => rows.map(({ value }) => String(value));
    expect(sortTableData(rows, [{ name: 'value' }])).toBe(rows);
    expect(read()).toEqual(sorted.map(String));
    sortTableData(rows, [{ name: 'value', isDescending: true }]);
    // A plain reversal is right only because no case holds two equal values; equal rows would keep
    // their order.
    expect(read()).toEqual(sorted.map(String).reverse());
  });

  test('nulls as the greatest come last, and first in descending order', () => {
    // With the last argument true, null against "a" gives 1 in ascending order and -1 in
    // descending order.
    const sort = (descending: boolean) =>
      ['b', null, 'a'].sort(propertyComparator((item) => item, descending, true));
    expect(sort(false)).toEqual(['a', 'b', null]);
    expect(sort(true)).toEqual([null, 'b', 'a']);
  });
});

test('lists are compared item by item', () => {
  const notNumbers = [Number.NaN];
  // The lists themselves are compared first. They are the same object, so the NaN inside, which
  // `===` finds unequal to itself, is never reached.
  expect(shallowEqual(notNumbers, notNumbers, (a, b) => a === b)).toBe(true);
  expect(shallowEqual([1, 2], [1, 2])).toBe(true);
  expect(shallowEqual([1, 2], [2, 1])).toBe(false);
  expect(containsExactlyInAnyOrder([1, 2], [2, 1])).toBe(true);
  // The sorted copies are [1, 2] and [1, 1], which differ at the second item.
  expect(containsExactlyInAnyOrder([1, 2], [1, 1])).toBe(false);
});

test('lists are cut, counted and turned around', () => {
  expect(chunk([1, 2, 3, 4, 5, 6, 7], 3)).toEqual([[1, 2, 3], [4, 5, 6], [7]]);
  expect(range(5, 2)).toEqual([5, 4, 3, 2]);
  expect(range(3, 3)).toEqual([3]);
  expect(unique([1, 2, 1, 3])).toEqual([1, 2, 3]);
  expect(swap(['a', 'b', 'c'], 0, 2)).toEqual(['c', 'b', 'a']);
  // Index 2 is outside a list of two, so nothing is exchanged.
  expect(swap(['a', 'b'], 1, 2)).toEqual(['a', 'b']);
});

test('a search passes over items without the property', () => {
  const items = [{ name: 'Ann' }, { name: undefined }, { name: 'Joanna' }];
  expect(filterArrayByProperty(items, 'name', 'ann')).toEqual([items[0], items[2]]);
  // Every text contains the empty text, but an undefined name is ruled out before the search.
  expect(filterArrayByProperty(items, 'name', '')).toEqual([items[0], items[2]]);
});

test('a list becomes an index by key, and back', () => {
  const items = [{ id: 7 }, { id: 3 }];
  const { byId, results } = normalize(items, 'id');
  expect(results).toEqual([7, 3]);
  expect(denormalize(results, byId)).toEqual(items);
  expect(denormalize([99, 3], byId)).toEqual([undefined, { id: 3 }]);
  // Only the length is checked: without ids the record's own order counts, and whole-number keys
  // are listed ascending, 3 before 7.
  expect(denormalize(undefined, byId)).toHaveLength(2);
  expect(normalize(null, 'id')).toEqual({ byId: {}, results: [] });
});

test('items are grouped under any name', () => {
  // "constructor" is a name that plain objects inherit, so looking it up in one would find a
  // function instead of no group. Both ids are 1, which must not clash across groups.
  const items = [
    { team: 'constructor', id: 1 },
    { team: 'sales', id: 1 },
  ];
  const groups = groupHashBy(items, { getGroupKey: (i) => i.team, getHashKey: (i) => i.id });
  expect(groups).toEqual({ constructor: { 1: items[0] }, sales: { 1: items[1] } });
});
