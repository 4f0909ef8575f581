import { DATE_DATA_TYPE } from '../../../charts/chartTypeCatalog';
import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { formatPattern, readDate } from '../../../core/dates/datePatterns';
import { detectDateFormatPattern } from '../../model/reportDates';
import { getPeriodPattern, NO_VALUE } from '../data/categoryValues';
import type { ChartCategory } from '../model/chartRecords';
import type { ClickedChartCategory } from './chartCategoryFilters';

interface CategoryValue {
  categoryOperation: ChartCategory['operation'];
  categoryValue: string;
  categoryType?: string;
}

/** The value to filter by: a year or month becomes one text with its first and last day. */
export function categoryValueToDateFilter({
  categoryOperation,
  categoryValue,
  categoryType,
}: CategoryValue) {
  const isPeriod = categoryType === DATE_DATA_TYPE && categoryOperation !== 'DATE';
  if (!isPeriod || categoryValue === NO_VALUE) return categoryValue;
  const period = getPeriodPattern(categoryOperation);
  // A month without a year is one of this year.
  const start = period && readDate(categoryValue, period, { strict: true })?.with({ day: 1 });
  // The service expects the user's order of day, month and year, but with slashes.
  const pattern = detectDateFormatPattern(getUserDatePattern());
  if (!start || !pattern) {
    console.warn(
      `[categoryValueToDateFilter] category value format is unexpected. Category value = ${categoryValue}. Expected value format = ${period ?? ''}`,
    );
    return `${categoryValue} AND ${categoryValue}`;
  }
  const isYear = categoryOperation === 'YEAR';
  const first = isYear ? start.with({ month: 1 }) : start;
  const last = first.add(isYear ? { years: 1 } : { months: 1 }).subtract({ days: 1 });
  return `${formatPattern(first, pattern)} AND ${formatPattern(last, pattern)}`;
}

export const toClickedCategory = (
  { id, data_type, operation }: ChartCategory,
  categoryValue: string,
): ClickedChartCategory => ({
  categoryId: id,
  categoryValue: categoryValueToDateFilter({
    categoryValue,
    categoryOperation: operation,
    categoryType: data_type,
  }),
  categoryType: data_type,
  categoryOperation: operation,
});
