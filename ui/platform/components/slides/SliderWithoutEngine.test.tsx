/*
 * Checks in a browser that a slider can still be moved by its buttons when loading its engine
 * fails.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Slider } from './Slider';

vi.mock('../../runtime/loaders/loadPart', () => ({
  loadPart: () => Promise.reject(new Error('Offline')),
}));

test('all slides can be reached though the engine doesn’t load', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await render(
    <Slider>
      <p>Monday</p>
      <p>Tuesday</p>
    </Slider>,
  );
  await page.getByRole('button', { name: 'Next' }).click();
  // A ratio of 1 requires the whole text in view, so a slide that has moved only halfway doesn't
  // pass yet.
  await expect.element(page.getByText('Tuesday')).toBeInViewport({ ratio: 1 });
  const viewport = document.querySelector('.c-slider__viewport');
  await vi.waitFor(() => expect(viewport && getComputedStyle(viewport).overflowX).toBe('auto'));
});
