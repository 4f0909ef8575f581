import type { Request } from 'express';
import { TRIALS } from './data/companies';
import type { LookupRow } from './data/LookupList';
import { lookupLists } from './data/lookupLists';
import { TRIAL_ROW } from './data/trials';
import { employeesOf, getLocalTime, getSignedIn } from './people';
import type { Service } from './Service';

/** The rows of a lookup's list for the signed-in user, or `undefined` if there is no such list. */
export function listLookupRows(
  service: Service,
  request: Request,
  name: string,
): LookupRow[] | undefined {
  const list = Object.hasOwn(lookupLists, name) ? lookupLists[name] : undefined;
  const session = service.sessions.require(request);
  const rows = typeof list === 'function' ? list(getRecords(service, request), request) : list;
  return session.company_id === TRIALS ? rows?.concat(createTrialRow(rows)) : rows;
}

/** A row whose name breaks careless code. The other columns are those of the list's first row. */
const createTrialRow = ([first]: LookupRow[]): LookupRow => ({
  ...first,
  id: typeof first?.id === 'string' ? TRIAL_ROW : 999_999,
  name: TRIAL_ROW,
  display_name: TRIAL_ROW,
});

function getRecords(service: Service, request: Request) {
  const session = service.sessions.require(request);
  return {
    person: getSignedIn(service, request),
    today: getLocalTime(service, request).toPlainDate(),
    company_id: session.company_id,
    employees: employeesOf(service, session),
    applicants: service.data.applicants,
  };
}
