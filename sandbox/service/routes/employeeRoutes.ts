/*
 * Serves the employees and applicants of the session's company, and keeps the rules about who may
 * see or change whom. A change runs through a fixed chain: find the person, check the right, merge
 * the sent fields, collect complaints, and only then write to the stored employee. The exported
 * helpers for access, complaints and text cleaning carry these rules, so a change to one of them
 * affects its other callers as well.
 */
import { type Request, Router } from 'express';
import type { Employee } from '../data/employees';
import { languageOf, type Text } from '../data/languages';
import { notesOf } from '../data/notes';
import { PROFILE_LABELS } from '../data/profileForm';
import { settingsOf } from '../data/users';
import { keepKeySet } from '../keySets';
import { selectRows } from '../lists';
import {
  employeesOf,
  getEmployee,
  getSignedIn,
  toApplicantRecord,
  toEmployeeRecord,
} from '../people';
import { readChanges } from '../readChanges';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';

const SEARCHED = ['display_name', 'username', 'employee_id', 'ein'] as const;

/** Employees and applicants: lists, single records, and changes of them. */
export function employeeRoutes(service: Service) {
  const router = Router();

  const readRecords = (request: Request) =>
    employeesOf(service, service.sessions.require(request)).map(toEmployeeRecord);

  router.get('/ui/employees', (request, response) => {
    response.json({ employees: readRecords(request), _links: {} });
  });

  router.get('/ui/lookup/employees', (request, response) => {
    // The parameters named here are exact filters or paging. What remains in `search` is handed to
    // `selectRows`, so a new filter must be taken out here too, or it will also be treated as part
    // of the search.
    const {
      'status.terminated': terminated,
      ein,
      email,
      job,
      page,
      size,
      ...search
    } = request.query;
    // Query values are text, so flags and ids are converted before they are compared:
    // `status.terminated=false` matches the string "false". A parameter that is missing doesn't
    // filter.
    const found = readRecords(request).filter(
      (employee) =>
        (terminated === undefined || String(employee.status.terminated) === terminated) &&
        (ein === undefined || String(employee.ein.id) === ein) &&
        (email === undefined || employee.email === email) &&
        (job === undefined || String(employee.default_job.id) === job),
    );
    // Searches without `page` and `size`, and pages in a second call, because the key set below
    // needs the account ids of all matches and not just those of the page shown.
    const all = selectRows(found, search, [...SEARCHED]).rows;
    const { rows, total } = selectRows(all, { page, size }, []);
    const keys_ref = keepKeySet(
      service,
      all.map(({ account_id }) => account_id),
    );
    response.json({ employees: rows, _total_count: total, keys_ref });
  });

  router.get('/ui/employees/:id', (request, response) => {
    response.json(describePerson(service, request, readVisible(service, request)));
  });

  router.put('/ui/employees/:id', (request, response) => {
    const employee = readVisible(service, request);
    requireRight(service, request);
    // The sent changes are laid over the present values, so a field that wasn't sent keeps its
    // value and is checked along with the others.
    const { first_name, last_name, email, phone } = {
      ...employee,
      ...readChanges(request, toEmployeeRecord(employee), { labels: PROFILE_LABELS }),
    };
    const changed = {
      first_name: toText(first_name),
      last_name: toText(last_name),
      email: toText(email),
      phone: toText(phone),
    };
    // The employee is excluded from the search for duplicates. Otherwise saving a record with an
    // unchanged email address would report that address as taken.
    const complaints = listComplaints(service, changed, (other) => other === employee);
    // Must stay before `Object.assign`, which writes straight to the stored employee: a refused
    // request then changes nothing. The refusal contains the texts of all complaints at once, in
    // the user's language.
    if (complaints.length) {
      throw refuse(...complaints.map(({ text }) => text[languageOf(request)]));
    }
    Object.assign(employee, changed);
    response.json(toEmployeeRecord(employee));
  });

  router.get('/ui/recruitment/lookup/applicants', (request, response) => {
    const { company_id } = service.sessions.require(request);
    const { hired } = request.query;
    const found = service.data.applicants
      .filter((applicant) => applicant.company_id === company_id)
      .map(toApplicantRecord)
      .filter((applicant) => hired === undefined || String(applicant.hired) === hired);
    const { rows, total } = selectRows(found, request.query, ['display_name', 'username']);
    response.json({ applicants: rows, _total_count: total });
  });
  return router;
}

/** An employee's whole record, with links to the notes if the user may read them. */
export function describePerson(service: Service, request: Request, employee: Employee) {
  const path = `/ui/employees/${employee.account_id}/notes`;
  const notes = { notes: path, add_note: path };
  // Spreading false adds nothing, so `links` is absent, and not empty, for users who may not read
  // the notes.
  return {
    ...toEmployeeRecord(employee),
    ...(mayReadNotes(getSignedIn(service, request), employee.account_id) && {
      links: {
        ...notes,
        _counters: { notes: notesOf(service.data.notes, employee.account_id).length },
      },
    }),
  };
}

/**
 * Being a manager isn't enough: nobody may read the notes about themselves.
 */
export const mayReadNotes = (reader: Employee, accountId: number) =>
  settingsOf(reader).isManager && reader.account_id !== accountId;

/** The employee in the address: the user, or another employee of the session's company. */
export function readVisible(service: Service, request: Request) {
  // Users get their own record without a look at the list. For others, `includes` compares by
  // identity, so `employeesOf` has to return the same objects as `getEmployee`, not copies.
  const employee = getEmployee(service, request.params.id);
  const session = service.sessions.require(request);
  if (employee.account_id === session.account_id) return employee;
  if (employeesOf(service, session).includes(employee)) return employee;
  throw notFound('This person');
}

/** Everyone may change their own record, managers those of others too. */
export function requireRight(service: Service, request: Request) {
  // Reports a missing right by throwing, so callers use it as a statement. It reads `id` from the
  // route and therefore works only on routes that have this parameter; without it, the comparison
  // with NaN fails for everyone but managers.
  const employee = getSignedIn(service, request);
  if (!settingsOf(employee).isManager && employee.account_id !== Number(request.params.id)) {
    throw refuse(TEXTS.notAllowed[languageOf(request)]);
  }
}

/** The employee whom a request is about: one whom the user manages, or else the user. */
export function readManaged(service: Service, request: Request) {
  // The path decides whom the request is about. Routes below `/ui/employees/` need an `:id` with
  // the person's account id; on other routes, the signed-in user is meant.
  if (!request.path.startsWith('/ui/employees/')) return getSignedIn(service, request);
  requireRight(service, request);
  return readVisible(service, request);
}

/** Lists what is wrong with an employee's name and email address. Missing fields aren't checked. */
export function listComplaints(
  { data }: Service,
  { first_name, email }: { first_name?: string; email?: string },
  isSelf: (employee: Employee) => boolean,
) {
  const complaints: { field: string; text: Text }[] = [];
  if (first_name === '') complaints.push({ field: 'first_name', text: TEXTS.nameMissing });
  // Has to return here: the checks below would test the text "undefined" against the pattern and
  // then fail at `toLowerCase`.
  if (email === undefined) return complaints;
  if (!/^\S+@\S+\.\S+$/.test(email)) complaints.push({ field: 'email', text: TEXTS.emailInvalid });
  const isTaken = data.employees.some(
    (other) => !isSelf(other) && other.email.toLowerCase() === email.toLowerCase(),
  );
  if (isTaken) complaints.push({ field: 'email', text: TEXTS.emailTaken });
  return complaints;
}

/**
 * Null and undefined become an empty string, so a first name sent as null or as spaces is reported
 * as missing by `listComplaints`.
 */
export const toText = (value: unknown) => String(value ?? '').trim();

/**
 * Stands below the functions that use it, which works because they read it only when a request
 * arrives. `satisfies` checks each entry against `Text` but keeps the exact keys, so a misspelt
 * `TEXTS.name` is a type error.
 */
const TEXTS = {
  nameMissing: {
    en: 'Enter a first name.',
    de: 'Geben Sie einen Vornamen ein.',
    fr: 'Saisissez un prénom.',
  },
  emailInvalid: {
    en: 'This isn’t an email address.',
    de: 'Das ist keine E-Mail-Adresse.',
    fr: 'Ce n’est pas une adresse e-mail.',
  },
  emailTaken: {
    en: 'Another employee already uses this email address.',
    de: 'Diese E-Mail-Adresse gehört zu einer anderen Person.',
    fr: 'Cette adresse e-mail appartient à une autre personne.',
  },
  notAllowed: {
    en: 'Only managers can change this person’s details.',
    de: 'Nur Vorgesetzte können die Daten dieser Person ändern.',
    fr: 'Seul un responsable peut modifier les données de cette personne.',
  },
} satisfies Record<string, Text>;
