import { getTodayDate } from '../../../core/dates/calendarUtils';
import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { readDate } from '../../../core/dates/datePatterns';
import { chooseCentury } from '../../../core/dates/writtenDates';
import { Device } from '../../../core/shell/Device';
import { DATE_FORMAT } from '../../../core/UiConstants';
import { CALENDAR_STEP, type CalendarStep, MONTH_VALUE_FORMAT } from './DatePickerConstants';

/**
 * Converts a text to a date such as "2027-03-15", or to an empty text if the text isn't a date. `latest`
 * determines the century where users write years with two digits.
 */
export function parseDate(text: string | null | undefined, latest?: string) {
  const patterns = [DATE_FORMAT, getUserDatePattern()];
  if (Device.mobile) patterns.push(MONTH_VALUE_FORMAT);
  const date = text ? readDate(text, patterns, { strict: true }) : undefined;
  return date && text ? chooseCentury(date, text, latest).toString() : '';
}

/** Whether a date lies between two others, or is equal to one of them. An empty limit is ignored. */
export function isWithinDateRange(date: string, min: string, max: string) {
  return !date || ((!min || date >= min) && (!max || date <= max));
}

/** The date itself, or the nearest date within the bounds. */
export function moveIntoRange(date: string, min: string, max: string) {
  if (max && date > max) return max;
  return date < min ? min : date;
}

/** The date at which the calendar opens: the given date, or the possible one nearest to today. */
export function getCalendarDate(date: string, min: string, max: string) {
  return date || moveIntoRange(getTodayDate(), min, max);
}

/** Converts a date to the format of a phone's date or month input. */
export function toNativeValue(date: string, step: CalendarStep) {
  return step === CALENDAR_STEP.MONTH ? date.slice(0, MONTH_VALUE_FORMAT.length) : date;
}
