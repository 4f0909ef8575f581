/*
 * Checks how long a printed element stays in the page, with `window.print` mocked and the timers
 * faked.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { printElement } from './printUtils';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('one area at a time is in the page, and leaves it a minute after its own print', () => {
  vi.useFakeTimers();
  const print = vi.spyOn(window, 'print').mockImplementation(() => {});
  const [first, second] = [document.createElement('div'), document.createElement('div')];
  printElement({ printingArea: first });
  vi.advanceTimersByTime(50_000);
  printElement({ printingArea: second });
  expect([first.isConnected, second.isConnected]).toEqual([false, true]);
  vi.advanceTimersByTime(50_000);
  // It is 100 s since the first print but only 50 since the second, so the first print's timer
  // must have been cancelled.
  expect(document.body.classList.contains('print-active')).toBe(true);
  vi.advanceTimersByTime(10_000);
  expect(second.isConnected).toBe(false);
  expect(document.body.classList.contains('print-active')).toBe(false);
  expect(print).toHaveBeenCalledTimes(2);
});

test('who prints with the keys right afterwards gets the page', () => {
  vi.useFakeTimers();
  const isPrinting = () => document.body.classList.contains('print-active');
  vi.spyOn(window, 'print').mockImplementation(() => {
    // Acts like a browser that fires the event during `print()`; the dispatch after `printElement`
    // acts like one that fires it later. Neither removes the element, since the listener is added
    // only after 1 s.
    window.dispatchEvent(new Event('beforeprint'));
  });
  printElement({ printingArea: document.createElement('div') });
  window.dispatchEvent(new Event('beforeprint'));
  expect(isPrinting()).toBe(true);
  vi.advanceTimersByTime(2_000);
  window.dispatchEvent(new Event('beforeprint'));
  expect(isPrinting()).toBe(false);
});
