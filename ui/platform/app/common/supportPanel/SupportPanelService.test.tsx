/*
 * Drives a fresh SupportPanelServiceClass through page changes, with HTTP faked and the current
 * page held in an observable that stands in for the tracker and the router. A test fills `answers`
 * first, then `start` or `goTo` triggers the request and waits for loading to end, after which the
 * tabs, the configuration and the open panel are checked. Panels, parts, session storage and the
 * user are shared by the tests, so they are reset after each one.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GlobalPanelService } from '../../../components/globalPanel/GlobalPanelService';
import { GlobalMessageService } from '../../../components/messages/GlobalMessageService';
import { ObservableValue } from '../../../core/collections/ObservableValue';
import { fakeService } from '../../../core/http/fakeService';
import { classicHost } from '../../../core/navigation/classicHost';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import { NavigationTransform } from '../../../core/navigation/NavigationTransform';
import { Router } from '../../../core/router/Router';
import { Device } from '../../../core/shell/Device';
import type { PersonalExperienceSettings } from '../../../services/supportPanel/SupportPanelConfigMapper';
import { CurrentPageTracker } from './CurrentPageTracker';
import { SupportPanelServiceClass } from './SupportPanelService';
import { EMPTY_PANEL_CLOSE_DELAY, SUPPORT_PANEL_ID } from './supportPanelConstants';
import { supportPanelParts } from './supportPanelParts';

const LINKS = { search_settings: { search_enabled: true } };
const CHAT = { chat_channel: { thread_id: 't', customer_id: 'c1' } };
const TOPIC = { id: 1, trigger_id: 'news', name: 'News' };

let page: ObservableValue<string>;
/**
 * Keyed by the `url` parameter of the request. A number becomes an error status, a promise keeps
 * the request pending until the test resolves it, and other values are sent as JSON, with `null`
 * for a page that has no entry.
 */
let answers: Record<string, PersonalExperienceSettings | Promise<Response> | number>;
let requests: Request[];
let service: SupportPanelServiceClass;

beforeEach(() => {
  // Only these two timers are faked, so the delay before an empty panel closes can be skipped
  // while requestAnimationFrame still runs for real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(CurrentPageTracker, 'start').mockReturnValue();
  vi.spyOn(CurrentPageTracker, 'getPage').mockImplementation(() => page.value);
  vi.spyOn(CurrentPageTracker, 'subscribe').mockImplementation((on) => page.subscribe(on));
  document.body.innerHTML = '<div id="_app"><div id="_global-panel_portal"></div></div>';
  User.set({ show_personal_experience: true });
  // The mocks read `page` when called, so it may be assigned after them. A new observable for each
  // test also leaves the subscriptions of earlier services behind. The query is not part of the
  // key: this address is answered by `home`.
  page = new ObservableValue('home?tab=1');
  vi.spyOn(Router, 'getFullPath').mockImplementation(() => page.value);
  answers = { home: LINKS };
  requests = fakeService(({ url }) => {
    const answer = answers[new URL(url).searchParams.get('url') ?? ''];
    if (typeof answer === 'number') return new Response('', { status: answer });
    return answer instanceof Promise ? answer : Response.json(answer ?? null);
  });
});
afterEach(() => {
  GlobalPanelService.close(SUPPORT_PANEL_ID);
  // Tests put fake parts into this shared object, and the service calls whichever it finds there,
  // so leftovers would leak into the next test.
  for (const name of Object.keys(supportPanelParts)) {
    delete supportPanelParts[name as keyof typeof supportPanelParts];
  }
  sessionStorage.clear();
  User.set({ show_personal_experience: undefined });
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * A replaced request returns without resetting the flag, so this waits for the newest one. While
 * timers are faked, waitFor also moves their clock on a little with each check.
 */
const settle = () => vi.waitFor(() => expect(service.isConfigLoading.value).toBe(false));

async function start() {
  service = new SupportPanelServiceClass();
  service.init();
  await settle();
}

async function goTo(address: string, help?: (typeof answers)[string]) {
  // Must precede the page change, which sends the request. An empty object counts as help and is
  // stored, while leaving `help` out reuses the answer known for that address.
  if (help) answers[address] = help;
  page.next(address);
  await settle();
}

test('the tabs follow the page, and the active one is among them', async () => {
  await start();
  expect(service.tabs.value).toEqual(['LINKS']);
  expect(service.activeTab.value).toBe('LINKS');

  await goTo('team', { topics: [TOPIC], ...CHAT });
  expect(service.tabs.value).toEqual(['MULTIPLE_EVENT_LIST', 'CHAT']);
  expect(service.activeTab.value).toBe('MULTIPLE_EVENT_LIST');
  // This page has no links, so the requested LINKS tab is not in the list and the service falls
  // back to the first available tab of its default preference.
  service.openPanelWithHelpfulLinksTab();
  expect(service.isPanelOpen).toBe(true);
  expect(service.activeTab.value).toBe('MULTIPLE_EVENT_LIST');
  service.openChat();
  expect(service.activeTab.value).toBe('CHAT');
  // This launch point belongs to no tab, so the active one stays.
  service.handleLaunchPoint('EXTERNAL_LINK');
  expect(service.activeTab.value).toBe('CHAT');
});

test('only the newest page’s answer counts', async () => {
  const late = Promise.withResolvers<Response>();
  await start();
  answers.slow = late.promise;
  page.next('slow');
  await goTo('team', CHAT);
  late.resolve(Response.json({ topics: [TOPIC] }));
  // Gives the late answer time to pass through the service. Without the wait, the checks would
  // succeed before it could have done any harm.
  await new Promise(requestAnimationFrame);
  expect(service.tabs.value).toEqual(['CHAT']);
  expect(service.isConfigLoading.value).toBe(false);
});

test('a page without help closes an open panel, unless one moves on or opens it there', async () => {
  await start();
  service.open();
  await goTo('empty', {});
  // Stops a second short of closing. The slack covers the time that waiting for the next page adds
  // to the fake clock, so that the answer for `home` arrives first and cancels the timer.
  await vi.advanceTimersByTimeAsync(EMPTY_PANEL_CLOSE_DELAY - 1000);
  await goTo('home');
  await vi.advanceTimersByTimeAsync(EMPTY_PANEL_CLOSE_DELAY);
  expect(service.isPanelOpen).toBe(true);

  await goTo('empty');
  await vi.advanceTimersByTimeAsync(EMPTY_PANEL_CLOSE_DELAY);
  expect(service.isPanelOpen).toBe(false);
  // Opening on a page already known to be empty starts no new timer, because only a changed
  // configuration does.
  service.open();
  await vi.advanceTimersByTimeAsync(EMPTY_PANEL_CLOSE_DELAY);
  expect(service.isPanelOpen).toBe(true);
});

test('another panel that has taken the place stays, and this one counts as closed', async () => {
  await start();
  service.open();
  GlobalPanelService.open(<p>Assistant</p>, 'assistant');
  // Set by hand, to show that closing the support panel leaves the page's layout alone while
  // another panel is in its place.
  document.getElementById('_app')?.classList.add('m-shown-expanded-global-panel');
  expect(service.isPanelOpen).toBe(false);
  service.close();
  expect(GlobalPanelService.panelId.value).toBe('assistant');
  expect(document.getElementById('_app')).toHaveClass('m-shown-expanded-global-panel');
  // The shared cleanup closes the support panel only.
  GlobalPanelService.close('assistant');
});

test('an outage changes nothing, in the phone app neither, and is over with another try', async () => {
  const hybrid = vi.spyOn(Device, 'hybrid', 'get').mockReturnValue(true);
  answers = { home: 503 };
  await start();
  expect(service.config.value).toBeUndefined();
  // A failed request still ends the start and the loading, but it leaves the configuration as it
  // was.
  expect(service.failure.value).toBeDefined();
  expect(service.isInitializing.value).toBe(false);
  answers = { home: LINKS };
  await service.updateConfig();
  expect(service.failure.value).toBeUndefined();

  service.open();
  // The failure never reaches the step that compares configurations and starts the closing timer,
  // so the links of the previous page stay in the open panel.
  await goTo('tunnel', 503);
  await vi.advanceTimersByTimeAsync(EMPTY_PANEL_CLOSE_DELAY);
  expect(service.isPanelOpen).toBe(true);
  expect(service.tabs.value).toEqual(['LINKS']);
  hybrid.mockRestore();
});

test('what a new page repeats stays the same record, be it read by now', async () => {
  const other = { id: 2, trigger_id: '', name: 'Other' };
  const role = { role: 'A', profile_name: 'Planner' };
  answers = { home: { topics: [TOPIC], role_optin_data: [role] } };
  await start();
  const first = service.config.value;
  const read = { ...TOPIC, is_viewed: true };
  await goTo('team', { topics: [other, read], role_optin_data: [role] });
  const next = service.config.value;
  expect(next).not.toBe(first);
  expect(next?.roles).toBe(first?.roles);
  // The topic has moved from first to second place and is now read, yet it must be the same
  // object, carrying the new `isViewed`.
  expect(next?.events[1]).toBe(first?.events[0]);
  expect(next?.events).toMatchObject([
    { id: 2, triggerId: 'EMPTY_TRIGGER_ID' },
    { id: 1, isViewed: true },
  ]);
});

test('a chat that is under way goes along, and tells of what was missed', async () => {
  const chat = { setConfig: vi.fn(), handleNotifyMessageSent: vi.fn(), getRunningChat: vi.fn() };
  supportPanelParts.chat = chat;
  answers = { home: { ...CHAT, ...LINKS } };
  await start();
  expect(chat.setConfig).toHaveBeenCalledWith(expect.objectContaining({ threadId: 't' }));
  expect(chat.handleNotifyMessageSent).not.toHaveBeenCalled();

  const running = service.config.value?.supportChat;
  chat.getRunningChat.mockReturnValue(running);
  // The mere presence of an entry under the customer's id counts, so even the text 'false' leads
  // to the notification.
  sessionStorage.setItem('c1', 'false');
  service.open();
  // The answer offers no chat, so the service adds the running one. That leaves the CHAT tab
  // available, and the panel does not count as empty.
  await goTo('empty', {});
  await vi.advanceTimersByTimeAsync(EMPTY_PANEL_CLOSE_DELAY);
  expect(service.isPanelOpen).toBe(true);
  expect(service.tabs.value).toEqual(['CHAT']);
  expect(service.config.value?.supportChat).toBe(running);
  expect(chat.handleNotifyMessageSent).toHaveBeenCalledWith('c1');
});

test('roles take the place of callouts, and go with the message above the page', async () => {
  const callouts = { init: vi.fn() };
  supportPanelParts.callouts = callouts;
  vi.spyOn(GlobalMessageService, 'getGlobalMessageForCurrentPage').mockResolvedValue({
    type: 'USER_ROLE_OPT_IN',
  });
  const dismiss = vi.spyOn(GlobalMessageService, 'handleDismiss').mockImplementation((type) =>
    GlobalMessageService.isMessageVisible.next({
      ...GlobalMessageService.isMessageVisible.value,
      [type]: false,
    }),
  );
  const help = { topics: [TOPIC], callouts: [{ event_id: 1, title: 'New' }] };
  answers = { home: { ...help, role_optin_data: [{ role: 'A' }] } };
  await start();
  expect(callouts.init).toHaveBeenLastCalledWith([]);

  // Makes the reload fail, so the answer cannot be what removes the roles. The message is
  // dismissed all the same, as only a replaced request prevents that, and hiding it empties the
  // roles.
  answers = { home: 500 };
  await service.handleOptIn();
  expect(dismiss).toHaveBeenCalledWith('USER_ROLE_OPT_IN');
  // The service asks for the current message asynchronously before it empties the roles, hence the
  // wait.
  await vi.waitFor(() => expect(service.config.value?.roles).toEqual([]));
  GlobalMessageService.destroy('USER_ROLE_OPT_IN');
  expect(callouts.init).toHaveBeenLastCalledWith([expect.objectContaining({ eventId: 1 })]);
});

test('the page is told in full: address, place in the menu, and the tab of a dashboard', async () => {
  NavigationModel.set({
    ...NavigationTransform.navigation({ employee: [{ url: 'home', search_id: 's-home' }] }),
  });
  page.next('home?who=Zoë&action=CANCEL');
  await start();
  // Reloads the same page with the tab added. The ampersand shows that the value is encoded and
  // does not split into two parameters.
  service.handleDashboardTabChange('hours & pay');
  await settle();
  const queries = requests.map(({ url }) => Object.fromEntries(new URL(url).searchParams));
  expect(queries).toEqual([
    { url: 'home', searchId: 's-home' },
    { url: 'home', searchId: 's-home', sub_module: 'hours & pay' },
  ]);
  // The menu is shared and not covered by the cleanup after each test.
  NavigationModel.set({ employee: [] });
});

test('in a classic page one frame alone draws the panel', async () => {
  const showPanel = vi.spyOn(classicHost, 'showPanel');
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  page.next('/ta/old?@impl=Pay&pageTitle=Pay%20day&x=1');
  await start();
  const [request] = requests;
  expect(Object.fromEntries(new URL(request?.url ?? '').searchParams)).toEqual({
    url: '/ta/old?%40impl=Pay&x=1',
    pageId: 'Pay',
  });
  const ask = (origin = location.origin) =>
    window.dispatchEvent(
      new MessageEvent('message', {
        origin,
        data: { type: 'MSG_HCM_OPEN_SUPPORT_PANEL', launch_point: 'MY_TOPICS' },
      }),
    );
  // This frame has not been marked as the one that renders the panel, so it ignores the message,
  // and the next call hands over to the host.
  ask();
  expect(service.isPanelOpen).toBe(false);
  service.openPanelWithHelpfulLinksTab();
  expect(showPanel).toHaveBeenCalledWith('ONLINE_DOCS');

  // Marks this frame as the panel's. The mark outlasts closing, so from here on a message from the
  // page's own origin opens the panel, and one from elsewhere does not.
  service.handleOpenHcm();
  service.close();
  ask('https://evil.example');
  expect(service.isPanelOpen).toBe(false);
  ask();
  expect(service.isPanelOpen).toBe(true);
});
