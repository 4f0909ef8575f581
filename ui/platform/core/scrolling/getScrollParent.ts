import { isMobile } from '../dom/domUtils';
import { isDesktopScrollTurnedOn } from './desktopScrollUtils';

const SCROLLING = ['auto', 'scroll'];
const LAYOUT_ID = '_layout';

/** The element that scrolls another one up and down: itself, when it is the page's layout. */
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

/** The body ends the search, and so does an element without parent. */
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

/** On a phone, or while the page scrolls as a whole, the layout counts whatever its overflow is. */
function isScrollingLayout(element: HTMLElement) {
  return (
    element.id === LAYOUT_ID &&
    (isMobile() || isDesktopScrollTurnedOn() || isScrollingDown(element))
  );
}
