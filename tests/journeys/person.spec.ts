/*
 * Checks the pages about people: actions and scrolling on small and large screens, links into slow
 * pages, stepping through a list, and the single Save that covers several sections. Most checks
 * compare positions from getTop or bounding boxes, or look at what has the focus. The sandbox is
 * reset before each test, and the hooks of the two groups run after that to bring the page to
 * their own starting point. Faults with a delay make the moment before an answer long enough to be
 * tested.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * The id is that of the employee whose data the Save tests also request from the service, under
 * employees/1005.
 */
const PERSON = 'manage/myEmployees/employeeInformation/profile?id=1005';
/**
 * The addresses differ only behind the #, so a second call on the same page changes the route
 * without loading the document again.
 */
const open = (page: Page, route: string) => page.goto(`/ta/acme.home?demo=1#${route}`);
const main = (page: Page) => page.getByRole('main');
/**
 * An element without a box gives NaN. Each less-than or greater-than comparison with NaN is false,
 * so such a check fails instead of passing with a made-up 0.
 */
const getTop = async (element: Locator) => (await element.boundingBox())?.y ?? Number.NaN;

test('what can be done for a person is under the thumb on phones, and covers nothing', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await open(page, PERSON);
  // The exact match keeps out longer labels that merely contain one of these words.
  const actions = ['Email', 'Call', 'Share'].map((name) =>
    page.getByRole('button', { name, exact: true }),
  );
  for (const action of actions) {
    await expect(action).toHaveCount(1);
    await expect(action).toBeInViewport({ ratio: 1 });
  }
  // This element does the scrolling, not the window, so the tests scroll it directly.
  const layout = page.locator('#_layout');
  const last = main(page).locator('.l-anchor-links-section').last();
  await expect(last).toBeVisible();
  // At the very end of the page, the last section has nowhere further to go. If its lower edge is
  // above the buttons here, they don't cover it for good.
  await layout.evaluate((element) => element.scrollTo(0, element.scrollHeight));
  const { y = 0, height = 0 } = (await last.boundingBox()) ?? {};
  expect(y + height).toBeLessThan(await getTop(actions[0] as Locator));

  // Pressing Tab all the way through the page reaches each action once.
  const met: string[] = [];
  await page.getByRole('button', { name: 'Menu' }).focus();
  // The limit of 80 ends the loop even if "Share" is never reached. An action that takes the focus
  // twice before "Share" would appear twice in the list and fail the comparison.
  for (let press = 0; press < 80; press++) {
    await page.keyboard.press('Tab');
    const name = await page.evaluate(() => document.activeElement?.textContent?.trim() ?? '');
    if (['Email', 'Call', 'Share'].includes(name)) met.push(name);
    if (name === 'Share') break;
  }
  expect(met).toEqual(['Email', 'Call', 'Share']);

  await page.setViewportSize({ width: 1440, height: 900 });
  await layout.evaluate((element) => element.scrollTo(0, 0));
  // On a wide page, the actions stand side by side below the name.
  const title = main(page).getByRole('heading', { level: 1 });
  for (const action of actions) {
    await expect(action).toHaveCount(1);
    // Polls because the layout needs a moment to follow the new window size. Once an action is
    // more than 50 pixels below the name, its top can be compared with that of the first action:
    // equal tops mean one row.
    await expect
      .poll(async () => (await getTop(action)) - (await getTop(title)))
      .toBeGreaterThan(50);
    expect(await getTop(action)).toBe(await getTop(actions[0] as Locator));
  }
});

test.describe('while answers are slow', () => {
  // The list has to load at normal speed, so the delay is set only after the person's popup is
  // open. The click on "Time off" then leads to a page that waits 2.5 seconds for its employee
  // data.
  test.beforeEach(async ({ page, request }) => {
    await open(page, 'team/people');
    const row = page.getByRole('row', { name: /Ioana/ });
    await page.getByRole('searchbox').or(page.getByRole('textbox')).first().fill('Ioana');
    // Two rows are the header and the one match. Waiting for this makes sure that the filter has
    // worked before a button in the row is clicked.
    await expect(page.getByRole('row')).toHaveCount(2);
    await row.getByRole('button', { name: /links/i }).click();
    await page.getByRole('button', { name: 'Personal file' }).click();
    await request.post('/sandbox/faults', {
      data: [{ match: 'GET /ta/rest/ui/employees/', delay: 2500 }],
    });
    await page.getByRole('dialog').getByRole('link', { name: 'Time off' }).click();
    // Attached is enough here: the heading exists while the data is still on its way, and its
    // place on the screen is what the tests below examine.
    await expect(main(page).getByRole('heading', { name: 'Time off' })).toBeAttached();
  });

  test('a link to the last section waits until it stays in its place', async ({ page }) => {
    const heading = main(page).getByRole('heading', { name: 'Time off' });
    const section = main(page).locator('.l-anchor-links-section').last();
    // The focus alone could be set before the data arrives. Therefore the content is awaited next,
    // and only then is the position checked, when the sections above have had their chance to
    // grow.
    await expect(section).toBeFocused();
    await expect(section).toContainText('Vacation');
    await expect(heading).toBeInViewport({ ratio: 1 });
    // Being in the viewport doesn't exclude being covered, so the heading must also start more
    // than 56 pixels from the top.
    expect(await getTop(heading)).toBeGreaterThan(56);
    // The next Tab has to land on something inside the section, which shows that keyboard users go
    // on from there and not from the top of the page.
    await page.keyboard.press('Tab');
    await expect(section.locator(':focus')).toHaveCount(1);
  });

  test('who goes elsewhere meanwhile stays there', async ({ page }) => {
    // The wheel acts on whatever is under the mouse, so the mouse is moved over the content first.
    // Scrolling by 10 pixels is the sign that the user has taken over.
    await page.mouse.move(900, 500);
    await page.mouse.wheel(0, 10);
    await expect(main(page).getByText('Vacation').first()).toBeAttached();
    // A jump that must not happen gives no event to wait for, so the test allows 800 ms after the
    // data has arrived. The limit of 20 leaves room for the 10 pixels scrolled above.
    await page.waitForTimeout(800);
    const layout = page.locator('#_layout');
    expect(await layout.evaluate(({ scrollTop }) => scrollTop)).toBeLessThan(20);
    await expect(main(page).locator('.l-anchor-links-section').last()).not.toBeFocused();
  });
});

test('the keyboard leads through all who were found, and back to those seen last', async ({
  page,
}) => {
  await open(page, 'team/people');
  const people = page.getByRole('row').getByRole('link');
  await expect(people).toHaveCount(25);
  await people.first().focus();
  await page.keyboard.press('Enter');
  const next = page.getByRole('button', { name: 'Go to next' });
  await expect(main(page)).toContainText('1 of 120');
  await next.focus();
  // The list shows 25 people at first, so going on to position 30 passes its end and needs people
  // who weren't shown. Each press waits for the new position, as a quicker one could hit the
  // button before the step is done.
  for (let position = 2; position <= 30; position++) {
    await page.keyboard.press('Enter');
    await expect(main(page)).toContainText(`${position} of 120`);
    await expect(next).toBeFocused();
  }
  // One step back leaves the person pages altogether, so the 29 steps must not have added history
  // entries of their own. Of the 30 people seen, the side list then shows 3.
  await page.goBack();
  await expect(people).toHaveCount(25);
  await expect(page.getByRole('complementary').getByRole('link')).toHaveCount(3);
});

test('in a very wide window, what is typed stays as tiles change their places', async ({
  page,
}) => {
  await page.setViewportSize({ width: 2560, height: 1300 });
  await open(page, PERSON);
  const phone = page.getByLabel('Phone');
  await phone.fill('+31 20 555');
  const tiles = main(page).locator('.l-anchor-links-section');
  // Equal tops mean that the first two tiles share a row. After the window shrinks, the second one
  // has to be over 100 pixels lower, which proves that the tiles really moved.
  const [first, second] = [await getTop(tiles.first()), await getTop(tiles.nth(1))];
  expect(first).toBe(second);
  await page.setViewportSize({ width: 1600, height: 900 });
  await expect.poll(() => getTop(tiles.nth(1))).toBeGreaterThan(first + 100);
  // This types into whatever has the focus. The digits reach the field only if it kept both its
  // focus and its cursor position during the move.
  await page.keyboard.type(' 0199');
  await expect(phone).toHaveValue('+31 20 555 0199');
});

test('the settings lead over the company, and to what the survey recommends', async ({ page }) => {
  await open(page, 'settings');
  await page.getByRole('link', { name: 'The first week: 5 habits & 1 checklist' }).click();
  await expect(page.getByRole('dialog')).toContainText('A desk, a badge');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'View all' }).click();
  await page.getByRole('link', { name: 'Electrician' }).click();
  await expect(main(page).getByRole('heading', { name: 'People' })).toBeVisible();
  await expect(main(page).getByText('Electrician').first()).toBeVisible();
  // Goes back to the settings, as the "Projects" link is looked for there.
  await page.goBack();
  await page.getByRole('link', { name: 'Projects' }).click();
  await expect(main(page)).toContainText('P-0001');
});

test('the page about a person has their name, which the bar shows on a phone that has scrolled', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await open(page, PERSON);
  await expect(page).toHaveTitle(/^Ioana .* – /);
  // Scrolling stops at the end of the content, so the page has to be filled before it can be
  // scrolled by 300 pixels.
  await expect(main(page).locator('.l-anchor-links-section').last()).toBeVisible();
  await page.locator('#_layout').evaluate((element) => element.scrollTo(0, 300));
  await expect(page.getByRole('banner').getByText(/^Ioana/)).toBeInViewport();
});

test('nothing moves when names, choices and visits arrive', async ({ page, request }) => {
  // Builds one fault for each of the two addresses. The delay of 1.5 seconds leaves time to
  // measure the page before the answers change it.
  await request.post('/sandbox/faults', {
    data: ['GET /ta/rest/ui/lookup/', 'POST /ta/rest/ui/recently-visited/'].map((match) => ({
      match,
      delay: 1500,
    })),
  });
  // Measures an element that is there from the start, waits until the late content is visible, and
  // measures again. The check for a count of 0 comes after the first measurement, which proves
  // that this was taken before the arrival. Position and size must both be equal.
  const stays = async (route: string, waiting: Locator, arrived: Locator) => {
    await open(page, route);
    const before = await waiting.boundingBox();
    await expect(arrived).toHaveCount(0);
    await expect(arrived).toBeVisible();
    expect(await waiting.boundingBox()).toEqual(before);
  };
  const group = main(page).getByRole('heading', { name: 'Cost centers' });
  await stays('settings', group, page.getByRole('link', { name: 'Halden & Voss GmbH' }));
  const fields = main(page).locator('input');
  // What arrives here isn't a new element: the fields are drawn at once but disabled, so no
  // enabled input is found until the choices are loaded.
  await stays('team/people/newEmployee', fields.last(), main(page).locator('input:enabled').last());

  // Visits an employee first, since the list of visited employees appears only after a visit.
  await open(page, 'team/people');
  await main(page).getByRole('row').getByRole('link').first().click();
  await expect(main(page).getByLabel('Phone')).toBeVisible();
  const visited = page.getByRole('complementary').getByRole('link');
  await stays('team/people', main(page).locator('th').last(), visited);
});

test.describe('one Save for the whole page', () => {
  const save = (page: Page) => main(page).getByRole('button', { name: 'Save' });
  const saved = (page: Page) => page.getByText('Your changes were saved.');
  const job = (page: Page) => page.getByRole('combobox', { name: 'Job' }).first();
  // Finds a section by the heading inside it, so a message can be tied to the section it belongs
  // to. The exact name keeps "Job" from matching a longer heading that contains it.
  const section = (page: Page, name: string) =>
    main(page).locator('.l-anchor-links-section', {
      has: page.getByRole('heading', { name, exact: true }),
    });

  test.beforeEach(async ({ page }) => {
    await open(page, PERSON);
    // The date field is enabled once its section is ready. Entries made earlier could be lost when
    // the data arrives.
    await expect(page.getByLabel('Effective date').first()).toBeEnabled();
  });

  test('sends each section that has changed, and is off without changes', async ({ page }) => {
    const sent: string[] = [];
    // Collects the saving requests only. The void discards the number that push returns, so the
    // listener returns nothing.
    page.on('request', (made) => void (made.method() === 'PUT' && sent.push(made.url())));
    await expect(save(page)).toBeDisabled();
    await page.getByLabel('Last name').fill('Popescu');
    await save(page).click();
    await expect(saved(page)).toBeVisible();
    await expect(save(page)).toBeDisabled();
    await expect(main(page).getByRole('heading', { level: 1 })).toHaveText(/Popescu/);
    expect(sent).toHaveLength(1);

    await page.getByLabel('Phone').fill('+1 555 0199');
    await job(page).selectOption('Electrician');
    await page.getByLabel('Phone').press('Enter');
    await expect(saved(page)).toBeVisible();
    // One request came from the first save. Phone and Job lie in different sections, so this save
    // adds two, and pressing Enter in one field has to send both.
    expect(sent).toHaveLength(3);
    await page.reload();
    await expect(page.getByLabel('Phone')).toHaveValue('+1 555 0199');
    await expect(job(page).getByRole('option', { selected: true })).toHaveText('Electrician');

    await page.getByLabel('Phone').fill('');
    // An incomplete date such as "12" is discarded as well, and the field returns to a full date
    // in the pattern 00/00/0000.
    await page.getByLabel('Effective date').first().fill('12');
    await page.getByRole('button', { name: 'Discard changes' }).click();
    await expect(page.getByLabel('Phone')).toHaveValue('+1 555 0199');
    await expect(page.getByLabel('Effective date').first()).toHaveValue(/^\d\d\/\d\d\/\d{4}$/);
  });

  test('a section that fails says why and stays changed, the others are saved', async ({
    page,
    request,
  }) => {
    // Only the job section's address is cut off, so the contact details in the same save can still
    // get through.
    await request.post('/sandbox/faults', {
      data: [{ match: 'PUT /ta/rest/ui/employees/1005/job-history', drop: true }],
    });
    await page.getByLabel('Phone').fill('+1 555 0199');
    await job(page).selectOption('Electrician');
    await save(page).click();
    await expect(section(page, 'Job')).toContainText(/can’t be reached/);
    await expect(section(page, 'Contact details')).not.toContainText(/can’t be reached/);
    await expect(saved(page)).toHaveCount(0);
    await expect(save(page)).toBeEnabled();

    await page.getByRole('link', { name: 'Home' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Keep editing' }).click();
    // The request made through the page shares the browser's cookies, which the separate request
    // fixture doesn't. It shows that the phone number was stored although the other section
    // failed.
    const stored = await page.request.get('/ta/rest/ui/employees/1005');
    expect(await stored.json()).toMatchObject({ phone: '+1 555 0199' });
    await request.delete('/sandbox/faults');
    await save(page).click();
    await expect(saved(page)).toBeVisible();
    await expect(section(page, 'Job')).not.toContainText(/can’t be reached/);
  });

  test('what somebody else has changed meanwhile is told before it is replaced', async ({
    page,
    context,
  }) => {
    // The second page belongs to the same browser context, so both share one session. The first
    // page was loaded earlier and still holds the old data.
    const other = await context.newPage();
    await open(other, PERSON);
    await other.getByLabel('Phone').fill('+1 555 0111');
    await other.getByLabel('Last name').fill('Popescu');
    await save(other).click();
    await expect(saved(other)).toBeVisible();

    await page.getByLabel('Phone').fill('+1 555 0199');
    await job(page).selectOption('Electrician');
    await save(page).click();
    const contact = section(page, 'Contact details');
    await expect(contact).toContainText(/Someone has changed this since you opened it/);
    await expect(page.getByLabel('Phone')).toHaveValue('+1 555 0199');
    // After the conflict, the field changed on this page keeps its entry, while the untouched last
    // name takes over the other page's value. A second save then confirms the replacement of the
    // phone number.
    await expect(page.getByLabel('Last name')).toHaveValue('Popescu');
    await save(page).click();
    await expect(saved(page)).toBeVisible();
    await other.reload();
    await expect(other.getByLabel('Phone')).toHaveValue('+1 555 0199');
  });

  test('on a phone it takes the lower edge while there are changes', async ({ page }) => {
    await page.setViewportSize({ width: 360, height: 740 });
    await expect(page.getByRole('button', { name: 'Email' })).toBeInViewport({ ratio: 1 });
    await page.getByLabel('Phone').fill('+1 555 0199');
    // The lower edge has room for one bar: the actions leave it while there is something to save,
    // and come back after saving.
    await expect(page.getByRole('button', { name: 'Email' })).toHaveCount(0);
    // Searches the whole page and not just the main region, unlike the group's own save locator.
    const button = page.getByRole('button', { name: 'Save' });
    await page.locator('#_layout').evaluate((layout) => layout.scrollTo(0, 300));
    await expect(button).toBeInViewport({ ratio: 1 });
    await button.click();
    await expect(saved(page)).toBeInViewport();
    await expect(page.getByRole('button', { name: 'Email' })).toBeInViewport({ ratio: 1 });
  });
});
