/*
 * Derives from a view's access type and owner how it is shared, whether the current user may
 * change that, and which warnings the choice calls for. Ownership is checked against `User` at the
 * time of each call, so results follow the current account and nothing is stored here.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { SettingsAccessType } from '../../../services/reports/reportTypes';
import type { ReportAccessRights, ReportOwner } from '../../../services/reports/reportViewRecords';
import './texts';

/** With whom a view is shared, and who owns it. */
export interface Sharing {
  access: ReportAccessRights;
  owner?: ReportOwner;
}

export const SHARING_STATES = {
  PRIVATE: 'PRIVATE',
  SHARED_BY_CURRENT_USER: 'SHARED_BY_CURRENT_USER',
  SHARED_TO_CURRENT_USER: 'SHARED_TO_CURRENT_USER',
  COMPANY_GLOBAL: 'COMPANY_GLOBAL',
  COMPANY_GLOBAL_DEFAULT: 'COMPANY_GLOBAL_DEFAULT',
} as const;
export type SharingState = keyof typeof SHARING_STATES;

/**
 * `PUBLIC` has no entry, since its state depends on the owner as well.
 */
const STATES: Partial<Record<SettingsAccessType, SharingState>> = {
  PERSONAL: SHARING_STATES.PRIVATE,
  COMPANY: SHARING_STATES.COMPANY_GLOBAL,
  COMPANY_DEFAULT: SHARING_STATES.COMPANY_GLOBAL_DEFAULT,
};

/** With whom a view is shared, or `undefined` for the report's system views. */
export function getSharingState({ access: { type }, owner }: Sharing) {
  // A missing type, or one without an entry in `STATES`, gives `undefined`.
  if (type !== SettingsAccessType.PUBLIC) return type && STATES[type];
  return isOwnedByUser(owner)
    ? SHARING_STATES.SHARED_BY_CURRENT_USER
    : SHARING_STATES.SHARED_TO_CURRENT_USER;
}

/**
 * Compares as text, so the id `1` matches `'1'`. Without the check for an owner, a missing owner
 * and a missing account id would both read `'undefined'` and match.
 */
export const isOwnedByUser = (owner?: ReportOwner | null) =>
  Boolean(owner) && String(owner?.account_id) === String(User.account_id);

export const getCurrentUserOwner = (): ReportOwner => ({ account_id: Number(User.account_id) });

export const isForCompany = (type?: SettingsAccessType) =>
  type === SettingsAccessType.COMPANY || type === SettingsAccessType.COMPANY_DEFAULT;

/**
 * The owner needs no further right. Anyone else needs a view shared with the company and a right
 * that is exactly `true`; a missing one counts as no.
 */
export const canChangeSharing = ({ access, owner }: Sharing) =>
  isOwnedByUser(owner) || (isForCompany(access.type) && access.edit_company_settings === true);

/**
 * With both deliveries on, `COMPANY` gives two warnings, payroll first, `PUBLIC` gives only the
 * one about the schedule, and `PERSONAL` gives none.
 */
interface SharedDeliveries {
  access: ReportAccessRights;
  isScheduleEnabled?: boolean;
  isDeliverWithPayrollEnabled?: boolean;
}

/** Warns the user if sharing a report's view stops its schedule, or its delivery with payrolls. */
export const listSharingWarnings = ({
  access: { type },
  isScheduleEnabled,
  isDeliverWithPayrollEnabled,
}: SharedDeliveries) => [
  ...(isDeliverWithPayrollEnabled && isForCompany(type)
    ? [localize('reports.saveViewShareDeliverWithPayrollWarning')]
    : []),
  ...(isScheduleEnabled && type !== SettingsAccessType.PERSONAL
    ? [localize('reports.saveViewShareScheduleWarning')]
    : []),
];
