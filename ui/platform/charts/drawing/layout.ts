import { getDateNames } from '../../core/dates/dateNames';
import { getDateLocale } from '../../core/dates/datePatterns';
import type { Chart } from '../Chart';
import type { CaptionOptions } from '../ChartOptions';
import {
  type AxisModel,
  type ChartModel,
  hasAxes,
  hasPoints,
  isColumn,
  isLine,
} from '../model/ChartModel';
import { readColor } from '../model/colors';
import { toPlainLabel } from '../model/markup';
import { readLabels } from '../model/readLabels';
import { getStacking } from '../model/stacks';
import { readNumber, toList } from '../model/values';
import { writeAxisLabel } from './axisLabels';
import { writeLabel } from './dataLabels';
import type { Look } from './look';
import {
  LABEL_SIZE,
  LINE_HEIGHT,
  type Measure,
  measureText,
  shorten,
  wrapText,
} from './measureText';

export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface AxisLayout {
  /** The texts of the axis's labels, by tick. Ticks without an entry have no label. */
  labels: Map<number, string>;
  isTilted: boolean;
  /** The axis's distance from the plot's edge in px, for further axes on the same side. */
  offset: number;
  /** How far the labels reach from the axis, in px. */
  reach: number;
  isOpposite: boolean;
  /** Whether the axis's title is rotated and stands beside the labels, because axes share a side. */
  isTurned: boolean;
}

export interface Layout {
  width: number;
  height: number;
  plot: Box;
  axes: Map<AxisModel, AxisLayout>;
  title: string;
  caption: string;
  /** The legend's distance from the top of the chart, in px. */
  legendTop: number;
  legendWidth: number;
  /** The axis whose title stands in the legend's line, at its end. */
  axisBesideLegend?: AxisModel;
  captionTop: number;
}

const GAP = 8;
const TITLE_HEIGHT = 28;
const LEGEND_HEIGHT = 32;
const AXIS_TITLE = 20;
const WIDEST_CATEGORY = 160;
const TILTED_LENGTH = 96;
const MOST_LINES = 3;
const LABEL_GAP = 20;
const WORD_GAP = 4;
const MOST_NUMBERS = 100;

/** The visible text of a title or caption. Transparent titles are for screen readers only. */
function getVisibleText(options?: CaptionOptions) {
  const isHidden = options?.enabled === false || readNumber(options?.style?.opacity) === 0;
  const isClear = readColor(options?.style?.color)?.endsWith(',0)');
  return isHidden || isClear ? '' : String(options?.text ?? '');
}

export function getAxisTitle({ options: { title } }: AxisModel) {
  return title?.enabled === false ? '' : String(title?.text ?? '');
}

export interface LayoutRequest {
  chart: Chart;
  model: ChartModel;
  look: Look;
  width: number;
  height: number;
  hasLegend: boolean;
  /** The width of the legend with all entries in a single line, in px. */
  legendLength: number;
  /** The part of `height` that further lines of the legend take, in px. */
  legendGrowth?: number;
  /** The height of the line above the plot for the back button of a drill-down, in px. */
  headRoom?: number;
  exportTitle?: string;
}

/** Places everything in a chart except its points, so that no text covers another. */
export function layOut(request: LayoutRequest): Layout {
  const { model, width, height, headRoom = 0, look, exportTitle } = request;
  const legendHeight = request.hasLegend ? LEGEND_HEIGHT + (request.legendGrowth ?? 0) : 0;
  const { chart: frame, title, caption } = model.options;
  const measure: Measure = (text) => measureText(text, `${LABEL_SIZE}px ${look.font}`);
  const [top = GAP, right = 4, bottom = 4, left = 4] = toList(frame?.spacing);

  const titleText = exportTitle ?? getVisibleText(title);
  const captionText = getVisibleText(caption);
  const captionTop = height - bottom - (captionText ? LINE_HEIGHT : 0);
  const legendTop = captionTop - (captionText ? GAP : 0) - legendHeight;
  const layout: Layout = {
    width,
    height,
    plot: { left, top: top + headRoom, width: width - left - right, height: 0 },
    axes: new Map(),
    title: titleText,
    caption: captionText,
    legendTop: legendTop + GAP,
    legendWidth: width - GAP,
    captionTop,
  };
  placeTitleBesideLegend(request, layout, measure);
  const { plot } = layout;
  if (titleText && (exportTitle || !title?.floating)) plot.top += TITLE_HEIGHT;
  const floor = caption?.floating ? height - bottom - legendHeight : legendTop;
  plot.height = floor - plot.top;
  if (model.series.some(hasAxes) || model.series.length === 0) placeAxes(request, layout, measure);

  const [marginTop, marginBottom] = [readNumber(frame?.marginTop), readNumber(frame?.marginBottom)];
  const end = marginBottom === undefined ? plot.top + plot.height : height - marginBottom;
  plot.top = Math.max(marginTop ?? 0, plot.top);
  plot.height = Math.max(Math.min(end, plot.top + plot.height) - plot.top, 20);
  plot.width = Math.max(plot.width, 20);
  return layout;
}

/** Puts the title of a single horizontal axis into the legend's line, to save a line of its own. */
function placeTitleBesideLegend(
  { model, hasLegend, legendLength }: LayoutRequest,
  layout: Layout,
  measure: Measure,
) {
  const [axis, ...others] = model.isLying ? model.yAxis : model.xAxis;
  if (!axis || others.length || !hasLegend || isOpposite(axis)) return;
  const size = measure(getAxisTitle(axis));
  if (!size || legendLength + size > layout.legendWidth) return;
  layout.axisBesideLegend = axis;
  layout.legendWidth -= size;
}

/** Vertical axes come first, since their labels decide how wide the plot is. */
function placeAxes(request: LayoutRequest, layout: Layout, measure: Measure) {
  const { plot, axes, width } = layout;
  const { model, chart } = request;
  const standing = model.isLying ? model.xAxis : model.yAxis;
  const lying = model.isLying ? model.yAxis : model.xAxis;
  const write = (axis: AxisModel, tick: number) => writeAxisLabel(chart, model, axis, tick);
  const isEmpty = !hasPoints(model);
  for (const axis of [...standing, ...lying]) {
    axes.set(axis, {
      labels: new Map(),
      isTilted: false,
      offset: 0,
      reach: 0,
      isOpposite: isOpposite(axis),
      isTurned: standing.filter((one) => isOpposite(one) === isOpposite(axis)).length > 1,
    });
  }

  // Room for the titles above the plot, and for half of the topmost label.
  const above = standing.some((axis) => getAxisTitle(axis) && !axes.get(axis)?.isTurned)
    ? AXIS_TITLE + 4
    : 4;
  plot.top += above;
  plot.height -= above;
  const getTitleHeight = (axis: AxisModel) =>
    getAxisTitle(axis) && axis !== layout.axisBesideLegend ? AXIS_TITLE : 0;
  const below = lying.reduce((sum, axis) => sum + getTitleHeight(axis), 0);
  const room = plot.height - below - LINE_HEIGHT - GAP;
  for (const axis of standing) {
    const place = axes.get(axis);
    if (!place || !hasLabels(axis) || isEmpty) continue;
    const band = room / Math.max(axis.ticks.length, 1);
    const step = Math.max(Math.ceil(LINE_HEIGHT / Math.max(band, 1)), getOwnStep(axis));
    const lines = Math.min(Math.max(Math.floor(band / LINE_HEIGHT), 1), MOST_LINES);
    const widest = Math.min(WIDEST_CATEGORY, width * 0.4);
    for (const [i, tick] of axis.ticks.entries()) {
      if (axis.type === 'category' && i % step > 0) continue;
      const text = write(axis, tick);
      place.labels.set(
        tick,
        axis.type === 'category' ? wrapText(text, widest, lines, measure) : text,
      );
    }
    const widths = [...place.labels.values()].flatMap((text) => text.split('\n').map(measure));
    place.reach = Math.ceil(Math.max(0, ...widths)) + GAP;
  }
  giveWay(standing, axes, width);
  for (const side of [false, true]) {
    let offset = 0;
    for (const axis of standing) {
      const place = axes.get(axis);
      if (place?.isOpposite !== side) continue;
      place.offset = offset;
      if (place.isTurned && getAxisTitle(axis)) place.reach += AXIS_TITLE;
      offset += place.reach + (place.reach ? GAP : 0);
    }
    offset = Math.max(offset - GAP, 0);
    if (!side) plot.left += offset;
    plot.width -= offset;
  }

  plot.width -= measureEnds(request, measure);
  for (const axis of lying) {
    const place = axes.get(axis);
    if (!place) continue;
    if (axis.type !== 'category') {
      // Half of the last label stands beyond the axis.
      const beyond = measure(write(axis, axis.ticks.at(-1) ?? 0)) / 2;
      plot.width = Math.min(plot.width, width - beyond - plot.left);
    }
    if (hasLabels(axis) && !isEmpty) placeLabelsBelow(request, axis, place, plot, measure, write);
    const size = place.reach + getTitleHeight(axis);
    place.offset = lying
      .slice(0, lying.indexOf(axis))
      .filter((other) => axes.get(other)?.isOpposite === place.isOpposite)
      .reduce((sum, other) => sum + (axes.get(other)?.reach ?? 0) + AXIS_TITLE, 0);
    plot.height -= size;
    if (place.isOpposite) plot.top += size;
  }
}

/** The width that numbers beside horizontal bars need, in px, or 0 if there are too many. */
function measureEnds({ chart, model }: LayoutRequest, measure: Measure) {
  if (!model.isLying) return 0;
  const numbered = model.series.filter(
    (one) => one.visible && isColumn(one) && !getStacking(model.options, one),
  );
  const widths = numbered.flatMap((series) => {
    const labels = readLabels(model.options, series);
    const isInside = labels.some(({ inside }) => inside);
    if (!labels.length || isInside || series.points.length > MOST_NUMBERS) return [];
    return series.points.map((point) =>
      measure(toPlainLabel(writeLabel(chart, model, point, labels))),
    );
  });
  return widths.length ? Math.ceil(Math.max(...widths)) : 0;
}

const isOpposite = ({ options }: AxisModel) => options.opposite === true;

/** An axis without series has labels only if both its ends are set. */
const hasLabels = ({ options, hasSeries }: AxisModel) =>
  options.labels?.enabled !== false &&
  (hasSeries || (readNumber(options.min) !== undefined && readNumber(options.max) !== undefined));

/** Where labels would take half of the width, only the first axis on each side keeps them. */
function giveWay(standing: AxisModel[], axes: Layout['axes'], width: number) {
  const places = standing.flatMap((axis) => axes.get(axis) ?? []);
  const taken = standing.map((axis) => {
    const { reach = 0, isTurned = false } = axes.get(axis) ?? {};
    return GAP + reach + (isTurned && getAxisTitle(axis) ? AXIS_TITLE : 0);
  });
  if (taken.reduce((sum, size) => sum + size, 0) < width / 2) return;
  for (const side of [false, true]) {
    for (const place of places.filter((one) => one.isOpposite === side).slice(1)) {
      place.labels.clear();
      place.reach = 0;
    }
  }
}

function placeLabelsBelow(
  { model, width }: LayoutRequest,
  axis: AxisModel,
  place: AxisLayout,
  plot: Box,
  measure: Measure,
  write: (axis: AxisModel, tick: number) => string,
) {
  const band = plot.width / Math.max(axis.ticks.length, 1);
  const isCategory = axis.type === 'category';
  // There can be thousands of labels: only as many are measured as could find room.
  const sparse = Math.max(Math.floor(8 / band), 1);
  const texts = axis.ticks.filter((_, i) => i % sparse === 0).map((tick) => write(axis, tick));
  const getWidest = (parts: string[]) => Math.max(0, ...parts.map(measure));
  const canWrap =
    isCategory && getWidest(texts.flatMap((text) => text.split(/\s+/))) + WORD_GAP <= band;
  const isOrdered = model.series.filter(hasAxes).every(isLine) || isSequence(texts);
  place.isTilted = isCategory && !canWrap && !isOrdered && band >= LINE_HEIGHT;
  const isFull = canWrap || place.isTilted;
  const fitting = isFull ? 1 : Math.ceil((getWidest(texts) + LABEL_GAP) / band);
  const step = Math.max(fitting, getOwnStep(axis));
  for (const [i, tick] of axis.ticks.entries()) {
    if (i % step > 0) continue;
    const text = write(axis, tick);
    const middle = plot.left + band * (i + 0.5);
    // A label that would be cut off at the end of the chart is left out.
    if (i > 0 && isCategory && !isFull && middle + measure(text) / 2 > width) continue;
    // Tilted labels can't begin before the chart's left edge.
    const length = Math.min(TILTED_LENGTH, middle * Math.SQRT2 - GAP);
    if (place.isTilted) place.labels.set(tick, shorten(text, length, measure));
    else
      place.labels.set(tick, canWrap ? wrapText(text, band - WORD_GAP, MOST_LINES, measure) : text);
  }
  const labels = [...place.labels.values()];
  place.reach =
    GAP +
    (place.isTilted
      ? Math.max(0, ...labels.map(measure)) * Math.SQRT1_2 + LINE_HEIGHT / 2
      : Math.max(1, ...labels.map((text) => text.split('\n').length)) * LINE_HEIGHT);
}

/** The number of categories from one label to the next, as the axis's options set it. */
const getOwnStep = ({ type, options }: AxisModel) =>
  type === 'category' ? Math.max(Math.round(readNumber(options.tickInterval) ?? 1), 1) : 1;

/** Whether an axis's labels are numbers, times or months, so neighbours make up for a missing label. */
function isSequence(texts: string[]) {
  // The service sends the names of months in English, too.
  const months = [getDateLocale(), 'en-US'].flatMap((locale) => [
    ...getDateNames('MMM', locale),
    ...getDateNames('MMMM', locale),
  ]);
  return texts.every((text) => /\d/.test(text) || months.includes(text));
}

/** Converts a value of an axis to its position in the drawing, in px. */
export function toPixel(axis: AxisModel, value: number, { plot }: Layout, isLying: boolean) {
  const isAcross = axis.isX !== isLying;
  const isCategory = axis.type === 'category';
  const span = isCategory ? axis.max - axis.min + 1 : axis.max - axis.min;
  const share = (value - axis.min + (isCategory ? 0.5 : 0)) / (span || 1);
  if (isAcross) return plot.left + share * plot.width;
  // Categories of horizontal bars start at the top, everything else starts at the bottom.
  return plot.top + (isCategory && isLying ? share : 1 - share) * plot.height;
}
