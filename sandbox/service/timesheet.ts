import type { Request } from 'express';
import { Temporal } from 'temporal-polyfill';
import { createApprovals } from './approvals';
import { now } from './clock';
import { getTree } from './data/costCenters';
import type { Employee } from './data/employees';
import { languageOf, type Text, text } from './data/languages';
import { findAbsence, listAbsences, startOfWeek, timeOffKinds } from './data/timeOff';
import { isUser } from './data/users';
import {
  countMinutes,
  countWeeks,
  type EnteredDay,
  getForgottenDay,
  getJobOn,
  getWorkedMinutes,
  isForgetful,
  type KnownDay,
  listWorkdays,
  type WorkRecords,
} from './data/workdays';
import { getUsualProject } from './data/workplaces';
import { getEmployee, getLocalTime, getSignedIn } from './people';
import { refuse, refuseFields } from './refusals';
import type { Service } from './Service';
import { isRunning, listStints, type Stint } from './stints';

/** How many weeks a timesheet shows. */
export const WEEKS = 12;

/** The index of the cost center tree on which hours are booked. */
const PROJECTS = 2;

/** The days that the employee has entered, by date. */
export function getEnteredDays({ data: { enteredDays } }: Service, { account_id }: Employee) {
  const own = enteredDays.get(account_id) ?? new Map<string, EnteredDay>();
  enteredDays.set(account_id, own);
  return own;
}

/**
 * An employee's workdays of the last weeks, up to this week's Friday. Days at the weekend are included if the
 * employee has worked.
 */
export function listDays(
  service: Service,
  request: Request,
  weeks: number,
  employee = getSignedIn(service, request),
) {
  const entered = getEnteredDays(service, employee);
  const now = getLocalTime(service, request, employee);
  const { timeOffRequests } = service.data;
  const absences = listAbsences(timeOffRequests, employee.account_id, now.toPlainDate());
  const punched = listPunchedDays(service, request, employee);
  const { isApproved } = createApprovals(service, now.toPlainDate());
  const firstWeek = startOfWeek(now.toPlainDate()).subtract({ weeks: weeks - 1 });
  const dates = Array.from({ length: weeks * 7 }, (_, days) => firstWeek.add({ days }));
  return dates.flatMap((date) => {
    const own = entered.get(date.toString());
    const known = own ? { ...own, minutes: countMinutes(own) } : punched.get(date.toString());
    const work = known ?? describeWork(employee, date, now, absences);
    if (date.dayOfWeek > 5 && !work.start) return [];
    const absence = !work.start && findAbsence(absences, date.toString());
    const job = findJob(employee, date);
    return {
      date: date.toString(),
      ...work,
      job: job.display_name,
      absence: absence ? timeOffKinds[absence.kind].label[languageOf(request)] : null,
      status: work.end && isApproved(toJobDay(employee, date)) ? 'APPROVED' : 'OPEN',
    };
  });
}

/** The employees' workdays up to now. Today's minutes are the same as on the timesheets. */
export function listHours(
  service: Service,
  request: Request,
  people: readonly Employee[],
  period: { from: Temporal.PlainDate; to: Temporal.PlainDate },
) {
  const todays = new Map(
    people.map((person) => {
      const date = getLocalTime(service, request, person).toPlainDate().toString();
      const today = listDays(service, request, 1, person).find((day) => day.date === date);
      return [person.account_id, { date, minutes: today?.minutes ?? 0 }];
    }),
  );
  const options = { isTodayIncluded: true };
  const records = getWorkRecords(service, request, options);
  return listWorkdays(people, period, records, options).flatMap((workday) => {
    const today = todays.get(workday.account_id);
    const { minutes } = workday.date === today?.date ? today : workday;
    return minutes ? [{ ...workday, minutes }] : [];
  });
}

/** This and last week's days on which the employee forgot to clock out, and whose end is missing. */
export function listForgottenDays(service: Service, request: Request, employee?: Employee) {
  const today = getLocalTime(service, request, employee).toPlainDate().toString();
  // A day without an end can be a night shift that still goes on. Only such a day has minutes already.
  return listDays(service, request, 2, employee).filter(
    ({ date, start, end, minutes }) => start && !end && !minutes && date < today,
  );
}

/** Completes or corrects a day on which somebody has worked, or refuses to with a reason. */
export function enterDay(
  service: Service,
  request: Request,
  employee: Employee,
  date: string,
  entries: unknown,
) {
  storeDay(service, request, employee, date, checkDay(service, request, employee, date, entries));
}

/** Stores the hours entered for a day. If the day was approved already, it has to be approved again. */
export function storeDay(
  service: Service,
  request: Request,
  employee: Employee,
  date: string,
  day: EnteredDay,
) {
  const today = getLocalTime(service, request, employee).toPlainDate();
  createApprovals(service, today).withdraw(toJobDay(employee, Temporal.PlainDate.from(date)));
  getEnteredDays(service, employee).set(date, day);
}

const findJob = (employee: Employee, date: Temporal.PlainDate) =>
  getJobOn(employee, { dayOfWeek: date.dayOfWeek, week: countWeeks(date) });

const toJobDay = (employee: Employee, date: Temporal.PlainDate) => ({
  account_id: employee.account_id,
  job_id: findJob(employee, date).id,
  date: date.toString(),
});

/** Reads the hours entered for a day, or refuses them with a reason. */
export function checkDay(
  service: Service,
  request: Request,
  employee: Employee,
  date: string,
  entries: unknown,
) {
  const say = (words: Text) => words[languageOf(request)];
  if (!isOpen(service, request, employee, date)) throw refuse(say(TEXTS.closed));
  const day = readEnteredDay(entries);
  if (!day) throw refuse(say(TEXTS.incomplete));
  if (countMinutes({ ...day, break_minutes: 0 }) <= 0) {
    throw refuseFields({ text: say(TEXTS.reversed), field: 'end' });
  }
  if (countMinutes(day) <= 0) {
    throw refuseFields({ text: say(TEXTS.allBreak), field: 'break_minutes' });
  }
  return day;
}

export const findDay = (service: Service, request: Request, employee: Employee, date: string) =>
  listDays(service, request, WEEKS, employee).find((day) => day.date === date);

/** Whether a day can be corrected: it is over, and nobody has approved it. */
function isOpen(service: Service, request: Request, employee: Employee, date: string) {
  const today = getLocalTime(service, request, employee).toPlainDate().toString();
  const day = findDay(service, request, employee, date);
  // A night shift that began yesterday isn't over until the employee clocks out.
  const isOver = date < today && (day?.end || !day?.minutes);
  return Boolean(day?.start && isOver && day.status === 'OPEN');
}

/** The projects on which the user has worked in the last four weeks, the latest first. */
export function listRecentCostCenters(service: Service, request: Request) {
  const worked = listDays(service, request, 4).flatMap(({ cost_center }) => cost_center ?? []);
  return [...new Map(worked.reverse().map((found) => [found.id, found])).values()];
}

/** Finds a project on which employees can book hours. */
export function findProject(id: unknown) {
  const found = getTree(PROJECTS).costCenters.find((costCenter) => costCenter.id === Number(id));
  return found && { id: found.id, display_name: found.display_name };
}

type Person = Pick<Employee, 'account_id'>;

/** When an employee usually starts to work, as a minute of the day. */
export const getUsualStart = ({ account_id }: Person, { dayOfYear }: { dayOfYear: number }) =>
  475 + ((dayOfYear * 7 + account_id) % 25);

const NO_WORK = { minutes: 0, start: null, end: null, break_minutes: 0, cost_center: null };
const USUAL_BREAK = 30;

/** A day on which an employee forgot to clock out, with a usual break and cost center as suggestions. */
const describeForgotten = (start: string, cost_center: ReturnType<typeof getUsualCostCenter>) => ({
  ...NO_WORK,
  start,
  break_minutes: USUAL_BREAK,
  cost_center,
});

const getUsualCostCenter = (employee: Employee, date: Temporal.PlainDate) =>
  findProject(getUsualProject(employee, date)?.id) ?? null;

/**
 * An employee's hours by date, from clocking in and out, up to now. A night shift belongs to the day on which
 * it began.
 */
function listPunchedDays(service: Service, request: Request, employee: Employee) {
  const getTime = (moment: Temporal.Instant) => getLocalTime(service, request, employee, moment);
  const days = new Map<string, [Stint, ...Stint[]]>();
  for (const stint of listStints(service, employee.account_id)) {
    const date = getTime(stint.start).toPlainDate().toString();
    const others = days.get(date);
    if (others) others.push(stint);
    else days.set(date, [stint]);
  }
  const describe = (date: string, stints: [Stint, ...Stint[]]) => {
    const [first] = stints;
    const last = stints.at(-1) ?? first;
    const start = toClock(toMinute(getTime(first.start)));
    const cost_center = getUsualCostCenter(employee, Temporal.PlainDate.from(date));
    if (stints.some((stint) => !stint.end && !isRunning(stint))) {
      return describeForgotten(start, cost_center);
    }
    const count = (stint: Stint) => countBetween(stint.start, stint.end ?? now());
    const minutes = stints.reduce((sum, stint) => sum + count(stint), 0);
    return {
      minutes,
      start,
      end: last.end ? toClock(toMinute(getTime(last.end))) : null,
      break_minutes: count({ ...last, start: first.start }) - minutes,
      cost_center,
    };
  };
  return new Map([...days].map(([date, stints]) => [date, describe(date, stints)]));
}

/**
 * The records that decide on employees' hours: entered days, or else punched ones. Work that isn't over
 * counts up to now.
 */
export function getWorkRecords(
  service: Service,
  request: Request,
  { isTodayIncluded = false } = {},
): WorkRecords {
  const { enteredDays, punches, timeOffRequests } = service.data;
  const all = new Map<number, ReadonlyMap<string, KnownDay>>(enteredDays);
  for (const account_id of punches.keys()) {
    const person = getEmployee(service, account_id);
    const present = getLocalTime(service, request, person);
    const today = present.toPlainDate().toString();
    const days = new Map<string, KnownDay>(enteredDays.get(account_id));
    for (const [date, day] of listPunchedDays(service, request, person)) {
      if (days.has(date) || (date === today && !isTodayIncluded)) continue;
      days.set(date, { ...day, end: day.end ?? toClock(toMinute(present)) });
    }
    all.set(account_id, days);
  }
  return { enteredDays: all, timeOffRequests };
}

const toMinute = ({ hour, minute }: Temporal.PlainDateTime) => hour * 60 + minute;
/** The minutes between two times. Seconds are ignored, as on a clock. */
const countBetween = (start: Temporal.Instant, end: Temporal.Instant) =>
  start.round(TO_MINUTES).until(end.round(TO_MINUTES)).total('minutes');
const TO_MINUTES = { smallestUnit: 'minute', roundingMode: 'floor' } as const;

function describeWork(
  employee: Employee,
  date: Temporal.PlainDate,
  now: Temporal.PlainDateTime,
  absences: ReturnType<typeof listAbsences>,
) {
  const today = now.toPlainDate();
  if (findAbsence(absences, date.toString())) return NO_WORK;
  const planned = getWorkedMinutes(employee, date);
  const cost_center = getUsualCostCenter(employee, date);
  if (!planned) return NO_WORK;
  const start = getUsualStart(employee, date);
  if (isForgetful(employee) && date.equals(getForgottenDay(today))) {
    return describeForgotten(toClock(start), cost_center);
  }
  if (Temporal.PlainDate.compare(date, today) < 0) {
    const end = toClock(start + planned + USUAL_BREAK);
    return {
      minutes: planned,
      start: toClock(start),
      end,
      break_minutes: USUAL_BREAK,
      cost_center,
    };
  }
  // Future days have no hours yet. Sample users have none today, as they clock in themselves.
  if (!date.equals(today) || isUser(employee)) return NO_WORK;
  // Employees can't have worked longer than the time since their start.
  const soFar = Math.min(Math.round(planned * 0.4), toMinute(now) - start);
  if (soFar <= 0) return NO_WORK;
  const end = toClock(start + soFar);
  return { minutes: soFar, start: toClock(start), end, break_minutes: 0, cost_center };
}

/** Formats a minute of the day, such as "08:05". */
const toClock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;

function readEnteredDay(entries: unknown): EnteredDay | undefined {
  const { start, end, break_minutes = 0, cost_center } = (entries ?? {}) as Partial<EnteredDay>;
  return isTime(start) && isTime(end) && Number.isFinite(break_minutes) && break_minutes >= 0
    ? { start, end, break_minutes, cost_center: findProject(cost_center?.id) ?? null }
    : undefined;
}

const isTime = (time: unknown): time is string =>
  typeof time === 'string' && /^([01]\d|2[0-3]):[0-5]\d$/.test(time);

const TEXTS = {
  closed: text(
    'This day can no longer be changed.',
    'Dieser Tag kann nicht mehr geändert werden.',
    'Ce jour ne peut plus être modifié.',
  ),
  incomplete: text(
    'Enter when the day began and ended.',
    'Geben Sie Beginn und Ende des Tages ein.',
    'Saisissez le début et la fin de la journée.',
  ),
  reversed: text(
    'The end must be later than the start.',
    'Der Tag muss enden, nachdem er begonnen hat.',
    'La journée doit finir après son début.',
  ),
  allBreak: text(
    'The break must be shorter than the day.',
    'Die Pause muss kürzer sein als der Tag.',
    'La pause doit être plus courte que la journée.',
  ),
} satisfies Record<string, Text>;
