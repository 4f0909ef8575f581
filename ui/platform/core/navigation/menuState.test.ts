/*
 * Checks how the menu is loaded together with the user's saved tab and pin, what happens when one
 * of these requests fails, and when a page shows tabs or breadcrumbs. The services under test are
 * shared objects that keep their state between tests, so each test relies on the cleanup after the
 * one before it. Events of the menu's state are collected in `publish`, and a fake service answers
 * the requests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../http/fakeService';
import { messagePort } from '../http/messagePort';
import { MENU_STATE_EVENTS, MenuStateService } from './MenuStateService';
import { NavigationModel } from './NavigationModel';
import { NavigationService } from './NavigationService';
import { NavigationTabsService } from './NavigationTabsService';
import { NavigationTransform } from './NavigationTransform';
import { portalAddress } from './portal/portalAddress';

const publish = vi.fn();
const { hostMarker } = portalAddress;

// These subscriptions are made once and last for all tests, so `publish` is cleared after each
// test instead of being subscribed again.
for (const event of Object.values(MENU_STATE_EVENTS)) {
  MenuStateService.subscribe(event, (isOn) => publish(event, isOn));
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  publish.mockClear();
  Object.assign(MenuStateService, { isMenuPinned: false, isMenuOpened: false });
  // The tabs test overwrites the marker on the shared object, so the value read at the start is
  // put back.
  Object.assign(portalAddress, { hostMarker });
  NavigationModel.set(NavigationTransform.navigation({}));
});

function serveMenu(answers: Record<string, unknown>) {
  return fakeService(({ method, url }) => {
    // A PUT gets `put`, the menu's own address gets `menu`, and any other request gets `tab`. A
    // ready `Response` is passed on as it is, which lets a test choose the status.
    const answer = answers[method === 'PUT' ? 'put' : url.endsWith('/navigation') ? 'menu' : 'tab'];
    return answer instanceof Response ? answer : Response.json(answer);
  });
}

test.each([
  [
    1280,
    [
      ['MENU_PIN_STATE_CHANGE', true],
      ['MENU_OPEN_STATE_CHANGE', true],
    ],
  ],
  [1024, [['MENU_PIN_STATE_CHANGE', false]]],
])('the saved pin in a window of %i px', async (innerWidth, events) => {
  vi.stubGlobal('innerWidth', innerWidth);
  const menu = { employee: [{ url: 'a' }], manager: [{ url: 'b' }] };
  const requests = serveMenu({ menu, tab: { selected: 2, pinned: true }, put: {} });
  await NavigationService.loadNavigation();
  // The saved tab 2 is the manager's, and it wins although the employee tab has entries too.
  expect(NavigationModel.selected).toBe('manager');
  expect(publish.mock.calls).toEqual(events);
  // The third request carries the pin as true at 1024 px as well, where the published state is
  // false, so a narrow window doesn't overwrite the user's choice.
  expect(await requests[2]?.json()).toEqual({ pinned: true });
});

test('a menu that does not load leaves the old one', async () => {
  serveMenu({ menu: { employee: [{ url: 'a' }] }, tab: {} });
  await NavigationService.loadNavigation();
  // An empty answer, a menu without tabs and a reply without a body all count as failures.
  for (const menu of [null, {}, new Response(null, { status: 204 })]) {
    serveMenu({ menu, tab: {} });
    await expect(NavigationService.loadNavigation()).rejects.toThrow('could not be loaded');
  }
  serveMenu({ menu: new Response('', { status: 401 }), tab: {} });
  await expect(NavigationService.loadNavigation({ isBackground: true })).rejects.toBeTruthy();
  // The entry from the first load is still found after four failed ones.
  expect(NavigationModel.getNavItems('a')).toHaveLength(1);
});

test.each([401, 422, 503, 204])('a saved tab that answers %i holds up no menu', async (status) => {
  const show = vi.spyOn(messagePort, 'error');
  serveMenu({ menu: { manager: [{ url: 'b' }] }, tab: new Response(null, { status }) });
  await NavigationService.loadNavigation();
  expect(NavigationModel.selected).toBe('manager');
  expect([show.mock.calls, publish.mock.calls]).toEqual([[], []]);
});

test('a choice that can not be kept disturbs nobody', async () => {
  const show = vi.spyOn(messagePort, 'error');
  const warn = vi.spyOn(messagePort, 'warning');
  for (const status of [422, 503]) {
    // Each pass needs a new `Response`, because a body can be read only once.
    serveMenu({ put: Response.json({}, { status }) });
    await NavigationTabsService.rememberTab(2);
  }
  // Each of the two failures is logged once, and `rememberTab` still resolves.
  expect(console.error).toHaveBeenCalledTimes(2);
  expect([show, warn].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});

test('tabs in the portal, breadcrumbs elsewhere, and tabs for all to-do pages', () => {
  const pages = [{ url: 'a' }, { url: 'a', hide_nav_bar: true }, { url: 'todo/list' }];
  // Each pair holds tabs first, then breadcrumbs. It is a function so that the pages are judged
  // again after the marker changes.
  const look = () =>
    pages.map((page) => [
      NavigationTabsService.isShowTabs(page),
      NavigationTabsService.isShowBreadcrumbs(page),
    ]);
  expect(look()).toEqual([
    [false, true],
    [false, false],
    [true, false],
  ]);
  portalAddress.hostMarker = location.host;
  expect(look()).toEqual([
    [true, false],
    [false, false],
    [true, false],
  ]);
});
