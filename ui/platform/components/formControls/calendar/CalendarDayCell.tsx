/*
 * Draws one day of a calendar as a table cell with a button in it. The cell carries the selection
 * and the styles, while the button carries the date, the tab order and the mark of today, and
 * passes its date to `onSelect` on a click. A day out of range has a disabled button, so it can be
 * neither focused nor chosen.
 */
import { localize } from '@tovu/i18n';
import type { CalendarDay } from '../../../core/dates/calendarGrids';
import { getDay } from '../../../core/dates/calendarUtils';
import { classNames } from '../../../core/dom/domUtils';
import { Button } from '../../buttons/Button';
import { type CalendarEvent, getMarker } from './calendarDays';
import '../texts';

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

export function CalendarDayCell({
  day: { date, isInRange, isToday },
  weekday,
  classes,
  events,
  isSelected,
  isTabStop,
  onSelect,
}: CalendarDayCellProps) {
  // `undefined` if the day has no events or nothing but "FULL_DAY" ones; the name then ends with
  // the weekday.
  const marker = getMarker(events);
  const name = `${localize('core.day')} ${getDay(date)} ${weekday}`;
  return (
    // biome-ignore lint/a11y/useFocusableInteractive: the button in it takes the focus.
    <td
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the same.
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
