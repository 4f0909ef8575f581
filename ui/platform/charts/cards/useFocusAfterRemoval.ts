import { useLayoutEffect, useRef } from 'react';

/** Moves the focus to the next card after the user has removed a card by keyboard. */
export function useFocusAfterRemoval(
  list: { readonly current: HTMLElement | null },
  cards: readonly { id?: unknown }[],
) {
  const former = useRef(cards);
  useLayoutEffect(() => {
    const ids = new Set(cards.map(({ id }) => id));
    const gone = former.current.findIndex(({ id }) => !ids.has(id));
    former.current = cards;
    if (gone === -1 || document.activeElement !== document.body) return;
    // Leaves the focus to the list of charts in the side panel, which moves it itself.
    if (document.querySelector('#_sidePanel > .visible:not(.destroying)')) return;
    const card = list.current?.children[Math.min(gone, cards.length - 1)];
    card?.querySelector<HTMLElement>('.c-chart-card__actions button')?.focus();
  });
}
