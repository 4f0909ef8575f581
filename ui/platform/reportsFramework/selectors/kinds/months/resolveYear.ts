import { companyToday } from '../../../model/companyClock';
import { readNumber } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';

const readWhole = (value: unknown) => {
  const number = readNumber(value);
  return number === undefined ? undefined : Math.trunc(number);
};

/** The selected year, within its limits. Early in a year, the default is the previous one. */
export function resolveYear({ parameters, options }: Pick<PillSource, 'parameters' | 'options'>) {
  const year = readWhole(parameters.Year) || getCurrentYear(options.prev_year_if_month_before);
  const min = readWhole(parameters.RangeMinYear) ?? Number.NEGATIVE_INFINITY;
  const max = readWhole(parameters.RangeMaxYear) ?? Number.POSITIVE_INFINITY;
  return Math.max(min, Math.min(max, year));
}

/** If `monthsOfLastYear` is 3, January to March still belong to the previous year. */
function getCurrentYear(monthsOfLastYear: unknown) {
  const { year, month } = companyToday();
  return month <= (readNumber(monthsOfLastYear) ?? 0) ? year - 1 : year;
}
