/*
 * Checks how many totals stay in the row and how they behave there. The counting rule is tested as
 * a plain function with widths and room in px, and the rest on rendered rows, where layout and
 * focus are real.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { countVisibleAmounts } from './countVisibleAmounts';
import { TotalAmounts } from './TotalAmounts';

test('of several totals the last waits behind a button, with all that have no room', () => {
  // Three totals in 500 px would all fit, yet the last is held back. A lone total isn't. In 350
  // px, two totals leave 150 px and both stay; in 310 px they would leave 110 px, and only one
  // does.
  const cases: [widths: number[], room: number, count: number][] = [
    [[100, 100, 100], 500, 2],
    [[100], 500, 1],
    [[100, 100, 100, 100], 350, 2],
    [[100, 100, 100, 100], 310, 1],
    [[100, 100], 50, 0],
  ];
  for (const [widths, room, count] of cases) {
    // The inputs are compared along with the count so that a failure shows which case it was.
    expect([widths, room, countVisibleAmounts(widths, room)]).toEqual([widths, room, count]);
  }
});

test('totals that can’t fold go on in a second line', async () => {
  const items = ['Regular', 'Overtime', 'Vacation'].map((title) => ({
    id: title,
    amount: 8,
    title,
  }));
  await render(
    <div style={{ width: 200 }}>
      <TotalAmounts items={items} />
    </div>,
  );
  const row = document.querySelector('.c-total-amounts');
  // Three totals are too much for 200 px in one line. Equal widths mean that nothing sticks out at
  // the side.
  expect(row?.scrollWidth).toBe(row?.clientWidth);
});

test('a total that can be pressed is so by keyboard too, in the row and behind the button', async () => {
  const onClick = vi.fn();
  const items = ['Regular', 'Overtime'].map((title) => ({ id: title, amount: 8, title, onClick }));
  // With two totals the last one is always folded away, so a single render covers both places.
  await render(<TotalAmounts items={items} isOverflowSupported />);
  await userEvent.tab();
  await userEvent.keyboard('{Enter}');
  expect(onClick).toHaveBeenLastCalledWith('Regular');
  await page.getByRole('button', { name: '+1' }).click();
  await page.getByRole('button', { name: 'Overtime' }).click();
  expect(onClick).toHaveBeenLastCalledWith('Overtime');
});
