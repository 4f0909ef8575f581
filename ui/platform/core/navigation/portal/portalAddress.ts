import { removeQueryPartFromUrl } from '../../text/addressQuery';
import { decodePiece } from '../../text/decodePiece';

/** Where the portal lives that may embed the client. Set at start, from the build's settings. */
export const portalAddress = {
  /** A part of the page's address by which one in the portal is recognised. */
  hostMarker: import.meta.env.VITE_PORTAL_HOST_MARKER ?? '',
  /** Messages go to a page of this origin only. */
  origin: import.meta.env.VITE_PORTAL_ORIGIN ?? '',
};

export function isPortalEmbedded() {
  const { hostMarker } = portalAddress;
  return hostMarker !== '' && location.href.includes(hostMarker);
}

/** The address as the portal wants it: with tabs, and without its own parameter. */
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

/** Nothing for an address without a query. What follows the "#" stays as it is. */
export function removeParam(name: string, address: string) {
  const [page, fragment] = splitFragment(address);
  return page.includes('?') ? removeQueryPartFromUrl(page, name) + fragment : undefined;
}

/** The fragment keeps its "#". */
function splitFragment(address: string): [page: string, fragment: string] {
  const start = address.indexOf('#');
  return start < 0 ? [address, ''] : [address.slice(0, start), address.slice(start)];
}

/** A parameter of the page's hash, whatever the case of its name; the last one counts. */
export function getQueryStringValue(name: string) {
  const wanted = encodeURIComponent(name).toLowerCase();
  const parts = location.hash.split(/[?&]/).slice(1);
  const part = parts.findLast((text) => text.toLowerCase().startsWith(`${wanted}=`));
  return decodePiece(part?.slice(wanted.length + 1) ?? '');
}
