/*
 * Walks through everyday tasks of employees and managers in the demo, first in a small touch
 * window and then in the default one. The open helper picks a page by the hash of the address, and
 * press clicks a button by its name. The phone tests mainly check that what matters next is within
 * the window, and not merely somewhere on the page.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

const open = (page: Page, route: string) => page.goto(`/ta/acme.home?demo=1#${route}`);
/**
 * Several buttons can match a name, which Playwright refuses to click, so this takes the last
 * visible one in document order.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().click();

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true });

  test('what can be done with ticked rows stays in sight', async ({ page, context }) => {
    await open(page, 'team/people');
    await page.getByRole('row').nth(20).waitFor();
    const finger = await context.newCDPSession(page);
    // The finger starts at y 500 and moves 400 px up to y 100, which scrolls the page down and
    // stays within the height of 740.
    const readOn = () =>
      finger.send('Input.synthesizeScrollGesture', { x: 180, y: 500, yDistance: -400 });
    await readOn();
    const write = page.getByRole('button', { name: /^Message/ }).last();
    await expect(write).not.toBeInViewport();
    // Ticks the sixteenth checkbox, as nth counts from zero. The button was out of sight before,
    // so its appearance comes from the tick.
    await page.getByRole('checkbox').nth(15).check();
    await expect(write).toBeInViewport({ ratio: 1 });
    // Scrolls once more, since the button could otherwise be in sight just by where the page
    // happened to stand.
    await readOn();
    await expect(write).toBeInViewport({ ratio: 1 });
  });

  test('a source of the assistant’s opens in sight', async ({ page }) => {
    await open(page, 'dashboard/home');
    await press(page, 'Navix AI');
    const question = page.getByRole('textbox').last();
    await question.fill('How many hours did the team work last month?');
    await question.press('Enter');
    // Waits for the suggestions, with which the assistant's reply is complete.
    await page.getByText('My next days off').waitFor();
    await press(page, 'Sources');
    await page.getByText('Detailed hours').last().click();
    await expect(page.getByRole('heading', { name: 'Detailed hours' })).toBeInViewport();
    // Being in the viewport is a matter of position alone, and would hold for a heading below an
    // open dialog too. So the dialog has to be gone as well.
    await expect(page.getByRole('dialog')).toBeHidden();
  });

  test('who saves the profile stays at the field, and sees that it was saved', async ({ page }) => {
    await open(page, 'employee/home');
    await press(page, 'Home address');
    const unit = page.getByLabel('Apartment, suite or unit');
    await unit.fill('Unit 7');
    await unit.press('Enter');
    await expect(page.getByText('Your profile was saved.')).toBeInViewport({ ratio: 1 });
    await expect(unit).toBeInViewport({ ratio: 1 });
  });

  test('who is ill hands in a doctor’s note, which isn’t for everyone', async ({ page }) => {
    await open(page, 'dashboard/home');
    await press(page, 'Request time off');
    await press(page, 'Add a doctor’s note');
    const form = page.getByRole('dialog', { name: 'Add a doctor’s note' });
    await expect(form).toContainText('You and HR');
    // The note exists in memory alone, so the test needs no file on the disk.
    const file = { name: 'Note.txt', mimeType: 'text/plain', buffer: Buffer.from('Ill') };
    await form.locator('input[type=file]').setInputFiles(file);
    await press(page, 'Upload');
    await expect(page.getByText('Your doctor’s note was added.')).toBeVisible();
    await page.getByRole('link', { name: 'See your documents' }).click();
    await expect(page.getByRole('row', { name: 'Note.txt' })).toBeVisible();
  });
});

test('managers find who is away this week from where they look for them', async ({ page }) => {
  for (const place of [
    'dashboard/home',
    'team/people',
    'reports/overview',
    'team/timeOffRequests',
  ]) {
    await open(page, place);
    await page.getByRole('link', { name: 'Who’s away this week?' }).click();
    await expect(page.getByText('This week', { exact: true })).toBeVisible();
    await expect(page.getByRole('heading', { name: 'Away this week' })).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByRole('link', { name: 'Who’s away this week?' })).toBeVisible();
    // The places differ only in their hash, which wouldn't load the page again. Leaving for a
    // blank page makes the next round start afresh.
    await page.goto('about:blank');
  }
  // The menu leads back to the pending requests as well.
  await open(page, 'team/timeOffRequests/away');
  await page.getByRole('navigation').getByRole('link', { name: 'Time off requests' }).click();
  await expect(page.getByRole('button', { name: 'Approve' })).toBeVisible();
});

test('whoever was viewed is listed, from whichever page that was', async ({ page }) => {
  await open(page, 'team/timeOffRequests');
  await page.getByRole('link', { name: 'Rafael Ibrahim' }).click();
  await expect(page.getByRole('heading', { name: 'Rafael Ibrahim' })).toBeVisible();
  await open(page, 'team/people');
  await expect(page.getByRole('complementary').getByText('Rafael Ibrahim')).toBeVisible();
});
