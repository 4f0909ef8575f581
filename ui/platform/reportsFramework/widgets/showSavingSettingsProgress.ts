import { localize } from '@tovu/i18n';
import { progressModals } from '../../components/modals/progressModals';
import { ELLIPSIS } from '../../core/text/punctuation';
import './texts';

/** Shows that a view is being saved. Whether it was is for the caller to tell. */
export const showSavingSettingsProgress = (promise: Promise<unknown>) =>
  progressModals.progressAsync({
    promise,
    progressMessage: `${localize('reports.savingReportsSettings')}${ELLIPSIS}`,
  });
