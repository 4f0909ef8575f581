/*
 * Pins down when a column filter counts as empty, applied, edited or changed, and what remains of
 * it when it is sent. Small filters from one helper run through the functions, often as tables of
 * input and result. Emptiness helps decide which filters apply and which status an edit gets, and
 * a pending status keeps a filter from applying or reloading rows.
 */
import { expect, test } from 'vitest';
import type { ReportColumnFilter } from '../reportRecords';
import {
  areFiltersChanged,
  getEditedFilterStatus,
  getFilterEditState,
  getFilterKey,
  getFilterStatus,
  hasAppliedFilters,
  isAppliedFilter,
  isDefaultFilter,
  isEmptyFilter,
  stripFilterEditState,
  toAppliedFilters,
} from './reportFilterUtils';
import { shallowEqualObjects } from './shallowEqualObjects';

/**
 * Omitted arguments leave their property out altogether, because some functions tell a missing
 * list of values from an empty one.
 */
const filter = (name?: string, values?: string[], more: object = {}): ReportColumnFilter => ({
  field_name: 'A',
  ...(name !== undefined && { operator: { name } }),
  ...(values && { values }),
  ...more,
});
/**
 * One object for both sides of a comparison: operators and value lists inside a filter are
 * compared by identity, so two separate filters with the same value count as changed.
 */
const ONE = filter('=', ['1']);
const [NEW, MODIFIED] = [{ status: 1 }, { status: 2 }];

// A filter whose operator needs a value is empty until an entry has content: '0' counts, ''
// doesn't. Operator names are case-sensitive, so 'In' works without a value but 'in' waits for
// one.
test.each<[ReportColumnFilter | undefined, boolean]>([
  [undefined, true],
  [filter(), true],
  [filter('All'), true],
  [filter('='), true],
  [filter('=', ['']), true],
  [filter('=', ['0']), false],
  [filter('Yes'), false],
  [filter('In'), false],
  [filter('in'), true],
  [{ field_name: 'A', operator: 'is null' }, false],
])('%j is empty: %s', (given, expected) => {
  expect(isEmptyFilter(given)).toBe(expected);
});

test('filters apply when they have values, or once an edit is taken over', () => {
  const filters = {
    A: filter('=', ['1'], { later: 1 }),
    B: filter('=', ['1'], NEW),
    C: filter('=', [], MODIFIED),
    Hours_1: { field_name: 'Hours', operator: 'Yes', index: 1 },
  };
  // B has a value but is still NEW, while C applies without one because MODIFIED alone suffices.
  expect(Object.values(filters).map(isAppliedFilter)).toEqual([true, false, true, true]);
  expect(toAppliedFilters(filters)).toEqual({
    A: { field_name: 'A', operator: { name: '=' }, values: ['1'] },
    C: { field_name: 'A', operator: { name: '=' }, values: [] },
    Hours_1: { field_name: 'Hours', operator: { name: 'Yes' }, values: undefined, index: 1 },
  });
  expect(hasAppliedFilters({ B: filters.B })).toBe(false);
});

test('each part of a column that repeats has a filter of its own', () => {
  const parts = [undefined, 0, 1].map((index) => getFilterKey({ field_name: 'Hours', index }));
  expect(parts).toEqual(['Hours', 'Hours_0', 'Hours_1']);
});

test('a filter as its column has it from the start is no change', () => {
  const operators = [
    { name: '=', description: '' },
    { name: 'like', description: '', is_default: true },
  ];
  const column = { filter: { operators } };
  const isDefault = (filterObj: ReportColumnFilter) => isDefaultFilter({ column, filterObj });
  expect(isDefault(filter('like', ['']))).toBe(true);
  // Empty, but its operator isn't the column's default, which is 'like' although '=' comes first.
  expect(isDefault(filter('=', []))).toBe(false);
  expect(isDefault(filter('like', ['a']))).toBe(false);
  expect(getFilterEditState(undefined, column)).toMatchObject({
    filterValue: { values: [], rawValues: [] },
    appliedOperator: { name: 'like' },
  });
  expect(getFilterEditState(filter('between', ['1', '2']), column)).toMatchObject({
    filterValue: { values: ['1', '2'], rawValues: [] },
    appliedOperator: { name: 'between' },
  });
  const stored: ReportColumnFilter = JSON.parse('{"values": null, "rawValues": null}');
  expect(getFilterEditState(stored, column).filterValue).toEqual({ values: [], rawValues: [] });
});

test('an edit is marked until it applies', () => {
  const typed = filter('=', [], { rawValues: ['x'] });
  const wrong = filter('=', ['1'], { rawValuesErrors: ['No.'] });
  const edits = [wrong, typed, filter('=', []), filter('=', ['1'])];
  // An error outranks the valid value, typed text without a value is unfinished, and an edit with
  // neither has no status.
  expect(edits.map(getEditedFilterStatus)).toEqual([1, 1, undefined, 2]);
  const newFilter = filter('=', ['1']);
  expect(getFilterStatus({ newFilter })).toBe(1);
  expect(getFilterStatus({ newFilter, filter: newFilter })).toBe(2);
  expect(getFilterStatus({ newFilter, filter: filter('=', ['2'], NEW) })).toBe(1);
  // With loading prevented, the new filter itself is judged: '=' with '1' is complete, hence 2
  // even without an earlier filter.
  expect(getFilterStatus({ newFilter, isLoadingPrevented: true })).toBe(2);
});

// Raw values count as an edit even without a status. An edited single blank becomes an empty list,
// but an unedited one stays. Operators without a value lose theirs either way.
test.each<[string, ReportColumnFilter, ReportColumnFilter]>([
  [
    'no value',
    filter('Yes', [''], { ...MODIFIED, index: 2 }),
    filter('Yes', undefined, { index: 2 }),
  ],
  ['stored values', filter('Yes', ['']), filter('Yes')],
  ['a blank', filter('=', [''], MODIFIED), filter('=', [])],
  ['a typed value', filter('=', ['1'], { rawValues: ['1'] }), filter('=', ['1'])],
  ['nobody’s edit', filter('=', [''], { later: 1 }), filter('=', [''], { later: 1 })],
])('a filter with %s is sent without its editing', (_, edited, sent) => {
  expect(stripFilterEditState(edited)).toEqual(sent);
});

// The first matching rule decides: a pending status prevents a reload, then another operator with
// an emptied list forces one, then a vanished filter without values prevents one, even when B
// gains a value. Only after that are the filters compared, and blank ones don't count.
test.each<
  [string, Record<string, ReportColumnFilter>, Record<string, ReportColumnFilter>, boolean]
>([
  ['a value', { A: filter('=', ['1']) }, { A: filter('=', ['2']) }, true],
  ['an edit', { A: filter('=', ['1']) }, { A: filter('=', ['2'], MODIFIED) }, false],
  ['a cleared operator', { A: filter('=') }, { A: filter('like', []) }, true],
  ['a lost empty one', { A: filter('=') }, { B: filter('=', ['1']) }, false],
  ['a blank', { A: ONE }, { A: ONE, B: filter('=', ['']) }, false],
  ['a lost one', { A: filter('=', ['1']) }, {}, true],
  ['nothing', {}, { B: filter('=', ['']) }, false],
])('%s asks for other rows or not', (_, previous, next, expected) => {
  expect(areFiltersChanged(previous, next)).toBe(expected);
});

test('records are compared by what is there', () => {
  expect(shallowEqualObjects({ a: 1, b: undefined }, { a: 1 })).toBe(true);
  expect(shallowEqualObjects({ a: [] }, {})).toBe(true);
  expect(shallowEqualObjects([1], [1])).toBe(false);
  const twins = [{ a: { x: 1 } }, { a: { x: 1 } }] as const;
  expect(shallowEqualObjects(...twins)).toBe(false);
  expect(shallowEqualObjects(...twins, { oneLevelDeep: true })).toBe(true);
});
