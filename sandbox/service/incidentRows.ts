/*
 * Selects the incidents that a signed-in manager may see and shapes them into table rows in the
 * request's language. The rows are built from the result of listIncidents, so its manager check
 * and company filter hold for them too.
 */
import type { Request } from 'express';
import { nameOfEmployee } from './data/employees';
import { languageOf, text } from './data/languages';
import { settingsOf } from './data/users';
import { getEmployee, getSignedIn } from './people';
import { fail } from './refusals';
import type { Service } from './Service';

/** The incidents of the company, which only managers can open. */
export function listIncidents(service: Service, request: Request) {
  // Other users get a 403 here, not an empty list.
  if (!settingsOf(getSignedIn(service, request)).isManager) {
    throw fail(403, 'NOT_FOR_YOU', 'Only managers can handle incidents.');
  }
  // The company comes from the session, not from a parameter that the request could choose.
  const { company_id } = service.sessions.require(request);
  return service.data.incidents.filter((incident) => incident.company_id === company_id);
}

const OPEN = text('Open', 'Offen', 'Ouvert');
const CLOSED = text('Closed', 'Abgeschlossen', 'Clos');

/** The rows of the list of incidents. A click on the title opens the incident. */
export const listIncidentRows = (service: Service, request: Request) =>
  listIncidents(service, request).map(({ id, account_id, date, title, isClosed }) => {
    // Serves both as the row's description and as the text of its link.
    const label = title[languageOf(request)];
    return {
      row_id: id,
      row_desc: label,
      cells: {
        IncidentTitle: { type: 'go-to-item', properties: { label, id } },
        EmplFullName: nameOfEmployee(getEmployee(service, account_id)),
        IncidentDate: date,
        IncidentStatus: (isClosed ? CLOSED : OPEN)[languageOf(request)],
      },
    };
  });
