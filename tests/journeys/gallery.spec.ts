/*
 * Opens the component examples in a browser and gathers their accessibility problems: for every
 * example page in three looks and at phone size, and for each listed chain of button presses that
 * opens something above a page. The helpers return lists that are compared with an empty one, so a
 * failure prints the problems themselves. The last test checks that the gallery's own list of
 * examples folds away on a phone.
 */
import { listExamples } from '../../tools/examples.js';
import { findBarriers } from './findBarriers';
import { findFaintRings } from './findFaintRings';
import { expect, test } from './journey';
import { openExamples } from './openExamples';

/** The second look only changes colours and sizes, so only the rules about these are checked in it. */
const LOOKS = [
  { look: '', fifties: 10 },
  {
    look: '&surface=dark&density=compact',
    rules: ['color-contrast', 'link-in-text-block', 'target-size'],
  },
  { look: '&buttons=classic&surface=dark' },
];
const PHONE = { width: 360, height: 740 };

test.beforeEach(({ page }) => page.emulateMedia({ reducedMotion: 'reduce' }));

for (const { page: name } of listExamples()) {
  test(`${name} is accessible in each look`, async ({ page }) => {
    const problems: string[] = [];
    // Separates the address part from the other properties, which go to findBarriers as they are.
    // The third look has none, so it passes an empty object.
    for (const { look, ...options } of LOOKS) {
      await openExamples(page, `?page=${name}${look}`);
      const barriers = await findBarriers(page, '.gallery__surface', options);
      const rings = await findFaintRings(page);
      problems.push(...[...barriers, ...rings].map((problem) => `${look} ${problem}`));
    }
    // Must come after the loop, so that the three looks are shown at the default size.
    await page.setViewportSize(PHONE);
    await openExamples(page, `?page=${name}`);
    const barriers = await findBarriers(page, '.gallery__surface');
    problems.push(...barriers.map((problem) => `phone ${problem}`));
    expect(problems).toEqual([]);
  });
}

// Each row has a page and then the buttons to press in order. The last button must differ from
// that of the other rows, since it alone makes the title, and Playwright rejects equal titles in a
// file.
for (const [example, ...buttons] of [
  ['Modal', 'Error'],
  ['Modal', 'Session ends'],
  ['Modal', 'Typed confirmation'],
  ['Modal', 'Long text'],
  ['Popup', 'Many rows'],
  ['Popup', 'Open shift', 'Swap shift', 'Ask Bram Ødegård'],
  ['Popup', 'Filter employees'],
  ['ToastMessages', 'New role'],
  ['NavixAIPanel', 'Product help'],
  ['SplitButton', 'More actions'],
  ['Dates', 'Open calendar'],
  ['Pagination', 'Page'],
  ['Pagination2', '20 per page'],
  ['Pagination2', 'Page 3 of 62, more choices'],
  ['ChatInput', 'Show 4 more files'],
  ['Share', 'Share a view'],
  ['Wizard', 'Who works there'],
  ['TextEditor', 'Write'],
  ['TextEditor', 'Write', 'Insert image'],
  ['TextEditor', 'Write', 'Insert video'],
  ['Lookups', 'Choose two devices'],
  ['EntityLookups', 'Browse Employees'],
  ['TreeLookups', 'Browse Pages in the menu'],
  ['EmployeeLookupInput', 'Browse'],
  ['EmployeeLookupInput', 'Browse', 'Selected (8)'],
  ['AdvancedFilter', 'Edit filter'],
  ['Expressions', 'Change the expression'],
  ['CustomColumns', 'Custom columns'],
  ['Signatures', 'Sign'],
  ['Previews', 'Preview'],
  ['Messages', 'To whom one chooses', 'Send'],
  ['Messages', 'Documents'],
  ['Messages', 'Add tags'],
]) {
  test(`what "${buttons.at(-1)}" opens above the page is accessible`, async ({ page }) => {
    await openExamples(page, `?page=${example}`);
    // The ending "dialog" matches the role "alertdialog" as well.
    const opened = page.locator('.c-toast, .popover, [role$="dialog"]');
    for (const [index, name] of buttons.entries()) {
      // Looks for further buttons only in popups, since the page below may use the same names.
      const place = index ? opened : page;
      await place.getByRole('button', { name, exact: true }).last().click();
    }
    // The last press may still be taking effect, and a check made too early would see just the
    // page below.
    await opened.last().waitFor();
    expect(await findBarriers(page, 'body')).toEqual([]);
  });
}

test('on a phone the list of examples is folded away until it is asked for', async ({ page }) => {
  await page.setViewportSize(PHONE);
  await page.goto('/gallery/?page=Button');
  const link = page.getByRole('link', { name: 'Accordion' });
  await expect(page.getByRole('button', { name: 'Remove access' })).toBeVisible();
  // An element that doesn't exist counts as hidden, too, so the example has to be visible before
  // this says anything.
  await expect(link).toBeHidden();
  await page.getByRole('button', { name: 'Button', exact: true }).click();
  await link.click();
  await expect(page.getByRole('button', { name: 'Accordion' })).toBeVisible();
  await expect(link).toBeHidden();
});
