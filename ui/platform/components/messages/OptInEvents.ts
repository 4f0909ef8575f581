import { type Handler, Observer } from '../../core/collections/Observer';

/** Notifies listeners when the user wants to know more about a new role that is offered to them. */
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
