import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import { Modal } from '../../../../ui/platform/components/modals/Modal';
import { useAsync } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { loadTimeOff, type TimeOff, type TimeOffRequest, withdrawTimeOff } from '../../data/time';
import { Card } from '../../parts/Card';
import { formatPeriod, getDayUnit, getToday } from '../../parts/formats';
import { LoadFailure } from '../../parts/Loaded';
import { PageHead } from '../../parts/PageHead';
import { Skeleton } from '../../parts/Skeleton';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { useSaving } from '../../parts/useSaving';
import { Balances } from './Balances';
import { TimeOffForm } from './TimeOffForm';
import '../../parts/rows.css';
import './TimeOffPage.css';
import './texts';

/** What is left, what is planned, and a form to plan more, which can be filled in from the start. */
export function TimeOffPage() {
  const { data, error, isError, isLoading, refresh } = useAsync(loadTimeOff);
  const [changed, setChanged] = useState<TimeOff>();
  const timeOff = changed ?? data;
  const waiting = <Skeleton rows={2} />;
  return (
    <>
      <PageHead
        title={localize('site.timeOff.title')}
        subtitle={localize('site.timeOff.subtitle')}
      />
      <div className="site-time-off">
        {isError && !isLoading ? (
          <Card>
            <LoadFailure error={error} onRetry={refresh} />
          </Card>
        ) : (
          <div className="site-time-off__side">
            <Card title={localize('site.timeOff.balance')}>
              {timeOff ? <Balances balances={timeOff.balances} /> : waiting}
            </Card>
            <Card title={localize('site.timeOff.requests')}>
              {timeOff ? <Requests requests={timeOff.requests} onChange={setChanged} /> : waiting}
            </Card>
          </div>
        )}
        <Card title={localize('site.timeOff.new')}>
          <TimeOffForm balances={timeOff?.balances ?? []} onChange={setChanged} />
        </Card>
      </div>
    </>
  );
}

interface RequestsProps extends Pick<TimeOff, 'requests'> {
  onChange: (timeOff: TimeOff) => void;
}

const Requests = ({ requests, onChange }: RequestsProps) =>
  requests.length ? (
    <ul className="site-rows site-requests">
      {requests.map((request) => (
        <Request key={request.id} request={request} onChange={onChange} />
      ))}
    </ul>
  ) : (
    <NoData message={localize('site.timeOff.noRequests')} hasNoBorder />
  );

interface RequestProps extends Pick<RequestsProps, 'onChange'> {
  request: TimeOffRequest;
}

function Request({ request, onChange }: RequestProps) {
  const { id, label, from, to, days, status } = request;
  const period = formatPeriod(from, to);
  const row = usePassFocusOn<HTMLLIElement>();
  const [isSaving, withdraw] = useSaving(async () => onChange(await withdrawTimeOff(id)));
  const ask = () =>
    Modal.confirm({
      title: localize('site.timeOff.withdrawTitle'),
      content: localize('site.timeOff.withdrawText', { period }),
      okLabel: localize('site.timeOff.withdraw'),
      onOk: withdraw,
    });
  return (
    <li ref={row}>
      <div className="site-rows__text">
        <strong>{period}</strong>
        <span>
          {label}, {days} {getDayUnit(days)}
        </span>
      </div>
      <Tag
        label={localize(`site.timeOff.status.${status}`)}
        modifiers={status === 'APPROVED' ? 'm-lime-lighter' : 'm-lemon-lighter'}
      />
      {from > getToday() && (
        <StyledButton
          label={localize('site.timeOff.withdraw')}
          ariaLabel={`${localize('site.timeOff.withdraw')}: ${period}`}
          aria-busy={isSaving}
          onClick={ask}
        />
      )}
    </li>
  );
}
