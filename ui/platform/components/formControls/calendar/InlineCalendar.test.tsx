/*
 * Checks in a real browser how the calendar handles keys, focus, months and events. The tests find
 * days by their accessible names, or by `data-date` where classes matter. Expected names and
 * keyboard moves rest on weeks that start on Sunday, which is set before each test and undone
 * after it.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { InlineCalendar } from './InlineCalendar';

const [onChange, onMonthChange] = [vi.fn(), vi.fn()];
/**
 * The exact match matters: a day with labelled events has a longer name, such as "Day 17
 * Wednesday, Payday Early shift", and isn't found by its number and weekday alone.
 */
const getDay = (name: string) => page.getByRole('button', { name: `Day ${name}`, exact: true });
const press = (...keys: string[]) => userEvent.keyboard(keys.map((key) => `{${key}}`).join(''));
/**
 * The classes are on the cell around the button. They are sorted, so that expectations don't
 * depend on the order in which they are joined.
 */
const getClasses = (date: string) =>
  document.querySelector(`[data-date="${date}"]`)?.closest('td')?.className.split(' ').sort();

beforeEach(() => User.set({ firstWeekDayNumber: 7 }));
afterEach(() => {
  User.set({ firstWeekDayNumber: undefined });
  vi.clearAllMocks();
});

test('the keys lead from day to day, over the ends of the month too', async () => {
  await render(
    <InlineCalendar
      value="2027-03-30"
      onChange={onChange}
      onMonthChange={onMonthChange}
      name="d"
    />,
  );
  // The grid of March starts with 28 February, also a Sunday, so the name fits two buttons. The
  // first one is outside the month and thus disabled.
  await expect.element(getDay('28 Sunday').first()).toBeDisabled();
  // Two stops are the buttons for the previous and next month, the third is the one day in the tab
  // order.
  await userEvent.tab();
  await userEvent.tab();
  await userEvent.tab();
  await expect.element(getDay('30 Tuesday')).toHaveFocus();
  // From 30 March two steps lead to 1 April. The second step leaves the month, so the owner is
  // told once.
  await press('ArrowRight', 'ArrowRight');
  await expect.element(getDay('1 Thursday')).toHaveFocus();
  expect(onMonthChange.mock.calls).toEqual([['2027-04-01']]);
  await press('ArrowDown', 'ArrowLeft');
  await expect.element(getDay('7 Wednesday')).toHaveFocus();
  // From Wednesday 7 April, End leads to Saturday the 10th, Page Down to 10 May, and the up arrow
  // a week back to 3 May.
  await press('End', 'PageDown', 'ArrowUp');
  await expect.element(getDay('3 Monday')).toHaveFocus();
  await press('Enter');
  expect(onChange.mock.calls).toEqual([['2027-05-03', 'd']]);
  await expect.element(getDay('3 Monday')).toHaveFocus();
  expect(getClasses('2027-05-03')).toEqual(['selected']);
});

test('the keyboard stays in the calendar while its owner loads the month', async () => {
  let arrive = () => {};
  function Owner() {
    const [isLoading, setIsLoading] = useState(false);
    const load = () => {
      setIsLoading(true);
      // Lets the test decide when the month has loaded.
      arrive = () => setIsLoading(false);
    };
    return <InlineCalendar value="2027-03-30" isLoading={isLoading} onMonthChange={load} />;
  }
  await render(<Owner />);
  await userEvent.click(getDay('30 Tuesday'));
  // A week after 30 March is 6 April, so the month changes and the spinner replaces the grid. The
  // day to focus must outlive the grid.
  await press('ArrowDown');
  await expect.element(page.getByRole('grid')).not.toBeInTheDocument();
  arrive();
  await expect.element(getDay('6 Tuesday')).toHaveFocus();

  await press('PageDown');
  // The click takes the focus out of the calendar's days while the month loads, so the grid that
  // comes back must not pull it to 6 June.
  await userEvent.click(page.getByRole('button', { name: 'Show next' }));
  arrive();
  await expect.element(getDay('6 Sunday')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Show next' })).toHaveFocus();
});

test('only a new selection moves the focus', async () => {
  const screen = await render(<InlineCalendar value="2027-03-10" />);
  await userEvent.click(getDay('10 Wednesday'));
  await press('ArrowRight');
  // Neither the selection nor the stored focus changes here, so the focus must stay on the 11th,
  // where the arrow key left it.
  await screen.rerender(<InlineCalendar value="2027-03-10" highlightToday />);
  await expect.element(getDay('11 Thursday')).toHaveFocus();
  await screen.rerender(<InlineCalendar value="2027-03-20" />);
  await expect.element(getDay('20 Saturday')).toHaveFocus();
});

test('a month that one has gone to stays until the owner shows another', async () => {
  const screen = await render(<InlineCalendar value="2027-01-31" activeMonth="2020-01-01" />);
  const next = page.getByRole('button', { name: 'Show next' });
  // The initial `activeMonth` is ignored, so this goes on from January. A month after the 31st is
  // cut to 28 February, not carried over into March.
  await userEvent.click(next);
  await expect.element(page.getByText('Feb 2027')).toBeVisible();
  await screen.rerender(<InlineCalendar value="2027-01-30" activeMonth="2020-01-01" />);
  await expect.element(page.getByText('Feb 2027')).toBeVisible();
  await screen.rerender(<InlineCalendar value="2027-01-30" activeMonth="2027-06-15" />);
  await expect.element(page.getByText('Jun 2027')).toBeVisible();
  await screen.rerender(<InlineCalendar value="2027-01-30" activeMonth="2027-06-15" isLoading />);
  await expect.element(next).toBeVisible();
  expect(page.getByRole('grid').elements()).toEqual([]);
});

test('days carry what happens on them', async () => {
  const events = {
    '2027-03-16': [{ type: 'FULL_DAY', label: 'Holiday', dayClassName: 'holiday' }],
    '2027-03-17': [
      { type: 'PAY', label: 'Payday', classes: 'pay', dayClassName: 'busy' },
      { type: 'SHIFT', label: 'Early shift', classes: 'shift' },
    ],
  };
  await render(
    <InlineCalendar
      value="2027-03-15"
      disableSelection
      periodStart="2027-03-15"
      periodEnd="2027-03-16"
      events={events}
      onChange={onChange}
    />,
  );
  // Both ends belong to the period. A full-day event still gives its day a class, and an event
  // without `dayClassName` adds none.
  expect(['15', '16', '17'].map((day) => getClasses(`2027-03-${day}`))).toEqual([
    ['highlighted', 'period-start'],
    ['highlighted', 'holiday', 'period-end'],
    ['busy'],
  ]);
  // The labels of both events are joined into one, as their classes are in the single marker.
  await userEvent.click(getDay('17 Wednesday, Payday Early shift'));
  expect(onChange).toHaveBeenCalledWith('2027-03-17', '');
  expect(document.querySelectorAll('.ctrl-calendar__event.pay.shift')).toHaveLength(1);
  expect(document.querySelector('.selected')).toBeNull();
});
