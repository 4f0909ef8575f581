/*
 * Follows messages and letters from writing to reading, through the client's own pages. Each test
 * begins with faults removed and the sandbox's data reset, because sent messages, saved letters
 * and settled tasks would otherwise carry over to the next one. Within a test, data goes through
 * the service: what one page saves is looked up on another. The tests for letters share the way
 * into the editor, whose text lives in an iframe and is reached by real key presses.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * With the same company, a second call changes nothing but the hash, so the browser keeps the
 * document and the client moves to the route by itself. Another company means a new document.
 */
const open = (page: Page, route: string, company = 'acme') =>
  page.goto(`/ta/${company}.home?demo=1#${route}`);
/**
 * Makes a file in memory whose content is its own name, so no files are needed on disk.
 */
const text = (name: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) });

test('a message whose answer is lost keeps its people, files and text', async ({
  page,
  request,
}) => {
  await open(page, 'team/people');
  for (const name of ['Bram Ødegård', 'Aoife Ünal', 'Anil MacLeod']) {
    await page.getByRole('row', { name }).getByRole('checkbox').check();
  }
  await page.getByRole('button', { name: 'Message (3)' }).first().click();
  const message = page.getByRole('dialog', { name: 'Write to employees (3)' });
  await expect(message).toContainText('Aoife Ünal');
  await expect(message.getByLabel('Subject')).toBeFocused();

  await message.getByRole('button', { name: 'documents' }).click();
  const documents = page.getByRole('dialog', { name: 'documents' });
  await documents
    .locator('input[type=file]')
    .first()
    .setInputFiles([text('Plan.txt'), text('Map.txt')]);
  await documents.getByRole('button', { name: 'Upload', exact: true }).click();
  // Uploading doesn't attach yet: the new files have to be ticked in the list first.
  for (const name of ['Plan.txt', 'Map.txt']) {
    await documents.getByRole('checkbox', { name }).check();
  }
  await documents.getByRole('button', { name: 'Attach', exact: true }).click();
  await page.getByRole('button', { name: 'OK' }).click();

  await message.getByPlaceholder('Choose a template').fill('shift');
  await page.getByRole('option', { name: 'Change of shift' }).click();
  const subject = message.getByLabel('Subject');
  await expect(subject).toHaveValue('Your shift changes');
  // The subject is changed after the template has filled it in. The later check can thus tell kept
  // text from text that the template has put there again.
  await subject.fill('Earlier from Monday on');

  const trigger = { match: 'POST /ta/rest/ui/notifications/trigger' };
  // There is no limit of times here, so the fault stays in force until it is deleted before the
  // second attempt.
  await request.post('/sandbox/faults', { data: [{ ...trigger, lose: true }] });
  await message.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(message.getByText('the message may already be sent')).toBeVisible();
  await expect(subject).toHaveValue('Earlier from Monday on');
  for (const name of ['Plan.txt', 'Map.txt']) await expect(message.getByText(name)).toBeVisible();

  await message.getByRole('button', { name: 'Close', exact: true }).first().click();
  // Closing asks first. Keeping the message must lead back to the same dialog, with its three
  // people still in it, as the count after sending shows.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
  await request.delete('/sandbox/faults');
  await message.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(page.getByText('Recipients: 3')).toBeVisible();
  await expect(message).toBeHidden();
  // The key goes to whatever has the focus, so the notice must be dismissible without a click or a
  // Tab.
  await page.keyboard.press('Enter');
  await expect(page.getByText('Recipients: 3')).toBeHidden();
  // After a successful message the ticks in the list are gone, so the next message doesn't start
  // with the same people.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('a letter is written, saved, and read by everybody', async ({ page }) => {
  await open(page, 'settings/home');
  await page.getByRole('link', { name: 'New letter' }).click();
  await page.getByLabel('Title').fill('The quay is open again');
  // A frame locator is resolved anew at each use, so it still works at the end of the test, when
  // the editor has been left and opened again.
  const editor = page.frameLocator('.c-text-editor iframe').locator('body');
  await editor.click();
  await page.keyboard.type('Mind the ropes.');
  await page.getByRole('button', { name: 'Save' }).first().click();
  await expect(page.getByText('The letter was saved.')).toBeVisible();

  await open(page, 'dashboard/home');
  await page.getByRole('button', { name: 'The quay is open again' }).click();
  await expect(page.getByText('Mind the ropes.')).toBeVisible();
  await page
    .getByRole('button', { name: /^To do/ })
    .first()
    .click();
  await page.getByRole('link', { name: 'Letters', exact: true }).click();
  await expect(page.getByText('News from the company')).toBeVisible();
  await page.getByRole('button', { name: 'The quay is open again' }).click();
  await expect(page.getByText('Mind the ropes.')).toBeVisible();
  await open(page, 'settings/letters');
  await page.getByRole('button', { name: 'Edit: The quay is open again' }).click();
  // Compares the whole text, so the test also fails if saving or loading adds anything to it.
  await expect(editor).toHaveText('Mind the ropes.');
});

test('a task leads to the newest letter, and is settled where the letter is opened', async ({
  page,
  request,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await open(page, 'dashboard/home');
  const task = page.getByRole('button', { name: 'Read: Early shift starts at 5:45 from Monday' });
  // The whole button has to be visible on a phone without scrolling.
  await expect(task).toBeInViewport({ ratio: 1 });
  await task.click();
  await expect(page.getByText('The canteen opens at 5:15.')).toBeInViewport();
  await page.goBack();
  // Waits for another task before counting. On a page that is still empty, the settled task would
  // be missing too.
  await expect(page.getByRole('button', { name: /^Open: Recalculate/ })).toBeVisible();
  await expect(task).toHaveCount(0);

  // The reset makes the letter unread again, and the reload makes the client forget what it knows.
  // This time the letter is opened directly and not through its task, which must be settled all
  // the same.
  await request.post('/sandbox/reset');
  await page.reload();
  await expect(task).toBeVisible();
  await page.getByRole('button', { name: /^Early shift/ }).click();
  await expect(task).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'To do 7' })).toBeVisible();
});

test('a colleague’s letter harms nobody, read or opened for editing', async ({ page }) => {
  // Reads a global variable that a script in the letter would set. Reflect.get does so without a
  // type declaration for it, and gives undefined if nothing has set it.
  const getHarm = () => page.evaluate(() => Reflect.get(window, 'harm'));
  await open(page, 'dashboard/home', 'acme-test');
  await page.getByRole('button', { name: 'Pictures of the summer party' }).click();
  // The letter must be on the page before the variable is read; an undefined value would mean
  // nothing earlier.
  await expect(page.getByText('See you!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Log in again' })).toHaveCount(0);
  expect(await getHarm()).toBeUndefined();
  // The opened letter, a message to all employees, doesn't cover the home page's buttons.
  await page.getByRole('button', { name: 'Request time off' }).first().click();
  await expect(page).toHaveURL(/time\/timeoff/);

  await open(page, 'settings/letters', 'acme-test');
  await page.getByRole('button', { name: 'Edit: Pictures of the summer party' }).click();
  const editor = page.frameLocator('.c-text-editor iframe').locator('body');
  // The editor puts the letter into the page in its own way, so reading and editing are checked
  // one by one.
  await expect(editor).toContainText('See you!');
  expect(await getHarm()).toBeUndefined();
  await page.getByRole('link', { name: 'All letters' }).click();
  await expect(page.getByRole('button', { name: 'New letter' }).first()).toBeVisible();
});

test('half a letter may be dictated, and is saved without what is still being understood', async ({
  page,
}) => {
  await open(page, 'settings/letters?id=new');
  await page.getByLabel('Title').fill('Helmets');
  const editor = page.frameLocator('.c-text-editor iframe').locator('body');
  await editor.click();
  await page.keyboard.type('Hello all. See you.');
  // One step left for each of the 9 characters of " See you.", which puts the caret right behind
  // "Hello all." Dictated words must land there and not at the end.
  for (const _ of ' See you.') await page.keyboard.press('ArrowLeft');
  await page.getByRole('button', { name: 'Talk to text' }).click();
  await expect(editor).toContainText('Hello all. Please wear a helmet');
  // Typed while dictation is still on. The text must follow the dictated words and stay when the
  // dictation ends.
  await page.keyboard.type(' Thanks.');
  await page.getByRole('button', { name: 'Talk to text' }).click();
  // How many words have been understood by now depends on timing, so anything may stand between
  // "helmet" and "Thanks."
  await expect(editor).toHaveText(/^Hello all\. Please wear a helmet.* Thanks\. See you\.$/);

  await page.getByRole('button', { name: 'Talk to text' }).click();
  // TinyMCE leaves elements with this attribute out of the content it hands over. The words still
  // being understood are shown in such an element, and saving happens while they are there.
  await expect(editor.locator('[data-mce-bogus=all]')).toContainText('Please wear');
  await page.getByRole('button', { name: 'Save' }).first().click();
  await expect(page.getByText('The letter was saved.')).toBeVisible();
  await open(page, 'dashboard/home');
  await page.getByRole('button', { name: 'Helmets' }).click();
  // Allows the words of the first dictation, as many as had come, but no second "Please wear".
  // "Please wear a helmet on the Thanks. See you." passes, whereas a leftover of the second
  // dictation fails.
  await expect(page.getByText(/Thanks\./)).toHaveText(
    /^Hello all\. Please wear a helmet( on)?( the)?( quay)? Thanks\. See you\.$/,
  );
});
