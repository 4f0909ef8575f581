import { localize } from '@tovu/i18n';
import { StorageService } from '../../../core/storage/StorageService';
import {
  DEVICE_KEYS,
  type MobileCompanyCodes,
  type UserConfig,
} from '../../../core/user/UserConfig';
import { encodeShortName } from '../links/companyAddresses';
import { type Regions, RegionsStore } from './RegionsStore';

export interface Region {
  key: string;
  name: string;
  /**
   * The login address of the region's data center. For users of another product, the `value` of
   * `SIBLING_PRODUCT`, which is no address.
   */
  value: string;
  /** Whether the user types the data center's address, since the app's settings contain none. */
  isCustom: boolean;
}

export interface RegionChoice {
  regions: Region[];
  selectedKey?: string;
  companyName: string;
}

/** Loads the regions of the data centers, and which region and company the user has selected last. */
export async function loadChoice(userConfig?: UserConfig): Promise<RegionChoice> {
  const [codes] = await Promise.all([
    StorageService.getAsync<MobileCompanyCodes>(DEVICE_KEYS.MOBILE_COMPANY_CODES).catch(
      console.error,
    ),
    RegionsStore.init(),
  ]);
  const regions = listRegions(RegionsStore.getRegions());
  return {
    regions,
    selectedKey: findRegion(regions, userConfig?.webUrl || codes?.webUrl)?.key,
    companyName: codes?.companyShortName ?? '',
  };
}

/** The keys of labels for the data centers' regions. Regions without a label are shown by their name. */
const LABELS = new Map([
  ['Australia', 'offline.regions.australia'],
  ['Europe', 'offline.regions.europe'],
  ['North America (excl. Canada)', 'offline.regions.northAmerica'],
  ['Canada', 'offline.regions.canada'],
  ['Other', 'offline.regions.other'],
]);

function getRegionLabel(name: string) {
  const key = LABELS.get(name);
  return key ? localize(key) : name;
}

function listRegions(regions: Regions = {}): Region[] {
  return Object.entries(regions).map(([name, value]) => ({
    key: name,
    name: getRegionLabel(name),
    // Restores the data center's address that the user typed before an attempt to connect failed.
    value: value || (chosen?.key === name ? chosen.value : ''),
    isCustom: !value,
  }));
}

/** The data center region that the user has selected since this page was loaded. */
let chosen: Region | undefined;

/** Finds an address's data center region. If several have the same origin, prefers the selected one. */
function findRegion(regions: Region[], address?: string) {
  if (!address) return undefined;
  if (!URL.canParse(address)) {
    console.error(`Mobile Region Context Invalid URL: ${address}`);
    return undefined;
  }
  const { origin } = new URL(address);
  const found = regions.filter(({ value }) => value.startsWith(origin));
  return found.find(({ key }) => key === chosen?.key) ?? found[0];
}

export function getHomeAddress({ value }: Region, companyName: string) {
  const name = encodeShortName(companyName);
  return name ? value.replace('Default.login', `${name}.home`) : value;
}

/** Stores the selected region and company for the next start. */
export function storeChoice(region: Region, companyShortName: string) {
  chosen = region;
  const codes: MobileCompanyCodes = { companyShortName, webUrl: region.value.split('/ta', 1)[0] };
  return StorageService.setAsync(DEVICE_KEYS.MOBILE_COMPANY_CODES, codes);
}
