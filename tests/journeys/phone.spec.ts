/*
 * Runs the mobile app in a simulated phone: the outer page holds the switches, and the app runs in
 * a frame inside it. The helpers operate the switches, read the punches from the storage that both
 * share, and record which addresses the frame opens. Most tests bring the phone into a state, such
 * as offline or signed in, restart the app if needed, and check whether the offline clock or the
 * company's site appears. The order of the switches matters, because the app reacts to them while
 * it runs.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { expect, test } from './journey';

// Large enough to show the phone at its full size, as clicks miss elements in a scaled frame.
test.use({ viewport: { width: 1280, height: 960 } });

test.beforeEach(async ({ context, request }) => {
  // The script runs in each new document of the context before the page's own scripts, so it also
  // reaches the app inside the frame. It is sent there as text and can't use anything declared
  // outside the function.
  await context.addInitScript(hurryStart);
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * Shortens the fixed waits when the app starts: one second, in which the splash screen is visible, and three,
 * in which a link that opened the app can arrive.
 */
function hurryStart() {
  // Keeps the original function, as the replacement below would otherwise call itself without end.
  const { setTimeout } = window;
  // Only these two exact values are shortened: 1000 becomes 100 and 3000 becomes 300, while 2000
  // stays 2000.
  const hurried = (run: TimerHandler, time = 0, ...values: unknown[]) =>
    setTimeout(run, time === 1000 || time === 3000 ? time / 10 : time, ...values);
  window.setTimeout = hurried as typeof setTimeout;
}

/** Opens the app in a phone frame, which stands beside the switches of the simulated phone. */
async function openPhone(page: Page) {
  await page.goto('/');
  // The frame is looked up again at each use, so the result stays valid when the app restarts or
  // moves to the site.
  return page.frameLocator('iframe');
}

/**
 * Flips the switch whatever its position, so callers must know its current state. Two calls for
 * "Network" go offline and online again.
 */
const turn = (page: Page, name: string) => page.getByRole('switch', { name }).click();
const choose = (page: Page, name: string, option: string) =>
  page.getByRole('combobox', { name, exact: true }).selectOption(option);
const press = (place: Page | FrameLocator, name: string) =>
  place.getByRole('button', { name, exact: true }).click();

/** The addresses that the phone's web view opens from now on. The list grows while the test runs. */
function followWebView(page: Page) {
  const addresses: string[] = [];
  page.on('request', (request) => {
    // Counts page loads in a frame and ignores those of the outer page. The app's own start
    // address is left out too, so a restart adds no entry by itself.
    const isPage = request.isNavigationRequest() && request.frame() !== page.mainFrame();
    if (isPage && !request.url().endsWith('/app/')) addresses.push(request.url());
  });
  return addresses;
}

/** Opens the offline clock of a user who has signed in on this phone before. */
async function openClock(page: Page, user?: string) {
  const phone = await openPhone(page);
  if (user) await choose(page, 'User', user);
  // The network goes off first. With a network, signing in could send the app to the company's
  // site instead of the clock.
  await turn(page, 'Network');
  await turn(page, 'Signed in on this phone');
  await expect(phone.getByRole('time')).toBeVisible();
  return phone;
}

interface Punch {
  raw_type: string;
  /**
   * Ends in the offset from UTC, six characters such as +02:00, which the time zone test cuts off.
   */
  timestamp: string;
}

/** The punches that the phone stores for its only user, oldest first. */
const getPunches = (page: Page): Promise<Punch[]> =>
  page.evaluate(() => {
    // The rest of the key varies, so the first one with this prefix is taken. Without a key, or
    // with nothing stored, the result is an empty list.
    const key = Object.keys(localStorage).find((name) => name.startsWith('shell:punches:'));
    return JSON.parse((key && localStorage.getItem(key)) || '[]');
  });

test('the phone knows whether it can reach its company', async ({ page, request }) => {
  const phone = await openPhone(page);
  const expectConnection = (state: string) =>
    expect(phone.locator('html')).toHaveAttribute('data-connection', state);
  await expectConnection('online');
  // Nobody has signed in yet. Otherwise, the app would open the company's site when it is online.
  await turn(page, 'Network');
  await expectConnection('offline');
  const state = page.getByRole('status').filter({ hasText: /app|network|service/i });
  await expect(state).toContainText(/offline/i);
  await turn(page, 'Network');
  await expectConnection('online');

  // The network stays on and only the health check fails, so the state is neither online nor
  // offline but pending.
  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/v1/health', status: 503 }],
  });
  await turn(page, 'Signed in on this phone');
  await press(page, 'Restart the app');
  await expectConnection('pending');
});

test('the first start ends on the company’s site, and the next one begins there', async ({
  page,
}) => {
  const phone = await openPhone(page);
  const visits = followWebView(page);
  await phone.getByRole('radio', { name: 'Europe' }).check();
  const name = phone.getByRole('textbox', { name: 'Company short name' });
  // The spaces have to be removed, as the address expected below contains just "acme".
  await name.fill('  acme ');
  await name.press('Enter');
  await phone.getByLabel('Password').fill('secret');
  await press(phone, 'Sign in');
  await expect(page.getByRole('switch', { name: 'Signed in on this phone' })).toBeChecked();
  expect(visits[0]).toMatch(/\/ta\/acme\.home\?@rtm=1$/);

  // Empties the list itself, because the listener goes on writing to this same array. A new array
  // would stay empty.
  visits.length = 0;
  await press(page, 'Restart the app');
  await expect.poll(() => visits[0]).toMatch(/\/ta\/acme\.home\?@rtm=1&MobileTicket=./);
});

test('a phone whose new session ends at once says so, and doesn’t sign in for ever', async ({
  page,
  request,
}) => {
  const phone = await openPhone(page);
  await turn(page, 'Signed in on this phone');
  const visits = followWebView(page);
  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/rest/ui/bootstrap/me', status: 401 }],
  });
  await press(page, 'Restart the app');
  await expect(phone.getByRole('alertdialog')).toContainText('You’re signed out');
  // Takes the number of visits once the message is shown, and expects the same number a second
  // later. An endless loop of sign-ins would add more.
  const visited = visits.length;
  await page.waitForTimeout(1000);
  expect(visits).toHaveLength(visited);
  await request.delete('/sandbox/faults');
  await press(phone, 'Sign in again');
  await expect(phone.getByRole('heading', { level: 1 })).toContainText('Amélie');
});

test('punches made without a network are there after a restart, in order', async ({ page }) => {
  const phone = await openClock(page);
  await expect(phone.getByText('You’re offline.')).toBeVisible();
  // Both clicks run in one script without a pause, closer together than separate Playwright clicks
  // could be. The buttons are looked up again for the second one, and the punches must still be
  // stored in the order of the clicks.
  await phone.locator('body').evaluate((body) => {
    for (const label of ['Clock in', 'Clock out']) {
      const buttons = [...body.querySelectorAll('button')];
      buttons.find(({ textContent }) => textContent === label)?.click();
    }
  });
  const kinds = async () => (await getPunches(page)).map(({ raw_type }) => raw_type);
  await expect.poll(kinds).toEqual(['PUNCH_IN', 'PUNCH_OUT']);
  await press(page, 'Restart the app');
  await expect(phone.getByText(/^You clocked out at/)).toBeVisible();
  expect(await kinds()).toEqual(['PUNCH_IN', 'PUNCH_OUT']);
});

test('who loses the network at work clocks out on the offline clock', async ({ page, context }) => {
  const phone = await openPhone(page);
  await turn(page, 'Signed in on this phone');
  await press(page, 'Restart the app');
  await press(phone, 'Clock in');
  // While online, the clock-in leaves its state in the phone's storage. The offline clock needs
  // this later to show that the user is clocked in.
  const getAttendance = () => page.evaluate(() => localStorage.getItem('shell:attendance'));
  await expect.poll(getAttendance).toContain('You’re clocked in');

  // Requests fail while the phone still reports a network.
  await page.route('**/ta/rest/**', (route) => route.abort());
  await press(phone, 'Clock out');
  await expect(phone.getByRole('alertdialog')).toContainText('offline clock');
  await press(phone, 'Cancel');

  // The app's files have to be in the cache before the network is cut, since the offline clock
  // couldn't load without them.
  const hasFiles = () => page.evaluate(async () => Boolean(await caches.match('/app/')));
  await expect.poll(hasFiles).toBe(true);
  // From here on nothing can be loaded, whereas the route above stopped only the calls to the
  // service.
  await context.setOffline(true);
  await press(phone, 'Offline clock');
  await expect(phone.getByText('You’re clocked in')).toBeVisible();
  await press(phone, 'Clock out');
  await expect(phone.getByText(/^You clocked out at/).first()).toBeVisible();
});

test('without a network, the clock speaks the user’s language like the site', async ({
  page,
  context,
}) => {
  const phone = await openPhone(page);
  await choose(page, 'User', '1002');
  await turn(page, 'Signed in on this phone');
  await press(page, 'Restart the app');
  await expect(phone.getByRole('heading', { level: 1 })).toContainText('Jörg');
  const hasFiles = () => page.evaluate(async () => Boolean(await caches.match('/app/')));
  await expect.poll(hasFiles).toBe(true);
  await context.setOffline(true);
  await press(phone, 'Offline-Uhr');
  await press(phone, 'Gehen');
  // The ending "tag" or "woch" covers the German weekdays from Montag to Sonntag, including
  // Mittwoch. A text such as "Ausgestempelt: Montag, 17:05 Uhr" matches.
  await expect(phone.getByText(/^Ausgestempelt: \S+(tag|woch), .+\sUhr$/).first()).toBeVisible();
});

test('clock and punches follow the employer to another time zone', async ({ page }) => {
  const phone = await openClock(page);
  const employers = phone.getByRole('combobox', { name: 'Employer' });
  const names = await employers.locator('option').allTextContents();
  // Sets count employers in the same zone once. Equal sizes at the end mean that the stored
  // punches have as many different offsets as the clock showed zones.
  const zones = new Set<string>();
  const offsets = new Set<string>();
  for (const name of names) {
    await employers.selectOption(name);
    zones.add((await phone.getByText(/^\[.*\]$/).textContent()) ?? '');
    await press(phone, 'Clock in');
    await press(phone, 'OK');
    // Takes the newest punch, the one just made, and keeps the offset at its end.
    offsets.add((await getPunches(page)).at(-1)?.timestamp.slice(-6) ?? '');
  }
  expect(zones.size).toBeGreaterThan(2);
  expect(offsets.size).toBe(zones.size);
});

test('where the distance is checked, a phone that hides its position can’t punch', async ({
  page,
}) => {
  const phone = await openClock(page, '1003');
  await choose(page, 'Position', 'refused');
  await press(phone, 'Pointer l’entrée');
  await expect(phone.getByRole('alertdialog', { name: 'Erreur' })).toContainText(
    /position|localisation/i,
  );
  // The error alone isn't enough: the refused punch must not be stored for later either.
  expect(await getPunches(page)).toEqual([]);
});

test('back online there is one question, and one way to go', async ({ page }) => {
  const phone = await openClock(page);
  const visits = followWebView(page);
  await turn(page, 'Network');
  await expect(phone.getByRole('alertdialog')).toHaveCount(1);
  // The return of the network only raises the question. Nothing may be opened until the user has
  // answered it.
  expect(visits).toEqual([]);
  await press(phone, 'Go online');
  // The app sets this attribute on its own document, so its absence shows that the site has
  // replaced the app in the frame.
  await expect(phone.locator('html')).not.toHaveAttribute('data-connection');
  expect(visits.filter((address) => address.includes('MobileTicket='))).toHaveLength(1);
});

test('who clocked in without a network clocks out on the site', async ({ page }) => {
  const phone = await openClock(page);
  await press(phone, 'Clock in');
  await press(phone, 'OK');
  await turn(page, 'Network');
  await press(phone, 'Go online');
  await expect(phone.getByText(/^Clocked in at/)).toBeVisible();
  // The offline punch has been handed over, so the phone keeps no copy that could be sent again.
  expect(await getPunches(page)).toEqual([]);
  await press(phone, 'Clock out');
  await expect(phone.getByRole('button', { name: 'Clock in', exact: true })).toBeVisible();
});

test('when only the service is down, the clock names it', async ({ page }) => {
  const phone = await openPhone(page);
  // The network stays on and only the service fails, which is why openClock, with its switch to
  // offline, isn't used here.
  await turn(page, 'Service is healthy');
  await turn(page, 'Signed in on this phone');
  await expect(phone.getByText('The service can’t be reached.')).toBeVisible();
  await expect(phone.getByText('You’re offline.')).toBeHidden();
});

test('a link that only looks like the company’s gets no ticket', async ({ page }) => {
  const phone = await openClock(page);
  const visits = followWebView(page);
  const { host } = new URL(page.url());
  const address = page.getByRole('textbox', { name: 'Address of the link' });
  // Both addresses begin with the right host without leading to it. In the first, everything
  // before the @ is user information and the host is evil.example. In the second, it is just the
  // start of a longer name. A comparison of the first characters would accept both.
  for (const site of [`http://${host}@evil.example`, `http://${host}.evil.example`]) {
    await address.fill(`${site}/ta/in-app/acme/home`);
    await press(page, 'Open');
  }
  await turn(page, 'Network');
  await press(phone, 'Go online');
  // Waits for at least one visit, as an empty list would pass the next check without proving
  // anything.
  await expect.poll(() => visits.length).toBeGreaterThan(0);
  expect(visits.filter((visited) => new URL(visited).host !== host)).toEqual([]);
});

test('after a log-out a face signs in', async ({ page }) => {
  const phone = await openClock(page);
  await turn(page, 'Sign in with face or fingerprint');
  // Takes the token out of the stored user and writes the rest back, so the phone still knows who
  // the user is but can't sign in with a ticket. This has to be done before the restart, when the
  // app reads it.
  await page.evaluate(() => {
    const { mobileToken, ...user } = JSON.parse(localStorage.getItem('shell:userConfig') ?? '{}');
    localStorage.setItem('shell:userConfig', JSON.stringify(user));
  });
  const visits = followWebView(page);
  await turn(page, 'Network');
  await press(page, 'Restart the app');
  await press(phone, 'Look at the phone');
  await expect.poll(() => visits[0]).toMatch(/home\?@rtm=1&TouchIdToken=[^&]+&BiometryType=face/);
});

test('the app takes over its first screen without a jump', async ({ page }) => {
  /** The centres of the elements, since the corners of the loading ring move while it turns. */
  const locate = async (...parts: string[]) => {
    const boxes = await Promise.all(parts.map((part) => page.locator(part).boundingBox()));
    // With x 100 and width 60, the centre is at 130. An element without a box stays null.
    return boxes.map((box) => box && [box.x + box.width / 2, box.y + box.height / 2]);
  };
  // With all scripts blocked, the page stays at the first screen that its HTML draws, which gives
  // the positions to compare with. The second visit lets the app start and take over.
  await page.route('**/*.js', (route) => route.abort());
  await page.goto('/app/');
  const before = await locate('.start-screen__logo', '.start-screen__ring');
  await page.unroute('**/*.js');
  await page.goto('/app/');
  await expect(page.locator('.app-logo')).toBeVisible();
  expect(await locate('.app-logo', '.c-loader__icon')).toEqual(before);
});

test('an error on a page reaches the service without the ticket in its address', async ({
  page,
  request,
}) => {
  await page.goto('/app/?MobileTicket=secret-ticket');
  // Waits until the app has set some connection state, as a sign that it is running before the
  // error is thrown.
  await expect(page.locator('html')).toHaveAttribute('data-connection', /./);
  await page.evaluate(() => {
    // Thrown directly, the error would go back to the test and fail it. From a timer, it is an
    // uncaught error of the page, as the app has to report it.
    setTimeout(() => {
      throw new Error('The clock stopped');
    });
  });
  // The report is sent some time after the error, so the whole block is repeated until both
  // expectations hold for the same log.
  await expect(async () => {
    const requests: { path: string }[] = await (await request.get('/sandbox/requests')).json();
    const report = JSON.stringify(requests.filter(({ path }) => path.includes('stacktrace')));
    expect(report).toContain('The clock stopped');
    expect(report).not.toContain('secret-ticket');
  }).toPass();
});

test('in German, with a large font on a small phone, nothing is cut off', async ({ page }) => {
  await page.goto('/');
  await choose(page, 'User', '1002');
  await choose(page, 'Language', 'de-DE');
  await turn(page, 'Network');
  // The window shrinks only after the switches have been used. The app is then opened by its own
  // address, without the frame around it, and finds the chosen settings in the storage.
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/app/');
  await expect(page.getByText('Wählen Sie Ihre Region')).toBeVisible();
  expect(await page.evaluate(findCutTexts, 1.6)).toEqual([]);

  await page.goto('/');
  await turn(page, 'Signed in on this phone');
  // Waits for the clock to appear in the frame, so that the sign-in has taken effect before the
  // app is opened by itself.
  await expect(page.frameLocator('iframe').getByText('Zeiterfassung').first()).toBeVisible();
  await page.goto('/app/');
  await expect(page.getByRole('button', { name: 'Umbuchen' })).toBeVisible();
  expect(await page.evaluate(findCutTexts, 1.6)).toEqual([]);
});

/** Enlarges all texts, as a phone's settings can do, and lists those that are then cut off. */
function findCutTexts(factor: number) {
  const elements = [...document.querySelectorAll<HTMLElement>('#_app *')];
  // Reads all sizes before changing any. Otherwise, a child that inherits its size would grow
  // twice: 16 to 25.6 with its parent, and then to 40.96.
  const sizes = elements.map((element) => {
    const { fontSize, lineHeight } = getComputedStyle(element);
    return [Number.parseFloat(fontSize), Number.parseFloat(lineHeight)];
  });
  for (const [index, element] of elements.entries()) {
    const [fontSize = 0, lineHeight = 0] = sizes[index] ?? [];
    element.style.fontSize = `${fontSize * factor}px`;
    // A line height of "normal" can't be read as a number. The browser ignores the invalid value
    // that results, and the line height keeps following the font.
    element.style.lineHeight = `${lineHeight * factor}px`;
  }
  return elements
    .filter((element) => {
      const { left, right, width } = element.getBoundingClientRect();
      // Skips elements at most one pixel wide, those without text and those hidden from screen
      // readers.
      const isRendered = width > 1 && element.textContent && !element.closest('[aria-hidden]');
      // The sizes are rounded, so a difference of one pixel doesn't count. Inline elements have a
      // clientWidth of 0 and are left to the check against the window's edges.
      const isCut = element.scrollWidth > element.clientWidth + 1 && element.clientWidth > 1;
      return isRendered && (isCut || left < 0 || right > innerWidth);
    })
    .map(({ className, textContent }) => `${className}: ${textContent}`);
}
