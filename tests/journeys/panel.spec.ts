/*
 * Drives the checklist dialog and the "Ask HR" dialog and checks which of them is on screen, where
 * the focus goes and which typed text survives when one gives way to the other. The locator
 * functions take a page and describe what to look for, so they stay usable after a navigation.
 * Each test starts with openChecklist, which leaves the note field ready for typing. The tests
 * share the sandbox service: they set its faults, read its request log, and rely on the hook to
 * clear both beforehand.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

// Faults are removed at the start rather than at the end, because the last test finishes with its
// 401 fault still set. Without this, the next test couldn't save.
test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const title = (page: Page) => page.getByRole('main').getByRole('heading', { level: 1 });
const checklist = (page: Page) => page.getByRole('dialog', { name: /first weeks/ });
const question = (page: Page) => page.getByRole('dialog', { name: 'Ask HR' });
const note = (page: Page) => checklist(page).getByLabel('Your note');

/**
 * Precondition: the demo data has exactly one such button for Ioana, since a click on several
 * matches fails. Waiting for the note field keeps the callers from typing into a panel that is
 * still loading.
 */
async function openChecklist(page: Page) {
  await page.goto('/ta/acme.home?demo=1#todo/checklists');
  await page.getByRole('button', { name: /^Open: Ioana/ }).click();
  await expect(note(page)).toBeVisible();
}

test('a checklist stays beside the page, and waits behind a question', async ({
  page,
  request,
}) => {
  await openChecklist(page);
  await expect(page.getByRole('navigation').first()).toBeHidden();
  await page.keyboard.press('Escape');
  // A role locator skips hidden elements, so a count of 0 means that the dialog is closed or
  // hidden from assistive technology too.
  await expect(checklist(page)).toHaveCount(0);
  const opener = page.getByRole('button', { name: /^Open: Ioana/ });
  await expect(opener).toBeFocused();

  await opener.press('Enter');
  await checklist(page).getByText('Order a badge').click();
  // The tick is made in the panel, but the count is read from the page behind it: both have to
  // show the same state.
  await expect(page.getByRole('main')).toContainText('1 of 5 done');
  await note(page).fill('Ask Zoë ab');
  await checklist(page).getByRole('link', { name: 'Go to My profile' }).click();
  await expect(title(page)).toHaveText('My profile');
  await expect(note(page)).toHaveValue('Ask Zoë ab');
  await expect(checklist(page)).toContainText('Saved');

  const ask = page.getByRole('button', { name: 'Ask HR' });
  await ask.click();
  await question(page).getByLabel('Your question').fill('May I?');
  // Only one panel is open at a time. The checklist shrinks to the "Collapsed panel" button, and
  // swapping back removes that button, as nothing waits any more.
  await expect(checklist(page)).toHaveCount(0);
  const edgeButton = page.getByRole('button', { name: 'Collapsed panel' });
  await edgeButton.click();
  await expect(question(page)).toHaveCount(0);
  await expect(edgeButton).toHaveCount(0);
  await expect(note(page)).toHaveValue('Ask Zoë ab');

  await ask.click();
  await expect(question(page).getByLabel('Your question')).toHaveValue('May I?');
  await expect(edgeButton).toBeVisible();
  await question(page).getByRole('button', { name: 'Send question' }).click();
  await expect(question(page)).toContainText('has been sent');
  await page.keyboard.press('Escape');
  await expect(question(page)).toHaveCount(0);
  await expect(ask).toBeFocused();

  // The user has left the page that opened the checklist, so its button can't get the focus back.
  await edgeButton.click();
  await expect(note(page)).toBeVisible();
  await expect(question(page)).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(checklist(page)).toHaveCount(0);
  await expect(page.getByRole('main')).toBeFocused();
  // Takes the bodies of the logged requests whose path ends in /hr/questions. One entry proves
  // that collapsing and reopening the question sent nothing by itself, and that the draft was sent
  // once.
  const { items } = await (await request.get('/sandbox/requests'))
    .json()
    .then((requests: { path: string; body?: { text?: string } }[]) => ({
      items: requests.filter(({ path }) => path.endsWith('/hr/questions')).map(({ body }) => body),
    }));
  expect(items).toEqual([{ text: 'May I?' }]);
});

test('on a phone a step leads to its page, and the checklist waits at the edge', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await openChecklist(page);
  await note(page).fill('half');
  // At this width the same link gives the whole screen to the page, whereas in the wide window the
  // checklist stays open beside it.
  await checklist(page).getByRole('link', { name: 'Go to My profile' }).click();
  await expect(page.getByRole('banner').getByRole('heading')).toHaveText('My profile');
  await expect(page.getByRole('main')).toBeVisible();
  await expect(checklist(page)).toHaveCount(0);
  const edgeButton = page.getByRole('button', { name: 'Collapsed panel' });
  await edgeButton.click();
  await expect(note(page)).toHaveValue('half');
  await expect(page.getByRole('main')).toBeHidden();

  await checklist(page).getByRole('link', { name: 'Go to People' }).click();
  // The lower edge of the button has to lie above the top of the bar: with y 600 and height 48,
  // the bar must start below 648. A bar without a box counts as 0, which fails the comparison.
  const [edge, bar] = await Promise.all([
    edgeButton.boundingBox(),
    page.getByRole('button', { name: 'Share list' }).boundingBox(),
  ]);
  expect((edge?.y ?? 0) + (edge?.height ?? 0)).toBeLessThan(bar?.y ?? 0);
});

test('a note that can’t be saved stays, also when its panel has closed', async ({
  page,
  request,
}) => {
  await openChecklist(page);
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/checklists', status: 503 }],
  });
  await note(page).fill('Ask Zoë');
  await expect(checklist(page)).toContainText('isn’t saved yet');
  // Closing happens while the save still fails, so the text has to be kept somewhere other than in
  // the panel's own field.
  await checklist(page).getByRole('button', { name: 'Close' }).click();
  await expect(checklist(page)).toHaveCount(0);
  await page.getByRole('button', { name: /^Open: Ioana/ }).click();
  await expect(note(page)).toHaveValue('Ask Zoë');
  await request.delete('/sandbox/faults');
  await checklist(page).getByRole('button', { name: 'Try again' }).click();
  await expect(checklist(page)).toContainText('Saved');
  // The reload empties the page's memory, so the note that comes back must have been stored.
  await page.reload();
  await page.getByRole('button', { name: /^Open: Ioana/ }).click();
  await expect(note(page)).toHaveValue('Ask Zoë');

  // The note that the user has typed in the checklist's panel is still there after the session ends.
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/checklists', status: 401 }],
  });
  await note(page).fill('Ask Zoë and Bram');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Not now' }).click();
  await expect(checklist(page)).toContainText('isn’t saved yet');
  await expect(note(page)).toHaveValue('Ask Zoë and Bram');
});
