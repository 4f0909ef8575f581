/*
 * Checks where dropdown lists and popovers are placed. The dropdown functions get real elements,
 * which `render` adds to the page, while `calculatePosition` and `canFit` get plain rectangles
 * from `box`. For the tables, `place` turns a result into a short row of side, left and top. The
 * expected numbers include a margin of 10 px to the window's edges.
 */
import { afterEach, expect, test } from 'vitest';
import {
  applyPosition,
  calculatePosition,
  canFit,
  getDropdownPosition,
  getDropdownPositionWithOffset,
} from './positionUtils';

const WINDOW = { width: 1000, height: 800 };

const box = (left: number, top: number, width = 100, height = 20) => ({
  left,
  top,
  width,
  height,
  right: left + width,
  bottom: top + height,
});

afterEach(() => {
  document.body.innerHTML = '';
});

function render({ left, top, width, height }: ReturnType<typeof box>) {
  const element = document.createElement('div');
  element.style.cssText = `position: fixed; left: ${left}px; top: ${top}px; width: ${width}px; height: ${height}px`;
  document.body.append(element);
  return element;
}

// The field is 20 px high. At 100 it ends at 120, which leaves 800 - 120 - 10 = 670 px below. At
// 390 there are 390 px on both sides, and the tie goes to the lower one.
test.each([
  ['under its field', 100, 300, { isOpenBottom: true, top: 120, availableHeight: 670 }],
  ['over it, when only there it fits', 680, 300, { isOpenBottom: false, top: 380 }],
  ['on the larger side, when it fits on none', 500, 600, { isOpenBottom: false, top: 10 }],
  ['under it, when both sides are equal', 390, 600, { top: 410, availableHeight: 380 }],
])('a list opens %s', (_, fieldTop, height, expected) => {
  const list = render(box(0, 0, 100, height));
  expect(getDropdownPosition(WINDOW, list, render(box(0, fieldTop)))).toMatchObject(expected);
});

test('a list with an offset overlaps its field and tells how far it leaves the window', () => {
  // The field begins 150 px before the real window's right edge, so a list of 200 px leaves the
  // window by 50. The list ends at the field's lower edge: 700 - 300 = 400.
  const field = render(box(window.innerWidth - 150, 680));
  expect(getDropdownPositionWithOffset(WINDOW, render(box(0, 0, 200, 300)), field)).toMatchObject({
    top: 400,
    leftOffset: 50,
  });
});

const place = (
  anchor: ReturnType<typeof box>,
  width: number,
  height: number,
  options: Partial<Parameters<typeof calculatePosition>[2]['supporting']> = {},
  isAlwaysAtBottom = false,
) => {
  // The anchor is both the element to stand beside and the one to align with; `options` reach only
  // the latter.
  const supporting = { elementRect: anchor, ...options };
  const elements = { main: { elementRect: anchor }, supporting };
  const { position, coordinates } = calculatePosition(
    WINDOW,
    { width, height },
    elements,
    isAlwaysAtBottom,
  );
  return [position, coordinates.left, coordinates.top];
};
const center = { preferredAlignment: 'center' } as const;
const right = { preferredAlignment: 'right' } as const;

// Two cases pin down the limit for `isAlwaysAtBottom`: an anchor that ends at 649 leaves 151 px
// below, while one that ends at 650 leaves exactly 150, which isn't enough.
test.each([
  ['under the anchor, left edges aligned', place(box(300, 100), 200, 300), ['bottom', 300, 120]],
  ['over it near the lower edge', place(box(300, 700), 200, 300), ['top', 300, 400]],
  ['beside it when too high', place(box(300, 400), 200, 500), ['right', 400, 290]],
  ['left of it at the right edge', place(box(890, 400), 200, 500), ['left', 690, 290]],
  ['under it when it fits nowhere', place(box(100, 400, 800), 700, 500), ['bottom', 100, 420]],
  ['at the bottom on request', place(box(300, 629), 200, 300, {}, true), ['bottom', 300, 649]],
  ['but not without room', place(box(300, 630), 200, 300, {}, true), ['top', 300, 330]],
  ['right edges aligned', place(box(300, 100), 200, 300, right), ['bottom', 200, 120]],
  [
    'left edges, if the right ones leave no room',
    place(box(50, 100), 200, 300, right),
    ['bottom', 50, 120],
  ],
  ['right edges at the right edge', place(box(880, 100), 200, 300), ['bottom', 780, 120]],
  ['off the left edge', place(box(-20, 100), 200, 300), ['bottom', 10, 120]],
  [
    'centred without borders',
    place(box(300, 100), 200, 300, { ...center, isAlignByBorders: false }),
    ['bottom', 250, 120],
  ],
  [
    'centred, not beginning before its anchor',
    place(box(300, 100), 200, 300, center),
    ['bottom', 300, 120],
  ],
  ['centred when narrower', place(box(300, 100), 40, 300, center), ['bottom', 330, 120]],
  ['wider than the window', place(box(300, 100), 1100, 300), ['bottom', -50, 120]],
  ['beside it, never above the window', place(box(300, 300), 200, 795), ['right', 400, 10]],
])('content goes %s', (_, actual, expected) => {
  expect(actual).toEqual(expected);
});

// 795 px and the margin of 10 exceed the window's 800. 700 × 500 px fit into the window, but the
// anchor has at most 400 px above or below it and 450 px beside it.
test.each([
  [200, 300, true],
  [200, 795, false],
  [700, 500, false],
])('whether %i × %i px fit beside an anchor in the middle: %s', (width, height, fits) => {
  expect(canFit(WINDOW, { width, height }, box(450, 400))).toBe(fits);
});

test('content that reaches the right edge is pinned there, until it moves away', () => {
  const element = render(box(0, 0, 200, 50));
  // Touching the edge already counts as reaching it. The second call must clear `right`, or both
  // edges would stay set.
  applyPosition(element, { coordinates: { top: 5, left: window.innerWidth - 200 } });
  expect([element.style.left, element.style.right]).toEqual(['', '0px']);
  applyPosition(element, { coordinates: { top: 5, left: 30 } });
  expect([element.style.left, element.style.right, element.style.top]).toEqual(['30px', '', '5px']);
});
