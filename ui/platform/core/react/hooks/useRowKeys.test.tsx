/*
 * Plays the owner of a list: reports changes to `useRowKeys` and passes the new length later, at
 * once or never.
 */
import { expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { useRowKeys } from './useRowKeys';

test('rows keep their keys while others come and go, however late the owner takes it', async () => {
  const { result, rerender, act } = await renderHook((length = 3) => useRowKeys(length), {
    initialProps: 3,
  });
  const [[a, b, c]] = result.current;
  expect(new Set([a, b, c]).size).toBe(3);
  const change = (...args: Parameters<(typeof result.current)[1]>) =>
    act(() => result.current[1](...args));

  // The next keys are now `a` and `c`, but the old ones stay while the length is 3.
  await change(1, 1);
  expect(result.current[0]).toEqual([a, b, c]);
  await rerender(2);
  expect(result.current[0]).toEqual([a, c]);

  await change(0, 0, 1);
  await rerender(3);
  expect(result.current[0]).toEqual([expect.any(String), a, c]);

  // A replacement leaves the length at 3, so the new keys apply without a rerender.
  await change(2, 1, 1);
  expect(result.current[0].slice(1)).toEqual([a, expect.any(String)]);
  expect(result.current[0]).not.toContain(c);

  // The removal is refused, and a longer list is loaded later: its first rows keep their keys.
  await change(0, 1);
  // Neither 2 reported nor 3 rendered keys match, so one is appended to the rendered ones.
  await rerender(4);
  expect(result.current[0]).toHaveLength(4);
  expect(result.current[0]).toContain(a);
});
