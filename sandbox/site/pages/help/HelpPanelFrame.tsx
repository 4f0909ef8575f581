import { useEffect } from 'react';
import { SupportPanelService } from '../../../../ui/platform/app/common/supportPanel/SupportPanelService';
import { startSupportPanel } from '../../../../ui/platform/app/common/supportPanel/startSupportPanel';
import { GlobalPanelService } from '../../../../ui/platform/components/globalPanel/GlobalPanelService';
import { classicHost } from '../../../../ui/platform/core/navigation/classicHost';
import { HOME_REF } from '../../../../ui/platform/core/navigation/NavigationModel';
import { Router } from '../../../../ui/platform/core/router/Router';
import { PORTAL_IDS } from '../../../../ui/platform/core/UiConstants';
import { openHelp } from '../../layout/HelpButton';

/** Runs in the classic site's frame for help. Renders no page, only the help panel and its toasts. */
export function HelpPanelFrame() {
  useEffect(() => {
    if (!classicHost.isInClassicHost()) {
      openBesideHome().catch(console.error);
      return;
    }
    SupportPanelService.renderHere();
    startSupportPanel();
    // The classic site adds `launchPoint` when the user opens help. Otherwise the help panel stays closed.
    if (Router.getParam('launchPoint')) SupportPanelService.handleOpenHcm();
    return tellHost();
  }, []);
  return null;
}

/** The panel stands beside other pages on this site, so its address opens it beside the home page. */
async function openBesideHome() {
  await Router.replace({ to: HOME_REF });
  await openHelp();
}

/** Reports to the classic site whether the help panel or a toast is visible, so that there is room. */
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
  // Watches the style of the root element, which contains the toast's height.
  observer.observe(documentElement, { attributeFilter: ['style'] });
  const { unsubscribe } = GlobalPanelService.panelId.subscribe(tell);
  return () => {
    observer.disconnect();
    unsubscribe();
  };
}
