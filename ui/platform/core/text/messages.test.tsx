/*
 * Calls the message helpers with literal inputs and compares exact texts, or the container's HTML
 * where an element fills a place.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { buildJsxMessage } from './buildJsxMessage';
import { buildMessage, getEmployeeDisplayName, parseText } from './messages';

test('places are filled by position, once', () => {
  // The template is scanned once, so the "{1}" that comes in as a value is not filled in turn.
  expect(buildMessage('{0} of {1}, {0}', '{1}', 0)).toBe('{1} of 0, {1}');
  expect(buildMessage('Page {0}')).toBe('Page {0}');
});

test('an element stands in its place', async () => {
  const screen = await render(buildJsxMessage('Read {0} first.', <a href="#terms">the terms</a>));
  expect(screen.container.innerHTML).toBe('Read <a href="#terms">the terms</a> first.');
});

test('a headline is shown without its markup', () => {
  expect(parseText('<b>Holiday</b> &amp; party <img src=x onerror=alert(1)>')).toBe(
    'Holiday & party',
  );
});

test('an employee is shown with the employer', () => {
  expect(getEmployeeDisplayName({ fullName: 'Ann Lee', ein: { name: 'Acme' } })).toBe(
    'Ann Lee (Acme)',
  );
  // `typeof null` is "object", so null takes the employer branch, where `?.` yields undefined and
  // no parentheses are added.
  expect(getEmployeeDisplayName({ fullName: 'Ann Lee', ein: null })).toBe('Ann Lee');
});
