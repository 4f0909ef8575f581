import type { Company, UserRecord } from '@tovu/runtime';
import type { AccountTimezone, EinRecord, PunchConfig } from './PunchConfig';

/** What the client's online pages store on the phone about the user. Any field may be missing. */
export interface UserConfig {
  /** Scheme and host of the company's website. */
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

/** The company and its region (the data center) that the user last entered in the phone app. */
export interface MobileCompanyCodes {
  /** The company's short name, as the user has typed it. */
  companyShortName?: string;
  /** The address of the region's data center, without the path of its login page. */
  webUrl?: string;
}

/** The key under which the phone stores the last NFC tag event, for the client's online pages. */
export const NFC_EVENTS = { NFC_EVENT: 'NFC_EVENT' } as const;

/**
 * The keys under which `StorageService` stores data on the phone. After a key that ends in a colon comes an
 * id: for punches the `person_id` (or else the `userId`), for all others the `userId`.
 */
export const DEVICE_KEYS = {
  /** The `UserConfig`, which the client's online pages store on the phone after a sign-in. */
  USER_CONFIG: 'userConfig',
  /** The company and region (data center) that the user last entered, as `MobileCompanyCodes`. */
  MOBILE_COMPANY_CODES: 'MOBILE_COMPANY_CODES',
  /** The addresses of the data centers' login pages, by region name. */
  MOBILE_REGIONS: 'mobile-regions',
  /** Clock punches made without a network, oldest first. The client's online pages take them over. */
  PUNCHES: 'punches:',
  /** The `EinRecord` chosen on the offline clock. */
  CURRENT_EIN: 'currentEin:',
  /** `{ status, clocked_in }`: whether the user was at work when the phone was last online. */
  ATTENDANCE: 'attendance',
  /** Recently used cost centers of the time clock, by employer, stored by the client's online pages. */
  USER_CC_MRU: 'ccMru:',
  CC_MRU: 'ccMru',
  CLOCK_CC: 'clockCC',
  /** The company's logo as a data address, like the user's picture in `USER_PICTURE`. */
  LOGO: 'logo:',
  USER_PICTURE: 'userpic:',
  APP_REVIEW_SETTINGS: 'app-review-settings',
  /** True when a sign-in link has just been followed; read by the client's online pages. */
  IS_FIRST_SCREEN: 'IS_FIRST_SCREEN',
  ...NFC_EVENTS,
  BIOMETRICS_CONFIGURATION: 'biometrics_configuration',
} as const;
