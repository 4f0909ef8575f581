import { readDateValue, toMoment } from '../../core/dates/dateValues';
import { SettingsAccessType } from '../../services/reports/reportTypes';
import type { SavedReportSetting } from '../../services/reports/reportViewRecords';
import { SYSTEM_DEFAULT_VIEW_ID } from './reportConstants';

/** Marks the open view as selected. An id from the page's address is a text. */
export const updateSelectedSettings = (
  settings: readonly SavedReportSetting[],
  selectedId: number | string | undefined,
) => settings.map((setting) => ({ ...setting, isSelected: setting.id === Number(selectedId) }));

/**
 * The views in the order in which they are listed: the company's default, the system view, the user's
 * default, the one that is open, and the rest from the latest to the oldest.
 */
export function calculateVisibleSettings(
  settings: readonly SavedReportSetting[],
  selectedId: number | string | undefined,
) {
  const all = updateSelectedSettings(settings, selectedId);
  const system = all.findLast(({ id }) => id === SYSTEM_DEFAULT_VIEW_ID);
  const company = all.findLast((setting) => setting !== system && isCompanyDefault(setting));
  const isFree = (setting: SavedReportSetting) => setting !== system && setting !== company;
  const selected = all.findLast((setting) => isFree(setting) && setting.isSelected);
  const own = all.findLast(
    (setting) => isFree(setting) && setting !== selected && Boolean(setting.default),
  );
  const first = [company, system, own, selected].filter((setting) => setting !== undefined);
  const rest = all.filter((setting) => !first.includes(setting));
  return [...first, ...rest.sort((a, b) => getSeconds(b) - getSeconds(a))];
}

const isCompanyDefault = ({ access }: SavedReportSetting) =>
  access?.type === SettingsAccessType.COMPANY_DEFAULT;

function getSeconds({ modified }: SavedReportSetting) {
  const date = modified ? readDateValue(modified) : undefined;
  return date ? Math.floor(toMoment(date, 'UTC').epochMilliseconds / 1000) : 0;
}
