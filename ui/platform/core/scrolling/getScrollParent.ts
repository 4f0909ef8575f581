import { isMobile } from '../dom/domUtils';
import { isDesktopScrollTurnedOn } from './desktopScrollUtils';

const SCROLLING = ['auto', 'scroll'];
const LAYOUT_ID = '_layout';

/** The nearest ancestor that scrolls vertically; the element itself when it is the page's layout. */
export function getScrollParent(element: HTMLElement): HTMLElement {
  if (isScrollingLayout(element)) return element;
  return climb(element, (parent) => isScrollingDown(parent) || isScrollingLayout(parent));
}

/** The nearest ancestor that scrolls in either direction. */
export function findScrollParent(element: HTMLElement): HTMLElement {
  return climb(element, (parent) => {
    const { overflowX, overflowY } = getComputedStyle(parent);
    return SCROLLING.includes(overflowX) || SCROLLING.includes(overflowY);
  });
}

/** Returns the first ancestor that the callback accepts; the body, or the topmost element, when there is none. */
function climb(element: HTMLElement, isFound: (parent: HTMLElement) => boolean) {
  let current = element;
  while (current.parentElement) {
    current = current.parentElement;
    if (current === document.body || isFound(current)) break;
  }
  return current;
}

function isScrollingDown(element: HTMLElement) {
  return SCROLLING.includes(getComputedStyle(element).overflowY);
}

/** Whether the element is the page's layout and scrolls, as it always does on phones. */
function isScrollingLayout(element: HTMLElement) {
  return (
    element.id === LAYOUT_ID &&
    (isMobile() || isDesktopScrollTurnedOn() || isScrollingDown(element))
  );
}
