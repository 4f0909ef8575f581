/*
 * Checks the rules for expanding days and for placing spanning cells as plain functions, without
 * rendering a table. The expand tests pass the state from one call to the next, as a caller would,
 * and cover unchanged, emptied, duplicate and unknown days.
 */
import { expect, test } from 'vitest';
import { areAllOpen, countAllEntries, followEntries, turnAll } from './expandRules';
import { layOutSpans } from './layOutSpans';
import type { TimesheetColumn } from './TimesheetColumn';

const makeEntries = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));
const DAYS = [
  { id: 1, entries: makeEntries(2) },
  { id: 2, entries: makeEntries(1) },
  { id: 3, entries: makeEntries(1), canExpandDay: false },
];

test('a day opens when its entries change, and closes when it loses them', () => {
  const state = { expanded: { 1: false, 2: true, 3: false }, counts: countAllEntries(DAYS) };
  // Compares by identity: without a change, the same object must come back, so that storing it
  // causes no further rendering.
  expect(followEntries(state, DAYS, false)).toBe(state);
  const changed = [
    { ...DAYS[0], id: 1, entries: makeEntries(3) },
    { id: 2, entries: [] },
  ];
  const { expanded, counts } = followEntries(state, changed, false);
  // Day 3 is missing from the new days, so its count is dropped while its expanded state is kept.
  expect([expanded, counts]).toEqual([
    { 1: true, 2: false, 3: false },
    { 1: 3, 2: 0 },
  ]);
  // Two days share id 1, with 3 and 5 entries. The last count, 5, is stored for both, so a second
  // call finds nothing changed.
  const twins = [...changed, { id: 1, entries: makeEntries(5) }];
  const settled = followEntries(state, twins, false);
  expect(followEntries(settled, twins, false)).toBe(settled);
  // On phones, an expanded day stays expanded.
  expect(followEntries(state, changed, true).expanded).toEqual({ 1: true, 2: true, 3: false });
});

test('all days open but those that cannot, and they count as open', () => {
  // No day has id 9, and an unknown day counts as one that can be expanded.
  const state = { expanded: { 1: false, 2: true, 3: false, 9: false }, counts: {} };
  expect(areAllOpen(state, DAYS)).toBe(false);
  const opened = turnAll(state, DAYS, true);
  expect(opened.expanded).toEqual({ 1: true, 2: true, 3: false, 9: true });
  expect(areAllOpen(opened, DAYS)).toBe(true);
});

test('cells go over several entries, and over several columns in exceptions', () => {
  const columns: TimesheetColumn[] = [
    { name: 'shift', rowSpan: () => [{ span: 2 }, { span: 5 }] },
    { name: 'from' },
    { name: 'to', colSpan: () => [{ span: 2 }] },
    { name: 'hours' },
  ];
  const items = [{ id: 1 }, { id: 2 }, { id: 'exception_1' }, { id: 4 }];
  const rows = layOutSpans(columns, items).map((row) =>
    row.map(({ column, rowSpan, colSpan }) =>
      [column.name, rowSpan && `${rowSpan} rows`, colSpan && `${colSpan} columns`]
        .filter(Boolean)
        .join(' '),
    ),
  );
  // The second `shift` cell asks for 5 rows but begins in the third of 4, so it is cut to 2.
  // `hours` is absent from the exception's row because `to` covers it.
  expect(rows).toEqual([
    ['shift 2 rows', 'from', 'to', 'hours'],
    ['from', 'to', 'hours'],
    ['shift 2 rows', 'from', 'to 2 columns'],
    ['from', 'to', 'hours'],
  ]);
});
