/*
 * Checks that the same fact comes out equal wherever the service shows it: people per department,
 * hours per day, a month in a chart, the company's growth. Most tests set the sandbox's clock,
 * change something through one path, and then read it back through others, such as the timesheet,
 * the hours report, the team page and the agent's answer. The order of clock calls and requests
 * matters, because a punch is recorded at the time the clock shows. The sandbox is reset before
 * each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { ask } from './askAgent';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

/**
 * The parts of a report's answer that these tests read. The totals are optional, and readReported
 * copes without them.
 */
interface Found {
  body: { rows: { row_id: string | number }[] };
  footer: { report_totals?: { column_name: string; value: string }[] };
}

async function runReport(browser: TestBrowser, key: string, asked: object): Promise<Found> {
  const path = `/ui/reports/${encodeURIComponent(key)}/execution`;
  return (await browser.call('POST', path, asked)).body;
}

test('a department has the same people in reports, filters and among the cost centers', async () => {
  const browser = await TestBrowser.signIn();
  const { cost_centers } = await browser.get('/ui/lookup/cost-center/search?index=1');
  const lists = '/ui/lookup/general-selector-lists';
  // Ids may arrive as text or as numbers, so they are converted first. sort() then orders them as
  // text, which is enough because both sides are sorted the same way.
  const listIds = ({ body }: Found) => body.rows.map(({ row_id }) => Number(row_id)).sort();
  const sizes = await Promise.all(
    cost_centers.map(async ({ id, name }: { id: number; name: string }) => {
      const ofDepartment = { field_name: 'Department', operator: { name: '=' }, values: [name] };
      const people = await runReport(browser, 'PEOPLE', { filters: [ofDepartment] });
      const members = await runReport(browser, ';|company|cc|ViewAccountsWithDefaultCostCenter;', {
        parameters: { CostId: id, TreeRootId: 1 },
      });
      expect(listIds(members)).toEqual(listIds(people));

      // The selector list counts active people only, so its total is compared with the report
      // narrowed in the same way.
      const active = { field_name: 'Active', operator: { name: 'Yes' } };
      const present = await runReport(browser, 'PEOPLE', { filters: [ofDepartment, active] });
      const selection = (await browser.call('POST', lists, { value: '' })).body.id;
      const filter = { type: 'EmplDefCC2', cost_center: { id } };
      const { body } = await browser.call('PUT', `${lists}/${selection}/filter`, { filter });
      expect(body.counters.total).toBe(present.body.rows.length);
      return people.body.rows.length;
    }),
  );
  // The minimum keeps empty results from agreeing with each other unnoticed. The sum shows that
  // the departments together make up 120 people, so nobody can be dropped or counted twice without
  // changing it.
  expect(Math.min(...sizes)).toBeGreaterThan(5);
  expect(sizes.reduce((sum, size) => sum + size)).toBe(120);
});

/** The minutes that an employee has worked on a day, as a report shows them. */
async function readReported(browser: TestBrowser, date: string, account = 1001) {
  // The period starts and ends on the same day.
  const period = { RangeType: '2', FromDate: date, ToDate: date };
  const { footer } = await runReport(browser, 'DETAILED_HOURS', {
    parameters: { AccountId: String(account) },
    selectors: [{ name: 'Period', type: 'Date', parameters: period }],
  });
  const total = footer.report_totals?.find(({ column_name }) => column_name === 'Hours')?.value;
  // The total is text such as 8:40, which gives 8 * 60 + 40 = 520. If the report has no total,
  // both parts become 0.
  const [hours = 0, minutes = 0] = (total ?? '').split(':').map(Number);
  return hours * 60 + minutes;
}

test('a day has the same hours in the timesheet and in reports: none while away or open', async () => {
  await callSandbox('POST', 'clock', { now: '2027-03-18T12:00-04:00' });
  const browser = await TestBrowser.signIn();
  const readDay = async (date: string) => {
    const { days } = await browser.get('/ui/time/timesheet');
    const { minutes } = days.find((day: { date: string }) => day.date === date);
    // Pairs the minutes of the timesheet with those of the report, so that one comparison covers
    // both.
    return [minutes, await readReported(browser, date)];
  };
  // The first day is one of vacation, the second one whose end was never entered; both count as
  // zero.
  const [onVacation, forgotten] = ['2027-01-11', '2027-03-10'];
  expect(await readDay(onVacation)).toEqual([0, 0]);
  expect(await readDay(forgotten)).toEqual([0, 0]);

  const entries = { start: '08:05', end: '17:30', break_minutes: 45, cost_center: null };
  await browser.call('PUT', `/ui/time/timesheet/${forgotten}`, entries);
  // From 08:05 to 17:30 are 565 minutes, less 45 of break: 520.
  expect(await readDay(forgotten)).toEqual([520, 520]);
  const [minutes, reported] = await readDay('2027-03-09');
  // Makes sure that this is a day with work, as two zeros would agree as well.
  expect(minutes).toBeGreaterThan(300);
  expect(reported).toBe(minutes);

  // A Monday. The employee has also worked on the Saturday before.
  await callSandbox('POST', 'clock', { now: '2027-03-22T12:00-04:00' });
  expect(await readDay('2027-03-20')).toEqual([240, 240]);
});

// Each case gives the day, the times of punching in and out, the time at which the result is read,
// and the minutes. A time without a date belongs to the day of the case. In the night of the clock
// change, 01:00-05:00 is 06:00 UTC and 06:00-04:00 is 10:00 UTC, so 240 minutes have passed
// although the clock face suggests 300. The night that isn't over runs from 22:00 to 00:01, 121
// minutes.
test.each([
  ['an afternoon', '2027-03-17', ['13:00-04:00', '17:00-04:00'], '2027-03-18T09:00-04:00', 240],
  [
    'a night',
    '2027-03-17',
    ['22:00-04:00', '2027-03-18T06:00-04:00'],
    '2027-03-18T09:00-04:00',
    480,
  ],
  ['a night that isn’t over', '2027-03-17', ['22:00-04:00'], '2027-03-18T00:01-04:00', 121],
  ['a Saturday', '2027-03-13', ['09:00-05:00', '11:30-05:00'], '2027-03-15T09:00-04:00', 150],
  [
    'the night in which the clocks go forward',
    '2027-03-14',
    ['01:00-05:00', '06:00-04:00'],
    '2027-03-15T09:00-04:00',
    240,
  ],
])(
  '%s has the punched hours everywhere on the next day, too',
  async (_name, date, times, now, minutes) => {
    const browser = await TestBrowser.signIn();
    for (const [index, time] of times.entries()) {
      // The clock is set before each punch, as the request itself carries no time. The first punch
      // clocks in, the second one out.
      await callSandbox('POST', 'clock', { now: time.includes('T') ? time : `${date}T${time}` });
      await browser.call('PUT', '/ui/time/clock', { clocked_in: index === 0 });
    }
    await callSandbox('POST', 'clock', { now });
    const { days } = await browser.get('/ui/time/timesheet');
    // A night counts in full for the day on which it began. The end is cut from the back of the
    // text, which works with or without a date in front, and is null while the person is still
    // clocked in.
    expect(days.find((day: { date: string }) => day.date === date)).toMatchObject({
      start: times[0]?.slice(0, 5),
      end: times[1]?.slice(-11, -6) ?? null,
      break_minutes: 0,
      minutes,
    });
    expect(await readReported(browser, date)).toBe(minutes);
    // 121 minutes would be written as 2:01.
    const hours = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
    expect((await ask(browser, `My hours on ${date}`)).text).toContain(`**${hours}**`);
  },
);

test('punches that a phone hands over late complete the day, in whatever order they come', async () => {
  await callSandbox('POST', 'clock', { now: '2027-03-17T13:00-04:00' });
  const browser = await TestBrowser.signIn();
  // This punch at 13:00 reaches the service before the two morning punches do, though they
  // happened earlier.
  await browser.call('PUT', '/ui/time/clock', { clocked_in: true });
  const punches = [
    { raw_type: 'PUNCH_IN', timestamp: '2027-03-17T08:00:00.000-04:00' },
    { raw_type: 'PUNCH_OUT', timestamp: '2027-03-17T12:00:00.000-04:00' },
  ];
  await callSandbox('POST', 'clock', { now: '2027-03-17T17:00-04:00' });
  // The same punches are handed over twice, and the second time must not change the day.
  for (let time = 0; time < 2; time++) {
    const path = '/ui/time/offline-punches';
    const { body } = await browser.call('POST', path, { user_id: 1001, punches });
    expect(body.clocked_in_at).toMatch(/^2027-03-17T17:00/);
  }
  await browser.call('PUT', '/ui/time/clock', { clocked_in: false });
  // The third day of the week is Wednesday, 17 March. From 08:00 to 12:00 and from 13:00 to 17:00
  // make 480 minutes, and the gap between them is the break of 60.
  expect((await browser.get('/ui/time/week')).days[2]).toMatchObject({
    start: '08:00',
    end: '17:00',
    break_minutes: 60,
    minutes: 480,
  });
});

test('the first month of the overtime chart is whole on each day of the month', async () => {
  const browser = await TestBrowser.signIn();
  const readFirst = async (now: string) => {
    await callSandbox('POST', 'clock', { now });
    const { charts } = await browser.get('/ui/reports/charts');
    return charts.find(({ id }: { id: string }) => id === 'overtime').chart.series[0].data[0];
  };
  // Read on the first day of March and again on the 25th. The point has to be a number already on
  // the first day, and the same one later.
  const first = await readFirst('2027-03-01T12:00-05:00');
  expect(first).toMatchObject({ name: 'Mar', y: expect.any(Number) });
  expect(await readFirst('2027-03-25T12:00-04:00')).toEqual(first);
});

test('managers correct a day of others, which shows everywhere, until it is approved', async () => {
  await callSandbox('POST', 'clock', { now: '2027-03-18T12:00+01:00' });
  const manager = await TestBrowser.signIn();
  const person = await TestBrowser.signIn(1003);
  const [date, forgotten] = ['2027-03-09', '2027-03-10'];
  const findDay = ({ days }: { days: { date: string }[] }, wanted = date) =>
    days.find((day) => day.date === wanted);
  // Reads the team page anew on every call, so that it shows what has been saved or approved in
  // between.
  const readRow = async () => {
    const { employers } = await manager.get('/ui/time/team');
    const rows = employers.flatMap((employer: { rows: object[] }) => employer.rows);
    return rows.find(({ account_id }: { account_id: number }) => account_id === 1003);
  };
  const entries = { start: '09:00', end: '16:30', break_minutes: 45, cost_center: null };
  const path = '/ui/employees/1003/timesheet';
  // Gives the text of the first message if there is one, otherwise the status, so one value tells
  // both success and the reason for a refusal.
  const save = async (browser: TestBrowser, day = date, changes: object = entries) => {
    const { status, body } = await browser.call('PUT', `${path}/${day}`, changes);
    return body.user_messages?.[0].text ?? status;
  };

  // For this user the employee's timesheet isn't found at all, while an employee who tries to
  // change the manager's day gets a 400.
  expect(await save(await TestBrowser.signIn(1122))).toBe(404);
  const foreign = await person.call('PUT', `/ui/employees/1001/timesheet/${date}`, entries);
  expect(foreign.status).toBe(400);
  expect((await readRow()).missing_ends).toEqual([forgotten]);
  expect(await save(manager)).toBe(200);
  // From 09:00 to 16:30 are 450 minutes, less 45 of break: 405, which the agent writes as 6:45.
  const saved = { ...entries, minutes: 405, status: 'OPEN' };
  expect(findDay(await person.get('/ui/time/timesheet'))).toMatchObject(saved);
  expect((await readRow()).minutes[date]).toBe(405);
  expect(await readReported(manager, date, 1003)).toBe(405);
  expect((await ask(person, `My hours on ${date}`)).text).toContain('**6:45**');

  // Approval needs the key of the row, which is read just before it is sent.
  const approve = async () =>
    manager.call('POST', '/ui/time/team/approvals', { rows: [(await readRow()).key] });
  const { status, body: refusal } = await approve();
  // While a day lacks its end, the row can't be approved, and the message names the person.
  expect(status).toBe(400);
  const { display_name } = await readRow();
  expect(refusal.user_messages[0].text).toMatch(
    `the missing end of a day is added: ${display_name}`,
  );
  // Only the end is sent. The service keeps the start and fills in a break of 30 minutes and a
  // cost center.
  expect(await save(manager, forgotten, { end: '17:00' })).toBe(200);
  const { body } = await manager.call('GET', path);
  expect(findDay(body, forgotten)).toMatchObject({
    end: '17:00',
    break_minutes: 30,
    cost_center: { id: expect.any(Number) },
    status: 'OPEN',
  });
  // The refused approval has left the row unapproved, and no missing end stands in the way now.
  expect(await readRow()).toMatchObject({ approved: false, missing_ends: [] });

  await approve();
  const closed = 'This day can no longer be changed.';
  // After the approval even the manager is refused, for the corrected day as well as for the
  // current one; the employee is refused, too.
  expect([await save(manager), await save(manager, '2027-03-18')]).toEqual([closed, closed]);
  expect((await person.call('PUT', `/ui/time/timesheet/${date}`, entries)).status).toBe(400);
});

test('the company’s growth adds up: each year begins with the people of the year before', async () => {
  const browser = await TestBrowser.signIn();
  const { years } = await browser.get('/ui/insights/growth');
  // The count starts from zero, so the first year listed has to account for everyone who was there
  // by its end.
  let people = 0;
  for (const year of years) {
    people += year.joined - year.left;
    expect(year.people).toBe(people);
  }
  // With an empty list of years the loop would check nothing; this makes that case fail.
  expect(people).toBeGreaterThan(0);
});
