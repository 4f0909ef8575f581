/*
 * Checks what holds for whole pages and not for a single feature: accessibility, ways back, focus,
 * names, forced colours, magnification and parts that might cover others. The routes come from the
 * sandbox's own menus and report catalogue, so a new entry there gets its accessibility test
 * without a change here. The other tests open one address and go on from there as a user would.
 * They save nothing, and no reset comes before them.
 */
import type { Locator } from '@playwright/test';
import {
  employeeMenu,
  type MenuItem,
  managerMenu,
  settingsMenu,
} from '../../sandbox/service/data/navigation';
import { listCategories } from '../../sandbox/service/reports/reportCatalog';
import { findBarriers } from './findBarriers';
import { expect, test } from './journey';

const PHONE = { width: 360, height: 740 };

/**
 * Collects the addresses of the entries without children, at any depth. An entry with children
 * counts as a group and its own url is left out: a group "a" with "b" and "c" gives "b" and "c".
 * An empty list of children gives nothing.
 */
const listPlaces = (menu: MenuItem[]): string[] =>
  menu.flatMap(({ url, children }) => (children ? listPlaces(children) : url));
/**
 * The list must be ready when the file is loaded, because Playwright needs to know the tests
 * before it runs them. A place may occur once only, as it becomes part of a test's title, and
 * Playwright refuses equal titles in a file.
 */
const PAGES = [
  ...listPlaces([...employeeMenu, ...managerMenu, ...settingsMenu]),
  ...listCategories('en').flatMap(({ reports }) => reports.map(({ show_url }) => show_url)),
  // Pages that aren't in the menu, but linked from other pages.
  'manage/myEmployees/employeeInformation/profile?id=1005',
  'team/people/newEmployee',
  'team/assignments/assignment',
  'settings/globalSetup/broadcastMessageTemplates',
  'help/panel',
];

for (const place of PAGES) {
  test(`${place} is accessible, on a phone too`, async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.setViewportSize({ width: 1280, height: 900 });
    await page.goto(`/ta/acme.home?demo=1#${place}`);
    // A page that is still empty would have no barriers to find, so its heading is awaited first.
    await page.getByRole('main').getByRole('heading').first().waitFor();
    const problems: string[] = [];
    // The page isn't loaded again for the phone, so it also has to adapt to the new width.
    for (const size of [{ width: 1280, height: 900 }, PHONE]) {
      await page.setViewportSize(size);
      // Waits for the header of a report, which adapts to a new width a moment later.
      await page.waitForTimeout(400);
      await page.waitForLoadState('networkidle');
      await expect(page.locator('[data-loading-indicator]')).toHaveCount(0);
      const barriers = await findBarriers(page, ':root');
      // Gathers the findings of both sizes before judging, so one failure shows them all, such as
      // "360 px: …".
      problems.push(...barriers.map((problem) => `${size.width} px: ${problem}`));
    }
    expect(problems).toEqual([]);
  });
}

test('what can be done on a page is under the thumb on phones, and covers nothing at its end', async ({
  page,
}) => {
  await page.setViewportSize(PHONE);
  await page.goto('/ta/acme.home?demo=1');
  await expect(page.getByRole('main').getByRole('heading', { level: 1 })).toBeVisible();
  // Changes the hash only, so the document stays and the client knows which page came before. The
  // Back button used at the end depends on this.
  await page.evaluate(() => location.assign('#team/people'));
  const site = page.getByRole('banner');
  await expect(site.getByRole('heading', { name: 'People' })).toBeVisible();

  const add = page.getByRole('button', { name: 'New employee' });
  await expect(add).toHaveCount(1);
  const next = page.getByRole('button', { name: 'Next page' });
  // Starts from the last control of the list to show that the button in the bar comes next in the
  // order of focus.
  await next.focus();
  await page.keyboard.press('Tab');
  await expect(add).toBeFocused();
  await page.keyboard.press('Tab');
  // On a phone, this menu contains "Share list", so its button is the next one to get the focus.
  await expect(page.getByRole('button', { name: 'More actions' })).toBeFocused();
  // The button appears once the page has been scrolled.
  const goTop = page.getByRole('button', { name: 'Back to top' });
  await expect(goTop).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(goTop).toBeFocused();
  // The lower edge of the last control must lie above the upper edge of the bar. If the control
  // starts at 500 and is 40 high, the bar has to start below 540.
  const [bar, last] = await Promise.all([add.boundingBox(), next.boundingBox()]);
  expect((last?.y ?? 0) + (last?.height ?? 0)).toBeLessThan(bar?.y ?? 0);

  // Goes to a wide window and back without loading: the button must move, not double, and the way
  // back must not be forgotten.
  await page.setViewportSize({ width: 1440, height: 900 });
  await expect(page.getByRole('main').getByRole('heading', { name: 'People' })).toBeAttached();
  await expect(add).toHaveCount(1);
  await page.setViewportSize(PHONE);
  await site.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/#?$/);
  await expect(site.getByRole('heading')).toHaveCount(0);
});

test('only a page to which another has led offers the way back', async ({ page }) => {
  await page.setViewportSize({ width: 900, height: 900 });
  await page.goto('/ta/acme.home?demo=1#team/people');
  const title = page.getByRole('main').getByRole('heading', { level: 1 });
  const back = page.getByRole('main').getByRole('button', { name: 'Back', exact: true });
  await expect(title).toHaveText('People');
  // The page was opened by its address, so no other page has led to it.
  await expect(back).toHaveCount(0);
  await page.evaluate(() => location.assign('#time/timeoff'));
  await expect(title).toHaveText('Time off');
  await back.click();
  await expect(title).toHaveText('People');
  // Going back must not count as being led here by "Time off", or the two pages would offer Back
  // to each other for ever.
  await expect(back).toHaveCount(0);

  // On an employee's page, the small header that appears after scrolling has no Back button.
  await page.goto('about:blank');
  // Coming from a blank page, this loads a new document. From "People" it would only change the
  // hash, and the client would still know a page to go back to.
  await page.goto('/ta/acme.home?demo=1#manage/myEmployees/employeeInformation/profile?id=1005');
  await expect(page.getByLabel('Phone')).toBeVisible();
  // The layout element scrolls here, not the window.
  await page.locator('#_layout').evaluate((layout) => layout.scrollTo(0, 400));
  const header = page.locator('#_mini-sub-header');
  await expect(header.getByText('Ioana')).toBeInViewport();
  await expect(header.getByRole('button', { name: 'Back', exact: true })).toHaveCount(0);
});

test('under the classic site, a page on a phone has its title and the way back', async ({
  page,
}) => {
  await page.setViewportSize(PHONE);
  await page.goto('/ta/acme.classic?demo=1');
  const client = page.frameLocator('main iframe');
  await client.getByRole('link', { name: 'Plan' }).click();
  await expect(client.getByRole('main', { name: 'Time off' })).toBeVisible();
  await client.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(client.getByRole('main', { name: /Amélie/ })).toBeVisible();
});

test('Tab leads past the menu to the page, and to its tabs where there are some', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1');
  const menu = page.getByRole('navigation').first();
  const skip = page.getByRole('button', { name: /^Skip to/ });
  // With a list, the number and order of the buttons are compared too, so there must be exactly
  // one.
  await expect(skip).toHaveText(['Skip to the page']);
  await menu.getByRole('button', { name: 'Company settings' }).click();
  await menu.getByRole('link', { name: 'Cost centers' }).click();
  await expect(skip).toHaveText(['Skip to the page', 'Skip to: Tabs']);
  await skip.last().press('Enter');
  await expect(page.getByRole('tab', { name: 'Locations' })).toBeFocused();
  await menu.getByRole('link', { name: 'Home' }).click();
  // The second button has to vanish again on a page without tabs.
  await expect(skip).toHaveText(['Skip to the page']);
});

test('who hears the client is told of a page that has come, and each report has its name', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1');
  const menu = page.getByRole('navigation').first();
  await menu.getByRole('button', { name: 'Reports' }).click();
  await menu.getByRole('link', { name: 'Library' }).click();
  // The announcement must be the page's name and nothing else. It needn't be visible, since it is
  // meant for screen readers.
  await expect(page.locator('[aria-live]', { hasText: /^Library$/ })).toBeAttached();
  await page.getByRole('link', { name: 'Payroll register' }).click();
  await expect(page).toHaveTitle(/^Payroll register – /);
});

test('where colours are forced, popups have an edge, and one sees what is chosen', async ({
  page,
}) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await page.goto('/ta/acme.home?demo=1#reports/library/people');
  // Browsers drop shadows when colours are forced, but keep outlines, so the edge is looked for in
  // the computed outline.
  const readOutline = (part: Locator) => part.evaluate((box) => getComputedStyle(box).outlineStyle);
  await page.getByRole('button', { name: 'Filters' }).first().click();
  const panel = page.getByRole('dialog', { name: 'Filters' });
  // Climbs from the dialog to the surrounding element that draws the popup's edge. One ancestor
  // alone may match, since evaluate refuses several.
  expect(await readOutline(panel.locator('xpath=ancestor::*[contains(@class, "_overlay")]'))).toBe(
    'solid',
  );
  expect(await readOutline(panel.getByRole('tab', { selected: true }))).toBe('solid');
  // The outline tells the chosen tab only if the others have none.
  expect(await readOutline(panel.getByRole('tab', { selected: false }).first())).toBe('none');
});

test('at 400 % a popup has room for its entries', async ({ page }) => {
  // A window of 1280 by 1024 at 400 % leaves a quarter of each side: 320 by 256.
  await page.setViewportSize({ width: 320, height: 256 });
  await page.goto('/ta/acme.home?demo=1#employee/settings');
  await page.getByRole('button', { name: 'Change password' }).click();
  const popup = page.getByRole('dialog');
  await expect(popup.locator('input').first()).toBeInViewport({ ratio: 1 });
  // Focus makes the browser scroll to the field, which must then be visible as a whole.
  await popup.locator('input').last().focus();
  await expect(popup.locator('input').last()).toBeInViewport({ ratio: 1 });
  const [cancel, save] = await Promise.all(
    ['Cancel', 'Change password'].map((name) => popup.getByRole('button', { name }).boundingBox()),
  );
  expect(cancel?.y).toBe(save?.y);
});

test.describe('in a magnified window', () => {
  // 1152 by 720 at a factor of 1.25 is a screen of 1440 by 900 pixels. Such a factor can yield
  // fractions of pixels in widths and scroll positions.
  test.use({ deviceScaleFactor: 1.25, viewport: { width: 1152, height: 720 } });

  test('the bar in the footer brings the last column of a wide table into view', async ({
    page,
  }) => {
    await page.goto('/gallery/?page=PageLayoutInSite&bare=1');
    const last = page.getByRole('columnheader').last();
    // The table must be too wide at first, or the check after scrolling would prove nothing.
    await expect(last).not.toBeInViewport();
    const bar = page.locator('.c-scrolling-row');
    // Scrolls the bar and not the table, which has to follow. The distance is more than is
    // possible, and the browser stops at the end.
    await bar.evaluate((row) => row.scrollTo(row.scrollWidth, 0));
    await expect(last).toBeInViewport({ ratio: 1 });
    // The footer's scroll bar may adjust once to the table's new width. Then neither the bar nor the table
    // may scroll by itself.
    const readPlaces = async () => {
      await page.waitForTimeout(200);
      return page
        .locator('.c-scrolling-row, .l-page-layout-content__h-scroll-wrap')
        .evaluateAll((boxes) => boxes.map(({ scrollLeft }) => scrollLeft));
    };
    // The first reading comes after the time for adjusting. The second, at least 200 ms later,
    // must find the bar and the table in the same places.
    const places = await readPlaces();
    expect(await readPlaces()).toEqual(places);
  });
});

for (const width of [360, 1440]) {
  test(`the end of a page ${width} px wide comes out from below a toast`, async ({ page }) => {
    await page.setViewportSize({ width, height: 640 });
    await page.goto('/ta/acme.home?demo=1#dashboard/home');
    // The toast must be there before the scrolling, since it is what might cover the end of the
    // page.
    await expect(page.locator('.c-toast')).toBeVisible();
    const last = page.locator('.site-letters').getByRole('button').last();
    await expect(last).toBeAttached();
    await page.locator('#_layout').evaluate((layout) => layout.scrollTo(0, layout.scrollHeight));
    // Asks the browser which element lies at the middle of the button. A hit on something inside
    // the button counts as well; a toast on top, or a point outside the window, gives false.
    const canBePressed = () =>
      last.evaluate((button) => {
        const { left, top, width: across, height } = button.getBoundingClientRect();
        const hit = document.elementFromPoint(left + across / 2, top + height / 2);
        return button.contains(hit);
      });
    // Asks repeatedly, because the page may need a moment after scrolling to settle.
    await expect.poll(canBePressed).toBe(true);
  });
}
