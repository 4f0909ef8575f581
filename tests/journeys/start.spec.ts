/*
 * Follows how the app reports its connection, in the data-connection attribute of its html
 * element, first inside the start page's iframe and then on its own. Faults are posted to the
 * sandbox and not to the page, so they are deleted and the sandbox is reset before each test loads
 * anything.
 */
import { expect, type Page, test } from '@playwright/test';

test.beforeEach(async ({ request, page }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/');
});

const state = (page: Page) => page.getByRole('status').filter({ hasText: /app|network|service/i });

test('the phone knows whether it can reach its company', async ({ page, request }) => {
  const phone = page.frameLocator('iframe');
  await expect(phone.locator('html')).toHaveAttribute('data-connection', 'online');

  await page.getByRole('switch', { name: 'Signed in on this phone' }).click();
  await page.getByRole('switch', { name: 'Network' }).click();
  await expect(phone.locator('html')).toHaveAttribute('data-connection', 'offline');
  await expect(state(page)).toContainText(/offline/i);
  await page.getByRole('switch', { name: 'Network' }).click();
  await expect(phone.locator('html')).toHaveAttribute('data-connection', 'online');

  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/v1/health', status: 503 }],
  });
  await page.getByRole('button', { name: 'Restart the app' }).click();
  await expect(phone.locator('html')).toHaveAttribute('data-connection', 'pending');
});

test('an error on a page reaches the service without the ticket in its address', async ({
  page,
  request,
}) => {
  await page.goto('/app/?MobileTicket=secret-ticket');
  // Any value will do here, since /./ matches one character: the app has to be running before the
  // error is thrown.
  await expect(page.locator('html')).toHaveAttribute('data-connection', /./);
  await page.evaluate(() => {
    // Thrown directly, the error would reject evaluate and fail the test. From a timer it is an
    // uncaught error of the page.
    setTimeout(() => {
      throw new Error('The clock stopped');
    });
  });
  await expect(async () => {
    const requests: { path: string }[] = await (await request.get('/sandbox/requests')).json();
    const report = JSON.stringify(requests.filter(({ path }) => path.includes('stacktrace')));
    expect(report).toContain('The clock stopped');
    expect(report).not.toContain('secret-ticket');
  }).toPass();
});
