import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type {
  ReportSettingsResponse,
  SavedReportSetting,
} from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../reportConstants';
import { calculateVisibleSettings } from '../savedSettings';
import { markSelectorsSaved } from '../selectors/selectorsTransform';

interface Saved {
  /** The saved view, as the service has returned it. */
  view: ReportSettingsResponse;
  /** The state that was saved. Changes made later are still unsaved. */
  sent: ReportState;
}

/** The report's state after a save as a new view. `state` may have changed since the save began. */
export function createdSettings({ view, sent }: Saved, state: ReportState): ReportState {
  return {
    ...getSavedState({ view, sent }, state),
    // Emails on a schedule stay with the view that was copied.
    isActiveEmailConfig: Number(view.email_configs_count) > 0,
    savedSettings: listSavedView(view, state.savedSettings),
  };
}

/** Updates the view in the list of saved views, unless this list hasn't been loaded yet. */
function listSavedView(view: ReportSettingsResponse, known?: SavedReportSetting[]) {
  if (!known?.length) return known;
  const before = known.find(({ id }) => id === view.id);
  const others = known.filter((setting) => setting !== before);
  const entry = { ...toSavedSettingEntry(view), default: view.default ?? before?.default };
  const listed = view.default ? others.map(withoutDefault) : others;
  return calculateVisibleSettings([...listed, entry], view.id);
}

const withoutDefault = (setting: SavedReportSetting) =>
  setting.default ? { ...setting, default: false } : setting;

/** The report's state after a save of an existing view. `state` may have changed since the save began. */
export const updatedSettings = (
  saved: Saved,
  state: ReportState,
  /** The saved views in the order of the list. By default, the saved view is updated in the existing list. */
  savedSettings = listSavedView(saved.view, state.savedSettings),
): ReportState => ({ ...getSavedState(saved, state), savedSettings });

/** The fields of the state that every save updates, even if only the view's name or access was sent. */
export const readViewAttributes = (view: ReportSettingsResponse) => ({
  storedView: view,
  isViewDeleted: undefined,
  name: view.name,
  settingsName: view.name,
  access: view.access,
  owner: view.owner,
  locked: view.locked,
  currentSettingsLinks: view._links,
  run_immediately: view.settings.run_immediately,
});

/** Preserves everything that may have changed since the save began. */
function getSavedState({ view, sent }: Saved, state: ReportState): ReportState {
  return {
    ...state,
    ...readViewAttributes(view),
    id: view.id,
    settingsId: view.id,
    deliverWithPayrollSettings: view.deliver_with_payroll,
    selectors: markSelectorsSaved(state.selectors, sent.selectors),
  };
}

/** The report's state after its view was deleted. The report stays visible as a changed system view. */
export function toDeletedView(state: ReportState): ReportState {
  const { storedView, settingsId, savedSettings } = state;
  const system = {
    access: { ...state.access, type: SettingsAccessType.SYSTEM, employee_selector: null },
    owner: undefined,
    locked: false,
    schedule: null,
  };
  const links = { create: state.currentSettingsLinks?.create };
  const id = SYSTEM_DEFAULT_VIEW_ID;
  return {
    ...state,
    ...system,
    id,
    settingsId: id,
    name: savedSettings?.find((view) => view.id === id)?.name ?? '',
    currentSettingsLinks: links,
    isViewDeleted: true,
    deliverWithPayrollSettings: undefined,
    isActiveEmailConfig: false,
    storedView: storedView && {
      ...storedView,
      ...system,
      id,
      _links: links,
      default: false,
      deliver_with_payroll: undefined,
    },
    savedSettings: savedSettings?.filter((view) => view.id !== settingsId),
  };
}

export const toSavedSettingEntry = (view: ReportSettingsResponse): SavedReportSetting => ({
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
