/*
 * Checks the topic store, the page callouts and the toast about a new role against a fake HTTP
 * service and a fake toast area. `beforeEach` replaces the two toast methods with ones that keep
 * toasts in a map, and `close` and `act` play the user's part by calling the callbacks that a
 * toast was given. `SupportPanelService.config` and `User` are shared by the tests, so `afterEach`
 * resets them. The service classes are created anew in each test, which keeps their own state
 * apart.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ToastMessages } from '../../../../components/messages/ToastMessages';
import type { ToastMessageRequest } from '../../../../components/messages/toastTypes';
import { fakeService } from '../../../../core/http/fakeService';
import type {
  PageCallout,
  SupportPanelConfig,
  SupportTopic,
} from '../../../../services/supportPanel/supportPanelRecords';
import { SupportPanelService } from '../SupportPanelService';
import { supportPanelParts } from '../supportPanelParts';
import { OnPageCalloutServiceClass } from './OnPageCalloutService';
import { PersonalExperienceEventsServiceClass } from './PersonalExperienceEventsService';
import { RoleChangeToastServiceClass } from './RoleChangeToastService';

const topic = (id: string | number, more: Partial<SupportTopic> = {}): SupportTopic => ({
  id,
  triggerId: 'news',
  ...more,
});
const toConfig = (events: SupportTopic[], more: Partial<SupportPanelConfig> = {}) => ({
  events,
  roles: [],
  ...more,
});

let requests: Request[];
/**
 * Read when a request is answered, so a test can make the service fail halfway through.
 */
let isFailing: boolean;
/** The toasts on the screen, by id. */
let toasts: Map<number, ToastMessageRequest>;

beforeEach(() => {
  isFailing = false;
  requests = fakeService(() => new Response('{}', { status: isFailing ? 500 : 200 }));
  toasts = new Map();
  // Ids start at 1 in each test, so tests can name a toast by its place in the order of creation.
  let lastId = 0;
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(ToastMessages, 'addToastMessage').mockImplementation(async (toast) => {
    lastId += 1;
    toasts.set(lastId, toast);
    return lastId;
  });
  // Removal by the code takes the same path as closing by the user, so `onRemove` runs in both
  // cases.
  vi.spyOn(ToastMessages, 'removeToastMessageById').mockImplementation(async (id) => close(id));
  SupportPanelService.config.next(undefined);
});
afterEach(() => {
  SupportPanelService.config.next(undefined);
  User.set({ announcements: undefined });
  delete supportPanelParts.topics;
  vi.restoreAllMocks();
});

/**
 * The toast leaves the map before `onRemove` runs. If that callback removes the toast again,
 * nothing is found, and `onRemove` runs just once.
 */
function close(id: number) {
  const toast = toasts.get(id);
  toasts.delete(id);
  toast?.onRemove?.();
}

/**
 * Follows a toast's button: the action runs while the toast is still listed, and `onRemove` comes
 * after it.
 */
function act(id: number) {
  const toast = toasts.get(id);
  if (toast) toast.onAction?.({ actionId: '', payload: toast });
  close(id);
}

/** The sent requests: the last part of each address, and the body. */
const readSent = async () => {
  const sent = requests.map(async (request) => [
    request.url.split('/').at(-1),
    JSON.parse((await request.text()) || '{}'),
  ]);
  // `map` has already begun reading each request when the list is emptied, so none is lost, and
  // the next call returns just the requests sent since.
  requests.length = 0;
  return Promise.all(sent);
};

test('each page adds its topics; what was hidden stays hidden, and what was read is read', async () => {
  const store = new PersonalExperienceEventsServiceClass();
  SupportPanelService.config.next(toConfig([topic(1), topic(2, { isViewed: true })]));
  store.init();
  // Topic 2 is listed although it has been viewed; topic 1 is the one that keeps `isAllEventsSeen`
  // false.
  expect(store.shownEvents.value).toEqual([1, 2]);
  expect(store.isAllEventsSeen.value).toBe(false);

  // The id "1" counts as 1, since some sources send ids as texts.
  store.addSeenEvent(topic('1'));
  expect(store.isAllEventsSeen.value).toBe(true);
  await store.addShowEvent(topic(2), true);
  expect(await readSent()).toEqual([
    ['view?is_close=false', { triggers: [{ event_id: '1', trigger_id: 'news' }] }],
    ['view', { triggers: [{ event_id: 2, trigger_id: 'news' }], show_again: true }],
  ]);

  // The text '2' matches the hidden 2, so that topic stays away. Topic 1 remains from the page
  // before, and the unread 3 makes `isAllEventsSeen` false again.
  SupportPanelService.config.next(toConfig([topic('2'), topic(3)]));
  expect(store.shownEvents.value).toEqual([1, 3]);
  expect(store.isAllEventsSeen.value).toBe(false);
  // An offered role counts as unseen even on a page without topics. Once the role is gone too, the
  // value is true, although topic 3 was never read.
  SupportPanelService.config.next(toConfig([], { roles: [{ id: 1 }] }));
  expect(store.isAllEventsSeen.value).toBe(false);
  SupportPanelService.config.next(toConfig([]));
  expect(store.isAllEventsSeen.value).toBe(true);
});

test('a topic that the service couldn’t hide is listed again', async () => {
  const store = new PersonalExperienceEventsServiceClass();
  SupportPanelService.config.next(toConfig([topic(1)]));
  store.init();
  isFailing = true;
  // Not awaited yet, so that the next line sees the list before the service has answered: the
  // topic goes at once and returns on failure.
  const hiding = store.addShowEvent(topic(1), true);
  expect(store.shownEvents.value).toEqual([]);
  await expect(hiding).rejects.toBeTruthy();
  expect(store.shownEvents.value).toEqual([1]);
});

const callout = (eventId: string | number, more: Partial<PageCallout> = {}): PageCallout => ({
  eventId,
  triggerId: 'release',
  title: `Callout ${eventId}`,
  urlTitle: 'Read',
  ...more,
});
/**
 * A timer fires after the promise callbacks that are already queued, which gives removals that
 * wait for a toast's id time to finish.
 */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve, 1));

test('a page’s callouts take the place of the last one’s, also with the same trigger', async () => {
  const service = new OnPageCalloutServiceClass();
  service.init([callout(1), callout(2)]);
  expect([...toasts.keys()]).toEqual([1, 2]);
  service.init([callout('2'), callout(3)]);
  // The first callout is needed again before its toast has been removed, and gets a new toast.
  service.init([callout(1), callout(3)]);
  await nextTurn();
  // Toast 3 belongs to callout 3, which both later pages have in common. Toast 4 is the second one
  // for callout 1; toasts 1 and 2 are gone.
  expect([...toasts.keys()]).toEqual([3, 4]);
  toasts.get(3)?.onView?.();
  service.init([]);
  await nextTurn();
  expect(toasts.size).toBe(0);
  // Callout 3 was in view, but a toast that goes because the page has changed isn't reported.
  expect(requests).toEqual([]);
});

test('closing one callout reports all that have been in view; following one reports it, or opens its topic', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(SupportPanelService, 'openPanelWithMyTopicsTab').mockReturnValue();
  const store = new PersonalExperienceEventsServiceClass();
  supportPanelParts.topics = store;
  const service = new OnPageCalloutServiceClass();
  service.init([
    callout(1),
    callout(2),
    callout(3, { url: 'https://help.example/3' }),
    callout(4, { urlType: 'MY_TOPICS' }),
  ]);
  // Callouts without a link have no button.
  const hasAction = ({ params }: ToastMessageRequest) =>
    Boolean(params?.getter({ onCloseMessage: () => {} }).action);
  expect([...toasts.values()].map(hasAction)).toEqual([false, false, true, true]);
  for (const id of [1, 2]) toasts.get(id)?.onView?.();
  close(1);
  close(2);
  act(3);
  act(4);
  const report = (...ids: number[]) => [
    'view?is_close=true',
    { triggers: ids.map((id) => ({ event_id: id, trigger_id: 'release' })) },
  ];
  // Closing callout 1 reports 1 and 2 together, so closing 2 sends nothing more. Callout 3 is
  // reported although it was never in view, and 4 opens its topic without a request.
  expect(await readSent()).toEqual([report(1, 2), report(3)]);
  expect(open.mock.calls[0]?.[0]).toBe('https://help.example/3');
  expect(store.activeEventId.value).toEqual({ triggerId: 'release', id: 4 });
});

test('a callout goes once its topic has been read', async () => {
  const callouts = [callout(1), callout(2)];
  SupportPanelService.config.next(toConfig([topic(1)], { callout_content: callouts }));
  new PersonalExperienceEventsServiceClass().addSeenEvent(topic('1'));
  // The callout's trigger is "release" and the topic's is "news", so the event's id alone decides,
  // again with '1' equal to 1.
  expect(SupportPanelService.config.value?.callout_content).toEqual([callouts[1]]);
});

test.each([
  { how: 'closed at once', steps: (id: number) => close(id), declined: 0 },
  {
    how: 'closed after it was in view',
    steps(id: number) {
      toasts.get(id)?.onView?.();
      close(id);
    },
    declined: 1,
  },
  { how: 'followed', steps: act, declined: 1 },
])('the note of a new role, $how, declines the role $declined times', async (row) => {
  vi.spyOn(SupportPanelService, 'openPanelWithMyTopicsTab').mockReturnValue();
  User.set({ announcements: [{ type: 'TOAST', toast_type: 'ROLE_CHANGE' }] });
  const service = new RoleChangeToastServiceClass();
  service.init();
  // A second `init` must not add a second toast.
  service.init();
  expect(toasts.size).toBe(1);
  row.steps(1);
  expect(requests.filter(({ url }) => url.includes('action=CANCEL'))).toHaveLength(row.declined);
});

test('the note of a new role goes without a word when one comes to the roles by oneself', async () => {
  User.set({ announcements: [{ type: 'TOAST', toast_type: 'ROLE_CHANGE' }] });
  const service = new RoleChangeToastServiceClass();
  service.init();
  toasts.get(1)?.onView?.();
  // Unlike closing by the user after a view, `close` sends no request that declines the role.
  await service.close();
  expect([toasts.size, requests.length]).toEqual([0, 0]);
});
