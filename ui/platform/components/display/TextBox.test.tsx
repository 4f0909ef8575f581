/*
 * Drives one mounted `TextBox` through several texts and settings, to check that it measures again
 * on each change. The steps build on each other, since the expanded state survives each
 * `rerender`.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { TextBox } from './TextBox';

const lines = (count: number) =>
  Array.from({ length: count }, (_, i) => `Line ${i + 1}`).join('\n');

test('a text folds from four lines on, wherever it comes from', async () => {
  const screen = await render(<TextBox value={lines(3)} />);
  const box = screen.container.querySelector('.c-details-box');
  expect(screen.getByRole('button').elements()).toHaveLength(0);
  expect(box).not.toHaveClass('m-hidden-details');

  await screen.rerender(<TextBox value={lines(9)} />);
  expect(box).toHaveClass('m-hidden-details');
  // The folded height, kept for comparison with the expanded one.
  const height = box?.clientHeight ?? 0;
  await screen.getByRole('button', { name: 'Show more' }).click();
  await expect.element(screen.getByRole('button', { name: 'Show less' })).toBeVisible();
  expect(box?.clientHeight).toBeGreaterThan(2 * height);

  await screen.rerender(<TextBox value={lines(9)} isAllowCollapse={false} />);
  expect(screen.getByRole('button').elements()).toHaveLength(0);
  // The text is shown in full at 20 px a line, which makes 180 px. The folding limit of 80 px is
  // therefore reached at four lines.
  expect(box?.clientHeight).toBe(9 * 20);
  // Four lines are exactly 80 px, and the limit itself still counts as long. Collapsing is allowed
  // again here, as it is the default.
  await screen.rerender(<TextBox value={lines(4)} />);
  await vi.waitFor(() => expect(screen.getByRole('button').elements()).toHaveLength(1));
});
