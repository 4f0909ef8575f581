/*
 * Checks which language a page speaks and that it loads the scripts of no language it doesn't
 * need. Requests are watched while the page loads, and the languages found in their addresses are
 * compared with the expected ones, in order.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

/** The languages whose scripts a page loads from now on. The set grows while the page loads. */
function listLanguages(page: Page) {
  const languages = new Set<string>();
  page.on('request', (request) => {
    // Reads the folder before the file name: "/pl-PL/main.js" gives "pl-PL". Other addresses don't
    // match, and the empty array leaves the language undefined.
    const [, language] = /\/([a-z]+-[A-Z]{2})\/[^/]+\.js$/.exec(request.url()) ?? [];
    if (language) languages.add(language);
  });
  return languages;
}

test('the language of the preferences counts from the next page on', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#employee/settings');
  await page.getByRole('combobox', { name: 'Language' }).selectOption('Polski');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('button', { name: 'Zapisz' })).toBeVisible();
  // Starts listening after the save, so the scripts of the earlier language aren't counted.
  const languages = listLanguages(page);
  await page.reload();
  await expect(page.locator('html')).toHaveAttribute('lang', 'pl-PL');
  await expect(page.getByRole('option', { name: 'niedziela' })).toBeAttached();
  expect([...languages]).toEqual(['pl-PL']);
});

for (const [lang, language, text] of [
  ['pl-PL', 'pl-PL', 'Zamknij'],
  ['fr-CA', 'fr-CA', 'Fermer'],
  ['ps-PS', 'ps-PS', '[Çļöšé]'],
  ['xx-XX', 'en-US', 'Close'],
]) {
  test(`the gallery speaks the language of its address: ${lang}`, async ({ page }) => {
    const languages = listLanguages(page);
    await page.goto(`/gallery/?page=QuickLinksPopup&bare=1&lang=${lang}`);
    await expect(page.getByRole('button', { name: text, exact: true }).first()).toBeVisible();
    // The first script is always English, and finds out which language the page needs.
    expect([...languages]).toEqual([...new Set(['en-US', language])]);
  });
}
