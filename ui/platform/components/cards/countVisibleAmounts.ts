/** The width of the button for hidden totals, in px. */
const BUTTON_WIDTH = 35;

/** How many totals to show: one less than fit in the width `room`, unless only one fits. */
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
