/*
 * Draws charts from a test table in a real browser page and checks what a user can see, hear or
 * save. Most tests go through `draw`, which takes a record through the model and the chart options
 * to a live chart in the shared `container`. The helpers then read the result from the DOM:
 * `listTexts` the SVG, `readTip` the tooltip, and `getLabel` the threshold's label. Setup renews
 * the user and the container before each test, and cleanup destroys the charts.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { createChart } from '../../../charts/ChartModules';
import { listCharts } from '../../../charts/liveCharts';
import type {
  ChartDisplaySettings,
  PivotChartType,
  ThresholdSettings,
} from '../../contract/chartRecords';
import type { PivotSlice } from '../../contract/tableRecords';
import { exportElementAsHtml } from '../../files/exploreExportUtils';
import { createTestTable } from '../../table/createTestTable';
import { buildExploreChartOptions } from './buildExploreChartOptions';
import { createExampleModel } from './exampleCharts';

let container: HTMLElement;

beforeEach(() => {
  // The expected texts depend on these separators and the currency. Setting the user anew also
  // clears the toggle that the last test turns on.
  User.set({
    company: { toggles: [] },
    locale: { group_separator: ',', decimal_separator: '.', currency_code: 'EUR' },
  });
  // The fixed size makes the layout predictable. The test of the saved page expects the height of
  // 400 again.
  document.body.innerHTML = '<div style="position: relative; width: 900px; height: 400px"></div>';
  container = document.querySelector('div') as HTMLElement;
});
afterEach(() => {
  // Tests don't destroy what they draw, and one of them draws twice, so whatever is still listed
  // is cleared here.
  for (const chart of listCharts()) chart.destroy();
});

/**
 * The default visibility in `draw`. Without it, a column chart doesn't write values such as 760:36
 * in its drawing.
 */
const ALL = {
  dimensionsTitle: true,
  metricsTitle: true,
  dimensionsLabel: true,
  metricsLabel: true,
  legend: true,
};
const sum = (uniqueName: string) => ({ uniqueName, aggregation: 'sum' });
const DEPARTMENTS = [{ uniqueName: 'Department' }];
const EMPLOYEES = [{ uniqueName: 'Employee' }];
const HOURS_AND_COST = { rows: DEPARTMENTS, measures: [sum('Hours'), sum('Cost')] };

function draw(
  type: PivotChartType,
  slice: PivotSlice,
  displaySettings: ChartDisplaySettings = { visibility: ALL },
  thresholdSettings: ThresholdSettings = {},
) {
  const record = { slice, displaySettings, thresholdSettings };
  const model = createExampleModel(createTestTable(), type, record);
  const chartOptions = buildExploreChartOptions(model);
  // The inner spread keeps the other `chart` options and replaces only `animation`. Tests read the
  // texts right after drawing, so nothing may still be moving.
  return createChart({
    chartOptions: { ...chartOptions, chart: { ...chartOptions?.chart, animation: false } },
    chartContainer: container,
  });
}

/**
 * Reads only SVG text, which leaves out the HTML table and the HTML label of a threshold.
 */
const listTexts = () =>
  [...container.querySelectorAll('svg text')].map(({ textContent }) => textContent);

/**
 * Opens the tooltip by focus, not by pointer, and waits until it has text. If the cell doesn't
 * exist, nothing is focused, and the poll fails for want of a tooltip.
 */
async function readTip(cell = '0,0') {
  container.querySelector<HTMLElement>(`[data-cell="${cell}"]`)?.focus();
  await expect.poll(() => container.querySelector('.c-chart-tip')?.textContent).toBeTruthy();
  return container.querySelector('.c-chart-tip')?.textContent;
}

const EVERYBODY = { rows: EMPLOYEES, measures: [sum('Hours'), sum('Cost'), sum('Entries')] };

// Each row has the chart type, the slice, texts that the drawing must contain in whatever order,
// and a part of the tooltip. In the pie, 760:36 is 760.6 hours, and 26.5% makes that a share of
// roughly 2,870 hours.
test.each<[PivotChartType, PivotSlice, string[], string]>([
  [
    'column',
    HOURS_AND_COST,
    ['760:36', '€26,530.38', '1000:00', '€50,000.00', 'Sum of Cost'],
    'Development●Sum of Hours760:36●Sum of Cost€26,530.38',
  ],
  ['bar', HOURS_AND_COST, ['760:36', '€26,530.38'], 'Sum of Cost€26,530.38'],
  ['line', HOURS_AND_COST, ['760:36', '€26,530.38'], 'Sum of Cost€26,530.38'],
  ['pie', HOURS_AND_COST, ['Department / Sum of Hours', '760:36'], '760:36 (26.5%)'],
  [
    'scatter',
    { ...EVERYBODY, columns: DEPARTMENTS },
    ['140:00', '€10,000.00', 'Sum of Hours', 'Sales'],
    'Ben Carter●DepartmentDevelopmentSum of Hours156:30Sum of Cost€4,929.76',
  ],
  ['bubble', EVERYBODY, ['€4,929.76'], 'Sum of Hours156:30Sum of Cost€4,929.76Sum of Entries21'],
  ['treemap', EVERYBODY, ['156:30'], 'Ben Carter●Sum of Hours156:30Sum of Cost€4,929.76'],
])('a %s chart tells hours as hours and money as money', async (type, slice, texts, tip) => {
  draw(type, slice);
  expect(listTexts()).toEqual(expect.arrayContaining(texts));
  expect(await readTip()).toContain(tip);
});

// The heads must match exactly and in order, while the data row may stand anywhere in the table.
// The treemap gets three measures, but its table has only the first two.
test.each<[PivotChartType, PivotSlice, string[], string[]]>([
  [
    'scatter',
    { ...EVERYBODY, columns: DEPARTMENTS },
    ['Employee', 'Department', 'Sum of Hours', 'Sum of Cost', 'Sum of Entries'],
    ['Ben Carter', 'Development', '156:30', '€4,929.76', '21'],
  ],
  [
    'bubble',
    EVERYBODY,
    ['Employee', 'Sum of Hours', 'Sum of Cost', 'Sum of Entries'],
    ['Ben Carter', '156:30', '€4,929.76', '21'],
  ],
  [
    'treemap',
    EVERYBODY,
    ['Employee', 'Sum of Hours', 'Sum of Cost'],
    ['Ben Carter', '156:30', '€4,929.76'],
  ],
])('screen readers hear all that a %s chart shows', (type, slice, heads, row) => {
  draw(type, slice);
  const rows = [...container.querySelectorAll('tr')].map((one) =>
    [...one.children].map(({ textContent }) => textContent),
  );
  expect(rows[0]).toEqual(heads);
  expect(rows).toContainEqual(row);
});

test.each([{ isOneAxis: true }, { isStacked: true }])(
  'hours and money on one axis have plain numbers there, and their units elsewhere: %o',
  async (settings) => {
    // Either setting puts both metrics on one axis. Hours and euros have no common unit, so a tick
    // reads 40,000, while the tooltip still formats each metric in its own way.
    const chart = draw('column', HOURS_AND_COST, { visibility: ALL, ...settings });
    expect(chart.yAxis).toHaveLength(1);
    expect(listTexts()).toContain('40,000');
    expect(listTexts()).not.toContain('€40,000.00');
    expect(await readTip()).toContain('Hours760:36●Sum of Cost€26,530.38');

    // Both of these metrics are hours, so the shared axis can keep the time format.
    const slice = { rows: DEPARTMENTS, measures: [sum('Hours'), sum('Overtime')] };
    draw('column', slice, { visibility: ALL, ...settings });
    expect(listTexts()).toContain('1000:00');
  },
);

test('a stack tells its member once', () => {
  draw(
    'bar',
    {
      rows: DEPARTMENTS,
      columns: [{ uniqueName: 'WorkDateSplit.Year' }],
      measures: [sum('Hours')],
    },
    {
      visibility: { dimensionsLabel: true },
      isStacked: true,
    },
  );
  // "Sales" stands once at the axis and once in the stack, and not in each of the stack's segments.
  expect(listTexts().filter((text) => text === 'Sales')).toHaveLength(2);
});

test('a chart that was stored without settings shows what a new one does', () => {
  draw('column', HOURS_AND_COST, {});
  expect(listTexts()).toContain('Sum of Hours');
  // The drawing omits the values by default, but the table below still has them.
  expect(listTexts()).not.toContain('760:36');
  const table = container.querySelector('table');
  expect(table?.caption?.textContent).toBe('Sum of Hours, Sum of Cost: Department');
  expect(table?.rows[1]?.textContent).toBe('Development760:36€26,530.38');
});

/**
 * Only the title and the value are switched on, so 2000 hours give the label "Limit <b> 2000:00".
 * The tag in the title shows that markup stays plain text.
 */
const threshold = (value: number, metric = 'Hours'): ThresholdSettings => ({
  metric,
  aggregation: 'sum',
  condition: { value },
  displaySettings: { showTitle: true, showValue: true, title: 'Limit <b>' },
});
const getLabel = () => container.querySelector('.c-threshold-title__text');

test('a threshold above all bars is in sight, also behind a bar and back', async () => {
  const slice = { rows: DEPARTMENTS, columns: EMPLOYEES, measures: [sum('Hours')] };
  const chart = draw('vertical_drillable_bar', slice, { visibility: ALL }, threshold(90_000));
  const [axis] = chart.yAxis;
  // Gives the label's text only if the axis reaches the threshold, and false if it doesn't, so
  // that one comparison checks both.
  const isInSight = () => Number(axis?.max) >= 90_000 && getLabel()?.textContent;
  expect(isInSight()).toBe('Limit <b> 90000:00');
  // The tick step has to grow with the axis. A step of 500 hours, which would suit bars of about
  // 760, would make 180 steps up to 90,000.
  expect(Number(axis?.max) / Number(axis?.tickInterval)).toBeLessThan(13);

  // Drills into the first bar through its button in the table. The threshold must stay in sight
  // there, although the bars are now single employees.
  container.querySelector<HTMLElement>('td button')?.click();
  expect(listTexts()).toEqual(expect.arrayContaining(['Development – Employee', 'Ben Carter']));
  expect(chart.yAxis[0]?.max).toBeGreaterThanOrEqual(90_000);
  expect(getLabel()).not.toBeNull();
  await userEvent.click(container.querySelector('.m-back') as Element);
  expect(isInSight()).toBe('Limit <b> 90000:00');
});

// The last column names the axes that get a line. Cost is the second metric, so it has the axis y1
// in a column chart, or y0 if there is one axis. A scatter chart has its first metric on x and its
// second on y. Overtime isn't in the slice, and a pie has no axes, so neither gets a line.
test.each<[PivotChartType, string, ChartDisplaySettings, string[]]>([
  ['column', 'Cost', {}, ['y1']],
  ['column', 'Cost', { isOneAxis: true }, ['y0']],
  ['scatter', 'Hours', {}, ['x0']],
  ['scatter', 'Cost', {}, ['y0']],
  ['column', 'Overtime', {}, []],
  ['pie', 'Hours', {}, []],
])(
  'in a %s chart, the threshold of %s is a line on its axis: %o',
  (type, metric, settings, axes) => {
    const { xAxis, yAxis } = draw(type, HOURS_AND_COST, settings, threshold(1, metric));
    const marked = [...xAxis, ...yAxis].filter(({ options }) => options.plotLines);
    expect(marked.map(({ isX, index }) => `${isX ? 'x' : 'y'}${index}`)).toEqual(axes);
  },
);

test('the label of a threshold is folded and unfolded by keyboard', async () => {
  draw('column', HOURS_AND_COST, {}, threshold(400));
  const label = container.querySelector('.c-threshold-title') as HTMLElement;
  // The close button comes first, as the label's box precedes the info button.
  const [close] = label.querySelectorAll('button');
  close?.focus();
  await userEvent.keyboard('{Enter}');
  expect(getLabel()?.checkVisibility()).toBe(false);
  expect(document.activeElement?.ariaLabel).toBe('Show threshold label');
  // Folding moved the focus to the info button, so the same key now unfolds the label.
  await userEvent.keyboard('{Enter}');
  expect(getLabel()?.checkVisibility()).toBe(true);
  expect(document.activeElement).toBe(close);
});

test('a chart that is saved as a page has its threshold, without the buttons', async () => {
  // Keeps the export from starting a real download. `createObjectURL` is only observed, so its
  // argument is the page that would be saved.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {});
  const save = vi.spyOn(URL, 'createObjectURL');
  container.id = 'saved';
  draw('column', HOURS_AND_COST, { visibility: ALL }, threshold(2000));
  // Folds the label before saving. The saved page must show it unfolded all the same, as it has no
  // button that works.
  container.querySelector<HTMLElement>('.c-threshold-title button')?.click();
  await exportElementAsHtml({ selector: '#saved', type: 'column' });
  const content = save.mock.calls.flat().find((blob) => blob instanceof Blob);
  const frame = document.createElement('iframe');
  frame.style.cssText = 'width:1000px;height:500px';
  // The frame doesn't inherit the stylesheets of the test page, so the saved page has to look
  // right by itself.
  frame.srcdoc = (await content?.text()) ?? '';
  document.body.append(frame);
  await new Promise((resolve) => frame.addEventListener('load', resolve));
  const saved = frame.contentDocument;
  const label = saved?.querySelector('.c-threshold-title__text');
  expect(label?.textContent).toBe('Limit <b> 2000:00');
  expect(label?.checkVisibility()).toBe(true);
  // This is the height of the container, not the frame's 500.
  expect(saved?.querySelector('svg')?.getBoundingClientRect().height).toBe(400);
  const buttons = [...(saved?.querySelectorAll('.c-threshold-title button') ?? [])];
  // The buttons may remain in the page's markup, as long as none of them is visible.
  expect(buttons.filter((button) => button.checkVisibility())).toEqual([]);
  vi.restoreAllMocks();
});

test('with the newer drill-down, each bar is in the legend', () => {
  User.set({ company: { toggles: ['DRILLABLE_BAR_CHART_FIXES'] } });
  const slice = { rows: DEPARTMENTS, columns: EMPLOYEES, measures: [sum('Hours')] };
  const chart = draw('horizontal_drillable_bar', slice);
  // Every department is a series of its own, which gives it a legend entry. The first point's `x`
  // counts up, so the bars stand side by side and not all at place 0.
  expect(chart.series.map(({ name, points }) => [name, points[0]?.x])).toEqual([
    ['Development', 0],
    ['Human Resources', 1],
    ['Quality <b>Assurance</b>', 2],
    ['Sales', 3],
    ['Support', 4],
  ]);
  container.querySelector<HTMLElement>('td button')?.click();
  expect(listTexts()).toContain('Development – Employee');
});
