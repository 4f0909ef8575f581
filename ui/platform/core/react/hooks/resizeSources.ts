import { Listeners } from '../../collections/Listeners';
import { WindowResizeService } from '../../dom/WindowResizeService';

/** The new size of an element or the window, as far as it is known. Subscribers measure the rest. */
export type SizeReport = { width?: number; height?: number } | UIEvent;

/** Notifies subscribers when an element or the window may have changed its size. */
export interface ResizeSource {
  /** Returns a function that ends the subscription. */
  subscribe(callback: (report: SizeReport) => void): () => void;
}

export class WindowResizeSubscription implements ResizeSource {
  subscribe(callback: (report: SizeReport) => void) {
    WindowResizeService.subscribe(callback);
    return () => WindowResizeService.unsubscribe(callback);
  }
}

/** For components that learn of an element's new size in another way, and call `trigger` with it. */
export class ElementResizeSource implements ResizeSource {
  private readonly subscribers = new Listeners<[SizeReport]>();

  subscribe(callback: (report: SizeReport) => void) {
    return this.subscribers.add(callback);
  }

  trigger(size: SizeReport) {
    this.subscribers.call(size);
  }
}
