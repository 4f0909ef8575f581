import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ReportActionProps } from '../../api/ReportActionProps';
import type { ReportState } from '../../model/ReportState';
import { createOverwrite } from '../views/createOverwrite';
import { SharePermissionsPopup } from './SharePermissionsPopup';

export type SharePermissionsOptions = Pick<
  ReportActionProps,
  | 'access'
  | 'owner'
  | 'isScheduleEnabled'
  | 'isDeliverWithPayrollEnabled'
  | 'onGetCurrentSettingsPersisted'
  | 'onSaveReportSettings'
>;

/** Asks with whom the view is shared. What has changed on the screen is saved along. */
export function showSharePermissionsPopup(
  { access = {}, owner, ...report }: SharePermissionsOptions,
  /** Gets the report as it is then. */
  onShared: (state: ReportState) => void,
) {
  const overwrite = createOverwrite();
  ViewPopupService.showPopup({
    id: 'share-report-permissions',
    componentElement: (
      <SharePermissionsPopup
        currentOwner={owner}
        currentAccess={access}
        isScheduleEnabled={report.isScheduleEnabled}
        isDeliverWithPayrollEnabled={report.isDeliverWithPayrollEnabled}
        onSave={async (sharing) => {
          const stored = await report.onGetCurrentSettingsPersisted();
          const view = { ...stored, name: stored.name ?? '', access: sharing.access };
          const state = await overwrite((seenVersion) =>
            report.onSaveReportSettings({ settingsState: { ...view, seenVersion } }),
          );
          onShared(state);
        }}
      />
    ),
  });
}
