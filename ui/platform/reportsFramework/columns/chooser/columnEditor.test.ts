/*
 * Checks the rules of the columns editor without rendering it. The handlers take a state and
 * return the next one, so the tests pass `state` from call to call, and `names` and `pins` turn
 * its lists into short strings to compare. Toggles and the date format are global settings that
 * decide how columns are pinned and sorted, so a test sets them before it creates its state.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import { findMove } from './blockMoves';
import {
  createState,
  extractDataToSave,
  handleAdd,
  handleAvailableFilterChange,
  handleChangeCustomColumns,
  handleOrderChange,
  handleRemove,
  handleSelectAvailable,
  handleSelectSelected,
  handleToggleFreeze,
  listCustomColumns,
} from './ColumnSettingsEditorContainerFacade';
import { createItem, getShownLabel, type Items, isPinned } from './columnEditorItems';

/**
 * Replaces the whole list of toggles, so a call without arguments switches them all off.
 */
const setToggles = (...toggles: string[]) => User.set({ company: { toggles } });
beforeEach(() => setToggles('REPORTS_UI_MODERNIZATION', 'REPORTS_UI_MODERNIZATION_R102'));
afterEach(() => User.set({ company: undefined }));

const field = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  name,
  label: name,
  data_type: 'varchar',
  ...more,
});
/**
 * The width is there to show that unpinning removes only the pin and not the rest of the format.
 */
const pinned = (order: number): ReportColumnFormat => ({
  width: '200',
  freeze: { side: 'LEFT', order },
});
/**
 * Without a label, the editor derives one from the column's name.
 */
const custom = (label?: string): ReportColumnFormat => ({
  label,
  width: '90',
  custom_column: { expression: '1', data_type: 'double' },
});

/** A report with columns of the given formats. The columns "b", "B" and "a" can be added. */
function create(formats: Record<string, ReportColumnFormat | undefined>) {
  // Objects keep the order in which such keys were written, so the order of `formats` is the order
  // of the columns in the report.
  const names = Object.keys(formats);
  const others = [field('b'), field('B'), field('a', { label: 'a  day' })];
  // Custom columns and "Gone" get no field, as if the service didn't describe them.
  const known = names.filter((name) => !formats[name]?.custom_column && name !== 'Gone');
  return createState({
    allFieldsMap: Object.fromEntries(
      [...others, ...known.map((name) => field(name))].map((column) => [column.name, column]),
    ),
    selectedFieldsNames: names,
    selectedFieldsFormatsMap: new Map(
      Object.entries(formats).flatMap(([name, format]) => (format ? [[name, format]] : [])),
    ),
  });
}

const names = (items: Items) => items.map(({ name }) => name).join(' ');
/** The columns' names, such as "X0 Y1 Z". Pinned columns have their position among the pinned ones. */
const pins = (items: Items) =>
  items.map((item) => item.name + (isPinned(item) ? item.format?.freeze?.order : '')).join(' ');
/**
 * The result has the order of the list, not that of `wanted`.
 */
const pick = (items: Items, ...wanted: string[]) =>
  items.filter(({ name }) => wanted.includes(name));

test('what the report shows stands beside what it could show, and nothing is lost', () => {
  // One column of each kind: a known one without a format, one that the service no longer
  // describes, and a custom one without a label.
  const state = create({ X: undefined, Gone: { width: '80' }, CustomColumn4: custom() });
  // Capitals sort before small letters, so "B" comes before "a day" and "b".
  expect(names(state.available)).toBe('B a b');
  expect(state.available[1]?.label).toBe('a day');
  // "Gone" isn't listed. The number in a custom column's name counts from 0 and the one in its
  // label from 1, so "CustomColumn4" is shown as "Custom column 5".
  expect(state.selected.map(({ label }) => label)).toEqual(['X', 'Custom column 5']);
  // Though the editor doesn't list "Gone", saving keeps its name and format, and puts it first. X
  // has no format and therefore no entry in the map.
  expect(extractDataToSave(state)).toEqual({
    selectedFieldsNames: ['Gone', 'X', 'CustomColumn4'],
    selectedFieldsFormatsMap: {
      Gone: { name: 'Gone', format: { width: '80' } },
      CustomColumn4: { name: 'CustomColumn4', format: custom() },
    },
  });
  // The service may send null for unknown values.
  const unknown = createItem('X', { ...field('X'), label: null, hideable: null } as never);
  expect(unknown).toMatchObject({ label: '', hideable: true, selectable: true });
});

test('dates in labels sort by time, and a column that comes several times says so', () => {
  // Set before `createState`, which sorts the available columns, and reset before the checks,
  // since a failing check would end the test with the format still set.
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  const labels = ['Pay 02/01/2026', 'Pay 01/05/2027', 'Pay 03/01/2026'];
  const state = createState({
    allFieldsMap: Object.fromEntries(
      [...labels, 'Hours'].map((label) => [label, field(label, { repeatable: label === 'Hours' })]),
    ),
    repeatedLabels: { Hours: ['Hours 11/30/2026', 'Hours 12/07/2026'] },
    selectedFieldsNames: ['Hours'],
    selectedFieldsFormatsMap: new Map(),
  });
  Config.set({ dateFormat: undefined });
  // Sorted as text, "Pay 01/05/2027" would come first; by time it is the last.
  expect(state.available.map(getShownLabel)).toEqual([labels[0], labels[2], labels[1]]);
  // Both repeated labels begin with "Hours" and differ in the second word, so only the first one
  // is shown, with the count.
  expect(state.selected.map(getShownLabel)).toEqual(['Hours (2 columns)']);
});

test('pinned columns come first, numbered without a gap', () => {
  // The positions 0 and 3 have a gap, and creating the state closes it: Y becomes 1.
  let state = create({ X: pinned(0), Y: pinned(3), Z: undefined });
  // Added columns go to the end, behind the unpinned Z.
  state = handleAdd(state, pick(state.available, 'a', 'b'));
  expect(pins(state.selected)).toBe('X0 Y1 Z a b');
  // A newly pinned column goes behind the last pinned one, here from the end of the list to
  // position 2.
  state = handleToggleFreeze(state, 'b');
  expect(pins(state.selected)).toBe('X0 Y1 b2 Z a');
  state = handleToggleFreeze(state, 'Y');
  expect(pins(state.selected)).toBe('X0 b2 Y Z a');
  // With X gone, b moves up to position 0.
  state = handleRemove(state, pick(state.selected, 'X'));
  expect(pins(state.selected)).toBe('b0 Y Z a');
  // The removed column keeps its width, but isn't pinned any more.
  expect(pick(state.available, 'X')[0]).toMatchObject({ format: { width: '200' } });
  // "a" and "b" are in the report now, so only "B" and the removed X can be added.
  expect(pins(state.available)).toBe('B X');
});

test('only what is in sight is added or removed', () => {
  let state = create({ X: undefined });
  state = handleSelectAvailable(state, { names: ['a', 'b'], selected: true });
  // A search of spaces hides nothing, so both ticks stay.
  state = handleAvailableFilterChange(state, ' ');
  expect(names(state.available.filter(({ selected }) => selected))).toBe('a b');
  // Case and outer spaces are ignored, so "DAY " finds "a day". "b" is out of sight now and loses
  // its tick; otherwise it would be added unseen.
  state = handleAvailableFilterChange(state, 'DAY ');
  expect(names(state.available.filter(({ selected }) => selected))).toBe('a');
});

test('custom columns come back from their popup in their places, and are deleted for good', () => {
  let state = create({ CustomColumn0: custom('Net'), X: undefined, CustomColumn1: custom('Old') });
  // Positions count all columns, so X in between makes the second custom column's position 2.
  expect(listCustomColumns(state).map(({ name, position }) => [name, position])).toEqual([
    ['CustomColumn0', 0],
    ['CustomColumn1', 2],
  ]);
  // The format comes back without its width, to show that the column keeps the 90 it had.
  const { width: _, ...format } = custom('Gross');
  // The first column keeps its name and place. The second has no position and goes to the end, and
  // as an advanced one it gets a name numbered from `maxCustomColumnsPerReport` on, so
  // "CustomColumn1" becomes "CustomColumn10".
  state = handleChangeCustomColumns(state, {
    customColumns: [
      { name: 'CustomColumn0', position: 0, format },
      { name: 'CustomColumn1', format: custom('New') },
    ],
    modes: { CustomColumn0: 'BASIC', CustomColumn1: 'ADVANCED' },
    maxCustomColumnsPerReport: 10,
  });
  expect(state.selected.map(({ name, label }) => [name, label])).toEqual([
    ['CustomColumn0', 'Gross'],
    ['X', 'X'],
    ['CustomColumn10', 'New'],
  ]);
  expect(state.selected[0]?.format?.width).toBe('90');
  state = handleRemove(state, state.selected);
  // Of the three removed columns only X can be added again; the custom ones are deleted.
  expect([names(state.selected), names(state.available)]).toEqual(['', 'B X a b']);
});

// "CustomColumn10" would be the first name for an advanced column, but the report still uses it
// for the column that goes, so the new one becomes "CustomColumn11".
test('a new custom column doesn’t inherit what the report does with one that goes', () => {
  const state = handleChangeCustomColumns(create({ CustomColumn10: custom('Sorted') }), {
    customColumns: [{ name: 'CustomColumn0', format: custom('New') }],
    modes: { CustomColumn0: 'ADVANCED' },
    maxCustomColumnsPerReport: 10,
  });
  expect(names(state.selected)).toBe('CustomColumn11');
});

// Each row gives who pins, the columns with "0" after pinned ones, the ticked names, the search,
// and whether they can move up and down. In "A0 B0 C", B can pass A but not C, which isn't pinned.
// "B D" has a gap and so isn't a block. Any search but spaces prevents moves, since hidden
// neighbours would be passed unseen.
test.each([
  ['pins are chosen', 'A0 B0 C', 'C', '', false, false],
  ['pins are chosen', 'A0 B0 C', 'B', '', true, false],
  ['pins are chosen', 'A0 B0 C', 'A', '', false, true],
  ['pins are chosen', 'A B C D', 'B C', '', true, true],
  ['pins are chosen', 'A B C D', 'B D', '', false, false],
  ['pins are chosen', 'A B C D', 'B', 'b', false, false],
  ['pins are chosen', 'A B C D', 'B', ' ', true, true],
  ['pins are given', 'A0 B C D', 'A', '', false, false],
  ['pins are given', 'A0 B C D', 'B', '', false, true],
  ['pins are given', 'A0 B C D', 'C', '', true, true],
])('where %s, in "%s" "%s" moves up and down (search "%s"): %s, %s', (...facts) => {
  const [kind, columns, ticked, filter, isUp, isDown] = facts;
  if (kind === 'pins are given') setToggles();
  const isLeft = (column: string) => column.endsWith('0');
  // Each pinned column has both the service's side and a pinned format, so the same notation works
  // whoever pins. A and B share order 0 and must stay as listed.
  const fields = columns.split(' ').map((column) => ({
    ...field(column.charAt(0), { frozen_side: isLeft(column) ? 'LEFT' : '' }),
    format: isLeft(column) ? pinned(0) : {},
  }));
  let state = createState({
    allFieldsMap: Object.fromEntries(fields.map((column) => [column.name, column])),
    selectedFieldsNames: fields.map(({ name }) => name),
    selectedFieldsFormatsMap: new Map(fields.map(({ name, format }) => [name, format])),
  });
  state = handleSelectSelected(state, { names: ticked.split(' '), selected: true });
  const [up, down] = [
    findMove(state.selected, filter, -1),
    findMove(state.selected, filter, 1),
  ] as const;
  expect([Boolean(up), Boolean(down)]).toEqual([isUp, isDown]);
  if (ticked === 'B C' && up) {
    // The block from index 1 to 2 moves up by one, so A ends up behind it.
    expect(names(handleOrderChange(state, up).selected)).toBe('B C A D');
  }
});
