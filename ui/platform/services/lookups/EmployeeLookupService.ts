/*
 * Searches employees for lookups. `toListQuery` builds the query from the search and `SETTINGS`,
 * `readList` sends it, and `toPage` gives the answer a fixed shape. Both searches take this way
 * and differ only in the address and in the profile that one of them adds.
 */
import { type ListSearch, readList, toListQuery } from './searchList';

export interface EmployeeRow {
  account_id: number | string;
  display_name: string;
  first_name?: string;
  last_name?: string;
  username?: string;
  employee_id?: string;
  ein?: EmployerRecord | null;
}

export interface EmployerRecord {
  display_name?: string;
  [field: string]: unknown;
}

interface EmployeesAnswer {
  employees?: EmployeeRow[] | null;
  _total_count?: number;
}

/**
 * In `names`, the request's parameter stands on the left and the search's field on the right:
 * `terminated: false` is sent as `status.terminated=false`.
 */
const SETTINGS = {
  isSortedByAll: true,
  isZeroDropped: true,
  columns: { label: 'display_name' },
  names: {
    q: 'q',
    sort: 'sort',
    include_all: 'isIncludeAll',
    has_edit_access: 'hasEditAccess',
    'status.terminated': 'terminated',
    'status.blank': 'blank',
    page: 'page',
    size: 'size',
    shadow: 'shadow',
    ein: 'ein',
    accounts_without_all_eins: 'onlyAccountsWithoutAllEins',
    pay_period_profile: 'payPeriodProfileId',
    succession_profile_id: 'successionProfileId',
    eligibility_type: 'eligibilityType',
    profile_id: 'profileId',
  },
};

/**
 * Missing or null employees become an empty list, but a missing count stays `undefined`.
 */
const toPage = ({ employees, _total_count }: EmployeesAnswer) => ({
  employees: employees ?? [],
  totalCount: _total_count,
});

/** Finds employees for lookups. */
export const EmployeeLookupService = {
  async getEmployees(search?: ListSearch) {
    return toPage(await readList('/ui/lookup/employees', toListQuery(search, SETTINGS)));
  },

  /** Finds employees who match a profile of the succession planning. */
  async getEmployeesBySelectedProfile(search: ListSearch, profileId: number | string) {
    // The profile comes last, so it replaces one that the search already holds.
    const query = toListQuery({ ...search, successionProfileId: profileId }, SETTINGS);
    return toPage(await readList('/ui/lookup/employees/', query));
  },
};
