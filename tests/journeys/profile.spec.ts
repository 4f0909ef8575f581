/*
 * Edits the employee profile as a user would and checks what is saved, what is refused and what
 * stays in the fields. Each test starts from a reset sandbox with no faults and a form that has
 * its values. The helpers at the top find fields and separate pressing Save from a save that
 * succeeds. Several tests reload the page afterwards, so that the values they compare come from
 * the service and not from the form.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.goto('/ta/acme.home?demo=1#employee/home');
  // These three values show that the profile has loaded, so no test types into a form that is
  // still empty.
  await expect(page.getByLabel('First name')).toHaveValue('Amélie');
  await expect(zip(page)).toHaveValue('11222');
  await expect(page.getByLabel('Social Security number', { exact: true })).toHaveValue('*****1001');
});

const main = (page: Page) => page.getByRole('main');
const zip = (page: Page) => page.getByLabel('ZIP code');
const saveButton = (page: Page) => page.getByRole('button', { name: 'Save' }).first();
/** Repeats a failed click, since the bar with the button disappears when the page scrolls up. */
const pressSave = (page: Page) =>
  expect(() => saveButton(page).click({ timeout: 2000 })).toPass({ timeout: 20_000 });
const note = (page: Page) => page.getByText('Your profile was saved.');
/**
 * For saves that must succeed. A note still open from an earlier save would satisfy it at once, so
 * close that one first when saving twice.
 */
const save = async (page: Page) => {
  await pressSave(page);
  await expect(note(page)).toBeVisible();
};
const closeNote = (page: Page) => main(page).getByRole('button', { name: 'Close' }).click();
const readFields = (page: Page) =>
  main(page)
    .locator('input:not([type=radio], [type=checkbox]), select')
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));

/** Waits for the documents, which contain fields of their own and load last. */
async function waitForDocuments(page: Page) {
  await expect(page.getByRole('searchbox', { name: 'Quick find' })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Page number' })).toBeVisible();
}

test('who tabs through all fields changes nothing, and a save leaves the others alone', async ({
  page,
}) => {
  await waitForDocuments(page);
  const before = await readFields(page);
  // Hidden numbers arrive masked. They are the ones at risk here, as a save could send the
  // asterisks back as if they had been typed.
  expect(before.filter((value) => value.includes('*'))).toEqual([
    '*****1001',
    '************7 80',
    '*******2816',
    '******234F',
  ]);
  await page.getByLabel('First name').focus();
  const last = page.getByRole('button', { name: 'Add a document' });
  const isThere = () => last.evaluate((element) => element === document.activeElement);
  // Stops as soon as the last button has the focus. The limit of 80 keeps a focus trap from
  // looping forever; the check below then fails.
  for (let count = 0; count < 80 && !(await isThere()); count++) await page.keyboard.press('Tab');
  await expect(last).toBeFocused();
  // Both buttons are disabled as long as the form sees no change, so merely passing through a
  // field must not count as one.
  for (const name of ['Discard changes', 'Save']) {
    await expect(page.getByRole('button', { name }).first()).toBeDisabled();
  }
  expect(await readFields(page)).toEqual(before);
  await page.getByLabel('Last name').fill('Novak-Lee');
  await save(page);
  await expect(page.locator('main [aria-invalid=true]')).toHaveCount(0);
  // The expected list changes in this one place, so the comparisons before and after the reload
  // also prove that the other fields kept their values.
  before[before.indexOf('Novak')] = 'Novak-Lee';
  expect(await readFields(page)).toEqual(before);
  await page.reload();
  await expect(zip(page)).toHaveValue('11222');
  await waitForDocuments(page);
  expect(await readFields(page)).toEqual(before);
});

test('a zip code brings its state and city; of an unknown one both stay', async ({ page }) => {
  const city = page.getByLabel('City', { exact: true });
  const state = page.getByLabel('State', { exact: true });
  const enter = async (code: string) => {
    // The wait begins before the typing; started afterwards, it could miss a quick answer and
    // hang.
    const answer = page.waitForResponse(/usa-cities/);
    await zip(page).fill('');
    await zip(page).pressSequentially(code);
    await answer;
  };
  await enter('99999');
  // Brooklyn is already in the field, so the next check would pass immediately. The pause gives a
  // wrong change time to show.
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

test('a state that is typed is the one that is saved, and one that doesn’t exist is none', async ({
  page,
}) => {
  const state = page.getByRole('combobox', { name: 'State' });
  const enter = async (text: string) => {
    await state.fill(text);
    // Leaving the field ends the entry before Save is pressed. Whether the save succeeds is left
    // to the caller.
    await state.press('Tab');
    await pressSave(page);
  };
  // For an unknown ZIP code, all states are offered.
  await zip(page).fill('79999');
  await enter('Texxas');
  await expect(page.getByText('State needs an entry from the list.').first()).toBeVisible();
  // The wrong text must not be treated as an empty field: it gets its own message and stays there
  // to be corrected.
  await expect(page.getByText('State is required.')).toHaveCount(0);
  await expect(state).toHaveValue('Texxas');
  await expect(note(page)).toHaveCount(0);
  // Case doesn't matter: "texas" is accepted and comes back from the service as "Texas".
  await enter('texas');
  await expect(note(page)).toBeVisible();
  await page.reload();
  await expect(state).toHaveValue('Texas');
});

test('a new number takes the place of a hidden one, and hides when it is saved', async ({
  page,
}) => {
  const number = (name: string): Locator => page.getByRole('textbox', { name, exact: true });
  const first = number('Social Security number');
  await first.press('End');
  // A single Backspace empties the whole field, since a masked number can't be edited digit by
  // digit.
  await first.press('Backspace');
  await expect(first).toHaveValue('');
  await first.pressSequentially('219099998');
  await page.getByRole('button', { name: 'Add', exact: true }).click();
  await page.getByRole('menuitem', { name: 'Canadian insurance number' }).click();
  // The keys go to whatever has the focus, so this also relies on the added field being focused
  // after the menu closes.
  await page.keyboard.type('123456789');
  await pressSave(page);
  await expect(
    page.getByText('Canadian insurance number isn’t in the right format.').first(),
  ).toBeVisible();
  await expect(number('Canadian insurance number')).toBeFocused();
  // Both numbers have nine digits, but their Luhn sums differ: 123456789 comes to 47, 046454286 to
  // 50, a multiple of ten. Nothing clears the field first, so the digits must take the place of
  // the refused ones.
  await page.keyboard.type('046454286');
  await save(page);
  await expect(first).toHaveValue('*****9998');
  // Otherwise the next save could be taken as done because of this note.
  await closeNote(page);
  await page.getByRole('button', { name: 'Delete: Canadian insurance number' }).click();
  // The deleted field held the button that was pressed, so the focus needs a new place and goes to
  // Add.
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toBeFocused();
  await save(page);
  await expect(number('Canadian insurance number')).toHaveCount(0);
});

test('each refused field says why until it is changed, and all entries stay', async ({ page }) => {
  const birthday = page.getByLabel('Date of birth');
  const email = page.getByLabel('Work email');
  const phone = page.getByLabel('Home phone').getByRole('textbox');
  await birthday.fill('01/01/2999');
  await email.fill('jorg.weissmuller@halden-voss.example');
  await phone.fill('020 555 0199');
  await pressSave(page);
  await expect(birthday).toHaveAccessibleDescription(/This can’t be a date of birth/);
  await expect(email).toHaveAccessibleDescription(
    /Another employee already uses this email address/,
  );
  await expect(email).toBeFocused();
  const messages = page.locator('.l-anchor-links__inline-messages');
  await expect(messages).toContainText('Date of birth: This can’t be a date of birth.');
  // The phone number isn't refused, but it was part of the refused save and must not be lost with
  // it.
  await expect(phone).toHaveValue('020 555 0199');
  await birthday.fill('09/07/1964');
  // Changing one field takes away its own message only; the email address keeps its reason until
  // it is changed as well.
  await expect(birthday).not.toHaveAccessibleDescription(/can’t be/);
  await expect(email).toHaveAccessibleDescription(/Another employee/);
  await email.fill('zoe@halden-voss.example');
  await save(page);
  await expect(phone).toHaveValue('020 555 0199');
});

test('what is missing, or can’t be sent, stays on the page with its reason', async ({
  page,
  request,
}) => {
  const name = page.getByLabel('First name');
  const sent: string[] = [];
  // Collects the address of each PUT the page makes, so that the test can tell a save stopped in
  // the form from one refused by the service.
  page.on('request', (made) => void (made.method() === 'PUT' && sent.push(made.url())));
  await name.fill('');
  await pressSave(page);
  await expect(name).toHaveAccessibleDescription(/required/);
  await name.fill('Zoë');
  const birthday = page.getByLabel('Date of birth');
  await birthday.fill('12/3');
  await pressSave(page);
  await expect(birthday).toHaveAttribute('aria-invalid', 'true');
  // Neither the empty name nor the half-typed date "12/3" may have left the page.
  expect(sent).toEqual([]);
  await birthday.fill('09/07/1964');

  // Without a number of times, the fault lasts until the faults are deleted below.
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/my-profile', drop: true }],
  });
  await pressSave(page);
  await expect(page.getByText(/can’t be reached/).first()).toBeInViewport();
  await expect(name).toHaveValue('Zoë');
  const elsewhere = page.getByRole('link', { name: 'Preferences' });
  await elsewhere.click();
  // The entry is still unsaved, so the link has to ask first, and staying must keep the name.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
  await expect(name).toHaveValue('Zoë');

  await request.delete('/sandbox/faults');
  await save(page);
  await expect(note(page)).toHaveCount(0, { timeout: 20_000 });
  // Now that everything is saved, the same link leads away without a question.
  await elsewhere.click();
  await expect(page.getByRole('heading', { name: 'Preferences' })).toBeVisible();
});

test('a depot holds from its day on; two on one day can’t be left', async ({ page }) => {
  const depot = page.getByLabel('Depot', { exact: true });
  await expect(depot).toHaveValue('Harbor');
  await page.getByRole('button', { name: /browse.*depot/i }).click();
  const popup = page.getByRole('dialog', { name: 'Changes over time' });
  const dates = popup.getByLabel('Effective date');
  await expect(dates).toHaveCount(3);
  // The new row gets the date of the second one, so two depots would start on one day, and the
  // popup must refuse to close.
  const yesterday = await dates.nth(1).inputValue();
  await popup.getByRole('button', { name: 'Add' }).click();
  await popup.getByLabel('Depot').last().selectOption('Rail yard');
  await dates.last().fill(yesterday);
  await popup.getByRole('button', { name: 'Close' }).last().click();
  await expect(popup.getByText(/its own effective date/).first()).toBeVisible();
  // The row added last is the one in conflict. Without it the popup closes, and the depot is the
  // same as before.
  await popup.getByRole('button', { name: 'Delete' }).last().click();
  await popup.getByRole('button', { name: 'Close' }).last().click();
  await expect(popup).toHaveCount(0);
  await expect(depot).toHaveValue('Harbor');
  await page.locator('.m-ttoc_lookup').getByRole('button', { name: 'Clear' }).click();
  // Clearing doesn't leave the field empty: North gate shows in place of Harbor, and the reload
  // proves that this was saved.
  await expect(depot).toHaveValue('North gate');
  await save(page);
  await page.reload();
  await expect(depot).toHaveValue('North gate');
});

test('several documents change their type together, and keep what else is said of them', async ({
  page,
}) => {
  const table = page.getByRole('table');
  // Finds the three descriptions by how they begin. Waiting for them also ensures that the rows
  // are there before the checkboxes are listed, as all() doesn't wait.
  const descriptions = table.getByRole('cell', { name: /^(Valid|Who|Refresher)/ });
  await expect(descriptions).toHaveCount(3);
  const before = await descriptions.allTextContents();
  for (const box of await table.getByRole('checkbox').all()) {
    // The state is read at each turn and not in advance, because checking one box may check
    // others.
    if (!(await box.isChecked())) await box.check();
  }
  await page.getByRole('button', { name: 'Edit selected' }).click();
  const popup = page.getByRole('dialog');
  await popup.getByRole('combobox', { name: 'Type' }).pressSequentially('Contr');
  await page.getByRole('option', { name: 'Contract' }).click();
  // Escape with a chosen type must ask before it discards anything. After "Keep editing" the
  // choice is still there to be saved.
  await page.keyboard.press('Escape');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(popup).toHaveCount(0);
  await expect(page.getByText('Your changes were saved.')).toBeVisible();
  await expect(table.getByRole('cell', { name: 'Contract' })).toHaveCount(3);
  // Only the type was set, so the descriptions must be the same texts in the same order.
  expect(await descriptions.allTextContents()).toEqual(before);
});
