import { type MouseEvent, type RefObject, useLayoutEffect, useRef } from 'react';

interface Press {
  button: Element;
  pill: Element | null;
  place: number;
}

const isInSight = (pill: Element) => pill.getClientRects().length > 0;

/**
 * Moves the focus when the button that the user has pressed in a pill disappears: the remove button goes with
 * its filter, and the filters panel can replace the pill that has opened it. The same pill gets the focus if it
 * stays, or else the next pill, or else the filters button.
 */
export function useFocusAfterRemoval(filtersButtonRef?: RefObject<HTMLElement | null>) {
  const list = useRef<HTMLUListElement>(null);
  const press = useRef<Press>(undefined);
  useLayoutEffect(() => {
    const { button, pill, place } = press.current ?? {};
    if (!button || button.isConnected) return;
    press.current = undefined;
    if (document.activeElement !== document.body) return;
    const pills = [...(list.current?.children ?? [])].filter(isInSight);
    const next = pill && pills.includes(pill) ? pill : (pills[place ?? 0] ?? pills.at(-1));
    const heir = next?.querySelector<HTMLElement>('.btn-pill:not(.m-arrow):enabled');
    (heir ?? filtersButtonRef?.current)?.focus();
  });

  const followPress = ({ target, currentTarget }: MouseEvent) => {
    const button = target instanceof Element ? target.closest('button') : null;
    if (!button) return;
    const pill = button.closest('li');
    const place = [...currentTarget.children].filter(isInSight).indexOf(pill as Element);
    press.current = { button, pill, place };
  };
  return { list, followPress };
}
