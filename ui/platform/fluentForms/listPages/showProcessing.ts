import { localize } from '@tovu/i18n';
import type { Modal } from '../../components/modals/Modal';
import { openPopups } from '../../components/popups/stack/openPopups';
import { loadPart } from '../../runtime/loaders/loadPart';
import './texts';

export const LIST_PAGE_ACTION_PROCESSING_ID = 'LIST_PAGE_ACTION_PROCESSING';

export type ProcessingDialogOptions = Partial<Parameters<typeof Modal.progress>[0]>;

/** Shows that something is under way until the promise settles, and settles as it does. */
export async function showProcessing<Result>(
  promise: PromiseLike<Result>,
  { id = LIST_PAGE_ACTION_PROCESSING_ID, ...options }: ProcessingDialogOptions = {},
): Promise<Result> {
  const popups = openPopups.list();
  // The save may wait for its answer, which nobody could give below this dialog.
  const isAsking = () =>
    openPopups
      .list()
      .some((popup) => popup.isModal && !popup.isProgress && !popups.includes(popup));
  let isOver = false;
  let close = () => {};
  // A form can be read without dialogs. They are there by the time that somebody saves.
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
