/*
 * Follows a report view on its round trip: a stored record is loaded into a `ReportState`, the
 * state is turned into the request of a run, an export or a save, and the answer to a save is
 * merged back into the state. Expected values lean on what a save starts from, the stored view
 * kept in the state, so a test that needs another stored view alters the record before loading it.
 * Saved bodies are compared after a pass through JSON. Toggles count as shared state: they are
 * replaced on `User` and must be restored between tests.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { emptyEachPart } from '../../../runtime/objects/emptyEachPart';
import type { ReportViewSettings } from '../../../services/reports/reportViewRecords';
import { loadDataHandle } from '../changes/answers';
import { loadedData as readRows } from '../execution/loadedData';
import type { ReportState } from '../ReportState';
import { serializeDeliverWithPayroll } from './deliverWithPayroll';
import { createView, loadView } from './fakeView';
import { loadedSettings } from './loadedSettings';
import { createdSettings, updatedSettings } from './savedViews';
import { settingsForExecution, settingsForExport } from './sentSettings';
import { settingsForSaving } from './viewWrites';

// Without this, toggles that one test switches on would stay on in the next, and a run would then
// send `column_settings` where its absence is expected.
afterEach(() => vi.restoreAllMocks());

/**
 * Only the name is given, so type, description, access and `run_immediately` have to come from the
 * stored view.
 */
const ATTRIBUTES = { name: 'Overtime' };
/** The body of a request, as the service receives it. */
const send = <Body>(body: Body): Body => JSON.parse(JSON.stringify(body));
/**
 * JSON drops keys whose value is `undefined`, which is why tests can use `not.toHaveProperty` on a
 * body although the code sets `page` or `schedule` to `undefined`.
 */
const save = (state: ReportState) => send(settingsForSaving(state, ATTRIBUTES));
/**
 * Toggles that aren't listed are off, so a call without names switches off all of them.
 */
const setToggles = (...toggles: string[]) =>
  vi.spyOn(User, 'isToggleEnabled').mockImplementation((name) => toggles.includes(name));

test('what is missing in a view keeps it neither from opening nor from being saved', () => {
  // Loading happens inside the callback too, so a throw in either step fails the test, and the
  // path passed as message tells which part was emptied.
  for (const { path, record } of emptyEachPart(createView())) {
    // Skips `settings` and `report`, without which there is no view.
    if (!/^(settings|report) /.test(path)) expect(() => save(loadView(record)), path).not.toThrow();
  }
});

// Formats are compared on their own, because saving completes and reorders them. In the rest,
// `access` is reduced to its two sharing fields, and `page.number` is 0 whatever page was open.
test('a view that nobody has changed is saved as it was stored', () => {
  const { settings, report: _report, _links, id: _id, owner: _owner, ...view } = createView();
  const body = save(loadView());
  const { formats, ...rest } = body.settings;
  // `toEqual` treats `undefined` as missing, so `schedule: undefined` demands that no schedule is
  // sent: neither of the two schedulable flags is set here.
  expect({ ...body, settings: rest }).toEqual({
    ...view,
    access: { type: 'PERSONAL', employee_selector: { id: 3, display_name: 'Ann' } },
    schedule: undefined,
    report_height: 41,
    original_settings_id: 7,
    settings: {
      ...settings,
      formats: undefined,
      page: { number: 0, size: 20 },
      extra_settings: { ...settings.extra_settings, show_header: true },
      parameters: {},
      view_mode: 'DATA',
    },
  });
  const usual = { padding: ' ', export: true };
  // Shown columns come first in table order, then stored leftovers. The `future` beside `format`
  // survives through `mergeWithStored`, the one inside it through `pickUnknown`; dropping either
  // step would erase data that the client doesn't know.
  expect(formats).toEqual([
    {
      field_name: 'Name',
      future: 'entry',
      format: { ...usual, label: 'Who', future: 'format', later: true },
    },
    { field_name: 'Hours', index: 0, format: { ...usual, label: 'Week 1' } },
    {
      field_name: 'Hours',
      index: 1,
      format: { ...usual, label: 'Week 2', alignment: 'Center', width: 200 },
    },
    { field_name: 'Boxes', format: { ...usual, width: '40' } },
    // Columns that aren't shown keep their stored formats, since the user can't have changed them.
    { field_name: 'Gone', format: { label: 'Was here' } },
    { field_name: 'Hidden', format: { label: 'Later' } },
  ]);
});

// The state counts pages from 1 and the request from 0, so page 3 is sent as number 2. A save
// would send 0 instead.
test('a run names what can be seen, and the page in sight', () => {
  const state = loadView(createView(), { paging: { pageNumber: 3, rowsOnPage: 20 } });
  const body = send(settingsForExecution(state));
  expect(body).toMatchObject({
    id: 7,
    name: 'Overtime',
    fields: ['Name', 'Hours'],
    page: { number: 2, size: 20 },
    groups: [{ level: 0, name: 'Name', future: 'group' }],
    filters: createView().settings.filters,
    orders: [{ field_name: 'Name', is_descending: true }],
    selectors: [{ name: 'Day', parameters: { date: expect.stringMatching(/^\d{4}-/) } }],
  });
  expect(body.groups?.[0]).not.toHaveProperty('columns');
  // The first two belong to saved settings only, while `column_settings` is missing because its
  // toggle is off.
  for (const name of ['run_immediately', 'filter_collapsed', 'column_settings']) {
    expect(body).not.toHaveProperty(name);
  }
  // A run sends an explicit `null` for missing or empty groups, whereas a save passes
  // `state.groups` on as it is.
  expect(settingsForExecution({ ...state, groups: undefined }).groups).toBeNull();
});

test('a view without pages is run and saved without, though its answer counted them', () => {
  const view = createView();
  // Must precede `loadView`: `getOwnPaging` looks at the stored view's `page`, and ignores
  // `state.paging` when that is missing.
  view.settings.page = undefined;
  const state = loadView(view, { paging: { pageNumber: 1, rowsOnPage: 20 } });
  expect(settingsForExecution(state).page).toBeUndefined();
  expect(save(state).settings).not.toHaveProperty('page');
});

// Each row holds a title, the settings that replace those of the stored view, and the part of the
// state that must result. In the first, page 2 becomes 3, and the size of 50 falls back to 10,
// since only 10 and 20 are offered.
test.each<[string, Partial<ReportViewSettings>, Partial<ReportState>]>([
  [
    'a size of pages that isn’t offered',
    { page: { number: 2, size: 50, row_options: [10, 20] } },
    { paging: { pageNumber: 3, rowsOnPage: 10, rowOptions: [10, 20], totalRows: 0 } },
  ],
  [
    'next to nothing',
    { extra_settings: undefined, filters: undefined, orders: undefined, groups: null },
    {
      extra_settings: { show_header: true },
      parameters: {},
      view_mode: 'DATA',
      filters: {},
      sorting: [],
      groups: undefined,
    },
  ],
  [
    'a hidden head, and open filters',
    { extra_settings: { show_header: false }, filter_collapsed: false },
    { extra_settings: { show_header: false }, isFilterPanelVisible: true },
  ],
])('a view is read that has %s', (_, settings, expected) => {
  const view = createView();
  // Replaces whole settings rather than merging them, so `extra_settings` keeps nothing of its
  // former content.
  Object.assign(view.settings, settings);
  expect(loadedSettings('42', view)).toMatchObject(expected);
});

test('schedules are offered where report and person allow them', () => {
  const view = createView();
  const access = { schedule_to_delivery_destination_enabled: true, schedule_saved_reports: true };
  Object.assign(view, { access });
  // Both rights are granted, yet delivery destinations stay unavailable for this report, so the
  // rights alone don't decide.
  expect(loadedSettings('REPORT_TIME_DOT_BOARD', view)).toMatchObject({
    isMyCompletedReportsSchedulable: true,
    isDeliveryDestinationsSchedulable: false,
    schedule: { enabled: true, days: ['MONDAY'] },
    displayTimeStamp: true,
  });
  // One of the two flags is enough for `settingsForSaving` to include the schedule.
  expect(save(loadView(view)).schedule).toEqual({ enabled: true, days: ['MONDAY'] });
});

test('pins are counted from the left, and column settings sent, once a company has them', () => {
  const state = loadView();
  const pin = (order: number) => ({ freeze: { side: 'LEFT' as const, order } });
  const [name, hours, boxes] = state.columns;
  if (!name || !hours || !boxes) throw new Error('Columns are missing.');
  const columns = [
    { ...name, format: pin(1), column_settings: { settings: { photo: false } } },
    hours,
    { ...boxes, format: { ...pin(2), width: '' } },
  ];
  // Builds the formats anew on each call, so the same columns can be compared before and after the
  // toggles change.
  const listPins = () =>
    settingsForExecution({ ...state, columns }).formats?.map(({ format }) => format.freeze?.order);
  // The two `undefined` entries are the repeated `Hours` columns, which aren't pinned. Without the
  // toggle, the orders 1 and 2 are sent untouched; with it, `numberFrozenColumns` makes them 0 and
  // 1.
  expect(listPins()).toEqual([1, undefined, undefined, 2]);
  setToggles('REPORTS_UI_MODERNIZATION_R102', 'REPORTS_EMPLOYEE_SUMMARY_COLUMN');
  expect(listPins()).toEqual([0, undefined, undefined, 1]);
  const { settings } = save({ ...state, columns });
  expect(settings.column_settings).toEqual([{ field_name: 'Name', settings: { photo: false } }]);
  // Index 3 is `Boxes`, after `Name` and two entries for `Hours`. Its emptied width is sent as 0,
  // which also overrides the stored width of 40.
  expect(settings.formats?.[3]?.format).toMatchObject({ width: 0 });
});

// `Name` was shown by the stored view and is still in the report, so its absence from `columns`
// counts as removal. `Gone` and `Hidden` don't meet both conditions and keep their formats.
test('a column that was taken away takes its format along', () => {
  const state = loadView();
  const columns = state.columns.filter(({ name }) => name !== 'Name');
  const { formats } = save({ ...state, columns, fields: ['Gone', 'Hours', 'Boxes'] }).settings;
  const names = new Set(formats?.map(({ field_name }) => field_name));
  expect([...names]).toEqual(['Hours', 'Boxes', 'Gone', 'Hidden']);
});

test('weeks that are out of sight keep their looks, and have them when they come back', () => {
  const view = createView();
  const third = { field_name: 'Hours', index: 2, format: { label: 'Third', future: 1 } };
  view.settings.formats?.push(third);
  // Imitates an answer whose rows have only the given weeks, and returns the state after it was
  // loaded.
  const run = (prevState: ReportState, ...indexes: number[]) => {
    const columns = indexes.map((index) => ({
      name: 'Hours',
      index,
      label: `Week ${index}`,
      data_type: 'double' as const,
    }));
    const rowSelectionSettings = { mode: 'MULTI_SELECT' as const };
    const loadedData = readRows({ response: { header: { columns } }, allColumns: [] });
    if (!loadedData) throw new Error('The rows could not be read.');
    return loadDataHandle({ prevState, loadedData, rowSelectionSettings });
  };
  const getThird = (state: ReportState) =>
    save(state).settings.formats?.filter(({ index }) => index === 2);
  const short = run(loadView(view), 0);
  // The state has no column for week 2 now, so the entry can only come from the stored formats,
  // which `mergeWithStored` keeps because `Hours` as a whole wasn't taken away.
  expect(getThird(short)).toEqual([third]);
  // Continues from the shortened state, not from a fresh load, to prove that the format returns to
  // the column. The match is partial, since a format built from a column may carry more
  // attributes.
  expect(getThird(run(short, 0, 1, 2))).toMatchObject([third]);
});

test('what people set for a column is there again after the view was loaded', () => {
  // With the toggle off, the stored value would reach the save through `...stored` alone, and the
  // merge wouldn't be tested.
  setToggles('REPORTS_EMPLOYEE_SUMMARY_COLUMN');
  const { column_settings } = createView().settings;
  expect(loadView().columns[0]?.column_settings).toEqual({ settings: { photo: true } });
  expect(save(loadView()).settings.column_settings).toEqual(column_settings);
  // The `type` of a column's settings may come with the report's column, and not with the view.
  const view = createView();
  const named = view.report.columns?.find(({ name }) => name === 'Name');
  // If the column weren't found, the type would land in a discarded object and the expectation
  // below would fail.
  Object.assign(named ?? {}, { column_settings: { type: 'photo' } });
  expect(loadView(view).columns[0]?.column_settings).toEqual({
    type: 'photo',
    settings: { photo: true },
  });
});

test('a view is read and saved with nothing where lists should be, or a column named twice', () => {
  const view = createView();
  const { settings, report } = view;
  const lists = ['filters', 'formats', 'orders', 'selectors', 'column_settings', 'groups'];
  Object.assign(settings, Object.fromEntries(lists.map((name) => [name, null])));
  Object.assign(report, { selectors: null, chart_selectors: null });
  settings.fields = ['Name', 'Hours', 'Name'];
  const state = loadView(view);
  expect(state.columns.map(({ name }) => name)).toEqual(['Name', 'Hours']);
  // A run removes the duplicate with a `Set`, but the save in the next step keeps the list of
  // fields exactly as stored.
  expect(settingsForExecution(state).fields).toEqual(['Name', 'Hours']);
  expect(save(state).settings).toMatchObject({ fields: settings.fields, filters: [], orders: [] });
  Object.assign(settings, { fields: null });
  expect(save(loadView(view)).settings.fields).toEqual([]);
});

test('an empty parameter or kind of file keeps no report from opening', () => {
  const view = createView();
  const pdf = { type: 'PDF' };
  Object.assign(view.report, { selectors: [null], export: { export_types: [null, pdf] } });
  const { selectors, exportSettings } = loadView(view);
  expect([selectors, exportSettings.export_types]).toEqual([[], [pdf]]);
});

// The empty watermark is falsy, so `settingsForExport` leaves the view's own `Draft` in place. A
// save reads only `extra_settings` and never the host's additions.
test('a host’s header and watermark are in exported files, and in no view', () => {
  const state = loadView(createView(), {
    custom_extra_settings: { extra_export_header_data: 'Ann', watermark: '' },
  });
  const extra = { watermark: 'Draft', future: 'extra', show_header: true };
  expect(settingsForExport(state).extra_settings).toEqual({
    ...extra,
    extra_export_header_data: 'Ann',
  });
  expect(save(state).settings.extra_settings).toEqual(extra);
});

test('what changed during a save stays changed', () => {
  const sent = loadView(createView(), { savedSettings: [] });
  const newest = {
    ...sent,
    fields: ['Name'],
    columns: [],
    schedule: null,
    extra_settings: { newer: true },
    custom_filter: { enabled: true },
  };
  const answer = { ...createView(), name: 'Renamed', locked: true };
  // `sent` is the older state and `newest` the current one. The explicit list replaces the
  // default, which would update the list in the state.
  const state = updatedSettings({ view: answer, sent }, newest, []);
  const { fields, columns, schedule, extra_settings, custom_filter } = newest;
  expect(state).toMatchObject({ fields, columns, schedule, extra_settings, custom_filter });
  expect(state).toMatchObject({ name: 'Renamed', settingsName: 'Renamed', locked: true });
  // The answer becomes the new basis, so later saves build on it instead of the view loaded
  // earlier.
  expect(state.storedView).toEqual(answer);
});

test('a new view takes its place in the list, as the only default', () => {
  const listed = [
    { id: -1, name: 'Usual', access: {} },
    { id: 7, name: 'Overtime', access: {}, default: true, isSelected: true },
  ];
  const sent = loadView(createView(), { savedSettings: listed });
  const view = { ...createView(), id: 9, name: 'Night shifts', default: true };
  // View 9 isn't in the list yet. Because it is the default, `withoutDefault` clears the mark of
  // view 7, and the selection moves along with the new id.
  const marks = createdSettings({ view, sent }, sent).savedSettings?.map((setting) => [
    setting.id,
    Boolean(setting.default),
    setting.isSelected,
  ]);
  expect(marks).toEqual([
    [-1, false, false],
    [9, true, true],
    [7, false, false],
  ]);
  // The copied view's emails aren't copied.
  const emailed = { ...sent, isActiveEmailConfig: true };
  // The flag is derived from the answer's `email_configs_count`, so the `true` in the state must
  // not survive.
  expect(createdSettings({ view, sent }, emailed).isActiveEmailConfig).toBe(false);
  // A list of views that hasn't been loaded yet stays `undefined`.
  const early = { ...sent, savedSettings: undefined };
  expect(createdSettings({ view, sent }, early).savedSettings).toBeUndefined();
});

test('what comes along with payrolls is saved with what was chosen', () => {
  const lists = {
    available_delivery_policies: [],
    available_pay_period_profiles_lists: [],
    available_payroll_types_lists: [],
  };
  const delivery_policy = { id: 4, name: 'Paper' };
  const settings = { delivery_policy, eligible_payroll_types_list: {}, copies_number: 0 };
  // Zero copies are raised to 1, and lists that the input lacks are sent as empty arrays.
  expect(serializeDeliverWithPayroll(settings)).toEqual({
    enabled: false,
    copies_number: 1,
    priority: 0,
    delivery_policy,
    ...lists,
  });
});
