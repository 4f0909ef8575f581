/*
 * Sets up the chart's tooltip and links the library's events to the model. The library reports
 * what is hovered as ids and indexes, which are turned back into points of the model and handed on
 * to be written as markup. If the chart's options have a positioner function, it picks the
 * tooltip's place from the point's position in the plot.
 */
import type { TooltipComponentOption } from 'echarts';
import { type ChartModel, hasAxes, isColumn, type PointModel } from '../model/ChartModel';
import { readNumber } from '../model/values';
import { toPixel } from './layout';
import type { Scene } from './Scene';
import { writeTip } from './writeTip';

interface Target {
  seriesId?: string;
  dataIndex?: number;
}

/**
 * The id is read as an index into the model's series, so "2" means the third one. A missing id
 * becomes NaN and a missing index -1; both find nothing instead of a wrong point.
 */
export const findPoint = ({ series }: ChartModel, { seriesId, dataIndex }: Target) =>
  series[Number(seriesId)]?.points[dataIndex ?? -1];

/** Whether one tooltip describes all points of a category. Dots and cells have tooltips of their own. */
const isShared = ({ options, series }: ChartModel) =>
  options.tooltip?.shared === true &&
  series.some(hasAxes) &&
  series.every(({ type }) => !['scatter', 'bubble', 'heatmap'].includes(type));

/** The position of a point between axes, in px. Tooltips of other points are placed by the mouse. */
function findPlace(
  { model, layout }: Pick<Scene, 'model' | 'layout'>,
  point: PointModel,
): [number, number] | undefined {
  const { xAxis, yAxis } = point.series;
  if (!xAxis || !yAxis || point.y === null || point.total !== undefined) return undefined;
  const across = toPixel(xAxis, point.x, layout, model.isLying);
  const upright = toPixel(yAxis, point.y, layout, model.isLying);
  // In a lying chart the x axis runs downwards, so its pixel becomes the second coordinate.
  // Category 1 of 0 to 3 has the share 1.5 / 4 = 0.375: with a plot 200 px high at top 20, that is
  // 95.
  return model.isLying ? [upright, across] : [across, upright];
}

export function drawTip({ chart, model, layout, look }: Scene): TooltipComponentOption {
  const { tooltip = {} } = model.options;
  const place = tooltip.positioner;
  return {
    show: tooltip.enabled !== false,
    trigger: isShared(model) ? 'axis' : 'item',
    axisPointer: {
      type: model.series.some(isColumn) ? 'shadow' : 'line',
      lineStyle: { color: look.second, width: 1, type: 'solid', opacity: 0.5 },
      shadowStyle: { color: look.hover, opacity: 1 },
    },
    className: 'c-chart-tip',
    confine: true,
    transitionDuration: 0.1,
    backgroundColor: '',
    borderWidth: 0,
    padding: [8, 12],
    textStyle: { color: '', fontFamily: look.font, fontSize: 12 },
    // Wraps the tooltip's lines, since long names would otherwise run into their numbers.
    extraCssText: `border-radius:${readNumber(tooltip.borderRadius) || 6}px;white-space:normal`,
    formatter: (given) => {
      // The library gives one target or a list, depending on the trigger. Targets without a point
      // drop out.
      const points = [given].flat().flatMap((target) => findPoint(model, target) ?? []);
      return writeTip(chart, model, points);
    },
    position:
      typeof place === 'function'
        ? ([x, y], given, _, __, { contentSize: [width, height] }) => {
            // In a shared tooltip, the first target decides the place.
            const point = findPoint(model, [given].flat()[0] ?? {});
            if (!point) return [x, y];
            const [pointX, pointY] = findPlace({ model, layout }, point) ?? [x, y];
            // The positioner is given distances from the plot's corner: 190 px in a chart whose
            // plot starts at 40 becomes 150.
            const [plotX, plotY] = [pointX - layout.plot.left, pointY - layout.plot.top];
            const chosen = place({
              chart,
              series: point.series,
              point,
              width,
              height,
              plotX,
              plotY,
            });
            return [chosen.x, chosen.y];
          }
        : undefined,
  };
}
