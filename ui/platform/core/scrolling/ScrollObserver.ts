import { Device } from '../shell/Device';

/** The distance in px after which a change of direction counts, so that small movements are ignored. */
const TURN = 10;
const BOTTOM_TOLERANCE = 1;

interface ScrollReport {
  scrollOffset: number;
  /** How far the container can still scroll down, in px. */
  remainingScroll: number;
}
/** Called on each scroll. May return a function that cancels its scheduled work at the next scroll. */
// biome-ignore lint/suspicious/noConfusingVoidType: most listeners return nothing.
export type ScrollListener = (report: ScrollReport) => void | (() => void);

type ScrollEvent = 'scroll' | 'scrollUp' | 'scrollDown' | 'scrollBottom';

/** Notifies listeners of a container's scrolling, at most once a frame, and of its direction. */
export class ScrollObserver {
  static for({ container }: { container: HTMLElement }) {
    return new ScrollObserver(container);
  }

  private listeners = new Map<ScrollEvent, ScrollListener[]>();
  private cancels: (() => void)[] = [];
  private frame?: number;
  private offset = 0;
  private direction: 'scrollUp' | 'scrollDown' = 'scrollDown';
  private wasAtBottom = false;

  private constructor(private readonly container: HTMLElement) {
    container.addEventListener('scroll', this.handleScroll, { passive: true });
  }

  onScroll(listener: ScrollListener) {
    return this.add('scroll', listener);
  }

  onScrollUp(listener: ScrollListener) {
    return this.add('scrollUp', listener);
  }

  onScrollDown(listener: ScrollListener) {
    return this.add('scrollDown', listener);
  }

  onScrollBottom(listener: ScrollListener) {
    return this.add('scrollBottom', listener);
  }

  dispose() {
    this.container.removeEventListener('scroll', this.handleScroll);
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.listeners.clear();
  }

  /** Cancels the work that scroll listeners have scheduled. */
  cancelRecalculationStyles() {
    const cancels = this.cancels;
    this.cancels = [];
    for (const cancel of cancels) cancel();
  }

  private add(event: ScrollEvent, listener: ScrollListener) {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
    return this;
  }

  private handleScroll = () => {
    if (this.frame !== undefined) return;
    this.cancelRecalculationStyles();
    this.frame = requestAnimationFrame(() => {
      this.frame = undefined;
      this.evaluate();
    });
  };

  private evaluate() {
    const { scrollTop: scrollOffset, scrollHeight, clientHeight } = this.container;
    const remainingScroll = scrollHeight - clientHeight - scrollOffset;
    const report = { scrollOffset, remainingScroll };

    const direction = this.getDirection(report);
    this.publish('scroll', report);
    if (direction) {
      this.publish(direction, report);
      this.offset = scrollOffset;
      this.direction = direction;
    }
    this.wasAtBottom = scrollOffset > 0 && Math.abs(remainingScroll) <= BOTTOM_TOLERANCE;
    if (this.wasAtBottom) this.publish('scrollBottom', report);
  }

  private getDirection({ scrollOffset, remainingScroll }: ScrollReport) {
    // Ignores that iOS scrolls past both ends and bounces back, which is no change of direction.
    if (Device.ios && (scrollOffset < 0 || remainingScroll < 0)) return undefined;
    const travel = scrollOffset - this.offset;
    if (travel === 0) return this.direction;
    const direction = travel > 0 ? 'scrollDown' : 'scrollUp';
    const isTurn = direction !== this.direction && !(direction === 'scrollUp' && this.wasAtBottom);
    return isTurn && Math.abs(travel) <= TURN ? undefined : direction;
  }

  private publish(event: ScrollEvent, report: ScrollReport) {
    for (const listener of this.listeners.get(event) ?? []) {
      const cancel = listener(report);
      if (cancel) this.cancels.push(cancel);
    }
  }
}
