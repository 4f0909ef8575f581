/*
 * Checks the functions that derive a report's next state from its previous one: filters, group
 * levels, open and closed rows, messages, sorting and paging, and also the heading for a saved
 * view and the cache of tags. Several tests compare with `toBe`, because untouched rows, lists and
 * states have to come back as the same objects. The tests on group levels share `COLUMNS`,
 * `PERSON` and `JOB`, which they only read.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { ReportTagsServiceClass } from '../../services/reports/ReportTagsService';
import type { ReportAccessRights, ServerColumn } from '../../services/reports/reportViewRecords';
import { transformColumnsToUiFormat } from './columns/reportColumnsTransform';
import { toggleRowsExpand } from './expandedRows';
import {
  filtersChanged,
  getFiltersAllowedColumnsList,
  removeOtherFilters,
} from './filters/reportFilters';
import { getGroupedRows, toggleGroupsExpand } from './groupRows';
import { addInlineMessage, removeInlineMessage } from './inlineMessages';
import {
  adjustGroupingWithGivenFieldsSelection as adjust,
  deleteGroupsByNames,
  groupByAdditionalFields as groupBy,
} from './reportGroups';
import { setFirstPage } from './reportPaging';
import type { ReportDataRow, ReportInlineMessage } from './reportRecords';
import { getSettingsGroup } from './savedSettingRights';
import { removeSortingForNotSelectedFields } from './sortingCleanup';

// Puts back `console.warn`, which two of the tests silence and watch.
afterEach(() => vi.restoreAllMocks());

/**
 * `more` is spread last, so it can replace the defaults as well as add fields.
 */
const column = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  name,
  label: name,
  data_type: 'string',
  ...more,
});

test('filters on the parts of a column stay when others change or columns go', () => {
  const part = (index: number) => ({
    field_name: 'Hours',
    index,
    operator: { name: '>' },
    values: ['1'],
  });
  const name = { field_name: 'Name', operator: { name: 'like' }, values: ['a'] };
  // A filter with an index is stored under its name and index, here `Hours_0` and `Hours_1`. The
  // last two items are for the same part, and the later one, with the value 2, wins.
  const filters = filtersChanged({ Name: name }, [part(0), part(1), { ...part(1), values: ['2'] }]);
  expect(filters).toEqual({
    Name: name,
    Hours_0: part(0),
    Hours_1: { ...part(1), values: ['2'] },
  });
  // The names to keep are compared with `field_name`, not with the keys: "Hours" keeps both
  // `Hours_0` and `Hours_1`. Without a list, no filter is kept.
  const { Name: _, ...ofHours } = filters;
  expect(removeOtherFilters(filters, ['Hours'])).toEqual(ofHours);
  expect(removeOtherFilters(filters)).toEqual({});
});

// All four columns hold numbers at first. `CustomColumn0` turns into a date and drops out.
// `CustomColumn1` keeps its type, and `CustomColumn2` has no new format, so both stay. `Plain`
// stays despite its new type, since its name isn't that of a custom column.
test('a custom column loses its filter with its kind of data', () => {
  const custom = (data_type: string) => ({ format: { custom_column: { data_type } } });
  const names = ['CustomColumn0', 'CustomColumn1', 'CustomColumn2', 'Plain'];
  const allowed = getFiltersAllowedColumnsList({
    selectedFieldsNames: names,
    columns: transformColumnsToUiFormat(names.map((name) => column(name, custom('double')))),
    selectedFieldsFormatsMap: {
      CustomColumn0: custom('date'),
      CustomColumn1: custom('double'),
      Plain: custom('date'),
    },
  });
  expect(allowed).toEqual(names.slice(1));
});

/**
 * "Link" is a control column, which counts as selected but not as visible. "Job" has no
 * `group_name`, so its level goes by the column's own name.
 */
const COLUMNS = transformColumnsToUiFormat([
  column('First', { group_name: 'person', group_label: 'Person' }),
  column('Last', { group_name: 'person', group_label: 'Person' }),
  column('Link', { group_name: 'person', control: true }),
  column('Job'),
]);
const PERSON = {
  level: 0,
  name: 'person',
  label: 'Person',
  field_names: ['First', 'Last', 'Link'],
};
const JOB = { level: 1, name: 'Job', label: undefined, field_names: ['Job'] };
/**
 * The result has the order of `COLUMNS`, whatever the order of the names.
 */
const pick = (...names: string[]) => COLUMNS.filter(({ name }) => names.includes(name));

test('columns of one group share a level', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // "Last" alone brings all three columns of its group, in the order of the columns. "Gone" is
  // skipped with a warning and takes up no level, so "Job" gets level 1.
  const groups = groupBy({ fieldNamesToGroupBy: ['Last', 'Gone', 'Job'], visibleColumns: COLUMNS });
  expect(groups).toEqual([PERSON, JOB]);
  expect(warn).toHaveBeenCalledWith('Unable to find column among visible columns. Name=Gone');
  // "First" is in the person level already, so grouping by it again adds nothing.
  const again = { fieldNamesToGroupBy: ['First'], existingGroups: groups, visibleColumns: COLUMNS };
  expect(groupBy(again)).toEqual(groups);
  expect(deleteGroupsByNames({ groups, groupNamesToDelete: ['person'] })).toEqual([
    { ...JOB, level: 0 },
  ]);
});

test('levels follow the choice of columns', () => {
  const groups = [PERSON, JOB];
  const choose = (selectedFields: typeof COLUMNS, removeGroupIfOnlyHiddenFieldsLeft?: boolean) =>
    adjust({ groups, selectedFields, removeGroupIfOnlyHiddenFieldsLeft });
  expect(choose(COLUMNS)).toEqual(groups);
  expect(choose(pick('Job'))).toEqual([{ ...JOB, level: 0 }]);
  // The selected "Link" alone holds the person level, though it is hidden. With the flag in the
  // next call, that isn't enough: the level goes, and "Job" moves up to 0.
  expect(choose(pick('Link', 'Job'))).toEqual([{ ...PERSON, field_names: ['Link'] }, JOB]);
  expect(choose(pick('Link', 'Job'), true)).toEqual([{ ...JOB, level: 0 }]);
  // New columns go behind the known ones, so "Last" stays ahead of "First" in spite of the order
  // of the columns.
  const [first] = adjust({
    groups: [{ ...PERSON, field_names: ['Last'] }],
    selectedFields: COLUMNS,
  });
  expect(first?.field_names).toEqual(['Last', 'First', 'Link']);
  // A group that the service sends without column names.
  const bare = { level: 0, name: 'Job' };
  // The group is found by its name and stays as it is: no list of column names is made up for it.
  expect(adjust({ groups: [bare], selectedFields: COLUMNS })).toEqual([bare]);
});

test('a group closes with those in it, and opens alone', () => {
  const head = (rowKey: number, level: number, isCollapsed = false): ReportDataRow => ({
    rowKey,
    _groupInfo: { level, isCollapsed, name: 'a', field_names: [] },
  });
  // Two outer groups, rows 0 and 3, each with an inner one, rows 1 and 4. Row 2 is plain data, so
  // `see` gives four values for five rows.
  const data = [head(0, 0), head(1, 1), { rowKey: 2 }, head(3, 0), head(4, 1)];
  const see = (rows: ReportDataRow[]) =>
    getGroupedRows({ data: rows, groups: [PERSON] }).map(({ isCollapsed }) => isCollapsed);
  // Closing row 0 also closes row 1 below it, and stops at row 3, which has the same level.
  const closed = toggleGroupsExpand({ prevState: { data }, dataItem: data[0] });
  expect(see(closed)).toEqual([true, true, false, false]);
  expect(closed.slice(2)).toEqual(data.slice(2));
  // Opening row 0 leaves row 1 closed.
  const opened = toggleGroupsExpand({ prevState: { data: closed }, dataItem: closed[0] });
  expect(see(opened)).toEqual([false, true, false, false]);
  // Without a `dataItem`, the given state goes to every group. Row 1 was closed before, so it
  // stays the same object.
  const all = toggleGroupsExpand({ prevState: { data: opened }, isCollapsed: true });
  expect(see(all)).toEqual([true, true, true, true]);
  expect(all[1]).toBe(opened[1]);
  expect(getGroupedRows({ data })).toEqual([]);
});

test('messages are told apart, and one is removed without the others', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const old: ReportInlineMessage = { key: 4, type: 'info', message: 'Old', canDismiss: false };
  const prevState = { inlineMessages: [old] };
  const add = { prevState, messageType: 'info' } as const;
  // A list of texts becomes one message for each. Their keys go on from the 4 that is taken.
  const state = addInlineMessage({ ...add, message: ['a', 'b', 'c'] });
  expect(state.inlineMessages.map(({ key }) => key)).toEqual([4, 5, 6, 7]);
  const first = addInlineMessage({ ...add, message: 'a', isAddToBeginning: true });
  expect(first.inlineMessages.map(({ message }) => message)).toEqual(['a', 'Old']);
  // An empty list and an empty object add nothing: the state itself comes back, and there are two
  // warnings in all.
  expect(addInlineMessage({ ...add, message: [] })).toBe(prevState);
  expect(addInlineMessage({ ...add, message: {} })).toBe(prevState);
  expect(warn).toHaveBeenCalledTimes(2);
  expect(removeInlineMessage({ prevState: first, message: old }).inlineMessages).toMatchObject([
    { message: 'a' },
  ]);
});

test('sorting goes with its columns, and pages begin anew', () => {
  const sorting = [{ name: 'a' }, { name: 'b', index: 1 }];
  const sort = (...selectedFieldNames: string[]) =>
    removeSortingForNotSelectedFields({ sorting, selectedFieldNames });
  // With nothing to remove, the list itself is returned. Otherwise, the remaining item keeps its
  // `index` of 1 and isn't numbered again.
  expect(sort('b', 'a')).toBe(sorting);
  expect(sort('b')).toEqual([sorting[1]]);
  const paging = { pageNumber: 3, rowsOnPage: 20, rowOptions: [20] };
  expect([setFirstPage(paging), setFirstPage()]).toEqual([{ ...paging, pageNumber: 1 }, undefined]);
});

// The signed-in account is 7. The owner matters for `PUBLIC` views only: account 7 finds its own
// under `MY`, and those of others or of nobody under `SHARED`. A `COMPANY` view is shared even if
// the user owns it, and without a type there is no group.
test.each<[ReportAccessRights['type'], number | undefined, string | undefined]>([
  ['PERSONAL', undefined, 'MY'],
  ['PUBLIC', 7, 'MY'],
  ['PUBLIC', 8, 'SHARED'],
  ['PUBLIC', undefined, 'SHARED'],
  ['COMPANY', 7, 'SHARED'],
  ['COMPANY_DEFAULT', undefined, 'SYSTEM'],
  ['SYSTEM', undefined, 'SYSTEM'],
  [undefined, 7, undefined],
])('a view for %s of %s stands under %s', (type, account_id, group) => {
  User.set({ account_id: 7 });
  const owner = account_id === undefined ? undefined : { account_id };
  expect(getSettingsGroup({ access: { type }, owner })).toBe(group);
});

test('tags are read once, and again after a failure', async () => {
  const service = new ReportTagsServiceClass();
  const tag = { label: 'Name', metadata: '{name}' };
  // The failed load must not stay in the cache, or the next call would be rejected, too.
  fakeService(() => Response.json({}, { status: 500 }));
  await expect(service.loadWithCache()).rejects.toBeDefined();
  // Entries without metadata and empty ones are left out. The second read is answered without a
  // request, so one is counted.
  const requests = fakeService(() => Response.json([tag, { label: 'No' }, null]));
  expect(await service.loadWithCache()).toEqual([tag]);
  expect(await service.loadWithCache()).toEqual([tag]);
  expect(requests).toHaveLength(1);
});

test('details open and close, of one row or of all but the heads', () => {
  const rows = [
    { rowKey: 0, _groupInfo: { level: 0, name: '', field_names: [] } },
    { rowKey: 1 },
    { rowKey: 2, _rowInfo: { isExpanded: true } },
  ];
  const list = (data: ReportDataRow[]) => data.map(({ _rowInfo }) => _rowInfo?.isExpanded);
  const prevState = { data: rows };
  // The header row of a group has no details, so it is passed over.
  expect(list(toggleRowsExpand({ prevState, isExpanded: true }))).toEqual([undefined, true, true]);
  // The row is found by its `rowKey`, not as an object. Without `isExpanded`, its state is
  // reversed, here from open to closed.
  const closed = toggleRowsExpand({ prevState, dataItem: { rowKey: 2 } });
  expect(list(closed)).toEqual([undefined, undefined, false]);
  expect(closed[1]).toBe(rows[1]);
});
