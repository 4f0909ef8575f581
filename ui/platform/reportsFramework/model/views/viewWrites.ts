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

/** Saves the state as a new view, or over its own. */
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

/** What people say of a view. What they leave out stays as it is stored. */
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

/** With whom a view is shared. The rest of the record are the user's own rights. */
export type SharedWith = Pick<ReportAccessRights, 'type' | 'employee_selector'>;

const getSharing = ({ type, employee_selector }: SharedWith) => ({
  type,
  employee_selector,
});

/** A stored view as a write gives it back: without what the service adds to it. */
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

/** What is written of a view without its report on the screen. */
export interface ViewConfiguration extends Partial<Omit<ReportViewAttributes, 'settings'>> {
  /** The view from which a new one is made. */
  settingsId?: number;
  /** As the service has them. */
  settings?: ReportViewSettings;
  insightExplorerConfig?: unknown;
  report_height?: number | null;
  schedule?: ReportSchedule | null;
}

/** Only what is given: the rest of a view stays as it is stored. */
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
