import { Temporal } from 'temporal-polyfill';
import { employers, getTodayAt } from './companies';
import type { CostCenter } from './costCenters';
import { type Employee, JOBS } from './employees';
import { startOfWeek } from './timeOff';

/** What somebody has worked on a day. All hours of the company are made of these. */
export interface Workday {
  account_id: number;
  /** The employer. */
  ein_id: number;
  /** A day: YYYY-MM-DD. */
  date: string;
  minutes: number;
  job: { id: number; display_name: string };
  /** Some people belong to none. */
  department: { id: number; display_name: string } | null;
  day: DayFacts;
}

/** A day as the person has entered it: times such as "08:05". Its end can be the next morning. */
export interface EnteredDay {
  start: string;
  end: string;
  break_minutes: number;
  /** A project. */
  cost_center: Pick<CostCenter, 'id' | 'display_name'> | null;
}

/** What is asked of a day for each employee, and so is worked out once. */
export interface DayFacts {
  dayOfWeek: number;
  dayOfYear: number;
  weekOfYear?: number;
  month: number;
  /** The first day of its week: YYYY-MM-DD. */
  monday: string;
  /** Its number, which goes on from year to year. */
  week: number;
}

export const DEPARTMENTS = [
  'Inbound',
  'Outbound',
  'Returns <i>&</i> repairs',
  'Maintenance',
  'Office',
];
const DAY = { days: 1 };

/** The day that each employer has at the moment. */
const listTodays = () => new Map(employers.map(({ id }) => [id, getTodayAt(id).toString()]));

/** The last one that has begun anywhere. */
const getLatest = (todays: Map<number, string>) =>
  Temporal.PlainDate.from([...todays.values()].sort().at(-1) ?? '');

/**
 * The workdays from one day to another, both included. There are two years of them, up to the employer's
 * yesterday, or with the whole of today's work.
 */
export function listWorkdays(
  employees: readonly Employee[],
  { from, to }: { from: Temporal.PlainDate; to: Temporal.PlainDate },
  { isTodayIncluded = false } = {},
): Workday[] {
  const todays = listTodays();
  const today = getLatest(todays);
  const [first] = [from, today.subtract({ years: 2 })].sort(Temporal.PlainDate.compare).slice(-1);
  const [last] = [to, today].sort(Temporal.PlainDate.compare);
  const workdays: Workday[] = [];
  for (
    let day = first ?? from;
    Temporal.PlainDate.compare(day, last ?? to) <= 0;
    day = day.add(DAY)
  ) {
    const date = day.toString();
    const facts = describeDay(day);
    for (const employee of employees) {
      const present = todays.get(employee.ein_id) ?? '';
      if (isTodayIncluded ? date > present : date >= present) continue;
      const minutes = getWorkedMinutes(employee, facts);
      if (!minutes || employee.isTerminated || date < employee.hired_on) continue;
      const { account_id, ein_id } = employee;
      workdays.push({
        account_id,
        ein_id,
        date,
        minutes,
        job: getJob(employee, facts),
        department: getDepartment(employee),
        day: facts,
      });
    }
  }
  return workdays;
}

function describeDay(day: Temporal.PlainDate): DayFacts {
  const { dayOfWeek, dayOfYear, weekOfYear, month } = day;
  const monday = startOfWeek(day).toString();
  return { dayOfWeek, dayOfYear, weekOfYear, month, monday, week: countWeeks(day) };
}

/** From which weeks are counted. */
export const FIRST_MONDAY = Temporal.PlainDate.from('2020-01-06');
export const countWeeks = (day: Temporal.PlainDate) => Math.floor(FIRST_MONDAY.until(day).days / 7);

let kept: { key: string; workdays: readonly Workday[] } = { key: '', workdays: [] };

/** Those of two years. They are kept until an employee changes or the day is over, as there are many. */
export function listAllWorkdays(employees: readonly Employee[]) {
  const todays = listTodays();
  const today = getLatest(todays);
  const facts = employees.map(
    ({ account_id, first_name, last_name, ein_id, job, hired_on, isTerminated, workedMinutes }) => [
      account_id,
      first_name,
      last_name,
      ein_id,
      job,
      hired_on,
      isTerminated,
      workedMinutes,
    ],
  );
  const key = JSON.stringify([...todays.values(), facts]);
  if (key !== kept.key) {
    kept = {
      key,
      workdays: listWorkdays(employees, { from: today.subtract({ years: 2 }), to: today }),
    };
  }
  return kept.workdays;
}

/** The same for a day whenever it is asked for. Most people have weekends, and some a Saturday now and then. */
export function getWorkedMinutes(
  { account_id, workedMinutes }: Employee,
  day: Pick<DayFacts, 'dayOfWeek' | 'weekOfYear' | 'month'>,
) {
  const { dayOfWeek, month, weekOfYear = 0 } = day;
  if (dayOfWeek > 5) {
    return dayOfWeek === 6 && (account_id + weekOfYear) % 23 === 0 ? 240 : 0;
  }
  return (workedMinutes[((dayOfWeek - 1) * 3 + month) % 5] ?? 0) - 30;
}

/** In the warehouse people take turns; whoever signs in to the sandbox always does the same. */
function getJob({ account_id, job }: Employee, { dayOfWeek, week }: DayFacts) {
  if (account_id < 1004) return job;
  const turn = dayOfWeek === 5 ? 4 : week % 4;
  const index = (job.id - 1 + turn) % JOBS.length;
  return { id: index + 1, display_name: JOBS[index] ?? '' };
}

export function getDepartment({ account_id }: Employee) {
  const index = Math.floor(account_id / 7) % (DEPARTMENTS.length + 1);
  const display_name = DEPARTMENTS[index];
  return display_name ? { id: index + 1, display_name } : null;
}
