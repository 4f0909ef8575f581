/*
 * Compares each laid-out card with the one of the same id from the last committed render, kept in
 * a ref, and hands back the older object if the two are deeply equal.
 */
import { useEffect, useMemo, useRef } from 'react';
import { deepEqual } from '../../runtime/objects/objectUtils';

/** The visible cards, laid out. An unchanged card stays the same object, and isn't rendered again. */
export function useLaidOutCards<Card extends { id?: unknown; visible?: boolean }>(
  cards: readonly Card[],
  columnCount: number,
  layOut: (cards: readonly Card[], columnCount: number) => Card[],
) {
  const former = useRef(new Map<unknown, Card>());
  const shown = useMemo(
    () =>
      layOut(cards, columnCount)
        .filter(({ visible }) => visible !== false)
        .map((card) => {
          const before = former.current.get(card.id);
          return before && deepEqual(before, card) ? before : card;
        }),
    [cards, columnCount, layOut],
  );
  useEffect(() => {
    // Written after the commit, so a render that React discards leaves no trace here.
    former.current = new Map(shown.map((card) => [card.id, card]));
  }, [shown]);
  return shown;
}
