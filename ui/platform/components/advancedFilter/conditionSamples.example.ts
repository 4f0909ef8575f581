/*
 * Provides sample fields for each kind of condition: filled in, mistyped, or with a selected
 * option that is no longer in its list. `createConditions` turns any of these sets into a filter.
 * It goes through `conditionKinds`, so the conditions follow the order there and not that of the
 * set, and it gives each one the first code of its kind and a name made from that code. The option
 * lists at the top are shared by reference between samples, so code that uses them must not mutate
 * them.
 */
import { type ConditionKindName, conditionKinds } from './conditions/conditionKinds';
import type { StoredFilter } from './tree/ExpressionTreeNode';

/**
 * Conditions refer to an option in two ways. Fields such as `date_type` hold the whole option,
 * while fields that end in `_value` hold its number, to be looked up in the list beside it.
 */
const option = (value: number, display_name: string) => ({ value, display_name });
const dates = [option(1, 'Hire date'), option(2, 'Birthday')];
/**
 * The sample for `EmployeeDateBetweenCondition` has `period_type_value: 2`, which selects "Months"
 * here, so its period runs from 3 to 18 months.
 */
const units = [option(1, 'Days'), option(2, 'Months')];
const comparisons = [option(1, 'more than'), option(2, 'less than')];
/**
 * `comparison` selects number 1, "=". The samples for the master tax end date and the tax payment
 * use `comparison` as it is, without a value to compare with.
 */
const operators = [option(1, '='), option(2, 'between'), option(3, 'is null')];
/**
 * Samples spread this object first and then add their own fields. `deletedOptions` relies on the
 * same order: a later `date_type` or `backup_date_type` replaces the one from here, while the
 * lists stay intact.
 */
const asOfToday = {
  date_type: dates[0],
  backup_date_type: dates[1],
  date_type_list: dates,
  operator_value: 1,
  operator_list: comparisons,
};
const comparison = { comparison_operator_value: 1, comparison_operators: operators };

/** The fields of each kind of condition, once the user has filled it in. */
export const samples: Record<ConditionKindName, object> = {
  BooleanCondition: {},
  EmployeeFilterCondition: {},
  TextFieldCondition: { value: 'Orange' },
  SelectCondition: { item: option(2, 'Invited') },
  BenefitAutoEnrollmentEligibilityLastUpdateCondition: {
    operator_value: 1,
    operator_list: [option(1, 'more'), option(2, 'less')],
    last_update_number: 30,
    last_update_number_type_value: 1,
    last_update_number_type_list: [option(1, 'days ago')],
  },
  EmployeeDateBetweenCondition: {
    period_type_value: 2,
    period_type_list: units,
    period_from: 3,
    period_to: 18,
    date_type: dates[0],
    date_type_list: dates,
  },
  EmployeesManagerCondition: {
    account_manager_value: 1,
    account_manager_list: [option(1, 'the first manager')],
    user_type_value: 1,
    user_type_list: [option(1, 'you')],
  },
  SignedOptOutCondition: {
    has_type_value: 1,
    has_type_list: [option(1, 'has'), option(2, 'has not')],
    opt_out_type: option(1, 'Health plan'),
    opt_out_type_list: [option(1, 'Health plan')],
  },
  ServiceHoursAsOfTodayCondition: {
    ...asOfToday,
    pay_category: option(7, 'Base pay'),
    hours_as_of_today: 1200,
  },
  YearsAsOfTodayCondition: {
    ...asOfToday,
    years_as_of_today: 5,
    on_missing_date_value: 1,
    on_missing_date_list: [option(1, 'it fits')],
  },
  MultiSelectCondition: {
    items: ['AR', 'IN'],
    listOptions: [
      { id: 'AR', display_name: 'Argentina' },
      { id: 'IN', display_name: 'India' },
    ],
  },
  SingleSelectCondition: { item: 'fr', listOptions: [{ id: 'fr', display_name: 'French' }] },
  AccountCondition: { account: { account_id: 1001, display_name: 'Amélie Novak' } },
  AccountGroupsCondition: { group: { id: 4, name: 'Group 4' } },
  CompaniesIsVisibleCondition: { item: 3, listOptions: [{ value: 3, name: 'Client 3' }] },
  ProfileCondition: { item: option(2, 'Safety') },
  BenefitPlanCondition: { exclude: false, benefit_plan: { id: 1, name: 'Dental' } },
  CostCenterCondition: {
    cost_center: { id: 103, display_name: 'Newark' },
    include_subtree: true,
  },
  CostCenterUserContextCondition: { cost_center: { level: '2' } },
  AccountCustomFieldCondition: { value: '42' },
  AccountHrCustomCondition: { value: '2027-03-15', properties: { type: 'DATE' } },
  TaxExportDateCondition: { ...comparison, value: '03/15/2027' },
  TaxExportStringCondition: { ...comparison, value: 'ACME' },
  TaxExportPayrollMasterTaxFilesCondition: { ...comparison, value: '3' },
  TaxExportPayrollTotalTaxCondition: { ...comparison, value: 1250.5 },
  TaxExportPayrollFinalizedOnDateCondition: {
    comparison_operator_value: 1,
    comparison_operators: [{ ...option(1, 'Day'), available_values: [option(1, 'today')] }],
    value: 1,
  },
  TaxExportPayrollMasterTaxStartDateCondition: { ...comparison, expression: 'StartOfYear(Today)' },
  TaxExportPayrollMasterTaxEndDateCondition: comparison,
  TaxExportPayrollTaxPaymentCondition: comparison,
};

/** Invalid values that a user may type. */
export const mistakes: Partial<Record<ConditionKindName, object>> = {
  TaxExportDateCondition: { ...comparison, value: '<b>tomorrow</b>' },
  TaxExportPayrollMasterTaxFilesCondition: { ...comparison, value: '3.5' },
  TaxExportPayrollTotalTaxCondition: { ...comparison, value: null },
  TaxExportPayrollMasterTaxStartDateCondition: { ...comparison, expression: '' },
};

/**
 * No list in these samples has the number 99, so a condition with this option has a selection that
 * its own list lacks. The custom fields show the same case with plain strings: "West" is selected,
 * but the items are "North" and "South", or just "North".
 */
const gone = option(99, 'What used to be');

/** Selected options that the service no longer offers. */
export const deletedOptions: Partial<Record<ConditionKindName, object>> = {
  SelectCondition: { item: gone, items: [option(1, 'Active')] },
  EmployeeDateBetweenCondition: {
    ...samples.EmployeeDateBetweenCondition,
    date_type: gone,
  },
  SignedOptOutCondition: { ...samples.SignedOptOutCondition, opt_out_type: gone },
  ServiceHoursAsOfTodayCondition: {
    ...samples.ServiceHoursAsOfTodayCondition,
    date_type: gone,
  },
  YearsAsOfTodayCondition: { ...samples.YearsAsOfTodayCondition, backup_date_type: gone },
  AccountCustomFieldCondition: { value: 'West', is_list: true, items: ['North', 'South'] },
  AccountHrCustomCondition: { value: 'West', properties: { type: 'LIST', items: ['North'] } },
};

/** Creates a filter with one condition of each kind that `fields` contains. */
export const createConditions = (
  fields: Partial<Record<ConditionKindName, object>>,
): StoredFilter => ({
  type: 'AND',
  children: Object.entries(conditionKinds)
    .filter(([kind]) => kind in fields)
    .map(
      ([
        kind,
        {
          codes: [type = ''],
        },
      ]) => ({
        type,
        type_name: toName(type),
        ...fields[kind as ConditionKindName],
      }),
    ),
});

/** Makes a name of a condition's type code: "EmplPayType" becomes "Pay type". */
function toName(code: string) {
  // A prefix goes only if a capital follows, so "AccountState" becomes "State", but "EmployeeName"
  // keeps its start. The second pattern puts spaces between words without removing letters:
  // "PayType" becomes "Pay Type". It also splits a run of capitals before its last one if a small
  // letter follows, so "HRDate" becomes "HR Date". Underscores become spaces.
  const name = code
    .replace(/^(?:Empl|Account|TaxExportPayroll)(?=[A-Z])/, '')
    .replace(/(?<=[a-z\d])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])|_/g, ' ');
  // Everything after the first character becomes lower case, abbreviations included: "HR Date"
  // ends as "Hr date". An empty code gives an empty name.
  return name.charAt(0) + name.slice(1).toLowerCase();
}
