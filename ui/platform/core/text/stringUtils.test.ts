/*
 * Runs the text helpers on fixed inputs while the page's language is Turkish. That language
 * reaches `capitalize` and, through it, `toCamelCase`. `containsIgnoreCase` folds case without a
 * locale, so its results don't depend on the setting.
 */
import { expect, test, vi } from 'vitest';
import {
  addStyle,
  buildMessage,
  capitalize,
  containsIgnoreCase,
  getConditionalMaskedValue,
  getHashFromString,
  getMaskedValue,
  isKebabCase,
  randomString,
  sanitizeForRegExp,
  toCamelCase,
} from './stringUtils';

// Sets the page's language before the imports, since it is read only once, when the client loads.
vi.hoisted(() => {
  document.documentElement.dataset.lang = 'tr-TR';
});

test('texts are built and changed', () => {
  // The value holds "$&", which a replacement string would expand to the matched place;
  // `buildMessage` passes a function, so it is inserted as it stands.
  expect(buildMessage('{a} and {b}, {a}', { a: "$& '", b: 2 })).toBe("$& ' and 2, $& '");
  expect(buildMessage('{1} of {0}', ['a', 'b'])).toBe('b of a');
  expect(addStyle('width', '')).toBe('');
  expect(addStyle('width', '10px', true)).toBe('width: 10px !important;');
  expect(addStyle('color', 'red')).toBe('color: red ;');
  expect(toCamelCase('Hello big wOrld')).toBe('helloBigWOrld');
  // By hand: 97 * 31 + 98 = 3105, then 3105 * 31 + 99 = 96354.
  expect(getHashFromString('abc')).toBe(96354);
  // `| 0` changes nothing only in a signed 32-bit integer, so this holds only if the hash wraps at
  // each step.
  expect(getHashFromString('a longer text')).toBe(getHashFromString('a longer text') | 0);
  expect(['a-b2', 'a', 'a-', 'A-b', '2a'].map(isKebabCase)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  expect(randomString(40)).toMatch(/^[A-Za-z0-9]{40}$/);
});

test.each([
  ['123456789', '*****6789', '*****6789'],
  ['123456', '**3456', '***456'],
  ['1234', '1234', '***4'],
  ['1', '1', '1'],
])('%s is masked', (text, masked, conditionallyMasked) => {
  expect(getMaskedValue(text)).toBe(masked);
  // Six characters show 6 - 3 = 3 and four show 1, while a single character stays visible because
  // the count never drops below 1.
  expect(getConditionalMaskedValue(text)).toBe(conditionallyMasked);
});

test('a search text matches itself only', () => {
  const text = '(a+b)*[c]{2}?.^$|\\';
  // With the `u` flag a needless escape is a syntax error, so only characters with a special
  // meaning may be escaped.
  expect(new RegExp(`^${sanitizeForRegExp(text)}$`, 'iu').test(text)).toBe(true);
});

test.each([
  ['İstanbul', 'istanbul', true],
  ['istanbul', 'İSTANBUL', true],
  ['Işık', 'ışık', true],
  ['IŞIK', 'işik', true],
  ['I\u0307zmir', 'izmir', true],
  ['Groẞe Straße', 'GROSSE straße', true],
  ['Işık', 'isik', false],
  ['İzmir', 'zi', false],
])('whether "%s" holds "%s", whatever the case: %s', (text, part, isFound) => {
  expect(containsIgnoreCase(text, part)).toBe(isFound);
});

test('a capital is one of the page’s language', () => {
  expect(['izin', 'ışık', 'émile', '', undefined].map(capitalize)).toEqual([
    'İzin',
    'Işık',
    'Émile',
    '',
    undefined,
  ]);
});
