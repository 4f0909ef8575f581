/*
 * Checks how addresses are read and stripped of a parameter.
 */
import { expect, test } from 'vitest';
import { parseQueryString, removeQueryPartFromUrl } from './addressQuery';

// Only the first "=" separates key and value, so "ab==" stays whole; "5%" can't be decoded and is
// kept.
test.each([
  ['?a=1&b=x%20y', { a: '1', b: 'x y' }],
  ['#my/time?ticket=ab==', { ticket: 'ab==' }],
  ['https://example.com/x?rate=5%&on#route', { rate: '5%', on: '' }],
  ['#my/time', {}],
  [undefined, {}],
])('the query of %s', (text, query) => {
  expect(parseQueryString(text)).toEqual(query);
});

// Keys must match entirely, and a query left empty loses its "?".
test.each([
  ['/x?MobileTicket=1', '/x'],
  ['/x?a=1&MobileTicket=1&b=2#y', '/x?a=1&b=2#y'],
  ['/x?MobileTicket=1&a=1#y?MobileTicket=2', '/x?a=1#y'],
  ['/x?MyMobileTicket=1', '/x?MyMobileTicket=1'],
])('%s without its ticket is %s', (address, rest) => {
  expect(removeQueryPartFromUrl(address, 'MobileTicket')).toBe(rest);
});
