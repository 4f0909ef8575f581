/*
 * Asks with whom a view is shared and hands the answer to `onSave`, which runs inside
 * `popup.apply`. The choice lives in local state, which `SharingOptions` draws and replaces as a
 * whole through `setSharing`. The value at opening is kept beside it, so that the popup can tell
 * whether the access was edited.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type { ReportAccessRights, ReportOwner } from '../../../services/reports/reportViewRecords';
import { SharingOptions } from './SharingOptions';
import { listSharingWarnings, type Sharing } from './sharing';
import './texts';

export interface SharePermissionsPopupProps extends EditedPopupProps {
  currentOwner?: ReportOwner;
  currentAccess: ReportAccessRights;
  isScheduleEnabled?: boolean;
  isDeliverWithPayrollEnabled?: boolean;
  /** Saves with whom the view is shared. The popup closes when the promise resolves. */
  onSave: (sharing: Sharing) => Promise<unknown>;
}

/** Asks with whom a view is shared, before its link is given away. */
export function SharePermissionsPopup({
  currentOwner,
  currentAccess,
  isScheduleEnabled,
  isDeliverWithPayrollEnabled,
  onSave,
  ...props
}: SharePermissionsPopupProps) {
  // A personal view starts as `PUBLIC` here: the checkbox that shares a view is hidden, and
  // `SharingOptions` shows no radio buttons for a private view. The initializer runs once, so
  // later changes of the props don't move the starting point.
  const [opened] = useState<Sharing>(() => ({
    owner: currentOwner,
    access:
      currentAccess.type === SettingsAccessType.PERSONAL
        ? { ...currentAccess, type: SettingsAccessType.PUBLIC }
        : currentAccess,
  }));
  const [sharing, setSharing] = useState(opened);
  // Compares with the adjusted access, so the switch from `PERSONAL` to `PUBLIC` at opening
  // doesn't count as an edit. A change of the owner alone doesn't count either.
  const popup = useEditedPopup(props, !deepEqual(sharing.access, opened.access));
  // Worked out anew at each render, so the warnings follow the current choice. Each text doubles
  // as its React key below, so no two may be equal.
  const warnings = [
    localize('reports.sharePermissionsWarning'),
    ...listSharingWarnings({
      access: sharing.access,
      isScheduleEnabled,
      isDeliverWithPayrollEnabled,
    }),
  ];
  return (
    <PopupWrapper width="normal" onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.shareReportSettingsTitle')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <InlineMessages isIncludeMargin>
          {warnings.map((warning) => (
            <InlineMessages.Warning key={warning}>{warning}</InlineMessages.Warning>
          ))}
        </InlineMessages>
        <div className="c-share-permissions-popup__sharing-options">
          <SharingOptions {...sharing} isShareTogglerHidden onChange={setSharing} />
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('reports.saveAndShare')}
          onApply={() => popup.apply(() => onSave(sharing))}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
