import { localize } from '@tovu/i18n';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import { startOfWeek } from '../../../../ui/platform/core/dates/days';
import { loadTimesheet, type WorkDay } from '../../data/time';
import {
  formatClock,
  formatMinutes,
  formatPeriod,
  formatShortDay,
  getToday,
} from '../../parts/formats';
import { Loaded } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Skeleton } from '../../parts/Skeleton';
import { useStickyHead } from '../../parts/useStickyHead';
import '../../parts/table.css';
import './TimesheetPage.css';
import './texts';

/** The person's days of the last weeks. The table's head stays in sight. */
export const TimesheetPage = () => (
  <>
    <PageHead
      title={localize('site.timesheet.title')}
      subtitle={localize('site.timesheet.subtitle')}
    />
    <Loaded load={loadTimesheet} skeleton={<Skeleton lines={12} />}>
      {({ days }) => <Timesheet days={days} />}
    </Loaded>
  </>
);

function Timesheet({ days }: { days: WorkDay[] }) {
  const table = useStickyHead();
  return (
    <table ref={table} className="site-table site-timesheet">
      <thead>
        <tr>
          <th scope="col">{localize('site.timesheet.day')}</th>
          <th scope="col">{localize('site.timesheet.start')}</th>
          <th scope="col">{localize('site.timesheet.end')}</th>
          <th scope="col" className="m-wide">
            {localize('site.timesheet.break')}
          </th>
          <th scope="col" className="m-number">
            {localize('site.timesheet.hours')}
          </th>
          <th scope="col" className="m-wide">
            {localize('site.timesheet.job')}
          </th>
          <th scope="col" className="m-wide">
            {localize('site.timesheet.status')}
          </th>
        </tr>
      </thead>
      {groupByWeek(days).map((week) => (
        <tbody key={week[0]?.date}>
          <WeekRow days={week} />
          {week.map((day) => (
            <DayRow key={day.date} day={day} />
          ))}
        </tbody>
      ))}
    </table>
  );
}

function WeekRow({ days }: { days: WorkDay[] }) {
  const [newest, oldest] = [days[0]?.date ?? '', days.at(-1)?.date ?? ''];
  const total = days.reduce((sum, { minutes }) => sum + minutes, 0);
  return (
    <tr className="site-timesheet__week">
      <th scope="rowgroup" colSpan={3}>
        {formatPeriod(oldest, newest)}
      </th>
      <td className="m-wide" />
      <td className="m-number">{formatMinutes(total)}</td>
      <td className="m-wide" colSpan={2} />
    </tr>
  );
}

const DayRow = ({ day }: { day: WorkDay }) => (
  <tr>
    <th scope="row">{formatShortDay(day.date)}</th>
    <td>{formatClock(day.start)}</td>
    <td>
      {isPunchMissing(day) ? (
        <span className="site-timesheet__missing">{localize('site.timesheet.missing')}</span>
      ) : (
        formatClock(day.end)
      )}
    </td>
    <td className="m-wide">{day.break_minutes ? formatMinutes(day.break_minutes) : ''}</td>
    <td className="m-number">{day.minutes ? formatMinutes(day.minutes) : ''}</td>
    <td className="m-wide">{day.minutes ? day.job : ''}</td>
    <td className="m-wide">
      {day.status === 'APPROVED' && (
        <Tag label={localize('site.timesheet.approved')} modifiers="m-lime-lighter" />
      )}
    </td>
  </tr>
);

/** Whoever is still at work has not forgotten it. */
const isPunchMissing = ({ date, start, end }: WorkDay) => start && !end && date < getToday();

function groupByWeek(days: WorkDay[]) {
  const weeks = new Map<string, WorkDay[]>();
  for (const day of days) {
    const monday = startOfWeek(Temporal.PlainDate.from(day.date), 1).toString();
    weeks.set(monday, [...(weeks.get(monday) ?? []), day]);
  }
  return [...weeks.values()];
}
