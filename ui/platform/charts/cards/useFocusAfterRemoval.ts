import { useLayoutEffect, useRef } from 'react';

/** Moves the focus to the next card when the card that had the focus is removed. */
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
    // The list of charts in the side panel moves the focus itself, so nothing is done while it is open.
    if (document.querySelector('#_sidePanel > .visible:not(.destroying)')) return;
    const card = list.current?.children[Math.min(gone, cards.length - 1)];
    card?.querySelector<HTMLElement>('.c-chart-card__actions button')?.focus();
  });
}
