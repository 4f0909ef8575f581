/*
 * Builds the texts and shapes that are drawn around, behind and in front of the series, from
 * titles to the note in an empty chart. Each part is made by a function that takes the scene and
 * returns a list, which is empty if the part isn't wanted, so the lists can simply be joined.
 * Positions are in px and come from the finished layout, with axis values converted by `toPixel`.
 * Plot lines take two steps: they are placed first, and the scene then carries the placed lines
 * into the drawing.
 */
import { localize } from '@tovu/i18n';
import '../texts';
import type { Chart } from '../Chart';
import type { PlotLineOptions } from '../ChartOptions';
import {
  type AxisModel,
  type ChartModel,
  hasPoints,
  isColumn,
  type SeriesModel,
} from '../model/ChartModel';
import { readColor } from '../model/colors';
import { formatTemplate, writeNumber } from '../model/formatTemplate';
import { toPlainLabel } from '../model/markup';
import { getStacking, getStackKey, sumStacks } from '../model/stacks';
import { isRecord, readNumber, toList } from '../model/values';
import { getColorScale } from './cellColors';
import { type Box, getAxisTitle, toPixel } from './layout';
import { LABEL_SIZE, LINE_HEIGHT, measureText, shorten } from './measureText';
import type { Scene } from './Scene';

/**
 * Layers of the graphics: texts and lines lie in front of the series, bands and the plot's border
 * behind them.
 */
const ABOVE = 20;
const BELOW = -10;
/**
 * The first match wins, so the order matters: "ShortDashDot" ends in "dot" and gets [2, 3] before
 * the rule for "short" is tried. "ShortDash" gets [5, 3], and other names such as "Dash" fall to
 * the last rule.
 */
const DASHES: [RegExp, number[]][] = [
  [/^solid$/i, []],
  [/dot$/i, [2, 3]],
  [/^short/i, [5, 3]],
  [/./, [8, 4]],
];
/**
 * Size of the colour legend's strip in px.
 */
const STRIP = { width: 160, height: 8 };

interface TextOptions {
  x: number;
  y: number;
  text: string;
  fill: string;
  font: string;
  align?: 'left' | 'center' | 'right';
  verticalAlign?: 'top' | 'middle' | 'bottom';
  rotation?: number;
  stroke?: string;
  lineWidth?: number;
}

/**
 * Silent, so that the text doesn't catch the pointer in front of the series.
 */
const drawText = ({ x, y, rotation, ...style }: TextOptions) => ({
  type: 'text' as const,
  x,
  y,
  rotation,
  silent: true,
  z: ABOVE,
  style: { lineHeight: LINE_HEIGHT, ...style },
});

/** The chart's titles, totals, and the lines and bands that mark values. */
export const drawGraphics = (scene: Scene) => [
  ...drawBorder(scene),
  ...drawTitles(scene),
  ...drawAxisTitles(scene),
  ...drawBands(scene),
  ...drawTotals(scene),
  ...drawPlotLines(scene),
  ...drawColorStrip(scene),
  ...drawEmptyNote(scene),
];

function drawBorder({ model, layout: { plot }, look }: Scene) {
  const lineWidth = readNumber(model.options.chart?.plotBorderWidth);
  // A width of 0 means no border, just like a missing one.
  if (!lineWidth) return [];
  return [drawRect(plot, { fill: 'none', stroke: look.line, lineWidth })];
}

/**
 * Boxes have left and top, while the library's shapes need x and y.
 */
const drawRect = (
  { left, top, ...size }: Box,
  style: { fill: string; stroke?: string; lineWidth?: number },
) => ({
  type: 'rect' as const,
  silent: true,
  z: BELOW,
  shape: { x: left, y: top, ...size },
  style,
});

function drawTitles({ layout, look }: Scene) {
  const { title, caption, width, captionTop } = layout;
  const font = `650 15px ${look.font}`;
  const small = `${LABEL_SIZE}px ${look.font}`;
  // Each text is measured in the font it is drawn with, since title and caption differ in size and
  // weight.
  const cut = (text: string, own: string) =>
    shorten(text, width - 16, (part) => measureText(part, own));
  return [
    ...(title ? [drawText({ x: 4, y: 6, text: cut(title, font), fill: look.ink, font })] : []),
    ...(caption
      ? [
          drawText({
            x: 4,
            y: captionTop,
            text: cut(caption, small),
            fill: look.second,
            font: small,
          }),
        ]
      : []),
  ];
}

/** Titles stand above vertical axes and below horizontal ones, and are turned only if axes share a side. */
function drawAxisTitles({ model, layout, look }: Scene) {
  const { plot, axes, width } = layout;
  const font = `500 ${LABEL_SIZE}px ${look.font}`;
  const measure = (text: string) => measureText(text, font);
  // Axes without a title are dropped first, so that the count further down compares titled axes
  // only.
  const titled = [...axes].filter(([axis]) => getAxisTitle(axis));
  return titled.map(([axis, place]) => {
    // The x axis is vertical if the chart is lying, and the y axis if it isn't.
    const isStanding = axis.isX === model.isLying;
    const text = getAxisTitle(axis);
    // This axis has its title in the legend's row, at the chart's right edge, and not beside its
    // labels.
    if (axis === layout.axisBesideLegend) {
      return drawText({
        x: width - 4,
        y: layout.legendTop + 2,
        text,
        fill: look.second,
        font,
        align: 'right',
      });
    }
    if (!isStanding) {
      const edge = place.isOpposite ? plot.top : plot.top + plot.height;
      // The distance leads past the axis's offset and labels. Above the plot it includes the
      // height of the title as well, because y is the top of the text.
      const distance = place.offset + place.reach + (place.isOpposite ? LINE_HEIGHT + 4 : 4);
      return drawText({
        x: plot.left + plot.width / 2,
        y: place.isOpposite ? edge - distance : edge + distance,
        text: shorten(text, plot.width, measure),
        fill: look.second,
        font,
        align: 'center',
      });
    }
    const { isOpposite, isTurned, offset, reach } = place;
    if (isTurned) {
      // A turned title is placed by its middle, so half a line is taken off to keep it within the
      // axis's reach.
      const distance = offset + reach - LINE_HEIGHT / 2;
      return drawText({
        x: isOpposite ? plot.left + plot.width + distance : plot.left - distance,
        y: plot.top + plot.height / 2,
        text: shorten(text, plot.height, measure),
        fill: look.second,
        font,
        align: 'center',
        verticalAlign: 'middle',
        rotation: isOpposite ? -Math.PI / 2 : Math.PI / 2,
      });
    }
    // Two titled axes of the same direction share the chart's width: at 600 px, a single title may
    // take 584 px, and each of several 284 px.
    const isAlone = titled.filter(([other]) => other.isX === axis.isX).length < 2;
    return drawText({
      x: isOpposite ? plot.left + plot.width + offset + reach : plot.left - offset - reach,
      y: plot.top - LINE_HEIGHT - 12,
      text: shorten(text, width / (isAlone ? 1 : 2) - 16, measure),
      fill: look.second,
      font,
      align: isOpposite ? 'right' : 'left',
    });
  });
}

/** The line across the plot at a value of the axis. */
function getLine(
  { model, layout }: Pick<Scene, 'model' | 'layout'>,
  axis: AxisModel,
  value: number,
) {
  const { plot } = layout;
  // The value sets one coordinate, and the plot's edges set the other. A vertical axis gives a
  // horizontal line.
  const at = toPixel(axis, value, layout, model.isLying);
  return axis.isX === model.isLying
    ? { x1: plot.left, y1: at, x2: plot.left + plot.width, y2: at }
    : { x1: at, y1: plot.top, x2: at, y2: plot.top + plot.height };
}

function drawBands(scene: Scene) {
  const { model, look } = scene;
  return [...scene.layout.axes.keys()].flatMap((axis) =>
    toList(axis.options.plotBands)
      .filter(isRecord)
      .map(({ from, to, color }) => {
        // Both ends are moved into the visible range, so a band from 5 to 20 on an axis from 0 to
        // 10 is drawn from 5 to 10. A missing end counts as 0 before that.
        const [start, end] = [from, to].map((value) =>
          getLine(scene, axis, Math.min(Math.max(readNumber(value) ?? 0, axis.min), axis.max)),
        );
        // The smaller coordinate and the absolute difference are used because the start of a band
        // can have the larger pixel position, as on a vertical axis whose values grow upwards.
        const box = {
          left: Math.min(start?.x1 ?? 0, end?.x1 ?? 0),
          top: Math.min(start?.y1 ?? 0, end?.y1 ?? 0),
          width:
            axis.isX === model.isLying
              ? scene.layout.plot.width
              : Math.abs((end?.x1 ?? 0) - (start?.x1 ?? 0)),
          height:
            axis.isX === model.isLying
              ? Math.abs((end?.y1 ?? 0) - (start?.y1 ?? 0))
              : scene.layout.plot.height,
        };
        return drawRect(box, { fill: readColor(color) ?? look.hover });
      }),
  );
}

/**
 * A plot line with the axis it belongs to and both of its ends in px.
 */
export interface PlacedLine {
  line: PlotLineOptions;
  axis: AxisModel;
  x1: number;
  y1: number;
  x2: number;
  y2: number;
}

/** The plot lines within the visible range, with their positions. */
export function placePlotLines(
  scene: Pick<Scene, 'model' | 'layout'>,
  added: (axis: AxisModel) => PlotLineOptions[],
) {
  return [...scene.layout.axes.keys()].flatMap((axis): PlacedLine[] =>
    [...toList(axis.options.plotLines), ...added(axis)].filter(isRecord).flatMap((line) => {
      const value = readNumber(line.value);
      // A line outside the range is left out, unlike the end of a band, since moving it to the
      // edge would mark a wrong value. Lines exactly at the minimum or maximum are kept.
      const isInSight = value !== undefined && value >= axis.min && value <= axis.max;
      return isInSight ? [{ line, axis, ...getLine(scene, axis, value) }] : [];
    }),
  );
}

function drawPlotLines({ lines, look, layout: { plot } }: Scene) {
  return lines.flatMap(({ line, x1, y1, x2, y2 }) => {
    // A label that has an element of its own gets no text here, or it would appear twice.
    const text = line.label?.element ? '' : line.label?.text;
    // Both ends of an upright line share the same x.
    const isUpright = x1 === x2;
    // Keeps a plot line's label within the chart's right edge, and below the plot's top edge.
    const isLate = isUpright && x1 > plot.left + plot.width / 2;
    // The label of a horizontal line stands above it unless it would leave the plot: with a line
    // height of 16 and the plot's top at 40, a line at 50 would put it at 32, so it goes below.
    const isBelow = isUpright || y1 - LINE_HEIGHT - 2 < plot.top;
    return [
      {
        type: 'line' as const,
        silent: true,
        z: ABOVE,
        shape: { x1, y1, x2, y2 },
        style: {
          stroke: readColor(line.color) ?? look.second,
          lineWidth: readNumber(line.width) ?? 1,
          lineDash: DASHES.find(([name]) => name.test(line.dashStyle ?? 'solid'))?.[1],
        },
      },
      ...(text
        ? [
            drawText({
              x: x1 + (isLate ? -4 : 4) + (readNumber(line.label?.x) ?? 0),
              align: isLate ? 'right' : 'left',
              y: y1 + (isBelow ? 4 : -LINE_HEIGHT - 2) + (readNumber(line.label?.y) ?? 0),
              text: String(text),
              fill: look.ink,
              font: `500 ${LABEL_SIZE}px ${look.font}`,
              // An outline keeps a plot line's label legible in front of columns.
              stroke: look.surface,
              lineWidth: 3,
            }),
          ]
        : []),
    ];
  });
}

/** The total of each stack, for axes that have `stackLabels` enabled. */
function drawTotals(scene: Scene) {
  const { chart, model, layout, look } = scene;
  const font = `600 ${LABEL_SIZE}px ${look.font}`;
  // Lists the stacks of all value axes, since they stand side by side.
  const keys = listStackKeys(model, model.series.filter(isColumn));
  // One check serves all axes, so that totals of different axes don't cover each other either.
  // Where two collide, the one placed first stays.
  const hasRoom = createRoomCheck();
  return model.yAxis.flatMap((axis) => {
    const { stackLabels } = axis.options;
    if (!stackLabels?.enabled) return [];
    const columns = model.series.filter((one) => one.yAxis === axis && isColumn(one));
    return [...sumStacks(model.options, columns)].flatMap(([key, places]) =>
      [...places.values()]
        .filter(({ x }) => x >= (columns[0]?.xAxis?.min ?? 0) && x <= (columns[0]?.xAxis?.max ?? 0))
        .flatMap(({ x, above, below }) => {
          const isShare = columns.some((one) => getStacking(model.options, one) === 'percent');
          // Stacks by percent end at 100. Others are labelled at the end of their positive part,
          // or of the negative part if there is no positive one.
          const top = isShare ? 100 : above || below;
          const band = toPixel(columns[0]?.xAxis ?? axis, x, layout, model.isLying);
          const shift = getStackShift(scene, keys.indexOf(key), keys.length);
          // A stack that goes beyond the axis has its total at the axis's maximum, where it is
          // still visible.
          const end = toPixel(axis, Math.min(top, axis.max), layout, model.isLying);
          // Position and number differ for mixed stacks: with 8 above and -3 below, the total
          // reads 5 but stands at 8.
          const text = writeTotal(chart, model, axis, above + below);
          const width = measureText(text, font);
          // The outline keeps the total legible in front of a higher stack.
          const style = { text, font, fill: look.ink, stroke: look.surface, lineWidth: 3 };
          // The total stays within the plot, since the labels of the axes stand beside it.
          const { plot } = layout;
          const middle = Math.max(
            Math.min(band + shift, plot.left + plot.width - width / 2),
            plot.left + width / 2,
          );
          // The box has to follow the alignment of the text drawn below: centred on the stack's
          // height in a lying chart, and ending 4 px above the stack otherwise. If one changes,
          // the other must too.
          const place = model.isLying
            ? { left: end + 6, top: band + shift - LABEL_SIZE / 2 }
            : { left: middle - width / 2, top: end - 4 - LABEL_SIZE };
          // The check also reserves the space, so it must run just once for each total.
          if (!hasRoom({ ...place, width: width + 4, height: LABEL_SIZE })) return [];
          return model.isLying
            ? drawText({ ...style, x: end + 6, y: band + shift, verticalAlign: 'middle' })
            : drawText({
                ...style,
                x: middle,
                y: end - 4,
                align: 'center',
                verticalAlign: 'bottom',
              });
        }),
    );
  });
}

/** Returns a function that checks whether a text overlaps none of the texts placed before it. */
function createRoomCheck() {
  const taken: Box[] = [];
  return (box: Box) => {
    // Boxes that merely touch don't count as overlapping, since the comparisons are strict.
    const isFree = !taken.some(
      ({ left, top, width, height }) =>
        box.left < left + width &&
        left < box.left + box.width &&
        box.top < top + height &&
        top < box.top + box.height,
    );
    if (isFree) taken.push(box);
    return isFree;
  };
}

/**
 * The order of this list decides which place a stack has within its category. Series that share a
 * stack count once, and hidden or unstacked ones not at all.
 */
const listStackKeys = ({ options }: ChartModel, columns: SeriesModel[]) => [
  ...new Set(columns.filter((one) => one.visible && getStacking(options, one)).map(getStackKey)),
];

/** How far a stack stands from the middle of its category, in px. */
function getStackShift({ model, layout }: Scene, rank: number, count: number) {
  const [axis] = model.xAxis;
  if (!axis) return 0;
  const length = model.isLying ? layout.plot.height : layout.plot.width;
  // Both ends of the axis are whole categories, so a range from 0 to 4 has 5 bands.
  const band = length / (axis.max - axis.min + 1);
  const step = Math.min((band * 0.68) / count, 56) * 1.04;
  // Stacks are spread evenly around the middle. With 2 stacks in a band of 100 px, the step is 34
  // * 1.04 = 35.36, which gives shifts of -17.68 and 17.68. A single stack gets 0.
  return (rank - (count - 1) / 2) * step;
}

function writeTotal(chart: Chart, { options }: ChartModel, axis: AxisModel, total: number) {
  const { formatter, format } = axis.options.stackLabels ?? {};
  // The formatter comes before the format, and null or undefined from it gives an empty text.
  if (typeof formatter === 'function') {
    return toPlainLabel(String(formatter({ chart, axis, total }) ?? ''));
  }
  return format
    ? toPlainLabel(formatTemplate(format, { total }, options.lang))
    : writeNumber(total, options.lang);
}

function drawEmptyNote({ model, layout: { plot }, look }: Scene) {
  if (hasPoints(model)) return [];
  const place = { x: plot.left + plot.width / 2, y: plot.top + plot.height / 2 };
  const font = `14px ${look.font}`;
  const text = localize('charts.noData');
  return [
    drawText({ ...place, text, fill: look.second, font, align: 'center', verticalAlign: 'middle' }),
  ];
}

/** The legend of colours that stand for values. */
function drawColorStrip({ chart, model, layout, look }: Scene) {
  const scale = getColorScale(model, look);
  const { colorAxis, lang, legend } = model.options;
  // Cells can have a scale without `colorAxis`, but the strip appears only if that option is set
  // and the legend isn't turned off.
  if (!scale || !colorAxis || legend?.enabled === false) return [];
  const font = `${LABEL_SIZE}px ${look.font}`;
  const y = layout.legendTop + 4;
  const write = (value: number) => {
    const text = writeNumber(value, lang);
    const { formatter, format } = colorAxis.labels ?? {};
    const axis = model.yAxis[0];
    // The formatter needs an axis to be called with. In a chart without a y axis, the format or
    // the plain number is used instead.
    if (typeof formatter === 'function' && axis) {
      return toPlainLabel(String(formatter({ chart, axis, value, text }) ?? ''));
    }
    return format ? toPlainLabel(formatTemplate(format, { value }, lang)) : text;
  };
  const [least, most] = [write(scale.min), write(scale.max)];
  // The strip starts behind the lower number, however wide that is: with the plot at 50 and a
  // number of 20 px it starts at 78, and the upper number at 78 + 160 + 8 = 246.
  const left = layout.plot.left + measureText(least, font) + 8;
  const colorStops = [
    { offset: 0, color: scale.from },
    { offset: 1, color: scale.to },
  ];
  return [
    drawText({ x: layout.plot.left, y, text: least, fill: look.second, font }),
    {
      type: 'rect' as const,
      silent: true,
      z: ABOVE,
      shape: { x: left, y: y + 4, ...STRIP, r: 4 },
      style: { fill: { type: 'linear' as const, x: 0, y: 0, x2: 1, y2: 0, colorStops } },
    },
    drawText({ x: left + STRIP.width + 8, y, text: most, fill: look.second, font }),
  ];
}
