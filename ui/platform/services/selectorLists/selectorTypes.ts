export type Id = string | number;

/** The types of entities that the user can select in rows. `lists` are saved lists. */
export type SelectorRowType =
  'employees' | 'groups' | 'profiles' | 'lists' | 'serviceaccounts' | 'oauthapplications';

export interface SelectorCounters {
  total: number;
  /** The number of selected accounts that the user can see, whatever their type. */
  visible: number;
  /** The number of employees who were selected one by one. */
  visible_items: number;
  visible_service_accounts: number;
  visible_oauth_accounts: number;
  visible_groups: number;
  visible_profiles: number;
  visible_saved_lists: number;
  advanced_filter_configured: boolean;
}

/** A selection of employees in a form or report. If it is missing, all employees are selected. */
export interface EmployeeSelection {
  id: Id;
  display_name?: string;
  counters?: SelectorCounters;
  mixed_mode?: boolean;
}

/** A selection of employees, as the service returns it after creating it. */
export interface SelectorList {
  id: Id;
  counters: SelectorCounters;
  /** Whether the selection has to be converted to employees before the service can use it. */
  mixed_mode?: boolean;
  or_self?: boolean;
  can_see_all_users?: boolean;
}

/** The service's response to each change of a selection of employees. */
export type SelectorAnswer = Pick<SelectorList, 'counters' | 'mixed_mode'>;

export interface SelectorSort {
  name: string;
  isDescending?: boolean;
}
