import { readNumber, readText } from '../../parameterValues';
import './texts';

/** How the days of a calendar range are calculated. All but "FIXED" and "ALL" depend on today. */
export type CalendarTypeKind =
  'ALL' | 'FIXED' | 'LAST_N_DAYS' | 'NEXT_N_DAYS' | 'LAST_N_WEEKS' | 'NEXT_N_MONTH';

interface RelativeCalendarType {
  kind: CalendarTypeKind;
  /** The report parameter that contains the range's number of days, weeks or months. */
  countName: 'CalendarNDays' | 'CalendarNWeeks' | 'CalendarNMonths';
  /** The key of a text such as "Last days ({0})", with a placeholder for the number of days. */
  formatLabel: string;
}

const RELATIVE_CALENDAR_TYPES: ReadonlyMap<string, RelativeCalendarType> = new Map([
  [
    '40',
    {
      kind: 'LAST_N_DAYS',
      countName: 'CalendarNDays',
      formatLabel: 'reports.lastNDaysFormatLabel',
    },
  ],
  [
    '43',
    {
      kind: 'NEXT_N_DAYS',
      countName: 'CalendarNDays',
      formatLabel: 'reports.nextNDaysFormatLabel',
    },
  ],
  [
    '42',
    {
      kind: 'NEXT_N_MONTH',
      countName: 'CalendarNMonths',
      formatLabel: 'reports.nextNMonthsFormatLabel',
    },
  ],
  [
    '45',
    {
      kind: 'LAST_N_WEEKS',
      countName: 'CalendarNWeeks',
      formatLabel: 'reports.lastNWeeksFormatLabel',
    },
  ],
]);

export const getRelativeCalendarType = (calendarType: unknown) =>
  RELATIVE_CALENDAR_TYPES.get(readText(calendarType));

const ALL_DAYS = '0';

export const calendarTypeKind = (calendarType: unknown): CalendarTypeKind =>
  getRelativeCalendarType(calendarType)?.kind ??
  (readText(calendarType) === ALL_DAYS ? 'ALL' : 'FIXED');

export const MOST_COUNTED = 9999;

/** Reads a range's number of days, weeks or months. `undefined` if the range would contain no days. */
export function readCount(value: unknown) {
  const count = readNumber(value);
  return count && Number.isInteger(count) && count > 0 && count <= MOST_COUNTED ? count : undefined;
}
