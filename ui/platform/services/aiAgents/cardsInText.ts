import { isPlainObject } from '../../runtime/objects/objectUtils';
import type { TypedReply } from './aiAgentRecords';

/** How many levels of nested `response` objects in an agent's reply are searched for cards. */
const MOST_STEPS = 6;

/** The cards in an AI agent's reply. The list can contain anything, so check each card. */
export function findCardsInText(text: unknown, steps = MOST_STEPS): unknown[] {
  if (!isPlainObject(text)) return [];
  if (text.response && steps > 0) return findCardsInText(text.response, steps - 1);
  return Array.isArray(text.cards) ? text.cards : [];
}

/** Returns the reply with its cards replaced by the given ones. */
export function putCardsInText(
  text: unknown,
  cards: readonly unknown[],
  steps = MOST_STEPS,
): TypedReply {
  const layer = isPlainObject(text) ? text : {};
  return layer.response && steps > 0
    ? { ...layer, response: putCardsInText(layer.response, cards, steps - 1) }
    : { ...layer, cards };
}
