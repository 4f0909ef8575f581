import { User } from '@tovu/runtime';
import { isDefined } from '../../runtime/objects/objectUtils';
import { SettingsAccessType } from '../../services/reports/reportTypes';
import type { ReportViewLinks, SavedReportSetting } from '../../services/reports/reportViewRecords';

type SharedView = Pick<SavedReportSetting, 'access' | 'owner'>;
type LinkedView = SharedView & Pick<SavedReportSetting, '_links'>;

export const canEditSetting = (setting: LinkedView) =>
  setting._links ? Boolean(setting._links.edit) : isOwnSetting(setting);

export const canDeleteSetting = (setting: LinkedView) =>
  setting._links ? Boolean(setting._links.delete) : isOwnSetting(setting);

/** Whether the view is the user's own, shared or not. */
function isOwnSetting({ access, owner }: SharedView) {
  if (access.type === SettingsAccessType.PERSONAL) return true;
  return access.type === SettingsAccessType.PUBLIC && isUser(owner?.account_id);
}

/** Whether the account is the user's. Stored ids are numbers or texts, so texts are compared. */
const isUser = (accountId?: number) =>
  isDefined(accountId) && String(accountId) === String(User.account_id);

/** Whether the current view can be overwritten. */
export const canSaveView = ({
  currentSettingsLinks,
  locked,
}: {
  currentSettingsLinks?: ReportViewLinks | null;
  locked?: boolean;
}) => Boolean(currentSettingsLinks?.edit) && !locked;

export const SettingsGroup = { SYSTEM: 'SYSTEM', SHARED: 'SHARED', MY: 'MY' } as const;
export type SettingsGroup = keyof typeof SettingsGroup;

const GROUPS: Partial<Record<SettingsAccessType, SettingsGroup>> = {
  PUBLIC: SettingsGroup.SHARED,
  COMPANY: SettingsGroup.SHARED,
  SYSTEM: SettingsGroup.SYSTEM,
  COMPANY_DEFAULT: SettingsGroup.SYSTEM,
};

/** The group in which the view stands in the list of saved views. */
export function getSettingsGroup(setting: SharedView) {
  if (isOwnSetting(setting)) return SettingsGroup.MY;
  return setting.access.type && GROUPS[setting.access.type];
}
