import { type ChartType, METRIC_CHART_TYPE_CONFIGS } from '../../../charts/chartTypeCatalog';
import type { ChartSettingDto, ReportChartSetting } from './chartRecords';

export const CHART_METRIC_DATA_TYPES = { TIME: 'TIME', MONEY: 'MONEY' } as const;

/** The parameters of a report that its succession charts are fed by. */
export const CHART_SELECTOR_NAMES = {
  /** Offers the profiles and their people. */
  EMPLOYEE_SUCCESSION_PROFILE: 'EmployeeSuccessionProfile',
  /** Holds the chosen profile. */
  SUCCESSION_PROFILE: 'SuccessionProfile',
  /** Holds the chosen people. */
  EMPLOYEE: 'ChartAccountList',
} as const;

/** The values of such a category are themselves operators of a filter. */
export const SPECIAL_CATEGORY_IDS = { DOT_BOARD_IN_OUT: 'DotBoardInOut' } as const;

/** The most rows that a chart is drawn from, unless it is about metrics. */
export const MAX_CHART_DATA_POINTS = 1000;
/** From so many points on, none is drawn: two categories multiply. */
export const MAX_DRAWN_POINTS = 20_000;

/** It can't be changed or deleted, only copied. */
export const isSystemDefinedChart = (id: ReportChartSetting['id'] | null | undefined) =>
  Number(id) < 0;

/** The service has suggested it. */
export const isRecommendedChart = ({
  popular,
  recent,
}: Pick<ChartSettingDto, 'popular' | 'recent'>) => Boolean(popular && recent);

export const isMetricChart = (type: string) =>
  METRIC_CHART_TYPE_CONFIGS.some(({ id }) => id === type);

const WITH_MANY_CATEGORIES: ChartType[] = ['METRICHBAR', 'METRICVBAR'];

/** Those that are asked for, drawn and told by a click: a third one would split each number. */
export const getDrawnCategories = ({
  chart_type,
  categories,
}: Pick<ChartSettingDto, 'chart_type' | 'categories'>) =>
  WITH_MANY_CATEGORIES.includes(chart_type) ? categories : categories.slice(0, 2);
