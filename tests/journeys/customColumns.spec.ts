/*
 * Breaks the formula of a custom column in the report gallery and repairs it through the column's
 * own menu. The edit helper opens that menu and hands back the expression field, so each visit
 * starts from the column head. The steps build on each other: the repair needs the broken formula
 * still in place.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey.js';

async function edit(page: Page, column: string) {
  await page.getByRole('button', { name: column }).and(page.locator('[aria-haspopup]')).click();
  await page.getByText('Edit custom column...').click();
  return page.getByRole('textbox', { name: 'Expression' });
}

test('a forgotten bracket is told above the report, and mended from its head', async ({ page }) => {
  await page.goto('/gallery/?page=CustomColumns&bare=1');
  const apply = page.getByRole('button', { name: 'Apply' });
  const menu = page.getByRole('button', { name: 'Report actions' });
  const reset = page.getByRole('menuitem', { name: 'Reset' });
  const rows = page.getByRole('table').locator('tbody tr');

  // Clicking "Apply" without having changed the column leaves nothing to reset in the report.
  await expect(await edit(page, 'Pension')).toBeVisible();
  await apply.click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await menu.click();
  await expect(reset).toBeDisabled();
  await page.keyboard.press('Escape');

  const wrong = 'Round(Gross * 0.1, 2';
  await (await edit(page, 'Pension')).fill(wrong);
  await apply.click();
  await expect(
    page.getByText('Custom column “Pension”: A closing bracket “)” is missing.'),
  ).toBeVisible();
  // An invalid formula leaves the table without rows; the repaired one brings back 50.
  await expect(rows).toHaveCount(0);

  const expression = await edit(page, 'Pension');
  await expect(expression).toHaveValue(wrong);
  // Moves the caret behind the last character, so the typed bracket completes the text to
  // “Round(Gross * 0.1, 2)”.
  await expression.press('End');
  await expression.pressSequentially(')');
  await apply.click();
  await expect(rows).toHaveCount(50);
  await menu.click();
  await expect(reset).toBeEnabled();
});
