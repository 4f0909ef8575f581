import type { LegendComponentOption } from 'echarts';
import type { Chart } from '../Chart';
import type { ChartModel, PointModel, SeriesModel } from '../model/ChartModel';
import { toPlainLabel } from '../model/markup';
import { getSliceName } from './drawPie';
import { toSymbol } from './drawPlot';
import { LABEL_SIZE, measureText, shorten } from './measureText';
import type { Scene } from './Scene';

const WIDEST_NAME = 200;
const SYMBOL_WIDTH = 10;
const SYMBOL_GAP = 5;
const ENTRY_GAP = 12;
/** The height of each further line of entries in the legend, in px. */
const NEXT_LINE = LABEL_SIZE + ENTRY_GAP;
/** An exported chart gets higher for up to this many legend lines, so that it still fits on a page. */
const MOST_LINES = 16;

interface LegendEntry {
  /** Identifies the series, or the slice of a pie, within the drawing. */
  id: string;
  series: SeriesModel;
  point?: PointModel;
  isOn: boolean;
}

/** An entry for each named series, and for each slice of a pie. */
export function listLegendEntries({ options, series }: ChartModel): LegendEntry[] {
  if (options.legend?.enabled === false) return [];
  return series
    .filter((one) => one.options.showInLegend !== false)
    .flatMap((one): LegendEntry[] => {
      if (one.type === 'pie') {
        return one.points.map((point) => ({
          id: getSliceName(one, point.index),
          series: one,
          point,
          isOn: !point.isHidden,
        }));
      }
      const hasEntry = one.name !== '' && !['heatmap', 'treemap', 'wordcloud'].includes(one.type);
      return hasEntry ? [{ id: String(one.index), series: one, isOn: one.visible }] : [];
    });
}

export function writeEntry(chart: Chart, { options }: ChartModel, { series, point }: LegendEntry) {
  const formatter = options.legend?.labelFormatter;
  if (typeof formatter !== 'function') return point ? point.key : series.name;
  return toPlainLabel(String(formatter({ chart, series, point }) ?? ''));
}

type Source = Pick<Scene, 'chart' | 'model' | 'look'>;

const createMeasure =
  ({ look }: Source) =>
  (text: string) =>
    measureText(text, `${LABEL_SIZE}px ${look.font}`);

/** The names of the legend's entries, by id. */
function listNames(source: Source) {
  const { chart, model } = source;
  const measure = createMeasure(source);
  return new Map(
    listLegendEntries(model).map((entry) => [
      entry.id,
      shorten(writeEntry(chart, model, entry), WIDEST_NAME, measure),
    ]),
  );
}

const getLegendWidth = (width: number) => width - 8;

const measureEntries = (source: Source) =>
  [...listNames(source).values()].map(
    (name) => SYMBOL_WIDTH + SYMBOL_GAP + Math.ceil(createMeasure(source)(name)),
  );

/** The width of the legend with all entries in a single line, in px. */
export const getLegendLength = (source: Source) =>
  measureEntries(source).reduce((sum, size) => sum + size + ENTRY_GAP, 0);

/** The extra height of an exported chart, whose legend shows all entries at once instead of pages. */
export function getAddedHeight(source: Source, width: number) {
  const room = getLegendWidth(width);
  let [lines, taken] = [1, 0];
  for (const size of measureEntries(source)) {
    if (taken > 0 && taken + size > room) [lines, taken] = [lines + 1, 0];
    taken += size + ENTRY_GAP;
  }
  return (Math.min(lines, MOST_LINES) - 1) * NEXT_LINE;
}

export function drawLegend(scene: Scene): LegendComponentOption {
  const { model, layout, look, isPicture } = scene;
  const entries = listLegendEntries(model);
  const names = listNames(scene);
  const selected = [
    ...model.series.map(({ index, visible }) => [String(index), visible] as const),
    ...entries.map(({ id, isOn }) => [id, isOn] as const),
  ];
  return {
    show: entries.length > 0,
    type: isPicture ? 'plain' : 'scroll',
    left: 0,
    top: layout.legendTop,
    width: layout.legendWidth,
    padding: [4, 4],
    itemGap: ENTRY_GAP,
    itemWidth: SYMBOL_WIDTH,
    itemHeight: 10,
    data: entries.map(({ id, series }) => ({
      name: id,
      icon: ['line', 'spline', 'scatter'].includes(series.type)
        ? toSymbol(series.symbol).symbol
        : 'roundRect',
    })),
    selected: Object.fromEntries(selected),
    formatter: (id: string) => names.get(id) ?? '',
    lineStyle: { width: 0 },
    itemStyle: { borderWidth: 0 },
    inactiveColor: look.disabled,
    inactiveBorderWidth: 0,
    textStyle: { color: look.ink, fontFamily: look.font, fontSize: LABEL_SIZE },
    pageIconColor: look.second,
    pageIconInactiveColor: look.line,
    pageIconSize: 10,
    pageTextStyle: { color: look.second, fontFamily: look.font, fontSize: LABEL_SIZE },
    animationDurationUpdate: 200,
  };
}
