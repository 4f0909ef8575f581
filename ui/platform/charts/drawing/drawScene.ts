/*
 * Builds the single option object that the charting library draws from. The animation and the
 * plot's box are set here, while axes, legend, tooltip, graphics and series come from draw
 * functions that read the same scene, whose layout must be finished by then. Series of unknown
 * kinds are dropped before one function is picked for each that remains.
 */
import type { EChartsCoreOption } from 'echarts/core';
import { hasAxes, isKnownKind, type SeriesModel } from '../model/ChartModel';
import { canPress } from '../model/kindOptions';
import { drawAxes } from './drawAxes';
import { drawHeatMap, drawTreeMap, drawWords } from './drawCells';
import { drawGraphics } from './drawGraphics';
import { drawLegend } from './drawLegend';
import { drawPie } from './drawPie';
import { drawPlotSeries } from './drawPlot';
import { drawTip } from './drawTip';
import type { Scene } from './Scene';

/** Converts everything that is needed to draw a chart to options of the charting library. */
export function drawScene(scene: Scene, isAnimated: boolean): EChartsCoreOption {
  const { model, layout } = scene;
  // The layout has already taken the room for axis labels off this box, so the grid uses it as it
  // is.
  const { left, top, width, height } = layout.plot;
  return {
    animation: isAnimated,
    animationDuration: 350,
    animationDurationUpdate: 250,
    animationEasing: 'cubicOut',
    stateAnimation: { duration: isAnimated ? 120 : 0 },
    grid: { left, top, width, height, outerBoundsMode: 'none' },
    ...(layout.axes.size > 0 && drawAxes(scene)),
    legend: drawLegend(scene),
    tooltip: drawTip(scene),
    graphic: { elements: drawGraphics(scene) },
    series: model.series
      .filter(({ type }) => isKnownKind(type))
      .map((one) => ({
        ...drawSeries(scene, one),
        cursor: canPress(model, one) ? 'pointer' : 'default',
      })),
  };
}

function drawSeries(scene: Scene, series: SeriesModel) {
  if (series.type === 'pie') return drawPie(scene, series);
  if (series.type === 'treemap') return drawTreeMap(scene, series);
  if (series.type === 'wordcloud') return drawWords(scene, series);
  // Only series that have axes and aren't heat maps get past this line.
  if (series.type === 'heatmap' || !hasAxes(series)) return drawHeatMap(scene, series);
  return drawPlotSeries(scene, series);
}
