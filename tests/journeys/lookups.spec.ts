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
  const asked = (text: string) => page.waitForRequest((sent) => sent.url().includes(`q=${text}`));
  const rows = page.getByRole('listbox').getByRole('option');
  // Above it stand the entries for no value, and to browse.
  const first = rows.nth(2);

  await request.post('/sandbox/faults', { data: [{ match: search, delay: 3000, times: 1 }] });
  const late = page.waitForResponse((answer) => /q=a(&|$)/.test(answer.url()));
  await Promise.all([asked('a'), field.fill('a')]);
  await field.fill('nair');
  await expect(first).toContainText('Priya Nair');
  await late;
  await expect(first).toContainText('Priya Nair');

  await request.post('/sandbox/faults', { data: [{ match: search, status: 500, times: 1 }] });
  await Promise.all([asked('bra'), field.fill('bra')]);
  await expect(rows).toHaveCount(2);
  await field.fill('bram');
  await expect(first).toContainText('Bram Ødegård');
  await first.click();
  await expect(field).toHaveValue('Bram Ødegård');
});
