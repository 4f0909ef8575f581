/*
 * Renders the calendar in a browser at widths on both sides of its limits and checks the markup
 * and the callbacks. The tests share three events of June 2027 and one type config. show() mounts
 * them in a box of the given width and lets a test replace these props with its own.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { EventsCalendar } from './EventsCalendar';

const Title = ({ event }: { event: { type: string } }) => event.type;
/**
 * OTHER has no entry, so its bar falls back to the text for unknown types.
 */
const eventTypesConfig = {
  BIRTHDAY: {
    label: 'Birthdays',
    eventTitle: Title,
    eventSecondTitle: () => null,
    eventStyle: 'BIRTHDAY',
  },
};
const events = [
  // An event from Saturday to Tuesday, which stands in two weeks.
  { type: 'BIRTHDAY', date_from: '2027-06-12', date_to: '2027-06-15' },
  { type: 'OTHER', date_from: '2027-06-16', date_to: '2027-06-16' },
  { type: 'BIRTHDAY', date_from: '2027-06-16', date_to: '2027-06-16' },
];

async function show(width: number, props = {}) {
  const screen = await render(
    <div style={{ width }}>
      <EventsCalendar
        date="2027-06-14"
        firstWeekDayId="MON"
        events={events}
        eventTypesConfig={eventTypesConfig}
        {...props}
      />
    </div>,
  );
  // The calendar draws nothing until it has measured its width, so a query right after rendering
  // would find an empty wrapper.
  await vi.waitFor(() => expect(screen.container.querySelector('.c-mc > *')).not.toBeNull());
  return screen;
}

test('a bar is drawn once a week, over the days that it has there', async () => {
  const { container } = await show(1280);
  // Saturday and Sunday are columns 6 and 7 of one week, Monday and Tuesday columns 1 and 2 of the
  // next, so the first event gives two bars.
  const bars = [...container.querySelectorAll('.c-event-bar')];
  expect(bars.map((bar) => bar.className)).toEqual([
    'c-event-bar m-width-2 m-start-6',
    'c-event-bar m-width-2 m-start-1',
    'c-event-bar m-width-1 m-start-3',
    'c-event-bar m-width-1 m-start-3',
  ]);
  // Events are ordered by type, which puts OTHER in the row below the birthday of June 16.
  expect(bars.at(-1)?.textContent).toBe('Unknown event type OTHER');
  const [bar, week] = [bars[1], container.querySelector('.c-ec-default__week')];
  const share = (bar?.clientWidth ?? 0) / (week?.clientWidth ?? 1);
  expect(share).toBeCloseTo(2 / 7, 2);
});

test('from 640 pixels on there are rows, and a way to the events that have none', async () => {
  const onShowAllDayEvents = vi.fn();
  // A week is 640 * 0.125 = 80 pixels high here, which leaves room for one row, so one of the two
  // events of June 16 is hidden.
  const screen = await show(640, { onShowAllDayEvents });
  await screen.getByRole('button', { name: /^1\+.*June 16/ }).click();
  expect(onShowAllDayEvents).toHaveBeenCalledTimes(1);
  const { context } = onShowAllDayEvents.mock.calls[0]?.[0] ?? {};
  expect(context).toMatchObject({ date: '2027-06-16', isMonthlyViewSmall: false });
  // The context has all events of the day, not just the hidden one.
  expect(context.events).toHaveLength(2);
});

test('below, each day is one button', async () => {
  const onShowEvent = vi.fn();
  const screen = await show(639, { onShowEvent });
  expect(screen.container.querySelector('.c-event-bar')).toBeNull();
  await screen.getByRole('button', { name: /June 16/ }).click();
  const { context } = onShowEvent.mock.calls[0]?.[0] ?? {};
  expect(context).toMatchObject({ date: '2027-06-16', isMonthlyViewSmall: true });
  expect(context.events).toHaveLength(2);
});

test('a year shows the same days, month by month', async () => {
  const onClickMonthName = vi.fn();
  const screen = await show(1280, { view: 'YEARLY', onClickMonthName });
  expect(screen.container.querySelectorAll('.c-ec-year__month')).toHaveLength(12);
  // Six weeks for each of the 12 months.
  expect(screen.container.querySelectorAll('.c-ec-small__days')).toHaveLength(72);
  // June 12 to 16 have one marker each. The second event of June 16 adds to the count, not to the
  // markers.
  expect(screen.container.querySelectorAll('.m-birthday')).toHaveLength(5);
  await screen.getByRole('link', { name: 'June' }).click();
  expect(onClickMonthName).toHaveBeenCalledExactlyOnceWith('June');
});

test('what the service leaves out is empty', async () => {
  const { container } = await show(1280, { events: null, weekends: null, holidays: null });
  expect(container.querySelectorAll('.c-ec-default__week')).toHaveLength(5);
  const event = { type: null, date_from: '2027-06-16', date_to: '2027-06-16' };
  const other = await show(1280, { events: [null, event], isShowWeekTotals: true });
  // The null entry is left out, while the event without a type still gets its bar.
  expect(other.container.querySelectorAll('.c-event-bar')).toHaveLength(1);
});

test('what cannot be drawn says so', async () => {
  // show() would wait in vain here: its selector matches elements, and this message is bare text.
  const { container } = await render(<EventsCalendar view={'DAILY' as 'WEEKLY'} />);
  await vi.waitFor(() => expect(container.textContent).toBe('"DAILY" view is not supported.'));
});
