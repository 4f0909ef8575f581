import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { getUserTimeZone } from '../../../../ui/platform/core/dates/dateValues';
import { loadWeek } from '../../data/time';
import { formatLongDay, formatMoment } from '../../parts/formats';
import { PageHead } from '../../parts/PageHead';
import { openSitePage } from '../../parts/SitePageLink';
import { useStored } from '../../parts/useStored';
import { ClockButton } from './ClockButton';
import { TimeOffCard } from './TimeOffCard';
import { TodoCard } from './TodoCard';
import { WeekCard } from './WeekCard';
import './HomePage.css';
import './texts';

/** What matters today. */
export function HomePage() {
  const week = useStored(loadWeek);
  const clock = week.data;
  const now = Temporal.Now.zonedDateTimeISO(getUserTimeZone());
  return (
    <>
      <PageHead
        title={localize(`site.home.${getDayTime(now.hour)}`, { name: User.first_name })}
        subtitle={
          <>
            {formatLongDay(now.toPlainDate())}
            <span className="site-clock" role="status">
              {clock?.clocked_in_at &&
                localize('site.home.clockedIn', { time: formatMoment(clock.clocked_in_at) })}
            </span>
          </>
        }
      >
        <StyledButton
          label={localize('site.home.requestTimeOff')}
          onClick={() => openSitePage('time/timeoff')}
        />
        <ClockButton clock={clock} save={week.save} />
      </PageHead>
      <div className="site-home-cards">
        <TodoCard />
        <WeekCard week={week} />
        <TimeOffCard />
      </div>
    </>
  );
}

function getDayTime(hour: number) {
  if (hour < 5 || hour >= 18) return 'evening';
  return hour < 12 ? 'morning' : 'afternoon';
}
