/** Types of the outside chat service. Its client comes from a script that the site's settings name. */

/** A member of the support team. */
export interface SupportAgent {
  nickname?: string | null;
  firstName?: string;
  surname?: string;
}

/** A reply that the support suggests to the user. */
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

/** Which fields there are depends on the type of the chat message's content. */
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
  /** The content's type: one of `CHAT_CONTENT_TYPES`, or a type that the client doesn't know. */
  type?: string;
  payload?: MessagePayload;
  /** The message as plain text, shown if the client doesn't know the type of the content. */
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
  /** The id that the client has created for a message from the user. */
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

/** An event in the chat, such as another support agent taking over. */
export interface SupportEvent {
  id: string;
  /** The event's type: one of `SUPPORT_EVENT_TYPES`, or one that isn't shown. */
  type: string;
  createdAt: string;
  data?: { inboxAssignee?: SupportAgent | null; previousInboxAssignee?: SupportAgent | null };
  /** Who has caused the event in the conversation, if known. */
  context?: unknown;
}

export type ChatEntry = SupportMessage | SupportEvent;

export const isMessage = (entry: ChatEntry): entry is SupportMessage => 'direction' in entry;

/** A message with all fields that the service requires. */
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
 * Sending a message rejects with this record if the service refuses the message. After any other failure,
 * such as a lost connection, it is unknown whether the message has arrived.
 */
export interface SendRefusal {
  isRefused: true;
}

/**
 * A conversation. Each message from the user has an id that the client creates. The id stays the same when
 * the message is sent again, so that the service stores the message only once. Sending resolves with the
 * stored message.
 */
export interface SupportThread {
  idOnExternalPlatform?: string;
  /** Loads the latest messages and events, latest first. `loadMoreMessages` continues with older ones. */
  recover(): Promise<{
    messages?: readonly ChatEntry[] | null;
    inboxAssignee?: SupportAgent | null;
  }>;
  /** Loads the next older messages and events, latest first. Resolves with no entries if there are none. */
  loadMoreMessages(): Promise<readonly ChatEntry[] | null | undefined>;
  sendTextMessage(text: string, id: string): Promise<SupportMessage>;
  sendMessage(message: OutgoingMessage): Promise<SupportMessage>;
  sendAttachments(files: readonly File[], id: string): Promise<SupportMessage>;
  setCustomFields(fields: Record<string, string>): Promise<unknown>;
  /** Calls the listener for each message of either side. Returns a function that removes the listener. */
  onMessageCreated(listener: (message: SupportMessage) => void): () => void;
}

export type ChatSignal =
  | 'agentTypingStarted'
  | 'agentTypingEnded'
  /** The chat's connection is back after it was lost. Events that happened in between aren't sent again. */
  | 'connectedAgain';

export interface SupportChatClient {
  connect(): Promise<unknown>;
  getThread(id: string): Promise<SupportThread | null | undefined>;
  /** Calls the listener when the chat is passed to another support agent or group of agents. */
  onEvent(listener: (event: SupportEvent) => void): () => void;
  on(signal: ChatSignal, listener: () => void): () => void;
}

/** The global object that the script of the chat service defines. */
export interface SupportChatLibrary {
  createClient(channel: {
    brandId: string | number;
    channelId: string;
    customerId: string;
    environment?: string;
  }): SupportChatClient;
}
