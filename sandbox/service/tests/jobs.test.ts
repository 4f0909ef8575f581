/*
 * Starts background jobs and listens to their progress over a socket, then checks whom sockets
 * serve and when they close. A job is created by a POST that returns its id; the id gives the
 * topic to subscribe to and the URL where the same status can be read. Frames arrive in their own
 * time, so the tests collect them in a list and poll that list until the expected one is there. No
 * reset is requested between the tests.
 */
import { expect, test, vi } from 'vitest';
import { openSocket } from './openSocket';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();

const JOBS = '/v2/companies/4200/system-jobs';

test('a job does its work and tells subscribers', async () => {
  // A Saturday, when the hours of this week are complete.
  await callSandbox('POST', 'clock', { now: '2027-03-20T12:00-04:00' });
  const browser = await TestBrowser.signIn();
  const { heard, send } = await openSocket(browser.socketAddress);
  // The last account belongs to a former employee.
  const account_ids = [1001, 1002, 1003, 1004, 1018];
  const { body: job } = await browser.call('POST', JOBS, {
    type: 'recalculate-timesheets',
    account_ids,
  });
  expect(job.job_url).toBe(`${JOBS}/${job.id}/status`);
  const topic = `/jobs/${job.id}/status`;
  send('SUBSCRIBE', topic);
  // The work runs on after the POST has returned, so this tries again until the last frame says
  // DONE, for up to four seconds.
  await vi.waitFor(() => expect(heard.at(-1)?.body?.status).toBe('DONE'), 4000);

  const headers = { destination: topic, 'sub-id': topic };
  // The topic serves as the id of the subscription, too. The confirmation must come before the
  // first status.
  expect(heard[0]).toEqual({ '@type': 'SUBSCRIBED', headers });
  expect(heard[1]).toMatchObject({ '@type': 'MESSAGE', headers, body: { status: 'RUNNING' } });
  const status = await browser.get(job.job_url);
  expect(status).toEqual(heard.at(-1)?.body);
  // The former employee is skipped but still counts as done: five of five, one of them skipped.
  // The file therefore has lines for four people.
  expect(status.progress).toEqual({ num_done: 5, num_to_do: 5, num_skipped: 1 });

  const file = await browser.visit(status.result_files[0].links.download);
  // The file has a line of column names, then the signed-in user, then the others. Lines end in
  // CRLF, and trim() keeps the last line end from adding an empty entry.
  const [columns, own, ...others] = file.trim().split('\r\n');
  const { days } = await browser.get('/ui/time/week');
  const minutes = days.reduce((sum: number, day: { minutes: number }) => sum + day.minutes, 0);
  // Written as hours and two-digit minutes: 485 minutes would be 8:05.
  const hours = `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
  expect([columns, own]).toEqual(['"Person","Hours"', `"Amélie Novak","${hours}"`]);
  expect(others).toHaveLength(3);
  await browser.visit('/ta/acme.home');
  // Here the hours are a decimal number, where 485 minutes would be about 8.08; a difference below
  // 0.005 is accepted.
  expect((await browser.get('/ui/employees/1001')).total_hours).toBeCloseTo(minutes / 60, 2);
});

test('jobs fail, are canceled, and belong to their company', async () => {
  const browser = await TestBrowser.signIn();
  const { employees } = await browser.get('/ui/lookup/employees?status.terminated=true');
  // One present and one former employee. Recalculating timesheets skips a former employee, but
  // sending payslips fails and names the person.
  const account_ids = [1001, employees[0].account_id];
  const start = async (body: object) => (await browser.call('POST', JOBS, body)).body;
  const failing = await start({ type: 'send-payslips', account_ids, parallel_master: true });
  // The flag sent with the job comes back in the URL of its status.
  expect(failing.job_url).toMatch(/status\?parallel_master=true$/);
  const canceled = await start({ type: 'recalculate-timesheets' });
  expect((await browser.call('DELETE', `${JOBS}/${canceled.id}`)).body.status).toBe('CANCELED');
  // A failed expectation makes waitFor try again, so the job has up to three seconds to reach
  // FAILED.
  await vi.waitFor(async () => {
    const { status, error } = await browser.get(failing.job_url);
    expect(status).toBe('FAILED');
    expect(error).toContain(employees[0].display_name);
  }, 3000);

  // Every plain JavaScript object inherits a property named constructor, so a type looked up
  // carelessly by name would seem to exist. It has to be unknown like any other.
  expect((await browser.call('POST', JOBS, { type: 'constructor' })).status).toBe(404);
  // The same request for another company's path is forbidden.
  const other = JOBS.replace('4200', '4201');
  expect((await browser.call('POST', other, { type: 'send-payslips' })).status).toBe(403);
});

test('a socket serves its own user, as long as the session lasts', async () => {
  const browser = await TestBrowser.signIn();
  const { heard, closed, send } = await openSocket(browser.socketAddress);
  // Another user's topic gets no confirmation: the three frames expected below all come from the
  // user's own topic.
  send('SUBSCRIBE', '/users/1002/ai/events');
  send('SUBSCRIBE', '/users/1001/ai/events');
  send('PUBLISH', '/users/1001/ai/events', { text: 'hello' });
  send('UNSUBSCRIBE', '/users/1001/ai/events');
  // Sent after the subscription has ended, so this text must not be heard.
  send('PUBLISH', '/users/1001/ai/events', { text: 'too late' });
  await vi.waitFor(() => expect(heard).toHaveLength(3));
  expect(heard.map((frame) => frame['@type'])).toEqual(['SUBSCRIBED', 'MESSAGE', 'UNSUBSCRIBED']);
  expect(heard[1]?.body).toEqual({ text: 'hello' });

  await browser.visit('/ta/acme.login?logout=1&ActiveSessionId=null');
  // Code 1008 stands for a policy violation. Logging out closes the open socket, and a new one
  // with the old address is closed with the same code.
  expect(await closed).toBe(1008);
  const stranger = await openSocket(browser.socketAddress);
  expect(await stranger.closed).toBe(1008);
});

test('who dictates reads a sentence that grows until it is whole', async () => {
  const browser = await TestBrowser.signIn();
  const { heard, send } = await openSocket(browser.socketAddress);
  const topic = '/users/1001/speech/transcription';
  send('SUBSCRIBE', topic);
  for (let offset = 0; offset < 60; offset++) send('PUBLISH', topic, { offset, chunk: 'AAAA' });
  send('PUBLISH', topic, { close: true });
  await vi.waitFor(() => expect(heard.at(-1)?.body).toEqual({ type: 'client-closed' }));
  // The first frame confirms the subscription and has no result, so the slice below starts at
  // index 1.
  const results = heard.map(({ body }) => body?.result as { message?: string; complete?: boolean });
  expect(results.slice(1, 4).map((result) => result.message)).toEqual([
    'Who',
    'Who has',
    'Who has the',
  ]);
  // However many chunks are sent, the sentence is completed once, and the frame before the last
  // one announces it.
  expect(results.filter((result) => result?.complete)).toHaveLength(1);
  expect(heard.at(-2)?.body).toMatchObject({ type: 'transcription-complete' });
});

// A code in the request is the one the socket closes with. Without a code the client sees 1006,
// which WebSocket clients report when a connection ends without a close frame.
test.each([
  [{ code: 1012 }, 1012],
  [{}, 1006],
])('the sandbox closes sockets: %j', async (body, code) => {
  const browser = await TestBrowser.signIn();
  const { closed } = await openSocket(browser.socketAddress);
  await callSandbox('POST', 'socket', body);
  expect(await closed).toBe(code);
});
