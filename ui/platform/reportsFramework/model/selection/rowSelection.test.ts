/*
 * Runs the selection functions on small hand-made pages of rows and checks the chosen keys, the
 * ticked rows and the state of the checkbox for all rows. Most tests build a state with `show`,
 * change it through `tick` or a function under test, and read the ticks back with `listTicked`.
 * Later tests pass the result through `getRowSelection` into `ReportRowSelection`, as a host page
 * would read it.
 */
import { expect, test, vi } from 'vitest';
import { ArrayKeySet } from '../../../core/navigation/keySets/ArrayKeySet';
import { KeySet } from '../../../core/navigation/keySets/KeySet';
import { INITIAL_REPORT_STATE, type ReportState } from '../ReportState';
import type { ReportDataRow, RowSelectionKey, RowSelectionSettings } from '../reportRecords';
import { ReportRowSelection } from './ReportRowSelection';
import {
  addOrRemoveSelectedRows,
  adjustSelectAllState,
  changeSelectAllState,
  clearSelection,
  collectSelectableKeyValuesForARow,
  getRowSelection,
  replaceSelectedRows,
  selectDataRows,
} from './rowSelection';

/**
 * Rows are matched by the text of their key's value, so `key(2)` and `key('2')` mean the same row.
 */
const BY_KEY: RowSelectionSettings = { mode: 'MULTI_SELECT', isRowKeyBasedRowSelection: true };
/**
 * Also keeps chosen keys that aren't on the page when the page's rows are all selected or
 * deselected.
 */
const EXTERNAL = { ...BY_KEY, isAllowExternallySelectedRows: true };
const key = (value: number | string) => ({ value, name: `Row ${value}` });

/**
 * Without a key, the row can't be selected and is ignored when the state for all rows is worked
 * out.
 */
const row = (
  rowKey: number,
  rowSelectionKeyValue?: RowSelectionKey,
  more: Partial<ReportDataRow> = {},
): ReportDataRow => ({
  rowKey,
  __rowSelectionParams: {
    isRowSelectionEnabled: Boolean(rowSelectionKeyValue),
    rowSelectionKeyValue,
  },
  ...more,
});
/**
 * A group's header has no key of its own. It still needs `__rowSelectionParams`, because `markRow`
 * leaves rows without them untouched.
 */
const head = (rowKey: number, level: number, parentRowKey?: number): ReportDataRow => ({
  rowKey,
  parentRowKey,
  _groupInfo: { level, name: '', field_names: [] },
  __rowSelectionParams: { isRowSelectionEnabled: true },
});

/**
 * `hasRowSelectionColumn` must be true, or `selectDataRows` returns the state unchanged and no row
 * gets ticked.
 */
const show = (data: ReportDataRow[], more: Partial<ReportState> = {}): ReportState => ({
  ...INITIAL_REPORT_STATE,
  data,
  __metadata: { checkboxColumnsNames: [], hasRowSelectionColumn: true },
  ...more,
});
const listTicked = ({ data }: ReportState) =>
  data.filter((one) => one.__rowSelectionParams?.isSelected).map(({ rowKey }) => rowKey);

/**
 * Acts like a click on a row's checkbox: collects the keys it stands for, adds or removes them,
 * then updates the ticks and the checkbox for all rows from the new keys.
 */
function tick(prevState: ReportState, rowKey: number, isAdd = true, settings = BY_KEY) {
  const { data, selectedRows: selectedRowsCurrent } = prevState;
  const ticked = data.find((one) => one.rowKey === rowKey) as ReportDataRow;
  const selectedRows = addOrRemoveSelectedRows({
    selectedRowsCurrent,
    isAdd,
    rowSelectionSettings: settings,
    selectedRowsDelta: collectSelectableKeyValuesForARow({ row: ticked, data }),
  });
  return selectDataRows({
    prevState: { ...prevState, selectedRows },
    rowSelectionSettings: settings,
    isRecalculateSelectAll: true,
  });
}

test('the head of a group stands for all rows below it that can be chosen', () => {
  const inGroup = (rowKey: number, parentRowKey: number, isOpen = true) =>
    row(rowKey, isOpen ? key(rowKey) : undefined, { parentRowKey });
  // Two levels of groups: 0 holds 1 and 4, and 6 stands alone. Parents come before their children,
  // since the rows below a header are collected in a single pass from top to bottom.
  const state = show([
    head(0, 0),
    head(1, 1, 0),
    inGroup(2, 1),
    inGroup(3, 1, false),
    head(4, 1, 0),
    inGroup(5, 4),
    head(6, 0),
    inGroup(7, 6),
  ]);
  // Adds keys 2 and 5. Row 3 has no key, so it neither gets a tick nor keeps group 1 from being
  // ticked.
  const all = tick(state, 0);
  expect(listTicked(all)).toEqual([0, 1, 2, 4, 5]);
  expect(all.selectAllState).toBe('none');
  // Row 5 without a tick also unticks its group 4 and the outer group 0. Group 1 keeps its tick,
  // as row 2 is still chosen.
  const less = tick(all, 5, false);
  expect(listTicked(less)).toEqual([1, 2]);
  expect(listTicked(tick(less, 5))).toEqual([0, 1, 2, 4, 5]);
  // Row 7 was the last selectable row that wasn't chosen.
  expect(tick(all, 7).selectAllState).toBe('allOnPage');
});

test('one tick among thousands of chosen rows copies one row', () => {
  const selectedRows = Array.from({ length: 5000 }, (_, i) => key(i + 100));
  // The page's keys are texts while the chosen ones are numbers, so rows 100 to 499 count as
  // chosen through the comparison of texts.
  const data = Array.from({ length: 500 }, (_, i) => row(i, key(String(i))));
  const prevState = show(data, { selectedRows });
  const before = selectDataRows({ prevState, rowSelectionSettings: EXTERNAL });
  const after = tick(before, 7, true, EXTERNAL);
  // Compares object identity: rows whose tick stays the same must remain the same objects.
  expect(after.data.filter((one, place) => one !== before.data[place])).toHaveLength(1);
  expect(after.selectedRows).toHaveLength(5001);
  // If no checkbox changes, the list of rows stays the same, so the table isn't rendered again.
  const same = selectDataRows({ prevState: after, rowSelectionSettings: EXTERNAL });
  expect(same.data).toBe(after.data);
});

// The current choice is 2 and 9, and the page offers 1, 2 and 1 again. With `EXTERNAL`, choosing
// the page keeps 2 and 9 and appends 1, while "none" removes 1 and 2 and leaves 9.
test.each<[string, RowSelectionSettings, 'none' | 'allOnPage' | 'allOnReport', number[]]>([
  ['the page alone', BY_KEY, 'allOnPage', [1, 2]],
  ['the page, too', EXTERNAL, 'allOnPage', [2, 9, 1]],
  ['all rows', EXTERNAL, 'allOnReport', [1, 2]],
  ['nothing', BY_KEY, 'none', []],
  ['other pages only', EXTERNAL, 'none', [9]],
  ['nothing on any page', { ...EXTERNAL, mode: 'MULTI_SELECT_ALL_PAGES' }, 'none', []],
])('one choice for all chooses %s', (_, rowSelectionSettings, selectAllState, expected) => {
  const keys = changeSelectAllState({
    rowSelectionSettings,
    selectAllState,
    selectedRowsCurrent: [key('2'), key(9)],
    // Two rows may have the same key.
    data: [row(0, key(1)), row(1, key(2)), row(2, key(1)), row(3)],
  });
  expect(keys.map((one) => Number((one as { value: unknown }).value))).toEqual(expected);
});

test.each([
  // state of the checkbox for all rows, keys of the page's rows, state of the checkbox afterwards
  ['none', [], 'none'],
  ['allOnPage', [], 'none'],
  ['allOnPage', [1, 2], 'allOnPage'],
  ['allOnPage', [1, 3], 'none'],
  // All rows of the report stay selected on a page without selectable rows.
  ['allOnReport', [], 'allOnReport'],
  ['allOnReport', [1, 3], 'none'],
] as const)('with %s, the box above rows %j shows %s', (selectAllState, keys, expected) => {
  // The first row has no key, so every case also shows that such a row doesn't count as
  // unselected.
  const data = [row(0), ...keys.map((value, place) => row(place + 1, key(value)))];
  const shown = adjustSelectAllState({
    data,
    selectAllState,
    selectedRows: [key(1), key(2)],
    rowSelectionSettings: BY_KEY,
  });
  expect(shown).toBe(expected);
});

test('where one row can be chosen, it takes the place of the other', () => {
  const rowSelectionSettings: RowSelectionSettings = { ...BY_KEY, mode: 'SINGLE_SELECT' };
  const change = { selectedRowsCurrent: [key(1)], rowSelectionSettings };
  const choose = (isAdd: boolean, ...selectedRowsDelta: RowSelectionKey[]) =>
    addOrRemoveSelectedRows({ ...change, isAdd, selectedRowsDelta });
  // Adding key 2 replaces key 1 instead of joining it, and removing a row leaves an empty list.
  expect([choose(true, key(2)), choose(false, key(1))]).toEqual([[key(2)], []]);
  expect(() => choose(true)).toThrow('SINGLE_SELECT allow to select/unselect exactly one row');
  expect(() => changeSelectAllState({ ...change, data: [], selectAllState: 'allOnPage' })).toThrow(
    'SINGLE_SELECT mode doesnt support selectAllState',
  );
});

test('with several boxes in a row, one tick isn’t all', () => {
  const boxes = [
    [{ id: 1 }, { id: 2 }],
    [{ id: 3 }, { id: 4 }],
  ];
  // Each row's key is a list of two objects. Without `isRowKeyBasedRowSelection`, keys match by
  // identity, so an equal copy of the list wouldn't count as chosen.
  const data = boxes.map((list, place) => row(place, list));
  const state = tick(show(data), 1, true, { mode: 'MULTI_SELECT' });
  expect([listTicked(state), state.selectAllState]).toEqual([[1], 'none']);
  const { selectedRows, isAllPagesSelected } = getRowSelection(state, {
    rowSelectionSettings: { mode: 'MULTI_SELECT' },
  });
  const getAllRecordsKeySet = vi.fn();
  const selection = { selectedRows, isAllPagesSelected, getAllRecordsKeySet };
  // The chosen list is one key, yet the host receives a value for each of its two boxes.
  expect(new ReportRowSelection(selection).getSelectedRows('id')).toEqual([3, 4]);
});

test('a host reads what is chosen, whatever the page holds', async () => {
  const selectedRows = [key('x'), key('12'), key('007'), key('1.5')];
  const state = show([row(0, key('1.5')), row(1, key(12))], { selectedRows });
  const getAllRecordsKeySet = vi.fn(async () => new ArrayKeySet([1, 2, 3]));
  const read = (from: ReportState) =>
    new ReportRowSelection({
      ...getRowSelection(from, { rowSelectionSettings: EXTERNAL }),
      getAllRecordsKeySet,
    });
  // Keys found on the page follow its row order, so 1.5 comes before 12. Those of other pages, x
  // and 007, come first in the order of selection.
  expect(read(state).getSelectedRows()).toEqual(['x', '007', 1, 12]);
  // With no rows on the page, all keys rank equal and the stable sort keeps the order of
  // selection.
  expect(read({ ...state, data: [] }).getSelectedRows()).toEqual(['x', 12, '007', 1]);
  // A path that leads nowhere gives undefined for each key instead of shortening the list.
  expect(read(state).getSelectedRows('name.first')).toEqual(Array(4).fill(undefined));
  expect(read(state).getSelectedRows('')).toHaveLength(4);
  expect((await read(state).getSelectedRowsKeySet()).toPayload()).toEqual({
    keys: ['x', '007', 1, 12],
  });

  // In this state `getRowSelection` returns an empty list with `isAllPagesSelected`, so reading
  // rows throws rather than suggesting that nothing is chosen.
  const all = read({ ...state, data: [], selectAllState: 'allOnReport' });
  expect(() => all.getSelectedRows()).toThrow('Use getSelectedRowsKeySet instead.');
  const keySet = await all.getSelectedRowsKeySet();
  expect([keySet instanceof KeySet, keySet.getSize()]).toEqual([true, 3]);
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // `all` holds this same mock, so the failure has to be set up after the successful load above.
  getAllRecordsKeySet.mockRejectedValue('no');
  await expect(all.getSelectedRowsKeySet()).rejects.toBe('no');
  expect(log).toHaveBeenCalled();
  log.mockRestore();
});

test('a host can change what is chosen, and clear it', () => {
  const rowSelectionSettings = EXTERNAL;
  const prevState = show([row(0, key(1)), row(1, key(2))], { selectAllState: 'allOnReport' });
  const one = replaceSelectedRows({ prevState, rowSelectionSettings, selectedRows: [key('2')] });
  expect([listTicked(one), one.selectAllState]).toEqual([[1], 'none']);
  // The page that embeds the report selects exactly the rows that the report shows.
  const page = { prevState, rowSelectionSettings, selectedRows: [key('1'), key('2')] };
  // The former `allOnReport` is reset before the recalculation. Otherwise it would survive here,
  // since both rows of the page are chosen.
  expect(replaceSelectedRows(page).selectAllState).toBe('allOnPage');
  const none = clearSelection({ prevState: one, rowSelectionSettings });
  expect([listTicked(none), none.selectedRows]).toEqual([[], []]);
});
