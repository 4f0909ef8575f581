import { BASE_URL } from '../../core/http/serviceAddress';

/**
 * Converts an address from an AI agent to a path below the service's base address, with its query. Returns
 * `undefined` for any other address, since requests contain the user's session, which must not go elsewhere.
 */
export function findRestPath(address: unknown) {
  if (typeof address !== 'string' || !address) return undefined;
  const target = `${BASE_URL}/${address.replace(/^\/+/, '')}`;
  const { pathname, search } = new URL(target, location.origin);
  // Also checks the path with decoded slashes, since some web servers decode them before resolving it.
  const decoded = new URL(pathname.replaceAll(/%2f|%5c/gi, '/'), location.origin).pathname;
  const isBelow = [pathname, decoded].every((path) => path.startsWith(`${BASE_URL}/`));
  return isBelow ? pathname.slice(BASE_URL.length) + search : undefined;
}
