import { localize } from '@tovu/i18n';
import './texts';

const toOption = <Id extends string>(id: Id, key: string) => ({
  id,
  value: id,
  /** The operation's label is localized whenever it is read, since the language may change. */
  get label() {
    return localize(key);
  },
});

/** The aggregates for a metric's values, in the order in which they are offered. */
export const CHART_AGGREGATES = [
  toOption('AVG', 'charts.aggregate_avg'),
  toOption('SUM', 'charts.aggregate_sum'),
  toOption('MIN', 'charts.aggregate_min'),
  toOption('MAX', 'charts.aggregate_max'),
  toOption('COUNT', 'charts.aggregate_count'),
] as const;
export type ChartAggregate = (typeof CHART_AGGREGATES)[number]['id'];

export const DATE_GROUP_BY = {
  DATE: 'DATE',
  YEAR: 'YEAR',
  MONTH: 'MONTH',
  YEAR_MONTH: 'YEAR_MONTH',
} as const;
export type ChartGroupBy = keyof typeof DATE_GROUP_BY;

/** The periods by which a category's dates can be grouped, in the order in which they are offered. */
export const CHART_GROUP_BYS = [
  toOption(DATE_GROUP_BY.DATE, 'reports.groupBy_date'),
  toOption(DATE_GROUP_BY.YEAR, 'reports.groupBy_year'),
  toOption(DATE_GROUP_BY.MONTH, 'reports.groupBy_month'),
  toOption(DATE_GROUP_BY.YEAR_MONTH, 'reports.groupBy_yearMonth'),
] as const;
