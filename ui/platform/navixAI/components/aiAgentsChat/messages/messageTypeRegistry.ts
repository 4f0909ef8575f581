import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { MessageTypeDefinition } from './messageTypes';

/**
 * The kinds of replies that are known. Apart from their table, since the chat asks for them, and some
 * of their views use the chat. A map, so that no reply finds what all objects inherit.
 */
const types = new Map<string, MessageTypeDefinition>();

export const registerMessageType = (type: string, definition: MessageTypeDefinition) =>
  types.set(type, definition);

export const getMessageType = (type: string) => types.get(type);

/** Plain text is of the type "text"; what is no reply at all has none. */
export function resolveMessageType({ text }: Pick<AiAgentMessage, 'text'>): string {
  if (typeof text === 'string') return 'text';
  if (typeof text?.type === 'string') return text.type;
  console.error(text ? 'Message type is not defined' : 'Message text is not an object', text);
  return '';
}
