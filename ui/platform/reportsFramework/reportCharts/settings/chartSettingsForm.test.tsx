/*
 * Opens the chart form in a real side panel and drives it as a user would, while spies stand in
 * for the chart service. `open` supplies a report with three chart types, and each test overrides
 * just the props it is about. The tests check what reaches the service or the host's callbacks,
 * and whether the panel closes or stays. They cover repeated saving after errors, leaving with
 * changes, editing, copying, and selecting employees.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { openChartForm } from '../area/openChartForm';
import { ReportChartSettingsService } from '../data/ReportChartSettingsService';
import { fakeChart, fakeChartFields } from '../fakeCharts';
import type { ChartSettingDto, ReportChartSetting } from '../model/chartRecords';
import type { ChartFormProps } from './CreateReportChartSettingsContainer';

setUpPopupPage();
const getChartFields = vi.spyOn(ReportChartSettingsService, 'getChartFields');
const getCharts = vi.spyOn(ReportChartSettingsService, 'getChartSettings');
const create = vi.spyOn(ReportChartSettingsService, 'createReportChartSetting');
const update = vi.spyOn(ReportChartSettingsService, 'updateReportChartSetting');
const unsavedChanges = vi.spyOn(leaveDialogs, 'unsavedChanges');
const onUpdate = vi.fn(async (_: ReportChartSetting[]) => {});
// Clearing the mocks forgets their calls, but not the answers that a test has set. The defaults
// are therefore set again, or the charts listed in one test would show up in the next.
beforeEach(() => {
  vi.clearAllMocks();
  getChartFields.mockResolvedValue(fakeChartFields);
  getCharts.mockResolvedValue([]);
  create.mockResolvedValue(fakeChart({ id: 9 }));
  update.mockResolvedValue(fakeChart({ id: 9 }));
  // The question about unsaved changes gets no answer, so the panel stays open and a test can go
  // on using it.
  unsavedChanges.mockReturnValue();
});

/**
 * VBAR isn't the first type here, yet a new chart starts with it. EMHLINE comes without a limit
 * for categories, which becomes 0.
 */
const open = (more: Partial<ChartFormProps> = {}) =>
  openChartForm({
    reportId: 'HOURS',
    settingsId: 7,
    onUpdate,
    chartTypes: [
      { type: 'PIE', categories_max: 1, metrics_max: 1 },
      { type: 'VBAR', categories_max: 3, metrics_max: 3 },
      { type: 'EMHLINE', metrics_max: 3 },
    ],
    onCancel: () => SidePanelService.close(),
    ...more,
  });
const panel = page.getByRole('dialog');
const button = (name: string) => page.getByRole('button', { name, exact: true });
const title = page.getByRole('textbox', { name: 'Title' });

// The chart is stored as 9 before `onCreate` rejects. The second attempt must therefore update
// chart 9 with the newer title, and then call `onCreate` again.
test('what fails after a chart was stored makes no second one', async () => {
  const onCreate = vi.fn().mockRejectedValueOnce({ errors: [{ message: 'The list is locked.' }] });
  await open({ onCreate });
  await title.fill('Mine');
  await button('Save').click();
  await expect.element(page.getByText('The list is locked.')).toBeVisible();
  await title.fill('Mine, too');
  await button('Save').click();
  await expect.element(panel).not.toBeInTheDocument();
  expect(create).toHaveBeenCalledOnce();
  expect(update.mock.calls[0]?.[2]).toMatchObject({ id: 9, chartTitle: 'Mine, too' });
  expect(onCreate).toHaveBeenCalledTimes(2);
});

test('a chart whose answer was lost is there once', async () => {
  // Chart 8 already has the same title, so the title alone can't tell which chart the lost request
  // has stored.
  const old = fakeChart({ id: 8, chart_title: 'Mine' });
  getCharts.mockResolvedValue([old]);
  // The chart is stored, as the longer list shows, but the caller only sees an error.
  create.mockImplementationOnce(async () => {
    getCharts.mockResolvedValue([old, fakeChart({ id: 9, chart_title: 'Mine' })]);
    throw new Error('Offline');
  });
  await open({ onCreate: async () => {} });
  await title.fill('Mine');
  await button('Save').click();
  await expect.element(page.getByText(/nothing will be there twice/)).toBeVisible();
  await button('Save').click();
  await expect.element(panel).not.toBeInTheDocument();
  expect(create).toHaveBeenCalledOnce();
  // The update goes to 9, which joined the list during the failed request, and not to 8, which was
  // there before.
  expect(update.mock.calls[0]?.[2]).toMatchObject({ id: 9, chartTitle: 'Mine' });
});

test('only a chart that somebody has begun is asked about, and never by Cancel', async () => {
  await open();
  await expect.element(title).toBeVisible();
  // The form has filled in columns and a title by itself by now. That doesn't count as a change,
  // so Escape closes the panel at once.
  await userEvent.keyboard('{Escape}');
  await expect.element(panel).not.toBeInTheDocument();
  await open();
  await title.fill('Mine');
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(unsavedChanges).toHaveBeenCalledOnce());
  await button('Cancel').click();
  await expect.element(panel).not.toBeInTheDocument();
  // Still the one call from Escape: Cancel closes the changed form without asking.
  expect(unsavedChanges).toHaveBeenCalledOnce();
});

test('a changed chart keeps what the form doesn’t show, and an unchanged one isn’t sent', async () => {
  const filters = [{ field_name: 'Team', operator: { name: '=' }, values: ['Care'] }];
  // None of these fields has a control in the form. `visible: false` matters most, as the form's
  // data would otherwise say true by default.
  const kept = { id: 4, filters, report_chart_height: 7, visible: false, _links: { update: 'x' } };
  const chartSetting = fakeChart({ ...kept, metrics: ['Hours'] });
  await open({ chartSetting });
  await button('Save').click();
  await expect.element(panel).not.toBeInTheDocument();
  // Saving without a change closes the panel like Cancel, and the host hears nothing.
  expect(onUpdate).not.toHaveBeenCalled();
  await open({ chartSetting });
  await title.fill('Renamed');
  await button('Save').click();
  await vi.waitFor(() => expect(onUpdate).toHaveBeenCalledOnce());
  const [changed] = onUpdate.mock.lastCall?.[0] ?? [];
  expect(changed).toMatchObject({ ...kept, chart_title: 'Renamed', chart_type: 'VBAR' });
});

test('of three metrics, the second one goes alone', async () => {
  await open({ chartSetting: fakeChart({ id: 4, metrics: ['Hours', 'Extra', 'People'] }) });
  // The button carries the column's label, "Extra hours", while the saved metric has the id
  // "Extra".
  await button('Remove Extra hours').click();
  await button('Save').click();
  await vi.waitFor(() => expect(onUpdate).toHaveBeenCalledOnce());
  const [changed] = onUpdate.mock.lastCall?.[0] ?? [];
  // The first and third metrics keep their order, and the gap isn't filled with another column.
  expect(changed?.metrics.map(({ id }) => id)).toEqual(['Hours', 'People']);
});

test('a chart of the report itself is copied, unless its host keeps it', async () => {
  const onClone = vi.fn(async () => {});
  // With this id the form opens as a copy, as its title and button show.
  const chartSetting = fakeChart({ id: -3, metrics: ['Hours'] });
  await open({ chartSetting, onClone });
  await expect.element(title).toHaveValue('Copy of Working time');
  await button('Save a copy').click();
  // The host gets the stored copy together with the id of the chart it was made from.
  await vi.waitFor(() => expect(onClone).toHaveBeenCalledWith(fakeChart({ id: 9 }), -3));
  expect(create.mock.lastCall?.[2]).toMatchObject({ visible: false });
  await expect.element(panel).not.toBeInTheDocument();
  // When the host stores charts itself, the same chart can be edited in place: it keeps its id -3
  // and goes to `onUpdate`, not to the service.
  await open({ chartSetting, isExternalChangeHandling: true });
  await title.fill('Ours');
  await button('Save').click();
  await vi.waitFor(() => expect(onUpdate).toHaveBeenCalledOnce());
  const [changed] = (onUpdate.mock.lastCall?.[0] ?? []) as ChartSettingDto[];
  expect(changed).toMatchObject({ id: -3, metrics: [{ label: 'Hours', data_type: 'TIME' }] });
});

test('a chart of people needs somebody to show', async () => {
  const employees = [{ id: '1', full_name: 'Ann' }];
  // Only the fields that these tests need are filled in, hence the cast.
  const selector = (name: string, parameters: object, options = {}) =>
    ({ name, type: name, label: name, parameters, options }) as ReportSelector;
  const profiles = [
    { id: 'P', display_name: 'Leads', employees },
    { id: 'Q', display_name: 'Buyers', employees: [] },
  ];
  // Profile P is selected and has one employee, Ann. `accounts` lists the selected employees by
  // id, so '' selects nobody and '1' selects Ann.
  const withPeople = (accounts: string) => [
    selector('SuccessionProfile', { selectedProfile: 'P' }, { succession_profiles: profiles }),
    selector('EmployeeSuccessionProfile', {}, { succession_profiles: profiles }),
    selector('ChartAccountList', { accounts }),
  ];
  await open({ chartSelectors: withPeople('') });
  await expect.element(button('Save')).toBeDisabled();
  await button('Cancel').click();
  await open({ chartSelectors: withPeople('1') });
  await expect.element(button('Save')).toBeEnabled();
  // Buyers has no employees, so the new profile leaves nobody to show and saving is blocked again.
  await page.getByRole('combobox', { name: 'SuccessionProfile' }).selectOptions('Buyers');
  await expect.element(button('Save')).toBeDisabled();
});

test('columns that couldn’t be loaded come with another try', async () => {
  // Only the first request fails. The next one gets the columns set in `beforeEach`.
  getChartFields.mockRejectedValueOnce({ errors: [{ message: 'Too busy.' }] });
  await open();
  await expect.element(page.getByText('Too busy.')).toBeVisible();
  await button('Try again').click();
  // The form starts only once the columns are there, and generates its title from the first ones
  // that fit.
  await expect.element(title).toHaveValue('Extra hours by Day');
});
