/*
 * Keeps a group of listeners for each event name, created when the first one is added, so emitting
 * an event that nobody listens to does nothing.
 */
import { Listeners } from '../../ui/platform/core/collections/Listeners';

/** Manages listeners for a map's events, by the event's name. */
export class MapEvents {
  private readonly listeners = new Map<string, Listeners<[unknown]>>();

  addListener(event: string, handler: (event: unknown) => void) {
    const ofEvent = this.listeners.get(event) ?? new Listeners();
    this.listeners.set(event, ofEvent);
    return { remove: ofEvent.add(handler) };
  }

  protected emit(event: string, details?: unknown) {
    this.listeners.get(event)?.call(details);
  }
}
