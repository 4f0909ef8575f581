/** How long headers and bars take to come or go once the page has scrolled, in ms. */
const SETTLING = 250;
/** What can lie above one another at one edge: a header, a smaller one, the head of a table. */
const MOST_LAYERS = 4;
/** What stands further above a field, in px, isn't read together with it. */
const MOST_LABEL = 60;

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
  // Scrolling moves none of what sticks to an edge itself, but takes the page away from whoever reads it.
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
  for (let layer = 0; layer < MOST_LAYERS; layer++) {
    top = Math.max(findCover(top + 1)?.bottom ?? top, top);
    bottom = Math.min(findCover(bottom - 1)?.top ?? bottom, bottom);
  }
  // A toast stands at some distance from the edge.
  const toast = document.querySelector('.c-toast:not(.m-at-top)')?.getBoundingClientRect();
  if (toast) bottom = Math.min(findCover(toast.bottom - 1)?.top ?? bottom, bottom);
  // What doesn't fit between them is read from its beginning.
  if (bottom - top < height) bottom = edges.bottom;
  // Parts of long tables bring some of it along.
  const { scrollMarginTop, scrollMarginBottom } = getComputedStyle(target);
  const labelHeight = measureLabelAbove(target);
  for (const [index, { style }] of scrollers.entries()) {
    const box = boxes[index] ?? edges;
    const above = Math.max(top - box.top + labelHeight - Number.parseFloat(scrollMarginTop), 0);
    const below = Math.max(box.bottom - bottom - Number.parseFloat(scrollMarginBottom), 0);
    style.scrollPaddingBlock = `${above}px ${below}px`;
  }
  target.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'instant' });
  // Other ways to a place in the page know of the headers by themselves.
  for (const { style } of scrollers) style.scrollPaddingBlock = '';
}

/** How far a field's label reaches above it, in px. Without it, nobody knows what the field asks for. */
function measureLabelAbove(target: HTMLElement) {
  const [label] = 'labels' in target ? ((target.labels as NodeListOf<Element> | null) ?? []) : [];
  const reach = target.getBoundingClientRect().top - (label?.getBoundingClientRect().top ?? 0);
  return label && reach > 0 && reach <= MOST_LABEL ? reach : 0;
}

/** Whether an element stands at a sticking edge already, such as a button in the page's footer. */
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

/** The place of what lies over the scrolling content and doesn't hold the focus. */
function findStuck(hit: Element | null, target: Element, scrollers: readonly Element[]) {
  let stuck: Element | undefined;
  for (let element = hit; element && !element.contains(target); element = element.parentElement) {
    const { position, top, bottom } = getComputedStyle(element);
    const isSticky = position === 'sticky' && (top !== 'auto' || bottom !== 'auto');
    const { parentElement } = element;
    // The footer of a popup lies over the end of its body.
    const isBeside = scrollers.some((scroller) => scroller.parentElement === parentElement);
    if (isSticky || position === 'fixed' || isBeside) stuck = element;
  }
  return stuck?.getBoundingClientRect();
}
