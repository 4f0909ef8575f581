import { localize } from '@tovu/i18n';
import type { KeyboardEvent } from 'react';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { moveRovingFocus } from '../../../../ui/platform/core/dom/rovingFocus';
import { KEY_CODES } from '../../../../ui/platform/core/UiConstants';
import type { TeamRow } from '../../data/teamHours';
import { formatMinutes, formatShortDay } from '../../parts/formats';
import '../time/DayButton.css';
import '../time/texts';
import './HoursPage.css';

/** Opens a popup in which a manager corrects an employee's day. */
export type CorrectDay = (row: TeamRow, date: string) => void;

interface HoursDayProps {
  row: TeamRow;
  date: string;
  onCorrect?: CorrectDay;
  /** All days between which arrow keys move the focus. The Tab key stops only at the first one with hours. */
  days?: readonly string[];
  /** Whether there is no room for words, so that a plus sign stands for a missing end. */
  isTiny?: boolean;
}

/** An employee's hours on a day, or a button to add the missing end. Only open hours of past days can be clicked. */
export function HoursDay({ row, date, onCorrect, days, isTiny }: HoursDayProps) {
  const isMissing = row.missing_ends?.includes(date);
  const minutes = row.minutes[date];
  if (!minutes && !isMissing) return null;
  const text = isMissing ? localize('site.timesheet.addEnd') : formatMinutes(minutes ?? 0);
  if ((row.approved || date >= getTodayDate()) && !isMissing) return text;
  const isTabStop = !days || date === days.find((one) => row.minutes[one]);
  return (
    <span className={classNames('site-day', isMissing ? 'site-missing-end' : 'site-hours__open')}>
      <InlineButton
        tabIndex={isTabStop ? undefined : -1}
        attr={{ onKeyDown: moveAlongDays }}
        ariaLabel={`${text}: ${row.display_name}, ${formatShortDay(date)}`}
        onClick={() => onCorrect?.(row, date)}
      >
        {isMissing && isTiny ? '+' : text}
      </InlineButton>
    </span>
  );
}

/** Moves the focus between an employee's days with the arrow keys. */
function moveAlongDays(event: KeyboardEvent<HTMLElement>) {
  const { LEFT_ARROW, RIGHT_ARROW, HOME, END } = KEY_CODES;
  if (![LEFT_ARROW, RIGHT_ARROW, HOME, END].includes(event.keyCode)) return;
  event.preventDefault();
  const { currentTarget: button } = event;
  const place = button.closest('.site-hours__weeks') ?? button.closest('tr');
  const days = [...(place?.querySelectorAll<HTMLElement>('.c-inline-button') ?? [])];
  moveRovingFocus(event, days.indexOf(button), days);
}
