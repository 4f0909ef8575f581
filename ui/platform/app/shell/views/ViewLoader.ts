import { localize } from '@tovu/i18n';
import { ask, Event } from '@tovu/runtime';
import { goWithPage } from '../../../components/popups/stack/openPopups';
import { stackTraceLogger } from '../../../core/errors/stackTraceLogger';
import { ServerErrorHandler } from '../../../core/http/ServerErrorHandler';
import type { HostUnloadOptions } from '../../../core/navigation/classicHost';
import { DIRTY_CHECK_REJECTION, type RouteInfo, Router } from '../../../core/router/Router';
import { resolveHash, splitQuery } from '../../../core/router/routes';
import { Device } from '../../../core/shell/Device';
import { ERROR_KEYS } from '../../../core/UiConstants';
import { isLoadFailure } from '../../../runtime/loaders/isLoadFailure';
import { isObject } from '../../../runtime/objects/objectUtils';
import { offerReload } from '../dialogs/offerReload';
import { APP_SHELL_EVENTS, ShellEvents } from '../ShellEvents';
import { isUnspecified, offerRetry, showError, showSpinner } from './featureArea';
import type { LoadableView } from './LoadableView';
import '../texts';

export type RouteHook = (route: RouteInfo) => unknown;

/** Finds the view of each route and renders it. Only one view is shown at a time. */
export class ViewLoader {
  protected readonly events = new ShellEvents();
  private shown?: { view: LoadableView; route: RouteInfo };
  private leaving?: Promise<unknown>;
  /** Counts the changes of the page, so that a view that loads too late isn't rendered. */
  private turn = 0;
  private vainTries = 0;
  /** The paths of pages whose code couldn't be loaded. */
  private readonly missing = new Set<string>();
  private beforeLoadHooks: readonly RouteHook[] = [];
  private beforeChangeHooks: readonly RouteHook[] = [];
  private changeHooks: readonly RouteHook[] = [];

  get hasView() {
    return this.shown !== undefined;
  }

  /** Resolves with "cancelled" if another route has been opened in the meantime. */
  async render(route: RouteInfo) {
    this.turn += 1;
    const { turn } = this;
    describePage({ feature: route.feature, function: route.function });
    call(this.beforeLoadHooks, route);
    try {
      const { viewPath: path, view: name } = route;
      const view = await ask<LoadableView | undefined>(Event.LoadView, { path, view: name });
      if (turn !== this.turn) {
        console.warn(`Another module is loading. Canceling rendering of ${path}`);
        return 'cancelled';
      }
      if (!view) throw `There is no view for ${route.path}`;
      this.show(view, route);
    } catch (error) {
      if (turn !== this.turn) return 'cancelled';
      await this.handleMissingView(error, route);
    }
    return undefined;
  }

  private show(view: LoadableView, route: RouteInfo) {
    Router.view ||= route.view;
    route.view = Router.view;
    describePage({ view: route.view });
    call(this.beforeChangeHooks, route);
    this.loadView(view, route);
    this.vainTries = 0;
    this.missing.delete(route.viewPath);
    call(this.changeHooks, route);
  }

  loadView(view: LoadableView, route: RouteInfo) {
    const place = ['context', route.feature, route.function, route.view].filter(Boolean).join(' ');
    for (const element of document.querySelectorAll('.context')) element.className = place;
    this.shown = { view, route };
    const load = async () => view.load();
    load().catch((error) => this.handleBrokenView(error, view, route));
  }

  /** Removes the current view. Rejects if the user stays. Simultaneous calls share one result. */
  unloadView(options?: HostUnloadOptions) {
    this.leaving ??= this.takeAway(options).finally(() => {
      this.leaving = undefined;
    });
    return this.leaving;
  }

  private async takeAway(options?: HostUnloadOptions) {
    const unload = async () => {
      this.turn += 1;
      try {
        return this.shown ? await this.shown.view.unload(options) : 'nothing to unload';
      } catch (reason) {
        if (reason === DIRTY_CHECK_REJECTION) throw reason;
        console.error('The page failed to go. It is taken away all the same.', reason);
      }
    };
    const result = await goWithPage(unload, options);
    this.shown = undefined;
    showSpinner();
    return result;
  }

  /** Runs a task while the page is unmounted. Renders the page again afterwards, even if the task fails. */
  async reload<Result>(task?: () => Result) {
    const { shown } = this;
    await this.unloadView();
    const { turn } = this;
    try {
      return await task?.();
    } finally {
      if (shown && turn === this.turn) this.loadView(shown.view, shown.route);
    }
  }

  showSpinner() {
    showSpinner();
  }

  renderError(error?: Partial<Error>) {
    showError(error);
  }

  /** The hook is called before the view of a route is loaded. */
  onBeforeViewLoad(hook: RouteHook) {
    this.beforeLoadHooks = add(this.beforeLoadHooks, hook);
  }

  /** The hook is called after a view has loaded, before it is rendered. */
  beforeViewChange(hook: RouteHook) {
    this.beforeChangeHooks = add(this.beforeChangeHooks, hook);
  }

  viewChange(hook: RouteHook) {
    this.changeHooks = add(this.changeHooks, hook);
  }

  unsubscribeViewChange(hook: RouteHook) {
    this.changeHooks = this.changeHooks.filter((other) => other !== hook);
  }

  /** Rejects, so that the router opens the first screen. If that screen has failed, the user can retry. */
  private async handleMissingView(error: unknown, route: RouteInfo) {
    console.error(error);
    if (Device.hybrid) this.events.trigger(APP_SHELL_EVENTS.ChunkLoadFailed);
    if (isFirstScreen(route)) {
      this.vainTries += 1;
      const canReload = this.vainTries > 1;
      const retry = offerRetry(localize('core.pageNotLoaded'), { canReload });
      retry.then(() => this.render(route));
      return;
    }
    if (isObject(error) && isLoadFailure(error.message)) this.explain(route);
    if (Device.hybrid) throw undefined;
    if (isObject(error) && error.key === ERROR_KEYS.VIEW_NOT_FOUND) throw error;
    await ServerErrorHandler.offlineHandler();
  }

  /**
   * Tells the user why the first screen opens instead of the requested page. After a second failure of the
   * same page, offers to reload the client, since some browsers don't retry to load code that several pages
   * share.
   */
  private explain({ path, viewPath }: RouteInfo) {
    if (this.missing.has(viewPath)) offerReload(path);
    else ServerErrorHandler.offlineHandler().catch(() => {});
    this.missing.add(viewPath);
  }

  private handleBrokenView(
    error: Partial<Error> | undefined,
    view: LoadableView,
    route: RouteInfo,
  ) {
    console.error(error);
    if (this.shown?.view !== view) return;
    this.shown = undefined;
    if (isLoadFailure(error?.message)) {
      offerRetry(localize('core.pageNotLoaded')).then(() => this.loadView(view, route));
      return;
    }
    showError(error);
    if (!isUnspecified(error)) return;
    stackTraceLogger.log({
      error: `QWK-114358 ${error?.message}`,
      stack: error?.stack ?? '',
      url: location.href,
    });
  }
}

function add(hooks: readonly RouteHook[], hook: RouteHook) {
  return typeof hook === 'function' ? [...hooks, hook] : hooks;
}

function call(hooks: readonly RouteHook[], route: RouteInfo) {
  for (const hook of hooks) hook(route);
}

/** Stores the page's location in data attributes, for style sheets and client parts of other teams. */
function describePage(place: Record<string, string>) {
  const app = document.getElementById('_app');
  if (app) Object.assign(app.dataset, place);
}

function isFirstScreen({ path }: RouteInfo) {
  return splitQuery(path)[0] === splitQuery(resolveHash('').path)[0];
}
