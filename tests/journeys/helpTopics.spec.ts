/*
 * Checks the topics, checklists and links inside the help panel, and how the panel shares the
 * screen with toasts, collapsed dialogs and other floating parts. The tests act on the real page
 * by role and name, and the simulated service is reset before each, since ticked steps and
 * dismissed topics change its data. Several tests compare two places that show the same state,
 * such as a checklist in the help and in its own dialog, or the panel before and after a reload.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const help = (page: Page) => page.getByRole('dialog', { name: 'Help' });
const openHelp = (page: Page) => page.getByRole('button', { name: /^Help/ }).click();
/** Opens the help on phones, where the site's header has no room for the help button. */
async function openHelpInMenu(page: Page) {
  // The account button is found by the end of its name, so this works for whichever user is signed
  // in.
  await page.getByRole('button', { name: /’s account$/ }).click();
  await page.getByRole('menuitem', { name: 'Help' }).click();
}

/** Pairs of elements that float above the page and cover each other. */
const findCovered = (page: Page) =>
  page.evaluate(async () => {
    const selector =
      '.c-toast, .c-collapsible-panel-button__view, .c-feedback-button__container, #_go-top-btn, #_page-footer';
    // Elements that are still moving would give passing overlaps. Waits for transitions alone,
    // because an endless animation would never finish, and uses allSettled because a cancelled
    // transition rejects its promise.
    const moves = document.getAnimations().filter((move) => move instanceof CSSTransition);
    await Promise.allSettled(moves.map(({ finished }) => finished));
    // Leaves out elements that are in the document but hidden or fully transparent, since they
    // cover nothing that a user sees.
    const floating = [...document.querySelectorAll(selector)].filter((element) =>
      element.checkVisibility({ visibilityProperty: true, opacityProperty: true }),
    );
    // Compares each element with those after it, so a pair is reported once: three elements give
    // the pairs 1-2, 1-3 and 2-3.
    return floating.flatMap((one, index) =>
      floating.slice(index + 1).flatMap((other) => {
        const [a, b] = [one.getBoundingClientRect(), other.getBoundingClientRect()];
        // Boxes that merely touch count as apart: a right edge at 100 and a left edge at 100 don't
        // overlap.
        const isApart =
          a.right <= b.left || b.right <= a.left || a.bottom <= b.top || b.bottom <= a.top;
        return isApart ? [] : `${one.id || one.className} and ${other.id || other.className}`;
      }),
    );
  });

test('steps are ticked and followed by keyboard, whatever becomes of the answers', async ({
  page,
  request,
}) => {
  // The low window makes the panel's content taller than its box. Without that it couldn't be
  // scrolled to 90.
  await page.setViewportSize({ width: 1280, height: 500 });
  await page.goto('/ta/acme.home?demo=1#todo/checklists');
  await openHelp(page);
  await help(page).getByRole('tab', { name: 'My topics' }).click();
  await help(page).getByRole('button', { name: 'Ioana Pătrașcu’s first weeks' }).press('Enter');
  const step = help(page).getByRole('checkbox', { name: 'Check how she can reach you' });
  const match = 'PUT /ta/rest/ui/personal-experience/checklists';
  // Must be set before the step is ticked, and hits that one request. The tick has to be there all
  // the same after the message is confirmed.
  await request.post('/sandbox/faults', { data: [{ match, lose: true, times: 1 }] });
  await step.press('Space');
  await page.getByRole('button', { name: 'OK' }).press('Enter');
  await expect(step).toBeChecked();
  // One of the five steps is done, and 1 / 5 is 20%.
  await expect(help(page)).toContainText('20%');

  const content = help(page).locator('.c-support-panel-container__content');
  await content.evaluate((element) => element.scrollTo(0, 90));
  await help(page).getByRole('button', { name: 'Check how she can reach you' }).press('Enter');
  await expect(page.getByRole('main').getByRole('heading', { level: 1 })).toHaveText('My profile');
  await expect(step).toBeChecked();
  // Reads the position once, without retrying, so it has to follow the checks that the new page is
  // there.
  expect(await content.evaluate((element) => element.scrollTop)).toBe(90);
});

test('a step that is ticked in the help is done in the checklist that waits, too', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1#todo/checklists');
  await page.getByRole('button', { name: /^Open: Ioana/ }).click();
  const checklist = page.getByRole('dialog', { name: /first weeks/ });
  await expect(checklist).toContainText('0 of 5 done');
  await openHelp(page);
  await help(page).getByRole('tab', { name: 'My topics' }).click();
  await help(page).getByRole('button', { name: 'Ioana Pătrașcu’s first weeks' }).click();
  await help(page).getByRole('checkbox', { name: 'Check how she can reach you' }).click();
  // One tick must reach three places: this short count, the list on the page and the dialog that
  // is opened again below.
  await expect(page.getByText('1/5')).toBeVisible();
  await expect(page.getByRole('main')).toContainText('1 of 5 done');
  await page.getByRole('button', { name: 'Collapsed panel' }).click();
  await expect(checklist).toContainText('1 of 5 done');
});

test('a callout leads to its topic, which is read from then on', async ({ page }) => {
  await page.goto('/ta/acme-test.home?demo=1#dashboard/home');
  // Waits for two toasts, since the user also gets one about a document. Either may be in front.
  await expect(page.locator('.c-toast')).toContainText('of 2');
  const look = page.getByRole('button', { name: 'Have a look' });
  // isVisible answers at once instead of waiting, which is why both toasts must have arrived
  // before.
  if (!(await look.isVisible())) await page.getByRole('button', { name: 'Previous' }).click();
  await look.click();
  await expect(help(page)).toContainText('Hours that are still open');
  await help(page).getByLabel('Don’t show this topic again').click();
  await help(page).getByRole('button', { name: 'Back' }).click();
  // Waits for a topic that stays, so that the missing one isn't taken for a list that hasn't
  // loaded yet.
  await expect(help(page).getByRole('button', { name: /^How hours/ })).toBeVisible();
  await expect(help(page).getByRole('button', { name: /^What is new/ })).toHaveCount(0);
  await page.reload();
  await openHelp(page);
  await help(page).getByRole('tab', { name: 'My topics' }).click();
  await expect(help(page).getByRole('button', { name: /^How hours/ })).toBeVisible();
  await expect(help(page).getByRole('button', { name: /^What is new/ })).toHaveCount(0);
});

test('on a phone, notes wait behind the help, and what floats covers nothing else', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/ta/acme.home?demo=1#todo/checklists');
  await page.getByRole('button', { name: /^Open: Your first week/ }).click();
  await openHelpInMenu(page);
  await help(page).getByRole('button', { name: 'Close' }).click();
  // Changes the page by its hash instead of loading it anew, so what was opened before stays open.
  await page.evaluate(() => {
    location.hash = 'dashboard/home';
  });
  const note = page.locator('.c-toast');
  await expect(note).toBeVisible();
  await openHelpInMenu(page);
  await expect(help(page)).toBeVisible();
  await expect(note).toBeHidden();
  await help(page).getByRole('button', { name: 'Close' }).click();
  await expect(note).toBeVisible();

  const layout = page.locator('#_layout');
  // The last value lies beyond the end, and the browser stops at the bottom.
  for (const top of [0, 400, 9999]) {
    await layout.evaluate((element, place) => element.scrollTo(0, place), top);
    // Polls, because floating parts may need a moment to react to the scrolling.
    await expect.poll(() => findCovered(page)).toEqual([]);
  }
});

test('on a large screen, too, all that a search finds can be reached', async ({ page }) => {
  await page.setViewportSize({ width: 2560, height: 1440 });
  await page.goto('/ta/acme.home?demo=1#dashboard/home');
  await openHelp(page);
  await help(page).getByRole('tab', { name: 'Helpful links' }).click();
  const results = help(page).getByRole('list', { name: 'Results' }).getByRole('link');
  const more = help(page).getByRole('button', { name: 'Load more' });
  await expect(more).toBeVisible();
  while (await more.isVisible()) {
    // The count before the press is also the index of the first new result: after 20 results,
    // nth(20) is the 21st. Waiting for its focus also keeps the loop from looking at the button
    // before the new results are there.
    const count = await results.count();
    await more.press('Enter');
    await expect(results.nth(count)).toBeFocused();
  }
  expect(await results.count()).toBeGreaterThan(50);

  await help(page).getByRole('searchbox').fill('missing punch');
  await help(page).getByRole('searchbox').press('Enter');
  await expect(results.first()).toHaveText('Missing punch');
});
