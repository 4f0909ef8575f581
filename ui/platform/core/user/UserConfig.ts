import type { Company, UserRecord } from '@tovu/runtime';
import type { AccountTimezone, EinRecord, PunchConfig } from './PunchConfig';

/** What the company's site keeps on the phone about the signed-in user. Anything may be missing. */
export interface UserConfig {
  /** Scheme and host of the company's site. */
  webUrl?: string;
  /** A ticket that signs in at the company's home page. */
  mobileToken?: string;
  is_mobile_authentication_external?: boolean;
  session?: { sid?: string };
  user?: StoredUser;
  company?: Company;
  timezone?: AccountTimezone;
  /** `ampm`: the offline clock shows 12-hour times. */
  config?: { ampm?: boolean };
  punchConfig?: PunchConfig;
}

export interface StoredUser extends UserRecord {
  /** The user's default employer. */
  ein?: EinRecord | null;
}

/** The company and the region that the user has last entered in the region picker. */
export interface MobileCompanyCodes {
  /** The company's short name, as the user has typed it. */
  companyShortName?: string;
  /** The region's address up to its first "/ta". */
  webUrl?: string;
}

/** The storage key under which the NFC bridge leaves the last tag event for the company's site. */
export const NFC_EVENTS = { NFC_EVENT: 'NFC_EVENT' } as const;

/**
 * The keys under which `StorageService` stores data on the phone. After a key that ends in a colon comes an
 * id: for punches the `person_id` (or else the `userId`), for all others the `userId`.
 */
export const DEVICE_KEYS = {
  /** `UserConfig`, written by the company's site. */
  USER_CONFIG: 'userConfig',
  /** The company and region last entered in the region picker, as `MobileCompanyCodes`. */
  MOBILE_COMPANY_CODES: 'MOBILE_COMPANY_CODES',
  /** The addresses of the login pages, by region name. */
  MOBILE_REGIONS: 'mobile-regions',
  /** Offline punches, oldest first; the company's site takes them over. */
  PUNCHES: 'punches:',
  /** The `EinRecord` chosen on the offline clock. */
  CURRENT_EIN: 'currentEin:',
  /** `{ status, clocked_in }`: the last attendance that the company's site saw. */
  ATTENDANCE: 'attendance',
  /** Recently used cost centers of the time clock, by employer; written by the company's site. */
  USER_CC_MRU: 'ccMru:',
  CC_MRU: 'ccMru',
  CLOCK_CC: 'clockCC',
  /** The company's logo as a data address, like the user's picture in `USER_PICTURE`. */
  LOGO: 'logo:',
  USER_PICTURE: 'userpic:',
  APP_REVIEW_SETTINGS: 'app-review-settings',
  /** True when a sign-in link has just been followed; read by the company's site. */
  IS_FIRST_SCREEN: 'IS_FIRST_SCREEN',
  ...NFC_EVENTS,
  BIOMETRICS_CONFIGURATION: 'biometrics_configuration',
} as const;
