/*
 * Groups stackable series and writes each point's total and percentage onto the point itself.
 * `addShares` handles pies directly and gets the other groups from `sumStacks`, which asks
 * `getStacking` whether a series takes part. Points of series that don't stack are left as they
 * are.
 */
import type { ChartOptions } from '../ChartOptions';
import type { PointModel, SeriesModel } from './ChartModel';
import { isColumn } from './ChartModel';
import { getKindOptions } from './kindOptions';

export type Stacking = 'normal' | 'percent' | undefined;

export function getStacking(options: ChartOptions, series: SeriesModel): Stacking {
  const { stacking } = getKindOptions({ options }, series);
  const canStack = isColumn(series) || series.type === 'area' || series.type === 'line';
  // Any other value of the option counts as no stacking.
  return canStack && (stacking === 'normal' || stacking === 'percent') ? stacking : undefined;
}

/** Series with the same key form a stack. */
export const getStackKey = ({ type, yAxis, options }: SeriesModel) =>
  `${isColumn({ type }) ? 'column' : type}|${yAxis?.index}|${options.stack ?? ''}`;

export interface StackTotal {
  x: number;
  /** The sum of the stack's positive values. `below` is the sum of the negative ones. */
  above: number;
  below: number;
  points: PointModel[];
}

/** The stacks of all visible series, by key and category. */
export function sumStacks(options: ChartOptions, series: SeriesModel[]) {
  const stacks = new Map<string, Map<number, StackTotal>>();
  for (const one of series) {
    if (!one.visible || !getStacking(options, one)) continue;
    const key = getStackKey(one);
    const places = stacks.get(key) ?? new Map<number, StackTotal>();
    stacks.set(key, places);
    for (const point of one.points) {
      // A gap adds nothing to the sums and gets no share.
      if (point.y === null) continue;
      const stack = places.get(point.x) ?? { x: point.x, above: 0, below: 0, points: [] };
      places.set(point.x, stack);
      if (point.y < 0) stack.below += point.y;
      else stack.above += point.y;
      stack.points.push(point);
    }
  }
  return stacks;
}

/** Sets each point's share of its pie or stack. */
export function addShares(options: ChartOptions, series: SeriesModel[]) {
  for (const pie of series.filter(({ type }) => type === 'pie')) {
    const shown = pie.points.filter(({ isHidden }) => !isHidden);
    // Hidden slices are left out, so values of 3 and 1 give 75 and 25 percent.
    const total = shown.reduce((sum, { y }) => sum + Math.max(y ?? 0, 0), 0);
    for (const point of shown) share(point, total, total);
  }
  for (const places of sumStacks(options, series).values()) {
    for (const { above, below, points } of places.values()) {
      // `below` is zero or negative, so subtracting it adds up the sizes. Values 30, 10 and -10
      // have a total of 30 but a whole of 50, which gives 60, 20 and -20 percent.
      for (const point of points) share(point, above + below, above - below);
    }
  }
}

function share(point: PointModel, total: number, whole: number) {
  point.total = total;
  // A whole of zero would otherwise give NaN.
  point.percentage = whole ? ((point.y ?? 0) / whole) * 100 : 0;
}
