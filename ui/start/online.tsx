import '../platform/components/styles/index.css';
import { localize } from '@tovu/i18n';
import { manifest, StaticBundleRef, setup, ThemeProvider } from '@tovu/runtime';
import { AppShell } from '../platform/app/shell/AppShell';
import { connectDialogs, loadModal } from '../platform/app/shell/connectDialogs';
import { offerRetry, showSpinner } from '../platform/app/shell/featureArea';
import { followSession } from '../platform/app/shell/followSession';
import { JobProgressOnDemand } from '../platform/app/shell/JobProgressOnDemand';
import { LayoutScrollController } from '../platform/app/shell/layout/LayoutScrollController';
import { sharePackages } from '../platform/app/shell/sharePackages';
import { UserLoader } from '../platform/app/shell/UserLoader';
import { GlobalMessageService } from '../platform/app/shell/views/GlobalMessageService';
import { jobProgressSlot } from '../platform/components/modals/jobProgressSlot';
import { ThemeCssVariables } from '../platform/components/theming/ThemeCssVariables';
import { ThemeService } from '../platform/components/theming/ThemeService';
import { DeviceConnectionStatus } from '../platform/core/connection/DeviceConnectionStatus';
import { OutsideClickService } from '../platform/core/dom/OutsideClickService';
import { followOutsideLinks } from '../platform/core/dom/outsideLinks';
import { stackTraceLogger } from '../platform/core/errors/stackTraceLogger';
import { RUNTIME_EVENTS, RuntimeEvents } from '../platform/core/events/RuntimeEvents';
import { BaseService } from '../platform/core/http/BaseService';
import { addTexts } from '../platform/core/i18n/addTexts';
import type { Texts } from '../platform/core/i18n/localize';
import { BackButtonService } from '../platform/core/navigation/BackButtonService';
import { connectClassicHost } from '../platform/core/navigation/classicHost';
import { ZynPortalMessenger } from '../platform/core/navigation/portal/ZynPortalMessenger';
import { render } from '../platform/core/page/renderRoots';
import { Router } from '../platform/core/router/Router';
import { Device } from '../platform/core/shell/Device';
import { loadPart } from '../platform/runtime/loaders/loadPart';

/** What the service's page brings along. */
export interface OnlineClientOptions {
  /** The pages of the site's own build. */
  pages: StaticBundleRef[];
  /** Finds the element that holds the list of remote modules as JSON. */
  modules: string;
  /** Draws the header, the menu and the rest around the pages, once the user and the menu are known. */
  drawLayout?: () => unknown;
}

/**
 * Starts the client on a page of the service's site, which has named the order of the style layers.
 * Fulfils when its first page is on the way.
 */
export async function startOnlineClient({ pages, modules, drawLayout }: OnlineClientOptions) {
  if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
  addTexts(...Object.values(texts));

  connectClassicHost();
  Device.start();
  DeviceConnectionStatus.start();
  stackTraceLogger.start(DeviceConnectionStatus);
  BaseService.start();
  OutsideClickService.start();
  followOutsideLinks();
  drawThemeVariables();

  sharePackages();
  setup(collectParts(pages, modules));
  followSession();
  UserLoader.start();
  showSpinner();
  await loadUser();

  // What failed until here was told in the page itself.
  connectDialogs();
  jobProgressSlot.Bar = JobProgressOnDemand;
  ThemeService.openFirstScreen = () => AppShell.openNewWindow();
  await ThemeService.init().catch(console.error);
  await drawLayout?.();
  RuntimeEvents.publishSafe(RUNTIME_EVENTS.LAYOUT_INIT);

  AppShell.start();
  BackButtonService.start();
  ZynPortalMessenger.start();
  GlobalMessageService.start();
  LayoutScrollController.start();
  Router.init();
  Router.checkFirstScreen();
  prepareForLater();
}

/** One table for all that the library and the shell may show; other areas bring their own. */
const texts = import.meta.glob<Texts>(
  ['../platform/{core,components}/**/texts.ts', '../platform/app/shell/**/texts.ts'],
  { eager: true, import: 'texts' },
);

/** The pages, the extensions of remote modules, and what the client itself shows between pages. */
function collectParts(pages: StaticBundleRef[], modules: string) {
  const loadBlankViews = () => [import('../platform/app/shell/views/blankViews')];
  const own = ['blank', 'blank/loadingPage'].map(
    (path) => new StaticBundleRef(path, loadBlankViews),
  );
  const remote = manifest({ html: modules });
  return { ...remote, bundles: [...pages, ...own, ...remote.bundles] };
}

/** The library's styles follow the theme through variables on the root element. */
function drawThemeVariables() {
  const variables = (
    <ThemeProvider>
      <ThemeCssVariables />
    </ThemeProvider>
  );
  render(variables, document.createElement('div'), { sync: true });
}

async function loadUser() {
  while (true) {
    try {
      await UserLoader.load();
      return;
    } catch (error) {
      console.error(error);
      await offerRetry(localize('core.startFailed'));
    }
  }
}

/** While the user looks at the first page: what has to be there when the network isn't. */
function prepareForLater() {
  setTimeout(() => loadModal().catch(console.error), 2000);
  if (!Device.hybrid) return;
  loadPart(import('../platform/app/shell/photos/UserPhotoService')).then(
    ({ UserPhotoService }) => UserPhotoService.saveUserPicture(),
    console.error,
  );
}
