import { Observer } from '../../../core/collections/Observer';
import type { ReportResizeObserver } from '../../api/ReportResizeObserver';

const EVENT_RESIZE = '_EVENT_RESIZE';

/** Notifies a report's layout, if another team builds it, when the size of the report changes. */
export class LayoutResizeSource {
  private observer?: Observer = new Observer({ events: [EVENT_RESIZE] });
  private readonly unsubscribe: () => void;

  constructor(reportResizeObserver: ReportResizeObserver) {
    this.unsubscribe = reportResizeObserver.subscribe({ callback: () => this.triggerResize() });
  }

  /** Calls `callback` when the report's size changes. Returns a function that removes the callback. */
  subscribe(callback: () => void) {
    this.observer?.subscribe(EVENT_RESIZE, callback);
    return () => void this.observer?.unsubscribe(EVENT_RESIZE, callback);
  }

  triggerResize() {
    this.observer?.publish(EVENT_RESIZE);
  }

  destroy() {
    this.unsubscribe();
    this.observer = undefined;
  }
}
