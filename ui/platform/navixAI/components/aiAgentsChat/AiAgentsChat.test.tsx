/*
 * Tests the chat in a browser as a user meets it: by typing, clicking, moving the focus and
 * scrolling. Most tests open the chat in the global panel, while the last two embed it in a box of
 * a given size. A test first prepares the history or the service's answers, then opens the chat,
 * and finally compares what is visible with the calls that the service received. Panel, portal and
 * store ids are shared by the module, so the hooks clean up after each test and ids are counted
 * up.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { PORTAL_IDS } from '../../../core/UiConstants';
import * as service from '../../../services/aiAgents/AiAgentsService';
import { AI_AGENTS_CHAT_PANEL_ID } from '../../../services/aiAgents/aiAgentConstants';
import { AiAgentsChatEmbedded } from './AiAgentsChatEmbedded';
import { AiAgentsChatPanel } from './AiAgentsChatPanel';
import { createAgent } from './chat/fakeAgent';
import { payroll, say, setUpChat } from './fakeChat';
import type { InitialChatState } from './initialChatState';

// With `spy`, the module keeps its own functions and only records their calls, so a test replaces
// just the answers it needs.
vi.mock('../../../services/aiAgents/AiAgentsService', { spy: true });

const chat = setUpChat();
setUpPopupPage();
const portal = document.createElement('div');
// The constant has one character before the id itself, which is cut off here.
portal.id = PORTAL_IDS.GLOBAL_PANEL_PORTAL.slice(1);
beforeEach(() => document.body.append(portal));
// The order matters: the portal may be removed only once the closed panel has left it, or the next
// test would append it with old content.
afterEach(async () => {
  GlobalPanel.close();
  await vi.waitFor(() => expect(portal.childElementCount).toBe(0));
  portal.remove();
});

/**
 * Counted up for the whole module, so that no test continues the chat of another. Tests that open
 * the same chat twice keep the id and pass it again.
 */
let count = 0;
const getId = () => {
  count += 1;
  return `chat ${count}`;
};
/**
 * The default id is evaluated at each call, so two calls without an id open two different chats.
 */
const openPanel = (initialChatState?: InitialChatState, id = getId()) =>
  GlobalPanel.open(
    <AiAgentsChatPanel messageStoreInstanceId={id} initialChatState={initialChatState} />,
    AI_AGENTS_CHAT_PANEL_ID,
  );
/**
 * A locator searches the page anew whenever it is used, so this one also finds the fields of later
 * tests.
 */
const composer = page.getByRole('textbox', { name: 'Ask anything' });
/**
 * Reduces each recorded call to text, address and hidden context. The context's entries become a
 * plain object for comparing: an empty context gives `{}`, a missing one `undefined`.
 */
const sent = () =>
  vi
    .mocked(service.sendMessage)
    .mock.calls.map(([{ text, hiddenContext }, url]) => [
      text,
      url,
      hiddenContext && Object.fromEntries(hiddenContext),
    ]);

test('one writes at once, before anybody is there, and goes on writing', async () => {
  // Held open by the test, so that the user can write while the agents are still loading.
  const agents = Promise.withResolvers<(typeof payroll)[]>();
  vi.mocked(service.getAgents).mockReturnValue(agents.promise);
  openPanel({ hiddenContext: { page: 'hours' } });
  await expect.element(composer).toHaveFocus();
  // Enter sends "Hi", and "And" remains in the field as a draft.
  await userEvent.keyboard('Hi{Enter}And');
  await expect.element(page.getByText('Hi', { exact: true })).toBeVisible();
  // The message is already visible, but without an agent there is no address to send it to.
  expect(sent()).toEqual([]);
  agents.resolve([payroll]);
  await expect.element(page.getByText('Hello')).toBeVisible();
  expect(sent()).toEqual([['Hi', '/agents/7/messages', { page: 'hours' }]]);
  await expect.element(composer).toHaveFocus();
  // Typed without clicking into the field: the result "And now" proves that draft, focus and
  // cursor outlast the loading.
  await userEvent.keyboard(' now{Enter}');
  await vi.waitFor(() => expect(page.getByText('Hello').all()).toHaveLength(2));
  // The hidden context went along with the first message and isn't repeated.
  expect(sent()[1]).toEqual(['And now', '/agents/7/messages', undefined]);
  await userEvent.keyboard('{Escape}');
  await expect.element(composer).not.toBeInTheDocument();
});

test('a panel opened for another agent begins anew; what it is opened for is said by itself', async () => {
  // All three openings share this id, so only the agent differs between them.
  const id = getId();
  openPanel({ agent: payroll, message: 'What is this?' }, id);
  await expect.element(page.getByText('Hello')).toBeVisible();
  // This draft belongs to the payroll agent. It must be gone from the field for the other agent
  // and come back with the first.
  await composer.fill('Half a');
  openPanel(
    { agent: { ...createAgent('8'), name: 'Legal', welcomeMessage: 'Ask about law.' } },
    id,
  );
  await expect.element(page.getByText('Ask about law.')).toBeVisible();
  await expect.element(page.getByText('Hello')).not.toBeInTheDocument();
  await expect.element(composer).toHaveValue('');
  openPanel({ agent: payroll }, id);
  await expect.element(composer).toHaveValue('Half a');
  // The message was sent once: opening the chat again for the same agent doesn't repeat it.
  expect(sent()).toEqual([['What is this?', '/agents/7/messages', {}]]);
});

test('an example is asked with a click, as long as nothing else was', async () => {
  const exampleQuestions = ['What is net pay?', 'When is payday?'];
  vi.mocked(service.getAgents).mockResolvedValue([{ ...payroll, exampleQuestions }]);
  openPanel();
  await page.getByRole('button', { name: 'When is payday?' }).click();
  await expect.element(page.getByText('Hello')).toBeVisible();
  await expect.element(composer).toHaveFocus();
  expect(sent()).toEqual([['When is payday?', '/agents/7/messages', {}]]);
  // The other example disappears as well, since the conversation has begun.
  await expect
    .element(page.getByRole('button', { name: 'What is net pay?' }))
    .not.toBeInTheDocument();
});

test('the supervisor is told who was meant, and nobody else is asked for', async () => {
  User.set({ company: { toggles: ['AI_AGENT_SUPERVISOR'] } });
  openPanel({ agent: { ...payroll, globalSupervisor: true }, message: 'Hi' });
  await expect.element(page.getByText('Hello')).toBeVisible();
  // The message goes to the supervisor's address, with the id -1, and the agent that the panel was
  // opened for is named only in the hidden context.
  expect(sent()).toEqual([
    ['Hi', '/ui/ai/agents/-1/messages', { preferred_agent_name: 'Payroll' }],
  ]);
  expect(service.getAgents).not.toHaveBeenCalled();
  await expect.element(page.getByRole('button', { name: 'Change agent' })).not.toBeInTheDocument();
});

test('while the agents can’t be reached one can try again, and then goes on', async () => {
  // The first request fails and the second finds no agents. Both answers are then used up, so the
  // third request gets the usual one. Hence the two clicks on "Try again", each after a different
  // outcome.
  vi.mocked(service.getAgents).mockRejectedValueOnce({ status: 500 }).mockResolvedValueOnce([]);
  openPanel();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByText('There is no assistant for you yet.')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByText('The assistant is back.')).toBeVisible();
  await expect.element(composer).toHaveFocus();
});

test('the supervisor is there when the other agents can’t be reached', async () => {
  User.set({ company: { toggles: ['AI_AGENT_SUPERVISOR'] } });
  vi.mocked(service.getAgents).mockRejectedValueOnce({ status: 500 });
  const id = getId();
  // With an agent given, the failed request blocks the chat. Opened again under the same id
  // without an agent, it falls back to the supervisor.
  openPanel({ agent: payroll }, id);
  await expect.element(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  openPanel(undefined, id);
  await expect.element(composer).toBeVisible();
});

test('a message that wasn’t sent waits for another try, whatever is loaded meanwhile', async () => {
  vi.mocked(service.sendMessage).mockRejectedValueOnce({ status: 500 });
  // The history is a list of pages, the newest first: "New" is there on opening, "Old" only after
  // the click on "Show earlier messages".
  chat.history = [
    [say('New', { id: '2027-03-05T13:05:00Z' })],
    [say('Old', { id: '2027-03-04T13:05:00Z' })],
  ];
  openPanel();
  await expect.element(page.getByText('New')).toBeVisible();
  await userEvent.keyboard('Hi{Enter}');
  await expect.element(page.getByText('Not sent')).toBeVisible();
  await page.getByRole('button', { name: 'Show earlier messages' }).click();
  await expect.element(page.getByText('Old')).toBeVisible();
  await userEvent.keyboard('{Tab}');
  await page.getByRole('button', { name: 'Send message again' }).click();
  await expect.element(page.getByText('Hello')).toBeVisible();
  await expect.element(page.getByText('Not sent')).not.toBeInTheDocument();
  // The button that was just clicked is gone with the error, so the focus has to move on to the
  // text field.
  await expect.element(composer).toHaveFocus();
});

test('whoever answers by keyboard can answer again, or type on', async () => {
  vi.mocked(service.postAgentAction).mockRejectedValueOnce({ status: 503 });
  const actions = { accept: '/accept', reject: '/reject' };
  chat.history = [[say('Shall I?', { status: 'USER_CONFIRMING', actions })]];
  openPanel();
  const accept = page.getByRole('button', { name: 'Accept' });
  await expect.element(accept).toBeVisible();
  // Focused without a click, so that the whole answer is given by keyboard.
  accept.element().focus();
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(service.postAgentAction).toHaveBeenCalledOnce());
  // The buttons are enabled again once the failure has arrived. Pressing Enter earlier could hit a
  // disabled button.
  await expect.element(page.getByRole('button', { name: 'Reject' })).toBeEnabled();
  await expect.element(accept).toHaveFocus();
  // The focus never left "Accept", so the same key tries again, this time with success.
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Hello')).toBeVisible();
  await expect.element(composer).toHaveFocus();
});

test('one types on after a reply that can neither be shown nor rejected', async () => {
  const text = { type: 'advanceTable', response: { rows: [{ name: 'Ana' }] } };
  // There is no `reject` action, so the user has no way to answer this message and must not be
  // locked out of the text field.
  chat.history = [[say(text, { status: 'USER_CONFIRMING', actions: { accept: '/accept' } })]];
  openPanel();
  await expect.element(page.getByText('This answer can’t be shown.')).toBeVisible();
  await expect.element(composer).toBeEnabled();
  await composer.fill('Go on');
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Hello')).toBeVisible();
  await expect.element(page.getByText('This answer can’t be shown.')).toBeVisible();
});

test('one types on after a reply that the service has forgotten, and keeps what was filled in', async () => {
  // After a 404, another try would be pointless, so the text field opens up. After the 503 in the
  // test of answering by keyboard, the buttons are offered again instead.
  vi.mocked(service.postAgentAction).mockRejectedValueOnce({ status: 404 });
  const text = {
    type: 'quickform',
    response: { fields: [{ name: 'reason', type: 'textarea', userLabel: 'Reason' }] },
  };
  const actions = { accept: '/accept', reject: '/reject' };
  chat.history = [[say(text, { status: 'USER_CONFIRMING', actions })]];
  openPanel();
  const reason = page.getByRole('textbox', { name: 'Reason' });
  await reason.fill('A long story');
  await page.getByRole('button', { name: 'Reject' }).click();
  await expect.element(composer).toBeEnabled();
  await expect.element(page.getByText('Your answer couldn’t be sent.')).toBeVisible();
  await composer.fill('Go on');
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByText('Hello')).toBeVisible();
  await expect.element(page.getByText('Your answer couldn’t be sent.')).not.toBeInTheDocument();
  // The error disappears with the next message, but the form keeps its input.
  await expect.element(reason).toHaveValue('A long story');
});

test('only who is at the end goes along with an answer, and only the messages scroll', async () => {
  // Sixty paragraphs are far higher than the box of 400 pixels, so there is something to scroll.
  const long = Array.from({ length: 60 }, (_, line) => `Line ${line}`).join('\n\n');
  chat.history = [[say(long)], [say(long, { id: '2027-03-04T13:05:00Z' })]];
  // The answer stays in progress, and the test supplies its text bit by bit with `chat.stream`.
  chat.reply = () => ({ status: 'STREAMING_MESSAGE' });
  const screen = await render(
    <div style={{ height: 400 }}>
      <AiAgentsChatEmbedded messageStoreInstanceId={getId()} />
      <div style={{ height: 2000 }} />
    </div>,
  );
  const getArea = () => screen.container.querySelector('.c-agents-chat__messages') as HTMLElement;
  // The distance to the end in pixels, where 0 means that the end is visible: a height of 2000,
  // scrolled by 1600 in an area of 400, gives 0. Rounded, since `scrollTop` can be a fraction.
  const getRest = () => {
    const { scrollHeight, scrollTop, clientHeight } = getArea();
    return Math.round(scrollHeight - scrollTop - clientHeight);
  };
  await expect.element(screen.getByText('Line 59')).toBeVisible();
  await vi.waitFor(() => expect(getRest()).toBe(0));

  // Loading older messages doesn't move the messages that the user reads.
  getArea().scrollTop = 0;
  const first = screen.getByText('Line 3', { exact: true }).element();
  const { top } = first.getBoundingClientRect();
  await screen.getByRole('button', { name: 'Show earlier messages' }).click();
  // The position grows from 0 by the height of what was inserted above, which is why the line that
  // was read stays where it was.
  await vi.waitFor(() => expect(getArea().scrollTop).toBeGreaterThan(500));
  expect(Math.round(first.getBoundingClientRect().top - top)).toBe(0);

  await composer.fill('Go on');
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(service.getResponse).toHaveBeenCalled());

  // Waits until the word has been rendered, so that the measurements that follow see the new text.
  const write = async (word: string) => {
    chat.stream('k1', `${word}\n\n${long}`);
    await expect.element(screen.getByText(word)).toBeInTheDocument();
  };
  await write('First');
  // A new answer is shown from its top, until the user scrolls to its end.
  const getTop = (word: string) =>
    screen.getByText(word).element().getBoundingClientRect().top -
    getArea().getBoundingClientRect().top;
  await vi.waitFor(() => expect(Math.abs(getTop('First') - 16)).toBeLessThan(10));
  await write('Second part');
  // A check that nothing has moved would pass too early, so a frame is awaited first.
  await new Promise(requestAnimationFrame);
  expect(Math.abs(getTop('First') - 16)).toBeLessThan(10);
  // Setting `scrollTop` fires no wheel event, so one is dispatched to imitate a user who scrolls.
  getArea().dispatchEvent(new WheelEvent('wheel'));
  getArea().scrollTop = getArea().scrollHeight;
  await new Promise(requestAnimationFrame);
  await write('Still more');
  await vi.waitFor(() => expect(getRest()).toBe(0));

  // Being 50 pixels away from the end is enough to no longer follow the answer.
  getArea().scrollTop -= 50;
  await new Promise(requestAnimationFrame);
  const { scrollTop } = getArea();
  await write('Second');
  await new Promise(requestAnimationFrame);
  expect(getArea().scrollTop).toBe(scrollTop);
  // The box of 2000 pixels below the chat makes the page itself scrollable, so this would notice
  // if the chat had moved it.
  expect(document.scrollingElement?.scrollTop).toBe(0);
});

test('an answer stands beside the conversation only where both can be read', async () => {
  chat.history = [[say('Two days are left')]];
  const screen = await render(
    <div style={{ width: 360, height: 400 }}>
      <AiAgentsChatEmbedded messageStoreInstanceId={getId()} isEnableContextSplitView />
    </div>,
  );
  // This draft has to survive although the text field is removed and mounted again.
  await composer.fill('And then');
  await screen.getByRole('button', { name: 'Expand split screen' }).click();
  const answer = screen.getByRole('region', { name: 'Newest answer' });
  await expect.element(answer.getByText('Two days are left')).toBeVisible();
  await expect.element(composer).not.toBeInTheDocument();

  // The same chat is only widened, without a click: at 360 pixels the answer replaces the
  // conversation, at 800 both are visible.
  (screen.container.firstElementChild as HTMLElement).style.width = '800px';
  await expect.element(composer).toBeVisible();
  await expect.element(answer).toBeVisible();

  await answer.getByRole('button', { name: 'Close split screen' }).click();
  await expect.element(composer).toHaveValue('And then');
});
