/*
 * Checks that dates typed or copied in many styles are read as the right day, and that texts with
 * dates in them can be sorted. Reading depends on two shared settings, the page's locale for month
 * names and the user's pattern for the order of numbers. Tests set what they need, and both are
 * put back after each one.
 */
import { Config } from '@tovu/runtime';
import { afterEach, expect, test } from 'vitest';
import { getDateLocale, setDateLocale } from './datePatterns';
import { readWrittenDate, withSortableDates } from './writtenDates';

const pageLocale = getDateLocale();
afterEach(() => {
  setDateLocale(pageLocale);
  Config.set({ dateFormat: undefined });
});

test.each([
  [
    'en-US',
    'MM/DD/YYYY',
    ['3/5/24', '03-05-2024', 'Tue, Mar 5, 2024', 'March 5th 2024', '5 Mar 24'],
  ],
  ['de-DE', 'DD.MM.YYYY', ['5.3.24', '5. 3. 2024', 'Dienstag, 5. März 2024', '5 March 2024']],
  ['fr-FR', 'DD/MM/YYYY', ['5/3/24', '5-3-2024', 'mardi 5 mars 2024', 'le 05/03/2024 à 8 h']],
  ['es-ES', 'DD/MM/YYYY', ['martes, 5 de marzo de 2024']],
  ['ja-JP', 'YYYY/MM/DD', ['2024年3月5日', '2024-03-05T08:00:00Z', '2024.3.5']],
])('dates as they are written: %s', (locale, dateFormat, texts) => {
  setDateLocale(locale);
  Config.set({ dateFormat });
  // Pairs each result with its text, so that a failure shows which text was misread.
  const dates = texts.map((text) => [text, readWrittenDate(text)?.toString()]);
  expect(dates).toEqual(texts.map((text) => [text, '2024-03-05']));
});

test('what is no whole date, or no day of the calendar, is none', () => {
  Config.set({ dateFormat: 'DD/MM/YYYY' });
  // The day comes first in this pattern, so "12/25/2024" would need a month 25; 2023 has no
  // February 29.
  const texts = ['5/3', '2024', 'March 2024', '30/02/2024', '29/2/23', '12/25/2024', '555 1234'];
  expect(texts.filter((text) => readWrittenDate(text))).toEqual([]);
});

test('a year of two digits is in the last century that is possible', () => {
  Config.set({ dateFormat: 'DD/MM/YYYY' });
  const read = (text: string) => readWrittenDate(text, { latest: '2027-01-14' })?.toString();
  // The latest day itself still counts as possible, while one day later moves to 1927. "2045" is
  // written in full and stays, although it is after the limit.
  expect(['1/5/45', '14/1/27', '15/1/27', '1/5/2045', '29/2/48'].map(read)).toEqual([
    '1945-05-01',
    '2027-01-14',
    '1927-01-15',
    '2045-05-01',
    '1948-02-29',
  ]);
});

test('texts sort by the dates in them', () => {
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  const labels = [
    'Pay 02/02/2026',
    'Hours 01/26/2026',
    'Hours 02/02/2026 (EUR)',
    'Hours 12/28/2025',
  ];
  // A plain text sort compares the words before the dates, so "Pay" comes last despite its date.
  expect(labels.map(withSortableDates).sort()).toEqual([
    'Hours 2025-12-28',
    'Hours 2026-01-26',
    'Hours 2026-02-02 (EUR)',
    'Pay 2026-02-02',
  ]);
  // Both look like dates of numbers but don't fit the user's pattern, so they stay as they are.
  expect(withSortableDates('13/45/2026 1.2.3')).toBe('13/45/2026 1.2.3');
  Config.set({ dateFormat: 'DD.MM.YYYY' });
  expect(withSortableDates('Zeit 05.01.2026')).toBe('Zeit 2026-01-05');
});
