import type { Page } from '@playwright/test';
import {
  employeeMenu,
  type MenuItem,
  managerMenu,
  settingsMenu,
} from '../../sandbox/service/data/navigation';
import { expect, test } from './journey';

declare global {
  interface Window {
    /** The layout shifts of the page, each with the parts that have moved. */
    shifts: { value: number; parts: string[] }[];
  }
}
/** TypeScript doesn't know this type of performance entry yet. */
interface LayoutShift extends PerformanceEntry {
  value: number;
  hadRecentInput: boolean;
  sources: { node: Node | null }[];
}

/** The largest acceptable sum of a page's layout shifts, as browsers measure them. */
const CALM = 0.02;

const MENUS = { employee: employeeMenu, manager: managerMenu, settings: settingsMenu };
/** The addresses of all pages in a menu. An entry with a single page leads to that page itself. */
const listPages = (menu: MenuItem[]): string[] =>
  menu.flatMap(({ url, children = [] }) => (children.length > 1 ? listPages(children) : url));

const link = (page: Page, url: string) => page.locator(`#site-menu a[href="#${url}"]`);
/**
 * Waits until nothing is loading. Doesn't use `expect`, which describes the whole page for its error
 * messages, and so would block a page with a long table.
 */
const waitForAll = (page: Page) =>
  page.waitForFunction(() => !document.querySelector('main [data-loading-indicator]'));

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.addInitScript(() => {
    window.shifts = [];
    const observer = new PerformanceObserver((list) => {
      for (const { value, hadRecentInput, sources } of list.getEntries() as LayoutShift[]) {
        const parts = sources.map(({ node }) => (node as Element | null)?.className ?? 'text');
        // Ignores layout shifts right after a click, since users expect them.
        if (!hadRecentInput) window.shifts.push({ value, parts });
      }
    });
    observer.observe({ type: 'layout-shift', buffered: true });
  });
});
test.afterEach(({ request }) => request.delete('/sandbox/faults'));

async function openWithWholeMenu(page: Page, route: string) {
  await page.goto(`/ta/acme.home?demo=1#${route}`);
  await page.getByRole('main').getByRole('heading').first().waitFor();
  const groups = page.locator('#site-menu [aria-expanded=false]');
  while (await groups.count()) await groups.first().click();
  await waitForAll(page);
}

for (const [name, menu] of Object.entries(MENUS)) {
  test(`pages of the ${name} menu don’t jump while their data comes`, async ({ page, request }) => {
    test.slow();
    const pages = listPages(menu);
    await openWithWholeMenu(page, name === 'employee' ? 'settings/home' : 'dashboard/home');
    await request.post('/sandbox/faults', {
      data: [{ match: 'GET /ta/rest/ui/', delay: 700 }],
    });
    const restless: Record<string, Window['shifts']> = {};
    for (const url of pages) {
      await page.evaluate(() => {
        window.shifts = [];
      });
      await link(page, url).click();
      // Waits longer than the time after a click in which browsers excuse layout shifts.
      await page.waitForTimeout(800);
      await waitForAll(page);
      // Waits for late content, such as pictures.
      await page.waitForTimeout(400);
      const shifts = await page.evaluate(() => window.shifts);
      if (shifts.reduce((sum, { value }) => sum + value, 0) >= CALM) restless[url] = shifts;
      // Goes back to the page with the menu, which the assistant covers.
      if (url === 'assistant') await page.goBack();
    }
    expect(restless).toEqual({});
  });
}

test('a report has the shape of its rows before they come', async ({ page, request }) => {
  await request.post('/sandbox/faults', {
    data: [{ match: 'POST /ta/rest/ui/reports/DETAILED_HOURS/execution', delay: 2500 }],
  });
  await page.goto('/ta/acme.home?demo=1#reports/library/detailed_hours');
  const table = page.locator('.c-scrollable-grid-data-table');
  await expect(table).toHaveAttribute('aria-busy', 'true');
  await expect(page.getByRole('button', { name: 'Guided analysis' })).toBeVisible();
  const before = await table.boundingBox();
  await expect(table.getByRole('link').first()).toBeVisible();
  expect((await table.boundingBox())?.height).toBeCloseTo(before?.height ?? 0, -1);
  await page.waitForTimeout(500);
  const shifts = await page.evaluate(() => window.shifts);
  expect(
    shifts.reduce((sum, { value }) => sum + value, 0),
    JSON.stringify(shifts),
  ).toBeLessThan(CALM);
});

test('a page has its title and its frame at once, while its code is on the way', async ({
  page,
  request,
}) => {
  await openWithWholeMenu(page, 'dashboard/home');
  await request.post('/sandbox/faults', {
    data: [{ match: 'GET /ta/client/en-US/', delay: 2500 }],
  });
  const main = page.getByRole('main');
  await link(page, 'todo/checklists').click();
  await expect(main.getByRole('heading', { level: 1 })).toHaveText('Checklists', { timeout: 1500 });
  const frame = main.locator('.site-waiting-page .site-card');
  await expect(frame).toBeVisible({ timeout: 500 });
  const before = await frame.boundingBox();
  const card = main.locator('.site-card', { hasText: 'Your first week' });
  await expect(card).toBeVisible();
  const after = await card.boundingBox();
  expect([after?.x, after?.y, after?.width]).toEqual([before?.x, before?.y, before?.width]);
});
