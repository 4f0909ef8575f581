import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { saveClock, type WorkWeek } from '../../data/time';
import { useIsOffline } from '../../parts/useIsOffline';
import { useSaving } from '../../parts/useSaving';
import type { Save } from '../../parts/useStored';
import './texts';

interface ClockButtonProps {
  /** Absent until it is known. */
  week?: WorkWeek;
  save: Save<WorkWeek>;
}

/** Begins and ends the person's working time. */
export function ClockButton({ week, save }: ClockButtonProps) {
  const isAtWork = Boolean(week?.clocked_in_at);
  const isOffline = useIsOffline();
  const [isSaving, press] = useSaving(() => save(saveClock(!isAtWork)));
  return (
    <StyledButton
      primary
      iconClasses="icon-request"
      // The page says meanwhile where working time is kept without a network.
      disabled={!week || isOffline}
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
