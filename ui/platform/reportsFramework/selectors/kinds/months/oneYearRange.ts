import { toDay } from '../../../../core/dates/days';
import { companyToday } from '../../../model/companyClock';
import { readText } from '../../parameterValues';

/** The last day of the year that begins on a day; without one, the day that is given. */
export function getOneYearToDate(from: unknown, to: unknown) {
  const start = toDay(readText(from));
  return start ? start.add({ years: 1 }).subtract({ days: 1 }).toString() : readText(to);
}

/** This calendar year, unless there are dates; an emptied one stays empty. */
export function getOneYearDefaults(from: unknown, to: unknown) {
  if (from !== undefined && from !== null) return { from: readText(from), to: readText(to) };
  const start = companyToday().with({ month: 1, day: 1 }).toString();
  return { from: start, to: getOneYearToDate(start, undefined) };
}
