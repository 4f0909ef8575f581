import { type Employee, nameOfEmployee } from '../../data/employees';
import type { Language } from '../../data/languages';
import { listAllWorkdays, toMinutes, type Workday } from '../../data/workdays';
import { getUsualProject, listWorkplaces } from '../../data/workplaces';
import { employeesOf } from '../../people';
import { getUsualStart, getWorkRecords } from '../../timesheet';
import type { ReportRun } from '../engine/reportTypes';
import { getCurrency, getRate } from '../selectors/people';

/** A workday as reports show it. Calculated once, since there are 60,000 workdays. */
export interface WorkedDay {
  account_id: number;
  ein_id: number;
  person: string;
  /** The day, as YYYY-MM-DD. `monday` is the Monday of its week. */
  date: string;
  monday: string;
  /** The number of the day's week, which doesn't start again with a new year. */
  week: number;
  department: string;
  /** The employee's usual location, department and project. The day's own project is in `project`. */
  workplaces: ReturnType<typeof listWorkplaces>;
  job: string;
  job_id: number;
  project: string | undefined;
  project_id: number | undefined;
  /** `start` and `end` are minutes since midnight, `minutes` and `overtime` the time worked in minutes. */
  start: number;
  end: number;
  minutes: number;
  overtime: number;
  /** What the day costs the employer, in the employer's currency. */
  cost: number;
  currency: string;
}

/** A day's regular work, in minutes. */
const REGULAR = 450;
const BREAK = 30;
/** The additional pay for an hour of overtime, as a share of the hourly rate. */
export const EXTRA_PAY = 0.5;

/** The calculated days of each list of workdays, by the language of the names in them. */
const known = new WeakMap<readonly Workday[], Map<Language, readonly WorkedDay[]>>();

/** The company's workdays of the last two years. Returns the same array until its data changes. */
export function listWorkedDays({ service, request, language }: ReportRun) {
  const people = employeesOf(service, service.sessions.require(request));
  const workdays = listAllWorkdays(people, getWorkRecords(service, request));
  const byLanguage = known.get(workdays) ?? new Map<Language, readonly WorkedDay[]>();
  const days = byLanguage.get(language) ?? createWorkedDays(workdays, people);
  known.set(workdays, byLanguage.set(language, days));
  return days;
}

function createWorkedDays(workdays: readonly Workday[], people: readonly Employee[]) {
  const facts = new Map(
    people.map((person) => [
      person.account_id,
      { person: nameOfEmployee(person), workplaces: listWorkplaces(person) },
    ]),
  );
  const unknown = { person: '', workplaces: [] };
  return workdays.map((workday): WorkedDay => {
    const { account_id, ein_id, date, minutes, job, department, day, entered } = workday;
    const overtime = Math.max(0, minutes - REGULAR);
    const project = entered?.cost_center ?? getUsualProject(workday, day);
    const start = entered ? toMinutes(entered.start) : getUsualStart(workday, day);
    const cost = (getRate(workday) * (minutes + overtime * EXTRA_PAY)) / 60;
    return {
      account_id,
      ein_id,
      ...(facts.get(account_id) ?? unknown),
      date,
      monday: day.monday,
      week: day.week,
      department: department.display_name,
      job: job.display_name,
      job_id: job.id,
      project: project?.display_name,
      project_id: project?.id,
      start,
      end: entered ? toMinutes(entered.end) : start + minutes + BREAK,
      minutes,
      overtime,
      cost: Math.round(cost * 100) / 100,
      currency: getCurrency(workday),
    };
  });
}

export type Hours = Pick<WorkedDay, 'minutes' | 'overtime' | 'cost'>;
const NO_HOURS: Hours = { minutes: 0, overtime: 0, cost: 0 };

const sums = new WeakMap<readonly WorkedDay[], Map<string, Hours>>();

/** Returns a function that finds the hours of an employee in a week. */
export function sumWeeks(days: readonly WorkedDay[]) {
  const weeks = sums.get(days) ?? createSums(days);
  sums.set(days, weeks);
  return ({ account_id }: Pick<Employee, 'account_id'>, week: number) =>
    weeks.get(`${account_id} ${week}`) ?? NO_HOURS;
}

function createSums(days: readonly WorkedDay[]) {
  const weeks = new Map<string, Hours>();
  for (const { account_id, week, minutes, overtime, cost } of days) {
    const key = `${account_id} ${week}`;
    const sum = weeks.get(key) ?? { ...NO_HOURS };
    sum.minutes += minutes;
    sum.overtime += overtime;
    sum.cost += cost;
    weeks.set(key, sum);
  }
  return weeks;
}
