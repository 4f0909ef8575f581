/*
 * Opens a report with its four charts and checks filtering by a chart's number, recovery from
 * failed requests, adding a chart and changing sizes. Before each test the sandbox is reset and
 * its faults are deleted. Tests that need a failure must set it before they open the charts, since
 * loading makes the requests that are to fail. The charts are read through their grids of values.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const VIEW = 'ui/reports/DETAILED_HOURS/settings/-1/chart';
/**
 * Takes one or more faults and sends them as the list the sandbox expects.
 */
const fail = (request: APIRequestContext, ...data: object[]) =>
  request.post('/sandbox/faults', { data });
const rows = (page: Page) => page.getByRole('table').first();
const cards = (page: Page) => page.locator('.c-chart-card');
const card = (page: Page, title: string) =>
  cards(page).filter({ has: page.getByRole('heading', { name: title }) });
/** The values of a chart as a grid, which keyboard users reach. */
const numbers = (page: Page, title: string) => card(page, title).getByRole('grid');

async function openCharts(page: Page, filters: unknown[] = []) {
  const text = encodeURIComponent(JSON.stringify(filters));
  const allDays = encodeURIComponent(
    JSON.stringify(['Date', 'Period', { RangeType: '1', CalendarType: '0' }]),
  );
  // A goto that changes only the part after "#" doesn't load the page again. Going through a blank
  // page makes the client start anew, which the tests that open the charts twice depend on.
  await page.goto('about:blank');
  await page.goto(
    `/ta/acme.home?demo=1#reports/library/detailed_hours?showCharts=true&initialReportColumnFilters=${text}&initialReportGlobalFilters=${allDays}`,
  );
  // The whole client starts first, which takes a while on a busy machine.
  await expect(cards(page)).toHaveCount(4, { timeout: 30_000 });
}

test('who presses a number of a chart gets the rows behind it, and the former filter back', async ({
  page,
}) => {
  // The range from 03/03 to 03/05 holds three days, hence three buttons in the chart.
  await openCharts(page, [['Day', 'between', ['03/03/2025 AND 03/05/2025']]]);
  const chart = numbers(page, 'Overtime by day');
  await expect(chart.getByRole('button')).toHaveCount(3);
  // The line with the number of rows is kept, to be compared once the filter is undone.
  const before = await page.getByText(/^1–50 of/).textContent();

  const day = chart.getByRole('row', { name: '03/04/2025' }).getByRole('button');
  const overtime = (await day.textContent()) ?? '';
  await day.focus();
  await page.keyboard.press('Enter');
  // The list has one entry, so exactly one button may remain, with the value that was pressed.
  await expect(chart.getByRole('button')).toHaveText([overtime]);
  // The chart is filtered as well, yet a keyboard user must not lose their place in it.
  await expect(chart.getByRole('button')).toBeFocused();
  await expect(rows(page).getByText(overtime)).toBeVisible();

  await page.getByRole('button', { name: 'undo this' }).click();
  await expect(chart.getByRole('button')).toHaveCount(3);
  await expect(page.getByText(before ?? '')).toBeVisible();
  await expect(page.getByRole('button', { name: 'undo this' })).toHaveCount(0);
});

test('a chart that fails leaves the others alone, and can be tried again', async ({
  page,
  request,
}) => {
  const errors = [{ message: 'Not today' }];
  const fault = { status: 500, body: { errors }, times: 1 };
  // Only the request for one chart fails, and only once, so "Try again" gets a proper answer.
  await fail(request, { match: `GET /ta/rest/${VIEW}/settings/3`, ...fault });
  await openCharts(page);
  await expect(card(page, 'Overtime by day')).toContainText('Not today');
  await expect(numbers(page, 'Hours by department')).toBeAttached();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(numbers(page, 'Overtime by day')).toBeAttached();

  await fail(request, { match: `POST /ta/rest/${VIEW}/fields`, ...fault });
  await openCharts(page);
  // The fields are needed by all charts, so one failed request shows its message in all four. One
  // press of "Try again" must then bring back all four, not just the chart it belongs to.
  await expect(page.getByText('Not today')).toHaveCount(4);
  await page.getByRole('button', { name: 'Try again' }).first().click();
  await expect(page.getByRole('grid')).toHaveCount(4);
});

test('a new chart adds up the hours, and is in sight once it is saved', async ({ page }) => {
  await openCharts(page);
  await page.getByRole('button', { name: 'New chart' }).click();
  const form = page.getByRole('dialog', { name: 'New chart' });
  await form.getByRole('combobox', { name: 'Categories' }).selectOption('Job');
  await form.getByRole('combobox', { name: 'Metrics' }).selectOption('Hours');
  // Nobody chose this: the sum is set once Hours is the metric.
  await expect(form.getByRole('combobox', { name: 'Show as' })).toHaveValue('SUM');
  await form.getByRole('textbox', { name: 'Title' }).fill('Who works most');
  await form.getByRole('button', { name: 'Save' }).click();
  await expect(form).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Who works most' })).toBeInViewport();
});

test('charts keep their sizes in a narrow window and after a reload', async ({ page }) => {
  await openCharts(page);
  const measure = async () => {
    // Measured too early, a chart that is still loading could have another size.
    await expect(page.getByRole('grid')).toHaveCount(4);
    const places = await page.locator('.c-chart-card').evaluateAll((all) =>
      all.map((element) => {
        const { width, height } = element.getBoundingClientRect();
        return [width, height].map(Math.round);
      }),
    );
    // As text, the sizes can be compared with toBe, for example "[[400,300],[400,300]]". Rounding
    // hides fractions of a pixel.
    return JSON.stringify(places);
  };
  const first = await measure();
  await page.getByRole('button', { name: 'Actions for Overtime by day' }).click();
  await page.getByRole('menuitem', { name: 'Adjust size' }).click();
  // Listens before the first click and waits for the save whose answer has the width 3. Answers to
  // earlier saves, with a smaller width, don't end the wait.
  const saved = page.waitForResponse(
    async (response) =>
      response.request().method() === 'PUT' && (await response.json()).report_chart_width === 3,
  );
  await page.getByRole('button', { name: 'Taller' }).click();
  await page.getByRole('button', { name: 'Wider' }).click();
  await page.getByRole('button', { name: 'Wider' }).click();
  // Two steps lead to the greatest width, where the button has nothing more to do.
  await expect(page.getByRole('button', { name: 'Wider' })).toBeDisabled();
  await page.keyboard.press('Escape');
  // Going on before the width is stored could make the later reload show an older size.
  await saved;
  const changed = await measure();
  expect(changed).not.toBe(first);

  const size = page.viewportSize() ?? { width: 1280, height: 720 };
  await page.setViewportSize({ width: 390, height: 800 });
  await expect.poll(measure).not.toBe(changed);
  await page.setViewportSize(size);
  // The narrow layout must be temporary: back at the former window size, each chart measures
  // exactly what it did before.
  await expect.poll(measure).toBe(changed);
  await openCharts(page);
  // After a fresh start the sizes can't come from the page's memory.
  await expect.poll(measure).toBe(changed);
});
