import { localize } from '@tovu/i18n';
import { progressModals } from '../../components/modals/progressModals';
import { ELLIPSIS } from '../../core/text/punctuation';
import './texts';

/** Shows progress while a view is saved. The caller has to show whether the save has succeeded. */
export const showSavingSettingsProgress = (promise: Promise<unknown>) =>
  progressModals.progressAsync({
    promise,
    progressMessage: `${localize('reports.savingReportsSettings')}${ELLIPSIS}`,
  });
