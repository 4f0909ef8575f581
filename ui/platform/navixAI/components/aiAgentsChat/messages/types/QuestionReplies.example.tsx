/*
 * Shows card replies in three states: waiting, accepted and rejected. `Reply` draws the whole
 * message view rather than a single display, and the presence of `answer` decides the state.
 * `accept` and `REJECTED` build such answers, while `ask` and `toChoices` shorten the question
 * cards in `PLAN`. The ids in the cards tie it together, since the accepted answers use them as
 * keys.
 */
import type { AiAgentMessage } from '../../../../../services/aiAgents/aiAgentRecords';
import { ChatInstance } from '../../ChatInstance';
import { AiAgentsChatMessageView } from '../AiAgentsChatMessageView';
import { toMessage } from './exampleReply';

/**
 * The chat's id is made of the text and the answer, so the waiting, accepted and rejected variants
 * of one text don't share a chat. Only a waiting reply gets the status `USER_CONFIRMING` and the
 * two action paths.
 */
interface ReplyProps {
  text: AiAgentMessage['text'];
  /** The answer that the user has sent. Without it, the reply waits for an answer. */
  answer?: AiAgentMessage['inputData'];
}

/** Renders the cards with the buttons below them, since either can send the user's answers. */
const Reply = ({ text, answer }: ReplyProps) => (
  <div style={{ maxWidth: 400 }}>
    <ChatInstance id={JSON.stringify([text, answer])}>
      <AiAgentsChatMessageView
        isFullPageModeOn={false}
        message={{
          ...toMessage(text),
          ...(answer
            ? { inputData: answer }
            : {
                status: 'USER_CONFIRMING',
                actions: { accept: '/example/accept', reject: '/example/reject' },
              }),
        }}
      />
    </ChatInstance>
  </div>
);

/**
 * The input travels as JSON text inside the data, not as an object: `accept({ place: 'Office' })`
 * has the `user_input` '{"place":"Office"}'.
 */
const accept = (input: object) => ({
  action: 'ACCEPT',
  data: { user_input: JSON.stringify(input) },
});
/**
 * A rejection carries no `user_input`, so its data is empty.
 */
const REJECTED = { action: 'REJECT', data: {} };

/**
 * Each card collects its answer in another way: one of several buttons, checkboxes, or a text
 * field. The last card also has its own button with the value 'submit', next to the
 * `confirm_action` of the whole reply.
 */
const WEEK = {
  type: 'cards',
  response: {
    confirm_action: 'Send',
    cancel_action: 'Not now',
    cards: [
      {
        id: 'week',
        title: 'Your week',
        content: 'How was it?',
        actions: ['Good', 'Fair', 'Bad'].map((label) => ({ type: 'button', label })),
      },
      {
        id: 'load',
        title: 'What was hard?',
        content: 'Select all that apply.',
        actions: ['Too much to do', 'Nobody to ask'].map((label) => ({ type: 'checkbox', label })),
      },
      {
        id: 'wish',
        title: 'A wish',
        content: 'What would make the next one better?',
        actions: [
          { type: 'input', label: 'Your wish', placeholder: 'Fewer meetings' },
          { type: 'button', label: 'Send', value: 'submit' },
        ],
      },
    ],
  },
};

export const Cards = () => <Reply text={WEEK} />;
/**
 * The outer keys are the card ids of `WEEK`. Inside, the answers are grouped by kind, and a text
 * input is keyed by its label, here 'Your wish'. Changing an id or a label in `WEEK` means
 * changing it here too.
 */
export const AcceptedCards = () => (
  <Reply
    text={WEEK}
    answer={accept({
      week: { buttons: ['Fair'] },
      load: { checkboxes: ['Nobody to ask'] },
      wish: { inputs: { 'Your wish': 'A second crane' } },
    })}
  />
);
export const RejectedCards = () => <Reply text={WEEK} answer={REJECTED} />;

/**
 * The id doubles as `question_key`, so one name identifies both the card and its answer.
 */
const ask = (id: string, heading: string, question: string, fields: object[]) => ({
  id,
  question_key: id,
  card_type: 'question',
  heading,
  question,
  fields,
});
/**
 * Label and value are the same, and all choices of one call share a group named after their type.
 * For 'radio' and 'At 6:00' this gives a field with the label and value 'At 6:00', the group
 * 'radio' and no options.
 */
const toChoices = (field_type: string, labels: readonly string[]) =>
  labels.map((label) => ({ field_type, label, value: label, group: field_type, options: [] }));

/**
 * The six questions each use another type of field. The buttons in `place` have no value, unlike
 * the choices from `toChoices`, so their label is all that identifies them. The last card asks
 * nothing: it sums up, and its button has the value 'submit'.
 */
const PLAN = {
  type: 'question_cards',
  response: {
    confirm_action: 'Create checklist',
    cards: [
      {
        ...ask('name', 'Who’s joining?', 'What is your new colleague’s name?', [
          { field_type: 'input', label: 'Name' },
        ]),
        note: 'As it stands in the contract.',
      },
      ask('place', 'Where?', 'Where will they work?', [
        { field_type: 'button', label: 'Warehouse' },
        { field_type: 'button', label: 'Office' },
      ]),
      ask('tools', 'Equipment', 'What do they need on the first day?', [
        ...toChoices('checkbox', ['Badge', 'Safety shoes', 'Phone']),
      ]),
      ask('shift', 'Shift', 'When do they begin?', toChoices('radio', ['At 6:00', 'At 14:00'])),
      ask('lunch', 'Lunch', 'Who shows them the canteen?', [
        ...toChoices('selectable_card', ['Jörg Brüning', 'Zoë Ødegård']),
      ]),
      ask('mentor', 'Contact', 'Who can they ask?', [
        { field_type: 'select', label: 'Contact', options: ['Ana Novak', 'Søren Åkesson'] },
      ]),
      {
        card_type: 'content',
        content_type: 'summarized',
        heading: 'The plan',
        desc: 'I’ll make a checklist from your answers.',
        inline_message: 'It can still be changed later.',
        fields: [{ field_type: 'button', label: 'Create checklist', value: 'submit' }],
      },
    ],
  },
};

export const QuestionCards = () => <Reply text={PLAN} />;
/**
 * Only three of the six questions have an answer, so the others have to be shown without one. The
 * checkboxes in `tools` are keyed by label, and those not ticked are left out.
 */
export const AcceptedQuestionCards = () => (
  <Reply text={PLAN} answer={accept({ name: 'Łucja', place: 'Office', tools: { Badge: true } })} />
);
export const RejectedQuestionCards = () => <Reply text={PLAN} answer={REJECTED} />;

/**
 * There is a null card, a title that is a number, an action that is a number, and one of an
 * unknown type.
 */
export const WrongCards = () => (
  <Reply
    text={{ type: 'cards', response: { cards: [null, { title: 5, actions: [7, { type: 'x' }] }] } }}
  />
);
/**
 * The cards stand directly in the text instead of in a `response`. Their parts are wrong as well:
 * a heading that is an object, fields that are a string or null, and options that are null, a
 * number or have a list as value.
 */
export const WrongQuestionCards = () => (
  <Reply
    text={{
      type: 'question_cards',
      cards: [
        { heading: { no: 'text' }, fields: 'none' },
        { fields: [null, { field_type: 'radio', options: [null, 3, { value: ['x'] }] }] },
      ],
    }}
  />
);
/**
 * The reply is well formed but has no cards, which is a different case from the wrong ones above.
 */
export const NoCards = () => <Reply text={{ type: 'cards', response: { cards: [] } }} />;
