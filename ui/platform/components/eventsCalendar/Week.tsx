/*
 * Draws one week at full size: a background of day cells, and over it the day headers, the event
 * bars in rows and, if asked for, the totals. The slots of each day say which event lies in which
 * row; getWeekBars joins them into bars that span days. Events that got no row are reached through
 * a button under their day. The background, headers, bars and buttons have to agree on the order
 * of the days, as they share the same columns.
 */
import { localize } from '@tovu/i18n';
import type { TextRows } from './calendarConstants';
import { buildEventsContext } from './calendarDays';
import type {
  CalendarCallbacks,
  CalendarWeek,
  EventsIndex,
  EventTypesConfig,
  SlotsByDate,
  WeekTotalsEntry,
} from './calendarTypes';
import { DayHeader } from './DayHeader';
import { nameDay } from './dayNames';
import { EventBar } from './EventBar';
import { getDayCellClassNames } from './getDayCellClassNames';
import { getWeekBars } from './slotLayout';
import { WeekTotals } from './WeekTotals';
import './texts';

export interface WeeksProps extends CalendarCallbacks {
  eventsById: EventsIndex['eventsById'];
  eventTypesConfig?: EventTypesConfig;
  isShowWeekTotals?: boolean;
  /**
   * Not read in Week itself; it reaches WeekTotals with the other props and limits the totals
   * listed there.
   */
  maxVisibleEventsPerDay: number;
  amountOfRowsInEvent: TextRows;
}

interface WeekProps extends WeeksProps {
  week: CalendarWeek;
  /**
   * Has the events of a day, their places in the rows and how many of them are visible.
   */
  weekSlotsByDate: SlotsByDate;
  weekTotals?: WeekTotalsEntry[];
}

/**
 * The background is a list of its own, hidden from screen readers, so that a bar can run across
 * several day cells. With week totals on it gets an extra cell, to match the extra column of the
 * content.
 */
export const Week = (props: WeekProps) => (
  <li>
    <div className="c-ec-default__week">
      <ul className="c-ec-default__week-bg" aria-hidden="true">
        {props.week.map(({ date, isInRange, params }) => (
          <li
            key={date}
            className={getDayCellClassNames({
              isOutOfRange: !isInRange,
              isWeekEnd: params?.isWeekEnd,
            })}
          />
        ))}
        {props.isShowWeekTotals && <li className={getDayCellClassNames({ isWeekDay: false })} />}
      </ul>
      <div className="c-ec-default__week-content">
        <WeekDays {...props} />
        {props.isShowWeekTotals && <WeekTotals {...props} />}
      </div>
    </div>
  </li>
);

function WeekDays({ week, weekSlotsByDate, onCustomizeDayTitle, ...props }: WeekProps) {
  // The days are passed in the week's order, since a bar's column refers to a place in it.
  const rows = getWeekBars(week.flatMap(({ date }) => weekSlotsByDate[date] ?? []));
  // With two events and one visible this gives 1. A date that has no slots gives 0.
  const countHidden = (date: string) => {
    const { events = [], visibleAmount = 0 } = weekSlotsByDate[date] ?? {};
    return events.length - visibleAmount;
  };
  return (
    <div className="c-ec-default__week-content-days">
      <ul className="c-ec-default__week-content-row">
        {week.map((day) => (
          <DayHeader key={day.date} day={day} onCustomizeDayTitle={onCustomizeDayTitle} />
        ))}
      </ul>
      <div className="c-ec-default__week-event-rows">
        {rows.map((bars, row) => (
          <ul
            key={row}
            className={`c-ec-default__events-row m-amount-of-rows-in-event-${props.amountOfRowsInEvent}`}
          >
            {bars.map((bar) => {
              // Columns count from 1, so column 6 is week[5]. This is the bar's first day in this
              // week: an event from Saturday to Tuesday has Saturday's date in one week and
              // Monday's in the next. Bars in a row start on different days, so the date also
              // serves as the key.
              const { date = '' } = week[bar.column - 1] ?? {};
              const eventIds = weekSlotsByDate[date]?.events ?? [];
              return <EventBar {...props} {...bar} date={date} eventIds={eventIds} key={date} />;
            })}
          </ul>
        ))}
      </div>
      {week.some(({ date }) => countHidden(date) > 0) && (
        <div className="c-ec-default__extra-events">
          <ul className="c-ec-default__extra-events-row">
            {week.map(({ date }) => (
              <EventOverflowBar
                {...props}
                key={date}
                date={date}
                hidden={countHidden(date)}
                eventIds={weekSlotsByDate[date]?.events ?? []}
              />
            ))}
          </ul>
        </div>
      )}
    </div>
  );
}

interface EventOverflowBarProps extends Pick<WeeksProps, 'eventsById' | 'onShowAllDayEvents'> {
  date: string;
  hidden: number;
  /**
   * All events of the day, including those that have a row.
   */
  eventIds: string[];
}

/** A button for the events of a day that have no row in the week. */
function EventOverflowBar({
  date,
  hidden,
  eventIds,
  eventsById,
  onShowAllDayEvents,
}: EventOverflowBarProps) {
  // The empty item keeps the following days in their columns.
  if (hidden <= 0) return <li />;
  return (
    <li data-group-date={date}>
      <button
        type="button"
        className="c-ec-default__extra-events-btn"
        title={localize('core.extraEvents')}
        onClick={(event) => {
          // Keeps the click from also reaching handlers on the elements around the week.
          event.preventDefault();
          event.stopPropagation();
          // The button itself, even if the click landed on the text inside it.
          const relatedElement = event.currentTarget;
          onShowAllDayEvents?.({
            context: buildEventsContext({ date, eventsById, eventIds, relatedElement }),
          });
        }}
      >
        {hidden}+<span className="u-visually-hidden">, {nameDay(date)}</span>
      </button>
    </li>
  );
}
