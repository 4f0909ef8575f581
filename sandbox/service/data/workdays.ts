import { Temporal } from 'temporal-polyfill';
import { employers, getTodayAt } from './companies';
import type { CostCenter } from './costCenters';
import type { Employee } from './employees';
import type { Job } from './jobNames';
import { isAway, listAbsences, startOfWeek, type TimeOffRequests } from './timeOff';
import { getDepartment, listRelatedJobs } from './workplaces';

/** An employee's work on a day. The simulated service calculates all hours from workdays. */
export interface Workday {
  account_id: number;
  /** The id of the employee's employer. */
  ein_id: number;
  /** The day on which the employee worked: YYYY-MM-DD. */
  date: string;
  minutes: number;
  job: Job;
  department: CostCenter;
  day: DayFacts;
  /** Set if the employee has entered the day's times, or clocked in and out. */
  entered?: KnownDay;
}

/** A workday as the employee has entered it: times such as "08:05". The end can be the next morning. */
export interface EnteredDay {
  start: string;
  end: string;
  break_minutes: number;
  /** The project on which the employee worked. */
  cost_center: Pick<CostCenter, 'id' | 'display_name'> | null;
}

/**
 * A day that an employee has entered or punched. Punched days have `minutes`, since the times don't tell how
 * long a night shift was if the clocks changed during it.
 */
export interface KnownDay extends EnteredDay {
  minutes?: number;
}

/** A moment at which an employee clocked in or out, on any device. */
export interface Punch {
  isIn: boolean;
  moment: Temporal.Instant;
}

/** Facts about a day, calculated once for all employees. */
export interface DayFacts {
  dayOfWeek: number;
  dayOfYear: number;
  weekOfYear?: number;
  month: number;
  /** The Monday of the day's week: YYYY-MM-DD. */
  monday: string;
  /** The number of the week, which doesn't start again with a new year. */
  week: number;
}

/** The records that change an employee's usual hours. */
export interface WorkRecords {
  /** The days that employees have entered or punched, by account and date. */
  enteredDays: ReadonlyMap<number, ReadonlyMap<string, KnownDay>>;
  timeOffRequests: TimeOffRequests;
}

const DAY = { days: 1 };

/** The current day at each employer. */
const listTodays = () => new Map(employers.map(({ id }) => [id, getTodayAt(id).toString()]));

/** The latest of the employers' current days, which depend on their time zones. */
const getLatest = (todays: Map<number, string>) =>
  Temporal.PlainDate.from([...todays.values()].sort().at(-1) ?? '');

/**
 * The workdays of a period, up to two years back. The last one is yesterday by the employer's clock, or today
 * with all its planned work. Days on which employees forgot to clock out are missing until they are
 * completed.
 */
export function listWorkdays(
  employees: readonly Employee[],
  { from, to }: { from: Temporal.PlainDate; to: Temporal.PlainDate },
  { enteredDays, timeOffRequests }: WorkRecords,
  { isTodayIncluded = false } = {},
): Workday[] {
  const todays = listTodays();
  const absences = new Map(
    employees.map(({ account_id, ein_id }) => [
      account_id,
      listAbsences(timeOffRequests, account_id, getTodayAt(ein_id)),
    ]),
  );
  const forgotten = new Map(
    [...todays].map(([id, day]) => [id, getForgottenDay(Temporal.PlainDate.from(day)).toString()]),
  );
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
      const { account_id, ein_id } = employee;
      const own = enteredDays.get(account_id)?.get(date);
      if (!own && isAway(absences.get(account_id) ?? [], date)) continue;
      if (!own && date === forgotten.get(ein_id) && isForgetful(employee)) continue;
      const minutes = own ? (own.minutes ?? countMinutes(own)) : getWorkedMinutes(employee, facts);
      if (!minutes || employee.isTerminated || date < employee.hired_on) continue;
      workdays.push({
        account_id,
        ein_id,
        date,
        minutes,
        job: getJobOn(employee, facts),
        department: getDepartment(employee),
        day: facts,
        ...(own && { entered: own }),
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

/** The Monday from which weeks are counted. */
export const FIRST_MONDAY = Temporal.PlainDate.from('2020-01-06');
export const countWeeks = (day: Temporal.PlainDate) => Math.floor(FIRST_MONDAY.until(day).days / 7);

let kept: { key: string; workdays: readonly Workday[] } = { key: '', workdays: [] };

/** The workdays of two years, cached until an employee's data or the current day changes. */
export function listAllWorkdays(employees: readonly Employee[], records: WorkRecords) {
  const todays = listTodays();
  const today = getLatest(todays);
  const facts = employees.map(
    ({ account_id, first_name, last_name, ein_id, job, hired_on, isTerminated, workedMinutes }) => [
      account_id,
      first_name,
      last_name,
      ein_id,
      job.id,
      hired_on,
      isTerminated,
      workedMinutes,
    ],
  );
  const entered = [...records.enteredDays].map(([account_id, days]) => [account_id, ...days]);
  const absences = employees.map(({ account_id, ein_id }) =>
    listAbsences(records.timeOffRequests, account_id, getTodayAt(ein_id)),
  );
  const key = JSON.stringify([...todays.values(), facts, entered, absences]);
  if (key !== kept.key) {
    kept = {
      key,
      workdays: listWorkdays(employees, { from: today.subtract({ years: 2 }), to: today }, records),
    };
  }
  return kept.workdays;
}

/** The minutes that an employee usually works on a day. Some work on a Saturday now and then. */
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

/** Last week's Wednesday, on which a few employees forgot to clock out. An alert reminds them. */
export const getForgottenDay = (today: Temporal.PlainDate) =>
  startOfWeek(today).subtract({ days: 5 });
export const isForgetful = ({ account_id }: Pick<Employee, 'account_id'>) =>
  FORGETFUL.includes(account_id);
/** The sandbox's main users, and two people in the team of each manager among them. */
const FORGETFUL = [1001, 1002, 1003, 1016, 1017, 1056, 1057];

const WHOLE_DAY = 24 * 60;
/** The longest night shift, in minutes. If a day would be longer, its times are in the wrong order. */
const LONGEST_NIGHT = 13 * 60;

/** The minutes worked, which are 0 or less if the times are wrong. An early end can be the next morning. */
export function countMinutes({ start, end, break_minutes }: Omit<EnteredDay, 'cost_center'>) {
  const length = (toMinutes(end) || WHOLE_DAY) - toMinutes(start);
  const isOverNight = length < 0 && length + WHOLE_DAY <= LONGEST_NIGHT;
  return (isOverNight ? length + WHOLE_DAY : length) - break_minutes;
}

/** "08:05" as a minute of the day. */
export function toMinutes(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

/** An employee's job on a day. In the sample data, most employees do another job every other Friday. */
export function getJobOn(
  { account_id, job }: Employee,
  { dayOfWeek, week }: Pick<DayFacts, 'dayOfWeek' | 'week'>,
) {
  if (account_id < 1004 || dayOfWeek !== 5 || week % 2) return job;
  const related = listRelatedJobs(job);
  return related[(related.findIndex(({ id }) => id === job.id) + 1) % related.length] ?? job;
}
