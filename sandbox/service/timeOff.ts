/*
 * Keeps one array of requests per employee in the service's data and checks new requests against
 * it. getTimeOffRequests hands out that array itself, and requestTimeOff adds to whatever array it
 * is given, so callers must pass the stored one and not a copy. Each check throws its refusal in
 * the user's language before anything is added.
 */
import { Temporal } from 'temporal-polyfill';
import type { Employee } from './data/employees';
import { type Language, type Text, text } from './data/languages';
import {
  countWorkdays,
  createTimeOffRequests,
  type TimeOffKind,
  type TimeOffRequest,
  timeOffKinds,
} from './data/timeOff';
import { refuse } from './refusals';
import type { Service } from './Service';

/** An employee's requests for time off, old and new. */
export function getTimeOffRequests(
  { data }: Service,
  { account_id, isTerminated }: Employee,
  today: Temporal.PlainDate,
) {
  // Requests are created relative to `today` on the first call only. Later calls return the same
  // array, even on another day.
  const own =
    data.timeOffRequests.get(account_id) ??
    (isTerminated ? [] : createTimeOffRequests(account_id, today));
  data.timeOffRequests.set(account_id, own);
  return own;
}

/** Ids of requests for time off are unique only for each employee, so a key contains the account, too. */
export const toRequestKey = ({ account_id, id }: TimeOffRequest) => `${account_id}-${id}`;

/** The fields of a new request. With `half_day`, the last day is only half a day. */
export interface WantedTimeOff {
  kind?: unknown;
  from?: unknown;
  to?: unknown;
  half_day?: unknown;
  reason?: unknown;
}

/** Adds a request, or refuses it with a reason. */
export function requestTimeOff(
  requests: TimeOffRequest[],
  { account_id }: Employee,
  wanted: WantedTimeOff,
  today: Temporal.PlainDate,
  language: Language,
) {
  const say = (text: Text) => text[language];
  // This throws on a bad kind or period, so the code below can rely on real dates in the right
  // order.
  const { kind, from, to } = readPeriod(wanted, today, say);
  const reason = String(wanted.reason ?? '').trim();
  const isHalf = wanted.half_day === true;
  // Three workdays with a half day make 2.5. Without any workday the result is 0 or -0.5, so the
  // check below refuses both.
  const days = countWorkdays(from, to) - (isHalf ? 0.5 : 0);
  // Both ends of a period count: time off from Monday to Friday collides with a request that
  // starts on that Friday. ISO dates compare correctly as text.
  const isTaken = requests.some(
    (other) => other.status !== 'WITHDRAWN' && other.from <= String(to) && other.to >= String(from),
  );
  // If several reasons apply, the order of these checks decides which one the user reads.
  if (days <= 0) throw refuse(say(TEXTS.noWorkdays));
  if (isTaken) throw refuse(say(TEXTS.taken));
  if (isHalf && !reason) throw refuse(say(TEXTS.reasonMissing));
  const left = countLeft(requests, kind);
  // Using up the allowance exactly is fine: with 2 days left, 2 pass and 2.5 are refused.
  if (days > left) throw refuse(say(TEXTS.tooLong).replace('{left}', String(left)));
  // The id is one above the highest, so ids 1, 2 and 5 lead to 6. The 0 makes the first id 1 when
  // the list is empty. An empty reason adds no field.
  const request: TimeOffRequest = {
    id: Math.max(0, ...requests.map(({ id }) => id)) + 1,
    account_id,
    kind,
    days,
    from: String(from),
    to: String(to),
    status: 'PENDING',
    ...(reason && { reason }),
  };
  requests.push(request);
  return request;
}

function readPeriod(
  { kind, from, to }: WantedTimeOff,
  today: Temporal.PlainDate,
  say: (text: Text) => string,
) {
  if (!isKind(kind)) throw refuse(say(TEXTS.kindMissing));
  let period: { from: Temporal.PlainDate; to: Temporal.PlainDate };
  // A missing day becomes the text "undefined", which fails to parse just as 30 February does, so
  // both get the same refusal.
  try {
    period = {
      from: Temporal.PlainDate.from(String(from)),
      to: Temporal.PlainDate.from(String(to)),
    };
  } catch {
    throw refuse(say(TEXTS.dayMissing));
  }
  const { compare } = Temporal.PlainDate;
  if (compare(period.from, period.to) > 0) throw refuse(say(TEXTS.reversed));
  // Time off may still start today.
  if (compare(period.from, today) < 0) throw refuse(say(TEXTS.past));
  // Refuses periods of more than a year: a mistyped year could make the service count centuries of days.
  if (period.from.until(period.to).total('days') > 366) throw refuse(say(TEXTS.reversed));
  return { kind, ...period };
}

/**
 * An own key is required because inherited names such as "toString" have no allowance.
 */
const isKind = (kind: unknown): kind is TimeOffKind =>
  typeof kind === 'string' && Object.hasOwn(timeOffKinds, kind);

/**
 * Pending requests use up days, too, so several open ones can't exceed the allowance together.
 */
export function countLeft(requests: TimeOffRequest[], kind: TimeOffKind) {
  const taken = requests.filter((other) => other.kind === kind && other.status !== 'WITHDRAWN');
  return timeOffKinds[kind].allowance - taken.reduce((sum, { days }) => sum + days, 0);
}

const TEXTS = {
  kindMissing: {
    en: 'Choose a type of time off.',
    de: 'Wählen Sie eine Art der Abwesenheit.',
    fr: 'Choisissez un type d’absence.',
  },
  dayMissing: {
    en: 'Choose the first and the last day.',
    de: 'Wählen Sie den ersten und den letzten Tag.',
    fr: 'Choisissez le premier et le dernier jour.',
  },
  reversed: {
    en: 'The last day can’t be before the first, or more than a year after it.',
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
    de: 'Einige dieser Tage sind schon frei.',
    fr: 'Certains de ces jours sont déjà des congés.',
  },
  noWorkdays: {
    en: 'You don’t work on these days anyway.',
    de: 'Diese Tage sind ohnehin frei.',
    fr: 'Ces jours ne sont pas travaillés.',
  },
  tooLong: {
    en: 'You have only {left} days left.',
    de: 'Es sind nur noch {left} Tage übrig.',
    fr: 'Il ne reste que {left} jours.',
  },
  reasonMissing: text(
    'Say why you’re taking half a day.',
    'Sagen Sie, warum Sie einen halben Tag nehmen.',
    'Dites pourquoi vous prenez une demi-journée.',
  ),
} satisfies Record<string, Text>;
