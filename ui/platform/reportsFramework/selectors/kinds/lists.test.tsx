/*
 * Runs selectors in a browser and checks which parameters they report when a user types, ticks or
 * picks something. In most tests `edit` renders the sample of one type, keeps its parameters in
 * state and records each change in `onChange`, which `getChanges` then lists in order. Requests go
 * to a fake service that replies with whatever `answer` holds at that moment, so a test that loads
 * something must set `answer` first. The exceptions are tested as a plain function, and the
 * succession chart is rendered directly, because it works on several selectors at once.
 */
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { fakeService } from '../../../core/http/fakeService';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { SelectorsList } from '../SelectorsList';
import { samples as accruals } from './accruals/accrualsSamples';
import { samples as options } from './options/optionsSamples';
import { samples as pay } from './pay/paySamples';
import { samples as recruiting } from './recruiting/recruitingSamples';
import type { SelectorSample } from './SelectorSample';
import { SuccessionPlanningChartSelector } from './surveys/SuccessionPlanningChartSelector';
import { chooseExceptions } from './time/exceptions';
import { samples as time } from './time/timeSamples';
import { samples as timesheets } from './timesheets/timesheetsSamples';

setUpPopupPage();
const onChange = vi.fn();
let requests: Request[];
let answer: () => Response;
// Clearing the mocks empties `onChange`, so `getChanges` starts from nothing in each test.
// `answer` is wrapped in a function to be read at each request, which lets a test swap the reply
// halfway.
beforeEach(() => {
  vi.clearAllMocks();
  requests = fakeService(() => answer());
});
afterEach(() => vi.restoreAllMocks());

/**
 * If two groups had a sample of the same name, the later one would win.
 */
const samples = { ...accruals, ...options, ...pay, ...recruiting, ...time, ...timesheets };

/** Renders a selector's editor as the filters panel does, optionally with other parameters. */
async function edit(type: string, parameters?: ReportSelector['parameters']) {
  // A type without a sample is still rendered, with its own name as label and no parameters.
  const { label = type, options: own, filled }: SelectorSample = samples[type] ?? { filled: {} };
  function Panel() {
    const [selector, setSelector] = useState<ReportSelector>({
      name: type,
      type,
      label,
      options: own,
      is_visible: true,
      parameters: parameters ?? filled,
    });
    return (
      <SelectorsList
        selectors={[selector]}
        onChange={(_, changed) => {
          // The change is recorded and then fed back, since the editor shows only what its
          // parameters hold. It replaces all parameters instead of being merged, so whatever an
          // editor leaves out is gone.
          onChange(changed);
          setSelector({ ...selector, parameters: changed });
        }}
      />
    );
  }
  await render(<Panel />);
}
const box = (name: string) => page.getByRole('checkbox', { name });
const button = (name: string) => page.getByRole('button', { name });
const getChanges = () => onChange.mock.calls.map(([changed]) => changed);

test('a tick that others lock by now goes, and is reported once', async () => {
  await edit('CheckedOptions', { ShowOnlySubtotals: '1', ShowDetails: '1' });
  await expect.element(box('Show only subtotals')).not.toBeChecked();
  await expect.element(box('Show only subtotals')).toBeDisabled();
  // The list must match exactly, so a second report among the changes would not pass. The two
  // parameters that weren't given, `IncludeTermed` and `ShowNotes`, are filled in with "0".
  await vi.waitFor(() =>
    expect(getChanges()).toEqual([
      { IncludeTermed: '0', ShowOnlySubtotals: '0', ShowDetails: '1', ShowNotes: '0' },
    ]),
  );
  await userEvent.click(box('With notes'));
  // Clearing "Show each day" also clears the notes, which depend on the days.
  await userEvent.click(box('Show each day'));
  expect(getChanges().at(-1)).toMatchObject({ ShowDetails: '0', ShowNotes: '0' });
});

test('the first exception filters at once, and nothing does without the last one', () => {
  // Going from no exception to "4" turns the filter from "2" to "1" and keeps the "2" in
  // `optionsLastDisplayed`. Unrelated parameters such as `x` pass through.
  const first = chooseExceptions({ exceptionsToUse: '', filterBehavior: '2', x: '1' }, '4');
  const some = { exceptionsToUse: '4', filterBehavior: '1', optionsLastDisplayed: '2', x: '1' };
  expect(first).toEqual(some);
  // Adding a further exception leaves a filter alone that is already set.
  expect(chooseExceptions({ ...some, filterBehavior: '3' }, '4,5').filterBehavior).toBe('3');
  // Removing the last exception sets the filter to "0" and remembers the "1" it had.
  const none = { exceptionsToUse: '', filterBehavior: '0', optionsLastDisplayed: '1' };
  expect(chooseExceptions(some, '')).toMatchObject(none);
});

test('counters are asked for again after a failure, and then kept', async () => {
  // The first reply fails, so that the list has to offer another try.
  answer = () => Response.json({ errors: [{ message: 'Not today.' }] }, { status: 500 });
  await edit('TACounterList', { taCounters: '1,99' });
  const field = page.getByRole('combobox', { name: 'Counters' });
  await userEvent.selectOptions(field, 'browse');
  await expect.element(page.getByText('Not today.')).toBeVisible();
  const items = [
    { id: 1, name: 'Overtime', type: 'TIME', cumulative: true },
    { id: 2, name: 'Lifts', type: 'QUANTITY' },
  ];
  answer = () => Response.json({ items });
  await userEvent.click(button('Try again'));
  // Counters 1 and 99 are selected, but the service lists only 1 and 2, so one selected counter
  // can't be shown.
  await expect.element(page.getByText('Selected counters that you can’t see: 1')).toBeVisible();

  await userEvent.click(button('All types'));
  await userEvent.click(page.getByRole('menuitemradio', { name: 'Quantity' }));
  await expect.element(box('Overtime')).not.toBeInTheDocument();
  await userEvent.click(box('Lifts'));
  await userEvent.click(button('Apply'));
  // Applying adds 2 at the end. It keeps 99, which was never listed, and 1, which the type filter
  // had hidden.
  expect(getChanges()).toEqual([{ taCounters: '1,99,2' }]);

  // Opening the list a second time must leave the number of requests as it is.
  const { length } = requests;
  await userEvent.selectOptions(field, 'browse');
  await expect.element(box('Lifts')).toBeChecked();
  expect(requests).toHaveLength(length);
});

test('chosen pay categories are named, and all can go', async () => {
  answer = () => Response.json({ items: [{ id: 5, display_name: 'Standby' }], _total_count: 1 });
  await edit('PayCategories', { PayCategories: '5' });
  // The parameter holds just the id 5; the name shown comes from the reply.
  await expect.element(page.getByRole('combobox')).toHaveDisplayValue('Standby');
  expect(requests[0]?.url).toMatch(/lookup\/pay-categories\?search-mode=REQ$/);
  await userEvent.click(button('Clear'));
  // Clearing stores an empty text and doesn't drop the parameter.
  expect(getChanges()).toEqual([{ PayCategories: '' }]);
});

test('half a date isn’t stored, and keeps the report from running', async () => {
  await edit('Accruals2Period');
  const day = page.getByRole('combobox', { name: 'As of' });
  await userEvent.click(day);
  await userEvent.keyboard('{End}{Backspace}');
  // Deleting the last digit leaves "2026-01-3_" in the field. The last whole date stays stored,
  // and `hasErrors` marks it as not what the field shows.
  await expect.poll(() => getChanges().at(-1)).toMatchObject({ Date: '20260131', hasErrors: true });
  await expect.element(day).toHaveValue('2026-01-3_');
  await userEvent.keyboard('0');
  await expect
    .poll(() => getChanges().at(-1))
    .toMatchObject({ Date: '20260130', hasErrors: false });
  // An emptied field is another case than a half-typed one: it asks for a day.
  await userEvent.clear(day);
  await expect.element(page.getByText('Choose a day.')).toBeVisible();
});

test('a fraction tells its value, and opening it changes nothing', async () => {
  // The stored value already equals 3 / 2, so opening the editor has nothing to report. Without a
  // divisor the value becomes null, and with 4 it is 3 / 4 = 0.75.
  await edit('GL', { AccrualMultiplier1: '3', AccrualMultiplier2: '2', enhanced: '1.5' });
  const divisor = page.getByRole('textbox', { name: 'Divided by' });
  await expect.element(divisor).toHaveValue('2');
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.clear(divisor);
  expect(getChanges().at(-1)).toMatchObject({ enhanced: null, hasErrors: true });
  await userEvent.type(divisor, '4');
  expect(getChanges().at(-1)).toMatchObject({ enhanced: 0.75, hasErrors: false });
});

test('a rounded value of a fraction doesn’t count as a change', async () => {
  // 1 / 3 is 0.333…, stored here as 0.33. Comparing the two exactly would report a change that
  // nobody made.
  await edit('GL', { AccrualMultiplier1: '1', AccrualMultiplier2: '3', enhanced: '0.33' });
  await expect.element(page.getByRole('textbox', { name: 'Divided by' })).toHaveValue('3');
  expect(onChange).not.toHaveBeenCalled();
});

test('a rate that is offered no more is marked, and any other can be chosen', async () => {
  await edit('CompanyRate', { RateIndex: '7' });
  const field = page.getByRole('combobox');
  // No choice matches the stored "7", so the field appears empty instead of showing some other
  // rate as if it were selected.
  await expect.element(field).toHaveDisplayValue('');
  await userEvent.selectOptions(field, 'Base rate');
  expect(getChanges()).toEqual([{ RateIndex: '0' }]);
});

test('a number is stored with the choices beside it, and can be taken away again', async () => {
  await edit('RadiusSearch_Applicant', {});
  const radius = page.getByRole('textbox', { name: 'Distance' });
  await userEvent.type(radius, '5');
  // None of these was touched. They are stored along with the number because the editor shows them
  // as selected.
  const place = { DistanceIn: '0', AddressType: '1', Title: 'Company main address' };
  expect(getChanges().at(-1)).toEqual({ Radius: 5, ...place });
  await userEvent.clear(radius);
  await userEvent.tab();
  // A cleared number is stored as null, while the choices beside it stay.
  expect(getChanges().at(-1)).toEqual({ Radius: null, ...place });
});

test('hours are stored with the operator that is shown', async () => {
  await edit('DetailedHoursOverview', {});
  await userEvent.type(page.getByRole('textbox', { name: 'Hours' }), '8');
  // Only the 8 was typed; the operator and the check come from what the editor shows by default.
  const hours = { NumberOfHours: 8, NumberOfHoursOperator: '>=', CheckIfTotalEntered: '1' };
  expect(getChanges().at(-1)).toEqual(hours);
});

test('ticked hiring stages count once they are applied', async () => {
  await edit('JobApplicationHiringStage', { WithoutHiringStage: '1', HiringStage: '3,5' });
  const open = () => userEvent.click(button('With hiring stages: 2'));
  await open();
  await userEvent.click(box('Interview'));
  await userEvent.click(button('Cancel'));
  // The click unticked "Interview" in the open list only. Cancel drops that, so nothing is
  // reported and the box is ticked again on reopening.
  expect(onChange).not.toHaveBeenCalled();
  await open();
  await expect.element(box('Interview')).toBeChecked();
  await userEvent.click(box('Select all'));
  await userEvent.click(button('Apply'));
  await userEvent.click(box('With hiring stages: 4'));
  // "Select all" takes the stages from two to four. Unticking the checkbox then removes
  // `HiringStage` altogether instead of storing an empty text.
  expect(getChanges()).toEqual([
    { WithoutHiringStage: '1', HiringStage: '3,5,6,8' },
    { WithoutHiringStage: '1' },
  ]);
  // If no stage is selected, clicking the checkbox opens the list.
  await userEvent.click(box('With hiring stages: 0'));
  await expect.element(box('Trial day')).toBeVisible();
});

test('a succession profile brings its own employees, and drops those of another one', async () => {
  // Employee ids are the profile's id with a zero added, so Ann of profile 1 is "10" and Bea of
  // profile 2 is "20".
  const employees = (id: string, full_name: string) => ({
    id,
    employees: [{ id: `${id}0`, full_name }],
  });
  const create = (name: string, more: Partial<ReportSelector>): ReportSelector => ({
    name,
    type: name,
    label: name,
    is_visible: true,
    parameters: {},
    ...more,
  });
  const profiles = [
    { id: '1', display_name: 'Managers' },
    { id: '2', display_name: 'Crews' },
  ];
  const records = [
    create('SuccessionProfile', { options: { succession_profiles: profiles } }),
    create('EmployeeSuccessionProfile', {
      options: { succession_profiles: [employees('1', 'Ann'), employees('2', 'Bea')] },
    }),
    create('ChartAccountList', { parameters: { accounts: '20' } }),
  ];
  const onEmptySelectorsCheck = vi.fn();
  await render(
    <SuccessionPlanningChartSelector
      chartSelectors={records}
      onEmptySelectorsCheck={onEmptySelectorsCheck}
    />,
  );
  // The selector writes its changes into the records, so they are read afresh at each call.
  const parameters = () => records.map((record) => record.parameters);
  // The first profile is selected on its own. Account "20" is Bea, who isn't in profile 1, so it
  // is dropped.
  expect(parameters()).toEqual([{ selectedProfile: '1' }, {}, {}]);
  // Forgets the calls made while rendering, so that the next check counts only those caused by the
  // new profile.
  onEmptySelectorsCheck.mockClear();
  await userEvent.selectOptions(page.getByRole('combobox').first(), 'Crews');
  expect(onEmptySelectorsCheck).toHaveBeenCalledOnce();
  await userEvent.fill(page.getByRole('combobox', { name: 'ChartAccountList' }), 'be');
  await userEvent.click(page.getByRole('option', { name: 'Bea' }));
  expect(parameters()).toEqual([{ selectedProfile: '2' }, {}, { accounts: '20' }]);
});
