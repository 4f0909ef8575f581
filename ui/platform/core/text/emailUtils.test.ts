/*
 * Checks the two address rules, which differ on purpose-built cases such as accents in the domain.
 */
import { expect, test } from 'vitest';
import { isEmailCorrect, isValid } from './emailUtils';

// Quotes allow a blank before the "@", and the last part of a domain name needs two letters.
test.each([
  ['ann.lee@mail.example.com', true],
  ['"ann lee"@example.com', true],
  ['ann@[10.0.0.1]', true],
  ['josé@example.com', true],
  ['ann@example', false],
  ['ann@example.c', false],
  ['ann..lee@example.com', false],
  ['ann lee@example.com', false],
  ['ann@exa_mple.com', false],
])('a link may mail to %s: %s', (text, isTaken) => {
  expect(isValid(text)).toBe(isTaken);
});

// A last label of digits only is refused, as is a label that starts with a hyphen.
test.each([
  ["o'neil+work@example.com", true],
  ['josé@münchen.de', true],
  ['ann@example', false],
  ['ann@example.123', false],
  ['ann@-example.com', false],
  ['ann lee@example.com', false],
  ['ann@example.com, bob@example.com', false],
  ['', false],
])('an e-mail field takes %s: %s', (text, isCorrect) => {
  expect(isEmailCorrect(text)).toBe(isCorrect);
});
