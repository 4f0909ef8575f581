/*
 * Describes the form by which managers request new positions, and stores what they send in
 * `service.data.requisitions`. A client reads the form, sends the entries with PUT under an id of
 * its own, and can read them back with GET under the same id. Each route checks first that the
 * signed-in user is a manager. PUT then validates the entries, picks a number and stores both;
 * `tellSent` builds the answer of PUT and GET from the stored record, so the two always have the
 * same shape.
 */
import { type Request, Router } from 'express';
import { listStates } from '../../../ui/platform/services/address/states';
import { describeForms } from '../data/describedForms';
import { languageOf, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';

/**
 * The number of the first requisition in an empty store. Later ones add the count of stored
 * requisitions, so this scheme relies on nothing being removed from the map: a smaller count would
 * give out a number again.
 */
const FIRST_NUMBER = 2041;
/** How many new colleagues a manager can request at once. */
const MAX_OPENINGS = 20;

/** Managers ask for new colleagues. The service describes the form. */
export function requisitionRoutes(service: Service) {
  const router = Router();
  // Stops a request by throwing, so handlers call it as their first statement and need no result
  // from it. The refusal is in the language of the request.
  const requireManager = (request: Request) => {
    if (settingsOf(getSignedIn(service, request)).isManager) return;
    throw refuse(TEXTS.notAllowed[languageOf(request)]);
  };

  router.get('/ui/requisitions/form', (request, response) => {
    requireManager(request);
    response.json(describeRequisition(request));
  });

  // Reads from the store and not from the request's body, so PUT has to store the entries before
  // it calls this. An id that isn't stored is reported as not found.
  const tellSent = (request: Request) => {
    const requisition = service.data.requisitions.get(String(request.params.id));
    if (!requisition) throw notFound(`The requisition ${request.params.id}`);
    const { number, entries } = requisition;
    // This local `text` hides the imported function of the same name within `tellSent`. The
    // English message for the first requisition reads "JR-2041 is waiting for approval."
    const text = `${number} ${TEXTS.sent[languageOf(request)]}`;
    return { entries, user_messages: [{ severity: 'INFO', text }] };
  };

  /** The client creates the ids, so that a repeated request doesn't add another requisition. */
  router
    .route('/ui/requisitions/:id')
    .get((request, response) => {
      requireManager(request);
      response.json(tellSent(request));
    })
    .put((request, response) => {
      requireManager(request);
      const language = languageOf(request);
      // With an empty object in place of a missing body, the check below refuses the request with
      // a readable message instead of failing on a property of undefined.
      const entries = request.body ?? {};
      // The negated comparison also catches openings that are missing or aren't a number, since
      // comparing these with 0 gives false. Written as `openings <= 0`, the check would let them
      // through.
      if (!entries.title || !entries.start || !(entries.openings > 0)) {
        throw refuse(TEXTS.incomplete[language]);
      }
      // The limit itself is allowed: 20 openings pass and 21 are refused.
      if (entries.openings > MAX_OPENINGS) throw refuse(TEXTS.tooMany[language]);
      const { requisitions } = service.data;
      // An id that is already stored keeps its number, so sending the form again changes the
      // entries but not the number. A new id counts on from the stored ones: with three
      // requisitions in the map, the next is JR-2044. The size has to be read before the new
      // record is added.
      const number =
        requisitions.get(request.params.id)?.number ?? `JR-${FIRST_NUMBER + requisitions.size}`;
      requisitions.set(request.params.id, { number, entries });
      response.json(tellSent(request));
    });
  return router;
}

/**
 * Builds the form from three widgets for the position, the place and the reply. The ids of the
 * fields are the names under which PUT expects the entries, so renaming `title`, `openings` or
 * `start` here means changing the check there as well. Labels are passed with all their languages,
 * while the message to applicants is picked in the language of the request.
 */
function describeRequisition(request: Request) {
  const { field, widget, form, choice } = describeForms(request);
  // Marks fields in the description that the client receives. The PUT route itself checks just the
  // title, the first day and the openings.
  const isRequired = true;
  return form([
    widget('position', LABELS.position, [
      field('text-input', 'title', LABELS.title, { isRequired }),
      field(
        'number-input',
        'openings',
        LABELS.openings,
        { isRequired, uiTypeProps: { fraction: 0 } },
        1,
      ),
      field('text-input', 'several_reason', LABELS.severalReason, { isRequired }),
      field('single-select', 'reason', LABELS.reason, {
        isRequired,
        uiTypeProps: choice(
          [
            { value: 'NEW', label: LABELS.isNew },
            { value: 'REPLACEMENT', label: LABELS.isReplacement },
          ],
          true,
        ),
      }),
      field('single-select-employee-lookup', 'replaced', LABELS.replaced, { isRequired }),
      field('datepicker', 'start', LABELS.start, { isRequired }),
      field('single-select', 'term', LABELS.term, {
        isRequired,
        uiTypeProps: choice(
          [
            { value: 'PERMANENT', label: LABELS.permanent },
            { value: 'FIXED', label: LABELS.fixed },
          ],
          true,
        ),
      }),
      field('datepicker', 'end', LABELS.end, { isRequired }),
      field('text-input', 'cost_note', LABELS.costNote),
    ]),
    widget('place', LABELS.place, [
      field('single-select', 'state', LABELS.state, {
        uiTypeProps: choice(listStates('USA')),
      }),
      field('city_lookup', 'city', LABELS.city),
      field('county_lookup', 'county', LABELS.county),
    ]),
    widget('reply', LABELS.reply, [
      field(
        'text-area-with-tags',
        'message',
        LABELS.message,
        { isWide: true, uiTypeProps: { eventId: 1, download: '/ta/rest/ui/notifications/tags' } },
        TEXTS.message[languageOf(request)],
      ),
    ]),
  ]);
}

/**
 * Each text takes its versions in the order English, German, French, and that order has to be kept
 * for new labels.
 */
const LABELS = {
  position: text('Position', 'Stelle', 'Poste'),
  title: text('Job title', 'Bezeichnung', 'Intitulé'),
  openings: text('Openings', 'Anzahl', 'Nombre de postes'),
  severalReason: text('Reason for more than one', 'Grund für mehrere', 'Motif du nombre'),
  reason: text('Reason', 'Anlass', 'Motif'),
  isNew: text('New position', 'Neue Stelle', 'Création'),
  isReplacement: text('Replacement', 'Nachfolge', 'Remplacement'),
  replaced: text('Departing employee', 'Wer ausscheidet', 'Personne qui part'),
  start: text('First day', 'Erster Tag', 'Premier jour'),
  term: text('Term', 'Dauer', 'Durée'),
  permanent: text('Permanent', 'Unbefristet', 'Durée indéterminée'),
  fixed: text('Fixed term', 'Befristet', 'Durée déterminée'),
  end: text('Last day', 'Letzter Tag', 'Dernier jour'),
  costNote: text('Paid by', 'Bezahlt von', 'Payé par'),
  place: text('Work location', 'Arbeitsort', 'Lieu de travail'),
  state: text('State', 'Bundesstaat', 'État'),
  city: text('City', 'Stadt', 'Ville'),
  county: text('County', 'Bezirk', 'Comté'),
  reply: text('Reply to applicants', 'Antwort an Bewerber', 'Réponse aux candidats'),
  message: text('Message', 'Nachricht', 'Message'),
};

/**
 * Handlers pick one version by the language of the request. The limit is inserted from
 * `MAX_OPENINGS`, so the message and the check change together.
 */
const TEXTS = {
  message: text(
    'Thank you for your application.',
    'Vielen Dank für Ihre Bewerbung.',
    'Merci pour votre candidature.',
  ),
  sent: text('is waiting for approval.', 'wartet auf Genehmigung.', 'attend d’être approuvée.'),
  notAllowed: text(
    'Only managers can request new positions.',
    'Nur Vorgesetzte fordern Stellen an.',
    'Seuls les responsables demandent des postes.',
  ),
  incomplete: text(
    'The job title, the number of openings or the first day is missing.',
    'Bezeichnung, Anzahl oder erster Tag fehlt.',
    'Il manque l’intitulé, le nombre de postes ou le premier jour.',
  ),
  tooMany: text(
    `More than ${MAX_OPENINGS} openings need to be planned with HR. Write to them first.`,
    `Mehr als ${MAX_OPENINGS} Stellen plant die Personalabteilung mit. Schreiben Sie ihr zuerst.`,
    `Au-delà de ${MAX_OPENINGS} postes, écrivez d’abord au service du personnel.`,
  ),
};
