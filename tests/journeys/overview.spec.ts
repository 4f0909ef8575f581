/*
 * Changes charts on the report overview and checks that the changes outlive a reload. Each test
 * starts from reset data with the overview already open, saves a chart through its form, and
 * reloads, so that what is seen afterwards comes from storage and not from the page's memory.
 */
import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/ta/acme.home?demo=1#reports/overview');
});

test('charts that a person adds to the overview are kept, and filter it with a way back', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'Add a chart' }).click();
  const form = page.getByRole('dialog', { name: 'New chart' });
  await form.getByRole('combobox', { name: 'Categories' }).selectOption('Department');
  await form.getByRole('textbox', { name: 'Title' }).fill('Mine');
  await form.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: 'Mine' })).toBeVisible();
  await page.reload();
  const chart = page.locator('.c-chart-card').filter({ hasText: 'Mine' });
  const numbers = chart.getByRole('grid').getByRole('button');
  // The count before filtering is what clearing the filters has to restore: 7, then 1, then 7
  // again.
  await expect(numbers).toHaveCount(7);

  // Pressing a number filters the overview by its category, and the chart itself follows the
  // filter.
  await numbers.first().press('Enter');
  await expect(numbers).toHaveCount(1);
  await page.getByRole('button', { name: 'Filters' }).click();
  const filters = page.getByRole('dialog', { name: 'Filters' });
  await filters.getByRole('button', { name: 'Clear all' }).click();
  await filters.getByRole('button', { name: 'Apply' }).click();
  await expect(numbers).toHaveCount(7);
});

test('who renames the history of an employee goes on seeing the same one', async ({ page }) => {
  // Finds a chart by its title and checks whose history it shows. Called before and after the
  // renaming, it proves that profile and employee don't hang on the title.
  const openForm = async (title: string) => {
    const card = page.locator('.c-chart-card').filter({ hasText: title });
    await card.getByRole('button', { name: 'Edit chart' }).click();
    const form = page.getByRole('dialog', { name: 'Edit chart' });
    await expect(form.getByLabel('Profile')).toHaveValue('Team leads');
    await expect(form.getByLabel('Employees')).toHaveValue('Amélie Novak');
    return form;
  };
  const form = await openForm('Amélie Novak’s ratings');
  await form.getByRole('textbox', { name: 'Title' }).fill('Her way');
  await form.getByRole('button', { name: 'Save' }).click();
  // The form has to be gone before the reload, which could otherwise cut off the saving.
  await expect(form).toHaveCount(0);
  await page.reload();
  await openForm('Her way');
});
