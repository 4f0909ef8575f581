/*
 * Tests the health probe with a stubbed `fetch`. `check` settles by a single answer, while
 * `monitor` asks at an interval until an answer is healthy or a reset ends it. Each test makes its
 * own monitor, because a promise under way is handed to later callers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HealthMonitorClass } from './HealthMonitor';

/**
 * Has a page and a query after the company's path, which must not end up in the probe's address.
 */
const SITE = 'https://a.example/ta/acme.home?@rtm=1';
const probe = vi.fn<typeof fetch>();
const answer = (body: unknown, status = 200) => new Response(JSON.stringify(body), { status });

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.stubGlobal('fetch', probe);
  // Makes a new response for each call, as a body can be read only once.
  probe.mockReset().mockImplementation(async () => answer({ healthy: true }));
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Waits until pending requests have their responses. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

test('checks made together send one probe, past all caches, to the root of the site', async () => {
  const health = new HealthMonitorClass();
  const first = health.check(SITE);
  // A check under way is shared whatever the address, so the other site isn't probed until the
  // first check is done.
  expect(health.check('https://b.example')).toBe(first);
  expect(await first).toEqual({ healthy: true });
  expect(probe.mock.calls).toEqual([
    ['https://a.example/ta/rest/v1/health', expect.objectContaining({ cache: 'no-store' })],
  ]);
  await health.check('https://b.example');
  expect(probe).toHaveBeenLastCalledWith('https://b.example/ta/rest/v1/health', expect.anything());
});

// A good status isn't enough, since a login page has one too: the body has to say that the service
// is healthy. Nor does a healthy body make up for status 500.
test.each([
  ['an unhealthy service', async () => answer({ healthy: false })],
  ['another answer', async () => answer({})],
  ['an empty answer', async () => new Response('')],
  ['a page of a hotel network', async () => new Response('<html>Log in</html>')],
  ['an error', async () => answer({ healthy: true }, 500)],
  ['no answer', async () => Promise.reject(new TypeError('Failed to fetch'))],
])('%s is not available', async (_name, send) => {
  probe.mockImplementation(send);
  await expect(new HealthMonitorClass().check(SITE)).rejects.toThrow('Server is not available');
});

test('monitoring probes every 15 s until the service is healthy', async () => {
  const health = new HealthMonitorClass();
  const handleHealthy = vi.fn();
  // Only the first probe fails; the second gets the healthy answer from `beforeEach`.
  probe.mockImplementationOnce(async () => answer({}, 503));
  const monitoring = health.monitor(SITE);
  expect(health.monitor(SITE)).toBe(monitoring);
  monitoring.then(handleHealthy);

  // The first probe goes out after a full interval, not at the start: none at 14,999 ms, one at
  // 15,000.
  vi.advanceTimersByTime(14_999);
  expect(probe).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  await settle();
  expect(handleHealthy).not.toHaveBeenCalled();
  vi.advanceTimersByTime(15_000);
  await settle();
  expect(handleHealthy).toHaveBeenCalledTimes(1);
  // Four more intervals pass without a probe, so the count stays at the failed one and the healthy
  // one.
  vi.advanceTimersByTime(60_000);
  expect(probe).toHaveBeenCalledTimes(2);
});

test('a reset ends monitoring for good, also while a probe is under way', async () => {
  const health = new HealthMonitorClass();
  const handleHealthy = vi.fn();
  const monitoring = health.monitor(SITE);
  monitoring.then(handleHealthy);
  vi.advanceTimersByTime(15_000);
  // The probe has been sent, but its answer hasn't been handled. That healthy answer must no
  // longer resolve the promise.
  health.reset();
  await settle();
  vi.advanceTimersByTime(60_000);
  await settle();
  expect(probe).toHaveBeenCalledTimes(1);
  expect(handleHealthy).not.toHaveBeenCalled();
  expect(health.monitor(SITE)).not.toBe(monitoring);
  // Ends the monitoring that the line above has just begun.
  health.reset();
});
