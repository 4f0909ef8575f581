import type { PointData } from '../../../charts/ChartOptions';
import type { TransformedChartData } from '../data/transformInput';
import { isMetricChart } from '../model/chartConstants';

/** Whether the chart has anything to show. If all its values are 0, most types of charts don't. */
export function hasChartData(
  type: string,
  { categories, series }: Pick<TransformedChartData, 'categories' | 'series'>,
) {
  const isMatrix = type === 'TALENTMATRIX';
  if (!series.length || (!categories.length && !isMatrix)) return false;
  if (isMetricChart(type) && !isMatrix) return true;
  return series.some(({ data }) => data?.some((point) => Boolean(getNumber(point))));
}

function getNumber(point: PointData) {
  if (Array.isArray(point)) return point.at(-1);
  return point && typeof point === 'object' ? (point.value ?? point.y) : point;
}
