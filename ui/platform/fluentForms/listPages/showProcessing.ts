import { localize } from '@tovu/i18n';
import type { Modal } from '../../components/modals/Modal';
import { openPopups } from '../../components/popups/stack/openPopups';
import { loadPart } from '../../runtime/loaders/loadPart';
import './texts';

export const LIST_PAGE_ACTION_PROCESSING_ID = 'LIST_PAGE_ACTION_PROCESSING';

export type ProcessingDialogOptions = Partial<Parameters<typeof Modal.progress>[0]>;

/** Shows a progress dialog until the promise settles, and returns the promise's result. */
export async function showProcessing<Result>(
  promise: PromiseLike<Result>,
  { id = LIST_PAGE_ACTION_PROCESSING_ID, ...options }: ProcessingDialogOptions = {},
): Promise<Result> {
  const popups = openPopups.list();
  // Whether the request has opened a dialog with a question, which the progress dialog would cover.
  const isAsking = () =>
    openPopups
      .list()
      .some((popup) => popup.isModal && !popup.isProgress && !popups.includes(popup));
  let isOver = false;
  let close = () => {};
  // The dialogs are loaded on demand, since a form can be read without them.
  loadPart(import('../../components/modals/Modal')).then(({ Modal: dialogs }) => {
    if (isOver || isAsking()) return;
    dialogs.progress({ title: localize('core.processing'), ...options, id });
    close = () => dialogs.close(id);
  }, console.error);
  try {
    return await promise;
  } finally {
    isOver = true;
    close();
  }
}
