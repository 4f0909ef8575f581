/*
 * Checks that hints use the first letters of the language's own words, such as "a" for the French
 * "année", while Filipino keeps the English ones.
 */
import { expect, test } from 'vitest';
import { getDateHint } from './dateHint';

test.each([
  ['en-US', 'MM/DD/YYYY', 'mm/dd/yyyy'],
  ['de-DE', 'DD.MM.YYYY', 'TT.MM.JJJJ'],
  ['fr-FR', 'DD/MM/YYYY', 'jj/mm/aaaa'],
  ['pl-PL', 'DD.MM.YY', 'dd.mm.rr'],
  ['fil-PH', 'MM/DD/YYYY', 'mm/dd/yyyy'],
])('a field in %s tells %s as "%s"', (locale, pattern, hint) => {
  expect(getDateHint(pattern, locale)).toBe(hint);
});
