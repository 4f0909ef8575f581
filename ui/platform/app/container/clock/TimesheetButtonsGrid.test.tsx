import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { NavigationModel } from '../../../core/navigation/NavigationModel';
import type { PunchButton } from '../../../core/user/PunchConfig';
import { TimesheetButtonsGrid } from './TimesheetButtonsGrid';

const BLOCK = 'c-timesheet-buttons-grid__';

async function mount(labels: string[]) {
  const handler = vi.fn();
  const [save, showPopup] = [vi.fn(), vi.fn()];
  const buttons = labels.map((label): PunchButton => ({ type: label, label, trackingId: 'punch' }));
  const { container } = await render(
    <TimesheetButtonsGrid
      buttonConfigMap={buttons.map((button) => ({ button, handler }))}
      defaultHandler={save}
      showPopup={showPopup}
    />,
  );
  const count = (name: string) => container.querySelectorAll(`.${BLOCK}${name}`).length;
  const counts = ['pill-buttons', 'button-row', 'one-button', 'two-button'].map(count);
  return { container, counts, handler, save, showPopup };
}

test.each([
  ['four', ['In', 'Out', 'Break', 'Transfer'], [4, 0, 0, 0]],
  ['a fifth', ['In', 'Out', 'Break', 'Transfer', 'Meal'], [4, 1, 0, 1]],
  ['two more', ['In', 'Out', 'Break', 'Transfer', 'Meal', 'Travelling'], [4, 1, 0, 2]],
  ['a long label', ['In', 'Out', 'Break', 'Transfer', 'Meal', 'Travelling!'], [4, 2, 2, 0]],
])('%s', async (_name, labels, counts) => {
  expect((await mount(labels)).counts).toEqual(counts);
});

test('a press hands the button and both handlers over; the menu decides about the link', async () => {
  const { handler, save, showPopup } = await mount(['In', 'Out', 'Break', 'Transfer', 'Meal']);
  const meal = page.getByRole('button', { name: 'Meal' });
  await expect.element(meal).toHaveAttribute('data-tracking-id', 'punch-Meal-0');
  await meal.click();
  const button = expect.objectContaining({ type: 'Meal' });
  expect(handler.mock.calls).toEqual([[button, save, showPopup]]);
  await expect.element(page.getByRole('link')).not.toBeInTheDocument();

  vi.spyOn(NavigationModel, 'getNavItems').mockReturnValueOnce([{} as never]);
  await mount(['In']);
  const link = page.getByRole('link', { name: 'View my timesheet' });
  await expect.element(link).toHaveAttribute('href', '#time/timesheet');
});
