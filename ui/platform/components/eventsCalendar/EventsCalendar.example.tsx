/*
 * Shows the calendar with sample events as a month, a week and a year, and measures how fast it
 * switches years. The examples share `settings`, and `makeEvents` calculates each event from its
 * index alone, so that runs can be compared.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import type { CalendarEvent, EventsContext, EventTypesConfig, IndexedEvent } from './calendarTypes';
import { EventsCalendar } from './EventsCalendar';

const NAMES = ['Amélie Novák', 'Bram Ødegård', 'Ioana Pătrașcu', 'Lía Quintero', 'Deniz Şahin'];
const getName = ({ data }: IndexedEvent) => (data as { name?: string })?.name ?? '';
/**
 * Reads `TYPES` although it is declared further down, which works because the function runs only
 * once the module has loaded.
 */
const Title = ({ event, rowNumber }: { event: IndexedEvent; rowNumber: number }) =>
  rowNumber === 1 ? getName(event) : TYPES[event.type];
/**
 * `EventBar` needs both titles, or else it reports an unknown event type, so this fills the second
 * place without showing anything.
 */
const Nothing = () => null;

const TYPES: Record<string, string> = {
  BIRTHDAY: 'Birthdays',
  ANNIVERSARY: 'Anniversaries',
  TIME_OFF_0: 'Vacation',
  TIME_OFF_1_PENDING: 'Requested',
  TIME_OFF_2: 'Care leave',
};
const eventTypesConfig: EventTypesConfig = Object.fromEntries(
  Object.entries(TYPES).map(([type, label]) => [
    type,
    {
      label,
      eventTitle: Title,
      eventSecondTitle: Nothing,
      eventStyle: type,
      totalsConfig: type.startsWith('TIME_OFF')
        ? {
            // Adds 1 per call, starting from 0 without a previous total, so three calls give 1, 2
            // and 3.
            totalsBuilder: ({ prevTotalValue }) => ({
              amount: (prevTotalValue?.amount ?? 0) + 1,
              eventStyle: type,
            }),
          }
        : undefined,
    },
  ]),
);

const DAY = 86_400_000;
/**
 * Works in UTC like `Date.UTC` below, so neither the local time zone nor daylight saving time can
 * shift a day.
 */
const toDate = (time: number) => new Date(time).toISOString().slice(0, 10);

/** Events spread over a year, the same on every load. */
const makeEvents = (count: number): CalendarEvent[] =>
  Array.from({ length: count }, (_, i) => {
    // Since 37 and 365 share no factor, the first 365 events start on different days. Event 10
    // starts 370 % 365 = 5 days after 1 January, on 6 January.
    const start = Date.UTC(2027, 0, 1) + ((i * 37) % 365) * DAY;
    const type = Object.keys(TYPES)[i % 5] ?? '';
    // Event 3 is time off and lasts 1 + 21 % 6 = 4 days. The last day counts, so from 22 April it
    // ends on 25 April.
    const length = type.startsWith('TIME_OFF') ? 1 + ((i * 7) % 6) : 1;
    return {
      type,
      date_from: toDate(start),
      date_to: toDate(start + (length - 1) * DAY),
      data: { name: NAMES[i % NAMES.length] },
    };
  });

const settings = {
  date: '2027-06-14',
  weekends: ['SAT', 'SUN'],
  holidays: { '2027-06-17': [{ name: 'Founders’ day', description: 'The offices are closed.' }] },
  events: makeEvents(260),
  eventTypesConfig,
  isShowWeekTotals: true,
} as const;

export function Month() {
  const [shown, setShown] = useState<EventsContext>();
  const show = ({ context }: { context: EventsContext }) => setShown(context);
  return (
    <>
      <EventsCalendar
        {...settings}
        onShowEvent={show}
        onShowAllDayEvents={show}
        onShowAllWeekEvents={() => {}}
        onShowWeek={() => {}}
      />
      <p role="status" style={{ minHeight: 20, marginTop: 12 }}>
        {shown && `${shown.date}: ${shown.events.map(getName).join(', ')}`}
      </p>
    </>
  );
}

export const Week = () => (
  <div style={{ height: 320 }}>
    <EventsCalendar {...settings} view="WEEKLY" amountOfRowsInEvent={2} />
  </div>
);

export const Year = () => <EventsCalendar {...settings} view="YEARLY" isShowWeekTotals={false} />;

/** Measures how long the calendar takes to show another year. */
async function measureYear() {
  // Has to be in the document, since a detached element has no width to measure.
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  const events = makeEvents(2000);
  // `flushSync` makes React finish the update before `show` returns; otherwise the measured time
  // could miss the rendering.
  const show = (date: string) =>
    flushSync(() =>
      root.render(<EventsCalendar {...settings} date={date} events={events} view="YEARLY" />),
    );
  // Mounts the calendar with another year first, so that the measured time covers an update and
  // not the first render.
  show('2026-01-01');
  // Waits until the calendar has measured its width, since it shows nothing before.
  await new Promise((resolve) => setTimeout(resolve, 500));
  const start = performance.now();
  show('2027-01-01');
  const time = performance.now() - start;
  root.unmount();
  place.remove();
  return `${time.toFixed(1)} ms`;
}

window.measurements = { 'A year with 2,000 events': measureYear };
