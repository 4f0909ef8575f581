import { localize } from '@tovu/i18n';
import { messageModals } from '../../components/modals/messageModals';
import { progressModals } from '../../components/modals/progressModals';
import { explainFailure } from '../../core/http/explainFailure';
import { isMissingView } from '../model/views/isViewGone';
import './texts';

interface SaveTexts {
  /** Said meanwhile, and then. */
  progress: string;
  done: string;
}

/** Says how a save goes, and why it was refused. Resolves with whether it is stored. */
export async function saveWithProgress(saving: Promise<unknown>, { progress, done }: SaveTexts) {
  const shown = progressModals.progressAsync({
    promise: saving,
    progressMessage: progress,
  });
  try {
    await saving;
  } catch (failure) {
    await shown;
    const reasons = isMissingView(failure)
      ? [localize('reports.viewGone')]
      : explainFailure(failure);
    messageModals.error({ title: localize('reports.notSaved'), content: reasons.join(' ') });
    return false;
  }
  await shown;
  messageModals.done({ content: done });
  return true;
}
