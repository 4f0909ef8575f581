/*
 * Checks the functions for page nodes directly, and then both lookups in a browser. The tests
 * share one tree, in which ids equal labels, so a name on the screen can be compared with an id
 * given to `onChange`. The lookups keep to one rule throughout: a choice made in the popup reaches
 * `onChange` on Save, in a single call.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../popups/fakePage';
import { buildPages } from './examplePages.example';
import { addWholeBranches, findOptions, toggleNode, walk } from './pageNodes';
import { TreeMultiSelectLookup } from './TreeMultiSelectLookup';
import { TreeSingleSelectLookup } from './TreeSingleSelectLookup';

setUpPopupPage();
/**
 * A 1 gives a page with the plain name, such as "Clock". The 2000 gives "Report 1" to "Report
 * 2000", all in "Archive".
 */
const TREE = buildPages({
  Time: { Clock: 1, 'Time off': { Requests: 1, Balances: 1 } },
  Pay: { Payslips: 1, Archive: { Report: 2000 } },
});
/**
 * An unknown id falls back to the first node, "Time", so a misspelt id in a test doesn't fail by
 * itself.
 */
const find = (id: string) => [...walk(TREE)].find((node) => node.id === id) ?? TREE[0];

// Each row holds the chosen ids, the pressed node and the expected ids. In the second row
// "Balances" completes "Time off", which together with "Clock" completes "Time". In the fourth,
// taking away "Requests" also takes away both nodes above it. In the last, "Time off" is chosen
// already, so it is skipped and the pages below it aren't added.
test.each([
  [['Requests'], 'Balances', ['Requests', 'Balances', 'Time off']],
  [['Requests', 'Clock'], 'Balances', ['Requests', 'Clock', 'Balances', 'Time off', 'Time']],
  [[], 'Time', ['Time', 'Clock', 'Time off', 'Requests', 'Balances']],
  [['Time', 'Clock', 'Time off', 'Requests', 'Balances'], 'Requests', ['Clock', 'Balances']],
  [['Time off'], 'Time', ['Time off', 'Time', 'Clock']],
])('with %j chosen, a press on %s leaves %j', (chosen, id, left) => {
  const node = find(id);
  // A set keeps the order in which ids were added, which doesn't matter here, so both sides are
  // sorted.
  expect(node && [...toggleNode(node, new Set(chosen))].toSorted()).toEqual(left.toSorted());
});

test('branches count as chosen whose children all are', () => {
  // Both children of "Time off" are in the set, so it is added. "Time" is not, as "Clock" is
  // missing.
  expect([...addWholeBranches(TREE, new Set(['Requests', 'Balances']))]).toContain('Time off');
  // The walk stops once it has "Clock" and "Requests", and doesn't reach the 2,000 reports.
  expect(findOptions(TREE, ({ isItem }) => Boolean(isItem), 2)).toHaveLength(2);
});

test('by keyboard alone a branch of 2,000 is opened, and one of it chosen', async () => {
  const onChange = vi.fn();
  await render(
    <TreeMultiSelectLookup label="Pages" tree={TREE} value={['Payslips']} onChange={onChange} />,
  );
  await expect.element(page.getByRole('combobox')).toHaveValue('Payslips');
  await userEvent.click(page.getByRole('button', { name: 'Browse Pages' }));
  const row = (name: string) => page.getByRole('row', { name, exact: true });
  await expect.element(row('Payslips')).toHaveAttribute('aria-selected', 'true');
  (row('Payslips').element() as HTMLElement).focus();
  // From "Payslips" the keys go down to "Archive", open it, jump to its last page and choose that
  // with the space at the end.
  await userEvent.keyboard('{ArrowDown}{ArrowRight}{End} ');
  await expect.element(row('Report 2000')).toHaveAttribute('aria-selected', 'true');
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  // The outer list holds the calls, the next one the arguments of a call, and the innermost the
  // ids.
  expect(onChange.mock.calls).toEqual([[['Payslips', 'Report 2000']]]);
});

test('only sections with something chosen can be looked at', async () => {
  const onChange = vi.fn();
  await render(<TreeMultiSelectLookup label="Pages" tree={TREE} onChange={onChange} />);
  await userEvent.click(page.getByRole('button', { name: 'Browse Pages' }));
  // The field is a combobox as well, so this one is looked up within the dialog.
  const view = page.getByRole('dialog').getByRole('combobox');
  await userEvent.selectOptions(view, 'Show selected');
  await expect.element(page.getByText('No pages are selected.')).toBeInTheDocument();
  await userEvent.selectOptions(view, 'Show all');
  await userEvent.click(page.getByRole('checkbox', { name: 'Select all' }).first());
  await userEvent.selectOptions(view, 'Show selected');
  await expect.element(page.getByRole('treegrid')).toHaveLength(1);
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  // "Time" and "Time off" are whole now, but the value lists the pages in them and not the
  // branches.
  expect(onChange.mock.calls).toEqual([[['Clock', 'Requests', 'Balances']]]);
});

test('a group without pages can’t be chosen', async () => {
  // "Empty" has no children but isn't marked with `isItem` either, so it gets no radio button.
  const pages = [{ id: 'a', label: 'Time', children: [{ id: 'b', label: 'Empty' }] }];
  await render(<TreeSingleSelectLookup label="Page" pages={pages} />);
  await userEvent.click(page.getByRole('button', { name: 'Browse Page' }));
  await expect.element(page.getByText('Empty')).toBeVisible();
  // `elements()` doesn't wait, so the check above must first have seen the tree on the screen.
  expect(page.getByRole('radio').elements()).toEqual([]);
});

test('one page: by typing, or in its group, which can’t be chosen itself', async () => {
  const onChange = vi.fn();
  const screen = await render(
    <TreeSingleSelectLookup label="Page" pages={TREE} debounce={1} onChange={onChange} />,
  );
  await userEvent.fill(page.getByRole('combobox'), 'report 1');
  // Without `exact`, "Report 10" would also match "Report 100" and others.
  await userEvent.click(page.getByRole('option', { name: 'Report 10', exact: true }));
  // The field shows what its owner passes, so the new value comes with a new rendering.
  await screen.rerender(
    <TreeSingleSelectLookup label="Page" pages={TREE} value="Clock" onChange={onChange} />,
  );
  await expect.element(page.getByRole('combobox')).toHaveValue('Clock');
  await userEvent.click(page.getByRole('button', { name: 'Browse Page' }));
  await expect.element(page.getByRole('radio', { checked: true })).toBeInTheDocument();
  await expect.element(page.getByRole('radio', { name: 'Time off' })).not.toBeInTheDocument();
  await userEvent.click(page.getByText('Time off', { exact: true }));
  await userEvent.click(page.getByText('Balances'));
  await userEvent.click(page.getByRole('button', { name: 'Save' }));
  // The first call comes from the list of suggestions, the second from Save. Pressing the radio
  // button made no call.
  expect(onChange.mock.calls).toEqual([['Report 10'], ['Balances']]);
});
