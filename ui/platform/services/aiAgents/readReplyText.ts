import { isPlainObject } from '../../runtime/objects/objectUtils';
import type { TypedReply } from './aiAgentRecords';

const MOST_STEPS = 6;

/**
 * What an agent has said, as the chat keeps it: a text, or a record with the type by which it is drawn.
 * Agents send records as such or as JSON; any other text is the answer itself.
 */
export function readReplyText(message: unknown): string | TypedReply {
  const reply = parseReply(message);
  if (!isPlainObject(reply)) return String(message ?? '');
  if (reply.type) return reply;
  const [card] = findCards(reply);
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

/** They may lie below several layers of `response`. */
function findCards(reply: TypedReply): unknown[] {
  let layer: unknown = reply;
  for (let step = 0; step < MOST_STEPS; step++) {
    const next: unknown = isPlainObject(layer) ? layer.response : undefined;
    if (!next) break;
    layer = next;
  }
  return isPlainObject(layer) && Array.isArray(layer.cards) ? layer.cards : [];
}
