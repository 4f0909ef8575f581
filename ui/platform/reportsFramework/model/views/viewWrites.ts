import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  ReportAccessRights,
  ReportSaveRequest,
  ReportSchedule,
  ReportSettingsResponse,
  ReportViewAttributes,
  ReportViewSettings,
} from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../reportConstants';
import { getViewSettings } from './storedSettings';

/** The request that saves the state as a new view, or over its existing view. */
export function settingsForSaving(
  state: ReportState,
  attributes: ReportViewAttributes,
): ReportSaveRequest {
  const { report_height, isDeliveryDestinationsSchedulable, isMyCompletedReportsSchedulable } =
    state;
  return {
    ...(state.storedView && getWritableView(state.storedView)),
    ...settingsForSavingSettingsStateAttributes(attributes),
    settings: getViewSettings({ reportState: state, reportTopLevelAttrs: attributes }),
    original_settings_id: state.settingsId || SYSTEM_DEFAULT_VIEW_ID,
    report_height: isDefined(report_height) ? Math.round(report_height) : null,
    schedule:
      isMyCompletedReportsSchedulable || isDeliveryDestinationsSchedulable
        ? state.schedule
        : undefined,
  };
}

/** The attributes of a view that the user edits. Missing attributes stay as they are stored. */
export const settingsForSavingSettingsStateAttributes = ({
  name,
  description,
  type,
  locked,
  access,
}: ReportViewAttributes) => ({
  name,
  ...(isDefined(description) && { description }),
  ...(isDefined(type) && { type }),
  ...(isDefined(locked) && { locked }),
  ...(access && { access: getSharing(access) }),
});

/** With whom a view is shared. The other access rights are those of the user. */
export type SharedWith = Pick<ReportAccessRights, 'type' | 'employee_selector'>;

const getSharing = ({ type, employee_selector }: SharedWith) => ({
  type,
  employee_selector,
});

/** A stored view without the fields that the service adds, so that it can be sent back. */
export function getWritableView({
  id: _id,
  owner: _owner,
  modified: _modified,
  default: _default,
  email_configs_count: _count,
  deliver_with_payroll: _delivery,
  max_frozen_columns: _limit,
  _links,
  report: _report,
  access,
  ...view
}: ReportSettingsResponse) {
  return { ...view, ...(access && { access: getSharing(access) }) };
}

/** What is sent to save a view whose report isn't on the screen. */
export interface ViewConfiguration extends Partial<Omit<ReportViewAttributes, 'settings'>> {
  /** The view from which a new one is made. */
  settingsId?: number;
  /** The view's settings in the service's format. */
  settings?: ReportViewSettings;
  insightExplorerConfig?: unknown;
  report_height?: number | null;
  schedule?: ReportSchedule | null;
}

/** The attributes of a view that a save sends. Missing attributes stay as they are stored. */
export function transformSettingsAttributesForSaving(configuration: ViewConfiguration) {
  const { name, description, type, locked, access, settings, report_height, schedule } =
    configuration;
  const attributes = {
    name,
    description,
    type,
    locked,
    settings,
    report_height,
    schedule,
    access: access && getSharing(access),
    insight_explorer_config: configuration.insightExplorerConfig,
  };
  return Object.fromEntries(Object.entries(attributes).filter(([, value]) => value !== undefined));
}
