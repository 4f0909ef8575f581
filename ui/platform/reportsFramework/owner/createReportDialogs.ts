import { localize } from '@tovu/i18n';
import type { RefObject } from 'react';
import { questionModals } from '../../components/modals/questionModals';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { showSavingSettingsProgress } from '../widgets/showSavingSettingsProgress';
import type { ReportDialogs } from './ReportDialogs';
import './texts';

interface DialogOptions extends Pick<ReportDialogs, 'openSave' | 'openSaveAs'> {
  getProps: () => ReportApiInputProps;
  reportsFrameworkRef: RefObject<Element | null>;
}

export const createReportDialogs = ({
  getProps,
  reportsFrameworkRef,
  openSave,
  openSaveAs,
}: DialogOptions): ReportDialogs => ({
  openSave,
  openSaveAs,
  showSaving: showSavingSettingsProgress,
  askBeforeLeaving: leaveDialogs.positiveDirtyCheck,
  offerBackgroundRun: () =>
    new Promise((resolve) => {
      questionModals.confirm({
        title: localize('reports.makeInBackground'),
        content: localize('reports.makeInBackgroundQuestion'),
        okLabel: localize('reports.makeInBackground'),
        onOk: () => resolve(true),
        onCancel: () => resolve(false),
      });
    }),
  async print(reportSettings) {
    const { reportKey: reportId, isSingleChartMode } = getProps();
    const { printReport } = await loadPart(import('../widgets/printReport'));
    await printReport({
      reportId,
      reportSettings,
      isSingleChartMode,
      reportsFrameworkRef,
      viewMode: reportSettings.view_mode ?? 'DATA',
      isPaged: true,
      showHeader: reportSettings.extra_settings?.show_header === true,
      useUnicode: true,
    });
  },
});
