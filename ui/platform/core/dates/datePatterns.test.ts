/*
 * Checks that dates and times can be written with a pattern and read back, in English and in other
 * languages. Tables drive formatPattern one way and the read functions the other, with each text
 * read both leniently and strictly. Calls that pass no locale use the one language held by
 * datePatterns, which a test may change and which is put back after each test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import {
  formatPattern,
  getDateLocale,
  readDate,
  readPattern,
  readTime,
  setDateLocale,
} from './datePatterns';

/**
 * Nine digits of fraction show that patterns cut off what they don't name: SSSSSS gives 012345,
 * where rounding would give 012346.
 */
const afternoon = Temporal.PlainDateTime.from('2024-03-05T13:07:09.012345678');
const midnight = Temporal.PlainTime.from('00:30');
const newYork = Temporal.ZonedDateTime.from('2024-07-01T09:05[America/New_York]');

/**
 * The language is module state, so a test that left its own behind would change later calls that
 * pass no locale.
 */
const pageLocale = getDateLocale();
afterEach(() => setDateLocale(pageLocale));

test.each([
  [afternoon, 'MM/DD/YYYY', '03/05/2024'],
  [afternoon, 'M.D.YY', '3.5.24'],
  [afternoon, 'YYYYMMDD', '20240305'],
  [afternoon, 'dddd, MMMM DD YYYY', 'Tuesday, March 05 2024'],
  [afternoon, 'ddd MMM D, YYYY', 'Tue Mar 5, 2024'],
  [afternoon, 'hh:mm a', '01:07 pm'],
  [afternoon, 'h:mma', '1:07pm'],
  [afternoon, 'hh:mm A', '01:07 PM'],
  [afternoon, 'HH:mm:ss.SSSSSS', '13:07:09.012345'],
  [afternoon, 'ss.SSS', '09.012'],
  [afternoon, 'YYYY-MM-DDTHH:mm', '2024-03-05T13:07'],
  [afternoon, '[Day] D [of] MMMM', 'Day 5 of March'],
  [afternoon.toPlainDate(), 'DD/MM/YYYY HH:mm', '05/03/2024 00:00'],
  [midnight, 'hh:mm a', '12:30 am'],
  [midnight, 'H:mm', '0:30'],
  [newYork, 'HH:mm z', '09:05 EDT'],
  [newYork, 'YYYY-MM-DDTHH:mm:ssZ', '2024-07-01T09:05:00-04:00'],
])('writes %s as %s', (value, pattern, text) => {
  expect(formatPattern(value, pattern, 'en-US')).toBe(text);
});

describe('in the language of the user', () => {
  const march = Temporal.PlainDate.from('2024-03-05');

  test.each([
    ['de-DE', 'dddd, D. MMMM YYYY', 'Dienstag, 5. März 2024'],
    ['pl-PL', 'D MMMM YYYY', '5 marca 2024'],
    ['pl-PL', 'MMMM YYYY', 'marzec 2024'],
    ['fr-FR', 'DD MMM YYYY', '05 mars 2024'],
    ['pt-BR', 'MMM D, YYYY', 'mar. 5, 2024'],
    ['fil-PH', 'MMMM D, YYYY', 'Marso 5, 2024'],
    ['ps-PS', 'MMMM D, YYYY', 'March 5, 2024'],
    ['no such locale', 'MMMM D, YYYY', 'March 5, 2024'],
  ])('%s writes %s and reads it back', (locale, pattern, text) => {
    setDateLocale(locale);
    expect(formatPattern(march, pattern)).toBe(text);
    // Without a day in the pattern, reading would give the 1st of March, not the 5th.
    if (!pattern.includes('D')) return;
    expect(readDate(text, pattern, { strict: true })?.toString()).toBe('2024-03-05');
    // Capitals work because the expression ignores case and names are looked up in lower case, so
    // "MÄRZ" finds "märz".
    expect(readDate(text.toUpperCase(), pattern)?.toString()).toBe('2024-03-05');
  });

  // Readers know just "a" and "p" as markers, whatever the language, so a translated marker
  // couldn't be read back.
  test('the marker of the half day stays the same', () => {
    expect(formatPattern(afternoon, 'hh:mm a', 'ps-PS')).toBe('01:07 pm');
    expect(formatPattern(afternoon, 'hh:mm a', 'es-MX')).toBe('01:07 pm');
  });
});

test('every month and weekday name of every language is read back', () => {
  for (const locale of ['cs-CZ', 'da-DK', 'it-IT', 'nl-NL', 'ro-RO', 'tr-TR', 'fr-CA', 'en-GB']) {
    for (let month = 1; month <= 12; month++) {
      // The month doubles as the day, from 1 January to 12 December. A misread weekday fails too,
      // since toDate throws when it doesn't match the date.
      const day = new Temporal.PlainDate(2024, month, month);
      for (const pattern of ['dddd D MMMM YYYY', 'ddd DD MMM YYYY']) {
        const text = formatPattern(day, pattern, locale);
        expect(readDate(text, pattern, { strict: true, locale })?.toString(), text).toBe(`${day}`);
      }
    }
  }
});

// The last column says whether a strict reader gives the same value; if not, it must give
// undefined. Even leniently, "01/02/202" fails because a year has two or four digits, and
// "03/05/24" fails with YYYY-MM-DD because a year in front needs four.
test.each([
  ['03/05/2024', 'MM/DD/YYYY', '2024-03-05T00:00:00', true],
  ['3/5/24', 'MM/DD/YYYY', '2024-03-05T00:00:00', false],
  ['3.5.1970', 'MM/DD/YYYY', '1970-03-05T00:00:00', false],
  ['05 03 2024', 'DD/MM/YYYY', '2024-03-05T00:00:00', false],
  ['2024-03-05T10:00:00Z', 'YYYY-MM-DD', '2024-03-05T00:00:00', false],
  ['20240305', 'YYYYMMDD', '2024-03-05T00:00:00', true],
  ['2024 March', 'YYYY MMMM', '2024-03-01T00:00:00', true],
  ['Mar 5, 2024', 'MMMM D, YYYY', '2024-03-05T00:00:00', false],
  ['2024-03-05 01:07 pm', 'YYYY-MM-DD hh:mm a', '2024-03-05T13:07:00', true],
  ['02/30/2024', 'MM/DD/YYYY', undefined, false],
  ['13/01/2024', 'MM/DD/YYYY', undefined, false],
  ['01/02/202', 'MM/DD/YYYY', undefined, false],
  ['240305', 'YYYYMMDD', undefined, false],
  ['03/05/24', 'YYYY-MM-DD', undefined, false],
  ['Monday, March 05 2024', 'dddd, MMMM DD YYYY', undefined, false],
  ['N/A', 'MM/DD/YYYY', undefined, false],
  ['', 'MM/DD/YYYY', undefined, false],
])('reads "%s" with %s as %s', (text, pattern, value, isStrictToo) => {
  expect(readPattern(text, pattern)?.toString()).toBe(value);
  expect(readPattern(text, pattern, { strict: true })?.toString()).toBe(
    isStrictToo ? value : undefined,
  );
});

// For hours from 1 to 12 the marker adds 0 or 12 to the hour modulo 12, so "12:15a" is 00:15 and
// "12:15 pm" is 12:15. Other hours ignore it: "13:30 pm" stays 13:30. A lenient reader takes 24:00
// as midnight, but 24:01 is no time.
test.each([
  ['01:30p', 'hh:mma', '13:30:00', true],
  ['01:30PM', 'hh:mma', '13:30:00', true],
  ['12:15a', 'hh:mma', '00:15:00', true],
  ['12:15 pm', 'hh:mm a', '12:15:00', true],
  ['1:30 p.m.', 'hh:mma', '13:30:00', false],
  ['01:30:00 pm', 'hh:mm a', '13:30:00', false],
  ['13:30', 'hh:mma', '13:30:00', false],
  ['13:30 pm', 'HH:mm a', '13:30:00', true],
  ['00:30 pm', 'HH:mm a', '00:30:00', true],
  ['9', 'HH:mm', '09:00:00', false],
  ['9:05', 'HH:mm', '09:05:00', false],
  ['13:07:09.012345', 'HH:mm:ss.SSSSSS', '13:07:09.012345', true],
  ['13:07', 'HH:mm:ss.SSSSSS', '13:07:00', false],
  ['24:00', 'HH:mm', '00:00:00', false],
  ['24:01', 'HH:mm', undefined, false],
  ['12:60', 'HH:mm', undefined, false],
])('reads the time "%s" with %s as %s', (text, pattern, value, isStrictToo) => {
  expect(readTime(text, pattern)?.toString()).toBe(value);
  expect(readTime(text, pattern, { strict: true })?.toString()).toBe(
    isStrictToo ? value : undefined,
  );
});

// The first text misses YYYY-MM-DD, so reading has to go on to the second pattern.
test('takes the first pattern that fits', () => {
  const patterns = ['YYYY-MM-DD', 'MM/DD/YYYY'];
  expect(readDate('03/05/2024', patterns, { strict: true })?.toString()).toBe('2024-03-05');
  expect(readDate('2024-03-05', patterns, { strict: true })?.toString()).toBe('2024-03-05');
});
