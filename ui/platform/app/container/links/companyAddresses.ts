import { UserConfigService } from '../../../core/user/UserConfigService';
import { isKnownSite } from './knownSites';

/** Encodes a company's short name as a segment of a path. Returns an empty text for a blank name. */
export function encodeShortName(name = '') {
  return encodeURIComponent(name.trim());
}

/** The company's short name in the address of its login or home page. */
export function shortNameFromUrl(address: string) {
  return /\/ta\/([^/?#]+)\.(?:login|home)/.exec(address)?.[1];
}

const IN_APP_LINK = /^(.*)\/in-app\/([^/?#]*)\/?(.*)$/s;
const CLASSIC_PAGE = /\.(?:login|home|hcm)$/;

/**
 * Converts an in-app link to the address of the company's login page, which then opens the link's target. The
 * link names the target in its path, ".../in-app/acme/home/x", or in its hash, ".../in-app/acme.home#home/x".
 */
export function toInAppLoginUrl(link: string) {
  const [, site = '', page = '', path = ''] = IN_APP_LINK.exec(link) ?? [];
  const name = page.replace(CLASSIC_PAGE, '');
  const target = name === page ? path : link.split('#')[1];
  const address = `${site}/${name}.login?@rtm=1`;
  return target ? `${address}&TargetUrl=${encodeURIComponent(target)}` : address;
}

/** Adds the stored sign-in ticket, if there is one, to an address of the service. */
export async function appendMobileTicket(address: string, name: string) {
  if (!name) throw new Error('Name of parameter for mobile ticket cannot be empty');
  const userConfig = await UserConfigService.loadConfig();
  if (!userConfig?.mobileToken || !(await isKnownSite(address))) return address;
  const [, page = '', hash = ''] = /^([^#]*)(.*)$/s.exec(address) ?? [];
  const separator = page.includes('?') ? '&' : '?';
  // The sign-in ticket is added as it is stored, since the service doesn't decode it.
  return `${page}${separator}${name}=${userConfig.mobileToken}${hash}`;
}
