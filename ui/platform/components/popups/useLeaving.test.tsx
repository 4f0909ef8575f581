/*
 * Steps a value from `Time` to `Pay` to undefined, and checks that `useLeaving` returns the
 * previous value for a while after each step, then undefined. Both values must also reach
 * `onLeft`, in the order in which they left.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { useLeaving } from './useLeaving';

const onLeft = vi.fn();

function Levels() {
  const [level, setLevel] = useState<string | undefined>('Time');
  const leaving = useLeaving(level, 40, onLeft);
  return (
    <>
      <button type="button" onClick={() => setLevel(level === 'Time' ? 'Pay' : undefined)}>
        next
      </button>
      <output>{`${level} after ${leaving}`}</output>
    </>
  );
}

test('what is replaced or removed stays for its time, and is reported when it has gone', async () => {
  const screen = await render(<Levels />);
  await expect.element(screen.getByRole('status')).toHaveTextContent('Time after undefined');
  await screen.getByRole('button').click();
  // Reads the text at once, without the retries of `expect.element`, because the leaving value is
  // shown only for a short time.
  expect(screen.container.textContent).toContain('Pay after Time');
  await expect.element(screen.getByRole('status')).toHaveTextContent('Pay after undefined');
  await screen.getByRole('button').click();
  expect(screen.container.textContent).toContain('undefined after Pay');
  await expect.element(screen.getByRole('status')).toHaveTextContent('undefined after undefined');
  expect(onLeft.mock.calls).toEqual([['Time'], ['Pay']]);
});
