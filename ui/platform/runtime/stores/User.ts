import { copyFields } from '../objects/objectUtils';
import { DEFAULT_THEME_NAME } from '../theme/constants';
import { getPageLocale } from './pageLocale';

export interface UserLocale {
  id?: string;
  date_format?: string;
  decimal_separator?: string;
  group_separator?: string;
  /** Whether total time is shown as decimal hours. */
  total_time_decimal?: boolean;
  /** Whether times are shown on a 12-hour clock. */
  time_of_day_am_pm?: boolean;
  currency_code?: string;
  currency_symbol?: string;
  /** Whether amounts are shown with the currency's code instead of its symbol. */
  use_currency_code?: boolean;
  employee_currency_code?: string;
  employee_currency_symbol?: string;
  /** The separator between the fields of exported tables. */
  csv_field_delimiter?: string;
}

export interface Company {
  id?: number | string;
  name?: string;
  short_name?: string;
  /** The title of the home page. */
  head_message?: string;
  type?: string;
  /** Names of the feature toggles that are on. */
  toggles?: string[];
  multi_currency_enabled?: boolean;
  orvantis_rebranding_enabled?: boolean;
}

export interface Preference {
  name: string;
  value: unknown;
}

/** The service's record of the signed-in user, as far as the client reads it. */
export interface UserRecord {
  account_id?: number | string | null;
  /** The user's account id in records that are stored on the phone. */
  userId?: number | string;
  person_id?: number | string;
  first_name?: string;
  last_name?: string;
  full_name?: string;
  /** The user's initials. */
  abbr?: string;
  primary_email?: string;
  photo_href?: string;
  ein?: { id?: number | string; name?: string; [field: string]: unknown } | null;
  company?: Company;
  locale?: UserLocale;
  company_locales?: { id: string; locale_id: number | string; [field: string]: unknown }[];
  timezone?: { name?: string; display_name?: string; [field: string]: unknown };
  /** The id of the first day of the week, such as "MON". */
  first_week_day?: string;
  /** The first day of the week as an ISO number, from 1 (Monday) to 7. */
  firstWeekDayNumber?: number;
  first_screen?: { target_url?: string; [field: string]: unknown };
  preferences?: Preference[];
  sub_systems?: string[];
  manager?: unknown;
  security_items?: Record<string, unknown>;
  session?: { id?: string | null; remote?: boolean };
  roles?: unknown;
  role_profile?: unknown;
  announcements?: unknown;
  licenses?: unknown;
  hcm_oauth_config?: { oauth_sso_enabled?: boolean };
  logged_in_with_google?: boolean;
  show_personal_experience?: boolean;
  is_applicant?: boolean;
  /** The installation of the service on which the user works. */
  environment?: { pod?: string };
  navix_search_sources?: unknown;
  _links?: Record<string, { href?: string } | undefined>;
}

export interface UserClass extends UserRecord {
  theme: string;
}

export class UserClass {
  constructor() {
    this.account_id = null;
    this.locale = { id: getPageLocale() };
    this.theme = document.documentElement.dataset.theme || DEFAULT_THEME_NAME;
    this.session = { id: null, remote: false };
  }

  set(values: Partial<UserRecord>) {
    copyFields(this, values);
  }

  isToggleEnabled(name: string) {
    return this.company?.toggles?.includes(name) ?? false;
  }

  getPreference(name: string) {
    return this.preferences?.find((preference) => preference.name === name);
  }

  /** Inverts a preference on this page only. The service isn't notified. */
  togglePreference(name?: string) {
    const current = name ? this.getPreference(name) : undefined;
    if (!current) return;
    this.preferences = this.preferences?.map((preference) =>
      preference === current ? { ...preference, value: !preference.value } : preference,
    );
  }

  getEECurrencyCode() {
    return this.locale?.employee_currency_code || this.locale?.currency_code || '';
  }

  /** The employee's symbol may be empty on purpose. If it is missing, the company's symbol is used. */
  getEECurrencySymbol() {
    if (this.locale?.employee_currency_symbol === '') return '';
    return this.locale?.employee_currency_symbol || this.locale?.currency_symbol || '';
  }

  get isMultiCurrencyEnabled() {
    return Boolean(this.company?.multi_currency_enabled);
  }

  get isPartnerCompany() {
    return this.company?.type === 'Partner Company';
  }

  get isOrvantisRebrandingEnabled() {
    return Boolean(this.company?.orvantis_rebranding_enabled);
  }
}

/** The signed-in user. */
export const User = new UserClass();
