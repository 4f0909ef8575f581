import { postContext } from '../../../../services/aiAgents/AiAgentsService';
import type {
  AiAgentMessage,
  AiReplyLinks,
  AiReplyRecord,
} from '../../../../services/aiAgents/aiAgentRecords';
import { readReplyText } from '../../../../services/aiAgents/readReplyText';
import { getContextProvider } from './getContextProvider';

/**
 * Answers to agents' questions, by the id of the question. Finding an answer may run an action of the page,
 * so each answer is stored and used again.
 */
const answers = new Map<string, Promise<Record<string, unknown>>>();

/** Answers a question that an agent asks in the middle of its reply. */
export async function answerContext(
  { message, session_id, message_key, _links }: AiReplyRecord & { _links: AiReplyLinks },
  awaited: AiAgentMessage,
) {
  const text = readReplyText(message);
  const uuid = typeof text === 'string' ? undefined : text.uuid;
  const id = uuid ?? JSON.stringify([session_id, message_key, message]);
  const answer = answers.get(id) ?? workOut({ ...awaited, text });
  answers.set(id, answer);
  // Only logs a failure to send the answer, since the AI agent then asks its question again.
  await postContext(_links.sync ?? '', await answer, awaited.key).catch(console.error);
}

async function workOut(question: AiAgentMessage) {
  try {
    const provider = await getContextProvider(question);
    return provider.getContext(question);
  } catch (error) {
    console.error(error);
    // The agent continues only after an answer, so it gets the error.
    return { error: String(error) };
  }
}
