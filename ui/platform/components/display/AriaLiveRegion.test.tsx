/*
 * Checks which messages the live region announces, with faked timeouts so that the pause of 100 ms
 * passes on command.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { AriaLiveRegion } from './AriaLiveRegion';

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

test('each text is read once, and quick changes as one', async () => {
  const screen = await render(<AriaLiveRegion messages={['8 characters: met']} />);
  const show = (...messages: string[]) => screen.rerender(<AriaLiveRegion messages={messages} />);
  // Lets the pause end, then waits until React has rendered the new text.
  const expectToHear = async (text: string) => {
    await vi.advanceTimersByTimeAsync(100);
    await vi.waitFor(() => expect(screen.container.textContent).toBe(text));
  };

  await expectToHear('8 characters: met');
  await show('8 characters: met', 'A digit: missing');
  // This replaces the previous list before its pause ends, so 'A digit: missing' is never
  // announced.
  await show('8 characters: met', 'A digit: met', 'A capital: met');
  await expectToHear('A digit: met; A capital: met');
  await show('8 characters: met', 'A capital: met');
  // Nothing is new in a list that only got shorter, so the region becomes empty.
  await expectToHear('');
  await show('It still needs:', 'A sign', 'A space');
  // The colon takes the place of the first semicolon.
  await expectToHear('It still needs: A sign; A space');
});
