/*
 * Renders the chat's message list in a browser and checks what users can see, press and hear of
 * agents' replies. Each test mounts its own chat through `show`, then changes it through the
 * message store, streamed pieces or a new rendering, and waits for the page to follow. Answers to
 * agents are read from the spied service calls. Reply types that a test registers go into the
 * shared registry and stay there for later tests, so their names mustn't collide with real types.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import * as service from '../../../../services/aiAgents/AiAgentsService';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { ChatInstance } from '../ChatInstance';
import { createAgent } from '../chat/fakeAgent';
import { say, setUpChat } from '../fakeChat';
import { AiAgentMessageStore as store } from '../store/AiAgentMessageStore';
import { AiAgentsChatMessages } from './AiAgentsChatMessages';
import { type MessageDisplayProps, registerMessageType } from './messageTypes';

// Spying keeps the service's real functions running and only records their calls, which the tests
// read through `mock.lastCall`.
vi.mock('../../../../services/aiAgents/AiAgentsService', { spy: true });

const chat = setUpChat();
let count = 0;

/**
 * Mounts the list in a chat of its own and returns what a test needs to change it later. The
 * counter gives each call a new id, such as "messages 1", so messages stored by an earlier test
 * don't turn up here.
 */
async function show(messages: AiAgentMessage[], isPollingMessages = false) {
  count += 1;
  const id = `messages ${count}`;
  const mount = (isPolling = isPollingMessages) => (
    <ChatInstance id={id}>
      <AiAgentsChatMessages
        isFullPageModeOn={false}
        selectedAgent={agent}
        isPollingMessages={isPolling}
      />
    </ChatInstance>
  );
  const screen = await render(mount());
  // The messages arrive after the first rendering, so the mounted list has to pick them up from
  // the store.
  store.setMessages(id, messages);
  return {
    id,
    screen,
    // Polling is a prop and not part of the store, so a test that completes an answer has to
    // change both.
    rerenderMessages: (isPolling: boolean) => screen.rerender(mount(isPolling)),
  };
}
/**
 * `show` reads this constant only when a test runs, by which time the whole module has been
 * evaluated.
 */
const agent = createAgent('7');

/**
 * Builds an id that is also the message's time. The minute must be a single digit, since the zero
 * before it is fixed: 2 gives 13:02.
 */
const at = (minute: number) => `2027-03-05T13:0${minute}:00.000Z`;
/**
 * A reply that still waits for the user's answer. Tests add the links in `actions`, which decide
 * on the buttons.
 */
const open = { status: 'USER_CONFIRMING', key: 'k' } as const;

test('what can’t be shown says so, leaves the rest alone, and can be tried again', async () => {
  const Broken = () => {
    throw new Error('broken');
  };
  // Fails on the first call and succeeds on later ones, so the reply appears only if trying again
  // really loads the view a second time.
  const load = vi
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ Display: () => <p>The late one</p> });
  registerMessageType('broken', {
    load: async () => ({ Display: Broken }),
    canCreateSuggestion: false,
  });
  registerMessageType('late', { load, canCreateSuggestion: false });
  const { id, screen } = await show([
    say({ type: 'constructor' }, { id: at(1) }),
    say({ type: 'broken' }, { id: at(2) }),
    say({ type: 'late' }, { id: at(3) }),
    say({ response: 'No type' }, { id: at(4) }),
    say('All is **well**', { id: at(5) }),
  ]);
  // Four of the five replies fail, each in its own way: "constructor" isn't a registered type,
  // "broken" throws while rendering, "late" fails to load, and the fourth has no type at all.
  const failures = screen.getByText('This answer can’t be shown.');
  await vi.waitFor(() => expect(failures.all()).toHaveLength(4));
  await expect.element(screen.getByText('well')).toBeVisible();
  // A click needs exactly one match, so this also shows that only the reply that failed to load
  // can be tried again.
  await screen.getByRole('button', { name: 'Try again' }).click();
  await expect.element(screen.getByText('The late one')).toBeVisible();
  // Only the late reply has recovered, which leaves three of the four notices.
  expect(failures.all()).toHaveLength(3);

  // The agent still waits for an answer, so the user can reject a reply that isn't shown.
  const actions = { accept: '/a/accept', reject: '/a/reject' };
  store.setMessages(id, [say({ type: 'unknown' }, { ...open, actions })]);
  await expect.element(screen.getByRole('button', { name: 'Reject' })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'Accept' })).not.toBeInTheDocument();
});

const field = { name: 'days', userLabel: 'Days', type: 'number', value: 3 };
const unknown = { name: 'signature', type: 'hologram', isRequired: true };
/**
 * Depends on "days" being 4, while `field` holds 3. The field is therefore not asked for, and its
 * unknown type is no obstacle to accepting the form.
 */
const hidden = { ...unknown, conditionalOn: 'days', conditionalValue: 4 };
const columns = [{ field_name: 'name', column_title: 'Name' }];
const NOTHING = 'This answer can’t be shown.';
const PART = 'This part of the answer can’t be shown.';

// Each row holds a description, the reply's type, its response and the expected notice. An empty
// notice means that nothing essential is missing, so Accept must be offered. `PART` stands for a
// reply of which something can still be shown, `NOTHING` for one without any visible content.
test.each<[string, string, object, string]>([
  ['a form without a field that it requires', 'quickform', { fields: [field, unknown] }, PART],
  ['a form whose fields are no list', 'quickform', { form_name: 'Pay out', fields: {} }, PART],
  ['a form with nothing in it', 'quickform', {}, NOTHING],
  ['a form that only asks for a yes', 'quickform', { message: 'Go on?' }, ''],
  ['a form that doesn’t require it by now', 'quickform', { fields: [field, hidden] }, ''],
  ['a table without columns', 'advanceTable', { rows: [{ name: 'Ana' }] }, NOTHING],
  ['a table of unreadable rows', 'table', { columns, rows: ['Ana'] }, NOTHING],
  ['an empty table', 'advanceTable', { columns, rows: [] }, ''],
  ['a paged table without columns', 'paginatorAdvanceTable', {}, NOTHING],
  ['no cards', 'cards', { cards: [] }, NOTHING],
  ['cards with nothing on them', 'question_cards', { cards: [null, { id: 1 }] }, NOTHING],
  ['an odd card', 'cards', { cards: [{ title: 'Where?' }] }, ''],
  ['a chart that isn’t there', 'highchart', { message: 'See here' }, NOTHING],
])('what can’t be seen can’t be accepted: %s', async (_what, type, response, notice) => {
  const actions = { accept: '/a/accept', reject: '/a/reject' };
  const { screen } = await show([say({ type, response }, { ...open, actions })]);
  const button = (name: string) => screen.getByRole('button', { name, exact: true });
  // Waiting for Reject comes first, because `query()` below looks only once. Before the buttons
  // are drawn, a missing Accept would prove nothing.
  await expect.element(button('Reject')).toBeVisible();
  expect(button('Accept').query() === null).toBe(notice !== '');
  if (notice) await expect.element(screen.getByText(notice)).toBeVisible();
});

test('a reply offers what it has a link for, as long as it waits', async () => {
  // The blank confirm label gives way to the default "Accept", while the cancel label is used as
  // sent. Of the three custom actions only the first has a readable label, so the other two get no
  // button.
  const response = {
    confirm_action: '  ',
    cancel_action: 'Rather not',
    actions: [{ label: 'Ask Zoë', instructions: 'zoe' }, { label: 7 }, null],
  };
  const text = { type: 'text', response };
  const actions = { accept: '/a/accept', reject: '/a/reject', custom_action: '/a/custom' };
  const { id, screen } = await show([say(text, { ...open, actions })]);
  const names = () =>
    screen
      .getByRole('button')
      .all()
      .map((button) => button.element().textContent);
  await vi.waitFor(() => expect(names()).toEqual(['Accept', 'Rather not', 'Ask Zoë']));
  // With only the link for rejecting left, the accept button and the custom one have to go,
  // although the response still names the custom action.
  store.setMessages(id, [say(text, { ...open, actions: { reject: '/a/reject' } })]);
  await vi.waitFor(() => expect(names()).toEqual(['Rather not']));
  await screen.getByRole('button').click();
  expect(vi.mocked(service.postAgentAction).mock.lastCall?.[0]).toBe('/a/reject');
  // Once the user has answered, the reply no longer waits and offers nothing more.
  await vi.waitFor(() => expect(names()).toEqual([]));
});

test('what a view has handed over last is there when the reply is drawn anew', async () => {
  // Reads `displayState` only when it mounts, as `useState` ignores later initial values. Each
  // change goes both to its own state, which redraws the input, and to the chat, which keeps it
  // for the next mounting.
  const Field = ({ displayState, onStateChange, isReadOnly }: MessageDisplayProps) => {
    const [text, setText] = useState(String(displayState?.text ?? ''));
    return (
      <input
        aria-label="Reason"
        readOnly={isReadOnly}
        value={text}
        onChange={({ target: { value } }) => {
          setText(value);
          onStateChange({ text: value });
        }}
      />
    );
  };
  registerMessageType('field', {
    // Passes the stored state on unchanged as the payload, so the service call below shows exactly
    // what the view handed over last.
    load: async () => ({ Display: Field, enrichPayload: (payload) => ({ payload }) }),
    canCreateSuggestion: false,
  });
  const message = say({ type: 'field' }, { ...open, actions: { accept: '/a/accept' } });
  const { id, screen } = await show([message]);
  await screen.getByRole('textbox').fill('Moving');
  store.setMessages(id, []);
  // The view must be gone before the message returns. Otherwise the input could keep its text by
  // itself, without the stored state.
  await expect.element(screen.getByRole('textbox')).not.toBeInTheDocument();
  store.setMessages(id, [message]);
  await expect.element(screen.getByRole('textbox')).toHaveValue('Moving');
  await screen.getByRole('button', { name: 'Accept' }).click();
  expect(vi.mocked(service.postAgentAction).mock.lastCall?.[1]).toEqual({ text: 'Moving' });
});

test('an answer grows while it comes, and is read aloud once, when it is complete', async () => {
  const awaited = say('', { status: 'USER_POLLING', key: 'k1', id: at(2) });
  const { id, screen, rerenderMessages } = await show(
    [say('Hi', { sender: 'user', status: 'AGENT_ACCEPTED', id: at(1) }), awaited],
    true,
  );
  await expect.element(screen.getByRole('article').first()).toHaveAttribute('aria-live', 'off');
  const article = screen.getByRole('article').last();
  await expect.element(article).toHaveAttribute('aria-busy', 'true');
  chat.stream('other', 'Not for us');
  // Pieces reach the message with the same key and are joined in order, so the space at the end of
  // the first one counts. The piece for "other" must not appear.
  chat.stream('k1', 'Two days ');
  chat.stream('k1', 'are left');
  await expect.element(screen.getByText('Two days are left')).toBeVisible();
  await expect.element(article).toHaveAttribute('aria-busy', 'true');
  // The final text replaces the streamed one. Its full stop tells the two apart, and the count at
  // the end shows that the answer isn't there twice.
  store.updateMessage(id, awaited.id, { status: 'AGENT_COMPLETED', text: 'Two days are left.' });
  await rerenderMessages(false);
  await expect.element(article).toHaveAttribute('aria-busy', 'false');
  await expect.element(article).toHaveAttribute('aria-live', 'polite');
  // Later changes of the reply aren't announced, since the whole reply would be read again.
  await vi.waitFor(() => expect(article.element().getAttribute('aria-live')).toBe('off'));
  expect(screen.getByText('Two days are left.').all()).toHaveLength(1);
});

test('what was read of an answer stays when the rest doesn’t come, until it is asked for again', async () => {
  const awaited = say('', { status: 'USER_POLLING', key: 'k1', id: at(2) });
  const { id, screen, rerenderMessages } = await show([awaited], true);
  chat.stream('k1', 'Two days ');
  await expect.element(screen.getByText('Two days')).toBeVisible();
  // The error brings its own text, and `awaited` keeps what is needed to ask for the answer again.
  // The piece read so far has to stay beside the error.
  store.updateMessage(id, awaited.id, {
    status: 'ERROR',
    text: 'It didn’t come.',
    awaited: { url: '/ui/ai/agents/response/k1', status: 'USER_POLLING', text: '' },
  });
  await rerenderMessages(false);
  await expect.element(screen.getByText('It didn’t come.')).toBeVisible();
  await expect.element(screen.getByText('Two days')).toBeVisible();
  // Has to be set before the click, which asks for the answer again.
  chat.reply = () => ({ status: 'OK', message: 'Two days are left.' });
  await screen.getByRole('button', { name: 'Try again' }).click();
  await expect.element(screen.getByText('Two days are left.')).toBeVisible();
  await expect.element(screen.getByText('It didn’t come.')).not.toBeInTheDocument();
});

test('each day has its line, and files stand above their text', async () => {
  const attachments = [
    { id: '1', name: 'June.csv', docType: 'csv', size: '2 KB', state: 'uploaded' },
    { id: '', name: 'July.csv', docType: 'csv', size: '2 KB', state: 'error' },
  ] as const;
  // Three messages on two days make two date lines, since "One" and "Two" share theirs.
  const { screen } = await show([
    say('One', { id: '2023-03-05T10:00:00Z' }),
    say('Two', { id: '2023-03-05T11:00:00Z' }),
    say('  ', {
      id: '2023-03-06T10:00:00Z',
      sender: 'user',
      status: 'USER_ADDED_ATTACHMENT',
      attachments: [...attachments],
    }),
  ]);
  await expect.element(screen.getByText('2023 MAR 05')).toBeVisible();
  expect(screen.getByText(/2023 MAR/).all()).toHaveLength(2);
  // Only the uploaded file counts here, but the failed one is still listed by name.
  await expect.element(screen.getByText('Attached files: 1')).toBeVisible();
  await expect.element(screen.getByText('July.csv')).toBeVisible();
  // The text of the last message is blank, so its files stand without a bubble.
  expect(document.querySelectorAll('.c-ai-agents-chat__chat-bubble')).toHaveLength(0);
});

test('sources lead to pages of the client, and bring no classes but icons', async () => {
  const sources = [
    {
      id: 1,
      source_type: 'link',
      display_name: 'Time off',
      link: 'time/timeoff',
      icon: 'popup icon-pdf',
    },
    { id: 2, source_type: 'document', display_name: 'Travel policy' },
    { id: 3, source_type: 'video', display_name: 'No view' },
  ];
  const { id, screen } = await show([say('Hi', { sources })]);
  await screen.getByRole('button', { name: 'Sources' }).click();
  await expect.element(screen.getByText('Travel policy')).toBeVisible();
  await expect.element(screen.getByText('No view')).not.toBeInTheDocument();
  // Of "popup icon-pdf", the class "popup" must not reach the page, where it could style the link
  // as a popup.
  expect(document.querySelector('.c-link .popup')).toBeNull();
  await screen.getByText('Time off').click();
  expect(location.hash).toBe('#time/timeoff');
  // Leaves only the video, a type that isn't shown, so the button for the sources has to disappear
  // as well.
  store.setMessages(id, [say('Hi', { sources: sources.slice(2) })]);
  await expect.element(screen.getByRole('button', { name: 'Sources' })).not.toBeInTheDocument();
});
