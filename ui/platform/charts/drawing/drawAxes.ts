import type { XAXisComponentOption, YAXisComponentOption } from 'echarts';
import type { AxisModel, ChartModel } from '../model/ChartModel';
import type { AxisLayout } from './layout';
import { LABEL_SIZE, LINE_HEIGHT } from './measureText';
import type { Scene } from './Scene';

/** Sets the texts and positions of axis labels. The charting library only draws them. */
export function drawAxes(scene: Scene) {
  const { model } = scene;
  const across = model.isLying ? model.yAxis : model.xAxis;
  const upright = model.isLying ? model.xAxis : model.yAxis;
  return {
    xAxis: across.map((axis) => ({
      ...drawAxis(scene, axis),
      position: axis.options.opposite ? 'top' : 'bottom',
    })) as XAXisComponentOption[],
    yAxis: upright.map((axis) => ({
      ...drawAxis(scene, axis),
      position: axis.options.opposite ? 'right' : 'left',
      // The first category of horizontal bars stands at the top.
      inverse: model.isLying && axis.type === 'category',
    })) as YAXisComponentOption[],
  };
}

function drawAxis({ model, layout, look }: Scene, axis: AxisModel) {
  const place = layout.axes.get(axis);
  const label = {
    ...drawLabelStyle(place, look.font),
    color: look.second,
    formatter: (value: string | number) => place?.labels.get(Number(value)) ?? '',
    // Names beside horizontal bars begin at the chart's edge, in line with its title.
    ...(isNamesOfBars(model, axis, place) && { align: 'left', margin: place?.reach }),
  };
  const common = {
    offset: place?.offset ?? 0,
    min: axis.min,
    max: axis.max,
    axisTick: { show: false, customValues: axis.type === 'category' ? [] : axis.ticks },
    axisPointer: { label: { show: false } },
  };
  if (axis.type === 'category') {
    return {
      ...common,
      type: 'category',
      // Indexes instead of names, since several categories can have the same name.
      data: (axis.categories ?? []).map((_, i) => String(i)),
      boundaryGap: true,
      axisLabel: { ...label, interval: 0, customValues: [...(place?.labels.keys() ?? [])] },
      axisLine: {
        show: !model.series.some(({ type }) => type === 'heatmap'),
        onZero: false,
        lineStyle: { color: look.line },
      },
      splitLine: { show: false },
    };
  }
  const isDotted = model.series.some(({ type }) => type === 'scatter' || type === 'bubble');
  // A value axis without labels has no grid lines, since these would mean nothing without values.
  const isNamed = axis.options.labels?.enabled !== false;
  const hasLines = axis.isX ? isDotted : isNamed && axis === findLinedAxis(model);
  return {
    ...common,
    type: 'value',
    interval: axis.tickInterval,
    axisLabel: { ...label, customValues: axis.ticks },
    axisLine: { show: axis.isX, onZero: false, lineStyle: { color: look.line } },
    splitLine: {
      show: hasLines,
      lineStyle: { color: look.line, width: 1 },
    },
  };
}

const isNamesOfBars = ({ isLying }: ChartModel, { type }: AxisModel, place?: AxisLayout) =>
  isLying && type === 'category' && !place?.isOpposite && !place?.isTurned;

const findLinedAxis = ({ yAxis }: ChartModel) =>
  yAxis.find(({ hasSeries }) => hasSeries) ?? yAxis[0];

const drawLabelStyle = (place: AxisLayout | undefined, fontFamily: string) => ({
  show: (place?.labels.size ?? 0) > 0,
  fontFamily,
  fontSize: LABEL_SIZE,
  lineHeight: LINE_HEIGHT,
  margin: 8,
  rotate: place?.isTilted ? 45 : 0,
  showMinLabel: true,
  showMaxLabel: true,
  hideOverlap: false,
});
