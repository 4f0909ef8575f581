/*
 * Covers the life of a collection: a removed request is left alone, the others are aborted, and
 * the collection then counts as destroyed.
 */
import { expect, test, vi } from 'vitest';
import { AbortableCollection } from './AbortableCollection';

test('what is still held is aborted once, and the collection has ended', () => {
  const requests = new AbortableCollection();
  const [held, done] = [{ abort: vi.fn() }, { abort: vi.fn() }];
  requests.add(held);
  requests.add(done);
  requests.remove(done);
  expect(requests.isDestroyed()).toBe(false);
  requests.abortAll();
  // abortAll emptied the list before aborting, so a second call finds nothing.
  requests.abortAll();
  expect(held.abort).toHaveBeenCalledTimes(1);
  expect(done.abort).not.toHaveBeenCalled();
  expect(requests.isDestroyed()).toBe(true);
  // @ts-expect-error: untyped callers get an error.
  expect(() => requests.add({})).toThrow('The abortable object mush have abort method');
});
