import { startOfWeek, toDay } from '../../../../core/dates/days';
import { companyToday } from '../../../model/companyClock';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readNumber, readText } from '../../parameterValues';
import { readCount } from '../dates/calendarRangeUtils';
import { readDay } from '../dates/dayChecks';

const USUAL_WEEKS = 17;

/** The last day of the previous week. */
export const getLastWeekEnd = (today: Temporal.PlainDate, firstWeekDayNumber?: number) =>
  startOfWeek(today, firstWeekDayNumber).subtract({ days: 1 }).toString();

/** The day on which a range of weeks begins that ends on `to`. If `to` is empty, returns `from`. */
export function getWeekRangeFrom(to: unknown, from: unknown, weeks: unknown) {
  const end = toDay(readText(to));
  if (!end) return readText(from);
  return end
    .subtract({ weeks: readNumber(weeks) ?? 0 })
    .add({ days: 1 })
    .toString();
}

/** The day on which a range of weeks ends that begins on `from`. If `from` is empty, returns `to`. */
export function getWeekRangeTo(to: unknown, from: unknown, weeks: unknown) {
  const start = toDay(readText(from));
  if (!start) return readText(to);
  return start
    .add({ weeks: readNumber(weeks) ?? 0 })
    .subtract({ days: 1 })
    .toString();
}

const isMissing = (value: unknown) => value === undefined || value === null;

/** Completes a range of weeks, by default up to the previous week. A cleared date stays empty. */
export function normalizeWeekRange({ CountWeeks, FromDate, ToDate }: SelectorParameters) {
  const weeks = String(readCount(CountWeeks) ?? USUAL_WEEKS);
  const [from, to] = [readDay(FromDate), readDay(ToDate)];
  if (!from && !to) {
    const end = getLastWeekEnd(companyToday());
    return toRange(weeks, getWeekRangeFrom(end, undefined, weeks), end);
  }
  if (isMissing(ToDate)) return toRange(weeks, from, getWeekRangeTo(undefined, from, weeks));
  if (isMissing(FromDate)) return toRange(weeks, getWeekRangeFrom(to, undefined, weeks), to);
  return toRange(weeks, from, to);
}

const toRange = (CountWeeks: string, FromDate: string, ToDate: string) => ({
  CountWeeks,
  FromDate,
  ToDate,
});
