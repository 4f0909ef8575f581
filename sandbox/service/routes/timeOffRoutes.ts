import { type Request, Router } from 'express';
import { type Language, languageOf } from '../data/languages';
import { type TimeOffKind, type TimeOffRequest, timeOffKinds } from '../data/timeOff';
import { getLocalTime, getSignedIn } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { countLeft, getTimeOffRequests, requestTimeOff } from '../timeOff';
import { readVisible, requireRight } from './employeeRoutes';

const OWN = '/ui/time/off';
const OF_EMPLOYEE = '/ui/employees/:id/time-off';

/** Days off, of the signed-in person or of somebody whom they manage: what is left, and requests for more. */
export function timeOffRoutes(service: Service) {
  const router = Router();

  const readToday = (request: Request) => getLocalTime(service, request).toPlainDate();

  const findPerson = (request: Request) => {
    if (!request.path.startsWith('/ui/employees/')) return getSignedIn(service, request);
    requireRight(service, request);
    return readVisible(service, request);
  };

  const readRequests = (request: Request) =>
    getTimeOffRequests(service, findPerson(request), readToday(request));

  router.get([OWN, OF_EMPLOYEE], (request, response) => {
    response.json(describeTimeOff(readRequests(request), languageOf(request)));
  });

  router.post([OWN, OF_EMPLOYEE], (request, response) => {
    const requests = readRequests(request);
    const language = languageOf(request);
    const wanted = request.body ?? {};
    requestTimeOff(requests, findPerson(request), wanted, readToday(request), language);
    response.json(describeTimeOff(requests, languageOf(request)));
  });

  router.delete(`${OWN}/:id`, (request, response) => {
    const requests = readRequests(request);
    const found = requests.find(({ id }) => id === Number(request.params.id));
    if (!found) throw notFound(`The request ${request.params.id}`);
    found.status = 'WITHDRAWN';
    response.json(describeTimeOff(requests, languageOf(request)));
  });
  return router;
}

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
