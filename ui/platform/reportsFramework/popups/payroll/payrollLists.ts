import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { buildMessage } from '../../../core/text/stringUtils';
import './texts';

export const DELIVER_WITH_PAYROLL_LIST_TYPES = {
  PAYROLL_TYPES_LIST: 'PAYROLL_TYPES_LIST',
  PAY_PERIOD_PROFILES_LIST: 'PAY_PERIOD_PROFILES_LIST',
} as const;
export type PayrollListType = keyof typeof DELIVER_WITH_PAYROLL_LIST_TYPES;

export const LIST_POPUP_MODES = { CREATE: 'CREATE', VIEW: 'VIEW', EDIT: 'EDIT' } as const;
export type ListPopupMode = keyof typeof LIST_POPUP_MODES;

interface ListDescription {
  /** The key of the text that names the type of list, such as "Payroll type list". */
  list: string;
  items: string;
  path: string;
  /** The path from which the items for a new list are loaded. */
  getItemsPath: () => string;
}

export const PAYROLL_LISTS: Record<PayrollListType, ListDescription> = {
  PAY_PERIOD_PROFILES_LIST: {
    list: 'reports.payPeriodProfilesList',
    items: 'reports.payPeriodProfiles',
    path: '/ui/pay-period-profiles/lists',
    getItemsPath: () => '/ui/pay-period-profiles/lists/available-items',
  },
  PAYROLL_TYPES_LIST: {
    list: 'reports.payrollTypesList',
    items: 'reports.payrollTypes',
    path: '/ui/payroll-types/lists',
    getItemsPath: () => `/v2/companies/${User.company?.id}/lookup/payroll-types`,
  },
};

const TITLES: Record<ListPopupMode, string> = {
  CREATE: 'core.createNewList',
  EDIT: 'reports.editList',
  VIEW: 'reports.viewList',
};

/** The title of the popup for a named list, such as "Create new payroll type list". */
export function getListTitle(type: PayrollListType, mode: ListPopupMode) {
  const name = localize(PAYROLL_LISTS[type].list);
  return buildMessage(localize(TITLES[mode]), { name, listName: name });
}
