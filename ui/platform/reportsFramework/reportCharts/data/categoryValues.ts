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

/** What the service writes where a row has no value. */
export const NO_VALUE = 'N/A';

export const readText = (row: ChartDataRow, id = '') => String(row[id] ?? NO_VALUE);

type Sorting = Pick<ChartFieldOption, 'data_type'> & { do_sort?: boolean };

/**
 * A copy in the order of the values, unless they come in it. Behind numbers and dates stand other texts,
 * and missing ones last.
 */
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

/** How a category shows its periods, by what it is grouped by; nothing for days. */
export function getPeriodPattern(groupBy: string) {
  if (groupBy === 'MONTH') return 'MMMM';
  if (groupBy === 'YEAR') return 'YYYY';
  return groupBy === 'YEAR_MONTH' ? localizePattern('YYYY MMMM') : undefined;
}

const NUMBERS = ['NUMERIC', 'INT', 'MONEY'];

/** The service has one word for it in all languages. */
const FLAGS = new Map([
  ['Y', 'core.yes'],
  ['Yes', 'core.yes'],
  ['N', 'core.no'],
  ['No', 'core.no'],
]);

/** As the service writes it, or as it stands on an axis. */
export const isYes = (value: unknown) =>
  FLAGS.get(String(value)) === 'core.yes' || value === localize('core.yes');

/** As it stands on an axis, and as a filter by it would be typed. */
export function formatCategoryValue(dataType = '', groupBy: string, value: string) {
  // Years and numbers of people read badly in groups.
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
