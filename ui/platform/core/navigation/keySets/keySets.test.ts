/*
 * Checks how sets of selected keys are read from text, stepped through and written back, both for
 * a list in memory and for a set of which one page is loaded at a time. A fake service hands out
 * the pages. The order of steps matters in the paged tests, since a step over a page's edge
 * replaces the loaded keys inside the same object.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../http/fakeService';
import { ArrayKeySet } from './ArrayKeySet';
import { KeySet } from './KeySet';
import { QueryKeySet } from './QueryKeySet';

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());
afterEach(() => void vi.restoreAllMocks());

test.each([
  ['3,abc,7', [3, 'abc', 7]],
  ['12.7,-4,1e', [12, -4, '1e']],
  // All but "0" stay texts, since as numbers they would be the keys of other objects.
  ['1e3,0x1F,007,0', ['1e3', '0x1F', '007', 0]],
  // As a number, this key would lose digits, so it stays a text.
  ['9007199254740993', ['9007199254740993']],
  ['', []],
])('the text "%s" holds the keys %j', (text, keys) => {
  expect(ArrayKeySet.fromString(text).getAllKeys()).toEqual(keys);
});

test('a list steps from key to key', async () => {
  const keys = KeySet.fromArray([5, 6, 7]);
  expect(await keys.getNextKey(5)).toEqual({ newKey: 6, newRef: keys });
  expect(await keys.getPrevKey(7)).toMatchObject({ newKey: 6 });
  // 9 isn't in the list, so its index is -1 and the next key is the one at index 0.
  expect(await keys.getNextKey(9)).toMatchObject({ newKey: 5 });
  await expect(keys.getNextKey(7)).rejects.toBeUndefined();
  await expect(keys.getPrevKey(5)).rejects.toBeUndefined();
  expect([keys.hasPrevKey(5), keys.hasNextKey(7), keys.getKeyIndex(7)]).toEqual([false, false, 2]);
  expect(keys.toPayload({ keysTransform: (all) => all.map(String) })).toEqual({
    keys: ['5', '6', '7'],
  });
  expect(() => keys.getPersistedKeySetId()).toThrow('Method in not supported');
});

/** Simulates a service that has rows 1 to 250, a hundred on each page. */
function serveRows() {
  return fakeService(({ url }) => {
    const query = new URL(url).searchParams;
    const [from, limit] = [Number(query.get('from')), Number(query.get('limit'))];
    // The last page is short: from 200, min(100, 250 - 200) gives the 50 rows 201 to 250.
    const length = Math.min(limit, 250 - from);
    return Response.json({ keys: Array.from({ length }, (_, index) => from + index + 1) });
  });
}

test('a set kept by the service is stepped through page by page', async () => {
  const requests = serveRows();
  const source = new QueryKeySet({ ref: 3, pagination: { totalRows: 250 } });
  const keys = new KeySet(await source.init());
  expect(await keys.getNextKey(99)).toMatchObject({ newKey: 100 });
  // Key 100 was on the loaded page, so the request made by `init` is still the only one.
  expect(requests).toHaveLength(1);
  const { newKey, newRef } = await keys.getNextKey(100);
  // Stepping past 100 loaded page 2, where 101 has the index 0 + (2 - 1) * 100 = 100 and key 1 is
  // no longer held.
  expect([newKey, newRef.getKeyIndex(101), newRef.getKeyIndex(1)]).toEqual([101, 100, undefined]);

  const later = KeySet.fromString(newRef.toString());
  expect(later.toString()).toBe(newRef.toString());
  // The restored set starts on page 2 with 101 as its first key, so this step loads page 1 and
  // takes its last key.
  expect(await later.getPrevKey(101)).toMatchObject({ newKey: 100 });
  expect([later.hasPrevKey(1), later.getSize(), later.toPayload()]).toEqual([
    false,
    250,
    { keys_ref: 3 },
  ]);
  expect(() => later.getAllKeys()).toThrow('Use "persistedKeySetId" instead');
});

test('the last key has no next one, and a page that does not load changes nothing', async () => {
  const last = KeySet.fromString('QueryKeySet|3|250|100|3|249,250');
  expect(last.hasNextKey(250)).toBe(false);
  await expect(last.getNextKey(250)).rejects.toBeUndefined();
  expect(last.hasNextKey(7)).toBe(false);
  // One error comes from the rejected step after 250 and one from the unknown key 7. Asking
  // whether 250 has a next key logs nothing.
  expect(console.error).toHaveBeenCalledTimes(2);

  fakeService(() => Response.json({}, { status: 422 }));
  // 249 is the first key of page 3, so the step needs page 2. The request fails before the keys
  // and the page number are replaced.
  await expect(last.getPrevKey(249)).rejects.toMatchObject({ status: 422 });
  expect(last.toString()).toBe('QueryKeySet|3|250|100|3|249,250');
});
