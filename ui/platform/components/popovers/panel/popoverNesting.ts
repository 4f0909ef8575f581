import { PORTAL_IDS } from '../../../core/UiConstants';

/** What is drawn above popovers, though it may belong to one: lists of fields, and messages. */
const ABOVE = `#${PORTAL_IDS.CONTROL_PORTAL}, #${PORTAL_IDS.TOAST_PORTAL}`;

/** Whether an element lies in the popover, or in another one that was opened from inside it. */
export function isInPopover(target: EventTarget | null, content: Element) {
  if (!(target instanceof Element)) return false;
  let popover = closestPopover(target);
  while (popover && popover !== content) {
    const { popoverId } = popover.dataset;
    const placeholder = document.querySelector(`[data-popover-trigger-id="${popoverId}"]`);
    popover = placeholder && closestPopover(placeholder);
  }
  return popover === content;
}

export function isAbovePopovers(target: EventTarget | null) {
  return target instanceof Element && target.closest(ABOVE) !== null;
}

function closestPopover(element: Element) {
  return element.closest<HTMLElement>('[data-component="simplePopover"]');
}
