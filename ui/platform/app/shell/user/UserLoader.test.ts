/*
 * Tests how the signed-in user is loaded and what depends on it: the menu, the language and host
 * headers, events about names, dismissed messages and signing in as somebody else. A fake service
 * answers by path and records each request. `User`, `Session` and the default headers are shared
 * by the tests and outlive the mocks, so some tests tidy up after themselves.
 */
import { $headers, Config, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendDevice } from '../../../core/device/fakeShell';
import { fakeService } from '../../../core/http/fakeService';
import { defaultHeaders } from '../../../core/http/transport';
import { classicHost } from '../../../core/navigation/classicHost';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { Session } from '../../../core/session/Session';
import { SessionTokens } from '../../../core/session/SessionTokens';
import { StorageService } from '../../../core/storage/StorageService';
import { LoginAsService } from '../../../services/LoginAsService';
import { AppShell } from '../AppShell';
import { IgnoredMessagesService } from './IgnoredMessagesService';
import { UserLoader } from './UserLoader';
import { UserNameEvents } from './UserNameEvents';

const USER = { account_id: 7, first_name: 'Zoë', last_name: 'Ibáñez', locale: { id: 'es-MX' } };
/**
 * The least that the tests need of a menu: one visible page for employees.
 */
const MENU = { employee: [{ url: 'dashboard', label: 'Home', visible: true, children: [] }] };

let answers: Record<string, unknown>;
let requests: Request[];
beforeEach(() => {
  answers = { '/ta/rest/ui/bootstrap/me': USER, '/ta/rest/ui/navigation': MENU };
  // Looks up the answer at the time of the request, so a test can replace one beforehand. Paths
  // without an entry get null.
  requests = fakeService(({ url }) => Response.json(answers[new URL(url).pathname] ?? null));
});
afterEach(async () => {
  vi.restoreAllMocks();
  // Storage on the device outlasts a test, and a leftover account id would influence the next
  // `setUser`.
  await StorageService.clear(['accountId', 'ignoredMessages']);
});

test('the user comes first, then the menu in the language of the user', async () => {
  await UserLoader.load();
  expect(User).toMatchObject({ account_id: 7, last_name: 'Ibáñez' });
  expect(Config.isBlendedUX).toBe(false);
  expect(NavigationModel.employee).toMatchObject([{ label: 'Home' }]);
  expect($headers.get()?.['Accept-Language']).toBe('es-MX');
  const sent = requests.map(
    ({ url, headers }) => `${new URL(url).pathname} ${headers.get('Accept-Language')}`,
  );
  // The language of the first request is left open, since the user's own isn't known until its
  // answer is there.
  expect(sent[0]).toContain('/ta/rest/ui/bootstrap/me');
  // The menu's labels depend on the language, so its request must already carry that of the user.
  expect(sent[1]).toBe('/ta/rest/ui/navigation es-MX');
});

test.each(['/ta/rest/ui/bootstrap/me', '/ta/rest/ui/navigation'])(
  'no start without %s',
  async (path) => {
    // All three arrive with status 200, so the content has to be checked: a user without
    // `account_id` is refused just like null.
    for (const answer of [null, {}, { errors: [] }]) {
      answers[path] = answer;
      await expect(UserLoader.load()).rejects.toThrow('could not be loaded');
    }
  },
);

test("inside the older site every request names the host's window", async () => {
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  vi.spyOn(classicHost, 'getWindowId').mockReturnValue('w1');
  vi.spyOn(classicHost, 'isHeadless').mockReturnValue(true);
  await UserLoader.load();
  expect(Config.isBlendedUX).toBe(true);
  const names = ['X-Container-WindowId', 'X-Container-Type'];
  // The very first request, the one for the user, must name the window already.
  expect(names.map((name) => requests[0]?.headers.get(name))).toEqual(['w1', 'headless']);
  // Restoring the mocks doesn't reset this shared object, and later requests would still name the
  // window.
  for (const name of names) delete defaultHeaders[name];
});

test('changed names are told in their order', async () => {
  const heard: unknown[] = [];
  const events = ['firstName', 'lastName', 'firstNameLastName'] as const;
  // Keeps each handler with its event, so that the same function can be unsubscribed below.
  const handlers = events.map((event) => [event, (change: object) => heard.push(change)] as const);
  for (const [event, handler] of handlers) UserNameEvents.subscribe(event, handler);
  await UserLoader.updateUser();
  for (const [event, handler] of handlers) UserNameEvents.unsubscribe(event, handler);
  // Nobody listens any more, so this call must add nothing to `heard`.
  await UserLoader.updateUser();
  // The change of both names comes first, although its handler was subscribed last. The order is
  // thus that of the events, not of the subscriptions.
  expect(heard).toEqual([
    { accountId: 7, firstName: 'Zoë', lastName: 'Ibáñez' },
    { accountId: 7, firstName: 'Zoë' },
    { accountId: 7, lastName: 'Ibáñez' },
  ]);
  // `updateUser` runs after a successful save, so its failure is not shown to the user.
  fakeService(() => new Response('', { status: 401 }));
  await expect(UserLoader.updateUser()).rejects.toBeTruthy();
});

test('dismissed messages belong to one user, and last until the session ends', async () => {
  const { setUser, ignoreMessage, isMessageIgnored } = IgnoredMessagesService;
  await setUser(7);
  // Started together on purpose. Each change reads the whole record and writes it back, so without
  // the queue they would all start from an empty one and the last would win. The second `a` finds
  // its id stored and writes nothing.
  await Promise.all([ignoreMessage(7, 'a'), ignoreMessage(7, 'b'), ignoreMessage(7, 'a')]);
  expect(await StorageService.getAsync('ignoredMessages')).toEqual({ 7: ['a', 'b'] });
  // The same account again, as after a reload of the user, must keep the record.
  await setUser(7);
  expect(await isMessageIgnored(7, 'b')).toBe(true);
  await setUser(8);
  // Setting account 8 removed the whole record, so even the messages of account 7 are forgotten.
  expect(await isMessageIgnored(7, 'b')).toBe(false);

  const onLogout = vi.spyOn(AppShell, 'onLogout');
  IgnoredMessagesService.init();
  // Logging out is a second way to end a session, so the same reset must be registered there.
  expect(onLogout).toHaveBeenCalledWith(IgnoredMessagesService.reset);
  await ignoreMessage(8, 'c');
  Session.expire();
  // No wait is needed after the expiry: the reset is queued first, and this reading runs behind
  // it.
  expect(await isMessageIgnored(8, 'c')).toBe(false);
  // Leaves no expired session behind for other tests.
  Session.activate({});
});

test('signing in as somebody else leads back to the page, but for a new window', () => {
  vi.spyOn(SessionTokens, 'getActiveSessionId').mockReturnValue('a1');
  vi.spyOn(SessionTokens, 'getSessionFixationToken').mockReturnValue(undefined);
  const address = `${location.origin}/ta/LoginAsAccount.jsp?ActiveSessionId=a1&sft=&@type=CLIENT&@userId=9`;
  const options = { type: 'CLIENT', accountId: 9 } as const;
  expect(LoginAsService.getLoginAsLink(options)).toBe(`${address}&@prevSpaUrl=`);
  const open = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  LoginAsService.login({ ...options, isInNewWindow: true });
  // The first login ran as on a desktop, the next runs as on a phone; the address stays the same
  // and only the target changes from `_blank` to `_system`.
  pretendDevice({ mobile: true });
  LoginAsService.login({ ...options, isInNewWindow: true });
  expect(open.mock.calls).toEqual(
    ['_blank', '_system'].map((target) => [`${address}&@newTab=1`, target]),
  );
});
