/*
 * Turns chart options into the model of series, points and axes. Axes come first, because series
 * refer to them, and raw points are read before the kind of the x axis is decided, since it
 * depends on them. That decision may still change the raw points' `x`, so the final points are
 * built after it. Scaling comes last, as it needs the points, their axes and what is visible.
 * Series and axes are filled in place along the way, so the order of these steps matters.
 */
import type { AxisOptions, ChartOptions, SeriesOptions } from '../ChartOptions';
import { chartColors } from '../chartColors';
import {
  type AxisModel,
  type ChartModel,
  type ChartState,
  getAxisKey,
  hasAxes,
  isByPoint,
  type PointModel,
  type SeriesModel,
} from './ChartModel';
import { readColor, toLight } from './colors';
import { type RawPoint, readPoint } from './readPoint';
import { scaleAxes } from './scaleAxes';
import { addShares } from './stacks';
import { isRecord, readNumber, toList } from './values';

/** The space that a tick with its label needs, in px. */
const WIDE_TICK = 90;
const HIGH_TICK = 56;
/**
 * However large the chart is, an axis aims at no more ticks than this.
 */
const MOST_TICKS = 8;
const SYMBOLS = ['circle', 'diamond', 'square', 'triangle', 'triangle-down'];

/** The methods of an axis, which the chart implements. */
export type AxisActions = Pick<AxisModel, 'setExtremes' | 'addPlotLine'>;

interface Surroundings {
  state: ChartState;
  /** The colours of series in turn, unless the chart's options have their own. */
  colors: string[];
  /** Whether the background behind the chart is dark. */
  isDark: boolean;
  width: number;
  height: number;
  /** Returns the same object for the same axis, since callers may hold on to it. */
  getAxis: (key: string) => AxisActions;
}

/** Builds series, points and axes from chart options, which may come from outside and hold anything. */
export function readChart(options: ChartOptions, surroundings: Surroundings): ChartModel {
  const { state } = surroundings;
  // Gives `undefined` for anything that is no colour, so that callers can fall back to another one
  // with `??`.
  const readOwnColor = (color: unknown) => {
    const own = readColor(color);
    return own && surroundings.isDark ? toLight(own) : own;
  };
  const colors = readColors(options, readOwnColor) ?? surroundings.colors;
  // Colours start over when there are more series or points than colours: with two colours, index
  // 2 gets the first again.
  const getColor = (index: number) => colors[index % colors.length] ?? surroundings.colors[0] ?? '';

  // Whatever is no object drops out before series get their indexes. The keys in `state.shown` and
  // the lists `types` and `raw` therefore count only the series that remain.
  const given = toList(options.series).filter(isRecord) as SeriesOptions[];
  const types = given.map(({ type }) => String(type ?? options.chart?.type ?? 'line'));
  const xAxis = toAxes(options.xAxis, true, surroundings);
  const yAxis = toAxes(options.yAxis, false, surroundings);
  const raw = given.map(({ data }, i) =>
    toList(data).map((point) => readPoint(point, types[i] ?? '')),
  );
  const series = given.map((own, index): SeriesModel => {
    const type = types[index] ?? '';
    const [x, y] = hasAxes({ type })
      ? [xAxis[0], yAxis[readNumber(own.yAxis) ?? 0] ?? yAxis[0]]
      : [undefined, undefined];
    // Marks the axis as used. `scaleAxes` aligns only value axes that have series.
    if (x) x.hasSeries = true;
    if (y) y.hasSeries = true;
    return {
      index,
      type,
      name: own.name === undefined || own.name === null ? '' : String(own.name),
      color: readOwnColor(own.color) ?? getColor(index),
      symbol:
        SYMBOLS.find((symbol) => symbol === own.marker?.symbol) ??
        SYMBOLS[index % SYMBOLS.length] ??
        'circle',
      visible: state.shown.get(`${index}`) ?? own.visible !== false,
      points: [],
      xAxis: x,
      yAxis: y,
      options: own,
    };
  });

  // Has to run before `toPoint`, which copies each raw point's `x` and looks up its category on
  // the axis.
  placePoints(series, raw, xAxis[0]);
  for (const [index, one] of series.entries()) {
    one.points = (raw[index] ?? []).map((point, i) => toPoint(point, i, one));
    for (const point of one.points) {
      const own = readOwnColor(point.options.color);
      // A point's own colour comes first. Otherwise points take colours in turn if the series is
      // coloured by point, and the colour of the series if not.
      point.color = own ?? (isByPoint(one) ? getColor(point.index) : one.color);
      // Slices of a pie are hidden one by one, under a key of series and point such as `0.2`.
      // Whole series use the series' index alone.
      point.isHidden = one.type === 'pie' && state.shown.get(`${index}.${point.index}`) === false;
    }
  }
  addShares(options, series);
  // A single bar series lays the whole chart on its side.
  const model = { options, series, xAxis, yAxis, isLying: types.includes('bar') };
  const across = Math.min(surroundings.width / WIDE_TICK, MOST_TICKS);
  const upright = Math.min(surroundings.height / HIGH_TICK, MOST_TICKS);
  // In a lying chart the x axis runs upright, so the limits swap. At 600 × 400 px there is room
  // for about 6.7 ticks across and 7.1 upright, which `scaleAxes` rounds down.
  const mostTicks = model.isLying ? { x: upright, y: across } : { x: across, y: upright };
  scaleAxes(model, { state, mostTicks });
  return model;
}

/** The colours that the chart's options set. An unchanged copy of the default colours doesn't count. */
function readColors({ colors }: ChartOptions, readOwnColor: typeof readColor) {
  const own = toList(colors);
  if (own.join() === chartColors.join()) return undefined;
  // Invalid colours are left out. If none remains, the caller's colours apply, as if the options
  // had set none.
  const valid = own.map(readOwnColor).filter((color) => color !== undefined);
  return valid.length > 0 ? valid : undefined;
}

/**
 * Makes the axes of one direction, and at least one even if the options have none, so that series
 * find an axis to refer to. The fields are written onto the object from `getAxis`, which keeps its
 * identity between readings. Every field therefore has to be set anew here, or it would keep its
 * value from the last reading.
 */
function toAxes(
  given: ChartOptions['xAxis'],
  isX: boolean,
  { getAxis }: Surroundings,
): AxisModel[] {
  const list = toList(given).filter(isRecord) as AxisOptions[];
  return (list.length > 0 ? list : [{}]).map((options, index) =>
    Object.assign(getAxis(getAxisKey({ isX, index })), {
      index,
      isX,
      options,
      type: 'value' as const,
      categories: undefined,
      timeUnit: undefined,
      min: 0,
      max: 0,
      tickInterval: 1,
      ticks: [],
      hasSeries: false,
    }),
  );
}

/** Decides whether the points' axis has categories, numbers or times, and sets its categories. */
function placePoints(series: SeriesModel[], raw: RawPoint[][], axis?: AxisModel) {
  if (!axis) return;
  // Series without axes, such as pies, have no say in the kind of the axis.
  const drawn = series.filter(hasAxes);
  const points = drawn.flatMap(({ index }) => raw[index] ?? []);
  for (const one of drawn) {
    if (one.type === 'heatmap' && one.yAxis) {
      one.yAxis.type = 'category';
      // A heat map's `y` is the index of a row, not a height, so without given categories the rows
      // are numbered up to the highest index.
      const rows = points.map(({ y }) => y ?? 0);
      one.yAxis.categories = readCategories(one.yAxis.options) ?? countUp(rows);
    }
  }
  const categories = readCategories(axis.options);
  const hasNumbers = points.some(({ x }) => x !== undefined);
  // Given categories win over numbers, whose `x` then serves as an index into them. The columns of
  // a heat map are categories in any case.
  if (!categories && hasNumbers && !drawn.some(({ type }) => type === 'heatmap')) {
    axis.type = axis.options.type === 'datetime' ? 'time' : 'value';
    return;
  }
  axis.type = 'category';
  if (categories) {
    axis.categories = categories;
  } else if (points.some(({ name }) => name !== undefined)) {
    // Changes the raw points: each `x` becomes the index of the point's name.
    axis.categories = gatherNames(drawn.map(({ index }) => raw[index] ?? []));
  } else {
    axis.categories = countUp(raw.flatMap((list) => list.map(({ x }, i) => x ?? i)));
  }
}

function readCategories({ categories }: AxisOptions) {
  const list = toList(categories);
  return list.length > 0 ? list.map((category) => String(category ?? '')) : undefined;
}

/** Numbers from 0 replace the missing names of categories. */
const countUp = (positions: number[]) => {
  // Starting at -1 gives an empty list for no positions; a highest position of 2 gives `0`, `1`
  // and `2`.
  const last = positions.reduce((most, position) => Math.max(most, position), -1);
  // Positions come from the data, so a single huge one must not create a list of that length.
  const length = Math.min(last + 1, 10_000);
  return Array.from({ length }, (_, i) => String(i));
};

/** The points' names as categories, which series share. Sets each point's `x` to its category. */
function gatherNames(lists: RawPoint[][]) {
  const names: string[] = [];
  const places = new Map<string, number[]>();
  for (const list of lists) {
    // Counts names within one series, so that a repeated name gets a category of its own. If one
    // series has `a`, `a`, they take places 0 and 1, and the first `a` of the next series meets
    // the first again.
    const counts = new Map<string, number>();
    for (const point of list) {
      const name = point.name ?? '';
      const count = counts.get(name) ?? 0;
      counts.set(name, count + 1);
      const known = places.get(name) ?? [];
      places.set(name, known);
      if (known[count] === undefined) known[count] = names.push(name) - 1;
      point.x = known[count];
    }
  }
  return names;
}

/**
 * Completes a raw point, whose place in the list serves as `x` if it has none. The key falls back
 * from name to category to position. The colour stays empty here, and `readChart` sets it
 * afterwards.
 */
function toPoint(raw: RawPoint, index: number, series: SeriesModel): PointModel {
  const x = raw.x ?? index;
  const category = series.xAxis?.categories?.[x];
  return { ...raw, index, series, x, category, key: raw.name ?? category ?? String(x), color: '' };
}
