/*
 * Describes as data how each kind of record is looked up: the report for the popup, the fields
 * with key and name, the text keys, the filter rules and, for many kinds, a function that finds
 * suggestions for the typed text. The factories in createReportLookup turn an entry into
 * components, and createDataProvider applies the rules when filter values go to the report. The
 * `suggest` functions don't use these rules: they read the filter by the lookup's own names and
 * translate it for their service where needed.
 */
import { EmployeeLookupService } from '../../../services/lookups/EmployeeLookupService';
import { ApplicantLookupService } from '../../../services/lookups/recruitmentLookups';
import { findSchedules, findSuggestions, getCompanyPath } from './findSuggestions';
import type { FilterRule, ReportLookupKind } from './ReportLookupKind';
import './texts';

/**
 * False gives undefined, not "0", so turning such an entry off is the same as leaving it out.
 */
const onlyTrue = (value: unknown) => (value === true ? '1' : undefined);
/** Converts true and false to the given texts. Other values aren't sent. */
const either = (ifTrue: string, ifFalse: string) => (value: unknown) => {
  // The comparison is strict, so 1, "true" and null all give undefined. With either('0', '1'),
  // true becomes "0" and false becomes "1", which suits a parameter that means the opposite of the
  // filter's entry.
  if (value === true) return ifTrue;
  return value === false ? ifFalse : undefined;
};

/** Rules for entries of a lookup's filter that have the same names in the report. */
const sameNames = (...names: string[]): Record<string, FilterRule> =>
  Object.fromEntries(names.map((name) => [name, [name]]));

/**
 * The key's field must come first and the name's second, since createLookupSettings reads them by
 * position. `as const` keeps this a pair, as `fields` requires; a plain string[] wouldn't fit.
 */
const PERSON = ['account_id', 'display_name'] as const;
/**
 * One text serves as both title and placeholder, for kinds that have no wording of their own.
 */
const CHOOSE = { title: 'core.selectParameter', placeholder: 'core.selectParameter' };
/** The request for the first page of suggestions, with as many records as a lookup shows. */
const FIRST = { page: 1, size: 4, sort: 'display_name' };

/**
 * Through the employees entry, this is also the report that createEmployeeSingleSelectReportLookup
 * uses when its options name none.
 */
export const EMPLOYEE_LOOKUP_REPORT_URI = '/lookup/EmployeeLookup';

/** The kinds of record that can be searched in a report. A further kind needs an entry here and a lookup. */
export const reportLookupKinds = {
  employees: {
    report: EMPLOYEE_LOOKUP_REPORT_URI,
    fields: PERSON,
    isWidest: true,
    single: {
      title: 'core.browseAndSelectEmployee',
      placeholder: 'core.chooseEmployeePlaceholder',
    },
    multi: {
      title: 'core.browseAndSelectEmployees',
      placeholder: 'core.chooseEmployees',
      items: 'core.employeesPlaceholder',
      browse: 'core.browseMultipleEmployees',
    },
    filter: {
      isIncludeAll: ['ViewAllCompanyEmployees', onlyTrue],
      terminated: ['Terminated', either('1', '0')],
      onlyAccountsWithoutAllEins: ['OnlyAccountsWithoutAllEins'],
      hasEditAccess: ['CanEditOnly', onlyTrue],
      ein: ['CompanyEINId'],
      AdminViewComp: ['AdminViewComp'],
      payPeriodProfileId: ['PayPeriodProfileId'],
      eligibilityType: ['EligibilityType'],
      profileId: ['ProfileId'],
    },
    // Lookups made by createEmployeeSingleSelectReportLookup copy this entry and replace its
    // report and filter rules, so they still find their suggestions here.
    async suggest(q, filter) {
      // `q` comes last so that the typed text wins over a filter entry of the same name.
      const found = await EmployeeLookupService.getEmployees({ ...filter, q });
      return { data: found.employees, totalCount: found.totalCount };
    },
  },
  applicants: {
    report: '/hr/recruitment/ApplicantLookup',
    fields: PERSON,
    isWidest: true,
    single: {
      title: 'core.browseAndSelectApplicant',
      placeholder: 'core.chooseApplicantPlaceholder',
    },
    multi: {
      title: 'core.browseAndSelectApplicants',
      placeholder: 'core.chooseApplicantsPlaceholder',
      items: 'core.applicantsPlaceholder',
      browse: 'core.browseAndSelectApplicants',
    },
    filter: { hired: ['NonHired', either('0', '1')], allOrNothing: null, searchMode: null },
    // `allOrNothing` and `searchMode` are used only here, as their null rules keep them from the
    // report. `hired` arrives under its own name, while the report gets its opposite: true is sent
    // there as NonHired "0".
    async suggest(q, filter) {
      const found = await ApplicantLookupService.getApplicants({ ...filter, q });
      return { data: found.applicants, totalCount: found.totalCount };
    },
  },
  companies: {
    report: 'system/lookup/CompaniesLookup',
    isWidest: true,
    single: { title: 'core.browseAndSelectCompanies' },
    multi: {
      title: 'core.browseAndSelectCompanies',
      browse: 'core.browseAndSelectCompanies',
    },
    filter: sameNames(
      'ShowOnlyPrimary',
      'ShowOnlyMorvaneQuentaAndPartnerAdmin',
      'ShowOnlyPartnerClients',
      'ShowOnlyNotSharedContentWith',
      'TriggerId',
    ),
  },
  companyEins: {
    report: 'company/pr/CompanyEINLookupEx_WithMultiple',
    fields: ['id', 'ein_name'],
    single: { title: 'core.browseAndSelectCompanyEins', placeholder: 'core.chooseCompanyEins' },
    multi: {
      title: 'core.browseAndSelectCompanyEins',
      placeholder: 'core.chooseCompanyEins',
      items: 'core.companyEinsPlaceholder',
      browse: 'core.browseMultipleCompanyEins',
    },
    // This response holds its records in `eins`. With the default, `items`, the suggestions would
    // be empty.
    suggest: (q) => findSuggestions('/ui/lookup/eins', { q }, { list: 'eins' }),
  },
  companyEinLists: {
    report: '/company/selectors/ObjectLists',
    fields: ['id', 'display_name'],
    hasTextKeys: true,
    single: { title: 'core.companyEINLists', placeholder: 'core.choosePlaceholder' },
    filter: sameNames('objectType'),
  },
  payCategoryLists: {
    report: '/company/selectors/ObjectLists',
    subId: 'COMPANY_PAY_CATEGORY',
    fields: ['value', 'display_name'],
    hasTextKeys: true,
    single: CHOOSE,
    filter: sameNames('objectType'),
  },
  accountGroups: {
    report: '/lookup/AccountGroupsLookup',
    fields: ['id', 'name'],
    hasTextKeys: true,
    single: CHOOSE,
  },
  groups: {
    report: 'company/selectors/AccountGroups',
    hasTextKeys: true,
    isWidest: true,
    multi: {
      title: 'core.browseAndSelectGroups',
      placeholder: 'core.chooseGroups',
      items: 'core.groupsPlaceholder',
      browse: 'core.browseAndSelectGroups',
    },
  },
  uiFilters: {
    report: '/lookup/UiFiltersLookup',
    fields: ['type', 'type_name'],
    hasTextKeys: true,
    single: CHOOSE,
    filter: sameNames('Type'),
  },
  benefitPlans: {
    report: '/lookup/BenefitPlanLookup',
    fields: ['id', 'name'],
    hasTextKeys: true,
    single: CHOOSE,
  },
  payrolls: {
    report: 'lookup/PayrollLookup',
    fields: ['id', 'name'],
    hasTextKeys: true,
    isWidest: true,
    single: { title: 'pay.browseAndSelectPayroll' },
  },
  openPayPeriods: {
    report: 'company/payprep/OpenPayPeriodsLookup',
    single: { title: 'core.payPeriod', placeholder: 'pay.choosePayPeriod' },
    filter: { einId: ['CompanyEINId'] },
    // The records are read from `items` and must already have `value` and `name`, since this kind
    // sets no `fields`.
    suggest: (q) => findSuggestions('/ui/lookup/payroll-pay-periods', { q }),
  },
  payPeriods: {
    report: '/company/payprep/PayPeriodsLookup',
    multi: {
      title: 'core.browseAndSelectPayPeriods',
      placeholder: 'pay.choosePayPeriods',
      items: 'pay.payPeriodPlaceholder',
      browse: 'pay.browsePayPeriod',
    },
    filter: {
      // This is how the service spells the parameter.
      payPeriodProfileId: ['PayPeridProfileId'],
      payPeriodLocked: ['PayPeriodLocked'],
      companyEINId: ['CompanyEINId'],
      checkAccounts: ['CheckAccounts'],
      maxStartDate: ['MaxStartDate'],
    },
    // The lock state is sent as a number: true becomes 1 and false becomes 0. An undefined state
    // is kept apart because Number(Boolean(undefined)) is 0, which would ask for unlocked periods
    // when no choice was made.
    suggest: (q, { payPeriodProfileId, payPeriodLocked }) =>
      findSuggestions('/ui/lookup/pay-periods-all', {
        q,
        locked: payPeriodLocked === undefined ? undefined : Number(Boolean(payPeriodLocked)),
        pay_period_profile_id: payPeriodProfileId,
      }),
  },
  costCenterJobs: {
    report: 'lookup/CostCenterJobs',
    fields: ['id', 'display_name'],
    single: { title: 'hr.defaultJobLookupTitle' },
    filter: {
      account_id: null,
      ein_id: ['CompanyEIN'],
      applicant_tracking_only: ['ApplicantTrackingOnly', either('1', '0')],
    },
    // The order of the spreads matters: `q` replaces a filter entry of that name, and FIRST then
    // fixes page, size and sort, whatever the filter has. `account_id` narrows these suggestions
    // but has a null rule, so it isn't sent to the popup's report.
    suggest: (q, filter) =>
      findSuggestions('/ui/lookup/cost-center/jobs-list', { ...filter, q, ...FIRST }),
  },
  jobRequisitions: {
    report: '/hr/recruitment/JobRequisitionLookup',
    fields: ['id', 'job_title'],
    hasTextKeys: true,
    single: { title: 'recruitment.jobRequisitions', placeholder: 'recruitment.chooseJobReq' },
    filter: {
      externalJobView: null,
      viewAllJobReqs: ['DisplayOnApplicant', either('0', '1')],
      showOnlyOpened: ['ShowOnlyOpened', either('0', '1')],
    },
    // The names are changed to the service's spelling, but the values stay as they are. The report
    // instead gets `viewAllJobReqs` reversed, as DisplayOnApplicant: true becomes "0" there.
    suggest: (q, { externalJobView, viewAllJobReqs }) =>
      findSuggestions(
        '/ui/recruitment/applicants/job-requisitions',
        { q, external_job_view: externalJobView, view_all_job_reqs: viewAllJobReqs },
        { list: 'job_requisitions' },
      ),
  },
  assets: {
    report: 'hr/assets/HR_AssetLookup',
    isWidest: true,
    single: { title: 'hr.assetLookupTitle', placeholder: 'hr.chooseAsset' },
    suggest: (q) =>
      findSuggestions(
        '/ui/lookup/assets',
        { q },
        {
          // An asset is named by its type, so { id: 7, asset_type: { display_name: 'Laptop' } }
          // becomes { name: 'Laptop', value: 7 }. If `asset_type` is null, the name is undefined
          // but the record stays in the list.
          toRecord: ({ id, asset_type }) => ({
            name: (asset_type as { display_name?: string } | null)?.display_name,
            value: id,
          }),
        },
      ),
  },
  vehicles: {
    report: 'hr/vehicle/HR_VehicleLookup',
    isWidest: true,
    single: { title: 'hr.vehicleLookupTitle', placeholder: 'hr.chooseVehicle' },
    // The path is built inside the function, thus at each search, because it contains the id of
    // the user's company. Built when the module loads, it would keep whatever id was set at that
    // moment.
    suggest: (q) =>
      findSuggestions(
        getCompanyPath('vehicles'),
        { q },
        { toRecord: ({ id, vehicle_name }) => ({ name: vehicle_name, value: id }) },
      ),
  },
  hrSurveys: {
    report: 'lookup/HRSurveysLookup',
    fields: ['id', 'display_name'],
    single: { title: 'survey.browseAndSelectSurvey' },
    filter: sameNames('is_active', 'has_ended_collectors'),
    // The service and the report use the same names for these filter entries, so the filter can be
    // spread unchanged. FIRST comes last to keep the number of records at 4.
    suggest: (q, filter) => findSuggestions('/ui/lookup/hrSurveys', { ...filter, q, ...FIRST }),
  },
  schedules: {
    report: 'prod/schedule/SchedulePlannerLookup',
    fields: ['schedule_id', 'schedule_name'],
    isWidest: true,
    multi: {
      title: 'core.browseAndSelectSchedules',
      items: 'core.countInParentheses',
      browse: 'core.browseMultipleEmployees',
    },
    filter: sameNames(
      'ScheduleFromDate',
      'ScheduleToDate',
      'scheduleSettingId',
      'excludePastPosted',
    ),
    suggest: findSchedules,
  },
} satisfies Record<string, ReportLookupKind>;
