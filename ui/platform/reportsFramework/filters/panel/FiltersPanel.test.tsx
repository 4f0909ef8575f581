/*
 * Opens the whole filters panel in a browser page, edits it as a user would and checks what
 * `onApply` receives. `open` supplies a small report with one selector, two columns and a custom
 * filter, and a test overrides what it needs. Requests for selectors are answered by a spy, by
 * default with the selectors that were sent, and the question about unsaved changes is replaced by
 * one that does nothing. The spies are shared, so their calls are cleared before each test.
 */
import { Config } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import { FilterTab } from '../../model/filters/FilterTab';
import type { ReportColumn } from '../../model/reportRecords';
import { AvailableFieldsService } from '../../model/requests/AvailableFieldsService';
import { ReportSelectorsService } from '../../model/requests/ReportSelectorsService';
import type { FiltersPanelProps } from './filtersPanelProps';
import { openFiltersPanel } from './openFiltersPanel';

setUpPopupPage();
const onApply = vi.fn();
const getSelectors = vi.spyOn(ReportSelectorsService, 'getSelectors');
const unsavedChanges = vi.spyOn(leaveDialogs, 'unsavedChanges');
// `clearAllMocks` removes the recorded calls; the defaults are set again since a test may have
// replaced the answer of `getSelectors`.
beforeEach(() => {
  vi.clearAllMocks();
  getSelectors.mockImplementation(async (_, selectors) => Object.values(selectors));
  unsavedChanges.mockReturnValue();
});

const operators = ['like', 'between'].map((name) => ({ name, description: name, label: name }));
const column = (name: string): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  filterable: true,
  filter: { operators },
});
/**
 * `more` comes last and replaces whole fields: `parameters` given there don't merge with the
 * `LimitTS` here.
 */
const box = (name: string, more: Partial<ReportSelector> = {}): ReportSelector => ({
  name,
  type: 'TimesheetWithCostCentersManagedByEE',
  label: name,
  is_visible: true,
  parameters: { LimitTS: '0' },
  ...more,
});
/**
 * `future` is a field that the client doesn't know. It must survive here and at each level of the
 * custom filter below.
 */
const filters = {
  Name: { field_name: 'Name', operator: { name: 'like' }, values: ['ann'], future: 1 },
};
const customFilter = { enabled: true, future: 2, filter: { type: 'AND', children: [], future: 3 } };

const open = (more: Partial<FiltersPanelProps> = {}) =>
  openFiltersPanel(() => ({
    reportKey: '42',
    settingsId: 7,
    filters,
    customFilter,
    selectors: [box('Mine')],
    columns: [column('Name'), column('Team')],
    onApply,
    filtersAppliedChecker: new FiltersAppliedChecker(),
    ...more,
  }));
const button = (name: string) => page.getByRole('button', { name, exact: true });
const tick = (name: string) =>
  page.getByRole('group', { name, exact: true }).getByRole('checkbox').click();
const panel = page.getByRole('dialog', { name: 'Filters' });

test('what nobody has touched goes back as it came, and a report without a custom filter keeps none', async () => {
  await open();
  await button('Apply').click();
  // Nothing was edited, so the result must equal the input, `future` fields included.
  expect(onApply.mock.lastCall).toEqual([
    { selectors: [box('Mine')], filters, custom_filter: customFilter },
  ]);
  await expect.element(panel).not.toBeInTheDocument();

  // Without a custom filter the panel shows the `Report` tab instead of the requested one, and the
  // result has no `custom_filter` field.
  await open({ customFilter: undefined, tab: FilterTab.CUSTOM_FILTER });
  await expect
    .element(page.getByRole('tab', { name: 'Report' }))
    .toHaveAttribute('aria-selected', 'true');
  await button('Apply').click();
  expect(onApply.mock.lastCall?.[0]).not.toHaveProperty('custom_filter');
});

test('the first custom filter of a report is switched on', async () => {
  // `is null` takes no value, so choosing the column and the operator completes the condition.
  const isEmpty = { name: 'is null', description: 'is empty', label: 'is empty' };
  const team = { name: 'Team', label: 'Team', custom_filterable: true, filterable: true };
  vi.spyOn(AvailableFieldsService, 'loadAvailableFieldsWithCache').mockResolvedValue({
    fields: { Team: { ...team, data_type: 'char', filter: { operators: [isEmpty] } } },
    templateFields: null,
  });
  // Unlike `undefined`, `{}` keeps the tab available. It has no `enabled` field, so the `true`
  // expected below must come from adding the condition.
  await open({ customFilter: {}, tab: FilterTab.CUSTOM_FILTER });
  await button('Add custom filter').click();
  await page.getByRole('combobox', { name: 'Choose' }).fill('Team');
  await userEvent.keyboard('{Enter}');
  await page.getByRole('combobox', { name: 'Comparison' }).selectOptions('is null');
  // The first Apply only hands the condition to the panel; the second sends all filters to the
  // report.
  await page.getByRole('dialog', { name: 'Custom filter' }).getByText('Apply').click();
  await panel.getByText('Apply').click();
  expect(onApply.mock.lastCall?.[0].custom_filter).toMatchObject({ enabled: true });
});

test('a filter that can’t be read bars Apply, and all changes apply together', async () => {
  await open({ tab: FilterTab.COLUMN });
  // `Team` is the second column, so its fields are the last on the tab.
  const team = page.getByRole('textbox').last();
  await page.getByRole('combobox').last().selectOptions('between');
  // `5;` lacks the end of the range and blocks Apply; `a;f` is read as `a` and `f`.
  await team.fill('5;');
  await expect.element(button('Apply')).toBeDisabled();
  await team.fill('a;f');
  await button('Apply').click();
  expect(onApply.mock.lastCall?.[0].filters).toMatchObject({
    ...filters,
    Team: { field_name: 'Team', operator: { name: 'between' }, values: ['a', 'f'] },
  });
});

test('who comes from a group can type its filter at once', async () => {
  const groups = [{ name: 'Team', level: 0, field_names: ['Team'] }];
  await open({ tab: FilterTab.COLUMN, groups, focusedFieldName: 'Team' });
  await expect.element(page.getByRole('textbox').first()).toHaveFocus();
  // Typed without a click, so the text reaches `Team` only if its field has the focus.
  await userEvent.keyboard('log');
  await button('Apply').click();
  expect(onApply.mock.lastCall?.[0].filters).toMatchObject({ Team: { values: ['log'] } });
});

test('Enter in the filter of a column applies nothing yet', async () => {
  await open({ tab: FilterTab.COLUMN });
  await page.getByRole('textbox').last().fill('log');
  await userEvent.keyboard('{Enter}');
  expect(onApply).not.toHaveBeenCalled();
  await button('Apply').click();
  expect(onApply.mock.lastCall?.[0].filters).toMatchObject({ Team: { values: ['log'] } });
});

test('selectors offer what fits the newest choice, and all edits stand', async () => {
  // Holds the resolvers of the open requests, so the test decides when each response arrives.
  const answers: (() => void)[] = [];
  getSelectors.mockImplementation(
    (_, sent) =>
      new Promise((resolve) => {
        // The label tells which state of `When` the request carried: 0 at opening, 1 after the
        // tick. The `old` value in the response must not replace the user's own tick in `Which`.
        const label = `Those of ${sent.When?.parameters.LimitTS}`;
        const dependent = { ...sent.Which, label, parameters: { LimitTS: 'old' } };
        // The response contains only one of the two selectors.
        answers.push(() => resolve([dependent as ReportSelector]));
      }),
  );
  const selectors = [box('When'), box('Which', { depends_on_selectors: ['When'] })];
  await open({ selectors });
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  await tick('When');
  await tick('Which');
  // Leaves time for a delayed request, to show that none starts while the first is unanswered.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(answers).toHaveLength(1);
  answers[0]?.();
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The first response is outdated by now, as `When` has changed from 0 to 1, so its label must
  // not appear.
  expect(page.getByText('Those of 0').query()).toBeNull();
  answers[1]?.();
  await expect.element(page.getByText('Those of 1')).toBeVisible();
  await button('Apply').click();
  const applied = onApply.mock.lastCall?.[0].selectors as ReportSelector[];
  expect(applied.map(({ parameters }) => parameters)).toEqual([{ LimitTS: '1' }, { LimitTS: '1' }]);
});

test('only changes that somebody has made are asked about, and never by Cancel', async () => {
  await open();
  await userEvent.keyboard('{Escape}');
  await expect.element(panel).not.toBeInTheDocument();
  await open();
  await tick('Mine');
  // The spy answers nothing, so the panel stays open, and Cancel can then close it without a
  // second question.
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(unsavedChanges).toHaveBeenCalledOnce());
  await button('Cancel').click();
  await expect.element(panel).not.toBeInTheDocument();
  expect([unsavedChanges.mock.calls.length, onApply.mock.calls]).toEqual([1, []]);
});

test('a day that nobody was asked for yet is told when the filters apply', async () => {
  // In this format `01/05/2027` is 5 January, which the parameters hold as `2027-01-05`.
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  const types = [{ id: '2', label: 'From day to day' }];
  const period = { type: 'Date', options: { types }, parameters: { RangeType: '2' } };
  await open({ selectors: [box('Period', period)] });
  const to = page.getByRole('combobox', { name: 'To' });
  await page.getByRole('combobox', { name: 'From' }).fill('01/05/2027');
  // The end date is missing already, but no error shows before the first Apply.
  expect(page.getByText(/^Enter/).query()).toBeNull();
  await button('Apply').click();
  // Above all fields, and below its own.
  await vi.waitFor(() => expect(page.getByText(/^Enter/).elements()).toHaveLength(2));
  expect(page.getByText('Enter an end date.').elements()).toHaveLength(2);
  await expect.element(to).toHaveFocus();
  await expect.element(button('Apply')).toBeDisabled();
  expect(onApply).not.toHaveBeenCalled();
  await to.fill('01/09/2027');
  await button('Apply').click();
  expect(onApply.mock.lastCall?.[0].selectors[0].parameters).toMatchObject({
    FromDate: '2027-01-05',
    ToDate: '2027-01-09',
  });
});

test('what is wrong in a hidden editor bars nothing', async () => {
  // The same errors are used twice: in a hidden selector they leave Apply enabled, in a visible
  // one they are shown and disable it.
  const wrong = { LimitTS: '1', hasErrors: true, errors: ['Choose fewer.'] };
  await open({ selectors: [box('Mine'), box('Gone', { is_visible: false, parameters: wrong })] });
  await expect.element(button('Apply')).toBeEnabled();
  await button('Cancel').click();
  await open({ selectors: [box('Mine', { parameters: wrong })] });
  await expect.element(page.getByText('Choose fewer.').first()).toBeVisible();
  await expect.element(button('Apply')).toBeDisabled();
});
