import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { quietService, read, TOLD_IN_FORM } from './siteService';

const PATH = '/ui/requisitions';

/** The empty form, as the service describes it. */
export const loadRequisitionForm = () =>
  read<FormNode>(`${PATH}/form`, { type: 'form', children: [] });

/** A new one has an id from the start, so that a second try asks for nobody else. */
export const sendRequisition = (id: string, entries: FormValues) =>
  quietService.put(`${PATH}/${encodeURIComponent(id)}`, entries, undefined, TOLD_IN_FORM);
