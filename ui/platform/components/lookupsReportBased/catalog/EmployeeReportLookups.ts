import {
  createMultiLookup,
  createMultiLookupControl,
  createSingleLookup,
  createSingleLookupControl,
} from './createReportLookup';
import type { FilterRule, ReportLookupKind } from './ReportLookupKind';
import { reportLookupKinds } from './reportLookupKinds';

export { EMPLOYEE_LOOKUP_REPORT_URI } from './reportLookupKinds';

const { employees } = reportLookupKinds;

export const EmployeeSingleSelectReportLookup = createSingleLookup(employees);
export const EmployeeSingleSelectReportLookupControl = createSingleLookupControl(employees);
export const EmployeeMultiSelectReportLookup = createMultiLookup(employees);
export const EmployeeMultiSelectReportLookupControl = createMultiLookupControl(employees);

/** Names of the entries that a lookup's filter can have. `extendedFilters` can replace them by key. */
const FILTER_NAMES = {
  IS_INCLUDE_ALL: 'isIncludeAll',
  IS_TERMINATED: 'terminated',
  WITHOUT_ALL_EINS: 'onlyAccountsWithoutAllEins',
  HAS_EDIT_ACCESS: 'hasEditAccess',
  EIN: 'ein',
  AdminViewComp: 'AdminViewComp',
  PayPeriodProfileId: 'payPeriodProfileId',
  EligibilityType: 'eligibilityType',
  ProfileId: 'profileId',
};

interface EmployeeLookupOptions {
  report?: string;
  /** Further entries that the lookup's filter can have. */
  extendedFilters?: Readonly<Record<string, string>>;
  /** The names and conversions with which filter entries are sent. `extendedFilters` need both. */
  extendedFilterMapping?: {
    filtersToReport: Readonly<Record<string, string>>;
    filterValueToReport: Readonly<Record<string, (value: unknown) => unknown>>;
  };
}

const created = new Map<string, typeof EmployeeSingleSelectReportLookup>();

/**
 * Returns a lookup that finds an employee in the given report. For equal options, it returns the same
 * component, so that fields can call this function at each rendering. Functions in the options are compared
 * by their source.
 */
export function createEmployeeSingleSelectReportLookup(options: EmployeeLookupOptions = {}) {
  const key = JSON.stringify(options, (_, value) =>
    typeof value === 'function' ? String(value) : value,
  );
  const lookup = created.get(key) ?? createSingleLookup(describeEmployees(options));
  created.set(key, lookup);
  return lookup;
}

function describeEmployees({
  report = employees.report,
  extendedFilters,
  extendedFilterMapping: { filtersToReport, filterValueToReport } = NO_MAPPING,
}: EmployeeLookupOptions): ReportLookupKind {
  const ownRules: Record<string, FilterRule> = employees.filter;
  const createRule = (name: string): FilterRule | null => {
    const own = ownRules[name];
    const parameter = filtersToReport[name] ?? own?.[0];
    const convert = filterValueToReport[name] ?? (own && (own[1] ?? keep));
    return parameter && convert ? [parameter, convert] : null;
  };
  const names = Object.values({ ...FILTER_NAMES, ...extendedFilters });
  return {
    ...employees,
    report,
    filter: Object.fromEntries(names.map((name) => [name, createRule(name)])),
  };
}
const NO_MAPPING = { filtersToReport: {}, filterValueToReport: {} };
const keep = (value: unknown) => value;

export const StartHrActionEmployeeSingleSelectReportLookup = createEmployeeSingleSelectReportLookup(
  { report: '/lookup/EmployeeLookupStartHrAction' },
);
