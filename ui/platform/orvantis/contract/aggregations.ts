import type { MetricFormatType } from './tableRecords';

/** How the values of a metric become one number; the ids are stored. */
export const PIVOT_AGGREGATIONS = {
  SUM: 'sum',
  COUNT: 'count',
  DISTINCT_COUNT: 'distinctcount',
  AVERAGE: 'average',
  MEDIAN: 'median',
  PRODUCT: 'product',
  MIN: 'min',
  MAX: 'max',
  STDEVP: 'stdevp',
  STDEVS: 'stdevs',
  /** Calculated metrics have a formula instead of an aggregation. */
  NONE: 'none',
  PERCENT: 'percent',
  PERCENT_OF_COLUMN: 'percentofcolumn',
  PERCENT_OF_ROW: 'percentofrow',
  PERCENT_OF_PARENT_COLUMN_TOTAL: 'percentofparentcolumntotal',
  PERCENT_OF_PARENT_ROW_TOTAL: 'percentofparentrowtotal',
  INDEX: 'index',
  DIFFERENCE_OF_COLUMN: 'differenceofcolumn',
  DIFFERENCE_OF_ROW: 'differenceofrow',
  PERCENT_DIFFERENCE_OF_COLUMN: '%differenceofcolumn',
  PERCENT_DIFFERENCE_OF_ROW: '%differenceofrow',
  RUNNING_TOTALS_OF_COLUMN: 'runningtotalsofcolumn',
  RUNNING_TOTALS_OF_ROW: 'runningtotalsofrow',
} as const;

export type PivotAggregation = (typeof PIVOT_AGGREGATIONS)[keyof typeof PIVOT_AGGREGATIONS];

/** The results of these aggregations are plain numbers, even if they count amounts of money. */
export const COUNT_AGGREGATIONS: readonly string[] = ['count', 'distinctcount'];

/**
 * The format types for an aggregation whose result has no unit, whatever the field's type is. `undefined` for
 * all other aggregations. If the field has a format in hours or money, that format is only meant for its sum.
 */
export function listPlainFormats(aggregation = ''): readonly MetricFormatType[] | undefined {
  if (COUNT_AGGREGATIONS.includes(aggregation)) return ['NUMBER'];
  return aggregation === PIVOT_AGGREGATIONS.INDEX ? ['NUMBER', 'PERCENT'] : undefined;
}

/** The results of these aggregations are in percent: 25, not 0.25. */
export const PERCENT_AGGREGATIONS: readonly string[] = [
  'percent',
  'percentofcolumn',
  'percentofrow',
  'percentofparentcolumntotal',
  'percentofparentrowtotal',
  '%differenceofcolumn',
  '%differenceofrow',
];
