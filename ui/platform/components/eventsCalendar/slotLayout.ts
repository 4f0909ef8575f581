import { getDatesArrayInRange } from '../../core/dates/calendarUtils';
import type { DaySlots, EventsIndex, IndexedEvent, SlotsByDate } from './calendarTypes';

interface SlotsRequest extends EventsIndex {
  rangeStart: string;
  rangeEnd: string;
  maxVisibleSlots?: number;
}

interface Day extends DaySlots {
  date: string;
}

/** An event that stands in other rows on other days. */
interface Misfit {
  day: number;
  event: IndexedEvent;
  /** Where it belongs on all days; none when one of them has no room for it. */
  target?: number;
}

/** Decides which event of a week stands in which row, the same on all its days. */
export function getWeekSlotsByDate({
  rangeStart,
  rangeEnd,
  eventsById,
  eventsByDate,
  maxVisibleSlots = 1,
}: SlotsRequest): SlotsByDate {
  const most = Math.max(maxVisibleSlots, 0);
  const days = getDatesArrayInRange({ start: rangeStart, end: rangeEnd }).map((date): Day => {
    const events = eventsByDate[date] ?? [];
    return {
      date,
      events,
      slots: Array.from({ length: most }, (_, i) => events[i]),
      visibleAmount: 0,
    };
  });
  while (alignOnce(days, eventsById)) {
    // What has moved may have pushed others out of line.
  }
  const rows = Math.max(0, ...days.map(({ slots }) => slots.findLastIndex(Boolean) + 1));
  return Object.fromEntries(
    days.map(({ date, events, slots }) => {
      const visibleAmount = slots.filter(Boolean).length;
      return [date, { events, slots: slots.slice(0, rows), visibleAmount }];
    }),
  );
}

/** Moves each misfit once, from the first day on; tells whether another pass is needed. */
function alignOnce(days: Day[], eventsById: EventsIndex['eventsById']) {
  let isAgain = false;
  let misfit = findMisfit(days, eventsById, 0);
  while (misfit) {
    for (const day of days.slice(misfit.day)) {
      const pushed = move(day, misfit);
      isAgain ||= pushed.some((id) => {
        const event = id ? eventsById[id] : undefined;
        return event && event.date_from !== event.date_to && event.date_from < day.date;
      });
    }
    misfit = findMisfit(days, eventsById, misfit.day);
  }
  return isAgain;
}

function findMisfit(
  days: Day[],
  eventsById: EventsIndex['eventsById'],
  from: number,
): Misfit | undefined {
  for (let day = from; day < days.length - 1; day++) {
    const { date = '', slots = [] } = days[day] ?? {};
    for (const [row, id] of slots.entries()) {
      const event = id ? eventsById[id] : undefined;
      if (!event || event.date_to <= date) continue;
      const target = findTarget(days, event);
      if (target !== row) return { day, event, target };
    }
  }
  return undefined;
}

/** The lowest row that the event has on any of its days. */
function findTarget(days: Day[], { _c, date_from, date_to }: IndexedEvent) {
  const rows = days
    .filter(({ date }) => date >= date_from && date <= date_to)
    .map(({ slots }) => slots.indexOf(_c.eventId));
  return rows.includes(-1) ? undefined : Math.max(...rows);
}

/** Moves an event down, and those below it too, or all of them out. Returns what stood in the way. */
function move(day: Day, { event, target }: Misfit) {
  const row = day.slots.indexOf(event._c.eventId);
  if (row < 0 || row === target) return [];
  const most = day.slots.length;
  const pushed = day.slots.slice(row, target);
  const above = day.slots.slice(0, row);
  const below = target === undefined ? [] : day.slots.slice(row);
  const gap = Array.from(
    { length: target === undefined ? most - row : target - row },
    () => undefined,
  );
  day.slots = [...above, ...gap, ...below].slice(0, most);
  return pushed;
}

/** An event in one row of a week. */
export interface WeekBar {
  eventId: string;
  /** 1 to 7. */
  column: number;
  /** In days. */
  width: number;
}

/**
 * The bars in each row. An event has one, from its first day with a row on; only where another event
 * stands in its way does it go on in the row that it has there.
 */
export function getWeekBars(days: readonly DaySlots[]): WeekBar[][] {
  const bars: WeekBar[][] = (days[0]?.slots ?? []).map(() => []);
  /** How many days of the week are done with, for each event. */
  const drawn = new Map<string, number>();
  for (const [position, { slots }] of days.entries()) {
    for (const [row, eventId] of slots.entries()) {
      if (!eventId || (drawn.get(eventId) ?? 0) > position) continue;
      const isFree = ({ events, slots: others }: DaySlots) =>
        events.includes(eventId) && (others[row] ?? eventId) === eventId;
      const rest = days.slice(position);
      const end = rest.findIndex((day) => !isFree(day));
      const width = end < 0 ? rest.length : end;
      bars[row]?.push({ eventId, column: position + 1, width });
      drawn.set(eventId, position + width);
    }
  }
  return bars;
}

interface RangesRequest extends EventsIndex {
  ranges: { start: string; end: string }[];
  maxVisibleSlots?: number;
}

/** Each week by itself: an event may stand in another row in the next one. */
export const getSlotsByRanges = ({ ranges, ...request }: RangesRequest) => ({
  slotsByDate: ranges.map(({ start, end }) =>
    getWeekSlotsByDate({ ...request, rangeStart: start, rangeEnd: end }),
  ),
});
