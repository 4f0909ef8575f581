/*
 * Plays links from a fake phone shell into `UniversalLinksServiceClass` and
 * `DeepLinkHandlerClass`, and reads the outcome from the mocked `goOnline`, which receives the
 * address that the web view would open. `startOnPhone` builds a new service and handler, but the
 * storage, the document and `appSettings` are shared, so they are filled before a test and emptied
 * after it. The cases decide where a link leads, whether the user's ticket goes along, and when
 * the link has to wait. The last test checks in the same storage what remains of NFC tags.
 */
import { localize } from '@tovu/i18n';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import startTexts from '../../../../../resources/lang/en-US.json';
import { ConnectionStatusService } from '../../../core/connection/ConnectionStatusService';
import { fakeShell } from '../../../core/device/fakeShell';
import { OnlineOfflineService } from '../../../core/device/OnlineOfflineService';
import { addTexts } from '../../../core/i18n/addTexts';
import type { DeepLinks, Nfc, NfcTagEvent } from '../../../core/shell/ShellBridge';
import { StorageService } from '../../../core/storage/StorageService';
import { NfcBridge } from '../NfcBridge';
import { OfflinePunchService } from '../punches/OfflinePunchService';
import { createRegions } from '../settings';
import { DeepLinkHandlerClass } from './DeepLinkHandler';
import { OPEN_LINK, UniversalLinksServiceClass } from './UniversalLinksService';

addTexts(startTexts);

type Listeners = Parameters<DeepLinks['subscribe']>;

const SITE = 'https://eu.service.example';
/**
 * The `+` and `%` of the token show that it goes into the address as it stands: encoded, it would
 * read `T%2B1%25`.
 */
const TICKET = 'MobileTicket=T+1%';
/**
 * The links below write `acme-uk`, so they match this company only if upper and lower case count
 * as equal.
 */
const USER = {
  webUrl: SITE,
  mobileToken: 'T+1%',
  company: { short_name: 'Acme-UK' },
};
/**
 * One mock serves the whole file, so its calls are reset before each test. Otherwise the exact
 * lists of calls below would contain links from earlier tests.
 */
const goOnline = vi.fn();

beforeEach(async () => {
  vi.spyOn(ConnectionStatusService, 'retrieveStatus').mockResolvedValue('online');
  goOnline.mockReset();
  vi.spyOn(OnlineOfflineService, 'goOnline').mockImplementation(goOnline);
  for (const level of ['warn', 'debug', 'error'] as const) {
    vi.spyOn(console, level).mockReturnValue();
  }
  // `SITE` isn't passed as a region here. `isKnownSite` accepts it because it is the `webUrl` of
  // the stored user.
  globalThis.appSettings = { regions: createRegions(['https://au.service.example']) };
  await StorageService.setAsync('userConfig', USER);
  await StorageService.setAsync('biometrics_configuration', { enabled: true });
});

afterEach(() => {
  vi.restoreAllMocks();
  globalThis.appSettings = undefined;
  // Opening a link leaves the cover in the document. If it stayed, the tests that expect no cover
  // would fail after a test that opened one.
  document.getElementById('_redirection-msg-portal')?.remove();
  localStorage.clear();
});

/** Starts the app on a phone, and returns a function that opens a link there. */
async function startOnPhone(isConnected = true) {
  // Holds one listener per event name, so that `open` can act as the shell and call it.
  const listeners = new Map<Listeners[0], Listeners[1]>();
  const links = { subscribe: (...[event, listener]: Listeners) => listeners.set(event, listener) };
  fakeShell('ios', { links, network: { isConnected: () => isConnected } });
  const service = new UniversalLinksServiceClass();
  await service.start();
  const hideSplashScreen = vi.fn();
  const handler = new DeepLinkHandlerClass(service);
  handler.init({ onBeforeNavigate: hideSplashScreen });
  const open = async (event: Listeners[0], url: string) => {
    listeners.get(event)?.({ url });
    // The listener gives back nothing to wait for, although storage is read before a link opens.
    // The pause lets that work finish, and without it a check that nothing was opened would prove
    // little.
    await new Promise((resolve) => setTimeout(resolve, 20));
  };
  return { service, handler, hideSplashScreen, open };
}

// In the first two rows the company is `acme-uk` and the target `home/x`, once from the path and
// once from the hash, and both give the same sign-in address with `home%2Fx`. The query `a=1` is
// dropped. Without a target, `TargetUrl` is left out. The last path has no `in-app`, so it opens
// unchanged and without a ticket.
test.each([
  ['/ta/in-app/acme-uk/home/x', `/ta/acme-uk.login?@rtm=1&TargetUrl=home%2Fx&${TICKET}`],
  ['/ta/in-app/acme-uk.home?a=1#home/x', `/ta/acme-uk.login?@rtm=1&TargetUrl=home%2Fx&${TICKET}`],
  ['/ta/in-app/acme-uk', `/ta/acme-uk.login?@rtm=1&${TICKET}`],
  ['/ta/other.home#home/x', '/ta/other.home#home/x'],
])('a link to %s of the stored company', async (path, address) => {
  const { open, hideSplashScreen } = await startOnPhone();
  await open('navigate-deep-link', SITE + path);
  expect(goOnline.mock.calls).toEqual([[SITE + address]]);
  expect(hideSplashScreen).toHaveBeenCalledOnce();
  expect(await StorageService.getAsync('userConfig')).toEqual(USER);
  expect(document.querySelector('#_redirection-msg-portal .c-spinner')).toBeVisible();
});

// `acme` is merely the beginning of `Acme-UK`, so it must count as another company. Its site is a
// known region, so the link does open, but the stored user and the biometric setup are gone
// afterwards.
test('a link to another company gets no ticket and ends what is stored of this one', async () => {
  const { open } = await startOnPhone();
  await open('navigate-deep-link', 'https://au.service.example/ta/in-app/acme/home');
  const address = 'https://au.service.example/ta/acme.login?@rtm=1&TargetUrl=home';
  expect(goOnline.mock.calls).toEqual([[address]]);
  expect(await StorageService.getAsync('userConfig')).toBeUndefined();
  expect(await StorageService.getAsync('biometrics_configuration')).toBeUndefined();
});

// The ticket is added to the query and stays before the hash: `?code=1#part` becomes
// `?code=1&mobile_ticket=T+1%#part`, and an address without a query gets a `?` first.
test('a sign-in link takes the ticket along, and goes on without it', async () => {
  const { open } = await startOnPhone();
  await open('oauth-deep-link', `${SITE}/ta/oauth?code=1#part`);
  await open('oauth-deep-link', `${SITE}/ta/oauth`);
  expect(await StorageService.getAsync('IS_FIRST_SCREEN')).toBe(true);
  // From here on nothing can be stored. The third link must still open, with its address
  // unchanged.
  vi.spyOn(StorageService, 'setAsync').mockRejectedValue('full');
  await open('oauth-deep-link', `${SITE}/ta/oauth?code=2`);
  expect(goOnline.mock.calls.flat()).toEqual([
    `${SITE}/ta/oauth?code=1&mobile_ticket=T+1%#part`,
    `${SITE}/ta/oauth?mobile_ticket=T+1%`,
    `${SITE}/ta/oauth?code=2`,
  ]);
});

test('a link waits for a punch that is being made', async () => {
  const punches = Promise.withResolvers<[]>();
  vi.spyOn(OfflinePunchService, 'getUserPunches').mockReturnValue(punches.promise);
  // `USER` has no `user`, and punches belong to one. `prepareHome`, for instance, asks for them
  // only if there is a `user`.
  await StorageService.setAsync('userConfig', { ...USER, user: { userId: 7 } });
  const { open } = await startOnPhone();
  await open('oauth-deep-link', `${SITE}/ta/oauth`);
  // The list of punches is still pending after the pause in `open`, so leaving the page now could
  // cut off a punch.
  expect(goOnline).not.toHaveBeenCalled();
  punches.resolve([]);
  await vi.waitFor(() => expect(goOnline).toHaveBeenCalledOnce());
});

// What counts is the origin that `URL` parses, not where the known name stands in the text. In the
// first four rows the host is `evil.example` or ends in it: text before `@` is a user name, and a
// backslash ends the host like a slash. `http` makes another origin than `https`, `javascript:`
// isn't a web protocol, and the last two can't be parsed without a base.
test.each([
  'https://eu.service.example.evil.example/ta/in-app/acme-uk/home',
  'https://eu.service.example@evil.example/ta/in-app/acme-uk/home',
  'https://evil.example\\@eu.service.example/ta/in-app/acme-uk/home',
  'https://evil.example/https://eu.service.example/ta/in-app/acme-uk/home',
  'http://eu.service.example/ta/in-app/acme-uk/home',
  'javascript:alert(1)//eu.service.example/in-app/acme-uk/home',
  '/ta/in-app/acme-uk/home',
  '',
])('a link elsewhere counts as none: %s', async (url) => {
  const { service, open, hideSplashScreen } = await startOnPhone();
  // Taken after the start, so that the comparison covers just what the two links do to the
  // storage.
  const before = JSON.stringify(localStorage);
  await open('navigate-deep-link', url);
  await open('oauth-deep-link', url);
  const handleLink = vi.fn();
  // A late subscriber would receive a link that was kept, as the next test shows. So this also
  // proves that the refused links weren't kept.
  service.subscribe(OPEN_LINK, handleLink);
  for (const spy of [goOnline, hideSplashScreen, handleLink]) expect(spy).not.toHaveBeenCalled();
  expect(JSON.stringify(localStorage)).toBe(before);
});

test('a link that came early reaches each subscriber once; offline it waits', async () => {
  const { service, handler, open, hideSplashScreen } = await startOnPhone(false);
  const url = `${SITE}/ta/in-app/acme-uk/home`;
  await open('navigate-deep-link', url);
  const handleLink = vi.fn();
  service.subscribe(OPEN_LINK, handleLink);
  // The link is handed over during `subscribe` itself, although the handler has already received
  // it.
  expect(handleLink.mock.calls).toEqual([[{ event: 'NAVIGATE', url }]]);
  expect(hideSplashScreen).toHaveBeenCalledOnce();
  expect(goOnline).not.toHaveBeenCalled();
  expect(document.getElementById('_redirection-msg-portal')).toBeNull();
  const address = `${SITE}/ta/acme-uk.login?@rtm=1&TargetUrl=home&${TICKET}`;
  // Taking the address uses it up: the first call returns it with the ticket, the second finds
  // nothing.
  expect([await handler.takeAddress(), await handler.takeAddress()]).toEqual([address, undefined]);
});

test('a link waits while the company’s site doesn’t answer', async () => {
  // Replaces the `online` of `beforeEach`. The phone has a network here, yet that alone must not
  // open the link or cover the page.
  vi.spyOn(ConnectionStatusService, 'retrieveStatus').mockResolvedValue('pending');
  const { open } = await startOnPhone();
  await open('navigate-deep-link', `${SITE}/ta/in-app/acme-uk/home`);
  expect(goOnline).not.toHaveBeenCalled();
  expect(document.getElementById('_redirection-msg-portal')).toBeNull();
});

test('the last NFC tag stays on the device', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  // No shell with NFC has been set up in this test yet, so the request ends with a message.
  await NfcBridge.processBridgeNFCRequest();
  expect(log.mock.lastCall).toContain(localize('core.nfcNotSupportedDeviceMessage'));

  const listeners: ((event: NfcTagEvent) => void)[] = [];
  const nfc: Nfc = {
    ensureEnabled: async () => 'OK',
    onTag: async (listener) => listeners.push(listener),
  };
  fakeShell('android', { nfc });
  await NfcBridge.processBridgeNFCRequest();
  // Delivers the events without a pause between them, so the writes for two tags may overlap. The
  // later tag has to win, here `[2]`.
  const read = async (...events: NfcTagEvent[]) => {
    for (const event of events) listeners[0]?.(event);
    await new Promise((resolve) => setTimeout(resolve, 20));
    return StorageService.getAsync('NFC_EVENT');
  };
  expect(await read({ tag: { id: [1] } }, { tag: { id: [2] } })).toEqual({ tag: { id: [2] } });
  // An event without a `tag` removes the stored one, so an old tag can't be taken for the latest.
  expect(await read({ type: 'ndef' })).toBeUndefined();
});
