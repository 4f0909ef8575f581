import { type Handler, Observer } from '../../core/collections/Observer';

const REPORT_API_EVENTS = {
  REFRESH_CHARTS: 'REFRESH_CHARTS',
  /** The report's view has been stored. */
  SAVE_REPORT: 'SAVE_REPORT',
  /** The report is about to show new rows. */
  LOAD_DATA: 'LOAD_DATA',
} as const;
export type ReportApiEvent = keyof typeof REPORT_API_EVENTS;

/** Notifies the parts of one report about its events. */
export class ReportApiEvents {
  private readonly observer = new Observer({ events: Object.values(REPORT_API_EVENTS) });

  addEventListener(event: ReportApiEvent, listener: Handler) {
    this.observer.subscribe(event, listener);
  }

  removeEventListener(event: ReportApiEvent, listener: Handler) {
    this.observer.unsubscribe(event, listener);
  }

  onEvent(event: ReportApiEvent, payload?: unknown) {
    this.observer.publish(event, payload);
  }
}
