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

  /** Lets the phone app that embeds the client open addresses that would otherwise open a new window. */
  start() {
    embeddingPortal.takeAddress = ZynPortalMessenger.fireDownloadEventToZyn;
  },

  /** Opens another page. If a website embeds the client, that website opens the page. */
  async fireNavigationEvent(address: string) {
    const url = checkAndAppendTabs(address);
    if (!portalAddress.origin || !ZynPortalMessenger.shouldPostMessageToZyn()) {
      if (isSafeAddress(url)) openPage(url);
      return;
    }
    const id = await getMenuId(address);
    if (id !== undefined) post('navigation', 'portal', { url, id });
  },

  /** Lets the phone app that embeds the client open the address. Returns false without such an app. */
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

  /** Notifies the website that embeds the client of a new route. `params` replace the route's query. */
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

/** The id of the address in the embedding website's menu; `undefined` if the menu can't be loaded. */
async function getMenuId(address: string) {
  try {
    await MenuIdMapService.populateMenuIdMap();
    return MenuIdMapService.getId(address);
  } catch (error) {
    console.error("The portal isn't told of a page.", error);
    return undefined;
  }
}

/** Posts a message that only the website that embeds the client can receive. */
function post(action: string, type: string, configuration: Record<string, string>) {
  if (!portalAddress.origin) return false;
  const message = { action, type, configuration: { serviceName: 'qwk', ...configuration } };
  window.parent.postMessage(message, portalAddress.origin);
  return true;
}
