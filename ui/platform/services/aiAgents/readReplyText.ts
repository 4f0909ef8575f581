import { isPlainObject } from '../../runtime/objects/objectUtils';
import type { TypedReply } from './aiAgentRecords';
import { findCardsInText } from './cardsInText';

/**
 * What an agent has said, as the chat keeps it: a text, or a record with the type by which it is drawn.
 * Agents send records as such or as JSON; any other text is the answer itself.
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

/** The record that a text holds; all else stays as it is. */
export function parseReply(message: unknown): unknown {
  if (typeof message !== 'string' || !/^\s*\{/.test(message)) return message;
  try {
    return JSON.parse(message);
  } catch {
    return message;
  }
}
