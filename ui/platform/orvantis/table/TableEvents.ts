import { Listeners } from '../../core/collections/Listeners';
import { PIVOT_EVENTS, type PivotEvent } from '../contract/TableApi';

/** Who listens to the table. */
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

  /** The news waits until somebody listens, as the table's surroundings may register late. */
  completeReport() {
    this.isCompleteWaiting = true;
    this.deliverComplete();
  }

  clear() {
    this.handlers.clear();
    this.isCompleteWaiting = false;
  }

  /** A moment later, so that all who register together hear it. */
  private deliverComplete() {
    queueMicrotask(() => {
      const handlers = this.handlers.get(PIVOT_EVENTS.REPORT_COMPLETE);
      if (!this.isCompleteWaiting || !handlers?.size) return;
      this.isCompleteWaiting = false;
      handlers.call();
    });
  }
}
