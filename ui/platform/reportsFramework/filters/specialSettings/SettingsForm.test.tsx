/*
 * Runs the additional-settings form in a browser, from the button that opens it to the selectors
 * that Apply hands over. Each test opens a sample report type through `open`, works the fields by
 * their accessible names, applies, and compares the parameters that `onApply` received. `onApply`
 * is one mock for the whole module, so it is reset before each test, and `readApplied` looks at
 * its last call. The expected values are strings in the format of the report's parameters, such as
 * '3|1' for two counters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { costCenterPopupSlot } from '../../../components/costCenters/costCenterPopupSlot';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { CostCenterService } from '../../../services/costCenters/CostCenterService';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { AdditionalSettingsButton } from './AdditionalSettingsButton';
import { settingsSamples } from './settingsSamples.example';
import type { AdditionalSettingsType } from './settingsTypes';

const onApply = vi.fn<(selectors: ReportSelector[]) => void>();
const panel = page.getByRole('dialog', { name: 'Additional settings' });
/**
 * `exact` only matters for names given as strings. The pattern for the opening button is anchored
 * at its start alone, so text after "Additional settings" in the name doesn't break the match.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const box = (name: string) => panel.getByRole('checkbox', { name, exact: true });
const other: ReportSelector = { name: 'Other', type: 'Date', parameters: {} };

setUpPopupPage();
beforeEach(() => {
  // The mock keeps its calls between tests. Without the reset, `toHaveBeenCalledOnce` and
  // `lastCall` would also see what an earlier test applied.
  onApply.mockReset();
});

/** Opens the form for a report's additional settings. The report also has a date as a parameter. */
async function open(type: AdditionalSettingsType, parameters: Record<string, unknown>) {
  const { options } = settingsSamples[type];
  // The tested selector comes first here but is expected last after Apply, which lets a test
  // notice that it moved behind `other`.
  const selectors = [{ name: type, type, parameters, options }, other];
  await render(
    <AdditionalSettingsButton appearance="icon-button" selectors={selectors} onApply={onApply} />,
  );
  await button(/^Additional settings/).click();
  await expect.element(panel).toBeVisible();
}

const apply = () => panel.getByRole('button', { name: 'Apply' }).click();
/**
 * Takes the last selector of the last call, because the applied one goes to the end. Before a
 * first call this is undefined, so a comparison fails instead of throwing.
 */
const readApplied = () => onApply.mock.lastCall?.[0].at(-1)?.parameters;

test('settings apply together, behind the other parameters, and Cancel drops them unasked', async () => {
  // Answers the question about unsaved changes with Cancel at once, so that the form stays open
  // after Escape and the test can go on editing.
  const ask = vi
    .spyOn(leaveDialogs, 'unsavedChanges')
    .mockImplementation(({ onCancel }) => onCancel());
  const stored = { ShowCC1: '1', NumBlankRows: '5' };
  await open('PayrollInputWorksheet', stored);
  await box('Print cover sheet').click();
  await box('Department').click();
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  // An emptied number field is expected to apply as '0', neither as an empty text nor as the old
  // '5'.
  await panel.getByRole('textbox', { name: 'Blank rows per employee' }).fill('');
  await apply();
  expect(onApply).toHaveBeenCalledOnce();
  expect(onApply.mock.lastCall?.[0][0]).toBe(other);
  expect(readApplied()).toEqual({ PrintCoverSheet: '1', ShowCC1: '0', NumBlankRows: '0' });
  // Edits must not reach the object that the report passed in: unticking Department gives '0' in
  // the applied copy, while the stored value stays '1'.
  expect(stored.ShowCC1).toBe('1');
  await expect.element(panel).not.toBeInTheDocument();

  // Forgets the question that Escape caused, so the count of 0 below is about Cancel alone.
  // `onApply` keeps its one call, which shows that Cancel adds none.
  ask.mockClear();
  await button(/^Additional settings/).click();
  await box('Print cover sheet').click();
  await panel.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(panel).not.toBeInTheDocument();
  expect([ask, onApply].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

test('planned hours need a source, all are listed without an order, and a move counts at once', async () => {
  // Mode '1' shows the single counters, and no source of planned hours is stored, so the first
  // Apply has to fail.
  await open('AnnualisedHoursSettings', { WorkedHoursSettings_Mode: '1' });
  await apply();
  await expect.element(panel.getByText(/at least one source/)).toBeVisible();
  expect(onApply).not.toHaveBeenCalled();
  await box('Night shift').click();
  await box('Regular').click();
  await box('Forecast').click();
  // No order is stored, so the sources stand as 1, 2, 3. Moving the last one up gives '1,3,2',
  // although only source 2 (Forecast) is ticked.
  await panel.getByRole('button', { name: 'Move up' }).last().click();
  await apply();
  expect(readApplied()).toEqual({
    WorkedHoursSettings_Mode: '1',
    WorkedHoursSettings_CustomIds: '3|1',
    PlannedHoursSource: '2',
    PlannedHoursOrder: '1,3,2',
  });
});

test('another choice empties what the one before was about', async () => {
  await open('AnnualisedHoursSettings', settingsSamples.AnnualisedHoursSettings.parameters);
  // Leaving the counter as the source must empty `TargetHoursCounter`, and mode '2' must empty the
  // ids of the mode before. Otherwise, the report would get values that belong to a choice no
  // longer made.
  await panel.getByRole('radio', { name: 'Yearly contract' }).click();
  await panel.getByRole('combobox', { name: 'Include counters' }).selectOptions('2');
  await apply();
  expect(readApplied()).toMatchObject({
    TargetHoursSource: 'YEARLY_CONTRACT',
    TargetHoursCounter: '',
    WorkedHoursSettings_Mode: '2',
    WorkedHoursSettings_CustomIds: '',
  });
});

test('settings of the same kind are kept apart', async () => {
  await open('AnnualisedHoursSettings', settingsSamples.AnnualisedHoursSettings.parameters);
  // The name has to match exactly, because "Counter" is also the beginning of "Counter 1" and
  // "Counter 2".
  const choose = (name: string, option: string) =>
    panel.getByRole('combobox', { name, exact: true }).selectOptions(option);
  await expect.element(panel.getByText('Sickness')).toBeInTheDocument();
  await choose('Counter', 'Night shift');
  await choose('Counter 1', 'Overtime');
  await choose('Counter 2', 'Regular');
  await panel.getByRole('radio', { name: 'All time off' }).click();
  await apply();
  expect(readApplied()).toMatchObject({
    TargetHoursCounter: '3',
    Counter1: '2',
    Counter2: '1',
    PlannedAbsenceSource: 'ALL',
    PlannedAbsenceList: '',
  });
});

test('each cost center comes from its own tree, and keeps its own name', async () => {
  vi.spyOn(CostCenterService, 'getRights').mockResolvedValue({
    canUseTreeSearch: true,
    showNearBy: false,
  });
  costCenterPopupSlot.load =
    async () =>
    ({ costCenterProvider: { costCenterIndex }, onCCSelect }) => {
      // The row carries the index of the tree it was asked for. The Department field passes index
      // 1, so value '71' under `f_CostCenter2` proves that the right tree was opened.
      const row = { value: `7${costCenterIndex}`, name: `Of tree ${costCenterIndex}` };
      const choose = () => onCCSelect({ view: 'listView', selectedCCs: [row] });
      return (
        <button type="button" onClick={choose}>
          Choose
        </button>
      );
    };
  await open('TurnoverStatisticsSettings', { f_CostCenter1: '100', name_CostCenter1: 'Hamburg' });
  await panel.getByRole('combobox', { name: 'Department' }).selectOptions('Browse…');
  await button('Choose').click();
  await expect
    .element(panel.getByRole('combobox', { name: 'Department' }))
    .toHaveDisplayValue('Of tree 1');
  await apply();
  expect(readApplied()).toEqual({
    f_CostCenter1: '100',
    name_CostCenter1: 'Hamburg',
    f_CostCenter2: '71',
    name_CostCenter2: 'Of tree 1',
  });
});

test('a choice that is only shown can be chosen', async () => {
  await open('TurnoverStatisticsSettings', {});
  const length = panel.getByRole('combobox', { name: 'Calculate service length by' });
  // Nothing is stored, yet the field displays a choice. Selecting that choice must still store
  // '1', even though the display doesn't change.
  await expect.element(length).toHaveDisplayValue('Original hire date');
  await length.selectOptions('1');
  await apply();
  expect(readApplied()).toEqual({ ServiceLength: '1' });
  await button(/^Additional settings/).click();
  await length.selectOptions('2');
  await expect.element(length).toHaveDisplayValue('Seniority date');
  await apply();
  expect(readApplied()).toEqual({ ServiceLength: '2' });
});

test('settings that nobody has touched apply as they came', async () => {
  // Completing these settings would add parameters such as `ShowFinalizedOnly` with null, so an
  // equal result shows that the step was skipped.
  const stored = { ViewType: 'CC', GroupByCostCenter0: '1' };
  await open('Account_CC_PayStatement', stored);
  await apply();
  expect(readApplied()).toEqual(stored);
});

test('a text above a statement stays as it was written', async () => {
  await open('Account_CC_PayStatement', { ViewType: 'Account' });
  await panel.getByRole('button', { name: 'Edit the text, Above the data, left' }).click();
  const popup = page.getByRole('dialog', { name: 'Text above a table' });
  // The zeros show whether the text is kept as typed: read as a number, it would come back as 7.
  await popup.getByRole('textbox', { name: 'Expression' }).fill('007');
  await popup.getByRole('button', { name: 'Apply' }).click();
  // Waits until the inner popup is gone, since the settings panel's own Apply is clicked next.
  await expect.element(popup).not.toBeInTheDocument();
  await apply();
  expect(readApplied()).toMatchObject({ DataTotalHeaderLeft: '007' });
});
