/*
 * Checks that a report's period, its rows and its layout agree while the type of period changes.
 * The browser runs in Auckland and the first test sets the sandbox clock to an evening in New
 * York, so a date taken from the wrong zone shows as a wrong month.
 */
import { expect, test } from './journey.js';

// On the last evening of a month in New York, where the user works, the next month has begun here.
test.use({ timezoneId: 'Pacific/Auckland' });

// Clock and faults belong to the sandbox and not to the page, so they would outlast the test.
// Posting no "now" takes back the set time.
test.afterEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/clock', { data: {} });
});

test('the rows of a report are of the days that stand above them', async ({ page, request }) => {
  // In Auckland this moment is 16:00 on February 1, thirteen hours ahead of UTC.
  await request.post('/sandbox/clock', { data: { now: '2027-01-31T22:00-05:00' } });
  await page.goto('/ta/acme.home?demo=1#reports/library/detailed_hours');
  const period = page.getByRole('group', { name: 'Period' });
  const days = page.getByRole('row', { name: 'Amélie Novak' }).first();
  await expect(days).toBeVisible();
  await page.getByRole('button', { name: 'Report actions' }).click();
  await expect(page.getByRole('menuitem', { name: 'Reset' })).toBeDisabled();
  await page.keyboard.press('Escape');

  await period.getByLabel('Type').selectOption('Pay period');
  // These 14 days include January 31, the day in New York; February 1 would fall into the next
  // period.
  await expect(period).toContainText('Jan 18, 2027 - Jan 31, 2027');
  await expect(days).toContainText('01/29/2027');
  const dates = period.getByRole('button', { name: '2027' });
  await dates.press('Enter');
  const fields = page.getByRole('dialog', { name: 'Period' });
  await expect(fields.getByLabel('Profile')).toBeFocused();
  // The delay makes the second click of the double click arrive before the first is answered. Both
  // must count: from January 18 to January 4, then to December 21.
  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/ui/lookup/pay-periods', delay: 400 }],
  });
  await fields.getByRole('button', { name: 'Show previous period' }).dblclick();
  await expect(period).toContainText('Dec 21, 2026 - Jan 03, 2027');
  await expect(days).toContainText('01/01/2027');
  await page.keyboard.press('Escape');
  // The button is found by "2027", which is still in its text because the period ends on January
  // 3.
  await expect(dates).toBeFocused();

  await period.getByLabel('Type').selectOption('Calendar range');
  await period.getByLabel('Date range').selectOption('Next months');
  // Counted from January, the next month is February. Counted from the browser's date, it would be
  // March.
  await expect(period).toContainText('Feb 01 - Feb 28, 2027');
  await expect(page.getByText('Nothing to show')).toBeVisible();
});

test('however a period is set, the table stays where it is', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto('/ta/acme.home?demo=1#reports/library/detailed_hours');
  const period = page.getByRole('group', { name: 'Period' });
  const head = page.getByRole('columnheader', { name: 'Day' });
  await expect(page.getByRole('row', { name: 'Amélie Novak' }).first()).toBeVisible();
  // The height of the column heads at the start is the measure for all later checks.
  const { y } = (await head.boundingBox()) ?? {};

  for (const [type, field] of [
    ['Calendar range', 'combobox'],
    ['From day to day', 'combobox'],
    ['Pay period', 'button'],
    ['Worked out', 'button'],
    ['One day', 'combobox'],
  ] as const) {
    await period.getByLabel('Type').selectOption(type);
    // Waits for the fields of the chosen type, as the table could only move once they are drawn.
    await expect(period.getByRole(field).last()).toBeVisible();
    // A soft check lets the loop go on, so one run names each type that moves the table.
    expect.soft((await head.boundingBox())?.y, type).toBe(y);
  }
  await period.getByLabel('Type').selectOption('From day to day');
  await period.getByLabel('From').focus();
  // An empty date is no mistake until the user leaves the field, and the message that follows must
  // not push the table down.
  await expect(period).not.toContainText('Enter a');
  await page.keyboard.press('Tab');
  await expect(period).toContainText('Enter a start date.');
  expect((await head.boundingBox())?.y).toBe(y);
});
