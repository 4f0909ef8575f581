/*
 * Passes the window's resize events on to two groups: subscribers get every event, while
 * breakpoint listeners only hear when the width enters another range. Both groups share one DOM
 * listener, which goes when the last member of either group has left. The last known breakpoints
 * are kept between events to tell whether something changed.
 */
import { Listeners } from '../collections/Listeners';
import { MOBILE_BREAKPOINT, WIDE_BREAKPOINT } from '../UiConstants';

export interface WindowBreakpoints {
  /** Whether the window is as narrow as a phone's. */
  isMobile: boolean;
  isWide: boolean;
}
type ResizeHandler = (event: UIEvent) => void;
type BreakpointListener = (breakpoints: WindowBreakpoints) => void;

/** A single "resize" listener for the whole client, attached only while there are subscribers. */
export class WindowResizeServiceClass {
  private readonly subscribers = new Set<ResizeHandler>();
  private readonly listeners = new Listeners<[WindowBreakpoints]>();
  /**
   * Kept up to date only while there are breakpoint listeners, since `handleResize` returns early
   * without them.
   */
  private breakpoints?: WindowBreakpoints;

  subscribe(handler: ResizeHandler) {
    if (typeof handler !== 'function') return;
    this.attach();
    this.subscribers.add(handler);
  }

  unsubscribe(handler: ResizeHandler) {
    this.subscribers.delete(handler);
    this.detachIfUnused();
  }

  /** Calls the listener at once, and whenever the window's width crosses a breakpoint. */
  onBreakpointChange(listener: BreakpointListener) {
    this.attach();
    // A state left from earlier listeners may be outdated, so the first listener of a new group
    // causes a fresh reading. Later ones get the stored state.
    if (!this.breakpoints || this.listeners.size === 0) this.breakpoints = readBreakpoints();
    this.listeners.add(listener);
    listener(this.breakpoints);
  }

  offBreakpointChange(listener: BreakpointListener) {
    this.listeners.remove(listener);
    this.detachIfUnused();
  }

  private attach() {
    // Adding the same function again has no effect in the DOM, so this can run for each
    // subscription. It relies on `handleResize` being one fixed function per instance.
    window.addEventListener('resize', this.handleResize);
  }

  private detachIfUnused() {
    if (this.subscribers.size || this.listeners.size) return;
    window.removeEventListener('resize', this.handleResize);
  }

  private handleResize = (event: UIEvent) => {
    // Goes through a copy, so that handlers can subscribe or unsubscribe during the call.
    for (const subscriber of [...this.subscribers]) subscriber(event);
    if (this.listeners.size === 0) return;
    const breakpoints = readBreakpoints();
    const { isMobile, isWide } = this.breakpoints ?? {};
    if (breakpoints.isMobile === isMobile && breakpoints.isWide === isWide) return;
    // Stored before the listeners run, so that one added during the call starts with the new
    // state.
    this.breakpoints = breakpoints;
    this.listeners.call(breakpoints);
  };
}

function readBreakpoints(): WindowBreakpoints {
  const width = window.innerWidth;
  // Between the two breakpoints both are false. The mobile limit itself is no longer mobile, but
  // the wide limit is already wide.
  return { isMobile: width < MOBILE_BREAKPOINT, isWide: width >= WIDE_BREAKPOINT };
}

export const WindowResizeService = new WindowResizeServiceClass();
