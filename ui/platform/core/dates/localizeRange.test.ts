/*
 * Checks how a range of days or months is written: English joins two single dates, while other
 * languages use the range format of Intl.
 */
import { expect, test } from 'vitest';
import { localizeRange } from './localizeRange';

const DAYS = 'MMM DD, YYYY';

// English leaves out the first year only if both years match. Two equal days are written as one
// date.
test.each([
  ['en-US', DAYS, '2026-12-01', '2026-12-31', 'Dec 01 - Dec 31, 2026'],
  ['en-US', DAYS, '2025-12-24', '2026-01-02', 'Dec 24, 2025 - Jan 02, 2026'],
  ['de-DE', DAYS, '2026-12-01', '2026-12-31', '1.–31. Dez. 2026'],
  ['de-DE', DAYS, '2025-12-24', '2026-01-02', '24. Dez. 2025 – 2. Jan. 2026'],
  ['de-DE', DAYS, '2026-12-31', '2026-12-31', '31. Dez. 2026'],
  ['de-DE', 'MMMM, YYYY', '2026-05-01', '2026-06-01', 'Mai–Juni 2026'],
])('in %s, "%s" from %s to %s is "%s"', (locale, pattern, from, to, written) => {
  const range = localizeRange(
    Temporal.PlainDate.from(from),
    Temporal.PlainDate.from(to),
    pattern,
    locale,
  );
  // Browsers put different blanks around the dash.
  expect(range.replaceAll(/\s/g, ' ')).toBe(written);
});
