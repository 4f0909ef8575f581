/*
 * Turns descriptions of record kinds into lookup components, once when the module loads, so that
 * each component keeps its identity between renderings. A lookup for one record takes its texts
 * from the kind's `single`, one for several from `multi`, and each gets its own data provider even
 * where two share a kind. The employee lookups are passed on from their own module.
 */
import { wrapper } from '../../../core/react/wrapper';
import type { LookupFilter } from '../common/ReportLookupDataProvider';
import { createMultiLookup, createSingleLookup } from './createReportLookup';
import { reportLookupKinds as kinds } from './reportLookupKinds';

/** Sets a fixed filter for a lookup, which overrides the filter in its props. */
const withCompanyEINReportFilter = (filter: LookupFilter) =>
  wrapper('withCompanyEINReportFilter', () => ({ filter }));

export { ReportLookupDataProvider } from '../common/ReportLookupDataProvider';
export { SingleSelectReportLookupPopup } from '../singleSelect/SingleSelectReportLookupPopup';
export {
  EmployeeMultiSelectReportLookup,
  EmployeeSingleSelectReportLookup,
  EmployeeSingleSelectReportLookupControl,
} from './EmployeeReportLookups';

/**
 * Both applicant lookups use the same report, filter rules and search for suggestions; they differ
 * in their texts and in how many records can be selected.
 */
export const ApplicantSingleSelectReportLookup = createSingleLookup(kinds.applicants);
export const ApplicantMultiSelectReportLookup = createMultiLookup(kinds.applicants);
export const CompaniesSingleSelectReportLookup = createSingleLookup(kinds.companies);
export const CompaniesMultiSelectReportLookup = createMultiLookup(kinds.companies);
export const CompanyEinsSingleSelectReportLookup = createSingleLookup(kinds.companyEins);
export const CompanyEinsMultiSelectReportLookup = createMultiLookup(kinds.companyEins);
/**
 * The fixed `objectType` reaches the report because the kind has a rule for that name. Without the
 * rule, the name would map to null.
 */
export const CompanyEinListReportLookup = withCompanyEINReportFilter({
  objectType: 'COMPANY_EIN',
})(createSingleLookup(kinds.companyEinLists));
/**
 * Uses the same report as the lookup above, but with the kind's `subId`. Here the filter is left
 * to the props.
 */
export const PayCategoryListReportLookup = createSingleLookup(kinds.payCategoryLists);
export const AccountGroupsReportLookup = createSingleLookup(kinds.accountGroups);
export const GroupsMultiSelectReportLookup = createMultiLookup(kinds.groups);
export const UiFiltersReportLookup = createSingleLookup(kinds.uiFilters);
export const BenefitPlanReportLookup = createSingleLookup(kinds.benefitPlans);
export const PayrollSingleSelectReportLookup = createSingleLookup(kinds.payrolls);
export const OpenPayPeriodSingleSelectReportLookup = createSingleLookup(kinds.openPayPeriods);
/**
 * This kind has `multi` texts but no `single` ones. Passing it to createSingleLookup would
 * compile, since both are optional, but would give a lookup without title and placeholder.
 */
export const PayPeriodsMultiSelectReportLookup = createMultiLookup(kinds.payPeriods);
export const CostCenterJobSingleSelectReportLookup = createSingleLookup(kinds.costCenterJobs);
export const JobRequisitionSingleSelectReportLookup = createSingleLookup(kinds.jobRequisitions);
export const AssetSingleSelectReportLookup = createSingleLookup(kinds.assets);
export const VehicleSingleSelectReportLookup = createSingleLookup(kinds.vehicles);
export const SchedulesMultiSelectReportLookup = createMultiLookup(kinds.schedules);
export const HRSurveySingleSelectLookup = createSingleLookup(kinds.hrSurveys);
HRSurveySingleSelectLookup.displayName = 'HRSurveySingleSelectLookup';
