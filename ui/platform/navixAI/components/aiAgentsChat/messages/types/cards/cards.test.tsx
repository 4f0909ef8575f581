/*
 * Tests both types of card replies in a mounted chat, from the agent's text to the JSON that is
 * posted. `show` puts a reply into the store and waits for its cards, the helpers operate controls
 * by role and name, and `getSent` reads back what was posted. `PLAN` has question cards that end
 * in a summary, and `WEEK` has cards with free actions. Besides plain answering, the tests cover a
 * refused request, a closed chat, accepting without a choice, earlier answers and an update
 * without cards.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import * as service from '../../../../../../services/aiAgents/AiAgentsService';
import type {
  AiAgentMessage,
  TypedReply,
} from '../../../../../../services/aiAgents/aiAgentRecords';
import { ChatInstance } from '../../../ChatInstance';
import { createAgent } from '../../../chat/fakeAgent';
import { say, setUpChat } from '../../../fakeChat';
import { AiAgentMessageStore as store } from '../../../store/AiAgentMessageStore';
import { AiAgentsChatMessages } from '../../AiAgentsChatMessages';
// Loads the views before the first test, whose time limit could be too short for it.
import '../questionCards/AiAgentQuestionCardMessageDisplay';
import './AiAgentCardCarouselMessageDisplay';

// With `spy`, the service's functions keep their behaviour and record their calls, unless one is
// overridden.
vi.mock('../../../../../../services/aiAgents/AiAgentsService', { spy: true });
setUpChat();

const agent = createAgent('7');
const OPEN = { status: 'USER_CONFIRMING', actions: { accept: '/replies/k/accept' } } as const;
/**
 * Gives each reply a chat id and key of its own, such as "cards 3", so that answers kept for one
 * chat don't turn up in another.
 */
let count = 0;

/** A chat with one reply that waits for the user, or was answered before the page was loaded. */
async function show(text: TypedReply, changes: Partial<AiAgentMessage> = OPEN) {
  count += 1;
  const id = `cards ${count}`;
  // Returned to the tests, so that they can close the chat and open it again under the same id.
  const mount = () =>
    render(
      <ChatInstance id={id}>
        <AiAgentsChatMessages
          selectedAgent={agent}
          isFullPageModeOn={false}
          isPollingMessages={false}
        />
      </ChatInstance>,
    );
  const message = say(text, { key: id, ...changes });
  const screen = await mount();
  store.setMessages(id, [message]);
  await expect.element(page.getByRole('group', { name: 'Cards' })).toBeVisible();
  return { id, message, screen, mount };
}

/** Calls the element's own `click()`, which is faster than a simulated mouse. */
async function click(role: 'button' | 'checkbox' | 'radio', name: string) {
  const control = page.getByRole(role, { name, exact: true });
  await expect.element(control).toBeEnabled();
  (control.element() as HTMLElement).click();
}
const press = (name: string) => click('button', name);
const next = () => press('Next');
/**
 * Parses the answers of all recorded calls, in the order in which they were posted.
 */
const getSent = () =>
  vi.mocked(service.postAgentAction).mock.calls.map(([, payload]) => {
    const { user_input } = payload as { user_input: string };
    return JSON.parse(user_input);
  });

const question = (question_key: string, fields: object[], changes = {}) => ({
  question_key,
  card_type: 'question',
  heading: question_key,
  question: 'Well?',
  fields,
  ...changes,
});
/**
 * The value is the label in lower case, so the tests can tell what is shown ("Office") from what
 * is sent ("office").
 */
const choice = (field_type: string, label: string) => ({
  field_type,
  label,
  value: label.toLowerCase(),
  options: [],
});

/**
 * The cards lie two responses deep. The `null` at the start takes position 0, so the question
 * "name" is at position 1, although it is the first card shown.
 */
const PLAN = {
  type: 'question_cards',
  response: {
    response: {
      cards: [
        null,
        question('name', [{ field_type: 'input', label: 'Name' }]),
        question('place', [choice('button', 'Store'), choice('button', 'Office')]),
        question('tools', [
          { ...choice('checkbox', 'Badge'), group: 'a' },
          { ...choice('checkbox', 'Phone'), group: 'a' },
          { ...choice('checkbox', 'Shoes'), group: 'a' },
        ]),
        question('shift', [choice('radio', 'Early'), choice('radio', 'Late')]),
        question('mentor', [choice('selectable_card', 'Ana'), choice('selectable_card', 'Bram')]),
        question('mail', [choice('checkbox', 'Write to them')]),
        question('team', [{ field_type: 'select', label: 'Team', options: ['Red', 'Blue'] }]),
        {
          card_type: 'content',
          content_type: 'summarized',
          heading: 'Plan',
          fields: [{ label: 'Create', value: 'submit' }],
        },
      ],
    },
  },
};

test('each question gets the answer that was chosen, and one press sends them all once', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // Stays pending until the test rejects it, so the state during sending can be checked.
  const sending = Promise.withResolvers<never>();
  const { id } = await show(PLAN);
  expect(warn).toHaveBeenCalledWith('Question card 0 isn’t a record.');
  await page.getByRole('textbox', { name: 'Name' }).fill(' Łucja ');
  await next();
  await press('Office');
  // Choosing a button turns the page by itself, so there is no `next()` before this.
  await expect.element(page.getByRole('heading', { name: 'tools' })).toBeVisible();
  await press('Back');
  await expect.element(page.getByRole('button', { name: 'Office', pressed: true })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Store', pressed: false })).toBeVisible();
  await next();
  // "Phone" is ticked and then unticked, so it must be missing from the answers.
  for (const name of ['Badge', 'Phone', 'Shoes', 'Phone']) {
    await click('checkbox', name);
  }
  await next();
  await click('radio', 'Late');
  await next();
  await click('radio', 'Bram');
  await next();
  await click('checkbox', 'Write to them');
  await next();
  // The first option isn't selected by default.
  await expect.element(page.getByRole('combobox', { name: 'Team' })).toHaveValue('');
  await next();
  // The summary shows labels rather than values, joins several ticked boxes, and has "Yes" for a
  // single one.
  for (const answer of ['Łucja', 'Office', 'Badge, Shoes', 'Late', 'Bram', 'Yes']) {
    await expect.element(page.getByRole('cell', { name: answer, exact: true })).toBeVisible();
  }

  vi.mocked(service.postAgentAction).mockReturnValueOnce(sending.promise);
  await press('Create');
  await expect.element(page.getByRole('button', { name: 'Accept' })).toBeDisabled();
  // `press` waits for an enabled button, so "Create" has to stay enabled while the answers are on
  // their way. The second press must not post them again.
  await press('Create');
  // Texts keep their spaces here. The question "team" was left open, so it has no entry.
  const answers = {
    name: ' Łucja ',
    place: 'office',
    tools: { badge: true, shoes: true },
    shift: 'late',
    mentor: 'bram',
    mail: true,
  };
  await vi.waitFor(() => expect(getSent()).toEqual([answers]));

  // If the service refuses the answers, the cards stay open.
  sending.reject(new Error('No'));
  await expect.element(page.getByRole('button', { name: 'Accept' })).toBeEnabled();
  // The user doesn't have to fill in anything again: the second request carries the same answers.
  await press('Accept');
  await vi.waitFor(() => expect(store.getMessages(id)[0]?.status).toBe('AGENT_COMPLETED'));
  expect(getSent()).toEqual([answers, answers]);
  await expect.element(page.getByRole('button', { name: 'Create' })).not.toBeInTheDocument();
  // The stored list keeps its nine entries, including the one for the invalid card, so the answers
  // stay at position 1.
  expect(store.getMessages(id)[0]?.text).toMatchObject({
    response: {
      response: { cards: [{}, { answers: { name: ' Łucja ' } }, {}, {}, {}, {}, {}, {}, {}] },
    },
  });
});

/**
 * The button "next" has no value, so its label is the command. "Done" gets its command from its
 * value. Actions without a type are buttons.
 */
const WEEK = {
  type: 'cards',
  response: {
    cards: [
      {
        id: 'week',
        title: 'Week',
        content: 'How was it?',
        actions: [{ label: 'Good', value: '1' }, { label: 'Bad', value: '2' }, { label: 'next' }],
      },
      {
        id: 'load',
        title: 'Load',
        content: 'Tick.',
        actions: [
          { type: 'checkbox', label: 'Too much' },
          { type: 'input', label: 'Wish', value: 'None' },
          { label: 'Done', value: 'submit' },
        ],
      },
    ],
  },
};

test('a card has one chosen button; what was answered is kept while the chat is closed', async () => {
  const { id, message, screen, mount } = await show(WEEK);
  await press('Good');
  // Replaces "Good". Unlike on question cards, the page doesn't turn after a choice.
  await press('Bad');
  await expect.element(page.getByRole('button', { name: 'Good', pressed: false })).toBeVisible();
  // This is the agent's own button. The exact name tells it from the page button "Next".
  await press('next');
  // Keyboard users continue on the new card.
  await expect.element(page.getByRole('region', { name: 'Load' })).toHaveFocus();
  await page.getByRole('textbox', { name: 'Wish' }).fill(' A crane ');
  await screen.unmount();
  await mount();
  // The message is the original one without answers, so the choice that is shown next must have
  // been kept elsewhere.
  store.setMessages(id, [message]);
  await expect.element(page.getByRole('button', { name: 'Bad', pressed: true })).toBeVisible();
  await press('next');
  await press('Done');
  await vi.waitFor(() => expect(getSent()).toHaveLength(1));
  // Buttons are sent by value and inputs by label, without the spaces around the text. The presses
  // of "next" and "Done" were commands, so they aren't listed.
  expect(getSent()[0]).toEqual({
    week: { checkboxes: [], inputs: {}, buttons: ['2'] },
    load: { checkboxes: [], inputs: { Wish: 'A crane' }, buttons: [] },
  });
});

test('who accepts cards as they are sends which ones they have seen, and the cards stay', async () => {
  // The same card under two ids, since only the ids are to be told apart in what is sent.
  const cards = [
    { ...WEEK.response.cards[0], id: 'a' },
    { ...WEEK.response.cards[0], id: 'b' },
  ];
  const { screen } = await show({ type: 'cards', response: { cards } });
  await press('Accept');
  await vi.waitFor(() => expect(getSent()).toHaveLength(1));
  expect(getSent()[0]).toMatchObject({ _no_selection: true, _card_ids: ['a', 'b'] });
  await expect.element(page.getByRole('heading', { name: 'Week' })).toBeVisible();
  // The cards can still be read after accepting, but not answered any more.
  await expect.element(page.getByRole('button', { name: 'Good' })).toBeDisabled();

  await screen.unmount();
  // `getSent` reads all recorded calls, so the first reply's call must go before exactly one is
  // expected.
  vi.mocked(service.postAgentAction).mockClear();
  // These cards lie directly in the text, without a response around them. They have no ids, so
  // their positions 0 and 1 are sent instead.
  await show({ type: 'question_cards', cards: [question('a', []), question('b', [])] });
  await press('Accept');
  await vi.waitFor(() => expect(getSent()).toEqual([{ _no_selection: true, _card_ids: [0, 1] }]));
});

test('cards that were answered earlier show what was sent', async () => {
  // Takes the place of `OPEN` in `show`, so the reply doesn't get the status and the action of one
  // that waits for the user.
  const sent = (input: object) => ({
    inputData: { action: 'ACCEPT', data: { user_input: JSON.stringify(input) } },
  });
  const { screen } = await show(
    WEEK,
    sent({ week: { buttons: ['2'] }, load: { checkboxes: ['Too much'], inputs: {} } }),
  );
  // The value "2" that was sent leads back to the button "Bad".
  await expect.element(page.getByRole('button', { name: 'Bad', pressed: true })).toBeDisabled();
  await next();
  await expect.element(page.getByRole('checkbox', { name: 'Too much' })).toBeChecked();
  // The user had emptied the field, so the agent's text "None" isn't shown again.
  await expect.element(page.getByText('None')).not.toBeInTheDocument();
  await screen.unmount();

  // Question cards find their answers by question key, without a level for each card.
  await show(PLAN, sent({ name: 'Łucja', tools: { phone: true } }));
  await expect.element(page.getByRole('textbox', { name: 'Name' })).toHaveValue('Łucja');
  // Two pages on, from "name" past "place" to "tools".
  await next();
  await next();
  await expect.element(page.getByRole('checkbox', { name: 'Phone' })).toBeChecked();
  await expect.element(page.getByRole('checkbox', { name: 'Badge' })).not.toBeChecked();
});

test('an update that has lost the cards takes them from nobody', async () => {
  const { id, message } = await show(WEEK);
  await press('Good');
  // The same message arrives again without any cards, while the user is answering.
  store.setMessages(id, [{ ...message, text: { type: 'cards', response: {} } }]);
  await expect.element(page.getByRole('button', { name: 'Good', pressed: true })).toBeVisible();
  await press('Accept');
  // What is sent still comes from the cards that were shown before the update: "1" is the value of
  // "Good".
  await vi.waitFor(() => expect(getSent()[0]).toMatchObject({ week: { buttons: ['1'] } }));
});
