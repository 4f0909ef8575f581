import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { InlineCalendar } from '../../formControls/calendar/InlineCalendar';
import { TextInput } from '../../formControls/inputs/TextInput';
import { chooseDay, type DateRangeValue, type RangeEnd } from './filterRules';
import './texts';

interface DateFilterProps {
  dateFrom?: string;
  dateTo?: string;
  onDateParamsChange: (range: DateRangeValue) => void;
}

const ENDS = [
  { end: 'FROM', label: 'core.from', name: 'date_from' },
  { end: 'TO', label: 'core.to', name: 'date_to' },
] as const;

/** Two days and a calendar, which sets the one that has the focus. */
export function DateFilter({ dateFrom = '', dateTo = '', onDateParamsChange }: DateFilterProps) {
  const [active, setActive] = useState<RangeEnd>('FROM');
  const dates = { FROM: dateFrom, TO: dateTo };
  return (
    <div className="filters-box__dates">
      {ENDS.map(({ end, label, name }) => (
        <div key={end} className={active === end ? 'default' : undefined}>
          <TextInput
            label={localize(label)}
            name={name}
            value={dates[end] && formatDate(dates[end])}
            error={!dates[end] && Boolean(dateFrom || dateTo)}
            isReadOnly
            onFocus={() => setActive(end)}
          />
        </div>
      ))}
      <InlineCalendar
        value={dates[active]}
        activeMonth={dates[active]}
        highlightToday
        periodStart={dateFrom}
        periodEnd={dateTo}
        onChange={(day) => onDateParamsChange(chooseDay([dateFrom, dateTo], active, day))}
      />
    </div>
  );
}
