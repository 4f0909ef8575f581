import { OnlineOfflineService } from '../../../core/device/OnlineOfflineService';
import { Device } from '../../../core/shell/Device';
import { StorageService } from '../../../core/storage/StorageService';
import { DEVICE_KEYS } from '../../../core/user/UserConfig';
import { encodeShortName } from '../links/companyAddresses';
import { getAppSettings } from '../settings';

/** Login addresses by region name, in the order in which they are offered. */
export type Regions = Record<string, string>;

/** The page of a login address that asks for the company. */
const NO_COMPANY = /Default\.login/i;

/** The regions where the service runs. */
export class RegionsStoreClass {
  private regions?: Regions;
  private loading?: Promise<void>;

  /** Reads the list once. Never rejects. */
  init() {
    this.loading ??= this.load();
    return this.loading;
  }

  /** Nothing before `init` is done. */
  getRegions() {
    return this.regions;
  }

  /** Leaves the list of this build on the phone, where the company's site finds it too. */
  async storeMobileRegions() {
    if (Device.hybrid) await StorageService.setAsync(DEVICE_KEYS.MOBILE_REGIONS, getOwnRegions());
  }

  /** The login page of a company, for someone who comes from another region. */
  getLoginUrl(address: string, shortName?: string) {
    const name = encodeShortName(shortName);
    if (!name) return address;
    const login = address.replace(NO_COMPANY, `${name}.login`);
    return `${login}${login.includes('?') ? '&' : '?'}isRegionChange=1`;
  }

  openRegion(address: string, shortName?: string) {
    OnlineOfflineService.goOnline(this.getLoginUrl(address, shortName));
  }

  /** The name of the region that this page belongs to; empty for the app's own pages. */
  getCurrentRegion() {
    const [site, ...domain] = location.hostname.split('.');
    if (!site) return '';
    // The machines of a region share its name but for the last character's repetitions.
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

/** Those of this build that the shell's brand offers. */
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
