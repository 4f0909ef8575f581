/*
 * Checks which login address is built and what logging out does to the stored mobile ticket. The
 * tests share one user, the browser's address and the real storage, which are set before each test
 * and put back after it. Page opening is mocked, so the address that would be opened can be
 * compared as text.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { classicHost } from '../navigation/classicHost';
import { openPage } from '../navigation/openPage';
import { SessionTokens } from '../session/SessionTokens';
import { StorageService } from '../storage/StorageService';
import { DEVICE_KEYS } from '../user/UserConfig';
import { getLoginUrl, toLoginPage } from './login';

// Vitest hoists this call above the imports, so the login code gets the mock too.
vi.mock('../navigation/openPage', () => ({ openPage: vi.fn() }));

const { USER_CONFIG } = DEVICE_KEYS;
const { pathname, search } = location;

beforeEach(async () => {
  User.set({ company: { short_name: 'acme' } });
  vi.mocked(openPage).mockClear();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(SessionTokens, 'getActiveSessionId').mockReturnValue('a1');
  // The plus sign shows that the ticket is added as it is: encoding would turn it into "%2B".
  await StorageService.setAsync(USER_CONFIG, { mobileToken: 't+1', webUrl: 'w' });
});

afterEach(async () => {
  vi.restoreAllMocks();
  history.replaceState(null, '', pathname + search);
  User.set({ company: undefined });
  await StorageService.removeAsync(USER_CONFIG);
});

// "constructor" isn't a key of the map, so the kind falls back to "login". Without a short name,
// the company comes from the path, or is "Default" if the path has none.
test.each([
  ['login2', '/ta/x.home?Ext=jobs', '/ta/login2.careers?@rtm=1'],
  ['acme', '/ta/x.home?Ext=kiosk', '/ta/acme.kiosk?@rtm=1'],
  ['acme', '/ta/x.home?Ext=constructor', '/ta/acme.login?@rtm=1'],
  [undefined, '/ta/marine.home', '/ta/marine.login?@rtm=1'],
  [undefined, '/elsewhere', '/ta/Default.login?@rtm=1'],
])('the login page of "%s" on "%s"', (short_name, address, expected) => {
  User.set({ company: { short_name } });
  history.replaceState(null, '', address);
  expect(getLoginUrl()).toBe(expected);
});

test('logging out forgets the mobile ticket', async () => {
  await toLoginPage();
  expect(openPage).toHaveBeenCalledWith('/ta/acme.login?@rtm=1&logout=1&ActiveSessionId=a1');
  expect(await StorageService.getAsync(USER_CONFIG)).toEqual({ webUrl: 'w' });
});

// A failed read costs only the ticket: the error is caught while the ticket is added, so the
// session parameters stay in the address.
test('with the mobile ticket the user comes back', async () => {
  const address = '/ta/acme.login?@rtm=1&sid=s1&logout=1&ActiveSessionId=a1';
  const goBack = () => toLoginPage({ withMobileTicket: true, sid: 's1' });
  await goBack();
  expect(openPage).toHaveBeenLastCalledWith(`${address}&MobileTicket=t+1`);
  vi.spyOn(StorageService, 'getAsync').mockRejectedValue('locked');
  await goBack();
  expect(openPage).toHaveBeenLastCalledWith(address);
  vi.mocked(StorageService.getAsync).mockResolvedValue('');
  await goBack();
  expect(openPage).toHaveBeenLastCalledWith(address);
});

// Here the failure comes before the page is opened, so the bare login address is used and even
// "sid" is dropped.
test('a phone that can not forget the ticket still shows the login page', async () => {
  vi.spyOn(StorageService, 'setAsync').mockRejectedValue('locked');
  await toLoginPage({ sid: 's1' });
  expect(openPage).toHaveBeenCalledWith('/ta/acme.login?@rtm=1');
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  expect(getLoginUrl()).toBe('/ta/acme.login?');
});
