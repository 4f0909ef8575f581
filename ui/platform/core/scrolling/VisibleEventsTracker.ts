import { Listeners } from '../collections/Listeners';

/** Notifies subscribers when an event in a scrolling list has been visible for the first time. */
export class VisibleEventsTracker {
  private readonly seen = new Set<string>();
  private readonly subscribers = new Map<string, Listeners>();

  /** For an event that has already been visible, the callbacks are called at once. */
  subscribe(eventId: string, callback: () => void) {
    if (typeof callback !== 'function') throw new Error('Callback must be a function.');
    const callbacks = this.subscribers.get(eventId) ?? new Listeners();
    this.subscribers.set(eventId, callbacks);
    callbacks.add(callback);
    if (this.seen.has(eventId)) callbacks.call();
  }

  unsubscribe(eventId: string, callback: () => void) {
    this.subscribers.get(eventId)?.remove(callback);
  }

  triggerEventsBecomeVisible(eventIds: readonly string[]) {
    for (const eventId of eventIds) {
      if (this.seen.has(eventId)) continue;
      this.subscribers.get(eventId)?.call();
      this.seen.add(eventId);
    }
  }
}
