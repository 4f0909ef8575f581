import { isPlainObject } from '../../runtime/objects/objectUtils';
import type { TypedReply } from './aiAgentRecords';
import { findCardsInText } from './cardsInText';

/**
 * Converts an agent's message for the chat: to a text, or to a record whose type determines how it is
 * rendered. Agents send records as objects or as JSON. Any other text is the reply itself.
 */
export function readReplyText(message: unknown): string | TypedReply {
  const reply = parseReply(message);
  if (!isPlainObject(reply)) return String(message ?? '');
  if (reply.type) return reply;
  const [card] = findCardsInText(reply);
  if (card) {
    const hasTitle = isPlainObject(card) && Boolean(card.title);
    return { ...reply, type: hasTitle ? 'cards' : 'question_cards' };
  }
  if (typeof reply.response === 'string') return reply.response;
  return typeof message === 'string' ? message : reply;
}

/** Parses a text that contains a JSON record. Other values are returned as they are. */
export function parseReply(message: unknown): unknown {
  if (typeof message !== 'string' || !/^\s*\{/.test(message)) return message;
  try {
    return JSON.parse(message);
  } catch {
    return message;
  }
}
