import { localize } from '@tovu/i18n';
import { loadTimeOffOf } from '../../data/time';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { Balances } from '../time/Balances';
import { TimeOffSummary } from '../time/TimeOffSummary';
import './TimeOffSection.css';
import './texts';

/** An employee's remaining days off, and the days that are planned or taken. */
export const TimeOffSection = ({ accountId }: { accountId: number }) => (
  <Loaded load={() => loadTimeOffOf(accountId)} skeleton={<Skeleton rows={3} />}>
    {({ balances, requests }) => (
      <>
        <Balances balances={balances} />
        {requests.length === 0 && (
          <p className="site-person-time-off u-second">{localize('site.person.noRequests')}</p>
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
