import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { type Clock, saveClock } from '../../data/time';
import { formatMoment } from '../../parts/formats';
import './texts';

/** Begins and ends the person's working time. */
export function ClockButton({ week }: { week?: Clock }) {
  const [changed, setChanged] = useState<Clock>();
  const [isSaving, setIsSaving] = useState(false);
  const { clocked_in_at: start } = changed ?? week ?? { clocked_in_at: null };
  const press = async () => {
    setIsSaving(true);
    try {
      setChanged(await saveClock(!start));
    } catch {
      // The client has told why.
    }
    setIsSaving(false);
  };
  return (
    <>
      {start && (
        <span className="site-clock">
          {localize('site.home.clockedIn', { time: formatMoment(start) })}
        </span>
      )}
      <StyledButton
        primary
        label={localize(start ? 'site.home.clockOut' : 'site.home.clockIn')}
        iconClasses="icon-request"
        disabled={!week || isSaving}
        onClick={press}
      />
    </>
  );
}
