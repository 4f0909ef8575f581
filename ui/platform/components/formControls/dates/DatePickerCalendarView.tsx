import { localize } from '@tovu/i18n';
import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { getTodayDate } from '../../../core/dates/calendarUtils';
import { findFocusableItems, getActiveElement } from '../../../core/dom/domUtils';
import { focusNextInList, focusPrevInList } from '../../../core/dom/focusInList';
import { Button } from '../../buttons/Button';
import { CloseIconButton } from '../../buttons/CloseIconButton';
import { Carousel } from '../../display/Carousel';
import { Icon } from '../../icons/Icon';
import { CalendarTable } from './CalendarTable';
import {
  buildCalendarPage,
  type CalendarMarks,
  findFirstCell,
  findNextCell,
} from './calendarPages';
import type { CalendarView } from './DatePickerConstants';
import { isWithinDateRange } from './datePickerUtils';
import '../texts';

const TITLE_ID = '_calendar_title';

interface DatePickerCalendarViewProps {
  id?: string;
  view: CalendarView;
  /** A date on the page that the calendar shows first. */
  startDate: string;
  marks: CalendarMarks;
  onPick: (date: string) => void;
  onTodayClick: (today: string) => void;
  /** Called with a date on the current page, to show months instead of days, or years instead of months. */
  onTitleClick?: (date: string) => void;
  onClose: () => void;
}

/** The days of a month, the months of a year, or nine years. Tab moves only within the calendar. */
export function DatePickerCalendarView({
  id,
  view,
  startDate,
  marks,
  onPick,
  onTodayClick,
  onTitleClick,
  onClose,
}: DatePickerCalendarViewProps) {
  const frame = useRef<HTMLDivElement>(null);
  /** The cell that the keyboard has reached. The calendar shows the page with that cell. */
  const [current, setCurrent] = useState(() => findFirstCell(view, startDate, marks));
  const page = buildCalendarPage(view, current, marks);
  const today = getTodayDate();

  /** Whether the keyboard has moved to another cell, which then gets the focus. */
  const isFocusWanted = useRef(true);
  useEffect(() => {
    const active = getActiveElement();
    // Whether the focus is lost, as when the first or last page disables the clicked paging button.
    const isLost = active === document.body || active.matches(':disabled');
    if (isFocusWanted.current || isLost) focusCell(frame.current);
    isFocusWanted.current = false;
  });

  const turn = (key: string) =>
    setCurrent(findNextCell(view, { date: current, key }, marks) ?? current);

  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const { key } = event;
    if (key === 'Tab') {
      const move = event.shiftKey ? focusPrevInList : focusNextInList;
      move(event, findFocusableItems(frame.current));
      return;
    }
    const cell = (event.target as Element).closest('td');
    if (!cell && !key.startsWith('Page')) return;
    const next = findNextCell(view, { date: current, key, column: cell?.cellIndex }, marks);
    if (!next) return;
    event.preventDefault();
    event.stopPropagation();
    isFocusWanted.current = next !== current;
    setCurrent(next);
  };

  return (
    <div
      ref={frame}
      id={id}
      className="c-date-picker__wrapper ctrl-calendar"
      role="dialog"
      aria-modal
      aria-labelledby={TITLE_ID}
      tabIndex={-1}
      onKeyDown={handleKeyDown}
    >
      <div className="c-date-picker__header">
        <Carousel
          carouselClasses="c-date-picker__periods"
          titleClasses="c-date-picker__title"
          title={
            <span aria-live="polite">
              {onTitleClick ? (
                <Button
                  noPresetStyles
                  buttonClasses="c-date-picker__switcher"
                  ariaLabel={`${page.title}, ${localize('core.chooseCalendarPeriod', {
                    DATE_PERIOD: localize(view === 'days' ? 'core.month' : 'core.year'),
                  })}`}
                  attrs={{ id: TITLE_ID }}
                  onClick={() => onTitleClick(current)}
                >
                  {page.title}
                  <Icon icon="icon-field-dpd" />
                </Button>
              ) : (
                <span id={TITLE_ID} className="c-date-picker__switcher m-not-available">
                  {page.title}
                </span>
              )}
            </span>
          }
          prevAriaLabel={localize('core.showPrevious')}
          nextAriaLabel={localize('core.showNext')}
          isPrevDisabled={page.isFirst}
          isNextDisabled={page.isLast}
          onPrev={() => turn('PageUp')}
          onNext={() => turn('PageDown')}
        />
        <CloseIconButton onClick={onClose} />
      </div>
      <CalendarTable view={view} rows={page.rows} current={current} onPick={onPick} />
      <Button
        noPresetStyles
        buttonClasses="btn-ctrl c-date-picker__today"
        disabled={!isWithinDateRange(today, marks.minDate, marks.maxDate)}
        onClick={() => onTodayClick(today)}
      >
        {localize('core.today')}
      </Button>
    </div>
  );
}

/** Focuses the cell in the tab order, or the frame if no cell can be chosen. */
function focusCell(frame: HTMLElement | null) {
  const cell = frame?.querySelector<HTMLElement>('td > [tabindex="0"]:enabled');
  (cell ?? frame)?.focus({ preventScroll: true });
}
