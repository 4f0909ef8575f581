/*
 * Sends questions and feedback about their answers to the service. Both calls name the source in
 * the address and the interaction in the body, so feedback must carry the ids of the question that
 * it belongs to.
 */
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import type { FeedbackResult } from '../feedback/feedbackTags';

/** Identifies a question and its answer. */
export interface Interaction {
  sessionId: string;
  interactionId: string;
}

export interface AnswerSource {
  /** Where the answer's source is: an absolute address, or a path on the service's site. */
  url?: string;
  /**
   * May be missing, in which case the list of sources shows an empty label.
   */
  label?: string;
  page?: number;
}

interface NavixAIAskReply {
  /** The assistant's answer, as Markdown. */
  answer?: string;
  sources?: AnswerSource[];
}

const client = new DataService();
/**
 * Encodes the source, because a character such as '&' would otherwise end the parameter: 'a&b'
 * becomes 'a%26b'.
 */
const toAddress = (action: string, source: string) =>
  `/ui/analytics/navix/${action}?source=${encodeURIComponent(source)}`;
/**
 * Translates the ids to the field names of the request, in one place for both calls.
 */
const toIds = ({ sessionId, interactionId }: Interaction) => ({
  session_id: sessionId,
  interaction_id: interactionId,
});

export const NavixAIPanelService = {
  postQuestion: (question: string, source: string, interaction: Interaction) =>
    client.post<NavixAIAskReply>(
      toAddress('ask', source),
      { question, ...toIds(interaction) },
      undefined,
      EXPLAINED_IN_PLACE,
    ),

  // `score` is sent as a boolean and `tags` as names, not as the labels that the user sees.
  sendFeedback: (
    { score, comment, tags }: FeedbackResult,
    source: string,
    interaction: Interaction,
  ) =>
    client.post(
      toAddress('feedback', source),
      {
        feedback_disposition: score,
        feedback_comment: comment,
        feedback_tags: tags,
        ...toIds(interaction),
      },
      undefined,
      EXPLAINED_IN_PLACE,
    ),
};
