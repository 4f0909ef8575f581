/*
 * Tests the support chat in a real browser, from the container down to a fake desk that stands in
 * for the chat service. Before each test a new desk, found through a global name, and a new
 * service are set up. The tests act on the page or write on the desk, then check what is shown and
 * what the desk has received. A test that needs another desk has to put it in place before it
 * calls `open`.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { ChatMemory } from './ChatMemory';
import { FakeDesk } from './fakeDesk';
import { MessageItem } from './MessageItem';
import type { SupportMessage } from './SupportChatClient';
import { SupportChatContainer } from './SupportChatContainer';
import { SupportChatService } from './SupportChatService';

setUpPopupPage();

/**
 * The toggle turns on the refreshed look. A company without it gets the earlier one.
 */
const NEW_LOOK = { id: 1, toggles: ['DOZURURERURER_VISUAL_REFRESH'] };
let desk: FakeDesk;
let service: SupportChatService;

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
  desk = new FakeDesk(40);
  vi.stubGlobal('fakeDesk', desk);
  // `library` has to be the name under which the desk was made global above. The address is a data
  // URL, so loading the script needs no network.
  vi.stubGlobal('siteSettings', {
    supportChat: { address: 'data:text/javascript,', library: 'fakeDesk' },
  });
  User.set({ company: NEW_LOOK });
  // Cleared before the service is created, so that nothing an earlier test has stored there can
  // get into this one.
  sessionStorage.clear();
  service = new SupportChatService(new ChatMemory());
  service.setConfig({ threadId: 'thread', customerId: 'customer' });
});

afterEach(() => {
  vi.unstubAllGlobals();
  User.set({ company: undefined });
});

/** Renders the chat in the height of a small panel. */
const open = () =>
  render(
    <div style={{ position: 'relative', width: 400, height: 400 }}>
      <SupportChatContainer service={service} />
    </div>,
  );

const getArea = () => document.querySelector('.c-support-chat-view__content') as HTMLElement;
/**
 * Allows a difference below 2 pixels, because `scrollTop` can be a fraction while the two heights
 * are rounded: 1000 - 599.5 - 400 leaves 0.5 at the very end.
 */
const isAtEnd = () => {
  const { scrollHeight, scrollTop, clientHeight } = getArea();
  return scrollHeight - scrollTop - clientHeight < 2;
};
/**
 * Gives the distance from the top of the window. The text has to match exactly, as "old 4" would
 * otherwise find "old 40" too.
 */
const getPlace = (text: string) =>
  page.getByText(text, { exact: true }).element().getBoundingClientRect().top;

describe('whoever reads', () => {
  test('at the end goes along, and further up stays where they are', async () => {
    await open();
    await expect.element(page.getByText('old 40')).toBeVisible();
    // The desk gives three entries at a time, so 3, 6 and 9 are loaded when the rounds begin. The
    // first round starts with "old 38" to "old 40" and waits for "old 37", the last one waits for
    // "old 31". After the loop twelve are loaded, down to "old 29".
    for (let loaded = 3; loaded < 12; loaded += 3) {
      const { messages } = service.$conversation.get()?.$state.get() ?? {};
      expect(messages?.size).toBe(loaded);
      const before = getPlace('old 40');
      await service.$conversation.get()?.loadMoreMessages();
      await vi.waitFor(() =>
        expect(page.getByText(`old ${40 - loaded}`, { exact: true }).query()).not.toBeNull(),
      );
      // Not compared in the first round, as three messages may not fill the area yet, and without
      // anything to scroll their place can't be held.
      if (loaded > 3) expect(getPlace('old 40')).toBeCloseTo(before, 0);
    }
    desk.write('new 1');
    await expect.element(page.getByText('new 1')).toBeVisible();
    await vi.waitFor(() => expect(isAtEnd()).toBe(true));

    // Setting `scrollTop` alone causes no wheel event, so one is sent first to imitate a user who
    // scrolls away from the end.
    getArea().dispatchEvent(new WheelEvent('wheel'));
    getArea().scrollTop = 150;
    await vi.waitFor(() => expect(isAtEnd()).toBe(false));
    // Lets the scrolling settle before the place is measured. Otherwise a late movement could look
    // like an effect of the new message.
    await new Promise((resolve) => setTimeout(resolve, 200));
    const before = getPlace('old 36');
    desk.write('new 2');
    await vi.waitFor(() => expect(page.getByText('new 2').query()).not.toBeNull());
    expect(getPlace('old 36')).toBeCloseTo(before, 0);
    await page.getByRole('button', { name: 'Show earlier messages' }).click({ force: true });
    // The button loads the next three, "old 28" to "old 26".
    await vi.waitFor(() => expect(page.getByText('old 26').query()).not.toBeNull());
  });
});

// The field is labelled differently in the two looks; the earlier one names the agent.
describe.each([
  ['today’s', NEW_LOOK, 'Write a message'],
  ['the earlier', { id: 1 }, 'Write to Tom'],
])('in %s look', (_, company, label) => {
  test('half a sentence waits, and what is sent stands at the end', async () => {
    User.set({ company });
    const screen = await open();
    await page.getByRole('textbox', { name: label }).fill('Half a sen');
    // The chat is closed and opened with the same service, so the draft has to survive outside the
    // components.
    await screen.unmount();
    await open();
    const field = page.getByRole('textbox', { name: label });
    await expect.element(field).toHaveValue('Half a sen');
    await field.fill('All of it');
    await userEvent.click(page.getByRole('button', { name: 'Send' }));
    await expect.element(field).toHaveValue('');
    await expect.element(page.getByText('All of it')).toBeVisible();
    // The draft has to be gone from the service too, or the sent text would be back in the field
    // at the next opening.
    expect(service.draft).toBe('');
    expect(desk.entries.at(-1)).toMatchObject({
      messageContent: { payload: { text: 'All of it' } },
    });
  });

  // The last number is how many messages the desk receives. Ten files travel together in one
  // message, so it has 41 entries afterwards; with eleven none is sent and it stays at 40.
  test.each([
    [10, 'The upload has finished.', 1],
    [11, 'Too many files', 0],
  ])('%i files: %s', async (amount, title, sent) => {
    User.set({ company });
    await open();
    await expect.element(page.getByText('old 40')).toBeVisible();
    const files = Array.from({ length: amount }, (_file, index) => new File(['x'], `${index}.pdf`));
    const chooser = document.querySelector('input[type=file]') as HTMLInputElement;
    await userEvent.upload(chooser, files);
    // The dialog is awaited first, because the desk's entries can only be counted once the upload
    // has ended or been rejected.
    await expect.element(page.getByRole('alertdialog').getByText(title)).toBeVisible();
    expect(desk.entries).toHaveLength(40 + sent);
    await userEvent.click(page.getByRole('button', { name: 'OK' }));
  });
});

test.each([true, false])(
  'a double click answers once (refreshed look: %s)',
  async (isRefreshed) => {
    const onSend = vi.fn();
    const messageContent = {
      type: 'QUICK_REPLIES',
      payload: { text: { content: 'Well?' }, actions: [{ text: 'Yes', postback: 'yes' }] },
    };
    // The desk provides a complete message, of which only the content is replaced by one with a
    // reply button.
    const message = { ...desk.write(''), messageContent } as SupportMessage;
    await render(<MessageItem message={message} isRefreshed={isRefreshed} onSend={onSend} />);
    // Both clicks come within the 500 ms in which `MessageItem` ignores another press.
    await userEvent.dblClick(page.getByRole('button', { name: 'Yes' }));
    expect(onSend).toHaveBeenCalledOnce();
  },
);

test('the keyboard keeps its place when a button has done its work', async () => {
  // Two messages are fewer than the desk gives at once. The button is still enabled until a first
  // press finds nothing older, and then it is disabled while it has the focus, which has to move
  // to the text field.
  desk = new FakeDesk(2);
  vi.stubGlobal('fakeDesk', desk);
  await open();
  const older = page.getByRole('button', { name: 'Show earlier messages' });
  const field = page.getByRole('textbox');
  await expect.element(older).toBeEnabled();
  (older.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(older).toBeDisabled();
  await expect.element(field).toHaveFocus();

  // Decides the outcome of the next message in advance. The refused message gets the "Remove"
  // button, which disappears together with it when pressed.
  desk.fates.push('refused');
  await service.sendTextMessage('Mine');
  (page.getByRole('button', { name: 'Remove' }).element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Mine')).not.toBeInTheDocument();
  await expect.element(field).toHaveFocus();
});

test('a chat that can’t be reached says so, and works after another try', async () => {
  vi.stubGlobal('__TOVU_DEBUG__', false);
  desk.breakOff();
  await open();
  const again = page.getByRole('button', { name: 'Try again' });
  await expect.element(again).toBeVisible();
  // The desk can be reached again only from here on, so the messages can't appear before the
  // second try.
  desk.isDown = false;
  (again.element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('old 40')).toBeVisible();
  // The pressed button is gone after the successful try, so the focus has to go to the text field.
  await expect.element(page.getByRole('textbox')).toHaveFocus();
  await expect.element(again).not.toBeInTheDocument();
});
