import { Listeners } from '../collections/Listeners';

/** Notifies subscribers when an event in a list, such as a shift, has first scrolled into view. */
export class VisibleEventsTracker {
  private readonly seen = new Set<string>();
  private readonly subscribers = new Map<string, Listeners>();

  /** If the listed event, such as a shift, has already been visible, its callbacks are called at once. */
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
