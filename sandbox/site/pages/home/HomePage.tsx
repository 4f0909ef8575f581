/*
 * Lays out the start page around one load of the user's work week. The stored week goes straight
 * to the hours card, while the clock button and the clock status use the result of `useLastWeek`,
 * which can fall back to an earlier answer when there is no network. The other cards take no props
 * and don't depend on this load. The greeting and the date share one reading of the time, so they
 * can't disagree around midnight.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useEffect } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { WarningInlineAlert } from '../../../../ui/platform/components/messages/InlineAlert';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { getUserTimeZone } from '../../../../ui/platform/core/dates/dateValues';
import { loadWeek, type WorkWeek } from '../../data/time';
import { formatClock, formatLongDay, formatMoment } from '../../parts/formats';
import { openSitePage } from '../../parts/SitePageLink';
import { Subtitle } from '../../parts/Subtitle';
import { useIsOffline } from '../../parts/useIsOffline';
import { useStored } from '../../parts/useStored';
import { LettersCard } from '../letters/LettersCard';
import { ClockButton } from './ClockButton';
import { TimeOffCard } from './TimeOffCard';
import { TodoCard } from './TodoCard';
import { WeekCard } from './WeekCard';
import './HomePage.css';
import './texts';

/** The start page, with what matters to the user today. */
export function HomePage() {
  const week = useStored(loadWeek);
  const isOffline = useIsOffline();
  const lastWeek = useLastWeek(week.data, isOffline);
  const now = Temporal.Now.zonedDateTimeISO(getUserTimeZone());
  // The header and the footer both get this array. Its elements need keys because React renders
  // them as a list.
  const buttons = [
    <StyledButton
      key="timeOff"
      label={localize('site.home.requestTimeOff')}
      onClick={() => openSitePage('time/timeoff')}
    />,
    <ClockButton key="clock" week={lastWeek} save={week.save} />,
  ];
  return (
    <PageLayout>
      <PageLayout.Header
        title={localize(`site.home.${getDayTime(now.hour)}`, { name: User.first_name })}
        isDisplayBackButton={false}
      >
        <PageLayout.Header.HeaderActions buttons={buttons} />
      </PageLayout.Header>
      <PageLayout.Content>
        <Subtitle>
          {formatLongDay(now.toPlainDate())}
          <span className="site-clock" role="status">
            {lastWeek && describeClock(lastWeek)}
          </span>
        </Subtitle>
        <div className="site-home-notice" role="status">
          {isOffline && <WarningInlineAlert>{localize('site.home.clockInApp')}</WarningInlineAlert>}
        </div>
        <div className="site-home-room">
          <div className="site-home-cards">
            <TodoCard />
            <WeekCard week={week} />
            <TimeOffCard />
            <LettersCard />
          </div>
        </div>
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={buttons} />
      </PageLayout.Footer>
    </PageLayout>
  );
}

/**
 * Kept outside the component, so it survives leaving the page and coming back, but not a reload in
 * the browser.
 */
let weekBefore: WorkWeek | undefined;

/** The user's hours of this week, as last loaded. Without a network, they still show the clock-in time. */
function useLastWeek(week: WorkWeek | undefined, isOffline: boolean) {
  // A missing week never overwrites the kept one, so a pending or failed load leaves the last
  // known hours in place.
  useEffect(() => {
    if (week) weekBefore = week;
  }, [week]);
  // Online, a missing week stays undefined, so that old hours aren't shown as current ones.
  // Offline, the kept week takes its place, and is itself undefined if nothing was loaded before.
  return week ?? (isOffline ? weekBefore : undefined);
}

/** When the user clocked in, or out if that was today. */
function describeClock({ clocked_in_at, days }: WorkWeek) {
  // An open clock-in wins over an end recorded earlier: after leaving at 12:00 and returning at
  // 12:30, the user sees the 12:30 entry.
  if (clocked_in_at) return localize('site.home.clockedIn', { time: formatMoment(clocked_in_at) });
  // Without an entry for today, or without an end in it, the text is empty.
  const end = days.find(({ date }) => date === getTodayDate())?.end;
  return end ? localize('site.home.clockedOut', { time: formatClock(end) }) : '';
}

/**
 * The result completes the key `site.home.…`, so each word returned here must exist in the texts.
 * Hours 0 to 3 and 18 to 23 give evening, 4 to 11 morning, and 12 to 17 afternoon.
 */
function getDayTime(hour: number) {
  if (hour < 4 || hour >= 18) return 'evening';
  return hour < 12 ? 'morning' : 'afternoon';
}
