import { messagePort, type NetworkMessages } from '../../../core/http/messagePort';
import { type LeaveDialogs, leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { loadModal } from './loadModal';

/** Makes the client show its messages and questions in dialogs. */
export function connectDialogs() {
  Object.assign(messagePort, {
    error: async (dialog) => (await loadModal()).error(dialog),
    async warning(dialog) {
      const modal = await loadModal().catch(console.error);
      if (modal) await new Promise<unknown>((onClose) => modal.warning({ ...dialog, onClose }));
      else window.alert(dialog.content);
    },
  } satisfies Partial<NetworkMessages>);

  // If the code of the dialogs can't be loaded, the browser's own dialog asks about unsaved changes.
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

/** Lets the user stay on the page if the dialog is closed without an answer. */
function toQuestion<Dialog extends { onCancel: () => void }>(dialog: Dialog) {
  const onClose = (button?: object) => {
    if (!button) dialog.onCancel();
  };
  // With its own id, the question about unsaved changes can't be replaced before it is answered.
  return { ...dialog, id: 'leave_question', onClose };
}
