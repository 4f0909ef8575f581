import { Config, User } from '@tovu/runtime';
import { formatNumber, formatToPrecision } from '../numbers/numberFormatUtils';
import { roundToText } from '../numbers/numberUtils';
import { formatMillisecondsTo24hourTime, parseTime24hourToMilliseconds } from './dateFormatUtils';
import { type DateInput, readDateValue, toMoment } from './dateValues';

const HOUR = 3_600_000;

/** Hours and minutes such as "7:30"; more than half a minute counts as one. */
export function formatMomentDurationToBasic(duration: Temporal.Duration) {
  return formatMilliseconds(duration.total('milliseconds'));
}

export function formatDurationToBasic(hours: number) {
  return formatMilliseconds(hours * HOUR);
}

function formatMilliseconds(milliseconds: number) {
  // Decimal hours such as 8.333333 miss the second that is meant by a hair.
  const seconds = Math.floor(Math.round(Math.abs(milliseconds)) / 1000);
  const minutes = Math.floor(seconds / 60) + (seconds % 60 > 30 ? 1 : 0);
  const sign = milliseconds < 0 && minutes > 0 ? '-' : '';
  return `${sign}${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}

/** Decimal hours with two decimals, cut after the second. */
export function formatDurationToDecimalFormat(hours: number) {
  // A sum such as 0.7 + 0.1 is a hair below what it means, and cutting would show 0.79.
  return formatNumber(formatToPrecision(Number(hours.toPrecision(12)), 2));
}

/** An amount of hours, in the way in which the user reads total times. */
export function formatDurationToUserFormat(hours: number | string | null | undefined) {
  const value = Number(hours) || 0;
  return User.locale?.total_time_decimal
    ? formatDurationToDecimalFormat(value)
    : formatDurationToBasic(value);
}

/** Reads a total time in the user's format: as text with a decimal point, or as a number of hours. */
export function formatTimeToDecimal(time: string): string | number {
  const { total_time_decimal, group_separator = '', decimal_separator = '.' } = User.locale ?? {};
  if (total_time_decimal) {
    return time.replaceAll(group_separator, '').replace(/\s/g, '').replace(decimal_separator, '.');
  }
  const milliseconds = parseTime24hourToMilliseconds(time) ?? 0;
  return Math.round((milliseconds / HOUR) * 100) / 100;
}

/** An amount of time in the user's format; the precision is that of decimal hours. */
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
