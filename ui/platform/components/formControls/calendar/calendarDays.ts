import type { CalendarDay } from '../../../core/dates/calendarGrids';
import { toDay } from '../../../core/dates/days';
import { classNames } from '../../../core/dom/domUtils';

export interface CalendarEvent {
  /** Events of the type "FULL_DAY" have no marker. */
  type?: string;
  /** The text for screen readers of the event's marker in the calendar. */
  label?: string;
  /** The classes of the marker. `dayClassName` is the class of the day. */
  classes?: string;
  dayClassName?: string;
}

/** What a calendar marks; all dates are texts such as "2027-03-15". */
export interface CalendarMarks {
  events?: Readonly<Record<string, readonly CalendarEvent[]>> | null;
  highlightToday?: boolean;
  highlightCurrentWeek?: boolean;
  /** The first day of the highlighted period. `periodEnd` is the last day. */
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

/** A single marker for all events of a day. */
export function getMarker(events: readonly CalendarEvent[] = []) {
  const marked = events.filter(({ type }) => type !== 'FULL_DAY');
  const join = (name: 'classes' | 'label') =>
    marked.flatMap((event) => event[name] ?? []).join(' ');
  return marked.length ? { classes: join('classes'), label: join('label') } : undefined;
}

/** How the cells of a calendar follow one another, and how far Page Up and Page Down move. */
export interface CalendarSteps {
  unit: 'days' | 'months' | 'years';
  columns: number;
  page: Temporal.DurationLike;
}

const DAYS: CalendarSteps = { unit: 'days', columns: 7, page: { months: 1 } };

/** The date to which a key moves, `undefined` for other keys. `column` is the date's column, from 0. */
export function moveByKey(
  date: string,
  key: string,
  column: number,
  { unit, columns, page }: CalendarSteps = DAYS,
) {
  const day = toDay(date);
  if (key === 'PageUp') return day?.subtract(page).toString();
  if (key === 'PageDown') return day?.add(page).toString();
  const steps: Readonly<Record<string, number>> = {
    ArrowLeft: -1,
    ArrowRight: 1,
    ArrowUp: -columns,
    ArrowDown: columns,
    Home: -column,
    End: columns - 1 - column,
  };
  const step = steps[key];
  return step === undefined ? undefined : day?.add({ [unit]: step }).toString();
}

export function addMonths(date: string, months: number) {
  return toDay(date)?.add({ months }).toString() ?? date;
}

export const isSameMonth = (date: string, other: string) => date.slice(0, 7) === other.slice(0, 7);
