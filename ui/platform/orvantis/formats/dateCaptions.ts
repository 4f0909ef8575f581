import { formatDate, formatDateTime } from '../../core/dates/dateFormatUtils';
import { getDateNames } from '../../core/dates/dateNames';
import { getDateLocale } from '../../core/dates/datePatterns';

const A_DAY = /^\d{4}-\d\d-\d\d$/;

/** A date as the user reads it; nothing for other texts. */
export function formatIsoDate(text: string, type?: string | null) {
  if (type === 'date string' || (type === 'datetime' && A_DAY.test(text))) return formatDate(text);
  return type === 'datetime' ? formatDateTime(text) : '';
}

/** Nothing for members of other fields than the month of a date. */
export const getMonthName = (uniqueName: string, member: unknown) =>
  uniqueName.endsWith('Split.Month')
    ? getDateNames('MMMM', getDateLocale())[Number(member) - 1]
    : undefined;
