/*
 * Turns a list of events into lookups by id and by day, limited to the days of a range. Events are
 * sorted first, and both the ids and the order within each day follow from that sorting.
 */
import { getDatesArrayInRange } from '../../core/dates/calendarUtils';
import { compareTexts } from '../../core/text/compareTexts';
import type { CalendarEvent, EventsIndex, IndexedEvent } from './calendarTypes';

export type EventsComparator = (a: CalendarEvent, b: CalendarEvent) => number | undefined;

interface IndexRequest {
  eventsArray?: readonly CalendarEvent[] | null;
  eventsComparator?: EventsComparator;
  /** The first day that can be shown. The range is needed since some events last until the year 9999. */
  rangeStart: string;
  rangeEnd: string;
}

/** Sorts the events, and indexes them by id and by day. */
export function buildEventsIndex({
  eventsArray,
  eventsComparator,
  rangeStart,
  rangeEnd,
}: IndexRequest): EventsIndex {
  const dates = getDatesArrayInRange({ start: rangeStart, end: rangeEnd });
  const positions = new Map(dates.map((date, position) => [date, position]));
  // `filter` drops empty entries and also makes a copy, so `sort` leaves the caller's array alone.
  const sorted = (eventsArray ?? [])
    .filter(Boolean)
    .sort((a, b) => eventsComparator?.(a, b) || compareTexts(a.type, b.type));

  const index: EventsIndex = { eventsById: {}, eventsByDate: {} };
  for (const [position, event] of sorted.entries()) {
    const eventId = `e_${position}`;
    index.eventsById[eventId] = { ...event, _c: { eventId } };
    // Dates compare correctly as texts because the year comes first. With a range from 2027-01-04,
    // an event from 2027-01-02 to 2027-01-05 is clipped to positions 0 and 1.
    const from = event.date_from < rangeStart ? rangeStart : event.date_from;
    const to = event.date_to > rangeEnd ? rangeEnd : event.date_to;
    const last = positions.get(to) ?? -1;
    // An event wholly outside the range stays in `eventsById` but gets no days, since the
    // fallbacks end the loop at once.
    for (let day = positions.get(from) ?? dates.length; day <= last; day++) {
      const date = dates[day] ?? '';
      index.eventsByDate[date] ??= [];
      index.eventsByDate[date].push(eventId);
    }
  }
  return index;
}

export const isEventStartDate = ({ date, event }: { date: string; event?: IndexedEvent }) =>
  event?.date_from === date;
