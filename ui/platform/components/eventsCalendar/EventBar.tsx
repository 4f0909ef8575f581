import { classNames } from '../../core/dom/domUtils';
import type { TextRows } from './calendarConstants';
import { buildEventsContext } from './calendarDays';
import type { CalendarCallbacks, EventsIndex, EventTypesConfig } from './calendarTypes';
import { getEventStyleClassName } from './eventStyles';
import type { WeekBar } from './slotLayout';

interface EventBarProps extends WeekBar, Pick<CalendarCallbacks, 'onShowEvent'> {
  /** The first day that the event's bar covers in this week of the calendar. */
  date: string;
  /** The ids of all events on the bar's first day. `onShowEvent` receives these events on a click. */
  eventIds: string[];
  eventsById: EventsIndex['eventsById'];
  eventTypesConfig?: EventTypesConfig;
  amountOfRowsInEvent: TextRows;
}

/** An event in a row of a week, as wide as the days that it covers there. */
export function EventBar({
  date,
  column,
  width,
  eventId,
  eventIds,
  eventsById,
  eventTypesConfig,
  amountOfRowsInEvent,
  onShowEvent,
}: EventBarProps) {
  const event = eventsById[eventId];
  if (!event) return null;
  const config = eventTypesConfig?.[event.type];
  const { eventTitle: Title, eventSecondTitle: SecondTitle } = config ?? {};
  return (
    <li className={`c-event-bar m-width-${width} m-start-${column}`} data-group-date={date}>
      {Title && SecondTitle ? (
        <button
          type="button"
          className={classNames(
            'c-ec-default__event',
            getEventStyleClassName({ eventStyle: config?.eventStyle, event }),
            `m-amount-of-rows-in-event-${amountOfRowsInEvent}`,
          )}
          onClick={({ currentTarget: relatedElement }) =>
            onShowEvent?.({
              context: buildEventsContext({
                selectedEvent: event,
                date,
                eventsById,
                eventIds,
                relatedElement,
              }),
            })
          }
        >
          {[1, 2].slice(0, amountOfRowsInEvent).map((rowNumber) => (
            <span
              key={rowNumber}
              className={`c-ec-default__event-content-row m-row-number-${rowNumber}`}
            >
              <span>
                <Title event={event} rowNumber={rowNumber} />
              </span>
              <span>
                <SecondTitle event={event} rowNumber={rowNumber} />
              </span>
            </span>
          ))}
        </button>
      ) : (
        `Unknown event type ${event.type}`
      )}
    </li>
  );
}
