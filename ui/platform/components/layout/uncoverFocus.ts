import { isFocusedWithoutScroll } from '../../core/scrolling/focusWithoutScroll';

/** How long headers and bars take to appear or disappear after scrolling, in ms. */
const SETTLING = 250;
/** The most elements that stick to one edge: a page's header, a smaller header, a table's header. */
const MAX_STICKY_LAYERS = 4;
/** A label that starts further above its field, in px, isn't scrolled into view with the field. */
const MAX_LABEL_HEIGHT = 60;

/**
 * Scrolls the focused element out from under headers, pagers and bars that stick to an edge. Their heights
 * are measured whenever the focus has moved, except by a click, since nothing may move under the pointer.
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
    if (isPressed || isFocusedWithoutScroll() || !(target instanceof HTMLElement)) return;
    const uncover = () => {
      if (document.activeElement === target) scrollIntoRoom(target);
    };
    requestAnimationFrame(uncover);
    setTimeout(uncover, SETTLING);
  });
}

function scrollIntoRoom(target: HTMLElement) {
  // Scrolling can't uncover an element that stays in place, as in a footer. It would only move the page.
  if (isStuck(target)) return;
  const scrollers = listScrollers(target);
  if (scrollers.length === 0) return;
  const boxes = scrollers.map((scroller) => scroller.getBoundingClientRect());
  const edges = {
    top: Math.max(0, ...boxes.map(({ top }) => top)),
    bottom: Math.min(window.innerHeight, ...boxes.map(({ bottom }) => bottom)),
  };
  const { left, width, height } = target.getBoundingClientRect();
  const x = Math.min(Math.max(left + width / 2, 0), window.innerWidth - 1);
  const findCover = (y: number) => findStuck(document.elementFromPoint(x, y), target, scrollers);

  let { top, bottom } = edges;
  for (let layer = 0; layer < MAX_STICKY_LAYERS; layer++) {
    top = Math.max(findCover(top + 1)?.bottom ?? top, top);
    bottom = Math.min(findCover(bottom - 1)?.top ?? bottom, bottom);
  }
  // A toast covers content too, but isn't right at the window's edge, so it is measured separately.
  const toast = document.querySelector('.c-toast:not(.m-at-top)')?.getBoundingClientRect();
  if (toast) bottom = Math.min(findCover(toast.bottom - 1)?.top ?? bottom, bottom);
  // An element that is too high for the free room is shown from its beginning.
  if (bottom - top < height) bottom = edges.bottom;
  // Elements of long tables may have a scroll margin, which already covers part of the distance.
  const { scrollMarginTop, scrollMarginBottom } = getComputedStyle(target);
  const labelHeight = measureLabelAbove(target);
  for (const [index, { style }] of scrollers.entries()) {
    const box = boxes[index] ?? edges;
    const above = Math.max(top - box.top + labelHeight - Number.parseFloat(scrollMarginTop), 0);
    const below = Math.max(box.bottom - bottom - Number.parseFloat(scrollMarginBottom), 0);
    style.scrollPaddingBlock = `${above}px ${below}px`;
  }
  target.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'instant' });
  // Removes the padding again, since other code that scrolls takes the headers into account itself.
  for (const { style } of scrollers) style.scrollPaddingBlock = '';
}

/** How far a field's label reaches above the field, in px. Both are scrolled into view together. */
function measureLabelAbove(target: HTMLElement) {
  const [label] = 'labels' in target ? ((target.labels as NodeListOf<Element> | null) ?? []) : [];
  const reach = target.getBoundingClientRect().top - (label?.getBoundingClientRect().top ?? 0);
  return label && reach > 0 && reach <= MAX_LABEL_HEIGHT ? reach : 0;
}

/** Whether an element stays in place when the page scrolls: it or a parent sticks to an edge. */
function isStuck(target: Element) {
  const { top, bottom } = target.getBoundingClientRect();
  if (top < 0 || bottom > window.innerHeight) return false;
  for (let element: Element | null = target; element; element = element.parentElement) {
    const { position, top: stickyTop, bottom: stickyBottom } = getComputedStyle(element);
    if (position === 'fixed') return true;
    if (position !== 'sticky') continue;
    const box = element.getBoundingClientRect();
    const [scroller] = listScrollers(element);
    const edges = scroller?.getBoundingClientRect();
    if (!edges) return false;
    const isAtTop = Math.abs(box.top - edges.top - Number.parseFloat(stickyTop)) < 1;
    const isAtBottom = Math.abs(edges.bottom - box.bottom - Number.parseFloat(stickyBottom)) < 1;
    return isAtTop || isAtBottom;
  }
  return false;
}

function listScrollers(target: Element) {
  const scrollers: HTMLElement[] = [];
  for (let element = target.parentElement; element; element = element.parentElement) {
    const isScrolling = element.scrollHeight > element.clientHeight;
    if (isScrolling && ['auto', 'scroll'].includes(getComputedStyle(element).overflowY)) {
      scrollers.push(element);
    }
  }
  return scrollers;
}

/** The bounds of an element that covers the scrolling content and doesn't contain the focus. */
function findStuck(hit: Element | null, target: Element, scrollers: readonly Element[]) {
  let stuck: Element | undefined;
  for (let element = hit; element && !element.contains(target); element = element.parentElement) {
    const { position, top, bottom } = getComputedStyle(element);
    const isSticky = position === 'sticky' && (top !== 'auto' || bottom !== 'auto');
    const { parentElement } = element;
    // Whether the element is a popup's footer, which isn't sticky, but covers the end of the body.
    const isBeside = scrollers.some((scroller) => scroller.parentElement === parentElement);
    if (isSticky || position === 'fixed' || isBeside) stuck = element;
  }
  return stuck?.getBoundingClientRect();
}
