/*
 * Checks what the client tells the website around it: how an address is prepared, which menu entry
 * it is matched to, and what is posted to the parent window. `postMessage` and `openPage` are
 * replaced, so the tests read recorded calls and nothing is sent or opened. `portalAddress`,
 * `embeddingPortal`, `Device` and `User` are shared objects that the tests change in place, and
 * the hooks around the tests set and restore them.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { fakeService } from '../../http/fakeService';
import { Device } from '../../shell/Device';
import { openPage } from '../openPage';
import { embeddingPortal } from './embeddingPortal';
import { MenuIdMapService } from './MenuIdMapService';
import { checkAndAppendTabs, portalAddress, removeParam } from './portalAddress';
import { ZynPortalMessenger } from './ZynPortalMessenger';

vi.mock('../openPage', () => ({ openPage: vi.fn() }));

/**
 * Copies of the values from before the tests, which `afterEach` puts back.
 */
const { origin } = portalAddress;
const { takeAddress } = embeddingPortal;
const { zynMobileApp, brisamoApp } = Device;
let postMessage: MockInstance;
/**
 * Taken without the hash, so restoring this address also removes the hash that the to-do test
 * sets.
 */
const page = `${location.pathname}${location.search}`;

beforeEach(() => {
  postMessage = vi.spyOn(window.parent, 'postMessage').mockReturnValue();
  vi.mocked(openPage).mockClear();
  portalAddress.origin = 'https://portal.example';
  // Forgets the menu of the test before. A menu that is already loaded isn't requested again, so
  // the next test would otherwise see old entries.
  MenuIdMapService.set({ menuIdMap: undefined });
  User.set({ company: { id: 7 } });
});

afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(portalAddress, { origin });
  Object.assign(embeddingPortal, { takeAddress });
  Object.assign(Device, { zynMobileApp, brisamoApp });
  User.set({ company: undefined, hcm_oauth_config: undefined });
  history.replaceState(null, '', page);
});

/**
 * Answers requests with a small menu and returns the list of requests made. `my/time/off` stands
 * under both the employee and the manager menu, and `top/pay/slips` lies two levels below `top`,
 * so lookups show which entry wins.
 */
function serveMenu() {
  const link = (route: string) => `/ta/acme.home#${route}`;
  return fakeService(() =>
    Response.json({
      employee: [
        { url: link('my/time'), children: [{ url: link('my/time/off') }] },
        {
          url: link('top'),
          location: 'Top Level',
          children: [{ url: link('top/pay'), children: [{ url: link('top/pay/slips') }] }],
        },
      ],
      // A single invalid entry must not break the rest of the menu.
      manager: [
        null,
        { label: 'Nowhere' },
        { url: link('team'), children: [{ url: link('my/time/off') }] },
      ],
    }),
  );
}

/** The messages that the client has sent to the website that embeds it. */
const messages = () => postMessage.mock.calls.map(([message]) => message);

// In the last case the query is empty once "navlink" is gone, so "showtabs" is joined with "?" and
// not "&". In the first, the "navlink" behind the "#" belongs to the fragment and stays.
test.each([
  ['/a?navlink=x&a=1#home?navlink=2', '/a?a=1&showtabs=true#home?navlink=2'],
  ['/a', '/a?showtabs=true'],
  ['/a?InFrameset=1&b=2', '/a?InFrameset=1&showtabs=true&b=2'],
  ['/a?showtabs=true&navlink=x#b#c', '/a?showtabs=true#b#c'],
  ['/a?navlink=x', '/a?showtabs=true'],
])('the portal gets "%s" as "%s"', (address, expected) => {
  expect(checkAndAppendTabs(address)).toBe(expected);
});

test('a parameter is removed from the query alone', () => {
  // Names are compared as a whole: `xx` survives the removal of `x`.
  expect(removeParam('x', '/a?x=1&xx=2')).toBe('/a?xx=2');
  expect(removeParam('x', '/a#b?x=1')).toBeUndefined();
});

test('each address belongs to an entry of the portal’s menu', async () => {
  const requests = serveMenu();
  await MenuIdMapService.populateMenuIdMap();
  await MenuIdMapService.populateMenuIdMap();
  // Two calls lead to one request, as the second finds the menu loaded.
  expect(requests.map(({ url }) => url.replace(location.origin, ''))).toEqual([
    '/ta/rest/v2/companies/7/employees/me/navigation-menu?app_id=Brolt',
  ]);
  // `my/time/new` has no entry and falls back to `my/time`, while `top/pay/slips` gets the id of
  // `top/pay`. `my/time/off` is listed twice and goes to the manager's `team`. Unknown addresses
  // give an empty id, even `toString`, a name that plain objects inherit.
  const ids = ['/ta#my/time/new?x=1', 'top', 'top/pay/slips', 'my/time/off', 'other', '#toString'];
  expect(ids.map((address) => MenuIdMapService.getId(address))).toEqual([
    'mytime',
    'top',
    'toppay',
    'team',
    '',
    '',
  ]);
});

test('navigation and routes are told with the entry that they belong to', async () => {
  serveMenu();
  await ZynPortalMessenger.fireNavigationEvent('/ta/acme.home#my/time');
  // The given parameters replace the query in the route, so `old=1` is gone from the posted
  // address, and "A&B" is encoded to keep its "&" from starting another parameter.
  await ZynPortalMessenger.fireRouteChangeEvent('my/time/off?old=1', { name: 'A&B' });
  expect(postMessage.mock.calls).toEqual([
    [
      {
        action: 'navigation',
        type: 'portal',
        configuration: {
          serviceName: 'qwk',
          id: 'mytime',
          url: '/ta/acme.home?showtabs=true#my/time',
        },
      },
      'https://portal.example',
    ],
    [
      {
        action: 'state',
        type: 'update',
        configuration: {
          serviceName: 'qwk',
          menuId: 'team',
          url: `${page}#my/time/off?name=A%26B`,
        },
      },
      'https://portal.example',
    ],
  ]);
});

test('nothing is sent while the portal’s menu can not be loaded', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The client itself doesn't need the embedding website's menu, so this 401 doesn't end the session.
  fakeService(() => Response.json({}, { status: 401 }));
  await ZynPortalMessenger.fireRouteChangeEvent('a');
  expect(postMessage).not.toHaveBeenCalled();
  // A failed load isn't final: the next event requests the menu again and is sent once that
  // succeeds.
  serveMenu();
  await ZynPortalMessenger.fireRouteChangeEvent('team');
  expect(messages()).toMatchObject([{ configuration: { menuId: 'team' } }]);
});

test('in the portal’s app single sign-on decides who opens pages and files', async () => {
  // Replaces `embeddingPortal.takeAddress`, which until then declines each address.
  ZynPortalMessenger.start();
  expect(embeddingPortal.takeAddress('/file')).toBe(false);
  Object.assign(Device, { zynMobileApp: true });
  User.set({ hcm_oauth_config: { oauth_sso_enabled: true } });
  await ZynPortalMessenger.fireNavigationEvent('/a');
  // An address with this scheme never reaches `openPage`, so the expected calls hold the first
  // address alone.
  await ZynPortalMessenger.fireNavigationEvent('javascript:alert(1)');
  expect(vi.mocked(openPage).mock.calls).toEqual([['/a?showtabs=true']]);
  expect(embeddingPortal.takeAddress('/file')).toBe(false);

  // Without single sign-on the portal's app opens the file: the address is posted as a new tab,
  // and `true` tells the caller that it has been taken.
  User.set({ hcm_oauth_config: { oauth_sso_enabled: false } });
  expect(embeddingPortal.takeAddress('/file')).toBe(true);
  expect(messages()).toMatchObject([{ type: 'new_tab', configuration: { url: '/file' } }]);
  // With no origin to post to, the address is declined and stays with the caller.
  portalAddress.origin = '';
  expect(embeddingPortal.takeAddress('/file')).toBe(false);
});

test('a finished to-do item is named by the caller, an older page or the address', () => {
  sessionStorage.setItem('todoExternalId', 'stored');
  // `ID` and `id` both match, as case is ignored, and the last one wins: "from%20hash" is decoded
  // to "from hash".
  history.replaceState(null, '', '#todo?ID=old&x=1&id=from%20hash');
  // The stored id serves one event. The second call no longer finds it and reads the hash; in the
  // third, the caller's id goes before the hash.
  ZynPortalMessenger.fireTodoEventToZyn();
  ZynPortalMessenger.fireTodoEventToZyn();
  ZynPortalMessenger.fireTodoEventToZyn('given');
  expect(messages().map(({ configuration }) => configuration.data)).toEqual([
    'stored',
    'from hash',
    'given',
  ]);
});
