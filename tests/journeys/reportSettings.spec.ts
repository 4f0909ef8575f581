import { expect, test } from './journey.js';

test('the settings of a report count once they apply, and its totals follow', async ({ page }) => {
  await page.goto('/gallery/?page=Report&bare=1');
  const settings = page.getByRole('button', { name: /^Additional settings/ });
  const hours = page.locator('.gallery__example').filter({ has: settings });
  const pageTotal = hours.getByText('Page total', { exact: true });
  await expect(settings).toHaveText('(7)');
  await expect(pageTotal).toHaveCount(1);

  await settings.click();
  const panel = page.getByRole('dialog', { name: 'Additional settings' });
  await panel.getByLabel('Show page totals').uncheck();
  await expect(panel.getByText('Page totals (0)')).toBeVisible();
  await expect(settings).toHaveText('(7)');
  await panel.getByRole('button', { name: 'Apply' }).click();
  await expect(settings).toHaveText('(6)');
  await expect(pageTotal).toHaveCount(0);
  await expect(hours.getByText('Report total', { exact: true })).toHaveCount(1);
});
