/*
 * Fetches the panel's component after mounting and renders nothing until it is there.
 */
import { localize } from '@tovu/i18n';
import { type ComponentType, useEffect, useState } from 'react';
import { GlobalPanelService } from '../../../components/globalPanel/GlobalPanelService';
import { messagePort } from '../../../core/http/messagePort';
import { SUPPORT_PANEL_ID } from './supportPanelConstants';
import { supportPanelParts } from './supportPanelParts';
import '../../../core/http/texts';

/** The support panel, whose code loads when the panel opens for the first time. */
export function SupportPanelOnDemand() {
  const [Panel, setPanel] = useState<ComponentType>();
  useEffect(() => {
    const { loadPanel } = supportPanelParts;
    if (!loadPanel) return;
    // The component is wrapped in a function, because React would call a bare one as a state
    // updater.
    loadPanel().then(
      (loaded) => setPanel(() => loaded),
      (error) => {
        console.error(error);
        // With no code there is nothing to show, so the empty panel closes and a message tells the
        // user why.
        GlobalPanelService.close(SUPPORT_PANEL_ID);
        messagePort.error({ content: localize('core.connectionLost') });
      },
    );
  }, []);
  return Panel && <Panel />;
}
