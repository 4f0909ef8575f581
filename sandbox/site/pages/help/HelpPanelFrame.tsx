import { useEffect } from 'react';
import { SupportPanelService } from '../../../../ui/platform/app/common/supportPanel/SupportPanelService';
import { startSupportPanel } from '../../../../ui/platform/app/common/supportPanel/startSupportPanel';
import { GlobalPanelService } from '../../../../ui/platform/components/globalPanel/GlobalPanelService';
import { classicHost } from '../../../../ui/platform/core/navigation/classicHost';
import { HOME_REF } from '../../../../ui/platform/core/navigation/NavigationModel';
import { Router } from '../../../../ui/platform/core/router/Router';
import { PORTAL_IDS } from '../../../../ui/platform/core/UiConstants';
import { openHelp } from '../../layout/HelpButton';

/** The client in a classic page's frame for the help: no page, but the panel and its toasts. */
export function HelpPanelFrame() {
  useEffect(() => {
    if (!classicHost.isInClassicHost()) {
      openBesideHome().catch(console.error);
      return;
    }
    SupportPanelService.drawHere();
    startSupportPanel();
    // Until somebody asks for the panel, it waits for what there is to tell.
    if (Router.getParam('launchPoint')) SupportPanelService.handleOpenHcm();
    return tellHost();
  }, []);
  return null;
}

/** On this site the panel stands beside other pages, and who follows an address to it gets one of them. */
async function openBesideHome() {
  await Router.replace({ to: HOME_REF });
  await openHelp();
}

/** Keeps the classic page informed of what it has to make room for. */
function tellHost() {
  const toasts = document.getElementById(PORTAL_IDS.TOAST_PORTAL);
  const { documentElement } = document;
  const { frameElement: frame } = window;
  const tell = () => {
    const shown = toasts?.hasChildNodes() ? 'toast' : 'nothing';
    const isOpen = Boolean(GlobalPanelService.panelId.value);
    frame?.setAttribute('data-shows', isOpen ? 'panel' : shown);
    const height = documentElement.style.getPropertyValue('--toast-height');
    frame?.parentElement?.style.setProperty('--toast-height', height);
  };
  const observer = new MutationObserver(tell);
  if (toasts) observer.observe(toasts, { childList: true });
  // There the toast says how high it is.
  observer.observe(documentElement, { attributeFilter: ['style'] });
  const { unsubscribe } = GlobalPanelService.panelId.subscribe(tell);
  return () => {
    observer.disconnect();
    unsubscribe();
  };
}
