/*
 * Serves the templates, tags and applicant files that a message editor needs, and answers requests
 * to send messages. Template texts exist in several languages, and each handler picks the one that
 * `languageOf` finds for the request. The trigger route carries most of the logic: it turns the
 * request into a list of employees, refuses input that can't work, splits the list into those
 * still employed and those who have left, and words a warning about the latter. The handlers
 * themselves store nothing, so a repeated request gives the same answer as long as the data and
 * the clock allow it.
 */
import { type Request, Router } from 'express';
import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import { type Employee, nameOfEmployee } from '../data/employees';
import { type Language, languageOf, type Text, text } from '../data/languages';
import { emptyMessage, messageTags, messageTemplates } from '../data/messageTemplates';
import { settingsOf } from '../data/users';
import { employeesOf, getSignedIn } from '../people';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';

/**
 * None of the handlers reads `companyId`. It is in the path only so that the addresses match.
 */
const LIST = '/v2/companies/:companyId/lookup';

/** Messages to employees and applicants. The simulated service only logs them instead of sending them. */
export function messageRoutes(service: Service) {
  const router = Router();
  // Looks the user up on each call, so a handler that needs the answer twice keeps it in a
  // variable.
  const isManager = (request: Request) => settingsOf(getSignedIn(service, request)).isManager;

  router.get('/ui/notifications/profile/:id', (request, response) => {
    const id = Number(request.params.id);
    // The empty message can be fetched by its id like a template, although the list of profiles
    // below leaves it out. An id that isn't a number becomes NaN, which equals nothing, and so
    // ends as "not found".
    const template = [emptyMessage, ...messageTemplates].find((known) => known.id === id);
    if (!template) throw notFound(`The template ${id}`);
    const language = languageOf(request);
    // The order of the keys matters: `rights` could replace the sender, subject and texts above
    // it, while the keys below it win over `rights`. Whatever the template says, uploads thus
    // depend on whether the user is a manager.
    response.json({
      from_email_address: getSignedIn(service, request).email,
      subject: template.subject[language],
      message: template.message[language],
      sms_message: template.sms_message[language],
      ...template.rights,
      manual_email_entries_allowed: true,
      send_to_account_enabled: true,
      view_documents_allowed: true,
      upload_documents_allowed: isManager(request),
      max_attachment_size_mebibytes: 4,
      _links: { download: '/ta/rest/ui/notifications/tags' },
    });
  });

  router.get('/ui/recruitment/applicants/email/config', (request, response) => {
    const isAllowed = isManager(request);
    response.json({ view_email_templates: isAllowed, view_broadcast_templates: isAllowed });
  });

  router.get(`${LIST}/notification/profiles`, (request, response) => {
    const language = languageOf(request);
    response.json({
      items: messageTemplates.map(({ id, display_name }) => ({
        id,
        display_name: display_name[language],
      })),
    });
  });

  router.get(`${LIST}/notification-tags`, (request, response) => {
    // Accepts a missing text, because a tag may lack one. The result is then undefined, and JSON
    // leaves the key out.
    const translate = (text?: Text) => text?.[languageOf(request)];
    response.json({
      items: messageTags.map(({ name, description, info_message }) => ({
        name,
        description: translate(description),
        info_message: translate(info_message),
      })),
    });
  });

  router.get('/ui/notifications/tags', (request, response) => {
    // One line for each tag: its name in braces, a tab, and the description. The outer braces are
    // literal characters, and only the inner `${name}` is filled in.
    const lines = messageTags.map(
      ({ name, description }) => `{${name}}\t${description[languageOf(request)]}`,
    );
    // `attachment` also sets a content type, derived from the file's extension, so `type` has to
    // come after it for the charset to last.
    response.attachment('tags.txt').type('text/plain; charset=utf-8').send(lines.join('\n'));
  });

  router.post('/ui/notifications/trigger', (request, response) => {
    const { body } = request;
    // The checks run from the general to the particular, and the first that fails decides which
    // text the user reads. With nobody chosen, a missing subject isn't mentioned.
    const recipients = listRecipients(service, request);
    if (!recipients.length) throw refuse(TEXTS.nobody[languageOf(request)]);
    // A subject of nothing but spaces counts as missing. Messages without an email need no
    // subject.
    if (body.email_enabled && !body.subject?.trim()) {
      throw refuse(TEXTS.noSubject[languageOf(request)]);
    }
    // `send_time` is read only if `send_later` is set, so a malformed time does no harm to a
    // message that goes out at once.
    if (body.send_later && isPast(body.send_time)) {
      throw refuse(TEXTS.past[languageOf(request)]);
    }
    // People who have left don't stop the message for the others. It is refused only if nobody
    // remains: of 3 chosen people with 1 gone, 2 are reached and the answer has a warning, but
    // with all 3 gone there is an error.
    const reached = recipients.filter(({ isTerminated }) => !isTerminated);
    if (!reached.length) throw refuse(TEXTS.allLeft[languageOf(request)]);
    const missed = recipients.filter(({ isTerminated }) => isTerminated);
    const outcome = { reached: reached.length, missed, isLater: Boolean(body.send_later) };
    // With nobody missed, `missed.length` is 0, and spreading 0 adds no key. The client then gets
    // no `warning` at all rather than an empty one.
    response.json({
      employee_count: reached.length,
      ...(missed.length && {
        warning: { text: describeOutcome(outcome, languageOf(request)) },
      }),
    });
  });

  router.get('/ui/recruitment/applicants/resume', (request, response) => {
    // "7,9" becomes [7, 9]. Without the parameter the text is "undefined", which turns into NaN,
    // matches no applicant and gives an empty list.
    const ids = String(request.query.applicant_ids).split(',').map(Number);
    const found = service.data.applicants.filter(({ account_id }) => ids.includes(account_id));
    response.json(
      found.map(({ account_id, first_name, last_name }) => ({
        id: 10_000 + account_id,
        display_name: `Resume of ${first_name} ${last_name}`,
        file_name: `${last_name}.pdf`,
        file_size: 120_000,
        _links: {},
      })),
    );
  });

  router.post('/ui/recruitment/applicants/notifications/send-selected', (request, response) => {
    // A missing list of addresses and an empty one are refused alike.
    if (!request.body.to_email_address?.length) throw refuse(TEXTS.nobody[languageOf(request)]);
    response.json({});
  });
  return router;
}

/** The employees whom the request names, or whom a search has found. */
function listRecipients(service: Service, request: Request): Employee[] {
  const { account_ids, keys_ref } = request.body;
  // A reference to a stored key set takes precedence over ids in the body. `flat` lets
  // `account_ids` be one id or an array: 7 and [7] both become [7]. A reference to an unknown set
  // gives undefined, which the next line treats as an empty list.
  const ids = keys_ref ? service.data.keySets.get(Number(keys_ref)) : [account_ids ?? []].flat();
  // Ids may arrive as texts, so they become numbers before the comparison. The set also drops
  // duplicates, which keeps the counts in the answer right.
  const named = new Set((ids ?? []).map(Number));
  // Filtering the employees of the session, instead of looking up each id, silently drops ids that
  // aren't among them. If none is left, the caller refuses the request.
  const all = employeesOf(service, service.sessions.require(request));
  return all.filter(({ account_id }) => named.has(account_id));
}

interface Outcome {
  /** How many people get the message. */
  reached: number;
  /** Those who don't get it, since they have left the company. */
  missed: readonly Employee[];
  /**
   * Chooses between the wordings "Scheduled for" and "Sent to".
   */
  isLater: boolean;
}

/** "Sent to 2 people. Anil Ahmed no longer works here." */
function describeOutcome({ reached, missed, isLater }: Outcome, language: Language) {
  // The count selects singular or plural, while the value fills the placeholder; they differ where
  // names are inserted. The value is passed as a function because `replace` would interpret signs
  // such as "$&" in a plain text.
  const translate = (texts: Record<'one' | 'other', Text>, count: number, value: number | string) =>
    texts[count === 1 ? 'one' : 'other'][language].replace('{0}', () => String(value));
  // With 5 people missed, three are named and `others` is 2, so the list ends with "2 more". With
  // 3 or fewer, `others` is 0 and no such entry is added.
  const names = missed.slice(0, MOST_NAMES).map(nameOfEmployee);
  const others = missed.length - names.length;
  const people = [...names, ...(others ? [translate(TEXTS.others, others, others)] : [])];
  return [
    translate(isLater ? TEXTS.planned : TEXTS.sent, reached, reached),
    translate(TEXTS.left, missed.length, new Intl.ListFormat(language).format(people)),
  ].join(' ');
}

/**
 * A moment equal to the present isn't past yet. Text without an offset or "Z" names no instant, so
 * `Instant.from` throws, and so it does for a missing value, which arrives here as "undefined".
 * The caller then gets a 400 instead of a server error.
 */
function isPast(moment: unknown) {
  try {
    return Temporal.Instant.compare(Temporal.Instant.from(String(moment)), now()) < 0;
  } catch {
    throw fail(400, 'INVALID_TIME', '"send_time" is a moment such as "2027-03-15T08:00-04:00".');
  }
}

/**
 * The texts are given in the order English, German, French. "{0}" marks where `describeOutcome`
 * puts a number or a list of names, so a translation has to keep it. The singular forms with a
 * fixed "1" do without it.
 */
const TEXTS = {
  nobody: text(
    'Choose who gets the message.',
    'Wer bekommt die Nachricht?',
    'Qui reçoit le message ?',
  ),
  allLeft: text(
    'The message wasn’t sent: those you chose no longer work here.',
    'Die Nachricht ist nicht verschickt: Die Gewählten sind ausgeschieden.',
    'Le message n’est pas envoyé : les personnes choisies ont quitté l’entreprise.',
  ),
  noSubject: text(
    'Enter a subject for the email.',
    'Der E-Mail fehlt der Betreff.',
    'L’e-mail n’a pas d’objet.',
  ),
  past: text(
    'The time to send this message has passed. Choose a later one.',
    'Der Zeitpunkt des Versands ist schon vorbei. Wählen Sie einen späteren.',
    'Le moment de l’envoi est déjà passé. Choisissez-en un autre.',
  ),
  sent: {
    one: text('Sent to 1 person.', 'An 1 Person verschickt.', 'Envoyé à 1 personne.'),
    other: text('Sent to {0} people.', 'An {0} Personen verschickt.', 'Envoyé à {0} personnes.'),
  },
  planned: {
    one: text('Scheduled for 1 person.', 'Für 1 Person geplant.', 'Prévu pour 1 personne.'),
    other: text(
      'Scheduled for {0} people.',
      'Für {0} Personen geplant.',
      'Prévu pour {0} personnes.',
    ),
  },
  left: {
    one: text(
      '{0} no longer works here.',
      '{0} arbeitet nicht mehr hier.',
      '{0} ne travaille plus ici.',
    ),
    other: text(
      '{0} no longer work here.',
      '{0} arbeiten nicht mehr hier.',
      '{0} ne travaillent plus ici.',
    ),
  },
  others: {
    one: text('1 more', '1 weitere Person', '1 autre'),
    other: text('{0} more', '{0} weitere', '{0} autres'),
  },
};

/** How many of those who have left are named. */
const MOST_NAMES = 3;
