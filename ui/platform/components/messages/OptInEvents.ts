import { type Handler, Observer } from '../../core/collections/Observer';

/** Notifies listeners of clicks on "Learn more" in the message that a new user role is available. */
export class OptInEventsClass {
  static readonly EVENTS = { LEARN_MORE_OPT_IN: 'LEARN_MORE_OPT_IN' };
  private readonly observer = new Observer({ events: Object.values(OptInEventsClass.EVENTS) });

  publish(event: string, payload?: unknown) {
    this.observer.publish(event, payload);
  }

  subscribe(event: string, handler: Handler) {
    this.observer.subscribe(event, handler);
  }

  unSubscribe(event: string, handler: Handler) {
    this.observer.unsubscribe(event, handler);
  }
}

export const OptInEvents = new OptInEventsClass();
