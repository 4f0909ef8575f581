/*
 * Checks the pure functions behind the tree's checkboxes and the loading of its branches. Most
 * cases press or read one shared branch whose middle node can't be selected, so they also cover
 * selectable nodes below an unselectable one.
 */
import { expect, test } from 'vitest';
import type { CostCenterNode } from '../../../../../services/costCenters/CostCenterService';
import { addBranch, readBranch } from './treeNodes';
import {
  chooseNode,
  getSelectionType,
  isLocked,
  type TreeRules,
  toggleNode,
} from './treeSelection';

const node = (id: number, level = 1, children?: CostCenterNode[], selectable = true) =>
  ({ id, name: `${id}`, level, selectable, children, hasChildren: Boolean(children) }) as const;

/** Node 10 has the children 11 and 12. Node 12 can't be selected, but its child 13 can. */
const branch = node(10, 1, [node(11, 2), node(12, 2, [node(13, 3)], false)]);
const NOTHING: number[] = [];

// The columns are the end of the test's name, the ids chosen before the press, the rules, and the
// ids expected after it. With 5 and 11 chosen and a limit of 3, adding 10 fills the last place, 13
// no longer fits, and so 11 is dropped as well.
test.each<[string, number[], TreeRules, number[]]>([
  ['what can be chosen in it', NOTHING, {}, [10, 11, 13]],
  ['no longer', [10, 11, 13, 5], {}, [5]],
  ['only itself, where one level is wanted', NOTHING, { isSameLevelRequired: true }, [10]],
  ['all, where there is just enough room', [5], { limit: 4 }, [5, 10, 11, 13]],
  ['only itself, where there is too little room', [5, 11], { limit: 3 }, [5, 10]],
  ['nothing, when the limit is reached', [5, 6], { limit: 2 }, [5, 6]],
  ['any number without a sound limit', [5], { limit: 0 }, [5, 10, 11, 13]],
])('a press on a branch chooses %s', (_name, chosen, rules, expected) => {
  // Spreading the set keeps insertion order, so the expected ids must list earlier choices first.
  expect([...toggleNode(branch, { ids: new Set(chosen) }, rules).ids]).toEqual(expected);
});

test.each([
  [NOTHING, 'notSelected'],
  [[10], 'only'],
  [[10, 11], 'all'],
])('with %j the branch is chosen as "%s"', (chosen, type) => {
  expect(getSelectionType(branch, { ids: new Set(chosen) })).toBe(type);
  // Node 12 isn't selectable and doesn't count, so 10 and 11 make "all". The added node 14 is
  // selectable but not chosen, which turns that into "custom".
  const wide = { ...branch, children: [...(branch.children ?? []), node(14, 2)] };
  const isPart = type === 'all';
  expect(getSelectionType(wide, { ids: new Set(chosen) })).toBe(isPart ? 'custom' : type);
});

test('a branch can be chosen without what is below it', () => {
  const selection = { ids: new Set([10, 11, 13]), level: 2 };
  expect(chooseNode(branch, 'only', selection, {})).toEqual({ ids: new Set([10]), level: 1 });
});

test('on another level than what is chosen, nothing can be, until all is taken back', () => {
  const rules = { isSameLevelRequired: true };
  // Choosing node 11 sets the selection's level to 2, and toggling it again empties the selection
  // and clears the level.
  const one = toggleNode(node(11, 2), { ids: new Set<number>() }, rules);
  expect([node(10), node(12, 2)].map((each) => isLocked(each, one, rules))).toEqual([true, false]);
  expect(isLocked(node(10), toggleNode(node(11, 2), one, rules), rules)).toBe(false);
});

test('a branch arrives without a change to any node', () => {
  const tree = { children: [{ ...node(1, 0), children: [node(2), node(3)] }] };
  const before = structuredClone(tree);
  // The response wraps the requested node 3 as its only child, so `readBranch` has to unwrap it to
  // reach node 4.
  const answer = { children: [node(3, 1, [node(4, 2)])] };
  const next = addBranch(tree, 3, readBranch(answer, 3));
  expect(tree).toEqual(before);
  expect(next.children[0]?.children?.[1]?.children).toEqual([node(4, 2)]);
  // `toBe` checks identity: the sibling beside the loaded branch is reused, not copied.
  expect(next.children[0]?.children?.[0]).toBe(tree.children[0]?.children[0]);
  expect(addBranch(tree, 3, []).children[0]?.children?.[1]?.hasChildren).toBe(false);
});
