/*
 * Checks the calendar's calculations without rendering: the index of events, their places in the
 * rows of a week, the bars made from these places, the totals and the number of rows that fit. The
 * cases run in the week from January 11 to 17, 2027, and name its days by number. The layout cases
 * write their results as short strings, so that a whole week can be compared at a glance.
 */
import { expect, test } from 'vitest';
import { getMaxVisibleEventsPerDay } from './calendarConstants';
import type { CalendarEvent } from './calendarTypes';
import { buildEventsIndex } from './eventsIndex';
import { getRangeTotals } from './rangeTotals';
import { getWeekBars, getWeekSlotsByDate } from './slotLayout';

/** Monday to Sunday. */
const week = { rangeStart: '2027-01-11', rangeEnd: '2027-01-17' };
/**
 * 1 is Monday, January 11, and 7 is Sunday. Smaller numbers reach back before the week: -3 is
 * January 7.
 */
const day = (number: number) => `2027-01-${String(10 + number).padStart(2, '0')}`;
const event = (type: string, from: number, to = from): CalendarEvent => ({
  type,
  date_from: day(from),
  date_to: day(to),
});
/** Builds the calendar's lookup of events by id and by day, in the given order instead of by type. */
const inOrder = (events: CalendarEvent[]) =>
  buildEventsIndex({
    ...week,
    eventsArray: events,
    // indexOf looks for the very same object, so the events must not be copied before they are
    // compared.
    eventsComparator: (a, b) => events.indexOf(a) - events.indexOf(b),
  });

/** For each day, the types of the events in its rows and the number of hidden events. */
function layOut(events: CalendarEvent[], maxVisibleSlots: number) {
  const index = inOrder(events);
  // A result such as "-B+0" reads: first row empty, B in the second, nothing hidden.
  const slots = getWeekSlotsByDate({ ...week, ...index, maxVisibleSlots });
  return Object.values(slots).map(
    ({ slots: rows, events: ids, visibleAmount }) =>
      `${rows.map((id) => (id ? index.eventsById[id]?.type : '-')).join('')}+${ids.length - visibleAmount}`,
  );
}

// In the first case A comes before B and takes the first row on Tuesday, so B lies in the second
// row on all of its three days. In the next, A and C fill both rows on Tuesday, so B is hidden on
// Monday and Wednesday, too.
test.each([
  ['moves down', 3, [event('A', 2), event('B', 1, 3)], ['-B+0', 'AB+0', '-B+0', '--+0']],
  [
    'leaves all days when one has no room',
    2,
    [event('A', 2), event('C', 2), event('B', 1, 3), event('D', 1)],
    ['--+2', 'AC+1', '--+1', '--+0'],
  ],
  ['stays', 3, [event('A', 1), event('B', 1, 2), event('C', 2)], ['AB+0', 'BC+0', '--+0', '--+0']],
  [
    'that began earlier gives way, too',
    1,
    [event('S', 2), { ...event('L', 1, 2), date_from: '2027-01-07' }],
    ['-+1', 'S+1', '-+0', '-+0'],
  ],
  [
    'is moved once more after others',
    4,
    [event('Y', 2), event('X', 3), event('P', 1, 4), event('Q', 2, 5)],
    ['-P-+0', 'YPQ+0', 'XPQ+0', '-PQ+0', 'Q--+0'],
  ],
  ['is counted where there are no rows', 0, [event('A', 1, 2)], ['+1', '+1', '+0', '+0']],
])('an event of several days %s', (_, rows, events, expected) => {
  // Only the days listed in the case are compared; the rest of the week is not checked.
  expect(layOut(events, rows).slice(0, expected.length)).toEqual(expected);
});

// In the second case B lies below A on Monday but above C on Tuesday. It is therefore drawn as two
// bars of one day each, in different rows.
test.each([
  ['one event', 3, [event('A', 1, 3)], ['A1-3']],
  [
    'events that would lie upon each other',
    3,
    [event('A', 1), event('B', 1, 2), event('C', 2)],
    ['A1-1 B2-2', 'B1-1 C2-2'],
  ],
  ['an event that has no room at first', 1, [event('A', 1), event('B', 1, 2)], ['A1-1 B2-2']],
  [
    'an event that keeps its row where that is free',
    4,
    [event('Y', 2), event('X', 3), event('P', 1, 4), event('Q', 2, 5)],
    ['Y2-2 X3-3', 'P1-4', 'Q2-5'],
  ],
])('%s can be seen on each day that counts it as shown', (_, rows, events, expected) => {
  const index = inOrder(events);
  const days = Object.values(getWeekSlotsByDate({ ...week, ...index, maxVisibleSlots: rows }));
  const bars = getWeekBars(days).map((row) =>
    row.map(({ eventId, column, width }) => {
      // Writes the first and last column, both included: column 1 with width 3 is "1-3".
      return `${index.eventsById[eventId]?.type}${column}-${column + width - 1}`;
    }),
  );
  expect(bars.map((row) => row.join(' '))).toEqual(expected);
});

test('events are ordered by type, in a copy, and found on the days that are shown', () => {
  // The first event spans nearly all dates that can be written, yet only the week's seven days may
  // get an entry. The last one ends before it begins and still gets an id.
  const events = [
    { type: 'b', date_from: '0001-01-01', date_to: '9999-12-31' },
    event('a', 3),
    event('c', 5, 4),
  ];
  const { eventsById, eventsByDate } = buildEventsIndex({ ...week, eventsArray: events });
  // The caller's array keeps its order; sorting it in place would put "a" first.
  expect(events[0]?.type).toBe('b');
  expect(Object.values(eventsById).map(({ type }) => type)).toEqual(['a', 'b', 'c']);
  expect(Object.keys(eventsByDate)).toHaveLength(7);
  // Ids are numbered after sorting, so "a" is e_0 although it was given second.
  expect(eventsByDate[day(3)]).toEqual(['e_0', 'e_1']);
});

test('each event counts once a week, split as its type says', () => {
  // The first A began before the week and lies on two of its days, but adds 1 to the total.
  const events = [event('A', -3, 2), event('B', 2), event('A', 3, 4)];
  const eventTypesConfig = {
    A: {
      label: 'A',
      eventTitle: () => null,
      eventSecondTitle: () => null,
      totalsConfig: {
        // Splits A by the day on which an event ends, 12 or 14. B has no config and stays whole.
        totalsBySecondaryAttributeProvider: ({ date_to }: CalendarEvent) => date_to.slice(-2),
      },
    },
  };
  const read = (config = {}) =>
    getRangeTotals({ ...week, ...inOrder(events), eventTypesConfig: config }).map(
      ({ eventType, totalsData }) => `${eventType} ${totalsData.amount}`,
    );
  expect(read()).toEqual(['A 2', 'B 1']);
  expect(read(eventTypesConfig)).toEqual(['A|12 1', 'A|14 1', 'B 1']);
});

// A height of 121 is the least that gives a week one row: 121 - 43 - 52 = 26. One pixel less would
// give none.
test.each([
  [{ view: 'MONTHLY', width: 1280 }, 4, 2],
  [{ view: 'MONTHLY', width: 640 }, 1, 0],
  [{ view: 'WEEKLY', height: 400 }, 11, 6],
  [{ view: 'WEEKLY', height: 121 }, 1, 0],
  [{ view: 'WEEKLY' }, 0, 0],
  [{ view: 'YEARLY', width: 1280, height: 900 }, 0, 0],
])('in %o fit %i rows, or %i of two texts', (room, one, two) => {
  // Leaves out the number of text rows, so this also covers the default of one.
  expect(getMaxVisibleEventsPerDay(room)).toBe(one);
  expect(getMaxVisibleEventsPerDay({ ...room, amountOfRowsInEvent: 2 })).toBe(two);
});
