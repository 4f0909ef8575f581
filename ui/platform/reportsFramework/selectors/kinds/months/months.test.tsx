/*
 * Checks the month selectors on three levels: the words of their pills, the description of the
 * last months, and the editors as a user works them in a browser. Today is pinned to 15 February
 * 2025 and the date format is set before each test, because defaults and typed dates depend on
 * both. The editor tests open a sample through `editSample`, act on its fields by their visible
 * names and compare what was reported last. Typed changes are polled for, since their report may
 * come later than the keystroke.
 */
import { Config } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { loadEditors } from '../../editors/editorChunks';
import { editSample } from '../../editSample';
import type { SelectorRow } from '../../SelectorRow';
import { monthsRows } from './monthsRows';
import { samples } from './monthsSamples';
import { describeDefinedMonths } from './savableMonthChoices';

/**
 * Noon in UTC falls on the same calendar day in zones from UTC-12 to just short of UTC+12, so the
 * day hardly depends on where the tests run.
 */
const setToday = (day: string) =>
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from(`${day}T12:00Z`));

beforeEach(async () => {
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  setToday('2025-02-15');
  await loadEditors('calendar');
});
// The date format is plain configuration, not a mock, so `restoreAllMocks` would leave it set for
// later tests.
afterEach(() => {
  Config.set({ dateFormat: undefined });
  vi.restoreAllMocks();
});

// Empty parameters show the defaults. For the quarter, three months before 2025-02-15 is November
// 2024, hence 2024-Q4. For the year, February is among the first 3 months, hence 2024. A stored
// year of 0 counts as missing, and its default 2024 is then cut to the limit 2021. The numeric 1
// and -2 find their options because ids are compared as text. A range that is not offered has no
// label at all.
test.each<[keyof typeof monthsRows, Record<string, unknown>, string | undefined]>([
  ['Month', { Month: '2024-02-29' }, '02/29/2024'],
  ['Month', {}, '02/28/2025'],
  ['Quarter', {}, '2024-Q4'],
  ['Quarter', { Year: '2020' }, '2020-Q4'],
  ['Year', {}, '2024'],
  ['Year', { Year: '0', RangeMinYear: '2019', RangeMaxYear: '2021' }, '2021'],
  ['OneYearDateRange', {}, '01/01/2025 - 12/31/2025'],
  ['OneYearDateRange', { DateFrom: '2024-03-01', DateTo: '2025-02-28' }, '03/01/2024 - 02/28/2025'],
  ['SavableMonth', { monthType: '0', selectedMonth: '2024-02-29' }, '02/01/2024'],
  ['SavableMonth', { monthType: '1', rangeType: '100' }, 'The newest with data'],
  ['SavableMonth', { monthType: 1, rangeType: -2, calendarNMonths: 5 }, 'Last months (5)'],
  ['SavableMonth', { monthType: '1', rangeType: 'gone' }, undefined],
])('the pill of %s with %o reads "%s"', (type, parameters, value) => {
  const { pill }: SelectorRow = monthsRows[type];
  const options = samples[type]?.options ?? {};
  const words = pill?.getWords({ name: type, label: 'Label', options, parameters });
  expect(words && 'value' in words ? words.value : undefined).toBe(value);
});

// Without the current month, the count ends at the month before: 3 months on 10 February are
// November to January. The flag and the count arrive as text, number or boolean, and all these
// forms must be understood. A count of 0 gives an empty text.
test.each([
  ['2025-02-10', 3, '1', 'December, 2024 - February, 2025'],
  ['2025-02-10', 3, 'false', 'November, 2024 - January, 2025'],
  ['2025-06-10', '2', true, 'May - June, 2025'],
  ['2025-03-31', '1', '0', 'February, 2025'],
  ['2025-03-31', '0', '0', ''],
])('on %s the last %s months, with this one: %s, are %s', (day, count, isIncluded, months) => {
  const parameters = {
    rangeType: '-2',
    calendarNMonths: count,
    calendarNMonthsIncludeCurrent: isIncluded,
  };
  const options = { ranges: [{ id: '-2', label: 'Last months' }] };
  expect(describeDefinedMonths(parameters, options, Temporal.PlainDate.from(day))).toBe(months);
});

/**
 * Without `exact`, a name also matches as part of a longer one, so a short name such as 'To' or
 * 'Year' could find several fields.
 */
const type = (name: string) => page.getByRole('combobox', { name, exact: true });

/** Deletes the end of a date, and returns a function that types another end. */
async function retype(name: string, end: string) {
  await userEvent.click(type(name));
  await userEvent.keyboard(`{End}${'{Backspace}'.repeat(end.length)}`);
  // These keys go to whatever has the focus at that time. A test that visits another field in
  // between must first return here and put the cursor at the end.
  return () => userEvent.keyboard(end);
}

// The limit of 15 February lies within the month, whose stored day is the 28th. Opening the editor
// must report nothing, even though the given day is the 1st.
test('a month is stored as its last day, and one that holds the last allowed day is allowed', async () => {
  const options = { displayLastDay: true, max_date: '2025-02-15' };
  const bounded = { Month: { options, filled: {} } };
  const { reports, last } = await editSample(bounded, 'Month', { Month: '2025-02-01' });
  expect(reports).toEqual([]);

  const finish = await retype('Month', '024');
  // With part of the year deleted, the previous month stays stored, but is marked as an error
  // until the date is complete again.
  await expect.poll(last).toMatchObject({ Month: '2025-02-28', hasErrors: true });
  await finish();
  await expect.poll(last).toMatchObject({ Type: '0', Month: '2024-02-29', hasErrors: false });

  await userEvent.selectOptions(type('Type'), 'Calendar range');
  await userEvent.selectOptions(type('Calendar range'), 'Next month');
  // Next month is counted from the pinned February, and all of March lies after the limit, so its
  // last day is stored with an error.
  expect(last()).toMatchObject({ Type: '1', RangeType: '1', Month: '2025-03-31', hasErrors: true });
  await userEvent.selectOptions(type('Calendar range'), 'Last month');
  expect(last()).toMatchObject({ RangeType: '-1', Month: '2025-01-31', hasErrors: false });
});

test('a quarter is stored whole, although only its year has changed', async () => {
  const { last } = await editSample(samples, 'Quarter', {});
  await userEvent.selectOptions(type('Year'), '2020');
  // `toEqual` also proves that nothing else is stored. The 4 is the default quarter, which the
  // user never touched.
  expect(last()).toEqual({ Year: '2020', Quarter: '4' });
});

test('a year from a day on can be typed over, and nothing jumps into its place', async () => {
  const { reports, last } = await editSample(samples, 'OneYearDateRange', {});
  const finish = await retype('From', '01/01/2025');
  // The emptied date must stay empty. If the default were applied here, 01/01/2025 would reappear
  // while the user is typing.
  await expect.poll(last).toMatchObject({ DateFrom: '', hasErrors: true });
  await expect.element(type('From')).toHaveValue('');
  await finish();
  await expect.poll(last).toMatchObject({ DateFrom: '2025-01-01', hasErrors: false });
  const [half] = reports;
  expect(half).toMatchObject({ hasErrors: true });

  // One year after 29 February 2024 is 28 February 2025, as the 29th does not exist then. One day
  // less gives the 27th.
  await userEvent.fill(type('From'), '02/29/2024');
  await expect.poll(last).toMatchObject({ DateFrom: '2024-02-29', DateTo: '2025-02-27' });
});

test('the last months always have a number', async () => {
  const { last } = await editSample(samples, 'SavableMonth', { monthType: '0' });
  await userEvent.selectOptions(type('Type'), 'Calendar month');
  // No range was stored before, so the first one offered, '0', is taken.
  expect(last()).toMatchObject({ monthType: '1', rangeType: '0' });
  await userEvent.selectOptions(type('Selected'), 'Last months');
  expect(last()).toMatchObject({ rangeType: '-2', calendarNMonths: '3', hasErrors: false });

  const number = page.getByRole('textbox', { name: 'Months' });
  await userEvent.clear(number);
  expect(last()).toMatchObject({ calendarNMonths: '', hasErrors: true });
  // After this click the emptied number has become 1, not the 3 that the sample suggests.
  await userEvent.click(page.getByRole('checkbox', { name: 'Include this month' }));
  expect(last()).toMatchObject({ calendarNMonths: '1', calendarNMonthsIncludeCurrent: '1' });
  await userEvent.fill(number, '2');
  await expect.poll(last).toMatchObject({ calendarNMonths: '2', hasErrors: false });
  // The text follows the pinned clock, not the dates in the sample: two months that include
  // February 2025 begin in January.
  await expect.element(page.getByText('January - February, 2025')).toBeVisible();
});

test('a range of months is whole months, and no longer than a year', async () => {
  const { last } = await editSample(samples, 'SavableMonth', { monthType: '1', rangeType: '0' });
  await userEvent.selectOptions(type('Type'), 'From month to month');
  // Both ends come from the options of this type. Later, any day typed as the end is stored as the
  // last day of its month.
  expect(last()).toMatchObject({ from: '2027-01-01', to: '2027-03-31', hasErrors: false });
  await userEvent.fill(type('To'), '12/05/2027');
  await expect.poll(last).toMatchObject({ to: '2027-12-31', hasErrors: false });
  // January 2027 to December 2027 is twelve months and passes. January 2028 would be the
  // thirteenth.
  await userEvent.fill(type('To'), '01/05/2028');
  await expect.poll(last).toMatchObject({ to: '2028-01-31', hasErrors: true });

  // While the start is half typed, a valid end must not clear the error. Only finishing the start
  // does.
  const finish = await retype('From', '027');
  await userEvent.fill(type('To'), '12/05/2027');
  await expect.poll(last).toMatchObject({ to: '2027-12-31', hasErrors: true });
  await userEvent.click(type('From'));
  await userEvent.keyboard('{End}');
  await finish();
  await expect.poll(last).toMatchObject({ from: '2027-01-01', hasErrors: false });
});
