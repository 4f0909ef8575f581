import type { SelectorRowType } from '../../../services/selectorLists/selectorTypes';
import './texts';

/** The tabs of the popup. */
export const SELECTOR_SECTIONS = {
  ACCOUNTS: 'ACCOUNTS',
  LISTS: 'LISTS',
  GROUPS: 'GROUPS',
  PROFILES: 'PROFILES',
  ADVANCED_FILTER: 'ADVANCED_FILTER',
  SERVICE_ACCOUNTS: 'SERVICE_ACCOUNTS',
  OAUTH_ACCOUNTS: 'OAUTH_ACCOUNTS',
  SELECTION_SUMMARY: 'SELECTION_SUMMARY',
} as const;
export type SelectorSection = keyof typeof SELECTOR_SECTIONS;

/** The kind of filter, by which the service tells which conditions it offers. */
export const EMPLOYEE_SELECTOR_FILTER_CODE = 200;

export const REMOVE_ENTITY_TITLES: Record<SelectorRowType, string> = {
  employees: 'core.removeEmployee',
  groups: 'core.removeGroup',
  profiles: 'core.removeProfile',
  lists: 'core.removeList',
  serviceaccounts: 'core.removeServiceAccount',
  oauthapplications: 'core.removeOauthAccount',
};
