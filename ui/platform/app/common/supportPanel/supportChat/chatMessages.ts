import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { formatDateTime } from '../../../../core/dates/dateFormatUtils';
import { isObject } from '../../../../runtime/objects/objectUtils';
import {
  type ChatEntry,
  type MessagePayload,
  type OutgoingMessage,
  type ReplyAction,
  SUPPORT_EVENT_TYPES,
  type SupportAgent,
  type SupportEvent,
  type SupportThread,
} from './SupportChatClient';
import './texts';

/** By id, oldest first. */
export type MessageList<Entry extends ChatEntry = ChatEntry> = ReadonlyMap<string, Entry>;

export function getAgentName(agent?: SupportAgent | null) {
  if (!agent) return '';
  return String(agent.nickname || [agent.firstName, agent.surname].filter(Boolean).join(' '));
}

/** Puts older entries, oldest first, in front of a list. What the list has already keeps its record. */
export function mergeMessages(list: MessageList, older: readonly ChatEntry[]): MessageList {
  return new Map([
    ...older.map((entry) => [entry.id, list.get(entry.id) ?? entry] as const),
    ...list,
  ]);
}

/** An entry without a readable time counts as the newest. */
const toMoment = ({ createdAt }: ChatEntry) => Date.parse(createdAt) || Number.POSITIVE_INFINITY;

/** Entries of the same moment keep their order. */
export function sortByTime(list: MessageList): MessageList {
  const moments = new Map([...list.values()].map((entry) => [entry, toMoment(entry)]));
  const getMoment = (entry: ChatEntry) => moments.get(entry) ?? 0;
  return new Map([...list].sort(([, a], [, b]) => getMoment(a) - getMoment(b)));
}

/** By the day on which each entry was created for the user, "YYYY-MM-DD". */
export function groupByDay<Entry extends ChatEntry>(list: MessageList<Entry>) {
  return Map.groupBy(list.values(), ({ createdAt }) => formatDateTime(createdAt, 'YYYY-MM-DD'));
}

export function getAgentAssignmentMessage({ data }: SupportEvent) {
  const agentName = getAgentName(data?.inboxAssignee);
  const previousName = getAgentName(data?.previousInboxAssignee);
  if (data?.inboxAssignee) {
    return data.previousInboxAssignee
      ? localize('settings.supportChat.agentReassignedMessage', { agentName })
      : localize('settings.supportChat.agentJoinedMessage', { agentName });
  }
  if (!data?.previousInboxAssignee) return undefined;
  return localize('settings.supportChat.agentLeftMessage', { agentName: previousName });
}

/** Only a transfer that somebody has made is told. */
export function getTransferMessage({ context }: SupportEvent) {
  const initiator = isObject(context) && context.initiator;
  if (!isObject(initiator) || initiator.type !== 'user') return undefined;
  return localize('settings.supportChat.agentTransferMessage');
}

/** What an event says in the conversation, if anything. */
export function describeEvent(event: SupportEvent) {
  if (event.type === SUPPORT_EVENT_TYPES.AGENT_CHANGED) return getAgentAssignmentMessage(event);
  if (event.type === SUPPORT_EVENT_TYPES.QUEUE_CHANGED) return getTransferMessage(event);
  return undefined;
}

export interface OutgoingContent {
  type: string;
  payload: MessagePayload;
}

export const toPostbackMessage = ({ postback, text }: ReplyAction): OutgoingContent => ({
  type: 'POSTBACK',
  payload: { postback, text },
});

export const toOutgoingMessage = (
  { type, payload }: OutgoingContent,
  { idOnExternalPlatform }: Pick<SupportThread, 'idOnExternalPlatform'>,
  id: string = crypto.randomUUID(),
): OutgoingMessage => ({
  messageContent: { type, payload },
  attachments: [],
  thread: { idOnExternalPlatform },
  consumer: { customFields: [] },
  consumerContact: { customFields: [] },
  idOnExternalPlatform: id,
  // The service wants the record, and does without what is in it.
  browserFingerprint: {
    ip: null,
    location: null,
    country: null,
    applicationType: null,
    deviceType: null,
    os: '',
    osVersion: '',
    browser: '',
    browserVersion: '',
    language: '',
  },
});

/** Tells the agent whom they are talking to. */
export const getChatCustomFields = (): Record<string, string> => ({
  company_name: User.company?.name ?? '',
  customer: User.full_name ?? '',
  company_short_name: User.company?.short_name ?? '',
  pod: User.environment?.pod ?? '',
  ...(User.primary_email && { customer_email_address: User.primary_email }),
});
