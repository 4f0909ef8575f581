/*
 * Runs the date selector's editor and pill in a browser against faked services and a fixed day,
 * March 1, 2027. `load` builds a selector from stored parameters, `Both` renders the editor, the
 * pill or both on shared state, and their changes pass through `onChange`, whose last call `last`
 * returns. Several tests replace the pay period service by promises that they settle by hand,
 * which fixes the order of presses, answers and changes.
 */
import { Config } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { ExpressionsService } from '../../../../services/expressions/ExpressionsService';
import {
  type PayPeriodChoice,
  PayPeriodsService,
} from '../../../../services/reports/PayPeriodsService';
import type { ReportSelector } from '../../../../services/reports/reportViewRecords';
import { FiltersAppliedChecker } from '../../../model/filters/FiltersAppliedChecker';
import { INITIAL_REPORT_STATE } from '../../../model/ReportState';
import { loadedSelectors } from '../../../model/selectors/selectorsTransform';
import { ReportOfState } from '../../../reportTable/ReportOfState.example';
import { loadEditors } from '../../editors/editorChunks';
import { SelectorEditor } from '../../editors/SelectorEditor';
import type { EditedParameters } from '../../SelectorProps';
import { getPillComponent } from '../../selectorComponents';
import { samples } from './datesSamples';

setUpPopupPage();
const onChange = vi.fn<(parameters: EditedParameters) => void>();
const getDateRange = vi.spyOn(PayPeriodsService, 'getDateRange');

/** Fakes the pay period around a day: a week. To test the end, no pay period follows after March 28. */
function findWeek({ key, value }: PayPeriodChoice) {
  const today = Temporal.PlainDate.from('2027-03-01');
  const day = key === 'date' ? Temporal.PlainDate.from(value) : today;
  // `dayOfWeek` runs from 1 for Monday to 7 for Sunday, so this goes back to Monday. For
  // 2027-03-10, a Wednesday, it subtracts 2 days: the week is March 8 to 14.
  const start = day.subtract({ days: day.dayOfWeek - 1 });
  const end = start.add({ days: 6 }).toString();
  const period = { start: start.toString(), end, first: false, last: end === '2027-03-28' };
  return { pay_periods: [period] };
}

// Clearing the mocks forgets their calls, not the implementations that a test has put in place.
// The pay period answers are therefore set again before each test.
beforeEach(async () => {
  vi.clearAllMocks();
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from('2027-03-01T12:00Z'));
  getDateRange.mockImplementation(async (_, choice) => findWeek(choice));
  vi.spyOn(PayPeriodsService, 'getPayPeriods').mockResolvedValue([
    { id: 7, name: 'Weekly', active: true, is_user_profile: true },
    { id: 8, name: 'Old', active: false, is_user_profile: false },
  ]);
  await loadEditors('calendar');
});
afterEach(() => Config.set({ dateFormat: undefined }));

const last = () => onChange.mock.lastCall?.[0];

/**
 * Passes the parameters through `loadedSelectors` rather than building a selector by hand: the
 * definition and the stored values come as separate lists, linked by the selector's name.
 */
function load(parameters: Record<string, unknown>, options = samples.Date?.options) {
  const [selector] = loadedSelectors(
    [{ name: 'Period', type: 'Date', label: 'Period', is_visible: true, options, parameters: {} }],
    [{ name: 'Period', parameters }],
  );
  return selector as ReportSelector;
}

/** The field for a report's dates, the pill that shows these dates above the report, or both. */
function Both({
  first,
  isPill = false,
  isEditor = !isPill,
}: {
  first: ReportSelector;
  isPill?: boolean;
  isEditor?: boolean;
}) {
  // `first` only sets the initial state. To show another selector, a test must rerender with a new
  // `key`, or the old state stays.
  const [selector, setSelector] = useState(first);
  const change = (parameters: EditedParameters) => {
    onChange(parameters);
    // Parameters are replaced, not merged, so pill and editor have to report the complete set. A
    // change from one place reaches the other through this state.
    setSelector((current) => ({ ...current, parameters }));
  };
  const Pill = getPillComponent(selector, []);
  return (
    <>
      {isPill && Pill && (
        <Pill
          selectorName="Period"
          label="Period"
          options={selector.options ?? {}}
          parameters={selector.parameters}
          onShowFiltersPanel={() => {}}
          onChange={change}
        />
      )}
      {isEditor && (
        <SelectorEditor selector={selector} onChange={(_, parameters) => change(parameters)} />
      )}
    </>
  );
}

const STORED = { RangeType: '3', PayPeriodType: '1', PayPeriodProfile: '-3' };
/**
 * A locator looks for its element when it is used, so it can be defined before anything is
 * rendered. With pill and editor both on the page, `nth` picks one of the two arrows.
 */
const next = page.getByRole('button', { name: 'Show next period' });

test('presses on the arrows add up, and the report hears of the last period only', async () => {
  const answers: (() => void)[] = [];
  await render(<Both first={load(STORED)} isPill />);
  const words = page.getByRole('button', { name: 'Period: ' });
  await expect.element(words).toHaveTextContent('03/01/2027 - 03/07/2027');
  expect(getDateRange.mock.lastCall).toEqual(['-3', { key: 'current', value: true }]);

  // From here on, requests stay open until the test calls the collected function; `findWeek` then
  // answers for the requested day.
  getDateRange.mockImplementation(
    (_, choice) => new Promise((resolve) => answers.push(() => resolve(findWeek(choice)))),
  );
  await userEvent.dblClick(next);
  // Only one request is out after two presses, as the second step starts from the first one's
  // answer: March 1 leads to March 8, and that to March 15. The week in between is neither
  // reported nor shown.
  await expect.poll(() => answers.length).toBe(1);
  answers[0]?.();
  await expect.poll(() => answers.length).toBe(2);
  expect(onChange).not.toHaveBeenCalled();
  await expect.element(words).toHaveTextContent('03/01/2027 - 03/07/2027');
  answers[1]?.();
  await expect.element(words).toHaveTextContent('03/15/2027 - 03/21/2027');
  expect(onChange).toHaveBeenCalledOnce();
  expect(last()).toMatchObject({
    PayPeriodType: '4',
    PayPeriodDate: '2027-03-15',
    PayPeriodDateFrom: '2027-03-15',
    PayPeriodDateTo: '2027-03-21',
  });
  // The period that the user has moved to is known, so it isn't requested again.
  expect(getDateRange).toHaveBeenCalledTimes(3);

  // The third step reaches March 22 to 28, which `findWeek` marks as last, so the arrow turns off
  // without a failed request.
  await userEvent.click(next);
  answers[2]?.();
  await expect.element(next).toBeDisabled();
});

// The number is the arrow pressed first: the pill comes before the editor on the page, so 0 is the
// pill's and 1 the editor's.
test.each([
  ['pill', 0],
  ['editor', 1],
])('a press in the %s and one in the other place add up, too', async (_, first) => {
  await render(<Both first={load(STORED)} isPill isEditor />);
  const words = page.getByRole('button', { name: 'Period: ' });
  await expect.element(next.nth(1)).toBeEnabled();
  await expect.element(page.getByText('Mar 01, 2027 - Mar 07, 2027')).toBeVisible();
  const answers: (() => void)[] = [];
  getDateRange.mockImplementation(
    (_, choice) => new Promise((resolve) => answers.push(() => resolve(findWeek(choice)))),
  );
  await userEvent.click(next.nth(first));
  await userEvent.click(next.nth(1 - first));
  answers[0]?.();
  await expect.poll(() => answers.length).toBe(2);
  // Only the two steps are answered by hand. Requests that the pill or editor makes after them get
  // their answer at once.
  getDateRange.mockImplementation(async (_, choice) => findWeek(choice));
  answers[1]?.();
  await expect.element(words).toHaveTextContent('03/15/2027 - 03/21/2027');
  await expect.element(page.getByText('Mar 15, 2027 - Mar 21, 2027')).toBeVisible();
  expect(last()).toMatchObject({ PayPeriodDateFrom: '2027-03-15' });
});

test('who opens the filters while another period is on its way finds that one there', async () => {
  const filtersAppliedChecker = new FiltersAppliedChecker();
  await render(
    <ReportOfState state={INITIAL_REPORT_STATE} frame={{ filtersAppliedChecker }}>
      <Both first={load(STORED)} isPill />
    </ReportOfState>,
  );
  await expect.element(next).toBeEnabled();
  let answer = () => {};
  getDateRange.mockImplementation(
    (_, choice) =>
      new Promise((resolve) => {
        answer = () => resolve(findWeek(choice));
      }),
  );
  await userEvent.click(next);
  // The wait starts before the answer is given. If it ended too early, `last()` would still be
  // undefined and the expectation would fail.
  const opened = filtersAppliedChecker
    .waitUntilAllFiltersApplied()
    .then(() => last()?.PayPeriodDate);
  answer();
  expect(await opened).toBe('2027-03-08');
});

test('where there is no further pay period, the arrow is off and the report stays', async () => {
  await render(<Both first={load(STORED)} isPill />);
  await expect.element(next).toBeEnabled();
  // Here the end isn't known from a `last` flag but found by trying: the request fails, the arrow
  // turns off, and the shown period stays.
  getDateRange.mockRejectedValue({ responseJSON: { errors: [{ code: 17420 }] } });
  await userEvent.click(next);
  await expect.element(next).toBeDisabled();
  await expect.element(page.getByText('03/01/2027 - 03/07/2027')).toBeVisible();
  expect(onChange).not.toHaveBeenCalled();

  const previous = page.getByRole('button', { name: 'Show previous period' });
  // Only the first of the two presses gets a period; the second meets the rejection set above. The
  // successful step to February 22 is still reported.
  getDateRange.mockImplementationOnce(async (_, choice) => findWeek(choice));
  await userEvent.dblClick(previous);
  await expect.element(previous).toBeDisabled();
  // For keyboard users, the focus moves away from the disabled button.
  await expect.element(page.getByRole('button', { name: 'Period: ' })).toHaveFocus();
  expect(last()).toMatchObject({ PayPeriodDate: '2027-02-22' });
});

test('the current pay period moves on without changing the view', async () => {
  // These stored days are out of date on March 1. The view must show the current week, yet not
  // report it as a change.
  const old = { PayPeriodDateFrom: '2027-02-01', PayPeriodDateTo: '2027-02-07' };
  await render(<Both first={load({ ...STORED, ...old })} />);
  await expect.element(page.getByText('Mar 01, 2027 - Mar 07, 2027')).toBeVisible();
  // The editor asks with 7, the id of the profile marked as the user's, although `-3` is stored.
  expect(getDateRange.mock.lastCall?.[0]).toBe('7');
  expect(onChange).not.toHaveBeenCalled();

  await userEvent.dblClick(next);
  await expect.element(page.getByText('Mar 15, 2027 - Mar 21, 2027')).toBeVisible();
  expect(last()).toMatchObject({ PayPeriodType: '4', PayPeriodDateFrom: '2027-03-15' });
});

test('a profile that is no longer in use keeps its name, and another can be chosen', async () => {
  await render(<Both first={load({ ...STORED, PayPeriodProfile: '8' })} />);
  const profile = page.getByRole('combobox', { name: 'Profile' });
  await expect.element(profile).toHaveDisplayValue('Old');
  await expect.element(page.getByText('no longer in use')).toBeVisible();
  await userEvent.selectOptions(profile, 'Weekly');
  await expect.poll(last).toMatchObject({ PayPeriodProfile: '7', PayPeriodDate: '2027-03-01' });
});

test('no report runs for a pay period before its profile is there', async () => {
  // The profiles fail once, and further down the period does. Each press on the button gets one
  // step further, and `hasErrors` stays true until both have arrived.
  vi.mocked(PayPeriodsService.getPayPeriods).mockRejectedValueOnce({});
  await render(<Both first={load({ RangeType: '3' })} />);
  const again = page.getByRole('button', { name: 'Try again' });
  await expect.element(again).toBeVisible();
  expect(last()).toMatchObject({ hasErrors: true });
  getDateRange.mockRejectedValueOnce({});
  await userEvent.click(again);
  await expect.element(page.getByText('Couldn’t be calculated')).toBeVisible();
  expect(last()).toMatchObject({ PayPeriodProfile: '-3', hasErrors: true });
  await userEvent.click(again);
  await expect.poll(last).toMatchObject({ PayPeriodDateFrom: '2027-03-01', hasErrors: false });
});

test('what comes late from a way that is no longer chosen changes nothing', async () => {
  const answers: ((reason: unknown) => void)[] = [];
  getDateRange.mockImplementation(() => new Promise((_, reject) => answers.push(reject)));
  await render(<Both first={load(STORED)} />);
  await expect.poll(() => answers.length).toBe(1);
  await userEvent.selectOptions(page.getByRole('combobox', { name: 'Type' }), 'Calendar range');
  answers[0]?.({});
  // Nothing visible marks the end of this failure, so a short wait gives a wrong reaction time to
  // show before the check.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(last()).toMatchObject({ RangeType: '1', hasErrors: false });
});

test('half a date stores nothing, and nothing runs until it is whole or gone', async () => {
  const days = { RangeType: '2', FromDate: '2027-01-05', ToDate: '2027-02-01' };
  await render(<Both first={load(days)} />);
  // `DateRange` reports its stored days on mount, but a result that changes nothing must not reach
  // the report.
  expect(onChange).not.toHaveBeenCalled();
  const from = page.getByRole('combobox', { name: 'From' });
  await userEvent.click(from);
  // Three deletions turn `01/05/2027` into `01/05/2`, which is no date: the stored day stays, with
  // an error. Typing `026` then makes it `01/05/2026`.
  await userEvent.keyboard('{End}{Backspace}{Backspace}{Backspace}');
  await expect.poll(last).toMatchObject({ FromDate: '2027-01-05', hasErrors: true });
  await userEvent.keyboard('026');
  await expect.poll(last).toMatchObject({ FromDate: '2026-01-05', hasErrors: false });
  await expect.element(from).toHaveValue('01/05/2026');
  // Clearing differs from unfinished text: null is stored, and the message appears without the
  // user leaving the field.
  await userEvent.clear(from);
  await expect.poll(last).toMatchObject({ FromDate: null, hasErrors: true });
  await expect.element(page.getByText('Enter a start date.')).toBeVisible();
});

test('a number that leaves no days blocks, and its days keep their room', async () => {
  const range = { RangeType: '1', CalendarType: '42', CalendarNMonths: '2' };
  await render(<Both first={load(range)} />);
  // These are the two months after March, as the current one is left out. Once it is included, a
  // count of 1 means March alone.
  await expect.element(page.getByText('Apr 01 - May 31, 2027')).toBeVisible();
  const number = page.getByRole('textbox', { name: 'Months' });
  await userEvent.fill(number, '0');
  await expect.poll(last).toMatchObject({ hasErrors: true });
  await userEvent.click(page.getByRole('checkbox', { name: 'Include this month' }));
  await userEvent.fill(number, '1');
  await expect.poll(last).toMatchObject({ CalendarNMonths: '1', hasErrors: false });
  await expect.element(page.getByText('Mar 01 - Mar 31, 2027')).toBeVisible();
});

test('expressions tell today’s dates, and those that give none by now say so', async () => {
  const evaluate = vi.spyOn(ExpressionsService, 'getUpdatedDate');
  // The fake returns an expression's text as its date, except for `Gone`, which gives no result.
  evaluate.mockImplementation(async (text) => (text === 'Gone' ? {} : { result: text }));
  const stored = { RangeType: '4', FromDate: '2026-01-01', ToDate: '2026-01-31' };
  const today = load({ ...stored, ExpFrom: '2027-02-01', ExpTo: '2027-02-28' });
  const { rerender } = await render(<Both first={today} />);
  await expect.element(page.getByText('Feb 01 - Feb 28, 2027')).toBeVisible();
  expect(onChange).not.toHaveBeenCalled();

  await rerender(<Both key="pill" first={today} isPill />);
  await expect.element(page.getByText('02/01/2027 - 02/28/2027')).toBeVisible();

  const gone = load({ ...stored, ExpFrom: '2027-02-01', ExpTo: 'Gone' });
  await rerender(<Both key="gone" first={gone} />);
  await expect.element(page.getByText('This expression doesn’t give a date.')).toBeVisible();
  await rerender(<Both key="gone pill" first={gone} isPill />);
  await expect.element(page.getByText('Gives no dates')).toBeVisible();
});

test('a payroll that was looked up keeps its name, or is looked up again', async () => {
  const picked = { RangeType: '10', PayrollId: '-3', PayrollLookup: '12', PayrollName: 'Bonus' };
  const { rerender } = await render(<Both first={load(picked)} />);
  const payroll = page.getByRole('combobox', { name: 'Payroll' }).first();
  await userEvent.selectOptions(payroll, 'Next scheduled');
  expect(last()).toMatchObject({ PayrollId: '-2', PayrollName: 'Next scheduled' });
  // Taken before the user goes back to a specific payroll, so it holds the scheduled choice. The
  // mounted editor still remembers `Bonus`; one opened from these parameters needs a new lookup.
  const reopened = load({ ...last() });
  await userEvent.selectOptions(payroll, 'A specific payroll');
  expect(last()).toMatchObject({ PayrollName: 'Bonus', PayrollLookup: '12', hasErrors: false });

  await rerender(<Both key="reopened" first={reopened} />);
  await userEvent.selectOptions(payroll, 'A specific payroll');
  expect(last()).toMatchObject({ PayrollName: '', PayrollLookup: '', hasErrors: true });

  await rerender(<Both key="new" first={load({ RangeType: '1' })} />);
  const type = page.getByRole('combobox', { name: 'Type' });
  await userEvent.selectOptions(type, 'One payroll');
  await expect.poll(last).toMatchObject({ PayrollId: '-1', PayrollName: 'Last finalized' });
  // No payroll is looked up yet, so this choice is an error. It survives a switch to another type
  // and back, error included.
  await userEvent.selectOptions(payroll, 'A specific payroll');
  await userEvent.selectOptions(type, 'Calendar range');
  await userEvent.selectOptions(type, 'One payroll');
  await expect.poll(last).toMatchObject({ RangeType: '10', PayrollId: '-3', hasErrors: true });
});
