import { loadPart } from '../../../../runtime/loaders/loadPart';
import { isPlainObject } from '../../../../runtime/objects/objectUtils';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { resolveMessageType } from '../messages/messageTypeRegistry';

/** Answers questions that agents ask in the middle of a reply. */
export interface ContextProvider {
  getContext(message: AiAgentMessage): Record<string, unknown>;
}

const emptyProvider: ContextProvider = { getContext: () => ({}) };

/** What answers an agent's questions, by the question's type. The code is loaded when first needed. */
const providers = new Map<string, () => Promise<ContextProvider>>([
  ['default_provider', async () => emptyProvider],
  [
    'page_context',
    async () => (await loadPart(import('../pageContext/PageContextProvider'))).PageContextProvider,
  ],
]);

export async function getContextProvider(message: AiAgentMessage) {
  if (!isPlainObject(message.text)) {
    console.error('Message text is not an object', message.text);
    return emptyProvider;
  }
  const load = providers.get(resolveMessageType(message));
  if (!load) console.error('Invalid Provider', message.text.type);
  return load ? load() : emptyProvider;
}
