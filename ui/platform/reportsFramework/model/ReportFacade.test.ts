/*
 * Tests how a report's view opens, saves and tracks unsaved changes, mostly through `ReportFacade`
 * with a faked service. The loading tests check the order in which host settings, the snapshot for
 * change tracking and the page's stored state are applied. The saving tests send one state and
 * then pass the same or a different state to `applyTo`, as if the user had gone on working
 * meanwhile. The last tests call small helpers for visibility, the list of views and the table's
 * height directly.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import { fakeService } from '../../core/http/fakeService';
import { hasChanges, reset } from './changes/changeTracking';
import {
  isDataTableVisible,
  postProcessSavedSettings,
  setReportHeight,
} from './changes/viewChanges';
import { ReportFacade } from './ReportFacade';
import { ReportLoadingState, type ReportState } from './ReportState';
import { createView, loadView } from './views/fakeView';
import { getViewSettings } from './views/storedSettings';

afterEach(() => vi.restoreAllMocks());

/**
 * A new facade with its own collection for each call, so that no requests are shared between
 * loads.
 */
const createFacade = () => new ReportFacade({ abortableContext: new AbortableCollection() });
const view = { reportKey: '42', settingsId: 7, isInitialLoad: true, isEmbeddedReport: true };
const initialReportColumnFilters = [['Name', '=', 'Ann']] as const;

test('a view opens with what its host adds, and then with what the page has kept', async () => {
  fakeService(() => Response.json(createView()));
  const open = (more: object = {}) => createFacade().loadCurrentSettings({ ...view, ...more });
  // The host's parameters and mode are applied before the snapshot, so they don't count as
  // changes.
  const plain = await open({ parameters: { Team: 3 }, initialReportMode: 'DATA_CHARTS' });
  expect(plain).toMatchObject({ parameters: { Team: 3 }, view_mode: 'DATA_CHARTS' });
  expect([hasChanges(plain), plain.loadingState]).toEqual([false, ReportLoadingState.INITIAL]);

  // By default, the filters are added before the snapshot. “Ann” is part of the initial values,
  // and the view is clean.
  const filtered = await open({ initialReportColumnFilters });
  expect([filtered.filters.Name?.values, hasChanges(filtered)]).toEqual([['Ann'], false]);
  // With the flag off, the snapshot comes first, so the same filter counts as a change.
  const counted = { initialReportColumnFilters, isSkipInitialFiltersUponDirtyCheck: false };
  expect(hasChanges(await open(counted))).toBe(true);
  // The page's stored state is applied last. Its empty filters must remove “Ann” again, in either
  // order of filter and snapshot.
  for (const host of [{ initialReportColumnFilters }, counted]) {
    const back = await open({ ...host, savedState: { filters: {}, isExecutedReport: true } });
    expect([back.filters, hasChanges(back)]).toEqual([{}, true]);
  }
});

test('a view that doesn’t run by itself waits, unless it had run', async () => {
  // Takes the place of the facade's own request, so this test needs no faked service.
  const customSettingsLoader = async () => {
    const own = createView();
    own.settings.run_immediately = false;
    return own;
  };
  const open = (isExecutedReport: boolean) =>
    createFacade().loadCurrentSettings({
      ...view,
      customSettingsLoader,
      savedState: { isExecutedReport },
    });
  // A stored state with `isExecutedReport` is enough to run the report again, even though the view
  // itself says not to.
  expect((await open(false)).loadingState).toBe(ReportLoadingState.LOADING_PREVENTED);
  expect((await open(true)).loadingState).toBe(ReportLoadingState.INITIAL);
});

test('a save makes clean what it sent, and leaves another view alone', async () => {
  const schedules: unknown[] = [];
  // Answers a GET with an empty list of views and echoes what other requests send. A PUT, which
  // updates, gets id 7, and a new view gets id 9.
  fakeService(async (request) => {
    if (request.method === 'GET') return Response.json({ saved_settings: [] });
    const body = await request.json();
    schedules.push(body.schedule);
    return Response.json({ ...createView(), ...body, id: request.method === 'PUT' ? 7 : 9 });
  });
  const reportState = loadView(createView(), { isMyCompletedReportsSchedulable: true });
  const sent = { ...reportState, sorting: [{ name: 'Hours' }] };
  const save = (isCreateNew: boolean) =>
    createFacade().saveReportSettings({
      reportKey: '42',
      reportState: sent,
      isCreateNew,
      reportTopLevelAttrs: { name: 'Nights' },
    });
  const { applyTo } = await save(false);
  // The new initial values are built from what was sent, so the sent state has no changes left.
  expect(hasChanges(applyTo(sent))).toBe(false);
  // The user has cleared the sorting during the save. The new name arrives, but the sorting stays
  // empty and differs from the saved “Hours”, so the view is dirty.
  const newest = applyTo({ ...sent, sorting: [] });
  expect([newest.name, newest.sorting, hasChanges(newest)]).toEqual(['Nights', [], true]);
  // Stands for a view that was opened during the save. As its id isn't the sent one, it must keep
  // its name and stored view.
  const other = { ...sent, id: 8, settingsId: 8, name: 'Other' };
  expect(applyTo(other)).toMatchObject({ id: 8, name: 'Other', storedView: other.storedView });

  // A copy has no schedule, so that the report isn't sent twice.
  const copy = (await save(true)).applyTo(sent);
  expect([copy.id, copy.schedule]).toEqual([9, null]);
  // The update sends the schedule unchanged, while the copy sends null.
  expect(schedules).toEqual([{ enabled: true, days: ['MONDAY'] }, null]);
});

test('who goes back to a day that was saved saves that day, not “today”', async () => {
  fakeService(async (request) => {
    if (request.method === 'GET') return Response.json({ saved_settings: [] });
    return Response.json({ ...createView(), ...(await request.json()), id: 7 });
  });
  const opened = loadView();
  // Sets the date in each selector, as if the user had picked it.
  const choose = (state: ReportState, date: unknown) => ({
    ...state,
    selectors: state.selectors.map((selector) => ({ ...selector, parameters: { date } })),
  });
  const today = opened.selectors[0]?.parameters.date;
  const sent = choose(opened, '2020-02-03');
  const view = { reportKey: '42', reportTopLevelAttrs: { name: 'Nights' } };
  const { applyTo } = await createFacade().saveReportSettings({ ...view, reportState: sent });
  // The save stores 2020-02-03, the reset returns to it, and then the date from the opening is
  // picked again. That date must be sent as chosen, not replaced by the parameters stored before
  // the save.
  const back = choose(reset(applyTo(sent)), today);
  expect(getViewSettings({ reportState: back }).selectors).toMatchObject([
    { name: 'Day', parameters: { date: today } },
  ]);
});

test('a facade ends with its owner, so it needs one', () => {
  // The cast gets past the type check, so that the check at run time is reached.
  const abortableContext = undefined as unknown as AbortableCollection;
  expect(() => new ReportFacade({ abortableContext })).toThrow('abortableContext is mandatory');
});

// Rows are shown by default and hidden by the mode `CHARTS`, unless charts are switched off. In
// single chart mode, `DATA` in the report's own state isn't enough: the mode has to come from
// `singleChartModeSettings`.
test.each([
  [{ reportState: {} }, true],
  [{ reportState: { view_mode: 'CHARTS' } }, false],
  [{ reportState: { view_mode: 'CHARTS' }, isDisplayChart: false }, true],
  [{ reportState: { view_mode: 'DATA' }, isSingleChartMode: true }, false],
  [
    { reportState: {}, isSingleChartMode: true, singleChartModeSettings: { viewMode: 'DATA' } },
    true,
  ],
] as const)('with %j rows are in sight: %s', (display, expected) => {
  expect(isDataTableVisible(display)).toBe(expected);
});

test('the list of views marks the one that is open', () => {
  const savedSettings = [7, 8].map((id) => ({ id, name: '', access: {}, isSelected: id === 7 }));
  // View 7 is already marked, so the very same array comes back, which `toBe` checks by identity.
  expect(postProcessSavedSettings({ savedSettings, settingsId: 7 })).toBe(savedSettings);
  const marks = postProcessSavedSettings({ savedSettings, settingsId: 8 });
  expect(marks.map(({ isSelected }) => isSelected)).toEqual([false, true]);
});

test('the table has its share of the height', () => {
  // The height is limited to the range from 0 to 100: 130 becomes 100, -5 becomes 0, and 40 stays.
  const heights = [130, -5, 40].map((height) => setReportHeight(loadView(), height).report_height);
  expect(heights).toEqual([100, 0, 40]);
});
