/*
 * Holds sample options and filled parameters for each month selector, with which the tests build
 * pills and open editors.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * Tests rely on details here. 'This month' comes first among the ranges, so it is the default when
 * none is stored. The 3 for `Year` makes January to March default to the previous year. Filled
 * values have the form that the editors store, such as the last day of a month, or an end one day
 * short of a full year.
 */
export const samples: SelectorSamples = {
  Month: {
    label: 'Month',
    options: { min_date: '2020-01-01', max_date: '2030-12-31', displayLastDay: true },
    filled: { Type: '0', RangeType: '0', Month: '2027-02-28' },
  },
  Quarter: { label: 'Quarter', filled: { Year: '2026', Quarter: '4' } },
  Year: {
    label: 'Year',
    options: { prev_year_if_month_before: 3 },
    filled: { Year: '2026', RangeMinYear: '2019', RangeMaxYear: '2028' },
  },
  OneYearDateRange: {
    label: 'Benefit year',
    options: { min_date: '2020-01-01', max_date: '2030-12-31' },
    filled: { DateFrom: '2026-04-01', DateTo: '2027-03-31' },
  },
  SavableMonth: {
    label: 'Months',
    options: {
      types: [
        { id: '0', label: 'One month' },
        { id: '2', label: 'From month to month', from: '2027-01-01', to: '2027-03-31' },
        {
          id: '1',
          label: 'Calendar month',
          calendarNMonths: '3',
          ranges: [
            { id: '0', label: 'This month', date: '2027-03-01' },
            { id: '1', label: 'Next month', date: '2027-04-01' },
            { id: '-1', label: 'Last month', date: '2027-02-01' },
            { id: '100', label: 'The newest with data', date: '2027-01-01' },
            { id: '-2', label: 'Last months', calendarNMonths: '3' },
          ],
        },
      ],
    },
    filled: { monthType: '1', rangeType: '-2', calendarNMonths: '3' },
  },
};
