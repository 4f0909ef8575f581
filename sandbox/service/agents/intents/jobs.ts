/*
 * Handles work that goes on after the first reply, by answers that carry functions for later.
 * `onAccept` runs when the user agrees, `onExecute` when the client sends the tool message back,
 * and `next` gives `undefined` until there is a result. `recalculate` follows a job of the service
 * this way, from the offer to `reportJob`. `planStaffing` has no job behind it: `workFor` compares
 * the clock with a fixed end, and `reportStaffing` calculates once that has passed. Both check for
 * a manager before they do anything else.
 */
import { Temporal } from 'temporal-polyfill';
import { now } from '../../clock';
import { isFilterMatch } from '../../data/filterConditions';
import { text } from '../../data/languages';
import { NOT_NEWLY_HIRED, NOT_NEWLY_HIRED_NAME } from '../../data/selections';
import { startOfWeek } from '../../data/timeOff';
import { formatPeriod } from '../../dayFormats';
import { startJob } from '../../startJob';
import type { Answer, Asker } from '../Answer';
import { linkPage } from '../pages';
import { getToday, listColleagues, listPeople, type Question, toWords } from '../Question';
import { requireManager } from '../rights';
import { createChart, drawChart, escapeMarkdown } from '../writing';

const PAGE = 'team/timesheets';

/**
 * Calculates this week's hours again, in a job of the service. If the question names another week, or
 * exceptions other than new employees, the answer says that this isn't possible.
 */
export function recalculate(question: Question): Answer {
  const { asker, period, today } = question;
  const { say, language } = asker;
  requireManager(asker);
  const monday = startOfWeek(today);
  const week = formatPeriod({ from: monday, to: monday.add({ days: 6 }) }, language);
  const days = period ? [period.from, period.to] : [];
  // `every` is true for an empty list, so a question without a period passes as this week. Both
  // ends have to lie in it: a period from this week into the next doesn't.
  const isThisWeek = days.every((day) => startOfWeek(day).equals(monday));
  // Another week doesn't end the matter: this sentence goes ahead of the offer to recalculate the
  // current week, or ahead of the refusal of exceptions.
  const limit = isThisWeek ? [] : [say(TEXTS.onlyThisWeek)];
  const words = toWords(question.text);
  // The filter below can leave out new employees and nobody else. A question that names people
  // besides is therefore not taken for this case and ends in the refusal.
  const isWithoutNew = EXCEPT_NEW.test(words) && !question.people.length;
  if (EXCEPT.test(words) && !isWithoutNew) {
    return {
      message: [...limit, say(TEXTS.noExceptions, { week })].join(' '),
      sources: [linkPage(PAGE, say(TEXTS.page))],
    };
  }
  const all = listPeople(question, 'all');
  const people = isWithoutNew
    ? all.people.filter((person) => isFilterMatch(person, NOT_NEWLY_HIRED))
    : all.people;
  const name = isWithoutNew ? `${all.name} – ${say(NOT_NEWLY_HIRED_NAME)}` : all.name;
  // `count` comes from the filtered list, the same one that `onAccept` gives to the job, so the
  // user agrees to the number of people that is really sent.
  const values = { week, name: escapeMarkdown(name), count: people.length };
  return {
    message: [...limit, say(TEXTS.recalculate, values)].join(' '),
    onAccept: (accepting) => {
      // The user agrees in a later request, so the right, the session and the language are taken
      // from `accepting` and not from the `asker` of the question.
      requireManager(accepting);
      const { service, request } = accepting;
      const { company_id } = service.sessions.require(request);
      // The id serves twice: the client follows the job at `job_url`, and `reportJob` looks up the
      // same job to tell how it ended.
      const { id } = startJob(service, request, 'recalculate-timesheets', { employees: people });
      return {
        message: {
          type: 'job_progress',
          response: {
            title: accepting.say(TEXTS.working),
            job_url: `/v2/companies/${company_id}/system-jobs/${id}/status`,
          },
        },
        next: (reader) => reportJob(reader, id, company_id, week),
      };
    },
  };
}

/**
 * The space at each end limits a match to whole words. The words have neither accents nor “ß”,
 * because they are compared with what `toWords` gives and not with the question itself.
 */
const EXCEPT = / (except|excluding|without|but not|ausser|ohne|sauf|excepte|hors|sans) /;
/**
 * Up to two words may stand between the exception and “new”: “except the new” and “without all the
 * new” match, but three words between them are too many. `EXCEPT.source` brings its closing space
 * along, and `\p{L}` stands for a letter only with the `u` flag.
 */
const EXCEPT_NEW = new RegExp(
  `${EXCEPT.source}(\\p{L}+ ){0,2}(new|newly|neue|neuen|neu|nouveaux|nouvelles) `,
  'u',
);

function reportJob(
  { service, say }: Asker,
  id: number,
  company_id: number,
  week: string,
): Answer | undefined {
  const { status, progress, error } = service.jobs.get(id, company_id).status;
  // Just these two states count as unfinished. Any other except `DONE` is told as a stop, so a
  // further state of waiting would have to be added here.
  if (status === 'STARTED' || status === 'RUNNING') return undefined;
  const sources = [linkPage('team/hours', say(TEXTS.teamHours))];
  if (status === 'DONE') {
    // Skipped people are taken off the number told: 12 done with 2 skipped are reported as 10.
    const count = progress.num_done - progress.num_skipped;
    return { message: say(TEXTS.done, { week, count }), sources };
  }
  // Without an error text, the reason is the bare status.
  return { message: say(TEXTS.stopped, { reason: error ?? status }) };
}

/** How long the assistant takes to plan next year's staffing, by the service's clock. */
const PLANNING = { seconds: 20 };

/** Plans next year's staffing, which takes so long that the reply first only announces the work. */
export function planStaffing(question: Question): Answer {
  const { asker } = question;
  requireManager(asker);
  // The service sends this message to the client, which sends it back at once. Only then does the assistant
  // start to plan next year's staffing.
  const tool = { type: 'plan_staffing', response: { name: 'plan_staffing' } };
  // `reportStaffing` is handed over, not called, so it counts the people after the wait and not
  // when the question is asked.
  return { message: tool, onExecute: (executing) => workFor(PLANNING, executing, reportStaffing) };
}

/** An answer that asks the user to wait. The answer of `report` follows when `time` has passed. */
export function workFor(
  time: { seconds?: number; minutes?: number },
  { say }: Asker,
  report: (asker: Asker) => Answer,
): Answer {
  // Fixed once, when the wait begins, so that each later look at the clock compares with the same
  // end. An instant takes hours and smaller units but throws on days, so `time` mustn't be widened
  // to those.
  const start = now();
  const end = start.add(time);
  return {
    message: {
      type: 'async_response',
      response: {
        created_at: start.toString(),
        requires_polling: true,
        message: say(TEXTS.planning),
      },
    },
    // No timer runs: the time is checked when `next` is called. At exactly `end` the report is
    // made, for the `reader` of that call.
    next: (reader) => (Temporal.Instant.compare(now(), end) < 0 ? undefined : report(reader)),
  };
}

/** How many of the current employees were there in each of the last years, and an estimate for the next. */
export function reportStaffing(asker: Asker): Answer {
  const { say } = asker;
  const hired = listColleagues(asker).map(({ hired_on }) => Number(hired_on.slice(0, 4)));
  const year = getToday(asker).year;
  const years = [4, 3, 2, 1, 0].map((ago) => year - ago);
  // Each count includes everybody hired in that year or before, so the numbers never fall from one
  // year to the next.
  const counts = years.map((end) => hired.filter((other) => other <= end).length);
  // Five years have four steps between them, hence the `- 1`. Counts of 10, 12, 15, 16 and 20 give
  // (20 - 10) / 4 = 2.5, rounded to 3, so 23 people are wanted.
  const growth = Math.round(((counts.at(-1) ?? 0) - (counts[0] ?? 0)) / (years.length - 1));
  const wanted = (counts.at(-1) ?? 0) + growth;
  // Names and data both get a sixth entry for the next year, and have to stay equally long for the
  // estimate to stand under its year.
  const chart = createChart(
    say(TEXTS.people),
    say(TEXTS.people),
    [...years, year + 1].map(String),
    [{ name: say(TEXTS.people), data: [...counts, wanted] }],
  );
  const sentence = say(TEXTS.staffing, { year: String(year + 1), wanted, growth });
  return { message: `${sentence}\n\n${drawChart(chart)}` };
}

const TEXTS = {
  recalculate: text(
    'Should I recalculate this week’s hours ({week}): {name} ({count})?',
    'Soll ich die Stunden dieser Woche ({week}) neu berechnen: {name} ({count})?',
    'Dois-je recalculer les heures de cette semaine ({week}) : {name} ({count}) ?',
  ),
  onlyThisWeek: text(
    'I can only recalculate this week’s hours, not those of other weeks.',
    'Ich kann nur die Stunden dieser Woche neu berechnen, nicht die anderer Wochen.',
    'Je ne peux recalculer que les heures de cette semaine, pas celles d’autres semaines.',
  ),
  noExceptions: text(
    'I can’t leave anybody out. On the page “Recalculate hours”, you can choose whose hours of this week ({week}) to recalculate.',
    'Ich kann niemanden ausnehmen. Auf der Seite „Stunden neu berechnen“ wählen Sie, wessen Stunden dieser Woche ({week}) neu berechnet werden.',
    'Je ne peux exclure personne. La page « Recalculer les heures » permet de choisir les personnes pour cette semaine ({week}).',
  ),
  page: text('Recalculate hours', 'Stunden neu berechnen', 'Recalculer les heures'),
  working: text('Recalculating hours', 'Stunden werden neu berechnet', 'Recalcul des heures'),
  done: text(
    'This week’s hours ({week}) are up to date. People: {count}.',
    'Die Stunden dieser Woche ({week}) sind auf dem neuesten Stand. Personen: {count}.',
    'Les heures de cette semaine ({week}) sont à jour. Personnes : {count}.',
  ),
  stopped: text(
    'Some hours couldn’t be recalculated: {reason}',
    'Die Stunden sind nicht vollständig: {reason}',
    'Les heures ne sont pas complètes : {reason}',
  ),
  teamHours: text('Hours of the team', 'Stunden des Teams', 'Heures de l’équipe'),
  planning: text(
    'Planning next year’s staffing',
    'Der Bedarf des nächsten Jahres wird geplant',
    'Planification des effectifs de l’an prochain',
  ),
  people: text('People', 'Personen', 'Personnes'),
  staffing: text(
    'For {year} you need about **{wanted} people**, {growth} more than today.',
    'Für {year} brauchen Sie etwa **{wanted} Personen**, {growth} mehr als heute.',
    'Pour {year}, il vous faut environ **{wanted} personnes**, soit {growth} de plus qu’aujourd’hui.',
  ),
};
