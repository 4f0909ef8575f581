/*
 * Opens the share popup for a report and saves the chosen access together with the report's
 * settings. The state read at opening only fills the popup; the settings to save are requested
 * when the user saves. `onShared` runs last, so a failed save never reaches it.
 */
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { OwnedReport } from '../../api/useReport';
import type { ReportState } from '../../model/ReportState';
import { createOverwrite } from '../views/createOverwrite';
import { SharePermissionsPopup } from './SharePermissionsPopup';

/** Asks with whom the view is shared. Unsaved changes of the report are saved, too. */
export function showSharePermissionsPopup(
  { getState, actions }: OwnedReport,
  /** Called with the report's state after the save. */
  onShared: (state: ReportState) => void,
) {
  const { access = {}, owner, schedule, deliverWithPayrollSettings } = getState();
  // Created once for each opened popup, so a repeated save goes through the same `overwrite`.
  const overwrite = createOverwrite();
  ViewPopupService.showPopup({
    id: 'share-report-permissions',
    componentElement: (
      <SharePermissionsPopup
        currentOwner={owner}
        currentAccess={access}
        isScheduleEnabled={Boolean(schedule?.enabled)}
        isDeliverWithPayrollEnabled={Boolean(deliverWithPayrollSettings?.enabled)}
        onSave={async (sharing) => {
          const stored = await actions.onGetCurrentSettingsPersisted();
          // The chosen access replaces the stored one, and a missing name is sent as an empty
          // text.
          const view = { ...stored, name: stored.name ?? '', access: sharing.access };
          const state = await overwrite((seenVersion) =>
            actions.onSaveReportSettings({ settingsState: { ...view, seenVersion } }),
          );
          onShared(state);
        }}
      />
    ),
  });
}
