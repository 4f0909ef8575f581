/*
 * Makes a swap that is already done in the layout look like a movement: each element starts
 * shifted to its old place and slides to its new one.
 */
import { PREFERS_REDUCED_MOTION } from '../UiConstants';

type Item = HTMLElement | readonly HTMLElement[];

/** Animates two items that have just swapped their positions. `firstItem` is the one that is now above. */
export function swapElements({
  firstItem,
  secondItem,
  settings: { axis = 'Y', animationTime = 500 } = {},
}: {
  firstItem: Item;
  secondItem: Item;
  settings?: { axis?: 'X' | 'Y'; animationTime?: number };
}) {
  if (PREFERS_REDUCED_MOTION) return;
  const [first, second] = [[firstItem].flat(), [secondItem].flat()];
  const measure = (elements: HTMLElement[]) =>
    elements.reduce((sum, { offsetWidth, offsetHeight }) => {
      return sum + (axis === 'X' ? offsetWidth : offsetHeight);
    }, 0);
  const slide = (elements: HTMLElement[], from: number) => {
    for (const element of elements) {
      element.animate([{ transform: `translate${axis}(${from}px)` }, { transform: 'none' }], {
        duration: animationTime,
        easing: 'ease',
      });
    }
  };
  // With heights of 40 and 60, the first item comes from below and starts at 60px, the second at
  // -40px. The elements of a list share one shift, by the other item's total size.
  const [firstSize, secondSize] = [measure(first), measure(second)];
  slide(first, secondSize);
  slide(second, -firstSize);
}
