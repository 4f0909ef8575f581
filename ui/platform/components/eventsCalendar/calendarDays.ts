/*
 * Prepares what the views draw: the grids of days for a month, week or year, the date ranges of
 * weeks, and the data that callbacks get. The three grid functions share withParams, so weekend
 * and holiday marks are made the same way in each.
 */
import {
  type CalendarDay,
  getMonthOnDate,
  getWeekOnDate,
  getYearOnDate,
} from '../../core/dates/calendarGrids';
import type {
  CalendarWeek,
  DayParams,
  EventsContext,
  EventsIndex,
  GridRequest,
  IndexedEvent,
  WeekRange,
} from './calendarTypes';

const withParams = ({ weekends, holidays, ...grid }: GridRequest) => ({
  ...grid,
  // Called with a day of the grid. Missing or null weekends give false, and a date without
  // holidays gives undefined.
  onAddParams: ({ id, date }: CalendarDay): DayParams => ({
    isWeekEnd: weekends?.includes(id) === true,
    holidays: holidays?.[date],
  }),
});

export const getMonthWeeks = (request: GridRequest): CalendarWeek[] =>
  getMonthOnDate<DayParams>(withParams(request));
export const getWeekDaysOfDate = (request: GridRequest): CalendarWeek =>
  getWeekOnDate<DayParams>(withParams(request));
export const getYearMonths = (request: GridRequest): { name: string; weeks: CalendarWeek[] }[] =>
  getYearOnDate<DayParams>(withParams(request));

/**
 * Relies on the days being in order. A week without days gives empty strings instead of failing.
 */
export const getWeekDatesRange = ({ week }: { week: CalendarWeek }): WeekRange => ({
  fromDate: week[0]?.date ?? '',
  toDate: week.at(-1)?.date ?? '',
});

/** The first and last day of each week. */
export const getRanges = (weeks: CalendarWeek[]) =>
  weeks.map((week) => {
    const { fromDate, toDate } = getWeekDatesRange({ week });
    return { start: fromDate, end: toDate };
  });

interface ContextRequest extends Pick<EventsIndex, 'eventsById'> {
  date: string;
  eventIds: string[];
  selectedEvent?: IndexedEvent;
  relatedElement: Element;
  isMonthlyViewSmall?: boolean;
}

/**
 * Keeps the order of the ids and drops those that eventsById does not have.
 */
export const buildEventsContext = ({
  eventsById,
  eventIds,
  isMonthlyViewSmall = false,
  ...context
}: ContextRequest): EventsContext => ({
  ...context,
  events: eventIds.flatMap((id) => eventsById[id] ?? []),
  isMonthlyViewSmall,
});
