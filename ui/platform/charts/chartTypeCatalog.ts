import { localize } from '@tovu/i18n';
import './texts';

/** The chart types as the service stores them. */
export const CHART_TYPE = {
  LINE: 'LINE',
  HORIZONTAL_BAR: 'HBAR',
  PIE: 'PIE',
  VERTICAL_BAR: 'VBAR',
  HEAT_MAP: 'HEATMAP',
  EMPLOYEE_METRIC_HISTORY: 'EMHLINE',
  METRIC_HISTORY_GRAPH: 'MHGLINE',
  METRIC_PIE: 'METRICPIE',
  METRIC_H_BAR: 'METRICHBAR',
  METRIC_V_BAR: 'METRICVBAR',
  TALENT_MATRIX: 'TALENTMATRIX',
} as const;

export type ChartType = (typeof CHART_TYPE)[keyof typeof CHART_TYPE];

/** The chart types that can show the number of a report's rows. */
export const REPORT_CHART_TYPES: readonly ChartType[] = [
  'LINE',
  'HBAR',
  'VBAR',
  'PIE',
  'HEATMAP',
  'TALENTMATRIX',
];

export interface ChartTypeConfig {
  readonly id: ChartType;
  readonly icon: string;
  readonly label: string;
  readonly tooltip: string;
  readonly canStacked?: boolean;
  /** The label of the chart's category axis. Empty for chart types without one. */
  readonly categoryAxisLabel: string;
  readonly metricAxisLabel: string;
  /** Whether the chart's settings leave out the choice of categories. */
  readonly hideCategories?: boolean;
  readonly hideMetrics?: boolean;
  /** Options for the fields in which the user selects the chart's employees, period and the like. */
  readonly selectorParams?: { isSingleEmployee?: boolean };
}

interface Entry extends Omit<ChartTypeConfig, 'label' | 'tooltip' | `${string}AxisLabel`> {
  /** The chart type's name: a text's key, or the name itself where it isn't translated. */
  label: string | { key: string };
  tooltip: string;
  /** The keys of the texts that make up the label of the category axis. */
  categoryAxis?: readonly string[];
  metricAxis?: string;
}

const X = 'reports.xAxis';
const Y = 'reports.yAxis';

/** Looks up each text when it is read, since the user's language may have changed. */
function toConfig({ label, tooltip, categoryAxis = [], metricAxis, ...facts }: Entry) {
  const config: ChartTypeConfig = {
    ...facts,
    get label() {
      return typeof label === 'string' ? label : localize(label.key);
    },
    get tooltip() {
      return localize(tooltip);
    },
    get categoryAxisLabel() {
      return categoryAxis.map((key) => localize(key)).join(' / ');
    },
    get metricAxisLabel() {
      return metricAxis ? localize(metricAxis) : '';
    },
  };
  return config;
}

const PLAIN_CONFIGS = [
  {
    id: CHART_TYPE.HORIZONTAL_BAR,
    icon: 'icon-horizontal-bar-chart',
    label: { key: 'charts.chart_type_hbar' },
    tooltip: 'charts.chart_type_hbar',
    canStacked: true,
    categoryAxis: [Y],
    metricAxis: X,
  },
  {
    id: CHART_TYPE.VERTICAL_BAR,
    icon: 'icon-vertical-bar-chart',
    label: { key: 'charts.chart_type_vbar' },
    tooltip: 'charts.chart_type_vbar',
    canStacked: true,
    categoryAxis: [X],
    metricAxis: Y,
  },
  {
    id: CHART_TYPE.LINE,
    icon: 'icon-line-chart',
    label: { key: 'charts.chart_type_line' },
    tooltip: 'charts.chart_type_line',
    categoryAxis: [X],
    metricAxis: Y,
  },
  {
    id: CHART_TYPE.PIE,
    icon: 'icon-pie-chart',
    label: { key: 'charts.chart_type_pie' },
    tooltip: 'charts.chart_type_pie',
  },
  {
    id: CHART_TYPE.HEAT_MAP,
    icon: 'icon-nine-box',
    label: { key: 'charts.chart_type_heat' },
    tooltip: 'charts.tooltips.heatMap',
    categoryAxis: [X, Y],
  },
].map(toConfig);

export const METRIC_CHART_TYPE_CONFIGS: readonly ChartTypeConfig[] = [
  {
    id: CHART_TYPE.EMPLOYEE_METRIC_HISTORY,
    icon: 'icon-employee-history',
    label: 'Employee Metric History',
    tooltip: 'charts.tooltips.employeeMetricHistory',
    metricAxis: Y,
    hideCategories: true,
    selectorParams: { isSingleEmployee: true },
  },
  {
    id: CHART_TYPE.METRIC_HISTORY_GRAPH,
    icon: 'icon-metric-history',
    label: 'Metric History Graph',
    tooltip: 'charts.metricHistoryGraph',
    metricAxis: Y,
    hideCategories: true,
  },
  {
    id: CHART_TYPE.METRIC_H_BAR,
    icon: 'icon-horizontal-bar-chart',
    label: 'Metric Horizontal Bar',
    tooltip: 'charts.metricHBar',
    canStacked: true,
    categoryAxis: [Y],
    hideMetrics: true,
  },
  {
    id: CHART_TYPE.METRIC_V_BAR,
    icon: 'icon-vertical-bar-chart',
    label: 'Metric Vertical Bar',
    tooltip: 'charts.metricVBar',
    canStacked: true,
    categoryAxis: [X],
    hideMetrics: true,
  },
  {
    id: CHART_TYPE.METRIC_PIE,
    icon: 'icon-pie-chart',
    label: 'Metric Pie Chart',
    tooltip: 'charts.metricPie',
    hideMetrics: true,
  },
  {
    id: CHART_TYPE.TALENT_MATRIX,
    icon: 'icon-nine-box',
    label: 'Talent Matrix Chart',
    tooltip: 'charts.talentMatrix',
    categoryAxis: [X, Y],
    hideMetrics: true,
  },
].map(toConfig);

export const ALL_CHART_TYPE_CONFIGS = [...PLAIN_CONFIGS, ...METRIC_CHART_TYPE_CONFIGS];

/** The titles of new metric charts; a chart that still has one wasn't renamed. */
export const METRIC_CHART_LABELS = {
  get EMHLINE() {
    return localize('charts.employeeMetricHistory');
  },
  get MHGLINE() {
    return localize('charts.metricHistoryGraph');
  },
  get METRICHBAR() {
    return localize('charts.metricHBar');
  },
  get METRICVBAR() {
    return localize('charts.metricVBar');
  },
  get METRICPIE() {
    return localize('charts.metricPie');
  },
  get TALENTMATRIX() {
    return localize('charts.talentMatrix');
  },
};

/** The symbols of series, as HTML entities. */
export const MARKER_SYMBOLS = {
  circle: '&#11044',
  diamond: '&#9670',
  square: '&#9724',
  triangle: '&#9650',
  'triangle-down': '&#9660',
} as const;

/** The number of rows as a metric. It is offered beside a report's metrics, but never sent as one. */
export const ROW_COUNT_METRIC_ID = 'RowCount';
export const DATE_DATA_TYPE = 'DATE';
export const CHART_ACCOUNT_LIST_SELECTOR = 'ChartAccountList';
