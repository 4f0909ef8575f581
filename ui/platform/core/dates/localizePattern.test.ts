/*
 * Checks that an English pattern takes on the order and punctuation of another language, by
 * writing one day with the result.
 */
import { expect, test } from 'vitest';
import { formatPattern } from './datePatterns';
import { localizePattern } from './localizePattern';

// Czech writes this short month as a number, so MMM becomes M there. Outside English DD turns into
// D, which drops the zero of "05".
test.each([
  ['en-US', 'MMM DD, YYYY', 'Mar 05, 2025'],
  ['en-GB', 'MMM DD, YYYY', 'Mar 05, 2025'],
  ['de-DE', 'MMM DD, YYYY', '5. März 2025'],
  ['cs-CZ', 'MMM DD, YYYY', '5. 3. 2025'],
  ['de-DE', 'dddd, MMMM DD YYYY', 'Mittwoch, 5. März 2025'],
  ['fr-FR', 'MMM DD', '5 mars'],
  ['pl-PL', 'MMMM D, YYYY', '5 marca 2025'],
  ['pl-PL', 'MMMM, YYYY', 'marzec 2025'],
  ['es-ES', 'MMMM D, YYYY', '5 de marzo de 2025'],
  ['fil-PH', 'MMMM D, YYYY', 'Marso 5, 2025'],
])('in %s, "%s" gives "%s"', (locale, pattern, written) => {
  const day = Temporal.PlainDate.from('2025-03-05');
  expect(formatPattern(day, localizePattern(pattern, locale), locale)).toBe(written);
});
