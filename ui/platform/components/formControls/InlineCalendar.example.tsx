/*
 * Shows the inline calendar in three settings: in a form beside a text input, with a period
 * marked, and while it loads. Only the form keeps state, which each change replaces through the
 * setters; the other two pass fixed dates and no change handler.
 */
import { useState } from 'react';
import { LayoutColumns } from '../layout/LayoutColumns';
import { InlineCalendar } from './calendar/InlineCalendar';
import { TextInput } from './inputs/TextInput';

export function InForm() {
  // A date is a `YYYY-MM-DD` string, the same form as the keys of `events` below.
  const [date, setDate] = useState('2027-01-14');
  const [reason, setReason] = useState('Moving house');
  return (
    <LayoutColumns isForm layout={2}>
      <InlineCalendar
        label="First day of leave"
        value={date}
        highlightToday
        highlightCurrentWeek
        onChange={setDate}
        events={{
          '2027-01-06': [{ type: 'FULL_DAY', label: 'Epiphany', dayClassName: 'm-holiday' }],
          '2027-01-15': [{ type: 'PAY', label: 'Payday' }],
          '2027-01-29': [{ type: 'PAY', label: 'Payday' }],
        }}
      />
      <TextInput label="Reason" value={reason} onChange={setReason} />
    </LayoutColumns>
  );
}

export const Period = () => (
  <LayoutColumns layout={2}>
    <InlineCalendar value="2027-03-18" periodStart="2027-03-15" periodEnd="2027-03-28" />
  </LayoutColumns>
);

export const Loading = () => (
  <LayoutColumns layout={2}>
    <InlineCalendar value="2027-03-18" isLoading />
  </LayoutColumns>
);
