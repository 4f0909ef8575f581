import { Config, User } from '@tovu/runtime';
import { isNumericText } from '../numbers/numberUtils';
import { formatMillisecondsToHours } from './durationUtils';

const MS_IN_HOUR = 3_600_000;

/** Reads decimal hours, or hours and minutes; NaN for a text that is neither. */
export function toDecimal(
  value: number | string | null | undefined,
  timeSeparator = Config.timeSep ?? ':',
  precision = 2,
) {
  if (typeof value === 'number') return value;
  if (!value) return 0;
  const text = value
    .trim()
    .replace(',', '.')
    .replace(User.locale?.decimal_separator || '.', '.');
  if (isNumericText(text)) return round(Number(text), precision);

  const [hours = '', minutes = ''] = text.split(timeSeparator);
  const amount = Math.abs(Number(hours.replace('-', ''))) + Number(minutes) / 60;
  return hours.startsWith('-') ? -round(amount, 7) : round(amount, 7);
}

/** Rounded to whole milliseconds, so that a third of an hour, given as 0.3333333, still has 20 minutes. */
export function hrsToMs(hours: number) {
  return Math.round(hours * MS_IN_HOUR);
}

/** Writes milliseconds in the user's format for totals: decimal hours, or hours and whole minutes. */
export function msToFormattedHrs(milliseconds?: number | string | null, precision = 2) {
  const ms = Math.round(Number(milliseconds ?? Number.NaN));
  return Number.isNaN(ms) ? 0 : formatMillisecondsToHours(ms, precision);
}

function round(value: number, digits: number) {
  return Math.round(value * 10 ** digits) / 10 ** digits;
}
