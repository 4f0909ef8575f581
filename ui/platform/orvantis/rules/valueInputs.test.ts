/*
 * Checks which input a condition's value gets, and that converting a stored value for this input
 * and back gives the same value again. The conversions use inputs made by `getValueInput`, so a
 * wrong fraction flag would show up there too.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import type { ValueFormat } from '../formats/formatServices';
import { getPeriodOptions, getValueInput, toKeptValue, toShownValue } from './valueInputs';

// The money case below expects this comma, though its call passes no separator.
beforeEach(() => User.set({ locale: { decimal_separator: ',' } }));

test.each<[string, string, object]>([
  ['string', 'top', { kind: 'text' }],
  ['date string', 'current', { kind: 'period' }],
  ['date string', 'after', { kind: 'date' }],
  ['date', 'equal', { kind: 'number', decimalPlaces: 0 }],
  ['time', 'top', { kind: 'number', decimalPlaces: 0 }],
  ['time', 'less', { kind: 'duration', placeholder: 'HH:mm' }],
  ['money', 'bottom', { kind: 'number', decimalPlaces: 0 }],
  ['money', 'less', { kind: 'number', decimalPlaces: 3, isFixed: true, decimalSeparator: ',' }],
  ['empty', 'less', { kind: 'number', decimalPlaces: 3 }],
])('a value of the type %s for "%s" has its input', (dataType, condition, input) => {
  expect(getValueInput({ dataType, condition })).toMatchObject(input);
});

test('decimals are those of the format', () => {
  const formatSettings = { type: 'NUMBER', decimalPlaces: 1 } as const;
  // With `isFixedFraction` off, the decimals are fixed only if the format names their number.
  const ask = (format: ValueFormat) =>
    getValueInput({ dataType: 'number', formatSettings: format, isFixedFraction: false });
  expect(ask(formatSettings)).toMatchObject({ decimalPlaces: 1, isFixed: true });
  expect(ask({ type: 'NUMBER' })).toMatchObject({ decimalPlaces: 3, isFixed: false });
});

// 1.5 hours are 1.5 × 3,600,000 = 5,400,000 milliseconds. 0.07 × 100 leaves a binary rest that has
// to be rounded away. Empty text and null pass through unchanged.
test.each<[string, ValueFormat, unknown, unknown]>([
  ['time', { type: 'TIME' }, 1.5, 5_400_000],
  ['percent', { type: 'PERCENT' }, 0.125, 12.5],
  ['percent', { type: 'PERCENT' }, 0.07, 7],
  ['percent', { type: 'PERCENT', isPercentAggregation: true }, 12.5, 12.5],
  ['percent', { type: 'PERCENT' }, '', ''],
  ['money', { type: 'MONEY' }, 3, 3],
  ['time', { type: 'TIME' }, null, null],
])('%s with %o keeps %s and shows %s', (dataType, formatSettings, kept, shown) => {
  // The condition matters: "top" and "bottom" ask for a count, whose input has no fraction flag.
  const input = getValueInput({ dataType, condition: 'greater', formatSettings });
  expect(toShownValue(kept, input)).toBe(shown);
  expect(toKeptValue(shown, input)).toBe(kept);
});

test('periods go from the shortest to the longest', () => {
  expect(
    getPeriodOptions()
      .map(({ value }) => value)
      .join(),
  ).toBe('day,week,month,quarter,year');
});
