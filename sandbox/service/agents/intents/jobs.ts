import { Temporal } from 'temporal-polyfill';
import { now } from '../../clock';
import { text } from '../../data/languages';
import { startJob } from '../../startJob';
import type { Answer, Asker } from '../Answer';
import { linkPage } from '../pages';
import { getToday, listColleagues, listPeople, type Question } from '../Question';
import { requireManager } from '../rights';
import { createChart, drawChart, escapeMarkdown } from '../writing';

/** Calculates hours again, in a job of the service. */
export function recalculate(question: Question): Answer {
  const { asker } = question;
  requireManager(asker);
  const { name, people } = listPeople(question, 'all');
  const values = { name: escapeMarkdown(name), count: people.length };
  return {
    message: asker.say(TEXTS.recalculate, values),
    onAccept: (accepting) => {
      requireManager(accepting);
      const { service, request } = accepting;
      const { company_id } = service.sessions.require(request);
      const { id } = startJob(service, request, 'recalculate-timesheets', { employees: people });
      return {
        message: {
          type: 'job_progress',
          response: {
            title: accepting.say(TEXTS.working),
            job_url: `/v2/companies/${company_id}/system-jobs/${id}/status`,
          },
        },
        next: (reader) => reportJob(reader, id, company_id),
      };
    },
  };
}

function reportJob({ service, say }: Asker, id: number, company_id: number): Answer | undefined {
  const { status, result_summary, error } = service.jobs.get(id, company_id).status;
  if (status === 'STARTED' || status === 'RUNNING') return undefined;
  const sources = [linkPage('team/hours', say(TEXTS.teamHours))];
  if (status === 'DONE') {
    return { message: say(TEXTS.done, { result: result_summary ?? '' }), sources };
  }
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
  return { message: tool, onExecute: (executing) => workFor(PLANNING, executing, reportStaffing) };
}

/** An answer that asks the user to wait. The answer of `report` follows when `time` has passed. */
export function workFor(
  time: { seconds?: number; minutes?: number },
  { say }: Asker,
  report: (asker: Asker) => Answer,
): Answer {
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
    next: (reader) => (Temporal.Instant.compare(now(), end) < 0 ? undefined : report(reader)),
  };
}

/** How many of the current employees were there in each of the last years, and an estimate for the next. */
export function reportStaffing(asker: Asker): Answer {
  const { say } = asker;
  const hired = listColleagues(asker).map(({ hired_on }) => Number(hired_on.slice(0, 4)));
  const year = getToday(asker).year;
  const years = [4, 3, 2, 1, 0].map((ago) => year - ago);
  const counts = years.map((end) => hired.filter((other) => other <= end).length);
  const growth = Math.round(((counts.at(-1) ?? 0) - (counts[0] ?? 0)) / (years.length - 1));
  const wanted = (counts.at(-1) ?? 0) + growth;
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
    'Should I recalculate these hours: {name} ({count})?',
    'Soll ich diese Stunden neu berechnen: {name} ({count})?',
    'Dois-je recalculer ces heures : {name} ({count}) ?',
  ),
  working: text('Recalculating hours', 'Stunden werden neu berechnet', 'Recalcul des heures'),
  done: text(
    'The hours were recalculated: {result}.',
    'Die Stunden sind berechnet: {result}.',
    'Les heures sont calculées : {result}.',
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
