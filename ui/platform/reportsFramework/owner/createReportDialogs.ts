/*
 * Opens the popups that a report's actions ask for, and hands the user's answers back through
 * callbacks or promises. Saving and printing work on the report that `getReport` returns, so this
 * object can be created before that report exists, as long as none of those methods is called
 * earlier.
 */
import { localize } from '@tovu/i18n';
import { questionModals } from '../../components/modals/questionModals';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { OwnedReport } from '../api/useReport';
import { openSaveView } from '../header/actions/saveActions';
import { showSavingSettingsProgress } from '../widgets/showSavingSettingsProgress';
import type { ReportDialogs } from './ReportDialogs';
import './texts';

/** The dialogs of a report. `getReport` is called when a dialog opens, not before. */
export const createReportDialogs = (getReport: () => OwnedReport): ReportDialogs => ({
  openSave: (newerView, onSaved) => openSaveView(getReport(), { newerView, onSaved }),
  openSaveAs: (onSaved) => openSaveView(getReport(), { isCreateNew: true, onSaved }),
  showSaving: showSavingSettingsProgress,
  askBeforeLeaving: leaveDialogs.positiveDirtyCheck,
  // Turns the two buttons into a promise that a caller can await: OK gives true and cancel gives
  // false. It stays pending while the question is open.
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
    const { getHost, reportsFrameworkRef } = getReport();
    const { reportKey: reportId, isSingleChartMode } = getHost();
    // The printing code is imported here and not at the top, so it is loaded only when a user
    // prints.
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
