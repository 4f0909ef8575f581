import { type ChartType, METRIC_CHART_TYPE_CONFIGS } from '../../../charts/chartTypeCatalog';
import type { ChartSettingDto, ReportChartSetting } from './chartRecords';

export const CHART_METRIC_DATA_TYPES = { TIME: 'TIME', MONEY: 'MONEY' } as const;

/** Names of the report's parameters that succession charts use. */
export const CHART_SELECTOR_NAMES = {
  /** The parameter that offers the succession profiles and their employees. */
  EMPLOYEE_SUCCESSION_PROFILE: 'EmployeeSuccessionProfile',
  /** The parameter that contains the selected succession profile. */
  SUCCESSION_PROFILE: 'SuccessionProfile',
  /** The parameter that contains the employees selected for a succession chart. */
  EMPLOYEE: 'ChartAccountList',
} as const;

/** Columns whose values are filter operators: clicking "In" in a chart filters by "In", not by "= In". */
export const SPECIAL_CATEGORY_IDS = { DOT_BOARD_IN_OUT: 'DotBoardInOut' } as const;

/** The highest number of rows from which a chart is drawn. Charts of employees' ratings have no limit. */
export const MAX_CHART_DATA_POINTS = 1000;
/** A chart with this many points or more isn't drawn. Two categories multiply their points. */
export const MAX_DRAWN_POINTS = 20_000;

/** Whether the chart can't be changed or deleted, only copied. */
export const isSystemDefinedChart = (id: ReportChartSetting['id'] | null | undefined) =>
  Number(id) < 0;

export const isRecommendedChart = ({
  popular,
  recent,
}: Pick<ChartSettingDto, 'popular' | 'recent'>) => Boolean(popular && recent);

export const isMetricChart = (type: string) =>
  METRIC_CHART_TYPE_CONFIGS.some(({ id }) => id === type);

const WITH_MANY_CATEGORIES: ChartType[] = ['METRICHBAR', 'METRICVBAR'];

/** The categories that a chart uses. Most types of charts can only show the first two. */
export const getDrawnCategories = ({
  chart_type,
  categories,
}: Pick<ChartSettingDto, 'chart_type' | 'categories'>) =>
  WITH_MANY_CATEGORIES.includes(chart_type) ? categories : categories.slice(0, 2);
