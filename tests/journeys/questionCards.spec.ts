/*
 * Asks the assistant for a plan in the chat, then answers its cards with a text, a button and a
 * checkbox, going on with Next each time. It starts from a reset sandbox.
 */
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.post('/sandbox/reset');
});

test('questions on cards are answered one after the other, and make a checklist', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1#assistant/chat');
  await page.getByRole('textbox', { name: 'Ask anything' }).fill('A plan for a new colleague');
  await page.keyboard.press('Enter');
  await page.getByRole('textbox', { name: 'Name' }).fill('Łucja');
  const next = page.getByRole('button', { name: 'Next' });
  await next.click();
  await page.getByRole('button', { name: 'Office' }).click();
  await next.click();
  await page.getByRole('checkbox', { name: 'Phone' }).click();
  await next.click();
  await page.getByRole('group', { name: 'Cards' }).getByRole('button', { name: 'Create' }).click();
  // The name from the first card returns here, so the answers have survived the later cards.
  await expect(page.getByText('The checklist for Łucja is ready.')).toBeVisible();
});
