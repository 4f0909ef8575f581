/*
 * Checks how presses on column headers turn into sort levels, and which keys keep the other
 * levels. The helper `press` chains three steps: it finds the column's level, works out what comes
 * after it, and applies that with the updater for single or multiple sorting. The tests feed the
 * result of one press into the next, so later expectations rest on earlier ones.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Device } from '../../core/shell/Device';
import type { ReportSortItem } from './reportRecords';
import {
  findSortingIndex,
  isMultiSortKey,
  nextSortItem,
  sortLevelNumber,
  sortUpdaterFor,
  updateSortingLevel,
} from './sortingUtils';

afterEach(() => vi.restoreAllMocks());

const name = { name: 'Name' };
/**
 * The sorting holds this column as `Hours` with index 2, so finding its level depends on joining
 * both to `Hours_2`.
 */
const week2 = { name: 'Hours_2', parentName: 'Hours', index: 2 };

/** The sorting after a click on a column's header. */
function press(sorting: ReportSortItem[], column: typeof name | typeof week2, isMultiSort = false) {
  const index = findSortingIndex(sorting, column);
  const newSortItem = nextSortItem({ column, appliedSorting: sorting[index] });
  // For a column without a level, -1 becomes the list's length, where the updater for multiple
  // sorting appends.
  const sortingIndex = index < 0 ? sorting.length : index;
  return sortUpdaterFor(isMultiSort)({ sorting, newSortItem, sortingIndex });
}

test('a press sorts up, the next one down, the third no more', () => {
  const up = press([], name);
  expect(up).toEqual([{ name: 'Name', isDescending: false }]);
  const down = press(up, name);
  expect(down).toEqual([{ name: 'Name', isDescending: true }]);
  expect(press(down, name)).toEqual([]);
});

test('with a key held, only the level of the pressed column changes', () => {
  const first = { name: 'Name', isDescending: true };
  const added = press([first], week2, true);
  expect(added).toEqual([first, { name: 'Hours', index: 2, isDescending: false }]);
  const turned = press(added, week2, true);
  expect(turned).toEqual([first, { name: 'Hours', index: 2, isDescending: true }]);
  // `Name` is already descending, so its next item is `undefined` and its level is removed.
  expect(press(turned, name, true)).toEqual([turned[1]]);
  // Without a modifier key, a click on a column's header removes the other sort levels.
  expect(press(added, week2)).toEqual([turned[1]]);
});

// The first case gives no index, so the level is found by name. Index 4 matches no place, so
// nothing is removed.
test.each<[string, Parameters<typeof updateSortingLevel>[0], object[]]>([
  [
    'by its name',
    { sorting: [name, { name: 'Pay' }], newSortItem: { ...name, index: 1 } },
    [{ ...name, index: 1 }, { name: 'Pay' }],
  ],
  ['behind the end', { sorting: [name], sortingIndex: 4 }, [name]],
  ['the only one', { sorting: [name], sortingIndex: 0 }, []],
])('a level is found or removed: %s', (_name, change, levels) => {
  expect(updateSortingLevel(change)).toEqual(levels);
});

test('levels have numbers once there are several', () => {
  const level = { appliedSorting: name, appliedSortingIndex: 0 };
  expect(sortLevelNumber({ ...level, sortingLength: 1 })).toBeUndefined();
  expect(sortLevelNumber({ ...level, sortingLength: 2 })).toBe(1);
  expect(sortLevelNumber({ appliedSortingIndex: -1, sortingLength: 2 })).toBeUndefined();
});

// Each row holds the platform, the key held, and whether other levels stay.
test.each([
  [true, { metaKey: true }, true],
  [true, { ctrlKey: true }, false],
  [false, { ctrlKey: true }, true],
  [false, { shiftKey: true }, true],
  [false, { metaKey: true }, false],
])('on an Apple device (%s), %j adds a level: %s', (ios, key, isMulti) => {
  vi.spyOn(Device, 'ios', 'get').mockReturnValue(ios);
  const keys = { metaKey: false, ctrlKey: false, shiftKey: false, ...key };
  expect(isMultiSortKey(keys)).toBe(isMulti);
});
