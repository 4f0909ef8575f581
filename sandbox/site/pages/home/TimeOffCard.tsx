/*
 * Shows the user's time off balances and, below them, a notice about an approved absence that is
 * still to come. One load supplies both: `Loaded` passes its result to the balances and, spread as
 * props, to `NextTimeOff`.
 */
import { localize } from '@tovu/i18n';
import { InfoInlineAlert } from '../../../../ui/platform/components/messages/InlineAlert';
import { getTodayDate } from '../../../../ui/platform/core/dates/companyNow';
import { loadTimeOff, type TimeOff } from '../../data/time';
import { AwayLink } from '../../parts/AwayLink';
import { Card } from '../../parts/Card';
import { formatPeriod } from '../../parts/formats';
import { Loaded } from '../../parts/Loaded';
import { SitePageLink } from '../../parts/SitePageLink';
import { Skeleton } from '../../parts/Skeleton';
import { Balances } from '../time/Balances';
import '../time/texts';
import './texts';

export const TimeOffCard = () => (
  <Card
    title={localize('site.timeOff.title')}
    extra={
      <SitePageLink to="time/timeoff" className="site-card__link">
        {localize('site.home.plan')}
      </SitePageLink>
    }
  >
    <Loaded name="timeOff" load={loadTimeOff} skeleton={<Skeleton rows={4} />}>
      {(timeOff) => (
        <>
          <Balances balances={timeOff.balances} />
          <NextTimeOff {...timeOff} />
          <p className="site-away">
            <AwayLink />
          </p>
        </>
      )}
    </Loaded>
  </Card>
);

/** The user's next approved time off. */
function NextTimeOff({ requests }: TimeOff) {
  // Takes the last match in list order, which is the nearest absence if later ones come first. On
  // the 5th, with approved requests from the 20th and then from the 10th, it finds the one from
  // the 10th. An absence that starts today no longer counts, since `from` must be after today.
  const next = requests.findLast(
    ({ from, status }) => status === 'APPROVED' && from > getTodayDate(),
  );
  // Without a match, the whole paragraph is left out.
  if (!next) return null;
  const period = formatPeriod(next.from, next.to);
  return (
    <p className="site-next-time-off">
      <InfoInlineAlert>{localize('site.home.approved', { period })}</InfoInlineAlert>
    </p>
  );
}
