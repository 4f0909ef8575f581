/*
 * Holds one sample per kind of day selector: the label, the options it is set up with, and
 * parameters as they look once filled in. Dates and times are fixed, so what a sample shows
 * changes only where an option says "today".
 */
import type { SelectorSamples } from '../SelectorSample';

const bounds = { min_date: '2020-01-01', max_date: '2030-12-31' };
/**
 * The order matters: ids are index + 1, so Sunday is 1 and Wednesday is 4, which the filled
 * `WeekDay` sample relies on.
 */
const WEEK = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
/**
 * Takes fractions too: 9.5 hours gives 34,200,000, which is half past nine.
 */
const toMilliseconds = (hours: number) => hours * 3_600_000;

export const samples: SelectorSamples = {
  OneDay: {
    label: 'On',
    options: { ...bounds, required: true, default_date: 'today' },
    filled: { date: '2027-03-12' },
  },
  OneDayExtended: {
    label: 'Seniority',
    options: { ...bounds, show_prev_next: true, default_date: 'Today' },
    filled: { selectedValue: 1, date: '2027-03-12' },
  },
  WeekDay: {
    label: 'Week starts on',
    options: { items: WEEK.map((label, index) => ({ id: index + 1, label })) },
    filled: { WeekDay: '4', WeekDayShort: 'WED' },
  },
  WeekDateRange: {
    label: 'Weeks',
    options: bounds,
    filled: { CountWeeks: '4', FromDate: '2027-02-01', ToDate: '2027-02-28' },
  },
  TimeRange: {
    label: 'Time of day',
    options: {
      ...bounds,
      default_date: '2027-03-15',
      default_from: toMilliseconds(8),
      default_to: toMilliseconds(17),
    },
    filled: { Date: '2027-03-12', TimeFrom: toMilliseconds(9.5), TimeTo: toMilliseconds(17.5) },
  },
};
