import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { type Clock, saveClock } from '../../data/time';
import './texts';

interface ClockButtonProps {
  /** Absent until it is known. */
  clock?: Clock;
  onChange: (clock: Clock) => void;
}

/** Begins and ends the person's working time. */
export function ClockButton({ clock, onChange }: ClockButtonProps) {
  const [isSaving, setIsSaving] = useState(false);
  const isAtWork = Boolean(clock?.clocked_in_at);
  const press = async () => {
    setIsSaving(true);
    try {
      onChange(await saveClock(!isAtWork));
    } catch {
      // The client has told why.
    }
    setIsSaving(false);
  };
  return (
    <StyledButton
      primary
      iconClasses="icon-request"
      disabled={!clock || isSaving}
      label={
        <span className="site-clock-label">
          <span aria-hidden={isAtWork}>{localize('site.home.clockIn')}</span>
          <span aria-hidden={!isAtWork}>{localize('site.home.clockOut')}</span>
        </span>
      }
      onClick={press}
    />
  );
}
