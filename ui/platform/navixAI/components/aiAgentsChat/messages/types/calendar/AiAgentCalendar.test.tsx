/*
 * Renders the calendar in a browser and checks what it makes of good, partly wrong and unusable
 * replies. `toText` wraps a response as a calendar reply, and `listEvents` reads the listed events
 * back from the page.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ExampleReply } from '../exampleReply';
import { AiAgentCalendar } from './AiAgentCalendar';

const toText = (response: unknown) => ({ type: 'calendar', response });
/**
 * Gives the last class and the joined text of each item. No space separates title and time, hence
 * 'Bram08:00'.
 */
const listEvents = () =>
  [...document.querySelectorAll('li')].map(({ className, textContent }) => [
    className.split(' ').at(-1),
    textContent,
  ]);

test('the chosen day tells its events', async () => {
  // The type 'doctor c-popup' has to end up as `m-doctor` alone: if its second word got through,
  // it would be the last class and the comparison would fail. The event with an unreadable date
  // and the null entry must not keep the others from showing.
  const text = toText({
    calendar_name: 'Days off',
    events: [
      { date: '2027-08-03', title: 'Zoë' },
      { date: '2027-08-03', title: 'Bram', type: 'doctor c-popup', start_time: '08:00' },
      { date: '2027-08-04', title: 'Søren', start_time: '08:00', end_time: '09:00' },
      { date: '3 August', title: 'Nobody' },
      null,
    ],
    config: { initial_date: '2027-08-03', marked_dates: ['2027-08-03'] },
  });
  const { getByRole } = await render(<ExampleReply Display={AiAgentCalendar} text={text} />);
  expect(getByRole('heading', { level: 4 }).element().textContent).toBe('Events for 2027-08-03:');
  expect(listEvents()).toEqual([
    ['m-default', 'Zoë'],
    ['m-doctor', 'Bram08:00'],
  ]);
  // The pattern needs the title too, so the day's button has to name its events.
  await getByRole('button', { name: /^day 4 .*Søren/i }).click();
  expect(listEvents()).toEqual([['m-default', 'Søren08:00 - 09:00']]);
  await getByRole('button', { name: /next/i }).click();
  expect(document.querySelector('.dates')?.textContent).toBe('Sep 2027');
});

test.each([undefined, 'text', { events: {} }])('%j is no calendar', async (response) => {
  const { container } = await render(
    <ExampleReply Display={AiAgentCalendar} text={toText(response)} />,
  );
  expect(container.textContent).toBe('This calendar can’t be shown.');
});

// February 31 has the right format but doesn't exist, so it has to count as no date at all.
test('without a day to begin with, or with none that exists, it is today', async () => {
  const text = toText({ events: [], config: { initial_date: '2027-02-31' } });
  const { container } = await render(<ExampleReply Display={AiAgentCalendar} text={text} />);
  const selected = container.querySelector('[aria-selected="true"] button');
  expect(selected?.getAttribute('data-date')).toBe(Temporal.Now.plainDateISO().toString());
});
