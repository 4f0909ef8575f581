/*
 * Checks how the chart service talks to the server: which requests it sends, what their bodies
 * hold, and what becomes of answers that are refused or have the wrong shape. `start` makes a new
 * service with an empty cache and a fake server, and records the requests, so tests can count
 * them. The last table checks `shouldReloadChartData`, which compares the inputs of two runs and
 * sends nothing.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../../core/http/fakeService';
import type { ReportColumn } from '../../model/reportRecords';
import { fakeChart } from '../fakeCharts';
import type { ReportChartSetting } from '../model/chartRecords';
import { type ChartRunInputs, ReportChartSettingsServiceClass } from './ReportChartSettingsService';
import { shouldReloadChartData } from './shouldReloadChartData';

afterEach(() => vi.restoreAllMocks());

/**
 * The type is in lower case and the metrics have no labels, so that a test can tell a listed chart
 * from a described one, which has `VBAR` and the label from `FIELDS`.
 */
const CHARTS = [1, 2, 3].map((id) => ({
  id,
  chart_type: 'vbar',
  chart_title: `Chart ${id}`,
  visible: true,
  categories: [{ id: 'Team', operation: 'NONE' }],
  metrics: [{ id: 'Pay', operation: 'SUM' }],
}));
/**
 * The null entry makes sure that an empty field among the columns does no harm to the charts.
 */
const FIELDS = {
  category_fields: [null, { id: 'Team', label: 'Team', data_type: 'STRING' }],
  metric_fields: [{ id: 'Pay', label: 'Pay', data_type: 'MONEY' }],
};
const toColumn = (format: object) => ({ name: 'Pay', format }) as unknown as ReportColumn;
const view = { reportId: 'HOURS', settingsId: 7, fields: ['Team', 'Pay'] };

/** Responds like the service, but refuses the paths for which `isRefused` returns true. */
function start(isRefused: (path: string) => boolean = () => false) {
  const requests = fakeService(({ url }) => {
    const path = new URL(url).pathname.replace('/ui/reports/HOURS/', '');
    if (isRefused(path)) return Response.json({ errors: [{ message: 'No.' }] }, { status: 400 });
    // This has to come before the last answer, which would otherwise return the list of charts for
    // the columns too. A path that ends in a chart's id gets that chart, such as
    // `chart/settings/2`.
    if (path.endsWith('/chart/fields')) return Response.json(FIELDS);
    const id = /chart\/settings\/(\d+)$/.exec(path)?.[1];
    return Response.json(id ? CHARTS.find((chart) => String(chart.id) === id) : CHARTS);
  });
  // A function and not a list, because `requests` fills up only while the service is used.
  const listPaths = () =>
    requests.map(({ url }) => new URL(url).pathname.replace('/ui/reports/HOURS/', ''));
  return { service: new ReportChartSettingsServiceClass(), requests, listPaths };
}

test('the charts of a view need one request for their columns, whatever the width of these', async () => {
  const { service, listPaths } = start();
  const columns = [toColumn({ currency_code: 'EUR', width: 100 })];
  const charts = await service.getChartSettingsValidated({ ...view, columns });
  expect(charts[0]).toMatchObject({ chart_type: 'VBAR', metrics: [{ label: 'Pay' }] });
  const wider = [toColumn({ currency_code: 'EUR', width: 180 })];
  // Three charts have asked for columns by now, and this is a fourth call, with the fields
  // reversed and another width. Neither changes the cache key, so one request serves all four.
  const fields = await service.getChartFields({
    ...view,
    fields: [...view.fields].reverse(),
    columns: wider,
  });
  expect(fields.metricOptions[0]).toMatchObject({ value: 'Pay', currency_code: 'EUR' });
  expect(listPaths().filter((path) => path.endsWith('fields'))).toHaveLength(1);
});

test('a chart that cannot be read keeps its place', async () => {
  const { service } = start((path) => path.endsWith('settings/2'));
  const charts = await service.getChartSettingsValidated(view);
  expect(charts.map(({ id, loadFailure }) => [id, Boolean(loadFailure)])).toEqual([
    [1, false],
    [2, true],
    [3, false],
  ]);
});

test('what is no chart takes no others along, and what is no list is a failure', async () => {
  const { service } = start();
  const [first, second] = CHARTS;
  // The first answer mixes charts with null and a record without an id, which are both dropped.
  // The second is no array at all, which must reject and not pass for a view without charts.
  const answers: unknown[] = [[first, null, {}, second], {}];
  fakeService(() => Response.json(answers.shift()));
  expect(await service.getChartSettings('HOURS', 7)).toEqual([first, second]);
  await expect(service.getChartSettings('HOURS', 7)).rejects.toThrow('no list');
  fakeService(() => Response.json({}));
  await expect(service.getChartFields(view)).rejects.toThrow('no columns');
});

test('a chart whose column has no name says what to do', async () => {
  const { service, requests } = start();
  const chartSetting = fakeChart({ metrics: ['Pay'] });
  const [metric] = chartSetting.metrics;
  // Takes the id away from the metric inside `chartSetting`. The run has to stop before it sends
  // anything, hence the check for no requests below.
  Object.assign(metric ?? {}, { id: undefined });
  await expect(service.getChartData({ reportId: 'HOURS', chartSetting })).rejects.toMatchObject({
    errors: [{ message: expect.stringContaining('Edit the chart') }],
  });
  expect(requests).toHaveLength(0);
});

test('refused columns are asked for anew', async () => {
  // The fake server reads this variable at each request, so changing it later changes the answers
  // of the same service.
  let isRefused = true;
  const { service } = start((path) => path.endsWith('fields') && isRefused);
  const charts = await service.getChartSettingsValidated(view);
  // Each chart needs the columns, so one refused kind of request marks the whole list as failed.
  expect(charts.every(({ loadFailure }) => loadFailure)).toBe(true);
  isRefused = false;
  const request = { ...view, reportSettingsId: 7, chartSettingId: 1 };
  // This would reject if the cache kept the failed load.
  expect(await service.getChartSettingDetailById(request)).toMatchObject({ id: 1 });
});

test('a run asks for two categories, and never for the number of rows', async () => {
  const { service, requests } = start();
  const chartSetting = fakeChart({
    categories: ['Team', ['Day', 'YEAR'], 'Site'],
    metrics: ['Hours', ['RowCount', 'COUNT']],
    selectors: [{ name: 'Own', type: 'Own', parameters: { a: 1 } }],
  });
  const filters = { Team: { field_name: 'Team', operator: '=', values: ['A'], rawValues: ['A'] } };
  await service.getChartData({
    reportId: 'HOURS',
    chartSetting,
    filters,
    customFilter: { enabled: false },
    selectors: [{ name: 'Period', type: 'Date', parameters: { errors: ['x'], b: 2 } }],
  });
  const body = await requests[0]?.json();
  // Arrays have to match in length here, so this also proves that `Site`, the third category, and
  // `RowCount` are not sent. The page's selectors come before the chart's own.
  expect(body).toMatchObject({
    chart_fields: [
      { name: 'Team', operation: 'NONE' },
      { name: 'Day', operation: 'YEAR' },
      { name: 'Hours', operation: 'SUM' },
    ],
    selectors: [{ name: 'Period', parameters: { b: 2 } }, { name: 'Own' }],
    filters: [{ field_name: 'Team', operator: { name: '=' }, values: ['A'] }],
  });
  expect(body).not.toHaveProperty('custom_filter');
  // Without categories, and with the row count left out, no field remains to ask for.
  await expect(
    service.getChartData({
      reportId: 'HOURS',
      chartSetting: fakeChart({ categories: [], metrics: ['RowCount'] }),
    }),
  ).rejects.toThrow('chart_fields cannot be empty');
  await expect(service.deleteChartSetting()).rejects.toThrow('url not found');
  // Only the first run was sent: the empty chart and the deletion without a link failed before
  // their requests.
  expect(requests).toHaveLength(1);
});

test('a change goes without what is known only here', async () => {
  const { service, requests } = start();
  const chart: ReportChartSetting = {
    ...fakeChart({ id: 2, metrics: ['Pay'] }),
    sizeOptions: { height: 3 },
    errorMessage: 'x',
    report_chart_height: 5,
  };
  await service.updateReportChartSetting('HOURS', 7, chart);
  const body = await requests[0]?.json();
  expect(body).toMatchObject({
    report_chart_height: 5,
    metrics: [{ id: 'Pay', operation: 'SUM' }],
  });
  // The exact list of keys shows that nothing else of a metric is sent, such as its label.
  expect(Object.keys(body.metrics[0])).toEqual(['id', 'operation']);
  expect(body).not.toHaveProperty('sizeOptions');
  expect(body).not.toHaveProperty('errorMessage');
});

/**
 * The inputs of the run before. Each row of the table below replaces some of them and leaves the
 * rest as they are.
 */
const lastRun: ChartRunInputs = {
  chartSetting: fakeChart({
    metrics: ['Pay'],
    selectors: [{ name: 'ChartAccountList', type: 'x', parameters: { accounts: '1' } }],
  }),
  selectors: [{ name: 'Period', type: 'Date', parameters: { from: 1 } }],
  filters: {},
  columns: [toColumn({ width: 10 })],
};
/**
 * Replaces parts of the chart only, so that its other settings can't be the cause of a reload.
 */
const change = (chart: object) => ({ chartSetting: { ...lastRun.chartSetting, ...chart } });

// Each row has a name, whether the chart must run again, and the changed inputs. What changes only
// the look gives false, what changes the rows or their currency gives true.
test.each<[string, boolean, object]>([
  ['nothing', false, {}],
  ['the same parameters in new records', false, { selectors: structuredClone(lastRun.selectors) }],
  ['another title and size', false, change({ chart_title: 'New', report_chart_width: 3 })],
  ['a wider column', false, { columns: [toColumn({ width: 90 })] }],
  ['a filter that is switched off', false, { customFilter: { enabled: false } }],
  ['another period', true, { selectors: [{ name: 'Period', parameters: { from: 2 } }] }],
  ['another column', true, change({ metrics: [{ id: 'Hours', operation: 'SUM' }] })],
  ['another currency', true, { columns: [toColumn({ currency_code: 'EUR' })] }],
  [
    'another employee',
    true,
    change({ selectors: [{ name: 'ChartAccountList', parameters: { accounts: '2' } }] }),
  ],
  ['no employees any more', true, change({ selectors: null })],
  ['a filter', true, { filters: { Team: { field_name: 'Team', operator: '=', values: ['A'] } } }],
])('with %s, a chart runs again: %s', (_, isExpected, changes) => {
  expect(shouldReloadChartData(lastRun, { ...lastRun, ...changes })).toBe(isExpected);
  // While the inputs aren't ready, the answer is false for the same changes, even for those that
  // need a new run.
  const waiting = { ...lastRun, ...changes, isReadyToLoadData: false };
  expect(shouldReloadChartData(lastRun, waiting)).toBe(false);
});
