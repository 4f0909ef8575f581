import { type RefObject, useLayoutEffect } from 'react';

/** The least space below a section's icon, in px. With less space, the section opens upwards. */
const WORKSPACE_MIN_ROOM_BELOW = 220;

interface ItemPlace {
  /** The side column's list of sections, with a spacer at its start and its end. */
  list: RefObject<HTMLElement | null>;
  /** The list of the sections' icons, which the collapsed side column shows. */
  controls: RefObject<HTMLElement | null>;
  openIndex: number;
}

/** Lines an open section up with its icon. */
export function useItemPlace({ list, controls, openIndex }: ItemPlace) {
  // Runs after each rendering, since the icons may have changed.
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
  // The space down to the end of the list's parent, since the list itself may still be shortened.
  const room = (items.parentElement?.getBoundingClientRect().bottom ?? box.bottom) - top;
  const isDownward = room >= WORKSPACE_MIN_ROOM_BELOW || room > bottom - box.top;
  if (isDownward) return { above };
  return { below: box.bottom - bottom, maxHeight: `${box.height}px`, isUpward: true };
}

function setHeight(spacer: Element | null, height: number) {
  if (spacer instanceof HTMLElement) spacer.style.height = `${height}px`;
}
