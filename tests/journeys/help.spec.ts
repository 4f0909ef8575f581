/*
 * Follows the help panel through the running site: which tabs it has on which page, when it closes
 * by itself, how words in a letter and an address lead to it, and how the classic site shows it in
 * a frame. The tests share small locators for the panel and its tabs, and slow down the settings
 * request of the simulated service to control what arrives when. Faults are set before the step
 * whose request they should hit.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * Needs the exact name, since Playwright otherwise accepts any dialog whose name contains "help".
 */
const panel = (page: Page) => page.getByRole('dialog', { name: 'Help', exact: true });
const tabs = (page: Page) => panel(page).getByRole('tab');
const openPage = (page: Page, route: string) =>
  page.evaluate((hash) => {
    // Changes the hash alone, so the document isn't loaded again and an open panel can live on.
    location.hash = hash;
  }, route);

async function openHelp(page: Page, route: string) {
  await page.goto(`/ta/acme.home?demo=1#${route}`);
  await page.getByRole('button', { name: /^Help/ }).click();
  await expect(panel(page)).toBeVisible();
}

const delaySettings = (request: APIRequestContext, delay: number) =>
  request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/ui/personal-experience/settings', delay, times: 1 }],
  });

test('help goes along from page to page, and leaves where there is none', async ({
  page,
  request,
}) => {
  await openHelp(page, 'dashboard/home');
  await expect(tabs(page)).toHaveText(['My topics', 'Support chat', 'Helpful links']);

  // A slow response must be ignored if it belongs to a page that the user has already left.
  await delaySettings(request, 3000);
  await openPage(page, 'time/timesheet');
  await openPage(page, 'reports/charts');
  await expect(tabs(page)).toHaveText(['Helpful links']);
  // Waits longer than the delay of 3000 ms, so the late response has arrived when the tabs are
  // compared again. The comparison before it can't show whether that response is ignored.
  await page.waitForTimeout(3500);
  await expect(tabs(page)).toHaveText(['Helpful links']);

  await openPage(page, 'employee/settings');
  await expect(panel(page)).toContainText('There is no help for this page yet');
  // The panel closes without a press, which may take longer than the 5 seconds that Playwright
  // waits by default.
  await expect(panel(page)).toHaveCount(0, { timeout: 7000 });
  await page.getByRole('button', { name: /^Help/ }).click();
  await expect(panel(page)).toContainText('There is no help for this page yet');
});

test('words in a letter become links to the help once that is there', async ({ page, request }) => {
  // Holds the settings back for 4 seconds, which leaves time to see the words as plain text first.
  // The click further down then waits until they have become a button.
  await delaySettings(request, 4000);
  await page.goto('/ta/acme.home?demo=1');
  await page.locator('.site-letters').getByRole('button').first().click();
  const words = page.getByText('Ask the support');
  await expect(words).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ask the support' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Ask the support' }).click();
  await expect(tabs(page).and(page.getByRole('tab', { selected: true }))).toHaveText(
    'Support chat',
  );
});

test('the address of the help opens it beside the home page', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/ta/acme.home?demo=1#help/panel');
  await expect(tabs(page).first()).toBeVisible();
  await panel(page).getByRole('button', { name: 'Close' }).click();
  await expect(page.getByRole('heading', { name: 'To do' })).toBeVisible();
});

test('in the classic site one frame has the help for all pages', async ({ page }) => {
  await page.goto('/ta/acme.classic?demo=1#classic/Timecards');
  const help = page.frameLocator('#host-help');
  await page.getByRole('button', { name: 'How hours become pay' }).click();
  const dialog = help.getByRole('dialog', { name: 'Help', exact: true });
  await expect(dialog).toBeVisible();
  await expect(dialog.getByRole('tab', { selected: true })).toHaveText('My topics');
  await expect(dialog.getByRole('button', { name: 'Back' })).toBeVisible();
  await expect(dialog).toContainText('How hours become pay');
  await dialog.getByRole('button', { name: 'Close' }).click();
  await expect(dialog).toHaveCount(0);

  // An iframe of another origin sends the message that opens the help panel. It must be ignored.
  await page.locator('#host-help').evaluate((element: HTMLIFrameElement) => {
    // A sandbox that allows scripts but not the same origin gives the iframe an opaque origin of
    // its own.
    const stranger = document.createElement('iframe');
    stranger.sandbox.add('allow-scripts');
    // Finds the position of the help frame before the new iframe is added at the end, so the
    // number still fits in parent.frames.
    const target = [...document.querySelectorAll('iframe')].indexOf(element);
    stranger.srcdoc = `<script>
      const data = { type: 'MSG_HCM_OPEN_SUPPORT_PANEL', launch_point: 'MY_TOPICS' };
      parent.frames[${target}].postMessage(data, '*');
    </script>`;
    document.body.append(stranger);
  });
  // A count of 0 would pass at once, so the message gets a second to arrive first.
  await page.waitForTimeout(1000);
  await expect(dialog).toHaveCount(0);
});
