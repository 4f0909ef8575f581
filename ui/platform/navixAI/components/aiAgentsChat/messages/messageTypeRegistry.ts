import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageTypeDefinition } from './messageTypes';

/**
 * The known types of replies. Their list stands in another file, since the chat needs the types, and some of
 * their views import the chat. Unlike an object, a map has no inherited entries.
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
