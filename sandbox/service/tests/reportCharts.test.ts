/*
 * Checks the charts of reports: that their numbers agree with the table, which columns they offer,
 * and how they are stored, copied and suggested. Charts belong to a view of a report, and
 * `getCharts` reads their settings. `toQuestion` turns such settings into the request that
 * `runChart` sends, so that stored charts are run much as a page would run them. The data is reset
 * before each test because several tests store charts or views.
 */
import { beforeEach, expect, test } from 'vitest';
import type { ReportChartSetting } from '../../../ui/platform/reportsFramework/reportCharts/model/chartRecords';
import { callSandbox, runService, TestBrowser } from './TestBrowser';

runService();
beforeEach(() => callSandbox('POST', 'reset'));

const HOURS = '/ui/reports/DETAILED_HOURS';
/**
 * Most tests use the view with id -1 of the hours report, hence the defaults.
 */
const getCharts = (browser: TestBrowser, view = -1, path = HOURS): Promise<ReportChartSetting[]> =>
  browser.get(`${path}/settings/${view}/chart/settings`);

const runChart = (browser: TestBrowser, chart: object, path = HOURS) =>
  browser.call('POST', `${path}/chart/execution`, chart);

const toQuestion = ({ chart_type, categories, metrics, selectors }: ReportChartSetting) => ({
  chart_type,
  selectors,
  // Rows always contain `RowCount`, so it isn't requested.
  chart_fields: [...categories, ...metrics]
    .filter(({ id }) => id !== 'RowCount')
    .map(({ id, operation }) => ({ name: id, operation })),
});

test('a bar tells what the table sums up once it is filtered by the bar', async () => {
  const browser = await TestBrowser.signIn();
  // The columns without a sum form the groups: one bar per department and month, with the sums of
  // hours and cost.
  const chart_fields = [
    { name: 'Department', operation: 'NONE' },
    { name: 'Day', operation: 'YEAR_MONTH' },
    { name: 'Hours', operation: 'SUM' },
    { name: 'Cost_USD', operation: 'SUM' },
  ];
  const { body: rows } = await runChart(browser, { chart_fields });
  // A month is named by its first day, so 03/01/2026 stands for all of March.
  const bar = rows.find(
    (row: Record<string, string>) => row.Department === 'Inbound' && row.Day === '03/01/2026',
  );
  // These filters describe the same bar for the table. The month has to be written out as a range,
  // with both days included.
  const filters = [
    { field_name: 'Department', operator: { name: '=' }, values: ['Inbound'] },
    { field_name: 'Day', operator: { name: 'between' }, values: ['03/01/2026 AND 03/31/2026'] },
  ];
  const view = { filters, fields: ['Hours', 'Cost'], page: { number: 0, size: 10 } };
  const { body: table } = await browser.call('POST', `${HOURS}/execution`, view);
  // The row count of the bar covers all matching rows, while the table returns only a page of 10.
  expect(bar.RowCount).toBe(table.meta.total_rows);
  const [hours, cost] = table.footer.report_totals;
  expect(bar.Hours).toBe(hours.value);
  // The table formats its total for readers and the chart returns a number, so "$1,234.50" has to
  // become 1234.5 first. A total may also be split by currency, in which case the dollars are
  // taken.
  expect(bar.Cost_USD).toBe(Number((cost.USD ?? cost.value).replace(/[$,]/g, '')));
});

test('charts offer repeated columns, and additional ones once the table shows them', async () => {
  const browser = await TestBrowser.signIn();
  const listMetrics = async (...fields: string[]) => {
    const { body } = await browser.call('POST', '/ui/reports/PEOPLE/settings/-1/chart/fields', {
      fields,
    });
    return body.metric_fields.map(({ id }: { id: string }) => id);
  };
  // Columns repeated per currency or week are offered although the table shows only `Name` and
  // `Hours`. `toEqual` also proves that `Overtime_Week9` is absent until the table has it.
  const shown = ['Rate_EUR', 'Rate_INR', 'Rate_USD', 'Hours_Week1', 'Hours_Week2', 'Hours_Week3'];
  expect(await listMetrics('Name', 'Hours')).toEqual([...shown, 'Hours_Week4']);
  expect(await listMetrics('Name', 'Overtime_Week9')).toContain('Overtime_Week9');
});

test('one view has more charts than are shown, and one over a column that is gone', async () => {
  const browser = await TestBrowser.signIn();
  const { saved_settings } = await browser.get(`${HOURS}/settings`);
  const { id } = saved_settings.find(({ name }: { name: string }) => name === 'Many charts');
  const { settings } = await browser.get(`${HOURS}/settings/${id}`);
  const charts = await getCharts(browser, id);
  // The service returns all 8 charts although only 6 may be shown, so the limit is left to whoever
  // displays them.
  expect([charts.length, settings.max_charts_per_report]).toEqual([8, 6]);
  const runs = await Promise.all(charts.map((chart) => runChart(browser, toQuestion(chart))));
  const refused = runs.filter(({ status }) => status !== 200);
  // Exactly one chart fails, with a message that names the missing column. The others have to run
  // despite it.
  expect(refused.map(({ body }) => body.user_messages[0].text)).toEqual([
    expect.stringContaining('FormerNumber'),
  ]);
  // A field without a name gets a message of its own, as there is no column to mention.
  const { body } = await runChart(browser, { chart_fields: [{ operation: 'SUM' }] });
  expect(body.user_messages[0].text).toBe('A column of this chart is missing.');
});

test('charts are kept with their view, and copied with it', async () => {
  const browser = await TestBrowser.signIn();
  const path = `${HOURS}/settings/-1/chart`;
  const [first, second, system, defined] = await getCharts(browser);
  const resized = { report_chart_height: 7 };
  await browser.call('PUT', `${path}/settings/${defined?.id}`, resized);
  // The new order still lists `first`, which is also to be removed. Removal wins, so the expected
  // order is this list without `first`.
  const settings = [second, first, defined, system].map((chart) => ({ id: chart?.id }));
  const removed = [{ id: first?.id }, { id: system?.id }];
  const { body } = await browser.call('PUT', `${path}/collection`, { settings, removed });
  // The system chart can't be removed. It stays in the list and causes a warning, but the rest of
  // the request is carried out.
  expect(body).toEqual([{ severity: 'WARN', text: expect.stringContaining('Overtime by day') }]);
  const kept = await getCharts(browser);
  expect(kept.map(({ id }) => id)).toEqual([second?.id, defined?.id, system?.id]);
  // Only the height was sent, so the title has to survive the change.
  expect(kept[1]).toMatchObject({ ...resized, chart_title: defined?.chart_title });

  const view = await browser.get(`${HOURS}/settings/-1`);
  // The id of the original view tells the service whose charts to copy.
  const copy = { name: 'Mine', settings: view.settings, original_settings_id: -1 };
  const { body: created } = await browser.call('POST', `${HOURS}/settings`, copy);
  const copied = await getCharts(browser, created.id);
  expect(copied.map(({ chart_title }) => chart_title)).toEqual(
    kept.map(({ chart_title }) => chart_title),
  );
  // The copies need ids of their own, or a change in one view would reach the other.
  expect(copied[0]?.id).not.toBe(second?.id);
});

test('a suggested chart is new, and stored unless its host keeps it', async () => {
  const browser = await TestBrowser.signIn();
  const { settings } = await browser.get(`${HOURS}/settings/-1`);
  const ask = async (more = {}) => {
    const path = `${HOURS}/settings/chart/advices?limit=2`;
    const body = { report_settings: { id: -1, ...settings }, ...more };
    return (await browser.call('POST', path, body)).body as ReportChartSetting[];
  };
  const before = await getCharts(browser);
  // A host that sends its own list of charts keeps them itself, so the suggestion has no id and
  // isn't stored.
  expect((await ask({ chart_settings: [] }))[0]?.id).toBeUndefined();
  const [first, other] = await ask();
  expect(first).toMatchObject({ popular: true, recent: true, visible: true });
  const after = await getCharts(browser);
  // The two stored suggestions come after the existing charts. Nothing else was added, so the
  // request with `chart_settings` really left no trace.
  expect(after.slice(before.length).map(({ id }) => id)).toEqual([first?.id, other?.id]);
  // Charts that the view already has aren't suggested again.
  expect((await ask())[0]?.chart_title).not.toBe(first?.chart_title);
});

test('succession: everybody counts once, and a history follows its employee', async () => {
  const browser = await TestBrowser.signIn();
  const path = '/ui/reports/SUCCESSION';
  const charts = await getCharts(browser, -1, path);
  // Runs the stored chart of the given type. If accounts are given, they replace the parameters of
  // the selector `ChartAccountList`, and other selectors stay as they are.
  const run = async (type: string, accounts?: string) => {
    const question = toQuestion(
      charts.find(({ chart_type }) => chart_type === type) as ReportChartSetting,
    );
    const selectors = question.selectors?.map((selector) =>
      accounts && selector.name === 'ChartAccountList'
        ? { ...selector, parameters: { accounts } }
        : selector,
    );
    const { body } = await runChart(browser, { ...question, selectors }, path);
    return body as Record<string, string>[];
  };
  const people = (await run('TALENTMATRIX')).map(({ EmplAccountId }) => EmplAccountId);
  expect(people.length).toBeGreaterThan(9);
  // A set drops duplicates, so equal sizes mean that nobody appears twice in the matrix.
  expect(new Set(people).size).toBe(people.length);
  // Without accounts the chart falls back on its stored selection. With the last person of the
  // matrix, all 4 points have to be about that person.
  const [one, another] = [await run('EMHLINE'), await run('EMHLINE', String(people.at(-1)))];
  expect(one).toHaveLength(4);
  expect(another.map(({ EmplAccountId }) => EmplAccountId)).toEqual(Array(4).fill(people.at(-1)));

  // A click on a past rating in the history chart filters the report by the day of that rating.
  const ofDay = { field_name: 'Created', operator: { name: '=' }, values: [one.at(-1)?.Created] };
  const { body } = await browser.call('POST', `${path}/execution`, {
    filters: [ofDay],
  });
  // The filter has to understand the day just as the chart returned it. If it matched nothing,
  // there would be fewer rows than people.
  expect(body.body.rows.length).toBeGreaterThanOrEqual(people.length);
});
