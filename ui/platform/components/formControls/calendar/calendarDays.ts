import type { CalendarDay } from '../../../core/dates/calendarGrids';
import { toDay } from '../../../core/dates/days';
import { classNames } from '../../../core/dom/domUtils';

export interface CalendarEvent {
  /** One for the "FULL_DAY" has no marker. */
  type?: string;
  /** The spoken text of the marker. */
  label?: string;
  /** The classes of the marker, and that of the day. */
  classes?: string;
  dayClassName?: string;
}

/** What a calendar marks; all dates are texts such as "2027-03-15". */
export interface CalendarMarks {
  events?: Readonly<Record<string, readonly CalendarEvent[]>> | null;
  highlightToday?: boolean;
  highlightCurrentWeek?: boolean;
  /** Days from the one to the other, both included, stand out. */
  periodStart?: string;
  periodEnd?: string;
}

export function getDayClasses(
  { date, isInRange, isToday }: CalendarDay,
  { events, highlightToday, periodStart, periodEnd }: CalendarMarks,
) {
  const isInPeriod = periodStart && periodEnd && date >= periodStart && date <= periodEnd;
  return classNames(
    {
      outer: !isInRange,
      today: highlightToday && isToday,
      highlighted: isInPeriod,
      'period-start': isInPeriod && date === periodStart,
      'period-end': isInPeriod && date === periodEnd,
    },
    events?.[date]?.map(({ dayClassName }) => dayClassName),
  );
}

/** One marker for all that happens on a day. */
export function getMarker(events: readonly CalendarEvent[] = []) {
  const marked = events.filter(({ type }) => type !== 'FULL_DAY');
  const join = (name: 'classes' | 'label') =>
    marked.flatMap((event) => event[name] ?? []).join(' ');
  return marked.length ? { classes: join('classes'), label: join('label') } : undefined;
}

type Move = (day: Temporal.PlainDate, weekday: number) => Temporal.PlainDate;

/** Where a key leads from a day, which is the given one in its week, counted from 0. */
const MOVES: Readonly<Record<string, Move>> = {
  ArrowLeft: (day) => day.subtract({ days: 1 }),
  ArrowRight: (day) => day.add({ days: 1 }),
  ArrowUp: (day) => day.subtract({ weeks: 1 }),
  ArrowDown: (day) => day.add({ weeks: 1 }),
  Home: (day, weekday) => day.subtract({ days: weekday }),
  End: (day, weekday) => day.add({ days: 6 - weekday }),
  PageUp: (day) => day.subtract({ months: 1 }),
  PageDown: (day) => day.add({ months: 1 }),
};

export function moveByKey(date: string, key: string, weekday: number) {
  const day = toDay(date);
  return day && MOVES[key]?.(day, weekday).toString();
}

export function addMonths(date: string, months: number) {
  return toDay(date)?.add({ months }).toString() ?? date;
}

export const isSameMonth = (date: string, other: string) => date.slice(0, 7) === other.slice(0, 7);
