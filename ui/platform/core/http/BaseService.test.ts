/*
 * Sends requests through BaseService against a faked fetch and checks what goes out, what the
 * promise settles with and what the user is told. fakeService takes the function that answers and
 * returns the list of requests sent, so a length of 1 after several calls proves that the later
 * ones were held back. Session, default headers, token cookie and known outage outlive the
 * instance, so the afterEach hook resets them. Tests with fake timers avoid outcome, which waits
 * for a real timeout.
 */
import { $headers } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Session } from '../session/Session';
import { Device } from '../shell/Device';
import { DirtyStateService } from '../unsavedChanges/DirtyStateService';
import { leaveDialogs } from '../unsavedChanges/leaveDialogs';
import { AbortableCollection } from './AbortableCollection';
import { BaseService } from './BaseService';
import { explainFailure } from './explainFailure';
import { fakeService } from './fakeService';
import { messagePort } from './messagePort';
import { reloadPage } from './reloadPage';
import type { RequestSettings } from './requestTypes';
import { ServerErrorHandler } from './ServerErrorHandler';
import { defaultHeaders } from './transport';

vi.mock('./reloadPage', () => ({ reloadPage: vi.fn() }));

const { hybrid } = Device;
const aborted = { isHttpRequestAborted: true };
/**
 * A fresh symbol equals no value a request could settle with, so pending can't be mistaken for an
 * answer.
 */
const unsettled = Symbol('unsettled');
/**
 * Builds a new response per call, since the body of a Response can be read only once.
 */
const refusal = () => Response.json({ errors: [{ key: 'K', message: 'No' }] }, { status: 422 });

let service: BaseService;

beforeEach(() => {
  service = new BaseService();
  vi.spyOn(messagePort, 'warning');
  vi.spyOn(messagePort, 'error');
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'debug').mockImplementation(() => {});
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  Object.assign(Device, { hybrid });
  // A test that ended the session would otherwise leave the next one with requests that are
  // dropped before they are sent.
  Session.activate({ sid: 'next' });
  $headers.set(undefined);
  for (const name of Object.keys(defaultHeaders)) delete defaultHeaders[name];
  setTokenCookie('');
  ServerErrorHandler.endOutage();
});

function setTokenCookie(token: string) {
  // biome-ignore lint/suspicious/noDocumentCookie: some browsers have no cookie store.
  document.cookie = `XSRF-TOKEN=${token}; max-age=${token ? 60 : 0}`;
}

/** What the promise has settled with, or `unsettled` when it is still pending after 30 ms. */
async function outcome(promise: Promise<unknown>) {
  // setTimeout hands its third argument to resolve. A rejection becomes { rejected: error }, so
  // tests compare it like a value.
  const soon = new Promise((resolve) => setTimeout(resolve, 30, unsettled));
  return Promise.race([promise.catch((error) => ({ rejected: error })), soon]);
}

test('each verb sends what the service expects', async () => {
  const requests = fakeService(() => Response.json({}));
  defaultHeaders['X-XSRF-TOKEN'] = 'token';
  $headers.set({ 'Accept-Language': 'de-DE', 'X-Own': 'runtime' });
  // composeQuery doesn't encode: a%26b goes out as given, and undefined becomes an empty value. An
  // empty query, as in the next call, adds no question mark.
  await service.get('/a', { q: 'a%26b', empty: undefined }, { 'X-Own': 'call' });
  await service.get('/a', {});
  await service.post('/a', { name: 'é' });
  // The caller's lower-case override header must give way to the method's own. Were both kept,
  // Headers would join them to "POST, PUT".
  await service.put('/a/1', [1], { 'x-http-method-override': 'POST' });
  await service.patch('/a/1', {});
  await service.delete('/a/1');
  await service.delete('https://files.example/a', { x: 1 });

  const sent = await Promise.all(
    requests.map(async (request) => [
      request.method,
      request.url.replace(location.origin, ''),
      request.headers.get('X-HTTP-Method-Override'),
      await request.text(),
    ]),
  );
  expect(sent).toEqual([
    ['GET', '/ta/rest/a?q=a%26b&empty=', null, ''],
    ['GET', '/ta/rest/a', null, ''],
    ['POST', '/ta/rest/a', null, '{"name":"é"}'],
    ['PUT', '/ta/rest/a/1', 'PUT', '[1]'],
    ['PATCH', '/ta/rest/a/1', null, '{}'],
    ['DELETE', '/ta/rest/a/1', 'DELETE', ''],
    ['DELETE', 'https://files.example/a?x=1', 'DELETE', ''],
  ]);
  const headers = (index: number, ...names: string[]) =>
    names.map((name) => requests[index]?.headers.get(name));
  const shared = ['X-XSRF-TOKEN', 'Accept-Language', 'X-Own'];
  expect(headers(0, ...shared)).toEqual(['token', 'de-DE', 'call']);
  expect(headers(2, 'Content-Type')).toEqual(['application/json']);
  // Requests to other sites carry none of the session's headers.
  expect(headers(6, ...shared)).toEqual([null, null, null]);
});

test('answers of 201 and 204 come whole, others when asked for', async () => {
  // Handed out in the order of the calls below, so a call that is added or moved needs its answer
  // at the same place.
  const answers = [
    new Response('{"id":1}', { status: 201, headers: { Location: 'a: b' } }),
    new Response(null, { status: 204 }),
    Response.json({ id: 3 }, { status: 201 }),
    new Response(null, { status: 204 }),
    Response.json({ id: 2 }),
    Response.json({ id: 2 }),
    new Response(null, { headers: { 'X-Total': '7' } }),
  ];
  fakeService(() => answers.shift() ?? Response.error());
  // post names no dataType, and a Response made from a string is text/plain, so the JSON stays a
  // string here. The third answer has a JSON type and is parsed.
  expect(await service.post('/a', {}, {}, {})).toMatchObject({
    data: '{"id":1}',
    statusCode: 201,
    success: true,
    headers: { location: 'a: b' },
    config: { type: 'POST', headers: { 'content-type': 'application/json' } },
  });
  expect(await service.put('/a')).toMatchObject({ data: null, statusCode: 204, code: 'nocontent' });
  const alone = { fullResponse: false };
  expect(await service.post('/a', {}, {}, alone)).toEqual({ id: 3 });
  expect(await service.delete('/a', {}, {}, alone)).toBeNull();
  expect(await service.get('/a')).toEqual({ id: 2 });
  expect(await service.get('/a', {}, {}, { fullResponse: true })).toMatchObject({
    data: { id: 2 },
  });
  expect(await service.head('/a')).toMatchObject({ 'x-total': '7' });
});

test('after a 401 the session has ended, and nothing is sent or settles any more', async () => {
  const requests = fakeService(() => new Response('', { status: 401 }));
  const onExpired = vi.fn();
  Session.subscribe('EXPIRED', onExpired);
  expect(await outcome(service.get('/a'))).toBe(unsettled);
  expect(onExpired).toHaveBeenCalledWith({ irrevocable: false });
  // Another instance is held back too, since the end is kept in Session. As a write it waits for
  // messagePort.sessionEnded, which doesn't settle here.
  expect(await outcome(new BaseService().post('/a'))).toBe(unsettled);
  expect(requests).toHaveLength(1);
});

test('what somebody needs after the end of the session comes back to who stays on the page', async () => {
  let status = 401;
  const requests = fakeService(() => Response.json({ errors: ['No'] }, { status }));
  const staying = Promise.withResolvers();
  const sessionEnded = vi.spyOn(messagePort, 'sessionEnded').mockReturnValue(staying.promise);
  const saves = [service.put('/a')];
  expect(await outcome(Promise.race(saves))).toBe(unsettled);
  status = 200;
  saves.push(service.post('/a'));
  expect(await outcome(service.get('/a'))).toBe(unsettled);
  saves.push(service.get('/a', {}, {}, { isRequired: true }));
  staying.resolve(undefined);
  expect(await Promise.all(saves.map(outcome))).toEqual(Array(3).fill({ rejected: aborted }));
  expect(explainFailure(aborted)).toEqual(['You’re signed out']);
  // The put, the post and the required get each ask, with true for a write. The plain get is
  // missing from the list: it stays pending without asking.
  expect(sessionEnded.mock.calls).toEqual([[true], [true], [false]]);
  expect(requests).toHaveLength(1);
});

test('what nobody asked for fails in silence, and leaves the session as it is', async () => {
  // Being a background request, the 401 skips Session.expire and ends as raw errors, like the 422.
  // The 503 goes to the offline handler, which rejects with key 0 and shows nothing.
  const statuses = [401, 422, 503];
  fakeService(() => Response.json({ errors: ['No'] }, { status: statuses.shift() }));
  const send = () => outcome(service.post('/a', {}, {}, { isBackground: true }));
  const no = { rejected: { errors: [{ message: 'No' }] } };
  expect([await send(), await send()]).toMatchObject([no, no]);
  expect(await send()).toMatchObject({ rejected: { errors: [{ key: 0 }] } });
  expect(Session.isEnded()).toBe(false);
  const shown = [messagePort.error, messagePort.warning].flatMap(
    (show) => vi.mocked(show).mock.calls,
  );
  expect(shown).toEqual([]);
  Session.expire();
  expect(await send()).toEqual({ rejected: aborted });
});

test('requests end with their owner', async () => {
  const requests = fakeService(() => new Promise(() => {}));
  const owner = new BaseService({ abortableContext: new AbortableCollection() });
  const running = owner.get('/a');
  // The request in flight rejects through its abort; the next is turned away before it is sent,
  // because the collection counts as destroyed.
  owner.abortRequestsAndDestroy();
  expect(await outcome(running)).toEqual({ rejected: aborted });
  expect(await outcome(owner.get('/a'))).toEqual({ rejected: aborted });
  expect(requests).toHaveLength(1);
  expect(messagePort.warning).not.toHaveBeenCalled();
  expect(() => service.abortRequestsAndDestroy()).toThrow('This operation is unsupported');
});

test('an outage is told to each who saves, but to readers once', async () => {
  let status = 503;
  fakeService(() => Response.json({}, { status }));
  const offline = { rejected: { errors: [{ key: 0 }] } };
  const quiet = { canShowOfflineModal: false };
  expect(await outcome(service.get('/a', {}, {}, quiet))).toMatchObject(offline);
  expect(messagePort.warning).not.toHaveBeenCalled();
  const warnings = () => vi.mocked(messagePort.warning).mock.calls.length;
  // Both reads fail in the same outage, and whichever is handled first uses up the one warning for
  // readers. The quiet failure before them did not count as telling.
  await Promise.all([outcome(service.get('/a')), outcome(service.get('/b'))]);
  expect(warnings()).toBe(1);
  await outcome(service.post('/a'));
  await outcome(service.post('/a'));
  expect(warnings()).toBe(3);
  await outcome(service.post('/a', {}, {}, quiet));
  await outcome(service.get('/a'));
  expect(warnings()).toBe(3);
  // A success ends the outage, so the next failed read warns again and the count goes from 3 to 4.
  // A fetch that rejects counts as status 0.
  status = 200;
  await service.get('/a');
  vi.mocked(fetch).mockRejectedValue(new TypeError());
  expect(await outcome(service.get('/a'))).toMatchObject(offline);
  expect(warnings()).toBe(4);

  const offlineHandler = vi.fn(({ error }) => error.status);
  expect(await service.get('/a', {}, {}, { offlineHandler })).toBe(0);
});

// After a 504 the write may still have gone through, so its text leaves that open. The last row is
// a page with status 200, which isWebPage turns into a failure that reads like a lost connection.
test.each([
  ['The service can’t be reached right now.', () => new Response('', { status: 502 })],
  ['may or may not be saved', () => new Response('', { status: 504 })],
  ['Check your connection', () => Response.error()],
  ['Check your connection', () => new Response('<html><title>Our hotel</title>')],
])('"%s" stands where that is at fault', async (text, answer) => {
  fakeService(answer);
  const told = expect.stringContaining(text);
  expect(await outcome(service.post('/a'))).toMatchObject({ rejected: { response: told } });
  expect(messagePort.warning).toHaveBeenCalledWith(expect.objectContaining({ content: told }));
});

test('a question that is sent by POST speaks of no save', async () => {
  fakeService(() => new Response('', { status: 504 }));
  const told = expect.stringContaining('The service can’t be reached right now.');
  // isRead changes the text for a POST: the 504 that leaves a save in doubt is told here as a
  // plain outage.
  const ask = service.post('/a', {}, {}, { isRead: true });
  expect(await outcome(ask)).toMatchObject({ rejected: { response: told } });
});

test('in the phone shell a read without an answer gives nothing, a write fails', async () => {
  Object.assign(Device, { hybrid: true });
  fakeService(() => new Response('', { status: 503 }));
  expect(await service.get('/a')).toBeNull();
  expect(await service.head('/a')).toBeNull();
  const isRequired = true;
  expect(await outcome(service.get('/a', {}, {}, { isRequired }))).toMatchObject({
    rejected: { errors: [{ key: 0 }] },
  });
  expect(messagePort.warning).not.toHaveBeenCalled();
  for (const write of ['post', 'put', 'patch', 'delete'] as const) {
    expect(await outcome(service[write]('/a'))).toMatchObject({ rejected: { errors: [{}] } });
  }
  expect(messagePort.warning).toHaveBeenCalledTimes(4);
});

// The post rows depend on the check in makeRequest, since without a dataType a page would resolve
// as text. A get skips that check and fails because the page isn't the JSON it asks for. Comments
// and XML declarations are cut out before the first tag is judged: the Lobby row is left with a
// head tag, so it is a page, while the saved tag is not.
test.each([
  ['post', 'text/html', '\n<!DOCTYPE html><title>Log in</title>', false],
  ['put', 'text/html', '<html lang="en">', false],
  ['post', 'text/plain', '<HTML>', false],
  ['get', 'text/html', '<!doctype html>', false],
  ['post', 'application/xhtml+xml', '<?xml version="1.0"?>\n<!DOCTYPE html><html>', false],
  ['post', 'text/html', '<!-- Lobby --> <!-- v2 --><head>', false],
  ['put', 'text/html', '<meta http-equiv="refresh">', false],
  ['post', 'text/html', '<p>Saved</p>', true],
  ['post', 'text/xml', '<?xml version="1.0"?><saved/>', true],
  ['post', 'text/html', '', true],
] as const)('%s answered with %s "%s" counts as done: %s', async (verb, type, body, isDone) => {
  fakeService(() => new Response(body, { headers: { 'Content-Type': type } }));
  const offline = { rejected: { errors: [{ key: 0 }] } };
  const result = await outcome(service[verb]('/a'));
  if (isDone) expect(result).toBe(body || null);
  else expect(result).toMatchObject(offline);
});

test('a request whose answer does not begin counts as an outage, a write after three minutes', async () => {
  vi.useFakeTimers();
  // The headers arrive at once and the body ends after 90 seconds. It passes the read limit of 60
  // because that covers only the wait for the response to begin.
  const slowBody = () =>
    new Response(
      new ReadableStream({ start: (body) => void setTimeout(() => body.close(), 90_000) }),
    );
  fakeService(({ url }) => (url.endsWith('/slow') ? slowBody() : new Promise(() => {})));
  const ended: string[] = [];
  const follow = (name: string, request: Promise<unknown>) =>
    request.then(
      () => ended.push(`${name} done`),
      ({ response }) => ended.push(`${name}: ${response}`),
    );
  follow('read', service.get('/a'));
  follow('report', service.get('/a', {}, {}, { answerTimeout: 80_000 }));
  follow('long answer', service.get('/slow'));
  follow('save', service.post('/a'));
  follow('upload', service.post('/a', {}, {}, { answerTimeout: 400_000 }));
  // The clock stops at 59, 61, 179 and 181 seconds, around the limits of 60 for reads and 180 for
  // writes. The report ends at its own 80, the slow answer at 90, and the upload with 400 is still
  // open at the end.
  await vi.advanceTimersByTimeAsync(59_000);
  expect(ended).toEqual([]);
  await vi.advanceTimersByTimeAsync(2000);
  const unreached = 'The service can’t be reached. Check your connection, then try again.';
  expect(ended).toEqual([`read: ${unreached}`]);
  await vi.advanceTimersByTimeAsync(118_000);
  expect(ended.splice(1)).toEqual([`report: ${unreached}`, 'long answer done']);
  await vi.advanceTimersByTimeAsync(2000);
  expect(ended.splice(1)).toEqual([expect.stringMatching(/^save: .*may or may not be saved/)]);
});

test('an upload goes as it is; its caller has the last word, and hears of its end', async () => {
  const requests = fakeService(() => Response.json({ id: 1 }, { status: 201 }));
  const data = new FormData();
  data.append('file', new File(['content'], 'a.txt'));
  const complete = vi.fn();
  const upload = (beforeSend: RequestSettings['beforeSend']) =>
    outcome(
      service.makeRequest({
        type: 'POST',
        url: '/ta/rest/files',
        data,
        beforeSend,
        complete,
        contentType: false,
        processData: false,
      }),
    );
  const answer = await upload((request) => request.setRequestHeader('X-Part', '1'));
  expect(answer).toMatchObject({ data: { id: 1 }, config: { headers: { 'x-part': '1' } } });
  expect(answer).not.toHaveProperty('config.complete');
  expect(requests[0]?.headers.get('X-Part')).toBe('1');
  // The parts can be read back only if Content-Type names the multipart boundary, which the
  // platform adds when no type is set, hence contentType: false.
  expect((await requests[0]?.formData())?.get('file')).toBeInstanceOf(File);
  expect(complete).toHaveBeenCalledTimes(1);

  // Both ways of cancelling in beforeSend act before the request goes out: nothing more is sent,
  // and complete isn't called.
  expect(await upload(() => false)).toEqual({ rejected: aborted });
  expect(await upload((request) => request.abort())).toEqual({ rejected: aborted });
  expect(requests).toHaveLength(1);
  expect(complete).toHaveBeenCalledTimes(1);

  vi.mocked(fetch).mockRejectedValue(new TypeError());
  await upload(undefined);
  expect(complete).toHaveBeenCalledTimes(2);
});

test('a refusal takes one road: raw errors, the call’s handler, the client’s, a dialog', async () => {
  class Own extends BaseService {
    override errorHandler = () => 'client';
  }
  const raw = { rejected: { errorType: 'BASIC_SERVER_ERROR', errors: [{ message: 'No' }] } };
  const errorHandler = () => 'call';
  fakeService(refusal);
  // Precedence runs from the call's isReturnErrors to its errorHandler, then the instance's
  // isReturnErrors, the class's errorHandler and last the dialog. What a handler returns becomes
  // the result of the request.
  expect(
    await outcome(service.get('/a', {}, {}, { isReturnErrors: true, errorHandler })),
  ).toMatchObject(raw);
  expect(await new Own().get('/a', {}, {}, { errorHandler })).toBe('call');
  expect(await new Own().get('/a')).toBe('client');
  expect(await outcome(new Own({ isReturnErrors: true }).get('/a'))).toMatchObject(raw);
  expect(messagePort.error).not.toHaveBeenCalled();
  expect(await outcome(service.get('/a'))).toMatchObject({ rejected: { status: 422 } });
  expect(messagePort.error).toHaveBeenCalledTimes(1);
});

test('a signature serves one request that needs it', async () => {
  const requests = fakeService(() => Response.json({}));
  service.addSignature({ token: 'signed', ttl: 1000 });
  // This address takes no signature, so the token is left for the submission that follows. The
  // repeated submission then goes without one.
  await service.put('/ui/forms/W4/7');
  await service.put('/ui/forms/i9/7/actions/SUBMIT');
  await service.put('/ui/forms/i9/7/actions/SUBMIT');
  service.addSignature({ token: 'late', ttl: 0 });
  await new Promise((resolve) => setTimeout(resolve, 10));
  await service.delete('/ui/employees/7');
  expect(requests.map(({ headers }) => headers.get('x-signature'))).toEqual([
    null,
    'signed',
    null,
    null,
  ]);
});

test('a signature that came while another was used stays for the next request', async () => {
  const requests = fakeService(() => {
    // The second token arrives while the first request is still running. makeRequest drops just
    // the signature it sent; clearing whatever is kept would lose this one.
    if (requests.length === 1) service.addSignature({ token: 'second', ttl: 1000 });
    return Response.json({});
  });
  service.addSignature({ token: 'first', ttl: 1000 });
  for (let times = 0; times < 3; times += 1) await service.delete('/ui/employees/7');
  expect(requests.map(({ headers }) => headers.get('x-signature'))).toEqual([
    'first',
    'second',
    null,
  ]);
});

test('the headers of an answer are read line by line', () => {
  // The name ends at the first colon, so the value "r1: 2" keeps its own. A header without a value
  // stays as an empty string.
  expect(service.parseHeaders('RequestId: r1: 2\r\nX-Empty:\r\nlink: a\r\n')).toEqual({
    requestid: 'r1: 2',
    'x-empty': '',
    link: 'a',
  });
});

test('while the page is being left a failure is silent, and counts once the page stays', async () => {
  vi.useFakeTimers();
  fakeService(refusal);
  // Has no effect if an earlier test has sent something. Run alone, the test needs PageExit
  // started before the event is dispatched.
  BaseService.start();
  window.dispatchEvent(new Event('beforeunload'));
  const settled = vi.fn();
  service.post('/a').catch(settled);
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  // handleFailure waits in PageExit.whenStaying before it tells anyone. After 3 seconds the
  // failure is still held back, and by 5 it is out, with rejection and dialog.
  await vi.advanceTimersByTimeAsync(3000);
  expect(settled).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2000);
  expect(settled).toHaveBeenCalledWith(expect.objectContaining({ status: 422 }));
  expect(messagePort.error).toHaveBeenCalledTimes(1);
});

test('a page of a replaced session sends nothing more, and asks before it reloads', async () => {
  const requests = fakeService(() => Response.json({}));
  await service.get('/a');
  defaultHeaders['X-XSRF-TOKEN'] = 'mine';
  // The header token "mine" no longer matches the cookie's "other", which makes the session count
  // as replaced.
  setTokenCookie('other');
  // A popup that reports unsaved changes only when it is about to close.
  const popup = DirtyStateService.createScope({ hasOwnWord: () => true, hasAgreed: false });
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  ask.mockImplementation(({ onCancel }) => onCancel());
  const rejected = { rejected: undefined };
  // Two requests at once lead to one question. After the user cancels, a later read rejects
  // without asking, whereas the next write asks again.
  expect(await Promise.all([outcome(service.post('/a')), outcome(service.get('/a'))])).toEqual([
    rejected,
    rejected,
  ]);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(await outcome(service.get('/a'))).toEqual(rejected);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(reloadPage).not.toHaveBeenCalled();

  ask.mockImplementation(({ onOk }) => onOk());
  expect(await outcome(service.post('/a'))).toEqual(rejected);
  expect(reloadPage).toHaveBeenCalledTimes(1);
  expect(requests).toHaveLength(1);
  // The scope is held by DirtyStateService, outside this test, and would still report unsaved
  // changes to later ones.
  DirtyStateService.dropScope(popup);
});
