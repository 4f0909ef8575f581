import { getStartEndOfMonth } from '../../../core/dates/userDates';
import { companyToday } from '../companyClock';

/** The first or the last day of a date's month, "YYYY-MM-DD". */
export function getMonthBoundary(date: string | Temporal.PlainDate, isLastDay = false) {
  const [first, last] = getStartEndOfMonth(date);
  return isLastDay ? last : first;
}

/** The first or the last day of the date's month, or without a date of the month `offset` months from now. */
export function getRelativeMonthBoundary(
  offset?: number | string | null,
  isLastDay?: boolean,
  date?: string | null,
) {
  return getMonthBoundary(date || addMonths(offset), isLastDay);
}

export const addMonths = (offset?: number | string | null) =>
  companyToday().add({ months: Math.trunc(Number(offset)) || 0 });
