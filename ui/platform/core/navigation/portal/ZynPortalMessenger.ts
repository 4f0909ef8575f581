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

/** The key in the session storage under which pages of the classic site leave the id of a processed to-do item. */
const TODO_ID_KEY = 'todoExternalId';

/** Posts messages about the client to the portal that embeds it. */
export const ZynPortalMessenger = {
  checkAndAppendTabs,
  removeParam,
  getQueryStringValue,

  /** Lets the portal's phone app open addresses for which the client would open a window. */
  start() {
    embeddingPortal.takeAddress = ZynPortalMessenger.fireDownloadEventToZyn;
  },

  /** Opens another page, in the portal if there is one. */
  async fireNavigationEvent(address: string) {
    const url = checkAndAppendTabs(address);
    if (!portalAddress.origin || !ZynPortalMessenger.shouldPostMessageToZyn()) {
      if (isSafeAddress(url)) openPage(url);
      return;
    }
    const id = await getMenuId(address);
    if (id !== undefined) post('navigation', 'portal', { url, id });
  },

  /** Lets the portal open the address, but only in its phone app. Returns whether a message was posted. */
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

  /** Notifies the portal of the client's new route; `params` replace the query of the route. */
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

/** The id of the address's entry in the portal's menu; `undefined` if that menu can't be loaded. */
async function getMenuId(address: string) {
  try {
    await MenuIdMapService.populateMenuIdMap();
    return MenuIdMapService.getId(address);
  } catch (error) {
    console.error("The portal isn't told of a page.", error);
    return undefined;
  }
}

/** Posts a message that the browser delivers to the portal's origin only. */
function post(action: string, type: string, configuration: Record<string, string>) {
  if (!portalAddress.origin) return false;
  const message = { action, type, configuration: { serviceName: 'qwk', ...configuration } };
  window.parent.postMessage(message, portalAddress.origin);
  return true;
}
