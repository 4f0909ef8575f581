/*
 * Checks that no punch gets lost, doubled or reordered while storage fails, positions come late or
 * the app closes. The real `StorageService` does the work, but spies let single keys fail.
 * `restart` replaces the service and so drops what it held in memory, while `getStored` shows what
 * has reached the device. Positions are controlled through promises, so a test can look at the
 * state while a punch is still being made.
 */
import { localize } from '@tovu/i18n';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GeolocationService } from '../../../core/device/GeolocationService';
import { StorageService } from '../../../core/storage/StorageService';
import type { PunchConfig } from '../../../core/user/PunchConfig';
import type { OfflinePunch } from './ClockUtils';
import { OfflinePunchServiceClass } from './OfflinePunchService';

const HOUR = 3_600_000;
const PARIS = { id: 3, _account_timezone: { current_offset: HOUR } };
const TOKYO = { id: 4, _account_timezone: { current_offset: 9 * HOUR } };
/**
 * The list of punches is stored by `person_id`, while the chosen employer is stored by `userId`,
 * as in `currentEin:7`.
 */
const KEY = 'punches:21';

let service: OfflinePunchServiceClass;
/** Keys in the device's storage that currently can't be read, or can't be written. */
let unreadable: string[];
let unwritable: string[];

const locate = () => vi.mocked(GeolocationService.getHighAccuracyPosition);
const place = (latitude: number) => ({ coords: { latitude, longitude: 2 } }) as GeolocationPosition;

beforeEach(async () => {
  unreadable = [];
  unwritable = [];
  // Keeps the real methods before the spies take their place. They are called with
  // `StorageService` as `this`, since they were taken off the object.
  const { getAsync, setAsync } = StorageService;
  vi.spyOn(StorageService, 'getAsync').mockImplementation(async (key) => {
    if (unreadable.includes(key)) throw new Error('Storage plugin missing');
    return getAsync.call(StorageService, key);
  });
  vi.spyOn(StorageService, 'setAsync').mockImplementation(async (key, value) => {
    if (unwritable.includes(key)) throw 'full';
    return setAsync.call(StorageService, key, value);
  });
  // By default no position is found, so punches are saved without one unless a test provides it or
  // demands `check_distance`.
  vi.spyOn(GeolocationService, 'getHighAccuracyPosition').mockRejectedValue('Not found');
  for (const level of ['warn', 'debug', 'error'] as const) {
    vi.spyOn(console, level).mockReturnValue();
  }
  await signIn();
  restart();
});

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

/**
 * Paris is the employer at the start, and Tokyo can be chosen instead. What a test passes is laid
 * over these settings.
 */
const signIn = (punchConfig: PunchConfig = {}) =>
  StorageService.setAsync('userConfig', {
    user: { userId: 7, person_id: 21, ein: PARIS },
    punchConfig: { punch_offline: true, offline_punch_eins: [PARIS, TOKYO], ...punchConfig },
  });

/** The app is closed and opened again: only what is stored remains. */
function restart() {
  // The former service isn't stopped. A test that keeps it can let it go on writing, like a page
  // that is closing.
  service = new OfflinePunchServiceClass();
}

const punch = (type: string) => service.savePunch({ type });
/**
 * Reads `localStorage` directly, past the spies, so it also works while the key counts as
 * unreadable.
 */
const getStored = (): OfflinePunch[] => JSON.parse(localStorage.getItem(KEY) ?? '[]');
const getKinds = (punches = getStored()) => punches.map(({ raw_type }) => raw_type).join(' ');

test('quick punches are stored in order before the phone looks for its position', async () => {
  const { promise, resolve } = Promise.withResolvers<GeolocationPosition>();
  locate().mockReturnValue(promise);
  const saved = Promise.all([punch('PUNCH_IN'), punch('PUNCH_OUT'), punch('PUNCH_IN')]);
  // The position is still pending here, so the punches must have been written without it.
  await vi.waitFor(() => expect(getKinds()).toBe('PUNCH_IN PUNCH_OUT PUNCH_IN'));

  resolve(place(48));
  const placed = expect.objectContaining({ ein_id: 3, latitude: 48, longitude: 2 });
  expect(await saved).toEqual([placed, placed, placed]);
  expect(getStored()).toEqual(await saved);
  // The three punches share one search for the position, and each gets its result.
  expect(locate()).toHaveBeenCalledOnce();
  restart();
  expect(await service.getUserPunches()).toEqual(await saved);
});

test('a position that takes long is added once it is there', async () => {
  // Only `setTimeout` is faked, so the limit on waiting for a position can run out at once.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const { promise, resolve } = Promise.withResolvers<GeolocationPosition>();
  locate().mockReturnValue(promise);
  const saved = punch('PUNCH_IN');
  await vi.waitFor(() => expect(locate()).toHaveBeenCalled());
  vi.runAllTimers();
  vi.useRealTimers();
  expect(await saved).not.toHaveProperty('latitude');
  // The punch was already returned without a position. When one arrives after all, it is added to
  // the stored punch.
  resolve(place(48));
  await vi.waitFor(() => expect(getStored()).toMatchObject([{ latitude: 48 }]));
});

test('a punch has the time of the press, also when it waits for another', async () => {
  // With `check_distance` a punch isn't stored before its position is known, so the second one has
  // to wait for the first.
  await signIn({ check_distance: true });
  const now = vi.spyOn(Temporal.Now, 'instant');
  now.mockReturnValue(Temporal.Instant.from('2024-03-01T08:00:00Z'));
  const { promise, resolve } = Promise.withResolvers<GeolocationPosition>();
  locate().mockReturnValueOnce(promise).mockResolvedValueOnce(place(49));
  const saved = Promise.all([punch('PUNCH_IN'), punch('PUNCH_OUT')]);
  // Twelve seconds pass between the press and the position. Both punches must keep 08:00:00 UTC,
  // which is 09:00 in Paris, so the time has to be read before any waiting. Here each punch also
  // gets a position of its own, 48 and 49.
  now.mockReturnValue(Temporal.Instant.from('2024-03-01T08:00:12Z'));
  resolve(place(48));
  expect(await saved).toMatchObject([
    { raw_type: 'PUNCH_IN', timestamp: '2024-03-01T09:00:00.000+01:00', latitude: 48 },
    { raw_type: 'PUNCH_OUT', timestamp: '2024-03-01T09:00:00.000+01:00', latitude: 49 },
  ]);
});

test('the list waits for a punch that is being made', async () => {
  await signIn({ check_distance: true });
  const { promise, resolve } = Promise.withResolvers<GeolocationPosition>();
  locate().mockReturnValue(promise);
  // Not awaited on purpose: the list is requested while this punch still lacks its position, and
  // must contain it all the same.
  punch('PUNCH_IN');
  const punches = service.getUserPunches();
  await vi.waitFor(() => expect(locate()).toHaveBeenCalled());
  resolve(place(48));
  expect(getKinds(await punches)).toBe('PUNCH_IN');
});

test('a punch whose place is checked is refused without a position', async () => {
  await signIn({ check_distance: true });
  await expect(punch('PUNCH_IN')).rejects.toThrow('Not found');
  // Code 3 is a timeout, for which the user gets a text of the app's own. The refused punch must
  // not hold up the next one, which finds its position and is stored.
  locate().mockRejectedValueOnce({ code: 3 }).mockResolvedValueOnce(place(48));
  const outcomes = await Promise.allSettled([punch('PUNCH_IN'), punch('PUNCH_OUT')]);
  expect(outcomes[0]).toMatchObject({ reason: { message: localize('core.geoLocIsRequired') } });
  expect(getKinds()).toBe('PUNCH_OUT');
});

test('a punch that could not be stored is not there, and harms no other', async () => {
  await punch('PUNCH_IN');
  unwritable = [KEY];
  await expect(punch('PUNCH_OUT')).rejects.toThrow(localize('core.punchNotStored'));
  // The failed punch must be gone from the list in memory too. Otherwise the next successful write
  // would store it, although the user was told that it wasn't saved.
  expect(getKinds(await service.getUserPunches())).toBe('PUNCH_IN');
  unwritable = [];
  await punch('CHANGE_CCS');
  expect(getKinds()).toBe('PUNCH_IN CHANGE_CCS');
});

test('a list that can’t be read is not taken for an empty one', async () => {
  await punch('A');
  restart();
  unreadable = [KEY];
  // An empty list in place of the error would hide punch A, and a later write could replace it.
  await expect(service.getUserPunches()).rejects.toThrow();
  // Saving succeeds although the list can't be read: B and C are stored apart, and the list itself
  // still holds just A.
  await punch('B');
  await punch('C');
  expect(getKinds()).toBe('A');

  // B and C have to outlive this restart, so they can't be in memory alone. D joins them there.
  restart();
  await punch('D');
  expect(getKinds()).toBe('A');
  unreadable = [];
  // Once the list can be read, the punches stored apart are added behind A in the order in which
  // they were made.
  expect(getKinds(await service.getUserPunches())).toBe('A B C D');
  await punch('E');
  restart();
  expect(getKinds(await service.getUserPunches())).toBe('A B C D E');
  expect(getKinds()).toBe('A B C D E');
});

test('closing the app between two steps of a join doubles nothing', async () => {
  await punch('A');
  unreadable = [KEY];
  await punch('B');
  unreadable = [];
  // Skips one clearing, as if the app had closed after the joined list was written but before the
  // separate copy was removed. B is then stored in both places and must be counted once.
  vi.spyOn(StorageService, 'clear').mockResolvedValueOnce();
  await service.getUserPunches();
  restart();
  await punch('C');
  expect(getKinds()).toBe('A B C');
});

test('what a closed page was still writing is kept', async () => {
  await punch('A');
  const closed = service;
  restart();
  expect(getKinds(await service.getUserPunches())).toBe('A');
  // The new service has already read the list when the old one adds B. It must read again before
  // it writes C, or it would store A and C and lose B.
  await closed.savePunch({ type: 'B' });
  await punch('C');
  expect(getKinds()).toBe('A B C');
});

test('a punch counts for the chosen employer, also after a restart', async () => {
  expect(await service.getUserCurrentEIN()).toEqual(PARIS);
  // The id may come as text. An unknown one such as 99 returns nothing and leaves Tokyo selected,
  // as the punch after the restart shows.
  expect(await service.setUserCurrentEIN('4')).toEqual(TOKYO);
  expect(await service.setUserCurrentEIN(99)).toBeUndefined();
  restart();
  const saved = await service.savePunch(
    { type: 'MEAL', config: { custom_punch_button_id: 12 } },
    { cost_centers: [{ index: 0, value: { name: 'cost_center1', id: 5 } }] },
  );
  // The order of the fields is fixed here as well. There is no latitude, because the search for a
  // position fails by default.
  expect(Object.keys(saved).join()).toBe(
    'raw_type,timestamp,ein_id,cost_centers,custom_punch_button_id',
  );
  expect(saved).toMatchObject({ ein_id: 4, timestamp: expect.stringContaining('+09:00') });

  restart();
  // If the selection can't be read, the employer stored with the user takes its place.
  unreadable = ['currentEin:7'];
  expect(await service.getUserCurrentEIN()).toEqual(PARIS);
  // The user had selected Tokyo, but the clock couldn't read that, and showed Paris. So the punch counts in
  // Paris, even if the selection can be read again.
  unreadable = [];
  expect(await punch('PUNCH_IN')).toMatchObject({ ein_id: 3 });
});
