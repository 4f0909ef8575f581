import { User } from '@tovu/runtime';
import { type ReactElement, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { nextFrame, round } from '../../components/table/longTable/measureFrames.example';
import { Complaint } from '../../core/http/Complaint';
import type {
  ReportSettingsResponse,
  SavedReportSetting,
} from '../../services/reports/reportViewRecords';
import { SharePermissionsPopup } from './sharing/SharePermissionsPopup';
import { SharingOptions } from './sharing/SharingOptions';
import { getCurrentUserOwner, type Sharing } from './sharing/sharing';
import { ManageViewsPopupContainer } from './views/ManageViewsPopupContainer';
import { ManageViewsPopupContent } from './views/ManageViewsPopupContent';
import { listViewRows } from './views/manageViews';
import { SaveViewPopupContainer } from './views/SaveViewPopupContainer';

const show = (componentElement: ReactElement) => ViewPopupService.showPopup({ componentElement });
/**
 * Resolves at once and stores nothing, so a popup sees each call as a success.
 */
const store = async () => {};
/**
 * Being async, it returns a rejected promise instead of throwing into the caller, as a failed
 * request would.
 */
const refuse = async () => {
  throw new Complaint('There is a view with this name already.');
};

/**
 * Builds a new object on each call, so popups opened one after the other share no state and the
 * owner is read at the time of the click.
 */
const getView = (): ReportSettingsResponse => ({
  id: 7,
  name: 'Overtime by team',
  description: 'For the monthly meeting',
  locked: true,
  owner: getCurrentUserOwner(),
  schedule: { enabled: true },
  access: { type: 'PUBLIC', edit_company_settings: true, show_employee_filter: true },
  settings: { fields: [], run_immediately: true },
  report: { id: 'PEOPLE', can_run_immediately: true },
});

/**
 * Keeps the sharing in state, since `SharingOptions` gets its values from props. The initializer
 * is a function, so the user's account is read only on mount.
 */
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
        // `access` is optional in the response type, hence the empty default, although the sample
        // view sets it.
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

/**
 * Ids start at 0 and names at 1: id 41 becomes "View 42" of "Person 1". The display names repeat
 * after 40 views, while each account id occurs once.
 */
const MANY = Array.from(
  { length: 500 },
  (_, id): SavedReportSetting => ({
    id,
    name: `View ${id + 1}`,
    created: '2024-03-01T08:00:00Z',
    access: { type: 'PUBLIC' },
    owner: { account_id: id, display_name: `Person ${id % 40}` },
  }),
);

/**
 * Measures the time until the first row and until all rows are in the page. The clock starts
 * before `listViewRows` is called, so sorting the 500 views is part of both results.
 */
async function listMany() {
  const start = performance.now();
  const sorting = [{ name: 'name', isDescending: false }];
  show(
    <ManageViewsPopupContent
      rows={listViewRows(MANY, { sorting })}
      sorting={sorting}
      reasons={[]}
      filterValue=""
      onReload={store}
      onSort={store}
      onFilterChange={store}
      onRun={store}
      onEdit={store}
      onDelete={store}
      onSetDefault={store}
    />,
  );
  // Counts rows in the whole document, so no other popup with this class may be open during the
  // measurement.
  const count = () => document.querySelectorAll('.manage-views-popup tbody tr').length;
  // Looks again after each frame, because the rows are not necessarily in the page when `show`
  // returns.
  while (!count()) await nextFrame();
  const first = performance.now() - start;
  // Ends only when there are at least 500 table rows, so the table has to render one for each view
  // without leaving any out.
  while (count() < MANY.length) await nextFrame();
  return `${round(first)} the first, ${round(performance.now() - start)} all`;
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, { measurements: { '500 saved views': listMany } });
