import { openPart } from '../../components/popups/openPart';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import type { ReportApiProps } from '../api/ReportApiProps';
import type { SettingsGroup } from '../model/savedSettingRights';

export type ManagedReport = Pick<
  ReportApiProps,
  | 'uniqueReportInstanceId'
  | 'reportKey'
  | 'parameters'
  | 'additionalFields'
  | 'settingsId'
  | 'isSingleChartMode'
  | 'onOpenSavedSettingsById'
  | 'onRunReportView'
  | 'onMarkViewAsDeleted'
  | 'onSavedSettingsListUpdated'
  | 'onPersistReportViewAttributes'
>;

/** Lists the saved views of a report, at first those of a group or all. */
export const showManageViewsPopup = (report: ManagedReport, group?: SettingsGroup) =>
  void openPart(
    import('../popups/views/ManageViewsPopupContainer'),
    ({ ManageViewsPopupContainer }) =>
      ViewPopupService.showPopup({
        id: `${report.uniqueReportInstanceId}_manage-views-popup`,
        componentElement: (
          <ManageViewsPopupContainer
            initialUiTypeFilter={group}
            reportKey={report.reportKey}
            parameters={report.parameters}
            additionalFields={report.additionalFields}
            currentSettingsId={report.settingsId}
            isSingleChartMode={report.isSingleChartMode}
            onOpenSavedSettingsById={report.onOpenSavedSettingsById}
            onRun={report.onRunReportView}
            onMarkViewAsDeleted={report.onMarkViewAsDeleted}
            onSavedSettingsListUpdated={report.onSavedSettingsListUpdated}
            onPersistReportViewAttributes={report.onPersistReportViewAttributes}
          />
        ),
      }),
  );
