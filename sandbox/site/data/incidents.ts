import type { KeySet } from '../../../ui/platform/core/navigation/keySets/KeySet';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import type { Person } from './people';
import { quietService, read, TOLD_IN_FORM } from './siteService';

export interface Incident {
  id: number;
  title: string;
  is_closed: boolean;
  /** Whom it happened to. */
  person: Person;
  /** Has a widget for each tab. */
  form: FormNode;
}

const PATH = '/ui/incidents';

export const loadIncident = (id: number) =>
  read<Incident>(`${PATH}/${id}`, {
    ...{ id: 0, title: '', is_closed: false },
    person: { account_id: 0, _links: {} },
    form: { type: 'form', children: [] },
  });

export const saveIncident = (id: number, entries: FormValues) =>
  quietService.put(`${PATH}/${id}`, entries, undefined, TOLD_IN_FORM);

/** Closes those that can be, and tells why others can't. */
export const closeIncidents = (incidents: KeySet) =>
  quietService.post(`${PATH}/actions/close`, incidents.toPayload(), undefined, TOLD_IN_FORM);
