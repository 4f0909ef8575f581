/*
 * Checks how filter trees are moved, copied, changed, validated and reduced. Most trees are
 * written in a short form, which `build` turns into nodes and `read` turns back, so that the
 * tables compare structure and not ids. The expected results are plain values, except where a test
 * compares object identity to prove that untouched nodes are reused.
 */
import { expect, test } from 'vitest';
import { conditionMap } from '../conditions/conditionMap';
import { getAvailableOperators } from './ExpressionOperator';
import type { ExpressionTreeNode } from './ExpressionTreeNode';
import { transformTreeData } from './ExpressionTreeTransformer';
import { findPath, isEmptyFilterTree, updateNodeAtPath } from './ExpressionTreeUtils';
import { moveNodeDown, moveNodeUp } from './moveNode';
import { dropLoneGroups, validateTree } from './validateTree';

/** A short form of trees: a condition is its id, a group is its operator followed by its children. */
type Short = string | [operator: string, ...Short[]];

/**
 * A group's id is the JSON of its short form, so a test can find a group by its content. Ids must
 * be unique for `findPath`, so a tree that is searched can't contain the same letter or group
 * twice.
 */
const build = (short: Short): ExpressionTreeNode => {
  if (typeof short === 'string') return { id: short, type: 'EmplIsMale' };
  const [type, ...children] = short;
  return { id: JSON.stringify(short), type, children: children.map(build) };
};
/**
 * Drops group ids, since a group keeps its id when its children change, and a new root gets a
 * generated one.
 */
const read = ({ id, type = '', children }: ExpressionTreeNode): Short =>
  children ? [type, ...children.map(read)] : id;

const GROUP: Short = ['OR', 'b', 'c'];
/**
 * Each row holds the moved id, the direction, and the tree before and after. In the third row, `a`
 * meets a group below it and becomes its first child, at index 0. `b` can't go below the end of
 * the root, so that tree stays the same. In the last two rows the first node leaves the root: `a`
 * gets a new AND root, while a group becomes the root and takes in the old one as its last child.
 */
const moves: [string, 'up' | 'down', Short, Short][] = [
  ['b', 'up', ['AND', 'a', 'b'], ['AND', 'b', 'a']],
  ['a', 'down', ['AND', 'a', 'b'], ['AND', 'b', 'a']],
  ['a', 'down', ['AND', 'a', GROUP], ['AND', ['OR', 'a', 'b', 'c']]],
  ['d', 'up', ['AND', 'a', GROUP, 'd'], ['AND', 'a', ['OR', 'b', 'c', 'd']]],
  ['b', 'up', ['AND', 'a', GROUP], ['AND', 'a', 'b', ['OR', 'c']]],
  ['c', 'down', ['AND', 'a', GROUP], ['AND', 'a', ['OR', 'b'], 'c']],
  ['b', 'down', ['AND', 'a', 'b'], ['AND', 'a', 'b']],
  ['a', 'up', ['OR', 'a', 'b'], ['AND', 'a', ['OR', 'b']]],
  [JSON.stringify(GROUP), 'up', ['AND', GROUP, 'a'], ['OR', 'b', 'c', ['AND', 'a']]],
];

test.each(moves)('%s goes %s in %j', (id, direction, from, to) => {
  const treeData = build(from);
  const path = findPath(treeData, id) ?? [];
  const moved = (direction === 'up' ? moveNodeUp : moveNodeDown)({ treeData, path });
  expect(read(moved)).toEqual(to);
  // The move must return a new tree and leave its input alone.
  expect(read(treeData)).toEqual(from);
});

test('a stored filter gets a group and fresh ids, and stays as it is', () => {
  // The objects in `list` aren't children, so they must come through without ids.
  const stored = { id: '1', type: 'EmplIsMale', value: 5, list: [{ value: 1 }] };
  const [first, second] = [transformTreeData(stored), transformTreeData(stored)];
  expect(first).toMatchObject({ type: 'AND', children: [{ ...stored, id: expect.any(String) }] });
  expect(first?.id).not.toBe(second?.id);
  // A group takes its id before its children do: if the root gets 4, its condition gets 5.
  expect(Number(first?.children?.[0]?.id)).toBe(Number(first?.id) + 1);
  expect(transformTreeData(null)).toBeUndefined();
});

test('a change copies nothing but the way to it', () => {
  const treeData = build(['AND', GROUP, ['NOT', 'd']]);
  const path = findPath(treeData, 'b') ?? [];
  const changed = updateNodeAtPath({ treeData, path, newNode: (node) => ({ ...node, value: 1 }) });
  expect(changed?.children?.[0]?.children?.[0]).toMatchObject({ value: 1 });
  // `toBe` compares identity: the sibling group off the path must be the very same object.
  expect(changed?.children?.[1]).toBe(treeData.children?.[1]);
  expect(changed?.children?.[0]?.children?.[1]).toBe(treeData.children?.[0]?.children?.[1]);

  const { tree } = validateTree(treeData, conditionMap);
  // The first run adds `hasError` to the nodes. The second finds the same results, so it must
  // return the same root object.
  expect(validateTree(tree, conditionMap).tree).toBe(tree);
});

const blank = { id: 'x' };
const inGroup = (...children: ExpressionTreeNode[]) => ({ id: 'root', type: 'AND', children });
// Without a type, a stored `value` doesn't count as filled in. With the default type, `hasError`
// doesn't count either, but `type_name` does. Two blank conditions are already more than an empty
// filter.
test.each([
  [undefined, true],
  [inGroup(), true],
  [inGroup({ ...blank, value: 5 }), true],
  [inGroup({ ...blank, type: 'RepColumn', hasError: true }), true],
  [inGroup({ ...blank, type: 'RepColumn', type_name: 'Column' }), false],
  [inGroup({ ...blank, type: 'AND', children: [] }), false],
  [inGroup(blank, blank), false],
])('%j filters nothing: %s', (tree, isEmpty) => {
  expect(isEmptyFilterTree(tree, 'RepColumn')).toBe(isEmpty);
});

const NEEDS_SECOND = '<b>OR</b> needs at least two conditions. Add one more.';
const NEEDS_ONE = '<b>NOT</b> needs exactly one condition or group.';
const NO_TYPE = 'Fill in the highlighted fields, or delete them.';
// Groups with a single child are accepted from the root down, until a NOT or a group with several
// children. So `b` alone in OR is an error beside `a`, but `a` alone in AND inside OR isn't. Two
// blank conditions give their message once.
test.each<[ExpressionTreeNode, string[]]>([
  [build(['AND', 'a']), []],
  [build(['NOT', 'a']), []],
  [build(['AND', ['NOT', 'a']]), []],
  [build(['OR', ['AND', 'a']]), []],
  [build(['AND', ['NOT']]), [NEEDS_ONE]],
  [build(['AND', ['AND', 'a', ['OR', 'b']]]), [NEEDS_SECOND]],
  [build(['AND', 'a', ['OR', 'b']]), [NEEDS_SECOND]],
  [build(['AND', 'a', ['NOT', 'b', 'c']]), [NEEDS_ONE]],
  [build(['AND', 'a', ['XOR', 'b', 'c']]), ['Unknown error']],
  [inGroup(blank, blank, build(['OR', 'b'])), [NO_TYPE, NEEDS_SECOND]],
  [inGroup({ id: 'a', type: 'NewerThanThisClient' }, build('b')), []],
])('%j has the errors %j', (tree, errors) => {
  expect(validateTree(tree, conditionMap).errors).toEqual(errors);
});

// In the second row AND and OR each hold one group, so the inner AND becomes the root. In the
// third, OR holds a lone condition and stays, because the root has to be a group.
test.each<[Short, Short]>([
  [
    ['AND', ['NOT', 'a']],
    ['NOT', 'a'],
  ],
  [
    ['AND', ['OR', ['AND', 'a', 'b']]],
    ['AND', 'a', 'b'],
  ],
  [
    ['AND', ['OR', 'a']],
    ['OR', 'a'],
  ],
  [
    ['AND', GROUP, 'a'],
    ['AND', GROUP, 'a'],
  ],
  [
    ['NOT', GROUP],
    ['NOT', GROUP],
  ],
  [
    ['AND', 'a'],
    ['AND', 'a'],
  ],
])('%j is applied as %j', (tree, applied) => {
  expect(read(dropLoneGroups(build(tree)))).toEqual(applied);
});

test('only the wrong nodes are marked', () => {
  const { tree } = validateTree(build(['AND', 'a', ['OR', 'b']]), conditionMap);
  expect(tree).toMatchObject({
    hasError: false,
    children: [{ hasError: false }, { hasError: true, children: [{ hasError: false }] }],
  });
});

test('errors of hosts are listed by their priority', () => {
  const refuse = (localizedErrorMessage: string, errorPriority: number) => ({
    validator: () => ({ isValid: false, localizedErrorMessage, errorPriority }),
  });
  const map = { Value: refuse('value', 4), Column: refuse('column', 2) };
  // The nodes stand in reverse order of priority, 4, 2 and 1 for the empty OR group, so the
  // expected list can only come from sorting.
  const tree = inGroup({ id: 'a', type: 'Value' }, { id: 'b', type: 'Column' }, build(['OR']));
  expect(validateTree(tree, map).errors).toEqual([NEEDS_SECOND, 'column', 'value']);
});

test('what is negated is one thing', () => {
  // NOT is the last of the default operators, so `at(-1)` picks it.
  const canNegate = (count: number) => !getAvailableOperators(count).at(-1)?.isDisabled;
  expect([0, 1, 2].map(canNegate)).toEqual([true, true, false]);
});
