import { getScrollParent } from '../../core/scrolling/getScrollParent';

/** How long headers and bars take to come or go once the page has scrolled, in ms. */
const SETTLING = 250;
/** What can lie above one another at one edge: a header, a smaller one, the head of a table. */
const MOST_LAYERS = 4;

/**
 * Keeps the focus from lying below what sticks to an edge while the rest scrolls: headers, pagers, bars
 * with buttons. How high they are is measured whenever the focus has moved, but for a press, under which
 * nothing may move.
 */
export function uncoverFocus() {
  let isPressed = false;
  const followPress = ({ type }: Event) => {
    isPressed = type === 'pointerdown';
  };
  for (const type of ['pointerdown', 'pointerup', 'pointercancel']) {
    document.addEventListener(type, followPress, { capture: true });
  }
  document.addEventListener('focusin', ({ target }) => {
    if (isPressed || !(target instanceof HTMLElement)) return;
    const uncover = () => {
      if (document.activeElement === target) scrollIntoRoom(target);
    };
    requestAnimationFrame(uncover);
    setTimeout(uncover, SETTLING);
  });
}

function scrollIntoRoom(target: HTMLElement) {
  const scroller = getScrollParent(target);
  const box = scroller.getBoundingClientRect();
  const { left, width, height } = target.getBoundingClientRect();
  const x = Math.min(Math.max(left + width / 2, box.left + 1), box.right - 1);
  const findCover = (y: number) => findStuck(document.elementFromPoint(x, y), target, scroller);

  let { top, bottom } = box;
  for (let layer = 0; layer < MOST_LAYERS; layer++) {
    top = Math.max(findCover(top + 1)?.bottom ?? top, top);
    bottom = Math.min(findCover(bottom - 1)?.top ?? bottom, bottom);
  }
  // What doesn't fit between them is read from its beginning.
  if (bottom - top < height) bottom = box.bottom;
  // Parts of long tables bring some of it along.
  const { scrollMarginTop, scrollMarginBottom } = getComputedStyle(target);
  const above = Math.max(top - box.top - Number.parseFloat(scrollMarginTop), 0);
  const below = Math.max(box.bottom - bottom - Number.parseFloat(scrollMarginBottom), 0);
  scroller.style.scrollPaddingBlock = `${above}px ${below}px`;
  target.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'instant' });
  // Other ways to a place in the page know of the headers by themselves.
  scroller.style.scrollPaddingBlock = '';
}

/** The place of what lies over the scrolling content and doesn't hold the focus. */
function findStuck(hit: Element | null, target: Element, scroller: Element) {
  let stuck: Element | undefined;
  for (let element = hit; element && !element.contains(target); element = element.parentElement) {
    const { position, top, bottom } = getComputedStyle(element);
    const isSticky = position === 'sticky' && (top !== 'auto' || bottom !== 'auto');
    // The footer of a popup lies over the end of its body.
    const isBeside = element.parentElement === scroller.parentElement;
    if (isSticky || position === 'fixed' || isBeside) stuck = element;
  }
  return stuck?.getBoundingClientRect();
}
