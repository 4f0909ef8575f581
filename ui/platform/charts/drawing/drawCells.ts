/*
 * Draws heat maps, treemaps and word clouds as custom series, whose shapes get their pixel
 * positions here. Each kind first works out one place per point, in the order of the points, and
 * the render callback then looks up point and place by the same index. Heat maps and treemaps
 * share the code for tiles and their labels, and differ in how places are found and texts are
 * fitted. A point without a place is not drawn, but has to keep its position in the list.
 */
import type { CustomSeriesOption } from 'echarts';
import { getAmount, type PointModel, type SeriesModel } from '../model/ChartModel';
import { getBrightness, readColor } from '../model/colors';
import { placeTiles, type Tile } from '../model/placeTiles';
import { placeWords } from '../model/placeWords';
import { readLabels } from '../model/readLabels';
import { readNumber } from '../model/values';
import { getCellColor, getColorScale } from './cellColors';
import { RichTexts, toLabelStyle, writeLabel } from './dataLabels';
import { toPixel } from './layout';
import { measureText, shorten } from './measureText';
import type { Scene } from './Scene';

/**
 * Space between neighbouring tiles in px. Each tile gives up half of it on every side.
 */
const GAP = 2;
/** The smallest font size of numbers in narrow cells, in px. */
const LEAST_SIZE = 9;

/** A series whose shapes are placed here, and not by the charting library. */
const drawShapes = (
  series: SeriesModel,
  draw: (index: number) => ReturnType<NonNullable<CustomSeriesOption['renderItem']>>,
): CustomSeriesOption => ({
  type: 'custom',
  id: String(series.index),
  name: String(series.index),
  coordinateSystem: 'none',
  data: series.points.map(({ index }) => [index]),
  // The data hold nothing but indexes, so the callback has to find the point and its place itself.
  renderItem: ({ dataIndex }) => draw(dataIndex),
});

export const drawHeatMap = (scene: Scene, series: SeriesModel) => {
  const { layout, model } = scene;
  const { xAxis, yAxis } = series;
  const place = ({ x, y }: PointModel): Tile | undefined => {
    if (!xAxis || !yAxis || x < xAxis.min || x > xAxis.max) return undefined;
    // A point without a y value belongs to the first row, 0.
    const row = y ?? 0;
    if (row < yAxis.min || row > yAxis.max) return undefined;
    // Both ends of the range are whole categories, hence the 1: a range from 0 to 4 on a plot 500
    // px wide gives 5 columns of 100 px.
    const width = layout.plot.width / (xAxis.max - xAxis.min + 1);
    const height = layout.plot.height / (yAxis.max - yAxis.min + 1);
    const left = toPixel(xAxis, x, layout, model.isLying) - width / 2;
    return { left, top: toPixel(yAxis, row, layout, model.isLying) - height / 2, width, height };
  };
  // Points outside the range stay in the list as undefined, since removing them would shift the
  // places of all later points.
  return drawTiles(scene, series, series.points.map(place));
};

export function drawTreeMap(scene: Scene, series: SeriesModel) {
  // Missing and negative amounts count as 0, because a tile can't have a negative area.
  const sizes = series.points.map((point) => Math.max(getAmount(point) ?? 0, 0));
  return drawTiles(scene, series, placeTiles(sizes, scene.layout.plot));
}

function drawTiles(scene: Scene, series: SeriesModel, places: (Tile | undefined)[]) {
  const { chart, model, look } = scene;
  const labels = readLabels(model.options, series);
  const texts = new RichTexts(
    series.points.map((point) => writeLabel(chart, model, point, labels)),
  );
  const list = texts.list();
  const { ownColor, ...style } = toLabelStyle(labels, look);
  const getFont = (size: number) => `${style.fontWeight} ${size}px ${look.font}`;
  const scale = getColorScale(model, look);
  const border = readColor(series.options.borderColor);
  const borderWidth = readNumber(series.options.borderWidth) ?? 1;
  const isTreeMap = series.type === 'treemap';
  // Starts at 1, so that a chart with empty labels doesn't divide by zero when numbers are fitted.
  const widest = texts.plain
    .flatMap((text) => text.split('\n'))
    .reduce((width, line) => Math.max(width, measureText(line, getFont(style.fontSize))), 1);
  /** A cut-off number would read as a different one, so all numbers get smaller, or are left out. */
  const fitNumbers = (room: number) =>
    Math.min(Math.max(Math.floor((style.fontSize * room) / widest), LEAST_SIZE), style.fontSize);

  return drawShapes(series, (index) => {
    const [point, place] = [series.points[index], places[index]];
    if (!point || !place) return null;
    const fill = getCellColor(point, scale);
    const isEmpty = getAmount(point) === null;
    // A treemap's label starts 8 px from the tile's corner, so a tile 60 px wide leaves 48 px for
    // text, and a heat map's cell of that width leaves 54.
    const room = place.width - 2 * GAP - (isTreeMap ? 8 : 2);
    const fontSize = isTreeMap ? style.fontSize : fitNumbers(room);
    const measure = (text: string) => measureText(text, getFont(fontSize));
    // Rich text contains style tags, which cutting would break, so it is passed on whole. Plain
    // text keeps the lines that fit the height: 40 px at font size 11 hold floor(38 / 15) = 2
    // lines. In a heat map, lines that are still too wide are then dropped, while a treemap
    // shortens them.
    const lines = texts.rich
      ? (list[index] ?? '')
      : (list[index] ?? '')
          .split('\n')
          .slice(0, Math.floor((place.height - GAP) / (fontSize + 4)))
          .filter((line) => isTreeMap || measure(line) <= room)
          .map((line) => shorten(line, room, measure))
          .join('\n');
    return {
      type: 'rect',
      shape: {
        x: place.left + GAP / 2,
        y: place.top + GAP / 2,
        width: Math.max(place.width - GAP, 1),
        height: Math.max(place.height - GAP, 1),
        r: 3,
      },
      style: {
        fill: isEmpty ? look.hover : fill,
        stroke: border,
        lineWidth: border ? borderWidth : 0,
      },
      emphasis: { style: { stroke: look.ink, lineWidth: 1.5 } },
      textContent:
        labels.length > 0 && room > 12
          ? {
              type: 'text',
              style: {
                text: lines,
                ...style,
                fontSize,
                fill: readColor(ownColor) ?? (getBrightness(fill) > 0.5 ? '#16252b' : '#fff'),
                rich: texts.rich,
              },
            }
          : undefined,
      textConfig: { position: isTreeMap ? 'insideTopLeft' : 'inside', distance: 8 },
    };
  });
}

export function drawWords({ layout: { plot }, look }: Scene, series: SeriesModel) {
  // Has to measure with the weight and font that the words are drawn with below, or they could
  // overlap.
  const write = (text: string, size: number) => measureText(text, `650 ${size}px ${look.font}`);
  const words = series.points.map((point) => ({ text: point.key, weight: getAmount(point) ?? 0 }));
  const places = placeWords(words, plot, write);
  return drawShapes(series, (index) => {
    const [point, place] = [series.points[index], places[index]];
    if (!point || !place) return null;
    return {
      type: 'text',
      x: plot.left + place.x,
      y: plot.top + place.y,
      style: {
        text: point.key,
        fill: point.color,
        font: `650 ${place.size}px ${look.font}`,
        align: 'center',
        verticalAlign: 'middle',
      },
    };
  });
}
