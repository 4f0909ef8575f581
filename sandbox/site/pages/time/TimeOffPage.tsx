/*
 * Shows balances, requests and the request form, all fed by a single `useStored` call in
 * TimeOffPage. Each card waits for that data with its own Arriving, so the frame of the page is
 * there from the start. The `save` function that Arriving passes along travels through Requests to
 * each Request, which uses it to withdraw. The form receives the whole stored object instead,
 * because it has to render before the data is there.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { Modal } from '../../../../ui/platform/components/modals/Modal';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { loadTimeOff, type TimeOff, type TimeOffRequest, withdrawTimeOff } from '../../data/time';
import { Card } from '../../parts/Card';
import { formatPeriod } from '../../parts/formats';
import { Arriving } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import { Subtitle } from '../../parts/Subtitle';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { useSaving } from '../../parts/useSaving';
import { type Save, useStored } from '../../parts/useStored';
import { Balances } from './Balances';
import { DoctorsNote } from './DoctorsNote';
import { TimeOffForm } from './TimeOffForm';
import { TimeOffSummary } from './TimeOffSummary';
import './TimeOffPage.css';
import './texts';

/** The user's remaining and planned days off. The form for new requests can be used while these load. */
export function TimeOffPage() {
  const stored = useStored(loadTimeOff);
  const isPhone = useIsMobileBreakpoint();
  // Built once here and placed at one of two spots below. The conditions exclude each other, so
  // there is only ever one form on the page.
  const form = (
    <Card title={localize('site.timeOff.new')}>
      <DoctorsNote />
      <TimeOffForm stored={stored} />
    </Card>
  );
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.timeOff.title')} />
      <PageLayout.Content>
        <Subtitle>{localize('site.timeOff.subtitle')}</Subtitle>
        <div className="site-time-off">
          {/* On phones, the form comes first, since most users open the page to request time off. */}
          {isPhone && form}
          <div className="site-time-off__side">
            <Card title={localize('site.timeOff.balance')}>
              <Arriving stored={stored} skeleton={<Skeleton rows={2} />}>
                {({ balances }) => <Balances balances={balances} />}
              </Arriving>
            </Card>
            <Card title={localize('site.timeOff.requests')}>
              <Arriving stored={stored} skeleton={<Skeleton rows={3} />}>
                {({ requests }, save) => <Requests requests={requests} save={save} />}
              </Arriving>
            </Card>
          </div>
          {!isPhone && form}
        </div>
      </PageLayout.Content>
    </PageLayout>
  );
}

interface RequestsProps extends Pick<TimeOff, 'requests'> {
  save: Save<TimeOff>;
}

/**
 * The list element is only rendered when it has rows. An empty list gives way to a message.
 */
const Requests = ({ requests, save }: RequestsProps) =>
  requests.length ? (
    <ul className="site-rows site-requests">
      {requests.map((request) => (
        <Request key={request.id} request={request} save={save} />
      ))}
    </ul>
  ) : (
    <NoData message={localize('site.timeOff.noRequests')} hasNoBorder />
  );

interface RequestProps extends Pick<RequestsProps, 'save'> {
  request: TimeOffRequest;
}

function Request({ request, save }: RequestProps) {
  const { id, from, to } = request;
  const period = formatPeriod(from, to);
  // The ref sits on the whole row and not on the button, since a row that leaves the list takes
  // its button with it.
  const row = usePassFocusOn<HTMLLIElement>();
  // `withdrawTimeOff` is called inside the callback, so nothing is sent until `withdraw` runs.
  // `save` gets the promise of that call.
  const [isSaving, withdraw] = useSaving(() => save(withdrawTimeOff(id)));
  // A click only asks. The withdrawal starts from the dialog's `onOk`, so cancelling leaves the
  // request as it is.
  const ask = () =>
    Modal.confirm({
      title: localize('site.timeOff.withdrawTitle'),
      content: localize('site.timeOff.withdrawText', { period }),
      okLabel: localize('site.timeOff.withdraw'),
      onOk: withdraw,
    });
  // Only requests that start after today get the button. If today is the 15th, one starting on the
  // 16th can be withdrawn, but one starting on the 15th can't. The comparison works on strings and
  // so relies on dates that sort as text.
  return (
    <li ref={row}>
      <TimeOffSummary request={request} />
      {from > getTodayDate() && (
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
