/*
 * Checks in a browser how records are ordered, what the sorting popover shows and reports, and how
 * items are picked by their state. The options `byText` and `byValue` serve both the comparator
 * and the popover: the first sorts by the text that belongs to a record's key, the second by the
 * field's own value.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { getCheckedItems, getTruthyItems } from './getCheckedItems';
import { SortingOption, sortingComparator } from './SortingOption';
import { SortingPopover } from './SortingPopover';

const { Type, Direction } = SortingOption;
/**
 * `b` and `c` share a text, which shows what happens to equal records.
 */
const texts = { a: 'Zebra', b: 'Ape', c: 'Ape' };
const byText = new SortingOption(Type.ALPHABETICAL, 'animal', 'Animal', texts);
const byValue = new SortingOption(Type.BY_VALUE, 'age', 'Age');

// Equal texts keep the order of the input in both directions, so `b` stands before `c` even in
// 'abc'. Ages compare as numbers: 2, 9, 10 gives 'cab', whereas as strings 10 would come first.
test.each([
  ['texts, ascending', byText, Direction.ASCENDING, 'bca'],
  ['texts, descending', byText, Direction.DESCENDING, 'abc'],
  ['values, ascending', byValue, Direction.ASCENDING, 'cab'],
  ['values, descending', byValue, Direction.DESCENDING, 'bac'],
])('records are sorted by %s', (_, option, direction, order) => {
  const records = [
    { animal: 'a', age: 9 },
    { animal: 'b', age: 10 },
    { animal: 'c', age: 2 },
  ];
  const sorted = records.toSorted(sortingComparator(option, direction));
  expect(sorted.map(({ animal }) => animal).join('')).toBe(order);
});

test('records without a text, or with an accent, stand in their place', () => {
  const cities = { lodz: 'Łódź', oslo: 'Oslo', koln: 'köln', zurich: 'Zürich', aarau: 'Aarau' };
  const byCity = new SortingOption(Type.ALPHABETICAL, 'city', 'City', cities);
  const records = ['zurich', 'gone', 'lodz', null, 'oslo', 'koln', 'aarau'].map((city) => ({
    city,
  }));
  const sorted = records.toSorted(sortingComparator(byCity, Direction.ASCENDING));
  // The two records without a text lead, in their input order. By bare character codes, 'köln' and
  // 'Łódź' would come after 'Zürich'.
  const order = ['gone', null, 'aarau', 'koln', 'lodz', 'oslo', 'zurich'];
  expect(sorted.map(({ city }) => city)).toEqual(order);
});

test('of all directions one is ticked; another one is reported', async () => {
  const onSortingChange = vi.fn();
  await render(
    <SortingPopover
      sortingsSettings={[byText, byValue]}
      sorting={{ key: 'age', direction: true }}
      onSortingChange={onSortingChange}
      onCloseClick={() => {}}
    />,
  );
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  const ticked = page.getByRole('checkbox', { checked: true });
  await expect.element(ticked).toHaveAccessibleName('Sort by Age ascending');
  await page.getByRole('checkbox', { name: 'Sort by Animal descending' }).click();
  // In a setting, `true` stands for ascending and `false` for descending.
  expect(onSortingChange).toHaveBeenCalledExactlyOnceWith({ key: 'animal', direction: false });
});

test('ticked items are picked by their keys', () => {
  expect(getCheckedItems({ a: { checked: true }, b: { checked: false } }, { a: 1, b: 2 })).toEqual([
    1,
  ]);
  // The truthy state is the first one but yields the second item, since the key `b` counts and not
  // the position.
  expect(getTruthyItems({ b: 1, a: 0 }, { a: 1, b: 2 })).toEqual([2]);
});
