/*
 * Checks how cost centers are chosen: for a day's hours, in saved lists, by keyboard and in the
 * phone app. The tests for hours share `openForgottenDay`, whose fields and actions work on the
 * same open dialog, and check that entries made before browsing are still there afterwards. The
 * phone tests set up a simulated app before the page loads, and one of them adds files to an
 * assignment.
 */
import { devices, type Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  // The tests save hours and lists on the server, so each starts from fresh data: the day without
  // an end must be there again.
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/** Opens the day without a clock-out, and returns its fields for the end and the cost center. */
async function openForgottenDay(page: Page) {
  await page.getByRole('button', { name: 'Add end' }).click();
  const day = page.getByRole('dialog', { name: /Wednesday/ });
  const end = day.getByLabel('End');
  const costCenter = day.getByLabel('Cost center');
  return {
    end,
    costCenter,
    // Browsing is an option of the select field itself, so choosing it opens the dialog instead of
    // setting a cost center.
    browse: () => costCenter.selectOption('Browse…'),
    async save() {
      await day.getByRole('button', { name: 'Save' }).click();
      // The dialog closes once the day is saved, so a reload after this finds the new hours.
      await expect(day).toHaveCount(0);
    },
  };
}

test('hours that were typed are there after the tree was browsed', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#time/timesheet');
  const { end, costCenter, browse, save } = await openForgottenDay(page);
  // Selects what the field holds, so that the typed time replaces it.
  await end.press('ControlOrMeta+a');
  await end.pressSequentially('5:30p');
  // Waits until the field has its cost centers, before it is used to browse.
  await expect(costCenter.getByRole('option').nth(2)).toHaveText('P-0006 Reactor inspection');
  await browse();
  await page.getByRole('tab', { name: 'Tree' }).click();
  // Opens the branch that contains the wanted project. The name may occur more than once, so the
  // first is taken.
  await page.getByRole('button', { name: 'P-2002 Turbine assembly' }).first().click();
  await page.getByRole('radio', { name: 'P-2003 Rail retrofit' }).click();
  await expect(costCenter.locator('option:checked')).toHaveText('P-2003 Rail retrofit');
  // The short entry “5:30p” was completed by the field; the hour may be shown as 5 or 05.
  await expect(end).toHaveValue(/^0?5:30/);
  await save();
  await page.reload();
  const row = page.getByRole('row').filter({ hasText: 'P-2003 Rail retrofit' });
  await expect(row).toContainText('5:30 pm');
});

test('a saved list is made, filled from the tree, renamed and deleted', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#settings/costCenters?tree=project');
  const field = page.getByRole('combobox', { name: 'Saved list' });
  const browse = page.getByRole('button', { name: 'Browse Saved list' });
  // The name must match exactly, as “Save” would also find “Save and close”. Where several buttons
  // have the name, the last one is pressed.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await browse.click();
  await press('Create new');
  await page.getByRole('textbox', { name: 'Name' }).fill('Tunnels');
  await press('Save');
  await page.getByText('Select in the tree').click();
  await page.getByRole('button', { name: 'P-0001 Harbor retrofit' }).first().click();
  await page.getByRole('checkbox', { name: 'P-0005 Tunnel relocation' }).click();
  await page.getByRole('checkbox', { name: 'P-0013 Tunnel inspection' }).click();
  await press('Add to list');
  // The new name has characters with a meaning in HTML, and must appear everywhere as it was
  // typed.
  await page.getByRole('textbox', { name: 'Name' }).fill('Tunnels & <more>');
  await press('Save and close');
  await page.getByRole('radio', { name: 'Tunnels & <more>' }).click();

  const listed = page.getByRole('main').getByRole('listitem').filter({ hasText: /^P-/ });
  const names = ['P-0005 Tunnel relocation', 'P-0013 Tunnel inspection'];
  // Given an array, this checks the number and the order too: exactly these two, in this order.
  await expect(listed).toHaveText(names);
  await page.reload();
  // The chosen list is still selected after a reload, not only stored.
  await expect(field).toHaveValue('Tunnels & <more>');
  await expect(listed).toHaveText(names);

  await browse.click();
  const row = page.getByRole('row').filter({ hasText: 'Tunnels & <more>' });
  await row.getByRole('button', { name: /Actions/ }).click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(row).toHaveCount(0);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click();
  // Deleting the list that is in use also clears the field, and the page shows 25 entries again
  // instead of the list's two.
  await expect(field).toHaveValue('');
  await expect(listed).toHaveCount(25);
});

test('keys alone open a branch of two thousand, and tick one deep inside', async ({ page }) => {
  await page.goto('/gallery/?page=CostCenters&bare=1');
  const field = page.getByLabel('Project').nth(1);
  const press = async (key: string, times = 1) => {
    // Waits for each key before the next, so that they arrive in order.
    for (let time = 0; time < times; time++) await page.keyboard.press(key);
  };
  await field.focus();
  // In a select field, a letter goes to the option that starts with it: here “Browse…”, which
  // opens the dialog.
  await press('b');
  // Waits for this dialog, since another one may be visible while its code loads.
  await expect(page.getByRole('dialog', { name: 'Choose cost centers' })).toBeFocused();
  await press('Tab', 2);
  await press('ArrowRight');
  await expect(page.getByRole('row').first()).toBeVisible();
  await press('Tab');
  await press('ArrowRight');
  // The branch must be open before End is pressed, or End would stop at a row outside it.
  await expect(page.getByRole('row', { name: 'P-0002 Turbine lift' })).toBeVisible();
  await press('End');
  // Presses the key only 60 times, since hundreds of requests to the browser would take too long.
  await press('ArrowUp', 60);
  await press('ArrowRight');
  await press('Space');
  await expect(page.getByRole('checkbox', { name: 'P-1944 Silo relocation' })).toBeChecked();
  await press('Tab', 2);
  // Checks where the focus is first, since Enter acts on whatever has it.
  await expect(page.getByRole('button', { name: 'Apply' })).toBeFocused();
  await press('Enter');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(field.locator('option:checked')).toHaveText('P-1944 Silo relocation');
});

test.describe('in the phone app', () => {
  // Leaves out `defaultBrowserType`, because Playwright doesn't allow it to be set within a group:
  // it would need a new worker.
  const { defaultBrowserType, ...phone } = devices['Pixel 7'];
  test.use(phone);
  // Runs after the file's own `beforeEach`, so the page loads the data that was just reset.
  test.beforeEach(async ({ page, baseURL }) => {
    // Runs before the page's own scripts at each load, so that they find the phone's settings from
    // the start.
    await page.addInitScript(() => {
      window.name = 'phone';
      sessionStorage.setItem('sandbox:shell', JSON.stringify({ platform: 'android' }));
    });
    // The referrer makes the page look as if it was opened from the app's address.
    await page.goto('/ta/acme.home?demo=1#time/timesheet', { referer: `${baseURL}/app/` });
  });

  test('a cost center is found by its name', async ({ page }) => {
    const { end, costCenter, browse, save } = await openForgottenDay(page);
    // The phone's field takes the time as 17:30, where the field on the desktop was given “5:30p”.
    await end.fill('17:30');
    await browse();
    // The beginning of the second word is enough to find the cost center.
    await page.getByRole('searchbox').fill('silo inspec');
    await page
      .getByRole('button', { name: /Silo inspection/ })
      .first()
      .click();
    await expect(costCenter.locator('option:checked')).toHaveText(/Silo inspection/);
    await expect(end).toHaveValue('17:30');
    await save();
    await expect(page.getByRole('main').getByText(/Silo inspection/)).toBeVisible();
  });

  test('a work order is photographed, and a refused one leaves the other entries', async ({
    page,
  }) => {
    // Changes only the part after the #, so the app moves to the form without loading anew.
    await page.evaluate(() => {
      location.hash = '#team/assignments/assignment';
    });
    const day = page.getByLabel('First day');
    await day.fill('2027-02-01');
    const order = page.getByRole('region', { name: 'Work order' });
    const file = {
      name: 'order.exe',
      mimeType: 'application/octet-stream',
      buffer: Buffer.from('x'),
    };
    // The file is refused as a program although it holds a single letter, so its content plays no
    // part.
    await order.locator('input[type=file]').setInputFiles(file);
    await expect(order).toContainText('Programs can’t be uploaded.');
    await expect(day).toHaveValue('2027-02-01');
    // Tapping needs a touch screen, which the phone's settings provide.
    await order.getByRole('button', { name: 'Add work order' }).tap();
    await page.getByRole('menuitem', { name: 'Camera' }).tap();
    await expect(order.getByRole('link', { name: /\.jpg$/ })).toBeVisible();
    // Neither the refused file nor the photo may reset the date that was entered before.
    await expect(day).toHaveValue('2027-02-01');
  });
});
