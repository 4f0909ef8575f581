import type { TeamRow } from '../../data/teamHours';
import { formatWeekday } from '../../parts/formats';
import { type CorrectDay, HoursDay } from './HoursDay';
import './HoursPage.css';

interface HoursWeeksProps {
  row: TeamRow;
  /** The days of the pay period. */
  days: readonly string[];
  onCorrect?: CorrectDay;
}

/** An employee's days in a pay period for phones: a line for each week, and the weekdays above. */
export function HoursWeeks({ row, days, onCorrect }: HoursWeeksProps) {
  const weeks = Array.from({ length: Math.ceil(days.length / 7) }, (_, index) =>
    days.slice(7 * index, 7 * (index + 1)),
  );
  return (
    <table className="site-hours__weeks">
      <thead>
        <tr>
          {weeks[0]?.map((date) => (
            <th key={date} scope="col">
              {formatWeekday(date)}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {weeks.map((week) => (
          <tr key={week[0]}>
            {week.map((date) => (
              <td key={date}>
                <span className="site-hours__date">{Temporal.PlainDate.from(date).day}</span>
                <HoursDay row={row} date={date} days={days} onCorrect={onCorrect} isTiny />
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}
