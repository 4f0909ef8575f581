/*
 * Exercises how the answer to a run is merged into a report's state: after rows arrive, after a
 * failure, and when there is news of background exports. States come from `open`, and responses
 * pass through the real `loadedData` by way of `answer` before a handler gets both. Several tests
 * pass the state that a handler returned on as the next `prevState`, because messages and selected
 * rows depend on what was there before.
 */
import { expect, test } from 'vitest';
import { loadedData } from '../execution/loadedData';
import { addInlineMessage } from '../inlineMessages';
import { ReportLoadingState, type ReportState } from '../ReportState';
import type { RowSelectionSettings } from '../reportRecords';
import { createView, loadView } from '../views/fakeView';
import { getReportStateAfterBadLoadData, loadDataHandle, updateBGExportMessages } from './answers';
import { buildInitialValues, hasChanges } from './changeTracking';
import { updateColumnSettings } from './columnChanges';

const BY_KEY: RowSelectionSettings = { mode: 'MULTI_SELECT', isRowKeyBasedRowSelection: true };
const LOOKUP = { ...BY_KEY, isAllowExternallySelectedRows: true };
const chosen = (...values: string[]) => values.map((value) => ({ value, name: value }));

/**
 * `initialValues` is built after `more` has been merged in, so what a test passes here belongs to
 * the starting point and is not a change by the user.
 */
function open(more: Partial<ReportState> = {}) {
  const state = loadView(createView(), more);
  return { ...state, initialValues: buildInitialValues(state) };
}

/** A response with a page of rows that have the given ids. */
function answer(ids: string[], rowSelectionSettings = BY_KEY, meta: object = {}) {
  // Both columns are named Hours and differ in `index` and `label`, so they end up as parts of one
  // column. The first test finds both labels in its `repeatableColumns`.
  const columns = ['Week 5', 'Week 6'].map((label, index) => ({
    name: 'Hours',
    label,
    index,
    data_type: 'double' as const,
  }));
  const rows = ids.map((id) => ({ values: ['8', '9'], row_id: id, row_desc: id }));
  const response = { header: { columns }, body: { rows }, meta };
  const result = loadedData({ response, allColumns: [], rowSelectionSettings });
  if (!result) throw new Error('The answer could not be read.');
  return result;
}

const say = (prevState: ReportState, message: string) =>
  addInlineMessage({ prevState, message, messageType: 'info' });
const listMessages = ({ inlineMessages }: ReportState) =>
  inlineMessages.map(({ type, message }) => `${type}: ${message}`);

test('rows are laid over what has changed since they were asked for', () => {
  // `sent` is the state when the run began, and `newest` the state when its answer arrives. The
  // width, the typed filter, the selection and the second message were added in between, and the
  // answer must not undo them.
  const sent = say(open(), 'Before');
  const wider = updateColumnSettings(sent, { name: 'Name' }, { width: 300 }, ['width']);
  const filterEdits = { Name: { field_name: 'Name', rawValues: ['An'] } };
  const newest = { ...say(wider, 'Meanwhile'), filterEdits, selectedRows: chosen('2', '9') };
  // Texts are shown for INFO and WARN, with INFO first, and empty ones are dropped. Two of these
  // four therefore reach the list.
  const user_messages = [
    { severity: 'INFO', text: 'From last night.' },
    { severity: 'WARN', text: '' },
    { severity: 'WARN', text: 'Not all.' },
    { severity: 'DEBUG', text: '12 ms' },
  ];
  const state = loadDataHandle({
    prevState: newest,
    sent,
    rowSelectionSettings: LOOKUP,
    loadedData: answer(['1', '2'], LOOKUP, { user_messages, rows_on_page: 20 }),
  });
  expect(state).toMatchObject({ filterEdits, loadingState: ReportLoadingState.LOADED });
  expect(state.columns[0]?.format?.width).toBe(300);
  expect(state.columns[1]?.repeatableColumns?.map(({ label }) => label)).toEqual([
    'Week 5',
    'Week 6',
  ]);
  // Row 9 is not on the loaded page, but `LOOKUP` allows rows from outside, so the selection stays
  // the very same list. On the page, only row 2 gets a tick.
  expect(state.selectedRows).toBe(newest.selectedRows);
  const ticks = state.data.map((row) => Boolean(row.__rowSelectionParams?.isSelected));
  expect(ticks).toEqual([false, true]);
  // 'Before' is gone because `sent` already had it. 'Meanwhile' came after the run began, so it
  // stays, ahead of the service's messages.
  expect(listMessages(state)).toEqual([
    'info: Meanwhile',
    'info: From last night.',
    'warning: Not all.',
  ]);
  // New column labels from the service don't count as the user's changes.
  expect(hasChanges(state)).toBe(false);
});

// Row 9 is chosen when a page with rows 1 and 2 arrives, and the last value lists what is chosen
// afterwards. Row 9 stays if the settings allow rows from outside or selecting all. With
// `allOnReport` the list is filled from the page instead, so 9 gives way to 1 and 2.
test.each<[string, RowSelectionSettings, Partial<ReportState>, string[]]>([
  ['none, on a page', BY_KEY, {}, []],
  ['those from outside', LOOKUP, {}, ['9']],
  ['those on other pages', { ...BY_KEY, isAllowSelectAll: true }, {}, ['9']],
  [
    'all, of which the list has those of the page',
    LOOKUP,
    { selectAllState: 'allOnReport' },
    ['1', '2'],
  ],
])('with the next page these rows stay chosen: %s', (_, rowSelectionSettings, more, expected) => {
  const prevState = open({ selectedRows: chosen('9'), ...more });
  const loadedData = answer(['1', '2'], rowSelectionSettings);
  const state = loadDataHandle({ prevState, rowSelectionSettings, loadedData });
  expect(state.selectedRows.map((key) => (key as { value: string }).value)).toEqual(expected);
  expect(state.selectAllState).toBe(more.selectAllState ?? 'none');

  const run = { prevState, rowSelectionSettings, error: {} };
  const failed = getReportStateAfterBadLoadData(run);
  expect(failed.data).toEqual([]);
  // A failed run leaves no rows to fill the list from, so with `allOnReport` just the state is
  // compared. It has to outlast the failure, as the next successful run chooses its rows by it.
  if (more.selectAllState) expect(failed.selectAllState).toBe('allOnReport');
  else expect(failed.selectedRows).toHaveLength(expected.length);
});

// The flag says whether export is disabled, which depends on `messages` having at least one text
// that isn't empty. An empty list or a null text counts as no reason: `explainFailure` then
// supplies the text, and export stays enabled.
test.each<[object, string[], boolean]>([
  [new Error('down'), ['error: That didn’t work. Try again in a moment.'], false],
  [{ messages: [] }, ['error: That didn’t work. Try again in a moment.'], false],
  [{ errors: [{ message: 'Too many rows.' }] }, ['error: Too many rows.'], false],
  [{ messages: [{ text: 'A' }, { text: 'B' }] }, ['error: A', 'error: B'], true],
  [{ messages: [{ text: null }] }, ['error: That didn’t work. Try again in a moment.'], false],
])('a run that fails says why: %o', (error, expected, isExportDisabled) => {
  const prevState = say(open({ paging: { pageNumber: 3, rowsOnPage: 20, totalRows: 50 } }), 'Old');
  const run = { prevState, rowSelectionSettings: BY_KEY, error };
  const state = getReportStateAfterBadLoadData(run);
  // No `sent` is passed, so 'Old' can't be told apart from messages of an earlier run and is
  // removed.
  expect(listMessages(state)).toEqual(expected);
  expect(state).toMatchObject({
    isExportDisabled,
    loadingState: ReportLoadingState.LOADED,
    paging: { pageNumber: 1, rowsOnPage: 20, totalRows: 0 },
  });
  const kept = getReportStateAfterBadLoadData({ ...run, resetInlineMessages: false });
  expect(listMessages(kept)).toEqual(['info: Old', ...expected]);
});

test('the note of the host is there after the first run, or after each, once', () => {
  const reportDescription = { message: 'Until May.', type: 'info' as const };
  const run = { rowSelectionSettings: BY_KEY, loadedData: answer([]), reportDescription };
  const first = loadDataHandle({ ...run, prevState: open(), isFirstRequest: true });
  expect(listMessages(first)).toEqual(['info: Until May.']);
  // This run is not the first request and the note is not fixed, so the note is cleared with the
  // old messages and not added again.
  expect(listMessages(loadDataHandle({ ...run, prevState: first }))).toEqual([]);
  const fixed = loadDataHandle({ ...run, prevState: open(), isReportDescriptionFixed: true });
  expect(fixed.inlineMessages[0]?.canDismiss).toBe(false);
  // A fixed note survives the clearing because its text equals the description's. It is then found
  // in the list, so it isn't added a second time.
  const again = loadDataHandle({ ...run, prevState: fixed, isReportDescriptionFixed: true });
  expect(again.inlineMessages).toEqual(fixed.inlineMessages);
});

test('more columns than can be shown are told of', () => {
  const run = { prevState: open(), rowSelectionSettings: BY_KEY, loadedData: answer([]) };
  const state = loadDataHandle({ ...run, visibleColumnLimit: 1 });
  expect(listMessages(state)).toEqual(['warning: Only the first 1 columns are shown.']);
  // The flag is worked out anew in each run. Without a limit it is false, not undefined.
  expect([state.hasHiddenColumns, loadDataHandle(run).hasHiddenColumns]).toEqual([true, false]);
});

test('a view can run again once its export is made', () => {
  const view = { reportViewName: 'Overtime', reportViewId: 7 };
  const prevState = open({
    loadingState: ReportLoadingState.BACKGROUND_EXPORT,
    inProgressExportsMessages: [view],
  });
  // The entry is a copy, so the messages have to be compared by content for the same state object
  // to come back.
  const news = { completedExportMessage: null, inProgressExportsMessages: [{ ...view }] };
  expect(updateBGExportMessages({ prevState, ...news })).toBe(prevState);
  // Nothing is in progress any more, so the view leaves `BACKGROUND_EXPORT`. It doesn't run by
  // itself, but waits for the run button.
  const done = { completedExportMessage: view, inProgressExportsMessages: [] };
  const loadingState = ReportLoadingState.LOADING_PREVENTED;
  expect(updateBGExportMessages({ prevState, ...done })).toMatchObject({ ...done, loadingState });
});
