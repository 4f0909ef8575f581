import type { AiAgent } from '../../../services/aiAgents/aiAgentRecords';

/** What a chat starts with when it is opened. */
export interface InitialChatState {
  agent?: AiAgent;
  /** Sent automatically when the chat opens. */
  message?: string;
  /** Sent with the first message, but not shown. */
  hiddenContext?: ReadonlyMap<string, unknown> | Readonly<Record<string, unknown>>;
  isStartingNewSession?: boolean;
}
