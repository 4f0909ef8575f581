/*
 * Lets managers check and add employees. Both routes go through `check`, which tests the user's
 * rights, turns the named fields into texts and either throws with a list of complaints or returns
 * the texts. The first route names just the fields it was sent, the second names all of them.
 * Adding is repeatable: the client's `request_key` is stored with the employee, and a later
 * request with that key updates the record instead of creating another.
 */
import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { employers } from '../data/companies';
import { addEmployee, type Employee } from '../data/employees';
import { allJobs } from '../data/jobNames';
import { languageOf, type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getSignedIn, toEmployeeRecord } from '../people';
import { notFound, refuse, refuseFields } from '../refusals';
import type { Service } from '../Service';
import { listComplaints, toText } from './employeeRoutes';

/**
 * The fields that a complete request needs. Names outside this list are ignored by the check and
 * never stored from it.
 */
const FIELDS = ['first_name', 'last_name', 'email', 'phone', 'ein_id', 'job_id', 'hired_on'];

/** Managers add employees. Some fields can be checked before the others are filled in. */
export function newEmployeeRoutes(service: Service) {
  const router = Router();

  /** Checks some fields of a new employee, such as the email address, without storing them. */
  router.post('/ui/employees/checks', (request, response) => {
    // `Object(...)` turns a missing body into an empty object, on which `in` works. A field that
    // was sent empty is still checked; one that wasn't sent is not.
    const sent = FIELDS.filter((name) => name in Object(request.body));
    check(service, request, sent);
    response.json({ valid: true });
  });

  /** Adds an employee. A second request with the same `request_key` changes the same employee. */
  router.post('/ui/employees', (request, response) => {
    // Has to come first, since it throws before anything is stored. The defaults only satisfy the
    // types: `check` returns an entry for each name in `FIELDS`.
    const { ein_id, job_id, hired_on = '', ...texts } = check(service, request, FIELDS);
    const { first_name = '', last_name = '', email, phone } = texts;
    // `check` has already refused unknown jobs. The test here assures the compiler that `job`
    // exists.
    const job = allJobs.find(({ id }) => String(id) === job_id);
    if (!job) throw notFound(`The job ${job_id}`);
    const entries = {
      first_name,
      last_name,
      email,
      phone,
      job,
      hired_on,
      ein_id: Number(ein_id),
      request_key: readKey(request),
    };
    const { employees, jobHistories } = service.data;
    // Without a `request_key` nobody matches, and each request adds an employee.
    const known = employees.find(isAddedBy(request));
    // Changes the known record in place, so its `account_id` and other references to it stay
    // valid.
    const employee = known ? Object.assign(known, entries) : addEmployee(employees, entries);
    // Replaces the whole history, so a repeated request with a new day leaves one entry, not two.
    jobHistories.set(employee.account_id, [{ job, effective_from: hired_on }]);
    response.json(toEmployeeRecord(employee));
  });
  return router;
}

/**
 * An empty key counts as none.
 */
const readKey = ({ body }: Request) => toText(body?.request_key) || undefined;

/**
 * The test for undefined is essential: employees stored without a key would otherwise equal a
 * request without one, and that request would overwrite the first of them.
 */
const isAddedBy = (request: Request) => {
  const key = readKey(request);
  return ({ request_key }: Employee) => key !== undefined && request_key === key;
};

/** Returns the request's fields with these names as texts, or refuses them if they contain errors. */
function check(service: Service, request: Request, names: string[]) {
  const language = languageOf(request);
  // Rights come before the fields, so others learn nothing about which values are valid.
  if (!settingsOf(getSignedIn(service, request)).isManager) {
    throw refuse(TEXTS.notAllowed[language]);
  }
  const entries: Record<string, string> = Object.fromEntries(
    names.map((name) => [name, toText(request.body?.[name])]),
  );
  const { company_id } = service.sessions.require(request);
  // An employer of another company is refused like an unknown one. Ids are compared as texts
  // because `entries` holds texts.
  const isEmployer = employers.some(
    (employer) => employer.company_id === company_id && String(employer.id) === entries.ein_id,
  );
  const isJob = allJobs.some(({ id }) => String(id) === entries.job_id);
  // All three are evaluated even if they weren't asked for. The filter below keeps complaints only
  // about fields in `names`, so checking an email address alone doesn't complain about a missing
  // job.
  const work = [
    { field: 'ein_id', isRight: isEmployer, text: TEXTS.employer },
    { field: 'job_id', isRight: isJob, text: TEXTS.job },
    { field: 'hired_on', isRight: isDay(entries.hired_on), text: TEXTS.day },
  ];
  // `isAddedBy` points out the employee whom an earlier request with this key added, so that a
  // repeated request can be told from a clash with someone else.
  const complaints = [
    ...listComplaints(service, entries, isAddedBy(request)),
    ...work.filter(({ field, isRight }) => names.includes(field) && !isRight),
  ];
  if (complaints.length) {
    throw refuseFields(...complaints.map(({ field, text }) => ({ field, text: text[language] })));
  }
  return entries;
}

/**
 * `PlainDate.from` also reads longer or shorter notations, such as "20270315". Comparing the
 * result with the input leaves only "2027-03-15". Impossible days and empty text throw and count
 * as wrong.
 */
export function isDay(value = '') {
  try {
    return Temporal.PlainDate.from(value).toString() === value;
  } catch {
    return false;
  }
}

/**
 * `satisfies` checks the values but keeps the exact keys, so a misspelled name is a compile error.
 */
const TEXTS = {
  employer: text(
    'Choose an employer.',
    'Wählen Sie einen Arbeitgeber.',
    'Choisissez un employeur.',
  ),
  job: text('Choose a job.', 'Wählen Sie eine Tätigkeit.', 'Choisissez un poste.'),
  day: text('Enter a day.', 'Geben Sie einen Tag ein.', 'Saisissez un jour.'),
  notAllowed: text(
    'Only managers can add employees.',
    'Nur Vorgesetzte können Personen hinzufügen.',
    'Seul un responsable peut ajouter des personnes.',
  ),
} satisfies Record<string, Text>;
