import { BASE_URL } from '../../core/http/serviceAddress';

/**
 * The path below the REST base that an agent names, with its query as it is. Nothing when it leads out of
 * there, since requests carry the user's session.
 */
export function findRestPath(address: unknown) {
  if (typeof address !== 'string' || !address) return undefined;
  const target = `${BASE_URL}/${address.replace(/^\/+/, '')}`;
  const { pathname, search } = new URL(target, location.origin);
  // Some servers decode these before they follow a path.
  const decoded = new URL(pathname.replaceAll(/%2f|%5c/gi, '/'), location.origin).pathname;
  const isBelow = [pathname, decoded].every((path) => path.startsWith(`${BASE_URL}/`));
  return isBelow ? pathname.slice(BASE_URL.length) + search : undefined;
}
