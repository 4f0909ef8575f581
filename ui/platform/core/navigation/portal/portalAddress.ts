import { removeQueryPartFromUrl } from '../../text/addressQuery';
import { decodePiece } from '../../text/decodePiece';

/** The addresses of the website that may embed the client. Set at start, from the build's settings. */
export const portalAddress = {
  /** A part of the page's address that shows that another website embeds the client. */
  hostMarker: import.meta.env.VITE_PORTAL_HOST_MARKER ?? '',
  /** The origin of the website that embeds the client, the only one that messages are posted to. */
  origin: import.meta.env.VITE_PORTAL_ORIGIN ?? '',
};

export function isPortalEmbedded() {
  const { hostMarker } = portalAddress;
  return hostMarker !== '' && location.href.includes(hostMarker);
}

/** Prepares an address for the website around the client: adds "showtabs=true", removes "navlink". */
export function checkAndAppendTabs(address: string) {
  const [page, fragment] = splitFragment(removeParam('navlink', address) ?? address);
  return addTabs(page) + fragment;
}

function addTabs(page: string) {
  if (page.includes('showtabs=true')) return page;
  const frameset = 'InFrameset=1';
  if (page.includes(frameset)) return page.replace(frameset, `${frameset}&showtabs=true`);
  return `${page}${page.includes('?') ? '&' : '?'}showtabs=true`;
}

/** Removes a parameter before the "#". `undefined` for an address without a query. */
export function removeParam(name: string, address: string) {
  const [page, fragment] = splitFragment(address);
  return page.includes('?') ? removeQueryPartFromUrl(page, name) + fragment : undefined;
}

/** Splits an address at its first "#", which stays with the fragment. */
function splitFragment(address: string): [page: string, fragment: string] {
  const start = address.indexOf('#');
  return start < 0 ? [address, ''] : [address.slice(0, start), address.slice(start)];
}

/** The last parameter of that name in the page's hash, whether in upper or lower case. */
export function getQueryStringValue(name: string) {
  const wanted = encodeURIComponent(name).toLowerCase();
  const parts = location.hash.split(/[?&]/).slice(1);
  const part = parts.findLast((text) => text.toLowerCase().startsWith(`${wanted}=`));
  return decodePiece(part?.slice(wanted.length + 1) ?? '');
}
