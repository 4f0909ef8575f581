/*
 * Shows the top of a day in the calendar: its number and, if there are holidays, a flag whose
 * tooltip describes them. The callback `onCustomizeDayTitle` decides for each day whether the
 * number is plain text or a button.
 */
import { getDay } from '../../core/dates/calendarUtils';
import { classNames } from '../../core/dom/domUtils';
import { InlineButton } from '../buttons/InlineButton';
import { Icon } from '../icons/Icon';
import { Tooltip } from '../popovers/tooltips/Tooltip';
import { type ThemedProps, withThemedStyles } from '../theming/withThemedStyles';
import type { CalendarCallbacks, CalendarWeekDay, Holiday } from './calendarTypes';
import { nameDay } from './dayNames';
import { getDayNumberStyle } from './themedCalendar';

interface DayHeaderProps extends Pick<CalendarCallbacks, 'onCustomizeDayTitle'> {
  day: CalendarWeekDay;
}

/** A day's number and its holidays. */
export const DayHeader = ({ day, onCustomizeDayTitle }: DayHeaderProps) => (
  <li>
    <DayTitle day={day} isToday={day.isToday} onCustomizeDayTitle={onCustomizeDayTitle} />
    <DayHolidayIcon holidays={day.params?.holidays} />
  </li>
);

/**
 * The component reads `isToday` from `day`, not from the prop of the same name, so the two have to
 * agree, as they do in `DayHeader`.
 */
const DayTitle = withThemedStyles<DayHeaderProps & { isToday: boolean }>(getDayNumberStyle)(
  ({
    day: { date, isToday, isInRange },
    onCustomizeDayTitle,
    className,
  }: DayHeaderProps & ThemedProps) => {
    // Runs during rendering, so the callback must not have side effects. Without a callback or a
    // result, the number stays plain text.
    const { title, onClick } = onCustomizeDayTitle?.({ date }) ?? {};
    const classes = classNames(
      'c-ec-default__day-number',
      isToday && 'm-today',
      !isInRange && 'm-not-in-range',
      className,
    );
    if (!onClick) {
      return (
        <span className={classes} aria-current={isToday ? 'date' : undefined}>
          {getDay(date)}
        </span>
      );
    }
    // Screen readers get the name from `nameDay`, since a bare number would say little as the name
    // of a button.
    return (
      <span className={classes}>
        <InlineButton title={title} onClick={onClick}>
          <span aria-hidden="true">{getDay(date)}</span>
          <span className="u-visually-hidden">{nameDay(date)}</span>
        </InlineButton>
      </span>
    );
  },
);

/**
 * The default covers only `undefined`, so `holidays` must not be null.
 */
function DayHolidayIcon({ holidays = [] }: { holidays?: readonly Holiday[] }) {
  if (holidays.length === 0) return null;
  // The names serve as keys, so holidays on the same day need different names.
  const text = holidays.map(({ name, description }) => (
    <span key={name}>
      <b>{name}</b>
      {description && (
        <>
          <br />
          {description}
          <br />
          <br />
        </>
      )}
    </span>
  ));
  return (
    <span className="c-ec-default__holiday-mark">
      <Tooltip text={text}>
        <Icon icon="icon-flag" />
        <span className="u-visually-hidden">{holidays.map(({ name }) => name).join(', ')}</span>
      </Tooltip>
    </span>
  );
}
