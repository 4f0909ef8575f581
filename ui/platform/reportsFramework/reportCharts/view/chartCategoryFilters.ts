import { DATE_DATA_TYPE } from '../../../charts/chartTypeCatalog';
import { FILTER_OPERATORS } from '../../../core/filters/filterOperators';
import { getOperatorName, takesNoValue } from '../../model/filters/reportFilterUtils';
import type { ReportColumnFilter } from '../../model/reportRecords';
import { isYes, NO_VALUE } from '../data/categoryValues';
import { SPECIAL_CATEGORY_IDS } from '../model/chartConstants';
import type { ChartCategory } from '../model/chartRecords';

/** A category of a chart on whose bar, slice or cell the user has clicked. */
export interface ClickedChartCategory {
  /** The id of the report's column by which the chart groups its rows, such as the job. */
  categoryId: string;
  /** The column's value at the clicked bar, slice or cell. For a year or a month: its first and last day. */
  categoryValue?: string | number | null;
  categoryType?: string;
  categoryOperation: ChartCategory['operation'];
}

/** A filter as web addresses contain it: the column's name, the operator and the values. */
export type FilterTriple =
  | readonly [column: string, operator: string]
  | readonly [column: string, operator: string, values: readonly (string | number)[]];

/** The filters that leave only the rows on which the user has clicked in a chart. */
export const categoriesToColumnFilters = (
  categories: readonly ClickedChartCategory[],
): ReportColumnFilter[] =>
  categories.map((category) => {
    const name = getOperator(category);
    const operator = { name };
    if (takesNoValue(name)) return { field_name: category.categoryId, operator };
    const values = [getFilterValue(category)];
    return {
      field_name: category.categoryId,
      operator,
      values,
      rawValues: values.map(String),
    };
  });

function getOperator(category: ClickedChartCategory): string {
  const { categoryId, categoryValue: value, categoryType, categoryOperation } = category;
  // Whether the category has no value. In text columns, the service also sends 0 for a missing value.
  const isMissing = value === NO_VALUE || value === undefined || value === null;
  if (isMissing || (categoryType === 'STRING' && value === 0)) return FILTER_OPERATORS.IS_NULL;
  if (categoryType === DATE_DATA_TYPE && categoryOperation !== 'DATE') {
    return FILTER_OPERATORS.RANGE;
  }
  if (categoryType === 'BOOLEAN') {
    return isYes(value) ? FILTER_OPERATORS.YES : FILTER_OPERATORS.NO;
  }
  if (categoryId === SPECIAL_CATEGORY_IDS.DOT_BOARD_IN_OUT) return String(value);
  return FILTER_OPERATORS.EQUALS;
}

/** The value to filter by, without the number of employees after a pay period: "01/05/2024 (12)". */
const getFilterValue = ({ categoryId, categoryValue }: ClickedChartCategory) =>
  categoryId === 'PayPeriodUserCount'
    ? (String(categoryValue ?? '').split('(')[0] ?? '')
    : (categoryValue ?? '');

export const toColumnFilterTriples = (filters: readonly ReportColumnFilter[]): FilterTriple[] =>
  filters.map(({ field_name, operator, values = [] }) => {
    const name = getOperatorName(operator) ?? '';
    return takesNoValue(name) ? [field_name, name] : [field_name, name, values];
  });

export const serializeInitialFilters = (triples: readonly FilterTriple[]) =>
  JSON.stringify(triples);
