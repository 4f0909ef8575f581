import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { OwnedReport } from '../../api/useReport';
import type { ReportState } from '../../model/ReportState';
import { createOverwrite } from '../views/createOverwrite';
import { SharePermissionsPopup } from './SharePermissionsPopup';

/** Asks with whom the view is shared. What has changed on the screen is saved along. */
export function showSharePermissionsPopup(
  { getState, actions }: OwnedReport,
  /** Gets the report as it is then. */
  onShared: (state: ReportState) => void,
) {
  const { access = {}, owner, schedule, deliverWithPayrollSettings } = getState();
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
