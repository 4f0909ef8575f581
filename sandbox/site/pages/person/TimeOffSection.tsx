import { localize } from '@tovu/i18n';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { loadTimeOffOf } from '../../data/time';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { Balances } from '../time/Balances';
import { TimeOffSummary } from '../time/TimeOffSummary';
import './TimeOffSection.css';
import './texts';

/** What is left of somebody's days off, and which are planned or taken. */
export const TimeOffSection = ({ accountId }: { accountId: number }) => (
  <Loaded load={() => loadTimeOffOf(accountId)} skeleton={<Skeleton rows={3} />}>
    {({ balances, requests }) => (
      <>
        <Balances balances={balances} />
        {requests.length === 0 && (
          <NoData message={localize('site.person.noRequests')} hasNoBorder />
        )}
        <ul className="site-rows site-person-time-off">
          {requests.map((request) => (
            <li key={request.id}>
              <TimeOffSummary request={request} />
            </li>
          ))}
        </ul>
      </>
    )}
  </Loaded>
);
