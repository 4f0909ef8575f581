/*
 * Edits the explorer's charts with the keyboard alone, then reloads the page to see what was kept.
 * The chart's editor opens from the list of charts, so two levels of unsaved changes exist at
 * once: the title in the editor and the hidden chart in the list.
 */
import { waitForTable } from './explorerTable';
import { expect, test } from './journey';

test('charts of the explorer are edited and arranged by keyboard, and stay so', async ({
  page,
  request,
}) => {
  await page.goto(
    '/ta/acme.home?demo=1#reports/library/detailed_hours?exploreReportKey=DETAILED_HOURS&exploreSettingsId=-1',
  );
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  // Focuses the button and presses Enter instead of clicking, which shows that the button works
  // without a mouse.
  const press = async (name: string | RegExp) => {
    await button(name).last().focus();
    await page.keyboard.press('Enter');
  };
  const card = (name: string) => page.getByRole('heading', { name, exact: true });
  await waitForTable(page);
  await expect(card('Hours and cost by month')).toBeVisible();

  // Hides a chart in the list, and edits another chart before the list is saved.
  await press('Manage charts');
  await page.getByRole('checkbox', { name: 'Show “Overtime by department”' }).focus();
  await page.keyboard.press('Space');
  await press(/Hours and cost by month$/);
  await page.getByRole('tab', { name: 'Threshold' }).focus();
  await page.keyboard.press('Enter');
  await press('Add threshold');
  await press('Save');
  const value = page.getByRole('textbox', { name: 'Value' });
  // The new threshold has no value yet, so saving has to lead the focus to the empty field. The
  // typing below relies on that focus.
  await expect(value).toBeFocused();
  await page.keyboard.type('4500000');
  await page.getByRole('tab', { name: 'Settings' }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('textbox', { name: 'Title' }).fill('Hours of the months');

  const errors = [{ message: 'The service rests' }];
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/reports', status: 500, body: { errors }, times: 1 }],
  });
  await press('Save');
  await expect(page.getByText('The service rests')).toBeVisible();
  // The fault is used up, so this save returns to the list. The next one saves the list itself.
  await press('Save');
  const list = page.getByRole('dialog');
  await expect(list.getByRole('button', { name: /Hours of the months$/ })).toBeVisible();
  await press('Save');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(card('Hours of the months')).toBeVisible();
  await expect(card('Overtime by department')).toHaveCount(0);

  await page.reload();
  await waitForTable(page);
  await expect(card('Hours of the months')).toBeVisible();
  await expect(card('Overtime by department')).toHaveCount(0);
});
