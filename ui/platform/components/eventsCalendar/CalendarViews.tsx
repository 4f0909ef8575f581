/*
 * Renders the month, week and year views of the events calendar. A view first builds its weeks
 * with `useGrid`; `useLayout` then finds the events' rows and the weeks' totals, and the result
 * goes to `Week` rows or, in a small calendar and in the year, to `MonthlySmallView`. Both hooks
 * compare by identity, so callers have to keep objects such as `index`, `weekends` and `holidays`
 * the same between renders to avoid new calculations.
 */
import { useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { capitalize } from '../../core/text/stringUtils';
import { SimpleLink } from '../links/SimpleLink';
import { Header, type Weekdays } from './ColumnTitles';
import {
  EVENTS_CALENDAR_VIEWS,
  getMaxVisibleEventsPerDay,
  isFullMonthCalendarWidth,
  isLimitedYearCalendarWidth,
  isSmallCalendarWidth,
} from './calendarConstants';
import { getMonthWeeks, getRanges, getWeekDaysOfDate, getYearMonths } from './calendarDays';
import type { CalendarWeek, EventsIndex, GridRequest } from './calendarTypes';
import { getTotalsByRanges } from './rangeTotals';
import { MonthlySmallView } from './SmallWeeks';
import { getSlotsByRanges } from './slotLayout';
import { Week, type WeeksProps } from './Week';
import './EventsCalendar.css';

/** The props that the calendar passes to each of its views. */
export interface ViewProps extends Omit<WeeksProps, 'maxVisibleEventsPerDay'>, GridRequest {
  index: EventsIndex;
  weekdays: Weekdays;
  width: number;
  height?: number;
  onClickMonthName?: (name: string) => void;
}

/** Builds the days of a calendar's view. They stay the same objects until the request changes. */
function useGrid<Grid>(
  build: (request: GridRequest) => Grid,
  { date, todaysDate, firstWeekDayNumber, weekends, holidays }: GridRequest,
) {
  // Lists the fields one by one because the views pass their whole props object, which is new on
  // each render. `build` counts as well, so it has to be a function that is defined outside the
  // components.
  return useMemo(
    () => build({ date, todaysDate, firstWeekDayNumber, weekends, holidays }),
    [build, date, todaysDate, firstWeekDayNumber, weekends, holidays],
  );
}

/** The rows that the events take in each week, and the weeks' totals. */
function useLayout(weeks: CalendarWeek[], maxVisibleSlots: number, props: ViewProps) {
  const { index, eventTypesConfig, isShowWeekTotals } = props;
  // Both calculations below depend on `ranges`, so without this memo they would run again on each
  // render.
  const ranges = useMemo(() => getRanges(weeks), [weeks]);
  const { slotsByDate } = useMemo(
    () => getSlotsByRanges({ ranges, ...index, maxVisibleSlots }),
    [ranges, index, maxVisibleSlots],
  );
  const weeksTotals = useMemo(
    () =>
      isShowWeekTotals
        ? getTotalsByRanges({ ranges, ...index, eventTypesConfig }).totalsByRange
        : undefined,
    [ranges, index, eventTypesConfig, isShowWeekTotals],
  );
  return { slotsByDate, weeksTotals };
}

export function MonthlyView(props: ViewProps) {
  const weeks = useGrid(getMonthWeeks, props);
  return <Weeks {...props} view={EVENTS_CALENDAR_VIEWS.MONTHLY} weeks={weeks} />;
}

/**
 * Wraps the week in an array so that `Weeks` can treat it like a month with one row.
 */
const getOneWeek = (request: GridRequest) => [getWeekDaysOfDate(request)];

export function WeeklyView(props: ViewProps) {
  const weeks = useGrid(getOneWeek, props);
  const view = EVENTS_CALENDAR_VIEWS.WEEKLY;
  // `onShowWeek` has to come after the spread props, since it removes the caller's handler.
  return <Weeks {...props} view={view} weeks={weeks} onShowWeek={undefined} />;
}

function Weeks({ view, weeks, ...props }: ViewProps & { view: string; weeks: CalendarWeek[] }) {
  const { width, height, amountOfRowsInEvent, weekdays, isShowWeekTotals } = props;
  const isSmall = isSmallCalendarWidth({ width });
  // The same number goes to the layout and to each `Week`, so that both agree on how many events
  // fit.
  const rows = isSmall
    ? 0
    : getMaxVisibleEventsPerDay({ view, width, height, amountOfRowsInEvent });
  // Has to stay above the early return: React needs the same hooks on each render, even if a new
  // width switches the layout.
  const { slotsByDate, weeksTotals } = useLayout(weeks, rows, props);
  if (isSmall)
    return (
      <MonthlySmallView
        {...props}
        weeks={weeks}
        slotsByDate={slotsByDate}
        weeksTotals={weeksTotals}
      />
    );
  const isWeekly = view === EVENTS_CALENDAR_VIEWS.WEEKLY;
  // Slots and totals are matched to the weeks by position, so the three arrays have to keep the
  // same order.
  return (
    <div className={classNames('c-ec-default', isWeekly && 'm-weekly')}>
      <Header weekdays={weekdays} isShowWeekTotals={isShowWeekTotals} />
      <ul className="c-ec-default__weeks">
        {weeks.map((week, position) => (
          <Week
            {...props}
            key={position}
            week={week}
            weekSlotsByDate={slotsByDate[position] ?? {}}
            weekTotals={weeksTotals?.[position]}
            maxVisibleEventsPerDay={rows}
          />
        ))}
      </ul>
    </div>
  );
}

export function YearlyView(props: ViewProps) {
  const months = useGrid(getYearMonths, props);
  const { width } = props;
  return (
    <ul
      className={classNames(
        'c-ec-year',
        isLimitedYearCalendarWidth({ width }) && 'm-limit-year-width',
        isFullMonthCalendarWidth({ width }) && 'm-full-month-width',
      )}
    >
      {months.map((month) => (
        <YearlyViewMonth {...props} {...month} key={month.name} />
      ))}
    </ul>
  );
}

function YearlyViewMonth({
  name,
  weeks,
  ...props
}: ViewProps & { name: string; weeks: CalendarWeek[] }) {
  // Each month is a component of its own because hooks such as `useLayout` can't be called in the
  // loop over the months.
  const layout = useLayout(weeks, 0, props);
  return (
    <li className="c-ec-year__month">
      <SimpleLink
        onClick={(event) => {
          // The callback gets the name as `getYearMonths` built it, not the capitalized one on the
          // screen.
          event.preventDefault();
          props.onClickMonthName?.(name);
        }}
      >
        {capitalize(name)}
      </SimpleLink>
      <MonthlySmallView {...props} {...layout} weeks={weeks} />
    </li>
  );
}
