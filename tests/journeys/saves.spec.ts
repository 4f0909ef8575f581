/*
 * Checks that entries and keyboard focus survive saving, whether the service answers well,
 * uselessly or not at all. Each test begins with a reset sandbox and a page reached through open.
 * Buttons are pressed with keys instead of clicks, so the focus is on them when the page reacts.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const open = async (page: Page, route: string) => {
  await page.goto(`/ta/acme.home?demo=1#${route}`);
  await expect(page.getByRole('main').getByRole('heading', { level: 1 })).toBeVisible();
};
const fail = (request: APIRequestContext, ...data: object[]) =>
  request.post('/sandbox/faults', { data });

test('entries stay until the service has them, whatever it answers', async ({ page, request }) => {
  const save = page.getByRole('button', { name: 'Save' });
  const warning = page.getByText('This wasn’t saved.');
  await open(page, 'employee/home');
  const street = page.getByLabel('Street').first();
  await street.fill('1 New Street');
  // Neither an empty answer nor an empty array confirms the change, so each must lead to the
  // warning. Both faults apply once, which lets the save after the loop succeed.
  for (const answer of [{ empty: true }, { body: [] }]) {
    await fail(request, { match: 'PUT /ta/rest/ui/my-profile', ...answer, times: 1 });
    await save.press('Enter');
    await expect(warning).toBeVisible();
    await expect(street).toHaveValue('1 New Street');
  }
  await save.press('Enter');
  await expect(page.getByText('Your profile was saved.')).toBeVisible();
  // After a reload the street can only come from what was stored.
  await page.reload();
  await expect(street).toHaveValue('1 New Street');

  await open(page, 'time/timesheet/timesheets');
  const addEnd = page.getByRole('button', { name: /^Add end/ });
  await addEnd.press('Enter');
  const end = page.getByRole('dialog').getByLabel('End');
  await end.fill('05:00 PM');
  await fail(request, { match: 'PUT /ta/rest/ui/time', empty: true, times: 1 });
  await save.press('Enter');
  await expect(warning).toBeVisible();
  // Accepts 05:00 as well as 5:00, since the field may write the hour either way.
  await expect(end).toHaveValue(/^0?5:00/);
  await save.press('Enter');
  // The button to add an end goes away once the end is stored.
  await expect(addEnd).toHaveCount(0);
});

test('the button that approves hours goes off with the last ones, and the focus goes to the page', async ({
  page,
}) => {
  await open(page, 'team/hours');
  const approve = page.getByRole('button', { name: /^Approve/ });
  // The first employee whose hours can be approved: not the manager, and nobody who forgot to clock out.
  const row = page
    .getByRole('row')
    .filter({ has: page.locator('input:enabled'), hasNotText: 'Add end' })
    .filter({ hasNotText: 'Halden' })
    // Placeholders of rows that are still loading have a checkbox, but no hours.
    .filter({ has: page.getByRole('cell', { name: /\d:\d\d/ }) });
  const person = row.first().getByRole('checkbox');
  await expect(approve).toBeDisabled();
  await person.press('Space');
  // The button shows a number once someone is ticked.
  await expect(approve).toHaveText(/\d/);
  await approve.press('Enter');
  // A disabled button can't keep the focus, so it has to move to the page.
  await expect(approve).toBeDisabled();
  await expect(page.locator('#site-page')).toBeFocused();
});

test('the focus goes on from a task that was done under a warning', async ({ page, request }) => {
  await open(page, 'todo/mailbox');
  const buttons = page.getByRole('button', { name: /^Mark as done/ });
  await expect(buttons).not.toHaveCount(0);
  // Counts what is left after each round: three tasks give 2, 1 and 0.
  for (let left = (await buttons.count()) - 1; left >= 0; left--) {
    // The answer to the change is lost and the next reading of the mailbox fails, so the page
    // can't tell whether the task was saved.
    await fail(
      request,
      { match: 'POST /ta/rest/ui/todo', lose: true, times: 1 },
      { match: 'GET /ta/rest/ui/todo/mailbox', drop: true, times: 1 },
    );
    await buttons.first().press('Enter');
    const warning = page.getByRole('alertdialog');
    await expect(warning).toContainText('may or may not be saved');
    // Uses CSS because getByRole skips elements that an open dialog hides from assistive
    // technology.
    await expect(page.locator('main button', { hasText: 'Mark as done' })).toHaveCount(left);
    // Waits until the warning has taken the focus, since users don't respond to it before.
    await page.waitForFunction(() => document.activeElement?.closest('[role=alertdialog]'));
    await page.keyboard.press('Escape');
    await expect(warning).toHaveCount(0);
    // After the last task there is no button left to take the focus, so the main area gets it.
    await expect(left ? buttons.first() : page.getByRole('main')).toBeFocused();
  }
});
