/*
 * Shows the user's own days off and takes a request for more. `askForTimeOff` fills a form from
 * the period and the words of the question, but nothing is requested until the user accepts it and
 * `sendRequest` runs. A further action of the form leads to the card of `showOwnDaysOff`, which
 * also works by itself. The card and the confirmation each fetch the requests anew for the asker
 * of that moment, so neither depends on what was known when the form was made.
 */
import { Temporal } from 'temporal-polyfill';
import { text } from '../../data/languages';
import { type TimeOffKind, timeOffKinds } from '../../data/timeOff';
import { formatDays, formatPeriod } from '../../dayFormats';
import { countLeft, getTimeOffRequests, requestTimeOff, type WantedTimeOff } from '../../timeOff';
import type { Answer, Asker } from '../Answer';
import { linkPage, toPageEvent } from '../pages';
import { getToday, type Question, toWords } from '../Question';

const PAGE = 'time/timeoff';

/** A card with the user's next days off and the days that are left. */
export function showOwnDaysOff({ asker }: Pick<Question, 'asker'>): Answer {
  const { say, language, service, person } = asker;
  const today = getToday(asker);
  const requests = getTimeOffRequests(service, person, today);
  // ISO dates sort as text in the order of time, so they can be compared without parsing. The last
  // day decides, so time off that has begun stays in the list through its end. `filter` makes a
  // new array, so `sort` doesn't reorder `requests`.
  const coming = requests
    .filter(({ status, to }) => status !== 'WITHDRAWN' && to >= today.toString())
    .sort((a, b) => a.from.localeCompare(b.from));
  const [next] = coming;
  // Withdrawn requests are gone by now, and any status other than `APPROVED` is shown as waiting.
  const toRow = ({ kind, from, to, days, status }: (typeof coming)[number]) => ({
    period: toPeriodText({ from, to }, asker),
    days,
    kind: timeOffKinds[kind].label[language],
    state: say(status === 'APPROVED' ? TEXTS.approved : TEXTS.pending),
  });
  // The four names are keys of the rows from `toRow` and of `TEXTS` as well, so a further column
  // needs an entry in both.
  const table = {
    type: 'table',
    columns: (['period', 'days', 'kind', 'state'] as const).map((field_name) => ({
      field_name,
      column_title: say(TEXTS[field_name]),
    })),
    rows: coming.map(toRow),
  };
  // `countLeft` gets all the requests instead of `coming`, and decides by itself which of them
  // matter for a kind. The table is added only if it has rows.
  return {
    message: {
      type: 'card',
      response: {
        headerProps: {
          title: say(TEXTS.title),
          secondaryTitle: next ? toPeriodText(next, asker) : say(TEXTS.none),
          iconProps: { icon: 'icon-schedule' },
          headingLevel: 3,
        },
        data: [
          ...(Object.keys(timeOffKinds) as TimeOffKind[]).map((kind) => ({
            id: kind,
            label: say(TEXTS.left, { kind: timeOffKinds[kind].label[language] }),
            value: countLeft(requests, kind),
          })),
          ...(coming.length ? [{ id: 'coming', label: say(TEXTS.coming), value: table }] : []),
        ],
        footerProps: {
          actions: [{ id: 'open', label: say(TEXTS.plan), onClick: toPageEvent(PAGE) }],
        },
      },
    },
  };
}

const toPeriodText = ({ from, to }: { from: string; to: string }, { language }: Asker) =>
  formatPeriod({ from: Temporal.PlainDate.from(from), to: Temporal.PlainDate.from(to) }, language);

/** A form for days off, filled in as far as the question was understood. */
export function askForTimeOff(question: Question): Answer {
  const { asker, period } = question;
  const { say, language } = asker;
  const words = toWords(question.text);
  const from = period?.from;
  // A length in the question matters only if the period is a single day, which is then taken as
  // the start. With Monday the 1st and a length of 10, the form ends on Friday the 12th; with a
  // longer period, its own end is kept.
  const length = period?.from.equals(period.to) ? findLength(words) : undefined;
  const to = from && length ? addWorkdays(from, length) : period?.to;
  // Looks for the word in all three languages, whichever the asker uses, and also within longer
  // words: `pflegezeit` counts as care.
  const isCare = Object.values(CARE).some((name) => words.includes(name));
  const options = (Object.keys(timeOffKinds) as TimeOffKind[]).map((id) => ({
    value: id,
    label: timeOffKinds[id].label[language],
  }));
  // Without a period in the question, both dates have no value, and the user has to enter them
  // because they are required.
  const fields = [
    {
      name: 'kind',
      type: 'select',
      userLabel: say(TEXTS.kind),
      isRequired: true,
      value: isCare ? 'CARE_LEAVE' : 'VACATION',
      fieldConfig: { options },
    },
    {
      name: 'from',
      type: 'date',
      userLabel: say(TEXTS.from),
      isRequired: true,
      value: from?.toString(),
    },
    {
      name: 'to',
      type: 'date',
      userLabel: say(TEXTS.to),
      isRequired: true,
      value: to?.toString(),
    },
    {
      name: 'half_day',
      type: 'checkbox',
      userLabel: say(TEXTS.half),
      value: Object.values(HALF).some((name) => words.includes(` ${name}`)),
    },
    {
      name: 'reason',
      type: 'textarea',
      userLabel: say(TEXTS.reason),
      isRequired: true,
      conditionalOn: 'half_day',
      conditionalValue: 'true',
    },
  ];
  return {
    message: {
      type: 'quickform',
      response: {
        form_name: say(TEXTS.form),
        message: say(TEXTS.check),
        fields,
        confirm_action: say(TEXTS.send),
        cancel_action: say(TEXTS.drop),
        actions: [{ label: say(TEXTS.balance), instructions: 'balance' }],
      },
    },
    // The cast changes nothing at run time: `requestTimeOff` gets the values as the client sent
    // them.
    onAccept: (accepting, payload) => sendRequest(accepting, payload as WantedTimeOff),
    onInstructions: (accepting) => showOwnDaysOff({ asker: accepting }),
  };
}

function sendRequest(asker: Asker, wanted: WantedTimeOff): Answer {
  const { service, person, language, say } = asker;
  const today = getToday(asker);
  const requests = getTimeOffRequests(service, person, today);
  const request = requestTimeOff(requests, person, wanted ?? {}, today, language);
  // Built after `requestTimeOff`, from the request it returned and the same array it was given.
  // Counting the days left before that call would tell the state before the request.
  const values = {
    period: toPeriodText(request, asker),
    days: formatDays(request.days, language),
    left: formatDays(countLeft(requests, request.kind), language),
  };
  return { message: say(TEXTS.sent, values), sources: [linkPage(PAGE, say(TEXTS.open))] };
}

/** The number of workdays that the question asks for, in digits or in words. */
function findLength(words: string) {
  const [, count = '', unit = ''] =
    / (\d+|\p{L}+) (?:\p{L}+ )?(days?|tage?|jours?|weeks?|wochen?|semaines?) /u.exec(words) ?? [];
  // `Number` gives NaN for a word, so the lists in `NUMBERS` come next. A word in none of them
  // gives -1 + 1 = 0, which `askForTimeOff` treats like no length at all.
  const number = Number(count) || NUMBERS.findIndex((names) => names.includes(count)) + 1;
  // “Weeks”, “Wochen” and “semaines” start with w or s, the words for days don't. A week has five
  // workdays, so “3 weeks” gives 15.
  return /^(w|s)/.test(unit) ? number * 5 : number;
}

/**
 * A row's position is its value less one, so the order carries the meaning: a row for six would
 * have to follow the last one.
 */
const NUMBERS = [
  ['a', 'one', 'einen', 'ein', 'eine', 'un', 'une'],
  ['two', 'zwei', 'deux'],
  ['three', 'drei', 'trois'],
  ['four', 'vier', 'quatre'],
  ['five', 'funf', 'cinq'],
];

/** The last day of a period of `count` workdays. */
function addWorkdays(from: Temporal.PlainDate, count: number) {
  let day = from;
  // The first day counts itself if it is a weekday; `dayOfWeek` runs from 1 for Monday to 7 for
  // Sunday. Three workdays from Friday the 5th leave 2 to find: the 6th and 7th are passed over,
  // and the 9th is the last. From a Saturday, one workday ends on the Monday after.
  for (let left = count - (day.dayOfWeek < 6 ? 1 : 0); left > 0; ) {
    day = day.add({ days: 1 });
    if (day.dayOfWeek < 6) left -= 1;
  }
  return day;
}

const CARE = text('care', 'pflege', 'aidant');
/**
 * `askForTimeOff` puts a space in front, so `halb` also finds `halben`, but not `deshalb`.
 */
const HALF = text('half', 'halb', 'demi');

const TEXTS = {
  title: text('Your next days off', 'Ihre nächsten freien Tage', 'Vos prochains congés'),
  none: text('None planned', 'Keine geplant', 'Aucun prévu'),
  left: text('{kind}: days left', '{kind}: Tage übrig', '{kind} : jours restants'),
  coming: text('Planned', 'Geplant', 'Prévus'),
  period: text('When', 'Wann', 'Quand'),
  days: text('Days', 'Tage', 'Jours'),
  kind: text('Type', 'Art', 'Type'),
  state: text('State', 'Stand', 'État'),
  approved: text('Approved', 'Genehmigt', 'Approuvé'),
  pending: text('Waiting', 'Offen', 'En attente'),
  open: text('Time off', 'Abwesenheiten', 'Congés'),
  plan: text('Plan time off', 'Urlaub planen', 'Planifier des congés'),
  form: text('Time off', 'Abwesenheiten', 'Congés'),
  check: text(
    'Check that I got this right. Then I’ll send it to your manager.',
    'Prüfen Sie, was ich verstanden habe. Dann sende ich den Antrag ab.',
    'Vérifiez ce que j’ai compris. Ensuite, j’envoie la demande.',
  ),
  from: text('First day', 'Erster Tag', 'Premier jour'),
  to: text('Last day', 'Letzter Tag', 'Dernier jour'),
  half: text('Half a day', 'Halber Tag', 'Demi-journée'),
  reason: text('Reason', 'Grund', 'Motif'),
  send: text('Send request', 'Antrag senden', 'Envoyer la demande'),
  drop: text('Don’t send', 'Nicht senden', 'Ne pas envoyer'),
  balance: text('How much is left?', 'Wie viel ist übrig?', 'Combien reste-t-il ?'),
  sent: text(
    'Your request was sent: **{period}**, {days}. Left: {left}.',
    'Ihr Antrag ist gesendet: **{period}**, {days}. Übrig: {left}.',
    'Votre demande est envoyée : **{period}**, {days}. Restent : {left}.',
  ),
};
