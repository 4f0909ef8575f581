import type { IncomingMessage } from 'node:http';
import { getEmployer } from './data/companies';
import { getEmployee } from './people';
import type { Service } from './Service';

/** Signs a user in. Users who are signed in already keep their session, so that other tabs do, too. */
export function enter(service: Service, request: IncomingMessage, accountId: number) {
  const current = service.sessions.find(request);
  if (current?.account_id === accountId) return current;
  return service.sessions.signIn(placeOf(service, accountId));
}

export function placeOf(service: Service, account_id: number) {
  const { ein_id } = getEmployee(service, account_id);
  return { account_id, ein_id, company_id: getEmployer(ein_id).company_id };
}
