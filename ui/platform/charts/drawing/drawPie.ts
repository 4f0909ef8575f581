import type { PieSeriesOption } from 'echarts';
import type { SeriesModel } from '../model/ChartModel';
import { readColor } from '../model/colors';
import { getKindOptions } from '../model/kindOptions';
import { readLabels } from '../model/readLabels';
import { readNumber } from '../model/values';
import { RichTexts, toLabelStyle, writeLabel } from './dataLabels';
import { measureText } from './measureText';
import type { Scene } from './Scene';

const DISTANCE = 16;
/** Pies with more slices have no lines between them, since these would cover the slices. */
const MANY_SLICES = 60;
/** The lengths of both parts of the line from a slice to its label, in px, if long words need room. */
const SHORT_LINES = [8, 0] as const;
/** The space between a slice's label and the line that leads to the label, in px. */
const GAP = 5;
/** The slices of a pie need unique names, by which the legend identifies them. */
export const getSliceName = (series: SeriesModel, index: number) => `${series.index}.${index}`;

export function drawPie(
  { chart, model, layout, look }: Scene,
  series: SeriesModel,
): PieSeriesOption {
  const { plot } = layout;
  const kind = getKindOptions(model, series);
  const labels = readLabels(model.options, series);
  const texts = new RichTexts(
    series.points.map((point) => writeLabel(chart, model, point, labels)),
  );
  const list = texts.list();
  const distance = readNumber(labels[0]?.distance) ?? DISTANCE;
  // Several pies are rings around one another, of which the outer one has room for labels.
  const pies = model.series.filter(({ type }) => type === 'pie');
  const ring = pies.indexOf(series) + 1;
  const hasLabels = labels.length > 0 && ring === pies.length;
  const isOutside = hasLabels && ring === 1 && distance >= 0 && !labels[0]?.inside;
  const { ownColor, ...style } = toLabelStyle(labels, look);

  const most = Math.min(plot.width, plot.height);
  const font = `${style.fontWeight} ${style.fontSize}px ${look.font}`;
  const getWidest = (separator: RegExp) =>
    texts.plain
      .flatMap((text) => text.split(separator))
      .reduce((width, part) => Math.max(width, measureText(part, font)), 0);
  const lineHeight = style.fontSize + 4;
  const lineCount = Math.max(1, ...texts.plain.map((text) => text.split('\n').length));
  const above = distance + 8 + (lineCount - 1) * lineHeight;
  const side = Math.min(getWidest(/\n/), plot.width * 0.3) + distance + 8;
  const wanted = isOutside ? Math.min(plot.height - 2 * above, plot.width - 2 * side) : most - 16;
  const diameter = Math.min(Math.max(wanted, readNumber(kind.minSize) ?? 0), most - 8);
  const beside = (plot.width - diameter) / 2;
  // Words aren't split at a no-break space, so that a number and its currency stay together.
  const word = getWidest(/[ \n]+/);
  const isTight = word > beside - 1.2 * distance - GAP;
  const [length, length2] = isTight ? SHORT_LINES : [0.6 * distance, 0.6 * distance];
  const room = Math.max(beside - length - length2 - GAP, 24);
  const isInLegend =
    model.options.legend?.enabled !== false && series.options.showInLegend !== false;
  // Labels whose words don't fit are left out if the legend has the names.
  const isReadable = !isOutside || !isInLegend || word <= room;
  const fitWidth = (text: string) =>
    word <= room ? Math.max(room, reckonWidest(text, font, style.fontSize)) : room;
  const radius = Math.max((isReadable ? diameter : most - 16) / 2, 8);
  return {
    type: 'pie',
    id: String(series.index),
    name: String(series.index),
    // The labels of a pie's slices stay within the plot.
    ...plot,
    center: ['50%', '50%'],
    radius: [ring - 1, ring].map((end) => (radius * end) / pies.length),
    selectedMode: kind.allowPointSelect ? 'single' : false,
    selectedOffset: 8,
    data: series.points.map((point, index) => ({
      name: getSliceName(series, point.index),
      value: Math.max(point.y ?? 0, 0),
      itemStyle: { color: point.color },
      label: isOutside ? { width: fitWidth(texts.plain[index] ?? '') } : undefined,
    })),
    itemStyle: {
      borderColor: readColor(series.options.borderColor) ?? look.surface,
      borderWidth:
        series.points.length > MANY_SLICES ? 0 : (readNumber(series.options.borderWidth) ?? 2),
    },
    stillShowZeroSum: false,
    label: {
      show: hasLabels && isReadable,
      ...style,
      color: readColor(ownColor) ?? (isOutside ? look.ink : undefined),
      position: isOutside ? 'outside' : 'inside',
      formatter: ({ dataIndex }) => list[dataIndex] ?? '',
      rich: texts.rich,
      lineHeight,
      overflow: word <= room ? 'break' : 'truncate',
      distanceToLabelLine: GAP,
      bleedMargin: 0,
    },
    labelLine: {
      show: isOutside && isReadable,
      length,
      length2,
      lineStyle: { color: look.second, opacity: 0.5 },
    },
    emphasis: { scaleSize: 4, focus: 'none' },
  };
}

/**
 * The width of the widest word, as the charting library estimates it to break lines: it takes letters beyond
 * ASCII, such as "ł" and the spaces in an amount, to be as wide as high, and on slow devices all other
 * letters to be as wide as an "a".
 */
function reckonWidest(text: string, font: string, fontSize: number) {
  const least = measureText('a', font);
  const reckon = (letter: string) =>
    letter > '~' ? fontSize : Math.max(measureText(letter, font), least);
  const words = text.split(/[ \n]+/).map((word) => [...word]);
  return Math.max(
    ...words.map((letters) => letters.reduce((width, letter) => width + reckon(letter), 1)),
  );
}
