/*
 * Runs the connection service on a simulated phone, whose network follows `isConnected` and whose
 * site answers only when a test calls a function from `probes`. Tests switch the network, answer
 * probes and move the clock, then compare `reported` with the expected order. The service is new
 * for each test, but the health monitor, the device status and the storage are shared and have to
 * be cleared afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ShellBridge } from '../shell/ShellBridge';
import { StorageService } from '../storage/StorageService';
import { ConnectionStatusServiceClass } from './ConnectionStatusService';
import { DeviceConnectionStatus } from './DeviceConnectionStatus';
import { HealthMonitor } from './HealthMonitor';

let isConnected: boolean;
let service: ConnectionStatusServiceClass;
/** The connection statuses that the service reported, in order. */
let reported: string[];
/** A function for each health probe that the site has received, which responds to the probe. */
let probes: ((healthy: boolean) => void)[];

beforeEach(() => {
  // `setTimeout` stays real, so `settle` can wait while the probing interval is moved by hand.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.spyOn(console, 'warn').mockReturnValue();
  isConnected = true;
  const network = { isConnected: () => isConnected };
  window.shellBridge = { network } as Partial<ShellBridge> as ShellBridge;
  // Reads the network at once, so the bridge has to be in place by now. Repeating it for each test
  // adds no second listener, as the handler is the same function.
  DeviceConnectionStatus.init();

  probes = [];
  const receive = () =>
    new Promise<Response>((resolve) => {
      probes.push((healthy) => resolve(new Response(JSON.stringify({ healthy }))));
    });
  vi.stubGlobal('fetch', receive);

  reported = [];
  service = new ConnectionStatusServiceClass();
  service.start();
  service.statusChange((status) => reported.push(status));
});

afterEach(() => {
  HealthMonitor.reset();
  // The shared device status would otherwise keep calling the services of earlier tests.
  DeviceConnectionStatus.callbacks.length = 0;
  window.shellBridge = undefined;
  localStorage.clear();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const storeSite = () => StorageService.setAsync('userConfig', { webUrl: 'https://a.example' });

/** Waits until pending requests and callbacks are done. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

async function answerProbe(healthy: boolean) {
  await vi.waitFor(() => expect(probes).not.toEqual([]));
  // Takes the oldest probe first, which lets a test answer an outdated one before the current one.
  probes.shift()?.(healthy);
  await settle();
}

async function switchNetwork(on: boolean) {
  isConnected = on;
  // The handler asks the bridge instead of trusting the event's name, so `isConnected` has to
  // change before this.
  window.dispatchEvent(new Event(on ? 'online' : 'offline'));
  await settle();
}

test('a phone with a network is online when its site answers, or when it has none', async () => {
  expect(await service.retrieveStatus()).toBe('online');
  expect(probes).toEqual([]);
  await storeSite();
  const status = service.retrieveStatus();
  await answerProbe(true);
  expect(await status).toBe('online');
  vi.advanceTimersByTime(60_000);
  expect(probes).toEqual([]);
});

test('a site that does not answer is asked until it does, which is reported once', async () => {
  await storeSite();
  // Both calls wait for the same probe, so one answer settles them. Both then ask for monitoring,
  // but get the same promise, which is awaited once; hence the single "online" at the end.
  const statuses = Promise.all([service.retrieveStatus(), service.retrieveStatus()]);
  await answerProbe(false);
  expect(await statuses).toEqual(['pending', 'pending']);
  vi.advanceTimersByTime(15_000);
  await answerProbe(false);
  expect(reported).toEqual([]);
  vi.advanceTimersByTime(15_000);
  await answerProbe(true);
  expect(reported).toEqual(['online']);
});

test('a change of the network ends the monitoring from before it', async () => {
  await storeSite();
  await switchNetwork(false);
  await switchNetwork(true);
  await answerProbe(false);
  vi.advanceTimersByTime(15_000);
  // The network goes while the monitor's probe is unanswered. The healthy answer that follows must
  // not be reported as "online".
  await switchNetwork(false);
  await answerProbe(true);
  vi.advanceTimersByTime(60_000);
  await settle();
  expect(reported).toEqual(['offline', 'pending', 'offline']);
  expect(probes).toEqual([]);
});

test('an answer from before the last change of the network counts for nothing', async () => {
  await storeSite();
  const status = service.retrieveStatus();
  // Lets the service read the stored address and send its probe before the network goes.
  await settle();
  await switchNetwork(false);
  await answerProbe(true);
  expect(await status).toBe('offline');

  await switchNetwork(true);
  await switchNetwork(false);
  await switchNetwork(true);
  // One probe for each time the network came back. The first belongs to an outdated change, so its
  // failure gives no "pending" and starts no monitoring.
  expect(probes).toHaveLength(2);
  await answerProbe(false);
  await answerProbe(true);
  expect(reported).toEqual(['offline', 'offline', 'online']);
});

test('a device whose store fails still reports its network', async () => {
  vi.spyOn(StorageService, 'getAsync').mockRejectedValue(new Error('Storage plugin missing'));
  // A direct question passes the storage error on, whereas a network change falls back to the
  // device's status.
  await expect(service.retrieveStatus()).rejects.toThrow('Storage plugin missing');
  await switchNetwork(false);
  await switchNetwork(true);
  expect(reported).toEqual(['offline', 'online']);
});
