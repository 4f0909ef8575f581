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

/** An event that stands in different rows on different days. */
interface Misfit {
  day: number;
  event: IndexedEvent;
  /** The row that the event gets on all its days. `undefined` if a day has no room for the event. */
  target?: number;
}

/** Assigns a row to each event of a week, the same row on all its days. */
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
    // Runs until no event moves, since aligning one may push others out of their rows.
  }
  const rows = Math.max(0, ...days.map(({ slots }) => slots.findLastIndex(Boolean) + 1));
  return Object.fromEntries(
    days.map(({ date, events, slots }) => {
      const visibleAmount = slots.filter(Boolean).length;
      return [date, { events, slots: slots.slice(0, rows), visibleAmount }];
    }),
  );
}

/** Moves each event whose rows differ between days to one row. Returns whether another pass is needed. */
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

/** The row furthest down that the event has on its days, or `undefined` if a day has no room for it. */
function findTarget(days: Day[], { _c, date_from, date_to }: IndexedEvent) {
  const rows = days
    .filter(({ date }) => date >= date_from && date <= date_to)
    .map(({ slots }) => slots.indexOf(_c.eventId));
  return rows.includes(-1) ? undefined : Math.max(...rows);
}

/**
 * Moves an event and those below it down to the target row. Without a target, removes them all. Returns the
 * ids of the events that were in the way.
 */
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

/** A bar in one row of a week: an event, or a part of it. */
export interface WeekBar {
  eventId: string;
  /** The column of the bar's first day, from 1 to 7. */
  column: number;
  /** The number of days that the bar covers. */
  width: number;
}

/**
 * The bars in each row. An event has one bar, which starts on its first day with a row. If another event is
 * in the way, the event continues with a second bar in the row that it has there.
 */
export function getWeekBars(days: readonly DaySlots[]): WeekBar[][] {
  const bars: WeekBar[][] = (days[0]?.slots ?? []).map(() => []);
  /** For each event, the position of the first day after its latest bar. */
  const barEnds = new Map<string, number>();
  for (const [position, { slots }] of days.entries()) {
    for (const [row, eventId] of slots.entries()) {
      if (!eventId || (barEnds.get(eventId) ?? 0) > position) continue;
      const isFree = ({ events, slots: others }: DaySlots) =>
        events.includes(eventId) && (others[row] ?? eventId) === eventId;
      const rest = days.slice(position);
      const end = rest.findIndex((day) => !isFree(day));
      const width = end < 0 ? rest.length : end;
      bars[row]?.push({ eventId, column: position + 1, width });
      barEnds.set(eventId, position + width);
    }
  }
  return bars;
}

interface RangesRequest extends EventsIndex {
  ranges: { start: string; end: string }[];
  maxVisibleSlots?: number;
}

/** Weeks are laid out separately: an event may have another row in the next week. */
export const getSlotsByRanges = ({ ranges, ...request }: RangesRequest) => ({
  slotsByDate: ranges.map(({ start, end }) =>
    getWeekSlotsByDate({ ...request, rangeStart: start, rangeEnd: end }),
  ),
});
