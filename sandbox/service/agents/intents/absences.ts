/*
 * Answers managers' questions about who is off and whether the remaining hours suffice, and
 * explains why the assistant doesn't decide requests itself. showAbsences and checkCoverage both
 * start with findAbsences, which picks the people, checks the asker's rights and collects the
 * requests that touch the period. Both then go through the period by workday, one to fill a
 * calendar and the other to add up planned and missing minutes. explainDecision stands apart: it
 * looks at the wording alone and returns `undefined` to let its caller go on.
 */
import type { Temporal } from 'temporal-polyfill';
import { nameOfEmployee } from '../../data/employees';
import { text } from '../../data/languages';
import { startOfWeek, type TimeOffRequest, timeOffKinds } from '../../data/timeOff';
import { getWorkedMinutes } from '../../data/workdays';
import { formatDay, formatPeriod, SHORT_DAY } from '../../dayFormats';
import { getTimeOffRequests } from '../../timeOff';
import type { Answer } from '../Answer';
import type { Period } from '../findPeriod';
import { linkPage } from '../pages';
import { type Group, listPeople, type Question, toWords } from '../Question';
import { requireManager } from '../rights';
import { createChart, drawChart, escapeMarkdown, toHours, writeTable } from '../writing';

/** A calendar that shows who is off. */
export function showAbsences(question: Question): Answer {
  const { asker, today } = question;
  const { say, language } = asker;
  // Both ends count, so 27 days later makes a span of 28 days, or four full weeks. That stays
  // below the 31 days at which listWorkdays stops.
  const period = question.period ?? { from: today, to: today.add({ days: 27 }) };
  const { name, absences } = findAbsences(question, period, 'all');
  // Splits each request into one event per workday within the period. A request from Thursday to
  // the next Tuesday gives four events, because Saturday and Sunday are left out.
  const events = absences.flatMap(({ person, request }) =>
    listDays(request, period).map((day) => ({
      id: `${person.account_id} ${day}`,
      date: day.toString(),
      title: nameOfEmployee(person),
      type: request.kind.toLowerCase().replace('_', '-'),
      description: timeOffKinds[request.kind].label[language],
    })),
  );
  // Tests the events rather than the absences, because a request that covers just a weekend yields
  // no event. Past this point there is at least one, which `initial_date` relies on.
  if (!events.length) {
    const values = { name: escapeMarkdown(name), period: formatPeriod(period, language) };
    return { message: say(TEXTS.nobody, values) };
  }
  // Events are grouped by person, so the first one isn't necessarily the earliest. Dates in the
  // form YYYY-MM-DD sort correctly as text, and the calendar opens on the first day with an
  // absence.
  const config = {
    initial_date: events.map(({ date }) => date).sort()[0],
    date_format: say(TEXTS.dateFormat),
    min_date: period.from.toString(),
    max_date: period.to.toString(),
  };
  const calendar_name = say(TEXTS.title, { name });
  return { message: { type: 'calendar', response: { calendar_name, events, config } } };
}

/** If the user wants a request for time off to be decided, says who can do that. Otherwise `undefined`. */
export function explainDecision({ asker, text: question }: Question): Answer | undefined {
  const words = toWords(question);
  const isRefusal = REFUSE.test(words);
  if (!isRefusal && !APPROVE.test(words)) return undefined;
  // Comes after the early return on purpose: the days-off intent sends all its questions through
  // here first, and employees who just want time off must not be stopped by a check for managers.
  requireManager(asker);
  if (isRefusal) return { message: asker.say(TEXTS.refuse) };
  const requests = linkPage('team/timeOffRequests', asker.say(TEXTS.requests));
  return { message: asker.say(TEXTS.approve), sources: [requests] };
}

/**
 * The spaces make both patterns match whole words, so each form needs its own entry: "refuse"
 * doesn't cover "refused". A question that contains words from both lists counts as a refusal.
 */
const REFUSE = / (refuse|reject|decline|deny|ablehnen|lehne|lehn|refuser|rejeter|rejette) /;
const APPROVE = / (approve|genehmigen|genehmige|approuver|approuve) /;

/** Whether enough of the planned hours remain while some employees are off. */
export function checkCoverage(question: Question): Answer {
  const { asker, today, isChart } = question;
  const { say, language } = asker;
  const period = question.period ?? nextWeek(today);
  const { name, people, absences } = findAbsences(question, period, 'team');
  // `planned` includes the people who are away, so `missing` is a part of it and the difference is
  // what remains. Sums stay in minutes until they are shown, so rounding can't build up.
  const days = listWorkdays(period).map((day) => {
    const away = absences.filter(({ request }) => isOn(request, day)).map(({ person }) => person);
    const planned = people.reduce((sum, person) => sum + getWorkedMinutes(person, day), 0);
    const missing = away.reduce((sum, person) => sum + getWorkedMinutes(person, day), 0);
    return { day, away, planned, missing };
  });
  const [planned, missing] = [
    days.reduce((sum, day) => sum + day.planned, 0),
    days.reduce((sum, day) => sum + day.missing, 0),
  ];
  const names = days.map(({ day }) => formatDay(day, language, SHORT_DAY));
  const chart = createChart(say(TEXTS.coverage, { name }), say(TEXTS.hours), names, [
    { name: say(TEXTS.there), data: days.map((day) => toHours(day.planned - day.missing)) },
    { name: say(TEXTS.missing), data: days.map((day) => toHours(day.missing)) },
  ]);
  if (isChart) return { message: { type: 'highchart', response: { chart } } };
  // Judges the period as a whole, not each day. Five people with 8 hours on five days have 12,000
  // planned minutes, so 1,200 may be missing. One person off for two days (960) passes, for three
  // days (1,440) doesn't. Exactly a tenth still passes, and so does a period without planned
  // hours.
  const isEnough = missing <= planned * MAX_MISSING_SHARE;
  // These values go into Markdown, hence the escaped name. The set counts a person with several
  // requests once.
  const values = {
    name: escapeMarkdown(name),
    period: formatPeriod(period, language),
    count: new Set(absences.map(({ person }) => person)).size,
    all: people.length,
    hours: toHours(planned - missing),
    planned: toHours(planned),
  };
  const table = writeTable(
    [say(TEXTS.day), say(TEXTS.away), say(TEXTS.missing)],
    days.map(({ away, missing }, index) => [
      names[index] ?? '',
      away.map((person) => escapeMarkdown(nameOfEmployee(person))).join(', ') || '–',
      toHours(missing).toLocaleString(language),
    ]),
  );
  const verdict = say(isEnough ? TEXTS.holds : TEXTS.breaks, values);
  return {
    message: [`${say(TEXTS.summary, values)} ${verdict}`, table, drawChart(chart)].join('\n\n'),
    sources: [linkPage('team/hours', say(TEXTS.teamHours))],
  };
}

/** The share of planned hours that may be lost to absences. Above it, too few employees are at work. */
const MAX_MISSING_SHARE = 0.1;

const nextWeek = (today: Temporal.PlainDate) => {
  const from = startOfWeek(today).add({ weeks: 1 });
  return { from, to: from.add({ days: 4 }) };
};

/**
 * Rights are checked against exactly the people found, before any of their requests is read. The
 * result keeps the group's name and people next to the absences.
 */
function findAbsences(question: Question, period: Period, otherwise: Group) {
  const { asker, today } = question;
  const group = listPeople(question, otherwise);
  requireManager(asker, group.people);
  const absences = group.people.flatMap((person) =>
    getTimeOffRequests(asker.service, person, today)
      .filter(({ status, from, to }) => {
        // Two spans overlap if each begins no later than the other ends. A request from June 12 to
        // 16 meets a period from June 8 to 12, as both share the 12th. Comparing text works
        // because the dates are written as YYYY-MM-DD.
        const isMet = from <= period.to.toString() && to >= period.from.toString();
        return isMet && status !== 'WITHDRAWN';
      })
      .map((request) => ({ person, request })),
  );
  return { ...group, absences };
}

const isOn = ({ from, to }: TimeOffRequest, day: Temporal.PlainDate) =>
  from <= day.toString() && to >= day.toString();

const listDays = (request: TimeOffRequest, period: Period) =>
  listWorkdays(period).filter((day) => isOn(request, day));

/** The workdays of a period, at most those of its first 31 days. */
function listWorkdays({ from, to }: Period) {
  // Adds 1 because both ends count: June 1 to June 5 is 4 days apart but 5 days long. The cap
  // applies to calendar days, before weekends are dropped. If `to` lies before `from`, the list is
  // empty.
  const length = Math.min(from.until(to).days + 1, 31);
  return Array.from({ length }, (_, days) => from.add({ days })).filter((day) => day.dayOfWeek < 6);
}

/**
 * Placeholders have to match the keys passed to `say` in all three languages. `dateFormat` isn't a
 * sentence but the pattern that the calendar receives in its config.
 */
const TEXTS = {
  dateFormat: text('MMMM D', 'D. MMMM', 'D MMMM'),
  title: text('Days off: {name}', 'Abwesend: {name}', 'Absences : {name}'),
  nobody: text(
    'Nobody is off ({name}, {period}).',
    'Es fehlt niemand ({name}, {period}).',
    'Personne n’est absent ({name}, {period}).',
  ),
  summary: text(
    'People off: **{count} of {all}** ({name}, {period}).',
    'Abwesend: **{count} von {all}** Personen ({name}, {period}).',
    'Absents : **{count} sur {all}** ({name}, {period}).',
  ),
  holds: text(
    'There are enough hours: {hours} of {planned} remain.',
    'Die Stunden reichen: {hours} von {planned} bleiben.',
    'Les heures suffisent : il en reste {hours} sur {planned}.',
  ),
  breaks: text(
    '**There aren’t enough hours:** only {hours} of {planned} remain.',
    '**Die Stunden reichen nicht:** Nur {hours} von {planned} bleiben.',
    '**Les heures ne suffisent pas :** il n’en reste que {hours} sur {planned}.',
  ),
  coverage: text('Planned hours: {name}', 'Geplante Stunden: {name}', 'Heures prévues : {name}'),
  day: text('Day', 'Tag', 'Jour'),
  hours: text('Hours', 'Stunden', 'Heures'),
  away: text('Off', 'Abwesend', 'Absents'),
  there: text('There', 'Anwesend', 'Présents'),
  missing: text('Hours missing', 'Fehlende Stunden', 'Heures manquantes'),
  refuse: text(
    'I can’t refuse time off. Only the person who asked for it can withdraw the request.',
    'Ich kann keine Abwesenheit ablehnen. Nur wer sie beantragt hat, kann den Antrag zurückziehen.',
    'Je ne peux pas refuser un congé. Seule la personne qui l’a demandé peut retirer sa demande.',
  ),
  approve: text(
    'I can’t approve time off, but you can: on the page “Time off requests”.',
    'Ich kann keine Abwesenheit genehmigen, aber Sie können es: auf der Seite „Abwesenheitsanträge“.',
    'Je ne peux pas approuver un congé, mais vous le pouvez, sur la page « Demandes de congé ».',
  ),
  requests: text('Time off requests', 'Abwesenheitsanträge', 'Demandes de congé'),
  teamHours: text('Hours of the team', 'Stunden des Teams', 'Heures de l’équipe'),
};
