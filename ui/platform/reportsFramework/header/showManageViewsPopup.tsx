/*
 * Loads the popup with a report's saved views when it is first needed and connects it to the
 * report that asked for it. The report's actions are passed in as callbacks, so whatever the user
 * does in the popup acts on that report.
 */
import { openPart } from '../../components/popups/openPart';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import type { OwnedReport } from '../api/useReport';
import type { SettingsGroup } from '../model/savedSettingRights';

/** Opens the list of a report's saved views, at first with those of one group, or with all. */
export const showManageViewsPopup = (
  { getState, getHost, actions }: OwnedReport,
  group?: SettingsGroup,
) =>
  void openPart(
    import('../popups/views/ManageViewsPopupContainer'),
    ({ ManageViewsPopupContainer }) => {
      // Read after the import, so that changes made during loading count. The popup's id starts
      // with the report's own, which keeps several reports on a page apart.
      const host = getHost();
      const { parameters, settingsId } = getState();
      ViewPopupService.showPopup({
        id: `${host.uniqueReportInstanceId}_manage-views-popup`,
        componentElement: (
          <ManageViewsPopupContainer
            initialUiTypeFilter={group}
            reportKey={host.reportKey}
            parameters={parameters}
            additionalFields={host.additionalFields}
            currentSettingsId={settingsId}
            isSingleChartMode={host.isSingleChartMode}
            onOpenSavedSettingsById={actions.onOpenSavedSettingsById}
            onRun={actions.onRunReportView}
            onMarkViewAsDeleted={actions.onMarkViewAsDeleted}
            onSavedSettingsListUpdated={actions.onSavedSettingsListUpdated}
            onPersistReportViewAttributes={actions.onPersistReportViewAttributes}
          />
        ),
      });
    },
  );
