/*
 * Reads and replaces the dated list of jobs of one employee. Until a history is saved,
 * `createJobHistory` supplies it. A PUT first turns the sent rows into known jobs and normalized
 * days, and reports the faulty ones by row. Only then does it merge the changes, store the list
 * with the latest job first, and set the employee's present job from it.
 */
import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import type { Employee } from '../data/employees';
import { createJobHistory } from '../data/jobHistory';
import { allJobs } from '../data/jobNames';
import { languageOf, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getLocalTime, getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { refuse, refuseFields } from '../refusals';
import type { Service } from '../Service';
import { readVisible } from './employeeRoutes';

/** An employee's former, current and future jobs. Each counts from a given day. */
export function jobHistoryRoutes(service: Service) {
  const router = Router();

  // Depends on the signed-in user, not on the employee shown. Clients get it as `can_edit`, and
  // PUT enforces it.
  const canEdit = (request: Request) => settingsOf(getSignedIn(service, request)).isManager;
  // A created history isn't stored here. That happens only when a PUT succeeds.
  const readJobs = (employee: Employee) =>
    service.data.jobHistories.get(employee.account_id) ?? createJobHistory(employee);
  const toRecord = (request: Request, employee: Employee) => ({
    jobs: readJobs(employee),
    all_jobs: allJobs,
    can_edit: canEdit(request),
  });

  router
    .route('/ui/employees/:id/job-history')
    .get((request, response) => {
      response.json(toRecord(request, readVisible(service, request)));
    })
    .put((request, response) => {
      const employee = readVisible(service, request);
      const language = languageOf(request);
      if (!canEdit(request)) throw refuse(TEXTS.notAllowed[language]);
      // The stored jobs in the form in which clients send them.
      const stored = readJobs(employee).map(({ job: { id }, effective_from }) => ({
        job: { id },
        effective_from,
      }));
      // Checks the jobs before merging other users' changes, since errors name jobs by their index as sent.
      const complaints = findFaults(readSent(request.body?.jobs ?? stored), employee);
      // Faults carry their text in all languages, and the user's language is picked only here.
      if (complaints.length) {
        throw refuseFields(
          ...complaints.map(({ field, text }) => ({ field, text: text[language] })),
        );
      }
      const changes = readChanges(request, { jobs: stored });
      // Days are ISO dates, so comparing them as text orders them by time. The order is
      // descending, on which the search for the present job relies.
      const history = readSent(changes.jobs ?? stored)
        .flatMap(({ job, effective_from }) => (job ? { job, effective_from } : []))
        .sort((a, b) => b.effective_from.localeCompare(a.effective_from));
      service.data.jobHistories.set(employee.account_id, history);
      const today = getLocalTime(service, request).toPlainDate().toString();
      // The first job that doesn't start after today is the present one. If today is 2025-06-10
      // and jobs start on 2025-09-01, 2024-02-01 and 2020-01-01, it is the one from 2024-02-01. A
      // future job is stored but leaves `employee.job` alone.
      const present = history.find(({ effective_from }) => effective_from <= today);
      if (present) employee.job = present.job;
      response.json(toRecord(request, employee));
    });
  return router;
}

/** Reads the jobs that the client has sent. Invalid jobs and days are left empty. */
function readSent(jobs: unknown) {
  // Anything but an array counts as no jobs, which `findFaults` then refuses because no job starts
  // on the hire date.
  const rows: { job?: { id?: unknown }; effective_from?: unknown }[] = Array.isArray(jobs)
    ? jobs
    : [];
  // Rows are kept even if they are empty or null, so that their indexes still match those the
  // client sent.
  return rows.map((row) => ({
    job: allJobs.find(({ id }) => id === Number(row?.job?.id)),
    effective_from: toDay(row?.effective_from),
  }));
}

function toDay(value: unknown) {
  // `from` throws on text that isn't a date, including "undefined" for a missing day. Valid input
  // is normalized, so "2024-03-01T10:00" becomes "2024-03-01" and days can be compared as strings.
  try {
    return Temporal.PlainDate.from(String(value)).toString();
  } catch {
    return '';
  }
}

/** Lists errors in the jobs, each with the index of its row. */
function findFaults(jobs: ReturnType<typeof readSent>, { hired_on }: Employee) {
  const days = jobs.map(({ effective_from }) => effective_from);
  // The row with the earliest day, or -1 if there are no rows. An empty day would sort first, but
  // then `faults` isn't empty and this index goes unused.
  const first = days.indexOf(days.toSorted()[0] ?? '');
  // Each row that shares a day gets the complaint, so two jobs on one day are both marked. A row
  // without job and day gets two. Checks that pass leave `false` or an empty string, which the
  // filter removes.
  const faults = jobs
    .flatMap(({ job, effective_from: day }, index) => [
      !job && { field: `jobs.${index}.job`, text: TEXTS.jobMissing },
      !day && { field: `jobs.${index}.effective_from`, text: TEXTS.dayMissing },
      day &&
        days.indexOf(day) !== days.lastIndexOf(day) && {
          field: `jobs.${index}.effective_from`,
          text: TEXTS.dayTaken,
        },
    ])
    .filter((fault) => typeof fault === 'object');
  // The hire date is checked only once the rows are otherwise in order. For someone hired on
  // 2020-01-01, jobs from 2021-01-01 and 2020-05-01 bring a complaint about row 1, the earliest.
  // Without rows, the complaint names no field.
  if (faults.length || days[first] === hired_on) return faults;
  return [
    {
      field: first < 0 ? undefined : `jobs.${first}.effective_from`,
      text: TEXTS.firstDay(hired_on),
    },
  ];
}

const TEXTS = {
  jobMissing: text('Choose a job.', 'Wählen Sie eine Tätigkeit.', 'Choisissez un poste.'),
  dayMissing: text(
    'Enter the day the job starts.',
    'Geben Sie den Tag ein, an dem die Tätigkeit beginnt.',
    'Saisissez le jour où le poste commence.',
  ),
  dayTaken: text(
    'Two jobs can’t start on the same day.',
    'Zwei Tätigkeiten können nicht am selben Tag beginnen.',
    'Deux postes ne peuvent pas commencer le même jour.',
  ),
  notAllowed: text(
    'Only managers can change someone’s job.',
    'Nur Vorgesetzte können Tätigkeiten ändern.',
    'Seul un responsable peut modifier un poste.',
  ),
  // A function, since the date is written out differently in each language.
  firstDay(hired_on: string) {
    const tell = (locale: string) =>
      Temporal.PlainDate.from(hired_on).toLocaleString(locale, { dateStyle: 'long' });
    return text(
      `The first job starts on the hire date, ${tell('en-US')}.`,
      `Die erste Tätigkeit beginnt am Tag der Einstellung, dem ${tell('de-DE')}.`,
      `Le premier poste commence le jour de l’embauche, le ${tell('fr-FR')}.`,
    );
  },
};
