/*
 * Tests JobProgressBar together with the code that follows a job, replacing just the service and
 * the socket. Each test sets the answer of the service, lets faked intervals elapse and plays the
 * socket's part through the callbacks captured on subscribing. What counts is the number of
 * requests, the calls to the owner and the figures shown.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import type { SubscriptionState } from '../../core/socket/Subscription';
import { getWebSocketClient } from '../../core/socket/WebSocketClient';
import type { JobStatusRecord } from './followJob';
import { type JobCompletion, JobProgressBar } from './JobProgressBar';

const socket = { subscribe: vi.fn(), unsubscribe: vi.fn() };
// The mock is hoisted above the imports, which works because the socket is read when the client is
// requested, not when the factory runs.
vi.mock('../../core/socket/WebSocketClient', () => ({ getWebSocketClient: vi.fn(() => socket) }));

const JOB = '/v2/companies/1/system-jobs/7/status';
/**
 * With 3 of 8 the exact share is 37.5%, which the bar cuts to 37%.
 */
const running = (num_done: number, num_to_do = 8): JobStatusRecord => ({
  id: 7,
  status: 'RUNNING',
  progress: { num_done, num_to_do },
});
const done = { ...running(8), status: 'DONE', result_summary: 'All of it' };

let record: unknown;
let status: number;
let requests: Request[];
/**
 * Holds the arguments of the latest subscription: tell delivers a record as the socket would, and
 * turn reports a new state of the subscription.
 */
let subscription: {
  topic: string;
  tell(record: JobStatusRecord): void;
  turn(state: SubscriptionState): void;
};
const owner = { onProgress: vi.fn(), onComplete: vi.fn(), onReject: vi.fn() };

beforeEach(() => {
  // Just the intervals are faked. The timeouts stay real, since settle needs them to wait for
  // responses.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.clearAllMocks();
  for (const name of ['error', 'debug'] as const) vi.spyOn(console, name).mockReturnValue();
  [record, status] = [running(3), 200];
  // The answer is built anew for each request, so a test changes what the service says by
  // assigning record or status.
  requests = fakeService(() => Response.json(record, { status }));
  User.set({ company: { toggles: ['RELEASE_WEBSOCKET_JOB_PROGRESS'] } });
  socket.subscribe.mockImplementation(async (topic, tell, turn) => {
    subscription = { topic, tell, turn };
    return topic;
  });
  // The promise stays pending, so nothing may depend on the socket confirming the end of a
  // subscription.
  socket.unsubscribe.mockImplementation(() => new Promise(() => {}));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  User.set({ company: undefined });
});

/** Waits for responses that are on their way. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 30));
const show = async (jobUrl = JOB) => {
  const screen = await render(<JobProgressBar jobUrl={jobUrl} {...owner} />);
  await settle();
  return screen;
};
/**
 * Moves the polling clock first, then waits in real time for the responses to the requests this
 * caused.
 */
const pass = async (ms: number) => {
  vi.advanceTimersByTime(ms);
  await settle();
};

test('polling covers the time without an active subscription, and the end is told once', async () => {
  await show();
  await expect.element(page.getByText('37%', { exact: true })).toBeVisible();
  await expect.element(page.getByText('3 of 8 done')).toBeVisible();
  expect(subscription.topic).toBe('/jobs/7/status');
  await pass(2000);
  const polled = requests.length;
  expect(polled).toBeGreaterThan(1);

  // The status is requested after each activation, since the job may have ended just before.
  subscription.turn('ACTIVE');
  await pass(5000);
  // The one additional request belongs to the activation. Five seconds of polling would have added
  // several.
  expect(requests).toHaveLength(polled + 1);
  subscription.turn('ERROR');
  // A repeated error must not start a second round of polling, which would show as two requests in
  // the next second.
  subscription.turn('ERROR');
  await pass(1000);
  expect(requests).toHaveLength(polled + 2);

  record = done;
  subscription.turn('ACTIVE');
  // The end arrives twice, from the socket and in the response to the request after activation,
  // yet the owner may hear of it once.
  subscription.tell(done);
  await settle();
  await pass(5000);
  // A single call ends the subscription, although the socket never acknowledges it.
  expect(socket.unsubscribe).toHaveBeenCalledTimes(1);
  expect(owner.onComplete).toHaveBeenCalledTimes(1);
  expect(requests).toHaveLength(polled + 3);
  await expect.element(page.getByText('100%', { exact: true })).toBeVisible();
  await expect.element(page.getByText('8 of 8 done')).toBeVisible();
});

test('a bar that goes away leaves nothing behind', async () => {
  const granted = Promise.withResolvers();
  // The subscription is still pending when the bar is unmounted, and is granted afterwards.
  socket.subscribe.mockReturnValue(granted.promise);
  const { unmount } = await show();
  const sent = requests.length;
  await unmount();
  granted.resolve('late');
  await pass(5000);
  expect(requests).toHaveLength(sent);
  // A subscription that is granted too late must still be given back, with the value that
  // subscribing resolved to.
  expect(socket.unsubscribe).toHaveBeenCalledWith('late');
  expect(owner.onComplete).not.toHaveBeenCalled();
});

// A master job has its own topic and a slower pace. The address under /ui has no topic, so nothing
// is subscribed and lastCall is undefined.
test.each([
  [`${JOB}?parallel_master=TRUE`, '/master-jobs/7/status', 5000],
  ['/ui/jobs/7/status', undefined, 1000],
])('%s is followed at %s and every %i ms', async (jobUrl, topic, period) => {
  await show(jobUrl);
  expect(socket.subscribe.mock.lastCall?.[0]).toBe(topic);
  // One millisecond before the period is over there is still just the initial request, which pins
  // the period exactly.
  await pass(period - 1);
  expect(requests).toHaveLength(1);
  await pass(1);
  expect(requests).toHaveLength(2);
});

test('without a socket the job is still followed', async () => {
  vi.mocked(getWebSocketClient).mockImplementationOnce(() => {
    throw new Error('No socket');
  });
  await show();
  // A cancelled job completes without filling the bar, so the last figures, 37%, stay.
  record = { ...done, status: 'CANCELED' };
  await pass(1000);
  expect(owner.onComplete).toHaveBeenCalledTimes(1);
  await expect.element(page.getByText('37%', { exact: true })).toBeVisible();
});

test('a job without numbers goes on, whatever its owner does wrong', async () => {
  User.set({ company: undefined });
  const report = vi.spyOn(globalThis, 'reportError').mockReturnValue();
  record = { ...running(0), progress: null };
  await show();
  record = running(3);
  const fault = new Error('The page is broken');
  // The owner's callbacks throw once each, first during progress and then at the end. Both errors
  // must go to reportError, while the job is followed on and no failed request is reported.
  owner.onProgress.mockImplementationOnce(() => {
    throw fault;
  });
  await pass(1000);
  record = { ...done, progress: null };
  owner.onComplete.mockImplementationOnce(() => {
    throw fault;
  });
  await pass(1000);
  expect(report.mock.calls).toEqual([[fault], [fault]]);
  expect(owner.onReject).not.toHaveBeenCalled();
  expect(owner.onComplete.mock.lastCall?.[0].getProgress().itemsDone).toBeUndefined();
});

test('a failed request is told; no answer at all is not the end', async () => {
  // A response whose body is null counts neither as an end nor as a failure, so polling goes on.
  record = null;
  await show();
  await pass(1000);
  expect(owner.onReject).not.toHaveBeenCalled();
  [record, status] = [{ errors: [{ key: 'X', message: 'No such job' }] }, 404];
  await pass(1000);
  // Three more seconds show that the failure is told once and not again with every period.
  await pass(3000);
  expect(owner.onReject.mock.calls).toEqual([['No such job']]);
});

test('the completion tells how it went, with whole addresses of files', async () => {
  await show();
  // The first address is relative and must gain the origin; the second is complete and must stay
  // as it is.
  const links = ['/ta/a.csv', 'https://files.example/b.csv'];
  subscription.tell({
    ...done,
    error: 'Disk full',
    result_files: links.map((download) => ({ links: { download } })),
  });
  const completion: JobCompletion = owner.onComplete.mock.lastCall?.[0];
  expect([completion.getId(), completion.getStatus(), completion.hasError()]).toEqual([
    7,
    'DONE',
    true,
  ]);
  expect(completion.getProgress()).toMatchObject({ itemsDone: 8, itemsToDo: 8 });
  expect(completion.getResultFiles()?.map((file) => file.links?.download)).toEqual([
    `${location.origin}/ta/a.csv`,
    links[1],
  ]);
  // An error keeps the bar at its last figures, even though the status is DONE.
  await expect.element(page.getByText('37%', { exact: true })).toBeVisible();
});
