import { UserConfigService } from '../../../core/user/UserConfigService';
import { getAppSettings } from '../settings';

/**
 * Whether an address belongs to the service: to the site where the user signed in, a region, or an
 * origin that the build names. Only there may a link take the web view, or the user's ticket go.
 */
export async function isKnownSite(address: string) {
  const origin = readOrigin(address);
  if (!origin) return false;
  const { regions, ticketOrigins } = getAppSettings();
  const links = Object.values(regions).map((region) =>
    typeof region === 'string' ? region : region.link,
  );
  // A device that can't be read leaves the other sites known.
  const userConfig = await UserConfigService.loadConfig().catch(() => undefined);
  return [userConfig?.webUrl, ...links, ...ticketOrigins].some(
    (known) => readOrigin(known) === origin,
  );
}

function readOrigin(address = '') {
  try {
    const { protocol, origin } = new URL(address);
    return /^https?:$/.test(protocol) ? origin : undefined;
  } catch {
    return undefined;
  }
}
