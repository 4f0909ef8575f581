/** What filters can ask for, by the code of the condition's type. */
type Names = Record<string, string>;

const ofEmployees: Names = {
  EmplIsMale: 'Is male',
  EmplIsFemale: 'Is female',
  EmplIsSmoker: 'Smokes',
  EmplIsTerminated: 'Has left',
  EmplIsNotTerminated: 'Works here',
  AccountIsLocked: 'Account is locked',
  NoMatch: 'Nobody',
  EmplFilter: 'Meets the company’s own filter',
  AccountCountyName: 'County',
  AccountState: 'State',
  AccountZipCode: 'Postal code',
  AccountAccountStatus: 'Account status',
  EmplBenefitAutoEnrollmentEligibility: 'Automatic enrollment',
  EmployeeContractType: 'Contract',
  EmplEIN: 'Employer',
  EmplEmployeeType: 'Kind of employment',
  EmplPayType: 'Kind of pay',
  SpecificAccount: 'Employee',
  EmplManager1: 'First manager',
  EmplManager2: 'Second manager',
  AccountGroups: 'Group',
  EmplPointsProfile: 'Points profile',
  EmplUnion: 'Union',
  EmplHolidayProfile: 'Holiday profile',
  EmplTimesheetProfile: 'Timesheet profile',
  EmplWorkSchedule: 'Work schedule',
  AccountSecurityProfile: 'Security profile',
  EmplBenefitPlan: 'Benefit plan',
  EmplDefCC1: 'Location',
  EmplDefCC2: 'Department',
  EmplDefCC3: 'Project',
  EmplDefCC1RateTable: 'Location in the rate table',
  EmplDefCC_UserContext: 'Cost center of your own',
  AccountCustom1: 'Shoe size',
  AccountCustom2: 'Parking lot',
  AccountHRCustom1: 'Locker',
  AccountHRCustom2: 'Allergies & diets',
  AccountHRCustom3: 'Years abroad',
  AccountHRCustom4: 'Allowance',
  AccountHRCustom5: 'First aid course',
  AccountHRCustom6: 'Usual start of work',
  AccountHRCustom7: 'Mentor',
  AccountHRCustom8: 'Drives a company car',
  EmplBenefitAutoEnrollmentEligibilityLastUpdate: 'Last change of the automatic enrollment',
  EmplDateBetween: 'Time since a date',
  EmplManager_UserContext: 'Manager',
  EmplSignedOptOut: 'Opt-out document',
  EmplHoursAsOfToday: 'Hours worked until today',
  EmplYearsAsOfToday: 'Years until today',
  // A kind of condition that came after this client.
  EmplAccruals2BankProfile: 'Accrual bank',
};

const ofCompanies: Names = {
  CompanyCountries: 'Countries',
  AvailableFunctionality: 'Functions',
  CompanySubsystems: 'Modules',
  AccountResponsibilities: 'Responsibilities',
  CompanyLanguage: 'Language',
  CompanyType: 'Type of company',
  CompanyPayrollStatus: 'Payroll status',
  CompanyTLMStatus: 'Time tracking status',
  CompanyHRStatus: 'HR status',
  CompanyRelationshipType: 'Relationship',
  CompanyRelationshipTypeGeneral: 'Relationship in general',
  CompanyVisibleBy: 'Can be seen by',
};

const ofTaxExports: Names = {
  TaxExportPayrollCompanyPRActiveDate: 'Active since',
  TaxExportPayrollCompanyPREndDate: 'Active until',
  TaxExportPayrollCompanyShortName: 'Short name',
  TaxExportPayrollCompanyCountry: 'Country',
  TaxExportPayrollName: 'Payroll',
  TaxExportPayrollMasterTaxStartDate: 'Tax start date',
  TaxExportPayrollMasterTaxEndDate: 'Tax end date',
  TaxExportPayrollTaxPayment: 'Tax payment',
  TaxExportPayrollFinalizedOnDate: 'Finalized',
  TaxExportPayrollTotalTax: 'Total tax',
  TaxExportPayrollMasterTaxFiles: 'Tax files',
};

/** Where filters are used for employees, their address says so by this number. */
const EMPLOYEES = 200;

/** The types for one place of filters. */
export function listConditionTypes(place: unknown) {
  const types = Number(place) === EMPLOYEES ? ofEmployees : { ...ofCompanies, ...ofTaxExports };
  return Object.entries(types).map(([type, type_name]) => ({ type, type_name }));
}
