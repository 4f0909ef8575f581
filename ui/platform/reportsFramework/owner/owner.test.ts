/*
 * Drives a whole report through its handlers, without rendering, and checks its state, the
 * requests it sends and the calls its host receives. A test opens a report, makes a change, and
 * picks the resulting request for rows with getRun, which counts from 1 and includes the initial
 * run. The test decides when and how that request ends, so answers can come late, in the wrong
 * order or as refusals. Calling settle lets the runner come to rest before the state is compared.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { DirtyStatePlugin } from '../../core/unsavedChanges/DirtyStatePlugin';
import { hasChanges } from '../model/changes/changeTracking';
import { ReportLoadingState } from '../model/ReportState';
import type { RowSelectionSettings } from '../model/reportRecords';
import { createReportActions } from './createReportActions';
import { DataTableScrollPosition } from './DataTableScrollPosition';
import { createViewOf, openReport, openRunReport } from './fakeReport';
import { keepPageState } from './keepPageState';
import { startDirtyCheck } from './startDirtyCheck';

// Restores spies even if a test fails before it reaches its own cleanup, such as the one that
// silences console.error.
afterEach(() => vi.restoreAllMocks());

const NAME = { name: 'Name' };
/**
 * Page numbers in the state count from 1, but those in requests count from 0, so page 3 is sent as
 * number 2.
 */
const PAGE = { rowsOnPage: 20 };

test('of two quick clicks the last counts, however late and badly the first ends', async () => {
  const report = await openRunReport();
  report.onPaginationChange({ ...PAGE, pageNumber: 2 });
  report.onPaginationChange({ ...PAGE, pageNumber: 3 });
  const [second, third] = [await report.getRun(2), await report.getRun(3)];
  third.succeed();
  await report.settle();
  // The refusal of page 2 comes after page 3 is complete. If the report still listened to it, its
  // message would appear in inlineMessages.
  second.refuse();
  // Nothing in the report waits for the outdated answer any more, so settle can't be used to wait
  // for it. The short pause gives it time to arrive.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(report.state.paging?.pageNumber).toBe(3);
  expect(report.state.data.map(({ rowDescription }) => rowDescription)).toEqual(['Row 1', 'Row 2']);
  expect(report.state.inlineMessages).toEqual([]);
});

test('rows are asked for before the view is drawn, which takes phones long', async () => {
  const report = await openReport();
  const runs = await new Promise<Request[]>((resolve) => {
    // A promise resolves once, so the first look decides, and requests sent after it don't count.
    const look = () => resolve(report.requests.filter(({ url }) => url.endsWith('/execution')));
    // Looks at the requests when React renders. By then, the request for rows has to be sent.
    report.store.$state.listen(() => queueMicrotask(look));
  });
  expect(runs).toHaveLength(1);
});

test('what is done during a slow run stands when its rows come', async () => {
  const report = await openRunReport();
  report.onSortChange([{ name: 'Hours' }]);
  const run = await report.getRun(2);
  // The width and the warning come after the request was sent. Rows that arrive must be merged
  // into the newest state, because a copy taken at the start of the run would undo both.
  report.onColumnWidthChange(NAME, 300);
  report.reportContext.showWarning('Look here');
  run.succeed();
  await report.settle();
  const { columns, inlineMessages, sorting } = report.state;
  expect(columns.find(({ name }) => name === 'Name')?.format?.width).toBe(300);
  expect([sorting, inlineMessages.map(({ message }) => message)]).toEqual([
    [{ name: 'Hours' }],
    ['Look here'],
  ]);
});

test('columns that change in quick succession all change, also while new ones are loaded', async () => {
  const report = await openRunReport();
  report.onHideColumn('Hours');
  // Neither call is awaited. The second must start from the result of the first, or Hours would
  // come back.
  report.onHideColumn('Hidden');
  expect(report.state.fields).toEqual(['Name']);
  const added = report.onSaveReportColumnSettings({ selectedFieldsNames: ['Name', 'New'] });
  // The new column needs its definition from the service, so the save is still pending here.
  // Hiding Name has to wait its turn: the save first gives Name and New, then hiding leaves New.
  // In the opposite order, the save would bring Name back.
  const hidden = report.onHideColumn('Name');
  expect(report.state.fields).toEqual(['Name']);
  await Promise.all([added, hidden]);
  expect([report.state.fields, report.state.columns.map(({ name }) => name)]).toEqual([
    ['New'],
    ['New'],
  ]);
});

test('columns that the service can’t tell leave the table as it is', async () => {
  // For other requests this returns false, which makes the fake service give its usual answer.
  const refuse = (request: Request) =>
    request.url.includes('/fields') && Response.json({}, { status: 500 });
  const report = await openRunReport({ reportKey: '43' }, refuse);
  const change = { selectedFieldsNames: ['Name', 'Other'] };
  await expect(report.onSaveReportColumnSettings(change)).rejects.toBeTruthy();
  // The list is unchanged as a whole: Hours and Hidden weren't removed, although the rejected
  // change left them out.
  expect(report.state.fields).toEqual(['Name', 'Hours', 'Hidden']);
});

test('a view stays until the next is there, takes no changes, and its runs are over', async () => {
  const onReportChange = vi.fn();
  const report = await openRunReport({ onReportChange });
  report.onPaginationChange({ ...PAGE, pageNumber: 2 });
  const old = await report.getRun(2);
  report.setProps({ settingsId: 8 });
  // The old view's id and its two rows remain while view 8 loads, so the table doesn't go blank.
  expect(report.state).toMatchObject({ id: 7, isViewLoading: true, data: [{}, {}] });
  report.onSortChange([{ name: 'Hours' }]);
  expect(report.state.sorting).toHaveLength(1);
  const run = await report.getRun(3);
  // This answer belongs to page 2 of view 7. It arrives when view 8 has already asked for its own
  // rows, and mustn't end up in that view.
  old.succeed();
  // The new view starts at its own first page, not at page 2, to which the old view was turning.
  expect(run.sent).toMatchObject({ id: 8, page: { number: 0 } });
  run.succeed();
  await report.settle();
  expect(report.state).toMatchObject({ id: 8, paging: { pageNumber: 1 } });
  expect(onReportChange.mock.calls).toEqual([[{ type: 'settings-id-changed', settingsId: 8 }]]);
});

test('a view that can’t be loaded says why, and can be loaded again', async () => {
  let isDown = true;
  const refuse = ({ url }: Request) =>
    isDown &&
    url.includes('/settings/') &&
    Response.json({ errors: [{ message: 'Gone.' }] }, { status: 404 });
  const report = await openReport({}, refuse);
  await report.settle();
  expect(report.state).toMatchObject({ hasFatalError: true, fatalErrorReasons: ['Gone.'] });
  isDown = false;
  // The flag lets the same report fail first and then succeed. The second load must also clear the
  // fatal error, not just fill in the rows.
  report.runner.loadView();
  (await report.getRun(1)).succeed();
  await report.settle();
  expect(report.state).toMatchObject({ hasFatalError: undefined, name: 'View 7', data: [{}, {}] });
});

test('changes of a view that was left are over, though the next never comes', async () => {
  const refuse = ({ url }: Request) =>
    url.includes('/settings/8') && Response.json({}, { status: 500 });
  const dirtyCheckPluginRef = { current: null as DirtyStatePlugin | null };
  // Stands in for the page's storage: save is the callback registered last, and saved is what the
  // next report gets when it asks for a stored state.
  const kept: { saved?: unknown; save?: () => unknown } = {};
  const externalStateService = {
    onSaveState: ({ onSaveState }: { onSaveState: () => unknown }) => {
      kept.save = onSaveState;
    },
    offSaveState: () => {},
    getSavedStateOnce: () => kept.saved,
  };
  const table = { keeper: new DataTableScrollPosition(), getElement: () => null };
  const report = await openRunReport({ dirtyCheckPluginRef, externalStateService }, refuse);
  const ends = [startDirtyCheck(report), keepPageState(report, table).stop];
  // Asks both observers at once: whether leaving would lose changes, and what the page would store
  // now under the report's key, 42.
  const look = () => [dirtyCheckPluginRef.current?.isDirty(), kept.save?.()];
  report.onHideColumn('Hours');
  kept.saved = kept.save?.();
  expect(look()).toMatchObject([true, { 42: { fields: ['Name', 'Hidden'] } }]);
  report.setProps({ settingsId: 8 });
  // Already when the switch begins, the hidden column of view 7 no longer counts. Otherwise the
  // user would be warned about, or get back, changes of a view that was left.
  expect(look()).toEqual([false, { 42: {} }]);
  await report.settle();
  expect([report.state.hasFatalError, ...look()]).toEqual([true, false, { 42: {} }]);
  for (const end of ends) end();

  // The stored state must survive if the user leaves again before the view has loaded.
  const again = await openReport({ externalStateService });
  const { savedState, stop } = keepPageState(again, table);
  again.runner.start(savedState);
  // The view isn't there yet, so its state has no hidden column to store. The runner still holds
  // the restored state as unused, and the page gets that one again instead of an empty one.
  expect(look()[1]).toEqual(kept.saved);
  (await again.getRun(1)).succeed();
  await again.settle();
  expect(again.state.fields).toEqual(['Name', 'Hidden']);
  stop();
});

test('a view that is opened once more is as it was stored, unless somebody stays with its changes', async () => {
  // The first call rejects, as when the user decides to stay, and later calls resolve. This
  // replaces the default handler, so the settingsId in the props stays 7 throughout.
  const onOpenSavedSettingsById = vi.fn().mockRejectedValueOnce('dirty_check');
  const report = await openRunReport({ onOpenSavedSettingsById });
  report.onHideColumn('Hours');
  await expect(report.onOpenSavedSettingsById(7)).rejects.toBe('dirty_check');
  expect(report.state.fields).toEqual(['Name', 'Hidden']);
  await report.onOpenSavedSettingsById(7);
  expect(report.state.fields).toEqual(['Name', 'Hours', 'Hidden']);
  // Run 1 opened the report, run 2 followed the hidden column, and run 3 comes from opening the
  // view again. It asks for Hours although the id of the view is the same as before.
  expect((await report.getRun(3)).sent.fields).toContain('Hours');
});

test('another try brings the page whose rows got lost', async () => {
  let isDown = false;
  const report = await openRunReport({}, ({ url }) =>
    url.endsWith('/execution') && isDown ? {} : undefined,
  );
  isDown = true;
  report.onPaginationChange({ pageNumber: 3, rowsOnPage: 20 });
  await report.settle();
  expect(report.state).toMatchObject({ isRunFailed: true, data: [] });
  isDown = false;
  report.onRunReport();
  (await report.getRun(2)).succeed();
  await report.settle();
  // The failed run had emptied the data but kept the page number, so the retry asks for page 3 and
  // not for the first page.
  expect(report.state).toMatchObject({ isRunFailed: false, paging: { pageNumber: 3 } });
});

test('while a view waits for its button, changes wait with it', async () => {
  const report = await openReport({}, ({ method, url }) =>
    method === 'GET' && url.includes('/settings/7')
      ? createViewOf(7, { run_immediately: false })
      : undefined,
  );
  await report.settle();
  report.onSortChange([{ name: 'Hours' }]);
  // Even an explicit refresh doesn't start a view that waits for its button. The sorting is kept
  // in the state and goes out with the first run.
  await report.reportContext.refreshReport();
  expect([report.runs, report.state.loadingState]).toEqual([
    [],
    ReportLoadingState.LOADING_PREVENTED,
  ]);
  report.onRunReport();
  expect((await report.getRun(1)).sent.orders).toMatchObject([{ field_name: 'Hours' }]);
});

test('the host prepares each run, with its newest parameters', async () => {
  const onBeforeExecuteReport = vi.fn(async () => ({ parameters: { Once: 1 } }));
  const report = await openRunReport({ parameters: { Team: 3 }, onBeforeExecuteReport });
  report.setProps({ parameters: { Team: 4 } });
  // New parameters alone don't start a run. They are used by the next one.
  expect(report.runs).toHaveLength(1);
  report.reportContext.refreshReport();
  // The host's addition is merged into this request: Team 4 from the props and Once 1 from the
  // callback. The state keeps just Team, so the addition can't leak into later runs.
  expect((await report.getRun(2)).sent.parameters).toEqual({ Team: 4, Once: 1 });
  expect(report.state.parameters).toEqual({ Team: 4 });
  // Charts use the parameters of the report's last run. The page isn't asked for them again.
  const forCharts = await Promise.all([report.onPreExecuteReport(), report.onPreExecuteReport()]);
  expect(forCharts).toEqual([{ parameters: { Once: 1 } }, { parameters: { Once: 1 } }]);
  // Two runs make two calls. The two requests for charts add none.
  expect(onBeforeExecuteReport).toHaveBeenCalledTimes(2);
});

test('a save makes clean what it sent, and no more', async () => {
  const report = await openRunReport();
  report.onHideColumn('Hours');
  const saving = report.onSaveReportSettings({ settingsState: { name: 'Mine' } });
  // Waits until the save is on its way, so that the next change comes too late to be part of it.
  await vi.waitFor(() => expect(report.requests.some(({ method }) => method === 'PUT')).toBe(true));
  report.onHideColumn('Hidden');
  await saving;
  // The save sent Name and Hidden, which become the new initial values. The current fields are
  // just Name, so one unsaved change remains.
  expect(report.state).toMatchObject({
    name: 'Mine',
    fields: ['Name'],
    initialValues: { fields: ['Name', 'Hidden'] },
  });
  expect(hasChanges(report.state)).toBe(true);
});

test.each([
  ['PUT', false],
  ['POST', true],
])(
  'a save that ends once another view is open leaves that one alone: %s',
  async (wanted, isCreateNew) => {
    let answerSave = () => {};
    const waits = new Promise<void>((resolve) => {
      answerSave = resolve;
    });
    // Requests for rows are sent with POST too, so they have to be excluded from the saves.
    const isSave = ({ method, url }: Request) => method === wanted && !url.endsWith('/execution');
    // For a save, the answer is a promise that later yields undefined. The fake service then gives
    // its usual response, so the save succeeds, but only after answerSave is called.
    const report = await openRunReport({}, (request) => isSave(request) && waits);
    const saving = report.onSaveReportSettings({ settingsState: { name: 'Mine', isCreateNew } });
    await vi.waitFor(() => expect(report.requests.some(isSave)).toBe(true));
    report.setProps({ settingsId: 8 });
    (await report.getRun(2)).succeed();
    await report.settle();
    report.onHideColumn('Hours');
    // View 8 has an unsaved change by now. The late answer, with id 7 for PUT or id 9 for POST,
    // must neither rename view 8 nor change its initial values, which would hide that change.
    const before = report.state;
    answerSave();
    await saving;
    const { id, settingsId, settingsName, fields, initialValues } = report.state;
    expect({ id, settingsId, settingsName, fields, initialValues }).toEqual({
      id: 8,
      settingsId: 8,
      settingsName: 'View 8',
      fields: ['Name', 'Hidden'],
      initialValues: before.initialValues,
    });
    expect(hasChanges(report.state)).toBe(true);
  },
);

test('a new view takes the place of the old one without being loaded, and runs', async () => {
  const report = await openRunReport();
  report.onHideColumn('Hours');
  (await report.getRun(2)).succeed();
  await report.settle();
  await report.onSaveReportSettingsAndRun({ name: 'New', isCreateNew: true });
  (await report.getRun(3)).succeed();
  await report.settle();
  expect(report.state).toMatchObject({
    id: 9,
    fields: ['Name', 'Hidden'],
    inlineMessages: [{ type: 'success' }],
  });
  // The response to the POST already contains the whole view with its id, 9, so loading it again
  // would be a needless request.
  expect(
    report.requests.filter(({ method, url }) => method === 'GET' && url.endsWith('/9')),
  ).toEqual([]);
  // The page that embeds the report can still open the view from which the new one was created.
  report.setProps({ settingsId: 7 });
  (await report.getRun(4)).succeed();
  await report.settle();
  expect(report.state.id).toBe(7);
});

test('who leaves and saves stays with all changes if that fails', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const report = await openRunReport({}, ({ method }) =>
    method === 'PUT'
      ? Response.json({ user_messages: [{ text: 'Not now.' }] }, { status: 400 })
      : undefined,
  );
  report.onHideColumn('Hours');
  const way = { onContinue: vi.fn(), onStay: vi.fn() };
  await report.saveBeforeLeave(way);
  // Each entry is the list of arguments of one call: onContinue was never called, and onStay once
  // without arguments.
  expect([way.onContinue.mock.calls, way.onStay.mock.calls]).toEqual([[], [[]]]);
  expect(report.state).toMatchObject({
    fields: ['Name', 'Hidden'],
    inlineMessages: [{ message: 'Not now.' }],
  });
  report.onMarkViewAsDeleted();
  // A deleted view can't be updated, so this attempt opens the dialog for saving under another
  // name.
  await report.saveBeforeLeave(way);
  expect(report.dialogs.openSaveAs).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

/**
 * The choice is kept by row key across pages, so it can contain keys that aren't among the loaded
 * rows, such as 5.
 */
const LOOKUP: RowSelectionSettings = {
  mode: 'MULTI_SELECT_ALL_PAGES',
  isRowKeyBasedRowSelection: true,
  rowKeyType: 'number',
  isAllowExternallySelectedRows: true,
  isAllowSelectAll: true,
};

test('a lookup’s choice outlives pages, failures and other views', async () => {
  const onChangeSelectedRows = vi.fn();
  const onReportChange = vi.fn();
  const report = await openRunReport({
    rowSelectionSettings: LOOKUP,
    onChangeSelectedRows,
    onReportChange,
    selectedRows: [{ value: 5, name: 'Five' }],
  });
  const tick = (value: number) =>
    report.onSelectedRowsAddOrRemove({ isAdd: true, selectedRowsDelta: [{ value, name: '' }] });
  const getKeys = () => report.reportContext.getRowSelection().getSelectedRows();
  tick(11);
  report.onPaginationChange({ ...PAGE, pageNumber: 2 });
  // Page 2 is still loading, so row 12 of page 1 is ticked while its page is being left. The tick
  // must survive the arrival of rows 21 and 22.
  tick(12);
  (await report.getRun(2)).succeed();
  await report.settle();
  report.onPaginationChange({ ...PAGE, pageNumber: 3 });
  (await report.getRun(3)).refuse();
  await report.settle();
  expect(report.state.inlineMessages).toMatchObject([{ message: 'Not today.', type: 'error' }]);
  expect(getKeys()).toEqual([5, 11, 12]);
  // One call for each tick. Neither the load of page 2 nor the refusal of page 3 is reported as a
  // change of the choice.
  expect(onChangeSelectedRows).toHaveBeenCalledTimes(2);

  // The page that embeds the report first passes back the report's selection, and then another one.
  report.setProps({ selectedRows: onChangeSelectedRows.mock.lastCall?.[0] });
  // A different selection replaces the old one even though the view changes in the same update.
  report.setProps({ selectedRows: [{ value: 21, name: '' }], settingsId: 8 });
  (await report.getRun(4)).succeed();
  await report.settle();
  expect(getKeys()).toEqual([21]);
  report.onSelectAllStateChange({ selectAllState: 'allOnReport' });
  report.onPaginationChange({ ...PAGE, pageNumber: 2 });
  (await report.getRun(5)).succeed();
  await report.settle();
  // With everything selected, the rows of a newly loaded page become selected as they arrive: page
  // 2 has the keys 21 and 22.
  expect(report.state).toMatchObject({
    selectAllState: 'allOnReport',
    selectedRows: [{ value: 21 }, { value: 22 }],
  });
  // The two ticks made two calls, and all steps since then added one. Selections that come from
  // the host aren't each reported back to it.
  expect(onChangeSelectedRows).toHaveBeenCalledTimes(3);
  report.reportContext.clearSelection();
  expect(onChangeSelectedRows).toHaveBeenLastCalledWith([]);
  expect(onReportChange.mock.calls.map(([{ type }]) => type)).toEqual([
    'settings-id-changed',
    'has-selected-rows',
  ]);
});

test('a page also hears when a load empties its choice', async () => {
  const onChangeSelectedRows = vi.fn();
  const rowSelectionSettings = {
    ...LOOKUP,
    isAllowExternallySelectedRows: false,
    isAllowSelectAll: false,
  };
  const report = await openRunReport({ rowSelectionSettings, onChangeSelectedRows });
  const row = { value: 11, name: 'Row 1' };
  report.onSelectedRowsAddOrRemove({ isAdd: true, selectedRowsDelta: [row] });
  report.reportContext.refreshReport();
  (await report.getRun(2)).succeed();
  await report.settle();
  // Row 11 is part of the reloaded page too, but without a choice given by the host, the refresh
  // still clears it. The second call, with an empty list, tells the host.
  expect(onChangeSelectedRows.mock.calls).toEqual([[[row]], [[]]]);
});

test('a view that takes too long can be made in the background, and is locked meanwhile', async () => {
  const posted: string[] = [];
  const report = await openReport({}, ({ method, url }) => {
    if (!url.endsWith('/scheduled')) return undefined;
    posted.push(method);
    const pending_exports = [{ status: 'PENDING' }];
    return method === 'GET' ? [{ name: 'View 7', settings_id: 7, pending_exports }] : { id: 1 };
  });
  // This header on the refusal makes the report offer a run in the background. The fake dialog
  // accepts at once, so the POST that schedules it follows, and then the GET that finds it
  // pending.
  (await report.getRun(1)).refuse({ 'x-retry-type': 'schedule' });
  await vi.waitFor(() => expect(report.state.inProgressExportsMessages).toHaveLength(1));
  expect(report.state.loadingState).toBe(ReportLoadingState.BACKGROUND_EXPORT);
  expect(posted).toEqual(['POST', 'GET']);
  await report.onRunReport();
  // The run button does nothing while the background run is pending, so no second request for rows
  // is sent.
  expect(report.runs).toHaveLength(1);
  report.runner.stop();
});

test('a host adds columns as far as the report has them', async () => {
  const report = await openRunReport({ reportKey: '44' });
  const { addFields } = createReportActions(report);
  // The fake service knows New but not Nowhere. The known column is added all the same, and the
  // result tells the host that one is missing.
  expect(await addFields(['New', 'Nowhere'])).toBe('NOT_ALL_ADDED');
  expect(report.state.fields).toEqual(['Name', 'Hours', 'Hidden', 'New']);
  // A column that is already there counts as success and isn't added twice.
  expect(await addFields(['New'])).toBe('SUCCESS');
  expect(report.state.fields).toHaveLength(4);
});

test('a host that shows one chart keeps itself what is shown', async () => {
  const onChangeSingleChartModeSettings = vi.fn();
  const onOpenSavedSettingsById = vi.fn(async () => {});
  const report = await openRunReport({
    isSingleChartMode: true,
    onChangeSingleChartModeSettings,
    onOpenSavedSettingsById,
  });
  report.onChangeReportDataMode('CHARTS');
  await report.onOpenSavedSettingsById(9);
  // The host gets both choices in the service's format, with the id 9 as a string. The report's
  // own mode doesn't change, and the usual handler for opening views isn't called.
  expect(onChangeSingleChartModeSettings.mock.calls).toEqual([
    [{ view_mode: 'CHARTS' }],
    [{ report_settings_id: '9' }],
  ]);
  expect(report.state.view_mode).toBe('DATA');
  expect(onOpenSavedSettingsById).not.toHaveBeenCalled();
});
