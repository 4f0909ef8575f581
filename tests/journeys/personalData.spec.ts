/*
 * Checks the form for personal data, above all that values shown in hidden form, with asterisks,
 * are never damaged by being visited or saved. Before each test, the hook resets the service,
 * opens the form and waits for its data. The tests then type as a user would, save through the
 * shared helper, and often reload to see what was stored. Further tests cover the lookup by zip
 * code and errors that are found by the form or by the service.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/ta/acme.home?demo=1#employee/personal');
  await expect(page.getByRole('heading', { name: 'Personal data' })).toBeVisible();
  // The heading can appear before the data, so this waits for a loaded value. Otherwise, a test
  // could read empty fields as the starting state.
  await expect(zip(page)).toHaveValue('11222');
});

const zip = (page: Page) => page.getByLabel('ZIP code');
const save = async (page: Page) => {
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Your personal data is saved.')).toBeVisible();
};
/**
 * Returns the values in document order, so two lists can be compared directly. Radio buttons are
 * left out, since their value stays the same whether or not they are chosen.
 */
const readFields = (page: Page) =>
  page
    .getByRole('main')
    .locator('input:not([type=radio]), select')
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));

test('who tabs through all fields and saves changes nothing', async ({ page }) => {
  const before = await readFields(page);
  expect(before.filter((value) => value.includes('*'))).toEqual([
    ...['*****1001', '************7 80', '*******2816', '******234F'],
  ]);
  await page.getByLabel('Date of birth').focus();
  const button = page.getByRole('button', { name: 'Save' });
  const isThere = () => button.evaluate((element) => element === document.activeElement);
  // Tests the focus before each press, so it stops on Save without passing it. The limit of 60
  // ends the loop if Save can't be reached.
  for (let count = 0; count < 60 && !(await isThere()); count++) await page.keyboard.press('Tab');
  await expect(button).toBeFocused();
  // This button appears only with changes, so its absence shows that tabbing alone didn't count as
  // an edit.
  await expect(page.getByRole('button', { name: 'Discard changes' })).toHaveCount(0);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Your personal data is saved.')).toBeVisible();
  await expect(page.locator('main [aria-invalid=true]')).toHaveCount(0);
  expect(await readFields(page)).toEqual(before);
  // Equal values before the reload could still come from the form itself. After it, they show that
  // the asterisks weren't stored in place of the numbers.
  await page.reload();
  await expect(zip(page)).toHaveValue('11222');
  expect(await readFields(page)).toEqual(before);
});

test('a zip code brings its state and city; of an unknown one both stay', async ({ page }) => {
  const city = page.getByLabel('City', { exact: true });
  const state = page.getByLabel('State', { exact: true });
  const enter = async (code: string) => {
    // Starts to wait before typing, or a quick answer could be missed. The code is typed key by
    // key, so the form sees the same events as from a user.
    const answer = page.waitForResponse(/usa-cities/);
    await zip(page).fill('');
    await zip(page).pressSequentially(code);
    await answer;
  };
  await enter('99999');
  // The answer has reached the browser, but the form may not have used it yet. Without this pause,
  // the old values would be found even if they were about to be cleared.
  await page.waitForTimeout(300);
  await expect(city).toHaveValue('Brooklyn');
  await expect(state).toHaveValue('New York');
  await enter('60601');
  await expect(city).toHaveValue('Chicago');
  await expect(state).toHaveValue('Illinois');
  await save(page);
  await page.reload();
  await expect(city).toHaveValue('Chicago');
});

test('a new number takes the place of a hidden one, and hides when it is saved', async ({
  page,
}) => {
  const number = (name: string): Locator => page.getByRole('textbox', { name, exact: true });
  const main = number('Social security number');
  await main.press('End');
  // A single Backspace has to empty the whole field, so that asterisks and new digits never mix in
  // one entry.
  await main.press('Backspace');
  await expect(main).toHaveValue('');
  await main.pressSequentially('219099998');
  await page.getByRole('button', { name: 'Add' }).click();
  await page.getByRole('menuitem', { name: 'Canadian insurance number' }).click();
  // Types without naming a field, which works only if the new field receives the focus when it is
  // added.
  await page.keyboard.type('123456789');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(
    page.getByText('Canadian insurance number is not in the right format.'),
  ).toBeVisible();
  await expect(number('Canadian insurance number')).toBeFocused();
  // The focus has returned to the refused entry, and the new number has to replace it rather than
  // be added to its 9 digits.
  await page.keyboard.type('046454286');
  await save(page);
  // Of 219099998, only the last four digits remain readable after saving.
  await expect(main).toHaveValue('*****9998');
  await page.getByRole('button', { name: 'Delete: Canadian insurance number' }).click();
  // The deleted field takes its button with it, so the focus needs a new place.
  await expect(page.getByRole('button', { name: 'Add' })).toBeFocused();
  await save(page);
  await expect(number('Canadian insurance number')).toHaveCount(0);
});

test('what the service refuses stands beside its field, and all entries stay', async ({ page }) => {
  const birthday = page.getByLabel('Date of birth');
  const phone = page.getByLabel('Home phone').getByRole('textbox');
  await birthday.fill('01/01/2999');
  await phone.fill('020 555 0199');
  await page.getByRole('button', { name: 'Save' }).click();
  // Reads the message through the field's accessible description, so it has to be linked to the
  // field and not just stand near it.
  await expect(birthday).toHaveAccessibleDescription(/This can’t be a date of birth/);
  await expect(birthday).toBeFocused();
  await expect(phone).toHaveValue('020 555 0199');
  await birthday.fill('09/07/1964');
  // The message has to go as soon as the date is corrected, before the next save.
  await expect(birthday).not.toHaveAccessibleDescription(/can’t be/);
  await save(page);
});
