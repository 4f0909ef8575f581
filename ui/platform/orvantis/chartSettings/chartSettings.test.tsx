/*
 * Operates the edit panel and the list of charts in a browser, by roles and names as a user would,
 * and checks what reaches the callbacks that store it. Most tests open one chart from createChart
 * and read the last call of the shared onUpdatePivotChart mock, which is reset before each test.
 * The test of the list instead keeps its own array, which its callbacks replace, so that getCharts
 * returns what was stored.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import type { PivotChartRecord } from '../contract/chartRecords';
import { createTestTable } from '../table/createTestTable';
import type { ManageChartsProps } from './DisplayPivotChartSettingsContainer';
import type { ChartSettingsProps } from './EditPanelContainer';
import { openChartSettings } from './openChartSettings';
import { openManageCharts } from './openManageCharts';

setUpPopupPage();
/**
 * Replaced by a mock that returns nothing, so a test can see that the question about unsaved
 * changes is asked without having to answer it.
 */
const unsavedChanges = vi.spyOn(leaveDialogs, 'unsavedChanges');
const onUpdatePivotChart = vi.fn<ChartSettingsProps['onUpdatePivotChart']>();
// Calls must be cleared between tests, because several of them count the calls of the shared
// mocks.
beforeEach(() => {
  vi.clearAllMocks();
  unsavedChanges.mockReturnValue();
  onUpdatePivotChart.mockResolvedValue(undefined);
  // The separators matter to the threshold test, which types 1250.5 and expects 1250.50.
  User.set({ locale: { group_separator: ',', decimal_separator: '.', currency_code: 'EUR' } });
});

/**
 * Overrides replace whole keys and aren't merged: a slice passed in more must bring its own rows
 * and measures.
 */
const createChart = (id: number, more: Partial<PivotChartRecord> = {}) => ({
  id,
  name: `Chart ${id}`,
  visible: true,
  chart: { type: 'bar' as const },
  slice: {
    rows: [{ uniqueName: 'Department' }],
    measures: [
      { uniqueName: 'Hours', aggregation: 'sum' },
      { uniqueName: 'Cost', aggregation: 'sum' },
    ],
  },
  ...more,
});
const tableApi = createTestTable();
/**
 * Exact names are needed because a name otherwise also matches as part of a longer one: “Add”
 * would find “Add threshold” too, and “Metric” would find “Metrics”.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const select = (name: string) => page.getByRole('combobox', { name, exact: true });

test('a metric keeps the focus while it is chosen, and only what has changed is saved', async () => {
  await openChartSettings({ chart: createChart(1), tableApi, onUpdatePivotChart });
  // Both metrics have a select of this name; the first belongs to Hours.
  const aggregation = select('Aggregation').first();
  await expect.element(aggregation).toBeVisible();
  // Were the row mounted anew on a change, the new select wouldn't have the focus, and the check
  // after the choice would fail.
  aggregation.element().focus();
  await aggregation.selectOptions('Average');
  await expect.element(aggregation).toHaveFocus();
  await button('Remove Cost').click();
  // The button that had the focus is gone with its row, so the focus must move to the remaining
  // metric.
  await expect.element(select('Metrics')).toHaveFocus();
  await button('Save').click();
  await vi.waitFor(() => expect(onUpdatePivotChart).toHaveBeenCalledOnce());
  const [changes] = onUpdatePivotChart.mock.lastCall?.[0] ?? [];
  // Name and chart type weren't edited and so aren't sent. The displaySettings are, although no
  // display option was touched.
  expect(Object.keys(changes ?? {}).sort()).toEqual(['displaySettings', 'id', 'slice']);
  // A removed metric stays in the slice and is marked as inactive.
  expect(changes?.slice?.measures).toMatchObject([
    { uniqueName: 'Hours', aggregation: 'average' },
    { uniqueName: 'Cost', active: false },
  ]);
  await vi.waitFor(() => expect(page.getByRole('dialog').query()).toBeNull());
});

test('beside the metrics of a bubble chart stands which one sets the size', async () => {
  const measures = ['Hours', 'Cost', 'Entries'].map((uniqueName) => ({
    uniqueName,
    aggregation: 'sum',
  }));
  const rows = [{ uniqueName: 'Department' }];
  const chart = createChart(1, { chart: { type: 'bubble' }, slice: { rows, measures } });
  await openChartSettings({ chart, tableApi, onUpdatePivotChart });
  // nth counts from 0 and the metrics stand above the dimensions, so this is the third metric.
  await button('Additional information').nth(2).click();
  await expect.element(page.getByText('Sets the size of each bubble.')).toBeVisible();
});

test('a threshold needs its value, which a refused save keeps', async () => {
  // Refuses the first update only; later ones resolve again as set in beforeEach.
  onUpdatePivotChart.mockRejectedValueOnce({ errors: [{ message: 'Somebody has locked it.' }] });
  await openChartSettings({ chart: createChart(1), tableApi, onUpdatePivotChart });
  await page.getByRole('tab', { name: 'Threshold' }).click();
  await button('Add threshold').click();
  await select('Metric').selectOptions('Sum of Cost');
  // Leaves the threshold tab with its value still empty, so the save has to bring that tab back
  // before it can focus the field.
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button('Save').click();
  const value = page.getByRole('textbox', { name: 'Value' });
  await expect.element(value).toHaveFocus();
  expect(onUpdatePivotChart).not.toHaveBeenCalled();
  await value.fill('1250.5');
  await button('Save').click();
  await expect.element(page.getByText('Somebody has locked it.')).toBeVisible();
  // The field shows two decimals, while the saved value further down is still the number 1250.5.
  await expect.element(value).toHaveValue('1250.50');
  // The refused save has stored nothing, so closing must ask first. The mocked question closes
  // nothing, and the panel stays open for the next attempt.
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(unsavedChanges).toHaveBeenCalledOnce());
  await button('Save').click();
  // The refused call counts as well, hence two.
  await vi.waitFor(() => expect(onUpdatePivotChart).toHaveBeenCalledTimes(2));
  expect(onUpdatePivotChart.mock.lastCall?.[0][0]?.thresholdSettings).toMatchObject({
    type: 'REFERENCE_LINE',
    metric: 'Cost',
    aggregation: 'sum',
    condition: { type: 'CONSTANT_VALUE', value: 1250.5 },
  });
});

test('each condition of a colour keeps its own operator and value', async () => {
  await openChartSettings({
    chart: createChart(1, { chart: { type: 'kpi' } }),
    tableApi,
    onUpdatePivotChart,
  });
  await page.getByRole('tab', { name: 'Threshold' }).click();
  await button('Add threshold').click();
  const values = page.getByRole('textbox', { name: 'Value' });
  // There is a single value field so far. “Add” brings a second one, which is why last() is needed
  // from then on.
  await values.fill('40');
  await button('Add').click();
  await values.last().fill('8');
  await select('Condition').last().selectOptions('<');
  await button('Save').click();
  await vi.waitFor(() => expect(onUpdatePivotChart).toHaveBeenCalledOnce());
  // The operator of the first condition was never touched, so “>” is its initial one and must not
  // follow the “<” of the second.
  const [changes] = onUpdatePivotChart.mock.lastCall?.[0] ?? [];
  expect(changes?.thresholdSettings?.valueSettings?.conditions).toMatchObject([
    { condition: '>', value: 40 },
    { condition: '<', value: 8 },
  ]);
});

test('a filter that would be lost is asked about first', async () => {
  // Takes the slice apart from the chart, so that only its rows are replaced and the measures
  // stay.
  const { slice, ...chart } = createChart(1);
  const rows = [{ uniqueName: 'Department', filter: { members: ['department.[sales]'] } }];
  await openChartSettings({
    chart: { ...chart, slice: { ...slice, rows } },
    tableApi,
    onUpdatePivotChart,
  });
  // Department gives way to Employee, and its filter would go with it.
  await select('Dimensions').selectOptions('Employee');
  await button('Save').click();
  await expect.element(page.getByText(/lose these filters: Department/)).toBeVisible();
  // The panel has a “Cancel” button too. That the question goes away while the panel stays shows
  // that first() hits the one of the question.
  await button('Cancel').first().click();
  await vi.waitFor(() => expect(button('Yes').query()).toBeNull());
  expect(onUpdatePivotChart).not.toHaveBeenCalled();
  // The refusal stops only the save; the new dimension is still in the draft.
  await expect.element(select('Dimensions')).toHaveValue('Employee');
  await button('Save').click();
  await button('Yes').click();
  await vi.waitFor(() => expect(onUpdatePivotChart).toHaveBeenCalledOnce());
});

test('a new title loses no filter, not even of a field that the chart doesn’t draw', async () => {
  const { slice, ...chart } = createChart(1);
  const filter = { members: ['employee.[ben carter]'] };
  const rows = [{ uniqueName: 'Department' }, { uniqueName: 'Employee', filter }];
  await openChartSettings({
    chart: { ...chart, slice: { ...slice, rows } },
    tableApi,
    onUpdatePivotChart,
  });
  await page.getByRole('textbox', { name: 'Title' }).fill('Renamed');
  await button('Save').click();
  // Nobody answers a question here. If one appeared, the update would never be called and this
  // wait would fail.
  await vi.waitFor(() => expect(onUpdatePivotChart).toHaveBeenCalledOnce());
  expect(onUpdatePivotChart.mock.lastCall?.[0][0]).toMatchObject({ id: 1, name: 'Renamed' });
});

test('the list of charts keeps what was moved and hidden while one is edited or deleted', async () => {
  // Charts 1 and 2 are shown, 3 and 4 hidden, which already uses up the maximum of 2.
  let charts = [1, 2, 3, 4].map((id) => createChart(id, { visible: id < 3 }));
  const onArrange = vi.fn<ManageChartsProps['onArrange']>().mockRejectedValueOnce({
    errors: [{ message: 'Not now.' }],
  });
  await openManageCharts({
    tableApi,
    onArrange,
    maxChartsPerReport: 2,
    // Reads the variable on every call, so the list sees the arrays that the two callbacks below
    // assign.
    getCharts: () => charts,
    async onUpdatePivotChart([changes]) {
      charts = charts.map((chart) =>
        chart.id === changes?.id ? { ...chart, name: changes.name ?? '' } : chart,
      );
    },
    async onDelete(ids) {
      charts = charts.filter(({ id }) => !ids.includes(id));
    },
  });
  const toggle = (name: string) => page.getByRole('checkbox', { name: `Show “${name}”` });
  // A row has two check boxes; the first selects the chart, the other shows or hides it.
  const tick = (name: string) =>
    page.getByRole('row', { name }).getByRole('checkbox').first().click();
  // Two of two charts are visible, so a third can't be shown.
  await expect.element(toggle('Chart 3')).toBeDisabled();
  await toggle('Chart 2').click();
  await tick('Chart 3');
  // Moves chart 3 up twice, from 1, 2, 3, 4 through 1, 3, 2, 4 to 3, 1, 2, 4.
  await button('Move up').click();
  await button('Move up').click();
  // At the top the chart can't go further up, so the focus passes to the other button. One step
  // down then gives 1, 3, 2, 4.
  await expect.element(button('Move down')).toHaveFocus();
  await button('Move down').click();
  await button('Horizontal bar Chart 1').click();
  await page.getByRole('textbox', { name: 'Title' }).fill('Renamed');
  // Both popups are open and each has a “Save” button; the last is that of the edit panel.
  await button('Save').last().click();
  await expect.element(button('Horizontal bar Renamed')).toBeVisible();
  // Chart 3 is still selected from the moves, so this click deselects it and only chart 4 gets
  // deleted.
  await tick('Chart 3');
  await tick('Chart 4');
  await button('Delete selected charts').click();
  await button('Yes').click();
  await vi.waitFor(() => expect(button('Horizontal bar Chart 4').query()).toBeNull());
  // The question and the deleted row are gone, but the focus must still be inside a dialog and not
  // on the page behind it.
  await vi.waitFor(() => expect(document.activeElement?.closest('[role=dialog]')).not.toBeNull());
  await button('Save').click();
  await expect.element(page.getByText('Not now.')).toBeVisible();
  // The refused arrangement is still in the draft, so the same click can simply be repeated.
  await button('Save').click();
  await vi.waitFor(() => expect(onArrange).toHaveBeenCalledTimes(2));
  // The moved chart 3 and the hidden chart 2 have outlived both the renaming and the deletion, and
  // the positions are counted anew without chart 4.
  expect(onArrange.mock.lastCall?.[0]).toEqual([
    { id: 1, orderIndex: 0, visible: true },
    { id: 3, orderIndex: 1, visible: false },
    { id: 2, orderIndex: 2, visible: false },
  ]);
});
