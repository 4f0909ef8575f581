export type Id = string | number;

/** What is picked row by row; lists are saved ones. */
export type SelectorRowType =
  'employees' | 'groups' | 'profiles' | 'lists' | 'serviceaccounts' | 'oauthapplications';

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
