/*
 * Works through the incidents page: closing several at once, editing one in a popup with tabs, and
 * typing on while a save is under way. The tests put one-time faults into the simulated service
 * just before a request, then repeat the same action without the fault to see that nothing was
 * lost in between. Rows are found by a part of their title, and results are read both from the
 * messages and from the rows, since a message alone doesn't show what was saved.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/ta/acme.home?demo=1#team/incidents');
});

const row = (page: Page, title: string) => page.getByRole('row').filter({ hasText: title });

test('four of five incidents close, and the fifth says why not', async ({ page, request }) => {
  const close = page.getByRole('button', { name: 'Close incidents' });
  // Nothing is selected yet, so there is nothing to close.
  await expect(close).toBeDisabled();
  const titles = ['Crane 12', 'Ladder', 'Oil', 'Pallet', 'Smoke'];
  for (const title of titles) await row(page, title).getByRole('checkbox').check();
  // The service closes no incidents, and returns an empty response.
  const fault = { match: 'POST /ta/rest/ui/incidents/actions/close', empty: true, times: 1 };
  await request.post('/sandbox/faults', { data: [fault] });
  await close.click();
  await expect(page.getByText('may or may not be saved')).toBeVisible();
  await expect(row(page, 'Ladder')).toContainText('Open');
  // Presses again without ticking the rows anew, so the selection must have outlasted the
  // uncertain answer.
  await close.click();
  await expect(page.getByText('Incidents closed: 4')).toBeVisible();
  await expect(
    page.getByText('Crane 12 hit the fence: the insurance claim is still open.'),
  ).toBeVisible();
  // Leaves out the first title, Crane 12, whose claim is open: five were ticked and four close.
  // "Slipped" was never ticked and must stay open, too.
  for (const title of titles.slice(1)) await expect(row(page, title)).toContainText('Closed');
  for (const title of ['Crane 12', 'Slipped']) await expect(row(page, title)).toContainText('Open');
  await expect(close).toBeDisabled();

  // It closes once the claim is settled, which users enter in the incident.
  await page.getByText('Crane 12 hit the fence', { exact: true }).click();
  await page.getByRole('tab', { name: 'Follow-up' }).click();
  await page.getByRole('checkbox', { name: 'The insurance claim is settled' }).check();
  await page.getByRole('button', { name: 'Save' }).click();
  // The popup has to be gone before the row behind it can be ticked.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await row(page, 'Crane 12').getByRole('checkbox').check();
  await close.click();
  await expect(row(page, 'Crane 12')).toContainText('Closed');
});

test('each tab of an incident keeps what was typed, until all is saved', async ({
  page,
  request,
}) => {
  await page.getByText('Slipped on the ice').click();
  const popup = page.getByRole('dialog', { name: 'Slipped on the ice' });
  await expect(popup.getByRole('link', { name: /Ioana/ })).toBeVisible();
  const place = popup.getByLabel('Place');
  const daysOff = popup.getByLabel('Days off work');
  const openTab = (name: string) => popup.getByRole('tab', { name }).click();
  await place.fill('Gate 4');
  await openTab('Follow-up');
  await daysOff.fill('3');
  await openTab('What happened');
  await expect(place).toHaveValue('Gate 4');
  // Empties the field and leaves its tab, so that the later save meets a missing entry that isn't
  // in view.
  await place.fill('');
  await openTab('Follow-up');
  await expect(daysOff).toHaveValue('3');

  // Saving opens the other tab, which contains the field with the missing entry.
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(place).toBeVisible();
  await place.fill('Gate 5');

  await popup.getByRole('button', { name: 'Cancel' }).click();
  // Looks for the button in the question, since the popup has one with the same name.
  const question = page.locator('#leave_question');
  await question.getByRole('button', { name: /Stay|Cancel|Keep/ }).click();
  // Staying must keep the entry that hasn't been saved yet.
  await expect(place).toHaveValue('Gate 5');

  const rule = popup.getByLabel('Broken rule', { exact: true });
  await rule.fill('hel');
  await page.getByRole('option', { name: 'No helmet' }).click();
  // Each round adds one fault to the next save: first a status of 500, then an empty response.
  // Both are used up after one request, so the save after the loop succeeds.
  for (const [told, what] of [
    ['told to answer with 500', { status: 500 }],
    ['This wasn’t saved', { empty: true }],
  ] as const) {
    const fault = { match: 'PUT /ta/rest/ui/incidents', times: 1, ...what };
    await request.post('/sandbox/faults', { data: [fault] });
    await popup.getByRole('button', { name: 'Save' }).click();
    await expect(popup.getByRole('status')).toContainText(told);
    // A failed save must leave the popup open with its entries, or the user would have to type
    // them again.
    await expect(place).toHaveValue('Gate 5');
  }
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(popup).toHaveCount(0);

  // Opens the incident again to see what was saved, not what the closed popup still held.
  await page.getByText('Slipped on the ice').click();
  await expect(place).toHaveValue('Gate 5');
  await expect(rule).toHaveValue('No helmet');
  await openTab('Follow-up');
  await expect(daysOff).toHaveValue('3');

  // A closed incident can be read, but not edited.
  await popup.getByRole('button', { name: 'Cancel' }).click();
  await row(page, 'Slipped').getByRole('checkbox').check();
  await page.getByRole('button', { name: 'Close incidents' }).click();
  await expect(row(page, 'Slipped')).toContainText('Closed');
  await page.getByText('Slipped on the ice').click();
  await expect(rule).toHaveValue('No helmet');
  // Checks the value first, so that a field that is still loading isn't taken for a locked one.
  await expect(rule).not.toBeEditable();
  await expect(popup.getByRole('button', { name: 'Save' })).toHaveCount(0);
});

test('what is typed on while an incident is being saved stays', async ({ page, request }) => {
  await page.getByText('Slipped on the ice').click();
  const popup = page.getByRole('dialog', { name: 'Slipped on the ice' });
  await popup.getByLabel('Place').fill('Gate 4');
  const match = 'PUT /ta/rest/ui/incidents';
  // Keeps the save pending for 1.5 seconds, in which Escape is pressed and another field is
  // filled.
  await request.post('/sandbox/faults', { data: [{ match, delay: 1500, times: 1 }] });
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Processing')).toBeVisible();
  await page.keyboard.press('Escape');
  await popup.getByLabel('Witness').fill('Noor');
  // The popup stays open after this save, unlike after others, because the witness was typed too
  // late to be part of it. The second save includes it and closes the popup.
  await expect(popup.getByText('Saved')).toBeVisible();
  await expect(popup.getByLabel('Witness')).toHaveValue('Noor');
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(popup).toHaveCount(0);
});
