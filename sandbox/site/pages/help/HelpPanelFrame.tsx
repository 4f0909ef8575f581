import { useEffect } from 'react';
import { SupportPanelService } from '../../../../ui/platform/app/common/supportPanel/SupportPanelService';
import { startSupportPanel } from '../../../../ui/platform/app/common/supportPanel/startSupportPanel';
import { GlobalPanelService } from '../../../../ui/platform/components/globalPanel/GlobalPanelService';
import { Router } from '../../../../ui/platform/core/router/Router';
import { PORTAL_IDS } from '../../../../ui/platform/core/UiConstants';

/** The client in a classic page's frame for the help: no page, but the panel and its toasts. */
export function HelpPanelFrame() {
  useEffect(() => {
    SupportPanelService.drawHere();
    startSupportPanel();
    // Until somebody asks for the panel, it waits for what there is to tell.
    if (Router.getParam('launchPoint')) SupportPanelService.handleOpenHcm();
    return tellHost();
  }, []);
  return null;
}

/** Keeps the classic page informed of what it has to make room for. */
function tellHost() {
  const toasts = document.getElementById(PORTAL_IDS.TOAST_PORTAL);
  const tell = () => {
    const shown = toasts?.hasChildNodes() ? 'toast' : 'nothing';
    const isOpen = Boolean(GlobalPanelService.panelId.value);
    window.frameElement?.setAttribute('data-shows', isOpen ? 'panel' : shown);
  };
  const observer = new MutationObserver(tell);
  if (toasts) observer.observe(toasts, { childList: true });
  const { unsubscribe } = GlobalPanelService.panelId.subscribe(tell);
  return () => {
    observer.disconnect();
    unsubscribe();
  };
}
