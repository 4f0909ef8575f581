/*
 * Chooses employees through the selector of the timesheets page and checks that the choice reaches
 * the service exactly, even when answers are late, lost or refused. The helpers look up the field,
 * the dialog and its parts anew at each use, so they hold across reloads. Tests usually go through
 * browse, tick boxes, and press Select to add to the selection or Apply to finish. What counts is
 * then read from the field, from the number in the dialog or from the downloaded list.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const LISTS = '/ta/rest/ui/lookup/general-selector-lists';
const fail = (request: APIRequestContext, ...data: object[]) =>
  request.post('/sandbox/faults', { data });
const field = (page: Page) => page.getByLabel('People', { exact: true });
const popup = (page: Page) => page.getByRole('dialog', { name: 'Choose employees' });
/**
 * Looks only inside the dialog, so buttons of the same name on the page behind it don't count. The
 * name must match exactly unless a pattern is given.
 */
const press = (page: Page, name: string | RegExp) =>
  popup(page).getByRole('button', { name, exact: true }).click();
const box = (page: Page, name: string) => popup(page).getByRole('checkbox', { name });
const selected = (page: Page) => popup(page).getByRole('button', { name: /^Selected/ });
/**
 * The text of the option that the field currently shows, which is how the tests read the applied
 * choice.
 */
const shown = (page: Page) => field(page).locator('option:checked');

/** Opens the selector for "All employees", in which no employee is selected individually. */
async function browse(page: Page) {
  await page.goto('/ta/acme.home?demo=1#team/timesheets');
  await field(page).selectOption('All employees');
  await expect(shown(page)).toHaveText('All employees');
  // "Browse…" is an option of the field itself, and choosing it opens the dialog.
  await field(page).selectOption('Browse…');
  await expect(box(page, 'Amélie Novak')).toBeVisible();
}

async function openTab(page: Page, name: string) {
  await popup(page).getByRole('tab', { name, exact: true }).click();
}

/** Calculates the hours again, and returns the lines of the list of employees that were included. */
async function recalculate(page: Page) {
  await page.getByRole('button', { name: 'Recalculate' }).click();
  const link = page.getByRole('link', { name: 'Download list' });
  // getAttribute waits until the link exists. The request shares the page's cookies, so it runs in
  // the same session.
  const file = await page.request.get((await link.getAttribute('href')) ?? '');
  // Trimming removes the final line break, which would otherwise add an empty line to the result.
  return (await file.text()).trim().split('\r\n');
}

test('hours are worked out for exactly those who were ticked', async ({ page }) => {
  await browse(page);
  await box(page, 'Amélie Novak').click();
  await box(page, 'Aoife Rossi').click();
  await press(page, 'Apply');
  await expect(shown(page)).toHaveText('Employees (2)');
  // The reload shows that the choice is stored and not just displayed.
  await page.reload();
  await expect(shown(page)).toHaveText('Employees (2)');
  const lines = await recalculate(page);
  // One heading line and one line for each of the two employees.
  expect(lines).toHaveLength(3);
  expect(lines.join()).toMatch(/Person.*Amélie Novak.*Aoife Rossi/);
});

test('of two quick choices the last one stays, though the first is late', async ({
  page,
  request,
}) => {
  await page.goto('/ta/acme.home?demo=1#team/timesheets');
  // Only the first choice is held up for five seconds; the second gets its answer normally.
  await fail(request, { match: 'PUT /ta/rest/ui/chosen-employees', delay: 5000, times: 1 });
  await field(page).selectOption('All employees');
  // Two seconds are less than the delay, so the field has to show the choice before the answer is
  // there.
  await expect(shown(page)).toHaveText('All employees', { timeout: 2000 });
  await field(page).selectOption('Browse…');
  await box(page, 'Amélie Novak').click();
  await press(page, 'Apply');
  // Allows more time than the five seconds by which the first answer is late.
  await expect(popup(page)).toHaveCount(0, { timeout: 10_000 });
  await expect(shown(page)).toHaveText('Employees (1)');
  await page.reload();
  await expect(shown(page)).toHaveText('Employees (1)');
});

test('a job whose start got no answer is found again, and not begun twice', async ({ page }) => {
  const jobs: { id: number }[] = [];
  // Each request really reaches the service, and its answer is recorded. The first one is then
  // aborted, so the page sees a failure although the job has started.
  await page.route('**/system-jobs', async (route) => {
    const answer = await route.fetch();
    jobs.push(await answer.json());
    return jobs.length === 1 ? route.abort() : route.fulfill({ response: answer });
  });
  await page.goto('/ta/acme.home?demo=1#team/timesheets');
  await field(page).selectOption('All employees');
  await page.getByRole('button', { name: 'Recalculate' }).click();
  await expect(page.getByText('this may already be running')).toBeVisible();
  await recalculate(page);
  expect(jobs).toHaveLength(2);
  // The second start must return the job that is already there, which the equal ids show.
  expect(jobs[1]?.id).toBe(jobs[0]?.id);
});

test('a lost answer loses nobody, and an outage keeps what is ticked', async ({
  page,
  request,
}) => {
  await browse(page);
  await box(page, 'Amélie Novak').click();
  await box(page, 'Aoife Rossi').click();
  // The answer to this change is lost once. The dialog has to say so and still count both people.
  await fail(request, { match: `PUT ${LISTS}`, lose: true, times: 1 });
  await press(page, 'Select');
  await expect(popup(page)).toContainText('didn’t answer your last change');
  await expect(selected(page)).toHaveText('Selected (2)');

  await popup(page).getByRole('searchbox').fill('Brigitte W');
  await box(page, 'Brigitte Weiß').click();
  // Saving and reading both fail, and without times they keep failing until the faults are deleted
  // below.
  await fail(request, { match: `PUT ${LISTS}`, drop: true }, { match: `GET ${LISTS}`, drop: true });
  await press(page, 'Select');
  await expect(popup(page)).toContainText('The service can’t be reached');
  await expect(popup(page).getByRole('button', { name: 'Apply' })).toHaveCount(0);
  await expect(popup(page).getByText('Brigitte Weiß')).toBeVisible();
  // The service must be back before "Try again" is pressed. The button already has the focus, so
  // Enter is enough.
  await request.delete('/sandbox/faults');
  await expect(popup(page).getByRole('button', { name: 'Try again' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(box(page, 'Brigitte Weiß')).toBeChecked();
  await press(page, 'Apply');
  // The two from before the outage and Brigitte Weiß, who was ticked during it.
  await expect(shown(page)).toHaveText('Employees (3)');
});

test('groups and lists are applied as their people, or stay', async ({ page }) => {
  await browse(page);
  const dialog = page.getByRole('alertdialog');
  for (const [tab, name] of [
    ['Groups', 'Night shift'],
    ['Saved lists', 'Next intake'],
  ] as const) {
    await openTab(page, tab);
    await box(page, name).click();
    await press(page, 'Select');
    // Once selected, the entry is no longer offered in its tab.
    await expect(popup(page).getByText(name)).toHaveCount(0);
  }
  await press(page, 'Apply');
  // "No" leaves the selection as it is and the dialog open, so Apply can be pressed again.
  await dialog.getByRole('button', { name: 'No' }).click();
  await expect(dialog).toHaveCount(0);
  await press(page, 'Apply');
  await dialog.getByRole('button', { name: 'Yes' }).click();
  // Neither the group nor the list has anyone in it now, so there is nobody to apply and the
  // dialog stays.
  await expect(popup(page)).toContainText('No one belongs to this right now');

  await openTab(page, 'Groups');
  await box(page, 'Drivers').click();
  await press(page, 'Apply');
  await dialog.getByRole('button', { name: 'Yes' }).click();
  await expect(popup(page)).toHaveCount(0);
  // With "Drivers" added there are people to apply. The pattern wants a number of two digits, from
  // 10 to 99.
  await expect(shown(page)).toHaveText(/^Employees \(\d\d\)$/);
});

test('a saved list is changed from the summary, and the counters follow', async ({ page }) => {
  await browse(page);
  await openTab(page, 'Saved lists');
  await box(page, 'Crane & rigging crew').click();
  await press(page, 'Select');
  // Counts the four people in the list, not the list as one entry.
  await expect(selected(page)).toHaveText('Selected (4)');
  await selected(page).click();
  await press(page, 'Crane & rigging crew');
  const list = page.getByRole('dialog', { name: 'Saved list' });
  await list
    .getByRole('button', { name: /^Remove employee/ })
    .first()
    .click();
  await expect(list.getByRole('button', { name: 'Selected (3)' })).toBeVisible();
  await list.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(list).toHaveCount(0);
  await expect(popup(page)).toContainText('The list “Crane & rigging crew” is saved.');
  // Removing one person from the saved list has to lower the count of the selection as well, from
  // 4 to 3.
  await expect(selected(page)).toHaveText('Selected (3)');
  // Escape asks before it discards the selection, Cancel doesn't.
  await selected(page).press('Escape');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
  await press(page, 'Cancel');
  await expect(popup(page)).toHaveCount(0);
  // Cancel discards the selection, so the field still shows what browse chose.
  await expect(shown(page)).toHaveText('All employees');
});

test('on a phone nothing has to be scrolled sideways', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await browse(page);
  // Looks at the dialog and everything inside it for a part whose content is wider than itself and
  // that can be scrolled sideways. One pixel is tolerated, since the browser rounds these widths.
  const isWide = () =>
    popup(page).evaluate((element) =>
      [element, ...element.querySelectorAll('*')].some(
        (part) =>
          part.scrollWidth > part.clientWidth + 1 &&
          ['auto', 'scroll'].includes(getComputedStyle(part).overflowX),
      ),
    );
  expect(await isWide()).toBe(false);
  await box(page, 'Amélie Novak').click();
  await press(page, 'Select');
  // The summary has a layout of its own, so the width is measured again there once its buttons are
  // visible.
  await selected(page).click();
  await expect(popup(page).getByRole('button', { name: /^Remove/ })).toBeVisible();
  expect(await isWide()).toBe(false);
});
