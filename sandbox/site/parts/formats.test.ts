/*
 * Compares the two formatters for every full minute below an hour, so that a table can't round a
 * duration differently than its field.
 */
import { Config, User } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { msToFormattedHrs } from '../../../ui/platform/core/dates/decimalHours';
import { formatMinutes } from './formats';

test.each([true, false])('tables show each minute as its field does: decimal %s', (isDecimal) => {
  User.set({ locale: { total_time_decimal: isDecimal, decimal_separator: ',' } });
  Config.set({ timeTotal: isDecimal, separator: ',' });
  const minutes = Array.from({ length: 59 }, (_, index) => index + 1);
  const inFields = minutes.map((minute) => String(msToFormattedHrs(minute * 60_000)));
  const inTables = minutes.map((minute) => formatMinutes(minute));
  // In decimals, both must agree, as with 0.17 for 10 minutes. Otherwise, the field's text has one
  // more character in front.
  expect(inTables).toEqual(isDecimal ? inFields : inFields.map((text) => text.slice(1)));
});
