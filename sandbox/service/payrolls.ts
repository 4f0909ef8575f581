import type { Temporal } from 'temporal-polyfill';
import { FIRST_MONDAY } from './data/workdays';

const WEEKS = 2;

/** Payrolls are numbered from the first one of 2020. Each is for two weeks. */
export const getPayroll = (week: number) => Math.floor(week / WEEKS);

const paydays = new Map<number, string>();

/** The day after the two weeks: YYYY-MM-DD. */
export function getPayday(payroll: number) {
  const day = paydays.get(payroll) ?? FIRST_MONDAY.add({ weeks: (payroll + 1) * WEEKS }).toString();
  paydays.set(payroll, day);
  return day;
}

/** Those of a year that are over, the newest first. */
export function listPayrolls(today: Temporal.PlainDate) {
  const weeks = Math.floor(FIRST_MONDAY.until(today).days / 7);
  const last = getPayroll(weeks) - 1;
  return Array.from({ length: 26 }, (_, index) => ({
    id: last - index,
    payday: getPayday(last - index),
  }));
}
