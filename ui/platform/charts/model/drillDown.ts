import type { ChartOptions } from '../ChartOptions';
import type { PointModel } from './ChartModel';
import { isRecord, toList } from './values';

/** The chart options of the level behind a point, or `undefined` if the point has none. */
export function openLevel(options: ChartOptions, point: PointModel): ChartOptions | undefined {
  const id = point.options.drilldown;
  const series = toList(options.drilldown?.series).find((one) => isRecord(one) && one.id === id);
  if (!id || !series) return undefined;
  const [axis = {}] = toList(options.xAxis);
  const text = series.axisTitle ?? axis.title?.text;
  return {
    ...options,
    series: [series],
    xAxis: {
      ...axis,
      // The axis's categories and ends on the level above don't apply to the deeper level.
      categories: undefined,
      min: undefined,
      max: undefined,
      title: { ...axis.title, text },
    },
  };
}
