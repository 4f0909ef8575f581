/*
 * Lets the user pick a kind of time off and a period, and sends both as one request. The choices
 * live in TimeOffForm, while Kinds only displays the kind and reports changes. Sending goes
 * through `stored.save`, which belongs to the caller, so the form works on the same stored data as
 * the balances from which its options come. A failed request leaves the chosen days in place for
 * another attempt.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { FormActions } from '../../../../ui/platform/components/buttonRows/FormActions';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { InlineCalendar } from '../../../../ui/platform/components/formControls/calendar/InlineCalendar';
import { InlineMessages } from '../../../../ui/platform/components/messages/InlineMessages';
import { SelectUnified } from '../../../../ui/platform/components/selection/SelectUnified';
import { explainFailure } from '../../../../ui/platform/core/http/explainFailure';
import { formatNumber } from '../../../../ui/platform/core/numbers/numberFormatUtils';
import { useDirtyState } from '../../../../ui/platform/core/unsavedChanges/useDirtyState';
import { requestTimeOff, type TimeOff } from '../../data/time';
import { FormMessages } from '../../parts/FormMessages';
import { formatPeriod, getDayUnit } from '../../parts/formats';
import { Arriving } from '../../parts/Loaded';
import type { Stored } from '../../parts/useStored';
import './texts';

interface TimeOffFormProps {
  stored: Stored<TimeOff>;
}

/** Requests time off. The first click in the calendar selects the first day, the second the last day. */
export function TimeOffForm({ stored }: TimeOffFormProps) {
  const [chosenKind, setKind] = useState<string>();
  // Undefined means that no day is chosen. With `from` alone, the first click has been made and
  // the next one may end the period.
  const [days, setDays] = useState<{ from: string; to?: string }>();
  const [failures, setFailures] = useState<string[]>([]);
  const [state, setState] = useState<'' | 'saving' | 'sent'>('');
  useDirtyState(days !== undefined);
  // Derived on each render instead of copied into state, so the first balance becomes the default
  // as soon as the balances arrive, yet never replaces a kind that the user has picked.
  const kind = chosenKind ?? stored.data?.balances[0]?.kind ?? '';

  const choose = (day: string) => {
    // Compares strings, which needs day strings that sort by date, as ISO dates do. Clicking the
    // 5th and then the 8th gives the 5th to the 8th. A third click, or a second one before the
    // 5th, starts a new period. Clicking the 5th twice gives a complete period of one day.
    const isSecond = days && !days.to && day >= days.from;
    setDays(isSecond ? { from: days.from, to: day } : { from: day });
    setFailures([]);
    // Only the success message is cleared. A request that is still running must stay marked as
    // saving.
    setState((old) => (old === 'sent' ? '' : old));
  };
  const from = days?.from ?? '';
  // After a single click, the period ends on the day it starts, so one click is enough to request
  // one day.
  const to = days?.to ?? from;
  const send = async () => {
    setState('saving');
    setFailures([]);
    try {
      await stored.save(requestTimeOff({ kind, from, to }));
      // `days` is the object from the render in which the button was clicked. If the user chose
      // other days while the request ran, the objects differ and the newer choice is kept.
      setDays((newest) => (newest === days ? undefined : newest));
      setState('sent');
    } catch (failure) {
      setFailures(explainFailure(failure));
      setState('');
    }
  };
  return (
    <>
      <div className="site-time-off-form">
        <Arriving stored={stored} skeleton={<Kinds balances={[]} kind={kind} onChange={setKind} />}>
          {({ balances }) => <Kinds balances={balances} kind={kind} onChange={setKind} />}
        </Arriving>
        <InlineCalendar
          label={localize('site.timeOff.chooseDays')}
          value={to}
          periodStart={from}
          periodEnd={to}
          highlightToday
          disableSelection={!days}
          onChange={choose}
        />
        {/* Messages stand above the button, where neither the window's edge nor a toast hides them. */}
        <div className="site-time-off-form__outcome">
          <FormMessages failures={failures}>
            {state === 'sent' && (
              <InlineMessages.Success>{localize('site.timeOff.sent')}</InlineMessages.Success>
            )}
          </FormMessages>
          <p className="u-second" aria-live="polite">
            {days ? formatPeriod(from, to) : localize('site.timeOff.noDays')}
          </p>
        </div>
      </div>
      <FormActions>
        {/* The button is never disabled, since it would lose the focus. The service reports missing values. */}
        <StyledButton
          primary
          isFullWidth
          label={localize('site.timeOff.send')}
          aria-busy={state === 'saving'}
          onClick={send}
        />
      </FormActions>
    </>
  );
}

interface KindsProps extends Pick<TimeOff, 'balances'> {
  kind: string;
  onChange: (kind: string) => void;
}

/** A select for the kind of time off, and how many days of that kind are left. */
function Kinds({ balances, kind, onChange }: KindsProps) {
  // Nothing is found while the skeleton passes an empty list, so the line below then holds a
  // non-breaking space.
  const chosen = balances.find((balance) => balance.kind === kind);
  return (
    <>
      <SelectUnified
        label={localize('site.timeOff.kind')}
        options={balances.map(({ kind: value, label }) => ({ value, label }))}
        value={kind}
        onChange={onChange}
      />
      {/* The line with the remaining days is never empty, so that the form doesn't move when they load. */}
      <p className="site-time-off-form__left u-second" aria-live="polite">
        {chosen
          ? localize('site.timeOff.left', {
              days: `${formatNumber(chosen.days_left)} ${getDayUnit(chosen.days_left)}`,
            })
          : '\u00a0'}
      </p>
    </>
  );
}
