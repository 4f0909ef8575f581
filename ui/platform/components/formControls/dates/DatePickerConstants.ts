/** What the user chooses in the calendar: a day or a month. */
export const CALENDAR_STEP = { DAY: 'day', MONTH: 'month' } as const;
export type CalendarStep = (typeof CALENDAR_STEP)[keyof typeof CALENDAR_STEP];

export const CALENDAR_VIEW = { DAYS: 'days', MONTHS: 'months', YEARS: 'years' } as const;
export type CalendarView = (typeof CALENDAR_VIEW)[keyof typeof CALENDAR_VIEW];

/** The view in which the calendar opens. Choosing a date in that view closes the calendar. */
export const STEP_TO_VIEW = { day: CALENDAR_VIEW.DAYS, month: CALENDAR_VIEW.MONTHS } as const;
/** The type of the date input that phones provide. */
export const STEP_TO_INPUT_TYPE = { day: 'date', month: 'month' } as const;

export const MIN_DATE = '1900-12-31';
export const MAX_DATE = '9999-12-31';
/** The latest date that the service can store as the start or end of a dated row. */
export const MAX_EFFECTIVE_DATE = '2079-06-05';

/** The format of the value in a phone's own month input. */
export const MONTH_VALUE_FORMAT = 'YYYY-MM';
