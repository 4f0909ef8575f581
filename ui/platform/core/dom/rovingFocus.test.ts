/*
 * Checks which button gets the focus for each key, and that only handled keys are kept from the
 * browser.
 */
import { afterEach, expect, test } from 'vitest';
import { KEY_CODES } from '../UiConstants';
import { rovingFocusKeyDown } from './rovingFocus';

const { LEFT_ARROW, RIGHT_ARROW, HOME, END, DOWN_ARROW } = KEY_CODES;
const row = document.createElement('div');
afterEach(() => row.remove());

test.each([
  { from: 'Day', keyCode: RIGHT_ARROW, to: 'Week', result: 1 },
  { from: 'Month', keyCode: RIGHT_ARROW, to: 'Day', result: 0 },
  { from: 'Day', keyCode: LEFT_ARROW, to: 'Month', result: 2 },
  { from: 'Week', keyCode: HOME, to: 'Day', result: 0 },
  { from: 'Week', keyCode: END, to: 'Month', result: 2 },
  // First the focus is outside the row of buttons, then on "Edit", which the arrow keys skip.
  { from: '', keyCode: RIGHT_ARROW, to: 'Day', result: 0 },
  { from: 'Edit', keyCode: LEFT_ARROW, to: 'Month', result: 2 },
  { from: 'Day', keyCode: DOWN_ARROW, to: 'Day', result: undefined },
])('key $keyCode leads from "$from" to "$to"', ({ from, keyCode, to, result }) => {
  // As usual with a roving focus, only one button can be reached with Tab, so the search must
  // include those with a negative `tabindex`.
  row.innerHTML = `<button>Day</button><button tabindex="-1">Week</button>
    <button tabindex="-1">Month</button><span><button tabindex="-1">Edit</button></span>`;
  document.body.append(row);
  // With an empty `from` no button matches, and "Edit" is excluded, so the position is -1 in both
  // cases. From there the right arrow leads to 0 and the left arrow to the last button, 2.
  [...row.querySelectorAll('button')].find(({ textContent }) => textContent === from)?.focus();
  const event = new KeyboardEvent('keydown', { keyCode, cancelable: true });
  const excludedELements = [row.querySelector('span')];
  expect(rovingFocusKeyDown({ event, ref: { current: row }, excludedELements })).toBe(result);
  expect(document.activeElement?.textContent).toBe(to);
  expect(event.defaultPrevented).toBe(result !== undefined);
});
