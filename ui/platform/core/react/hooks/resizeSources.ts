import { Listeners } from '../../collections/Listeners';
import { WindowResizeService } from '../../dom/WindowResizeService';

/** What a source knows of the new size; the receiver measures the rest. */
export type SizeReport = { width?: number; height?: number } | UIEvent;

/** Tells when something may have another size. */
export interface ResizeSource {
  /** Returns what ends the subscription. */
  subscribe(callback: (report: SizeReport) => void): () => void;
}

export class WindowResizeSubscription implements ResizeSource {
  subscribe(callback: (report: SizeReport) => void) {
    WindowResizeService.subscribe(callback);
    return () => WindowResizeService.unsubscribe(callback);
  }
}

/** For an owner that learns of an element's size by other means. */
export class ElementResizeSource implements ResizeSource {
  private readonly subscribers = new Listeners<[SizeReport]>();

  subscribe(callback: (report: SizeReport) => void) {
    return this.subscribers.add(callback);
  }

  trigger(size: SizeReport) {
    this.subscribers.call(size);
  }
}
