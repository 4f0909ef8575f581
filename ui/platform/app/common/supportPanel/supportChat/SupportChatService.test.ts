/*
 * Checks when the chat service notifies the user, and what it carries over to another page or
 * thread. The service runs against a fake desk, while toasts and the panel's open state are
 * mocked. The tests write as the support through the desk, then count toasts and read the session
 * storage. That storage is emptied before each test but kept between services within one, which is
 * how a reload is simulated.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, describe, expect, type MockInstance, test, vi } from 'vitest';
import { ToastMessages } from '../../../../components/messages/ToastMessages';
import { SupportPanelService } from '../SupportPanelService';
import { ChatMemory } from './ChatMemory';
import { FakeDesk } from './fakeDesk';
import { SupportChatNotifierClass } from './notifier/SupportChatNotifier';
import { openSupportChatClient } from './openSupportChatClient';
import { SupportChatService } from './SupportChatService';

const CHANNEL = { threadId: 'thread', customerId: 'customer', channelId: 'help' };
let desk: FakeDesk;
let isPanelOpen: MockInstance<() => boolean>;
let toasts: ReturnType<typeof vi.fn>;

beforeEach(() => {
  sessionStorage.clear();
  desk = new FakeDesk(4);
  vi.stubGlobal('fakeDesk', desk);
  // The library that is named here is already a global, stubbed above, so no real script has to be
  // fetched.
  vi.stubGlobal('siteSettings', {
    supportChat: { address: 'data:text/javascript,', library: 'fakeDesk' },
  });
  toasts = vi.spyOn(ToastMessages, 'addToastMessage').mockResolvedValue(1) as typeof toasts;
  vi.spyOn(ToastMessages, 'removeToastMessageById').mockResolvedValue();
  isPanelOpen = vi.spyOn(SupportPanelService, 'isPanelOpen', 'get').mockReturnValue(true);
  vi.spyOn(console, 'warn').mockReturnValue();
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Simulates a newly loaded page: the chat service starts again, but the session storage stays. */
async function openPage(channel = CHANNEL) {
  const service = new SupportChatService(new ChatMemory());
  // While no chat is rendered or running, new settings alone load nothing, hence the explicit
  // `load` in the next step.
  service.setConfig(channel);
  await service.load();
  toasts.mockClear();
  return service;
}

const isMissed = () => sessionStorage.getItem('customer') === 'false';

describe('a note tells', () => {
  test.each([
    ['of an answer while no chat is in sight', () => desk.write('Answer'), 1],
    [
      'once of several that came in an outage',
      () => {
        // Both answers arrive in one merge when the thread is recovered. The service compares only
        // the newest outbound message with the known one, so two answers make one note.
        desk.breakOff();
        desk.write('One');
        desk.write('Two');
        desk.reconnect();
      },
      1,
    ],
    ['not of what only happens', () => desk.happen({ type: 'QUEUE_CHANGED' }), 0],
    ['not of what the user knows', () => desk.reconnect(), 0],
  ])('%s', async (_, happen, count) => {
    const service = await openPage();
    // Mounts a chat and unmounts it at once. The number of views is back at 0, so an answer counts
    // as missed.
    service.show()();
    await service.sendTextMessage('Hello');
    happen();
    const { $state } = service.$conversation.get() ?? {};
    // Reconnecting loads the messages again asynchronously. Without this wait, the two cases that
    // reconnect would be counted too early.
    await vi.waitFor(() => expect($state?.get().isLoading).toBe(false));
    expect(toasts).toHaveBeenCalledTimes(count);
    expect(isMissed()).toBe(count > 0);
  });

  test('not of what one sees, nor of one’s own words', async () => {
    const service = await openPage();
    const leave = service.show();
    desk.write('Answer');
    await service.sendTextMessage('Thanks');
    leave();
    // The answer was recorded as known while the chat was in sight, so finding it again after
    // `leave` adds no note.
    desk.reconnect();
    await vi.waitFor(() => expect(service.$conversation.get()?.$state.get().isLoading).toBe(false));
    expect(toasts).not.toHaveBeenCalled();
    expect(isMissed()).toBe(false);

    service.show();
    // A message is missed if the panel is closing, although the panel still renders its chat.
    isPanelOpen.mockReturnValue(false);
    desk.write('One more thing');
    expect(toasts).toHaveBeenCalledOnce();
  });
});

test('a chat in which the user has written goes on after a reload, on any page', async () => {
  const service = await openPage();
  expect(new ChatMemory().get('runningChat')).toBeUndefined();
  service.show();
  await service.sendTextMessage('Hello');
  service.setDraft('Half a sen');
  // Stands for leaving the page: the first conversation ignores the answer that follows, so only
  // the next service can report it.
  service.$conversation.get()?.end();
  desk.write('Answer');

  const next = new SupportChatService(new ChatMemory());
  expect(new ChatMemory().get('runningChat')).toEqual(CHANNEL);
  // Nothing is rendered yet. The chat loads only because the stored `runningChat` has the same
  // thread id.
  next.setConfig(CHANNEL);
  await vi.waitFor(() => expect(isMissed()).toBe(true));
  expect(toasts).toHaveBeenCalledOnce();
  expect(next.draft).toBe('Half a sen');
  next.show();
  expect(isMissed()).toBe(false);

  // A change of account drops the running chat, so that it doesn't go on for another user.
  User.set({ account_id: 7 });
  expect(new ChatMemory().get('runningChat')).toBeUndefined();
  User.set({ account_id: null });
});

test('notes follow the user to another thread', async () => {
  const service = await openPage();
  service.show()();
  const first = service.$conversation.get();
  // The client exists already, so the new thread is loaded at once, although no chat is rendered.
  service.setConfig({ ...CHANNEL, threadId: 'other', customerId: 'customer' });
  expect(service.$conversation.get()).not.toBe(first);
  await vi.waitFor(() => expect(service.$conversation.get()?.$state.get().isRecovered).toBe(true));
  desk.write('Answer');
  expect(toasts).toHaveBeenCalledOnce();
  // The first conversation has ended and ignores changes, so it stays at the three messages that
  // it had loaded.
  expect(first?.$state.get().messages.size).toBe(3);
});

test('a page that isn’t asked for a chat leaves the service alone', () => {
  const createClient = vi.spyOn(desk, 'createClient');
  new SupportChatService(new ChatMemory()).setConfig(CHANNEL);
  expect(createClient).not.toHaveBeenCalled();
});

test('a script that was something else is loaded again at the next try', async () => {
  // The script copies `nextDesk`, which is undefined during the first attempt. The second attempt
  // can only succeed if the script runs again.
  const address = 'data:text/javascript,globalThis.lateDesk=globalThis.nextDesk';
  vi.stubGlobal('siteSettings', { supportChat: { address, library: 'lateDesk' } });
  await expect(openSupportChatClient(CHANNEL)).rejects.toThrow('lateDesk');
  vi.stubGlobal('nextDesk', desk);
  await expect(openSupportChatClient(CHANNEL)).resolves.toHaveProperty('connect');
});

test('the newest note takes the place of the last', async () => {
  const notifier = new SupportChatNotifierClass();
  const remove = vi.mocked(ToastMessages.removeToastMessageById);
  // Each row holds the total calls so far. The second missed message adds a toast and removes the
  // first one, and the seen message removes the second without adding another.
  for (const [isSeen, added, removed] of [
    [false, 1, 0],
    [false, 2, 1],
    [true, 2, 2],
  ] as const) {
    notifier.note('customer', isSeen);
    expect(toasts).toHaveBeenCalledTimes(added);
    await vi.waitFor(() => expect(remove).toHaveBeenCalledTimes(removed));
  }
});
