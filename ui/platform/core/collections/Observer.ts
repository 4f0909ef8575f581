import { Listeners } from './Listeners';

// biome-ignore lint/suspicious/noExplicitAny: each event has its own arguments.
export type Handler = (...args: any[]) => unknown;

/** Base of the services that publish named events. */
export class Observer {
  /** The names of the events that can be published. A subclass may set a list of its own. */
  protected _events: string[];
  protected readonly _handlers = new Map<string, Listeners<Parameters<Handler>>>();

  constructor({ events = [] }: { events?: string[] } = {}) {
    this._events = events;
  }

  subscribe(event: string, handler: Handler) {
    if (typeof handler === 'function' && this._events.includes(event)) {
      const handlers = this._handlers.get(event) ?? new Listeners();
      handlers.add(handler);
      this._handlers.set(event, handlers);
    }
    return this;
  }

  unsubscribe(event: string, handler: Handler) {
    this._handlers.get(event)?.remove(handler);
    return this;
  }

  /** A handler that throws ends the publication, and the publisher gets the error. */
  publish(event: string, ...args: unknown[]) {
    if (!this._events.includes(event)) {
      console.error(`Published unregistered event - ${event}`);
      return;
    }
    this._handlers.get(event)?.call(...args);
  }

  addEvent(event: string) {
    if (!this._events.includes(event)) this._events.push(event);
  }

  removeEvent(event: string) {
    const index = this._events.indexOf(event);
    if (index < 0) return;
    this._events.splice(index, 1);
    this._handlers.delete(event);
  }
}
