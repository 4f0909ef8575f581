import { type MouseEvent, type RefObject, useLayoutEffect, useRef } from 'react';

interface Removal {
  cross: Element;
  pill: Element | null;
  place: number;
}

const isInSight = (pill: Element) => pill.getClientRects().length > 0;

/**
 * Moves the focus when a filter is removed, since its remove button disappears, too. The same pill gets the
 * focus if it stays, or else the next pill, or else the filters button.
 */
export function useFocusAfterRemoval(filtersButtonRef?: RefObject<HTMLElement | null>) {
  const list = useRef<HTMLUListElement>(null);
  const removal = useRef<Removal>(undefined);
  useLayoutEffect(() => {
    const { cross, pill, place } = removal.current ?? {};
    if (!cross || cross.isConnected) return;
    removal.current = undefined;
    if (document.activeElement !== document.body) return;
    const pills = [...(list.current?.children ?? [])].filter(isInSight);
    const next = pill && pills.includes(pill) ? pill : (pills[place ?? 0] ?? pills.at(-1));
    const button = next?.querySelector<HTMLElement>('.btn-pill:enabled');
    (button ?? filtersButtonRef?.current)?.focus();
  });

  const followRemoval = ({ target, currentTarget }: MouseEvent) => {
    const cross = target instanceof Element ? target.closest('.btn-pill-close') : null;
    if (!cross) return;
    const pill = cross.closest('li');
    const place = [...currentTarget.children].filter(isInSight).indexOf(pill as Element);
    removal.current = { cross, pill, place };
  };
  return { list, followRemoval };
}
