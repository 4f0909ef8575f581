/*
 * Plays a support conversation from both sides: the page sends as the user, while requests to the
 * sandbox's desk make the other side speak, go down or fail. One test follows an unfinished draft
 * and new answers across pages and a reload. The other breaks the sending in several ways, then
 * compares the whole list with what a reload brings back.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

const HOME = '/ta/acme.home?demo=1#dashboard/home';
const WITHOUT_HELP = '#employee/settings';

test.beforeEach(async ({ request }) => {
  await request.post('/sandbox/reset');
});

const setDesk = (request: APIRequestContext, data: object) =>
  request.post('/sandbox/desk', { data });
const getField = (page: Page) => page.getByRole('textbox', { name: 'Write a message' });

async function openChat(page: Page) {
  await page.getByRole('button', { name: /^Help/ }).click();
  await page.getByRole('tab', { name: 'Support chat' }).click();
  await expect(getField(page)).toBeEditable();
}

async function send(page: Page, text: string) {
  await getField(page).fill(text);
  await getField(page).press('Enter');
}

/** The messages in the chat, beginning with the first one of today. */
const listSaid = async (page: Page) => {
  // The board may hold older messages, so the list is cut at the first message that the tests
  // send. If that text is missing, indexOf gives -1 and slice returns just the last message, so
  // call this after sending it.
  const all = await page.locator('.c-messages-board__msg').allTextContents();
  return all.slice(all.indexOf('My badge is broken'));
};

test('a chat goes along to pages without help, and tells of answers, after a reload too', async ({
  page,
  request,
}) => {
  // Signs in, and closes the user's toast about a document, which would cover the toast of the chat.
  await page.request.get('/ta/rest/ui/bootstrap/me?demo=1');
  await page.request.put('/ta/rest/ui/analytics/navix/actions/close');
  await page.goto(HOME);
  await openChat(page);
  await send(page, 'My badge is broken');
  await expect(page.getByText('Mara Lindqvist has joined the chat')).toBeVisible();
  await getField(page).fill('Half a sen');
  // Changing the hash keeps the document alive, so here the draft has to survive a change of
  // route. The reload further down is the harder case.
  await page.evaluate((hash) => {
    location.hash = hash;
  }, WITHOUT_HELP);
  await expect(page.getByRole('heading', { name: 'Preferences' })).toBeVisible();
  await expect(page.getByText('Is it about one of these?')).toBeVisible();
  await expect(getField(page)).toHaveValue('Half a sen');

  // The chat is closed before the desk speaks, so that the answer has to be announced by the
  // button.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await setDesk(request, { say: ['It works again.'] });
  await page.getByRole('button', { name: 'View message' }).click();
  await expect(page.getByText('It works again.')).toBeVisible();

  await page.reload();
  await setDesk(request, { say: ['Does it?'] });
  await page.getByRole('button', { name: 'View message' }).click();
  await expect(page.getByText('Does it?')).toBeVisible();
  await expect(getField(page)).toHaveValue('Half a sen');
  await expect(page.getByRole('button', { name: 'View message' })).toHaveCount(0);
});

test('whatever happens on the way, each line stands there once', async ({ page, request }) => {
  await page.goto(HOME);
  await openChat(page);
  await send(page, 'My badge is broken');
  await expect(page.getByText('Is it about one of these?')).toBeVisible();

  await setDesk(request, { isDown: true });
  await send(page, 'Hello?');
  await setDesk(request, { say: ['One.', 'Two.'] });
  await expect(page.getByText('Not sent yet')).toBeVisible();
  await setDesk(request, { isDown: false });
  await expect(page.getByText('Not sent yet')).toHaveCount(0);
  await expect(page.getByText('Two.')).toBeVisible();

  // The computed key posts { refuse: 1 } and then { lose: 1 }, and each time the message needs
  // "Try again" before it counts as sent.
  for (const fault of ['refuse', 'lose']) {
    await setDesk(request, { [fault]: 1 });
    await send(page, `To ${fault}`);
    await page.getByRole('button', { name: 'Try again' }).click({ timeout: 20_000 });
    await expect(page.getByText(/^Not sent|^Sending/)).toHaveCount(0);
  }
  // The agent replies to each of the messages.
  await expect(page.getByText('Is it about one of these?')).toHaveCount(4, { timeout: 20_000 });
  // Four replies belong to "My badge is broken", "Hello?", "To refuse" and "To lose". Once they
  // are there, the list is complete enough to be compared after the reload.
  const said = await listSaid(page);
  const own = said.filter((text) => /^(?:Hello|One|Two|To )/.test(text));
  // "Hello?" was typed before the desk said its two lines but got through after them, so it stands
  // below them. toEqual also fails on a line that appears twice.
  expect(own).toEqual(['One.', 'Two.', 'Hello?', 'To refuse', 'To lose']);
  await page.reload();
  await openChat(page);
  await expect.poll(() => listSaid(page)).toEqual(said);
});
