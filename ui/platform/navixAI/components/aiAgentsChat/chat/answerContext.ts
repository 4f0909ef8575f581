import { postContext } from '../../../../services/aiAgents/AiAgentsService';
import type {
  AiAgentMessage,
  AiReplyLinks,
  AiReplyRecord,
} from '../../../../services/aiAgents/aiAgentRecords';
import { readReplyText } from '../../../../services/aiAgents/readReplyText';
import { getContextProvider } from './getContextProvider';

/**
 * What agents were told, by the id of their question. Working it out may run an action of the page, so
 * it is done once, whoever asks for the reply, and how often.
 */
const answers = new Map<string, Promise<Record<string, unknown>>>();

/** Tells an agent what it wants to know in the middle of its reply. */
export async function answerContext(
  { message, session_id, message_key, _links }: AiReplyRecord & { _links: AiReplyLinks },
  awaited: AiAgentMessage,
) {
  const text = readReplyText(message);
  const uuid = typeof text === 'string' ? undefined : text.uuid;
  const id = uuid ?? JSON.stringify([session_id, message_key, message]);
  const answer = answers.get(id) ?? workOut({ ...awaited, text });
  answers.set(id, answer);
  // The reply goes on asking until the answer has arrived.
  await postContext(_links.sync ?? '', await answer, awaited.key).catch(console.error);
}

async function workOut(question: AiAgentMessage) {
  try {
    const provider = await getContextProvider(question);
    return provider.getContext(question);
  } catch (error) {
    console.error(error);
    // The agent goes on only when it hears something.
    return { error: String(error) };
  }
}
