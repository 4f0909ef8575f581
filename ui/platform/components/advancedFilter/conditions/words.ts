/*
 * Writes a filter's condition as readable text from the fields stored in it. A describe function
 * finds the names of stored values, often in option lists that the condition itself carries, and
 * either hands the result to say, which puts it after type_name, or fills a localized sentence
 * that has several parts. Missing values become the localized core.null text, through orNull or
 * name. The option getters are functions, so their labels are localized at each call and not once
 * when the module loads.
 */
import { localize } from '@tovu/i18n';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { militaryToFHrs } from '../../../core/dates/userDates';
import { formatMoney } from '../../../core/numbers/currencyUtils';
import { buildMessage } from '../../../core/text/messages';
import { buildMessage as fillNames } from '../../../core/text/stringUtils';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import type * as leaf from './leafTypes';
import {
  type ConditionOption,
  describeSelectedValue,
  findOptionLabel,
  toTextOption,
} from './optionLabels';
import '../texts';

/**
 * Only undefined, null and the empty string count as missing. 0 and false are values, so orNull(0)
 * gives "0" and not the null text.
 */
const isSet = (value: unknown) => value !== undefined && value !== null && value !== '';
const orNull = (value: unknown) => (isSet(value) ? String(value) : localize('core.null'));

/** Joins the condition's type and its value: "City is Lyon". */
const say = ({ type_name = '' }: ExpressionTreeNode, value: unknown) =>
  buildMessage(localize('core.labelIsValue'), type_name, orNull(value));

type Words<Fields> = (leaf: ExpressionTreeNode & Fields) => string;

export const describeType: Words<object> = ({ type_name = '' }) => type_name;
export const describeText: Words<leaf.TextLeaf> = (leaf) => say(leaf, leaf.value);

export const describeItem: Words<leaf.SelectLeaf> = (leaf) =>
  say(leaf, describeSelectedValue(leaf.item, leaf.items));

/**
 * A row's label wins over its display_name. An empty list joins to an empty string, which say
 * writes as the null text, just as it does for a missing list.
 */
export const describeRows: Words<leaf.LookupLeaf> = (leaf) =>
  say(leaf, leaf.listOptions?.map((row) => row?.label ?? row?.display_name).join(', '));

/**
 * Reads the first row alone, which is where SingleSelectCondition stores the chosen value with its
 * name.
 */
export const describeRow: Words<leaf.LookupLeaf> = (leaf) =>
  say(leaf, leaf.listOptions?.[0]?.display_name);

export const describeAccount: Words<leaf.AccountLeaf> = (leaf) =>
  say(leaf, leaf.account?.display_name);
export const describeGroup: Words<leaf.AccountGroupLeaf> = (leaf) => say(leaf, leaf.group?.name);
export const describeCompany: Words<leaf.CompanyLeaf> = (leaf) =>
  say(leaf, leaf.listOptions?.[0]?.name);

/** "Doesn't have" and "has" for a condition on a benefit plan, by the value of the field `exclude`. */
export const getHasPlanOptions = () => [
  { value: true, label: localize('core.doesNotHave') },
  { value: false, label: localize('core.has') },
];

/**
 * Boolean(exclude) makes a condition without the field match the option false, "has". The space
 * before the text for include_future belongs to that optional part, so no gap is left when it is
 * absent.
 */
export const describeBenefitPlan: Words<leaf.BenefitPlanLeaf> = ({
  exclude,
  benefit_plan,
  include_future,
}) =>
  buildMessage(
    localize('core.advancedFilterBenefitPlanSummary'),
    getHasPlanOptions().find(({ value }) => value === Boolean(exclude))?.label,
    orNull(benefit_plan?.name),
    include_future ? ` ${localize('core.includeFuture')}` : '',
  );

export const describeCostCenter: Words<leaf.CostCenterLeaf> = (leaf) => {
  const subtree = leaf.include_subtree ? ` ${localize('core.includeSubTree')}` : '';
  // The null text has to be put in before the suffix is added. Otherwise a missing cost center
  // would be joined as the word "undefined", which say would take for a real value.
  return say(leaf, orNull(leaf.cost_center?.display_name) + subtree);
};

/** The levels of the user's own cost center that a condition can refer to. */
export const getLevelOptions = () => [
  { value: -1, display_name: localize('core.last') },
  ...[1, 2, 3, 4].map((value) => ({ value, display_name: String(value) })),
];

/**
 * Number lets a level stored as the text "2" match the numeric options. A null level becomes 0 and
 * a missing one NaN; neither is among -1 and 1 to 4, so say gets no name and writes the null text.
 */
export const describeLevel: Words<leaf.LevelLeaf> = (leaf) => {
  const name = findOptionLabel(getLevelOptions(), Number(leaf.cost_center?.level));
  return say(leaf, name && localize('core.levelNamed', [name]));
};

export const describeCustomField: Words<leaf.CustomFieldLeaf> = (leaf) => {
  // Must come before the lookup below, where String would turn a missing value into the text
  // "undefined" or "null".
  if (!leaf.is_list || !isSet(leaf.value)) return say(leaf, leaf.value);
  const options = leaf.items?.map(toTextOption);
  return say(leaf, describeSelectedValue(toTextOption(String(leaf.value)), options));
};

export const describeHrField: Words<leaf.HrFieldLeaf> = (leaf) => {
  const { display_name, value, properties } = leaf;
  // A stored display_name wins, because the value beside it is then an id, as toFields stores it
  // for an employee. With neither a name nor a value, say writes the null text.
  if (display_name || !isSet(value)) return say(leaf, display_name);
  return say(leaf, writeFieldValue(value as string | number, properties));
};

/**
 * The list is checked before the type, so a field with items is never formatted as a date, an
 * amount or a time. A closed list looks the value up among its options; a list with allow_new may
 * hold text that isn't in it, so the value is written as it stands. Without properties the value
 * is also returned unchanged.
 */
function writeFieldValue(value: string | number, properties: leaf.HrFieldLeaf['properties']) {
  const { type, items, allow_new } = properties ?? {};
  if (items && !allow_new) {
    return describeSelectedValue(toTextOption(String(value)), items.map(toTextOption));
  }
  if (items) return value;
  if (type === 'DATE') return formatDate(value);
  if (type === 'CURRENCY') return formatMoney(value);
  if (type === 'TIME') return militaryToFHrs(value, true);
  return value;
}

/** The name of the option with the given value. 0 means that none is selected. */
const name = (options: readonly ConditionOption[] | undefined, value?: number) =>
  (value && findOptionLabel(options, value)) || localize('core.null');

/**
 * Fills the inner sentence first and then lets say put type_name before it. A last_update_number
 * of 0 is written as "0", whereas 0 as the operator or the number's type means that nothing is
 * selected.
 */
export const describeLastUpdate: Words<leaf.LastUpdateLeaf> = (leaf) =>
  say(
    leaf,
    fillNames(localize('core.benefitAutoEnrollmentEligibilityLastUpdateConditionString'), {
      operator: name(leaf.operator_list, leaf.operator_value),
      lastUpdateNumber: orNull(leaf.last_update_number),
      lastUpdateNumberType: name(
        leaf.last_update_number_type_list,
        leaf.last_update_number_type_value,
      ),
    }),
  );

export const describeDateBetween: Words<leaf.DateBetweenLeaf> = (leaf) =>
  fillNames(localize('core.employeeDateBetweenConditionString'), {
    periodType: name(leaf.period_type_list, leaf.period_type_value),
    dateType: describeSelectedValue(leaf.date_type, leaf.date_type_list),
    periodFrom: orNull(leaf.period_from),
    periodTo: orNull(leaf.period_to),
  });

export const describeManager: Words<leaf.ManagerLeaf> = (leaf) => {
  const manager = findOptionLabel(leaf.account_manager_list, leaf.account_manager_value);
  const user = findOptionLabel(leaf.user_type_list, leaf.user_type_value);
  // Without a manager's name the whole value becomes the null text. If just the user type is
  // missing, the null text replaces that part alone.
  return say(leaf, manager && `${manager} ${localize('core.sameAs')} ${orNull(user)}`);
};

/**
 * The type is looked up directly and not through name, so an option whose number is 0 can be found
 * here.
 */
export const describeOptOut: Words<leaf.OptOutLeaf> = (leaf) =>
  fillNames(localize('core.signedOptOutConditionString'), {
    hasType: orNull(findOptionLabel(leaf.has_type_list, leaf.has_type_value)),
    optPutType: describeSelectedValue(leaf.opt_out_type, leaf.opt_out_type_list),
  });

/**
 * The parts that describeHours and describeYears have in common. Both the date and its backup are
 * looked up in the same date_type_list.
 */
const describeDates = (leaf: leaf.AsOfTodayLeaf) => ({
  date: describeSelectedValue(leaf.date_type, leaf.date_type_list),
  backupDate: describeSelectedValue(leaf.backup_date_type, leaf.date_type_list),
  operator: name(leaf.operator_list, leaf.operator_value),
});

export const describeHours: Words<leaf.HoursLeaf> = (leaf) =>
  fillNames(localize('core.hoursAsOfTodaySummary'), {
    ...describeDates(leaf),
    payCategory: orNull(leaf.pay_category?.display_name),
    value: orNull(leaf.hours_as_of_today),
  });

/**
 * 0 years is a real number to compare with and is written as "0"; the editor stores it when the
 * user empties the field.
 */
export const describeYears: Words<leaf.YearsLeaf> = (leaf) =>
  fillNames(localize('core.yearsAsOfTodaySummary'), {
    ...describeDates(leaf),
    years_as_of_today: orNull(leaf.years_as_of_today),
    onMissingDateValue: name(leaf.on_missing_date_list, leaf.on_missing_date_value),
  });
