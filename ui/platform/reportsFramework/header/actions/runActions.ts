/*
 * Offers to refresh, reset or print a report. The actions read the newest state to decide whether
 * they can be used and leave the work to the report's own methods. Reset asks for a confirmation
 * first, and a failed print is shown as an error on the report.
 */
import { localize } from '@tovu/i18n';
import { questionModals } from '../../../components/modals/questionModals';
import { explainFailure } from '../../../core/http/explainFailure';
import { Device } from '../../../core/shell/Device';
import { hasChanges } from '../../model/changes/changeTracking';
import { isLoadingPrevented } from '../../model/ReportState';
import { createAction } from './ReportAction';
import '../../widgets/texts';
import '../texts';

export const refreshAction = createAction({
  id: 'REFRESH',
  labelKey: 'actions.refresh',
  isWithPopup: false,
  isDisabled: ({ getState }) => isLoadingPrevented(getState()),
  triggerAction: ({ reportContext }) => void reportContext.refreshReport(),
});

export const resetAction = createAction({
  id: 'RESET',
  labelKey: 'reports.reset',
  isWithPopup: false,
  // Without changes there is nothing to undo, so the entry is shown but disabled.
  isDisabled: ({ getState }) => !hasChanges(getState()),
  triggerAction: ({ actions }) =>
    questionModals.confirm({
      title: localize('reports.resetChanges'),
      content: localize('reports.resetChangesConfirmation'),
      okLabel: localize('actions.confirm'),
      // The reset starts here and not in triggerAction, so closing the question without confirming
      // keeps the changes.
      onOk: () => void actions.onReset(),
    }),
});

/** Prints the report. Not available on phones. */
export const printAction = createAction({
  id: 'PRINT',
  labelKey: 'core.print',
  isVisible: ({ getState }) => !Device.mobile && Boolean(getState().access?.print_enabled),
  // Nobody awaits this promise, so without the catch a failed print would end as an unhandled
  // rejection.
  triggerAction: ({ actions, reportContext }) =>
    void actions.onReportPrint().catch((error) => {
      console.error(error);
      reportContext.showError(explainFailure(error, localize('core.connectionLost')));
    }),
});
