import { expect, test } from './journey.js';

// On the last evening of a month in New York, where the user works, the next month has begun here.
test.use({ timezoneId: 'Pacific/Auckland' });

test.afterEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/clock', { data: {} });
});

test('the rows of a report are of the days that stand above them', async ({ page, request }) => {
  await request.post('/sandbox/clock', { data: { now: '2027-01-31T22:00-05:00' } });
  await page.goto('/ta/acme.home?demo=1#reports/library/detailed_hours');
  const period = page.getByRole('group', { name: 'Period' });
  const days = page.getByRole('row', { name: 'Amélie Novak' }).first();
  await expect(days).toBeVisible();
  await page.getByRole('button', { name: 'Report actions' }).click();
  await expect(page.getByRole('menuitem', { name: 'Reset' })).toBeDisabled();
  await page.keyboard.press('Escape');

  await period.getByLabel('Type').selectOption('Pay period');
  await expect(period).toContainText('Jan 18, 2027 - Jan 31, 2027');
  await expect(days).toContainText('01/29/2027');
  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/ui/lookup/pay-periods', delay: 400 }],
  });
  await period.getByRole('button', { name: 'Show previous period' }).dblclick();
  await expect(period).toContainText('Dec 21, 2026 - Jan 03, 2027');
  await expect(days).toContainText('01/01/2027');

  await period.getByLabel('Type').selectOption('Calendar range');
  await period.getByLabel('Date range').selectOption('Next months');
  await expect(period).toContainText('Feb 01 - Feb 28, 2027');
  await expect(page.getByText('Nothing to show')).toBeVisible();
});
