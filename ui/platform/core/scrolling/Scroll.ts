import { PREFERS_REDUCED_MOTION } from '../UiConstants';
import { getScrollParent } from './getScrollParent';
import { miniHeader } from './miniHeader';
import { getEasing, type ScrollEasing } from './scrollEasings';
import { getOffsetTop, getScroller } from './scrollGeometry';

export interface ScrollOptions {
  /** How long the scrolling takes, in ms. */
  duration?: number;
  easing?: ScrollEasing;
}

/** The pending animation frame of each scrolling element. */
const frames = new WeakMap<Element, number>();

/** Animates the scroll position of one element, of the page when none is given. */
export class Scroll {
  private readonly element: HTMLElement;

  constructor(element?: HTMLElement | null) {
    if (element && !(element instanceof Node)) {
      throw new Error(
        `Scroll error: element passed to Scroll constructor must be a DOM node, you passed ${element}!`,
      );
    }
    this.element = element ?? document.body;
  }

  /**
   * Resolves when the scroll position is reached. The targets are read again in each frame, so they may move.
   * A newer animation of the same element replaces this one, whose promise then stays pending.
   */
  to(
    getLeft: () => number,
    getTop: () => number,
    { duration = 400, easing = 'linear' }: ScrollOptions = {},
  ) {
    const scroller = getScroller(this.element);
    const ease = getEasing(easing);
    const startTime = performance.now();
    let { scrollLeft: left, scrollTop: top } = scroller;
    cancelAnimationFrame(frames.get(scroller) ?? 0);

    return new Promise<void>((resolve) => {
      const step = (now: number) => {
        const target = { left: getLeft(), top: getTop() };
        const progress = Math.max(0, now - startTime) / duration;
        const isThere = left === target.left && top === target.top;
        const isOver = isThere || PREFERS_REDUCED_MOTION || !(progress < 1);
        const share = isOver ? 1 : ease(progress);
        left += share * (target.left - left);
        top += share * (target.top - top);
        scroller.scrollTo({ left, top, behavior: 'instant' });
        if (!isOver) {
          frames.set(scroller, requestAnimationFrame(step));
          return;
        }
        frames.delete(scroller);
        resolve();
      };
      frames.set(scroller, requestAnimationFrame(step));
    });
  }

  /** Scrolls an element to the top, below the mini header if there is one, and with its scroll margin. */
  toElement(target?: HTMLElement | null, options?: ScrollOptions) {
    if (!target) {
      const error = new Error('Scroll error: the element passed to toElement is missing');
      console.error(error);
      return Promise.reject(error);
    }
    const { element } = this;
    const left =
      element.offsetLeft +
      target.offsetLeft -
      element.scrollWidth / 2 +
      target.getBoundingClientRect().width / 2;
    const margin = Number.parseFloat(getComputedStyle(target).scrollMarginTop);
    const getTop = () => {
      if (element === document.body) {
        return target.getBoundingClientRect().top + window.scrollY - margin;
      }
      const header = miniHeader.isVisible() ? miniHeader.height : 0;
      return getOffsetTop(element, target) - header - margin;
    };
    return this.to(() => left, getTop, options);
  }

  /** Stops the animation where it is. Its promise stays pending. */
  stop() {
    cancelAnimationFrame(frames.get(getScroller(this.element)) ?? 0);
  }

  destroy() {}
}

export function scrollContainerTo(element: HTMLElement, x = 0, y = 0, options?: ScrollOptions) {
  const scroll = new Scroll(element);
  scroll.to(
    () => x,
    () => y,
    options,
  );
  return scroll;
}

export function scrollContainerToElement(
  container: HTMLElement,
  element?: HTMLElement | null,
  options?: ScrollOptions,
) {
  const scroll = new Scroll(container);
  // Ignores the rejection, since `toElement` has already logged that the element is missing.
  scroll.toElement(element, options).catch(() => {});
  return scroll;
}

export function scrollIntoViewAnimated(
  element: unknown,
  { easing = 'easeInCubic', duration = 500 }: ScrollOptions = {},
) {
  if (!(element instanceof HTMLElement)) return undefined;
  return scrollContainerToElement(getScrollParent(element), element, { easing, duration });
}
