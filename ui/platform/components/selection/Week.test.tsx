/*
 * Renders `Week` in a browser and checks what it reports when one day is pressed.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Week } from './Week';

// The expected initials and the order of the reported days both depend on a week that starts on
// Monday.
beforeEach(() => User.set({ firstWeekDayNumber: 1 }));
afterEach(() => void User.set({ firstWeekDayNumber: undefined }));

// Covers adding a day, removing the last one, starting from null, and sorting with "HOLIDAY"
// dropped.
test.each([
  ['Monday', ['SUNDAY'], ['MONDAY', 'SUNDAY']],
  ['Tuesday', ['TUESDAY'], []],
  ['Tuesday', null, ['TUESDAY']],
  ['Friday', ['SATURDAY', 'HOLIDAY', 'MONDAY'], ['MONDAY', 'FRIDAY', 'SATURDAY']],
])('a press on %s changes %j to %j', async (day, days, expected) => {
  const onWeekDayChange = vi.fn();
  const { container } = await render(
    <Week label="Days" days={days} onWeekDayChange={onWeekDayChange} />,
  );
  expect(page.getByRole('group', { name: 'Days' }).getByRole('checkbox').elements()).toHaveLength(
    7,
  );
  expect(container.textContent).toBe('DaysMTWTFSS');
  await page.getByRole('checkbox', { name: day }).click();
  // Comparing the whole list of calls also proves that one press reports once.
  expect(onWeekDayChange.mock.calls).toEqual([[expected]]);
});
