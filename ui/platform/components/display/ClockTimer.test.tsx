/*
 * Checks the clock with a faked interval and a mocked current time, which move separately.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ClockTimer } from './ClockTimer';

test('a clock goes on every minute until it is gone', async () => {
  // Must precede rendering, as the clock starts its interval when it mounts.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const now = vi.spyOn(Temporal.Now, 'zonedDateTimeISO');
  const setTime = (time: string) =>
    now.mockReturnValue(Temporal.ZonedDateTime.from(`2027-03-05T${time}[America/New_York]`));
  try {
    setTime('21:05');
    const { container, rerender, unmount } = await render(<ClockTimer />);
    // 21:05 is 09:05 on a 12-hour clock, and New York is still on standard time in early March.
    expect(container).toHaveTextContent('09:05 (EST)');
    setTime('21:06');
    vi.advanceTimersByTime(60_000);
    await vi.waitFor(() => expect(container).toHaveTextContent('09:06 (EST)'));
    await rerender(<ClockTimer format="HH:mm" />);
    // A new format applies at once to the stored time, without waiting for a tick.
    expect(container).toHaveTextContent('21:06 (EST)');
    await unmount();
    // The interval must end with the component.
    expect(vi.getTimerCount()).toBe(0);
  } finally {
    vi.useRealTimers();
    now.mockRestore();
  }
});
