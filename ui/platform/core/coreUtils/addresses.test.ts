/*
 * Checks the address helpers against tables of inputs and expected results, and reads cookies
 * through a stubbed `document.cookie`, so the page's real cookies play no part.
 */
import { expect, test, vi } from 'vitest';
import { a2hex, getCookie, hex2a, parseQueryString, removeQueryPartFromUrl } from './addresses';

test.each([
  ['?a=1&b=x%20y', { a: '1', b: 'x y' }],
  ['#my/time?ticket=ab==', { ticket: 'ab==' }],
  ['https://example.com/x?rate=5%&on#route', { rate: '5%', on: '' }],
  ['#my/time', {}],
  [undefined, {}],
])('the query of %s', (text, query) => {
  expect(parseQueryString(text)).toEqual(query);
});

test.each([
  ['/x?MobileTicket=1', '/x'],
  ['/x?a=1&MobileTicket=1&b=2#y', '/x?a=1&b=2#y'],
  ['/x?MobileTicket=1&a=1#y?MobileTicket=2', '/x?a=1#y'],
  ['/x?MyMobileTicket=1', '/x?MyMobileTicket=1'],
])('%s without its ticket is %s', (address, rest) => {
  expect(removeQueryPartFromUrl(address, 'MobileTicket')).toBe(rest);
});

test('hexadecimal text gives back every character', () => {
  expect(a2hex('a=1&')).toBe('613d3126');
  // Mixes both lengths of code: "é" takes two digits, e9, while "Ω" takes six, 0003a9. The zero
  // character needs the long form too, because 00 announces one. The emoji travels as two
  // surrogate halves.
  const text = 'é 0 \0 \u0100 Ω 漢字 😀 \n';
  expect(a2hex(text)).toMatch(/^[0-9a-f]+$/);
  expect(hex2a(a2hex(text))).toBe(text);
});

test('a cookie is read by its whole name', () => {
  // `X-TOKEN` comes first, so a search for the name anywhere in the text would return "other".
  vi.spyOn(document, 'cookie', 'get').mockReturnValue('X-TOKEN=other; TOKEN=a=b%');
  expect(getCookie('TOKEN')).toBe('a=b%');
  expect(getCookie('OKEN')).toBeUndefined();
  vi.restoreAllMocks();
});
