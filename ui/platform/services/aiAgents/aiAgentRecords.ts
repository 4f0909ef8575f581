/** Somebody to talk to. */
export interface AiAgent {
  remoteId?: string;
  name?: string;
  version?: string | number;
  /** Its name, with the version where several bear it. */
  display_name?: string;
  welcomeMessage?: string;
  /** Chats opened for this agent talk to the supervisor, who calls it in. */
  globalSupervisor?: boolean;
  autoSuggestionsEnabled?: boolean;
  /** Takes files. */
  multiModalEnabled?: boolean;
  _links?: { message?: string; agentMessage?: string; history?: string; timeline?: string };
}

export type AiMessageStatus =
  | 'USER_CREATED'
  | 'AGENT_ACCEPTED'
  | 'USER_POLLING'
  | 'USER_CONFIRMING'
  | 'AGENT_COMPLETED'
  | 'MESSAGE_BLOCKING'
  | 'ERROR'
  | 'USER_ADDED_ATTACHMENT';

/** What an agent answers with, beside plain text. Its content comes from outside: check before use. */
export interface TypedReply {
  type?: string;
  response?: unknown;
  next_response_key?: string;
  uuid?: string;
  [field: string]: unknown;
}

/** Where the answers to a reply go. */
export interface AiReplyLinks {
  accept?: string;
  reject?: string;
  custom_action?: string;
  sync?: string;
  polling_url?: string;
  redirect_url?: string;
}

export interface AiReplySource {
  id?: string | number;
  source_type?: string;
  display_name?: string;
  link?: string;
  icon?: string;
}

export interface AiAgentAttachment {
  /** Empty until the file has arrived. */
  id: string;
  name: string;
  /** The extension of its name. */
  docType: string;
  /** For people: "12 KB". */
  size: string;
  state: 'uploading' | 'uploaded' | 'error' | 'default';
}

export interface AiAgentMessage {
  /** Unique within a chat, and the ISO moment of the message. */
  id: string;
  sender: 'user' | 'agent';
  text: string | TypedReply;
  status: AiMessageStatus;
  /** Names the agent's reply in requests and events; empty when there is none. */
  key: string;
  actions: AiReplyLinks;
  /** What the user has answered. */
  inputData?: { action: string; data: unknown };
  sources: AiReplySource[];
  attachments?: AiAgentAttachment[];
  /** What it is to take along, until any of it has arrived. */
  files?: readonly File[];
  /** The service can't be reached at the moment, so the reply is asked for less often. */
  isDelayed?: boolean;
  /** It waits for an answer that can't be given, so the conversation goes on without one. */
  isUnanswerable?: boolean;
  /** How a reply was awaited that hasn't come, and where it can be asked for again. */
  awaited?: Pick<AiAgentMessage, 'status' | 'text'> & { url: string };
  /** Goes to the service with this message, once; never shown. */
  hiddenContext?: ReadonlyMap<string, unknown>;
}

export type AiAgentReplyStatus =
  | 'WAITING_CONFIRMATION'
  | 'WAITING_SYNC_EXEC'
  | 'WAITING_EXTERNAL_SYNC'
  | 'WAITING_CONTEXT_SYNC'
  | 'WAITING_UI_SYNC'
  | 'OK'
  | 'ERROR'
  | 'STREAMING_MESSAGE'
  | 'REDIRECT';

/** What the service tells about a reply that is asked for. */
export interface AiReplyRecord {
  status?: AiAgentReplyStatus;
  session_id?: string;
  message_key?: string;
  /** A `TypedReply` or its JSON; any other text is the answer itself. */
  message?: unknown;
  sources?: unknown;
  _links?: AiReplyLinks;
}
