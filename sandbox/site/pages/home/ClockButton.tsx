import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { DeviceConnectionStatus } from '../../../../ui/platform/core/connection/DeviceConnectionStatus';
import { siteService } from '../../data/siteService';
import { type Clock, saveClock } from '../../data/time';
import { useSaving } from '../../parts/useSaving';
import type { Save } from '../../parts/useStored';
import './texts';

interface ClockButtonProps {
  /** Absent until it is known. */
  clock?: Clock;
  save: Save<Clock>;
}

/** Begins and ends the person's working time. */
export function ClockButton({ clock, save }: ClockButtonProps) {
  const isAtWork = Boolean(clock?.clocked_in_at);
  const [isSaving, press] = useSaving(() =>
    // Nothing has been sent, so there is no doubt about what the service knows.
    DeviceConnectionStatus.currentStatus === 'offline'
      ? siteService.refuse(localize('site.home.clockInApp'))
      : save(saveClock(!isAtWork)),
  );
  return (
    <StyledButton
      primary
      iconClasses="icon-request"
      disabled={!clock}
      aria-busy={isSaving}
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
