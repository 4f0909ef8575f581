import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getDateLocale, setDateLocale } from '../dates/datePatterns';
import { RUNTIME_EVENTS, RuntimeEvents } from '../events/RuntimeEvents';
import { StorageService } from '../storage/StorageService';
import type { UserConfig } from './UserConfig';
import { UserConfigServiceClass } from './UserConfigService';
import { UserConfigTransform } from './UserConfigTransform';

const HOUR = 3_600_000;
const handleUser = vi.fn();
const debug = vi.fn();

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(debug);
  RuntimeEvents.subscribe(RUNTIME_EVENTS.USER_INIT, handleUser);
});

afterEach(() => {
  vi.restoreAllMocks();
  handleUser.mockReset();
  debug.mockReset();
  RuntimeEvents.unsubscribe(RUNTIME_EVENTS.USER_INIT, handleUser);
  localStorage.clear();
  setDateLocale('en-US');
  User.set({ first_name: undefined, company: undefined, locale: { id: 'en-US' } });
});

const store = (userConfig: UserConfig | '') => StorageService.setAsync('userConfig', userConfig);

test.each([
  [0, '+00:00'],
  [-8 * HOUR, '-08:00'],
  [5.5 * HOUR, '+05:30'],
  [-3.5 * HOUR, '-03:30'],
  [undefined, undefined],
])('an offset of %s ms reads %s', (current_offset, timestamp_offset) => {
  expect(UserConfigTransform.timezone({ current_offset })).toMatchObject(
    timestamp_offset ? { timestamp_offset } : { current_offset },
  );
});

test('the stored user becomes the one of the page, and is announced', async () => {
  await store({
    mobileToken: 'ticket-1',
    session: { sid: 'session-1' },
    user: { userId: 7, first_name: 'Zoë', locale: { id: 'de-DE' } },
    company: { id: 3, short_name: 'acme' },
    timezone: { current_offset: -8 * HOUR },
  });
  const service = new UserConfigServiceClass();
  const read = vi.spyOn(StorageService, 'getAsync');
  const [first, second] = await Promise.all([service.getUserConfig(), service.loadConfig()]);

  expect(first).toBe(second);
  expect(read).toHaveBeenCalledTimes(1);
  expect(first?.timezone?.timestamp_offset).toBe('-08:00');
  expect(User).toMatchObject({ userId: 7, first_name: 'Zoë', company: { short_name: 'acme' } });
  expect(getDateLocale()).toBe('de-DE');
  expect(handleUser).toHaveBeenCalledTimes(1);
  expect(debug.mock.calls.join()).toContain('acme');
  expect(debug.mock.calls.join()).not.toMatch(/ticket-1|session-1/);

  await service.clearUserConfig();
  expect(await service.getUserConfig()).toBeUndefined();
  expect(handleUser).toHaveBeenCalledTimes(1);
});

test('a user without settings gets those of the page', async () => {
  await store({ user: { first_name: 'Ann' }, timezone: { current_offset: 0 } });
  await new UserConfigServiceClass().getUserConfig();
  expect(User).toMatchObject({ first_name: 'Ann', locale: { id: 'en-US' } });
  expect(getDateLocale()).toBe('en-US');
});

test('a failed read rejects, and the next one tries again', async () => {
  await store({ webUrl: 'https://a.example' });
  const service = new UserConfigServiceClass();
  vi.spyOn(StorageService, 'getAsync').mockRejectedValueOnce(new Error('Storage plugin missing'));
  await expect(service.getUserConfig()).rejects.toThrow('Storage plugin missing');
  expect(await service.getUserConfig()).toEqual({ webUrl: 'https://a.example' });
});
