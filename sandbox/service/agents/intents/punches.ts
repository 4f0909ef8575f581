/*
 * Lets managers complete days without a clock-out and approve the hours of the last pay period. An
 * answer first shows a table, and its onAccept callback acts later, with the asker who accepts.
 * For chosen people, the accepted rows go through `save` to correctPunches, and refusals come back
 * with the employees' names. For the whole company, the table loads and saves its rows through an
 * endpoint instead. Approvals end up as keys in service.data.approvedHours.
 */
import { text } from '../../data/languages';
import { correctPunches, listWrongPunches, type WrongPunch } from '../../punches';
import { readTeamHours } from '../../readTeamHours';
import { Refusal, refuse } from '../../refusals';
import type { Answer, Asker } from '../Answer';
import { linkPage } from '../pages';
import { listPeople, type Question } from '../Question';
import { requireManager } from '../rights';
import { escapeMarkdown, formatHours } from '../writing';

/** Days on which employees forgot to clock out. For the whole company, the table loads them by page. */
export function showWrongPunches(question: Question): Answer {
  const { asker } = question;
  const { say, service, request } = asker;
  // Called without a list of people, this lets only managers pass, even if they ask about their
  // own punches.
  requireManager(asker);
  const { people, name: plainName } = listPeople(question, 'team');
  const name = escapeMarkdown(plainName);
  // Both kinds of table share these texts and columns. The field names are the keys of the rows,
  // and `save` reads `end` back under the same name.
  const response = {
    table_name: say(TEXTS.wrong, { name }),
    description: say(TEXTS.correct),
    confirm_action: say(TEXTS.save),
    cancel_action: say(TEXTS.leave),
    columns: [
      { field_name: 'employee', column_title: say(TEXTS.person), isFrozen: true, isSortable: true },
      { field_name: 'day', column_title: say(TEXTS.day), isSortable: true },
      // The column for the missing time comes before the other times, so that it is visible on phones.
      { field_name: 'end', column_title: say(TEXTS.end), type: 'textInput' },
      { field_name: 'start', column_title: say(TEXTS.start), type: 'textInput' },
      { field_name: 'break_minutes', column_title: say(TEXTS.break), type: 'number' },
    ],
  };
  if (question.group === 'all') {
    const endpoint = '/ui/time/wrong-punches';
    const api = { getRowsEndpoint: endpoint, saveEndpoint: endpoint };
    // This table has its own button for saving, so the reply's button only says "done".
    const labels = { confirm_action: say(TEXTS.done), cancel_action: say(TEXTS.leave) };
    // The labels are spread after `response`, so that "Done" replaces "Save". The rows stay empty
    // here, because the table fetches them from the endpoint.
    return {
      message: {
        type: 'paginatorAdvanceTable',
        response: { ...response, ...labels, rows: [], config: { api } },
      },
      // Only confirms the changes, since the table has already saved them.
      onAccept: (accepting) => ({ message: accepting.say(TEXTS.saved) }),
    };
  }
  const rows = listWrongPunches(service, request, people);
  if (!rows.length) return { message: say(TEXTS.allRight, { name }) };
  return {
    message: { type: 'advanceTable', response: { ...response, rows, config: {} } },
    // The question is still the one that created the table, while `accepting` and the payload
    // belong to the acceptance.
    onAccept: (accepting, payload) => save(accepting, question, payload),
  };
}

/** Saves the rows that have an end time. Rows without one stay open. */
function save(asker: Asker, question: Question, payload: unknown): Answer {
  // The cast checks nothing at run time. A missing payload, response or list of rows becomes an
  // empty list, which leads to the same refusal as rows without an end.
  const { response } = (payload ?? {}) as { response?: { rows?: Partial<WrongPunch>[] } };
  const filled = (response?.rows ?? []).filter(({ end }) => end);
  if (!filled.length) throw refuse(asker.say(TEXTS.noEnd));
  // Determines the people anew for the asker who accepts, so that correctPunches doesn't work with
  // the list from the time when the table was shown.
  const { people } = listPeople({ ...question, asker }, 'team');
  try {
    const count = correctPunches(asker.service, asker.request, people, filled);
    return { message: asker.say(TEXTS.corrected, { count }) };
  } catch (refusal) {
    // Nothing is swallowed here: `explain` returns either a refusal with names or the original
    // error, and both are thrown.
    throw explain(refusal, filled);
  }
}

/** Adds the employees' names to the reasons for which their rows were refused. */
function explain(refusal: unknown, rows: Partial<WrongPunch>[]) {
  if (!(refusal instanceof Refusal)) return refusal;
  const reasons = refusal.body as Record<string, string[]>;
  // The body of the refusal maps row keys to reasons. If it holds "A." and "B." for the key of
  // Ana's row, the new reason is "Ana: A. B.". If no key fits a row, the original refusal is kept.
  const refused = rows.filter(({ key = '' }) => reasons[key]);
  if (!refused.length) return refusal;
  return refuse(
    ...refused.map(({ key = '', employee }) => `${employee}: ${reasons[key]?.join(' ')}`),
  );
}

/** Hours of the last pay period that the manager can approve. Days without an end have to be completed first. */
export function showHoursToConfirm(question: Question): Answer {
  const { asker } = question;
  const { say, service, request } = asker;
  const { people, name: plainName } = listPeople(question, 'team');
  const name = escapeMarkdown(plainName);
  // The ids become strings because they are compared with a part of the row's key: in "1001 7",
  // the account is the text before the space.
  const accounts = new Set(people.map(({ account_id }) => String(account_id)));
  const { from, employers } = readTeamHours(service, request);
  const open = employers
    .flatMap(({ rows }) => rows)
    .filter(({ locked }) => !locked)
    .filter(({ key }) => accounts.has(key.split(' ')[0] ?? ''));
  if (!open.length) return { message: say(TEXTS.nothingOpen, { name }) };
  // The cells are for reading only, since the hours are already formatted: 9150 minutes appear as
  // "152:30".
  return {
    message: {
      type: 'table',
      response: {
        table_name: say(TEXTS.toConfirm, { name }),
        confirm_action: say(TEXTS.confirm),
        cancel_action: say(TEXTS.later),
        columns: [
          { field_name: 'display_name', column_title: say(TEXTS.person), isSortable: true },
          { field_name: 'job', column_title: say(TEXTS.job), isSortable: true },
          { field_name: 'hours', column_title: say(TEXTS.hours) },
        ],
        rows: open.map(({ display_name, job, total_minutes }) => ({
          display_name,
          job,
          hours: formatHours(total_minutes),
        })),
        config: { isReadOnly: true },
      },
    },
    onAccept: (accepting) => {
      // Checks the rights of the person who accepts, before the first approval is stored.
      requireManager(accepting);
      // Approves the rows that the table showed. Keys such as "2027-02-15 1001 7" must have
      // exactly the form that createApprovals looks up, or the hours wouldn't count as approved.
      // Accepting twice changes nothing, since a set holds each key once.
      for (const { key } of open) service.data.approvedHours.add(`${from} ${key}`);
      return {
        message: accepting.say(TEXTS.confirmed, { count: open.length }),
        sources: [linkPage('team/hours', accepting.say(TEXTS.teamHours))],
      };
    },
  };
}

/**
 * The languages are in the order English, German, French. Placeholders such as {name} and {count}
 * must keep their names in each of them, because the calls of `say` pass the values under these
 * names.
 */
const TEXTS = {
  wrong: text(
    'Missing punches: {name}',
    'Fehlende Stempelungen: {name}',
    'Pointages manquants : {name}',
  ),
  correct: text(
    'Enter when these days ended, such as “5:30 pm”. Days you leave empty won’t change.',
    'Tragen Sie ein, wann diese Tage endeten, als „17:30“. Was leer ist, bleibt offen.',
    'Indiquez la fin de ces journées, comme « 17:30 ». Ce qui est vide reste ouvert.',
  ),
  allRight: text(
    'No punches are missing ({name}).',
    'Es fehlen keine Stempelungen ({name}).',
    'Il ne manque aucun pointage ({name}).',
  ),
  noEnd: text(
    'Enter the end of at least one day.',
    'Tragen Sie mindestens ein Tagesende ein.',
    'Indiquez au moins une fin de journée.',
  ),
  corrected: text(
    'Days completed: {count}.',
    'Vervollständigte Tage: {count}.',
    'Journées complétées : {count}.',
  ),
  saved: text(
    'The timesheets are up to date.',
    'Die Stundenzettel sind auf dem neuesten Stand.',
    'Les feuilles de temps sont à jour.',
  ),
  person: text('Person', 'Person', 'Personne'),
  day: text('Day', 'Tag', 'Jour'),
  start: text('Start', 'Beginn', 'Début'),
  end: text('End', 'Ende', 'Fin'),
  break: text('Break (min)', 'Pause (Min.)', 'Pause (min)'),
  save: text('Save', 'Speichern', 'Enregistrer'),
  done: text('Done', 'Fertig', 'Terminé'),
  leave: text('Leave as it is', 'So lassen', 'Laisser ainsi'),
  later: text('Later', 'Später', 'Plus tard'),
  toConfirm: text(
    'Hours to approve: {name}',
    'Zu genehmigen: {name}',
    'Heures à approuver : {name}',
  ),
  nothingOpen: text(
    'No hours to approve ({name}).',
    'Keine Stunden zu genehmigen ({name}).',
    'Aucune heure à approuver ({name}).',
  ),
  confirm: text('Approve all', 'Alle genehmigen', 'Tout approuver'),
  confirmed: text(
    'The hours were approved. Rows: {count}.',
    'Die Stunden sind genehmigt. Zeilen: {count}.',
    'Les heures sont approuvées. Lignes : {count}.',
  ),
  job: text('Job', 'Tätigkeit', 'Poste'),
  hours: text('Hours', 'Stunden', 'Heures'),
  teamHours: text('Hours of the team', 'Stunden des Teams', 'Heures de l’équipe'),
};
