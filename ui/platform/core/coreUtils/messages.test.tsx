/*
 * Checks how message texts are filled, escaped, validated and stripped of markup. Most tests call
 * plain functions; the one for `buildJsxMessage` renders its result and compares the HTML.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { buildJsxMessage } from './buildJsxMessage';
import {
  buildMessage,
  getEmployeeDisplayName,
  isEmailCorrect,
  parseText,
  sanitizeForRegExp,
} from './messages';

test('places are filled by position, once', () => {
  // The "{1}" that comes from the first value stays as it is, because the template is scanned only
  // once. The value 0 is written out, not treated as missing.
  expect(buildMessage('{0} of {1}, {0}', '{1}', 0)).toBe('{1} of 0, {1}');
  expect(buildMessage('Page {0}')).toBe('Page {0}');
});

test('an element stands in its place', async () => {
  const screen = await render(buildJsxMessage('Read {0} first.', <a href="#terms">the terms</a>));
  expect(screen.container.innerHTML).toBe('Read <a href="#terms">the terms</a> first.');
});

test('a search text matches itself only', () => {
  const text = '(a+b)*[c]{2}?.^$|\\';
  // The `u` flag makes needless escapes a syntax error, so this also fails if a character without
  // special meaning gets a backslash.
  expect(new RegExp(`^${sanitizeForRegExp(text)}$`, 'iu').test(text)).toBe(true);
});

test.each([
  ["o'neil+work@example.com", true],
  ['josé@münchen.de', true],
  ['ann@example', false],
  ['ann@example.123', false],
  ['ann@-example.com', false],
  ['ann lee@example.com', false],
  ['ann@example.com, bob@example.com', false],
  ['', false],
])('%s is a correct address: %s', (text, isCorrect) => {
  expect(isEmailCorrect(text)).toBe(isCorrect);
});

test('a headline is shown without its markup', () => {
  // The image leaves no text, and the space before it is trimmed.
  expect(parseText('<b>Holiday</b> &amp; party <img src=x onerror=alert(1)>')).toBe(
    'Holiday & party',
  );
});

test('an employee is shown with the employer', () => {
  expect(getEmployeeDisplayName({ fullName: 'Ann Lee', ein: { name: 'Acme' } })).toBe(
    'Ann Lee (Acme)',
  );
  expect(getEmployeeDisplayName({ fullName: 'Ann Lee', ein: null })).toBe('Ann Lee');
});
