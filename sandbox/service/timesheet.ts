import type { Request } from 'express';
import { Temporal } from 'temporal-polyfill';
import { getTree } from './data/costCenters';
import type { Employee } from './data/employees';
import { languageOf, type Text, text } from './data/languages';
import { findAbsence, listAbsences, startOfWeek, timeOffKinds } from './data/timeOff';
import {
  countMinutes,
  type EnteredDay,
  getForgottenDay,
  getWorkedMinutes,
  isForgetful,
  listWorkdays,
} from './data/workdays';
import { getUsualProject } from './data/workplaces';
import { getLocalTime, getSignedIn } from './people';
import { refuse, refuseFields } from './refusals';
import type { Service } from './Service';

/** The tree of cost centers on which hours are booked. */
const PROJECTS = 2;

/** The days that somebody has entered, by date. */
export function getEnteredDays({ data: { enteredDays } }: Service, { account_id }: Employee) {
  const own = enteredDays.get(account_id) ?? new Map<string, EnteredDay>();
  enteredDays.set(account_id, own);
  return own;
}

/** Somebody's workdays of the last weeks, the present one included, up to its Friday or a weekend's day at work. */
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
  const punched = describePunches(service, request, employee);
  const thisWeek = startOfWeek(now.toPlainDate());
  const firstWeek = thisWeek.subtract({ weeks: weeks - 1 });
  const dates = Array.from({ length: weeks * 5 }, (_, index) =>
    firstWeek.add({ weeks: Math.floor(index / 5), days: index % 5 }),
  );
  if (punched && now.dayOfWeek > 5) dates.push(Temporal.PlainDate.from(punched.date));
  return dates.map((date) => {
    const own = entered.get(date.toString());
    const known = own
      ? { ...own, minutes: countMinutes(own) }
      : punched?.date === date.toString() && punched;
    const work = known || describeWork(employee, date, now, absences);
    const absence = !work.start && findAbsence(absences, date.toString());
    // What somebody has entered waits for its approval.
    const isApproved = Temporal.PlainDate.compare(date, thisWeek) < 0 && work.end && !own;
    return {
      date: date.toString(),
      ...work,
      job: employee.job.display_name,
      absence: absence ? timeOffKinds[absence.kind].label[languageOf(request)] : null,
      status: isApproved ? 'APPROVED' : 'OPEN',
    };
  });
}

/** What people have worked, up to now: today's minutes are those of their timesheets. */
export function listHours(
  service: Service,
  request: Request,
  people: readonly Employee[],
  period: { from: Temporal.PlainDate; to: Temporal.PlainDate },
) {
  const known = new Map(
    people.map((person) => [
      person.account_id,
      new Map(listDays(service, request, 1, person).map(({ date, minutes }) => [date, minutes])),
    ]),
  );
  const enteredDays = addPunchedDays(service, request, people);
  const records = { ...service.data, enteredDays };
  const workdays = listWorkdays(people, period, records, { isTodayIncluded: true });
  return workdays.flatMap((workday) => {
    const minutes = known.get(workday.account_id)?.get(workday.date) ?? workday.minutes;
    return minutes ? [{ ...workday, minutes }] : [];
  });
}

/** The day on which somebody forgot to clock out, as long as it isn't completed. */
export function findForgottenDay(service: Service, request: Request, employee?: Employee) {
  const today = getLocalTime(service, request, employee).toPlainDate().toString();
  return listDays(service, request, 2, employee).find(
    ({ date, start, end }) => start && !end && date < today,
  );
}

/** Completes a day on which somebody forgot to clock out, or refuses to with a reason. */
export function enterDay(service: Service, request: Request, date: string, entries: unknown) {
  const employee = getSignedIn(service, request);
  const day = checkDay(service, request, employee, date, entries);
  getEnteredDays(service, employee).set(date, day);
}

/** What can be entered for a day. */
export function checkDay(
  service: Service,
  request: Request,
  employee: Employee,
  date: string,
  entries: unknown,
) {
  const say = (words: Text) => words[languageOf(request)];
  // Who hasn't heard of a save, or sees a slip of the pen, saves again.
  const isOpen =
    getEnteredDays(service, employee).has(date) ||
    findForgottenDay(service, request, employee)?.date === date;
  if (!isOpen) throw refuse(say(TEXTS.closed));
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

/** On what the person has worked of late, the newest first. */
export function listRecentCostCenters(service: Service, request: Request) {
  const worked = listDays(service, request, 4).flatMap(({ cost_center }) => cost_center ?? []);
  return [...new Map(worked.reverse().map((found) => [found.id, found])).values()];
}

/** One that people can book on. */
export function findProject(id: unknown) {
  const found = getTree(PROJECTS).costCenters.find((costCenter) => costCenter.id === Number(id));
  return found && { id: found.id, display_name: found.display_name };
}

type Person = Pick<Employee, 'account_id'>;

/** In minutes of the day. */
export const getUsualStart = ({ account_id }: Person, { dayOfYear }: { dayOfYear: number }) =>
  475 + ((dayOfYear * 7 + account_id) % 25);

const NO_WORK = { minutes: 0, start: null, end: null, break_minutes: 0, cost_center: null };

/** What somebody has clocked in and out today, up to now. */
function describePunches(service: Service, request: Request, employee: Employee) {
  const now = getLocalTime(service, request, employee);
  const getTime = (moment: Temporal.Instant) => getLocalTime(service, request, employee, moment);
  const stints = (service.data.stints.get(employee.account_id) ?? [])
    .map(({ start, end }) => ({ start: getTime(start), end: end && getTime(end) }))
    .filter(({ start }) => start.toPlainDate().equals(now.toPlainDate()));
  const [first, last] = [stints[0], stints.at(-1)];
  if (!first || !last) return undefined;
  const minutes = stints.reduce((sum, { start, end = now }) => sum + countBetween(start, end), 0);
  return {
    date: now.toPlainDate().toString(),
    minutes,
    start: toClock(toMinute(first.start)),
    end: last.end ? toClock(toMinute(last.end)) : null,
    break_minutes: countBetween(first.start, last.end ?? now) - minutes,
    cost_center: findProject(getUsualProject(employee, now.toPlainDate())?.id) ?? null,
  };
}

/** The days that people have entered, and those that they have punched today, as if they ended now. */
function addPunchedDays(service: Service, request: Request, people: readonly Employee[]) {
  const all = new Map(service.data.enteredDays);
  for (const person of people) {
    const punched = describePunches(service, request, person);
    const own = all.get(person.account_id);
    if (!punched || own?.has(punched.date)) continue;
    const now = toClock(toMinute(getLocalTime(service, request, person)));
    const day = { ...punched, end: punched.end ?? now };
    all.set(person.account_id, new Map(own).set(punched.date, day));
  }
  return all;
}

const toMinute = ({ hour, minute }: Temporal.PlainDateTime) => hour * 60 + minute;
/** In minutes, as clocks show them. */
const countBetween = (start: Temporal.PlainDateTime, end: Temporal.PlainDateTime) =>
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
  const cost_center = findProject(getUsualProject(employee, date)?.id) ?? null;
  const start = getUsualStart(employee, date);
  if (isForgetful(employee) && date.equals(getForgottenDay(today))) {
    return { ...NO_WORK, start: toClock(start) };
  }
  if (Temporal.PlainDate.compare(date, today) < 0) {
    const end = toClock(start + planned + 30);
    return { minutes: planned, start: toClock(start), end, break_minutes: 30, cost_center };
  }
  // Nobody has worked longer than the day is old.
  const soFar = Math.min(Math.round(planned * 0.4), toMinute(now) - start);
  if (!date.equals(today) || soFar <= 0) return NO_WORK;
  const end = toClock(start + soFar);
  return { minutes: soFar, start: toClock(start), end, break_minutes: 0, cost_center };
}

/** Of a day's minute: "08:05". */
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
