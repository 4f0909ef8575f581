/*
 * Applies column changes to a view from `loadView` and checks the whole state that comes back, not
 * only the columns: fields, sorting, groups, filters and paging have to follow. Results are often
 * passed on as the next state, and some are turned into the settings sent for saving or running.
 * The view has a field `Gone` without a column, and a column `Hours` with the parts `Hours_0` and
 * `Hours_1`; several expected values rest on these.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../ReportState';
import { createView, loadView } from '../views/fakeView';
import { settingsForExecution } from '../views/sentSettings';
import { settingsForSaving } from '../views/viewWrites';
import {
  groupBy,
  toggleFreezeColumn,
  updateColumnSettings,
  updateCustomColumns,
  updateFields,
} from './columnChanges';

afterEach(() => vi.restoreAllMocks());

const names = ({ columns }: ReportState) => columns.map(({ name }) => name);
/**
 * `updateFields` takes the full new selection, so this passes all remaining fields, `Gone`
 * included.
 */
const hide = (state: ReportState, hidden: string) =>
  updateFields(state, { selectedFieldsNames: state.fields.filter((name) => name !== hidden) });

test('columns that are hidden take along what sorts, filters and groups by them', () => {
  const state = loadView(createView(), {
    paging: { pageNumber: 3, rowsOnPage: 20 },
    filterEdits: { Name: { field_name: 'Name', rawValues: ['An'] } },
  });
  expect(names(state)).toEqual(['Name', 'Hours', 'Boxes']);
  const next = hide(hide(state, 'Name'), 'Boxes');
  expect(next).toMatchObject({ fields: ['Gone', 'Hours'], sorting: [], groups: [] });
  // The state was on page 3: a new selection goes back to the first page.
  expect(next.paging?.pageNumber).toBe(1);
  // Filters on the parts survive because `Hours` is still selected, while the unapplied edit for
  // `Name` goes with its column.
  expect([Object.keys(next.filters), next.filterEdits]).toEqual([['Hours_0', 'Hours_1'], {}]);
  expect(next.columns).toEqual([state.columns[1]]);
  expect(settingsForSaving(next, { name: 'A' }).settings.fields).toEqual(['Gone', 'Hours']);
  // Selecting the same columns again preserves the lists, so the table isn't rendered again.
  const same = updateFields(next, { selectedFieldsNames: ['Gone', 'Hours'] });
  expect([same.columns, same.fields]).toEqual([next.columns, next.fields]);
  // `toEqual` also accepts a copy, so identity is checked separately.
  expect([same.columns === next.columns, same.fields === next.fields]).toEqual([true, true]);
});

test('a column can be added while another goes', () => {
  const field: ServerColumn = { name: 'New', label: 'New', data_type: 'int' };
  const state = hide(loadView(), 'Name');
  // `Boxes` still has a column and isn't chosen, so it goes, unlike `Gone`, which isn't chosen
  // either.
  const change = { selectedFieldsNames: ['Hours', 'New'], show_actions_menu: true };
  // The view has no column `New` yet, so its definition has to come along as an available field.
  const next = updateFields(state, change, { fields: { New: field } });
  expect(names(next)).toEqual(['Hours', 'New']);
  expect(next.show_actions_menu).toBe(true);
  // `Gone` stays: the report no longer has this column, so the user can't have deselected it.
  expect(next.fields).toEqual(['Gone', 'Hours', 'New']);
});

test('pinned columns come first, and are set free before rows are grouped by them', () => {
  const pinned = toggleFreezeColumn(loadView(), { name: 'Boxes' });
  expect(pinned.fields).toEqual(['Boxes', 'Name', 'Gone', 'Hours']);
  expect(pinned.columns[0]?.format?.freeze).toEqual({ side: 'LEFT', order: 1 });
  const isPinned = ({ columns }: ReportState) => Boolean(columns[0]?.format?.freeze);
  expect(isPinned(toggleFreezeColumn(pinned, { name: 'Boxes' }))).toBe(false);

  // A function, since `groupBy` reads the toggle at each call: the same grouping keeps the pin
  // before the mock and removes it after.
  const group = () => groupBy(pinned, pinned.columns.slice(0, 1));
  expect(isPinned(group())).toBe(true);
  vi.spyOn(User, 'isToggleEnabled').mockReturnValue(true);
  expect(isPinned(group())).toBe(false);
  expect(group().groups).toMatchObject([{ name: 'Name' }, { name: 'Boxes', level: 1 }]);
});

test('a column, its part, or the column of the groups is changed alone', () => {
  const state = loadView();
  const groups = { name: 'groupsColumn' };
  const wide = updateColumnSettings(state, groups, { width: 250 }, ['width']);
  // Nothing but `groupColumnWidth` may differ, since the column of the groups isn't in the column
  // list.
  expect(wide).toEqual({ ...state, groupColumnWidth: 250 });
  expect(updateColumnSettings(wide, groups, {}).groupColumnWidth).toBeNull();

  const part = { name: 'Hours_1', parentName: 'Hours' };
  const next = updateColumnSettings(state, part, { width: 180.5 }, ['width']);
  const widths = next.columns[1]?.repeatableColumns?.map(({ format }) => format?.width);
  // 180.5 is rounded to 181, and the other part stays without a width.
  expect(widths).toEqual([undefined, 181]);
  expect(next.columns[0]).toBe(state.columns[0]);
  const settings = { settings: { photo: false } };
  const photo = updateColumnSettings(state, { name: 'Name' }, { label: 'Me' }, ['label'], settings);
  expect(photo.columns[0]).toMatchObject({ format: { label: 'Me' }, column_settings: settings });
  // Extra settings given for a part land on its parent, even with an empty list of format
  // attributes.
  const all = updateColumnSettings(state, part, {}, [], settings);
  expect(all.columns[1]).toMatchObject({ name: 'Hours', column_settings: settings });
  // Format attributes that the client doesn't know are sent with runs, too.
  expect(settingsForExecution(photo).formats?.[0]?.format).toMatchObject({
    label: 'Me',
    future: 'format',
    later: true,
  });
});

test('when a custom column goes, those after it move up with what sorts and filters by them', () => {
  const name = (number: number) => `CustomColumn${number}`;
  const format = (label: string) => ({ label, custom_column: { data_type: 'char' } });
  const view = createView();
  view.settings.max_custom_columns_per_report = 3;
  view.settings.fields = [name(0), 'Name', name(1), name(2)];
  view.settings.orders = [0, 1].map((number) => ({ field_name: name(number) }));
  view.settings.filters = [0, 2].map((number) => ({ field_name: name(number), values: ['a'] }));
  const custom = ['a', 'b', 'c'].map((label, number) => ({
    name: name(number),
    label: `Custom column ${number + 1}`,
    data_type: 'char' as const,
    format: format(label),
  }));
  view.report.columns = [...(view.report.columns ?? []), ...custom];

  // Column `a` is removed: `b` moves from number 1 to 0 and `c` from 2 to 1. The new column has no
  // position yet and takes the freed number 2.
  const state = updateCustomColumns({
    reportState: loadView(view),
    newCustomColumnsList: [
      { name: name(0), position: 1, format: format('b') },
      { name: name(1), position: 2, format: format('c!') },
      { name: name(2), format: format('new') },
    ],
    updatedCustomColumnNamesMap: { [name(1)]: name(0), [name(2)]: name(1) },
  });
  expect(state.fields).toEqual(['Name', name(0), name(1), name(2)]);
  expect(state.columns.map(({ label, format }) => `${label}: ${format?.label}`)).toEqual([
    'Name: Who',
    'Custom column 1: b',
    'Custom column 2: c!',
    'Custom column 3: new',
  ]);
  // Sorting by `a` is dropped, and sorting by `b` now uses number 0.
  expect(state.sorting).toMatchObject([{ name: name(0) }]);
  // The filter on `c` moves from number 2 to 1, both in its key and in its `field_name`.
  expect(state.filters).toEqual({ [name(1)]: { field_name: name(1), values: ['a'] } });
});
