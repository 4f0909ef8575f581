import { chunk } from '../collections/listUtils';
import { formatPattern } from './datePatterns';
import { listDays, startOfWeek, toDayOrToday } from './days';
import { getWeekdayId, type WeekdayId } from './weekdays';

export interface WeekOptions {
  /** The day whose week, month or year is listed; today by default. */
  date?: string;
  /** 1 (Monday) to 7 (Sunday). By default, weeks begin as the user's settings say. */
  firstWeekDayNumber?: number;
}

export interface CalendarDay<Params = never> {
  date: string;
  isToday: boolean;
  /** Whether the day belongs to the month or week that the calendar's grid was made for. */
  isInRange: boolean;
  id: WeekdayId;
  /** Further data about the day, as `onAddParams` returned it. */
  params?: Params;
}

interface GridOptions<Params> extends WeekOptions {
  todaysDate?: string;
  /** Returns false for each day that the calendar's grid leaves out. */
  onFilter?: (day: { date: string }) => boolean;
  onAddParams?: (day: CalendarDay) => Params | undefined;
}

interface MonthOptions<Params> extends GridOptions<Params> {
  /** Whether a month has whole weeks, with days of the months before and after; on by default. */
  isIncludeDaysOutside?: boolean;
}

interface YearOptions<Params> extends MonthOptions<Params> {
  /** Gives each month six weeks, so that all are equally high; on by default. Needs `isIncludeDaysOutside`. */
  isFillMonthToSixWeeks?: boolean;
}

interface AsWeeks {
  isSplitByWeeks?: true;
}
interface AsDays {
  isSplitByWeeks: false;
}

export function getWeekOnDate<Params = never>(options: GridOptions<Params> = {}) {
  const date = toDayOrToday(options.date);
  const start = date && startOfWeek(date, options.firstWeekDayNumber);
  return toCalendarDays(listDays(start, start?.add({ days: 6 })), () => true, options);
}

export function getMonthOnDate<Params = never>(
  options?: MonthOptions<Params> & AsWeeks,
): CalendarDay<Params>[][];
export function getMonthOnDate<Params = never>(
  options: MonthOptions<Params> & AsDays,
): CalendarDay<Params>[];
export function getMonthOnDate<Params>(
  options: MonthOptions<Params> & { isSplitByWeeks?: boolean } = {},
) {
  const days = getMonthDays(toDayOrToday(options.date), options);
  return options.isSplitByWeeks === false ? days : chunk(days, 7);
}

export function getYearOnDate<Params = never>(
  options?: YearOptions<Params> & AsWeeks,
): { name: string; weeks: CalendarDay<Params>[][] }[];
export function getYearOnDate<Params = never>(
  options: YearOptions<Params> & AsDays,
): { name: string; days: CalendarDay<Params>[] }[];
export function getYearOnDate<Params>({
  isFillMonthToSixWeeks = true,
  ...options
}: YearOptions<Params> & { isSplitByWeeks?: boolean } = {}) {
  const date = toDayOrToday(options.date);
  if (!date) return [];
  return Array.from({ length: 12 }, (_, i) => {
    const month = date.with({ day: 1, month: i + 1 });
    const name = formatPattern(month, 'MMMM');
    const days = getMonthDays(month, options, isFillMonthToSixWeeks);
    return options.isSplitByWeeks === false ? { name, days } : { name, weeks: chunk(days, 7) };
  });
}

function getMonthDays<Params>(
  date: Temporal.PlainDate | undefined,
  options: MonthOptions<Params>,
  isSixWeeks = false,
) {
  if (!date) return [];
  const { isIncludeDaysOutside = true, firstWeekDayNumber } = options;
  let start = date.with({ day: 1 });
  let end = date.with({ day: date.daysInMonth });
  if (isIncludeDaysOutside) {
    start = startOfWeek(start, firstWeekDayNumber);
    end = isSixWeeks
      ? start.add({ days: 41 })
      : startOfWeek(end, firstWeekDayNumber).add({ days: 6 });
  }
  return toCalendarDays(listDays(start, end), (day) => day.month === date.month, options);
}

function toCalendarDays<Params>(
  days: Temporal.PlainDate[],
  isInRange: (day: Temporal.PlainDate) => boolean,
  { todaysDate, onFilter, onAddParams }: GridOptions<Params>,
) {
  const today = toDayOrToday(todaysDate)?.toString();
  const calendarDays: CalendarDay<Params>[] = [];
  for (const day of days) {
    const date = day.toString();
    if (onFilter && !onFilter({ date })) continue;
    const entry = {
      date,
      isToday: date === today,
      isInRange: isInRange(day),
      id: getWeekdayId(day.dayOfWeek),
    };
    const params = onAddParams?.(entry);
    calendarDays.push(params ? { ...entry, params } : entry);
  }
  return calendarDays;
}
