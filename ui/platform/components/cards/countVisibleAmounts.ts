/** The width of the button for hidden totals, in px. */
const BUTTON_WIDTH = 35;

/**
 * How many totals to show in a row of the width `room`. If several fit, the last of them still moves to the
 * row's popover, like those that don't fit.
 */
export function countVisibleAmounts(widths: readonly number[], room: number) {
  let [fitting, taken] = [0, 0];
  for (const width of widths) {
    if (taken + width > room) break;
    taken += width;
    fitting += 1;
  }
  const isButtonTight = fitting < widths.length && taken + BUTTON_WIDTH > room;
  const count = isButtonTight ? fitting - 1 : fitting;
  return Math.max(0, count > 1 ? count - 1 : count);
}
