import { User } from '@tovu/runtime';
import { HOME_REF, NavigationModel } from '../navigation/NavigationModel';
import { parseQueryString } from '../text/addressQuery';

/** A page's address within the client: `path` has the query, `ref` doesn't, like a menu entry's path. */
export interface Route {
  path: string;
  ref: string;
}

/** A route with its path split into parts, as route handlers get it. */
export interface RouteInfo extends Route {
  feature: string;
  function: string;
  view: string;
  viewPath: string;
  params: Record<string, string>;
}

/** The route for an address. Menu entries with children lead to the page of one of them. */
export function resolveRoute(address: string): Route {
  const met = new Set<string>();
  let target = address;
  while (true) {
    const [path, query] = splitQuery(target);
    if (!path) return { path: joinQuery(NavigationModel.getDefaultTab(), query), ref: '' };
    const item = NavigationModel.getNavItems(path)[0];
    // Stops at a menu entry that leads back to itself or to an earlier one.
    if (!item?.hasChildren || !item.defaultURL || met.has(path)) return { path: target, ref: path };
    met.add(path);
    target = joinQuery(item.defaultURL, query);
  }
}

/** The route for the hash of the page's address; an empty hash stands for the first screen. */
export function resolveHash(hash = location.hash): Route {
  const address = hash.replace('#', '');
  const [path, query] = splitQuery(address);
  const firstScreen = getFirstScreen();
  if ((path || firstScreen) === HOME_REF) {
    return resolveRoute(joinQuery(NavigationModel.getDefaultTab(), query));
  }
  return resolveRoute(path ? address : firstScreen);
}

/** The address of the page that the user sees first after signing in. */
export function getFirstScreen() {
  return User.first_screen?.target_url ?? '';
}

export function describeRoute({ path, ref }: Route): RouteInfo {
  const segments = splitQuery(path)[0].split('/');
  return {
    path,
    ref,
    feature: segments[0] ?? '',
    function: segments[1] ?? '',
    view: segments.at(-1) ?? '',
    viewPath: segments.slice(0, Math.max(2, segments.length - 1)).join('/'),
    params: parseQueryString(path),
  };
}

/** Splits an address before its query, which keeps its "?". */
export function splitQuery(address: string): [path: string, query: string] {
  const start = address.indexOf('?');
  return start < 0 ? [address, ''] : [address.slice(0, start), address.slice(start)];
}

function joinQuery(address: string, query: string) {
  return address.includes('?') ? address + query.replace('?', '&') : address + query;
}
