import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  FormatEntry,
  ReportAccessRights,
  ReportSaveRequest,
  ReportSettingsResponse,
  ReportViewAttributes,
  ReportViewSettings,
  SavedReportSetting,
} from '../../../services/reports/reportViewRecords';
import { getFilterKey } from '../filters/reportFilterUtils';
import type { ReportState } from '../ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../reportConstants';
import { reportToggles } from '../reportToggles';
import { calculateVisibleSettings } from '../savedSettings';
import { markSelectorsSaved, toBeSavedSelectors } from '../selectors/selectorsTransform';
import {
  buildColumnFormats,
  buildColumnSettings,
  externalizeSorting,
  getCommonSettings,
  getOwnPaging,
} from './sentSettings';

interface ViewToSave {
  reportState: ReportState;
  reportTopLevelAttrs?: Pick<ReportViewAttributes, 'settings'>;
}

/** What a view stores: what it stored before, and over that all that can be changed here. */
export function getViewSettings({
  reportState: state,
  reportTopLevelAttrs,
}: ViewToSave): ReportViewSettings {
  const stored = state.storedView?.settings;
  const paging = getOwnPaging(state);
  const runImmediately = reportTopLevelAttrs?.settings?.run_immediately;
  const isKept = findKeptColumns(state);
  const formats = buildColumnFormats(state.columns);
  const columnSettings = buildColumnSettings(state.columns);
  return {
    ...stored,
    ...getCommonSettings(state),
    fields: state.fields,
    formats: layOver(stored?.formats, formats, isKept),
    ...(reportToggles.hasColumnSettings() && {
      column_settings: layOver(stored?.column_settings, columnSettings, isKept),
    }),
    orders: layOver(stored?.orders, externalizeSorting(state.sorting)),
    selectors: toBeSavedSelectors(state.selectors, stored?.selectors),
    page: paging && { number: 0, size: paging.rowsOnPage },
    groups: state.groups,
    filter_collapsed: !state.isFilterPanelVisible,
    ...(isDefined(runImmediately) && { run_immediately: runImmediately }),
  };
}

type ColumnEntry = Pick<FormatEntry, 'field_name' | 'index'>;

/** The entries with what the view stores beside them, and those that have to stay. */
function layOver<Entry extends ColumnEntry>(
  stored: readonly Entry[] = [],
  entries: readonly Entry[],
  isKept = (_name: string) => false,
) {
  const byKey = new Map(stored.map((entry) => [getFilterKey(entry), entry]));
  return [
    ...entries.map((entry) => ({ ...byKey.get(getFilterKey(entry)), ...entry })),
    ...stored.filter(({ field_name }) => isKept(field_name)),
  ];
}

/** Nobody has taken away a column that wasn't in sight, or that the report no longer has. */
function findKeptColumns({ columns, storedView }: ReportState) {
  const known = new Set(storedView?.report.columns.map(({ name }) => name));
  const wereShown = storedView?.settings.fields.filter((name) => known.has(name)) ?? [];
  const changeable = new Set([...wereShown, ...columns.map(({ name }) => name)]);
  return (name: string) => !changeable.has(name);
}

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

/** With whom the view is shared. The rest of the record are the user's own rights. */
const getSharing = ({ type, employee_selector }: ReportAccessRights) => ({
  type,
  employee_selector,
});

/** A stored view as a write gives it back: without what the service adds to it. */
export function getWritableView({
  id: _id,
  owner: _owner,
  modified: _modified,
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

/** What the service answers to a save, with whether the view is now the user's default. */
export type SavedView = ReportSettingsResponse & { default?: boolean };

interface Saved {
  view: SavedView;
  /** The state that was saved: only what it held is clean now. */
  sent: ReportState;
}

/** The newest state after it, or an older one, was saved as a new view. */
export function createdSettings({ view, sent }: Saved, state: ReportState): ReportState {
  const known = state.savedSettings ?? [];
  const others = view.default ? known.map(withoutDefault) : known;
  return {
    ...getSavedState({ view, sent }, state),
    // A list that hasn't been loaded yet will bring the view along.
    savedSettings:
      known.length === 0
        ? state.savedSettings
        : calculateVisibleSettings([...others, toSavedSettingEntry(view)], view.id),
  };
}

const withoutDefault = (setting: SavedReportSetting) =>
  setting.default ? { ...setting, default: false } : setting;

/** The newest state after it, or an older one, was saved over its view. */
export const updatedSettings = (
  saved: Saved,
  state: ReportState,
  savedSettings: SavedReportSetting[] | undefined,
): ReportState => ({ ...getSavedState(saved, state), savedSettings });

/** Whatever may have been changed since the save began stays. */
function getSavedState({ view, sent }: Saved, state: ReportState): ReportState {
  const { default: _, ...storedView } = view;
  return {
    ...state,
    storedView,
    id: view.id,
    settingsId: view.id,
    name: view.name,
    settingsName: view.name,
    access: view.access,
    owner: view.owner,
    locked: view.locked,
    currentSettingsLinks: view._links,
    deliverWithPayrollSettings: view.deliver_with_payroll,
    run_immediately: view.settings.run_immediately,
    selectors: markSelectorsSaved(state.selectors, sent.selectors),
  };
}

/** The entry of a view in the list of them. */
export const toSavedSettingEntry = (view: SavedView): SavedReportSetting => ({
  id: view.id,
  name: view.name ?? '',
  default: view.default,
  description: view.description,
  type: view.type,
  access: view.access ?? {},
  locked: view.locked,
  owner: view.owner,
  _links: view._links,
  modified: view.modified ?? Temporal.Now.instant().toString(),
});
