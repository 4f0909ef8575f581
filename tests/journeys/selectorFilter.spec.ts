/*
 * Drives the dialog that chooses employees by a filter, in a browser and against a sandbox service
 * that can be told to fail. `openFilter` brings the page to the Filter tab of that dialog. The
 * filter itself is edited in a second dialog, whose Apply hands it back to the first; the first
 * one's own Apply then changes the field on the page. Faults and data are kept in the sandbox, so
 * both are cleared before a test starts.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const LISTS = '/ta/rest/ui/lookup/general-selector-lists';
const field = (page: Page) => page.getByLabel('People', { exact: true });
const shown = (page: Page) => field(page).locator('option:checked');
const popup = (page: Page) => page.getByRole('dialog', { name: 'Choose employees' });
const editor = (page: Page) => page.getByRole('dialog', { name: 'Advanced filter' });
/**
 * Without `exact`, Playwright also accepts a part of the name in any case, so "No" would match a
 * button such as "Not now".
 */
const press = (place: ReturnType<typeof popup>, name: string) =>
  place.getByRole('button', { name, exact: true }).click();
const fail = (request: APIRequestContext, ...data: object[]) =>
  request.post('/sandbox/faults', { data });

async function openFilter(page: Page) {
  await page.goto('/ta/acme.home?demo=1#team/timesheets');
  await expect(shown(page)).toHaveText('Everybody but new people (110)');
  await field(page).selectOption('Browse…');
  await popup(page).getByRole('tab', { name: 'Filter' }).click();
}

test('the first filter reads as a sentence, and applied again finds the same people', async ({
  page,
}) => {
  await openFilter(page);
  await expect(popup(page)).toContainText('NOT Months of Hire date is between 0 and 12');
  await press(popup(page), 'Edit filter');
  await press(editor(page), 'Apply');
  await expect(editor(page)).toHaveCount(0);
  await expect(popup(page).getByRole('button', { name: 'Selected (110)' })).toBeVisible();
  await press(popup(page), 'Apply');
  // The employees were selected again, so they no longer have the name of the stored selection.
  await expect(shown(page)).toHaveText('Employees (110)');
});

test('an edited filter stays open until the service has it', async ({ page, request }) => {
  await openFilter(page);
  await press(popup(page), 'Edit filter');
  const months = editor(page).getByRole('textbox').last();
  await months.fill('24');
  await months.blur();
  // The fault is set for one request, so the first Apply gets no answer and the second one, from
  // the same open editor, goes through.
  await fail(request, { match: `PUT ${LISTS}`, drop: true, times: 1 });
  await press(editor(page), 'Apply');
  await expect(editor(page)).toContainText('this filter may not be applied yet');
  await press(editor(page), 'Apply');
  await expect(editor(page)).toHaveCount(0);
  await expect(popup(page)).toContainText('is between 0 and 24');
});

test('a filter that doesn’t load can’t be overwritten; an emptied one closes its editor', async ({
  page,
  request,
}) => {
  // Has to be set before the filter is opened, since that is when the list is loaded. As long as
  // it is missing, there must be no Add button, or a new filter could replace the stored one
  // unseen.
  await fail(request, { match: `GET ${LISTS}`, status: 500, times: 1 });
  await openFilter(page);
  await expect(popup(page).getByRole('button', { name: /Add/ })).toHaveCount(0);
  await press(popup(page), 'Try again');
  await expect(popup(page)).toContainText('Hire date');
  await popup(page)
    .getByRole('button', { name: /^Selected/ })
    .click();
  await press(popup(page), 'Edit filter');
  await press(editor(page), 'Clear filter');
  await press(editor(page), 'Apply');
  await expect(editor(page)).toHaveCount(0);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(popup(page)).toContainText('Nothing is selected yet');
});

test('a group and a filter become their people, if one agrees', async ({ page }) => {
  await openFilter(page);
  await popup(page).getByRole('tab', { name: 'Groups' }).click();
  await popup(page).getByRole('checkbox', { name: 'Drivers' }).click();
  await press(popup(page), 'Apply');
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText('groups, the filter');
  // After "No" and Cancel the field must still show the name of the stored selection.
  await press(dialog, 'No');
  await press(popup(page), 'Cancel');
  await expect(shown(page)).toHaveText('Everybody but new people (110)');
});
