/*
 * Tests the chart's layout rules directly, with a table of cases, and its folding and depth limit
 * by rendering it. Both rendering tests create their own tree, since folding changes the records
 * in place and would carry over to the next test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { Device } from '../../core/shell/Device';
import { getHierarchyListLayout } from './getHierarchyListLayout';
import { HierarchyChart } from './HierarchyChart';
import type { HierarchyNode } from './HierarchyNode';

// Gives `Device.mobile` its own getter back, so that a phone case doesn't affect later tests.
afterEach(() => void vi.restoreAllMocks());

const Name = ({ data }: { data?: HierarchyNode }) => `Person ${data?.id}`;
const createTree = (): HierarchyNode => ({
  id: 1,
  children: [{ id: 2, children: [{ id: 3 }, { id: 4 }] }, { id: 5 }],
});
const leaves = (count: number) => Array.from({ length: count }, (_, index) => ({ id: index + 1 }));
/**
 * One node with a child is enough to keep the list from being a group of leaves, unless the depth
 * ends there.
 */
const parents = [{ id: 1, children: leaves(1) }, { id: 9 }];
const GROUP = 'c-hierarchy-chart__terminal-node';

// The list is at level 2 in each case. Seven leaves in rows of three need 3 columns, `most` can
// lower that to 2, and 0 leaves out the column style and class.
test.each([
  { children: leaves(7), classes: [GROUP, 'm-col-3'], columnCount: 3 },
  { children: leaves(7), most: 2, classes: [GROUP, 'm-col-2'], columnCount: 2 },
  { children: leaves(7), most: 0, classes: [GROUP] },
  { children: parents, classes: [] },
  { children: parents, depth: 2, classes: [GROUP, 'm-col-1'], columnCount: 1 },
  { children: parents, isMobile: true, classes: ['m-col-2'] },
  { children: leaves(1), isMobile: true, classes: [GROUP, 'm-col-1'], columnCount: 1 },
  { children: leaves(2), isMobile: true, isSingle: true, classes: [GROUP], columnCount: 1 },
])(
  'a list is laid out as $classes',
  ({ children, depth = 9, most, isMobile, isSingle, ...list }) => {
    vi.spyOn(Device, 'mobile', 'get').mockReturnValue(Boolean(isMobile));
    const columns = { maxColumnCount: most, isSingleColumnOnMobile: isSingle };
    const { style, classes } = getHierarchyListLayout(2, children, true, depth, columns);
    // `list` holds the expected classes and, if the case has one, the column count. An unexpected
    // column count therefore fails too.
    expect({ ...style, classes }).toEqual(list);
  },
);

test('a branch folds away and comes back, and the owner’s records keep its state', async () => {
  const tree = createTree();
  const screen = await render(<HierarchyChart data={tree} childNode={<Name />} />);
  const person = screen.getByText('Person 3');
  // The root and person 2 both have two children, so their buttons share this name. Index 1 is
  // person 2's.
  const toggle = screen.getByRole('button', { name: '2 directly below' }).nth(1);
  await toggle.click();
  expect(toggle.element().ariaExpanded).toBe('false');
  // Has to wait, because the children stay mounted while they slide out.
  await expect.element(person).not.toBeInTheDocument();
  // Folding replaces the record in the array with a copy, so it is read through `tree` again.
  expect(tree.children?.[0]?.isHasHiddenChildren).toBe(true);

  // The root's collapsed state is lost when the parent component passes a new tree.
  await screen.getByRole('button').first().click();
  await expect.element(screen.getByText('Person 2')).not.toBeInTheDocument();
  // The chart folded its own copy of the root, so `tree` has no mark there. The copy made here
  // shares the `children` array, in which person 2 is still folded.
  await screen.rerender(<HierarchyChart data={{ ...tree }} childNode={<Name />} />);
  await expect.element(screen.getByText('Person 2')).toBeVisible();
  await expect.element(person).not.toBeInTheDocument();
  await toggle.click();
  await expect.element(person).toBeVisible();
});

test('no more levels are drawn than asked for', async () => {
  const chart = { data: createTree(), childNode: <Name />, rootNode: <b>All</b> };
  const screen = await render(<HierarchyChart {...chart} depth={2} />);
  // The 2 is the count on the root's button. Person 2 has no button, as its children are beyond
  // the depth.
  expect(screen.container.textContent).toBe('All2Person 2Person 5');
  await screen.rerender(<HierarchyChart {...chart} depth={1} />);
  expect(screen.container.textContent).toBe('All2');
});
