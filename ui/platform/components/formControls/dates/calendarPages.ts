import { localize } from '@tovu/i18n';
import { chunk } from '../../../core/collections/listUtils';
import { getMonthOnDate, getTodayDate } from '../../../core/dates/calendarUtils';
import { companyToday } from '../../../core/dates/companyNow';
import { formatPattern } from '../../../core/dates/datePatterns';
import { toDay } from '../../../core/dates/days';
import { getFirstWeekdayNumber } from '../../../core/dates/weekdays';
import { type CalendarSteps, moveByKey } from '../calendar/calendarDays';
import type { CalendarView } from './DatePickerConstants';
import { isWithinDateRange, moveIntoRange } from './datePickerUtils';
import '../texts';

/** All dates are texts such as "2027-03-15", empty when there is none. */
interface CalendarBounds {
  minDate: string;
  maxDate: string;
}

export interface CalendarMarks extends CalendarBounds {
  selectedDate: string;
}

export interface CalendarCell {
  /** The day of the calendar's cell, or the first day of the cell's month or year. */
  date: string;
  text: string;
  /** The text of the calendar's cell for screen readers. */
  name: string;
  isToday: boolean;
  isSelected: boolean;
  isDisabled: boolean;
}

interface Page {
  first: Temporal.PlainDate;
  last: Temporal.PlainDate;
  title: string;
  /** The dates of the cells on the calendar's page. `undefined` for cells that belong to other pages. */
  dates: (Temporal.PlainDate | undefined)[];
}

interface ViewRules extends CalendarSteps {
  /** How many characters of a date such as "2027-03-15" identify its cell. */
  precision: number;
  text: string;
  name: string;
  getPage(date: Temporal.PlainDate): Page;
}

const CALENDAR_RULES: Readonly<Record<CalendarView, ViewRules>> = {
  days: {
    unit: 'days',
    columns: 7,
    page: { months: 1 },
    precision: 10,
    text: 'D',
    name: 'D MMMM YYYY',
    getPage(date) {
      const firstWeekDayNumber = getFirstWeekdayNumber({ isUseLocaleByDefault: true });
      const days = getMonthOnDate({
        date: String(date),
        firstWeekDayNumber,
        isSplitByWeeks: false,
      });
      return {
        first: date.with({ day: 1 }),
        last: date.with({ day: date.daysInMonth }),
        title: formatPattern(date, 'MMMM YYYY'),
        dates: days.map((day) => (day.isInRange ? toDay(day.date) : undefined)),
      };
    },
  },
  months: {
    unit: 'months',
    columns: 4,
    page: { years: 1 },
    precision: 7,
    text: 'MMM',
    name: 'MMMM YYYY',
    getPage(date) {
      const first = date.with({ month: 1, day: 1 });
      return {
        first,
        last: date.with({ month: 12, day: 31 }),
        title: formatPattern(date, 'YYYY'),
        dates: Array.from({ length: 12 }, (_, months) => first.add({ months })),
      };
    },
  },
  years: {
    unit: 'years',
    columns: 3,
    page: { years: 9 },
    precision: 4,
    text: 'YYYY',
    name: 'YYYY',
    getPage(date) {
      // Each page of the calendar's view of years has nine years, counted from 2010.
      const year = 2010 + 9 * Math.floor((date.year - 2010) / 9);
      const first = new Temporal.PlainDate(year, 1, 1);
      const last = new Temporal.PlainDate(Math.min(year + 8, 9999), 12, 31);
      return {
        first,
        last,
        title: `${formatPattern(first, 'YYYY')} - ${formatPattern(last, 'YYYY')}`,
        dates: Array.from({ length: last.year - year + 1 }, (_, years) => first.add({ years })),
      };
    },
  },
};

/** The page of a calendar that contains the given date. */
export function buildCalendarPage(view: CalendarView, date: string, marks: CalendarMarks) {
  const { title, dates, ...limits } = getPage(view, date, marks);
  const cells = dates.map((day) => day && buildCell(view, day, marks));
  return { title, ...limits, rows: chunk(cells, CALENDAR_RULES[view].columns) };
}

function getPage(view: CalendarView, date: string, { minDate, maxDate }: CalendarBounds) {
  const page = CALENDAR_RULES[view].getPage(toDay(date) ?? companyToday());
  const [first, last] = [String(page.first), String(page.last)];
  return {
    ...page,
    first,
    last,
    /** Whether no date before this page can be chosen. `isLast` is the same for dates after the page. */
    isFirst: minDate !== '' && first <= minDate,
    isLast: maxDate !== '' && last >= maxDate,
  };
}

/** The date of the cell that gets the focus when a page is shown. */
export function findFirstCell(view: CalendarView, date: string, marks: CalendarMarks) {
  const { first, last } = getPage(view, date, marks);
  const known = [marks.selectedDate, getTodayDate()].find(
    (day) => day >= first && day <= last && canChoose(view, day, marks),
  );
  return known ?? moveIntoRange(date, marks.minDate, marks.maxDate);
}

/** The date that a key leads to, or `undefined` for other keys. `column` is the current cell's. */
export function findNextCell(
  view: CalendarView,
  { date, key, column = 0 }: { date: string; key: string; column?: number },
  bounds: CalendarBounds,
) {
  const { minDate, maxDate } = bounds;
  const next = moveByKey(date, key, column, CALENDAR_RULES[view]);
  if (!next) return undefined;
  const { first, last, isFirst, isLast } = getPage(view, date, bounds);
  if ((key === 'PageUp' && isFirst) || (key === 'PageDown' && isLast)) return date;
  if (key.startsWith('Page')) return moveIntoRange(next, minDate, maxDate);
  // Home and End move to the row's first or last date that can be chosen.
  if (key === 'Home' || key === 'End') {
    return moveIntoRange(moveIntoRange(next, first, last), minDate, maxDate);
  }
  return canChoose(view, next, bounds) ? next : date;
}

function buildCell(
  view: CalendarView,
  day: Temporal.PlainDate,
  marks: CalendarMarks,
): CalendarCell {
  const { text, name } = CALENDAR_RULES[view];
  const date = String(day);
  const isToday = isSameCell(view, date, getTodayDate());
  const isSelected = isSameCell(view, date, marks.selectedDate);
  const words = [isToday && localize('core.today'), isSelected && localize('core.selected')];
  return {
    date,
    text: formatPattern(day, text),
    name: [formatPattern(day, name), ...words.filter(Boolean)].join(' '),
    isToday,
    isSelected,
    isDisabled: !canChoose(view, date, marks),
  };
}

/** The part of a date that identifies its cell. */
const getCellKey = (view: CalendarView, date: string) =>
  date.slice(0, CALENDAR_RULES[view].precision);

export const isSameCell = (view: CalendarView, date: string, other: string) =>
  getCellKey(view, date) === getCellKey(view, other);

/** Whether a day, or any day of a month or year, lies within the bounds. */
const canChoose = (view: CalendarView, date: string, { minDate, maxDate }: CalendarBounds) =>
  isWithinDateRange(getCellKey(view, date), getCellKey(view, minDate), getCellKey(view, maxDate));
