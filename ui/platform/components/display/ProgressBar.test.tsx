/*
 * Checks the three things ProgressBar derives from its progress: the width of the fill, the
 * visible amount and the text for screen readers. The last one is set in an effect after
 * rendering, so it is polled.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';

const read = (container: Element) => ({
  width: container.querySelector<HTMLElement>('.progress-value')?.style.width,
  amount: container.querySelector('.amount')?.textContent,
  said: container.querySelector('[aria-live]')?.textContent,
});

// No progress counts as 0, which equals the initial previous value, so nothing is announced. Steps
// 2 of 4 give 50%, while a total of 0 gives an empty bar and no text.
test.each<[ProgressBarProps['progress'], ReturnType<typeof read>]>([
  [undefined, { width: '0%', amount: '0%', said: '' }],
  [50, { width: '50%', amount: '50%', said: 'Now at 50%' }],
  [
    { step: 2, totalSteps: 4 },
    { width: '50%', amount: '2/4', said: '2 of 4 steps done' },
  ],
  [
    { step: 2, totalSteps: 0 },
    { width: '0%', amount: '0/0', said: '' },
  ],
])('%j', async (progress, expected) => {
  const { container } = await render(<ProgressBar progress={progress} />);
  await expect.poll(() => read(container)).toEqual(expected);
});

test('every change is told, and only changes are', async () => {
  const screen = await render(<ProgressBar progress={40} />);
  const expectToHear = async (text: string, props: ProgressBarProps) => {
    await screen.rerender(<ProgressBar {...props} />);
    await expect.poll(() => read(screen.container).said).toBe(text);
  };
  await expectToHear('Now at 45%', { progress: 45 });
  await expectToHear('Back at 30%', { progress: 30 });
  // A new label alone is no change of progress, so the earlier text stays until the step to 31.
  await expectToHear('Back at 30%', { progress: 30, ariaLabel: 'Calculating' });
  await expectToHear('Calculating', { progress: 31, ariaLabel: 'Calculating' });
});

test('only a hexadecimal colour reaches the fill', async () => {
  const mount = (colorCode: string) => (
    <ProgressBar progress={10} modifications={{ bar: { colorCode } }} />
  );
  const screen = await render(mount('#102030'));
  const fill = screen.container.querySelector<HTMLElement>('.progress-value');
  expect(fill?.style.background).toBe('rgb(16, 32, 48)');
  // A colour name isn't accepted, so the inline background is removed and the style sheet decides.
  await screen.rerender(mount('red'));
  expect(fill?.style.background).toBe('');
});
