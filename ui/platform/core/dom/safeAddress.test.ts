/*
 * Checks which addresses may be opened, judged by their scheme after blanks and invisible
 * characters are removed.
 */
import { expect, test } from 'vitest';
import { isSafeAddress } from './safeAddress';

// A colon after the first "/", "?" or "#" ends no scheme, so `#/employee/12:30` counts as an
// address without one.
test.each([
  'https://example.com/a?b=c:d#e',
  'HTTP://example.com',
  'mailto:ann@example.com?subject=Hours: May',
  'tel:+49 30 1234',
  '//example.com/a',
  '/ta/acme.home?rnd=1',
  '#/employee/12:30',
  '?time=12:30',
  'reports/May 2024',
  '../a/b:c',
])('%j may be opened', (address) => {
  expect(isSafeAddress(address)).toBe(true);
});

// With a colon in front, the scheme is empty, which isn't in the allowed list either. Blanks alone
// leave nothing to open.
test.each([
  'javascript:alert(1)',
  'JavaScript:alert(1)',
  ' \u0000\u001fjavascript:alert(1)',
  'java\nscript:alert(1)',
  'java\tscript\r:alert(1)',
  'java\u00adscript:alert(1)',
  '\u200bjavascript:alert(1)',
  '\u2028javascript:alert(1)',
  'java script:alert(1)',
  'javascript://example.com/%0Aalert(1)',
  'data:text/html,<script>alert(1)</script>',
  'vbscript:x',
  'file:///etc/passwd',
  'blob:https://example.com/1',
  'intent://scan/#Intent;end',
  'view-source:https://example.com',
  ':javascript:alert(1)',
  '',
  ' \n ',
])('%j may not', (address) => {
  expect(isSafeAddress(address)).toBe(false);
});
