import { User } from '@tovu/runtime';
import { isSafeAddress } from '../../dom/safeAddress';
import { Device } from '../../shell/Device';
import { encodeQueryParams } from '../../text/urlUtils';
import { openPage } from '../openPage';
import { embeddingPortal } from './embeddingPortal';
import { MenuIdMapService } from './MenuIdMapService';
import {
  checkAndAppendTabs,
  getQueryStringValue,
  portalAddress,
  removeParam,
} from './portalAddress';

/** Left by pages of the older site for the next message about a to-do item. */
const TODO_ID_KEY = 'todoExternalId';

/** Tells the portal that embeds the client what happens in it. */
export const ZynPortalMessenger = {
  checkAndAppendTabs,
  removeParam,
  getQueryStringValue,

  /** From now on the portal opens what the client would open in a window. */
  start() {
    embeddingPortal.takeAddress = ZynPortalMessenger.fireDownloadEventToZyn;
  },

  /** Goes to another page, in the portal when it can. */
  async fireNavigationEvent(address: string) {
    const url = checkAndAppendTabs(address);
    if (!portalAddress.origin || !ZynPortalMessenger.shouldPostMessageToZyn()) {
      if (isSafeAddress(url)) openPage(url);
      return;
    }
    const id = await getMenuId(address);
    if (id !== undefined) post('navigation', 'portal', { url, id });
  },

  /** Whether the portal has taken the address. */
  fireDownloadEventToZyn(url: string) {
    const isTaken = ZynPortalMessenger.shouldPostMessageToZynMobileApp() || Device.brisamoApp;
    return isTaken && post('navigation', 'new_tab', { url });
  },

  fireTodoEventToZyn(id?: string) {
    if (!ZynPortalMessenger.shouldPostMessageToZyn()) return;
    const stored = sessionStorage.getItem(TODO_ID_KEY);
    sessionStorage.removeItem(TODO_ID_KEY);
    post('processed', 'notification', { data: id || stored || getQueryStringValue('id') });
  },

  /** The parameters replace those of the route. */
  async fireRouteChangeEvent(route: string, params?: Record<string, unknown>) {
    const { origin, pathname, search } = location;
    const target = params ? replaceQuery(route, params) : route;
    const menuId = await getMenuId(`${origin}${pathname}${search}#${route}`);
    if (menuId === undefined) return;
    post('state', 'update', { menuId, url: `${pathname}${search}#${target}` });
  },

  fireErrorEvent() {
    post('message', 'error', { message: 'User does not have access' });
  },

  shouldPostMessageToZyn() {
    return !(Device.zynMobileApp && User.hcm_oauth_config?.oauth_sso_enabled === true);
  },

  shouldPostMessageToZynMobileApp() {
    return Device.zynMobileApp && User.hcm_oauth_config?.oauth_sso_enabled === false;
  },
};

function replaceQuery(route: string, params: Record<string, unknown>) {
  const query = encodeQueryParams(params);
  return route.replace(/\?.*/s, '') + (query && `?${query}`);
}

/** Nothing when the portal's menu can't be loaded: such a message would lead nowhere. */
async function getMenuId(address: string) {
  try {
    await MenuIdMapService.populateMenuIdMap();
    return MenuIdMapService.getId(address);
  } catch (error) {
    console.error("The portal isn't told of a page.", error);
    return undefined;
  }
}

/** The browser delivers it to a page of the portal alone. */
function post(action: string, type: string, configuration: Record<string, string>) {
  if (!portalAddress.origin) return false;
  const message = { action, type, configuration: { serviceName: 'qwk', ...configuration } };
  window.parent.postMessage(message, portalAddress.origin);
  return true;
}
