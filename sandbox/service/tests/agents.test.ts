/*
 * Follows single replies of the assistant through their whole life: streamed over a socket,
 * waiting for the user, worked on in the background, canceled, or passed on to another agent. A
 * message is posted, its reply is read from the address the service returns, and the timeline then
 * shows what was kept of both. Each test starts from a reset sandbox, and the clock is moved where
 * work would otherwise take real time.
 */
import { Temporal } from 'temporal-polyfill';
import { beforeEach, expect, test } from 'vitest';
import { AGENT, act, ask, follow, read } from './askAgent';
import { openSocket } from './openSocket';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const MESSAGES = `${AGENT}/messages`;
const TIMELINE = `${AGENT}/timeline`;

test('an answer is streamed, stays in the timeline, and goes with the history', async () => {
  const browser = await TestBrowser.signIn();
  const { heard, send } = await openSocket(browser.socketAddress);
  // The subscription comes before the message, so that no piece of the answer is missed.
  send('SUBSCRIBE', '/users/1001/ai/events');
  const sent = await browser.call('POST', MESSAGES, { message: 'My hours' });
  // The first message is still being answered, and until that is done the agent takes no other.
  const refused = await browser.call('POST', MESSAGES, { message: 'And?' });
  expect([refused.status, refused.body.errors[0].code]).toEqual([400, 400]);
  // The newest entry comes first. While the answer is being written, a placeholder stands there
  // that names the key under which the answer can be fetched.
  const [working] = (await browser.get(TIMELINE)).items;
  expect(working.message.message).toMatchObject({
    type: 'async_response',
    response: { requires_polling: true },
    next_response_key: sent.body.message_key,
  });

  const { message, message_key } = await follow(browser, sent);
  expect(message.response).toContain('**Amélie Novak**');
  // The socket's messages are narrowed to those of this reply; each holds its piece as JSON within
  // a string. Joined in the order they came, the pieces must give exactly the stored answer.
  const pieces = heard
    .filter(({ body }) => body?.message_key === message_key)
    .map(({ body }) => JSON.parse(String(body?.message)).response);
  expect(pieces.length).toBeGreaterThan(20);
  expect(pieces.join('')).toBe(message.response);

  const { items, totalSize } = await browser.get(TIMELINE);
  expect(items.map((item: { message: object }) => item.message)).toMatchObject([
    { type: 'AGENT_TO_USER', message: message.response },
    { type: 'USER_TO_AGENT', message: 'My hours' },
  ]);
  expect(totalSize).toBe(2);
  const other = await TestBrowser.signIn(1002);
  // Another user gets the same status as for a reply that doesn't exist.
  expect((await other.call('GET', `/ui/ai/agents/response/${message_key}`)).status).toBe(404);
  await browser.call('DELETE', `${AGENT}/history`);
  expect((await browser.get(TIMELINE)).items).toEqual([]);
});

test('reports are found by their names', async () => {
  const browser = await TestBrowser.signIn();
  const { message } = await ask(browser, 'Show me the payroll register report');
  expect(message.response.list).toContainEqual(
    expect.objectContaining({ name: 'Payroll register', url: 'reports/library/payroll_register' }),
  );
});

test('what is refused leaves the reply open, what is accepted is done and told', async () => {
  const browser = await TestBrowser.signIn();
  const form = await ask(browser, 'Two days off from August 3 2099');
  expect(form.status).toBe('WAITING_CONFIRMATION');
  const fields: { name: string; value?: unknown }[] = form.message.response.fields;
  // The fields the form was filled with become the entries to send back. Two days from August 3
  // end on August 4, as both days count.
  const entries = Object.fromEntries(fields.map(({ name, value }) => [name, value]));
  expect(entries).toMatchObject({ kind: 'VACATION', from: '2099-08-03', to: '2099-08-04' });

  // Half a day needs a reason. With one, the two days count as 1.5.
  const half = { ...entries, half_day: true };
  const refused = await act(browser, form, 'accept', half);
  expect(refused.body.user_messages[0].text).toBe('Say why you’re taking half a day.');
  const [waiting] = (await browser.get(TIMELINE)).items;
  // The refused form still has its link for accepting, so it can be sent again.
  expect(waiting.message._links.accept).toContain(form.session_id);

  const reason = 'Back to school';
  const accepted = await act(browser, form, 'accept', { ...half, reason });
  expect((await follow(browser, accepted)).message.response).toContain('1.5 days');
  const [request] = (await browser.get('/ui/time/off')).requests;
  expect(request).toMatchObject({ from: '2099-08-03', days: 1.5, status: 'PENDING', reason });
  // The reply that confirms the request is now the newest entry, so the form is the second. It has
  // lost its links and records what was chosen.
  const [, answered] = (await browser.get(TIMELINE)).items;
  expect(answered.message).toMatchObject({ _links: {}, input_data: { action: 'ACCEPT' } });
  // A form can be accepted once; after that its session has nothing left to accept.
  expect((await act(browser, form, 'accept', entries)).status).toBe(404);
});

test('long work goes on without anybody beside it, until it is done or canceled', async () => {
  const browser = await TestBrowser.signIn();
  const tool = await ask(browser, 'Plan next year’s staffing');
  expect(tool.status).toBe('WAITING_SYNC_EXEC');
  // The tool only proposes the work. It starts when the client sends the tool's message back, and
  // the reply to that names the key of the result.
  const started = await follow(browser, await act(browser, tool, 'sync_execution', tool.message));
  const { type, response, next_response_key } = started.message;
  expect([type, response.requires_polling]).toEqual(['async_response', true]);
  const path = `/ui/ai/agents/response/${next_response_key}`;
  expect((await browser.get(TIMELINE)).items).toHaveLength(2);
  expect((await browser.get(path)).status).toBe('STREAMING_MESSAGE');
  // A minute on the service's clock is enough to finish the work, so the test needn't wait for it.
  await callSandbox('POST', 'clock', { now: Temporal.Now.instant().add({ minutes: 1 }) });
  expect((await browser.get(path)).message.response).toContain('qnt-highcharts');
  // What is done can no longer be canceled.
  expect((await browser.call('POST', `${path}/cancel`, {})).status).toBe(400);

  const planning = '/ui/ai/agents/4/timeline';
  // The second plan is started by asking agent 4, whose newest entry holds the key of the work
  // that is still going on. Canceling it leaves a note in its place.
  const { next_response_key: key } = (await browser.get(planning)).items[0].message.message;
  await browser.call('POST', `/ui/ai/agents/response/${key}/cancel`, {});
  const [canceled] = (await browser.get(planning)).items;
  expect(canceled.message.message).toBe('This was canceled.');
});

test('hours are worked out anew in a job, after which the agent goes on', async () => {
  // A Saturday, when the hours of this week are complete.
  await callSandbox('POST', 'clock', { now: '2027-03-20T12:00-04:00' });
  const browser = await TestBrowser.signIn();
  const question = await ask(browser, 'Work out the hours of Jörg anew');
  expect(question.text).toContain('Jörg Weißmüller (1)');
  const { message } = await follow(browser, await act(browser, question, 'accept', 'Shall I?'));
  expect(message.type).toBe('job_progress');
  // The job's reply has two addresses: one tells how far the job is, the other gives the agent's
  // answer once the job is done.
  const { job_url, response_url } = message.response;
  expect((await browser.get(job_url)).progress.num_to_do).toBe(1);
  expect((await read(browser, response_url)).message.response).toContain('People: 1.');
  expect((await browser.get('/ui/employees/1002')).total_hours).toBeGreaterThan(30);
});

test('the page tells what one looks at, and files their sums', async () => {
  const browser = await TestBrowser.signIn();
  const { status, session_id, message_key } = await ask(browser, 'What am I looking at?');
  // The assistant can't see the page and waits until the client describes it. The description goes
  // to the session, while the answer is read under the key of the message.
  expect(status).toBe('WAITING_CONTEXT_SYNC');
  const page = { title: 'Time off *2027*', path: 'time/timeoff' };
  await browser.call('POST', `/ui/ai/agents/response/${session_id}/sync`, { page });
  const told = await read(browser, `/ui/ai/agents/response/${message_key}`);
  // Asterisks in the title are escaped, so they don't end the bold text around it.
  expect(told.message.response).toContain('**Time off \\*2027\\***');

  const form = new FormData();
  // The quoted semicolon belongs to the name and doesn't split the row. With a comma as the
  // decimal sign, 1250,50 and 2 make 1,252.5 over two rows.
  const rows = 'Name;Amount\r\n"Quay; north";1250,50\r\nGate;2\r\n';
  form.append('file', new File([rows], 'Costs.csv'));
  // A form can't go through call, which would turn it into JSON. With visit, fetch sets the
  // content type itself, but the token has to be added by hand.
  const upload = await browser.visit(`/ta/rest${AGENT}/attachments`, {
    method: 'POST',
    headers: { 'X-XSRF-TOKEN': browser.token },
    body: form,
  });
  expect(JSON.parse(upload).id).toBeTruthy();
  // The upload has made its own path the current page, from which calls take their session id, so
  // the browser goes back to the home page first.
  await browser.visit('/ta/acme.home');
  const sums = await ask(browser, 'Sum this');
  expect(sums.status).toBe('WAITING_EXTERNAL_SYNC');
  const { message } = await browser.get(`/ui/ai/agents/response/${sums.message_key}/sync`);
  expect(message.response).toContain('| Amount | 2 | 1,252.5 |');
});

test('a long history comes in pages, and the supervisor passes questions on', async () => {
  const browser = await TestBrowser.signIn(1003);
  // At 20 entries a page, 200 entries fill the pages 0 to 9. Page 10 is empty but still tells the
  // total.
  const pages = await Promise.all(
    [0, 9, 10].map((page) => browser.get(`/ui/ai/agents/2/timeline?page=${page}`)),
  );
  expect(pages.map(({ items, totalSize }) => [items.length, totalSize])).toEqual([
    [20, 200],
    [20, 200],
    [0, 200],
  ]);
  const moments = pages.flatMap(({ items }) => items).map(({ date_time }) => date_time);
  // The moments must equal themselves without duplicates and sorted from new to old, so no two
  // entries share a moment.
  expect(moments).toEqual([...new Set(moments)].sort().reverse());

  const supervisor = '/ui/ai/agents/-1';
  // The supervisor doesn't answer itself. Its reply gives the address where the other agent's
  // answer is read, and its own timeline keeps two entries.
  const passed = await ask(browser, 'Hello', 'fr', supervisor);
  expect(passed.status).toBe('REDIRECT');
  const { message } = await read(browser, passed._links.redirect_url);
  expect(message.response).toContain('Bonjour Zoé');
  expect((await browser.get(`${supervisor}/timeline`)).items).toHaveLength(2);
});
