/*
 * Exercises the event bus with a new RuntimeEventsClass in each test, so handlers subscribed in
 * one can't answer in another. What the bus reports goes to a silenced spy on stackTraceLogger.log
 * that the tests share; its calls are cleared before each test and compared as a whole, so one
 * report too many fails as well.
 */
import type { AskRequest } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stackTraceLogger } from '../errors/stackTraceLogger';
import { RuntimeEventsClass } from './RuntimeEvents';

const log = vi.spyOn(stackTraceLogger, 'log').mockImplementation(() => {});
const fail = () => {
  throw new Error('no');
};
const reported = { error: 'runtimeEvents: no', stack: expect.any(String), url: location.href };

beforeEach(() => {
  log.mockClear();
  vi.spyOn(console, 'debug').mockImplementation(() => {});
});
afterEach(() => void vi.useRealTimers());

test('a handler that throws ends a safe publication, and only the service hears of it', () => {
  const bus = new RuntimeEventsClass();
  const [first, third] = [vi.fn(), vi.fn()];
  for (const handler of [first, fail, third]) bus.subscribe('user/init', handler);
  // A circular value makes JSON.stringify throw while the debug message is built; toText then
  // falls back to String, so the handlers are still reached.
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  bus.publishSafe('user/init', circular);
  expect(first).toHaveBeenCalledWith(circular);
  expect(third).not.toHaveBeenCalled();
  expect(log.mock.calls).toEqual([[reported]]);
});

test('a question is answered by a handler', async () => {
  const bus = new RuntimeEventsClass();
  bus.subscribe('user/init', ({ payload, resolve }: AskRequest<number>) => resolve(payload + 1));
  expect(await bus.ask('user/init', 4)).toBe(5);
});

test('in a chain each handler waits for the one before, and failures are passed over', async () => {
  vi.useFakeTimers();
  const bus = new RuntimeEventsClass();
  expect(bus.publishAsPromiseChain('app/destroy')).toBeUndefined();
  const steps: string[] = [];
  bus.subscribe('app/destroy', async (name: string) => {
    steps.push(name);
    await new Promise((resolve) => setTimeout(resolve, 100));
    steps.push('first done');
  });
  // An async handler rejects instead of throwing on the spot; the await in runInTurn leads both to
  // the same catch, and the loop goes on to the third.
  bus.subscribe('app/destroy', async () => fail());
  bus.subscribe('app/destroy', () => steps.push('third'));
  const chain = bus.publishAsPromiseChain('app/destroy', 'first');
  // runInTurn awaits null before its loop, so no handler has run when the call returns.
  expect(steps).toEqual([]);
  await vi.advanceTimersByTimeAsync(99);
  expect(steps).toEqual(['first']);
  await vi.advanceTimersByTimeAsync(1);
  await chain;
  expect(steps).toEqual(['first', 'first done', 'third']);
  expect(log.mock.calls).toEqual([[reported]]);
});

test('unknown events are named on the console', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const bus = new RuntimeEventsClass();
  bus.publishSafe('user/gone');
  expect(bus.publishAsPromiseChain('user/gone')).toBeUndefined();
  expect(error.mock.calls).toEqual(Array(2).fill(['Published unregistered event - user/gone']));
  error.mockRestore();
});
