import { readText } from '../../parameterValues';
import './texts';

export const ON_DATE = 'ON_DATE';

/** Text keys of the accrual period types, in the order in which they are offered. */
export const PERIOD_TYPES = {
  ALL: 'reports.allPeriods',
  PREVIOUS: 'reports.previousPeriods',
  CURRENT: 'reports.currentPeriods',
  NEXT: 'reports.nextPeriods',
  [ON_DATE]: 'reports.asOfDate',
};

/** Reads a day that is stored as YYYYMMDD. An invalid one results in an empty text. */
export const readDay = (stored: unknown) => {
  const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)$/.exec(readText(stored)) ?? [];
  return year ? `${year}-${month}-${day}` : '';
};
export const writeDay = (day: string) => day.replaceAll('-', '');
