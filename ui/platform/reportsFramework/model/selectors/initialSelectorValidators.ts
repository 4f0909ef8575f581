/*
 * Decides whether the values that a page gives fit a selector's type, and completes lists of
 * employees. Small functions build the checks, mainly from the parameter names that a type allows,
 * and a map assigns one check to a type. `isValidInitialSelector` looks up the check and rejects
 * types that have none. Most checks compare names and not values, so an allowed name with an odd
 * value passes.
 */
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import {
  DATE_SELECTOR,
  MONTH_SELECTOR,
  PAYROLL_DATE_SELECTOR,
  RANGE_TYPE,
  YEAR_SELECTOR,
} from './dateSelectorConstants';
import type { SelectorParameters } from './selectorTypes';

type InitialSelector = Pick<ReportSelector, 'type' | 'parameters'>;
type Check = (parameters: SelectorParameters) => boolean;

/** Returns a check that accepts only parameters with the given names. Any of them may be missing. */
const onlyFrom =
  (...names: string[]): Check =>
  (parameters) =>
    Object.keys(parameters).every((key) => names.includes(key));

/**
 * Returns a check that needs all the given names but also accepts others. A name whose value is
 * undefined counts as present.
 */
const allOf =
  (...names: string[]): Check =>
  (parameters) =>
    names.every((name) => Object.hasOwn(parameters, name));

/**
 * Returns a check for exactly one parameter, which has to be text. Empty text passes.
 */
const onlyText =
  (name: string): Check =>
  (parameters) =>
    Object.keys(parameters).length === 1 && typeof parameters[name] === 'string';

const COUNTS = ['CalendarNDays', 'CalendarNWeeks', 'CalendarNMonths'];
const RANGE = ['CalendarType', 'RangeType'];
const DAYS = ['FromDate', 'ToDate'];
/**
 * Needs all seven names: three counts, two for the range and two days.
 */
const isFullRange = allOf(...COUNTS, ...RANGE, ...DAYS);
/**
 * Needs none of its names, so an empty object passes. For a Date selector, { RangeType: '1',
 * FromDate: '2026-03-01' } fails, since days are allowed only with the type DATE_RANGE.
 */
const isCalendarRange = onlyFrom('CalendarNDaysIncludeToday', ...COUNTS, ...RANGE);

/** Checks for the values that a page may set for its report's selectors, by selector type. */
const CHECKS = new Map<string, Check>([
  ['AccountList', ({ accounts, selection }) => typeof accounts === 'string' || Boolean(selection)],
  ['Accruals2Category', onlyText('CategoryId')],
  ['CostCenters', onlyFrom('costCenters')],
  [PAYROLL_DATE_SELECTOR, onlyFrom(...COUNTS, ...RANGE, ...DAYS)],
  [
    'CheckedOptions',
    onlyFrom(
      'ShowOnlyFinalized',
      'IncludeTermed',
      'ShowOnlySubtotals',
      'Authorized',
      'PendingApproval',
    ),
  ],
  ['TimeOffs', onlyFrom('timeoffs')],
  [
    DATE_SELECTOR,
    (parameters) =>
      parameters.RangeType === RANGE_TYPE.DATE_RANGE
        ? isFullRange(parameters)
        : isCalendarRange(parameters),
  ],
  [YEAR_SELECTOR, onlyFrom('Year', 'SetYearReadOnly', 'RangeMinYear', 'RangeMaxYear')],
  [MONTH_SELECTOR, onlyText('Month')],
  ['OneDay', onlyFrom('date')],
  ['EmployeeDateType', onlyText('DateType')],
  ['JobApplicationStatus', onlyFrom('NewApplicationsOnly')],
  ['ApplicantType', onlyFrom()],
  ['JobApplicationHiringStage', onlyFrom('WithoutHiringStage')],
  ['MultipleSchedulesByDateRange', onlyFrom('schedule_ids')],
]);

export function isValidInitialSelector(selector: InitialSelector) {
  const check = CHECKS.get(selector.type);
  if (!check) console.warn('Unknown initialSelector', selector);
  return Boolean(check?.(selector.parameters));
}

/** Adds the number of employees to a list of employees. */
export function normalizeInitialParameters({ type, parameters }: InitialSelector) {
  const { accounts } = parameters;
  // Empty text has to be left out here, because splitting it gives one element and would count one
  // employee.
  if (type !== 'AccountList' || typeof accounts !== 'string' || !accounts) return parameters;
  const size = accounts.split(',').length;
  // The given parameters come last, so an `object_size` that the page sets itself wins over the
  // count.
  return { object_type: 'ACCOUNT_LIST', object_size: size, ...parameters };
}
