/*
 * Switches page totals off in a gallery report's settings dialog and checks that the page total
 * vanishes after Apply while the report total stays. The count in the menu has to drop from 7 to
 * 6.
 */
import { expect, test } from './journey.js';

test('the settings of a report count once they apply, and its totals follow', async ({ page }) => {
  await page.goto('/gallery/?page=Report&bare=1');
  const hours = page.locator('.gallery__example').filter({ hasText: 'Detailed hours' });
  const menu = hours.getByRole('button', { name: 'Report actions' });
  const settings = page.getByRole('menuitem', { name: /^Additional settings/ });
  const pageTotal = hours.getByText('Page total', { exact: true });
  await expect(pageTotal).toHaveCount(1);
  await menu.click();
  await expect(settings).toContainText('(7)');

  await settings.click();
  const panel = page.getByRole('dialog', { name: 'Additional settings' });
  await panel.getByLabel('Show page totals').uncheck();
  // The dialog's own count already reads 0 here, before Apply; the table is checked only
  // afterwards.
  await expect(panel.getByText('Page totals (0)')).toBeVisible();
  await panel.getByRole('button', { name: 'Apply' }).click();
  await expect(pageTotal).toHaveCount(0);
  await menu.click();
  await expect(settings).toContainText('(6)');
  await expect(hours.getByText('Report total', { exact: true })).toHaveCount(1);
});
