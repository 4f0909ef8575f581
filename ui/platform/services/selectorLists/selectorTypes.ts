export type Id = string | number;

/** What a selection can hold. The values are the names that the service has for them. */
export const SELECTOR_ENTITY_TYPES = {
  EMPLOYEES: 'employees',
  GROUPS: 'groups',
  PROFILES: 'profiles',
  /** Saved lists of employees. */
  LISTS: 'lists',
  ADVANCED_FILTER: 'filter',
  SERVICE_ACCOUNTS: 'serviceaccounts',
  OAUTH_ACCOUNTS: 'oauthapplications',
  /** Only where all of it becomes employees. */
  ALL: 'all',
} as const;
export type SelectorEntityType = (typeof SELECTOR_ENTITY_TYPES)[keyof typeof SELECTOR_ENTITY_TYPES];
/** What is picked row by row. */
export type SelectorRowType = Exclude<SelectorEntityType, 'filter' | 'all'>;

export const SELECTOR_CATEGORIES = {
  INCLUDED: 'included',
  EXCLUDED: 'excluded',
  EXPANDED: 'expanded',
  ADVANCED_FILTER: 'filter',
} as const;

export interface SelectorCounters {
  total: number;
  /** The accounts that the user sees, of whatever kind. */
  visible: number;
  /** The employees that were picked one by one. */
  visible_items: number;
  visible_service_accounts: number;
  visible_oauth_accounts: number;
  visible_groups: number;
  visible_profiles: number;
  visible_saved_lists: number;
  advanced_filter_configured: boolean;
}

/** A selection as its owner keeps it. None at all stands for everybody. */
export interface EmployeeSelection {
  id: Id;
  display_name?: string;
  counters?: SelectorCounters;
  mixed_mode?: boolean;
}

/** A selection as the service has it, when it was just made. */
export interface SelectorList {
  id: Id;
  counters: SelectorCounters;
  /** The service can't use it before all of it has become employees. */
  mixed_mode?: boolean;
  /** Both narrow or widen whom the user can pick. */
  or_self?: boolean;
  can_see_all_users?: boolean;
}

/** What each change is answered with. */
export type SelectorAnswer = Pick<SelectorList, 'counters' | 'mixed_mode'>;

export interface SelectorSort {
  name: string;
  isDescending?: boolean;
}
