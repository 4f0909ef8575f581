import { findScrollParent } from './getScrollParent';

/** The element whose scroll position to change: for the body, it is the document's scrolling element. */
export function getScroller(element: HTMLElement): Element {
  const page = document.scrollingElement ?? document.documentElement;
  return element === document.body ? page : element;
}

/** How far down the container's content the element begins, in px. */
export function getOffsetTop(
  container?: HTMLElement | null,
  element?: HTMLElement | null,
  { isSubtractPadding = false } = {},
) {
  if (!container || !element) return 0;
  const distance = element.getBoundingClientRect().top - container.getBoundingClientRect().top;
  const offset = distance - container.clientTop + container.scrollTop;
  return isSubtractPadding ? offset - getTopPadding(element) - getTopPadding(container) : offset;
}

function getTopPadding(element: HTMLElement) {
  return Number.parseFloat(getComputedStyle(element).paddingTop) || 0;
}

/** Whether the element's whole height lies in the visible part of what scrolls it. */
export function isElementInView(element: HTMLElement) {
  const container = findScrollParent(element);
  const { scrollTop, clientHeight } = getScroller(container);
  const top = getOffsetTop(container, element);
  return scrollTop <= top && top - scrollTop + element.clientHeight <= clientHeight;
}
