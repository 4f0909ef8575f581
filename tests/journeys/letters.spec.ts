/*
 * Covers letters from both sides: reading them, which must not load the editor, and writing them
 * in an editor that sits in an iframe and arrives as a script of its own. The tests watch or block
 * the request for that script by its address, and the last one writes a letter with a link and
 * then follows the link as a reader.
 */
import { expect, test } from './journey';

/**
 * Leaves the part after the hyphen open, so any ending of the file name matches.
 */
const EDITOR = /\/TextEditorCore-[^/]+\.js/;

test('pages where letters are read load no editor', async ({ page }) => {
  const loaded: string[] = [];
  // Has to listen before the page is opened, or early requests would be missed.
  page.on('request', (request) => loaded.push(request.url()));
  await page.goto('/gallery/?page=Letters&bare=1');
  await expect(page.getByText('See you there,')).toBeVisible();
  expect(loaded.filter((address) => EDITOR.test(address))).toEqual([]);
});

test('a letter shows the pages of a file, which also opens by itself', async ({ page }) => {
  await page.goto('/gallery/?page=Letters&bare=1');
  const viewer = page.frameLocator('iframe[title="Rules for the north pier"]');
  await expect(viewer.getByText('In case of wind')).toBeVisible();
  const file = viewer.getByRole('link', { name: 'North pier.pdf' });
  // Starts waiting before the click, since the new window could otherwise open unnoticed. The
  // promise is awaited afterwards.
  const popup = page.waitForEvent('popup');
  await file.click();
  await popup;
});

test('an editor that did not come says so, and comes at the second try', async ({ page }) => {
  await page.route(EDITOR, (route) => route.abort());
  await page.goto('/gallery/?page=LongLetter&bare=1');
  await expect(page.getByRole('alert')).toContainText('The editor couldn’t be loaded');
  // Lets the script through again, so that the second try can succeed.
  await page.unroute(EDITOR);
  await page.getByRole('button', { name: 'Try again' }).click();
  const text = page.frameLocator('.c-text-editor iframe').getByText('New crane on the north pier');
  await expect(text).toBeVisible();
});

test('the menus are German for Germans', async ({ page, request }) => {
  await request.post('/sandbox/user', { data: { id: 1002 } });
  await page.goto('/gallery/?page=LongLetter&bare=1');
  await expect(page.getByRole('button', { name: 'Fett' })).toBeVisible();
  await page.getByRole('button', { name: 'Tabelle' }).click();
  await expect(page.getByRole('menuitem', { name: 'Tabelleneigenschaften' })).toBeVisible();
  // Goes back to user 1001 after the German one.
  await request.post('/sandbox/user', { data: { id: 1001 } });
});

test('who presses a link in a letter gets to the page that its writer chose', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#settings/letters?id=new');
  await page.getByLabel('Title').fill('Summer');
  const text = page.frameLocator('.c-text-editor iframe').locator('body');
  // The click puts the cursor into the iframe's body, where the keyboard then types. The space at
  // the end separates the words from the link that follows.
  await text.click();
  await page.keyboard.type('Tell us ');
  await page.getByRole('button', { name: 'Insert link' }).click();
  await page.getByRole('menuitem', { name: 'Link to a page' }).click();
  const popup = page.getByRole('dialog');
  await popup.getByRole('combobox').fill('time off');
  await page.getByRole('option', { name: 'Time off', exact: true }).click();
  await popup.getByLabel('Text to display').fill('your days off');
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(text).toHaveText('Tell us your days off');
  // Takes the first button of this name on the page, now that the link has been inserted.
  await page.getByRole('button', { name: 'Save' }).first().click();
  await expect(page.getByText('The letter was saved.')).toBeVisible();

  await page.goto('/ta/acme.home?demo=1#dashboard/home');
  await page.getByRole('button', { name: 'Summer', exact: true }).click();
  await page.getByRole('link', { name: 'your days off' }).click();
  // The dollar sign demands that the address ends there, so nothing may follow the route.
  await expect(page).toHaveURL(/#time\/timeoff$/);
  await expect(page.getByRole('heading', { name: 'Time off' }).first()).toBeVisible();
});
