import { readRecords, readText } from '../../parameterValues';

/** A saved list of cost centers that is selected for one cost center tree. */
export interface ChosenList {
  index?: string;
  listId?: string;
}

/**
 * Reads the selected lists of cost centers: "CC1_5" is list 5 of cost center tree 1. Any other text becomes a
 * list without an id.
 */
export const readLists = (value: unknown): ChosenList[] =>
  readText(value)
    .split(',')
    .filter((entry) => entry.trim())
    .map((entry) => {
      const [, index, listId] = /^\s*CC(\d)_(\d+)\s*$/.exec(entry) ?? [];
      return { index, listId };
    });

export const writeLists = (lists: readonly ChosenList[]) =>
  lists
    .filter(({ index, listId }) => index && listId)
    .map(({ index, listId }) => `CC${index}_${listId}`)
    .join(',');

/** All cost center trees, each with the saved list that is selected for the tree. */
export const listTrees = (trees: unknown, lists: readonly ChosenList[]) =>
  readRecords<{ index?: unknown; display_name?: string }>(trees).map((tree) => {
    const index = readText(tree.index);
    const listId = lists.find((list) => list.index === index)?.listId;
    return { index, listId, displayName: tree.display_name };
  });
