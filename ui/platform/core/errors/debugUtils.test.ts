/*
 * Switches the global debug flag to run both branches of the function, with the logger's `log`
 * replaced so that nothing is sent.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { throwErrorInDev } from './debugUtils';
import { stackTraceLogger } from './stackTraceLogger';

const previous = globalThis.__TOVU_DEBUG__;

afterEach(() => {
  globalThis.__TOVU_DEBUG__ = previous;
  vi.restoreAllMocks();
});

test('a broken contract throws in development and is reported once for users', () => {
  const log = vi.spyOn(stackTraceLogger, 'log').mockImplementation(() => {});
  globalThis.__TOVU_DEBUG__ = true;
  // The error is thrown before the message is remembered, so this call doesn't use up the one
  // report that the next two calls share.
  expect(() => throwErrorInDev('no such colour')).toThrow('no such colour');
  globalThis.__TOVU_DEBUG__ = false;
  throwErrorInDev('no such colour');
  throwErrorInDev('no such colour');
  expect(log.mock.calls).toEqual([
    [
      {
        error: 'debugUtils.throwErrorInDev: no such colour',
        stack: expect.stringContaining('\n'),
        url: location.href,
      },
    ],
  ]);
});
