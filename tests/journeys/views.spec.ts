/*
 * Saves, renames, shares and deletes views of a report, and checks what the service has stored as
 * well as what the page shows. Changes by a colleague are sent as direct requests, so the open
 * page knows nothing of them and works from an older copy. Such requests need the token that
 * saveForAll picks up from the page's own request. Further tests lose answers or cut the
 * connection, to see that nothing is saved twice and nothing typed disappears.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey.js';

const VIEWS = '/ta/rest/ui/reports/PEOPLE/settings';

/**
 * Holds the parts that the tests read. The JSON answers get this type without a check, and
 * settings may have further keys, so a test that changes them copies the rest along.
 */
interface View {
  id: number;
  name: string;
  settings: { fields: string[] };
}

const getReport = (page: Page) => page.getByRole('region', { name: 'People' });
const act = async (page: Page, name: string) => {
  await getReport(page).getByRole('button', { name: 'Report actions' }).click();
  await page.getByRole('menu').getByText(name, { exact: true }).click();
};
const nameField = (page: Page) =>
  page.getByRole('dialog').getByRole('textbox', { name: 'Name', exact: true });
const save = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: 'Save', exact: true }).click();
/**
 * Takes the last match, since a dialog can have more than one button of this name.
 */
const close = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).last().click();
const listViews = async (page: Page): Promise<View[]> =>
  (await (await page.request.get(VIEWS)).json()).saved_settings;
const readView = async (page: Page, id: number): Promise<View> =>
  (await page.request.get(`${VIEWS}/${id}`)).json();

async function findView(page: Page, name: string) {
  // The list serves to find the id by the exact name, and the view is then read by itself. A
  // missing view throws here, rather than failing later on undefined.
  const view = (await listViews(page)).find((one) => one.name === name);
  if (!view) throw new Error(`There is no view ${name}.`);
  return readView(page, view.id);
}

/**
 * Leaves the page open on the report with the new view saved, and returns that view as stored,
 * with the headers for changing it behind the page's back.
 */
async function saveForAll(page: Page, name: string) {
  await page.goto('/gallery/?page=Report&bare=1');
  await act(page, 'Save as...');
  await nameField(page).fill(name);
  await page.getByLabel('Share', { exact: true }).check();
  await page.getByLabel('Share with the whole company').check();
  // Listens before saving, so the request can't be missed. Its address must end with the path of
  // the list, which rules out requests for a single view.
  const saving = page.waitForRequest((one) => one.method() === 'POST' && one.url().endsWith(VIEWS));
  await save(page);
  // The dialog closes once the view is saved, so findView may look for it from here on.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const { 'x-xsrf-token': token = '' } = (await saving).headers();
  return { view: await findView(page, name), asColleague: { headers: { 'X-XSRF-TOKEN': token } } };
}

test('what others have changed in a view is replaced only after a warning', async ({ page }) => {
  const { view, asColleague } = await saveForAll(page, 'For everybody');
  // Four columns, cut from the stored ones, serve as the colleague's version and can be told from
  // the page's own.
  const fields = view.settings.fields.slice(0, 4);
  const settings = { ...view.settings, fields };
  const changed = { name: view.name, settings };
  await page.request.put(`${VIEWS}/${view.id}`, { ...asColleague, data: changed });

  // Renaming a view keeps the columns that a colleague has changed in the meantime.
  await act(page, 'Manage views...');
  await page.getByRole('button', { name: 'Actions for For everybody' }).click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await nameField(page).fill('For us all');
  await save(page);
  await expect(page.getByRole('button', { name: 'For us all', exact: true })).toBeVisible();
  await close(page);
  expect((await readView(page, view.id)).settings.fields).toEqual(fields);

  // Unlike the renaming above, this command also saves the columns that the page shows, and they
  // would replace the colleague's.
  await act(page, 'Save view...');
  await nameField(page).fill('For all of us');
  await save(page);
  await expect(page.getByText('Someone has changed this view')).toBeVisible();
  // The warning alone must not have written anything. Only the second save replaces the view, with
  // the columns from before the colleague's change.
  expect((await readView(page, view.id)).settings.fields).toEqual(fields);
  await save(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const replaced = await readView(page, view.id);
  expect(replaced).toMatchObject({ name: 'For all of us', settings: view.settings });
});

test('what a deleted view shows can be saved as a new one', async ({ page }) => {
  const { view, asColleague } = await saveForAll(page, 'Short-lived');
  await page.request.delete(`${VIEWS}/${view.id}`, asColleague);
  await act(page, 'Save view...');
  await expect(page.getByText('This view has been deleted.')).toBeVisible();
  await nameField(page).fill('Still here');
  await save(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The columns come from the page, since the view that held them no longer exists in the service.
  expect((await findView(page, 'Still here')).settings.fields).toEqual(view.settings.fields);
});

test('a new view whose answers get lost is there once, as typed last', async ({ page }) => {
  await page.goto('/gallery/?page=Report&bare=1');
  // Applies to one POST, so the first attempt gets no answer and the second one does.
  const faults = [{ match: `POST ${VIEWS}`, lose: true, times: 1 }];
  await act(page, 'Save as...');
  await nameField(page).fill('Nights');
  await page.request.post('/sandbox/faults', { data: faults });
  await save(page);
  await expect(page.getByText('didn’t answer')).toBeVisible();
  await nameField(page).fill('Nights and days');
  await save(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const names = (await listViews(page)).map(({ name }) => name);
  // The view may have been stored as "Nights" although no answer came, so saving again must change
  // that one rather than add another.
  expect(names.filter((name) => name.startsWith('Nights'))).toEqual(['Nights and days']);
});

test('a shared view is found by those who were chosen, and changed by its owner alone', async ({
  page,
  browser,
  sandbox,
}) => {
  await page.goto('/gallery/?page=Report&bare=1');
  await act(page, 'Save as...');
  await nameField(page).fill('For two');
  await page.getByLabel('Share', { exact: true }).check();
  // Searches for each name in turn, so those already checked have to stay selected while the list
  // changes. Waiting for the chooser to close leaves a single dialog for the steps that follow.
  const choose = async (...people: string[]) => {
    await page.getByRole('dialog').getByRole('combobox').selectOption('browse');
    const chooser = page.getByRole('dialog', { name: 'Choose employees' });
    for (const name of people) {
      await chooser.getByRole('searchbox').fill(name);
      await page.keyboard.press('Enter');
      await chooser.getByRole('row', { name }).getByRole('checkbox').check();
    }
    await chooser.getByRole('button', { name: 'Apply' }).click();
    await expect(chooser).toHaveCount(0);
  };
  await choose('Weißmüller', 'Ødegård');
  await save(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Selecting an employee and then cancelling changes nobody's rights.
  await act(page, 'Save view...');
  await choose('Zoé Lefèvre-Dubois');
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Changes the sandbox's user first, then opens a page with its own cookies, so that the
  // bootstrap request signs in as that user and not as the owner.
  const listFor = async (id: number) => {
    await page.request.post('/sandbox/user', { data: { id } });
    const other = await browser.newPage({ baseURL: sandbox });
    await other.goto('/ta/rest/ui/bootstrap/me?demo=1');
    const found = (await listViews(other)).filter(({ name }) => name === 'For two');
    await other.close();
    return found;
  };
  expect(await listFor(1002)).toMatchObject([{ owner: { account_id: 1001 }, _links: {} }]);
  expect(await listFor(1003)).toEqual([]);
  // Makes the owner the sandbox's current user again, as listFor leaves the last one in place.
  await page.request.post('/sandbox/user', { data: { id: 1001 } });
});

test('without the service, each popup says why, and keeps what was typed', async ({ page }) => {
  await saveForAll(page, 'Kept');
  // Aborts the page's requests to the service. It is called after a popup has opened, so that
  // saving fails and not the opening.
  const cut = () => page.route('**/ta/rest/**', (route) => route.abort());
  const mend = () => page.unroute('**/ta/rest/**');
  const reasons = {
    'Save view...': 'The service can’t be reached.',
    'Save as...': 'didn’t answer',
  };
  for (const [action, reason] of Object.entries(reasons)) {
    await act(page, action);
    await nameField(page).fill('Typed');
    await cut();
    await save(page);
    await expect(page.getByText(reason)).toBeVisible();
    await expect(nameField(page)).toHaveValue('Typed');
    // The connection is back before the next command opens its popup.
    await mend();
    await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await act(page, 'Share link...');
  await page.getByLabel('Share with others').check();
  await cut();
  await page.getByRole('button', { name: 'Save and share' }).click();
  await expect(page.getByText('The service can’t be reached.')).toBeVisible();
  // The choice has to outlast the failure, as the typed names do above.
  await expect(page.getByRole('radio', { name: 'Share with others' })).toBeChecked();
  await mend();
});
