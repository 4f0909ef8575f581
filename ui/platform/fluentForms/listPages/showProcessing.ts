import { localize } from '@tovu/i18n';
import { Modal } from '../../components/modals/Modal';
import './texts';

export const LIST_PAGE_ACTION_PROCESSING_ID = 'LIST_PAGE_ACTION_PROCESSING';

export type ProcessingDialogOptions = Partial<Parameters<typeof Modal.progress>[0]>;

/** Shows that something is under way until the promise settles, and settles as it does. */
export async function showProcessing<Result>(
  promise: PromiseLike<Result>,
  { id = LIST_PAGE_ACTION_PROCESSING_ID, ...options }: ProcessingDialogOptions = {},
): Promise<Result> {
  Modal.progress({ title: localize('core.processing'), ...options, id });
  try {
    return await promise;
  } finally {
    Modal.close(id);
  }
}
