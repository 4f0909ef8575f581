import type { AxisOptions, ChartOptions, DataLabelOptions } from './ChartOptions';
import { chartColors } from './chartColors';

const FONT_FAMILY = '"Figtree Variable", sans-serif';

/** Data labels are off until a chart's options enable them, for a type of series or for all. */
const DEFAULT_DATA_LABELS: DataLabelOptions = {
  enabled: false,
  format: null,
  style: { color: 'black', textOutline: false, width: 200, fontSize: 10, lineHeight: 12 },
};

const labelled = { dataLabels: DEFAULT_DATA_LABELS };

/** The default options of every chart. Other code copies them through JSON, so they are plain data. */
const DEFAULT_CHART_OPTIONS: ChartOptions = {
  accessibility: { enabled: true },
  colors: chartColors,
  title: { text: null },
  chart: {
    zoomType: 'xy',
    panKey: 'ctrl',
    panning: true,
    animation: true,
    plotBackgroundColor: null,
    plotBorderWidth: null,
    plotShadow: false,
    shadow: false,
    style: { fontFamily: FONT_FAMILY, fontSize: '12px' },
  },
  xAxis: [{ title: { text: null } }],
  yAxis: [],
  legend: { enabled: false },
  tooltip: {
    enabled: true,
    shared: true,
    padding: 10,
    backgroundColor: '#ffffff',
    borderColor: '#bbbbbb',
    borderRadius: 0,
    style: { fontFamily: FONT_FAMILY, fontSize: '12px', lineHeight: '17px' },
  },
  plotOptions: {
    series: { ...labelled, point: { events: {} }, turboThreshold: 200 },
    line: { ...labelled, marker: { lineWidth: 2 } },
    column: labelled,
    scatter: labelled,
    bar: { dataLabels: { ...DEFAULT_DATA_LABELS, inside: false, crop: false, overflow: 'none' } },
    pie: { ...labelled, allowPointSelect: true, cursor: 'pointer', minSize: 150 },
    heatmap: {
      cursor: 'pointer',
      dataLabels: {
        ...DEFAULT_DATA_LABELS,
        allowOverlap: true,
        style: { ...DEFAULT_DATA_LABELS.style, fontSize: 12 },
      },
    },
  },
  credits: { enabled: false },
  exporting: { enabled: false },
};

const DEFAULT_AXIS_OPTIONS: AxisOptions = { title: { text: null }, labels: {} };

/** The colours of a scale, from bad values to good ones. */
const RED_TO_GREEN_PALETTE = ['#B51E00', '#FF6C4C', '#FFC50D', '#8BC53F', '#188041'];

/** The chart options that depend on the theme's modifiers, such as rounded corners. */
const getBrandingChartOptions = (branding?: Record<string, boolean>): ChartOptions => ({
  tooltip: { borderRadius: branding?.['m-rounded'] === true ? 4 : 0 },
});

export const chartTheme = {
  DEFAULT_CHART_OPTIONS,
  DEFAULT_AXIS_OPTIONS,
  DEFAULT_DATA_LABELS,
  RED_TO_GREEN_PALETTE,
  getBrandingChartOptions,
};
