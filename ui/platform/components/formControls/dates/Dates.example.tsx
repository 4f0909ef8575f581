/*
 * Shows the date field in its various states, such as required, bounded, by month, disabled,
 * read-only and in error. Each field runs through a small wrapper that holds its date, so a change
 * in one leaves the others alone.
 */
import { useState } from 'react';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { type DatePickerProps, DatePickerUnified } from './DatePickerUnified';

function DateField({ value = '', ...props }: DatePickerProps) {
  // The prop is just the initial date. A later change of `value` by the parent wouldn't show.
  const [date, setDate] = useState(value);
  return <DatePickerUnified {...props} value={date} onChange={setDate} />;
}

export const Dates = () => (
  <LayoutColumns isForm noPadding>
    <DateField label="First day" value="2027-03-15" required />
    <DateField label="Last day" minDate="2027-03-15" underneathText="Empty while it goes on" />
    <DateField label="Date of birth" maxDate="2027-01-14" value="1986-02-28" />
    <DateField label="Month of the report" calendarStep="month" value="2027-02-01" />
    <DateField label="Seniority" value="2019-10-01" disabled />
    <DateField label="Hired" value="2019-10-01" isReadOnly />
    <DateField label="Passport valid until" value="2027-02-30" />
    <DateField
      label="Probation ends"
      value="2027-01-01"
      error
      errors={['Before the first day']}
      isErrorIconShown
    />
  </LayoutColumns>
);
