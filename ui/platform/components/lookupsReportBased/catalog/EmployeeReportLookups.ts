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

/** The entries of a filter, by names that extensions can replace. */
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
  /** More entries of the filter. */
  extendedFilters?: Readonly<Record<string, string>>;
  /** Their names in the report, and what is made of their values. One that lacks either isn't sent. */
  extendedFilterMapping?: {
    filtersToReport: Readonly<Record<string, string>>;
    filterValueToReport: Readonly<Record<string, (value: unknown) => unknown>>;
  };
}

const created = new Map<string, typeof EmployeeSingleSelectReportLookup>();

/**
 * Finds an employee in another report. For the same options it is the same component, so that fields
 * can ask for it whenever they are drawn; functions count by their source.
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
