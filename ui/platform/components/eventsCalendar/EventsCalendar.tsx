import { useMemo, useRef } from 'react';
import { getTodayDate } from '../../core/dates/calendarUtils';
import { toDayOrToday } from '../../core/dates/days';
import {
  getIsoWeekDayNumberById,
  getLocalizedWeekdays,
  type WeekdayId,
} from '../../core/dates/weekdays';
import { classNames } from '../../core/dom/domUtils';
import { useElementSize } from '../../core/react/hooks/useElementSize';
import { MonthlyView, type ViewProps, WeeklyView, YearlyView } from './CalendarViews';
import { type CalendarView, EVENTS_CALENDAR_VIEWS, type TextRows } from './calendarConstants';
import type { CalendarCallbacks, CalendarEvent, EventTypesConfig, Holiday } from './calendarTypes';
import { buildEventsIndex, type EventsComparator } from './eventsIndex';

interface EventsCalendarProps extends CalendarCallbacks {
  view?: CalendarView;
  /** Any day of the month, week or year to show; today by default. */
  date?: string;
  isShowWeekTotals?: boolean;
  /** The calendar's first day of the week. The default is the one in the user's settings. */
  firstWeekDayId?: WeekdayId;
  weekends?: readonly WeekdayId[] | null;
  /** The holidays of each date. The keys are dates such as "2027-01-14". */
  holidays?: Record<string, readonly Holiday[]> | null;
  events?: readonly CalendarEvent[] | null;
  eventTypesConfig?: EventTypesConfig;
  amountOfRowsInEvent?: TextRows;
  onCompareEvents?: EventsComparator;
  onClickMonthName?: (name: string) => void;
}

const VIEWS: Record<CalendarView, (props: ViewProps) => React.ReactNode> = {
  MONTHLY: MonthlyView,
  WEEKLY: WeeklyView,
  YEARLY: YearlyView,
};

/** Shows all-day events in a month, a week or a year. Clicks on events only call callbacks. */
export function EventsCalendar({
  view = EVENTS_CALENDAR_VIEWS.MONTHLY,
  date,
  firstWeekDayId = '' as WeekdayId,
  events,
  amountOfRowsInEvent = 1,
  onCompareEvents: eventsComparator,
  ...props
}: EventsCalendarProps) {
  const wrapperRef = useRef<HTMLDivElement>(null);
  const { width, height } = useElementSize({ wrapperRef, isProvideHeight: true });
  const year = toDayOrToday(date)?.year ?? 0;
  const index = useMemo(
    () => buildEventsIndex({ eventsArray: events, eventsComparator, ...getShownRange(year) }),
    [events, eventsComparator, year],
  );
  if (![1, 2].includes(amountOfRowsInEvent))
    throw new Error('Unsupported amount of rows in event!');

  const firstWeekDayNumber = getIsoWeekDayNumberById(firstWeekDayId);
  const View = Object.hasOwn(VIEWS, view) ? VIEWS[view] : undefined;
  return (
    <div
      ref={wrapperRef}
      className={classNames('c-mc', view === EVENTS_CALENDAR_VIEWS.WEEKLY && 'm-full-area')}
    >
      {width !== undefined && !View && `"${view}" view is not supported.`}
      {width !== undefined && View && (
        <View
          {...props}
          date={date}
          index={index}
          width={width}
          height={height}
          amountOfRowsInEvent={amountOfRowsInEvent}
          firstWeekDayNumber={firstWeekDayNumber}
          eventsById={index.eventsById}
          todaysDate={getTodayDate()}
          weekdays={getLocalizedWeekdays({ firstWeekDayNumber })}
        />
      )}
    </div>
  );
}

/** The year with the days around it that its first and last weeks show. */
function getShownRange(year: number) {
  const write = (number: number) => String(number).padStart(4, '0');
  return { rangeStart: `${write(year - 1)}-12-01`, rangeEnd: `${write(year + 1)}-01-31` };
}
