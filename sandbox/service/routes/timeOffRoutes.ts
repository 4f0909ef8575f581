import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { type Language, languageOf, type Text } from '../data/languages';
import {
  countWorkdays,
  createTimeOffRequests,
  type TimeOffKind,
  type TimeOffRequest,
  timeOffKinds,
} from '../data/timeOff';
import { getLocalTime, getSignedIn } from '../people';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import { readVisible, requireRight } from './employeeRoutes';

const OWN = '/ui/time/off';
const OF_EMPLOYEE = '/ui/employees/:id/time-off';

/** Days off, of the signed-in person or of somebody whom they manage: what is left, and requests for more. */
export function timeOffRoutes(service: Service) {
  const router = Router();

  const readToday = (request: Request) => getLocalTime(service, request).toPlainDate();

  const findPerson = (request: Request) => {
    if (!request.path.startsWith('/ui/employees/')) return getSignedIn(service, request);
    requireRight(service, request);
    return readVisible(service, request);
  };

  const readRequests = (request: Request) => {
    const { account_id } = findPerson(request);
    const { timeOffRequests } = service.data;
    const own =
      timeOffRequests.get(account_id) ?? createTimeOffRequests(account_id, readToday(request));
    timeOffRequests.set(account_id, own);
    return own;
  };

  router.get([OWN, OF_EMPLOYEE], (request, response) => {
    response.json(describeTimeOff(readRequests(request), languageOf(request)));
  });

  router.post([OWN, OF_EMPLOYEE], (request, response) => {
    const requests = readRequests(request);
    const { kind, from, to } = readPeriod(request, readToday(request));
    const days = countWorkdays(from, to);
    const isTaken = requests.some(
      (other) =>
        other.status !== 'WITHDRAWN' && other.from <= String(to) && other.to >= String(from),
    );
    const say = (text: Text) => text[languageOf(request)];
    if (!days) throw refuse(say(TEXTS.noWorkdays));
    if (isTaken) throw refuse(say(TEXTS.taken));
    const left = countLeft(requests, kind);
    if (days > left) throw refuse(say(TEXTS.tooLong).replace('{left}', String(left)));
    requests.push({
      id: Math.max(0, ...requests.map(({ id }) => id)) + 1,
      account_id: findPerson(request).account_id,
      ...{ kind, days, from: String(from), to: String(to), status: 'PENDING' },
    });
    response.json(describeTimeOff(requests, languageOf(request)));
  });

  router.delete(`${OWN}/:id`, (request, response) => {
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
    en: 'Some of these days are taken off already.',
    de: 'Einige dieser Tage sind schon frei.',
    fr: 'Certains de ces jours sont déjà des congés.',
  },
  noWorkdays: {
    en: 'These are days off anyway.',
    de: 'Diese Tage sind ohnehin frei.',
    fr: 'Ces jours ne sont pas travaillés.',
  },
  tooLong: {
    en: 'Only {left} days are left.',
    de: 'Es sind nur noch {left} Tage übrig.',
    fr: 'Il ne reste que {left} jours.',
  },
} satisfies Record<string, Text>;
