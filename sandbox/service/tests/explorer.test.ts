/*
 * Checks the pivot explorer of the reports: the raw data it loads, the tables and charts saved
 * with a view, and the links that lead to it. The requests go to a running sandbox as a signed-in
 * user. A header switches the ordinary report requests to explorer mode, and view -1 stands for
 * the report's standard view. Views and charts made by a test are gone after the reset before the
 * next one.
 */
import { beforeEach, expect, test } from 'vitest';
import type { PivotChartRecord } from '../../../ui/platform/orvantis/contract/chartRecords';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const HOURS = '/ui/reports/DETAILED_HOURS';
/**
 * Sent along with the requests for settings and execution, this changes their answers: values come
 * as plain numbers, and columns bring metadata for the explorer.
 */
const EXPLORER_MODE = { 'X-ViewMode-Insight-Explorer': '1' };

/**
 * Finds the id of a saved view by its name, so that the tests don't depend on ids. An unknown name
 * makes the test fail here.
 */
const findView = async (browser: TestBrowser, name: string, report = HOURS): Promise<number> => {
  const { saved_settings } = await browser.get(`${report}/settings`);
  return saved_settings.find((view: { name: string }) => view.name === name).id;
};
const getExplorer = (browser: TestBrowser, view: number, report = HOURS) =>
  browser.get(`${report}/settings/${view}/insight-explorer-view`);

test('two years of hours come in pages, in full precision, and add up to the total of the report', async () => {
  const browser = await TestBrowser.signIn();
  const { settings, report } = await browser.get(`${HOURS}/settings/-1`, EXPLORER_MODE);
  // A page with a single row is enough, because the total and the number of rows cover the whole
  // report whatever the page size.
  const { body: table } = await browser.call('POST', `${HOURS}/execution`, {
    ...settings,
    page: { number: 0, size: 1 },
  });
  let hours = 0;
  let count = 0;
  // Pages are read until the service calls one the last. With more than 50,000 rows and 20,000 to
  // a page, that takes at least three requests.
  for (let number = 0, isLast = false; !isLast; number++) {
    const page = { number, size: 20_000 };
    const asked = { ...settings, page };
    const { body } = await browser.call('POST', `${HOURS}/execution`, asked, EXPLORER_MODE);
    // The place of the column is looked up by name, so the sum doesn't rely on the order of the
    // columns.
    const place = body.header.columns.findIndex(({ name }: { name: string }) => name === 'Hours');
    for (const { values } of body.body.rows) hours += values[place];
    count += body.body.rows.length;
    isLast = body.meta.is_last_page;
    expect(body.meta.total_rows).toBe(table.meta.total_rows);
  }
  expect(count).toBe(table.meta.total_rows);
  expect(count).toBeGreaterThan(50_000);
  const total = table.footer.report_totals.find(
    ({ column_name }: { column_name: string }) => column_name === 'Hours',
  );
  // The sum is rounded to whole minutes to remove the small errors of adding many fractions, and
  // is then written like the report's total: 7.5 hours are 450 minutes, or 7:30.
  const minutes = Math.round(hours * 60);
  expect(`${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`).toBe(total.value);
  const names = report.columns.map(({ name }: { name: string }) => name);
  expect(names).toEqual(expect.arrayContaining(['Cost_EUR', 'Cost_USD']));
  expect(
    report.columns.every((column: Record<string, unknown>) => column.insight_explorer_metadata),
  ).toBe(true);
});

test.each(['PAYROLL_REGISTER', 'TIME_OFF'])('%s can be explored', async (key) => {
  const browser = await TestBrowser.signIn();
  const path = `/ui/reports/${key}`;
  const { settings, report, _links } = await browser.get(`${path}/settings/-1`, EXPLORER_MODE);
  expect([report.insight_explorer, typeof _links.insight_explorer_view]).toEqual([true, 'string']);
  const { table } = await getExplorer(browser, -1, path);
  const { body } = await browser.call('POST', `${path}/execution`, settings, EXPLORER_MODE);
  const names = body.header.columns.map(({ name }: { name: string }) => name);
  // The layout may use parts of a date as fields of their own, so a name such as `DateSplit.Year`
  // is cut back to `Date`, the column that has to be delivered. `[Measures]` marks a place in the
  // pivot table and has no column.
  const laidOut = [...table.slice.rows, ...table.slice.columns, ...table.slice.measures]
    .map(({ uniqueName }) => uniqueName.replace(/Split\..*/, ''))
    .filter((name) => name !== '[Measures]');
  expect(names).toEqual(expect.arrayContaining(laidOut));
});

test('a view saved as a new one has the table that comes along and the charts of the other', async () => {
  const browser = await TestBrowser.signIn();
  const view = await browser.get(`${HOURS}/settings/-1`);
  const table = { slice: { rows: [{ uniqueName: 'Job' }] } };
  const { body: created } = await browser.call('POST', `${HOURS}/settings`, {
    name: 'Mine',
    settings: view.settings,
    original_settings_id: -1,
    insight_explorer_config: table,
  });
  expect(created).not.toHaveProperty('insight_explorer_config');
  // Like the pivot explorer, the new view shows all months. The report itself shows only the last one.
  const readSelectors = async (id: number) =>
    (await browser.get(`${HOURS}/settings/${id}`, EXPLORER_MODE)).settings.selectors;
  expect(await readSelectors(created.id)).toEqual(await readSelectors(-1));
  const [original, copy] = [await getExplorer(browser, -1), await getExplorer(browser, created.id)];
  // Ids are left out of the comparison, because the copied charts must equal the originals in
  // everything else but have ids of their own.
  const withoutIds = ({ charts }: { charts: PivotChartRecord[] }) =>
    charts.map(({ id: _, ...chart }) => chart);
  expect(copy.table).toEqual(table);
  expect(withoutIds(copy)).toEqual(withoutIds(original));
  expect(copy.charts[0].id).not.toBe(original.charts[0].id);
});

test('links lead to the explorer of each report, and of the user’s own views', async () => {
  // Returns the labels of the reports and of the user's views as a pair, in the order in which the
  // service lists them.
  const listLinks = async (browser: TestBrowser) => {
    const { reports, views } = await browser.get('/ui/reports/hub/explorer');
    return [reports, views].map((links: { label: string }[]) => links.map(({ label }) => label));
  };
  const browser = await TestBrowser.signIn();
  const standard = [
    'Hours by cost center, month and more',
    'Time off by type, year and more',
    'Gross pay by employer, year and more',
  ];
  const { reports } = await browser.get('/ui/reports/hub/explorer');
  const { charts } = await getExplorer(browser, -1);
  expect(reports[0].charts).toBe(charts.length);
  // The user has a view already, but for that one, the explorer has neither a table nor charts.
  expect(await listLinks(browser)).toEqual([standard, []]);
  const { settings } = await browser.get(`${HOURS}/settings/-1`);
  for (const name of ['Mine', 'Newer']) {
    const sent = { name, settings, original_settings_id: -1 };
    await browser.call('POST', `${HOURS}/settings`, sent);
  }
  // The view saved last comes first. Both were saved without a table of their own and still get a
  // link.
  const views = ['Newer (Detailed hours)', 'Mine (Detailed hours)'];
  expect(await listLinks(browser)).toEqual([standard, views]);
  // Another user sees the same reports but none of these views.
  expect(await listLinks(await TestBrowser.signIn(1002))).toEqual([standard, []]);
});

test('charts are made, changed, arranged and deleted; what is locked stays', async () => {
  const browser = await TestBrowser.signIn();
  const view = await findView(browser, 'Long pages');
  const path = `${HOURS}/settings/${view}/insight-explorer-view`;
  expect(await getExplorer(browser, view)).toMatchObject({ table: null, charts: [] });
  const chart = { name: 'Hours', chart: { type: 'bar' }, slice: {} };
  const ids: number[] = [];
  for (const name of ['One', 'Two', 'Three']) {
    const { status, headers } = await browser.call('POST', `${path}/charts`, { ...chart, name });
    expect(status).toBe(201);
    // The answer gives the new chart's address, and its last part is the id that the following
    // requests need.
    ids.push(Number(headers.location?.split('/').at(-1)));
  }
  const [one, two, three] = ids;
  await browser.call('PUT', `${path}/charts/${one}`, { ...chart, name: 'First' });
  // Chart two is left out of the arrangement and is deleted afterwards. Three has the lower index
  // and so comes before one, the reverse of the order in which they were made.
  await browser.call('POST', `${path}/charts/actions/view-update`, {
    chartsViewSettings: [
      { id: one, orderIndex: 2, visible: false },
      { id: three, orderIndex: 1, visible: true },
    ],
  });
  await browser.call('POST', `${path}/charts/actions/delete`, { chartIds: [two] });
  // The array has to match in length too, so this also shows that the deleted chart is gone.
  expect(await browser.get(`${path}/charts`)).toMatchObject([
    { id: three, name: 'Three', visible: true },
    { id: one, name: 'First', visible: false },
  ]);

  const locked = await findView(browser, 'As audited');
  // A locked view offers no links for changes, and a request sent to its table anyway is refused
  // as well.
  expect((await getExplorer(browser, locked))._links).toEqual({});
  const refused = await browser.call(
    'PUT',
    `${HOURS}/settings/${locked}/insight-explorer-view/table`,
    {},
  );
  expect(refused.status).toBe(400);
});
