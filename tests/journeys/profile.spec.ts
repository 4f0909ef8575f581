import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/ta/acme.home?demo=1#employee/home');
  await expect(page.getByLabel('First name')).toHaveValue('Amélie');
});

test('what is missing or refused stays on the page with its reason', async ({ page, request }) => {
  const name = page.getByLabel('First name');
  const email = page.getByLabel('Work email');
  const save = page.getByRole('button', { name: 'Save' });
  const sent: string[] = [];
  page.on('request', (made) => void (made.method() === 'PUT' && sent.push(made.url())));
  await name.fill('');
  await save.click();
  await expect(name).toHaveAttribute('aria-invalid', 'true');
  await name.fill('Zoë');
  const birthday = page.getByLabel('Date of birth');
  await birthday.fill('12/3');
  await save.click();
  await expect(birthday).toHaveAttribute('aria-invalid', 'true');
  expect(sent).toEqual([]);
  await birthday.fill('09/07/1964');
  await email.fill('jorg.wei.muller@halden-voss.example');
  await save.click();
  await expect(page.getByText('Another employee uses this email address.')).toBeVisible();
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/my-profile', drop: true }],
  });
  await save.click();
  await expect(page.getByText(/can’t be reached/).first()).toBeVisible();
  await expect(name).toHaveValue('Zoë');
  await request.delete('/sandbox/faults');
  await email.fill('zoe@halden-voss.example');
  await save.click();
  const note = page.getByText('Your profile is saved.');
  await expect(note).toBeVisible();
  await expect(note).toHaveCount(0, { timeout: 20_000 });
});
