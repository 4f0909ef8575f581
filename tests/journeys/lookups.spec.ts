/*
 * Plays a user who types into lookup fields of the gallery, and checks that suggestions and chosen
 * value stay right when answers are late, fail, or bring too many matches to show. Faults posted
 * to the sandbox hit a search by its method and path, and are cleared before each test. Waiting
 * for particular requests and responses ties the typing to the traffic, so the order of events is
 * set by the test and not by chance.
 */
import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await page.goto('/gallery/?page=EntityLookups&bare=1');
});

test('suggestions fit what was typed last, and come back after a failure', async ({
  page,
  request,
}) => {
  const search = 'GET /ta/rest/ui/lookup/employees';
  const field = page.getByRole('combobox', { name: 'Employees' });
  // Matches the beginning of the search text: "bra" would also accept a request for "bram". The
  // wait has to start before the typing, or a quick request is missed.
  const asked = (text: string) => page.waitForRequest((sent) => sent.url().includes(`q=${text}`));
  const rows = page.getByRole('listbox').getByRole('option');
  // The first match comes third, after the options for no value and for browsing.
  const first = rows.nth(2);

  await request.post('/sandbox/faults', { data: [{ match: search, delay: 3000, times: 1 }] });
  // Matches the search for "a" alone, not one for "amelie", which also contains "q=a".
  const late = page.waitForResponse((answer) => /q=a(&|$)/.test(answer.url()));
  // The search for "a" must be under way before the text changes. Otherwise the single delay could
  // hit the search for "nair", and no answer would be overtaken.
  await Promise.all([asked('a'), field.fill('a')]);
  await field.fill('nair');
  await expect(first).toContainText('Priya Nair');
  await late;
  await expect(first).toContainText('Priya Nair');

  await request.post('/sandbox/faults', { data: [{ match: search, status: 500, times: 1 }] });
  await Promise.all([asked('bra'), field.fill('bra')]);
  // Only the two fixed options are left, so no matches of the former search remain after the
  // failure.
  await expect(rows).toHaveCount(2);
  await field.fill('bram');
  await expect(first).toContainText('Bram Ødegård');
  await first.click();
  await expect(field).toHaveValue('Bram Ødegård');
});

test('a name chosen among thousands stands, whatever is searched for next', async ({ page }) => {
  await page.goto('/gallery/?page=PersonLookupFields&bare=1');
  const field = page.getByRole('combobox', { name: 'single-select-group-lookup, editable' });
  const searches: string[] = [];
  page.on('request', (sent) => {
    if (/lookup.*q=nor/i.test(sent.url())) searches.push(sent.url());
  });
  await field.fill('');
  await field.pressSequentially('nor', { delay: 30 });
  const rows = page.getByRole('listbox').getByRole('option');
  // Besides the matches, there are options for no value, for browsing, and for showing all.
  await expect(rows).toHaveCount(7);
  await expect(rows.nth(2)).toContainText('North');
  expect(searches).toHaveLength(1);

  await rows.last().click();
  const popup = page.getByRole('dialog');
  const first = popup.getByRole('row').nth(1).getByRole('cell').nth(1);
  // Waits until the first name differs from the old one, so the next click acts on the new rows.
  // This needs neighbouring pages to begin with different names.
  const readNew = async (name: string) => {
    const old = await first.innerText();
    await popup.getByRole('button', { name }).first().click();
    await expect(first).not.toHaveText(old);
  };
  for (const name of ['Next', 'Next', 'Sort']) await readNew(name);
  const name = (await first.innerText()).trim();
  await popup.getByRole('radio').first().click();
  await expect(popup).toHaveCount(0);
  await expect(field).toHaveValue(name);

  // A search given up with Escape must bring back the chosen name, not leave "warehouse" in the
  // field.
  await field.fill('warehouse');
  await expect(rows.nth(2)).toContainText('Warehouse');
  await page.keyboard.press('Escape');
  await expect(field).toHaveValue(name);
});
