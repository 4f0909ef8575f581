/*
 * Serves incidents as editable forms and closes several of them in one request. Reading, changing
 * and closing all start from what `listIncidents` returns for the request, so they work on the
 * same selection of incidents. A change is merged into the incident's `entries`, from which the
 * answer's form is then built again. Closing sets `isClosed`, which makes the form's fields
 * read-only and later changes fail. An incident with a claim needs its `claim_settled` entry
 * before it can be closed.
 */
import { type Request, Router } from 'express';
import { describeForms } from '../data/describedForms';
import type { Incident } from '../data/incidents';
import { languageOf, type Text, text } from '../data/languages';
import { listIncidents } from '../incidentRows';
import { getKeySet } from '../keySets';
import { getEmployee } from '../people';
import { readChanges } from '../readChanges';
import { notFound, refuse, refuseFields } from '../refusals';
import type { Service } from '../Service';
import { describePerson } from './employeeRoutes';

/** Incidents at work: a form for each, and a way to close several at once. */
export function incidentRoutes(service: Service) {
  const router = Router();
  // An id that isn't a number becomes NaN, which equals no id, so it ends as "not found" like an
  // unknown one.
  const find = (request: Request) => {
    const incident = listIncidents(service, request).find(
      ({ id }) => id === Number(request.params.id),
    );
    if (!incident) throw notFound(`The incident ${request.params.id}`);
    return incident;
  };

  // Both GET and PUT answer with this record, so after saving, the client gets the form with the
  // merged entries.
  const toRecord = (incident: Incident, request: Request) => ({
    id: incident.id,
    title: incident.title[languageOf(request)],
    is_closed: incident.isClosed,
    person: describePerson(service, request, getEmployee(service, incident.account_id)),
    form: describeIncident(incident, request),
  });

  /** Closes the incidents with these `keys`, or in the stored list `keys_ref`, if they can be closed. */
  router.post('/ui/incidents/actions/close', (request, response) => {
    const language = languageOf(request);
    const { keys = [], keys_ref } = request.body ?? {};
    const session = service.sessions.require(request);
    // `keys_ref` wins over `keys` if both are sent. `Number` lets "12" match the id 12, as a Set
    // compares strictly, and the Set ignores duplicates.
    const ids = new Set((keys_ref ? getKeySet(service, session, keys_ref) : keys).map(Number));
    // Ids that are unknown or already closed drop out here without a message of their own.
    const open = listIncidents(service, request).filter(
      ({ id, isClosed }) => ids.has(id) && !isClosed,
    );
    const refusals = open
      .filter(hasOpenClaim)
      .map(({ title }) => `${title[language]}: ${TEXTS.claimOpen[language]}`);
    // `closed` and `refusals` split `open` in two by the same test, so each open incident is
    // either closed or explained.
    const closed = open.filter((incident) => !hasOpenClaim(incident));
    // This throws before anything is changed. With one free incident, one with an open claim and
    // one already closed, the answer reports 1 closed and one error. Without the free one, the
    // request is refused with the claim's reason. If only the closed one was chosen, `noneOpen` is
    // the reason.
    if (!closed.length) throw refuse(...(refusals.length ? refusals : [TEXTS.noneOpen[language]]));
    for (const incident of closed) incident.isClosed = true;
    response.json({
      user_messages: [
        { severity: 'INFO', text: `${TEXTS.closed[language]} ${closed.length}` },
        ...refusals.map((reason) => ({ severity: 'ERROR', text: reason })),
      ],
    });
  });

  router
    .route('/ui/incidents/:id')
    .get((request, response) => {
      response.json(toRecord(find(request), request));
    })
    .put((request, response) => {
      const incident = find(request);
      const language = languageOf(request);
      // The form only tells clients that the fields can't be edited. This check is what keeps a
      // closed incident unchanged.
      if (incident.isClosed) throw refuse(TEXTS.isClosed[language]);
      // Merged into a new object, so that a refusal below leaves the stored entries as they were.
      const entries = {
        ...incident.entries,
        ...readChanges(request, incident.entries, { labels: LABELS }),
      };
      // Checks the merged entries, so a request that leaves out the place passes if one is stored.
      // Null, missing and blank places are all refused.
      if (!String(entries.place ?? '').trim()) {
        throw refuseFields({ field: 'place', text: TEXTS.noPlace[language] });
      }
      incident.entries = entries;
      response.json(toRecord(incident, request));
    });
  return router;
}

/**
 * Without a claim, `claim_settled` doesn't matter. With one, a missing entry counts as not
 * settled.
 */
const hasOpenClaim = ({ hasClaim, entries }: Incident) => hasClaim && !entries.claim_settled;

/** The form for an incident. Each widget is a tab. */
function describeIncident({ entries, isClosed, hasClaim }: Incident, request: Request) {
  const { field, widget, form } = describeForms(request);
  // `name` is both the field's name and its key in `entries`. `display` is spread last, so a field
  // could override `isEditable`.
  const entry = (uiType: string, name: string, label: Text, display = {}) =>
    field(uiType, name, label, { isEditable: !isClosed, ...display }, entries[name]);
  // The tick box for the claim exists only for incidents with a claim, matching the condition in
  // `hasOpenClaim`.
  return form([
    widget('event', LABELS.event, [
      entry('text-input', 'place', LABELS.place, { isRequired: true }),
      entry('text-input', 'witness', LABELS.witness),
      entry('incident-violation-lookup', 'violation', LABELS.violation),
      entry('currency-input', 'damage', LABELS.damage, { uiTypeProps: { currencyCode: 'USD' } }),
      entry('text-area', 'story', LABELS.story, { isWide: true }),
    ]),
    widget('follow_up', LABELS.followUp, [
      ...(hasClaim
        ? [entry('check-box', 'claim_settled', LABELS.claim_settled, { isWide: true })]
        : []),
      entry('incident-resolutions-lookup', 'resolution', LABELS.resolution),
      entry('number-input', 'days_off', LABELS.days_off, {
        uiTypeProps: { min: 0, max: 365, fraction: 0 },
      }),
      entry('text-area', 'measures', LABELS.measures, { isWide: true }),
    ]),
  ]);
}

/**
 * Apart from the tab titles `event` and `followUp`, the keys are the names of entries.
 * `readChanges` receives these labels too, so a new field needs its label here under the same
 * name.
 */
const LABELS = {
  event: text('What happened', 'Hergang', 'Déroulement'),
  place: text('Place', 'Ort', 'Lieu'),
  witness: text('Witness', 'Zeuge', 'Témoin'),
  violation: text('Broken rule', 'Verletzte Regel', 'Règle enfreinte'),
  damage: text('Damage', 'Schaden', 'Dommage'),
  story: text('What happened?', 'Was ist geschehen?', 'Que s’est-il passé ?'),
  followUp: text('Follow-up', 'Maßnahmen', 'Suivi'),
  resolution: text('Resolution', 'Ergebnis', 'Issue'),
  claim_settled: text(
    'The insurance claim is settled',
    'Der Versicherungsfall ist erledigt',
    'Le dossier d’assurance est réglé',
  ),
  days_off: text('Days off work', 'Ausfalltage', 'Jours d’arrêt'),
  measures: text('What has changed since?', 'Was wurde geändert?', 'Qu’est-ce qui a changé ?'),
};

/**
 * `claimOpen` starts in lower case because it follows the incident's title and a colon. It quotes
 * the title of the follow-up tab, so it has to change along with `LABELS.followUp` in each
 * language. A count is appended to `closed`.
 */
const TEXTS = {
  closed: text('Incidents closed:', 'Abgeschlossene Vorfälle:', 'Incidents clos :'),
  claimOpen: text(
    'the insurance claim is still open. Once it’s settled, tick that in the incident, under “Follow-up”.',
    'der Versicherungsfall ist noch offen. Sobald er erledigt ist, haken Sie das im Vorfall unter „Maßnahmen“ an.',
    'le dossier d’assurance est encore ouvert. Une fois réglé, cochez-le dans l’incident, sous « Suivi ».',
  ),
  noneOpen: text(
    'All of these are already closed.',
    'Diese sind alle schon abgeschlossen.',
    'Ceux-ci sont déjà tous clos.',
  ),
  isClosed: text(
    'This incident is closed and can’t be changed.',
    'Dieser Vorfall ist abgeschlossen und kann nicht mehr geändert werden.',
    'Cet incident est clos et ne peut plus être modifié.',
  ),
  noPlace: text('Say where it happened.', 'Geben Sie den Ort an.', 'Indiquez le lieu.'),
};
