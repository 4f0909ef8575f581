import { Listeners } from '../../core/collections/Listeners';
import { PIVOT_EVENTS, type PivotEvent } from '../contract/TableApi';

export class TableEvents {
  private readonly handlers = new Map<PivotEvent, Listeners>();
  private isCompleteWaiting = false;

  on(event: PivotEvent, handler: () => void) {
    const handlers = this.handlers.get(event) ?? new Listeners();
    this.handlers.set(event, handlers);
    handlers.add(handler);
    if (event === PIVOT_EVENTS.REPORT_COMPLETE) this.deliverComplete();
  }

  off(event: PivotEvent, handler?: () => void) {
    if (handler) this.handlers.get(event)?.remove(handler);
    else this.handlers.delete(event);
  }

  emit(event: PivotEvent) {
    this.handlers.get(event)?.call();
  }

  /** Announces a new report. The event waits for its first listener, as components may register late. */
  completeReport() {
    this.isCompleteWaiting = true;
    this.deliverComplete();
  }

  clear() {
    this.handlers.clear();
    this.isCompleteWaiting = false;
  }

  /** Waits for a microtask, so that all listeners that are registered together receive the event. */
  private deliverComplete() {
    queueMicrotask(() => {
      const handlers = this.handlers.get(PIVOT_EVENTS.REPORT_COMPLETE);
      if (!this.isCompleteWaiting || !handlers?.size) return;
      this.isCompleteWaiting = false;
      handlers.call();
    });
  }
}
