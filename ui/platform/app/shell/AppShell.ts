import { User } from '@tovu/runtime';
import { goWithPage } from '../../components/popups/stack/openPopups';
import { isSafeAddress } from '../../core/dom/safeAddress';
import { RUNTIME_EVENTS, RuntimeEvents } from '../../core/events/RuntimeEvents';
import { classicHost } from '../../core/navigation/classicHost';
import { openPage } from '../../core/navigation/openPage';
import { pagePopups } from '../../core/navigators/navigators';
import { type RouteInfo, Router } from '../../core/router/Router';
import { getFirstScreen } from '../../core/router/routes';
import { guardExit } from '../../core/unsavedChanges/guardExit';
import { serveClassicBoxes } from './classicMarkup';
import { APP_SHELL_EVENTS, type ShellEventHandler } from './ShellEvents';
import { ViewLoader } from './views/ViewLoader';

export { APP_SHELL_EVENTS };

/** The classic site's frame for settings. It needs no loading page, as it replaces its content itself. */
const ADMIN_CENTER = 'ADMIN_CENTER';

/** Renders the pages of the online client, and opens the service's pages that end or change the session. */
export class AppShellClass extends ViewLoader {
  /** Starts to render the page of each route. */
  start() {
    Router.onBeforeRouteChange((isSkipDirtyCheck) => this.unloadView({ isSkipDirtyCheck }));
    Router.onBeforeReplaceRoute(() => this.unloadView());
    Router.routeChange((route) => this.render(route));
    Router.onRouteRestored((route) => (this.hasView ? undefined : this.render(route)));
    pagePopups.askWith = (askPage) => goWithPage(askPage, { isOnlyAsked: true });
    classicHost.addOnBeforeUnload(async (options) => {
      await this.unloadView(options);
      if (options.parentFrameName === ADMIN_CENTER) return;
      Router.navigate('blank/loadingPage', {}, true);
    });
    guardExit();
    window.addEventListener('pagehide', ({ persisted }) => {
      // If `persisted` is true, the browser keeps the page for the back button, where it must still work.
      if (!persisted) RuntimeEvents.publishSafe(RUNTIME_EVENTS.APP_DESTROY);
    });
    const app = document.getElementById('_app');
    if (app) serveClassicBoxes(app);
  }

  async switchCompany({ inNewTab = false, ...target }: CompanySwitch) {
    const address = getCompanySwitchAddress({ inNewTab, ...target });
    if (!inNewTab && !(await this.mayLeave())) return;
    await this.events.trigger(APP_SHELL_EVENTS.SwitchCompany);
    if (inNewTab) window.open(address, '_blank');
    else openPage(address);
  }

  /** Switches to another employer of the user. */
  async switchEIN(einId: number | string, isBlended = false) {
    if (!(await this.mayLeave())) return;
    await this.events.trigger(APP_SHELL_EVENTS.SwitchEin);
    openPage(getEinSwitchAddress(einId, isBlended));
  }

  /** Ends an administrator's visit to another account. */
  async closeAccountView() {
    const link: unknown = User._links?.close_account_view;
    if (typeof link !== 'string' || !isSafeAddress(link) || !(await this.mayLeave())) return;
    openPage(link);
  }

  async logout() {
    if (!(await this.mayLeave())) return;
    await this.events.trigger(APP_SHELL_EVENTS.Logout);
    await Router.toLoginPage({ withMobileTicket: false });
  }

  /** Opens the user's first screen in a new tab of the browser. */
  openNewWindow() {
    return window.open(new URL(`#${getFirstScreen()}`, location.href), '_blank');
  }

  onLogout(handler: ShellEventHandler) {
    this.events.on(APP_SHELL_EVENTS.Logout, handler);
  }
  offLogout(handler: ShellEventHandler) {
    this.events.off(APP_SHELL_EVENTS.Logout, handler);
  }

  onSwitchCompany(handler: ShellEventHandler) {
    this.events.on(APP_SHELL_EVENTS.SwitchCompany, handler);
  }
  offSwitchCompany(handler: ShellEventHandler) {
    this.events.off(APP_SHELL_EVENTS.SwitchCompany, handler);
  }

  onSwitchEin(handler: ShellEventHandler) {
    this.events.on(APP_SHELL_EVENTS.SwitchEin, handler);
  }
  offSwitchEin(handler: ShellEventHandler) {
    this.events.off(APP_SHELL_EVENTS.SwitchEin, handler);
  }

  /** In the phone app, the handler is called when the code of a view couldn't be loaded. */
  onChunkLoadFail(handler: ShellEventHandler) {
    this.events.on(APP_SHELL_EVENTS.ChunkLoadFailed, handler);
  }

  getView(_module: unknown, { view }: Pick<RouteInfo, 'view'>) {
    return view || undefined;
  }

  private mayLeave() {
    return this.unloadView().then(
      () => true,
      () => false,
    );
  }
}

export const AppShell = new AppShellClass();

/** Parameters of the service's page that switches the company, and then opens the home page. */

interface CompanySwitch {
  compId: number | string;
  inNewTab?: boolean;
  /** The client's route that opens after the user has switched to the other company. */
  firstScreen?: string;
}

function getCompanySwitchAddress({ compId, inNewTab, firstScreen }: CompanySwitch) {
  return toAddress('/ta/jspShared/SwitchCompany.jsp', [
    `@compId=${compId}`,
    inNewTab && 'NewTab=1',
    firstScreen && `@FirstScreenSpaUrl=${encodeURIComponent(firstScreen)}`,
  ]);
}

function getEinSwitchAddress(einId: number | string, isBlended: boolean) {
  return toAddress('/ta/jspShared/SwitchEIN.jsp', [`@einId=${einId}`, `@blendedMode=${isBlended}`]);
}

/** Adds the query of the current page, which identifies the session. */
function toAddress(page: string, parameters: (string | false | undefined)[]) {
  const current = location.search.slice(1);
  return `${location.origin}${page}?${[current, ...parameters].filter(Boolean).join('&')}`;
}
