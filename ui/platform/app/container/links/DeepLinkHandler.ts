import type { Observer } from '../../../core/collections/Observer';
import { ConnectionStatusService } from '../../../core/connection/ConnectionStatusService';
import { DeviceConnectionStatus } from '../../../core/connection/DeviceConnectionStatus';
import { BiometricsService } from '../../../core/device/biometrics/BiometricsService';
import { OnlineOfflineService } from '../../../core/device/OnlineOfflineService';
import { maskSecrets } from '../../../core/errors/maskSecrets';
import { Device } from '../../../core/shell/Device';
import { StorageService } from '../../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../../core/user/UserConfig';
import { UserConfigService } from '../../../core/user/UserConfigService';
import {
  appendMobileTicket,
  encodeShortName,
  shortNameFromUrl,
  toInAppLoginUrl,
} from './companyAddresses';
import { showSplashOverlay } from './showSplashOverlay';
import { OPEN_LINK, type OpenLinkEvent, UniversalLinksService } from './UniversalLinksService';

declare global {
  /** Called by the app's native part when the phone opens the app with a link. */
  var handleOpenURL: ((address: string) => void) | undefined;
}

/** Follows the links with which the phone opens the app. */
export class DeepLinkHandlerClass {
  private onBeforeNavigate?: () => void;
  /** The latest link that hasn't been followed yet. */
  private waiting?: OpenLinkEvent;

  constructor(private readonly links: Observer = UniversalLinksService) {}

  /** `onBeforeNavigate` is called when a link arrives, also if the link has to wait. */
  init({ onBeforeNavigate }: { onBeforeNavigate?: () => void } = {}) {
    this.onBeforeNavigate = onBeforeNavigate;
    globalThis.handleOpenURL = reportAddress;
    if (Device.hybrid) this.links.subscribe(OPEN_LINK, this.handleOpenLink);
  }

  /** Follows a link, or lets it wait until the company's site can be reached. Never rejects. */
  handleOpenLink = async (link: OpenLinkEvent) => {
    this.onBeforeNavigate?.();
    this.waiting = link;
    if (DeviceConnectionStatus.getStatus() === 'offline') return;
    const hideSplashOverlay = showSplashOverlay();
    if (await isOutOfReach()) {
      hideSplashOverlay();
      return;
    }
    const address = await this.takeAddress();
    if (address) OnlineOfflineService.goOnline(address);
  };

  /** Returns the page of the waiting link, which opens when the app goes online. */
  async takeAddress() {
    const { waiting } = this;
    this.waiting = undefined;
    if (!waiting) return undefined;
    await finishPunches().catch(console.error);
    const find = waiting.event === 'OAUTH' ? findSignInPage : findCompanyPage;
    return find(waiting.url);
  }
}

function reportAddress(address: string) {
  const message =
    'App has been launched via universal links and the app does not have an existing .home page running.';
  console.error(message, maskSecrets(address));
}

async function isOutOfReach() {
  const status = await ConnectionStatusService.retrieveStatus().catch(console.error);
  return status === 'pending' || status === 'offline';
}

/** Waits until all punches are stored, since the company's site only takes over stored ones. */
async function finishPunches() {
  const userConfig = await UserConfigService.loadConfig();
  if (!userConfig?.user) return;
  const { OfflinePunchService } = await import('../punches/OfflinePunchService');
  await OfflinePunchService.getUserPunches();
}

async function findSignInPage(link: string) {
  try {
    await StorageService.setAsync(DEVICE_KEYS.IS_FIRST_SCREEN, true);
    return await appendMobileTicket(link, 'mobile_ticket');
  } catch (error) {
    console.error('The link is followed without a ticket', error);
    return link;
  }
}

/** A link without "/in-app/" names no company, so it opens as it is. */
async function findCompanyPage(link: string) {
  if (!link.includes('/in-app/')) return link;
  const address = toInAppLoginUrl(link);
  try {
    const userConfig = await UserConfigService.loadConfig();
    const name = userConfig?.company?.short_name || shortNameFromUrl(location.href);
    if (!name || isPageOf(name, address)) return await appendMobileTicket(address, 'MobileTicket');
    await forgetUser();
  } catch (error) {
    console.error('The link is followed without a ticket', error);
  }
  return address;
}

function isPageOf(shortName: string, address: string) {
  const page = `/${encodeShortName(shortName)}.login`.toLowerCase();
  return new URL(address).pathname.toLowerCase().endsWith(page);
}

/** Removes the stored user when a link leads to another company, whose site stores its own user. */
async function forgetUser() {
  await Promise.all([
    BiometricsService.removeStoredConfiguration(),
    StorageService.removeAsync(DEVICE_KEYS.USER_CONFIG),
  ]);
}

export const DeepLinkHandler = new DeepLinkHandlerClass();
