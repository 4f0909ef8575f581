/*
 * Checks the controls that steer the sandbox: faults, the clock, the request log and the choice of
 * user. A test sets a control with callSandbox and then looks at its effect through an ordinary
 * TestBrowser. Controls hold for the whole service and outlive the browser that noticed them, so a
 * reset before each test is what keeps them apart.
 */
import { beforeEach, expect, test } from 'vitest';
import type { createUserRecord } from '../routes/bootstrapRoutes';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

/**
 * The type is taken from the function that builds the record, so a renamed field shows up in type
 * checking. The import is for types alone and loads nothing at run time.
 */
type UserRecord = ReturnType<typeof createUserRecord>;

/**
 * A fault names the method and the full path, while TestBrowser calls leave out /ta/rest. A match
 * without a method is refused.
 */
const MENU = { match: 'GET /ta/rest/ui/navigation' };
const messages = { user_messages: [{ severity: 'ERROR', text: 'Closed for today.' }] };

// Each row has a name, the fault and the part of the answer to check. A status without a body gets
// an error with the key FAULT, and an empty answer still has status 200. The inner quotes of the
// last row make the text valid JSON, which is why the parsed body has none.
test.each([
  ['a status', { status: 503 }, { status: 503, body: { errors: [{ key: 'FAULT' }] } }],
  ['words', { status: 400, body: messages }, { status: 400, body: messages }],
  ['nothing', { empty: true }, { status: 200, body: '' }],
  ['a header', { headers: { 'Retry-After': '7' } }, { headers: { 'retry-after': '7' } }],
  ['a text', { status: 200, body: '"Log in to this network"' }, { body: 'Log in to this network' }],
])('a fault answers with %s, as often as told', async (_name, fault, answer) => {
  const browser = await TestBrowser.signIn();
  // With times: 2, two menu requests get the fault and the third gets the real menu. The call to
  // another path in between is neither changed nor counted.
  await callSandbox('POST', 'faults', [{ ...MENU, ...fault, times: 2 }]);
  expect((await browser.call('GET', '/ui/bootstrap/me')).status).toBe(200);
  expect(await browser.call('GET', '/ui/navigation')).toMatchObject(answer);
  expect(await browser.call('GET', '/ui/navigation')).toMatchObject(answer);
  expect((await browser.get('/ui/navigation')).employee).toBeDefined();
});

test('a fault delays or drops, until it is cleared', async () => {
  const browser = await TestBrowser.signIn();
  // Both faults match the same request. The first is used up by one call, which is late but gets
  // its real answer; then the second applies, and without times it lasts until the faults are
  // cleared.
  await callSandbox('POST', 'faults', [
    { ...MENU, delay: 150, times: 1 },
    { ...MENU, drop: true },
  ]);
  const start = performance.now();
  expect((await browser.get('/ui/navigation')).employee).toBeDefined();
  // The limit is 10 ms below the delay, because timers and performance.now() don't agree to the
  // millisecond.
  expect(performance.now() - start).toBeGreaterThan(140);
  await expect(browser.get('/ui/navigation')).rejects.toThrow();
  await callSandbox('DELETE', 'faults');
  expect((await browser.get('/ui/navigation')).employee).toBeDefined();
  expect(await callSandbox('POST', 'faults', [{ match: '/ta/rest' }])).toHaveProperty('errors');
});

test('nothing is done for a request that is called off while a fault holds it', async () => {
  const browser = await TestBrowser.signIn();
  // Clocking in first makes the outcome visible: had the held request been carried out,
  // clocked_in_at would be empty at the end.
  await browser.call('PUT', '/ui/time/clock', { clocked_in: true });
  await callSandbox('POST', 'faults', [{ match: 'PUT /ta/rest/ui/time/clock', delay: 300 }]);
  // The signal fires after 100 ms, while the fault still holds the request for 300 ms. The later
  // wait of 400 ms goes well past that point, so work done too late would be noticed.
  const isCalledOff = AbortSignal.timeout(100);
  const body = { clocked_in: false };
  await expect(browser.call('PUT', '/ui/time/clock', body, {}, isCalledOff)).rejects.toThrow();
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect((await browser.get('/ui/time/week')).clocked_in_at).toBeTruthy();
});

test('a lost answer is one to work that was done', async () => {
  const browser = await TestBrowser.signIn();
  // Unlike drop, lose lets the service do the work and then withholds the answer. The caller sees
  // a failure in both cases and has to read the state to tell them apart.
  await callSandbox('POST', 'faults', [{ match: 'PUT /ta/rest/ui/time/clock', lose: true }]);
  await expect(browser.call('PUT', '/ui/time/clock', { clocked_in: true })).rejects.toThrow();
  expect((await browser.get('/ui/time/week')).clocked_in_at).toBeTruthy();
});

test('the service lives in the time that it was given, until it is reset', async () => {
  const browser = await TestBrowser.signIn();
  const readDay = async () => (await browser.get('/ui/time/timesheet')).days[0].date;
  const now = await readDay();
  await callSandbox('POST', 'clock', { now: '2031-05-07T23:30-04:00' });
  // The timesheet begins with the Friday of the current week.
  expect(await readDay()).toBe('2031-05-09');
  // Sample dates move with the clock as well: seen from 7 May 2031, the first request begins on 14
  // July of that year.
  expect((await browser.get('/ui/time/off')).requests[0].from).toBe('2031-07-14');
  expect(await callSandbox('POST', 'clock', { now: 'noon' })).toHaveProperty('errors');
  await callSandbox('POST', 'reset');
  expect(await readDay()).toBe(now);
});

test('the log shows what came, without passwords, tickets or session ids', async () => {
  const browser = await TestBrowser.signIn();
  await browser.visit('/ta/acme.home?MobileTicket=secret');
  await browser.call('POST', '/v1/p/fcm-token', { fcm_token: 'abc' }, { 'Accept-Language': 'de' });
  const log = await callSandbox('GET', 'requests');
  // The log is in order of arrival, so the newest request is the last entry. Reading the log adds
  // nothing behind it.
  expect(log.at(-1)).toMatchObject({
    method: 'POST',
    path: '/ta/rest/v1/p/fcm-token',
    headers: { 'accept-language': 'de', 'x-xsrf-token': '***' },
    body: { fcm_token: 'abc' },
    status: 200,
  });
  const text = JSON.stringify(log);
  expect(text).toContain('MobileTicket=***');
  // The value "secret" came in an address, the token in a header. The word "password" must not
  // occur at all, neither as a name nor as a value.
  for (const secret of ['secret', 'password', browser.token, browser.sessionId]) {
    expect(text).not.toContain(secret);
  }
});

test('three users differ in all that formats depend on', async () => {
  const users: { id: number; selected: boolean }[] = await callSandbox('GET', 'users');
  expect(users.map(({ selected }) => selected)).toEqual([true, false, false]);
  const records: UserRecord[] = [];
  for (const { id } of users) {
    // The choice of user belongs to the whole service, so the users are taken one after another. A
    // new browser for each makes sure that no earlier session answers.
    await callSandbox('POST', 'user', { id });
    records.push(await new TestBrowser().get('/ui/bootstrap/me?demo=1'));
  }
  // Counts the different values among the three records. They are compared as JSON, because a Set
  // would treat two equal objects as different.
  const seen = (read: (record: UserRecord) => unknown) =>
    new Set(records.map((record) => JSON.stringify(read(record)))).size;
  expect(seen(({ locale }) => locale.id)).toBe(3);
  expect(seen(({ locale }) => locale.date_format)).toBe(3);
  // The fallback makes a null and a missing first day count as the same value.
  expect(seen(({ locale }) => locale.group_separator)).toBe(3);
  // Only one user's week starts on another day than usual in the user's country.
  expect(seen(({ first_week_day }) => first_week_day ?? '')).toBe(2);
  expect(seen(({ company }) => company.enabled_feature_toggles)).toBe(3);
  expect(seen(({ timezone }) => timezone.name)).toBe(3);
  expect(seen(({ locale }) => locale.time_of_day_am_pm)).toBe(2);
  // Only the Danish formats show 7:30 hours as 7,50.
  expect(seen(({ locale }) => locale.total_time_decimal)).toBe(1);
});
