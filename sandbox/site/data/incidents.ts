/*
 * Loads an incident with its form, saves the form's changed entries, and closes several incidents
 * at once. Loading and saving share one sample of the data that a page needs, and a save can be
 * checked by reading the incident anew. Closing has no such check: it counts as done only if the
 * answer brings a list of messages.
 */
import { localize } from '@tovu/i18n';
import { isUnanswered } from '../../../ui/platform/core/http/isUnanswered';
import type { ServerMessageResponse } from '../../../ui/platform/core/http/serverMessages';
import type { KeySet } from '../../../ui/platform/core/navigation/keySets/KeySet';
import { FormModel } from '../../../ui/platform/forms/FormModel';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { holds } from './holds';
import { isLike, type Sample } from './isLike';
import type { Person } from './people';
import { saveChanges } from './saveChanges';
import { quietService, read, TOLD_IN_FORM } from './siteService';
import '../../../ui/platform/core/http/texts';

export interface Incident {
  id: number;
  title: string;
  is_closed: boolean;
  /** The employee to whom the incident happened. */
  person: Person;
  /** The form contains a widget for each tab. */
  form: FormNode;
}

const PATH = '/ui/incidents';

const SAMPLE: Sample<Incident> = {
  id: 0,
  title: '',
  is_closed: false,
  person: { account_id: 0, _links: {} },
  form: { type: 'form', children: [] },
};

export const loadIncident = (id: number) => read<Incident>(`${PATH}/${id}`, SAMPLE);

export const saveIncident = (id: number, entries: FormValues, known: FormValues) =>
  saveChanges<Incident, FormValues>(`${PATH}/${id}`, entries, known, {
    sample: SAMPLE,
    readAnew: () => loadIncident(id),
    // Only the names in the changes are compared, so other fields of the stored form may differ.
    isSaved: ({ form }, changes) => holds(new FormModel(form).toValues(), changes),
  });

/** Closes incidents, and resolves with messages about the result. Rejects if the response is lost. */
export async function closeIncidents(incidents: KeySet) {
  const path = `${PATH}/actions/close`;
  const closing = quietService.post(path, incidents.toPayload(), undefined, TOLD_IN_FORM);
  // A lost response leaves `answer` undefined, while other failures go on to the caller unchanged.
  const answer = await closing.catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
  // The empty sample list accepts a list of any length without checking its items. An undefined
  // answer fails here and ends in the refusal below.
  const isTold = isLike<ServerMessageResponse>(answer, { user_messages: [] });
  return isTold ? answer : quietService.refuse(localize('core.saveUnanswered'));
}
