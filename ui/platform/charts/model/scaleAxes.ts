/*
 * Gives each axis its ends and ticks, written straight onto the axis objects of the model.
 * Categories are scaled by their number. Numeric and time axes first gather the values they have
 * to show, from visible series and plot lines, and then get a scale around them. Value axes that
 * nobody has fixed are aligned with each other at the end, once each has a scale of its own.
 */
import type { AxisModel, ChartModel, ChartState, Extremes, SeriesModel } from './ChartModel';
import { getAxisKey, isColumn } from './ChartModel';
import { readLabels } from './readLabels';
import { alignScales, buildScale, listTimeTicks } from './scales';
import { getStacking, getStackKey, sumStacks } from './stacks';
import { isRecord, readNumber } from './values';

/**
 * The part of the scale's length that is added for bubbles, whose middle may lie right at the
 * lowest or highest value.
 */
const BUBBLE_ROOM = 0.12;

interface Room {
  state: ChartState;
  mostTicks: { x: number; y: number };
}

/** Finds the ends and ticks of all axes. */
export function scaleAxes(model: ChartModel, room: Room) {
  for (const axis of [...model.xAxis, ...model.yAxis]) {
    if (axis.type === 'category') scaleCategories(axis, room.state);
  }
  const [x] = model.xAxis;
  if (x && x.type !== 'category') {
    scaleNumbers(model, x, [...listPlaces(model, x), ...listMarks(x)], room);
  }

  const values = model.yAxis.filter(({ type }) => type !== 'category');
  for (const axis of values) scaleNumbers(model, axis, listHeights(model, axis), room);
  // Axes with set ends or a set interval keep them, so only the others may be changed to match
  // each other.
  const free = values.filter((axis) => axis.hasSeries && !isFixed(axis, room.state));
  if (free.length > 1) {
    for (const [i, scale] of alignScales(free).entries()) Object.assign(free[i] ?? {}, scale);
  }
}

/** The axis's ends: those of the zoom, or else set by callers, or else from the axis's options. */
function getExtremes(axis: AxisModel, { zoom, extremes }: ChartState): Extremes {
  const key = getAxisKey(axis);
  const { min, max } = axis.options;
  const own = { min: readNumber(min), max: readNumber(max) };
  // The first entry found counts as a whole: a zoom that sets only `min` doesn't take `max` from
  // the levels below it.
  return zoom.get(key) ?? extremes.get(key) ?? own;
}

function isFixed(axis: AxisModel, state: ChartState) {
  const { min, max } = getExtremes(axis, state);
  return isSet(min) || isSet(max) || isSet(axis.options.tickInterval);
}

/**
 * Zero counts as set, which a check for truthiness would miss.
 */
const isSet = (value?: number | null) => value !== undefined && value !== null;

function scaleCategories(axis: AxisModel, state: ChartState) {
  const last = Math.max((axis.categories?.length ?? 0) - 1, 0);
  const { min, max } = getExtremes(axis, state);
  // Ends are rounded to whole categories and kept within the list. With five categories, a `min`
  // of 3.4 and a `max` of 9 give 3 and 4, and thus the ticks 3 and 4.
  axis.min = Math.min(Math.max(Math.round(min ?? 0), 0), last);
  axis.max = Math.min(Math.max(Math.round(max ?? last), axis.min), last);
  axis.ticks = Array.from({ length: axis.max - axis.min + 1 }, (_, i) => axis.min + i);
}

function scaleNumbers(model: ChartModel, axis: AxisModel, values: number[], room: Room) {
  const { state, mostTicks } = room;
  const { min, max } = getExtremes(axis, state);
  let [low, high] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  for (const value of values) {
    low = Math.min(low, value);
    high = Math.max(high, value);
  }
  // Without any values the ends are still infinite and crossed, so both become 0.
  if (low > high) [low, high] = [0, 0];
  // However small the chart is, the scale may have two ticks.
  const most = Math.max(Math.floor(axis.isX ? mostTicks.x : mostTicks.y), 2);
  if (axis.type === 'time') {
    axis.min = min ?? low;
    // Keeps the span above zero, even if there is only one point in time.
    axis.max = Math.max(max ?? high, axis.min + 1);
    const { ticks, unit, interval } = listTimeTicks(axis.min, axis.max, most);
    Object.assign(axis, { ticks, timeUnit: unit, tickInterval: interval });
    return;
  }
  const scale = buildScale({
    low,
    high,
    min,
    max,
    tickInterval: readNumber(axis.options.tickInterval),
    hasZero: !axis.isX && values.includes(0),
    isWhole: values.every(Number.isInteger),
    mostTicks: most,
  });
  // Sets the scale's own ends first; the lines below move them only where no caller, zoom or
  // option has set them.
  Object.assign(axis, scale);
  const free = getHeadRoom(model, axis) * (scale.max - scale.min);
  const isBubble = free > 0 && scale.min > 0;
  // Extends the axis only if the free space doesn't fit in already. On a scale from 0 to 100 with
  // a share of 0.06, a highest value of 98 moves the end to 104, while 50 leaves it at 100.
  if (!isSet(max)) axis.max = Math.max(scale.max, high + free);
  // The lower end needs space only for values below zero, or for bubbles on a scale that starts
  // above it. Otherwise a scale that starts at zero stays there.
  if (!isSet(min) && (low < 0 || isBubble)) axis.min = Math.min(scale.min, low - free);
}

/** The positions of all points along a numeric axis. */
const listPlaces = ({ series }: ChartModel, axis: AxisModel) =>
  series.flatMap((one) => (one.xAxis === axis && one.visible ? one.points.map(({ x }) => x) : []));

/** The values that a value axis has to include. Columns, areas and stacks add zero, their base. */
function listHeights({ options, series }: ChartModel, axis: AxisModel) {
  const shown = series.filter((one) => one.yAxis === axis && one.visible);
  const stacked = new Map<string, SeriesModel>();
  const heights: number[] = listMarks(axis);
  for (const one of shown) {
    const stacking = getStacking(options, one);
    // One series stands for its whole stack, which is enough to find the stack's totals and kind
    // below.
    if (stacking) stacked.set(getStackKey(one), one);
    // The zero also tells `scaleNumbers` that the scale has to contain it, through `hasZero`.
    if (isColumn(one) || one.type === 'area' || stacking) heights.push(0);
    if (!stacking) for (const { y } of one.points) if (y !== null) heights.push(y);
  }
  // Only visible series are added up, so hiding one lowers its stack and the axis with it.
  const totals = sumStacks(options, shown);
  for (const [key, one] of stacked) {
    // Shares always add up to 100, so the sums themselves don't matter for the axis.
    if (getStacking(options, one) === 'percent') heights.push(100);
    else for (const { above, below } of totals.get(key)?.values() ?? []) heights.push(above, below);
  }
  return heights;
}

/** The share of the axis that stays free at its ends, for labels and the halves of bubbles. */
function getHeadRoom({ options, series, isLying }: ChartModel, axis: AxisModel) {
  const shown = series.filter((one) => one.visible && (one.yAxis === axis || one.xAxis === axis));
  // Bubbles extend in both directions, so this applies to the x axis too, unlike the space for
  // labels below.
  if (shown.some(({ type }) => type === 'bubble')) return BUBBLE_ROOM;
  const hasLabels = shown.some(
    (one) =>
      !getStacking(options, one) && one.type !== 'heatmap' && readLabels(options, one).length > 0,
  );
  const hasTotals = axis.options.stackLabels?.enabled;
  // Labels need space only along the value axis, and a little more of it when the bars lie.
  return !axis.isX && (hasLabels || hasTotals) ? (isLying ? 0.08 : 0.06) : 0;
}

/** The values of plot lines in the chart's options. The axis always includes them. */
const listMarks = ({ options: { plotLines } }: AxisModel) =>
  Array.isArray(plotLines)
    ? plotLines.filter(isRecord).flatMap(({ value }) => readNumber(value) ?? [])
    : [];
