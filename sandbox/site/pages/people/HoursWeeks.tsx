import type { TeamRow } from '../../data/teamHours';
import { formatWeekday } from '../../parts/formats';
import { type CorrectDay, HoursDay } from './HoursDay';
import './HoursPage.css';

interface HoursWeeksProps {
  row: TeamRow;
  /** The days of the pay period, week by week. */
  weeks: readonly (readonly string[])[];
  onCorrect?: CorrectDay;
}

/** An employee's days in a pay period for phones: a line for each week, and the weekdays above. */
export function HoursWeeks({ row, weeks, onCorrect }: HoursWeeksProps) {
  const days = weeks.flat();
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
