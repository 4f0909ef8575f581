/*
 * Covers the path of a condition from its type code to its kind, its text, its validation and the
 * filling of its gaps. Most tests are tables of cases that run through the same public lookups as
 * the filter, `findConditionKind` and `findDescriptor`, instead of calling the rules directly. The
 * date format is shared global state, so the tests that depend on it set it themselves and a hook
 * restores it.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, expect, test } from 'vitest';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import { fillLeaf } from './conditionData';
import { conditionKinds, findConditionKind } from './conditionKinds';
import { conditionMap, findDescriptor, MissingCondition } from './conditionMap';
import { describeSelectedValue, withDeletedOption } from './optionLabels';

const { dateFormat } = Config;
// Without this, a format set by one test would leak into the next, because `Config` is a single
// object for the whole module.
afterEach(() => {
  Config.dateFormat = dateFormat;
});

test('each of the 215 codes has its kind', () => {
  const codes = Object.values(conditionKinds).flatMap(({ codes }) => codes);
  // The two counts check different things. The first sees a code that was added or lost. The
  // second sees a duplicate, because equal codes merge into one key of `conditionMap`.
  expect(codes).toHaveLength(215);
  expect(Object.keys(conditionMap)).toHaveLength(215);
  // These codes are the upper ends of their ranges, where a limit that is off by one would show.
  // The next test tries the numbers just beyond them.
  const { CostCenterCondition, AccountHrCustomCondition } = conditionKinds;
  expect(findConditionKind('EmplDefCC10')).toBe(CostCenterCondition);
  expect(findConditionKind('EmplDefCC9RateTable')).toBe(CostCenterCondition);
  expect(findConditionKind('AccountHRCustom100')).toBe(AccountHrCustomCondition);
});

// "constructor" and "__proto__" exist on every plain object by inheritance, so they would be found
// if `findDescriptor` didn't ask for own properties.
test.each([
  'EmplDefCC10RateTable',
  'EmplManager7',
  'AccountCustom11',
  'AccountHRCustom101',
  'EmplAccruals2BankProfile',
  'constructor',
  '__proto__',
  '',
  undefined,
])('nobody here knows the code %s', (code) => {
  expect(findDescriptor(conditionMap, code)).toBe(MissingCondition);
});

const say = (leaf: object) => {
  // `leaf` is spread last, so that a case may replace the default id and name.
  const named = { id: '1', type_name: 'It', ...leaf } as ExpressionTreeNode;
  return findConditionKind(named.type)?.describe(named);
};
const option = (value: number, display_name: string) => ({ value, display_name });
const dates = [option(1, 'Hire date'), option(2, 'Birthday')];
/**
 * Operator 1 compares with a value and operator 2 takes none. With the same stored value "x", the
 * texts are therefore "It = x" and "It is null".
 */
const operators = [option(1, '='), option(2, 'is null')];

// Each case has the expected text first, which also names the test. Option 7 is missing from
// `dates` and thus reads as deleted, while an item with the value 0 means that nothing is
// selected.
test.each<[string, object]>([
  ['It', { type: 'EmplIsMale', value: 'kept from another type' }],
  ['It is not set', { type: 'AccountState', value: '' }],
  ['It is Hourly', { type: 'EmplPayType', item: option(7, 'Hourly') }],
  ['It is Old (deleted)', { type: 'EmplPayType', item: option(7, 'Old'), items: dates }],
  ['It is not set', { type: 'EmplPayType', item: { value: 0 }, items: dates }],
  [
    'It is A, {0}',
    { type: 'CompanyCountries', listOptions: [{ label: 'A' }, { display_name: '{0}' }] },
  ],
  ['It is not set', { type: 'CompanyVisibleBy', listOptions: [null] }],
  [
    'It is Lyon and all below it',
    { type: 'EmplDefCC2', cost_center: { display_name: 'Lyon' }, include_subtree: true },
  ],
  ['It is 3 level', { type: 'EmplDefCC_UserContext', cost_center: { level: '3' } }],
  ['It is last level', { type: 'EmplDefCC_UserContext', cost_center: { level: -1 } }],
  [
    'Employee has the active benefit plan Dental',
    { type: 'EmplBenefitPlan', benefit_plan: { name: 'Dental' } },
  ],
  ['It is 0', { type: 'AccountHRCustom3', value: 0, properties: { type: 'INT' } }],
  [
    'It is 15.03.2027',
    { type: 'AccountHRCustom5', value: '2027-03-15', properties: { type: 'DATE' } },
  ],
  ['It is Ann', { type: 'AccountHRCustom7', value: 12, display_name: 'Ann' }],
  [
    'Employee has signed the opt-out document not set',
    { type: 'EmplSignedOptOut', has_type_value: 1, has_type_list: [option(1, 'has')] },
  ],
  [
    'It = x',
    {
      type: 'TaxExportPayrollName',
      comparison_operators: operators,
      comparison_operator_value: 1,
      value: 'x',
    },
  ],
  [
    'It is null',
    {
      type: 'TaxExportPayrollName',
      comparison_operators: operators,
      comparison_operator_value: 2,
      value: 'x',
    },
  ],
  [
    'It = Day = today',
    {
      type: 'TaxExportPayrollFinalizedOnDate',
      comparison_operators: [{ ...option(1, 'Day'), available_values: [option(3, 'today')] }],
      comparison_operator_value: 1,
      value: 3,
    },
  ],
])('"%s"', (words, leaf) => {
  Config.dateFormat = 'DD.MM.YYYY';
  User.set({});
  expect(say(leaf)).toBe(words);
});

/**
 * Operators are compared by exact name: "in" splits "3, 5, 8" into three numbers, but "In" is no
 * list operator, so "3, 5" is read as one number and refused. For "between", dates need exactly
 * two parts, while file counts use the first two parts.
 */
const checks: [type: string, operator: string, value: unknown, isValid: boolean][] = [
  ['TaxExportPayrollCompanyPREndDate', '=', '03/15/2027', true],
  ['TaxExportPayrollCompanyPREndDate', '=', '03152027', true],
  ['TaxExportPayrollCompanyPREndDate', '=', 'soon', false],
  ['TaxExportPayrollCompanyPREndDate', '=', undefined, false],
  ['TaxExportPayrollCompanyPREndDate', 'is null', 'soon', true],
  ['TaxExportPayrollCompanyPREndDate', 'between', '01/01/2027 AND 01/31/2027', true],
  ['TaxExportPayrollCompanyPREndDate', 'between', '01/01/2027', false],
  ['TaxExportPayrollCompanyPREndDate', 'between', '01/01/2027,01/02/2027,01/03/2027', false],
  ['TaxExportPayrollMasterTaxFiles', '=', ' 12.0 ', true],
  ['TaxExportPayrollMasterTaxFiles', '=', '1e3', true],
  ['TaxExportPayrollMasterTaxFiles', '=', '12.5', false],
  ['TaxExportPayrollMasterTaxFiles', '=', '-1', false],
  ['TaxExportPayrollMasterTaxFiles', 'in', '3, 5, 8', true],
  ['TaxExportPayrollMasterTaxFiles', 'in', '3, x', false],
  ['TaxExportPayrollMasterTaxFiles', 'In', '3, 5', false],
  ['TaxExportPayrollMasterTaxFiles', 'not in', undefined, false],
  ['TaxExportPayrollMasterTaxFiles', 'between', '1;4;x', true],
  ['TaxExportPayrollMasterTaxFiles', 'is null', '', false],
  ['TaxExportPayrollTotalTax', '=', null, false],
  ['TaxExportPayrollTotalTax', '=', undefined, false],
  ['TaxExportPayrollTotalTax', '=', 0, true],
  ['TaxExportPayrollTotalTax', 'is null', null, true],
];

test.each(checks)('%s %s %s can be applied: %s', (type, operator, value, isValid) => {
  Config.dateFormat = 'MM/DD/YYYY';
  // The 4 refers to the operator that is added to `known` below. The plain `leaf` keeps the number
  // without a list that explains it.
  const leaf = { id: '1', type, value, comparison_operator_value: 4 };
  const { validator } = findDescriptor(conditionMap, type);
  const known = { ...leaf, comparison_operators: [option(4, operator)] };
  expect(validator?.(known).isValid).toBe(isValid);
  // A stored condition counts as valid even if it lacks its lists of options.
  expect(validator?.(leaf).isValid).toBe(true);
});

test('what was typed reads in the message as it is', () => {
  const type = 'TaxExportPayrollMasterTaxFiles';
  // No operator is chosen here, so the value is checked as a single number. "<b" isn't one and
  // lands in the message, where its "<" must be escaped.
  const leaf = { id: '1', type, value: '<b', comparison_operators: operators };
  const result = findDescriptor(conditionMap, type).validator?.(leaf);
  expect(result?.localizedErrorMessage).toBe('This value can’t be compared: “&lt;b”');
});

/**
 * `plan` depends on `unit`: once a condition has a `unit`, a missing `plan` counts as a choice. So
 * `{ unit: 1, number: 7 }` gets only its list, whereas an empty condition also gets the plan
 * "first".
 */
const needs = {
  lists: ['list'],
  fields: ['unit', 'number', 'plan'],
  choices: { plan: 'unit' },
};
const data = { list: [1], unit: 2, number: 5, plan: 'first' };
test.each([
  ['a new condition gets it all', {}, data],
  ['a number that was typed meanwhile stays', { number: 7 }, { ...data, number: 7 }],
  [
    'a stored one gets its lists',
    { unit: 1, number: 7, plan: 'x' },
    { list: [1], unit: 1, number: 7, plan: 'x' },
  ],
  [
    'what was chosen to be absent stays so',
    { unit: 1, number: 7 },
    { list: [1], unit: 1, number: 7 },
  ],
  [
    'an emptied number is no gap',
    { unit: 1, number: null, plan: 'x' },
    { list: [1], unit: 1, number: null, plan: 'x' },
  ],
])('%s', (_, fields, filled) => {
  expect(fillLeaf({ id: '1', ...fields }, data, needs)).toEqual({ id: '1', ...filled });
});

test('a choice that is no longer offered stays to be seen', () => {
  const old = option(3, 'Old');
  expect(withDeletedOption(dates, old)).toEqual([...dates, option(3, 'Old (deleted)')]);
  // `toBe` expects the same array, not an equal one: nothing is copied if there is no option to
  // add.
  expect(withDeletedOption(dates, { value: 0 })).toBe(dates);
  // The stored name wins over "Birthday", the service's current name for option 2.
  expect(describeSelectedValue(option(2, 'Its stored name'), dates)).toBe('Its stored name');
  expect(describeSelectedValue(old, undefined)).toBe('Old');
});
