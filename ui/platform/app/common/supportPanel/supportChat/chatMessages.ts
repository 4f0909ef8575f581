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

/** The messages and events of a chat by id, oldest first. */
export type MessageList<Entry extends ChatEntry = ChatEntry> = ReadonlyMap<string, Entry>;

export function getAgentName(agent?: SupportAgent | null) {
  if (!agent) return '';
  return String(agent.nickname || [agent.firstName, agent.surname].filter(Boolean).join(' '));
}

/** Adds older entries, oldest first, to the start of a list. Entries of the list aren't replaced. */
export function mergeMessages(list: MessageList, older: readonly ChatEntry[]): MessageList {
  return new Map([
    ...older.map((entry) => [entry.id, list.get(entry.id) ?? entry] as const),
    ...list,
  ]);
}

/** The time by which an entry is sorted. An entry without a valid time counts as the latest. */
const toMoment = ({ createdAt }: ChatEntry) => Date.parse(createdAt) || Number.POSITIVE_INFINITY;

/** Sorts entries by time. Entries with the same time keep their order. */
export function sortByTime(list: MessageList): MessageList {
  const moments = new Map([...list.values()].map((entry) => [entry, toMoment(entry)]));
  const getMoment = (entry: ChatEntry) => moments.get(entry) ?? 0;
  return new Map([...list].sort(([, a], [, b]) => getMoment(a) - getMoment(b)));
}

/** Groups entries by the day of their creation in the user's time zone, as "YYYY-MM-DD". */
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

/** Returns a text only if a person has transferred the chat, and not the service by itself. */
export function getTransferMessage({ context }: SupportEvent) {
  const initiator = isObject(context) && context.initiator;
  if (!isObject(initiator) || initiator.type !== 'user') return undefined;
  return localize('settings.supportChat.agentTransferMessage');
}

/** The text that describes an event in the conversation, or `undefined` if the event isn't shown. */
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
  // The service requires this record, but ignores its values.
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

/** Data about the user that the support agent can see. */
export const getChatCustomFields = (): Record<string, string> => ({
  company_name: User.company?.name ?? '',
  customer: User.full_name ?? '',
  company_short_name: User.company?.short_name ?? '',
  pod: User.environment?.pod ?? '',
  ...(User.primary_email && { customer_email_address: User.primary_email }),
});
