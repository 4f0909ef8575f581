import { localize } from '@tovu/i18n';
import { formatFileSize, getFileExtension } from '../files/fileDescriptions';
import type {
  AiAgentAttachment,
  AiAgentMessage,
  AiReplyLinks,
  AiReplySource,
  TypedReply,
} from './aiAgentRecords';
import { getAnswerLabels } from './getAnswerLabels';
import { readReplyText } from './readReplyText';
import './texts';

interface TimelineMessage {
  type?: 'USER_TO_AGENT' | 'AGENT_TO_USER' | 'TOOL_TO_CONFIRM' | 'AGENT_TO_CONFIRM';
  message?: string | TypedReply | null;
  _links?: AiReplyLinks | null;
  input_data?: { action: string; data: unknown } | null;
  sources?: AiReplySource[] | null;
}

/** A message or an attachment in the history of a chat. */
export interface AiChatTimelineItem {
  kind: 'MESSAGE' | 'ATTACHMENT';
  date_time: string;
  /** The key of the agent's reply that the item belongs to. */
  key?: string | null;
  message?: TimelineMessage | null;
  attachment?: { id: string | number; file_name?: string; file_size?: number } | null;
}

/** A page of a chat's history, latest items first. */
export interface AiChatTimelinePage {
  items?: AiChatTimelineItem[] | null;
  /** The index of the page, from 0. */
  currentPage: number;
  totalSize: number;
  pageSize: number;
  hasHistoryLoadFailed?: boolean;
}

/** Whether the user can answer a reply. Only such a reply waits for the user. */
const isAnswerable = ({ accept, reject, custom_action }: AiReplyLinks) =>
  Boolean(accept || reject || custom_action);

/**
 * Converts items of the history to messages, in the same order: the latest come first. Only the latest
 * message can still wait for the user.
 */
export function mapTimelineToMessages(items: readonly AiChatTimelineItem[], isFirstPage = true) {
  const messages: AiAgentMessage[] = [];
  for (let index = 0; index < items.length; index++) {
    const item = items[index];
    if (item?.kind === 'MESSAGE' && item.message) {
      const isNewest = isFirstPage && messages.length === 0;
      if (item.message.input_data?.action) messages.push(toUserAction(item, item.message));
      const message = toMessage(item, item.message, isNewest && !messages.length);
      const attachments = message.sender === 'user' ? listAttachments(items, index + 1) : [];
      index += attachments.length;
      messages.push(attachments.length ? { ...message, attachments } : message);
    } else if (item?.kind === 'ATTACHMENT') {
      const attachments = listAttachments(items, index);
      if (!attachments.length) continue;
      index += attachments.length - 1;
      messages.push({
        ...createUserMessage(item.date_time, ''),
        status: 'USER_ADDED_ATTACHMENT',
        attachments,
      });
    }
  }
  return messages;
}

const NO_ANSWER = { action: '', data: {} };

const createUserMessage = (id: string, text: string): AiAgentMessage => ({
  id,
  sender: 'user',
  text,
  status: 'AGENT_COMPLETED',
  key: '',
  actions: {},
  inputData: NO_ANSWER,
  sources: [],
});

/** The user's answer to a reply, as a separate message right after the reply. */
function toUserAction({ date_time, key }: AiChatTimelineItem, message: TimelineMessage) {
  const { input_data, sources } = message;
  const labels = getAnswerLabels(readReplyText(message.message));
  return {
    ...createUserMessage(addMillisecond(date_time), labels[input_data?.action ?? ''] ?? ''),
    key: `${key ?? ''}:user-action`,
    inputData: input_data ?? NO_ANSWER,
    sources: sources ?? [],
  };
}

function toMessage(
  { date_time, key }: AiChatTimelineItem,
  { type, message, _links, input_data, sources }: TimelineMessage,
  isNewest: boolean,
): AiAgentMessage {
  const isUser = type === 'USER_TO_AGENT';
  const isToConfirm = type === 'TOOL_TO_CONFIRM' || type === 'AGENT_TO_CONFIRM';
  const actions = _links ?? {};
  const isWaiting = isNewest && isAnswerable(actions);
  return {
    id: date_time,
    sender: isUser ? 'user' : 'agent',
    text:
      (isUser ? message : readReplyText(message)) ||
      (isToConfirm ? localize('navixAI.pleaseConfirmAction') : ''),
    status: isWaiting ? 'USER_CONFIRMING' : isUser ? 'AGENT_ACCEPTED' : 'AGENT_COMPLETED',
    key: key ?? '',
    actions,
    inputData: input_data ?? NO_ANSWER,
    sources: sources ?? [],
  };
}

/** Lists the attachments that follow each other in a chat's history, beginning at the index `start`. */
function listAttachments(items: readonly AiChatTimelineItem[], start: number) {
  const attachments: AiAgentAttachment[] = [];
  for (const { kind, attachment } of items.slice(start)) {
    if (kind !== 'ATTACHMENT' || !attachment) break;
    const { id, file_name: name = '', file_size = 0 } = attachment;
    attachments.push({
      id: String(id),
      name,
      docType: getFileExtension(name),
      size: formatFileSize(file_size),
      state: 'default',
    });
  }
  return attachments;
}

function addMillisecond(moment: string) {
  const time = Date.parse(moment);
  return Number.isNaN(time) ? moment : new Date(time + 1).toISOString();
}
