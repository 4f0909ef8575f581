/*
 * Exports a report view as HTML with a renamed column, and reads the result in the window that
 * opens for it. The settings are a second dialog above the export popup, which goes on afterwards
 * with the new label.
 */
import { expect, test } from './journey';

test('a view becomes a file as it is set, from a window of its own', async ({ page, context }) => {
  await page.goto('/ta/acme-test.home?demo=1#reports/library/people');
  await page.getByRole('button', { name: 'Report actions' }).click();
  await page.getByRole('menuitem', { name: 'Export...' }).click();
  const popup = page.getByRole('dialog', { name: 'Export', exact: true });
  await popup.getByRole('button', { name: 'Export settings' }).click();
  const settings = page.getByRole('dialog', { name: 'Export settings' });
  await settings.getByRole('tab', { name: 'Columns to export' }).click();
  await settings.getByRole('textbox', { name: 'Custom label, Job' }).fill('Trade');
  await settings.getByRole('button', { name: 'Apply' }).click();
  // Changing the export settings leaves the export popup open.
  await popup.getByLabel('File format').selectOption('HTML');
  // Starts listening before the click, since the window could open before a later listener is
  // there.
  const opened = context.waitForEvent('page');
  await popup.getByRole('button', { name: 'Export', exact: true }).click();
  const file = await opened;
  await expect(file.getByRole('heading', { name: 'People' })).toBeVisible();
  await expect(file.getByRole('columnheader', { name: 'Trade' })).toBeVisible();
  // The cell's name contains the brackets only if the file writes them as text.
  await expect(file.getByRole('cell', { name: 'Ada <img src=x onerror=alert(1)>' })).toBeVisible();
});
