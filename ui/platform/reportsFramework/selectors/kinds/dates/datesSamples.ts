/*
 * Contains sample options and filled-in parameters for the date selectors. The two selectors for
 * periods share the same `types`, and differ in their limits and in the range that is filled in.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * Types "40", "42" and "43" need no dates, as their first period is calculated from today. "45"
 * has them, because its weeks are counted back from `to`.
 */
const RANGES = [
  { CalendarType: '0', label: 'All' },
  { CalendarType: '1', label: 'Today', from: '2027-03-15', to: '2027-03-15' },
  { CalendarType: '4', label: 'This month', group: 'Months', from: '2027-03-01', to: '2027-03-31' },
  { CalendarType: '42', label: 'Next months', group: 'Months' },
  { CalendarType: '40', label: 'Last days', group: 'Days' },
  { CalendarType: '43', label: 'Next days', group: 'Days' },
  { CalendarType: '45', label: 'Last weeks', from: '2027-03-15', to: '2027-03-21' },
];

/**
 * The "-3" here is a choice of payroll, unlike the "-3" in `PayPeriodProfile` below, which is the
 * user's own profile.
 */
const PAYROLLS = [
  { PayrollId: '-1', label: 'Last finalized' },
  { PayrollId: '-2', label: 'Next scheduled' },
  { PayrollId: '-3', label: 'A specific payroll' },
];

/**
 * The parameter `RangeType` refers to these ids. Ranges and payrolls belong to their type, where
 * `findRange` and `findPayroll` look them up.
 */
const types = [
  { id: '1', label: 'Calendar range', ranges: RANGES },
  { id: '2', label: 'From day to day' },
  { id: '3', label: 'Pay period' },
  { id: '4', label: 'Expressions' },
  { id: '5', label: 'One day' },
  { id: '10', label: 'One payroll', payrolls: PAYROLLS },
  { id: '11', label: 'Several payrolls' },
];

export const samples: SelectorSamples = {
  Date: {
    label: 'Period',
    options: { types, show_pay_period_people_cb: true },
    filled: { RangeType: '3', PayPeriodType: '1', PayPeriodProfile: '-3' },
  },
  PayrollDate: {
    label: 'Pay date',
    options: { types, min_date: '2020-01-01', max_date: '2030-12-31', max_days: 366 },
    filled: { RangeType: '1', CalendarType: '42', CalendarNMonths: '3' },
  },
  EmployeeDateType: {
    label: 'Date type',
    options: {
      items: [
        { id: 'HIRED', display_name: 'Date hired' },
        { id: 'BIRTHDAY', display_name: 'Birthday' },
      ],
    },
    filled: { DateType: 'HIRED' },
  },
  ModelScoreDate: { label: 'Score date', filled: { selectedValue: 'LATEST_DATE' } },
};
