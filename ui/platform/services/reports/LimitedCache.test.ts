/*
 * Checks when `LimitedCache` calls the loader and when it reuses an earlier promise. The cases
 * cover shared and forced requests, removal of the oldest entry, and failures, including one that
 * arrives after its entry was replaced.
 */
import { expect, test, vi } from 'vitest';
import { LimitedCache } from './LimitedCache';

test('who asks while a question is open shares it, and its answer is kept', async () => {
  const cache = new LimitedCache<string>();
  const load = vi.fn(async () => 'answer');
  const both = [cache.loadWithCache('a', load), cache.loadWithCache('a', load)];
  expect(await Promise.all(both)).toEqual(['answer', 'answer']);
  await cache.loadWithCache('a', load);
  expect(load).toHaveBeenCalledTimes(1);

  const other = async () => 'newer';
  // The third argument forces a new load, whose answer then replaces the kept one.
  expect(await cache.loadWithCache('a', other, true)).toBe('newer');
  expect(await cache.loadWithCache('a', load)).toBe('newer');
});

test('the oldest answers make room', async () => {
  const cache = new LimitedCache<number>();
  const load = vi.fn(async () => 1);
  // Eleven keys exceed the default size of 10, so storing "10" removes "0". Keys "10" and "1" are
  // then answered without a load, and only "0" brings the count to 12.
  for (let key = 0; key <= 10; key += 1) await cache.loadWithCache(`${key}`, load);
  await cache.loadWithCache('10', load);
  await cache.loadWithCache('1', load);
  expect(load).toHaveBeenCalledTimes(11);
  await cache.loadWithCache('0', load);
  expect(load).toHaveBeenCalledTimes(12);
});

test('a failure is forgotten, and an old one leaves the newer question alone', async () => {
  const cache = new LimitedCache<string>();
  await expect(cache.loadWithCache('a', () => Promise.reject('no'))).rejects.toBe('no');
  const { promise, reject } = Promise.withResolvers<string>();
  const old = cache.loadWithCache('a', () => promise);
  // The forced call replaces the pending entry. When the old promise rejects, the entry is no
  // longer its own, so it must not be deleted.
  await cache.loadWithCache('a', async () => 'new', true);
  reject('late');
  await expect(old).rejects.toBe('late');
  expect(await cache.loadWithCache('a', async () => 'asked again')).toBe('new');
});
