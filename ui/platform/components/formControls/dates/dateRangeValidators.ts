import { ERROR_CODE } from '../../LibraryConstants';
import type { Candidate } from '../control/checks';
import { CALENDAR_STEP, type CalendarStep, MAX_DATE, MIN_DATE } from './DatePickerConstants';
import { isWithinDateRange, parseDate } from './datePickerUtils';

export interface DateBounds {
  /** The first and the last date that can be chosen. */
  minDate?: string | null;
  maxDate?: string | null;
}

/** The bounds as dates; one that isn't given has a default, one that can't be read is none. */
export const readBounds = ({ minDate, maxDate }: DateBounds) =>
  [parseDate(minDate || MIN_DATE), parseDate(maxDate || MAX_DATE)] as const;

export function validateDateRange({ value, ...bounds }: DateBounds & { value?: string | null }) {
  const isWithin = isWithinDateRange(parseDate(value), ...readBounds(bounds));
  return isWithin ? null : [ERROR_CODE.DATE_OUT_OF_RANGE];
}

/** Whether a text that was typed is a date. */
export function validateInputDateFormat({ inputValue }: { inputValue?: string | null }) {
  return !inputValue || parseDate(inputValue) ? null : [ERROR_CODE.INVALID_INPUT_DATE_FORMAT];
}

export function checkDate({
  value,
  props: { minDate, maxDate, calendarStep },
}: Candidate<DateBounds & { calendarStep?: CalendarStep }>) {
  const text = typeof value === 'string' ? value : '';
  // A month is its first day, which may lie before the bound.
  const isMonth = calendarStep === CALENDAR_STEP.MONTH;
  const min = isMonth ? parseDate(minDate).replace(/\d\d$/, '01') : minDate;
  return (
    validateInputDateFormat({ inputValue: text }) ??
    validateDateRange({ value: text, minDate: min, maxDate })
  );
}
