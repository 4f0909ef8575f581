import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageTypeDefinition } from './messageTypes';

/**
 * The known types of agents' replies. They are defined in another file to avoid a circular import: some of
 * their views import the chat, which needs the types. Unlike a map, an object would also find inherited names
 * such as "constructor".
 */
const types = new Map<string, MessageTypeDefinition>();

export const registerMessageType = (type: string, definition: MessageTypeDefinition) =>
  types.set(type, definition);

export const getMessageType = (type: string) => types.get(type);

/** Plain text has the type "text". An invalid reply has an empty type. */
export function resolveMessageType({ text }: Pick<AiAgentMessage, 'text'>): string {
  if (typeof text === 'string') return 'text';
  if (typeof text?.type === 'string') return text.type;
  console.error(text ? 'Message type is not defined' : 'Message text is not an object', text);
  return '';
}
