import { type RefObject, useLayoutEffect } from 'react';

/** An item that has less room than this below its icon, in px, ends there instead of beginning there. */
const WORKSPACE_MIN_ROOM_BELOW = 220;

interface ItemPlace {
  /** The items, between two spacers. */
  list: RefObject<HTMLElement | null>;
  /** Their icons, beside the list. */
  controls: RefObject<HTMLElement | null>;
  openIndex: number;
}

/** Lines the open item up with its icon. */
export function useItemPlace({ list, controls, openIndex }: ItemPlace) {
  // After each drawing, as the icons may be others.
  useLayoutEffect(() => {
    const items = list.current;
    const bar = controls.current;
    const control = bar?.children[openIndex];
    if (!items) return;
    const measured = bar && control && measure(items, bar, control);
    const { above = 0, below = 0, maxHeight = 'none', isUpward = false } = measured ?? {};
    setHeight(items.firstElementChild, above);
    setHeight(items.lastElementChild, below);
    items.style.maxHeight = maxHeight;
    items.classList.toggle('m-flex-end', isUpward);
  });
}

function measure(items: HTMLElement, bar: HTMLElement, control: Element) {
  const box = bar.getBoundingClientRect();
  const { top, bottom } = control.getBoundingClientRect();
  const above = top - box.top;
  // Not the list's own, which may still be shortened for the item before.
  const room = (items.parentElement?.getBoundingClientRect().bottom ?? box.bottom) - top;
  const isDownward = room >= WORKSPACE_MIN_ROOM_BELOW || room > bottom - box.top;
  if (isDownward) return { above };
  return { below: box.bottom - bottom, maxHeight: `${box.height}px`, isUpward: true };
}

function setHeight(spacer: Element | null, height: number) {
  if (spacer instanceof HTMLElement) spacer.style.height = `${height}px`;
}
