/*
 * Tests the way of a push message from the plug-in to the page, and that of a token to the
 * service. The router's navigation is replaced throughout, so the tests read its calls instead of
 * changing pages. The environment is a global that some tests overwrite, so it is put back after
 * each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { fakeShell } from '../../../core/device/fakeShell';
import { fakeService } from '../../../core/http/fakeService';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { Router } from '../../../core/router/Router';
import { Session } from '../../../core/session/Session';
import { readEnv } from '../../../core/shell/env';
import type { PushMessage, PushMessaging } from '../../../core/shell/ShellBridge';
import { PushNotificationHandler } from './PushNotificationHandler';
import { PushNotificationLoader } from './PushNotificationLoader';
import { PushTokenServiceClass } from './PushTokenService';

setUpPopupPage();
const previousEnv = globalThis.env;
beforeEach(() => {
  // Refusals and failures are logged by design. The silent spy keeps them out of the output and
  // lets the last test read them.
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(Router, 'navigate').mockReturnValue();
});
afterEach(() => {
  globalThis.env = previousEnv;
  vi.restoreAllMocks();
});

/**
 * The id contains `&` to show that it is encoded.
 */
const TAPPED = { tap: 'background', messageType: 'notification', id: 'a&b' };

test('a tapped notification opens its item, when the menu has the page', async () => {
  // The menu contains the mailbox alone, so each other route counts as forbidden.
  vi.spyOn(NavigationModel, 'getNavItems').mockImplementation((path) =>
    path === 'todo/mailbox' ? [{} as never] : [],
  );
  const messages: (PushMessage | undefined)[] = [
    { ...TAPPED, type: 'mailbox' },
    { ...TAPPED, type: 'mailbox', tap: undefined },
    { ...TAPPED, type: 'mailbox', messageType: 'data' },
    undefined,
  ];
  // Just the first message may navigate: the others lack a tap, aren't notifications or are empty.
  for (const message of messages) PushNotificationHandler.handleMessage(message);
  expect(vi.mocked(Router.navigate).mock.calls).toEqual([['todo/mailbox?id=a%26b']]);
  PushNotificationHandler.handleMessage({ ...TAPPED, type: 'todo' });
  await expect.element(page.getByText('You don’t have access to this page.')).toBeVisible();
});

test('after the session has ended every message leads to the login page', async () => {
  const toLoginPage = vi.spyOn(Router, 'toLoginPage').mockResolvedValue();
  Session.activate({ sid: 's1' });
  Session.expire();
  // No message is passed, which proves that the session is checked before the message.
  PushNotificationHandler.handleMessage();
  await vi.waitFor(() =>
    expect(toLoginPage).toHaveBeenCalledWith({ withMobileTicket: true, sid: 's1' }),
  );
  // Restoring the mocks doesn't touch `Session`, so the expired one is replaced here for the tests
  // that follow.
  Session.activate({});
});

test('a token is sent once', async () => {
  const requests = fakeService(() => Response.json({}));
  // A new instance has no last token yet, whatever the shared one has sent.
  const tokens = new PushTokenServiceClass();
  // The second `t1` equals the last token and the empty one is skipped, which leaves two requests.
  for (const token of ['t1', 't1', '', 't2']) await tokens.registerToken(token);
  const bodies = await Promise.all(requests.map((request) => request.json()));
  expect(bodies).toEqual(
    ['t1', 't2'].map((fcm_token) => ({ fcm_token, auto_display_message: true })),
  );
});

test.each([
  ['1.105', true, 'legacyPush'],
  ['1.106', true, 'push'],
  ['1.107', false, 'push'],
] as const)('shell %s, permission given: %s', async (version, isGranted, used) => {
  globalThis.env = readEnv('Hybrid/Android');
  // Permission is missing at first, so that each case has to ask for it.
  const createPlugin = () => ({
    hasPermission: vi.fn(async () => false),
    requestPermission: vi.fn(async () => isGranted),
    onToken: vi.fn(),
    onTokenRefresh: vi.fn(),
    onMessage: vi.fn(),
  });
  const plugins = { push: createPlugin(), legacyPush: createPlugin() };
  fakeShell('android', plugins satisfies Record<string, PushMessaging>, version);
  await PushNotificationLoader.loadFireBaseCloudMessaging();
  const other = used === 'push' ? plugins.legacyPush : plugins.push;
  expect(other.hasPermission).not.toHaveBeenCalled();
  expect(plugins[used].requestPermission).toHaveBeenCalledTimes(1);
  // After a refusal the loader stops before it adds its listeners.
  expect(plugins[used].onMessage).toHaveBeenCalledTimes(isGranted ? 1 : 0);
});

test('without a plug-in the client goes on', async () => {
  globalThis.env = readEnv('Hybrid/iOS');
  fakeShell('ios', {}, '1.99');
  await PushNotificationLoader.loadFireBaseCloudMessaging();
  // The loader's promise has resolved all the same, and the error went to the console.
  expect(vi.mocked(console.error).mock.lastCall?.[0]).toMatchObject({
    message: 'Firebase push notification plugin not available (app version: 1.99)',
  });
});
