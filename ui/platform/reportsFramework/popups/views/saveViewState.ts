import { localize } from '@tovu/i18n';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type {
  DeliverWithPayrollSettings,
  ReportAccessRights,
  ReportOwner,
  ReportSchedule,
  ReportSettingsResponse,
  ReportViewSettings,
} from '../../../services/reports/reportViewRecords';
import { SYSTEM_DEFAULT_VIEW_ID } from '../../model/reportConstants';
import { getCurrentUserOwner } from '../sharing/sharing';
import './texts';

/** The attributes of a view that the popup edits and saves. */
export interface SaveViewState {
  name: string;
  description: string;
  /** The tag that the user has given the view. */
  type: string;
  locked: boolean;
  /** Whether the report opens with this view for the user. */
  default: boolean;
  access: ReportAccessRights;
  owner?: ReportOwner;
  settings: ReportViewSettings;
  report_height?: number | null;
  deliver_with_payroll?: DeliverWithPayrollSettings;
  schedule?: ReportSchedule | null;
  isCreateNew: boolean;
}

export interface ViewToDescribe {
  currentSetting: ReportSettingsResponse;
  isCreateNew: boolean;
}

export const MAX_NAME_LENGTH = 60;
/** The table's share of the height in a new view if charts stand below it, in percent. */
const NEW_REPORT_HEIGHT = 60;

export const isSystemView = ({ id }: Pick<ReportSettingsResponse, 'id'>) =>
  id === SYSTEM_DEFAULT_VIEW_ID;

/** The popup's initial state. A new view is private. A system view can only be saved as a new view. */
export function buildDefaultState({ currentSetting, isCreateNew }: ViewToDescribe): SaveViewState {
  const { name = '', description = '', type = '', access = {}, settings } = currentSetting;
  if (isSystemView(currentSetting)) {
    return { name: '', description: '', type: '', settings, ...describeNew(access) };
  }
  if (isCreateNew) {
    const copyName = localize('reports.copyOfName', [name]).slice(0, MAX_NAME_LENGTH);
    return { name: copyName, description, type, settings, ...describeNew(access) };
  }
  const { locked = false, owner, report_height, deliver_with_payroll, schedule } = currentSetting;
  return {
    name,
    description,
    type,
    locked,
    access,
    owner,
    settings,
    report_height,
    deliver_with_payroll,
    schedule: schedule ?? null,
    isCreateNew: false,
    default: currentSetting.default === true,
  };
}

const describeNew = (access: ReportAccessRights) => ({
  locked: false,
  default: false,
  report_height: NEW_REPORT_HEIGHT,
  isCreateNew: true,
  access: { ...access, type: SettingsAccessType.PERSONAL, employee_selector: null },
  owner: getCurrentUserOwner(),
});

export function prepareStateToSave(state: SaveViewState): SaveViewState {
  const { employee_selector } = state.access;
  const selection = isDefined(employee_selector?.id) ? { id: employee_selector.id } : null;
  return {
    ...state,
    name: state.name.trim(),
    access: { ...state.access, employee_selector: selection },
  };
}
