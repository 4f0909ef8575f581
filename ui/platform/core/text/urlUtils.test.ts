/*
 * Checks reading and writing of query texts, then the helpers that judge or build addresses. The
 * latter read the global `location`, and `makeAppLink` also reads `User`, so the last test sets
 * both before it calls them. The address is changed through `history.replaceState`, which loads no
 * page, and is put back after each test.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test } from 'vitest';
import {
  buildFullUrl,
  encodeQueryParams,
  getCompanySNFromPath,
  isCareersOrJobsUrl,
  isCareersPage,
  isExternalUrl,
  joinQueryParamsToUrl,
  makeAppLink,
  parseQueryString,
} from './urlUtils';

const original = location.href;
afterEach(() => history.replaceState(null, '', original));

test('a query is read piece by piece, whatever stands in it', () => {
  // "c" has no "=" and gets the default "", and of the two entries for "a" the later one wins in
  // `Object.fromEntries`.
  expect(parseQueryString('a=1&b=x%20y+z&c&a=2&rate=5%&d=1=2')).toEqual({
    a: '2',
    b: 'x y+z',
    c: '',
    rate: '5%',
    d: '1',
  });
  expect(parseQueryString()).toEqual({});
});

test('a query is written without its empty entries', () => {
  const params = { q: 'a&b', none: null, blank: '  ', zero: 0, no: false };
  // Only null, undefined and blank texts count as empty, so 0 and false are written.
  expect(encodeQueryParams(params)).toBe('q=a%26b&zero=0&no=false');
  expect(encodeQueryParams({ none: null, text: '' }, true)).toBe('none=&text=');
  const nested = { ids: [1, 2], page: { size: 5 }, rows: [{ id: 1 }] };
  // The brackets of the keys are percent-encoded too, hence the decoding before the comparison.
  expect(decodeURIComponent(encodeQueryParams(nested))).toBe(
    'ids[]=1&ids[]=2&page[size]=5&rows[0][id]=1',
  );
  expect(joinQueryParamsToUrl('/x', { a: 'b c' })).toBe('/x?a=b c');
  expect(joinQueryParamsToUrl('/x', {})).toBe('');
});

test('the page address tells company, careers page and what is outside', () => {
  const { origin } = location;
  history.replaceState(null, '', '/ta/acme.home?x=1#old');
  User.set({ company: { short_name: 'acme' } });
  expect(getCompanySNFromPath()).toBe('acme');
  expect(buildFullUrl('my/time')).toBe('/ta/acme.home?x=1#my/time');
  expect(makeAppLink('#my/time')).toBe(`${origin}/ta/in-app/acme/my/time`);
  // An address that doesn't start with "http" is never external, even when its path differs from
  // the page's.
  expect(isExternalUrl('/other')).toBe(false);
  expect(isExternalUrl(`${origin}/ta/acme.home#my/time`)).toBe(false);
  expect(isExternalUrl('https://example.com/')).toBe(true);
  expect([isCareersOrJobsUrl(), isCareersPage()]).toEqual([false, false]);

  history.replaceState(null, '', '/ta/acme.careers?CareersSearch');
  expect(getCompanySNFromPath()).toBeUndefined();
  expect([isCareersOrJobsUrl(), isCareersPage()]).toEqual([true, true]);
});
