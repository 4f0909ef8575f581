import type { AiAgent } from '../../../services/aiAgents/aiAgentRecords';

export interface InitialChatState {
  agent?: AiAgent;
  /** Sent automatically when the chat opens. */
  message?: string;
  /** Sent with the first message, but not shown. */
  hiddenContext?: ReadonlyMap<string, unknown> | Readonly<Record<string, unknown>>;
  isStartingNewSession?: boolean;
}
