import { getTodayDate } from '../../../core/dates/calendarUtils';
import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { readDate } from '../../../core/dates/datePatterns';
import { chooseCentury } from '../../../core/dates/writtenDates';
import { Device } from '../../../core/shell/Device';
import { DATE_FORMAT } from '../../../core/UiConstants';
import { CALENDAR_STEP, type CalendarStep, MONTH_VALUE_FORMAT } from './DatePickerConstants';

/**
 * The date in a text, "YYYY-MM-DD" as everywhere outside of fields; empty when the text is none.
 * `latest` tells the century where users write years in two digits.
 */
export function parseDate(text: string | null | undefined, latest?: string) {
  const patterns = [DATE_FORMAT, getUserDatePattern()];
  if (Device.mobile) patterns.push(MONTH_VALUE_FORMAT);
  const date = text ? readDate(text, patterns, { strict: true }) : undefined;
  return date && text ? chooseCentury(date, text, latest).toString() : '';
}

/** Whether a date lies between two others, each included. A missing one is no limit. */
export function isWithinDateRange(date: string, min: string, max: string) {
  return !date || ((!min || date >= min) && (!max || date <= max));
}

/** The nearest date to another one that lies within the bounds. */
export function moveIntoRange(date: string, min: string, max: string) {
  if (max && date > max) return max;
  return date < min ? min : date;
}

/** Where the calendar opens: at the date, else as near to today as can be chosen. */
export function getCalendarDate(date: string, min: string, max: string) {
  return date || moveIntoRange(getTodayDate(), min, max);
}

/** A date as the fields of phones hold it. */
export function toNativeValue(date: string, step: CalendarStep) {
  return step === CALENDAR_STEP.MONTH ? date.slice(0, MONTH_VALUE_FORMAT.length) : date;
}
