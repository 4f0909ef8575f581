/*
 * Checks that a failed load offers a retry, and that the retry shows the component.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { onDemand } from './onDemand';

test('what couldn’t be loaded can be tried again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Only the first call is rejected. `onDemand` keeps nothing from it, so the retry calls `load`
  // again.
  const load = vi
    .fn(async () => () => <p>Chart</p>)
    .mockRejectedValueOnce(new Error('No connection'));
  const Part = onDemand(
    load,
    () => <p>Loading</p>,
    ({ onRetry }) => (
      <button type="button" onClick={onRetry}>
        Try again
      </button>
    ),
  );
  const screen = await render(<Part />);
  await screen.getByRole('button', { name: 'Try again' }).click();
  await expect.element(screen.getByText('Chart')).toBeVisible();
  expect(load).toHaveBeenCalledTimes(2);
});
