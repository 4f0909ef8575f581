/*
 * Ties the type codes of filter conditions to what the client does with them: how a condition is
 * worded, which part holds its editor, which data it needs from the service and how its input is
 * checked. One table holds the kinds, and a map from code to kind is derived from it once, when
 * the module loads. `InlineCondition` looks a kind up by code and uses its `describe` and `needs`.
 * `conditionMap` walks the table itself and turns `check` and `editor` into a validator and a
 * renderer. Both lookups rely on a code standing in one kind only.
 */
import type { ConditionKind, ConditionNeeds } from './ConditionKind';
import * as taxExport from './taxExportRules';
import * as words from './words';

/**
 * Builds numbered codes that start at 1 and include `last`, so `range('EmplDefCC', 9,
 * 'RateTable')` runs from `EmplDefCC1RateTable` to `EmplDefCC9RateTable`. The index of
 * `Array.from` starts at 0, hence the `+ 1`. The calls below yield 135 of the table's codes, so a
 * changed limit adds or removes types of conditions that filters recognize.
 */
const range = (prefix: string, last: number, suffix = '') =>
  Array.from({ length: last }, (_, index) => `${prefix}${index + 1}${suffix}`);

/**
 * Needs that the tax export kinds share. `comparison_operators` is a list: a leaf without it makes
 * `InlineCondition` request data, and a response without it counts as failed.
 * `comparison_operator_value` is a field: it is filled in only while the leaf has `undefined`
 * there, so a stored choice survives. With `isOfHost`, `filterParamType` is sent as the request's
 * code. Since that code is part of the key for running requests, hosts with different codes don't
 * share a response. Kinds that use these needs as they are get worded by their operator alone.
 */
const OPERATORS: ConditionNeeds = {
  lists: ['comparison_operators'],
  fields: ['comparison_operator_value'],
  isOfHost: true,
};
/**
 * Also takes over a default `value` from the service, for kinds whose text or check uses one. The
 * spread creates new objects, so `OPERATORS` keeps its single field for the kinds without a value.
 * `fillLeaf` copies the default only if the leaf's `value` is `undefined`: a value of `null`, 0 or
 * an empty text counts as entered and stays.
 */
const OPERATORS_AND_VALUE = { ...OPERATORS, fields: [...OPERATORS.fields, 'value'] };

/**
 * All kinds of conditions, with the codes that the service uses for their types. To support another code, add
 * it to its kind. A new kind also needs an editor of the same name, in the part that `editor` names.
 */
export const conditionKinds = {
  BooleanCondition: {
    codes: [
      'EmplIsFemale',
      'AccountIsLocked',
      'EmplIsMale',
      'EmplIsNotTerminated',
      'EmplIsSmoker',
      'EmplIsTerminated',
      'NoMatch',
    ],
    describe: words.describeType,
  },
  EmployeeFilterCondition: { codes: ['EmplFilter'], describe: words.describeType },
  TextFieldCondition: {
    codes: ['AccountCountyName', 'AccountState', 'AccountZipCode'],
    editor: 'fields',
    describe: words.describeText,
  },
  SelectCondition: {
    codes: [
      'AccountAccountStatus',
      'EmplBenefitAutoEnrollmentEligibility',
      'EmployeeContractType',
      'EmplEIN',
      'EmplPayType',
      'EmplEmployeeType',
    ],
    editor: 'fields',
    describe: words.describeItem,
  },
  BenefitAutoEnrollmentEligibilityLastUpdateCondition: {
    codes: ['EmplBenefitAutoEnrollmentEligibilityLastUpdate'],
    editor: 'fields',
    needs: {
      lists: ['last_update_number_type_list', 'operator_list'],
      fields: ['operator_value', 'last_update_number', 'last_update_number_type_value'],
    },
    describe: words.describeLastUpdate,
  },
  EmployeeDateBetweenCondition: {
    codes: ['EmplDateBetween'],
    editor: 'fields',
    needs: {
      lists: ['date_type_list', 'period_type_list'],
      fields: ['date_type', 'period_from', 'period_to', 'period_type_value'],
    },
    describe: words.describeDateBetween,
  },
  EmployeesManagerCondition: {
    codes: ['EmplManager_UserContext'],
    editor: 'fields',
    needs: {
      lists: ['account_manager_list', 'user_type_list'],
      fields: ['account_manager_value', 'user_type_value'],
    },
    describe: words.describeManager,
  },
  SignedOptOutCondition: {
    codes: ['EmplSignedOptOut'],
    editor: 'fields',
    needs: {
      lists: ['opt_out_type_list', 'has_type_list'],
      fields: ['opt_out_type', 'has_type_value'],
      choices: { opt_out_type: 'has_type_value' },
    },
    describe: words.describeOptOut,
  },
  ServiceHoursAsOfTodayCondition: {
    codes: ['EmplHoursAsOfToday'],
    editor: 'fields',
    needs: {
      lists: ['date_type_list', 'operator_list'],
      fields: [
        'date_type',
        'operator_value',
        'backup_date_type',
        'pay_category',
        'hours_as_of_today',
      ],
      choices: { pay_category: 'date_type' },
    },
    describe: words.describeHours,
  },
  YearsAsOfTodayCondition: {
    codes: ['EmplYearsAsOfToday'],
    editor: 'fields',
    needs: {
      lists: ['date_type_list'],
      fields: [
        'date_type',
        'operator_list',
        'operator_value',
        'years_as_of_today',
        'backup_date_type',
        'on_missing_date_list',
        'on_missing_date_value',
      ],
    },
    describe: words.describeYears,
  },

  MultiSelectCondition: {
    codes: [
      'CompanyCountries',
      'AvailableFunctionality',
      'CompanySubsystems',
      'AccountResponsibilities',
    ],
    editor: 'lookups',
    describe: words.describeRows,
  },
  SingleSelectCondition: {
    codes: [
      'CompanyLanguage',
      'CompanyType',
      'CompanyPayrollStatus',
      'CompanyTLMStatus',
      'CompanyRelationshipType',
      'CompanyRelationshipTypeGeneral',
      'CompanyHRStatus',
    ],
    editor: 'lookups',
    describe: words.describeRow,
  },
  AccountCondition: {
    codes: ['SpecificAccount', ...range('EmplManager', 6)],
    editor: 'lookups',
    describe: words.describeAccount,
  },
  AccountGroupsCondition: {
    codes: ['AccountGroups'],
    editor: 'lookups',
    describe: words.describeGroup,
  },
  CompaniesIsVisibleCondition: {
    codes: ['CompanyVisibleBy'],
    editor: 'lookups',
    describe: words.describeCompany,
  },
  ProfileCondition: {
    codes: [
      'EmplPointsProfile',
      'EmplUnion',
      'EmplPensionProfile',
      'EmplAccrualsProfile',
      'EmplAccruals2Profile',
      'EmplCounterDistribution',
      'EmplDefShift',
      'EmplHolidayProfile',
      'EmplPayCalculation',
      'EmplPayCalculation2',
      'EmplPayPeriodProfile',
      'EmplPayPrepProfile',
      'EmplTimeOffPlanningProfile',
      'EmplTimesheetProfile',
      'EmplExpenseTrackingProfile',
      'EmplWorkSchedule',
      'EmplWorkingTimeRegulationProfile',
      'EmplScorecardProfile',
      'AccountSchedulerProfile',
      'AccountSecurityProfile',
    ],
    editor: 'lookups',
    describe: words.describeItem,
  },
  BenefitPlanCondition: {
    codes: ['EmplBenefitPlan'],
    editor: 'lookups',
    describe: words.describeBenefitPlan,
  },
  CostCenterCondition: {
    codes: [...range('EmplDefCC', 10), ...range('EmplDefCC', 9, 'RateTable')],
    editor: 'lookups',
    describe: words.describeCostCenter,
  },
  CostCenterUserContextCondition: {
    codes: ['EmplDefCC_UserContext'],
    editor: 'lookups',
    describe: words.describeLevel,
  },

  AccountCustomFieldCondition: {
    codes: range('AccountCustom', 10),
    editor: 'customFields',
    describe: words.describeCustomField,
  },
  AccountHrCustomCondition: {
    codes: range('AccountHRCustom', 100),
    editor: 'customFields',
    needs: { lists: ['properties'], fields: [] },
    describe: words.describeHrField,
  },

  TaxExportDateCondition: {
    codes: ['TaxExportPayrollCompanyPRActiveDate', 'TaxExportPayrollCompanyPREndDate'],
    editor: 'taxExports',
    needs: OPERATORS_AND_VALUE,
    check: taxExport.checkDate,
    describe: taxExport.describeComparison,
  },
  TaxExportStringCondition: {
    codes: [
      'TaxExportPayrollCompanyShortName',
      'TaxExportPayrollType',
      'TaxExportPayrollCompanyType',
      'TaxExportPayrollMasterTaxCompanyId',
      'TaxExportPayrollCompanyPRStatus',
      'TaxExportPayrollCompanyCountry',
      'TaxExportPayrollId',
      'TaxExportPayrollName',
    ],
    editor: 'taxExports',
    needs: OPERATORS_AND_VALUE,
    describe: taxExport.describeComparison,
  },
  TaxExportPayrollMasterTaxFilesCondition: {
    codes: ['TaxExportPayrollMasterTaxFiles'],
    editor: 'taxExports',
    needs: OPERATORS_AND_VALUE,
    check: taxExport.checkFileCount,
    describe: taxExport.describeComparison,
  },
  TaxExportPayrollTotalTaxCondition: {
    codes: ['TaxExportPayrollTotalTax'],
    editor: 'taxExports',
    needs: OPERATORS_AND_VALUE,
    check: taxExport.checkAmount,
    describe: taxExport.describeComparison,
  },
  TaxExportPayrollFinalizedOnDateCondition: {
    codes: ['TaxExportPayrollFinalizedOnDate'],
    editor: 'taxExports',
    needs: OPERATORS_AND_VALUE,
    describe: taxExport.describeAvailableValue,
  },
  TaxExportPayrollMasterTaxStartDateCondition: {
    codes: ['TaxExportPayrollMasterTaxStartDate'],
    editor: 'taxExports',
    needs: { ...OPERATORS, fields: [...OPERATORS.fields, 'expression'] },
    check: taxExport.checkExpression,
    describe: taxExport.describeExpression,
  },
  TaxExportPayrollMasterTaxEndDateCondition: {
    codes: ['TaxExportPayrollMasterTaxEndDate'],
    editor: 'taxExports',
    needs: OPERATORS,
    describe: taxExport.describeOperator,
  },
  TaxExportPayrollTaxPaymentCondition: {
    codes: [
      'TaxExportPayrollTaxPayment',
      'TaxExportPayrollTaxPaymentCanada',
      'TaxExportPayrollEmployeeDirectDepositsCanada',
      'TaxExportPayrollVendorAftPaymentsCanada',
      'TaxExportPayrollEmployeeT4RL1FilingCanada',
      'TaxExportPayrollEmployeeChequePaymentsCanada',
    ],
    editor: 'taxExports',
    needs: OPERATORS,
    describe: taxExport.describeOperator,
  },
} satisfies Record<string, ConditionKind>;

/**
 * The union of the table's literal keys, such as `'BooleanCondition'`. It depends on `satisfies`
 * above, which checks the entries but keeps their exact type. If the table were annotated as a
 * `Record<string, ConditionKind>` instead, this type would accept any string.
 */
export type ConditionKindName = keyof typeof conditionKinds;

/**
 * The same object under a wider type, not a copy. The entries differ in shape, as some lack
 * `editor`, `needs` or `check`. Seen as `ConditionKind`, they can be handled alike, and a lookup
 * returns the very object that stands in the table, which the tests compare by identity.
 */
const kinds: Record<string, ConditionKind> = conditionKinds;

/**
 * Each kind yields one pair per code, for example `['EmplDefCC3', CostCenterCondition]`. If a code
 * stood in two kinds, the later one would win without an error. A `Map` has no inherited keys, so
 * a code like "constructor" finds nothing here, whereas a plain object would return a function.
 * `as const` keeps each pair a tuple, which the type of the `Map` constructor requires.
 */
const kindOfCode = new Map(
  Object.values(kinds).flatMap((kind) => kind.codes.map((code) => [code, kind] as const)),
);

/** Returns `undefined` for a code that the client doesn't know. */
export const findConditionKind = (code?: string) =>
  code === undefined ? undefined : kindOfCode.get(code);
