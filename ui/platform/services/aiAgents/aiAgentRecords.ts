/** An AI agent with which the user can chat. */
export interface AiAgent {
  remoteId?: string;
  name?: string;
  version?: string | number;
  /** The agent's name, with its version if several agents share the name. */
  display_name?: string;
  welcomeMessage?: string;
  /** Questions that the user can ask with a click, as long as the conversation is empty. */
  exampleQuestions?: string[];
  /** Whether chats with this agent go through the supervisor, an agent that involves other agents. */
  globalSupervisor?: boolean;
  autoSuggestionsEnabled?: boolean;
  /** Whether the agent accepts files. */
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

/** A reply other than plain text. Its content comes from outside, so check it before use. */
export interface TypedReply {
  type?: string;
  response?: unknown;
  next_response_key?: string;
  uuid?: string;
  [field: string]: unknown;
}

/** The addresses for continuing after a reply, such as those to which the user's answers are sent. */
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
  /** The id of the attached file. Empty until the file is uploaded. */
  id: string;
  name: string;
  /** The extension of the file's name. */
  docType: string;
  /** The file's size as it is shown to the user, such as "12 KB". */
  size: string;
  state: 'uploading' | 'uploaded' | 'error' | 'default';
}

export interface AiAgentMessage {
  /** The message's id, unique within a chat. It is the time of the message in ISO format. */
  id: string;
  sender: 'user' | 'agent';
  text: string | TypedReply;
  status: AiMessageStatus;
  /** Identifies the agent's reply in requests and events. Empty if there is no reply. */
  key: string;
  actions: AiReplyLinks;
  /** The user's answer to the agent's message, such as a confirmation. */
  inputData?: { action: string; data: unknown };
  sources: AiReplySource[];
  attachments?: AiAgentAttachment[];
  /** The user's files, kept until their upload succeeds. Afterwards, only `attachments` describes them. */
  files?: readonly File[];
  /** Whether the service can't be reached at the moment, so that the reply is requested less often. */
  isDelayed?: boolean;
  /** Whether the reply waits for an answer that the client can't give. The chat continues without it. */
  isUnanswerable?: boolean;
  /** For a reply that hasn't arrived: its address, and the state to which the message returns on a retry. */
  awaited?: Pick<AiAgentMessage, 'status' | 'text'> & { url: string };
  /** Sent to the service once, together with this message. The user never sees it. */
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

/** The service's response to a request for a reply. */
export interface AiReplyRecord {
  status?: AiAgentReplyStatus;
  session_id?: string;
  message_key?: string;
  /** A `TypedReply`, as an object or as JSON. Any other text is the reply itself. */
  message?: unknown;
  sources?: unknown;
  _links?: AiReplyLinks;
}
