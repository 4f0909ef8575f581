/*
 * Lets two tabs edit the same profile, letter or chart, to see how their changes are merged. Both
 * tabs load before either saves, so the later one saves from outdated data. Changes to different
 * parts are combined silently. A change to the same part brings a warning and keeps what was
 * typed, and saving again replaces the other tab's version.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { expect, test } from './journey';

const CHANGED = /Someone has changed this since you opened it/;

/** Opens the same page in two tabs, both with the latest data from the service. */
async function openTwice(context: BrowserContext, route: string) {
  // The tuple type tells TypeScript that both tabs exist when callers destructure them.
  const tabs = [await context.newPage(), await context.newPage()] as const;
  for (const tab of tabs) {
    await tab.goto(`/ta/acme.home?demo=1#${route}`);
    // Both tabs must have their data before a test saves in one of them. Otherwise the second
    // could load the new version, and there would be no conflict.
    await expect(tab.getByRole('main').getByRole('heading', { level: 1 })).toBeVisible();
  }
  return tabs;
}
/** Saves, and waits for the response, since the message about the previous save may still be visible. */
async function save(tab: Page) {
  // Starts waiting before the key is pressed, so that a fast response isn't missed. It accepts any
  // PUT of this tab, whatever its status, so callers check the outcome themselves.
  const answer = tab.waitForResponse((response) => response.request().method() === 'PUT');
  await tab.getByRole('main').getByRole('button', { name: 'Save' }).first().press('Enter');
  await answer;
}

test('a profile keeps what another tab has saved, and tells before it replaces that', async ({
  context,
}) => {
  const [first, second] = await openTwice(context, 'employee/home');
  const street = (tab: Page) => tab.getByLabel('Street').first();
  const phone = (tab: Page, name: string) => tab.getByLabel(name).getByRole('textbox');
  const saved = (tab: Page) => tab.getByText('Your profile was saved.');
  await street(first).fill('5 Harbor Road');
  await phone(first, 'Home phone').fill('20 555 0199');
  await save(first);
  await expect(saved(first)).toBeVisible();

  await second.getByLabel('Last name').fill('Novak-Lee');
  await phone(second, 'Mobile phone').fill('20 555 0177');
  await save(second);
  await expect(saved(second)).toBeVisible();
  // The second tab was loaded before the street was saved and hasn't been reloaded, so its own
  // save has to bring in these values.
  await expect(street(second)).toHaveValue('5 Harbor Road');
  await expect(phone(second, 'Home phone')).toHaveValue('20 555 0199');

  // Both tabs change the street. The first one still has the old data, so saving there shows a warning.
  await street(second).fill('7 Harbor Road');
  await phone(second, 'Home phone').fill('20 555 0133');
  await phone(second, 'Mobile phone').fill('20 555 0144');
  await save(second);
  // No warning is expected here: the tab has taken over the first one's changes with its previous
  // save, so nothing newer is stored.
  await expect(street(second)).toHaveValue('7 Harbor Road');
  await street(first).fill('9 Harbor Road');
  await phone(first, 'Home phone').fill('20 555 0166');
  await save(first);
  await expect(first.getByText(CHANGED).first()).toBeInViewport();
  // Names just the parts that both tabs have changed. The last name isn't among them, since the
  // first tab never touched it.
  await expect(first.getByText(/Home address, Phones: Someone/).first()).toBeVisible();
  await expect(street(first)).toHaveValue('9 Harbor Road');
  await expect(first.getByLabel('Last name')).toHaveValue('Novak-Lee');
  await expect(phone(first, 'Home phone')).toHaveValue('20 555 0166');
  // Phones are merged one by one: the home phone keeps the number typed here, while the mobile
  // phone takes the one from the second tab.
  await expect(phone(first, 'Mobile phone')).toHaveValue('20 555 0144');
  // The first tab has been warned and now holds the latest data, so the same save goes through.
  await save(first);
  await expect(saved(first)).toBeVisible();
  await second.reload();
  await expect(street(second)).toHaveValue('9 Harbor Road');
});

test('two people write a letter: neither loses a word without being told', async ({ context }) => {
  const [first, second] = await openTwice(context, 'settings/letters?id=1');
  const text = (tab: Page) => tab.frameLocator('.c-text-editor iframe').locator('body');
  const title = (tab: Page) => tab.getByRole('textbox', { name: 'Title' });
  const saved = (tab: Page) => tab.getByText('The letter was saved', { exact: false });
  // The text arrives in the editor's iframe after the page itself, and typing before that would
  // not add to the letter.
  for (const tab of [first, second]) await expect(text(tab)).not.toBeEmpty();
  await text(first).press('Control+End');
  await text(first).pressSequentially('Bring gloves.');
  await save(first);
  await expect(saved(first)).toBeVisible();

  // One tab has changed the text and the other the title, so both changes fit together without a
  // warning.
  await title(second).fill('Shifts in the frost');
  await save(second);
  await expect(saved(second)).toBeVisible();
  await expect(text(second)).toContainText('Bring gloves.');

  // Now both tabs have changed the title, so this save must be stopped first.
  await title(first).fill('Shifts in the snow');
  await save(first);
  await expect(first.getByText(CHANGED)).toBeInViewport();
  await expect(title(first)).toHaveValue('Shifts in the snow');
  await save(first);
  await expect(saved(first)).toBeVisible();
});

test('a chart that two tabs have renamed can be saved once the second has been told', async ({
  context,
}) => {
  const [first, second] = await openTwice(context, 'reports/overview');
  const rename = async (tab: Page, title: string) => {
    await tab.getByRole('button', { name: /^Actions for/ }).click();
    await tab.getByRole('menuitem', { name: 'Edit' }).click();
    await tab.getByRole('dialog').getByRole('textbox', { name: 'Title' }).fill(title);
    // saveForm is declared below, which works because rename is first called after that
    // declaration has run.
    await saveForm(tab);
  };
  const saveForm = (tab: Page) =>
    tab.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  await first.getByRole('button', { name: 'Add a chart' }).click();
  await first
    .getByRole('dialog')
    .getByRole('combobox', { name: 'Categories' })
    .selectOption('Department');
  await saveForm(first);
  await expect(first.getByRole('button', { name: /^Actions for/ })).toBeVisible();
  // Gives the second tab the new chart under its first name, before the other tab renames it.
  await second.reload();
  await rename(first, 'Hers');
  await expect(first.getByRole('heading', { name: 'Hers' })).toBeVisible();
  await rename(second, 'His');
  await expect(second.getByText(CHANGED)).toBeVisible();
  // The second tab has loaded the name that the first one has saved.
  await expect(second.getByRole('heading', { name: 'Hers', includeHidden: true })).toBeAttached();
  // The dialog is still open with "His" in it, so saving once more is enough to replace "Hers".
  await saveForm(second);
  await expect(second.getByRole('heading', { name: 'His' })).toBeVisible();
});
