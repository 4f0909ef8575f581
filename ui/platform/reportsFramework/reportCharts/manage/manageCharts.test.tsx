/*
 * Tests the moving of selected charts as plain functions, then the whole list of charts in a
 * browser page. `stored` plays the part of the service's data: the list reads it through
 * `getChartSettings`, and the faked `onEdit` replaces it. `onUpdate` is a mock whose last call
 * shows what the list would have saved or deleted. Both are set up anew before each test, so a
 * test may change them freely.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import {
  canMoveSelectionDown,
  canMoveSelectionUp,
  moveSelection,
} from '../../../charts/manage/chartSettingsListUtils';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { ReportChartSettingsService } from '../data/ReportChartSettingsService';
import { fakeChart, fakeChartFields } from '../fakeCharts';
import type { ReportChartSetting } from '../model/chartRecords';
import type { ManageChartsProps } from './DisplayReportChartSettingsContainer';
import { openManageCharts } from './openManageCharts';

/**
 * The links allow changing and deleting. `more` comes last, so a test can override any of these
 * values.
 */
const toChart = (id: number, more: Partial<ReportChartSetting> = {}) => ({
  ...fakeChart({ metrics: ['Hours'] }),
  id,
  chart_title: `Chart ${id}`,
  visible: true,
  _links: { update: 'u', delete: 'd' },
  ...more,
});

test('what is selected moves as a whole, and order belongs to the place', () => {
  // Ids and orders start out equal, so the two strings of `show` reveal whether an order has
  // travelled with its chart or stayed at its place.
  const charts = [1, 2, 3, 4, 5].map((id) => ({ id, order: id }));
  const show = (list: readonly { id: number; order?: number }[]) => [
    list.map(({ id }) => id).join(''),
    list.map(({ order }) => order).join(''),
  ];
  // Charts 2 and 3 go up together and chart 1 lands behind them, while the orders still count from
  // 1 to 5.
  expect(show(moveSelection(charts, [2, 3], -1))).toEqual(['23145', '12345']);
  // A selection with a gap keeps the gap: 2 changes places with 3, and 4 with 5.
  expect(show(moveSelection(charts, [2, 4], 1))).toEqual(['13254', '12345']);
  // With nothing selected there is no move at all. The first chart can't go up, the last can't go
  // down, and one in the middle can do both.
  expect(
    [[], [1], [5], [3]].map((ids) => [
      canMoveSelectionUp(charts, ids),
      canMoveSelectionDown(charts, ids),
    ]),
  ).toEqual([
    [false, false],
    [false, true],
    [true, false],
    [true, true],
  ]);
});

setUpPopupPage();
/**
 * Replaced by a mock, so that no real dialog opens and the test can count how often the user would
 * be asked.
 */
const unsavedChanges = vi.spyOn(leaveDialogs, 'unsavedChanges');
vi.spyOn(ReportChartSettingsService, 'getChartFields').mockResolvedValue(fakeChartFields);
const onUpdate = vi.fn<ManageChartsProps['onUpdate']>();
let stored: ReportChartSetting[];
beforeEach(() => {
  // Forgets earlier calls, which `listSaved` and the counts rely on. The implementations are set
  // again below because a test may have replaced them.
  vi.clearAllMocks();
  unsavedChanges.mockReturnValue();
  // Charts 1 and 2 are visible and chart 3 is hidden. With the limit of two from `open`, the view
  // is full from the start.
  stored = [1, 2, 3].map((id) => toChart(id, { visible: id < 3 }));
  // Answers like a service that accepts everything: the kept charts come back unchanged, without
  // messages.
  onUpdate.mockImplementation(async (chartSettings) => ({ chartSettings, messages: [] }));
});

const open = (more: Partial<ManageChartsProps> = {}) =>
  openManageCharts(() => ({
    reportId: 'HOURS',
    maxChartsPerReport: 2,
    onUpdate,
    chartTypes: [{ type: 'VBAR', categories_max: 3, metrics_max: 3 }],
    // Reads the variable at the time of the call, so the list sees what `onEdit` has stored since
    // it was opened.
    getChartSettings: () => stored,
    // Stores the form's changes and also adds a hidden chart 4, so the list has to cope with a
    // chart that it didn't know.
    async onEdit([changed]) {
      stored = [
        ...stored.map((chart) => (chart.id === changed?.id ? { ...chart, ...changed } : chart)),
        toChart(4, { visible: false }),
      ];
    },
    onCancel: () => SidePanelService.close(),
    ...more,
  }));
/**
 * The exact name is needed, since “Delete” would otherwise match “Delete selected charts” too.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const toggle = (id: number) => page.getByRole('checkbox', { name: `Show “Chart ${id}”` });
/**
 * The first checkbox of the row selects the chart. The one that shows or hides it is a checkbox as
 * well.
 */
const select = (id: number) =>
  page
    .getByRole('row', { name: `Chart ${id}` })
    .getByRole('checkbox')
    .first()
    .click();
/**
 * Returns two lists of titles, the kept charts and the removed ones, or undefined if nothing has
 * been saved.
 */
const listSaved = () =>
  onUpdate.mock.lastCall?.map((charts) =>
    charts.map(({ chart_title, visible }) => `${chart_title}${visible ? '' : ' (hidden)'}`),
  );

test('a full view shows another chart once one is hidden', async () => {
  await open();
  await expect.element(toggle(3)).toBeDisabled();
  await toggle(1).click();
  await toggle(3).click();
  await expect.element(toggle(1)).toBeDisabled();
  await button('Save').click();
  await vi.waitFor(() =>
    expect(listSaved()).toEqual([['Chart 1 (hidden)', 'Chart 2', 'Chart 3'], []]),
  );
});

test('a report without a limit shows all its charts, and names none', async () => {
  // An explicit undefined overrides the limit of two in `open`, and the component then falls back
  // to infinity.
  await open({ maxChartsPerReport: undefined });
  await toggle(3).click();
  await expect.element(toggle(3)).toBeChecked();
  expect(page.getByText('A view shows up to').query()).toBeNull();
});

test('what was moved and hidden outlasts the change of a chart, and isn’t lost by Escape', async () => {
  await open();
  await toggle(2).click();
  await select(3);
  await button('Move up').click();
  await button('Chart 1').click();
  await page.getByRole('textbox', { name: 'Title' }).fill('Renamed');
  // The list and the form both have a Save button while the form is open. The last one belongs to
  // the form.
  await button('Save').last().click();
  await expect.element(button('Renamed')).toBeVisible();
  // The form is closed by now, so Escape concerns the list. Its unsaved move and toggle cause the
  // question, and the list stays open.
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(unsavedChanges).toHaveBeenCalledOnce());
  await button('Save').click();
  // Chart 3 moved above chart 2, which was hidden, and both changes survive the renaming of chart
  // 1. The unknown chart 4 is added at the end.
  await vi.waitFor(() =>
    expect(listSaved()?.[0]).toEqual([
      'Renamed',
      'Chart 3 (hidden)',
      'Chart 2 (hidden)',
      'Chart 4 (hidden)',
    ]),
  );
});

test('a chart that has reached the top can go back by the next key', async () => {
  await open();
  await select(2);
  await button('Move up').click();
  await expect.element(button('Move up')).toBeDisabled();
  // A disabled button can't be used by keyboard, so the focus has to move on to the opposite
  // button.
  await expect.element(button('Move down')).toHaveFocus();
});

test('a chart that the service keeps stays in the list, which says why', async () => {
  // Added by the system and without a delete link, so it can be selected for deletion, and the
  // refusal comes from the service.
  stored[0] = toChart(1, { system: true, _links: { update: 'u' } });
  stored[2] = toChart(-3);
  onUpdate.mockImplementation(async () => ({
    chartSettings: stored.slice(0, 1),
    messages: [{ severity: 'WARN', text: 'Chart 1 has to stay.' }],
  }));
  await open();
  await expect.element(button('Delete selected charts')).toBeDisabled();
  await select(-3);
  await expect.element(button('Delete selected charts')).toBeDisabled();
  // The second click deselects the chart with the negative id, which would otherwise keep the
  // deletion disabled.
  await select(-3);
  await select(1);
  await select(2);
  await button('Delete selected charts').click();
  await button('Delete').click();
  await expect.element(page.getByText('Chart 1 has to stay.')).toBeVisible();
  await expect.element(button('Chart 1')).toBeVisible();
  // The request still names chart 1 as removed. It is the answer that brings it back.
  expect(listSaved()).toEqual([['Chart -3'], ['Chart 1', 'Chart 2']]);
  expect(button('Chart 2').query()).toBeNull();
});
