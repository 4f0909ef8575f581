/*
 * Checks `shareRoom` and `keepWidths` on plain lists of numbers, without a DOM. An index stands
 * for the same column in the shapes and in the widths, so a column added to one list has to be
 * added to the others, too. The first cases vary only the visible width of one table, while later
 * tests bring their own columns.
 */
import { expect, test } from 'vitest';
import type { ColumnShape } from './layOutTable';
import { keepWidths, shareRoom } from './shareRoom';

const FIGURES: ColumnShape = { whole: 'values' };
const TEXT: ColumnShape = { whole: 'head' };
/**
 * The set width keeps this column out of the sharing: it stays at 100 in each case, although 200
 * is its natural width.
 */
const SET: ColumnShape = { whole: 'head', width: 100 };
const MENUS: ColumnShape = { isNarrow: true, frozen: 'right' };
const columns = [FIGURES, TEXT, TEXT, SET, FIGURES, TEXT, MENUS];
const least = [80, 100, 100, 100, 90, 100, 50];
const natural = [80, 110, 240, 200, 90, 180, 50];

test.each([
  // Each case: name, visible width, widths of the columns, whether the table is wider than visible
  ['all is whole', 2000, [80, 110, 240, 100, 90, 180, 50], false],
  ['the shortest texts are whole first', 700, [80, 110, 135, 100, 90, 135, 50], false],
  ['the last column in sight ends at the menus', 560, [80, 110, 130, 100, 90, 180, 50], true],
  ['figures that don’t fit go beyond the edge', 500, [80, 110, 160, 100, 90, 180, 50], true],
] as const)('%s', (_, room, widths, isWide) => {
  // With a room of 700, 80 px are left over. The texts lack 10, 140 and 80, so the first gets its
  // 10, and the others get 35 each.
  expect(shareRoom(columns, { least, natural, room })).toEqual({ widths, isWide });
});

test('a last text doesn’t cut off the texts before it', () => {
  const shapes = [FIGURES, TEXT, TEXT, FIGURES, MENUS];
  const widths = { least: [80, 100, 100, 90, 50], natural: [80, 160, 120, 90, 50], room: 340 };
  // Of the 290 px beside the menus, 10 are left, but the first text lacks 60. So the second text
  // gives up its place, and the first one ends at the menus: 290 - 80 = 210.
  expect(shareRoom(shapes, widths)).toEqual({ widths: [80, 210, 120, 90, 50], isWide: true });
});

test('where only figures are in sight, they end at the menus, too', () => {
  const shapes = [FIGURES, FIGURES, TEXT, MENUS];
  const widths = { least: [80, 90, 100, 50], natural: [80, 90, 210, 50], room: 260 };
  expect(shareRoom(shapes, widths)).toEqual({ widths: [100, 110, 210, 50], isWide: true });
});

test('a text that fits is whole, and the longer one beside it gets what is left', () => {
  const widths = { least: [100, 100, 90], natural: [300, 130, 90], room: 325 };
  expect(shareRoom([TEXT, TEXT, FIGURES], widths).widths).toEqual([105, 130, 90]);
});

test('texts longer than usual get room before figures do, also in frozen columns', () => {
  const shapes: ColumnShape[] = [{ whole: 'head', frozen: 'left' }, TEXT, FIGURES];
  const widths = { least: [100, 100, 90], natural: [240, 240, 90], whole: [300, 260, 90] };
  expect(shareRoom(shapes, { ...widths, room: 800 }).widths).toEqual([300, 260, 90]);
});

test.each([
  ['no figure is cut off', FIGURES, [100, 170, 90, 170]],
  ['less than half a text isn’t shown', TEXT, [100, 170, 90, 170]],
  ['more than half a text is', { ...TEXT, width: 36 }, [100, 134, 36, 150]],
])('scrolled to the end, %s beside the frozen columns', (_, column, widths) => {
  const shapes: ColumnShape[] = [{ whole: 'values', frozen: 'left' }, FIGURES, column, TEXT];
  const least = [100, 90, column.width ?? 90, 150];
  // At the right end, the last text leaves 270 - 100 - 150 = 20 px for the column before it. That
  // is less than half of 90, so the last text covers it with 170, but more than half of 36.
  expect(shareRoom(shapes, { least, natural: least, room: 270 }).widths).toEqual(widths);
});

test('a frozen text gets the room that no other text needs, and keeps it when a text moves into sight', () => {
  const textLimits = { least: 100, natural: 100 };
  const frozen: ColumnShape = { whole: 'head', frozen: 'left', textLimits };
  const least = [100, 80, 90, 150];
  const widths = { least, natural: least, whole: [300, 80, 90, 150], room: 400 };
  const shared = shareRoom([frozen, FIGURES, FIGURES, TEXT], widths).widths;
  // The last width is left out, since that column is widened as well, for the right end.
  expect(shared.slice(0, 3)).toEqual([230, 80, 90]);
  const moved = [100, 150, 80, 90];
  const settled = [230];
  const after = { least: moved, natural: moved, whole: [300, 150, 80, 90], room: 400, settled };
  // Without `settled`, the frozen text would shrink to 170 here.
  expect(shareRoom([frozen, TEXT, FIGURES, FIGURES], after).widths[0]).toBe(230);
});

test.each([
  ['columns stay if all figures fit', [70, 100, 90, 50], [80, 150, 90, 50]],
  ['a text makes room for longer figures', [95, 100, 90, 50], [95, 135, 90, 50]],
  ['columns get new widths if no text has that much', [95, 145, 90, 50], undefined],
])('while the user points at a header, %s', (_, own, widths) => {
  const shapes = [FIGURES, TEXT, FIGURES, MENUS];
  // Figures that grow from 80 to 95 need 15 px. The text can give up 50 if its least width is 100,
  // but only 5 if it is 145.
  expect(keepWidths(shapes, { held: [80, 150, 90, 50], least: own, room: 370 })).toEqual(widths);
});
