import { Config, User } from '@tovu/runtime';
import { formatNumber, formatToPrecision } from '../numbers/numberFormatUtils';
import { roundToText } from '../numbers/numberUtils';
import { formatMillisecondsTo24hourTime, parseTime24hourToMilliseconds } from './dateFormatUtils';
import { type DateInput, readDateValue, toMoment } from './dateValues';

const HOUR = 3_600_000;

/** Writes hours and minutes such as "7:30", rounded to minutes; half a minute is rounded down. */
export function formatMomentDurationToBasic(duration: Temporal.Duration) {
  return formatMilliseconds(duration.total('milliseconds'));
}

export function formatDurationToBasic(hours: number) {
  return formatMilliseconds(hours * HOUR);
}

function formatMilliseconds(milliseconds: number) {
  // Rounds to milliseconds first, since decimal hours can end just before the second that they mean.
  const seconds = Math.floor(Math.round(Math.abs(milliseconds)) / 1000);
  const minutes = Math.floor(seconds / 60) + (seconds % 60 > 30 ? 1 : 0);
  const sign = milliseconds < 0 && minutes > 0 ? '-' : '';
  return `${sign}${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}

/** Writes decimal hours with two decimals; further decimals are cut off, not rounded. */
export function formatDurationToDecimalFormat(hours: number) {
  // Rounds first, since 0.7 + 0.1 is slightly less than 0.8 in floating point, and would show as 0.79.
  return formatNumber(formatToPrecision(Number(hours.toPrecision(12)), 2));
}

/** Writes hours in the user's format for totals: decimal, or hours and minutes. */
export function formatDurationToUserFormat(hours: number | string | null | undefined) {
  const value = Number(hours) || 0;
  return User.locale?.total_time_decimal
    ? formatDurationToDecimalFormat(value)
    : formatDurationToBasic(value);
}

/** Reads a total time in the user's format as decimal hours: as text for decimal formats, else as a number. */
export function formatTimeToDecimal(time: string): string | number {
  const { total_time_decimal, group_separator = '', decimal_separator = '.' } = User.locale ?? {};
  if (total_time_decimal) {
    return time.replaceAll(group_separator, '').replace(/\s/g, '').replace(decimal_separator, '.');
  }
  const milliseconds = parseTime24hourToMilliseconds(time) ?? 0;
  return Math.round((milliseconds / HOUR) * 100) / 100;
}

/** Writes milliseconds as hours in the user's format; the precision applies to decimal hours. */
export function formatMillisecondsToHours(milliseconds: number, precision = 2) {
  if (!Config.timeTotal) return formatMillisecondsTo24hourTime(milliseconds);
  return roundToText(milliseconds / HOUR, precision).replace('.', Config.separator ?? '.');
}

/** The time that passes between two dates; nothing when one of them can't be read. */
export function getDateDiff(from: DateInput, to: DateInput) {
  const [start, end] = [readDateValue(from), readDateValue(to)];
  return start && end && toMoment(start).toInstant().until(toMoment(end).toInstant());
}

export function getDateDiffInDays(from: DateInput, to: DateInput) {
  const difference = getDateDiff(from, to);
  return difference && Math.round(difference.total('days'));
}
