import type { Temporal } from 'temporal-polyfill';
import { FIRST_MONDAY } from './workdays';

const WEEKS = 2;

/** Finds the two-week payroll of a week. Both are numbered from 0, beginning on January 6, 2020. */
export const getPayroll = (week: number) => Math.floor(week / WEEKS);

const paydays = new Map<number, string>();

/** The day after the payroll's two weeks: YYYY-MM-DD. */
export function getPayday(payroll: number) {
  const day = paydays.get(payroll) ?? FIRST_MONDAY.add({ weeks: (payroll + 1) * WEEKS }).toString();
  paydays.set(payroll, day);
  return day;
}

/** The 26 latest finished payrolls, enough for a year. The latest one comes first. */
export function listPayrolls(today: Temporal.PlainDate) {
  const weeks = Math.floor(FIRST_MONDAY.until(today).days / 7);
  const last = getPayroll(weeks) - 1;
  return Array.from({ length: 26 }, (_, index) => ({
    id: last - index,
    payday: getPayday(last - index),
  }));
}

/** The type of the payrolls that are created automatically at the end of each period. */
export const REGULAR_PAYROLL = 1;
export const payrollTypes = [
  'Regular',
  'Bonus & commissions',
  'Correction',
  'Last pay',
  'Expenses',
].map((display_name, index) => ({ id: index + 1, display_name }));

/** Users can save lists of pay period profiles, and lists of payroll types. */
export type PayrollListKind = 'pay-period-profiles' | 'payroll-types';

export interface PayrollList {
  id: number;
  name: string;
  selected: number[];
}

export const createPayrollLists = (): Record<PayrollListKind, PayrollList[]> => ({
  'pay-period-profiles': [
    { id: 1, name: 'Weekly & every two weeks', selected: [1, 4] },
    { id: 2, name: 'Monthly', selected: [2] },
  ],
  'payroll-types': [{ id: 1, name: 'All but corrections', selected: [1, 2, 4, 5] }],
});
