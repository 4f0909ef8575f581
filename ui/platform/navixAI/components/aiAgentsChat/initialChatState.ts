import type { AiAgent } from '../../../services/aiAgents/aiAgentRecords';

/** What a chat is opened for. */
export interface InitialChatState {
  /** Whom to talk to. */
  agent?: AiAgent;
  /** Is said by itself. */
  message?: string;
  /** Goes with the first message, and isn't shown. */
  hiddenContext?: ReadonlyMap<string, unknown> | Readonly<Record<string, unknown>>;
  isStartingNewSession?: boolean;
}
