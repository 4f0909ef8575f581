import { isPlainObject } from '../../runtime/objects/objectUtils';
import type { TypedReply } from './aiAgentRecords';

/** Cards may lie below several layers of `response`. */
const MOST_STEPS = 6;

/** The cards of a reply; an agent may have put anything into the list. */
export function findCardsInText(text: unknown, steps = MOST_STEPS): unknown[] {
  if (!isPlainObject(text)) return [];
  if (text.response && steps > 0) return findCardsInText(text.response, steps - 1);
  return Array.isArray(text.cards) ? text.cards : [];
}

/** The reply with these cards where its own are. */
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
