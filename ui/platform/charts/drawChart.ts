import type { Chart } from './Chart';
import type { ChartOptions } from './ChartOptions';
import { DrawnChart } from './live/DrawnChart';
import { addChart, findChart } from './liveCharts';

/** Draws options as they are, without the defaults. Replaces a chart that is already in the element. */
export function drawChart(container: HTMLElement, options: ChartOptions): Chart {
  const earlier = findChart(container);
  const focused =
    earlier instanceof DrawnChart && earlier.container === container
      ? earlier.focusedPlace
      : undefined;
  if (earlier?.container === container) earlier.destroy();
  return addChart((index) => new DrawnChart(index, container, options, focused));
}
