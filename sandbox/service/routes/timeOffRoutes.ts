/*
 * Shows balances and requests for time off, and lets users request or withdraw it and managers
 * approve it. Most handlers load an employee's requests with `readRequests`, change them in place
 * and answer with `describeTimeOff`, so the client gets fresh balances after each change.
 * Approvals work across all the employees that `employeesOf` returns, and finish every check
 * before the first status changes.
 */
import { type Request, Router } from 'express';
import { type Language, languageOf, text } from '../data/languages';
import { type TimeOffKind, type TimeOffRequest, timeOffKinds } from '../data/timeOff';
import { settingsOf } from '../data/users';
import { employeesOf, getLocalTime, getSignedIn } from '../people';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import { countLeft, getTimeOffRequests, requestTimeOff, toRequestKey } from '../timeOff';
import { readManaged } from './employeeRoutes';

const OWN = '/ui/time/off';
const OF_EMPLOYEE = '/ui/employees/:id/time-off';

/** The time off of the user, or of an employee whom the user manages: the balances and the requests. */
export function timeOffRoutes(service: Service) {
  const router = Router();

  const readToday = (request: Request) => getLocalTime(service, request).toPlainDate();

  const readRequests = (request: Request) =>
    getTimeOffRequests(service, readManaged(service, request), readToday(request));

  router.get([OWN, OF_EMPLOYEE], (request, response) => {
    response.json(describeTimeOff(readRequests(request), languageOf(request)));
  });

  router.post([OWN, OF_EMPLOYEE], (request, response) => {
    const requests = readRequests(request);
    const language = languageOf(request);
    const wanted = request.body ?? {};
    // The answer below is built from this same array, so a new request appears in it only because
    // `requestTimeOff` adds to the array it is given.
    requestTimeOff(requests, readManaged(service, request), wanted, readToday(request), language);
    response.json(describeTimeOff(requests, languageOf(request)));
  });

  /** Takes `{requests}`: the keys of the requests for time off that a manager approves. */
  router.post(`${OWN}/approvals`, (request, response) => {
    const keys: unknown = request.body?.requests;
    const manager = getSignedIn(service, request);
    if (!settingsOf(manager).isManager) {
      throw fail(403, 'NOT_FOR_YOU', 'Only managers can approve time off.');
    }
    // An empty choice gets a message in the user's language, as it can happen by pressing the
    // button with nothing selected.
    if (!Array.isArray(keys) || !keys.length) throw refuse(NOTHING_CHOSEN[languageOf(request)]);
    const people = employeesOf(service, service.sessions.require(request));
    const all = people.flatMap((person) => getTimeOffRequests(service, person, readToday(request)));
    // The length of `chosen` is compared with that of `keys`, so a key without a request refuses
    // the whole call. So does a repeated key: two equal keys find one request, and 1 is less than
    // 2.
    const chosen = all.filter((wanted) => keys.includes(toRequestKey(wanted)));
    // Approves no request if another manager has already decided on some of them.
    if (chosen.length < keys.length || chosen.some(({ status }) => status !== 'PENDING')) {
      throw refuse(NOT_OPEN[languageOf(request)]);
    }
    // Being a manager isn't enough for one's own requests, and a single one among the chosen
    // refuses them all.
    if (chosen.some(({ account_id }) => account_id === manager.account_id)) {
      throw refuse(OWN_REQUEST[languageOf(request)]);
    }
    // Runs after all checks, so either every chosen request is approved or none is.
    for (const wanted of chosen) wanted.status = 'APPROVED';
    response.json({ approved: chosen.length });
  });
  router.get('/ui/screen/tovu.time.off.screen.UiScreen_TimeOffRequests', (request, response) => {
    // Uses the same `isManager` setting that the approvals route checks, so the button and the
    // permission agree.
    const visible = settingsOf(getSignedIn(service, request)).isManager;
    response.json({ items: [{ id: 'approve', visible }] });
  });

  router.delete(`${OWN}/:id`, (request, response) => {
    const requests = readRequests(request);
    const found = requests.find(({ id }) => id === Number(request.params.id));
    if (!found) throw notFound(`The request ${request.params.id}`);
    // The request stays in the list with a new status, and `describeTimeOff` leaves it out of the
    // answer.
    found.status = 'WITHDRAWN';
    response.json(describeTimeOff(requests, languageOf(request)));
  });
  return router;
}

/**
 * `countLeft` gets the whole list, withdrawn requests included, while the list for the client
 * omits them and the `account_id`. Requests are sorted by `from` as text in descending order,
 * which means latest first as long as dates start with the year and have a fixed width:
 * "2031-04-10" comes before "2031-04-02".
 */
function describeTimeOff(requests: TimeOffRequest[], language: Language) {
  return {
    balances: (Object.keys(timeOffKinds) as TimeOffKind[]).map((kind) => ({
      kind,
      label: timeOffKinds[kind].label[language],
      days_left: countLeft(requests, kind),
      allowance: timeOffKinds[kind].allowance,
    })),
    requests: requests
      .filter(({ status }) => status !== 'WITHDRAWN')
      .toSorted((a, b) => b.from.localeCompare(a.from))
      .map(({ account_id: _, ...request }) => ({
        ...request,
        label: timeOffKinds[request.kind].label[language],
      })),
  };
}

const NOTHING_CHOSEN = text(
  'Choose the requests you want to approve.',
  'Wählen Sie die Anträge, die Sie genehmigen möchten.',
  'Choisissez les demandes à approuver.',
);

const OWN_REQUEST = text(
  'Another manager has to approve your own time off.',
  'Ihre eigene Abwesenheit muss jemand anders genehmigen.',
  'Un autre responsable doit approuver vos propres congés.',
);

/**
 * Also the answer when a key matches no request at all, since the list on the user's page is then
 * out of date too.
 */
const NOT_OPEN = text(
  'Some of these requests are no longer pending. Reload the page.',
  'Einige dieser Anträge sind schon beantwortet. Laden Sie die Seite neu.',
  'Certaines de ces demandes n’attendent plus de réponse. Rechargez la page.',
);
