/*
 * Checks the arithmetic behind section sizes without rendering anything. The tests follow a size
 * on its way: sections are grouped into rows, get width classes and a common height, and then
 * offer resize actions whose buttons ask for a new size. Most cases are table rows that sit on a
 * limit or leave a size unset.
 */
import { expect, test, vi } from 'vitest';
import {
  buildResizeButtonsConfig,
  changeSectionSize,
  getAllowedResizeActions,
  getWidthModifiers,
  groupSectionsIntoRows,
  type ResizeAction,
  type SectionSize,
  syncRowHeights,
} from './sectionSizes';

// A row is filled from the left while the next width fits. With 2 1 3 1 2 in three columns, 2
// leaves room for 1, 3 needs a row of its own, and 1 leaves room for 2. A section wider than the
// columns, as in 3 1 1 in two columns, stands alone.
test.each([
  ['1 1 1 1', 3, '1 1 1 | 1'],
  ['2 2', 3, '2 | 2'],
  ['2 1 3 1 2', 3, '2 1 | 3 | 1 2'],
  ['1 2', 2, '1 | 2'],
  ['3 1 1', 2, '3 | 1 1'],
  ['1 1', 1, '1 | 1'],
])('sections of the widths %s stand in %d columns as %s', (widths, columns, expected) => {
  const sections = widths.split(' ').map((w) => ({ size: { w: Number(w) } }));
  const rows = groupSectionsIntoRows(sections, columns);
  expect(rows.map((row) => row.map(({ size }) => size.w).join(' ')).join(' | ')).toBe(expected);
});

test.each([
  [3, [1, 2], ['m-width-33', 'm-width-66']],
  [3, [1, 1], [undefined, undefined]],
  // A section whose width was never set is one column wide.
  [3, [undefined, undefined], [undefined, undefined]],
  [3, [2, undefined], ['m-width-66', 'm-width-33']],
  [3, [1, 1, 1], [undefined, undefined, undefined]],
  [2, [1, 1], [undefined, undefined]],
])('in %d columns, widths of %j need %j', (numOfColumns, itemsWidthArr, expected) => {
  const modifiers = itemsWidthArr.map((w) => getWidthModifiers({ w, numOfColumns, itemsWidthArr }));
  expect(modifiers).toEqual(expected);
});

test('a row is as high as its highest section; who shrinks one shrinks all, who raises one raises it alone', () => {
  const row = [5, 5, undefined].map((h, index) => ({ index, size: { h, w: 1 } }));
  expect(syncRowHeights(row).map(({ size }) => size.h)).toEqual([5, 5, 5]);
  // Works on the stored sizes, not the synchronized ones, so the third section still has no height
  // here. The highest is 5: only a new height below 5 changes the others, while 5 or 6 changes
  // just the resized section.
  const change = (newSize: SectionSize) =>
    changeSectionSize({ row, index: 1, newSize }).map(({ index, newSize: { h, w } }) => [
      index,
      h,
      w,
    ]);
  expect(change({ h: 4, w: 1 })).toEqual([
    [0, 4, 1],
    [1, 4, 1],
    [2, 4, 1],
  ]);
  expect(change({ h: 6, w: 1 })).toEqual([[1, 6, 1]]);
  expect(change({ h: 5, w: 2 })).toEqual([[1, 5, 2]]);
});

// The limits in px are 2 * 50 + 15 = 115 and 20 * 50 + 15 = 1015, and both count as reached. The
// joined string also checks the order of the actions, which is that of RESIZE_ACTION.
test.each([
  ['as high as its content', {}, 300, true, 'WIDTH_GROW HEIGHT_GROW HEIGHT_SHRINK'],
  ['alone in its row', { w: 2 }, 300, false, 'WIDTH_SHRINK HEIGHT_GROW HEIGHT_SHRINK'],
  ['at its smallest', { h: 2, w: 3 }, 115, true, 'WIDTH_SHRINK HEIGHT_GROW'],
  ['at its highest', { h: 20, w: 1 }, 1015, false, 'HEIGHT_SHRINK'],
])('a section %s offers what is possible', (_, size, height, hasOthers, expected) => {
  const actions = getAllowedResizeActions({ size, height, hasOtherSectionsOnSameRow: hasOthers });
  expect(actions.join(' ')).toBe(expected);
});

test.each<[ResizeAction, SectionSize, number, SectionSize]>([
  ['HEIGHT_GROW', { w: 1 }, 300, { h: 7, w: 1 }],
  ['HEIGHT_SHRINK', { w: 1 }, 300, { h: 5, w: 1 }],
  ['HEIGHT_SHRINK', { h: 4, w: 2 }, 215, { h: 3, w: 2 }],
  // A section that is much higher than any size that can be stored.
  ['HEIGHT_SHRINK', {}, 5000, { h: 20 }],
  ['HEIGHT_GROW', {}, 0, { h: 2 }],
  ['WIDTH_GROW', {}, 300, { w: 2 }],
  ['WIDTH_SHRINK', { h: 3, w: 3 }, 165, { h: 3, w: 2 }],
])('%s of %j at %d px asks for %j', (action, size, height, expected) => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const onChangeSize = vi.fn();
  const buttons = buildResizeButtonsConfig({
    size,
    onChangeSize,
    measureHeight: () => height,
    allowedActions: [action],
  });
  // Buttons exist for actions that aren't allowed, too, but are disabled.
  expect(Object.values(buttons).filter(({ isDisabled }) => !isDisabled)).toEqual([buttons[action]]);
  buttons[action]?.onClick();
  expect(onChangeSize).toHaveBeenCalledWith(expected);
  expect(error).toHaveBeenCalledTimes(height ? 0 : 1);
  // Restores the real console.error, so that the next row counts its own calls from zero.
  error.mockRestore();
});
