/*
 * Renders three tables and a list of sample values in the current user's formats. The samples have
 * fixed dates, even for "today" in the month, so the result varies with the user's settings and
 * not with the day on which it is opened. Values pass from constants or calendar helpers through a
 * formatting function into a cell, and no component keeps state. The week and the month share one
 * row of weekday headings.
 */
import { User } from '@tovu/runtime';
import { getMonthOnDate, getWeekOnDate } from '../../../ui/platform/core/dates/calendarUtils';
import {
  formatDate,
  formatDateTime,
  formatTime,
} from '../../../ui/platform/core/dates/dateFormatUtils';
import {
  formatDurationToUserFormat,
  formatMillisecondsToHours,
} from '../../../ui/platform/core/dates/durationUtils';
import { localizePattern } from '../../../ui/platform/core/dates/localizePattern';
import { getLocalizedWeekdays } from '../../../ui/platform/core/dates/weekdays';
import { formatEEMoney } from '../../../ui/platform/core/numbers/currencyUtils';
import './Formats.css';

/**
 * Hours are decimal: 8 + 20 / 60 stands for 8:20. The table's footer holds the sums as constants,
 * so change them along with a shift: 8:20 + 7:45 + 7:50 = 23:55, which is 86,100,000 ms, and the
 * pay adds up to 3263.65.
 */
const SHIFTS = [
  { day: '2027-03-29', from: '06:00', to: '14:20', hours: 8 + 20 / 60, pay: 1041.5 },
  { day: '2027-03-30', from: '13:45', to: '22:00', hours: 7.75, pay: 968.75 },
  { day: '2027-03-31', from: '22:15', to: '06:05', hours: 7 + 50 / 60, pay: 1253.4 },
];

/** Shifts in the current user's formats for dates, times, durations and money. */
export const HoursAndMoney = () => (
  <table className="formats">
    <thead>
      <tr>
        <th>Day</th>
        <th>From</th>
        <th>To</th>
        <th className="formats__number">Hours</th>
        <th className="formats__number">Pay</th>
      </tr>
    </thead>
    <tbody>
      {SHIFTS.map(({ day, from, to, hours, pay }) => (
        <tr key={day}>
          <td>{formatDate(day)}</td>
          <td>{formatTime(from)}</td>
          <td>{formatTime(to)}</td>
          <td className="formats__number">{formatDurationToUserFormat(hours)}</td>
          <td className="formats__number">{formatEEMoney(pay)}</td>
        </tr>
      ))}
    </tbody>
    <tfoot>
      <tr>
        <th colSpan={3}>Total</th>
        <td className="formats__number">{formatMillisecondsToHours(86_100_000)}</td>
        <td className="formats__number">{formatEEMoney(3263.65)}</td>
      </tr>
    </tfoot>
  </table>
);

/**
 * Late in the evening in UTC, on the last day of a month. At UTC+2 it is already 00:15 on 1 April,
 * so the time zone decides even which month is right.
 */
const MOMENT = '2027-03-31T22:15:00Z';

export const DatesInWords = () => (
  <dl className="formats__list">
    <dt>Long date</dt>
    <dd>{formatDate(MOMENT, localizePattern('dddd, MMMM D YYYY'))}</dd>
    <dt>Moment in {User.timezone?.name}</dt>
    <dd>{formatDateTime(MOMENT)}</dd>
    <dt>Month</dt>
    <dd>{formatDate(MOMENT, 'MMMM YYYY')}</dd>
  </dl>
);

/**
 * The headings come from another helper than the days below them, so both must begin the week on
 * the same day.
 */
const WeekdayRow = () => (
  <tr>
    {getLocalizedWeekdays().map(({ id, label, labelShort }) => (
      <th key={id} abbr={label}>
        {labelShort}
      </th>
    ))}
  </tr>
);

export const Week = () => (
  <table className="formats formats--calendar">
    <thead>
      <WeekdayRow />
    </thead>
    <tbody>
      <tr>
        {getWeekOnDate({ date: '2027-03-31' }).map(({ date }) => (
          <td key={date}>{formatDate(date, localizePattern('D MMM'))}</td>
        ))}
      </tr>
    </tbody>
  </table>
);

/**
 * `data-outside` becomes undefined for days within the month, because React would write `false` as
 * the text "false" and a selector for the attribute's presence would still match.
 */
export const Month = () => (
  <table className="formats formats--calendar">
    <thead>
      <WeekdayRow />
    </thead>
    <tbody>
      {getMonthOnDate({ date: '2027-03-31', todaysDate: '2027-03-31' }).map((week) => (
        <tr key={week[0]?.date}>
          {week.map(({ date, isInRange, isToday }) => (
            <td
              key={date}
              data-outside={!isInRange || undefined}
              aria-current={isToday ? 'date' : undefined}
            >
              {formatDate(date, 'D')}
            </td>
          ))}
        </tr>
      ))}
    </tbody>
  </table>
);
