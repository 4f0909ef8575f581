/** The ways to set a date parameter. */
export const RANGE_TYPE = {
  CALENDAR_RANGE: '1',
  DATE_RANGE: '2',
  PAY_PERIOD: '3',
  PAY_EXPRESSION: '4',
  DATE: '5',
  SPECIFIC_PAYROLL: '10',
  PAYROLL_FILTER: '11',
} as const;

export const PAY_PERIOD_TYPE = { CURRENT: '1', NEXT: '2', PREVIOUS: '3', DATE: '4' } as const;

/** Ids that stand for a different payroll over time. With SPECIFIC the user selects a payroll in a lookup. */
export const PAYROLL_ID = {
  LAST_FINALIZED: '-1',
  NEXT_SCHEDULED: '-2',
  SPECIFIC: '-3',
  NEXT_SCHEDULED_OPEN: '-4',
} as const;

/** The id that stands for the user's own pay period profile. */
export const MY_PROFILE_ID = '-3';

export const DATE_SELECTOR = 'Date';
export const PAYROLL_DATE_SELECTOR = 'PayrollDate';
export const YEAR_SELECTOR = 'Year';
export const MONTH_SELECTOR = 'Month';
