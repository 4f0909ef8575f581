import type { RawServerError } from '../../../ui/platform/core/http/serverMessages';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { holds } from './holds';
import { quietService, read, TOLD_IN_FORM } from './siteService';

const PATH = '/ui/requisitions';

/** The empty form with which managers request new employees, as the service describes it. */
export const loadRequisitionForm = () =>
  read<FormNode>(`${PATH}/form`, { type: 'form', children: [] });

interface SentRequisition {
  entries: FormValues;
  /** Messages that tell the user under which number the requisition waits for its approval. */
  user_messages: { severity: string; text: string }[];
}

const SENT: SentRequisition = { entries: {}, user_messages: [{ severity: '', text: '' }] };

/** A new requisition has an id from the start, so that a second attempt creates no duplicate. */
export function sendRequisition(id: string, entries: FormValues) {
  const path = `${PATH}/${encodeURIComponent(id)}`;
  return quietService.confirm<SentRequisition>(
    quietService.put(path, entries, undefined, TOLD_IN_FORM),
    {
      sample: SENT,
      readAnew: () => read<SentRequisition>(path, SENT).catch(readAbsence),
      isSaved: (stored) => holds(stored.entries, entries),
    },
  );
}

/** If the service doesn't find the requisition for new employees, it has never received it. */
function readAbsence(failure: Partial<RawServerError>): SentRequisition {
  if (failure.status !== 404) throw failure;
  return { entries: {}, user_messages: [] };
}
