/*
 * Sends the user's verdict on a chat to the service, and shows the outcome among the chat's status
 * messages. A failure is logged and returned as false, so callers needn't catch it.
 */
import { localize } from '@tovu/i18n';
import { sendFeedback } from '../../../../services/aiAgents/AiAgentsService';
import { AI_FEEDBACK_SOURCE } from '../../../../services/aiAgents/aiAgentConstants';
import type { AiChat } from './AiChat';
import './texts';

export interface ChatFeedback {
  /** Whether it has helped. */
  score: boolean;
  comment: string;
  tags: readonly string[];
}

/** Answers whether it has arrived. */
export async function sendChatFeedback(chat: AiChat, { score, comment, tags }: ChatFeedback) {
  // The list holds just this message, and the time keeps the ids of repeated feedback apart.
  const say = (type: 'success' | 'error', id: string, message: string) =>
    chat.setState({ statusMessages: [{ id: `${id}_${Date.now()}`, type, message }] });
  try {
    await sendFeedback(AI_FEEDBACK_SOURCE, score, comment, tags, chat.agent.remoteId);
    say('success', 'feedbackSuccess', localize('navixAI.feedback.successMessage'));
    return true;
  } catch (error) {
    console.error(error);
    say('error', 'feedbackError', localize('navixAI.feedback.errorMessage'));
    return false;
  }
}
