import type { Request } from 'express';
import type { LookupRow } from './data/LookupList';
import { lookupLists } from './data/lookupLists';
import { employeesOf, getLocalTime, getSignedIn } from './people';
import type { Service } from './Service';

/** The rows of a lookup's list for whoever asks; nothing if there is no such list. */
export function listLookupRows(
  service: Service,
  request: Request,
  name: string,
): LookupRow[] | undefined {
  const list = Object.hasOwn(lookupLists, name) ? lookupLists[name] : undefined;
  if (typeof list !== 'function') return list;
  const session = service.sessions.require(request);
  const records = {
    person: getSignedIn(service, request),
    today: getLocalTime(service, request).toPlainDate(),
    company_id: session.company_id,
    employees: employeesOf(service, session),
    applicants: service.data.applicants,
  };
  return list(records, request);
}
