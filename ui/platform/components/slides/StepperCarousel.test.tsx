/*
 * Checks the stepper in a browser, where widths and scrolling are real: when its arrows appear,
 * how far they scroll, and which steps report a click.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { StepperCarousel } from './StepperCarousel';

const STEPS = ['Data', 'Bank', 'Papers', 'Tools', 'Training'].map((name) => ({ id: name, name }));
const mount = (steps = STEPS) => (
  <div style={{ width: 300 }}>
    <StepperCarousel steps={steps} />
  </div>
);

/** Clicks without waiting, so that the second click comes before the first move has ended. */
const press = (name: string) =>
  (page.getByRole('button', { name }).element() as HTMLElement).click();

test('arrows come with steps that have no room, and each press counts', async () => {
  const screen = await render(mount(STEPS.slice(0, 2)));
  const right = page.getByRole('button', { name: 'Scroll right' });
  // The arrows are rendered even when the steps fit, so an empty result means that they are hidden
  // from the query by role.
  expect(right.elements()).toEqual([]);
  await screen.rerender(mount());
  await expect.element(right).toBeEnabled();
  const list = page.getByRole('list').element();
  press('Scroll right');
  press('Scroll right');
  // Two presses of 0.2 each add up to 0.4 of the row's width. The second starts from the target of
  // the first, not from the position reached so far.
  await vi.waitFor(() => expect(list.scrollLeft).toBeCloseTo(list.scrollWidth * 0.4, 0));
  press('Scroll right');
  press('Scroll right');
  await expect.element(right).toBeDisabled();
  await expect.element(page.getByRole('button', { name: 'Scroll left' })).toBeEnabled();
});

test('a step can be chosen unless it says no', async () => {
  const onStepClick = vi.fn();
  const steps = [
    { id: 1, name: 'Data' },
    { id: 2, name: 'Bank', isSelectable: false },
    { id: 3, name: 'Papers', isDisabled: true },
  ];
  await render(<StepperCarousel steps={steps} onStepClick={onStepClick} />);
  for (const { name } of steps) press(name);
  // "Bank" is stopped by `isSelectable` and "Papers" by `isDisabled`, which leaves the click on
  // "Data".
  expect(onStepClick).toHaveBeenCalledOnce();
});
