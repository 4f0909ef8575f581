import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.post('/sandbox/reset');
  // Makes the service return no help topics, whose toasts would open before the one about a document.
  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/ui/personal-experience/settings', body: {} }],
  });
});

test('who is told of a document that can’t be read gets to it, and hears of it once', async ({
  page,
}) => {
  await page.goto('/ta/acme-test.home?demo=1');
  const toast = page.getByText('A company document can’t be read');
  const closed = page.waitForRequest(/navix\/actions\/close/);
  await expect(toast).toBeVisible();
  // Waits until the toast counts as seen.
  await page.waitForTimeout(2500);
  await page.getByRole('button', { name: 'Check documents' }).click();
  await expect(page.getByRole('heading', { name: 'Company documents' })).toBeVisible();
  await closed;
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Company documents' })).toBeVisible();
  await page.waitForTimeout(1500);
  await expect(toast).toHaveCount(0);
});
