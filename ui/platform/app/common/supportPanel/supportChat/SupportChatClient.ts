/** What the outside chat service gives, and what we ask of it. The script that the site names brings the rest. */

/** Somebody of the support side. */
export interface SupportAgent {
  nickname?: string | null;
  firstName?: string;
  surname?: string;
}

/** An answer that the support side offers. */
export interface ReplyAction {
  text?: string;
  postback?: string;
}

export interface PluginElement extends ReplyAction {
  type?: string;
  url?: string;
  fileName?: string;
  elements?: readonly PluginElement[];
}

interface Text {
  content?: string;
}

/** Which fields there are depends on the content's type. */
export interface MessagePayload {
  text?: string | Text;
  postback?: string;
  title?: Text;
  actions?: readonly ReplyAction[];
  elements?: readonly PluginElement[];
  media?: { url?: string; fileName?: string };
  url?: string;
}

export interface MessageContent {
  /** One of `CHAT_CONTENT_TYPES`, or one that we don't know. */
  type?: string;
  payload?: MessagePayload;
  /** Says the same without any form. */
  fallbackText?: string;
}

export interface SupportAttachment {
  id: string | number;
  fileName?: string;
  friendlyName?: string;
  url?: string;
}

export interface SupportMessage {
  id: string;
  /** The id that we have given it. */
  idOnExternalPlatform?: string;
  /** "inbound" is from the user, "outbound" from the support side. */
  direction: 'inbound' | 'outbound';
  createdAt: string;
  authorUser?: SupportAgent | null;
  messageContent?: MessageContent;
  attachments?: readonly SupportAttachment[];
}

export const SUPPORT_EVENT_TYPES = {
  AGENT_CHANGED: 'AGENT_CHANGED',
  QUEUE_CHANGED: 'QUEUE_CHANGED',
} as const;

/** Something that has happened between the messages. */
export interface SupportEvent {
  id: string;
  /** One of `SUPPORT_EVENT_TYPES`, or one that isn't shown. */
  type: string;
  createdAt: string;
  data?: { inboxAssignee?: SupportAgent | null; previousInboxAssignee?: SupportAgent | null };
  /** Who has caused it, where that is known. */
  context?: unknown;
}

export type ChatEntry = SupportMessage | SupportEvent;

export const isMessage = (entry: ChatEntry): entry is SupportMessage => 'direction' in entry;

/** A message whole, as the service stores it. */
export interface OutgoingMessage {
  messageContent: { type: string; payload: MessagePayload };
  attachments: [];
  thread: { idOnExternalPlatform?: string };
  consumer: { customFields: [] };
  consumerContact: { customFields: [] };
  idOnExternalPlatform: string;
  browserFingerprint: Record<string, string | null>;
}

/**
 * What each send rejects with when the service doesn't want the message. After any other failure, such as
 * a lost connection, nobody knows whether it has arrived.
 */
export interface SendRefusal {
  isRefused: true;
}

/**
 * One conversation. Each message has an id of ours, which stays the same when it is sent again: the
 * service takes it once. A send fulfils when the service has the message, and gives it back.
 */
export interface SupportThread {
  idOnExternalPlatform?: string;
  /** The newest entries, newest first, and who looks after the user. The older ones begin anew there. */
  recover(): Promise<{
    messages?: readonly ChatEntry[] | null;
    inboxAssignee?: SupportAgent | null;
  }>;
  /** The next older entries, newest first; nothing at the beginning. */
  loadMoreMessages(): Promise<readonly ChatEntry[] | null | undefined>;
  sendTextMessage(text: string, id: string): Promise<SupportMessage>;
  sendMessage(message: OutgoingMessage): Promise<SupportMessage>;
  sendAttachments(files: readonly File[], id: string): Promise<SupportMessage>;
  setCustomFields(fields: Record<string, string>): Promise<unknown>;
  /** Calls with each message of either side. Returns what stops it, as `on` does. */
  onMessageCreated(listener: (message: SupportMessage) => void): () => void;
}

export type ChatSignal =
  | 'agentTypingStarted'
  | 'agentTypingEnded'
  /** The connection was lost and is back. What has happened meanwhile isn't told. */
  | 'connectedAgain';

export interface SupportChatClient {
  connect(): Promise<unknown>;
  getThread(id: string): Promise<SupportThread | null | undefined>;
  /** Calls when another agent takes over, or another queue. */
  onEvent(listener: (event: SupportEvent) => void): () => void;
  on(signal: ChatSignal, listener: () => void): () => void;
}

/** What the script of the service offers. */
export interface SupportChatLibrary {
  createClient(channel: {
    brandId: string | number;
    channelId: string;
    customerId: string;
    environment?: string;
  }): SupportChatClient;
}
