import type { Chart } from './Chart';

/** The attribute with a chart's index, on the element of each drawn chart. */
export const CHART_INDEX = 'data-chart-index';

const charts: (Chart | undefined)[] = [];

/** All charts in the page that haven't been destroyed. */
export const listCharts = () => charts.filter((chart) => chart !== undefined);

/** The chart that is drawn in the element itself, or else the first chart within the element. */
export function findChart(element: Element | null | undefined) {
  if (!element) return undefined;
  const container = element.hasAttribute(CHART_INDEX)
    ? element
    : element.querySelector(`[${CHART_INDEX}]`);
  return charts.find((chart) => chart && chart.container === container);
}

/** Gives a new chart its index, by which its element is marked. */
export function addChart(create: (index: number) => Chart) {
  const chart = create(charts.length);
  charts[chart.index] = chart;
  return chart;
}

export function removeChart({ index }: Chart) {
  charts[index] = undefined;
}
