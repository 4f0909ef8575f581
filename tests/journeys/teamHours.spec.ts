import { expect, test } from './journey';

test('a manager adds a missing end, and puts a wrong one right', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1');
  await page.getByRole('button', { name: 'Team', exact: true }).click();
  await page.getByRole('link', { name: 'Hours', exact: true }).click();
  // The first row may be the manager's own.
  const missing = page.getByRole('button', { name: /^Add end: (?!Amélie)/ }).first();
  const [, place = ''] =
    /^Add end: (.*)/.exec((await missing.getAttribute('aria-label')) ?? '') ?? [];
  const findHours = (hours: string) =>
    page.getByRole('button', { name: `${hours}: ${place}`, exact: true });
  const day = page.getByRole('dialog', { name: /Wednesday/ });
  const enter = async (name: string, time: string) => {
    await day.getByLabel(name).press('ControlOrMeta+a');
    await day.getByLabel(name).pressSequentially(time);
  };

  await missing.click();
  await expect(day).toContainText(place.split(',')[0] ?? '');
  await enter('Start', '8:00a');
  await enter('End', '4:30p');
  await day.getByRole('button', { name: 'Save' }).click();
  await expect(findHours('Add end')).toHaveCount(0);

  // The half hour of the break was proposed.
  await findHours('8:00').click();
  await enter('End', '5:30p');
  await day.getByRole('button', { name: 'Save' }).click();
  await expect(findHours('9:00')).toBeVisible();
});
