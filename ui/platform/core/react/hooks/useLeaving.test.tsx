/*
 * Steps a value from `Time` to `Pay` to undefined by clicks, and checks on both sides of the 40 ms
 * limit which previous value `useLeaving` still returns.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { useLeaving } from './useLeaving';

const onLeft = vi.fn();
afterEach(() => void vi.useRealTimers());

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
  // Fakes just the functions that time the exit; other clocks, such as `requestAnimationFrame`,
  // stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const screen = await render(<Levels />);
  const output = screen.getByRole('status');
  await expect.element(output).toHaveTextContent('Time after undefined');
  for (const [during, after] of [
    ['Pay after Time', 'Pay after undefined'],
    ['undefined after Pay', 'undefined after undefined'],
  ] as const) {
    await screen.getByRole('button').click();
    // Needs a browser without reduced motion, where the duration would be 0 and the exit already
    // over here.
    vi.advanceTimersByTime(39);
    await expect.element(output).toHaveTextContent(during);
    vi.advanceTimersByTime(1);
    await expect.element(output).toHaveTextContent(after);
  }
  // The initial undefined isn't reported, since nothing had left.
  expect(onLeft.mock.calls).toEqual([['Time'], ['Pay']]);
});
