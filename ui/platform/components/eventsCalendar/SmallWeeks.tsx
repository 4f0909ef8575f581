/*
 * Draws weeks in little space: a day is a button with its number, a marker for its first event and
 * a count of the others. Data comes down from the list of weeks through a week to its days, where
 * the ids of a day's events are looked up in the shared eventsById. Weeks, slots and totals are
 * parallel arrays, matched by position. Clicks change nothing here; they hand a context or a date
 * range to the callbacks.
 */
import { localize } from '@tovu/i18n';
import { getDay } from '../../core/dates/calendarUtils';
import { classNames } from '../../core/dom/domUtils';
import { Icon } from '../icons/Icon';
import { type ThemedProps, withThemedStyles } from '../theming/withThemedStyles';
import { HeaderSmall, type Weekdays } from './ColumnTitles';
import { buildEventsContext, getWeekDatesRange } from './calendarDays';
import type {
  CalendarCallbacks,
  CalendarWeek,
  CalendarWeekDay,
  EventsIndex,
  EventTypesConfig,
  SlotsByDate,
  WeekTotalsEntry,
} from './calendarTypes';
import { nameDay } from './dayNames';
import { getEventStyleClassName } from './eventStyles';
import { getDayCellClassNames } from './getDayCellClassNames';
import { getDayNumberStyle } from './themedCalendar';
import './texts';

interface SmallProps extends Pick<CalendarCallbacks, 'onShowEvent' | 'onShowAllWeekEvents'> {
  eventsById: EventsIndex['eventsById'];
  eventTypesConfig?: EventTypesConfig;
  isShowWeekTotals?: boolean;
}

interface MonthlySmallViewProps extends SmallProps {
  weekdays: Weekdays;
  /**
   * The order counts: slotsByDate and weeksTotals are read at the same positions.
   */
  weeks: CalendarWeek[];
  /** The events of each week, by day. */
  slotsByDate: SlotsByDate[];
  /**
   * Without totals for a week, its report button is shown but disabled.
   */
  weeksTotals?: WeekTotalsEntry[][];
}

/** Weeks for phones and for a year at a glance: each day is one button. */
export const MonthlySmallView = ({
  weekdays,
  weeks,
  slotsByDate,
  weeksTotals,
  ...props
}: MonthlySmallViewProps) => (
  <div className="c-ec-small">
    <HeaderSmall weekdays={weekdays} isShowWeekTotals={props.isShowWeekTotals} />
    <ul className="c-ec-small__weeks">
      {weeks.map((week, position) => (
        <WeekSmall
          {...props}
          key={position}
          week={week}
          weekSlotsByDate={slotsByDate[position] ?? {}}
          weekTotals={weeksTotals?.[position]}
        />
      ))}
    </ul>
  </div>
);

interface WeekSmallProps extends SmallProps {
  week: CalendarWeek;
  weekSlotsByDate: SlotsByDate;
  weekTotals?: WeekTotalsEntry[];
}

/**
 * Wraps the single week, its slots and its totals in arrays of one, so that all three meet at
 * position 0. Missing totals stay undefined instead of becoming a list that holds undefined.
 */
export const WeeklySmallView = ({
  week,
  weekSlotsByDate,
  weekTotals,
  ...props
}: WeekSmallProps & { weekdays: Weekdays }) => (
  <MonthlySmallView
    {...props}
    weeks={[week]}
    slotsByDate={[weekSlotsByDate]}
    weeksTotals={weekTotals && [weekTotals]}
  />
);

/**
 * Takes out what concerns the whole week and passes the rest on to the days. With week totals on,
 * the row gets one more cell after the days, so the header has to be given the same flag to stay
 * in line.
 */
const WeekSmall = ({
  week,
  weekSlotsByDate,
  weekTotals = [],
  isShowWeekTotals,
  onShowAllWeekEvents,
  ...props
}: WeekSmallProps) => (
  <li>
    <ul className="c-ec-small__days">
      {week.map((day) => (
        <WeekDaySmall
          {...props}
          key={day.id}
          day={day}
          eventIds={weekSlotsByDate[day.date]?.events ?? []}
        />
      ))}
      {isShowWeekTotals && (
        <li className={getDayCellClassNames({ isWeekDay: false })}>
          <button
            type="button"
            className="c-ec-small__cell"
            disabled={weekTotals.length === 0}
            title={localize('core.viewReport')}
            aria-label={localize('core.viewReport')}
            onClick={() => onShowAllWeekEvents?.(getWeekDatesRange({ week }))}
          >
            <Icon icon="icon-reports" />
          </button>
        </li>
      )}
    </ul>
  </li>
);

/**
 * WeekSmall uses up the two omitted props itself, so a day does not get them.
 */
interface WeekDaySmallProps extends Omit<SmallProps, 'onShowAllWeekEvents' | 'isShowWeekTotals'> {
  day: CalendarWeekDay;
  /**
   * All events of the day, in display order: the first one sets the marker.
   */
  eventIds: string[];
}

function WeekDaySmall({
  day,
  eventIds,
  eventsById,
  eventTypesConfig,
  onShowEvent,
}: WeekDaySmallProps) {
  const { date, isInRange, isToday, params } = day;
  // Only the first event is drawn. With three events the day shows its marker and "2+"; with one
  // event there is no count.
  const first = eventsById[eventIds[0] ?? ''];
  // A type that is not in the config gives an undefined eventStyle; the event itself is passed
  // along as well.
  const marker =
    first &&
    getEventStyleClassName({
      eventStyle: eventTypesConfig?.[first.type]?.eventStyle,
      event: first,
    });
  return (
    <li
      className={getDayCellClassNames({ isOutOfRange: !isInRange, isWeekEnd: params?.isWeekEnd })}
    >
      <button
        type="button"
        className="c-ec-small__cell"
        aria-current={isToday ? 'date' : undefined}
        onClick={(event) => {
          // Keeps the click from also reaching handlers on the elements around the calendar.
          event.preventDefault();
          event.stopPropagation();
          // The button itself, even if the click landed on the number or an icon inside it.
          const relatedElement = event.currentTarget;
          const isMonthlyViewSmall = true;
          // Days without events call this too, with an empty list of events, so the receiver has
          // to cope with that.
          onShowEvent?.({
            context: buildEventsContext({
              date,
              eventsById,
              eventIds,
              relatedElement,
              isMonthlyViewSmall,
            }),
          });
        }}
      >
        <span className="u-visually-hidden">{nameDay(date)}</span>
        <div className="c-ec-small__day-title">
          <DayTitleSmall day={day} isToday={isToday} />
          {(params?.holidays?.length ?? 0) > 0 && (
            <span className="c-ec-small__holiday-mark">
              <Icon icon="icon-flag" />
            </span>
          )}
        </div>
        <ul className="c-ec-small__day-events">
          {first && <li className={marker} />}
          {eventIds.length > 1 && <li className="m-qty">{eventIds.length - 1}+</li>}
        </ul>
      </button>
    </li>
  );
}

interface DayTitleProps {
  day: CalendarWeekDay;
  isToday: boolean;
}

/**
 * The number is hidden from screen readers because the button already has the day's full name as
 * hidden text. The className comes from the theming wrapper and has to be merged with the classes
 * for today and for days out of range.
 */
const DayTitleSmall = withThemedStyles<DayTitleProps>(getDayNumberStyle)(
  ({ day: { date, isInRange, isToday }, className }: DayTitleProps & ThemedProps) => (
    <span
      aria-hidden="true"
      className={classNames(
        'c-ec-small__day-number',
        isToday && 'm-today',
        !isInRange && 'm-not-in-range',
        className,
      )}
    >
      {getDay(date)}
    </span>
  ),
);
