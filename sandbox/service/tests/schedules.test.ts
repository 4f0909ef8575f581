/*
 * Checks when reports are sent out by themselves. The rules isEmailDue, isRunDue and isWithPayroll
 * are pure enough to be tested with fixed dates, without the service. Two further tests set the
 * service's clock just before a due minute and watch the outbox fill. These two have to reset the
 * service themselves, as nothing here does it between tests.
 */
import { Temporal } from 'temporal-polyfill';
import { expect, test, vi } from 'vitest';
import { payPeriodProfiles } from '../payPeriods';
import { isEmailDue, isRunDue } from '../reports/schedules/isDue';
import { isWithPayroll } from '../reports/schedules/payrollRuns';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();

/** A Monday. */
const minute = Temporal.PlainDateTime.from('2027-03-15T07:00:20');
/**
 * The base for the rows below, each of which overrides some of it. Seconds don't count: 07:00:20
 * is still 07:00.
 */
const timing = { type: 'WEEKDAYS', days: ['MONDAY'], time: '07:00' };

// The expiration date is the last day that counts: an e-mail that expires on the 15th is due on
// the 15th, one that expired on the 14th isn't.
test.each<[object, object, boolean]>([
  [{}, {}, true],
  [{}, { days: ['SUNDAY'] }, false],
  [{}, { time: '07:01' }, false],
  [{ active: false }, {}, false],
  [{ expiration_date: '2027-03-15' }, {}, true],
  [{ expiration_date: '2027-03-14' }, {}, false],
  [{}, { type: 'RUN_ONCE', execute_date: '2027-03-15' }, true],
  [{}, { type: 'RUN_ONCE', execute_date: '2027-03-16' }, false],
  [{}, { type: 'DAYS_PROFILE', days_profile: { id: 3 } }, true],
  [{}, { type: 'DAYS_PROFILE', days_profile: { id: 2 } }, false],
])('an e-mail with %o and %o is due: %s', (config, schedule, isDue) => {
  // Later spreads win, so a row with RUN_ONCE keeps the time 07:00 from the base. The cast below
  // lets an incomplete e-mail through type checking.
  const email = { active: true, ...config, schedule: { ...timing, ...schedule } };
  expect(isEmailDue(email as never, minute)).toBe(isDue);
});

test('a delivery runs every few hours, from the first time to the last', () => {
  const schedule = {
    enabled: true,
    delivery_config: {},
    days_profile: { id: 1 },
    interval: { interval: 2, start: '05:00', end: '10:00' },
  };
  // Tries each full hour of the day. Steps of two hours from 05:00 give 5, 7 and 9; the next would
  // be 11, after the end, and the end itself is no extra run.
  const hours = Array.from({ length: 24 }, (_, hour) => hour).filter((hour) =>
    isRunDue(schedule, minute.with({ hour })),
  );
  expect(hours).toEqual([5, 7, 9]);
  expect(isRunDue(schedule, minute.with({ minute: 1 }))).toBe(false);
});

test('an e-mail goes out in its minute, by its owner’s clock, and a view without enough rows doesn’t', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/reports/PEOPLE/settings/104/email-configs';
  const email = {
    name: 'Mondays',
    active: true,
    schedule: timing,
    rows_max_limit: 2,
    recipients: { me: true, emails: ['out@side.example'] },
    attachment: { format: 'CSV' },
  };
  // Two seconds before 07:00 for the owner. The clock runs on from there, so the e-mail becomes
  // due during the test.
  await callSandbox('POST', 'clock', { now: '2027-03-15T06:59:58-04:00' });
  await browser.call('POST', path, email);
  // This one is due in the same minute but asks for 5000 rows. The outbox must therefore hold just
  // the two mails of the first, one for the owner and one for the outside address.
  await browser.call('POST', path, { ...email, name: 'Many rows', min_rows_to_send: 5000 });
  const read = () => callSandbox('GET', 'outbox');
  // Reads the outbox again and again for up to ten seconds. The test's own limit of 15 seconds has
  // to be longer, or it would end the wait first.
  await vi.waitFor(async () => expect(await read()).toHaveLength(2), 10_000);
  const [own, outside] = await read();
  expect(own).toMatchObject({ kind: 'mail', subject: 'Mondays', run_as: 1001 });
  expect(outside.to).toBe('out@side.example');
  await callSandbox('POST', 'reset');
}, 15_000);

test.each<[string, object, number[]]>([
  ['every pay', {}, [1, 8, 15, 22, 29]],
  ['all but the last', { type: 'EVERY_SCHEDULED_PAY', block_last: true }, [1, 8, 15, 22]],
  ['each second', { type: 'EVERY_SCHEDULED_MONTH_EVEN_PAY' }, [8, 22]],
  ['the last of a month', { type: 'MONTHLY', payroll_number: 'LAST' }, [29]],
  [
    'a quarter’s third month',
    { type: 'QUARTERLY', quarter_month: 3, payroll_number: 'FIRST' },
    [1],
  ],
  ['another month', { type: 'ANNUAL', month: 4, payroll_number: 'FIRST' }, []],
])('with weekly payrolls, a view goes out with %s', (_, frequency, days) => {
  const weekly = payPeriodProfiles.find(({ name }) => name === 'Weekly');
  // The five Mondays of March 2027, all weekly paydays. The even ones are the second and fourth,
  // so the 8th and the 22nd; March is also the third month of its quarter, which makes the 1st
  // right for the quarterly row.
  const march = [1, 8, 15, 22, 29].map((day) => minute.toPlainDate().with({ day }));
  const chosen = march.filter((day) => weekly && isWithPayroll(frequency, weekly, day));
  expect(chosen.map(({ day }) => day)).toEqual(days);
});

test('a view comes along with the payrolls of its list, to where its policy says', async () => {
  const browser = await TestBrowser.signIn();
  // The 22nd is the fourth weekly payday of the month, so SECOND can't be met by the weekly
  // profile. The two-week profile in the list makes the view due.
  await callSandbox('POST', 'clock', { now: '2027-03-22T07:59:58-04:00' });
  await browser.call('PUT', '/ui/reports/PEOPLE/settings/104/deliver-with-payroll', {
    enabled: true,
    report_format: 'PDF',
    copies_number: 2,
    delivery_policy: { id: 2 },
    // The list with the profiles that are paid weekly and every two weeks.
    eligible_pay_period_profiles_list: { id: 1 },
    delivery_frequency: { type: 'MONTHLY', payroll_number: 'SECOND' },
  });
  const read = () => callSandbox('GET', 'outbox');
  await vi.waitFor(async () => expect(await read()).toHaveLength(2), 10_000);
  // One delivery leads to two entries, because the policy names a printer and a folder. The number
  // of copies goes to the printer.
  expect(await read()).toMatchObject([
    { kind: 'printer', copies: 2, run_as: 1001, files: [{ name: expect.stringMatching(/pdf$/) }] },
    { kind: 'folder', to: 'Payroll archive' },
  ]);
  await callSandbox('POST', 'reset');
}, 15_000);
