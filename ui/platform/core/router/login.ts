import { User } from '@tovu/runtime';
import { classicHost } from '../navigation/classicHost';
import { openPage } from '../navigation/openPage';
import { SessionTokens } from '../session/SessionTokens';
import { StorageService } from '../storage/StorageService';
import { parseQueryString } from '../text/addressQuery';
import { getCompanySNFromPath } from '../text/urlUtils';
import { DEVICE_KEYS, type UserConfig } from '../user/UserConfig';

/** The type of the login page, by the "Ext" parameter of the current address. */
const PAGE_KINDS = new Map([
  ['careers', 'careers'],
  ['jobs', 'careers'],
  ['preboarding', 'preboarding'],
  ['clock', 'clock'],
  ['kiosk', 'kiosk'],
]);

/** The login page of the user's company. */
export function getLoginUrl() {
  const shortName = User.company?.short_name;
  const company = shortName ? encodeURIComponent(shortName) : getCompanySNFromPath() || 'Default';
  if (classicHost.isInClassicHost()) return `/ta/${company}.login?`;
  const kind = PAGE_KINDS.get(parseQueryString(location.search).Ext ?? '') ?? 'login';
  return `/ta/${company}.${kind}?@rtm=1`;
}

/**
 * Opens the login page, which ends the session. `withMobileTicket` signs the user in again there, with the
 * ticket that the phone has stored. Otherwise, the phone's ticket is deleted.
 */
export async function toLoginPage({
  withMobileTicket = false,
  sid,
}: {
  withMobileTicket?: boolean;
  sid?: string;
} = {}) {
  const loginUrl = getLoginUrl();
  try {
    const session = encodeURIComponent(SessionTokens.getActiveSessionId() ?? 'null');
    const address = `${loginUrl}${sid ? `&sid=${encodeURIComponent(sid)}` : ''}&logout=1&ActiveSessionId=${session}`;
    if (!withMobileTicket) await forgetMobileTicket();
    openPage(withMobileTicket ? await addMobileTicket(address) : address);
  } catch (error) {
    console.error('The login page opens without its parameters.', error);
    openPage(loginUrl);
  }
}

async function addMobileTicket(address: string) {
  try {
    const { mobileToken } = await readUserConfig();
    // The ticket isn't encoded, since the service doesn't decode it.
    return mobileToken ? `${address}&MobileTicket=${mobileToken}` : address;
  } catch (error) {
    console.error('The mobile ticket could not be read.', error);
    return address;
  }
}

async function forgetMobileTicket() {
  const { mobileToken, ...userConfig } = await readUserConfig();
  if (mobileToken) await StorageService.setAsync(DEVICE_KEYS.USER_CONFIG, userConfig);
}

/** Whether the login page would sign the user in by itself. */
export async function hasMobileTicket() {
  return Boolean((await readUserConfig()).mobileToken);
}

/** Reads the stored user. The storage contains an empty text once the user has been removed. */
async function readUserConfig(): Promise<UserConfig> {
  return (await StorageService.getAsync<UserConfig | ''>(DEVICE_KEYS.USER_CONFIG)) || {};
}
