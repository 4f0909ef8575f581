/*
 * Draws the user's week as a total, a progress bar and one bar for each day. The week is loaded by
 * the parent and comes in as a `Stored` value, so this card makes no request of its own.
 * `Arriving` shows the skeleton until there is data for `Hours`, which derives its numbers anew on
 * each render.
 */
import { localize } from '@tovu/i18n';
import { getTodayDate } from '../../../../ui/platform/core/dates/companyNow';
import type { WorkWeek } from '../../data/time';
import { Card } from '../../parts/Card';
import { formatMinutes, formatWeekday } from '../../parts/formats';
import { Arriving } from '../../parts/Loaded';
import { SitePageLink } from '../../parts/SitePageLink';
import { Skeleton } from '../../parts/Skeleton';
import type { Stored } from '../../parts/useStored';
import './texts';

/** The hours of this week, day by day, and how far they are from the week's target. */
export const WeekCard = ({ week }: { week: Stored<WorkWeek> }) => (
  <Card
    title={localize('site.home.thisWeek')}
    extra={
      <SitePageLink to="time/timesheet/timesheets" className="site-card__link">
        {localize('site.home.timesheet')}
      </SitePageLink>
    }
  >
    <Arriving stored={week} skeleton={<Skeleton lines={6} />}>
      {(data) => <Hours week={data} />}
    </Arriving>
  </Card>
);

function Hours({ week: { days, target_minutes } }: { week: WorkWeek }) {
  // Starts at 0, so a week without days gives a total of 0.
  const worked = days.reduce((sum, { minutes }) => sum + minutes, 0);
  // The scale for the daily bars is the longest day, but at least a fifth of the target. With a
  // target of 2400 minutes that is 480, so a longest day of 300 fills 0.625 of its bar. A day of
  // 600 becomes the scale itself, and one of 480 then fills 0.8.
  const longest = Math.max(...days.map(({ minutes }) => minutes), target_minutes / 5);
  const today = getTodayDate();
  // The progress bar stops at 100%, even if 2700 of 2400 minutes are worked. A day without minutes
  // keeps an empty label, so each list item has the same three parts.
  return (
    <>
      <p className="site-hours">
        <strong>{formatMinutes(worked)}</strong>{' '}
        {localize('site.home.ofHours', { hours: formatMinutes(target_minutes) })}
      </p>
      <div className="site-hours__share">
        <div style={{ width: `${Math.min(100, (worked / target_minutes) * 100)}%` }} />
      </div>
      <ol className="site-hours__days">
        {days.map(({ date, minutes }) => (
          <li key={date} className={date === today ? 'm-today' : undefined}>
            <span>{minutes ? formatMinutes(minutes) : ''}</span>
            <span className="site-hours__bar" style={{ '--share': minutes / longest }} />
            <span>{formatWeekday(date)}</span>
          </li>
        ))}
      </ol>
    </>
  );
}
