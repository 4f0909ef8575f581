import type { Layout } from '../drawing/layout';
import type { AxisModel, ChartModel, Extremes } from '../model/ChartModel';
import { getAxisKey } from '../model/ChartModel';

/** An area of the chart's drawing, in px. */
export interface Stretch {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** In px. A shorter drag counts as a click. */
export const LEAST_DRAG = 8;

const isAcross = ({ isX }: AxisModel, { isLying }: ChartModel) => isX !== isLying;

/** The value of an axis at a pixel. On a category axis, it can lie between two indexes. */
export function toValue(axis: AxisModel, pixel: number, { plot }: Layout, model: ChartModel) {
  const isCategory = axis.type === 'category';
  const isDownward = isCategory && model.isLying;
  const share = isAcross(axis, model)
    ? (pixel - plot.left) / plot.width
    : Math.abs((isDownward ? 0 : 1) - (pixel - plot.top) / plot.height);
  return isCategory
    ? axis.min - 0.5 + share * (axis.max - axis.min + 1)
    : axis.min + share * (axis.max - axis.min);
}

/** The range that each axis shows once the marked area fills the plot. */
export function findRanges(model: ChartModel, layout: Layout, stretch: Stretch) {
  const type = model.options.chart?.zoomType;
  const ranges = new Map<string, Extremes>();
  if (!type) return ranges;
  const [width, height] = [stretch.right - stretch.left, stretch.bottom - stretch.top];
  for (const axis of layout.axes.keys()) {
    const isWide = isAcross(axis, model);
    const length = isWide ? width : height;
    if (!type.includes(axis.isX ? 'x' : 'y') || length < LEAST_DRAG) continue;
    const ends = isWide ? [stretch.left, stretch.right] : [stretch.top, stretch.bottom];
    const values = ends.map((end) => toValue(axis, end, layout, model)).sort((a, b) => a - b);
    ranges.set(getAxisKey(axis), fitRange(axis, values[0] ?? 0, values[1] ?? 0));
  }
  return ranges;
}

/** The categories whose middle lies within the range, or at least the nearest one. */
function fitRange({ type }: AxisModel, from: number, to: number): Extremes {
  if (type !== 'category') return { min: from, max: to };
  const [min, max] = [Math.ceil(from), Math.floor(to)];
  const nearest = Math.round((from + to) / 2);
  return min <= max ? { min, max } : { min: nearest, max: nearest };
}

/** The range of each zoomed axis after the plot has been dragged, within the axis's full range. */
export function moveRanges(
  { axes, plot }: Pick<Layout, 'axes' | 'plot'>,
  model: ChartModel,
  start: Map<string, Extremes>,
  full: Map<string, Extremes>,
  [dx, dy]: [number, number],
) {
  const ranges = new Map(start);
  for (const axis of axes.keys()) {
    const key = getAxisKey(axis);
    const { min, max } = start.get(key) ?? {};
    const { min: least, max: most } = full.get(key) ?? {};
    if (typeof min !== 'number' || typeof max !== 'number') continue;
    if (typeof least !== 'number' || typeof most !== 'number') continue;
    const isCategory = axis.type === 'category';
    const span = max - min + (isCategory ? 1 : 0);
    const isDownward = isCategory && model.isLying;
    const share = isAcross(axis, model)
      ? -dx / plot.width
      : ((isDownward ? -1 : 1) * dy) / plot.height;
    const wanted = isCategory ? Math.round(share * span) : share * span;
    const shift = Math.min(Math.max(wanted, Math.min(least - min, 0)), Math.max(most - max, 0));
    ranges.set(key, { min: min + shift, max: max + shift });
  }
  return ranges;
}
