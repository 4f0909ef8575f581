/*
 * Sets the browser's time zone apart from the user's, and checks which day two calendars take for
 * today, in the user's language.
 */
import { expect, test } from './journey';

test.use({ timezoneId: 'America/Los_Angeles' });

test('calendars open on the day of the user, wherever the browser is', async ({
  page,
  request,
}) => {
  await request.post('/sandbox/user', { data: { id: 1002 } });
  // This moment is 11:30 pm on March 31 in Los Angeles, so a calendar that used the browser's zone
  // would mark the wrong day.
  await request.post('/sandbox/clock', { data: { now: '2027-04-01T08:30+02:00' } });
  await page.goto('/ta/acme.home?demo=1#time/timeoff');
  await expect(page.getByRole('toolbar', { name: /Apr 2027/ })).toBeVisible();
  const today = page.locator('[aria-current=date]');
  await expect(today).toHaveText('1');
  await today.click();
  await page.getByRole('button', { name: 'Antrag senden' }).click();
  await expect(page.getByText('Ihr Antrag ist gesendet.')).toBeVisible();

  await page.goto('/ta/acme.home?demo=1#team/assignments/assignment');
  await page.getByRole('button', { name: /Kalender/ }).click();
  await expect(page.getByRole('button', { name: /^1 April 2027 Heute/ })).toBeVisible();
});
