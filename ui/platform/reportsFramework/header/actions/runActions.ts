import { localize } from '@tovu/i18n';
import { questionModals } from '../../../components/modals/questionModals';
import { explainFailure } from '../../../core/http/explainFailure';
import { Device } from '../../../core/shell/Device';
import { type ActionProps, createAction } from './ReportAction';
import '../../widgets/texts';
import '../texts';

export const refreshAction = createAction<ActionProps<'reportContext' | 'isLoadingPrevented'>>({
  id: 'REFRESH',
  labelKey: 'actions.refresh',
  isWithPopup: false,
  isDisabled: ({ isLoadingPrevented }) => Boolean(isLoadingPrevented),
  triggerAction: ({ reportContext }) => void reportContext.refreshReport(),
});

export const resetAction = createAction<ActionProps<'isModified' | 'onReset'>>({
  id: 'RESET',
  labelKey: 'reports.reset',
  isWithPopup: false,
  isDisabled: ({ isModified }) => !isModified,
  triggerAction: ({ onReset }) =>
    questionModals.confirm({
      title: localize('reports.resetChanges'),
      content: localize('reports.resetChangesConfirmation'),
      okLabel: localize('actions.confirm'),
      onOk: () => void onReset(),
    }),
});

/** Phones have no printer. */
export const printAction = createAction<ActionProps<'access' | 'onReportPrint' | 'reportContext'>>({
  id: 'PRINT',
  labelKey: 'core.print',
  isVisible: ({ access }) => !Device.mobile && Boolean(access?.print_enabled),
  triggerAction: ({ onReportPrint, reportContext }) =>
    void onReportPrint().catch((error) => {
      console.error(error);
      reportContext.showError(explainFailure(error, localize('core.connectionLost')));
    }),
});
