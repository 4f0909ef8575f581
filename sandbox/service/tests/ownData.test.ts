/*
 * Drives the sandbox service over HTTP as signed-in users and checks that what one user changes is
 * stored for that user and shows up wherever it should: tasks, alerts, checklists, time off,
 * hours, approvals, employees and passwords. A test signs in one or more `TestBrowser`s, changes
 * something and reads it back, often through a second endpoint or as a second user. Tests that
 * depend on the time first set the service's clock with `callSandbox('POST', 'clock', …)`, since
 * punches and periods are worked out from it. The data is reset before each test, so no test may
 * rely on another.
 */
import { Temporal } from 'temporal-polyfill';
import { beforeEach, expect, test, vi } from 'vitest';
import { SHORT_DAY } from '../dayFormats';
import { ask } from './askAgent';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
// Expected ids and counts, such as 1 for the first question or 3 people without a bank account,
// hold only on fresh data.
beforeEach(() => callSandbox('POST', 'reset'));

/**
 * The Monday of the current week: `dayOfWeek` runs from 1 for Monday to 7 for Sunday, so a Monday
 * subtracts 0 days and a Sunday 6.
 */
const monday = Temporal.Now.plainDateISO().subtract({
  days: Temporal.Now.plainDateISO().dayOfWeek - 1,
});
/**
 * Counts from that Monday, so that weekdays are known whenever the test runs: `day(3, 1)` is the
 * Tuesday three weeks ahead, and `day(4, 5)` a Saturday.
 */
const day = (weeks: number, days = 0) => monday.add({ weeks }).add({ days }).toString();

test('a finished task goes from its list and from the counter', async () => {
  const browser = await TestBrowser.signIn();
  const { items } = await browser.get('/ui/todo/todoList');
  expect(await browser.get('/ui/navigation/counters')).toEqual({ TODO: items.length });
  // The order matters: the first item is the task to read the latest letter, and the second is the
  // one that gets finished.
  const [letter, task, ...others] = items;
  await browser.call('POST', `/ui/todo/todoList/${task.id}/done`);
  expect(await browser.get('/ui/todo/todoList')).toMatchObject({ items: [letter, ...others] });
  // The counter is read from its own endpoint, so it has to follow the list without being told.
  expect(await browser.get('/ui/navigation/counters')).toEqual({ TODO: items.length - 1 });
  // This user still has the task that the first user finished. The task to read the latest letter to all
  // colleagues is missing, since this user wrote the letter.
  const other = await TestBrowser.signIn(1002);
  expect(await other.get('/ui/todo/todoList')).toMatchObject({ items: [task, ...others] });
});

test('the newest letter is a task for everybody but its author, until the user opens it', async () => {
  const author = await TestBrowser.signIn();
  const reader = await TestBrowser.signIn(1003);
  const readTask = async (browser: TestBrowser) =>
    (await browser.get('/ui/todo/todoList')).items[0];
  // The fresh data already has a letter with id 1, which is the first task of the author too. It
  // serves below as the task that must not change for the author.
  const old = await readTask(author);
  expect(old.detail).toMatch(/^Letter from Jörg Weißmüller, /);
  expect(old.action).toEqual({ label: 'Read', url: 'todo/letters?id=1' });

  const { body } = await author.call('POST', '/ui/letters', { title: 'Ropes', text: 'Mind them' });
  expect(await readTask(author)).toEqual(old);
  // The new letter takes the first place from letter 1 for the reader, while the line above shows
  // that its author still sees letter 1.
  expect(await readTask(reader)).toMatchObject({ title: 'Ropes', letter_id: body.id });
  await reader.call('POST', `/ui/letters/${body.id}/opened`);
  // Opening the new letter is enough to finish its task, so the older letter comes first again.
  expect(await readTask(reader)).toMatchObject({ letter_id: 1 });
  await reader.call('POST', `/ui/todo/todoList/${old.id}/done`);
  // Marking the task as done works as well as opening the letter: with both letters gone, the
  // first item is a task of another kind.
  expect(await readTask(reader)).not.toHaveProperty('letter_id');
  // Reading is tracked per user, so the reader's progress leaves the author's list alone.
  expect(await readTask(author)).toEqual(old);
});

test('managers are told who has no bank account, and to recalculate hours until that is done', async () => {
  const readTasks = async (
    browser: TestBrowser,
  ): Promise<{ title: string; action: { url: string } }[]> =>
    (await browser.get('/ui/todo/todoList')).items;
  const browser = await TestBrowser.signIn();
  const isAboutAccounts = ({ title }: { title: string }) => title.includes('bank account');
  const task = (await readTasks(browser)).find(isAboutAccounts);
  expect(task?.title).toBe('3 people have no bank account');
  // The task links to a report view whose id follows `settingsId=` in the URL. Running the
  // settings of that view has to give as many rows as the title announces, here 3.
  const view = task?.action.url.split('settingsId=')[1];
  const { settings } = await browser.get(`/ui/reports/PEOPLE/settings/${view}`);
  const { body } = await browser.call('POST', '/ui/reports/PEOPLE/execution', settings);
  expect(body.body.rows).toHaveLength(3);
  const others = await Promise.all([1003, 1122].map((user) => TestBrowser.signIn(user)));
  const tasks = await Promise.all(others.map(readTasks));
  // Neither of these two users gets the task about accounts, so it isn't handed to everyone.
  expect(tasks.flat().filter(isAboutAccounts)).toEqual([]);

  const isAboutHours = ({ title }: { title: string }) => title.startsWith('Recalculate');
  expect((await readTasks(browser)).filter(isAboutHours)).toHaveLength(1);
  const listTips = async () =>
    (await browser.get('/ui/personal-experience/settings?url=todo/todoList')).callouts;
  expect(await listTips()).toMatchObject([{ title: 'Why hours change' }]);
  const job = { type: 'recalculate-timesheets', account_ids: [1001] };
  await browser.call('POST', '/v2/companies/4200/system-jobs', job);
  // The job may still be running when its request returns, so the list is polled until the task is
  // gone. The limit of 4000 ms stays below the 5000 ms that Vitest gives a test by default, so a
  // failure shows this expectation instead of a general timeout.
  await vi.waitFor(
    async () => expect((await readTasks(browser)).filter(isAboutHours)).toEqual([]),
    4000,
  );
  // The tip that explains the task goes with it.
  expect(await listTips()).toEqual([]);
});

test('a checklist keeps its ticks and its note, and the HR department its questions', async () => {
  const browser = await TestBrowser.signIn();
  const { items } = await browser.get('/ui/checklists');
  const path = `/ui/checklists/${items[0].id}`;
  await browser.call('PUT', `${path}/items/${items[0].items[1].id}/status`, { done: true });
  await browser.call('PUT', `${path}/note`, { note: 'Ask Zoë & "Bram"' });
  const stored = await browser.get(path);
  // Only the second item was ticked. `indexOf` finds the first tick, so 1 also proves that the
  // item before it stayed open.
  expect(stored.items.map(({ done }: { done: boolean }) => done).indexOf(true)).toBe(1);
  expect(stored.note).toBe('Ask Zoë & "Bram"');

  // A text of spaces counts as empty. The refused question isn't stored and uses up no id: the
  // next one gets id 1.
  expect((await browser.call('POST', '/ui/hr/questions', { text: ' ' })).status).toBe(400);
  await browser.call('POST', '/ui/hr/questions', { text: 'May I?' });
  expect(await browser.get('/ui/hr/questions')).toEqual({ items: [{ id: 1, text: 'May I?' }] });
  const other = await TestBrowser.signIn(1002);
  // The other user reads the same checklist by the same path, but gets an empty note, as notes
  // belong to a user and not to the checklist.
  expect([(await other.get(path)).note, await other.get('/ui/hr/questions')]).toEqual([
    '',
    { items: [] },
  ]);
});

test('time off costs workdays, and what can’t be is refused', async () => {
  const browser = await TestBrowser.signIn();
  // Returns the text of the refusal if there is one, or else the days left after the request, so
  // that each case below fits on one line.
  const ask = async (from: string, to: string, kind = 'VACATION') => {
    const { body } = await browser.call('POST', '/ui/time/off', { kind, from, to });
    return body.user_messages?.[0].text ?? body.balances[0].days_left;
  };
  const { balances, requests } = await browser.get('/ui/time/off');
  const [{ days_left }] = balances;
  // From a Monday to the Tuesday of the next week are 9 calendar days, but only 5 + 2 = 7
  // workdays, and only those are subtracted.
  expect(await ask(day(2), day(3, 1))).toBe(days_left - 7);
  // This Monday to Friday shares its Monday and Tuesday with the request above. A partial overlap
  // is enough for a refusal.
  expect(await ask(day(3), day(3, 4))).toBe('You already have time off on some of these days.');
  expect(await ask(day(4, 5), day(4, 6))).toBe('You don’t work on these days anyway.');
  // Twenty weeks and a Monday are 101 workdays. The balance in the message is still 7 lower than
  // at the start, so the refused requests before it cost nothing.
  expect(await ask(day(20), day(40))).toBe(`You have only ${days_left - 7} days left.`);
  expect(await ask(day(5), day(4))).toMatch(/can’t be before/);
  // This period also contains the days already taken, so the check for the past has to come before
  // the check for overlaps.
  expect(await ask(day(-2), day(4))).toBe('The first day is in the past.');
  expect(await ask('', '')).toBe('Choose the first and the last day.');
  // Every plain JavaScript object inherits a property of this name, so a careless lookup of the
  // type would find something. The day itself is a free Monday, which leaves the type as the only
  // reason to refuse.
  expect(await ask(day(4), day(4), 'constructor')).toBe('Choose a type of time off.');
  const { body } = await browser.call('DELETE', `/ui/time/off/${requests[0].id}`);
  // `requests` was read before anything was asked for, so this withdraws an older request. Its
  // days come back, while the 7 new ones stay spent.
  expect(body.balances[0].days_left).toBe(days_left - 7 + requests[0].days);
});

test('a choice of language reaches the user’s record', async () => {
  const browser = await TestBrowser.signIn();
  expect((await browser.call('PUT', '/ui/settings/me', { locale: 'xx-XX' })).status).toBe(400);
  await browser.call('PUT', '/ui/settings/me', { locale: 'fr-FR' });
  expect(await browser.get('/ui/settings/me')).toEqual({
    locale: 'fr-FR',
    first_week_day: 'SUN',
    signing_method: 'WET',
  });
  // The start data of the app comes from another endpoint and has to follow the same choice.
  expect((await browser.get('/ui/bootstrap/me')).locale.id).toBe('fr-FR');
});

test('who has clocked in stays so until they clock out', async () => {
  const browser = await TestBrowser.signIn();
  const clock = (clocked_in: boolean) => browser.call('PUT', '/ui/time/clock', { clocked_in });
  await callSandbox('POST', 'clock', { now: '2027-03-17T13:00-04:00' });
  const { body } = await clock(true);
  // 13:00 at an offset of -04:00 is 17:00 in UTC, in which the service answers.
  expect(body.clocked_in_at).toMatch(/^2027-03-17T17:00/);
  await callSandbox('POST', 'clock', { now: '2027-03-17T15:00-04:00' });
  const { body: later } = await clock(true);
  // Clocking in a second time changes nothing: the start stays at 13:00 and isn't moved to 15:00.
  expect(later.clocked_in_at).toBe(body.clocked_in_at);
  // The response to clocking in contains the current hours, so that the page can show them at once.
  expect(later.days[2]).toMatchObject({ start: '13:00', end: null, minutes: 120 });
  expect(await browser.get('/ui/time/week')).toEqual(later);
  expect((await clock(false)).body).toMatchObject({ clocked_in_at: null });
  // Employees who forgot to clock out can clock in the next day, and add the missing end to the day before.
  await clock(true);
  // This is a day and a minute after the last clocking in. The user no longer counts as clocked
  // in, and the day without an end counts 0 minutes, although 13:00 to 15:00 had been punched.
  await callSandbox('POST', 'clock', { now: '2027-03-18T15:01-04:00' });
  const { clocked_in_at, days } = await browser.get('/ui/time/week');
  expect([clocked_in_at, days[2].end, days[2].minutes]).toEqual([null, null, 0]);
  const entries = { start: '13:00', end: '17:00', break_minutes: 0 };
  await browser.call('PUT', '/ui/time/timesheet/2027-03-17', entries);
  // With the end added, the day counts again: 13:00 to 17:00 without a break is 240 minutes.
  expect((await browser.get('/ui/time/week')).days[2]).toMatchObject({ ...entries, minutes: 240 });
});

test('the newest punch counts, whenever the phone hands it over, and only for its owner', async () => {
  await callSandbox('POST', 'clock', { now: '2026-05-04T17:00+02:00' });
  const browser = await TestBrowser.signIn();
  const { account_id } = await browser.get('/ui/bootstrap/me');
  const handOver = (...punches: unknown[]) =>
    browser.call('POST', '/ui/time/offline-punches', { user_id: account_id, punches });
  const start = { raw_type: 'PUNCH_IN', timestamp: '2026-05-04T08:00:00+02:00' };
  // Entries that can't be used, such as null, an unreadable time or another type of punch, are
  // skipped. They must not make the service refuse the good punch next to them.
  const odd = [null, { raw_type: 'PUNCH_OUT', timestamp: 'today' }, { raw_type: 'CHANGE_CCS' }];
  const { body } = await handOver(start, ...odd);
  // The punch counts from when it was made, 08:00 at +02:00 or 06:00 in UTC, and not from 17:00,
  // when it was handed over.
  expect(body).toEqual({ clocked_in_at: '2026-05-04T06:00:00Z' });
  await browser.call('PUT', '/ui/time/clock', { clocked_in: false });
  // The user has clocked out at 17:00 by now, which is newer than the punch of 08:00. Handing over
  // the old punch again therefore doesn't clock them in.
  expect((await handOver(start)).body).toEqual({ clocked_in_at: null });
  // The punches name their owner, so that those left on a shared phone can't be booked for whoever
  // signs in next.
  const foreign = { user_id: account_id + 1, punches: [start] };
  expect((await browser.call('POST', '/ui/time/offline-punches', foreign)).status).toBe(400);
});

test('a day that has begun is as long in the week as in the timesheet', async () => {
  const browser = await TestBrowser.signIn(1002);
  await callSandbox('POST', 'clock', { now: '2027-03-17T08:30+01:00' });
  const week = await browser.get('/ui/time/week');
  const { days } = await browser.get('/ui/time/timesheet');
  // The timesheet lists the newest day first and the week the oldest, hence `reverse`. `toEqual`
  // compares every field, so both endpoints have to compute a running day in the same way.
  expect(week.days).toEqual(days.slice(0, 5).reverse());
});

test('the timesheet lacks the punch that the alerts name, until the day is completed', async () => {
  const browser = await TestBrowser.signIn();
  const { days } = await browser.get('/ui/time/timesheet');
  const isWorkday = ({ date }: { date: string }) => Temporal.PlainDate.from(date).dayOfWeek < 6;
  // Weekend days may be in the list as well, so only Monday to Friday are counted: 12 weeks of 5
  // days.
  expect(days.filter(isWorkday)).toHaveLength(60);
  const readAlerts = async () => (await browser.get('/ui/todo/palloAlerts')).items;
  const [{ title }] = await readAlerts();
  const open: { date: string }[] = days.filter(
    (worked: { start?: string; end?: string }) => worked.start && !worked.end,
  );
  expect(open).toHaveLength(1);
  const date = open[0]?.date ?? '';
  const day = Temporal.PlainDate.from(date).toLocaleString('en', SHORT_DAY);
  // The title may contain whitespace other than plain spaces, which would make equal-looking texts
  // differ.
  expect(title.replaceAll(/\s/g, ' ')).toBe(`A punch is missing on ${day}`);

  // Returns the text of the refusal, or else the saved day as the response shows it. The day
  // defaults to the one with the missing punch.
  const save = async (entries: object, day = date) => {
    const { body } = await browser.call('PUT', `/ui/time/timesheet/${day}`, entries);
    return (
      body.user_messages?.[0].text ?? body.days.find((saved: typeof body) => saved.date === day)
    );
  };
  // An end of 00:00 is the midnight after the start. That makes 9 hours or 540 minutes, and 511
  // after the break of 29.
  const entries = { start: '15:00', end: '00:00', break_minutes: 29 };
  // The last item is the oldest day of the timesheet, which is closed although the entries
  // themselves are fine.
  expect(await save(entries, days.at(-1).date)).toBe('This day can no longer be changed.');
  expect(await save({ ...entries, end: '24:30' })).toBe('Enter when the day began and ended.');
  // One minute before the start isn't read as a shift of almost 24 hours, while 22:00 to 06:00
  // further down is accepted as a night.
  expect(await save({ ...entries, end: '14:59' })).toBe('The end must be later than the start.');
  // 540 minutes is exactly the length of the day, so this is the smallest break that is too long.
  expect(await save({ ...entries, break_minutes: 540 })).toMatch(/^The break must be shorter/);
  // None of the refused entries may have completed the day, so the alert is still there.
  expect(await readAlerts()).toHaveLength(1);
  const saved = { ...entries, minutes: 511, status: 'OPEN' };
  expect(await save(entries)).toMatchObject(saved);
  // The same day can be saved again: clients repeat requests that got no response.
  expect(await save(entries)).toMatchObject(saved);
  expect(await readAlerts()).toEqual([]);
  const night = { ...entries, start: '22:00', end: '06:00' };
  // 22:00 to 06:00 are 480 minutes across midnight, less 29 for the break. A day that was
  // completed can still be corrected.
  expect(await save(night)).toMatchObject({ ...night, minutes: 451 });
  // Another employee forgot to clock out on the same day, and still has to complete it.
  const other = await TestBrowser.signIn(1002);
  const timesheet = await other.get('/ui/time/timesheet');
  const theirs = timesheet.days.find((worked: { date: string }) => worked.date === date);
  expect(theirs).toMatchObject({ end: null, minutes: 0 });
});

test('managers approve the hours of a pay period, which stay approved', async () => {
  const browser = await TestBrowser.signIn();
  const { from, to, employers } = await browser.get('/ui/time/team');
  // Both ends belong to the period, so a difference of 27 days means 28 days or four weeks.
  expect(Temporal.PlainDate.from(from).until(to).days).toBe(27);
  const sizes: number[] = employers.map(({ rows }: { rows: unknown[] }) => rows.length);
  expect(sizes.reduce((sum, size) => sum + size)).toBeGreaterThan(199);
  // One employer has no rows at all, a case that a page for the team has to cope with.
  expect(sizes).toContain(0);

  // The first row contains the manager's own hours.
  const [own, ...others] = employers[0].rows;
  const isComplete = ({ missing_ends }: { missing_ends: string[] }) => !missing_ends.length;
  const [first, second] = others.filter(isComplete);
  const incomplete = others.find((row: typeof first) => !isComplete(row));
  // The minutes are stored per day, and have to add up to the total of the row.
  const days: number[] = Object.values(first.minutes);
  expect(days.length).toBeGreaterThan(1);
  expect(first.total_minutes).toBe(days.reduce((sum, minutes) => sum + minutes));
  const approve = (rows: unknown) => browser.call('POST', '/ui/time/team/approvals', { rows });
  expect((await approve([first.key])).status).toBe(200);
  // Each of the three refused requests contains the key of `second`, which could be approved
  // alone. One bad key has to refuse the whole request, and the comparison of all rows below
  // proves that `second` stayed unapproved.
  expect((await approve([second.key, 'nobody'])).status).toBe(400);
  expect((await approve([second.key, own.key])).status).toBe(400);
  expect((await approve([second.key, incomplete.key])).status).toBe(400);
  // Confirms the premise of the refusals: `second` was open for approval, so only the other key
  // can have caused them.
  expect([second.locked, incomplete.locked]).toEqual([false, true]);
  const again = await browser.get('/ui/time/team');
  expect(own).toMatchObject({ approved: false, locked: true });
  const approved = { ...first, approved: true, locked: true };
  // Comparing by identity works because `first` was taken from this same array. All rows but the
  // approved one must be exactly as before.
  const rows = [own, ...others].map((row) => (row === first ? approved : row));
  expect(again.employers[0].rows).toEqual(rows);

  const other = await TestBrowser.signIn(1003);
  expect((await other.call('GET', '/ui/time/team')).status).toBe(400);
});

test('managers see each period up to today, but approve only the last whole one', async () => {
  await callSandbox('POST', 'clock', { now: '2027-03-18T12:00+01:00' });
  const browser = await TestBrowser.signIn();
  // Without a query the service picks the period itself. The rows of all employers are put into
  // one list, since this test doesn't care who employs whom.
  const open = async (query = '') => {
    const { from, to, employers } = await browser.get(`/ui/time/team${query}`);
    const rows: { key: string; locked: boolean; approved: boolean; missing_ends: string[] }[] =
      employers.flatMap((employer: { rows: object[] }) => employer.rows);
    return { period: [from, to], rows };
  };
  const last = ['2027-02-15', '2027-03-14'];
  const running = ['2027-03-15', '2027-03-18'];
  // Tries the first and the last day of a period, where a mistake by one day would show. The
  // running period ends today, on March 18, and not after its full four weeks.
  for (const [day, period] of [
    ['2027-03-18', running],
    ['2027-03-15', running],
    ['2027-03-14', last],
    ['2027-02-15', last],
    ['2027-02-14', ['2027-01-18', '2027-02-14']],
  ] as const) {
    expect((await open(`?date=${day}`)).period).toEqual(period);
  }
  const { rows: runningRows } = await open('?date=2027-03-18');
  // Hours of a running period can still change, so no row can be approved yet.
  expect(runningRows.every(({ locked, approved }) => locked && !approved)).toBe(true);
  const { rows: oldRows } = await open('?date=2027-02-14');
  expect(oldRows.every(({ approved }) => approved)).toBe(true);

  // Once nothing waits for approval, this week comes first, and the task to approve hours is gone.
  const { period, rows } = await open();
  expect(period).toEqual(last);
  const approveOpenRows = async () => {
    // Sends only rows that aren't locked, because a single locked one would make the service
    // refuse them all.
    const keys = (await open()).rows.filter(({ locked }) => !locked).map(({ key }) => key);
    return (await browser.call('POST', '/ui/time/team/approvals', { rows: keys })).body;
  };
  const readTask = async () =>
    (await browser.get('/ui/todo/todoList')).items.find(
      ({ title }: { title: string }) => title === 'Approve your team’s hours',
    )?.detail;
  expect(await readTask()).toMatch(/^Up to Sun,\sMar\s14$/);
  await approveOpenRows();
  // Rows with a missing end are locked and were left out, so the task remains after the first
  // round.
  expect(await readTask()).toBeDefined();
  for (const { key, missing_ends } of rows) {
    // The part of the key before the space identifies the employee in the path.
    const path = `/ui/employees/${key.split(' ')[0]}/timesheet`;
    // Only the end is sent, so the start has to be kept from what was punched. The days are saved
    // one after another.
    for (const day of missing_ends) await browser.call('PUT', `${path}/${day}`, { end: '17:00' });
  }
  // The completed rows are now unlocked and can be approved. The response still shows the period
  // just approved, and only the next request without a date moves on to the running one.
  expect((await approveOpenRows()).from).toBe(last[0]);
  expect((await open()).period).toEqual(running);
  expect(await readTask()).toBeUndefined();
});

test('a phone is verified by the newest code', async () => {
  const browser = await TestBrowser.signIn();
  const sendCode = async (phone: string) =>
    (await browser.call('POST', '/ui/my-profile/phone/code', { phone })).body.code;
  // Sending the code as a number drops its leading zero, so 012345 arrives as 12345 and still has
  // to match. That is why the test insists below on a code that begins with 0.
  const verify = async (code: string) =>
    (await browser.call('POST', '/ui/my-profile/phone/verification', { code: Number(code) })).body;
  const old = await sendCode('+31 20 555 0199');
  expect(old).toMatch(/^0\d{5}$/);
  const code = await sendCode('+31 20 555 0199');
  expect((await verify(old)).user_messages[0].text).toBe('This isn’t the latest code we sent.');
  expect(await verify(code)).toEqual({ status: 'SUCCESS' });
  const { phone } = await browser.get('/ui/employees/1002');
  // The number already belongs to employee 1002, so even the right code gives a warning instead of
  // a plain success.
  expect(await verify(await sendCode(phone))).toMatchObject({ status: 'WARN' });
});

test('a manager adds an employee once, with an address that nobody else has', async () => {
  const browser = await TestBrowser.signIn();
  const { employees, _total_count } = await browser.get('/ui/lookup/employees?size=1');
  const entries = {
    first_name: 'Zoë',
    last_name: 'Ibáñez',
    email: 'zoe@halden-voss.example',
    ein_id: 2,
    job_id: 3,
    hired_on: '2027-02-01',
    request_key: 'one',
  };
  const add = (changes = {}, path = '/ui/employees') =>
    browser.call('POST', path, { ...entries, ...changes });
  // Collects the field that each message is about, in the order of the messages. The result is
  // undefined if the service had nothing to object to.
  const listWrongFields = ({ body }: { body: { user_messages?: { details: object }[] } }) =>
    body.user_messages?.map(({ details }) => Object.values(details).join());

  // Upper case doesn't make an address a different one, so this still counts as taken.
  const taken = { email: employees[0].email.toUpperCase() };
  // Checks part of the entries without adding anybody, so fields that are absent aren't reported.
  const check = (part: object) => browser.call('POST', '/ui/employees/checks', part);
  expect(listWrongFields(await check(taken))).toEqual(['email']);
  expect((await check({ email: entries.email })).body).toEqual({ valid: true });
  expect(
    listWrongFields(await add({ ...taken, first_name: ' ', ein_id: 6, hired_on: '2027-02-30' })),
  ).toEqual(['first_name', 'email', 'ein_id', 'hired_on']);

  const { body } = await add();
  expect(body).toMatchObject({
    display_name: 'Zoë Ibáñez',
    default_job: { id: 3 },
    ein: { id: 2 },
  });
  // The request key is the same, so this updates the employee just added instead of adding a
  // second one. The search below finds them by the changed last name.
  expect((await add({ last_name: 'Núñez' })).body).toMatchObject({ account_id: body.account_id });
  // With a new key it is a new request, and the address now belongs to the employee added above.
  expect(listWrongFields(await add({ request_key: 'two' }))).toEqual(['email']);
  // The search ignores accents and the order of the names.
  const found = await browser.get('/ui/lookup/employees?q=nunez%20zoe');
  expect(found.employees).toMatchObject([{ employee_id: body.employee_id }]);
  // Three requests to add were sent with valid names, but the number of employees grew by one.
  expect((await browser.get('/ui/lookup/employees?size=1'))._total_count).toBe(_total_count + 1);
  const other = await TestBrowser.signIn(1003);
  expect((await other.call('POST', '/ui/employees', entries)).status).toBe(400);
});

test('a password is changed by who knows it, to one that is new and strong', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/settings/me/password';
  const change = (current_password: string, new_password: string) =>
    browser.call('PUT', path, { current_password, new_password });
  const weak = ['Short-26', 'onlysmallletters', 'Harboooor-26', 'xNOVAKx-26', ' Harbor-Light-26'];
  // The weak passwords come with a current password that is accepted further down, so only the new
  // one can be the reason for the refusal.
  const refused = [['wrong', 'Harbor-Light-26'], ...weak.map((password) => ['any', password])];
  for (const [current = '', next = ''] of refused) {
    expect((await change(current, next)).status).toBe(400);
  }
  const { body } = await change('any', 'Harbor-Light-26');
  // The same change of the password succeeds again: clients repeat requests that got no response.
  expect(await change('any', 'Harbor-Light-26')).toMatchObject({ status: 200, body });
  // The old password no longer works for a different new one. Only an exact repeat of the last
  // change is let through.
  expect((await change('any', 'Harbor-Light-27')).status).toBe(400);
  expect((await change('Harbor-Light-26', 'Harbor-Light-27')).status).toBe(200);
  // The refused password was replaced one change ago, so the service has to remember former
  // passwords and not just the current one.
  const { status, body: refusal } = await change('Harbor-Light-27', 'Harbor-Light-26');
  expect([status, refusal.user_messages[0].text]).toEqual([
    400,
    'You’ve used this password before. Choose another one.',
  ]);
});

test('the timesheet has what was punched today, also on a weekend, and so have the week and the assistant', async () => {
  const browser = await TestBrowser.signIn();
  // The clock has to be set first, as the punch is booked at the time of the service. March 20,
  // 2027 is a Saturday.
  const punch = async (time: string, clocked_in: boolean) => {
    await callSandbox('POST', 'clock', { now: `2027-03-20T${time}-04:00` });
    await browser.call('PUT', '/ui/time/clock', { clocked_in });
  };
  const readToday = async () => (await browser.get('/ui/time/timesheet')).days[0];
  await punch('06:10', true);
  await punch('08:40', false);
  expect(await readToday()).toMatchObject({ start: '06:10', end: '08:40', minutes: 150 });
  await punch('09:00', true);
  await callSandbox('POST', 'clock', { now: '2027-03-20T10:05-04:00' });
  // The gap from 08:40 to 09:00 becomes a break of 20 minutes. The 150 minutes before it and the
  // 65 from 09:00 to 10:05 make 215, and the end is open again.
  const today = { date: '2027-03-20', start: '06:10', end: null, break_minutes: 20, minutes: 215 };
  expect(await readToday()).toMatchObject(today);
  expect((await browser.get('/ui/time/week')).days.at(-1)).toMatchObject(today);
  // 215 minutes are 3 hours and 35 minutes, so the assistant has to use the same running total.
  expect((await ask(browser, 'How many hours did I work today?')).text).toContain('**3:35**');
});
