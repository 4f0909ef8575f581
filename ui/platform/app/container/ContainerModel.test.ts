/*
 * Drives a real `ContainerModel` from its start until it hands an address to
 * `OnlineOfflineService.goOnline`, with the connection, the phone shell and the navigation mocked.
 * After `start`, a test sends connection changes through `report`, clicks buttons in the dialogs,
 * and checks the screen, the open popups and the visited addresses. `beforeEach` stores a
 * signed-in user and sets up an online phone without a risk, so a test that needs another start
 * must change this before it calls `start`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import startTexts from '../../../../resources/lang/en-US.json';
import { listPopups, setUpPopupPage } from '../../components/popups/fakePage';
import {
  type ConnectionStatus,
  ConnectionStatusService,
} from '../../core/connection/ConnectionStatusService';
import { HealthMonitor } from '../../core/connection/HealthMonitor';
import { HybridLocaleService } from '../../core/device/HybridLocaleService';
import { OnlineOfflineService } from '../../core/device/OnlineOfflineService';
import { stackTraceLogger } from '../../core/errors/stackTraceLogger';
import { addTexts } from '../../core/i18n/addTexts';
import type { ShellBridge } from '../../core/shell/ShellBridge';
import { StorageService } from '../../core/storage/StorageService';
import { ContainerModel } from './ContainerModel';
import { chooseScreen } from './chooseScreen';
import { DeepLinkHandler } from './links/DeepLinkHandler';
import { OPEN_LINK, UniversalLinksService } from './links/UniversalLinksService';

addTexts(startTexts);
setUpPopupPage();

const SITE = 'https://a.example';
const HOME = `${SITE}/ta/acme.home?@rtm=1&MobileTicket=T`;
const USER = { webUrl: SITE, mobileToken: 'T', company: { short_name: 'acme' } };

/**
 * These spies outlive a single test. `beforeEach` resets them, or `visits` would also count the
 * navigations of earlier tests.
 */
const retrieveStatus = vi.spyOn(ConnectionStatusService, 'retrieveStatus');
const goOnline = vi.spyOn(OnlineOfflineService, 'goOnline');
const log = vi.spyOn(stackTraceLogger, 'log');
const followLinks = vi.spyOn(DeepLinkHandler, 'init');
/**
 * The mocked shell reads this variable at each check, so a test can replace the function after the
 * shell is set up.
 */
let findRisk: () => Promise<string | undefined>;
let report: (status: ConnectionStatus) => unknown;

beforeEach(async () => {
  retrieveStatus.mockReset().mockResolvedValue('online');
  goOnline.mockReset().mockReturnValue();
  log.mockReset().mockReturnValue();
  followLinks.mockReset();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(ConnectionStatusService, 'statusChange').mockImplementation((callback) => {
    report = callback;
  });
  findRisk = async () => undefined;
  window.shellBridge = {
    splashScreen: { hide: vi.fn() },
    integrity: { findRisk: () => findRisk() },
  } as Partial<ShellBridge> as ShellBridge;
  await StorageService.setAsync('userConfig', USER);
});

afterEach(() => {
  window.shellBridge = undefined;
  localStorage.clear();
});

/** Starts the phone app, and advances the clock past the fixed delays of the start. */
async function start() {
  // Only these two functions are faked, so promises and imports go on as usual while the fixed
  // delays pass at once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const container = new ContainerModel();
  const started = container.start();
  await vi.advanceTimersByTimeAsync(3000);
  vi.useRealTimers();
  await started;
  await settle();
  return container;
}

const settle = () => new Promise((resolve) => setTimeout(resolve, 50));
const screenOf = (container: ContainerModel) => chooseScreen(container.$state.get());
const visits = () => goOnline.mock.calls.flat();
/** Clicks the last button of that name, since the dialog of the previous test may still be closing. */
const press = (name: string) => page.getByRole('button', { name }).last().click();

test('a signed-in user goes home, once', async () => {
  const container = await start();
  await expect.poll(visits).toEqual([HOME]);
  expect(screenOf(container)).toBe('loading');
  expect(window.shellBridge?.splashScreen.hide).toHaveBeenCalled();
});

test('back online: one question, then one navigation', async () => {
  retrieveStatus.mockResolvedValue('offline');
  const container = await start();
  expect(screenOf(container)).toBe('clock');

  retrieveStatus.mockResolvedValue('online');
  // The second report aborts the first question and the third asks anew, so one popup must be
  // left, not two.
  for (const status of ['online', 'offline', 'online'] as const) report(status);
  await expect.poll(listPopups).toEqual(['GO_ONLINE_POPUP']);
  // The status is still `offline` here: until the user agrees, only `isBack` tells that the
  // connection has returned.
  expect(container.$state.get().isBack).toBe(true);
  report('offline');
  await expect.poll(listPopups).toEqual([]);
  expect(container.$state.get().isBack).toBe(false);
  report('online');
  await expect.poll(listPopups).toEqual(['GO_ONLINE_POPUP']);
  expect(visits()).toEqual([]);
  await press('Go online');
  await expect.poll(visits).toEqual([HOME]);
  await settle();
  // `goWhenOnline` keeps `starting` true while it takes over the status `online`, so `update`
  // doesn't leave too. The visit comes from its own call of `leave`, and `isLeaving` bars a second
  // one.
  expect(visits()).toHaveLength(1);

  // If the connection is lost before the company's site has opened, the app returns to its time clock, with
  // which the user can punch offline.
  report('offline');
  expect(screenOf(container)).toBe('clock');
});

test('back online, the way leads to a link that was tapped meanwhile', async () => {
  retrieveStatus.mockResolvedValue('offline');
  await start();
  const address = `${SITE}/ta/acme.login?TargetUrl=todo`;
  vi.spyOn(DeepLinkHandler, 'takeAddress').mockResolvedValueOnce(address);
  retrieveStatus.mockResolvedValue('online');
  report('online');
  await press('Go online');
  await expect.poll(visits).toEqual([address]);
});

test.each([
  ['pending', () => retrieveStatus.mockResolvedValue('pending')],
  ['pending', () => retrieveStatus.mockRejectedValue('The store is locked')],
  ['offline', () => retrieveStatus.mockResolvedValue('offline')],
])('gone again when asked: the clock stands, with the reason "%s"', async (status, fail) => {
  retrieveStatus.mockResolvedValue('offline');
  const container = await start();
  report('online');
  // The status is requested again only after the click, so a failure set here is in time. A
  // rejected request counts as `pending`, like a site that doesn't answer.
  fail();
  await press('Go online');
  await expect.poll(() => container.$state.get()).toMatchObject({ status, starting: false });
  expect(screenOf(container)).toBe('clock');
  expect(visits()).toEqual([]);
});

test('the network is lost while the app starts', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const container = new ContainerModel();
  const started = container.start();
  await vi.advanceTimersByTimeAsync(2000);
  // The status was first retrieved as `online`, but this later report must win. When the start
  // ends a second later, the target is set while the phone is offline, so `update` doesn't leave.
  report('offline');
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  await started;
  expect([screenOf(container), visits()]).toEqual(['clock', []]);
});

test('without a user the pages decide where to go', async () => {
  localStorage.clear();
  const check = vi.spyOn(HealthMonitor, 'check').mockRejectedValue(new Error('No answer'));
  const container = await start();
  expect(screenOf(container)).toBe('regions');

  await container.navigate('sarnix');
  expect(screenOf(container)).toBe('sibling');
  await container.navigate();
  expect(screenOf(container)).toBe('regions');

  const address = 'https://b.example/ta/acme.home?@rtm=1';
  // Without a stored company, `lookAgain` checks the entered site itself. The rejected check turns
  // `online` into `pending`, which without a user leads back to the regions, not to the clock.
  await container.navigate(address);
  expect(container.$state.get().status).toBe('pending');
  expect([screenOf(container), visits()]).toEqual(['regions', []]);
  check.mockResolvedValue({ healthy: true });
  await container.navigate(address);
  expect([screenOf(container), visits()]).toEqual(['loading', [address]]);
});

// Once a link is seen, `prepare` leaves the target undefined, so the model doesn't navigate
// although the phone is online and a user is stored.
test('a link that the app was opened for takes the web view along itself', async () => {
  const url = `${SITE}/ta/in-app/acme/home`;
  vi.spyOn(UniversalLinksService, 'subscribe').mockImplementationOnce((event, handler) => {
    if (event === OPEN_LINK) handler({ event: 'NAVIGATE', url });
    return UniversalLinksService;
  });
  await start();
  expect(visits()).toEqual([]);
});

test('what fails beside the start is reported, and holds up nothing', async () => {
  vi.spyOn(HybridLocaleService, 'updateHybridLocale').mockRejectedValueOnce('No such plug-in');
  vi.spyOn(StorageService, 'setAsync').mockRejectedValueOnce(new Error('The store is full'));
  await start();
  await expect.poll(visits).toEqual([HOME]);
  expect(listPopups()).toEqual([]);
  const reports = log.mock.calls.map(([record]) => record);
  expect(reports.map(({ error }) => error.slice(0, 40)).toSorted()).toEqual([
    'Hybrid-App-Container: No such plug-in --',
    'Hybrid-App-Container: The store is full ',
  ]);
  // The plug-in fails with a plain string, which has no stack of its own, yet its report must name
  // a source file too.
  for (const { stack } of reports) expect(stack).toMatch(/\n.*\w+\.ts/);
});

test.each([
  ['the status', () => retrieveStatus.mockRejectedValueOnce('The store is locked')],
  ['the integrity check', () => vi.fn(findRisk).mockRejectedValueOnce('Not ready')],
])('when %s fails, the start can be tried again', async (_name, fail) => {
  const mock = fail();
  // The first case returns the spy that is already in place. The second returns a new mock that
  // fails once, then calls the former `findRisk`, so the retry gets through.
  if (mock !== retrieveStatus) findRisk = mock as typeof findRisk;
  const container = await start();
  expect([screenOf(container), visits()]).toEqual(['loading', []]);
  await press('Try again');
  await settle();
  await expect.poll(visits).toEqual([HOME]);
  // In the first case the integrity check passes before the retry, and `isSafe` keeps the second
  // `prepare` from calling `init` again.
  expect(followLinks).toHaveBeenCalledOnce();
});

test('on a phone that isn’t safe the start ends, and no link is followed', async () => {
  findRisk = async () => 'rooted';
  const container = await start();
  // On another phone these calls would lead to a visit or a question. Here `integrityRisk` makes
  // `leave` return early and `handleStatus` skip the question, so `GO_ONLINE_POPUP` must be
  // missing.
  await container.navigate(HOME);
  report('offline');
  report('online');
  await expect.poll(listPopups).toEqual(['SERVER_UNAVAILABLE_MODAL', 'DEVICE_ROOT_CHECK_MODAL']);
  expect([screenOf(container), visits()]).toEqual(['loading', []]);
  expect(followLinks).not.toHaveBeenCalled();
});
