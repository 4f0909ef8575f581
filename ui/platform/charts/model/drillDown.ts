import type { ChartOptions } from '../ChartOptions';
import type { PointModel } from './ChartModel';
import { isRecord, toList } from './values';

/** The options of the chart that a click on a point opens, or `undefined` if it opens none. */
export function openLevel(options: ChartOptions, point: PointModel): ChartOptions | undefined {
  const id = point.options.drilldown;
  const series = toList(options.drilldown?.series).find((one) => isRecord(one) && one.id === id);
  if (!id || !series) return undefined;
  const [axis = {}] = toList(options.xAxis);
  const text = series.axisTitle ?? axis.title?.text;
  return {
    ...options,
    // Keeps the colour of the clicked point.
    series: [{ color: point.color, ...series }],
    xAxis: {
      ...axis,
      // The categories and ends of the previous chart's axis don't apply to the opened chart.
      categories: undefined,
      min: undefined,
      max: undefined,
      title: { ...axis.title, text },
    },
  };
}
