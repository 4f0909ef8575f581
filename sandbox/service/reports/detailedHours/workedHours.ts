import type { Employee } from '../../data/employees';
import { listAllWorkdays, type Workday } from '../../data/workdays';
import { employeesOf } from '../../people';
import type { ReportRun } from '../engine/reportTypes';
import { getRate } from '../selectors/people';

/** A day's regular work, in minutes. */
const REGULAR = 450;
const EXTRA_PAY = 1.5;

/** Two years of them, of everybody in the company. */
export const listCompanyWorkdays = ({ service, request }: ReportRun) =>
  listAllWorkdays(employeesOf(service, service.sessions.require(request)));

export const getOvertime = ({ minutes }: Workday) => Math.max(0, minutes - REGULAR);

/** What a day costs the employer, in the employer's currency. */
export const getCost = (workday: Workday) =>
  Math.round(
    (getRate(workday) * (workday.minutes + getOvertime(workday) * (EXTRA_PAY - 1)) * 100) / 60,
  ) / 100;

export interface Hours {
  minutes: number;
  overtime: number;
  cost: number;
}

export const NO_HOURS: Hours = { minutes: 0, overtime: 0, cost: 0 };

export const addHours = ({ minutes, overtime, cost }: Hours, workday: Workday): Hours => ({
  minutes: minutes + workday.minutes,
  overtime: overtime + getOvertime(workday),
  cost: cost + getCost(workday),
});

const sums = new WeakMap<readonly Workday[], Map<string, Hours>>();
const toKey = (account_id: number, week: number) => `${account_id} ${week}`;

/** Of each person in each week. They are kept as long as the workdays are. */
export function sumWeeks(workdays: readonly Workday[]) {
  let weeks = sums.get(workdays);
  if (!weeks) {
    weeks = new Map();
    for (const workday of workdays) {
      const key = toKey(workday.account_id, workday.day.week);
      weeks.set(key, addHours(weeks.get(key) ?? NO_HOURS, workday));
    }
    sums.set(workdays, weeks);
  }
  const known = weeks;
  return ({ account_id }: Pick<Employee, 'account_id'>, week: number) =>
    known.get(toKey(account_id, week)) ?? NO_HOURS;
}
