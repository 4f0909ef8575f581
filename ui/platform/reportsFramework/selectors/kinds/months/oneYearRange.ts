import { toDay } from '../../../../core/dates/days';
import { companyToday } from '../../../model/companyClock';
import { readText } from '../../parameterValues';

/** The last day of the year that begins on `from`. If `from` is empty, returns `to`. */
export function getOneYearToDate(from: unknown, to: unknown) {
  const start = toDay(readText(from));
  return start ? start.add({ years: 1 }).subtract({ days: 1 }).toString() : readText(to);
}

/** The current calendar year, unless dates are given. A cleared date stays empty. */
export function getOneYearDefaults(from: unknown, to: unknown) {
  if (from !== undefined && from !== null) return { from: readText(from), to: readText(to) };
  const start = companyToday().with({ month: 1, day: 1 }).toString();
  return { from: start, to: getOneYearToDate(start, undefined) };
}
