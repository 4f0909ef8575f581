import type { DateInput } from '../../core/dates/dateValues';
import { toDay } from '../../core/dates/days';
import { companyToday } from './companyClock';

export const DateFormatPattern = {
  MMDDYYYY: 'MM/DD/YYYY',
  DDMMYYYY: 'DD/MM/YYYY',
  YYYYMMDD: 'YYYY/MM/DD',
} as const;
export type DateFormatPattern = (typeof DateFormatPattern)[keyof typeof DateFormatPattern];

const ORDERS = [
  { pattern: DateFormatPattern.MMDDYYYY, test: /^mm[./-]?dd[./-]?(?:yy){1,2}$/i },
  { pattern: DateFormatPattern.DDMMYYYY, test: /^dd[./-]?mm[./-]?(?:yy){1,2}$/i },
  { pattern: DateFormatPattern.YYYYMMDD, test: /^(?:yy){1,2}[./-]?mm[./-]?dd$/i },
];

/** The order in which a date format has year, month and day. */
export function detectDateFormatPattern(format: string) {
  return ORDERS.find(({ test }) => test.test(format))?.pattern ?? null;
}

export interface DateBounds {
  min_date?: unknown;
  max_date?: unknown;
}

/** The day itself, or the nearest that is allowed. */
export function keepWithin(day: Temporal.PlainDate, bounds?: DateBounds | null) {
  const min = readDay(bounds?.min_date);
  const max = readDay(bounds?.max_date);
  if (max && Temporal.PlainDate.compare(day, max) > 0) return max;
  return min && Temporal.PlainDate.compare(day, min) < 0 ? min : day;
}

const readDay = (value: unknown) => (value ? toDay(value as DateInput) : undefined);

interface DateOrDefault {
  date?: string | null;
  /** A date, or "today" in upper or lower case. */
  defaultDate?: string | null;
  /** The allowed dates. If today isn't among them, "today" stands for the nearest allowed date. */
  bounds?: DateBounds | null;
}

export function resolveDefaultDate({ date, defaultDate, bounds }: DateOrDefault) {
  if (date) return date;
  return defaultDate?.toLowerCase() === 'today'
    ? keepWithin(companyToday(), bounds).toString()
    : defaultDate;
}
