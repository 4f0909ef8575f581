/*
 * Shows a month with its title, buttons to change it, and the grid of its days. The selected day,
 * the shown month and the last focused day are stored here and handed to the grid, which reports
 * clicks and key moves back. The month and the selection are separate: going to another month
 * selects nothing, and a new `value` doesn't change the month.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { getTodayDate } from '../../../core/dates/calendarUtils';
import { formatPattern } from '../../../core/dates/datePatterns';
import { toDay } from '../../../core/dates/days';
import { classNames } from '../../../core/dom/domUtils';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../../core/react/hooks/modifierHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { IconButton } from '../../buttons/IconButton';
import { Carousel } from '../../display/Carousel';
import { Spinner } from '../../display/Spinner';
import { callOnChange } from '../control/inputUtils';
import { type CalendarFocus, CalendarGrid } from './CalendarGrid';
import { addMonths, type CalendarMarks } from './calendarDays';
import './InlineCalendar.css';
import '../texts';

export interface InlineCalendarProps extends CalendarMarks {
  /** The selected day, by default today. */
  value?: string;
  /** The date that the calendar marks as today, by default the user's current date. */
  today?: string;
  /** When this date changes, the calendar shows its month. Initially, it shows the month of `value`. */
  activeMonth?: string;
  id?: string;
  name?: string;
  label?: ReactNode;
  /**
   * Replaces the days with a spinner; the toolbar stays usable meanwhile.
   */
  isLoading?: boolean;
  /**
   * Without the selector, the arrow and page keys in the grid can still change the month.
   */
  hasMonthSelector?: boolean;
  showCloseButton?: boolean;
  onClose?: () => void;
  /** Whether clicked days aren't marked as selected. `onChange` is called all the same. */
  disableSelection?: boolean;
  onChange?: (date: string, name?: string) => void;
  onMonthChange?: ((date: string) => void) | null;
}

/** A calendar that is always visible on the page. */
export function InlineCalendar({
  value = '',
  today: givenToday,
  activeMonth = '',
  id,
  name = '',
  label,
  isLoading = false,
  hasMonthSelector = true,
  showCloseButton = false,
  onClose,
  disableSelection,
  onChange,
  onMonthChange,
  ...marks
}: InlineCalendarProps) {
  // Fixed at the first render: a later `today` has no effect, and neither does midnight.
  const [today] = useState(() => givenToday ?? getTodayDate());
  const [selected, setSelected] = useFollowedValue(value || today);
  const [month, setMonth] = useState(value || today);
  // With no day focused yet, the grid puts the selected day in the tab order, or the first of the
  // month if the selection is in another one.
  const [focus, setFocus] = useState<CalendarFocus>({ day: '', isInside: false });
  const [lastActiveMonth, setLastActiveMonth] = useState(activeMonth);
  // Compares with the previous prop rather than with `month`, so a month that the user has gone to
  // survives other renders. Setting state while rendering makes React start again before it draws
  // the children, so the old month doesn't appear in between. An empty `activeMonth` leads to
  // today's month, and `onMonthChange` isn't called, since the owner made the change.
  if (activeMonth !== lastActiveMonth) {
    setLastActiveMonth(activeMonth);
    setMonth(activeMonth || today);
  }

  // Both the buttons and the grid's keys come through here. The date may be any day of the month:
  // from 2027-01-31 the next button gives 2027-02-28, and then 2027-03-28.
  const showMonth = (date: string) => {
    setMonth(date);
    onMonthChange?.(date);
  };
  const select = (date: string) => {
    // Stored even with `disableSelection`; the grid then gets `undefined` instead, so no day looks
    // selected.
    setSelected(date);
    callOnChange(date, { onChange, name });
  };

  // If the month can't be read as a date, the title is empty, and the month buttons keep the date
  // as it is.
  const day = toDay(month);
  const title = day ? formatPattern(day, 'MMM YYYY') : '';
  return (
    <div
      className={classNames(
        'ctrl-calendar customControl',
        useBackgroundModifiers(),
        useVisualRefreshModifier(),
      )}
      id={id || undefined}
    >
      {label && <span className="label">{label}</span>}
      <div
        className="controls"
        role="toolbar"
        aria-label={`${localize('core.calendarControl')} ${title}`}
      >
        {hasMonthSelector && (
          <Carousel
            carouselClasses="date-selection"
            titleClasses="dates"
            title={<span aria-live="polite">{title}</span>}
            prevAriaLabel={localize('core.showPrevious')}
            nextAriaLabel={localize('core.showNext')}
            onPrev={() => showMonth(addMonths(month, -1))}
            onNext={() => showMonth(addMonths(month, 1))}
          />
        )}
        {showCloseButton && (
          <IconButton iconName="icon-waived" ariaLabel={localize('core.close')} onClick={onClose} />
        )}
      </div>
      <div className="ctrl-calendar__month">
        {isLoading ? (
          <Spinner />
        ) : (
          <CalendarGrid
            month={month}
            today={today}
            marks={marks}
            focus={focus}
            selected={disableSelection ? undefined : selected}
            onFocusChange={setFocus}
            onSelect={select}
            onShowMonth={showMonth}
          />
        )}
      </div>
    </div>
  );
}
InlineCalendar.displayName = 'InlineCalendar';
