/*
 * Decides whether an employee matches a tree of conditions, and refuses trees with conditions it
 * doesn't know. `isFilterMatch` goes down to the single conditions, asks `checks` about each, and
 * combines the answers with `joins` on the way up. `checkFilter` walks the same tree without an
 * employee. Both read the same two records, so a condition added to `checks` is accepted and
 * evaluated at once.
 */
import { Temporal } from 'temporal-polyfill';
import { refuse } from '../refusals';
import { accountGroups, accountProfiles } from './accountGroups';
import { getTodayAt } from './companies';
import type { Employee } from './employees';
import { speak, type Text } from './languages';
import { listWorkplaces } from './workplaces';

/** A group of conditions, or a single condition with the values that it compares. */
export interface FilterNode {
  type?: string;
  type_name?: string | Text;
  children?: FilterNode[];
  [field: string]: unknown;
}

type Check = (employee: Employee, node: FilterNode) => boolean;

/**
 * A missing record or field gives NaN, which equals nothing, so an incomplete condition matches
 * nobody. Ids sent as text are converted.
 */
const readId = (record: unknown, field = 'id') =>
  Number((record as Record<string, unknown> | null | undefined)?.[field] ?? Number.NaN);

const inCostCenter =
  (tree: number): Check =>
  (employee, { cost_center }) =>
    listWorkplaces(employee)[tree]?.id === readId(cost_center);

/** Finds a date of the employee by the number of its type. Only the hire date is stored. */
const readDate = ({ hired_on }: Employee, date_type: unknown) =>
  [1, 4].includes(readId(date_type, 'value')) ? Temporal.PlainDate.from(hired_on) : undefined;
/**
 * The position is the client's number: 1 is days, 2 months, 3 years. 0 has no unit, and the
 * condition then fails.
 */
const PERIODS = [undefined, 'day', 'month', 'year'] as const;

/** The time since a date, by the current day at the employee's employer. */
const getTimeSince = (
  date: Temporal.PlainDate,
  { ein_id }: Employee,
  unit: 'day' | 'month' | 'year',
) => getTodayAt(ein_id).since(date).total({ unit, relativeTo: date });

/** The types of filter conditions that the service can check for an employee. */
const checks: Record<string, Check> = {
  NoMatch: () => false,
  EmplIsTerminated: ({ isTerminated }) => isTerminated,
  EmplIsNotTerminated: ({ isTerminated }) => !isTerminated,
  SpecificAccount: ({ account_id }, { account }) => account_id === readId(account, 'account_id'),
  EmplEIN: ({ ein_id }, { item }) => ein_id === readId(item, 'value'),
  EmplDefCC1: inCostCenter(0),
  EmplDefCC2: inCostCenter(1),
  EmplDefCC3: inCostCenter(2),
  AccountGroups: (employee, { group }) =>
    accountGroups.some(({ type, id, isMember }) => {
      return type === 'ACCOUNT_GROUP' && id === readId(group) && isMember(employee);
    }),
  EmplTimesheetProfile: (employee, { item }) =>
    accountProfiles.some(({ type, id, isMember }) => {
      return type === 'TIMESHEET_PROFILE' && id === readId(item, 'value') && isMember(employee);
    }),
  EmplDateBetween: (employee, { date_type, period_type_value, period_from, period_to }) => {
    const date = readDate(employee, date_type);
    const unit = PERIODS[Number(period_type_value)];
    if (!date || !unit) return false;
    const time = getTimeSince(date, employee, unit);
    // Both bounds count, but the time has fractions: two years and a day is above a limit of 2.
    return time >= Number(period_from) && time <= Number(period_to);
  },
  EmplYearsAsOfToday: (employee, node) => {
    const date = readDate(employee, node.date_type) ?? readDate(employee, node.backup_date_type);
    // Without either date, the condition itself says whether the employee matches.
    if (!date) return node.on_missing_date_value === 1;
    const years = getTimeSince(date, employee, 'year');
    const wanted = Number(node.years_as_of_today);
    const [isMore, isLess] = [years > wanted, years < wanted];
    // Operators 1, 2 and 3 are more, less and equal in full years. With 5.5 years and 5 wanted,
    // both 1 and 3 hold.
    return [isMore, isLess, Math.floor(years) === wanted][Number(node.operator_value) - 1] ?? false;
  },
};

const joins: Record<string, (results: boolean[]) => boolean> = {
  AND: (results) => results.every(Boolean),
  OR: (results) => results.some(Boolean),
  // Looks at the first result only. Without children it gives true, as does `AND`, while `OR`
  // gives false.
  NOT: (results) => !results[0],
};

export function isFilterMatch(employee: Employee, node: FilterNode): boolean {
  const join = joins[node.type ?? ''];
  if (node.children && join) {
    return join(node.children.map((child) => isFilterMatch(employee, child)));
  }
  // An unknown condition counts as false, which a `NOT` around it would turn into true.
  // `checkFilter` refuses such filters.
  return checks[node.type ?? '']?.(employee, node) ?? false;
}

/** Refuses a filter with unknown conditions, and names them as users see them. */
export function checkFilter({ type = '', type_name, children }: FilterNode) {
  if (children) {
    // `Object.hasOwn` keeps inherited names such as `toString` from passing as a type.
    if (!Object.hasOwn(joins, type)) throw refuse(`Conditions can't be joined by "${type}".`);
    for (const child of children) checkFilter(child);
  } else if (!Object.hasOwn(checks, type)) {
    const known = 'employers, cost centers, groups, dates and single people';
    throw refuse(`"${speak(type_name ?? type, 'en')}" can't be asked for yet. What can: ${known}.`);
  }
}
