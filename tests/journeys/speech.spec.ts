/*
 * Drives dictation in the browser, first on a bare gallery page and then in the chat input, where
 * spoken words join typed ones. The launch flags simulate a microphone and answer its permission
 * prompt, so no hardware or click is needed.
 */
import { findBrowser } from '../../tools/browser.js';
import { expect, test } from './journey';

const args = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
test.use({ launchOptions: { executablePath: findBrowser(), args } });

test('what is said appears while one speaks, until one stops', async ({ page }) => {
  await page.goto('/gallery/?page=Speech&bare=1');
  await page.getByRole('button', { name: 'Dictate' }).click();
  await expect(page.getByText('Who has the early')).toBeVisible();
  await page.getByRole('button', { name: 'Stop' }).click();
  await expect(page.getByRole('button', { name: 'Dictate' })).toBeVisible();
  await expect(page.getByText('Listening')).toBeHidden();
});

test('a message may be half typed and half said, and Enter sends it', async ({ page }) => {
  await page.goto('/gallery/?page=ChatInput&bare=1');
  const field = page.getByRole('textbox').first();
  await field.pressSequentially('Tell me: ');
  await page.getByRole('button', { name: 'Dictate' }).first().click();
  await expect(field).toHaveValue(/^Tell me: Who has the/);
  // The key goes to whatever has the focus, so this also requires that Enter still sends after the
  // click on Dictate.
  await page.keyboard.press('Enter');
  await expect(page.getByText(/^Sent: Tell me: Who has the/)).toBeVisible();
  await expect(field).toHaveValue('');
});
