import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { employers } from '../data/companies';
import { addEmployee, type Employee, JOBS } from '../data/employees';
import { languageOf, type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getSignedIn, toEmployeeRecord } from '../people';
import { refuse, refuseFields } from '../refusals';
import type { Service } from '../Service';
import { listComplaints, toText } from './employeeRoutes';

const FIELDS = ['first_name', 'last_name', 'email', 'phone', 'ein_id', 'job_id', 'hired_on'];

/** Managers add employees. Each part of the entries can be checked before the others are there. */
export function newEmployeeRoutes(service: Service) {
  const router = Router();

  /** Some of the fields, and the client's `request_key`. */
  router.post('/ui/employees/checks', (request, response) => {
    check(
      service,
      request,
      FIELDS.filter((name) => name in request.body),
    );
    response.json({ valid: true });
  });

  /** All of them. A second request with the same key changes the employee that the first has added. */
  router.post('/ui/employees', (request, response) => {
    const { ein_id, job_id, hired_on, ...texts } = check(service, request, FIELDS);
    const { first_name = '', last_name = '', email, phone } = texts;
    const entries = {
      ...{ first_name, last_name, email, phone, hired_on },
      ein_id: Number(ein_id),
      job: { id: Number(job_id), display_name: JOBS[Number(job_id) - 1] ?? '' },
      request_key: readKey(request),
    };
    const known = service.data.employees.find(isAddedBy(request));
    const employee = known
      ? Object.assign(known, entries)
      : addEmployee(service.data.employees, entries);
    response.json(toEmployeeRecord(employee));
  });
  return router;
}

const readKey = ({ body }: Request) => toText(body.request_key) || undefined;

const isAddedBy = (request: Request) => {
  const key = readKey(request);
  return ({ request_key }: Employee) => key !== undefined && request_key === key;
};

/** The named fields as texts, unless something is wrong with them. */
function check(service: Service, request: Request, names: string[]) {
  const language = languageOf(request);
  if (!settingsOf(getSignedIn(service, request)).isManager) {
    throw refuse(TEXTS.notAllowed[language]);
  }
  const entries: Record<string, string> = Object.fromEntries(
    names.map((name) => [name, toText(request.body[name])]),
  );
  const { company_id } = service.sessions.require(request);
  const isEmployer = employers.some(
    (employer) => employer.company_id === company_id && String(employer.id) === entries.ein_id,
  );
  const isJob = JOBS.some((_, index) => String(index + 1) === entries.job_id);
  const work = [
    { field: 'ein_id', isRight: isEmployer, text: TEXTS.employer },
    { field: 'job_id', isRight: isJob, text: TEXTS.job },
    { field: 'hired_on', isRight: isDay(entries.hired_on), text: TEXTS.day },
  ];
  const complaints = [
    ...listComplaints(service, entries, isAddedBy(request)),
    ...work.filter(({ field, isRight }) => names.includes(field) && !isRight),
  ];
  if (complaints.length) {
    throw refuseFields(...complaints.map(({ field, text }) => ({ field, text: text[language] })));
  }
  return entries;
}

function isDay(value = '') {
  try {
    return Temporal.PlainDate.from(value).toString() === value;
  } catch {
    return false;
  }
}

const TEXTS = {
  employer: text('Choose an employer.', 'Wählen Sie einen Arbeitgeber.', 'Choisissez un employeur.'),
  job: text('Choose a job.', 'Wählen Sie eine Tätigkeit.', 'Choisissez un poste.'),
  day: text('Enter a day.', 'Geben Sie einen Tag ein.', 'Saisissez un jour.'),
  notAllowed: text(
    'Only a manager can add employees.',
    'Nur Vorgesetzte können Personen hinzufügen.',
    'Seul un responsable peut ajouter des personnes.',
  ),
} satisfies Record<string, Text>;
