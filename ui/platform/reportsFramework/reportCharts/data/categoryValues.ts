import { localize } from '@tovu/i18n';
import { DATE_DATA_TYPE } from '../../../charts/chartTypeCatalog';
import { unique } from '../../../core/collections/listUtils';
import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { formatPattern, readDate } from '../../../core/dates/datePatterns';
import { localizePattern } from '../../../core/dates/localizePattern';
import { formatNumber } from '../../../core/numbers/numberFormatUtils';
import { isNumericText } from '../../../core/numbers/numberUtils';
import { compareTexts } from '../../../core/text/compareTexts';
import type { ChartCategory, ChartDataRow, ChartFieldOption } from '../model/chartRecords';
import '../model/texts';

/** The text that the service sends for a row without a value. */
export const NO_VALUE = 'N/A';

export const readText = (row: ChartDataRow, id = '') => String(row[id] ?? NO_VALUE);

type Sorting = Pick<ChartFieldOption, 'data_type'> & { do_sort?: boolean };

/** A copy of a category's values. With `do_sort`, numbers or dates come first, missing values last. */
export function sortCategoryValues(values: readonly string[], option?: Sorting) {
  if (!option?.do_sort) return [...values];
  const isDate = option.data_type === DATE_DATA_TYPE;
  const toNumber = isDate ? toDays : (text: string) => (isNumericText(text) ? Number(text) : OTHER);
  const numbers = new Map(values.map((value) => [value, toNumber(value)]));
  return [...values].sort((a, b) => {
    if (a === NO_VALUE || b === NO_VALUE) return Number(a === NO_VALUE) - Number(b === NO_VALUE);
    const difference = (numbers.get(a) ?? OTHER) - (numbers.get(b) ?? OTHER);
    return Number.isNaN(difference) ? compareTexts(a, b) : difference;
  });
}

const OTHER = Number.POSITIVE_INFINITY;
const DAY = 86_400_000;

function toDays(text: string) {
  const date = readDate(text, getUserDatePattern());
  return date ? date.toZonedDateTime('UTC').epochMilliseconds / DAY : OTHER;
}

export const listCategoryValues = (
  rows: readonly ChartDataRow[],
  category?: ChartCategory,
  option?: Sorting,
) => sortCategoryValues(unique(rows.map((row) => readText(row, category?.id))), option);

/** The date pattern for a category that is grouped by periods, or `undefined` if it is grouped by days. */
export function getPeriodPattern(groupBy: string) {
  if (groupBy === 'MONTH') return 'MMMM';
  if (groupBy === 'YEAR') return 'YYYY';
  return groupBy === 'YEAR_MONTH' ? localizePattern('YYYY MMMM') : undefined;
}

const NUMBERS = ['NUMERIC', 'INT', 'MONEY'];

/** The service sends the same texts for yes and no in all languages. */
const FLAGS = new Map([
  ['Y', 'core.yes'],
  ['Yes', 'core.yes'],
  ['N', 'core.no'],
  ['No', 'core.no'],
]);

/** Whether the value means "yes", either as the service sends it or as an axis shows it. */
export const isYes = (value: unknown) =>
  FLAGS.get(String(value)) === 'core.yes' || value === localize('core.yes');

/** Formats a category's value for an axis, and as the user would type it into a filter. */
export function formatCategoryValue(dataType = '', groupBy: string, value: string) {
  // Numbers get no thousands separators, which make years and employee numbers hard to read.
  if (NUMBERS.includes(dataType) && isNumericText(value)) {
    return formatNumber(value, { groupSeparator: '' });
  }
  const flag = dataType === 'BOOLEAN' && FLAGS.get(value);
  if (flag) return localize(flag);
  if (dataType !== DATE_DATA_TYPE || value === NO_VALUE) return value;
  const pattern = getUserDatePattern();
  const date = readDate(value, pattern);
  return date ? formatPattern(date, getPeriodPattern(groupBy) ?? pattern) : value;
}
