/*
 * Checks the search for an accurate position with a fake phone and a scripted `watchPosition`.
 * Each test sets up the phone with `fakePhone`, then calls `locate` with the events that the
 * platform is to report. Time is simulated, so that deadlines pass without waiting. The outcome is
 * one value, either the accuracy of the position or the error, which the tests compare with
 * numbers and localized messages. The last test covers the map calculations, which need no phone.
 */
import { localize } from '@tovu/i18n';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LocationAccuracy, ShellPermissions } from '../shell/ShellBridge';
import { fakeShell } from './fakeShell';
import { GeolocationService } from './GeolocationService';

/** What the platform reports to `watchPosition`: positions, errors by their code, or nothing for a long time. */
type PlatformEvent = GeolocationPosition | 1 | 2 | 'silence';
/**
 * Set by `locate` and read by `watchPosition` when it reports, so lookups must run one after
 * another.
 */
let events: readonly PlatformEvent[];
const clearWatch = vi.fn();

const watchPosition = vi.fn<Geolocation['watchPosition']>((onFix, onError) => {
  // Reports only after `watchPosition` has returned its id, as a browser does; the service needs
  // that id to stop watching.
  queueMicrotask(() => {
    for (const event of events) {
      // A cleared watch reports nothing more, so events after an accepted fix are never delivered.
      if (clearWatch.mock.calls.length) break;
      // Moves the simulated clock on by 12 seconds, which runs the service's timeouts that fall
      // due by then.
      if (event === 'silence') vi.advanceTimersByTime(12_000);
      else if (typeof event === 'number') onError?.({ code: event } as GeolocationPositionError);
      else onFix(event);
    }
  });
  return 1;
});
const geolocation = { watchPosition, clearWatch } as Partial<Geolocation> as Geolocation;

beforeEach(() => {
  clearWatch.mockClear();
  watchPosition.mockClear();
  // Replaces just these two timers; promises and microtasks must run as usual, or the lookups
  // would never go on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'warn').mockReturnValue();
});

afterEach(() => {
  vi.useRealTimers();
  vi.mocked(console.warn).mockRestore();
});

interface FakePhone {
  platform?: 'android' | 'ios';
  version?: string;
  system?: string;
  getStatus?: () => Promise<string>;
  request?: () => Promise<string>;
  canRequest?: () => Promise<boolean>;
  requestAccuracy?: () => Promise<unknown>;
}

/**
 * By default the phone has granted everything and needs no consent to precise location, so a test
 * states only what differs.
 */
function fakePhone({
  platform = 'android',
  version = '1.110',
  system = '14',
  getStatus = async () => 'granted',
  request = async () => 'granted',
  canRequest = async () => false,
  requestAccuracy = async () => 'OK',
}: FakePhone = {}) {
  const permissions = { getStatus: vi.fn(getStatus), request: vi.fn(request) };
  const locationAccuracy = { canRequest: vi.fn(canRequest), request: vi.fn(requestAccuracy) };
  const device = { platform: 'Android', version: system, model: '', uuid: '' };
  fakeShell(
    platform,
    {
      device,
      geolocation,
      locationAccuracy: locationAccuracy as LocationAccuracy,
      permissions: permissions as Partial<ShellPermissions> as ShellPermissions,
    },
    version,
  );
  // Both objects have a `request`, and the one for accuracy wins in the spread; the one for the
  // permission is therefore returned under a name of its own.
  return { ...permissions, ...locationAccuracy, askForPermission: permissions.request };
}

const fix = (accuracy: number) => ({ coords: { accuracy } }) as GeolocationPosition;

/** Looks up the position, and resolves with its accuracy or the error. */
function locate(...reported: PlatformEvent[]) {
  events = reported;
  // Calls from an earlier lookup in the same test would make the fake platform stop before its
  // first event.
  clearWatch.mockClear();
  // Turns a rejection into a plain value, so that successes and failures are compared in the same
  // way.
  return GeolocationService.getHighAccuracyPosition().then(
    (position) => position.coords.accuracy,
    (failure) => failure,
  );
}

// A fix of 90 metres isn't accurate enough, but one of 70 is, and it ends the search before the
// better one of 5. When time runs out, the message depends on whether there was any fix at all.
test.each([
  ['the first fix that is accurate enough', [fix(120), fix(90), fix(70), fix(5)], 70],
  ['too inaccurate', [fix(120), fix(90), 'silence'], 'core.badGeolocationAccuracySettings'],
  ['nothing in time', ['silence'], 'core.reachedTimeout'],
  ['location refused', [1], 'core.geolocationIsDisabled'],
  ['another failure', [fix(120), 2], 'core.reachedTimeout'],
] as const)('%s', async (_name, events, outcome) => {
  fakePhone();
  expect(await locate(...events)).toBe(typeof outcome === 'string' ? localize(outcome) : outcome);
  // However a search ends, it must stop the watch once and leave no timer behind.
  expect(clearWatch).toHaveBeenCalledOnce();
  expect(vi.getTimerCount()).toBe(0);
});

test.each<[string, FakePhone, string]>([
  ['refused for good', { getStatus: async () => 'deniedAlways' }, 'core.noPermissions'],
  [
    'refused now',
    { getStatus: async () => 'notRequested', request: async () => 'deniedOnce' },
    'core.noPermissions',
  ],
  [
    'consent to precise location refused',
    { canRequest: async () => true, requestAccuracy: () => Promise.reject('no') },
    'core.badGeolocationAccuracySettings',
  ],
  ['a failure of the shell', { getStatus: () => Promise.reject('broken') }, 'broken'],
])('the position is not looked for: %s', async (_name, phone, outcome) => {
  fakePhone(phone);
  expect(await locate()).toBe(outcome.startsWith('core.') ? localize(outcome) : outcome);
  // The refusal has to come before the search, not as a result of it.
  expect(watchPosition).not.toHaveBeenCalled();
});

test('phones differ in what is asked before', async () => {
  // Consent could be requested on this iPhone, but the service mustn't even ask whether it can.
  const iphone = fakePhone({ platform: 'ios', canRequest: async () => true });
  expect(await locate(fix(5))).toBe(5);
  expect(iphone.canRequest).not.toHaveBeenCalled();

  // On Android 6 the status can't be read here, yet the position is found because the permission
  // is requested directly.
  const android6 = fakePhone({ system: '6.0.1', getStatus: () => Promise.reject('unknown') });
  expect(await locate(fix(5))).toBe(5);
  expect(android6.askForPermission).toHaveBeenCalledOnce();

  // This old shell would report a refusal, so finding a position shows that its status isn't
  // consulted.
  const old = fakePhone({ version: '1.59', getStatus: async () => 'deniedAlways' });
  expect(await locate(fix(5))).toBe(5);
  expect(old.getStatus).not.toHaveBeenCalled();
});

test('distance and zoom on a map', () => {
  const amsterdam = { latitude: 52.3676, longitude: 4.9041 };
  const paris = { latitude: 48.8566, longitude: 2.3522 };
  expect(GeolocationService.calculateDistance(paris, paris)).toBe(0);
  // The precision of -4 allows a difference of less than 5 km.
  expect(GeolocationService.calculateDistance(amsterdam, paris)).toBeCloseTo(430_000, -4);
  // At zoom 0 the whole equator, 40,075,016 metres, fits into 256 pixels.
  expect(GeolocationService.calculateZoomLevel(256, 40_075_016, 0)).toBe(0);
  // At latitude 52, 512 pixels cover about 1,506 metres at zoom 15 but only 753 at 16, so 15 is
  // the closest level that still shows 1,000 metres.
  expect(GeolocationService.calculateZoomLevel(512, 1000, 52)).toBe(15);
});
