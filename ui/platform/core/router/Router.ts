import { User } from '@tovu/runtime';
import { encodeQueryParams } from '../text/urlUtils';
import { DIRTY_CHECK_REJECTION } from '../unsavedChanges/LeaveGuard';
import { getLoginUrl, toLoginPage } from './login';
import { type HistoryState, PageEntry } from './PageEntry';
import { current, RouteReader } from './RouteReader';
import {
  describeRoute,
  getFirstScreen,
  type Route,
  type RouteInfo,
  resolveHash,
  resolveRoute,
} from './routes';
import { runHandlerChain } from './runHandlerChain';

export type { HistoryState, RouteInfo };
/** With this reason a handler rejects when the user stays on the current page. */
export { DIRTY_CHECK_REJECTION };

type RouteParams = Record<string, unknown>;
type LeaveHandler = (isSkipDirtyChecking: boolean) => unknown;
type RouteHandler = (route: RouteInfo, isSkipDirtyChecking: boolean) => unknown;
type RestoreHandler = (route: RouteInfo) => unknown;

/**
 * Shows the page that the hash of the address names: "#feature/function/view?query".
 *
 * A route change takes two steps. First, handlers check whether the user may leave the current page; further
 * changes wait for the same check. Then the page at the history's current position is rendered.
 */
export class RouterClass extends RouteReader {
  readonly toLoginPage = toLoginPage;

  private readonly entry = new PageEntry();
  private leaveHandlers: readonly LeaveHandler[] = [];
  private replaceHandlers: readonly (() => unknown)[] = [];
  private routeHandlers: readonly RouteHandler[] = [];
  private restoreHandlers: readonly RestoreHandler[] = [];
  /** Pending while the handlers check whether the user may leave the page. */
  private leaving?: Promise<void>;
  /** True while `navigate` sets the hash; it completes the new history entry itself. */
  private isNavigating = false;
  /** Counts the rendered pages, so that a failure of an earlier page is ignored. */
  private turn = 0;

  get loginUrl() {
    return getLoginUrl();
  }

  /** Shows the first page, and from then on the page of each new address. */
  init() {
    this.entry.start();
    // Both events are needed: moving between entries with the same hash fires only "popstate", and on a page
    // that is still loading "hashchange" comes first.
    window.addEventListener('popstate', this.handleMove);
    window.addEventListener('hashchange', this.handleMove);
    this.show();
  }

  stop() {
    window.removeEventListener('popstate', this.handleMove);
    window.removeEventListener('hashchange', this.handleMove);
  }

  /**
   * Marks the first page that the client shows, where Back is disabled. An existing mark stays. When a later page
   * is reloaded, the history still leads back from it.
   */
  checkFirstScreen() {
    const { isFirstScreen = this.entry.isFirst() } = this.getState();
    this.update(this.getParams(), { isFirstScreen });
  }

  navigate(address: string, state?: HistoryState, isSkipDirtyChecking = false) {
    const { path } = resolveRoute(address);
    const next = { isLinked: true, ...state };
    const { href } = location;
    this.entry.locate();
    this.isNavigating = true;
    location.hash = path;
    this.isNavigating = false;
    if (location.href === href) {
      if (state) this.entry.write(next);
      return;
    }
    current.isSkipDirtyChecking = isSkipDirtyChecking;
    this.entry.push(next);
  }

  /** Shows another page in place of this one, without a new entry in the history. */
  async replace({ to, state }: { to: string; state?: HistoryState }) {
    try {
      await this.leave(() => runHandlerChain(this.replaceHandlers));
    } catch (reason) {
      console.error('Failed route replacement.', reason);
      this.restore();
      return;
    }
    // Changes the address only if the user hasn't opened another page while the handlers ran.
    if (this.entry.isCurrent()) this.overwrite(to, state);
    this.show({ isReplacement: true });
  }

  private overwrite(address: string, state?: HistoryState) {
    const first = this.isFirstScreen() && { isFirstScreen: true };
    this.entry.write({ ...state, ...first }, toAddress(resolveRoute(address).path));
  }

  back({ times = 1 }: { times?: number } = {}) {
    history.go(-times);
  }

  goToFirstScreen() {
    this.navigate(getFirstScreen());
  }

  /** Changes the query of the address and the state of the history entry. The page isn't rendered again. */
  update(params?: RouteParams | null, state?: HistoryState, isStateCleared = false) {
    const previous = isStateCleared && !state ? {} : this.getState();
    const next = state?._id ? state : { ...previous, ...state };
    const isFirstScreen = Boolean(next.isFirstScreen);
    if (!params) {
      this.entry.write({ ...next, isFirstScreen });
      return;
    }
    const query = encodeQueryParams(params);
    const path = this.getPathWithoutQuery() + (query && `?${query}`);
    this.entry.write({ ...next, isFirstScreen }, toAddress(path));
    if (isFirstScreen) keepFirstScreen(path);
    this.enter(resolveRoute(path));
  }

  removeParams(names: readonly string[] = []) {
    if (!current.params) return;
    const kept = Object.entries(current.params).filter(([name]) => !names.includes(name));
    this.update(Object.fromEntries(kept));
  }

  addParams(params: RouteParams = {}, state?: HistoryState, isStateCleared?: boolean) {
    this.update({ ...this.getParams(), ...params }, state, isStateCleared);
  }

  /** Replaces the hash of the address; with `isRouted`, also renders its page. */
  async updateLocation(hash: string, isRouted = false) {
    if (isRouted && !(await this.mayLeave(false))) return;
    if (this.entry.isCurrent()) {
      const { params } = this.enter(resolveRoute(hash));
      this.update(params, { ...this.getState(), _id: Date.now() });
    }
    if (isRouted) this.show();
  }

  /** Resets the address to that of the current page when the user stays on it. */
  restore() {
    // Does nothing while the address is being reset, since several route changes can be refused at once.
    if (current.silent) return;
    current.silent = true;
    if (!this.entry.returnTo()) this.arrive();
  }

  getState(): HistoryState {
    return this.entry.read();
  }

  getStateProperty<Name extends keyof HistoryState>(name: Name): HistoryState[Name] {
    return this.getState()[name];
  }

  isFirstScreen() {
    return Boolean(this.getState().isFirstScreen);
  }

  /** Registers a handler that removes the current page, or rejects with `DIRTY_CHECK_REJECTION` to keep it. */
  onBeforeRouteChange(handler: LeaveHandler) {
    this.leaveHandlers = add(this.leaveHandlers, handler);
  }

  /** Registers a handler that runs before `replace`. If it rejects, the user stays on the page. */
  onBeforeReplaceRoute(handler: () => unknown) {
    this.replaceHandlers = add(this.replaceHandlers, handler);
  }

  /** Registers a handler that renders a route's page. If it fails, the user's start page opens instead. */
  routeChange(handler: RouteHandler) {
    this.routeHandlers = add(this.routeHandlers, handler);
  }

  removeRouteChange(handler: RouteHandler) {
    this.routeHandlers = this.routeHandlers.filter((other) => other !== handler);
  }

  /** Registers a handler for when the user stays on a page after all, and its address is restored. */
  onRouteRestored(handler: RestoreHandler) {
    this.restoreHandlers = add(this.restoreHandlers, handler);
  }

  offRouteRestored(handler: RestoreHandler) {
    this.restoreHandlers = this.restoreHandlers.filter((other) => other !== handler);
  }

  private readonly handleMove = ({ type }: Event) => {
    // Reads the position in the history at once, since a script may change the address again soon.
    if (!this.isNavigating) this.entry.locate();
    queueMicrotask(() => this.follow(type === 'popstate'));
  };

  private follow(isTraversal: boolean) {
    const isSkipDirtyChecking = current.isSkipDirtyChecking;
    current.isSkipDirtyChecking = false;
    this.entry.locate();
    if (this.leaving) return;
    if (current.silent) {
      if (this.entry.isCurrent()) this.arrive();
      else if (isTraversal) this.entry.returnTo();
    } else if (resolveHash().path === current.path) {
      this.entry.take();
    } else {
      this.change(isSkipDirtyChecking);
    }
  }

  private async change(isSkipDirtyChecking: boolean) {
    if (await this.mayLeave(isSkipDirtyChecking)) this.show({ isSkipDirtyChecking });
  }

  private async mayLeave(isSkipDirtyChecking: boolean) {
    try {
      await this.leave(() => runHandlerChain(this.leaveHandlers, isSkipDirtyChecking));
    } catch (reason) {
      if (reason === DIRTY_CHECK_REJECTION) {
        this.restore();
        return false;
      }
      // An error while the page is removed is only logged, since it must not keep the user on the page.
      console.error('Failed to leave the page.', reason);
    }
    return true;
  }

  private leave(ask: () => Promise<void>) {
    this.leaving ??= ask().finally(() => {
      this.leaving = undefined;
    });
    return this.leaving;
  }

  /** Renders the page at the history's current position. */
  private show({ isReplacement = false, isSkipDirtyChecking = false } = {}) {
    const last = this.entry.take();
    const route = this.enter(resolveHash());
    this.identify();
    this.turn += 1;
    const { turn } = this;
    runHandlerChain(this.routeHandlers, route, isSkipDirtyChecking).catch((reason) => {
      if (turn !== this.turn) return;
      if (isReplacement) {
        console.error('Failed route load after replacement.', reason);
      } else if (reason === DIRTY_CHECK_REJECTION) {
        this.entry.giveBack(last);
        this.restore();
      } else {
        console.error('Failed route change. Restoring navigating to first screen', reason);
        this.fallBack();
      }
    });
  }

  /** Shows the user's start page in the history entry of a failed page, so that Back doesn't lead there. */
  private fallBack() {
    const firstScreen = getFirstScreen();
    if (!this.entry.isCurrent() || resolveRoute(firstScreen).path === current.path) return;
    this.overwrite(firstScreen);
    this.show();
  }

  private arrive() {
    current.silent = false;
    this.entry.settle();
    const route = this.enter(resolveHash());
    this.identify();
    runHandlerChain(this.restoreHandlers, route).catch((reason) => {
      console.error('Failed route restore.', reason);
    });
  }

  private enter(route: Route) {
    const info = describeRoute(route);
    const { function: func, ...fields } = info;
    Object.assign(current, fields, { func });
    current.routes.push(info.path);
    return info;
  }

  /** Gives the history entry an id when its page is first shown. */
  private identify() {
    const state = this.getState();
    const _id = state._id ?? Date.now();
    if (!state._id) this.entry.write({ ...state, _id });
    current.recentRoutesIds = [...current.recentRoutesIds, _id].slice(-2);
  }
}

function add<Handler>(handlers: readonly Handler[], handler: Handler) {
  return typeof handler === 'function' ? [...handlers, handler] : handlers;
}

/** The page's whole address with another hash. */
function toAddress(hash: string) {
  return new URL(`#${hash}`, location.href).href;
}

/** Remembers the query of the user's start page, so that it opens with the same parameters next time. */
function keepFirstScreen(path: string) {
  const firstScreen = getFirstScreen();
  if (!firstScreen || !path.includes(firstScreen)) return;
  if (resolveRoute(path).ref !== resolveRoute(firstScreen).ref) return;
  User.set({ first_screen: { ...User.first_screen, target_url: path } });
}

export const Router = new RouterClass();
