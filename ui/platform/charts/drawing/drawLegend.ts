import type { LegendComponentOption } from 'echarts';
import type { Chart } from '../Chart';
import type { ChartModel, PointModel, SeriesModel } from '../model/ChartModel';
import { toPlainLabel } from '../model/markup';
import { getSliceName } from './drawPie';
import { toSymbol } from './drawPlot';
import { LABEL_SIZE, measureText, shorten } from './measureText';
import type { Scene } from './Scene';

const WIDEST_NAME = 200;

interface LegendEntry {
  /** By which the drawing knows the series or slice. */
  id: string;
  series: SeriesModel;
  point?: PointModel;
  isOn: boolean;
}

/** Series by name, slices one by one. Unnamed ones would tell nothing. */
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

export function drawLegend({ chart, model, layout, look }: Scene): LegendComponentOption {
  const entries = listLegendEntries(model);
  const font = `${LABEL_SIZE}px ${look.font}`;
  const names = new Map(
    entries.map((entry) => [
      entry.id,
      shorten(writeEntry(chart, model, entry), WIDEST_NAME, (text) => measureText(text, font)),
    ]),
  );
  const selected = [
    ...model.series.map(({ index, visible }) => [String(index), visible] as const),
    ...entries.map(({ id, isOn }) => [id, isOn] as const),
  ];
  return {
    show: entries.length > 0,
    type: 'scroll',
    left: 0,
    top: layout.legendTop,
    width: layout.width - 8,
    padding: [4, 4],
    itemGap: 16,
    itemWidth: 12,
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
