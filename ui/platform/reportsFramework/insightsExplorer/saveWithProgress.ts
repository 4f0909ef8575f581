import { localize } from '@tovu/i18n';
import { messageModals } from '../../components/modals/messageModals';
import { MODAL_TYPE } from '../../components/modals/modalTypes';
import { progressModals } from '../../components/modals/progressModals';
import { showModal } from '../../components/modals/showModal';
import { explainFailure } from '../../core/http/explainFailure';
import { isMissingView } from '../model/views/isViewGone';
import './texts';

interface SaveTexts<Saved> {
  /** The text that is shown during the save. After the save, `done` is shown. */
  progress: string;
  done: string;
  /** A button in the message of success that opens what was saved. */
  next?: { label: string; open: (saved: Saved) => void };
}

/** Shows the progress of a save, and why it fails. Resolves with whether it has succeeded. */
export async function saveWithProgress<Saved>(
  saving: Promise<Saved>,
  { progress, done, next }: SaveTexts<Saved>,
) {
  const shown = progressModals.progressAsync({
    promise: saving,
    progressMessage: progress,
  });
  let saved: Saved;
  try {
    saved = await saving;
  } catch (failure) {
    await shown;
    const reasons = isMissingView(failure)
      ? [localize('reports.viewGone')]
      : explainFailure(failure);
    messageModals.error({ title: localize('reports.notSaved'), content: reasons.join(' ') });
    return false;
  }
  await shown;
  if (next) {
    showModal({
      type: MODAL_TYPE.SUCCESS,
      title: localize('core.done'),
      content: done,
      buttons: [
        { label: localize('actions.close') },
        { label: next.label, primary: true, onClick: () => next.open(saved) },
      ],
    });
  } else messageModals.done({ content: done });
  return true;
}
