import { User } from '@tovu/runtime';
import { type ReactElement, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { Complaint } from '../../core/http/Complaint';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import { SharePermissionsPopup } from './sharing/SharePermissionsPopup';
import { SharingOptions } from './sharing/SharingOptions';
import { getCurrentUserOwner, type Sharing } from './sharing/sharing';
import { ManageViewsPopupContainer } from './views/ManageViewsPopupContainer';
import { SaveViewPopupContainer } from './views/SaveViewPopupContainer';

const show = (componentElement: ReactElement) => ViewPopupService.showPopup({ componentElement });
const store = async () => {};
const refuse = async () => {
  throw new Complaint('There is a view with this name already.');
};

const getView = (): ReportSettingsResponse => ({
  ...{ id: 7, name: 'Overtime by team', description: 'For the monthly meeting', locked: true },
  ...{ owner: getCurrentUserOwner(), schedule: { enabled: true } },
  access: { type: 'PUBLIC', edit_company_settings: true, show_employee_filter: true },
  settings: { fields: [], run_immediately: true },
  report: { id: 'PEOPLE', can_run_immediately: true },
});

export function Sharings() {
  const [sharing, setSharing] = useState<Sharing>(() => ({
    access: { type: 'COMPANY', edit_company_settings: true, show_employee_filter: true },
    owner: { account_id: Number(User.account_id) },
  }));
  return <SharingOptions {...sharing} onChange={setSharing} />;
}

export const Popups = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 8 }}>
    <StyledButton
      label="Save"
      onClick={() =>
        show(
          <SaveViewPopupContainer
            isWarnWhenLocked
            currentSetting={getView()}
            onSave={store}
            onSaveAndRun={store}
          />,
        )
      }
    />
    <StyledButton
      label="Save as, which is refused"
      onClick={() =>
        show(<SaveViewPopupContainer isCreateNew currentSetting={getView()} onSave={refuse} />)
      }
    />
    <StyledButton
      label="Share"
      onClick={() => {
        const { owner, access = {} } = getView();
        show(<SharePermissionsPopup currentOwner={owner} currentAccess={access} onSave={store} />);
      }}
    />
    <StyledButton
      label="Manage views"
      onClick={() =>
        show(
          <ManageViewsPopupContainer
            reportKey="PEOPLE"
            currentSettingsId={-1}
            onOpenSavedSettingsById={store}
            onRun={store}
            onMarkViewAsDeleted={() => {}}
            onSavedSettingsListUpdated={store}
            onPersistReportViewAttributes={store}
          />,
        )
      }
    />
  </div>
);
