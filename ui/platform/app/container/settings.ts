/** The names of the regions where the service has data centers. */
export const REGION_NAMES = [
  'Australia',
  'Europe',
  'North America (excl. Canada)',
  'Canada',
  'Other',
] as const;

/**
 * Login addresses by region name, in the order of the region picker. If an address is empty, the user types
 * it. A region with `brands` is only offered in the phone apps of these brands.
 */
export type RegionMap = Record<string, string | { link: string; brands: string[] }>;

/** What differs between builds of the phone app. */
export interface AppSettings {
  regions: RegionMap;
  /** Origins, besides those of the regions' login pages, that may receive the user's sign-in ticket. */
  ticketOrigins: string[];
  /** The app's number in the store for iPhones, where users can rate the app. */
  appStoreId: string;
  androidStoreAddress: string;
}

declare global {
  /** Set by a page that hosts the app, before the app starts. Overwrites the settings of the build. */
  var appSettings: Partial<AppSettings> | undefined;
}

const env = import.meta.env;

/** The origins of the data centers, such as "https://example.com", in the order of `REGION_NAMES`. */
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

/**
 * The login addresses of data centers by region. `origins` has the order of `REGION_NAMES`; regions without
 * an origin are left out.
 */
export function createRegions(origins: (string | undefined)[]): RegionMap {
  const entries = REGION_NAMES.map((name, index) => [name, origins[index]]);
  return Object.fromEntries(
    entries
      .filter(([, origin]) => origin)
      .map(([name, origin]) => [name, `${origin}/ta/Default.login?@rtm=1`]),
  );
}
