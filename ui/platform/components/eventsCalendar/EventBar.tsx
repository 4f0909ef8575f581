import { classNames } from '../../core/dom/domUtils';
import type { TextRows } from './calendarConstants';
import { buildEventsContext } from './calendarDays';
import type {
  CalendarCallbacks,
  CalendarWeekDay,
  EventsIndex,
  EventTypesConfig,
} from './calendarTypes';
import { countDays } from './countDays';
import { getEventStyleClassName } from './eventStyles';
import { isEventStartDate } from './eventsIndex';

interface EventBarProps extends Pick<CalendarCallbacks, 'onShowEvent'> {
  day: CalendarWeekDay;
  /** 1 to 7. */
  column: number;
  weekEnd: string;
  /** Of the event in this row, if there is one. */
  eventId?: string;
  /** All of the day. */
  eventIds: string[];
  eventsById: EventsIndex['eventsById'];
  eventTypesConfig?: EventTypesConfig;
  amountOfRowsInEvent: TextRows;
}

/** An event in its row, drawn once a week, over all of its days there. */
export function EventBar({
  day: { date },
  column,
  weekEnd,
  eventId,
  eventIds,
  eventsById,
  eventTypesConfig,
  amountOfRowsInEvent,
  onShowEvent,
}: EventBarProps) {
  const event = eventId ? eventsById[eventId] : undefined;
  if (!event || (column !== 1 && !isEventStartDate({ date, event }))) return null;
  const width = countDays(date, event.date_to <= weekEnd ? event.date_to : weekEnd);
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
