import { useState } from 'react';
import { DatePickerCalendarView } from './DatePickerCalendarView';
import {
  CALENDAR_STEP,
  CALENDAR_VIEW,
  type CalendarStep,
  type CalendarView,
  STEP_TO_VIEW,
} from './DatePickerConstants';
import { getCalendarDate } from './datePickerUtils';
import '../calendar/InlineCalendar.css';
import './DatePickerCalendar.css';

const { DAYS, MONTHS, YEARS } = CALENDAR_VIEW;

/** All dates are texts such as "2027-03-15", empty when there is none. */
export interface DatePickerCalendarProps {
  id?: string;
  selectedDate?: string;
  minDate?: string;
  maxDate?: string;
  calendarStep?: CalendarStep;
  /** Called with the selected day, or with the first day of the selected month. */
  onDateSelected: (date: string) => void;
  onClose: () => void;
}

/** A calendar for choosing a date: directly, or from the year to the month to the day. */
export function DatePickerCalendar({
  id,
  selectedDate = '',
  minDate = '',
  maxDate = '',
  calendarStep = CALENDAR_STEP.DAY,
  onDateSelected,
  onClose,
}: DatePickerCalendarProps) {
  const lastView = STEP_TO_VIEW[calendarStep];
  // `date` is on the page that a view shows first. Paging from month to month doesn't change it.
  const [{ view, date }, setPlace] = useState(() => ({
    view: lastView as CalendarView,
    date: getCalendarDate(selectedDate, minDate, maxDate),
  }));
  const pick = (picked: string) => {
    if (view === lastView) onDateSelected(picked);
    else setPlace({ view: view === YEARS ? MONTHS : DAYS, date: picked });
  };
  const goUp = {
    [DAYS]: () => setPlace({ view: MONTHS, date }),
    [MONTHS]: (shown: string) => setPlace({ view: YEARS, date: shown }),
    [YEARS]: undefined,
  };

  return (
    <DatePickerCalendarView
      key={view}
      id={id}
      view={view}
      startDate={date}
      marks={{ selectedDate, minDate, maxDate }}
      onPick={pick}
      onTodayClick={onDateSelected}
      onTitleClick={goUp[view]}
      onClose={onClose}
    />
  );
}
DatePickerCalendar.displayName = 'DatePickerCalendar';
