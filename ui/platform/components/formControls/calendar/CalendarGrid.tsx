import { localize } from '@tovu/i18n';
import { type FocusEvent, type KeyboardEvent, useEffect, useRef } from 'react';
import { type CalendarDay, getMonthOnDate } from '../../../core/dates/calendarGrids';
import { getDay, getLocalizedWeekdays, getWeekStartDate } from '../../../core/dates/calendarUtils';
import { classNames, getActiveElement } from '../../../core/dom/domUtils';
import { Button } from '../../buttons/Button';
import {
  type CalendarEvent,
  type CalendarMarks,
  getDayClasses,
  getMarker,
  isSameMonth,
  moveByKey,
} from './calendarDays';
import '../texts';

/** The day that was last focused, and whether the focus is still in the grid. */
export interface CalendarFocus {
  day: string;
  isInside: boolean;
}

interface CalendarGridProps {
  /** Any date of the month that the calendar shows. */
  month: string;
  today: string;
  /** The selected day, or `undefined` if the calendar doesn't show the selection. */
  selected?: string;
  marks: CalendarMarks;
  /** Stored by the parent component, since the grid unmounts while a month is loading. */
  focus: CalendarFocus;
  onFocusChange: (focus: CalendarFocus) => void;
  onSelect: (date: string) => void;
  onShowMonth: (date: string) => void;
}

/** The days of a month. One of them is in the tab order, and the arrow keys lead to the others. */
export function CalendarGrid({
  month,
  today,
  selected = '',
  marks,
  focus,
  onFocusChange,
  onSelect,
  onShowMonth,
}: CalendarGridProps) {
  const grid = useRef<HTMLTableElement>(null);
  // Focuses the day that the keyboard has reached, unless the focus has left the calendar.
  useEffect(() => {
    const active = getActiveElement();
    const isFree = active === document.body || grid.current?.contains(active);
    if (focus.isInside && isFree) focusDay(grid.current, focus.day);
  }, [focus]);
  useEffect(() => {
    if (grid.current?.contains(getActiveElement())) focusDay(grid.current, selected);
  }, [selected]);

  const weekdays = getLocalizedWeekdays();
  const weeks = getMonthOnDate({ date: month, todaysDate: today });
  const currentWeek = marks.highlightCurrentWeek && getWeekStartDate({ date: today });
  const firstDay = `${month.slice(0, 7)}-01`;
  const tabStop = [focus.day, selected].find((date) => isSameMonth(date, month)) ?? firstDay;

  const handleFocus = ({ target }: FocusEvent<HTMLElement>) => {
    onFocusChange({ day: target.dataset.date ?? '', isInside: true });
  };
  const handleBlur = ({ currentTarget, relatedTarget }: FocusEvent<HTMLElement>) => {
    if (!currentTarget.contains(relatedTarget)) onFocusChange({ ...focus, isInside: false });
  };
  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const { date = '' } = (event.target as HTMLElement).dataset;
    const weekday = weeks.flat().findIndex((day) => day.date === date) % 7;
    const next = moveByKey(date, event.key, weekday);
    if (!next) return;
    event.preventDefault();
    onFocusChange({ day: next, isInside: true });
    if (!isSameMonth(next, month)) onShowMonth(next);
  };

  return (
    <table
      ref={grid}
      data-inline-calendar
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the days in the grid are buttons.
      role="grid"
      aria-label={localize('core.selectDays')}
      onFocus={handleFocus}
      onBlur={handleBlur}
      onKeyDown={handleKeyDown}
    >
      <thead>
        <tr>
          {weekdays.map(({ id, label, labelShort }) => (
            <th key={id} scope="col" abbr={label}>
              {labelShort}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {weeks.map((week) => (
          <tr key={week[0]?.date}>
            {week.map((day, column) => (
              <CalendarDayCell
                key={day.date}
                day={day}
                weekday={weekdays[column]?.label}
                classes={classNames(
                  getDayClasses(day, marks),
                  week[0]?.date === currentWeek && 'currentWeek',
                )}
                events={marks.events?.[day.date]}
                isSelected={day.date === selected}
                isTabStop={day.date === tabStop}
                onSelect={onSelect}
              />
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}

function focusDay(grid: HTMLElement | null, date: string) {
  if (!date) return;
  const day = grid?.querySelector<HTMLElement>(`[data-date="${date}"]:enabled`);
  if (day !== getActiveElement()) day?.focus();
}

interface CalendarDayCellProps {
  day: CalendarDay;
  /** The weekday's name in full. */
  weekday?: string;
  classes: string;
  events?: readonly CalendarEvent[];
  isSelected: boolean;
  isTabStop: boolean;
  onSelect: (date: string) => void;
}

function CalendarDayCell({
  day: { date, isInRange, isToday },
  weekday,
  classes,
  events,
  isSelected,
  isTabStop,
  onSelect,
}: CalendarDayCellProps) {
  const marker = getMarker(events);
  const name = `${localize('core.day')} ${getDay(date)} ${weekday}`;
  return (
    // biome-ignore lint/a11y/useFocusableInteractive: the button in the cell takes the focus.
    <td
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the cell contains a button.
      role="gridcell"
      aria-selected={isSelected}
      className={classNames(classes, isSelected && 'selected')}
    >
      <Button
        noPresetStyles
        disabled={!isInRange}
        ariaLabel={marker?.label ? `${name}, ${marker.label}` : name}
        attrs={{
          'data-date': date,
          tabIndex: isTabStop ? 0 : -1,
          'aria-current': isToday ? 'date' : undefined,
        }}
        onClick={() => onSelect(date)}
      >
        <b>{getDay(date)}</b>
        {marker && <i className={classNames('ctrl-calendar__event', marker.classes)} />}
      </Button>
    </td>
  );
}
