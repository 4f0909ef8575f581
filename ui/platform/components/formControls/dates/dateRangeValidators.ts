import { ERROR_CODE } from '../../LibraryConstants';
import type { Candidate } from '../control/checks';
import { CALENDAR_STEP, type CalendarStep, MAX_DATE, MIN_DATE } from './DatePickerConstants';
import { isWithinDateRange, parseDate } from './datePickerUtils';

export interface DateBounds {
  /** The first date that can be chosen. `maxDate` is the last one. */
  minDate?: string | null;
  maxDate?: string | null;
}

/** The bounds as dates. A missing bound has a default, and an unreadable one is ignored. */
export const readBounds = ({ minDate, maxDate }: DateBounds) =>
  [parseDate(minDate || MIN_DATE), parseDate(maxDate || MAX_DATE)] as const;

export function validateDateRange({ value, ...bounds }: DateBounds & { value?: string | null }) {
  const isWithin = isWithinDateRange(parseDate(value), ...readBounds(bounds));
  return isWithin ? null : [ERROR_CODE.DATE_OUT_OF_RANGE];
}

/** Checks that typed text is a date. */
export function validateInputDateFormat({ inputValue }: { inputValue?: string | null }) {
  return !inputValue || parseDate(inputValue) ? null : [ERROR_CODE.INVALID_INPUT_DATE_FORMAT];
}

export function checkDate({
  value,
  props: { minDate, maxDate, calendarStep },
}: Candidate<DateBounds & { calendarStep?: CalendarStep }>) {
  const text = typeof value === 'string' ? value : '';
  // The month of `minDate` can be selected, too, although its first day may lie before `minDate`.
  const isMonth = calendarStep === CALENDAR_STEP.MONTH;
  const min = isMonth ? parseDate(minDate).replace(/\d\d$/, '01') : minDate;
  return (
    validateInputDateFormat({ inputValue: text }) ??
    validateDateRange({ value: text, minDate: min, maxDate })
  );
}
