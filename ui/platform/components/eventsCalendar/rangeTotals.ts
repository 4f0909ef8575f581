/*
 * Summarizes the events of date ranges as totals for each event type. It walks through a range day
 * by day using the index from `buildEventsIndex`, and lets the type's configuration choose the
 * subgroup, the way of adding up and the order.
 */
import { getDatesArrayInRange } from '../../core/dates/calendarUtils';
import type { EventsIndex, EventTypesConfig, WeekTotalsEntry } from './calendarTypes';
import { isEventStartDate } from './eventsIndex';

interface TotalsRequest extends EventsIndex {
  eventTypesConfig?: EventTypesConfig;
}

export const buildTotalsKey = (type: string, attribute?: string | false | null) =>
  attribute ? `${type}|${attribute}` : `${type}`;

/**
 * Undoes `buildTotalsKey`: "A|b" gives "A". A type must not contain "|" itself, or it would be cut
 * short.
 */
export const getTotalsKeyType = (key: string) => key.split('|')[0] ?? '';

/** Counts each event of a week once, by type and, for some types, by an attribute of the event. */
export function getRangeTotals({
  rangeStart,
  rangeEnd,
  eventsById,
  eventsByDate,
  eventTypesConfig = {},
}: TotalsRequest & { rangeStart: string; rangeEnd: string }): WeekTotalsEntry[] {
  const groups = new Map<string, Map<string, WeekTotalsEntry>>();
  for (const date of getDatesArrayInRange({ start: rangeStart, end: rangeEnd })) {
    for (const id of eventsByDate[date] ?? []) {
      const event = eventsById[id];
      // An event counts on its start date, or on the first day of the range if it began earlier.
      // In a range from 2027-01-04, an event from 2027-01-02 to 2027-01-06 counts on the 4th and
      // is skipped on the 5th and 6th.
      if (!event || (date !== rangeStart && !isEventStartDate({ date, event }))) continue;
      const { totalsBuilder, totalsBySecondaryAttributeProvider: getAttribute } =
        eventTypesConfig[event.type]?.totalsConfig ?? {};
      const group = groups.get(event.type) ?? new Map<string, WeekTotalsEntry>();
      groups.set(event.type, group);
      const eventType = buildTotalsKey(event.type, getAttribute?.(event));
      const prevTotalValue = group.get(eventType)?.totalsData;
      // A builder gets `undefined` as the previous total for the first event of a key. Without a
      // builder, the amount goes up by 1.
      const totalsData = totalsBuilder?.({ prevTotalValue, event }) ?? {
        amount: (prevTotalValue?.amount ?? 0) + 1,
      };
      group.set(eventType, { eventType, totalsData });
    }
  }
  // Types keep the order in which they were first met; a comparator sorts only within its own
  // type.
  return [...groups].flatMap(([type, group]) => {
    const compare = eventTypesConfig[type]?.totalsConfig?.totalsComparator;
    return compare ? [...group.values()].sort(compare) : [...group.values()];
  });
}

export const getTotalsByRanges = ({
  ranges,
  ...request
}: TotalsRequest & { ranges: { start: string; end: string }[] }) => ({
  totalsByRange: ranges.map(({ start, end }) =>
    getRangeTotals({ ...request, rangeStart: start, rangeEnd: end }),
  ),
});
