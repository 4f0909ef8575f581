import { User } from '@tovu/runtime';
import { formatPattern, readPattern } from '../dates/datePatterns';
import { getUserTimeZone } from '../dates/dateValues';
import { Device } from '../shell/Device';
import { escapeText } from '../text/escapeText';

/** The parts of a time input in the HTML of the classic site. */
interface TimeInputParts {
  date: string;
  time: string;
  /** The time's "am" or "pm". Empty on a 24-hour clock. */
  ampm: string;
  /** The time's seconds and milliseconds, such as "00.000". */
  stamp: string;
  attrs: string;
}

/** The parts of a time input for a time stamp or a date; for an input element, the time stamp that it holds. */
export function ti(value: number | string, zone?: string): TimeInputParts;
export function ti(value: HTMLInputElement, zone?: string): number | undefined;
export function ti(value: number | string | HTMLInputElement, zone = getUserTimeZone()) {
  const hasMarker = !Device.mobile && Boolean(User.locale?.time_of_day_am_pm);
  const pattern = `YYYY-MM-DD ${hasMarker ? 'hh:mm a' : 'HH:mm'} ss.SSS`;

  if (typeof value === 'string') {
    const parts = { date: value, time: '', ampm: hasMarker ? 'am' : '', stamp: '00.000' };
    return { ...parts, attrs: writeAttributes(parts, `"${parts.ampm}"`) };
  }
  if (typeof value === 'number') {
    const moment = Temporal.Instant.fromEpochMilliseconds(value).toZonedDateTimeISO(zone);
    const [date = '', time = '', ...rest] = formatPattern(moment, pattern).split(' ');
    const parts = { date, time, ampm: hasMarker ? (rest[0] ?? '') : '', stamp: rest.at(-1) ?? '' };
    return { ...parts, attrs: writeAttributes(parts, parts.ampm) };
  }
  if (!value.value) return undefined;
  const { date, ampm, stamp } = value.dataset;
  const text = [date, value.value, ...(hasMarker ? [ampm] : []), stamp].join(' ');
  return readPattern(text, pattern)?.toZonedDateTime(zone).epochMilliseconds;
}

function writeAttributes({ date, time, ampm, stamp }: Omit<TimeInputParts, 'attrs'>, mark: string) {
  const marker = ampm && ` data-ampm=${mark}`;
  return `data-date="${escapeText(date)}" data-stamp="${stamp}"${marker} value="${time}"`;
}
