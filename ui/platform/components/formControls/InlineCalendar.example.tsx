import { useState } from 'react';
import { InlineCalendar } from './calendar/InlineCalendar';

export function Selection() {
  const [date, setDate] = useState('2027-01-14');
  return (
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
  );
}

export const Period = () => (
  <InlineCalendar value="2027-03-18" periodStart="2027-03-15" periodEnd="2027-03-28" />
);

export const Loading = () => <InlineCalendar value="2027-03-18" isLoading />;
