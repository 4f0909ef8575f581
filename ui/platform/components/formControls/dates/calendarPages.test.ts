/*
 * Checks the pages of the calendar and the moves of its keys as plain functions on date texts,
 * without rendering anything. The language is shared state that decides on which day a week
 * starts.
 */
import { expect, test } from 'vitest';
import { getDateLocale, setDateLocale } from '../../../core/dates/datePatterns';
import { buildCalendarPage, findFirstCell, findNextCell } from './calendarPages';

const marks = { selectedDate: '', minDate: '1900-12-31', maxDate: '9999-12-31' };

test('the weeks of a month follow the language', () => {
  const locale = getDateLocale();
  const getShape = (code: string, date: string) => {
    setDateLocale(code);
    const { rows } = buildCalendarPage('days', date, marks);
    return rows.map((row) => row.map((cell) => cell?.text ?? '').join(' '));
  };
  // February 2026 starts on a Sunday and has 28 days, so it fills four rows without an empty cell.
  expect(getShape('en-US', '2026-02-10')).toEqual([
    '1 2 3 4 5 6 7',
    '8 9 10 11 12 13 14',
    '15 16 17 18 19 20 21',
    '22 23 24 25 26 27 28',
  ]);
  // With weeks from Monday, the 1st stands alone in the last column, which takes a fifth row.
  expect(getShape('de-DE', '2026-02-10')).toHaveLength(5);
  expect(getShape('de-DE', '2026-03-01').at(-1)).toBe('30 31     ');
  setDateLocale(locale);
});

// Pages count in nines from 2010, also backwards: 2009 gives 2010 - 9 = 2001. The last page starts
// at 9993 and is cut off at 9999.
test.each([
  ['2009-06-01', '2001 - 2009'],
  ['2010-06-01', '2010 - 2018'],
  ['9999-12-31', '9993 - 9999'],
])('the years around %s are %s', (date, title) => {
  expect(buildCalendarPage('years', date, marks).title).toBe(title);
});

// Arrows stay put when the target is out of bounds, while page keys go to the nearest bound.
// Months and years compare just that part of the date, so 2024-12-25 passes among years although
// the bound is 2024-02-15.
test.each([
  ['days', '2024-01-31', 'ArrowRight', '2024-02-01'],
  ['days', '2024-02-01', 'ArrowLeft', '2024-01-31'],
  ['days', '2024-01-28', 'ArrowDown', '2024-02-04'],
  ['days', '2024-01-31', 'PageDown', '2024-02-15'],
  ['days', '2024-02-09', 'ArrowDown', '2024-02-09'],
  ['days', '2024-02-09', 'PageDown', '2024-02-09'],
  ['days', '2024-01-05', 'PageUp', '2023-12-20'],
  ['months', '2024-01-31', 'ArrowRight', '2024-02-29'],
  ['months', '2024-02-29', 'ArrowRight', '2024-02-29'],
  ['months', '2024-01-10', 'ArrowUp', '2024-01-10'],
  ['years', '2023-12-25', 'ArrowRight', '2024-12-25'],
] as const)('among %s, between bounds: from %s %s leads to %s', (view, date, key, expected) => {
  const bounds = { minDate: '2023-12-20', maxDate: '2024-02-15' };
  expect(findNextCell(view, { date, key }, bounds)).toBe(expected);
});

test('Home and End stay in the row, and in the month', () => {
  const bounds = { minDate: '', maxDate: '2024-03-28' };
  const find = (date: string, key: string, column: number) =>
    findNextCell('days', { date, key, column }, bounds);
  expect([find('2024-03-06', 'Home', 3), find('2024-03-06', 'End', 3)]).toEqual([
    '2024-03-03',
    '2024-03-09',
  ]);
  // The row of 2 March starts in February, so Home stops at the 1st. The row of the 27th ends on
  // the 30th, so End stops at the bound.
  expect([find('2024-03-02', 'Home', 6), find('2024-03-27', 'End', 3)]).toEqual([
    '2024-03-01',
    '2024-03-28',
  ]);
  // `undefined` tells an unrelated key from a known key that can't move, which returns the same
  // date.
  expect(find('2024-03-06', 'a', 3)).toBe(undefined);
});

test('a month is chosen when any of its days can be', () => {
  const bounds = { selectedDate: '2024-02-10', minDate: '2024-02-15', maxDate: '2024-04-01' };
  const cells = buildCalendarPage('months', '2024-05-01', bounds).rows.flat();
  expect(cells.filter((cell) => !cell?.isDisabled).map((cell) => cell?.name)).toEqual([
    'February 2024 selected',
    'March 2024',
    'April 2024',
  ]);
  // The selected 10th is on this page but before the bound, so the focus falls back to the first
  // possible day.
  expect(findFirstCell('days', '2024-02-01', bounds)).toBe('2024-02-15');
});
