/*
 * Shows the chat with made-up data: a fixed conversation, a whole chat within a page, and a reply
 * that the user types as JSON. `say` builds the messages, and `Conversation` renders them without
 * the chat around them. The typed example builds its single message anew on each render, from the
 * JSON and the selected state.
 */
import { useState } from 'react';
import { TextAreaUnified } from '../../../components/formControls/inputs/TextAreaUnified';
import { RadioButton } from '../../../components/selection/RadioButton';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import type { AiAgentMessage } from '../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatEmbedded } from './AiAgentsChatEmbedded';
import { ChatInstance } from './ChatInstance';
import { AiAgentsChatMessageView } from './messages/AiAgentsChatMessageView';
import './AiAgentsChatContainer.css';

/**
 * `overflow` clips the chat at the rounded corners.
 */
const frame = { border: '1px solid var(--color-line)', borderRadius: 10, overflow: 'hidden' };

/**
 * Builds an agent's completed message, in which `changes` can replace each default because it is
 * spread last. The minute makes both id and key: 3 gives `2027-03-05T09:13:00.000Z` and `k3`.
 * Minutes within one list must differ, since the ids serve as React keys, and must stay between 0
 * and 49 to give a valid time.
 */
const say = (minute: number, text: AiAgentMessage['text'], changes: Partial<AiAgentMessage>) =>
  ({
    id: `2027-03-05T09:${10 + minute}:00.000Z`,
    sender: 'agent',
    text,
    key: `k${minute}`,
    status: 'AGENT_COMPLETED',
    actions: {},
    sources: [],
    ...changes,
  }) satisfies AiAgentMessage;

const OF_USER = { sender: 'user', status: 'AGENT_ACCEPTED' } as const;
const LINKS = {
  accept: '/example/accept',
  reject: '/example/reject',
  custom_action: '/example/custom',
};

/**
 * Each entry stands for another look of a message, among them a reply with sources, a failed
 * attachment, a question to confirm, an object with nothing but a type instead of text, and a
 * message broken off after two words.
 */
const MESSAGES: AiAgentMessage[] = [
  say(
    1,
    'Who worked longer than planned last week, and why? I need it for the meeting at ten.',
    OF_USER,
  ),
  say(
    2,
    '**Jörg Weißmüller** did, by 4:30 hours. Two evenings were for the crane on the north pier.',
    {
      sources: [
        {
          id: 1,
          source_type: 'link',
          display_name: 'Hours of the team',
          link: 'team/hours',
          icon: 'icon-time',
        },
        { id: 2, source_type: 'document', display_name: 'Rules on overtime, section 4' },
      ],
    },
  ),
  say(3, 'Add these, please.', {
    ...OF_USER,
    attachments: [
      { id: '1', name: 'Overtime in June.xlsx', docType: 'xlsx', size: '48 KB', state: 'uploaded' },
      { id: '', name: 'Gate 4.heic', docType: 'heic', size: '31 MB', state: 'error' },
    ],
  }),
  say(4, 'Shall I tell Jörg that his hours are confirmed?', {
    status: 'USER_CONFIRMING',
    actions: LINKS,
  }),
  say(5, 'The assistant has lost its thread. Ask again.', { status: 'ERROR' }),
  say(6, { type: 'from-next-year' }, {}),
  say(7, 'Then tell him yourself', { ...OF_USER, status: 'ERROR' }),
  say(8, 'Let me', { status: 'USER_POLLING' }),
];

/**
 * `minmax(0, 1fr)` lets the column become narrower than its content, so that a wide message can't
 * stretch the grid.
 */
const Conversation = ({ messages }: { messages: readonly AiAgentMessage[] }) => (
  <ChatInstance id="gallery-messages">
    <div style={{ display: 'grid', gap: 24, gridTemplateColumns: 'minmax(0, 1fr)' }}>
      {messages.map((message) => (
        <AiAgentsChatMessageView key={message.id} message={message} isFullPageModeOn={false} />
      ))}
    </div>
  </ChatInstance>
);

export const Messages = () => (
  <div style={{ maxWidth: 372 }}>
    <Conversation messages={MESSAGES} />
  </div>
);

/** A chat within a page, with the agents of the sandbox. */
export const InPage = () => (
  <div style={{ ...frame, height: 560 }}>
    <AiAgentsChatEmbedded
      messageStoreInstanceId="gallery"
      agentTitle="Overtime in March"
      isEnableContextSplitView
    />
  </div>
);

/**
 * The keys are both the values and the labels of the radio buttons. The last two entries set no
 * status, so they keep `AGENT_COMPLETED` from `say`.
 */
const STATES: Record<string, Partial<AiAgentMessage>> = {
  waiting: { status: 'USER_CONFIRMING', actions: LINKS },
  accepted: { inputData: { action: 'ACCEPT', data: {} } },
  rejected: { inputData: { action: 'REJECT', data: {} } },
};

/** Shows any reply that the user enters as JSON. */
export const TypedByHand = () => {
  const [json, setJson] = useState('{ "type": "text", "response": "Two days are **left**." }');
  const [state, setState] = useState('waiting');
  // The message has the same id after each edit, so the key of `Conversation` contains the JSON
  // and the state. A change of either mounts it anew, and nothing that the old message kept in its
  // component state remains.
  return (
    <div style={{ display: 'grid', gap: 16, maxWidth: 400, gridTemplateColumns: 'minmax(0, 1fr)' }}>
      <TextAreaUnified isFullArea label="Reply as JSON" value={json} onChange={setJson} />
      <RadioButtonGroup
        isHorizontalAlignment
        label="State"
        value={state}
        onChange={(value) => setState(String(value))}
      >
        {Object.keys(STATES).map((value) => (
          <RadioButton key={value} value={value} label={value} />
        ))}
      </RadioButtonGroup>
      <Conversation key={json + state} messages={[say(9, parse(json), STATES[state] ?? {})]} />
    </div>
  );
};

/**
 * Turns the typed JSON into the content of a message. The cast checks nothing, so valid JSON of
 * any shape gets through: `5` gives a number.
 */
function parse(json: string) {
  try {
    return JSON.parse(json) as AiAgentMessage['text'];
  } catch (error) {
    // JSON is often invalid while the user is still typing. The error's text then becomes the
    // message, instead of breaking the render.
    return String(error);
  }
}
