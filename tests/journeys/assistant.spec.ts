/*
 * Checks the assistant both in the panel beside the page and on a page of its own. Most tests open
 * the panel, ask something and wait for a reply; some make the service fail for a while by posting
 * faults to the sandbox, and delete these before trying again. Reloads and closed panels show what
 * of a conversation is kept. The last test measures how much script opening the panel loads.
 */
import type { Locator, Page, Request } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  // Deletes faults that an earlier test may have left on the server, which would make this one's
  // requests fail.
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const panel = (page: Page) => page.getByRole('dialog', { name: 'Navix AI' });
/**
 * Takes the place to look in, because the panel and the assistant's own page can both show this
 * field at the same time.
 */
const composer = (place: Locator) => place.getByRole('textbox', { name: 'Ask anything' });

async function openPanel(page: Page) {
  await page.goto('/ta/acme.home?demo=1#dashboard/home');
  await page.getByRole('button', { name: 'Navix AI' }).click();
  // Waits for the focus because some callers type with `page.keyboard`, whose keys go to whatever
  // has the focus.
  await expect(composer(panel(page))).toBeFocused();
}

test('the assistant answers beside the page, which may change meanwhile or be loaded anew', async ({
  page,
}) => {
  await openPanel(page);
  await page.keyboard.type('Hello');
  await page.keyboard.press('Enter');
  // Leaves the page right after the question, without waiting for the reply, which must still
  // arrive in the panel.
  await page.getByRole('main').getByRole('link', { name: 'Timesheet' }).click();
  await expect(panel(page).getByText(/^Hello Amélie/)).toBeVisible();
  await composer(panel(page)).press('Escape');
  await expect(panel(page)).toHaveCount(0);

  // The conversation must outlast the page, so the same reply is expected without asking again.
  await page.reload();
  await page.getByRole('button', { name: 'Navix AI' }).click();
  await expect(panel(page).getByText(/^Hello Amélie/)).toBeVisible();
  await panel(page).getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  // The introduction stands where the messages were, which shows that the conversation is empty.
  await expect(panel(page).getByText('Ask me about hours')).toBeVisible();
});

test('what is asked on the page of its own isn’t shown in the panel beside it', async ({
  page,
}) => {
  await openPanel(page);
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('link', { name: 'Assistant' }).click();
  // Limits the search to the main area, since the panel stays open beside it with the same field.
  const main = page.getByRole('main');
  await composer(main).fill('Hello');
  await composer(main).press('Enter');
  await expect(main.getByText(/^Hello Amélie/)).toBeVisible();
  await expect(panel(page).getByText('Ask me about hours')).toBeVisible();
});

test('on a phone that page leads back, or keeps the site’s header', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 740 });
  await page.goto('/ta/acme.home?demo=1#dashboard/home');
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('link', { name: 'Assistant' }).click();
  const main = page.getByRole('main');
  await expect(composer(main)).toBeVisible();
  // Reached through the menu, the page hides the site's header and offers a way back instead.
  await expect(page.getByRole('banner')).toBeHidden();
  await main.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('banner')).toBeVisible();

  // Going to an address that differs only after the # wouldn't load the page anew. The blank page
  // in between makes it a fresh start, where the header stays.
  await page.goto('about:blank');
  await page.goto('/ta/acme.home?demo=1#assistant/chat');
  await expect(composer(main)).toBeVisible();
  await expect(page.getByRole('banner')).toBeVisible();
});

test('at 400 % zoom there is room for the conversation, and a long answer begins at its top', async ({
  page,
}) => {
  // A window of 1280 by 1024 pixels has this size at 400 % zoom: 1280 / 4 = 320 and 1024 / 4 =
  // 256.
  await page.setViewportSize({ width: 320, height: 256 });
  await openPanel(page);
  await page.keyboard.type('How many hours did my team work?');
  await page.keyboard.press('Enter');
  // Waits for a late part of the reply to exist, not to be visible, since it may lie below the
  // part that is in view.
  await expect(panel(page).getByText('This is how they get paid')).toBeAttached();
  const beginning = panel(page).getByText('Your team', { exact: true });
  await expect(beginning).toBeInViewport();
  // Measures the element two levels above the list as the room for the conversation, which must be
  // over 100 of the 256 pixels high.
  const area = await panel(page).getByRole('list', { name: 'Conversation' }).locator('../..');
  expect((await area.boundingBox())?.height).toBeGreaterThan(100);
});

test('a question about a file waits with it for the service', async ({ page, request }) => {
  await openPanel(page);
  const file = { name: 'hours.csv', mimeType: 'text/csv', buffer: Buffer.from('a,b\n1,2') };
  await panel(page).locator('input[type=file]').first().setInputFiles(file);
  await expect(panel(page).getByText('hours.csv')).toBeVisible();
  // Comes after the file is shown, so that the question fails and not the attaching. The match
  // covers each POST below this path.
  await request.post('/sandbox/faults', { data: [{ match: 'POST /ta/rest/', status: 503 }] });
  await composer(panel(page)).fill('What is in this file?');
  await composer(panel(page)).press('Enter');
  await expect(panel(page).getByText('Not sent')).toBeVisible();
  await request.delete('/sandbox/faults');
  await panel(page).getByRole('button', { name: 'Send message again' }).click();
  // The file isn't attached again, so a table about its columns shows that it was kept with the
  // unsent question.
  await expect(panel(page).getByRole('table')).toContainText('Column');
});

test('what can’t be sent waits, also while the panel is closed', async ({ page, request }) => {
  await openPanel(page);
  // Fails only the sending of messages to this agent, while other requests go through.
  await request.post('/sandbox/faults', {
    data: [{ match: 'POST /ta/rest/ui/ai/agents/1/messages', status: 503 }],
  });
  await page.keyboard.type('Hello');
  await page.keyboard.press('Enter');
  await expect(panel(page).getByText('Not sent')).toBeVisible();
  // The fault is lifted while the panel is closed; the unsent message must still be there, with
  // its button, when it opens.
  await page.keyboard.press('Escape');
  await request.delete('/sandbox/faults');
  await page.getByRole('button', { name: 'Navix AI' }).click();
  await panel(page).getByRole('button', { name: 'Send message again' }).click();
  await expect(panel(page).getByText(/^Hello Amélie/)).toBeVisible();
});

test('time off is asked for in a reply, which waits behind another panel and for the service', async ({
  page,
  request,
}) => {
  await page.goto('/ta/acme.home?demo=1#todo/checklists');
  const button = page.getByRole('button', { name: 'Navix AI' });
  await button.click();
  await composer(panel(page)).fill('Two days off from August 3');
  await composer(panel(page)).press('Enter');
  // Locators are looked up anew at each use, so `accept` and `reason` still work after the panel
  // was closed or the page loaded again.
  const accept = panel(page).getByRole('button', { name: 'Send request' });
  await panel(page).getByText('Half a day').click();
  // Sends without a reason at first, to see that the reply's form checks its fields.
  await accept.click();
  await expect(panel(page).getByText('Reason is required.').first()).toBeVisible();
  const reason = panel(page).getByRole('textbox', { name: 'Reason' });
  await reason.fill('Dentist');

  // Opening an entry of the list puts another panel in the assistant's place; what was typed must
  // survive that.
  await page.getByRole('button', { name: /^Open: Ioana/ }).click();
  await expect(panel(page)).toHaveCount(0);
  await button.click();
  await expect(reason).toHaveValue('Dentist');
  // `drop` makes the service seem unreachable, unlike the status 503 in other tests, which is an
  // answer.
  await request.post('/sandbox/faults', { data: [{ match: 'POST /ta/rest/', drop: true }] });
  await accept.press('Enter');
  await expect(panel(page).getByText(/can’t be reached/)).toBeVisible();
  await expect(reason).toHaveValue('Dentist');
  await request.delete('/sandbox/faults');
  await accept.press('Enter');
  await expect(panel(page).getByText(/^Your request was sent/)).toBeVisible();
  await expect(composer(panel(page))).toBeFocused();

  // Loads the site afresh, so the request in the list and the reply in the panel come from what
  // was stored.
  await page.goto('about:blank');
  await page.goto('/ta/acme.home?demo=1#time/timeoff');
  await expect(
    page.getByRole('main').getByRole('button', { name: /^Withdraw: Aug/ }),
  ).toBeVisible();
  await button.click();
  await expect(reason).toHaveValue('Dentist');
  // The reply still shows its reason but no button, so the same request can't be sent twice.
  await expect(accept).toHaveCount(0);
});

test('opening it loads little, and nothing for forms, tables or charts', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#dashboard/home');
  const button = page.getByRole('button', { name: 'Navix AI' });
  await expect(button).toBeVisible();
  // Waits until the page is complete, and has loaded the code that each page loads ahead.
  await expect(page.locator('.site-letters__author').first()).toBeAttached();
  await expect(page.getByRole('button', { name: 'Help' })).toBeVisible();
  await page.waitForLoadState('networkidle');
  const sizes: Promise<number>[] = [];
  const weigh = (request: Request) => {
    // Looks at the path alone, so a script with a query, such as `a.js?v=1`, counts as well.
    if (!new URL(request.url()).pathname.endsWith('.js')) return;
    // Counts each script once: it is loaded first, and then read from the cache, where it has no size.
    sizes.push(request.sizes().then(({ responseBodySize }) => Math.max(0, responseBodySize)));
  };
  // Listens only from here on, when the page is quiet, so that the scripts of the page itself
  // aren't counted.
  page.on('requestfinished', weigh);
  await button.click();
  await expect(panel(page).getByText('Ask me about hours')).toBeVisible();
  await page.waitForLoadState('networkidle');
  // Stops before the page closes, since the sizes of its last requests couldn't be read then.
  page.off('requestfinished', weigh);
  const weight = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  // A sum of zero would pass the limit below without having measured anything.
  expect(weight).toBeGreaterThan(0);
  // The sizes are in bytes, so the limit is 80 kB: 79,999 passes and 80,000 doesn't.
  expect(weight / 1000).toBeLessThan(80);
});
