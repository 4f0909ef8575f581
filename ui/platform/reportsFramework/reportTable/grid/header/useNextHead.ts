import { type FocusEvent, useLayoutEffect, useRef } from 'react';
import { focusWithoutScroll } from '../../../../core/scrolling/focusWithoutScroll';

/** Whoever takes a column away by its menu goes on at the menu of the column in its place. */
export function useNextHead() {
  const row = useRef<HTMLTableRowElement>(null);
  const last = useRef<{ button: Element; place: number }>(null);
  useLayoutEffect(() => {
    const { button, place = 0 } = last.current ?? {};
    if (!button || button.isConnected) return;
    last.current = null;
    if (document.activeElement !== document.body) return;
    const heads = row.current?.cells;
    const find = (index: number) => heads?.[index]?.querySelector('[aria-haspopup]:enabled');
    focusWithoutScroll(find(place) ?? find(place - 1));
  });
  const onFocus = ({ target }: FocusEvent<HTMLTableRowElement>) => {
    const head = target.closest('th');
    // An open menu stands elsewhere in the page.
    if (head?.parentElement === row.current)
      last.current = { button: target, place: head.cellIndex };
  };
  return { ref: row, onFocus };
}
