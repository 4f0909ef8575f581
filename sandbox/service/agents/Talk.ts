import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import type { Intent } from './intents';
import type { Subject } from './Question';
import type { Reply } from './Reply';

export interface StoredFile {
  id: string;
  file_name: string;
  data: Buffer;
}

/** What the user has written or sent, or an agent's reply. */
type Entry = { text: string; key: string } | { file: StoredFile } | { reply: Reply };

/** The conversation between a user and an agent. */
export interface Talk {
  account_id: number;
  agent_id: string;
  /** Whether the user sees replies while they are being written. */
  isStreamed: boolean;
  session_id: string;
  /** The messages, files and replies of the conversation, the oldest first. All have different times. */
  entries: (Entry & { date_time: string })[];
  /** What the last question was about. */
  topic?: { intent: Intent; subject: Subject };
}

const PAGE_SIZE = 20;

/** Keeps entries 2 ms apart, so that clients can insert the user's response right after a reply. */
export function addEntry({ entries }: Talk, entry: Entry, moment = now()) {
  const last = entries.at(-1);
  const earliest = last && Temporal.Instant.from(last.date_time).add({ milliseconds: 2 });
  const isLate = !earliest || Temporal.Instant.compare(moment, earliest) > 0;
  const date_time = (isLate ? moment : earliest).toString({ smallestUnit: 'millisecond' });
  entries.push({ ...entry, date_time });
}

export const hasReply = ({ entries }: Talk, reply: Reply) =>
  entries.some((entry) => 'reply' in entry && entry.reply === reply);

export function removeReply(talk: Talk, reply: Reply) {
  talk.entries = talk.entries.filter((entry) => !('reply' in entry) || entry.reply !== reply);
}

export function replaceReply(talk: Talk, old: Reply, reply: Reply) {
  talk.entries = talk.entries.map((entry) =>
    'reply' in entry && entry.reply === old ? { ...entry, reply } : entry,
  );
}

/** The files that the user has sent since the last message. */
export function listNewFiles({ entries }: Talk): StoredFile[] {
  const last = entries.findLastIndex((entry) => !('file' in entry));
  return entries.slice(last + 1).flatMap((entry) => ('file' in entry ? entry.file : []));
}

/** A page of the conversation, the latest entries first. */
export function describeTimeline({ entries }: Talk, page: number) {
  const start = page * PAGE_SIZE;
  return {
    items: entries
      .toReversed()
      .slice(start, start + PAGE_SIZE)
      .map(describeEntry),
    currentPage: page,
    totalSize: entries.length,
    pageSize: PAGE_SIZE,
  };
}

function describeEntry({ date_time, ...entry }: Talk['entries'][number]) {
  if ('file' in entry) {
    const { id, file_name, data } = entry.file;
    return { kind: 'ATTACHMENT', date_time, attachment: { id, file_name, file_size: data.length } };
  }
  if ('text' in entry) {
    const { key, text } = entry;
    return { kind: 'MESSAGE', date_time, key, message: { type: 'USER_TO_AGENT', message: text } };
  }
  const { reply } = entry;
  const isWaiting = reply.status === 'WAITING_CONFIRMATION';
  return {
    kind: 'MESSAGE',
    date_time,
    key: reply.key,
    message: {
      type: isWaiting ? 'AGENT_TO_CONFIRM' : 'AGENT_TO_USER',
      message: reply.isDone || isWaiting ? reply.message : standIn(reply),
      _links: reply.links,
      input_data: reply.input,
      sources: reply.answer?.sources ?? [],
    },
  };
}

/** Stands for an unfinished reply, and makes clients request the reply itself. */
const standIn = ({ key, created_at }: Reply) => ({
  type: 'async_response',
  response: { created_at, requires_polling: true },
  next_response_key: key,
});
