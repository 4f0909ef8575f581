/*
 * Walks through the site in a browser as its users would, and checks what they see while the
 * service answers, refuses, is late or loses its answer. The tests share a sandbox that holds the
 * data, the faults set for matching requests, a log of what was sent, and the current user. Faults
 * and data are cleared before a test; a test that switches to user 1002 goes back to 1001 itself
 * at its end. A fault has to be set before the step whose request it should hit, and the log is
 * read after that step.
 */
import type { APIRequestContext, FrameLocator, Locator, Page } from '@playwright/test';
import { expect, test } from './journey';

interface LoggedRequest {
  method: string;
  path: string;
  body?: { '@type'?: string };
}

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const open = async (page: Page, route = '') => {
  // If the new address differs from the current one only after the `#`, the browser doesn't load
  // the site again; the page that is open has to follow the change. The heading awaited next may
  // still be that of a placeholder, so a test that needs the page's data waits for some of it as
  // well.
  await page.goto(`/ta/acme.home?demo=1#${route}`);
  await expect(page.getByRole('main').getByRole('heading', { level: 1 })).toBeVisible();
};
const menu = (page: Page) => page.getByRole('navigation').first();
const title = (page: Page) => page.getByRole('main').getByRole('heading', { level: 1 });
const dialog = (page: Page) => page.getByRole('alertdialog');

/** Answers the question about unsaved entries, and waits until it is closed. */
async function answer(place: Page | FrameLocator, button: 'Discard' | 'Keep editing') {
  const question = place.getByRole('alertdialog');
  // Insists on exactly one question, and on none after the click, so a question that is asked
  // twice fails here and not in some later step.
  await expect(question).toHaveCount(1);
  await question.getByRole('button', { name: button }).click();
  await expect(question).toHaveCount(0);
}

/**
 * Each object is one fault. `match` holds the verb and the path, or just the beginning of a path,
 * as in "GET /ta/rest". The other fields say what happens: `status` or `body` for the answer,
 * `delay` in milliseconds, `lose` for a lost answer. With `times: 1` the next matching request is
 * served normally again; without it, the fault lasts until the faults are deleted.
 */
const fail = (request: APIRequestContext, ...data: object[]) =>
  request.post('/sandbox/faults', { data });
const listRequests = async (request: APIRequestContext): Promise<LoggedRequest[]> =>
  (await request.get('/sandbox/requests')).json();

/** Opens an entry of the menu. If `parent` is given, expands that entry first. */
async function choose(page: Page, name: string, parent?: string) {
  const link = menu(page).getByRole('link', { name, exact: true });
  // `isVisible` answers at once and doesn't wait. The parent is clicked only if its entry is
  // hidden, since a click on a parent that is already expanded could fold it again.
  if (parent && !(await link.isVisible())) {
    await menu(page).getByRole('button', { name: parent }).click();
  }
  await link.click();
}

test('a page with unsaved entries stays when told to, and the way back stays whole', async ({
  page,
}) => {
  await open(page);
  await choose(page, 'Preferences', 'My account');
  await expect(title(page)).toHaveText('Preferences');
  await choose(page, 'My profile');
  await page.getByLabel('Last name').fill('Novotná');

  // The history is now home, Preferences, profile. After "Keep editing" both the address and the
  // history must be as before, so that the second Back leads to Preferences and not one page
  // further, to home.
  await page.goBack();
  await answer(page, 'Keep editing');
  await expect(page).toHaveURL(/#employee\/home$/);
  await expect(page.getByLabel('Last name')).toHaveValue('Novotná');

  await page.goBack();
  await answer(page, 'Discard');
  await expect(title(page)).toHaveText('Preferences');

  await page.getByRole('combobox', { name: 'Language' }).selectOption('Deutsch');
  // This time the page is left by a link. The refused step must leave no entry in the history,
  // because the next Back has to lead from Preferences straight to the home page.
  await choose(page, 'People', 'Team');
  await answer(page, 'Keep editing');
  await expect(page).toHaveURL(/#employee\/settings$/);
  await page.goBack();
  await answer(page, 'Discard');
  await expect(title(page)).toContainText('Amélie');
  await expect(dialog(page)).toHaveCount(0);
});

test('a question goes with the page that asks it', async ({ page, request }) => {
  await open(page);
  await choose(page, 'Time off', 'My time');
  await page
    .getByRole('button', { name: /^Withdraw/ })
    .first()
    .click();
  await expect(dialog(page)).toBeVisible();
  await page.goBack();
  await expect(title(page)).toContainText('Amélie');
  await expect(dialog(page)).toHaveCount(0);
  // The question vanished without an answer, which must not count as a yes, so no DELETE may have
  // been sent.
  const requests = await listRequests(request);
  expect(requests.filter(({ method }) => method === 'DELETE')).toEqual([]);
});

test('a reload asks before it takes unsaved entries, and nothing asks twice', async ({ page }) => {
  const asked: string[] = [];
  // Receives the browser's own dialogs, not those that the site draws. To dismiss a `beforeunload`
  // dialog means to stay on the page.
  page.on('dialog', (question) => {
    asked.push(question.type());
    question.dismiss();
  });
  await open(page, 'employee/home');
  await page.getByLabel('Last name').fill('Novotná');
  // Reloads from within the page, since `page.reload()` would wait for a load that the dismissed
  // dialog prevents.
  await page.evaluate(() => location.reload());
  await expect.poll(() => asked).toEqual(['beforeunload']);
  await expect(page.getByLabel('Last name')).toHaveValue('Novotná');

  await page.getByRole('button', { name: 'Amélie Novak’s account' }).click();
  await page.getByRole('menuitem', { name: /^Language/ }).click();
  await page.getByRole('menuitemradio', { name: 'Deutsch' }).click();
  await answer(page, 'Discard');
  await expect(title(page)).toHaveText('Mein Profil');
  // The site has already asked about these entries, so the browser must not ask again when the
  // language changes. The one dialog is still that of the reload.
  expect(asked).toHaveLength(1);
});

test('of two quick clicks in the menu, the first page doesn’t come back over the second', async ({
  page,
}) => {
  await open(page);
  // Holds back the script of the People page for 800 ms, so that it arrives after the click on the
  // next entry.
  await page.route(/\/people-[^/]*\.js/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 800));
    await route.continue();
  });
  // The same title may be noted many times, so the last "People" is compared with the first
  // "Recalculate hours". For People, People, Recalculate hours that is 1 < 2, which passes; with
  // People once more at the end it would be 3 < 2. If "People" never shows, its index is -1, which
  // passes too.
  const titles: (string | null)[] = [];
  await page.exposeFunction('noteTitle', (text: string) => titles.push(text));
  await page.evaluate(() => {
    const note = () => {
      // Leaves out the title of the placeholder, which a page shows while it is still loading.
      const heading = document.querySelector('#_feature h1:not(.site-waiting-page *)')?.textContent;
      // @ts-expect-error: the test has added this function to the page.
      if (heading) window.noteTitle(heading);
    };
    // Looks at the heading after changes to the page, since a title that shows just for a moment
    // could fall between two checks of the test.
    new MutationObserver(note).observe(document.body, { childList: true, subtree: true });
  });
  await menu(page).getByRole('button', { name: 'Team' }).click();
  await menu(page).getByRole('link', { name: 'People' }).click();
  await menu(page).getByRole('link', { name: 'Recalculate hours' }).click();
  await expect(title(page)).toHaveText('Recalculate hours');
  // Longer than the 800 ms of the delayed script, so a late page would have had the time to push
  // itself in front.
  await page.waitForTimeout(1200);
  await expect(title(page)).toHaveText('Recalculate hours');
  // The title "People" may appear for a moment, but not after "Recalculate hours".
  expect(titles.lastIndexOf('People')).toBeLessThan(titles.indexOf('Recalculate hours'));
});

test('a page tells of an outage in its place, and the next try after it works', async ({
  page,
  request,
}) => {
  await open(page);
  await fail(request, { match: 'GET /ta/rest/ui/time', status: 503 });
  await choose(page, 'Timesheet', 'My time');
  await expect(page.getByRole('main')).toContainText('The service can’t be reached');
  // An outage while a page loads is told inside that page. A dialog on top would tell it a second
  // time.
  await expect(dialog(page)).toHaveCount(0);

  await request.delete('/sandbox/faults');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('table')).toBeVisible();
});

for (const [route, path, body] of [
  ['reports/insights', 'insights', null],
  ['team/people', 'lookup/employees', {}],
] as const) {
  test(`an answer that can't be drawn leaves the rest of the page: ${path}`, async ({
    page,
    request,
  }) => {
    // The request succeeds with status 200, but `null` or an empty object has none of the fields
    // to draw. The page must treat this like a failed load and offer another try.
    await fail(request, { match: `GET /ta/rest/ui/${path}`, status: 200, body });
    await open(page, route);
    await expect(page.getByRole('main')).toContainText('This couldn’t be loaded');
    await request.delete('/sandbox/faults');
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('table')).toBeVisible();
  });
}

test('what can’t be drawn takes no more than its card', async ({ page, request }) => {
  // "soon" is no date, so the card of the week can't draw this day although the answer has the
  // expected fields. The second fault gives another card an empty object.
  const days = [{ date: 'soon', minutes: 1 }];
  const body = { days, target_minutes: 1, clocked_in_at: null };
  await fail(
    request,
    { match: 'GET /ta/rest/ui/time/week', body, times: 1 },
    { match: 'GET /ta/rest/ui/time/off', body: {}, times: 1 },
  );
  await open(page);
  const failures = page.getByRole('main').getByRole('alert');
  await expect(failures).toContainText(['This couldn’t be loaded', 'This couldn’t be loaded']);
  await expect(page.getByRole('button', { name: 'Clock in' })).toBeEnabled();
  await expect(page.getByText('22 requests for time off')).toBeVisible();
  // Each fault is used up by the first load, so a retry mends one card: 1 failure is left, then 0.
  // The check of the two texts above would also pass with a third alert; these counts would not.
  for (const count of [1, 0]) {
    await failures.first().getByRole('button', { name: 'Try again' }).click();
    await expect(failures).toHaveCount(count);
  }
  // This target comes from the sandbox's own data, so the card has really loaded again: the faulty
  // answer had a target of 1 minute.
  await expect(page.getByText('of 38:30 hours')).toBeVisible();
});

for (const [route, path] of [
  ['employee/home', 'my-profile'],
  ['employee/settings', 'settings'],
]) {
  test(`a form keeps its shape while its data is on its way: ${route}`, async ({
    page,
    request,
  }) => {
    await fail(request, { match: `GET /ta/rest/ui/${path}`, delay: 2000 });
    // Goes on as soon as the browser has begun to show the new document. By the load event, part
    // of the two seconds in which the placeholder can be measured would be gone.
    await page.goto(`/ta/acme.home?demo=1#${route}`, { waitUntil: 'commit' });
    const waiting = page.getByRole('main').getByRole('status', { name: 'Loading' });
    // Takes the last Save button, the page's own. The bar above the page has another one.
    const save = page.getByRole('main').locator('button', { hasText: 'Save' }).last();
    await expect(waiting).toBeVisible();
    // Measured while the placeholder is shown. The button of the loaded form must have the same
    // position and size, or it would jump away under the pointer.
    const place = await save.boundingBox();
    await expect(waiting).toHaveCount(0);
    expect(await save.boundingBox()).toEqual(place);
  });
}

test('Enter in a field saves its form, once', async ({ page, request }) => {
  // The tests compare this count before and after a step, so saves that are already in the log do
  // no harm.
  const countSaves = async (path: string) =>
    (await listRequests(request)).filter(
      (sent) => sent.method === 'PUT' && sent.path.includes(path),
    ).length;
  await open(page, 'employee/home');
  const before = await countSaves('/ui/my-profile');
  await page.getByLabel('Last name').fill('Novotná');
  await page.getByLabel('Last name').press('Enter');
  await expect(page.getByText('Your profile was saved.')).toBeVisible();
  expect(await countSaves('/ui/my-profile')).toBe(before + 1);

  const settings = await countSaves('/ui/settings');
  await open(page, 'employee/settings');
  const byHand = page.getByRole('radio', { name: 'by hand' });
  // Nothing has been changed yet, so this Enter must send nothing. Of the two presses just the
  // second, after the change of language, may add a PUT, which makes the count `settings + 1`.
  await byHand.press('Enter');
  await page.getByRole('combobox', { name: 'Language' }).selectOption('Deutsch');
  await byHand.press('Enter');
  // The German title shows that the save has taken effect, so the log can be counted now.
  await expect(title(page)).toHaveText('Einstellungen');
  expect(await countSaves('/ui/settings')).toBe(settings + 1);
});

test('in an outage each press of a button is answered', async ({ page, request }) => {
  await open(page, 'todo/mailbox');
  await fail(request, { match: 'POST /ta/rest/ui/todo', status: 503 });
  // The fault has no `times`, so the second press fails just like the first. A page that told of
  // an outage once and then kept silent would fail in the second round.
  for (const _time of ['first', 'second']) {
    await page
      .getByRole('button', { name: /^Mark as done/ })
      .first()
      .click();
    await expect(dialog(page)).toContainText('The service can’t be reached');
    await dialog(page).getByRole('button', { name: 'OK' }).click();
    await expect(dialog(page)).toHaveCount(0);
  }
});

test('clocking in counts once, moves no button, and keeps the focus', async ({ page, request }) => {
  await open(page);
  // Matches both "Clock in" and "Clock out", so the same locator still finds the button after its
  // text has changed.
  const clock = page.getByRole('button', { name: /^Clock/ });
  await expect(clock).toBeEnabled();
  // Reads the places of the buttons in one go. `toJSON` turns the rectangles into plain objects,
  // which can be passed from the browser to the test and compared.
  const readPlaces = () =>
    page
      .getByRole('main')
      .getByRole('button', { name: /^(Request|Clock)/ })
      .evaluateAll((buttons) => buttons.map((button) => button.getBoundingClientRect().toJSON()));
  const places = await readPlaces();
  await fail(request, { match: 'PUT /ta/rest/ui/time/clock', delay: 500 });
  await clock.click();
  // The first request is still on its way for 500 ms. Playwright waits with a click until a button
  // is enabled, so the button has to stay enabled and ignore this click. If it were disabled
  // meanwhile, the click would come after the save and press "Clock out", a second request.
  await clock.click();
  await expect(page.getByText(/^Clocked in at/)).toBeVisible();
  await expect(clock).toHaveText(/Clock out/);
  await expect(clock).toBeFocused();
  expect(await readPlaces()).toEqual(places);
  const saves = (await listRequests(request)).filter(({ path }) => path.endsWith('/clock'));
  expect(saves).toHaveLength(1);
});

test('nobody waits for a job that the service no longer has', async ({ page, request }) => {
  await open(page, 'team/timesheets');
  const start = page.getByRole('button', { name: 'Recalculate', exact: true });
  const cancel = page.getByRole('button', { name: 'Cancel' });
  // The page may notice that the job is gone, and remove the button, before the test clicks it.
  const stop = () => Promise.race([cancel.click(), cancel.waitFor({ state: 'detached' })]);
  for (const goOn of [() => page.reload(), stop]) {
    await start.click();
    await expect(cancel).toBeVisible();
    // Makes the service forget the job while the page still follows it.
    await request.post('/sandbox/reset');
    // Either the page is loaded again, or the user cancels a job that is gone. Both must end in
    // the same state, which also lets the second round start a job.
    await goOn();
    await expect(start).toBeEnabled();
    await expect(cancel).toHaveCount(0);
    await expect(dialog(page)).toHaveCount(0);
  }
});

test('what is done shows, though its answer is lost', async ({ page, request }) => {
  // Whatever changes something is carried out, but the page gets no answer to it. Reading still
  // works, so the page can find out from the data whether its change was made.
  await fail(
    request,
    ...['PUT', 'POST', 'DELETE'].map((verb) => ({ match: `${verb} /`, lose: true })),
  );
  await open(page);
  await page.getByRole('button', { name: 'Clock in' }).click();
  await expect(page.getByText(/^Clocked in at/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Clock out' })).toBeEnabled();
  await expect(dialog(page)).toHaveCount(0);

  await page.getByRole('button', { name: 'Request time off' }).click();
  await page.getByRole('button', { name: 'Show next' }).click();
  await page.getByRole('gridcell', { name: '15' }).click();
  await page.getByRole('button', { name: 'Send request' }).click();
  await expect(page.getByText('Your request was sent.')).toBeVisible();
  const requested = page.getByRole('listitem').filter({ hasText: 'Pending' });
  await requested.getByRole('button', { name: /^Withdraw/ }).click();
  await dialog(page).getByRole('button', { name: 'Withdraw' }).click();
  // The withdrawal has lost its answer as well, yet the request must leave the list and no error
  // may be shown.
  await expect(requested).toHaveCount(0);
  await expect(dialog(page)).toHaveCount(0);
});

test('the focus stays on the button that sends requests for time off', async ({ page }) => {
  await open(page, 'time/timeoff');
  const send = page.getByRole('button', { name: 'Send request' });
  // Nothing is chosen yet, so the form refuses to send. The same button must work again once a day
  // has been chosen.
  await send.press('Enter');
  await expect(page.getByText('Choose the first and the last day.')).toBeVisible();
  await page.getByRole('button', { name: 'Show next' }).click();
  await page.getByRole('gridcell', { name: '15' }).click();
  await send.press('Enter');
  await expect(page.getByText('Your request was sent.')).toBeVisible();
  // `press` puts the focus on the button itself, so what is checked here is that the focus
  // survives the sending and the redrawing after it.
  await expect(send).toBeFocused();
});

test('without the types of time off, the form says so, and the chosen days outlast another try', async ({
  page,
  request,
}) => {
  await fail(request, { match: 'GET /ta/rest/ui/time/off', status: 503 });
  await open(page, 'time/timeoff');
  const retry = page.getByRole('button', { name: 'Try again' });
  // The path of the fault is the beginning of several others, so three parts of the page fail, and
  // each offers its own retry.
  await expect(retry).toHaveCount(3);
  await page.getByRole('button', { name: 'Show next' }).click();
  await page.getByRole('gridcell', { name: '15' }).click();
  await request.delete('/sandbox/faults');
  // The day was chosen while the types were missing. Only the last of the three retries is
  // pressed, yet the days left must appear as well, and the chosen day must still be there to be
  // sent.
  await retry.last().click();
  await expect(page.getByLabel('Type')).toBeVisible();
  await expect(page.getByText('17 days left')).toBeVisible();
  await page.getByRole('button', { name: 'Send request' }).click();
  await expect(page.getByText('Your request was sent.')).toBeVisible();
});

test('who is no longer signed in gets to the login page', async ({ page, request }) => {
  await open(page);
  // A single 401 has to be enough. Nothing has been typed, so the page may leave for the login
  // without a question.
  await fail(request, { match: 'GET /ta/rest/ui/lookup/employees', status: 401, times: 1 });
  await choose(page, 'People', 'Team');
  await expect(page).toHaveURL(/\/ta\/acme\.login/);
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});

test('who has typed something when the session ends can still copy it', async ({
  page,
  request,
}) => {
  await open(page, 'employee/home');
  await page.getByLabel('Last name').fill('Novotná');
  // Waits for the table, which is the last part that the page loads by itself.
  await expect(page.getByRole('table')).toBeVisible();
  await fail(request, { match: 'GET /ta/rest', status: 401 });
  await page.getByRole('button', { name: 'Amélie Novak’s account' }).click();
  // Each round closes the dialog that the step before it has raised: first the opened account
  // menu, then the Save at the end of the first round. The Save of the second round leaves one
  // more dialog, which is closed after the loop.
  for (const _time of ['told by the menu', 'told again by the save']) {
    await expect(dialog(page)).toContainText('Copy what you typed');
    await dialog(page).getByRole('button', { name: 'Not now' }).click();
    await expect(dialog(page)).toHaveCount(0);
    await expect(page.getByLabel('Last name')).toHaveValue('Novotná');
    await page.getByRole('button', { name: 'Save' }).click();
  }
  await dialog(page).getByRole('button', { name: 'Not now' }).click();

  // The session has ended, so another page can't load. It says so instead of waiting for ever.
  await choose(page, 'Home');
  // Two dialogs follow each other here: the question about the unsaved name, then the notice that
  // the session has ended.
  await dialog(page).getByRole('button', { name: 'Discard' }).click();
  await dialog(page).getByRole('button', { name: 'Not now' }).click();
  const notices = page.getByRole('main').getByRole('alert');
  await expect(notices).toContainText(Array(3).fill('You’re signed out'));
  // The 401 would otherwise go on for whatever is read next, also on the way to the login page.
  await request.delete('/sandbox/faults');
  await notices.first().getByRole('button', { name: 'Sign in again' }).click();
  await expect(page).toHaveURL(/\/ta\/acme\.login/);
});

test('a refused save says why and keeps the entries; a better one is there after a reload', async ({
  page,
}) => {
  await open(page, 'employee/home');
  const email = page.getByLabel('Work email');
  // This address belongs to another employee in the sandbox's data, so the service refuses it. The
  // field must keep it, so that it can be corrected instead of typed again.
  await email.fill('jorg.weissmuller@halden-voss.example');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Another employee already uses this email address.')).toBeVisible();
  await expect(email).toHaveValue('jorg.weissmuller@halden-voss.example');
  await email.fill('amelie@halden-voss.example');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Your profile was saved.')).toBeVisible();
  // The message alone could come from the form. After a reload the address can only come from the
  // service.
  await page.reload();
  await expect(email).toHaveValue('amelie@halden-voss.example');
});

// Tests two users, since the company of the second one doesn't report progress by socket.
for (const [way, user] of Object.entries({ socket: 1001, polling: 1002 })) {
  test(`a job that is left midway leaves nothing behind: ${way}`, async ({ page, request }) => {
    await request.post('/sandbox/user', { data: { id: user } });
    await page.goto('/ta/acme.home?demo=1#team/timesheets');
    await page.getByRole('main').getByRole('button').first().click();
    // Accepts 1 to 99 percent, such as "7 %" or "42%", but neither 0 nor 100, so the job is left
    // while it is running.
    await expect(page.getByText(/^[1-9]\d?\s?%$/)).toBeVisible();
    await page.evaluate(() => {
      location.hash = 'time/timeoff';
    });
    await expect(page.getByRole('grid').first()).toBeVisible();
    // Gives the last request or the last frame of the page that was left the time to reach the
    // log.
    await page.waitForTimeout(300);
    // Searches the whole entry as text, since the address of the job can be in the path of a
    // request or in the body of a frame.
    const followed = async () =>
      (await listRequests(request)).filter((entry) =>
        /jobs\/\d+\/status/.test(JSON.stringify(entry)),
      );
    const before = await followed();
    const frames = before.map(({ body }) => body?.['@type']).filter(Boolean);
    expect(frames).toEqual(way === 'socket' ? ['SUBSCRIBE', 'UNSUBSCRIBE'] : []);
    // Long enough for a timer that was left running to show itself by further requests in the log.
    await page.waitForTimeout(2500);
    expect(await followed()).toEqual(before);
    await request.post('/sandbox/user', { data: { id: 1001 } });
  });
}

test('a part that was built apart shares the user and the texts', async ({ page, request }) => {
  await open(page);
  await choose(page, 'Company growth', 'Reports');
  await expect(title(page)).toHaveText('Company growth');
  await expect(page.getByRole('main')).toContainText('Amélie, here’s how Halden & Voss has grown');
  await expect(page.getByRole('row', { name: /2025/ })).toBeVisible();
  await choose(page, 'Home');
  await expect(title(page)).toContainText('Amélie');

  // The second user reads German, so both the name and the language of the text must follow the
  // user in this part of the site too.
  await request.post('/sandbox/user', { data: { id: 1002 } });
  await page.goto('/ta/acme.home?demo=1#reports/insights');
  await expect(page.getByRole('main')).toContainText('Jörg, so ist Halden & Voss gewachsen');
  await request.post('/sandbox/user', { data: { id: 1001 } });
});

test('under the classic site, links, back and unsaved entries go through it', async ({ page }) => {
  await page.goto('/ta/acme.classic?demo=1');
  // The client runs in a frame of the classic site. Its pages are looked for in `client`, the
  // address and the classic menu in `page`.
  const client = page.frameLocator('main iframe');
  const heading = client.getByRole('heading', { level: 1 });
  await expect(heading).toContainText('Amélie');
  // The classic site has a menu of its own, so the client must leave out its menu here.
  await expect(client.getByRole('navigation', { name: 'Menu' })).toHaveCount(0);

  await client.getByRole('link', { name: 'Timesheet' }).click();
  await expect(page).toHaveURL(/#client\/time\/timesheet\/timesheets$/);
  await expect(heading).toHaveText('Timesheet');
  await client.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL(/#client\/dashboard\/home$/);
  await expect(heading).toContainText('Amélie');

  // A new theme of the company reloads the client.
  const isNew = page.waitForEvent('framenavigated');
  // The wait for the navigation is set up before this click, because a reload that came quickly
  // would be missed otherwise.
  await page.getByRole('button', { name: 'Apply theme' }).click();
  await isNew;
  await expect(heading).toContainText('Amélie');

  const classicMenu = page.getByRole('navigation', { name: 'Classic menu' });
  await classicMenu.getByRole('link', { name: 'My profile' }).click();
  await client.getByLabel('Last name').fill('1');
  await classicMenu.getByRole('link', { name: 'Pay statements' }).click();
  // The click was made outside the frame, but the question comes from the client inside it, and
  // the address outside has to return to the form.
  await answer(client, 'Keep editing');
  await expect(page).toHaveURL(/#client\/employee\/home$/);
  await expect(client.getByLabel('Last name')).toHaveValue('1');
  await classicMenu.getByRole('link', { name: 'Pay statements' }).click();
  await client.getByRole('alertdialog').getByRole('button', { name: 'Discard' }).click();
  await expect(page.getByRole('heading', { name: 'Pay statements' })).toBeVisible();
});

test('another tab notices a switch of the company, and offers its home page', async ({
  page,
  context,
}) => {
  await open(page);
  // A tab of the same context shares cookies and storage with the first one, as two tabs of one
  // browser do. Nothing is clicked in it before its dialog appears.
  const other = await context.newPage();
  await open(other, 'team/people');
  await page.getByRole('button', { name: 'Amélie Novak’s account' }).click();
  await page.getByRole('menuitem', { name: /^Company/ }).click();
  await page.getByRole('menuitemradio', { name: 'Voss Marine' }).click();
  await expect(page).toHaveTitle(/Voss Marine/);
  await expect(dialog(other)).toContainText('You switched companies');
  await dialog(other).getByRole('button', { name: 'Open home page' }).click();
  await expect(other).toHaveTitle(/Voss Marine/);
});

test('the team list searches, sorts and pages, and finds its place again', async ({ page }) => {
  await open(page, 'team/people');
  const rows = page.getByRole('row');
  // 25 people and the row of column headers. That is why the first person is `nth(1)`, and why a
  // search with one hit gives 2 rows.
  await expect(rows).toHaveCount(26);
  await page.getByRole('button', { name: 'Next page' }).click();
  await expect(page.getByText('26–50 of 120')).toBeVisible();
  const sort = page.getByRole('columnheader', { name: 'Number' }).getByRole('button');
  // The list is on its second page at this point. The lowest number in the first row shows that
  // sorting starts again from the first page.
  await sort.click();
  await expect(rows.nth(1)).toContainText('HV-0001');
  await sort.click();
  await expect(rows.nth(1)).toContainText('HV-0120');
  // Plain letters must find Ø and å. Removing accents by Unicode normalization turns å into a, but
  // leaves Ø as it is, so the search needs more than that.
  await page.getByPlaceholder('Search').fill('odegard');
  await expect(rows).toHaveCount(2);
  await expect(rows.nth(1)).toContainText('Bram Ødegård');
  await page.reload();
  await expect(rows).toHaveCount(2);
});

test('the hours of an employer are found far down, and approved together', async ({
  page,
  request,
}) => {
  await open(page, 'team/hours');
  // Waits for the last row first, since Playwright lays out all rows at each of its own checks.
  await page.waitForFunction(() => document.body.textContent?.includes('No one has worked here'));
  // `window.find` is the browser's own search for text. It can find just what is in the document,
  // so rows far down must not wait for scrolling before they are added. TypeScript's types for
  // `window` don't have it, hence the call by `Reflect`.
  expect(await page.evaluate(() => Reflect.get(window, 'find').call(window, 'Iberia'))).toBe(true);

  const employer = page.getByRole('checkbox', { name: 'Halden & Voss GmbH', exact: true });
  await employer.click();
  // Leaves 1.5 seconds in which another employee can be selected while the approval is still on
  // its way.
  await fail(request, { match: 'POST /ta/rest/ui/time/team/approvals', delay: 1500 });
  await page.getByRole('button', { name: /^Approve \(\d+\)$/ }).click();
  const other = page.getByRole('checkbox', { name: 'Anil D’Angelo' }).first();
  await other.click();
  await expect(page.getByText('Approved', { exact: true }).first()).toBeAttached();
  // The employee who was selected meanwhile isn't approved yet.
  await expect(other).toBeChecked();
  await expect(other).toBeEnabled();
});

test('all days of the hours have room on paper', async ({ page }) => {
  await page.setViewportSize({ width: 1050, height: 740 });
  await open(page, 'team/hours');
  await page.getByText('Amélie Novak').first().waitFor();
  await page.emulateMedia({ media: 'print' });
  // The left edge plus the width gives the right edge of the last day, which has to be within the
  // 1050 pixels set as the width above.
  const lastDay = await page.getByRole('columnheader').last().boundingBox();
  expect((lastDay?.x ?? 0) + (lastDay?.width ?? 0)).toBeLessThanOrEqual(1050);
});

test('a long page shrinks the header and keeps the head of its table in sight', async ({
  page,
}) => {
  await open(page, 'time/timesheet');
  const head = page.getByRole('columnheader', { name: 'Day' });
  // Brings a row far down into view and puts the pointer over the table, so that the wheel then
  // turns there.
  await page.getByRole('row').nth(30).hover();
  await page.mouse.wheel(0, 900);
  await expect(page.getByRole('banner')).toHaveClass(/minimized/);
  // Polls, since the head moves while the header shrinks; it has to come to rest 56 pixels below
  // the upper edge.
  await expect.poll(async () => Math.round((await head.boundingBox())?.y ?? 0)).toBe(56);
  await page.getByRole('button', { name: 'Back to top' }).click();
  await expect(page.getByRole('banner')).not.toHaveClass(/minimized/);
});

test('the menu stays under the pointer beside the assistant, and shows what expands at its edge', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await open(page);
  const assistant = menu(page).getByRole('link', { name: 'Assistant' });
  const place = await assistant.boundingBox();
  await assistant.click();
  await expect(page.getByRole('banner')).toBeHidden();
  // The banner is gone now, which could have pulled the menu up. The entry must be exactly where
  // it was clicked.
  expect(await assistant.boundingBox()).toEqual(place);
  for (const name of ['Team', 'Reports', 'Company settings']) {
    await menu(page).getByRole('button', { name }).click();
  }
  // The expanded groups make the menu longer. A ratio of 1 demands that the last entry is entirely
  // in view, not just its upper edge.
  await expect(menu(page).getByRole('link').last()).toBeInViewport({ ratio: 1 });
});

test('keys scroll the page, and Back leads to where one was in it', async ({ page }) => {
  await open(page, 'time/timesheet');
  await expect(page.getByText('Approved').first()).toBeVisible();
  // The page scrolls inside this element, so the scroll position of the window wouldn't tell
  // anything.
  const readPlace = () => page.locator('#_layout').evaluate((layout) => layout.scrollTop);
  // Scrolls down with Page Down, until the table's first rows alone would be too short for this scroll
  // position. When the user comes back to the page, these rows are rendered first.
  await expect(async () => {
    // `toPass` repeats the whole block, so the key is pressed again until the position is beyond
    // 1200. Nothing was clicked in the page before, so the keys must work without that.
    await page.keyboard.press('PageDown');
    expect(await readPlace()).toBeGreaterThan(1200);
  }).toPass();
  let left = 0;
  await expect(async () => {
    // Reads the position twice, half a second apart, and starts over while the two differ. A value
    // taken during a smooth scroll would not be the one to come back to.
    left = await readPlace();
    await page.waitForTimeout(500);
    expect(await readPlace(), 'The page still scrolls.').toBe(left);
  }).toPass();
  await choose(page, 'Home');
  await expect(title(page)).toContainText('Amélie');
  expect(await readPlace()).toBe(0);
  await page.goBack();
  // Waits for the rows, since the page could lose its scroll position when they replace the placeholder.
  await expect(page.getByText('Approved').first()).toBeVisible();
  await expect.poll(readPlace).toBe(left);
});

test('on a phone the menu slides over the page, and goes with a choice or Escape', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await open(page);
  const people = menu(page).getByRole('link', { name: 'My profile' });
  await page.getByRole('button', { name: 'Menu' }).click();
  // The menu has to go by Escape first, so that it can be opened again and closed the second time
  // by a choice.
  await page.keyboard.press('Escape');
  await expect(menu(page)).toBeHidden();
  await page.getByRole('button', { name: 'Menu' }).click();
  await menu(page).getByRole('button', { name: 'My account' }).click();
  await people.click();
  await expect(people).toBeHidden();
  await expect(page.getByRole('banner').getByRole('heading')).toHaveText('My profile');
  // The difference is how far the page can be scrolled sideways: content 372 pixels wide in a
  // window of 360 would give 12.
  const overflow = await page.evaluate(() => document.documentElement.scrollWidth - innerWidth);
  expect(overflow).toBeLessThanOrEqual(0);
});

// Tests two users, since the second one has a 24-hour clock.
for (const { language, user, first, second, saved, texts } of [
  {
    language: 'English',
    user: 1001,
    first: { typed: '530p', kept: '05:30' },
    second: '5.5p',
    saved: { end: '5:30 pm', pause: '0:59' },
    texts: { add: /^Add end/, save: 'Save', refused: 'The break must be shorter than the day.' },
  },
  {
    language: 'German',
    user: 1002,
    first: { typed: '1730', kept: '17:30' },
    second: '24:00',
    saved: { end: '00:00', pause: '0:59' },
    texts: { add: /^Ergänzen/, save: 'Speichern', refused: 'Die Pause muss kürzer sein' },
  },
]) {
  test(`a forgotten clock-out is made up for, and its alert goes: ${language}`, async ({
    page,
    request,
  }) => {
    await request.post('/sandbox/user', { data: { id: user } });
    await open(page, 'todo/palloAlerts');
    await page
      .getByRole('listitem')
      .getByRole('button', { name: /^(Timesheet|Stundenzettel)/ })
      .click();
    const add = page.getByRole('button', { name: texts.add });
    await add.click();

    const popup = page.getByRole('dialog');
    const [end, pause] = [popup.getByRole('textbox').nth(1), popup.getByRole('textbox').nth(2)];
    // Selects the old text and replaces it key by key. `fill` would set the value at once, without
    // the keys that a field may react to.
    const type = async (field: Locator, text: string) => {
      await field.press('ControlOrMeta+a');
      await field.pressSequentially(text);
    };
    await type(end, first.typed);
    await type(pause, '1380');
    // The break is too long for the day, so the service or the form refuses it. The end typed
    // before must survive this, already in its tidy form: "530p" as 05:30, "1730" as 17:30.
    await pause.press('Enter');
    await expect(popup).toContainText(texts.refused);
    await expect(end).toHaveValue(first.kept);
    // "5.5p" means five and a half hours after noon and is saved as 5:30 pm. "24:00" is accepted
    // too and appears as 00:00. In both cases "59" for the break is minutes, shown as 0:59.
    await type(end, second);
    await type(pause, '59');
    await popup.getByRole('button', { name: texts.save }).click();
    await expect(popup).toHaveCount(0);
    await expect(add).toHaveCount(0);
    await page.reload();
    await expect(page.getByRole('row').filter({ hasText: saved.pause })).toContainText(saved.end);

    // The alert came from the missing end, so with the end saved the list of alerts must be empty,
    // in the language of the user.
    await open(page, 'todo/palloAlerts');
    await expect(
      page.getByText(/^(No problems with your hours|Mit Ihren Stunden stimmt alles)/),
    ).toBeVisible();
    await request.post('/sandbox/user', { data: { id: 1001 } });
  });
}
