import { localize } from '@tovu/i18n';
import type { TeamEmployer, TeamRow } from '../../data/teamHours';
import { formatMinutes, formatPeriod, formatShortDay } from '../../parts/formats';
import './HoursTotals.css';
import './texts';

interface HoursTotalsProps {
  employers: readonly TeamEmployer[];
  /** The days of the pay period, week by week. */
  weeks: readonly (readonly string[])[];
}

/**
 * The team's totals for phones: the pay period with the share of each employer, then each week with its days. Days
 * without hours are left out.
 */
export function HoursTotals({ employers, weeks }: HoursTotalsProps) {
  const rows = employers.flatMap((employer) => employer.rows);
  const worked = employers.filter((employer) => employer.rows.length > 0);
  const isWorked = (days: readonly string[]) => sumUp(rows, days) > 0;
  return (
    <table className="site-hours-totals">
      <tbody>
        <TotalRow isHead label={localize('site.hours.total')} minutes={sumUp(rows)} />
        {worked.length > 1 &&
          worked.map(({ id, display_name, rows: own }) => (
            <TotalRow key={id} label={display_name} minutes={sumUp(own)} />
          ))}
      </tbody>
      {weeks.filter(isWorked).map((week) => (
        <tbody key={week[0]}>
          <TotalRow
            isHead
            label={formatPeriod(week[0] ?? '', week.at(-1) ?? '')}
            minutes={sumUp(rows, week)}
          />
          {week
            .filter((day) => isWorked([day]))
            .map((day) => (
              <TotalRow key={day} label={formatShortDay(day)} minutes={sumUp(rows, [day])} />
            ))}
        </tbody>
      ))}
    </table>
  );
}

interface TotalRowProps {
  label: string;
  minutes: number;
  /** Whether the rows below add up to this one. */
  isHead?: boolean;
}

const TotalRow = ({ label, minutes, isHead }: TotalRowProps) => (
  <tr className={isHead ? 'm-head' : undefined}>
    <th scope="row">{label}</th>
    <td>{formatMinutes(minutes)}</td>
  </tr>
);

/** The minutes of all rows on some days, or in the whole pay period. */
const sumUp = (rows: readonly TeamRow[], days?: readonly string[]) =>
  rows
    .flatMap(({ minutes, total_minutes }) => days?.map((day) => minutes[day] ?? 0) ?? total_minutes)
    .reduce((sum, minutes) => sum + minutes, 0);
