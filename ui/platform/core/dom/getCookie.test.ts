/*
 * Checks that a cookie's name must match from its first letter, and that its value may contain "="
 * and a stray "%".
 */
import { expect, test, vi } from 'vitest';
import { getCookie } from './getCookie';

test('a cookie is read by its whole name', () => {
  vi.spyOn(document, 'cookie', 'get').mockReturnValue('X-TOKEN=other; TOKEN=a=b%');
  expect(getCookie('TOKEN')).toBe('a=b%');
  expect(getCookie('OKEN')).toBeUndefined();
  vi.restoreAllMocks();
});
