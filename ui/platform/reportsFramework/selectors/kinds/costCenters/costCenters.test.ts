/*
 * Checks how cost center choices turn into stored text and back. The list test runs text through
 * `readLists`, `listTrees` and `writeLists`. The filter tests share `STORED`, which write and
 * clear calls must leave unchanged, because later expectations read it again.
 */
import { expect, test } from 'vitest';
import { readChoice, writeChoice } from './costCenterChoices';
import { clearChoices, listNameKeys } from './costCenterFilter';
import { listTrees, readLists, writeLists } from './costCenterLists';

const TREES = [0, 1, 2].map((index) => ({ index, display_name: `Tree ${index}` }));

// `CC12_3` and `?` don't fit the pattern with its one-digit tree, so they stay as entries without
// an id: four entries are read, but these two are neither matched to a tree nor written back.
test('lists are read for each tree, and written without those that say nothing', () => {
  const lists = readLists(' CC0_4,,CC2_7,CC12_3,?');
  expect(lists).toHaveLength(4);
  expect(listTrees(TREES, lists).map(({ listId }) => listId)).toEqual(['4', undefined, '7']);
  expect(writeLists([...lists, { index: '1', listId: '9' }, { index: '2', listId: '' }])).toBe(
    'CC0_4,CC2_7,CC1_9',
  );
  expect(readLists(undefined)).toEqual([]);
});

/**
 * Tree 1 holds `0` for nothing selected, tree 2 has two ids under one name, and tree 12 has an id
 * without a name. Tree 12 also shows that its entry isn't taken for tree 1.
 */
const STORED = {
  displaySettings: 'CostCenter1=String=0&CostCenter2=String=5,6&CostCenter12=String=8',
  Name_CostCenter_2: 'Cranes',
};

test.each([
  [2, { id: '5,6', display_name: 'Cranes' }],
  [1, undefined],
  [3, undefined],
  // Selected cost centers whose name is missing still filter the report.
  [12, { id: '8', display_name: '8' }],
])('tree %i has the choice %j', (tree, expected) => {
  expect(readChoice(STORED, tree)).toEqual(expected);
});

test('a choice is stored with its name, also for a tree that had no place yet', () => {
  const more = writeChoice(STORED, 10, { id: 3, display_name: 'Rigger' });
  expect(more).toEqual({
    displaySettings: `${STORED.displaySettings}&CostCenter10=String=3`,
    Name_CostCenter_2: 'Cranes',
    Name_CostCenter_10: 'Rigger',
  });
  expect(listNameKeys(more)).toHaveLength(2);

  // Null takes the choice away. The name parameter goes too, so that `listNameKeys` stops counting
  // the tree.
  const less = writeChoice(more, 2, null);
  expect(readChoice(less, 2)).toBeUndefined();
  expect(less).not.toHaveProperty('Name_CostCenter_2');
  expect(writeChoice({}, 1, { id: '4', display_name: 'A' })).toEqual({
    displaySettings: 'CostCenter1=String=4',
    Name_CostCenter_1: 'A',
  });
  expect(clearChoices(STORED)).toEqual({
    displaySettings: 'CostCenter1=String=0&CostCenter2=String=0&CostCenter12=String=0',
  });
});
