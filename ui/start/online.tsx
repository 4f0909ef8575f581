import '../platform/components/styles/index.css';
import { type StaticBundleRef, setup } from '@tovu/runtime';
import { AppShell } from '../platform/app/shell/AppShell';
import { connectDialogs } from '../platform/app/shell/dialogs/connectDialogs';
import { JobProgressOnDemand } from '../platform/app/shell/dialogs/JobProgressOnDemand';
import { followSession } from '../platform/app/shell/followSession';
import { LayoutScrollController } from '../platform/app/shell/layout/LayoutScrollController';
import { prepareForOutage } from '../platform/app/shell/prepareForOutage';
import { followPushMessages } from '../platform/app/shell/push/followPushMessages';
import { renderThemeVariables } from '../platform/app/shell/renderThemeVariables';
import { sharePackages } from '../platform/app/shell/sharePackages';
import { loadUser } from '../platform/app/shell/user/loadUser';
import { UserLoader } from '../platform/app/shell/user/UserLoader';
import { showSpinner } from '../platform/app/shell/views/featureArea';
import { DataMaskListener } from '../platform/components/formControls/masks/DataMaskListener';
import { GlobalMessageService } from '../platform/components/messages/GlobalMessageService';
import { jobProgressSlot } from '../platform/components/modals/jobProgressSlot';
import { markOlderLook } from '../platform/components/styles/markOlderLook';
import { ThemeService } from '../platform/components/theming/ThemeService';
import { DeviceConnectionStatus } from '../platform/core/connection/DeviceConnectionStatus';
import { focusClickedButtons } from '../platform/core/dom/focusClickedButtons';
import { OutsideClickService } from '../platform/core/dom/OutsideClickService';
import { stackTraceLogger } from '../platform/core/errors/stackTraceLogger';
import { RUNTIME_EVENTS, RuntimeEvents } from '../platform/core/events/RuntimeEvents';
import { BaseService } from '../platform/core/http/BaseService';
import { dropPrefetched } from '../platform/core/http/prefetch';
import { connectClassicHost } from '../platform/core/navigation/classicHost';
import { followOutsideLinks } from '../platform/core/navigation/outsideLinks';
import { portalAddress } from '../platform/core/navigation/portal/portalAddress';
import { BackButtonService } from '../platform/core/navigators/BackButtonService';
import { Router } from '../platform/core/router/Router';
import { Device } from '../platform/core/shell/Device';
import { loadPart } from '../platform/runtime/loaders/loadPart';
import { fillSlots } from './fillSlots';
import { loadLater } from './loadLater';
import { collectPages } from './onlinePages';
import { whenFirstPageIsReady } from './whenFirstPageIsReady';

/** What the service's page passes to the client. */
export interface OnlineClientOptions {
  /** The pages that are built with the client. `modules` lists the pages that other teams build. */
  pages: StaticBundleRef[];
  /** The CSS selector of the element that lists, as JSON, the modules that other teams build. */
  modules: string;
  /** Renders the header and the menu around the pages. Called after the user and the menu are loaded. */
  renderLayout?: () => unknown;
}

/**
 * Starts the client on a page of the service's site. This page has to define the order of the CSS layers.
 * Resolves when the first page is loading.
 */
export async function startOnlineClient({ pages, modules, renderLayout }: OnlineClientOptions) {
  if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');

  // Connects the client to the classic site around it, if any, and starts listeners that always run.
  connectClassicHost();
  Device.start();
  DeviceConnectionStatus.start();
  stackTraceLogger.start(DeviceConnectionStatus);
  BaseService.start();
  OutsideClickService.start();
  focusClickedButtons();
  followOutsideLinks();
  DataMaskListener.start();
  renderThemeVariables();

  // Prepares what the first page needs: shared packages, extensions, the session and the user.
  sharePackages();
  setup(collectPages(pages, modules));
  followSession();
  UserLoader.start();
  showSpinner();
  await loadUser();
  markOlderLook();

  // So far, errors were shown in the page itself. From now on, they open dialogs.
  connectDialogs();
  jobProgressSlot.Bar = JobProgressOnDemand;
  fillSlots();
  ThemeService.openFirstScreen = () => AppShell.openNewWindow();
  await ThemeService.init().catch(console.error);
  await renderLayout?.();
  RuntimeEvents.publishSafe(RUNTIME_EVENTS.LAYOUT_INIT);

  // From now on, the user can open pages.
  AppShell.start();
  dropPrefetchedLater();
  BackButtonService.start();
  if (portalAddress.origin) startPortalMessenger().catch(console.error);
  GlobalMessageService.start();
  LayoutScrollController.start();
  loadLater();
  Router.init();
  Router.checkFirstScreen();
  followPushMessages();
  prepareForOutage();
}

/** The first page may use prefetched responses until it is ready. Other pages load their data again. */
function dropPrefetchedLater() {
  let isFirst = true;
  AppShell.viewChange(() => {
    if (!isFirst) dropPrefetched();
    else whenFirstPageIsReady().then(dropPrefetched);
    isFirst = false;
  });
}

/** Connects the client to the website that embeds it, if there is one. */
async function startPortalMessenger() {
  const { ZynPortalMessenger } = await loadPart(
    import('../platform/core/navigation/portal/ZynPortalMessenger'),
  );
  ZynPortalMessenger.start();
}
