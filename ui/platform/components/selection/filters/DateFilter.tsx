/*
 * Edits a period through two buttons and one shared calendar. The only state is which end is being
 * edited; both dates come from the props. A picked day goes through `chooseDay` together with the
 * current dates and the active end, and the resulting range shows up once the caller passes it
 * back.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { getDateHint } from '../../../core/dates/dateHint';
import { InlineCalendar } from '../../formControls/calendar/InlineCalendar';
import { chooseDay, type DateRangeValue, type RangeEnd } from './filterRules';
import './texts';

interface DateFilterProps {
  /**
   * If a date is empty or missing, its button shows the date hint.
   */
  dateFrom?: string;
  dateTo?: string;
  onDateParamsChange: (range: DateRangeValue) => void;
}

const ENDS = [
  { end: 'FROM', label: 'core.from' },
  { end: 'TO', label: 'core.to' },
] as const;

/** Buttons for the first and last day of a period, and a calendar for the button that was clicked last. */
export function DateFilter({ dateFrom = '', dateTo = '', onDateParamsChange }: DateFilterProps) {
  // Only a press on a button changes this. Picking a day leaves the same end active.
  const [active, setActive] = useState<RangeEnd>('FROM');
  const dates = { FROM: dateFrom, TO: dateTo };
  return (
    <div className="filters-box__dates">
      {ENDS.map(({ end, label }) => (
        <button
          key={end}
          type="button"
          className="filters-box__date"
          aria-pressed={active === end}
          onClick={() => setActive(end)}
        >
          <span className="label">{localize(label)}</span>{' '}
          <span>{dates[end] ? formatDate(dates[end]) : getDateHint()}</span>
        </button>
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
