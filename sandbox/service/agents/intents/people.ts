/*
 * Answers questions about employees: with a card, with details for other answers, with a list of
 * those who lack a bank account, or with a choice if a name fits several people. `showPerson`
 * answers everybody but leaves out its tables for readers without the right to them, while
 * `listWithoutBankAccount` calls `requireManager` for the whole answer. `tellDetails` makes no
 * such check, and gives just what the card shows to every reader. `askWho` returns complete
 * questions, so that a click asks again without the doubt.
 */
import { Temporal } from 'temporal-polyfill';
import { getEmployer } from '../../data/companies';
import { type Employee, nameOfEmployee } from '../../data/employees';
import { createJobHistory } from '../../data/jobHistory';
import { text } from '../../data/languages';
import { timeOffKinds } from '../../data/timeOff';
import { settingsOf } from '../../data/users';
import { getDepartment } from '../../data/workplaces';
import { formatDay, formatPeriod } from '../../dayFormats';
import { getTimeOffRequests } from '../../timeOff';
import type { Answer, Asker } from '../Answer';
import { linkPage } from '../pages';
import { listPeople, type Mention, type Question, toWords } from '../Question';
import { requireManager } from '../rights';
import { escapeMarkdown } from '../writing';

/** A card about an employee. Only managers and the employee see the jobs and the time off. */
export function showPerson({ asker, people, today }: Question): Answer {
  const { say, language, person: reader, service } = asker;
  // Without a named person, the card is about the reader. Of several, the first is shown.
  const person = people[0] ?? reader;
  const toDay = (date: string, options: Intl.DateTimeFormatOptions = { dateStyle: 'long' }) =>
    formatDay(Temporal.PlainDate.from(date), language, options);
  // The ids are also keys of `TEXTS`, and `as const` keeps them literal so that the compiler can
  // check this.
  const items = [
    { id: 'department', value: getDepartment(person).display_name },
    { id: 'employer', value: getEmployer(person.ein_id).display_name },
    { id: 'email', value: person.email },
    { id: 'phone', value: person.phone },
    { id: 'since', value: toDay(person.hired_on) },
  ] as const;
  const isOpen = settingsOf(reader).isManager || person === reader;
  // Somebody without a stored history gets one from `createJobHistory`, for this card alone: it
  // isn't put into the map here.
  const jobs = service.data.jobHistories.get(person.account_id) ?? createJobHistory(person);
  // Skips the lookup for other readers, but that alone hides nothing: `tables` is built in any
  // case, with the jobs in it. The second check of `isOpen`, at the sections, is what keeps both
  // tables from the card.
  const absences = isOpen
    ? getTimeOffRequests(service, person, today).filter(({ status }) => status !== 'WITHDRAWN')
    : [];
  // Each column's name has to be a key of the rows below it and of `TEXTS`, which gives its title.
  const tables = [
    {
      label: say(TEXTS.jobs),
      isExpanded: true,
      columns: ['job', 'from'] as const,
      rows: jobs.map(({ job, effective_from }) => ({
        job: job.display_name,
        from: toDay(effective_from),
      })),
    },
    {
      label: say(TEXTS.timeOff),
      isExpanded: false,
      columns: ['period', 'kind'] as const,
      rows: absences.map(({ from, to, kind }) => ({
        period: formatPeriod(
          { from: Temporal.PlainDate.from(from), to: Temporal.PlainDate.from(to) },
          language,
        ),
        kind: timeOffKinds[kind].label[language],
      })),
    },
  ];
  return {
    message: {
      type: 'composite_card',
      response: {
        headerProps: {
          title: nameOfEmployee(person),
          secondaryTitle: person.job.display_name,
          iconProps: { icon: 'icon-username' },
          headingLevel: 3,
        },
        sections: [
          {
            type: 'fields',
            items: items.flatMap(({ id, value }) =>
              value ? { id, value, label: say(TEXTS[id]) } : [],
            ),
          },
          ...(isOpen ? tables : []).map(({ columns, rows, ...section }) => ({
            ...section,
            type: 'table',
            count: rows.length,
            table: {
              columns: columns.map((name) => ({
                field_name: name,
                column_title: say(TEXTS[name]),
              })),
              rows,
            },
          })),
        ],
      },
    },
  };
}

/** The details about an employee for which the question asks besides, such as the phone number. */
export function tellDetails({ asker: { say }, text: question }: Question, person: Employee) {
  const words = toWords(question);
  const details = [
    { id: 'phone', value: person.phone, names: / (phone|telefon|telefonnummer|telephone) / },
    { id: 'email', value: person.email, names: / (e mail|email|mail) / },
    { id: 'job', value: person.job.display_name, names: / (job|tatigkeit|beruf|poste) / },
    {
      id: 'department',
      value: getDepartment(person).display_name,
      names: / (department|abteilung|service) /,
    },
  ] as const;
  // Each pattern is tested by itself, so a question for phone and email gives two lines, in the
  // order of the list above. A missing value shows as a dash here, while the card omits it,
  // because the user asked for it. Without a match the result is empty, which `tellHours` leaves
  // out.
  return details
    .filter(({ names }) => names.test(words))
    .map(({ id, value }) => `- ${say(TEXTS[id])}: **${escapeMarkdown(value || '–')}**`)
    .join('\n');
}

/** Lists the employees without a bank account for their pay. */
export function listWithoutBankAccount(question: Question): Answer {
  const { asker } = question;
  const { name, people } = listPeople(question, 'all');
  // Needs the people from `listPeople`, but comes before anybody without an account is picked out.
  requireManager(asker, people);
  const missing = people.filter(({ hasBankAccount }) => !hasBankAccount);
  const values = { name: escapeMarkdown(name), count: missing.length };
  const names = missing.map((person) => `- ${escapeMarkdown(nameOfEmployee(person))}`);
  return {
    message: [asker.say(TEXTS.noAccount, values), names.join('\n')].join('\n\n'),
    sources: [linkPage('reports/library/people', asker.say(TEXTS.people))],
  };
}

/** Asks which employee is meant. Each suggestion repeats the question with a full name. */
export function askWho({ say }: Asker, question: string, { name, people }: Mention): Answer {
  const toSuggestion = (person: Employee) => ({
    id: person.account_id,
    suggestion: replaceName(question, name, nameOfEmployee(person)),
  });
  // Counts everybody with this name, even if there are more than the six who get a suggestion.
  const message = say(TEXTS.whom, { count: people.length });
  const suggestions = people.slice(0, 6).map(toSuggestion);
  return { message: { type: 'clickable_suggestions', response: { message, suggestions } } };
}

/** Replaces the name in the question with the full name, or adds the full name at the end. */
function replaceName(question: string, name: string, wholeName: string) {
  // Accepts the name with an added s, too: for `mia`, both `mia` and `mias` match. The full name
  // then replaces the whole word, including the s.
  const isName = (word: string) => [name, `${name}s`].includes(toWords(word).trim());
  // The group in the pattern makes `split` keep the separators, so `join('')` restores spaces and
  // marks as they were: “Mia, please” becomes “Mia”, “,”, an empty piece, “ ” and “please”.
  const words = question.split(/(\s+|[?!,;:]+)/);
  // Asked first, because `map` alone would return the question unchanged if no piece matches, and
  // the suggestion would leave it as open as before who is meant.
  return words.some(isName)
    ? words.map((word) => (isName(word) ? wholeName : word)).join('')
    : `${question} (${wholeName})`;
}

/**
 * The ids of fields, details and columns above are looked up here, so a renamed key has to change
 * in both places.
 */
const TEXTS = {
  noAccount: text(
    '**{name}**: {count} without a bank account.',
    '**{name}**: {count} ohne Bankkonto.',
    '**{name}** : {count} sans compte bancaire.',
  ),
  people: text('People', 'Personen', 'Personnes'),
  whom: text(
    '{count} people have this name. Who do you mean?',
    '{count} Personen heißen so. Wen meinen Sie?',
    '{count} personnes portent ce nom. De qui s’agit-il ?',
  ),
  department: text('Department', 'Abteilung', 'Service'),
  employer: text('Employer', 'Arbeitgeber', 'Employeur'),
  email: text('Email', 'E-Mail', 'E-mail'),
  phone: text('Phone', 'Telefon', 'Téléphone'),
  since: text('With us since', 'Bei uns seit', 'Chez nous depuis'),
  jobs: text('Jobs', 'Tätigkeiten', 'Postes'),
  job: text('Job', 'Tätigkeit', 'Poste'),
  from: text('From', 'Ab', 'Depuis'),
  timeOff: text('Time off', 'Abwesenheiten', 'Absences'),
  period: text('When', 'Wann', 'Quand'),
  kind: text('Type', 'Art', 'Type'),
};
