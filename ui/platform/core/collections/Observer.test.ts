/*
 * Exercises subscribing, publishing and removal on `Observer`, mostly by counting the calls of one
 * mock.
 */
import { expect, test, vi } from 'vitest';
import { Observer } from './Observer';

test('a handler subscribed twice runs twice, and one unsubscription removes one of them', () => {
  const observer = new Observer({ events: ['saved'] });
  const handler = vi.fn();
  // "unknown" isn't declared, so that handler is dropped silently, and the chain goes on.
  observer.subscribe('saved', handler).subscribe('saved', handler).subscribe('unknown', handler);
  observer.publish('saved', 1, 2);
  expect(handler.mock.calls).toEqual([
    [1, 2],
    [1, 2],
  ]);
  observer.unsubscribe('saved', handler).publish('saved');
  expect(handler).toHaveBeenCalledTimes(3);
});

test('a subclass may name its events by itself', () => {
  class Loader extends Observer {
    constructor() {
      super();
      // Must be set before `subscribe`, which ignores events that aren't in the list.
      this._events = ['loaded'];
    }
  }
  const loader = new Loader();
  const handler = vi.fn();
  loader.subscribe('loaded', handler).publish('loaded', 3);
  expect(handler).toHaveBeenCalledWith(3);
});

test('an event that is removed and declared again has none of its old handlers', () => {
  const observer = new Observer({ events: ['saved'] });
  const handler = vi.fn();
  observer.subscribe('saved', handler);
  observer.removeEvent('saved');
  // `removeEvent` deletes the handlers along with the name. If it removed only the name, the old
  // handler would run again here.
  observer.addEvent('saved');
  observer.publish('saved');
  expect(handler).not.toHaveBeenCalled();
});
