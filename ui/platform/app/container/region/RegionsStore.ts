import { OnlineOfflineService } from '../../../core/device/OnlineOfflineService';
import { Device } from '../../../core/shell/Device';
import { StorageService } from '../../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../../core/user/UserConfig';
import { encodeShortName } from '../links/companyAddresses';
import { getAppSettings } from '../settings';

/** The login addresses of data centers by region name, in the order in which they are offered. */
export type Regions = Record<string, string>;

/** The part of a login address that is replaced to skip the question for the company. */
const NO_COMPANY = /Default\.login/i;

/** The regions where the service has data centers. Each company's site is in one of them. */
export class RegionsStoreClass {
  private regions?: Regions;
  private loading?: Promise<void>;

  /** Reads the list of regions once. Never rejects. */
  init() {
    this.loading ??= this.load();
    return this.loading;
  }

  /** Returns `undefined` until `init` has resolved. */
  getRegions() {
    return this.regions;
  }

  /** Stores the app's list of data center regions on the phone, where the company's site reads it, too. */
  async storeMobileRegions() {
    if (Device.hybrid) await StorageService.setAsync(DEVICE_KEYS.MOBILE_REGIONS, getOwnRegions());
  }

  /** The login page of a data center, or of a company there. */
  getLoginUrl(address: string, shortName?: string) {
    const name = encodeShortName(shortName);
    if (!name) return address;
    const login = address.replace(NO_COMPANY, `${name}.login`);
    return `${login}${login.includes('?') ? '&' : '?'}isRegionChange=1`;
  }

  openRegion(address: string, shortName?: string) {
    OnlineOfflineService.goOnline(this.getLoginUrl(address, shortName));
  }

  /** The region of the data center that this page comes from; empty for the phone app's own pages. */
  getCurrentRegion() {
    const [site, ...domain] = location.hostname.split('.');
    if (!site) return '';
    // Also accepts region addresses whose first part lacks or repeats its last character: "eu" for "eu1".
    const host = new RegExp([`${site}*`, ...domain].join('.'));
    const regions = Object.entries(this.regions ?? getOwnRegions());
    return regions.find(([, address]) => host.test(address))?.[0] ?? '';
  }

  private async load() {
    const key = DEVICE_KEYS.MOBILE_REGIONS;
    const stored =
      Device.hybrid && (await StorageService.getAsync<Regions>(key).catch(console.error));
    this.regions = stored || getOwnRegions();
  }
}

/** The data center regions in the build's settings. The phone app leaves out those of other brands. */
function getOwnRegions(): Regions {
  const brand = Device.brand ?? 'pelkor';
  return Object.fromEntries(
    Object.entries(getAppSettings().regions).flatMap(([name, region]) => {
      if (typeof region === 'string') return [[name, region]];
      return !Device.hybrid || region.brands.includes(brand) ? [[name, region.link]] : [];
    }),
  );
}

export const RegionsStore = new RegionsStoreClass();
