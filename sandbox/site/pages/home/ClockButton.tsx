import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { loadModal } from '../../../../ui/platform/app/shell/dialogs/loadModal';
import { LayoutScrollController } from '../../../../ui/platform/app/shell/layout/LayoutScrollController';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { OnlineOfflineService } from '../../../../ui/platform/core/device/OnlineOfflineService';
import { Device } from '../../../../ui/platform/core/shell/Device';
import { saveClock, type WorkWeek } from '../../data/time';
import { useIsOffline } from '../../parts/useIsOffline';
import { useSaving } from '../../parts/useSaving';
import type { Save } from '../../parts/useStored';
import './texts';

interface ClockButtonProps {
  /** The user's hours of this week. `undefined` until they have loaded. */
  week?: WorkWeek;
  save: Save<WorkWeek>;
}

/** Clocks the user in or out. Without a network, it opens the phone app's offline clock. */
export function ClockButton({ week, save }: ClockButtonProps) {
  const isAtWork = Boolean(week?.clocked_in_at);
  const offerOfflineClock = Device.hybrid ? askForOfflineClock : undefined;
  const [isSaving, press] = useSaving(() => save(saveClock(!isAtWork, offerOfflineClock)));
  const isOffline = useIsOffline();
  useEffect(() => {
    // On phones, the footer with this button is hidden after scrolling down. Without a network, the user needs
    // to see that there is another clock.
    if (isOffline) LayoutScrollController.onViewChange();
  }, [isOffline]);
  if (isOffline) {
    return (
      <StyledButton
        primary
        iconClasses="icon-request"
        label={localize('site.home.offlineClock')}
        onClick={openOfflineClock}
      />
    );
  }
  return (
    <StyledButton
      primary
      iconClasses="icon-request"
      disabled={!week}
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

const openOfflineClock = () => void OnlineOfflineService.goOffline();

async function askForOfflineClock() {
  const modal = await loadModal().catch(console.error);
  const content = localize('site.home.unreachedText');
  // Without a network, the code of the dialogs may be missing. Then the browser's own dialog asks.
  if (!modal) {
    if (window.confirm(content)) openOfflineClock();
    return;
  }
  modal.confirm({
    title: localize('site.home.unreached'),
    content,
    okLabel: localize('site.home.offlineClock'),
    onOk: openOfflineClock,
  });
}
