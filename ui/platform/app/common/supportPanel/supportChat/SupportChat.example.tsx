/*
 * Shows the support chat view in fixed states, without a service behind it. Small helpers build
 * entries whose ids and times come from one counter, and `toList` turns them into the map that the
 * view expects. `Chat` lays the differences of each example over the shared `STATE` and keeps the
 * unsent messages itself, so that writing, replying and removing work in the examples.
 */
import { useState } from 'react';
import type { UnsentMessage } from './ChatMemory';
import { type MessageList, type OutgoingContent, toPostbackMessage } from './chatMessages';
import { ExampleChatPanel } from './ExampleChatPanel';
import type { ChatEntry, MessageContent, SupportMessage } from './SupportChatClient';
import { SupportChatView } from './SupportChatView';
import type { ConversationState } from './SupportConversation';

/**
 * Mara has an empty nickname but a full name, and Tom has only a nickname, so the examples contain
 * both forms of an agent.
 */
const MARA = { nickname: '', firstName: 'Mara', surname: 'Lindqvist' };
const TOM = { nickname: 'Tom' };
/**
 * The picture is part of the address, so the examples need no network for it. It has to be
 * encoded, because the "#" of a colour would otherwise start the address's fragment and cut the
 * picture off.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 140" width="320" height="140"><rect width="320" height="140" fill="#d9eff1"/><path d="m0 140 90-74 62 50 44-34 124 58z" fill="#1f7a82"/></svg>',
)}`;

let count = 0;
/**
 * Each call gives the next id and a time seven minutes later: "entry 1" is at 15:20 plus 7
 * minutes, 15:27 UTC, and "entry 2" at 15:34. The order of the calls is thus the order in time,
 * and entries have to be written oldest first.
 */
const at = () => {
  count += 1;
  const createdAt = Temporal.Instant.from('2027-03-14T15:20:00Z').add({ minutes: count * 7 });
  return { id: `entry ${count}`, createdAt: createdAt.toString() };
};
const fromUser = (text: string): SupportMessage => ({
  ...at(),
  direction: 'inbound',
  messageContent: { type: 'TEXT', payload: { text } },
});
/**
 * `more` is spread last, so it can replace the author as well as add attachments.
 */
const fromSupport = (
  messageContent: MessageContent,
  more: Partial<SupportMessage> = {},
): SupportMessage => ({
  ...at(),
  direction: 'outbound',
  authorUser: MARA,
  messageContent,
  ...more,
});
const say = (text: string): MessageContent => ({ type: 'TEXT', payload: { text } });
/**
 * Wraps the parts in one outer element that carries the type. `plugin('MENU', parts)` gives a
 * payload with a single "MENU" element, whose own `elements` are the parts.
 */
const plugin = (type: string, elements: object[]): MessageContent => ({
  type: 'PLUGIN',
  payload: { elements: [{ type, elements }] },
});

/**
 * The map keeps the order of the array. Two entries with the same id would become one, which the
 * counter in `at` prevents.
 */
const toList = (entries: ChatEntry[]): MessageList =>
  new Map(entries.map((entry) => [entry.id, entry]));

/**
 * Contains a change from nobody to Mara and one from Mara to Tom, a queue event that the user
 * caused, a text with a line break, and a long address without spaces, which shows how such text
 * fits into the panel.
 */
const TALK = toList([
  fromUser('My pay slip for last month is missing.'),
  {
    ...at(),
    type: 'AGENT_CHANGED',
    data: { inboxAssignee: MARA, previousInboxAssignee: null },
  },
  fromSupport(say('Hello! I’ll look into it. You can keep working in the meantime.')),
  fromSupport({
    type: 'QUICK_REPLIES',
    payload: {
      text: { content: 'Is it about one of these?' },
      actions: ['Pay', 'Time off', 'A colleague, please'].map((text) => ({ text, postback: text })),
    },
  }),
  { ...at(), type: 'QUEUE_CHANGED', context: { initiator: { type: 'user' } } },
  {
    ...at(),
    type: 'AGENT_CHANGED',
    data: { inboxAssignee: TOM, previousInboxAssignee: MARA },
  },
  fromSupport(say('Hello, I’m Tom.\nIt’s there now: open Pay, then Pay slips.'), {
    authorUser: TOM,
  }),
  fromUser('Thanks! https://intranet.example/payroll/2027/march/statement-of-earnings-4711'),
]);

/**
 * One message for each kind of content, with some edge cases. "Show me around" has an empty
 * address, the choices of the list have no `postback`, one file name contains characters that are
 * special in HTML, and the `GUIDED_TOUR` message has no payload, only a `fallbackText`.
 */
const KINDS = toList([
  fromSupport(
    plugin('TEXT_AND_BUTTONS', [
      { type: 'TEXT', text: 'Pay comes on the last working day of the month.' },
      { type: 'TEXT', text: 'Hours that are approved later count for the next one.' },
      { type: 'BUTTON', text: 'How pay works', url: 'https://help.example/pay' },
      { type: 'BUTTON', text: 'That doesn’t help', postback: 'colleague' },
    ]),
  ),
  fromSupport({
    type: 'LIST_PICKER',
    payload: {
      text: { content: 'What is it about?' },
      title: { content: 'Choose one' },
      actions: ['Holiday', 'Sick leave', 'Parental leave'].map((text) => ({ text })),
    },
  }),
  fromSupport({
    type: 'RICH_LINK',
    payload: {
      media: { url: picture, fileName: 'Hills' },
      title: { content: 'All guides' },
      url: 'https://help.example',
    },
  }),
  fromSupport(
    plugin('MENU', [
      { type: 'FILE', url: picture, fileName: 'Hills' },
      { type: 'TITLE', text: 'Your first week' },
      { type: 'SUBTITLE', text: 'Clock in, request time off, find people' },
      { type: 'BUTTON', text: 'Show me around', url: '' },
    ]),
  ),
  fromSupport(say('Here are the forms.'), {
    attachments: ['Travel expenses.pdf', 'Notes on <copy> & paste, second version.docx'].map(
      (fileName) => ({ id: fileName, fileName, url: 'https://files.example/1' }),
    ),
  }),
  fromSupport({ type: 'GUIDED_TOUR', fallbackText: 'The tour needs a newer version.' }),
  fromSupport(
    plugin('SATISFACTION_SURVEY', [
      { type: 'TEXT', text: 'How was this chat?' },
      { type: 'IFRAME_BUTTON', text: 'Rate it', url: 'https://survey.example/1' },
    ]),
  ),
]);

/**
 * A conversation that has loaded and works. The examples state only what differs from it.
 */
const STATE: ConversationState = {
  messages: TALK,
  unsent: [],
  agentName: 'Tom',
  isAgentTyping: false,
  isRecovered: true,
  isOpen: true,
  isLoading: false,
  hasFailed: false,
  hasMoreMessages: true,
  isLoadingMore: false,
  hasFailedToLoadMore: false,
};

/** Messages that the user writes in this chat stay in the state "sending". */
function Chat({ draft, ...changes }: Partial<ConversationState> & { draft?: string }) {
  // The prop is only the starting value. Later renderings of the example don't replace what the
  // user has written or removed since.
  const [unsent, setUnsent] = useState(changes.unsent ?? []);
  const add = (content: OutgoingContent) =>
    setUnsent([...unsent, { ...at(), threadId: '', content, state: 'sending' }]);
  return (
    <ExampleChatPanel>
      <SupportChatView
        conversation={{ ...STATE, ...changes, unsent }}
        draft={draft}
        onDraftChange={() => {}}
        handleSendTextMessage={(text) => add({ type: 'TEXT', payload: { text } })}
        handleSendMessage={add}
        handleFileUpload={() => false}
        handleLoadMoreMessages={() => {}}
        onSendAgain={() => {}}
        onDiscard={(id) => setUnsent(unsent.filter((message) => message.id !== id))}
        onRetry={() => {}}
      />
    </ExampleChatPanel>
  );
}

/**
 * Builds the content the way a pressed reply does, here from an action without a `postback`.
 */
const toUnsent = (text: string, state: UnsentMessage['state']): UnsentMessage => ({
  ...at(),
  threadId: '',
  state,
  content: toPostbackMessage({ text }),
});

export const Talk = () => <Chat isAgentTyping draft="One more thing: " />;

export const EveryKind = () => <Chat messages={KINDS} />;

/**
 * The waiting message offers another try and removal, the one being sent doesn't. New entries are
 * created at each rendering, but `Chat` keeps the first ones.
 */
export const Unsent = () => (
  <Chat
    hasFailed
    unsent={[toUnsent('Is it there by tomorrow?', 'waiting'), toUnsent('I need it.', 'sending')]}
  />
);

/**
 * A conversation without any entry and without an agent's name.
 */
export const New = () => <Chat hasMoreMessages={false} agentName="" messages={new Map()} />;

/**
 * Nothing was ever loaded here, unlike in `Unsent`, where the connection fails with the messages
 * already on the screen.
 */
export const Unreachable = () => (
  <Chat hasFailed isOpen={false} isRecovered={false} hasMoreMessages={false} messages={new Map()} />
);
