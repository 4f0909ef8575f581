import { formatDate, formatDateTime } from '../../core/dates/dateFormatUtils';
import { getDateNames } from '../../core/dates/dateNames';
import { getDateLocale } from '../../core/dates/datePatterns';

const A_DAY = /^\d{4}-\d\d-\d\d$/;

/** Formats an ISO date for the user. Returns an empty text if the type isn't a date. */
export function formatIsoDate(text: string, type?: string | null) {
  if (type === 'date string' || (type === 'datetime' && A_DAY.test(text))) return formatDate(text);
  return type === 'datetime' ? formatDateTime(text) : '';
}

/** The name of a month. `undefined` if the field isn't the month of a date. */
export const getMonthName = (uniqueName: string, member: unknown) =>
  uniqueName.endsWith('Split.Month')
    ? getDateNames('MMMM', getDateLocale())[Number(member) - 1]
    : undefined;
