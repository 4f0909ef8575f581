/*
 * Sets up schedules for report views and moves the sandbox's clock to see them run. The browser is
 * in Tokyo while the clock is given in New York time, so a date taken from the browser would show.
 * The first test follows a single email to the outbox, the second compares the stored view before
 * and after, and the third goes on to the download of the finished report. Changes to the view
 * that weren't saved must stay out of what a schedule stores.
 */
import { expect, test } from './journey.js';

// In this time zone, the next day has begun when it is evening in New York.
test.use({ timezoneId: 'Asia/Tokyo' });

const OWN_VIEW = '/ta/acme.home?demo=1#reports/library/people?settingsId=104';

test('a view goes out once, on the day and in the minute of the company', async ({ page }) => {
  const setClock = (now: string) => page.request.post('/sandbox/clock', { data: { now } });
  // In Tokyo this is already 11:30 on 16 March, so the date offered below must come from the
  // company's time zone to be 15 March.
  await setClock('2027-03-15T22:30:10-04:00');
  await page.goto(OWN_VIEW);
  await page.getByRole('button', { name: 'Report actions' }).click();
  await page.getByRole('menuitem', { name: /^Email on a schedule/ }).click();
  await page.getByRole('button', { name: 'Add schedule' }).click();

  const editor = page.getByRole('dialog', { name: 'Email schedule' });
  const save = editor.getByRole('button', { name: 'Save', exact: true });
  await editor.getByLabel(/^Name/).fill('Once');
  await editor.getByRole('combobox', { name: 'Runs on' }).selectOption('One day');
  const date = editor.getByLabel(/^Date/).first();
  await expect(date).toHaveValue('03/15/2027');
  // At 22:30:10 on 15 March, 10:29 has passed in the morning as well as in the evening, so the
  // form refuses that day and accepts the next.
  await editor.getByLabel(/^Time \(New York\)/).fill('10:29');
  await editor.getByText('am', { exact: true }).click();
  await editor.getByRole('combobox', { name: 'File format' }).selectOption('PDF');
  await editor.getByRole('textbox', { name: 'Password (optional)' }).fill('harbor');
  await save.click();
  await expect(editor.getByText('This time has passed. Choose a later one.')).toBeVisible();
  await date.fill('03/16/2027');
  await save.click();
  await expect(page.getByRole('button', { name: 'Once', exact: true })).toBeVisible();

  // Two seconds before 22:29 on the chosen day; the outbox is then polled until the email is in
  // it.
  await setClock('2027-03-16T22:28:58-04:00');
  const readOutbox = async () => (await page.request.get('/sandbox/outbox')).json();
  await expect.poll(readOutbox).toHaveLength(1);
  const [{ subject, files }] = await readOutbox();
  expect(subject).toBe('Once');
  const file = await (await page.request.get(files[0].address)).body();
  // An encrypted PDF names its encryption dictionary with the key /Encrypt, so finding it in the
  // bytes shows that the password was used.
  expect(file.includes('/Encrypt')).toBe(true);
});

test('a schedule is stored at once, and nothing else of the view with it', async ({ page }) => {
  await page.goto(OWN_VIEW);
  // Asks the service directly, since the page would also show changes that aren't stored.
  const readView = async () =>
    (await page.request.get('/ta/rest/ui/reports/PEOPLE/settings/104')).json();
  const act = async (name: RegExp) => {
    await page.getByRole('button', { name: 'Report actions' }).click();
    await page.getByRole('menuitem', { name }).click();
  };
  await act(/^Sort/);
  const sorting = page.getByRole('dialog');
  await sorting.getByRole('button', { name: 'Add level' }).click();
  await sorting.getByRole('combobox').first().fill('Job');
  await page.getByRole('option', { name: 'Job', exact: true }).click();
  await sorting.getByRole('button', { name: 'Apply', exact: true }).click();
  // The dialog has to be closed before the view is read, so that the sorting is applied by then.
  await expect(sorting).toHaveCount(0);
  // The settings as stored while the new sorting exists only on the page. They must be the same
  // after the schedule is saved.
  const { settings } = await readView();

  await act(/^Run on a schedule/);
  const popup = page.getByRole('dialog');
  await popup.getByTitle('Monday').first().click();
  await popup.getByLabel(/^Time #1/).fill('07:00');
  await popup.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(popup).toHaveCount(0);
  const stored = await readView();
  expect(stored.schedule).toMatchObject({ enabled: true, days: ['MONDAY'] });
  expect(stored.settings).toEqual(settings);
});

test('the schedule of one’s default view leaves it as it is, and its report arrives', async ({
  page,
}) => {
  const setClock = (now: string) => page.request.post('/sandbox/clock', { data: { now } });
  // A Monday, ten minutes before the scheduled run at 07:00.
  await setClock('2027-03-15T06:50:00-04:00');
  // Turns off animations, since the message about the saved view would move the table during a click.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const act = async (name: RegExp) => {
    await page.getByRole('button', { name: 'Report actions' }).click();
    await page.getByRole('menuitem', { name }).click();
  };
  const heads = page.getByRole('columnheader');
  await page.goto('/ta/acme.home?demo=1#reports/library/people');
  await act(/^Save as/);
  // The locator stands for whichever dialog is open, so it also serves the schedule dialog further
  // down.
  const popup = page.getByRole('dialog');
  await popup.getByLabel(/^Name/).fill('My people');
  await popup.getByText('My default view').click();
  await popup.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(popup).toHaveCount(0);

  await heads.filter({ hasText: 'Job' }).getByRole('button').last().click();
  await page.getByRole('menuitem', { name: 'Move column backward' }).click();
  // "Job" is now the second column, but this order hasn't been saved.
  await expect(heads.nth(1)).toHaveText('Job');
  await act(/^Run on a schedule/);
  await popup.getByTitle('Monday').first().click();
  await popup.getByLabel(/^Time #1/).fill('07:00');
  await popup.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(popup).toHaveCount(0);

  // Reloading with an unsaved order raises a question from the browser. The handler must be in
  // place before, and it accepts leaving.
  page.once('dialog', (question) => question.accept());
  await page.reload();
  // "Department" is second again, so saving the schedule didn't store the moved column. The time
  // of 07:00 read below shows that the schedule itself was stored.
  await expect(heads.nth(1)).toHaveText('Department');
  await expect(page.getByRole('button', { name: /My people/ })).toBeVisible();
  await act(/^Run on a schedule/);
  await expect(popup.getByLabel(/^Time #1/)).toHaveValue('07:00');
  await popup.getByRole('button', { name: 'Cancel' }).click();

  const readReports = async () =>
    (await (await page.request.get('/ta/rest/ui/reports/completed')).json()).reports;
  await setClock('2027-03-15T06:59:58-04:00');
  // The clock runs on from 06:59:58, so after three and a half seconds it is past 07:00 and the
  // run is due.
  await page.waitForTimeout(3500);
  // Lets half a minute pass, which the service takes to complete the report.
  await setClock('2027-03-15T07:00:45-04:00');
  await expect.poll(readReports).toHaveLength(1);
  await page.getByRole('link', { name: 'My completed reports' }).click();
  // Starts waiting before the click, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await page.getByRole('link', { name: 'My people, CSV' }).click();
  expect((await download).suggestedFilename()).toMatch(/My people.*csv$/);
});
