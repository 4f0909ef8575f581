/*
 * Loads scripts from data addresses, so the tests need no server, and counts on `window` how often
 * a script's code has run.
 */
import { expect, test } from 'vitest';
import { loadScript, removeScript } from './scriptLoader';

const toAddress = (code: string) => `data:text/javascript,${encodeURIComponent(code)}`;

test('a script runs once, however often it is asked for, until it is removed', async () => {
  const address = toAddress('window.runs = (window.runs ?? 0) + 1');
  const [one, other] = await Promise.all([loadScript(address), loadScript(address)]);
  expect(one).toBe(other);
  expect(await loadScript(address)).toBe(one);
  expect(window).toHaveProperty('runs', 1);
  removeScript(address);
  await loadScript(address);
  expect(window).toHaveProperty('runs', 2);
});

test('a script that fails can be asked for again', async () => {
  // A data address needs a comma before its content. Without one, loading fails and the script's
  // `error` event fires.
  const address = 'data:nothing';
  const message = `Failed to load script: ${address}`;
  await expect(loadScript(address)).rejects.toThrow(message);
  await expect(loadScript(address)).rejects.toThrow(message);
  // Each new attempt removes the failed element first, so two calls leave one element.
  expect(document.querySelectorAll(`script[src="${address}"]`)).toHaveLength(1);
});
