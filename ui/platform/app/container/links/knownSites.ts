import { UserConfigService } from '../../../core/user/UserConfigService';
import { getAppSettings } from '../settings';

/**
 * Whether an address belongs to the service: to the site where the user has signed in, to a region, or to
 * another origin in the build's settings. Only these sites may be opened by links, and receive the user's
 * ticket.
 */
export async function isKnownSite(address: string) {
  const origin = readOrigin(address);
  if (!origin) return false;
  const { regions, ticketOrigins } = getAppSettings();
  const links = Object.values(regions).map((region) =>
    typeof region === 'string' ? region : region.link,
  );
  // If the stored user can't be read, links to that user's own site are refused. Links to the other sites of
  // the service still work.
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
