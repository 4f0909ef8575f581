import type { DateInput } from '../../../../core/dates/dateValues';
import { toDay } from '../../../../core/dates/days';
import { localizeRange } from '../../../../core/dates/localizeRange';
import { companyToday } from '../../../model/companyClock';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readFlag, readNumber } from '../../parameterValues';
import type { CalendarTypeKind } from './calendarRangeUtils';

export interface DayRange {
  from: Temporal.PlainDate;
  to: Temporal.PlainDate;
}

interface RangeBounds {
  from?: DateInput | null;
  to?: DateInput | null;
}

const readDay = (value: DateInput | null | undefined) => (value ? toDay(value) : undefined);
const endOfMonth = (day: Temporal.PlainDate) => day.with({ day: day.daysInMonth });

/** The first period that a range counts from: "next N days" begins tomorrow, "last N days" yesterday. */
export function getRelativeRangeBase(
  kind: CalendarTypeKind,
  { from, to }: RangeBounds,
  today = companyToday(),
): DayRange {
  if (kind === 'NEXT_N_DAYS') return toRange(today.add({ days: 1 }));
  if (kind === 'LAST_N_DAYS') return toRange(today.subtract({ days: 1 }));
  if (kind === 'NEXT_N_MONTH') {
    const next = today.add({ months: 1 });
    return { from: next.with({ day: 1 }), to: endOfMonth(next) };
  }
  return { from: readDay(from) ?? today, to: readDay(to) ?? today };
}

const toRange = (day: Temporal.PlainDate): DayRange => ({ from: day, to: day });

interface Counted extends RangeBounds {
  calendarNDays?: unknown;
  calendarNDaysIncludeToday?: unknown;
  calendarNWeeks?: unknown;
  calendarNWeeksIncludeCurrent?: unknown;
  calendarNMonths?: unknown;
  calendarNMonthsIncludeCurrent?: unknown;
}

/** Reads the numbers of days, weeks and months from a report's date parameters. */
export const readCounted = (parameters: SelectorParameters): Counted => ({
  calendarNDays: parameters.CalendarNDays,
  calendarNDaysIncludeToday: parameters.CalendarNDaysIncludeToday,
  calendarNWeeks: parameters.CalendarNWeeks,
  calendarNWeeksIncludeCurrent: parameters.CalendarNWeeksIncludeCurrent,
  calendarNMonths: parameters.CalendarNMonths,
  calendarNMonthsIncludeCurrent: parameters.CalendarNMonthsIncludeCurrent,
});

/**
 * The days of a range such as "last 7 days". If today is included, it is added to the range. If the current
 * week or month is included, the whole range moves towards today, and keeps its length.
 */
export function computeCalendarRange(
  kind: CalendarTypeKind,
  counted: Counted,
  today = companyToday(),
): DayRange {
  const from = readDay(counted.from) ?? today;
  const to = readDay(counted.to) ?? today;
  const further = (count: unknown) => (readNumber(count) ?? 1) - 1;
  const isDayIncluded = readFlag(counted.calendarNDaysIncludeToday);
  switch (kind) {
    case 'NEXT_N_DAYS':
      return {
        from: isDayIncluded ? from.subtract({ days: 1 }) : from,
        to: to.add({ days: further(counted.calendarNDays) }),
      };
    case 'LAST_N_DAYS':
      return {
        from: from.subtract({ days: further(counted.calendarNDays) }),
        to: isDayIncluded ? to.add({ days: 1 }) : to,
      };
    case 'LAST_N_WEEKS': {
      const isOver = Temporal.PlainDate.compare(today, to) > 0;
      const moved = (isOver ? 0 : -1) + (readFlag(counted.calendarNWeeksIncludeCurrent) ? 1 : 0);
      const end = to.add({ weeks: moved });
      const weeks = further(counted.calendarNWeeks) + 1;
      return { from: end.subtract({ weeks }).add({ days: 1 }), to: end };
    }
    case 'NEXT_N_MONTH': {
      const months = readFlag(counted.calendarNMonthsIncludeCurrent) ? -1 : 0;
      return {
        from: from.add({ months }).with({ day: 1 }),
        to: endOfMonth(to.add({ months: months + further(counted.calendarNMonths) })),
      };
    }
    default:
      return { from, to };
  }
}

/** The text for a range of dates, such as "Mar 05 - Mar 11, 2025". */
export const formatRangeLabel = (from: Temporal.PlainDate, to: Temporal.PlainDate) =>
  localizeRange(from, to, 'MMM DD, YYYY');
