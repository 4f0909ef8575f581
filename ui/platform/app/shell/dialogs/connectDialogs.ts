import { messagePort, type NetworkMessages } from '../../../core/http/messagePort';
import { type LeaveDialogs, leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { loadModal } from './loadModal';

/** From now on the client speaks through dialogs. */
export function connectDialogs() {
  Object.assign(messagePort, {
    error: async (dialog) => (await loadModal()).error(dialog),
    async warning(dialog) {
      const modal = await loadModal().catch(console.error);
      if (modal) await new Promise<unknown>((onClose) => modal.warning({ ...dialog, onClose }));
      else window.alert(dialog.content);
    },
  } satisfies Partial<NetworkMessages>);

  // Without a network the dialogs may not come, and the page must still be left or kept.
  const { unsavedChanges, positiveDirtyCheck } = leaveDialogs;
  Object.assign(leaveDialogs, {
    async unsavedChanges(dialog) {
      const modal = await loadModal().catch(console.error);
      if (modal) modal.unsavedChanges(toQuestion(dialog));
      else unsavedChanges(dialog);
    },
    async positiveDirtyCheck(dialog) {
      const modal = await loadModal().catch(console.error);
      if (modal) modal.positiveDirtyCheck(toQuestion(dialog));
      else positiveDirtyCheck(dialog);
    },
  } satisfies LeaveDialogs);
}

/** Closed without an answer, the page stays. */
function toQuestion<Dialog extends { onCancel: () => void }>(dialog: Dialog) {
  const onClose = (button?: object) => {
    if (!button) dialog.onCancel();
  };
  // A place of its own: in another dialog's, that one could take the question away unanswered.
  return { ...dialog, id: 'leave_question', onClose };
}
