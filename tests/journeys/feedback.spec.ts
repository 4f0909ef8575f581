/*
 * Checks when the user is asked for feedback, and how the panel shares its place with a checklist.
 * One test opens the panel by its button, the other lets the survey come by itself on a simulated
 * clock. Both start from a reset sandbox, as feedback already given would change what is offered.
 */
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

test('feedback on a page takes the place of a checklist, which waits', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#todo/checklists');
  await page.getByRole('button', { name: /^Open: Your first week/ }).click();
  const checklist = page.getByRole('dialog', { name: 'Your first week' });
  await expect(checklist).toBeVisible();
  const feedback = page.getByRole('button', { name: 'Feedback', exact: true });
  await feedback.click();

  const panel = page.getByRole('dialog', { name: 'Your feedback' });
  const edgeButton = page.getByRole('button', { name: 'Collapsed panel' });
  await expect(edgeButton).toBeVisible();
  await expect(page.getByText('3/8')).toBeVisible();
  // Exactly one element within the panel has the focus, so the keyboard is already where the user
  // goes on.
  await expect(panel.locator(':focus')).toHaveCount(1);
  await panel.getByRole('radio', { name: '6' }).first().click();
  await panel.getByRole('radio', { name: '7' }).last().click();
  await panel.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText('Thank you for your feedback')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(panel).toHaveCount(0);
  await expect(feedback).toHaveCount(0);

  // Changes the hash alone, which keeps the document and with it the collapsed checklist.
  await page.evaluate(() => {
    location.hash = 'time/timesheet';
  });
  await expect(feedback).toBeVisible();
  await edgeButton.click();
  await expect(checklist).toBeVisible();
});

test('a survey waits for half an hour, and the next one for as long again', async ({ page }) => {
  // Has to come before the page loads, so that the page's timers run on the simulated clock.
  await page.clock.install();
  const survey = page.getByRole('dialog', { name: 'Your feedback' });
  const wait = async (minutes: number) => {
    await page.clock.runFor(minutes * 60_000);
  };
  /** Waits for the survey, which opens only after the user has paused for a while. */
  const rest = () =>
    expect(async () => {
      // Each try moves the clock on by two seconds but waits just 100 ms of real time, until the
      // survey is there.
      await page.clock.runFor(2000);
      await expect(survey).toBeVisible({ timeout: 100 });
    }).toPass();
  await page.goto('/ta/acme.home?demo=1#time/timesheet');
  await expect(page.getByRole('button', { name: 'Feedback', exact: true })).toBeVisible();
  await wait(30);
  await rest();
  await expect(survey).toContainText('Time tracking');
  await page.keyboard.press('Escape');
  await expect(survey).toHaveCount(0);
  // After 29 minutes the survey must still be absent; the thirtieth makes it due.
  await wait(29);
  await expect(survey).toHaveCount(0);
  await wait(1);
  await rest();
  await expect(survey).toContainText('Time off');
});
