/*
 * Lists, shows and stores the assignments of employees to projects, which are kept in
 * `service.data.assignments`. Reading goes through `listOwn`, which limits it to the company of
 * the session, and `describe` makes the form that clients get. To store a change, the PUT route
 * turns the stored assignment into client fields with `toFields`, merges the changes into them,
 * has `readPeople` work out the accounts, and writes a whole new record once all checks have
 * passed.
 */
import { type Request, Router } from 'express';
import type { StoredAssignment } from '../data/assignments';
import { nameOfEmployee } from '../data/employees';
import { languageOf, type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getKeySet } from '../keySets';
import { employeesOf, getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { notFound, refuse, refuseFields } from '../refusals';
import type { Service } from '../Service';
import { findProject } from '../timesheet';
import { describeDocument } from './documentRoutes';
import { isDay } from './newEmployeeRoutes';

/** The fields that clients send to assign employees to a project. */
interface AssignmentFields {
  people: { account_id: number }[];
  keys_ref: string | null;
  cost_center: { id: number } | null;
  from: string;
  work_order: { id: number } | null;
}

/** Which employees work on which project, and from which day. Only managers can change that. */
export function assignmentRoutes(service: Service) {
  const router = Router();

  const listOwn = (request: Request) => {
    const { company_id } = service.sessions.require(request);
    return [...service.data.assignments.values()].filter(
      (assignment) => assignment.company_id === company_id,
    );
  };
  // Searches only the company's own assignments, so the GET route answers the id of another
  // company's assignment as not found.
  const find = (request: Request) => listOwn(request).find(({ id }) => id === request.params.id);

  const describe = (assignment: StoredAssignment, request: Request) => {
    const { id, account_ids, keys_ref, cost_center_id, from, work_order_id } = assignment;
    // The set makes the lookup below quick and counts each account once.
    const ids = new Set(account_ids);
    const order = service.data.documents.find((document) => document.id === work_order_id);
    // If the people came from a report, only their number is sent, and `people` stays empty. An
    // assignment whose work order is no longer among the documents gets `null` for it.
    return {
      id,
      keys_ref,
      from,
      people_count: ids.size,
      people: keys_ref
        ? []
        : employeesOf(service, service.sessions.require(request))
            .filter(({ account_id }) => ids.has(account_id))
            .map((employee) => ({
              account_id: employee.account_id,
              display_name: nameOfEmployee(employee),
            })),
      cost_center: findProject(cost_center_id),
      work_order: order ? describeDocument(service, order, request) : null,
    };
  };

  /** The accounts of the employees to assign: those in `people`, or all that a report has found. */
  const readPeople = (
    request: Request,
    { people = [], keys_ref }: Partial<AssignmentFields>,
    stored?: StoredAssignment,
  ) => {
    const session = service.sessions.require(request);
    // As long as the key is the same, the stored accounts are used again. So a change of only the
    // day neither needs the search result any more nor changes who is assigned.
    if (stored && keys_ref && stored.keys_ref === keys_ref) return stored.account_ids;
    // `keys_ref` takes precedence over `people`. Both are turned into numbers, because the set
    // compares strictly and "7" wouldn't match 7.
    const wanted = new Set(
      keys_ref
        ? getKeySet(service, session, keys_ref).map(Number)
        : people.map(({ account_id }) => Number(account_id)),
    );
    // Starting from the company's employees drops unknown ids and those of other companies, and an
    // id that was sent twice appears once.
    return employeesOf(service, session)
      .map(({ account_id }) => account_id)
      .filter((id) => wanted.has(id));
  };

  router.get('/ui/assignments', (request, response) => {
    const assignments = listOwn(request).map((assignment) => describe(assignment, request));
    // The latest day comes first. The days are compared as text, which is only right while their
    // text sorts like the dates.
    response.json({ assignments: assignments.toSorted((a, b) => b.from.localeCompare(a.from)) });
  });

  router
    .route('/ui/assignments/:id')
    .get((request, response) => {
      const assignment = find(request);
      if (!assignment) throw notFound(`The assignment ${request.params.id}`);
      response.json(describe(assignment, request));
    })
    /**
     * Assigns employees to a project, which is the `cost_center`. Takes the changed fields of `{people or
     * keys_ref, cost_center, from, work_order}`. `keys_ref` is the key of a stored search result, if all
     * employees of a report were selected at once. The client creates the ids of new assignments, so that it
     * can repeat a request.
     */
    .put((request, response) => {
      const say = (words: Text) => words[languageOf(request)];
      if (!settingsOf(getSignedIn(service, request)).isManager) throw refuse(say(TEXTS.notAllowed));
      const stored = find(request);
      // For a new id there is nothing stored, so `old` is undefined and only the sent fields
      // count.
      const old = stored && toFields(stored);
      const changes = readChanges<Partial<AssignmentFields>>(request, old ?? {});
      // The order of the spreads matters. If an assignment was stored with a `keys_ref` and the
      // client now sends `people` with account 7, the old key has to be cleared, or `readPeople`
      // would follow it and ignore account 7. A `keys_ref` among the changes comes last and still
      // wins. An empty `people` list leaves the stored key in place.
      const fields = { ...old, ...(changes.people?.length && { keys_ref: null }), ...changes };
      const { keys_ref = null, cost_center, from = '', work_order } = fields;
      const account_ids = readPeople(request, fields, stored);
      const project = findProject(cost_center?.id);
      // All checks are made before anything is refused, so the user sees every wrong field at
      // once.
      const complaints = [
        { field: 'people', isRight: account_ids.length > 0, text: TEXTS.people },
        { field: 'cost_center', isRight: Boolean(project), text: TEXTS.costCenter },
        { field: 'from', isRight: isDay(from), text: TEXTS.day },
      ].filter(({ isRight }) => !isRight);
      // A missing project is already among the complaints. The second condition tells the compiler
      // that `project` exists below.
      if (complaints.length || !project) {
        throw refuseFields(...complaints.map(({ field, text }) => ({ field, text: say(text) })));
      }
      // The record is built from the merged fields and replaces the old one as a whole, so a field
      // left out here would be lost with every change. Sending the same request again stores the
      // same assignment under the same id.
      const assignment: StoredAssignment = {
        id: request.params.id,
        company_id: service.sessions.require(request).company_id,
        account_ids,
        keys_ref,
        from,
        cost_center_id: project.id,
        work_order_id: work_order?.id,
      };
      service.data.assignments.set(assignment.id, assignment);
      response.json(describe(assignment, request));
    });
  return router;
}

/**
 * Reverses what the PUT route stores, so that changes can be merged in the form that clients send.
 * Accounts from a report are left out of `people`, since `keys_ref` stands for them, and a missing
 * work order becomes `null`.
 */
const toFields = (assignment: StoredAssignment): AssignmentFields => {
  const { account_ids, keys_ref, cost_center_id, from, work_order_id } = assignment;
  return {
    people: keys_ref ? [] : account_ids.map((account_id) => ({ account_id })),
    keys_ref,
    from,
    cost_center: { id: cost_center_id },
    work_order: work_order_id === undefined ? null : { id: work_order_id },
  };
};

const TEXTS = {
  people: text(
    'Choose who is assigned.',
    'Wählen Sie, wer eingesetzt wird.',
    'Choisissez qui est affecté.',
  ),
  costCenter: text('Choose a project.', 'Wählen Sie ein Projekt.', 'Choisissez un projet.'),
  day: text('Enter a day.', 'Geben Sie einen Tag ein.', 'Saisissez un jour.'),
  notAllowed: text(
    'Only managers can assign people.',
    'Nur Vorgesetzte können Personen einsetzen.',
    'Seul un responsable peut affecter des personnes.',
  ),
} satisfies Record<string, Text>;
