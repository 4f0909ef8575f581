/*
 * Runs the picker in a real browser and checks which rows it shows and what it reports to
 * `onChange`. The helpers find rows and buttons by their accessible names, and `readChange`
 * reduces the last report to two lists of ids. The tests cover moving with an active search, the
 * question before a permanent removal, and the popup on narrow screens.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../popups/fakePage';
import {
  AvailableCurrentMultiSelectComponent,
  type AvailableCurrentMultiSelectComponentProps,
} from './AvailableCurrentMultiSelectComponent';
import type { AvailableCurrentItem } from './availableItems';

setUpPopupPage();
/**
 * Only the names A and X are inactive. A starts as available and so never appears; X starts as
 * current and does.
 */
const toItem = (name: string): AvailableCurrentItem => ({
  id: name,
  name,
  inactive: 'AX'.includes(name),
});
const onChange = vi.fn();
beforeEach(() => onChange.mockClear());

const mount = (props?: AvailableCurrentMultiSelectComponentProps) =>
  render(
    <AvailableCurrentMultiSelectComponent
      availableItems={['d', 'B', 'A', 'C'].map(toItem)}
      currentItems={['Z', 'X'].map(toItem)}
      onChange={onChange}
      {...props}
    />,
  );
/**
 * One list of row texts for each table on the page, the available items first.
 */
const readTables = () =>
  page
    .getByRole('table')
    .elements()
    .map((table) => [...table.querySelectorAll('tbody tr')].map((row) => row.textContent));
const tick = (name: string) =>
  userEvent.click(page.getByRole('row', { name, exact: true }).getByRole('checkbox'));
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Gives `undefined` if `onChange` hasn't been called since the last `mockClear`.
 */
const readChange = () =>
  onChange.mock.lastCall?.map((items: AvailableCurrentItem[]) => items.map(({ id }) => id));

test('what is ticked and in sight moves to the other list, both by name', async () => {
  await mount();
  expect(readTables()).toEqual([
    ['B', 'C', 'd'],
    ['X', 'Z'],
  ]);
  await expect.element(button('Add')).toBeDisabled();
  await tick('B');
  // Finds 'd' regardless of case and hides B, which stays ticked. No current item matches, yet one
  // row without an item is expected in that table.
  await userEvent.fill(page.getByRole('searchbox'), 'D');
  await expect.poll(readTables).toEqual([['d'], [expect.anything()]]);
  // B is ticked but out of sight, so there is nothing to add.
  await expect.element(button('Add')).toBeDisabled();
  await tick('d');
  await userEvent.click(button('Add'));
  expect(readChange()).toEqual([
    ['B', 'C'],
    ['d', 'X', 'Z'],
  ]);
  await expect.element(page.getByRole('searchbox')).toHaveValue('');
  // Removes the items that were just added, since they are still selected.
  await userEvent.click(button('Remove'));
  expect(readChange()).toEqual([
    ['B', 'C', 'd'],
    ['X', 'Z'],
  ]);
});

test('what doesn’t come back is only removed after a question', async () => {
  await mount();
  await tick('X');
  await tick('Z');
  await userEvent.click(button('Remove'));
  // Z is ticked too, but can be added again and is therefore not named.
  await expect.element(page.getByText('after you remove them: X')).toBeVisible();
  await userEvent.click(button('No'));
  expect(onChange).not.toHaveBeenCalled();
  // Waits until the question is gone before Remove is pressed again. The ticks have survived the
  // refusal.
  await expect.element(button('No')).not.toBeInTheDocument();
  await userEvent.click(button('Remove'));
  await userEvent.click(button('Yes'));
  expect(readChange()).toEqual([['B', 'C', 'd', 'Z'], []]);
});

test('on phones the available items are added in a popup', async () => {
  await page.viewport(360, 740);
  const screen = await mount();
  // At this width Add opens the popup instead of moving items.
  await userEvent.click(button('Add'));
  const dialog = page.getByRole('dialog', { name: 'Add available items' });
  await tick('C');
  await userEvent.click(dialog.getByRole('button', { name: 'Add' }));
  expect(readChange()).toEqual([
    ['B', 'd'],
    ['C', 'X', 'Z'],
  ]);
  await expect.element(dialog).not.toBeInTheDocument();
  await userEvent.click(button('Remove'));
  expect(readChange()).toEqual([
    ['B', 'C', 'd'],
    ['X', 'Z'],
  ]);
  // Without this, the queries below would also find the first picker.
  await screen.unmount();

  await mount({ isViewMode: true });
  await userEvent.click(button('View remaining items'));
  // `dialog` looks for the title used for editing; in view mode the title is 'View remaining
  // items'.
  await expect.element(dialog).not.toBeInTheDocument();
  expect(page.getByRole('checkbox').elements()).toEqual([]);
  await userEvent.click(page.getByRole('dialog').getByRole('button', { name: 'Close' }).last());
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await page.viewport(1280, 800);
});
