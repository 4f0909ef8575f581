/*
 * Renders ChartInner in a browser and checks the height it takes up before its chart exists, then
 * follows one chart from creation through updates and replacement to its destruction.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ThemeOverride } from '../components/theming/ThemeOverride';
import { ChartInner, type ChartInnerHandle } from './ChartInner';
import type { ChartOptions } from './ChartOptions';
import { findChart } from './liveCharts';

/**
 * Returns a new object on each call, which matters below because ChartInner compares options by
 * identity.
 */
const draw = (data: number[]): ChartOptions => ({
  chart: { animation: false },
  series: [{ type: 'column', data }],
});
const ROUNDED = { main: { modifiers: { ROUNDED_CORNERS: true } } };

test('what stands for a chart to come is no higher than its place', async () => {
  let height = 0;
  // Without a height in the options, ChartInner reserves 400 px. If the flex column didn't shrink
  // that to 100, scrollHeight would be larger.
  const measure = (place: HTMLElement | null) => {
    if (place) height = place.scrollHeight;
  };
  await render(
    <div ref={measure} style={{ display: 'flex', flexDirection: 'column', height: 100 }}>
      <ChartInner chartOptions={draw([1])} />
    </div>,
  );
  expect(height).toBe(100);
});

test('a chart lives as long as its component, and is drawn anew for new options only', async () => {
  const handle = createRef<ChartInnerHandle>();
  const options = draw([1, 2]);
  const show = (chartOptions: ChartOptions) => (
    <ThemeOverride newTheme={ROUNDED}>
      <ChartInner ref={handle} classNames="own" chartOptions={chartOptions} />
    </ThemeOverride>
  );
  const screen = await render(show(options));
  // Updating a chart that hasn't loaded yet is no error.
  handle.current?.updateChart({});
  const find = () => findChart(screen.container);
  // The chart code is imported on demand, so the chart appears some time after the first render.
  await vi.waitFor(() => expect(find()).toBeDefined(), 15_000);
  const first = find();
  expect(first?.container.className).toBe('c-chart-container own m-rounded');
  expect(first?.options.tooltip?.borderRadius).toBe(4);

  await screen.rerender(show(options));
  expect(find()).toBe(first);
  handle.current?.updateChart({ series: [{ type: 'column', data: [7] }] });
  expect(find()?.series[0]?.points[0]?.y).toBe(7);
  // Without an argument, the options of the prop apply again, so the single point 7 gives way to
  // the two points 1 and 2.
  handle.current?.updateChart();
  expect(find()?.series[0]?.points).toHaveLength(2);

  // The same numbers in a new object still replace the chart.
  await screen.rerender(show(draw([1, 2])));
  expect(find()).not.toBe(first);
  handle.current?.destroyChart();
  expect(find()).toBeUndefined();
  await screen.unmount();
});
