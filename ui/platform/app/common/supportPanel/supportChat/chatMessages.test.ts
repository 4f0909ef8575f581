/*
 * Checks how chat entries are named, merged, sorted and grouped, and what `readMessage` extracts
 * from each type of content. Small builders make entries with just the fields that the tested
 * functions read. `User` is shared by the whole module, so tests that depend on it set it
 * themselves.
 */
import { User } from '@tovu/runtime';
import { describe, expect, test } from 'vitest';
import {
  describeEvent,
  getAgentName,
  getChatCustomFields,
  groupByDay,
  mergeMessages,
  sortByTime,
} from './chatMessages';
import { readMessage } from './readMessage';
import type { MessageContent, SupportMessage } from './SupportChatClient';

/**
 * The empty nickname must count as missing, so Mara goes by first name and surname, while Tom's
 * nickname wins over "Thomas".
 */
const MARA = { nickname: '', firstName: 'Mara', surname: 'Lindqvist' };
const TOM = { nickname: 'Tom', firstName: 'Thomas' };

// An agent with only a surname gets no leading space, because missing parts are dropped before
// joining.
test('agents go by their short name, where they have one', () => {
  expect([undefined, null, MARA, TOM, { surname: 'Okafor' }].map(getAgentName)).toEqual([
    '',
    '',
    'Mara Lindqvist',
    'Tom',
    'Okafor',
  ]);
});

/**
 * Which of the two agents is set decides the text: both mean a takeover, only the new one a
 * joining, only the previous one a leaving.
 */
const change = (inboxAssignee: typeof MARA | null, previousInboxAssignee: typeof MARA | null) => ({
  type: 'AGENT_CHANGED',
  data: { inboxAssignee, previousInboxAssignee },
});
/**
 * The context is `unknown` because the service may send anything there, such as the array below,
 * which has no `initiator` of its own.
 */
const pass = (context?: unknown) => ({ type: 'QUEUE_CHANGED', context });

test.each([
  [change(MARA, null), 'Mara Lindqvist has joined the chat'],
  [change(MARA, MARA), 'Mara Lindqvist has taken over the chat'],
  [change(null, MARA), 'Mara Lindqvist has left the chat'],
  [change(null, null), undefined],
  [pass({ initiator: { type: 'user' } }), 'You’re being transferred to another agent'],
  [pass({ initiator: { type: 'rule' } }), undefined],
  [pass([{ initiator: { type: 'user' } }]), undefined],
  [pass(), undefined],
  [{ type: 'CASE_CLOSED' }, undefined],
])('%j says: %s', (event, text) => {
  // The id and time are only there to complete the type, as `describeEvent` doesn't read them.
  expect(describeEvent({ id: '1', createdAt: '', ...event })).toBe(text);
});

const at = (id: string, createdAt: string): SupportMessage => ({
  id,
  createdAt,
  direction: 'inbound',
});
/**
 * Keyed by id like the real `MessageList`, so the order of the array becomes the order of the map.
 */
const toList = (messages: SupportMessage[]) => new Map(messages.map((one) => [one.id, one]));

// "b" is in both lists. It takes its place from the older entries, but `toBe` requires the very
// object that the list already held, not the copy with the time "other".
test('older messages come first, each once, and what is there stays the same', () => {
  const list = toList([at('b', '2'), at('c', '3')]);
  const merged = mergeMessages(list, [at('a', '1'), at('b', 'other')]);
  expect([...merged.keys()]).toEqual(['a', 'b', 'c']);
  expect(merged.get('b')).toBe(list.get('b'));
});

// 13:00 at +01:00 is 12:00 UTC, so both noons tie and keep their order. "soon" can't be parsed and
// goes last, although it was first in the list.
test('messages stand by their moment, however it is written', () => {
  const list = toList([
    at('unknown', 'soon'),
    at('noon', '2027-03-14T12:00:00Z'),
    at('also noon', '2027-03-14T13:00:00+01:00'),
    at('morning', '2027-03-14T09:00:00Z'),
  ]);
  expect([...sortByTime(list).keys()]).toEqual(['morning', 'noon', 'also noon', 'unknown']);
});

// New York is five hours behind UTC in January, so 04:59:59Z is still 23:59:59 on the 14th, and
// 05:00:00Z is midnight on the 15th.
test('a day ends at midnight where the user is', () => {
  User.set({ timezone: { name: 'America/New_York' } });
  const days = groupByDay(
    toList([at('before', '2027-01-15T04:59:59Z'), at('after', '2027-01-15T05:00:00Z')]),
  );
  // Reset before the assertion, so that a failing one doesn't leave the time zone to later tests.
  User.set({ timezone: undefined });
  expect([...days.keys()]).toEqual(['2027-01-14', '2027-01-15']);
});

// Missing company data becomes an empty string, whereas a missing email address adds no field.
test.each([
  [
    { full_name: 'Zoë', primary_email: undefined, company: undefined, environment: undefined },
    { company_name: '', customer: 'Zoë', company_short_name: '', pod: '' },
  ],
  [
    {
      full_name: 'Zoë',
      primary_email: 'z@a.example',
      company: { name: 'A & B', short_name: 'ab' },
    },
    {
      company_name: 'A & B',
      customer: 'Zoë',
      company_short_name: 'ab',
      pod: '',
      customer_email_address: 'z@a.example',
    },
  ],
])('an agent knows of %j', (user, fields) => {
  User.set(user);
  expect(getChatCustomFields()).toEqual(fields);
});

describe('what a message shows', () => {
  // Wraps the elements in a single outer element, since `readMessage` looks only at the first one
  // of a plugin's payload.
  const plugin = (type: string, ...elements: object[]) =>
    ({ type: 'PLUGIN', payload: { elements: [{ type, elements }] } }) as MessageContent;
  const link = { type: 'BUTTON', text: 'Read', url: 'https://a.example' };
  // The empty address makes this button a suggested reply, where `link` counts as a link.
  const reply = { type: 'BUTTON', text: 'Yes', url: '', postback: 'yes' };
  const file = { id: 1, fileName: 'a.pdf' };

  // The expected objects name only the parts that matter to a case, but a list in them must match
  // in full. The menu puts its title before its subtitle whatever their order, and keeps only its
  // first button. The card joins its texts "a" and "b" into one with a line break.
  test.each<[string, MessageContent | undefined, object]>([
    ['a text', { type: 'TEXT', payload: { text: 'Hi' } }, { texts: ['Hi'], attachments: [file] }],
    ['files alone', { type: 'TEXT', payload: {} }, { texts: [], attachments: [file] }],
    [
      'quick replies',
      { type: 'QUICK_REPLIES', payload: { text: { content: 'Well?' }, actions: [reply] } },
      { texts: ['Well?'], replies: [reply], isList: false },
    ],
    [
      'a list',
      {
        type: 'LIST_PICKER',
        payload: { text: { content: 'A' }, title: { content: 'B' }, actions: [reply] },
      },
      { texts: ['A', 'B'], replies: [reply], isList: true },
    ],
    [
      'a link',
      {
        type: 'RICH_LINK',
        payload: { media: { url: 'p' }, title: { content: 'Read' }, url: link.url },
      },
      { image: { url: 'p' }, links: [{ text: 'Read', url: link.url }] },
    ],
    [
      'a menu whose button leads nowhere',
      plugin('MENU', { type: 'SUBTITLE', text: 'b' }, { type: 'TITLE', text: 'a' }, reply, link),
      { texts: ['a', 'b'], button: reply, links: [], replies: [] },
    ],
    [
      'texts with buttons',
      plugin('CARD', { type: 'TEXT', text: 'a' }, link, reply, { type: 'TEXT', text: 'b' }),
      { texts: ['a\nb'], links: [link], replies: [reply] },
    ],
    ['a survey', plugin('SATISFACTION_SURVEY', link), { survey: [link], texts: [] }],
    ['a kind that came later', { type: 'TOUR', fallbackText: 'Later' }, { texts: ['Later'] }],
    ['a kind without its content', { type: 'PLUGIN', fallbackText: 'Later' }, { texts: ['Later'] }],
    [
      'what is no list',
      JSON.parse('{"type": "QUICK_REPLIES", "payload": {"actions": {}, "text": 7}}'),
      { texts: [], replies: [] },
    ],
    [
      'records where a text belongs',
      JSON.parse(
        '{"type": "QUICK_REPLIES", "payload": {"actions": [{"text": {"content": "A"}, "url": {}}]}}',
      ),
      { replies: [{ text: 'A', url: undefined }] },
    ],
    ['nothing', undefined, { texts: [], replies: [], attachments: [] }],
  ])('%s', (_, messageContent, shown) => {
    // Each case carries the file, but only text and postback messages show attachments. That is
    // why "nothing" expects an empty list, and why "files alone" isn't taken for an empty message.
    const message = { ...at('1', ''), messageContent, attachments: [file] };
    expect(readMessage(message)).toMatchObject(shown);
  });
});
