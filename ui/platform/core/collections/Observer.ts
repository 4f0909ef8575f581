import { withoutFirst } from './withoutFirst';

// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own.
export type Handler = (...args: any[]) => unknown;

/** Base of the services that publish named events. */
export class Observer {
  protected readonly _events: string[];
  protected readonly _handlers: Record<string, readonly Handler[]> = {};

  constructor({ events = [] }: { events?: string[] } = {}) {
    this._events = events;
  }

  subscribe(event: string, handler: Handler) {
    if (typeof handler === 'function' && this._events.includes(event)) {
      this._handlers[event] = [...(this._handlers[event] ?? []), handler];
    }
    return this;
  }

  unsubscribe(event: string, handler: Handler) {
    this._handlers[event] = withoutFirst(this._handlers[event] ?? [], handler);
    return this;
  }

  /** A handler that throws ends the publication, and the publisher gets the error. */
  publish(event: string, ...args: unknown[]) {
    if (!this._events.includes(event)) {
      console.error(`Published unregistered event - ${event}`);
      return;
    }
    for (const handler of this._handlers[event] ?? []) handler(...args);
  }

  addEvent(event: string) {
    if (!this._events.includes(event)) this._events.push(event);
  }

  removeEvent(event: string) {
    const index = this._events.indexOf(event);
    if (index < 0) return;
    this._events.splice(index, 1);
    delete this._handlers[event];
  }
}
