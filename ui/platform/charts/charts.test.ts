/*
 * Draws charts in a browser page and checks them from outside: by the texts and shapes of the SVG,
 * the table of numbers, the tip, the focus and the state of the chart object. Each test starts
 * with new markup and a container 600px wide, in which `create` makes a chart without animation,
 * so that most drawings can be read right after the call. Tips, highlights and changes of size
 * come later, so those tests wait or poll. After each test the charts still listed are destroyed
 * and the locale is reset, since neither goes away with the markup.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import type { Chart } from './Chart';
import { createChart, drawChart } from './ChartModules';
import type { ChartOptions } from './ChartOptions';
import { chartNoDataUtils } from './chartNoDataUtils';
import { chartTheme } from './chartTheme';
import { findChart, listCharts } from './liveCharts';

let container: HTMLElement;

beforeEach(() => {
  document.body.innerHTML = '<main style="width: 600px"><div></div></main>';
  container = document.querySelector('main > div') as HTMLElement;
});
afterEach(() => {
  // The test of `listCharts` expects its own chart alone, so none may be left over from an earlier
  // test.
  for (const chart of listCharts()) chart.destroy();
  User.set({ locale: {} });
});

/**
 * The caller's `chart` options are merged over `animation: false`, so a test can set a type or a
 * height and still get a still picture. A second call within a test puts the new chart in the
 * place of the former one.
 */
const create = (chartOptions?: ChartOptions, brandingModifiers = {}) =>
  createChart({
    chartOptions: { ...chartOptions, chart: { animation: false, ...chartOptions?.chart } },
    chartContainer: container,
    brandingModifiers,
  });
/**
 * Joins all texts of the first SVG without separators, and gives an empty string if there is no
 * SVG.
 */
const readDrawing = () => container.querySelector('svg')?.textContent ?? '';
/**
 * Values and positions tell each other: Wed has the index 2 and the value 3.
 */
const columns: ChartOptions = {
  chart: { type: 'column' },
  xAxis: { categories: ['Mon', 'Tue', 'Wed', 'Thu'] },
  series: [{ name: 'Hours', data: [1, 2, 3, 4] }],
};
/**
 * A fixed wait, for places where the next line reads the state once instead of polling.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 50));

test('the caller lies over the defaults, the theme over the caller', () => {
  expect(() => createChart({})).toThrow('chart container not found');
  const axis = { categories: ['a', 'b'] };
  const { options } = create(
    { xAxis: [axis], tooltip: { borderRadius: 10 } },
    { 'm-rounded': true },
  );
  // The caller's list replaces the default list of axes as a whole; the default `title: { text:
  // null }` isn't merged into it.
  expect(options.xAxis).toEqual([axis]);
  // The radius is 0 by default, 10 from the caller and 4 from `m-rounded`, and the 4 wins.
  // `shared` still comes from the defaults.
  expect(options.tooltip).toMatchObject({ borderRadius: 4, shared: true });
  // Without the modifier the theme sets 0, which also beats the caller's 10.
  expect(create({ tooltip: { borderRadius: 10 } }).options.tooltip?.borderRadius).toBe(0);
  expect(chartTheme.DEFAULT_CHART_OPTIONS.tooltip?.borderRadius).toBe(0);
});

test('in a tip, a long name leaves its number room', async () => {
  create({
    ...columns,
    series: [{ name: 'Hours of the whole week '.repeat(9), data: [1, 2, 3, 4] }],
  });
  await userEvent.tab();
  // Gives the text node inside the element, since a range can select it; `parentElement` leads
  // back to the element.
  const find = (selector: string) =>
    container.querySelector(`.c-chart-tip ${selector}`)?.firstChild as Text;
  await vi.waitFor(() => expect(find('b')).toBeTruthy());
  // A range measures the text itself, which may be wider than the box of the element around it.
  const name = document.createRange();
  name.selectNodeContents(find('.c-chart-tip__name'));
  const number = find('b').parentElement?.getBoundingClientRect();
  expect(name.getBoundingClientRect().right).toBeLessThanOrEqual(number?.left ?? 0);
});

test('numbers are written as the user writes them when the chart is made', () => {
  const options = {
    ...columns,
    series: [{ data: [1234.5] }],
    plotOptions: { column: { dataLabels: { enabled: true } } },
  };
  User.set({ locale: { group_separator: '.', decimal_separator: ',' } });
  const chart = create(options);
  expect(readDrawing()).toContain('1.234,5');
  User.set({ locale: { group_separator: ',', decimal_separator: '.' } });
  // Draws again after the locale has changed. 1234.5 must still read 1.234,5, because a chart
  // keeps the separators it was made with.
  chart.update({});
  expect(readDrawing()).toContain('1.234,5');
  create(options);
  expect(readDrawing()).toContain('1,234.5');
});

test('labels that are off for each kind and on for all are on', () => {
  // A deep copy, so that switching labels on here doesn't alter the theme's defaults. In the copy,
  // `column` still has its own `enabled: false`.
  const plotOptions = structuredClone({ ...chartTheme.DEFAULT_CHART_OPTIONS.plotOptions });
  const format = '{point.y} hours';
  // The labels are given as a list here, and have to win over the `enabled: false` of `column`.
  plotOptions.series = { ...plotOptions.series, dataLabels: [{ enabled: true, format }] };
  create({ ...columns, plotOptions });
  expect(readDrawing()).toContain('4 hours');
});

test.each<[string, ChartOptions]>([
  ['labels', { plotOptions: { column: { dataLabels: { enabled: true, format: '{point.y}' } } } }],
  [
    'totals',
    {
      plotOptions: { column: { stacking: 'normal' } },
      yAxis: [{ stackLabels: { enabled: true, format: '{total}' } }],
    },
  ],
])('%s of neighbouring columns never overlap', (_, options) => {
  // Six numbers of eight digits share 300px, which is less than 50px for each column once the axis
  // has taken its room.
  const data = [78_733_140, 75_466_580, 73_607_570, 78_259_320, 71_100_120, 76_400_650];
  container.style.width = '300px';
  create({ ...options, series: [{ type: 'column', data }], chart: { height: 230 } });
  // Axis labels are texts too, so only texts that equal a value are measured. With a single series
  // a stack's total equals its value, so this finds the totals as well.
  const labels = [...container.querySelectorAll('text')]
    .filter(({ textContent }) => data.some((value) => textContent === String(value)))
    .map((text) => text.getBoundingClientRect());
  // Otherwise a chart that left out all its labels would pass.
  expect(labels.length).toBeGreaterThan(1);
  const overlapping = labels.filter((one, index) =>
    labels.slice(index + 1).some((other) => {
      const isBeside = one.right <= other.left || other.right <= one.left;
      // Boxes clash if they overlap sideways and by more than 3px in height. The tolerance is
      // there because a text's box is taller than its digits.
      return !isBeside && one.bottom > other.top + 3 && other.bottom > one.top + 3;
    }),
  );
  expect(overlapping).toEqual([]);
});

test('texts of a tree read as typed, and no colour breaks out', () => {
  // Pasted unescaped into markup, this would end the attribute and the tag around it and add an
  // `img` element.
  const evil = '"><img src=x onerror="globalThis.isBroken = true">';
  create({
    title: { text: '<b>x</b>' },
    legend: { enabled: true },
    xAxis: { categories: ['<b>y</b>'], title: { text: evil } },
    series: [
      {
        type: 'column',
        name: evil,
        color: `red${evil}`,
        marker: { symbol: `image://${evil}` },
        data: [3],
      },
    ],
  });
  expect(readDrawing()).toContain('<b>x</b>');
  expect(readDrawing()).toContain('<b>y</b>');
  // `b` would come from the title or the category, `img` and `image` from the name, the colour or
  // the symbol.
  expect(container.querySelector('img, image, b')).toBeNull();
});

test('a name that leads to the prototype of all objects changes none', () => {
  // As a key of a plain object, `__proto__` reaches the object's prototype instead of adding an
  // entry.
  create({ ...columns, xAxis: { categories: ['__proto__', 'constructor', 'Wed', 'Thu'] } });
  expect(readDrawing()).toContain('__proto__');
  const inherited = [];
  // `for...in` also lists inherited keys, so anything added to `Object.prototype` would turn up
  // here.
  for (const key in {}) inherited.push(key);
  expect(inherited).toEqual([]);
});

test('a dot tells both of its numbers, each by its name', async () => {
  const axes = { xAxis: { title: { text: 'Age' } }, yAxis: { title: { text: 'Days off' } } };
  create({ ...axes, series: [{ type: 'scatter', name: 'Ann', data: [[3, 7]] }] });
  // The first cell of each row is skipped, which leaves the two heads and the two numbers below
  // them.
  const [heads, row] = [...container.querySelectorAll('tr')].map((one) =>
    [...one.children].slice(1).map(({ textContent }) => textContent),
  );
  expect([heads, row]).toEqual([
    ['Age', 'Days off'],
    ['3', '7'],
  ]);
  await userEvent.tab();
  await expect
    .poll(() => container.querySelector('.c-chart-tip')?.textContent)
    .toContain('Age3Days off7');
});

test('cells that lie far apart are told one by one', () => {
  // Three cells whose indexes span a million on both axes. A full grid would have about a million
  // million cells, so the table may hold only those that exist.
  const data = [
    [0, 0, 4],
    [0, 1_000_000, 5],
    [1_000_000, 3, 6],
  ];
  create({ series: [{ type: 'heatmap', data }] });
  const cells = [...container.querySelectorAll('td')].map(({ textContent }) => textContent);
  expect(cells).toEqual(['4', '5', '6']);
});

test('a frame may be missing or odd', () => {
  for (const chart of [null, { spacing: 7, events: { load: 'alert(1)' } }]) {
    // Called directly, because `create` would turn a `chart` of `null` into an object.
    drawChart(container, { ...columns, chart } as unknown as ChartOptions);
    expect(readDrawing()).toContain('Mon');
  }
});

test('a chart without points says so, and one that we cannot draw shows its numbers', () => {
  const empty = create({ series: [{ data: [] }] });
  // A series without points still counts as a series, so this is false although the point count is
  // 0. Only a chart without any series has no types.
  expect(chartNoDataUtils.hasNoChartTypes(empty)).toBe(false);
  expect(chartNoDataUtils.getFirstSeriesPointCount(empty)).toBe(0);
  expect(readDrawing()).toContain('No data to show');
  expect(chartNoDataUtils.hasNoChartTypes(create())).toBe(true);
  // The cast lets through a type that the options don't know. The table of numbers then takes the
  // place of the drawing, and its width shows that it is visible.
  create({ series: [{ type: 'sankey' as 'line', name: 'Moves', data: [['Care', 4]] }] });
  expect(container.querySelector('table')?.getBoundingClientRect().width).toBeGreaterThan(100);
});

test('the numbers are one tab stop, through which arrow keys lead', async () => {
  const onClick = vi.fn();
  create({
    ...columns,
    title: { text: 'Overtime', style: { opacity: 0 } },
    plotOptions: {
      column: { point: { events: { click: ({ point }) => onClick(point.category) } } },
    },
  });
  // A title with an opacity of 0 stays out of the picture but still names the table as its
  // caption.
  expect(readDrawing()).not.toContain('Overtime');
  expect(container.querySelector('caption')?.textContent).toBe('Overtime');
  await userEvent.tab();
  // Tab puts the focus on the first cell, so two steps down lead from Mon over Tue to Wed.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}');
  await settled();
  expect(document.activeElement?.textContent).toBe('3');
  expect(container.querySelector('.c-chart-tip')?.textContent).toContain('Wed');
  // Enter on a cell counts as a click on its point.
  await userEvent.keyboard('{Enter}');
  expect(onClick).toHaveBeenCalledExactlyOnceWith('Wed');
  // After the chart has been drawn again, the same cell has the focus.
  create({ ...columns, series: [{ name: 'Hours', data: [5, 6, 7, 8] }] });
  expect(document.activeElement?.textContent).toBe('7');
  await userEvent.tab();
  // Only the focused cell is a tab stop, or this Tab would land on another of the four.
  expect(container.contains(document.activeElement)).toBe(false);
});

test('whoever comes to a chart by keyboard sees all of it', async () => {
  // A margin of two screens puts the chart out of view, so the Tab has to bring it back in.
  container.insertAdjacentHTML(
    'beforebegin',
    '<button style="margin-bottom: 200vh">Before</button>',
  );
  create({ ...columns, chart: { type: 'column', height: 200 } });
  container.parentElement?.querySelector('button')?.focus();
  await userEvent.tab();
  const { top, bottom } = container.getBoundingClientRect();
  expect(top).toBeGreaterThanOrEqual(0);
  // One pixel of tolerance, since positions can be fractions.
  expect(bottom).toBeLessThanOrEqual(innerHeight + 1);
});

test('whose thumb scrolls past a chart is left with no tip', async () => {
  create(columns);
  await userEvent.tab();
  await settled();
  const tip = container.querySelector('.c-chart-tip') as HTMLElement;
  expect(tip).toBeVisible();
  const send = (...types: string[]) => {
    for (const type of types) {
      container.querySelector('svg')?.dispatchEvent(new Event(type, { bubbles: true }));
    }
  };
  // A tap after a touch whose `touchend` event never arrived.
  send('pointercancel', 'pointerdown', 'touchend');
  // That something stays visible can't be polled for, so this waits long enough for a delayed
  // hiding to show.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(tip).toBeVisible();
  // Without a `pointerdown` after it, `pointercancel` means that the browser took the touch for
  // scrolling, so the end of the touch hides the tip.
  send('pointercancel', 'touchend');
  await expect.poll(() => getComputedStyle(tip).visibility).toBe('hidden');
});

test('a point stands out only while its number has the focus', async () => {
  create({ ...columns, chart: { type: 'line' } });
  // A mark's size and place are in its `transform`, so comparing these shows whether a point is
  // drawn differently.
  const readMarks = () =>
    [...container.querySelectorAll('svg path')].map((mark) => mark.getAttribute('transform') ?? '');
  const calm = readMarks();
  await userEvent.tab();
  await settled();
  expect(readMarks()).not.toEqual(calm);
  await userEvent.tab();
  // The second Tab leaves the table, after which each mark has to be as it was at first.
  await vi.waitFor(() => expect(readMarks()).toEqual(calm));
});

test('series and slices are switched off and on by keyboard', async () => {
  const chart = create({
    ...columns,
    legend: { enabled: true },
    series: [
      { name: 'Hours', data: [1, 2, 3, 4] },
      { name: 'Overtime', data: [90, 2, 3, 4] },
    ],
  });
  // The first Tab reaches the table of numbers, the second the legend's buttons.
  await userEvent.tab();
  await userEvent.tab();
  const legend = document.activeElement?.parentElement as HTMLElement;
  // The buttons take the full width of the container while one of them has the focus, and shrink
  // to less than 10px once it has left.
  expect(legend.getBoundingClientRect().width).toBe(600);
  await userEvent.keyboard('{ArrowRight}{Enter}');
  expect(chart.series.map(({ visible }) => visible)).toEqual([true, false]);
  // The focus has to stay on the same button through the redraw, or the space key below would
  // press nothing.
  expect(document.activeElement).toMatchObject({ textContent: 'Overtime', ariaPressed: 'false' });
  await userEvent.keyboard(' ');
  expect(chart.series.map(({ visible }) => visible)).toEqual([true, true]);
  await userEvent.tab();
  expect(container.contains(document.activeElement)).toBe(false);
  expect(legend.getBoundingClientRect().width).toBeLessThan(10);

  create({
    legend: { enabled: true },
    series: [
      {
        type: 'pie',
        data: [
          ['Care', 1],
          ['Food', 2],
        ],
      },
    ],
  });
  await userEvent.tab();
  await userEvent.tab();
  // The legend of a pie lists its slices instead of its series, so End leads to the last slice.
  await userEvent.keyboard('{End}{Enter}');
  expect(document.activeElement).toMatchObject({ textContent: 'Food', ariaPressed: 'false' });
});

test('a press on a point opens the level behind it, and there is a way back', async () => {
  const drilldown = vi.fn();
  // The point's `drilldown` holds the `id` of the series that a press on it opens.
  const chart = create({
    chart: { type: 'column', events: { drilldown } },
    xAxis: { title: { text: 'Department' } },
    series: [{ data: [{ name: 'Care', y: 4, drilldown: 'care' }] }],
    drilldown: { series: [{ id: 'care', axisTitle: 'Shift', data: [['Night', 3]] }] },
  });
  // Ends set on the upper level. They must not carry over to the lower level, whose only value is
  // 3, but must be back after the return.
  chart.yAxis[0]?.setExtremes(0, 50);
  container.querySelector<HTMLElement>('td button')?.click();
  expect(readDrawing()).toContain('Shift');
  expect(readDrawing()).toContain('Night');
  expect(drilldown).toHaveBeenCalledExactlyOnceWith(chart);
  expect(chart.yAxis[0]?.max).toBeLessThan(50);
  await userEvent.click(container.querySelector('.m-back') as Element);
  expect(readDrawing()).toContain('Department');
  expect(chart.yAxis[0]?.max).toBe(50);
  // Going back from a drill-down by keyboard moves the focus to the chart's first value.
  container.querySelector<HTMLElement>('td button')?.click();
  await userEvent.tab();
  (container.querySelector('.m-back') as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  // The pressed button belongs to the level that was just left, so the focus needs a new place.
  expect(document.activeElement?.getAttribute('data-cell')).toBe('0,0');
});

/**
 * Plays a drag between two shares of the plot's width, where 0 is its left edge and 1 its right.
 * `init` is spread last, so it can add a key or turn the mouse into a finger.
 */
async function drag(chart: Chart, from: number, to: number, init: PointerEventInit = {}) {
  const surface = container.firstElementChild as HTMLElement;
  // The real method throws for a pointer that isn't active, which is the case with events made by
  // hand.
  surface.setPointerCapture = () => {};
  const { left, top } = surface.getBoundingClientRect();
  const send = (type: string, share: number) =>
    surface.dispatchEvent(
      new PointerEvent(type, {
        pointerId: 1,
        pointerType: 'mouse',
        clientX: left + chart.plotLeft + chart.plotWidth * share,
        // A real hand also moves up or down while it drags sideways.
        clientY: top + chart.plotTop + 50 + 80 * share,
        bubbles: true,
        ...init,
      }),
    );
  send('pointerdown', from);
  send('pointermove', (from + to) / 2);
  send('pointermove', to);
  send('pointerup', to);
}

test('a drag zooms in, with Ctrl it moves, and resetting leads back to what was set', async () => {
  const chart = create(columns);
  const read = () => chart.xAxis.map(({ min, max }) => [min, max])[0];
  chart.yAxis[0]?.setExtremes(0, 20);
  await drag(chart, 0.3, 0.7);
  // Each of the four categories takes a quarter of the width: 0.3 lies in the second and 0.7 in
  // the third, which leaves the indexes 1 and 2.
  expect(read()).toEqual([1, 2]);
  // The drag also went down by 32px (80 * 0.4), but the value axis keeps the end that was set.
  expect(chart.yAxis[0]?.max).toBe(20);
  await drag(chart, 0.9, 0.3, { ctrlKey: true });
  // Two categories are in view, so a move to the left by 0.6 of the width is 1.2 categories, which
  // comes out as one step.
  expect(read()).toEqual([2, 3]);
  await userEvent.click(container.querySelector('.c-chart-button') as Element);
  expect(read()).toEqual([0, 3]);
  // Resetting undoes the drags but not the 20, which came from `setExtremes`.
  expect(chart.yAxis[0]?.max).toBe(20);
  // A finger scrolls the page and doesn't zoom the chart.
  await drag(chart, 0.3, 0.7, { pointerType: 'touch' });
  expect(read()).toEqual([0, 3]);
});

test('an axis that a caller holds tells its newest ends', () => {
  const seen: number[] = [];
  // `load` runs before `create` returns, so the chart has to come in as the argument.
  const load = ({ yAxis: [axis] }: Chart) => {
    if (axis) axis.options.uniqueName = 'hours';
    axis?.setExtremes(0, 90);
    // Read from the axis that was taken before `setExtremes`, which must not go on telling its old
    // end.
    seen.push(axis?.max ?? 0);
  };
  const chart = create({ ...columns, chart: { type: 'column', events: { load } } });
  expect(seen).toEqual([90]);
  expect(chart.yAxis[0]?.options.uniqueName).toBe('hours');
});

test('a tree says which categories have labels, and names the steps of a value axis', () => {
  create({
    xAxis: { categories: ['Mon', 'Tue', 'Wed', 'Thu'], tickInterval: 2 },
    yAxis: { categories: ['low', 'fair', 'good'] },
    series: [{ type: 'line', data: [0, 1, 2, 1] }],
  });
  const texts = [...container.querySelectorAll('svg text')].map((text) => text.textContent);
  // An interval of 2 leaves Mon and Wed of the four days, while the values 0, 1 and 2 read low,
  // fair and good.
  expect(texts).toEqual(['low', 'fair', 'good', 'Mon', 'Wed']);
});

test('between the hours of several days, each day has its name', () => {
  // Months count from 0, so 10 is November. The hours run from midnight on the 1st to noon on the
  // 2nd, in UTC.
  const data = [0, 12, 24, 36].map((hour) => [Date.UTC(2026, 10, 1, hour), hour]);
  create({
    xAxis: { type: 'datetime' },
    yAxis: { labels: { enabled: false } },
    series: [{ data }],
  });
  const texts = [...container.querySelectorAll('svg text')].map((text) => text.textContent);
  // The labels are six hours apart, and each midnight has the date in place of its hour.
  expect(texts).toEqual(['1 Nov', '06:00', '12:00', '18:00', '2 Nov', '06:00', '12:00']);
});

test.each([[12], [60]])('of %i cells in a row, no number is cut', (count) => {
  create({
    chart: { type: 'heatmap' },
    xAxis: {
      categories: Array.from({ length: count }, (_, i) => `${i}`),
      labels: { enabled: false },
    },
    yAxis: { categories: ['Team'] },
    series: [
      {
        data: Array.from({ length: count }, (_, i) => [i, 0, 6584]),
        dataLabels: { enabled: true, formatter: () => '6584:10' },
      },
    ],
  });
  const texts = [...container.querySelectorAll('svg text')].map((text) => text.textContent);
  const numbers = texts.filter((text) => text?.startsWith('6'));
  // In 600px, 12 cells have up to 50px each and show all numbers. 60 cells have 10px at most, too
  // little for `6584:10`, so they show none rather than a part.
  expect(numbers).toEqual(count === 12 ? Array(count).fill('6584:10') : []);
});

test('a tile with a colour of its own leaves the scale to the others', () => {
  create({
    colorAxis: { minColor: '#ffffff', maxColor: '#ff0000' },
    legend: { enabled: true },
    series: [
      {
        type: 'treemap',
        data: [
          { name: 'Care', value: 4, colorValue: 10 },
          { name: 'Food', value: 3, colorValue: 30 },
          { name: 'Sale', value: 2, colorValue: 900, color: '#24100b' },
        ],
      },
    ],
  });
  const fills = [...container.querySelectorAll('svg path[fill]')].map((path) =>
    path.getAttribute('fill'),
  );
  // The scale runs from 10 to 30, which makes Care white and Food pure red. If the 900 counted
  // too, Food would be almost white. The third colour is `#24100b` itself.
  expect(fills).toEqual(
    expect.arrayContaining(['rgb(255,255,255)', 'rgb(255,0,0)', 'rgb(36,16,11)']),
  );
  expect(readDrawing()).toContain('30');
});

test('the number of the longest lying bar stands behind it', () => {
  container.style.width = '300px';
  create({
    chart: { type: 'bar' },
    xAxis: { categories: ['Logistics', 'Finance'] },
    yAxis: { labels: { enabled: false } },
    series: [
      { color: '#ff0000', data: [3877, 3526], dataLabels: { enabled: true, format: '{y}:27' } },
    ],
  });
  const find = (tag: string, isMeant: (element: Element) => boolean) =>
    [...container.querySelectorAll(`svg ${tag}`)].find(isMeant)?.getBoundingClientRect();
  const number = find('text', ({ textContent }) => textContent?.endsWith(':27') === true);
  // The colour may be written as hex or as `rgb`, and either will do.
  const bar = find('path', (path) => /#ff0000|255,\s*0,\s*0/.test(path.outerHTML));
  // If no bar is found, its edge counts as infinity, so the check fails.
  expect(number?.left).toBeGreaterThan(bar?.right ?? Number.POSITIVE_INFINITY);
});

test('of many value axes, the first on each side keep their labels', () => {
  container.style.width = '320px';
  // Each axis has amounts of its own size, so a label tells its axis: 2000 belongs to the first
  // one on the right, 200000000 to the last.
  const amounts = [1, 1000, 1_000_000, 100_000_000];
  create({
    yAxis: amounts.map((_, i) => ({ title: { text: `Metric ${i}` }, opposite: i > 0 })),
    series: amounts.map((amount, yAxis) => ({ type: 'line', yAxis, data: [amount, 2 * amount] })),
  });
  const texts = [...container.querySelectorAll('svg text')].map((text) => text.textContent);
  expect(texts).toContain('2000');
  expect(texts).toContain('Metric 3');
  expect(texts).not.toContain('200000000');
  // The titles of the axes take room too, so the last axis has no labels.
  const short = ['left', 'right', 'right', 'right'].map((side) => ({
    title: { text: 'Metric' },
    opposite: side === 'right',
  }));
  create({
    yAxis: short,
    series: short.map((_, yAxis) => ({ yAxis, data: [0, yAxis * 100 + 50] })),
  });
  // The last axis holds the values 0 and 350, so this text could only be one of its labels.
  expect(readDrawing()).not.toContain('350');
});

test('what a caller notes on an axis stays with its chart', () => {
  const tree = { ...columns, yAxis: [{ title: { text: 'Hours' } }] };
  // The undefined `xAxis` hides the one from `columns`, so this axis comes from the shared
  // defaults, while the value axis comes from the caller's tree.
  const chart = create({ ...tree, xAxis: undefined });
  for (const axis of [chart.xAxis[0], chart.yAxis[0]]) {
    if (axis) axis.options.tickInterval = 3;
  }
  expect(chart.options.yAxis).toMatchObject([{ tickInterval: 3 }]);
  // If the 3 were noted in the caller's tree or in the defaults, the next chart made from them
  // would have it too.
  expect(tree.yAxis).toEqual([{ title: { text: 'Hours' } }]);
  expect(chartTheme.DEFAULT_CHART_OPTIONS.xAxis).toEqual([{ title: { text: null } }]);
});

test('the template of a tip has words and colours, but fetches nothing', async () => {
  const pointFormat =
    '<b style="color: red; position: fixed; background: url(/secret)">{point.y}</b><img src="/secret">';
  create({ ...columns, tooltip: { headerFormat: '', pointFormat } });
  await userEvent.tab();
  // Waits until the tip is filled, since an empty one would have no `img` either.
  await vi.waitFor(() => expect(container.querySelector('.c-chart-tip b')).not.toBeNull());
  const word = container.querySelector<HTMLElement>('.c-chart-tip b');
  expect(word?.textContent).toBe('1');
  expect(word?.style.cssText).toBe('color: red;');
  expect(container.querySelector('img')).toBeNull();
});

test('of several pies, none covers another', () => {
  create({
    chart: { type: 'pie' },
    series: [{ data: [2, 1] }, { data: [2, 1] }],
    colors: ['#ff0000', '#0000ff'],
  });
  // Both pies have the same colours, so the red slice stands for each pie, the inner one first.
  const slices = [...container.querySelectorAll<SVGPathElement>('svg path[fill="rgb(255,0,0)"]')];
  const [inner = 0, outer = 0] = slices.map((slice) => slice.getBBox().height);
  // Two rings of equal width give a ratio near 2, two pies on top of each other a ratio of 1.
  expect(outer).toBeGreaterThan(1.9 * inner);
  // The pies share the rows of their slices, so four values make two rows.
  expect(container.querySelectorAll('tbody tr')).toHaveLength(2);
});

test.each(['531.277,44\u00a0$', '17\u00a0400\u00a0zł'])(
  'beside a small pie, %s stays whole',
  (amount) => {
    container.style.width = '322px';
    create({
      chart: { type: 'pie' },
      series: [
        {
          data: [1, 1, 1, 1],
          dataLabels: { enabled: true, formatter: () => `Team<br/>${amount}` },
        },
      ],
    });
    const texts = [...container.querySelectorAll('svg text')].map((text) => text.textContent);
    // The `<br/>` splits a label into two texts, so the amount stands alone in one of them, once
    // for each of the four slices.
    expect(texts.filter((text) => text === amount)).toHaveLength(4);
  },
);

test('a small pie has whole words beside it, or leaves them to the legend', () => {
  const pie: ChartOptions = {
    plotOptions: { series: { dataLabels: { enabled: true } } },
    series: [
      {
        type: 'pie',
        data: [
          ['Vacation', 4],
          ['Sickness', 3],
        ],
      },
    ],
  };
  // Draws at the given width and lists only the texts that lie wholly within the container, so a
  // label that sticks out counts as missing.
  const listLabels = (options: ChartOptions, width: number) => {
    container.style.width = `${width}px`;
    create(options);
    const picture = container.getBoundingClientRect();
    const texts = [...container.querySelectorAll('svg text')].filter((text) => {
      const { left, right } = text.getBoundingClientRect();
      return left >= picture.left && right <= picture.right;
    });
    return texts.map((text) => text.textContent);
  };
  expect(listLabels(pie, 310)).toEqual(['Vacation', 'Sickness']);
  // At this width the names may stand beside the pie or in the legend, but each of them just once.
  expect(listLabels({ ...pie, legend: { enabled: true } }, 230)).toEqual(['Vacation', 'Sickness']);
});

test('without a full screen, a chart has the height of its tree again', () => {
  container.style.height = '600px';
  const chart = create({ ...columns, chart: { height: 250 } });
  // A height set on the element wins over the 250 of the options.
  expect(chart.chartHeight).toBe(600);
  container.style.height = '';
  chart.refit();
  expect(chart.chartHeight).toBe(250);
});

test('a caption can be set from the render event', () => {
  // `setCaption` must not cause another render, or the two would call each other without end.
  const render = vi.fn((chart: Chart) => chart.setCaption('Nothing was drawn'));
  create({ ...columns, chart: { events: { render } } });
  expect(render).toHaveBeenCalledTimes(1);
  expect(container.querySelector('caption')?.textContent).toBe('Nothing was drawn');
});

test('a chart waits for a width, and follows its element', async () => {
  container.style.width = '0';
  const load = vi.fn();
  const chart = drawChart(container, { ...columns, chart: { height: 240, events: { load } } });
  expect(load).not.toHaveBeenCalled();
  // A chart that hasn't been drawn yet can be exported for printing.
  expect(await chart.toSvg({ width: 700, height: chart.chartHeight })).toContain('0 0 700 240');
  container.style.width = '300px';
  // The chart notices the new width some time after the style has changed, so this is polled.
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(1));
  expect([chart.chartWidth, chart.chartHeight]).toEqual([300, 240]);
  container.style.width = '500px';
  await vi.waitFor(() => expect(chart.chartWidth).toBe(500));
  // `load` belongs to the first drawing; a later change of size doesn't fire it again.
  expect(load).toHaveBeenCalledTimes(1);
});

test('an exported drawing is whole, with its font and the texts beside its lines', async () => {
  const chart = create(columns);
  const element = document.createElement('div');
  element.innerHTML = '<span>Limit</span> <button>×</button>';
  chart.yAxis[0]?.addPlotLine({ value: 2, id: 'limit', label: { element, x: 4, y: -20 } });
  // The caller's own element is put into the page, not a copy of it.
  expect(element.isConnected).toBe(true);
  const svg = await chart.toSvg({ width: 700, height: 450, title: 'Hours & minutes' });
  const drawing = new DOMParser().parseFromString(svg, 'image/svg+xml');
  // The parser doesn't throw on bad XML but returns a document with this element. An unescaped `&`
  // from the title would cause that.
  expect(drawing.querySelector('parsererror')).toBeNull();
  expect(drawing.documentElement.getAttribute('width')).toBe('700');
  expect(drawing.documentElement.textContent).toContain('Hours & minutes');
  expect(drawing.documentElement.textContent).toContain('Limit');
  // An SVG that is shown as an image can't use the fonts of the page, so it has to carry its own.
  expect(svg).toContain('font/woff2');
  expect((await chart.toPng()).size).toBeGreaterThan(1000);
});

test('a picture shows all names of its legend, which nobody can turn over', async () => {
  const names = Array.from({ length: 20 }, (_, i) => `Department number ${i}`);
  const legend = { enabled: true };
  const chart = create({ legend, series: names.map((name) => ({ name, data: [1] })) });
  const svg = await chart.toSvg({ width: 700, height: 300 });
  const { documentElement: drawing } = new DOMParser().parseFromString(svg, 'image/svg+xml');
  const texts = [...drawing.querySelectorAll('text')];
  expect(names.filter((name) => !texts.some((text) => text.textContent === name))).toEqual([]);
  // A text such as 1/3 would be the page counter of a legend that is split into pages.
  expect(texts.some(({ textContent }) => /\d\/\d/.test(textContent ?? ''))).toBe(false);
  // Only an element in the page has boxes to measure.
  document.body.append(drawing);
  const { bottom } = drawing.getBoundingClientRect();
  expect(Math.max(...texts.map((text) => text.getBoundingClientRect().bottom))).toBeLessThan(
    bottom,
  );
  drawing.remove();
});

test('a chart is found by its element or one around it, until it is gone', () => {
  const first = create(columns);
  expect(findChart(document.querySelector('main'))).toBe(first);
  const second = create(columns);
  expect(findChart(container)).toBe(second);
  // The second chart took the place of the first in the same container, so the first is no longer
  // listed.
  expect(listCharts()).toEqual([second]);
  // Destroying a chart that was already replaced, or the same chart twice, must not throw.
  first.destroy();
  second.destroy();
  second.destroy();
  expect(findChart(container)).toBeUndefined();
  expect(container.innerHTML).toBe('');
});
