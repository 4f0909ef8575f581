/*
 * Checks that a file which arrives as HTML stops the import before it starts, and that this
 * failure isn't kept for the next try.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { importWhole } from './importWhole';

afterEach(() => vi.restoreAllMocks());

test('a web page in place of a file imports nothing, and the next try asks for the file again', async () => {
  const [webPage, file] = ['text/html; charset=utf-8', 'text/javascript'].map(
    (type) => new Response('', { headers: { 'content-type': type } }),
  ) as [Response, Response];
  // The first answer has status 200, so its content type alone gives it away. The second is
  // fetched only if the failed address was forgotten.
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(webPage).mockResolvedValueOnce(file);
  const load = vi.fn(async () => 'part');
  const importPart = () => importWhole(load, ['part.js'], 'http://example.com/client/');
  await expect(importPart()).rejects.toThrow('Failed to load script');
  expect(load).not.toHaveBeenCalled();
  expect(await importPart()).toBe('part');
});
