/*
 * Checks in a browser how people are chosen for an assignment and what is then sent and saved. The
 * tests open the form, choose people in its dialog, fill in the fields that are needed and save,
 * with helpers that each wait for the state the next one starts from. One test reloads to see the
 * saved assignment, the other reads the request log and then edits what it saved.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

// Faults and saved data are kept by the server, so a new page alone wouldn't clear what an earlier
// test left.
test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const people = (page: Page) => page.getByRole('combobox', { name: 'People' });
const popup = (page: Page) => page.getByRole('dialog', { name: 'Choose employees' });

async function openForm(page: Page) {
  await page.goto('/ta/acme.home?demo=1#team/assignments');
  await page.getByRole('button', { name: 'New assignment' }).click();
  await expect(people(page)).toBeVisible();
}

async function browse(page: Page) {
  await page.getByRole('button', { name: /^Browse.*People/ }).click();
  // Waits for a row's checkbox and not just for the dialog, so that callers find people to tick.
  await expect(popup(page).getByRole('checkbox').first()).toBeVisible();
}

/** Selects a project and enters the first day, which each assignment needs. */
async function fillIn(page: Page) {
  const project = page.getByRole('combobox', { name: 'Project' });
  // Types key by key, as a user does, to bring up the suggestions from which the project is then
  // picked.
  await project.pressSequentially('tunnel');
  await page.getByRole('option', { name: 'P-0005 Tunnel relocation' }).click();
  // The month comes first here: 02/01/2027 is February 1, which is sent as 2027-02-01.
  await page.getByRole('combobox', { name: 'First day' }).fill('02/01/2027');
}

const save = async (page: Page) => {
  await page.getByRole('button', { name: 'Save' }).click();
  // The list's heading shows that the form was left, so a reload or a look at the request log
  // comes after the save.
  await expect(page.getByRole('heading', { name: 'Assignments' })).toBeVisible();
};

test('people who were ticked before a sort and a search stay chosen', async ({ page }) => {
  await openForm(page);
  await browse(page);
  await popup(page).getByRole('checkbox', { name: 'Bram Ødegård' }).check();
  await popup(page).getByRole('columnheader').getByText('Employee number').click();
  // Waits for the sorted rows, so that the search starts only after the sort has taken effect.
  await expect(popup(page).locator('tbody').getByRole('row').first()).toContainText('HV-0001');
  await popup(page).getByRole('searchbox').fill('novak');
  await popup(page).getByRole('searchbox').press('Enter');
  // Bram's row is gone now, so his tick must be remembered apart from the rows on display.
  await expect(popup(page).getByText('Bram Ødegård')).toHaveCount(0);
  await popup(page).getByRole('checkbox', { name: 'Amélie Novak' }).check();
  await popup(page).getByRole('button', { name: 'Apply' }).click();
  await expect(people(page)).toHaveValue('2 employees');
  await fillIn(page);
  const file = { name: 'Order 7.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') };
  await page.locator('input[type=file]').setInputFiles(file);
  // Saving waits for the file's link, so that the assignment includes the file.
  await expect(page.getByRole('link', { name: 'Order 7.pdf' })).toBeVisible();
  await save(page);
  await page.reload();
  const row = page.getByRole('row').filter({ hasText: 'Tunnel relocation' });
  await expect(row).toContainText('Amélie Novak');
  await expect(row).toContainText('Bram Ødegård');
  await expect(row.getByRole('link', { name: 'Order 7.pdf' })).toBeVisible();
});

test('all people are chosen at once, unless there is no network, and one typed name replaces them', async ({
  page,
  context,
  request,
}) => {
  await openForm(page);
  await browse(page);
  await popup(page).getByRole('button', { name: 'Select rows' }).click();
  await page.getByRole('menuitem', { name: 'Select all pages' }).click();
  // Applying a choice of all pages needs the service. Without a network the dialog stays open with
  // its message, and the second Apply works without choosing again.
  await context.setOffline(true);
  await popup(page).getByRole('button', { name: 'Apply' }).click();
  await expect(popup(page)).toContainText('The service can’t be reached.');
  await context.setOffline(false);
  await popup(page).getByRole('button', { name: 'Apply' }).click();
  await expect(popup(page)).toHaveCount(0);
  await expect(people(page)).toHaveValue('113 employees');
  await fillIn(page);
  await save(page);
  const log: { method: string; path: string; body?: object }[] = await (
    await request.get('/sandbox/requests')
  ).json();
  // Takes the latest matching request, since the log may hold earlier ones.
  const sent = log.findLast(({ method, path }) => method === 'PUT' && /assignments/.test(path));
  expect(sent?.body).toMatchObject({
    keys_ref: expect.stringMatching(/^\d+$/),
    cost_center: expect.anything(),
    from: '2027-02-01',
  });
  // All 113 people are sent as a reference made of digits, in `keys_ref`, and not as a list.
  expect(sent?.body).not.toHaveProperty('people');

  await page.getByRole('link', { name: '113 people' }).click();
  await expect(people(page)).toHaveValue('113 employees');
  // Selects the text first, so that typing replaces “113 employees” instead of adding to it.
  await people(page).press('ControlOrMeta+a');
  await people(page).pressSequentially('amé');
  await page.getByRole('option', { name: 'Amélie Novak' }).click();
  await expect(people(page)).toHaveValue('Amélie Novak');
  await save(page);
  await expect(page.getByRole('link', { name: 'Amélie Novak' })).toBeVisible();
});
