import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { getEmployer } from '../data/companies';
import type { Employee } from '../data/employees';
import { type Language, languageOf, type Text } from '../data/languages';
import {
  countWorkdays,
  createTimeOffRequests,
  startOfWeek,
  type TimeOffKind,
  type TimeOffRequest,
  timeOffKinds,
} from '../data/timeOff';
import { getEmployee } from '../people';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';

/** Per week, in minutes. */
const TARGET = 2310;
const WEEKS = 12;

/** The signed-in person's hours and time off. */
export function timeRoutes(service: Service) {
  const router = Router();
  const readEmployee = (request: Request) =>
    getEmployee(service, service.sessions.require(request).account_id);

  /** Where the person works at present. */
  const readNow = (request: Request) =>
    Temporal.Now.plainDateTimeISO(getEmployer(service.sessions.require(request).ein_id).zone);

  const readDays = (request: Request, weeks: number) => {
    const employee = readEmployee(request);
    const isAtWork = service.data.clockedIn.has(employee.account_id);
    return listDays(employee, readNow(request), weeks, isAtWork);
  };

  const readRequests = (request: Request) => {
    const { account_id } = readEmployee(request);
    const { timeOffRequests } = service.data;
    const own = timeOffRequests.get(account_id) ?? createTimeOffRequests(account_id);
    timeOffRequests.set(account_id, own);
    return own;
  };

  const readClock = (request: Request) => {
    const { account_id } = readEmployee(request);
    return { clocked_in_at: service.data.clockedIn.get(account_id) ?? null };
  };

  router.get('/ui/time/week', (request, response) => {
    response.json({ days: readDays(request, 1), target_minutes: TARGET, ...readClock(request) });
  });

  /** `{clocked_in}`: whether the person is at work from now on. */
  router.put('/ui/time/clock', (request, response) => {
    const { account_id } = readEmployee(request);
    const { clockedIn } = service.data;
    if (!request.body?.clocked_in) clockedIn.delete(account_id);
    else if (!clockedIn.has(account_id))
      clockedIn.set(account_id, Temporal.Now.instant().toString());
    response.json(readClock(request));
  });

  /** The last weeks day by day, the newest first. */
  router.get('/ui/time/timesheet', (request, response) => {
    response.json({ days: readDays(request, WEEKS).reverse() });
  });

  router.get('/ui/time/off', (request, response) => {
    response.json(describeTimeOff(readRequests(request), languageOf(request)));
  });

  router.post('/ui/time/off', (request, response) => {
    const requests = readRequests(request);
    const { kind, from, to } = readPeriod(request, readNow(request).toPlainDate());
    const days = countWorkdays(from, to);
    const isTaken = requests.some(
      (other) =>
        other.status !== 'WITHDRAWN' && other.from <= String(to) && other.to >= String(from),
    );
    const say = (text: Text) => text[languageOf(request)];
    if (isTaken) throw refuse(say(TEXTS.taken));
    const left = countLeft(requests, kind);
    if (days > left) throw refuse(say(TEXTS.tooLong).replace('{left}', String(left)));
    requests.push({
      id: Math.max(0, ...requests.map(({ id }) => id)) + 1,
      account_id: readEmployee(request).account_id,
      ...{ kind, days, from: String(from), to: String(to), status: 'PENDING' },
    });
    response.json(describeTimeOff(requests, languageOf(request)));
  });

  router.delete('/ui/time/off/:id', (request, response) => {
    const requests = readRequests(request);
    const found = requests.find(({ id }) => id === Number(request.params.id));
    if (!found) throw notFound(`The request ${request.params.id}`);
    found.status = 'WITHDRAWN';
    response.json(describeTimeOff(requests, languageOf(request)));
  });
  return router;
}

function readPeriod(request: Request, today: Temporal.PlainDate) {
  const { kind, from, to } = request.body ?? {};
  const say = (text: Text) => text[languageOf(request)];
  if (!Object.hasOwn(timeOffKinds, kind)) throw refuse(say(TEXTS.kindMissing));
  let period: { from: Temporal.PlainDate; to: Temporal.PlainDate };
  try {
    period = { from: Temporal.PlainDate.from(from), to: Temporal.PlainDate.from(to) };
  } catch {
    throw refuse(say(TEXTS.dayMissing));
  }
  const { compare } = Temporal.PlainDate;
  if (compare(period.from, period.to) > 0) throw refuse(say(TEXTS.reversed));
  if (compare(period.from, today) < 0) throw refuse(say(TEXTS.past));
  // Keeps a slip of the pen from counting the days of centuries.
  if (period.from.until(period.to).total('days') > 366) throw refuse(say(TEXTS.reversed));
  return { kind: kind as TimeOffKind, ...period };
}

function countLeft(requests: TimeOffRequest[], kind: TimeOffKind) {
  const taken = requests.filter((other) => other.kind === kind && other.status !== 'WITHDRAWN');
  return timeOffKinds[kind].allowance - taken.reduce((sum, { days }) => sum + days, 0);
}

function describeTimeOff(requests: TimeOffRequest[], language: Language) {
  return {
    balances: (Object.keys(timeOffKinds) as TimeOffKind[]).map((kind) => ({
      kind,
      label: timeOffKinds[kind].label[language],
      days_left: countLeft(requests, kind),
      allowance: timeOffKinds[kind].allowance,
    })),
    requests: requests
      .filter(({ status }) => status !== 'WITHDRAWN')
      .toSorted((a, b) => b.from.localeCompare(a.from))
      .map(({ account_id: _, ...request }) => ({
        ...request,
        label: timeOffKinds[request.kind].label[language],
      })),
  };
}

/**
 * The workdays of the last weeks, the present one included, up to its Friday. Last Wednesday the person
 * forgot to clock out, of which they find an alert.
 */
function listDays(
  employee: Employee,
  now: Temporal.PlainDateTime,
  weeks: number,
  isAtWork: boolean,
) {
  const today = now.toPlainDate();
  const thisWeek = startOfWeek(today);
  const firstWeek = thisWeek.subtract({ weeks: weeks - 1 });
  const forgotten = thisWeek.subtract({ days: 5 });
  return Array.from({ length: weeks * 5 }, (_, index) => {
    const date = firstWeek.add({ weeks: Math.floor(index / 5), days: index % 5 });
    const isPast = Temporal.PlainDate.compare(date, today) < 0;
    const isToday = date.equals(today);
    const isForgotten = date.equals(forgotten);
    const planned = (employee.workedMinutes[(index * 3 + date.month) % 5] ?? 0) - 30;
    const start = 475 + ((index * 7 + employee.account_id) % 25);
    // Nobody has worked longer than the day is old.
    const soFar = Math.max(
      0,
      Math.min(Math.round(planned * 0.4), now.hour * 60 + now.minute - start),
    );
    const minutes = isPast && !isForgotten ? planned : isToday ? soFar : 0;
    const break_minutes = isPast && !isForgotten ? 30 : 0;
    return {
      date: date.toString(),
      minutes,
      start: minutes || isForgotten ? toClock(start) : null,
      end: minutes && !(isToday && isAtWork) ? toClock(start + minutes + break_minutes) : null,
      break_minutes,
      job: employee.job.display_name,
      status: Temporal.PlainDate.compare(date, thisWeek) < 0 && !isForgotten ? 'APPROVED' : 'OPEN',
    };
  });
}

const toClock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;

const TEXTS = {
  kindMissing: {
    en: 'Choose a kind of time off.',
    de: 'Wählen Sie eine Art der Abwesenheit.',
    fr: 'Choisissez un type d’absence.',
  },
  dayMissing: {
    en: 'Choose the first and the last day.',
    de: 'Wählen Sie den ersten und den letzten Tag.',
    fr: 'Choisissez le premier et le dernier jour.',
  },
  reversed: {
    en: 'The last day must come after the first, within a year.',
    de: 'Der letzte Tag muss nach dem ersten liegen, innerhalb eines Jahres.',
    fr: 'Le dernier jour doit suivre le premier, dans la même année.',
  },
  past: {
    en: 'The first day is in the past.',
    de: 'Der erste Tag liegt in der Vergangenheit.',
    fr: 'Le premier jour est passé.',
  },
  taken: {
    en: 'You already have time off on some of these days.',
    de: 'An einigen dieser Tage haben Sie schon frei.',
    fr: 'Vous êtes déjà absent certains de ces jours.',
  },
  tooLong: {
    en: 'You have {left} days left.',
    de: 'Sie haben noch {left} Tage.',
    fr: 'Il vous reste {left} jours.',
  },
} satisfies Record<string, Text>;
