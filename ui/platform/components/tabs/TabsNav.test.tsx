/*
 * Checks TabsNav in a real browser, since the tests depend on true focus and layout: one follows
 * the keyboard through the row, the other narrows the box until a button replaces the row.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TabsNav } from './TabsNav';

const toItems = (...labels: string[]) => labels.map((label) => ({ id: label, label }));
const items = toItems('People', 'Groups', 'Lists');

test('the focus moves through the tabs, and a press chooses one', async () => {
  const onNavigate = vi.fn();
  await render(<TabsNav items={items} selectedItemId="Lists" onNavigate={onNavigate} />);
  await userEvent.tab();
  await expect.element(page.getByRole('tab', { name: 'Lists' })).toHaveFocus();
  // Lists is the last tab, so the first press wraps round to People and the second reaches Groups.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}');
  await expect.element(page.getByRole('tab', { name: 'Groups' })).toHaveFocus();
  expect(onNavigate).not.toHaveBeenCalled();
  // Enter follows the focused link, Groups. Home goes to People, where the space that ends the
  // text is a press of Space.
  await userEvent.keyboard('{Enter}{Home} ');
  await page.getByRole('tab', { name: 'Lists' }).click();
  expect(onNavigate.mock.calls.flat()).toEqual(['Groups', 'People', 'Lists']);
});

test('tabs that just fit stay; a pixel less, and one button has them all', async () => {
  const onNavigate = vi.fn();
  const mount = (width?: number, shown = items) => (
    <div style={{ width }}>
      <TabsNav items={shown} selectedItemId="Groups" onNavigate={onNavigate} />
    </div>
  );
  const screen = await render(mount());
  const { width } = page.getByRole('tablist').element().getBoundingClientRect();
  await screen.rerender(mount(width));
  await expect.element(page.getByRole('tablist')).toBeVisible();
  // If the tabs take 200.4 px, TabsNav compares the box with 200: a box of 200.4 keeps the row,
  // one of 199.4 doesn't.
  await screen.rerender(mount(width - 1));
  await expect.element(page.getByRole('tablist')).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Groups' }).click();
  await page.getByRole('menuitemradio', { name: 'Lists' }).click();
  expect(onNavigate).toHaveBeenCalledWith('Lists');
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument();

  // Two tabs fit where three didn't, so new items must be measured even while the button stands in
  // for the row.
  await screen.rerender(mount(width - 1, toItems('People', 'Groups')));
  await expect.element(page.getByRole('tablist')).toBeVisible();
});
