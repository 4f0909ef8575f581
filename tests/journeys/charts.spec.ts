/*
 * Checks the charts page: zooming and printing, the remembered chart type, the keyboard and German
 * texts. The tests start from `openCharts`, which waits until four charts are drawn, and find one
 * by the title on its card. Printing is replaced by a mark on the page, so that a test can wait
 * for it and read the printed images.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ page, request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
  await page.setViewportSize({ width: 1280, height: 900 });
});

const openCharts = async (page: Page) => {
  await page.goto('/ta/acme.home?demo=1#reports/charts');
  await expect(page.locator('[data-chart-index] svg')).toHaveCount(4);
};
const findChart = (page: Page, title: string) =>
  page.locator('.c-chart-card', { hasText: title }).locator('[data-chart-index]');

test('what was zoomed into is printed, with the other charts and all titles', async ({ page }) => {
  await openCharts(page);
  await page.evaluate(() => {
    // The browser's print dialog would be out of the test's reach; the attribute tells when
    // printing was called for.
    window.print = () => document.body.setAttribute('data-printed', '');
  });
  const chart = findChart(page, 'Overtime by month');
  const box = await chart.boundingBox();
  if (!box) throw new Error('The chart has no place');
  // Turns a share of the width into a point at half height: with x = 100 and a width of 600, 0.3
  // gives 280.
  const at = (share: number) => [box.x + box.width * share, box.y + box.height / 2] as const;
  // Drags from 30 % to 70 % of the width, which keeps July and leaves January out.
  await page.mouse.move(...at(0.3));
  await page.mouse.down();
  await page.mouse.move(...at(0.5));
  await page.mouse.move(...at(0.7));
  await page.mouse.up();
  const reset = chart.getByRole('button', { name: 'Reset zoom' });
  await expect(reset).toBeVisible();

  await page.getByRole('button', { name: 'Print all' }).click();
  await expect(page.locator('body[data-printed]')).toBeVisible();
  const printed = page.locator('.printable .printable-chart');
  await expect(printed).toHaveCount(4);
  await expect(printed.nth(1)).toHaveText('Overtime by month');
  const address = (await printed.nth(1).locator('img').getAttribute('src')) ?? '';
  // The image's address holds the drawing itself: the part after the comma, decoded from base64,
  // is the SVG's text.
  const svg = Buffer.from(address.split(',')[1] ?? '', 'base64').toString();
  expect(svg).toContain('>Jul<');
  expect(svg).not.toContain('>Jan<');
  // The button is still there after printing, so printing left the zoom as it was.
  await reset.click();
  await expect(reset).toHaveCount(0);
  await expect(chart).toContainText('Jan');
});

test('a chart is there again as one wanted to see it', async ({ page }) => {
  await openCharts(page);
  const menu = page.getByRole('button', { name: 'Chart type: People by department' });
  await menu.click();
  await page.getByRole('menuitemradio', { name: 'Line' }).click();
  // Waits until the menu has closed after the choice, before the reload.
  await expect(page.getByRole('menu')).toHaveCount(0);
  await page.reload();
  await menu.click();
  await expect(page.getByRole('menuitemradio', { name: 'Line' })).toBeChecked();
});

test('the points can be reached and opened by keyboard', async ({ page }) => {
  await openCharts(page);
  const chart = findChart(page, 'Overtime by month');
  await chart.getByRole('gridcell').first().getByRole('button').focus();
  await page.keyboard.press('ArrowDown');
  await expect(chart.locator('.c-chart-tip')).toContainText(/Overtime.*h/);
  // Enter opens the point and shows its details, with “Mon” on the axis; Back returns to the
  // months.
  await page.keyboard.press('Enter');
  await expect(chart.locator('svg')).toContainText('Mon');
  await chart.getByRole('button', { name: 'Back' }).click();
  await expect(chart.locator('svg')).toContainText('Jan');
});

test('a German user finds German numbers and words', async ({ page, request }) => {
  // The server decides who the user is, so this comes before the page is opened.
  await request.post('/sandbox/user', { data: { id: 1002 } });
  await openCharts(page);
  const chart = findChart(page, 'Überstunden nach Monat');
  // Accepts “12,5 h” but not “12.5 h”: the decimal sign must be a comma.
  await expect(chart.getByRole('gridcell').first()).toHaveText(/^\d+,\d h$/);
  await expect(chart.locator('svg')).toContainText('Stunden');
  await request.post('/sandbox/user', { data: { id: 1001 } });
});
