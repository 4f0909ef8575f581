/** In px, for the button in front of the others. */
const BUTTON_WIDTH = 35;

/** How many totals stand in a row. Of several, the last always waits with those that have no room. */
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
