/** The regions of the service, as the picker names them. */
export const REGION_NAMES = [
  'Australia',
  'Europe',
  'North America (excl. Canada)',
  'Canada',
  'Other',
] as const;

/**
 * Login addresses by region name, in the picker's order. An empty one is typed by the user; a record
 * is offered by shells of the named brands only.
 */
export type RegionMap = Record<string, string | { link: string; brands: string[] }>;

/** What differs between builds of the phone app. */
export interface AppSettings {
  regions: RegionMap;
  /** Origins besides those of the regions that may receive the user's ticket. */
  ticketOrigins: string[];
  /** Where the app can be rated: its number in the store of iPhones, its address in Android's. */
  appStoreId: string;
  androidStoreAddress: string;
}

declare global {
  /** A page that hosts the app may set these before the start; they win over the build's. */
  var appSettings: Partial<AppSettings> | undefined;
}

const env = import.meta.env;

/** In the order of `REGION_NAMES`; each as scheme and host. */
const REGION_ORIGINS = [
  env.VITE_REGION_AUSTRALIA,
  env.VITE_REGION_EUROPE,
  env.VITE_REGION_NORTH_AMERICA,
  env.VITE_REGION_CANADA,
  env.VITE_REGION_OTHER,
];

export function getAppSettings(): AppSettings {
  return {
    regions: createRegions(REGION_ORIGINS),
    ticketOrigins: (env.VITE_TICKET_ORIGINS ?? '').split(' ').filter(Boolean),
    appStoreId: env.VITE_APP_STORE_ID ?? '',
    androidStoreAddress: env.VITE_ANDROID_STORE_ADDRESS ?? '',
    ...globalThis.appSettings,
  };
}

/** The regions whose origins are given, in the order of `REGION_NAMES`. */
export function createRegions(origins: (string | undefined)[]): RegionMap {
  const entries = REGION_NAMES.map((name, index) => [name, origins[index]]);
  return Object.fromEntries(
    entries
      .filter(([, origin]) => origin)
      .map(([name, origin]) => [name, `${origin}/ta/Default.login?@rtm=1`]),
  );
}
