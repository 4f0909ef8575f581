import { type Company, Config, User, type UserLocale, type UserRecord } from '@tovu/runtime';
import { formatPattern, setDateLocale } from '../dates/datePatterns';
import { getIsoWeekDayNumberById } from '../dates/weekdays';
import { RUNTIME_EVENTS, RuntimeEvents } from '../events/RuntimeEvents';
import { PAGE_LOCALE } from '../i18n/localize';
import { classicHost } from '../navigation/classicHost';

/** The user as the service sends them. */
export interface ServerUser extends UserRecord {
  company?: ServerCompany;
}

interface ServerCompany extends Company {
  enabled_feature_toggles?: string[];
}

/** The client's feature names, by the service's codes for the features. */
const FEATURES = new Map([
  ['HR', 'hr'],
  ['PR', 'pay'],
  ['TA', 'time'],
]);

/** Turns the service's record of the user into `User` and `Config`. */
export const SessionTransform = {
  /** Sets `User` and `Config`, and publishes `USER_INIT`. */
  user(record: ServerUser) {
    // Set even if it is `undefined`, so that `User` loses a photo that has been removed.
    record.photo_href = record.photo_href || undefined;
    record.firstWeekDayNumber = getIsoWeekDayNumberById(record.first_week_day ?? '');
    const user = { ...record, company: toCompany(record.company), locale: chooseLocale(record) };
    SessionTransform.config(user);
    User.set(user);
    RuntimeEvents.publishSafe(RUNTIME_EVENTS.USER_INIT);
  },

  /** Sets `Config` from the user's record. Settings that the record lacks are `undefined`. */
  config({ manager, sub_systems, ...record }: UserRecord) {
    const locale = record.locale ?? {};
    setDateLocale(locale.id || PAGE_LOCALE);
    const decimal = locale.decimal_separator;
    const dateFormat = SessionTransform.getDateFormat(locale.date_format);
    const dateHolder = dateFormat?.toLowerCase();
    Config.set({
      features: SessionTransform.getFeatures(sub_systems),
      manager,
      locale: locale.id,
      ampm: locale.time_of_day_am_pm,
      separator: decimal,
      sep: decimal,
      timeTotal: locale.total_time_decimal,
      dateFormat,
      shortYear: dateHolder ? !dateHolder.includes('yyyy') : undefined,
      lang: SessionTransform.getLang(locale.id),
      dateHolder,
      bulkHolder: locale.total_time_decimal ? `0${decimal ?? '.'}00` : '00:00',
      am: formatPattern(Temporal.PlainTime.from({ hour: 1 }), 'a'),
      pm: formatPattern(Temporal.PlainTime.from({ hour: 13 }), 'a'),
      currency_symbol: locale.currency_symbol,
      timeSep: locale.total_time_decimal ? '.' : ':',
    });
  },

  permissions(record: UserRecord) {
    Config.set({ Permissions: record.security_items });
  },

  /** The language as two letters; the service uses "ff" for the French of France. */
  getLang(code?: string) {
    return code === 'fr-FR' ? 'ff' : (code || 'en').slice(0, 2);
  },

  getFeatures(subSystems?: string[] | null) {
    const own = (subSystems ?? []).flatMap((code) => FEATURES.get(code) ?? []);
    return ['dashboard', 'reports', 'employee', ...own];
  },

  getDateFormat(format?: string) {
    return format?.toUpperCase();
  },
};

function toCompany(record?: ServerCompany | null) {
  const { enabled_feature_toggles: toggles, ...company } = record ?? {};
  return { ...company, toggles: toggles ?? [] };
}

/** The user's locale, or another locale of the company if the page's address names one. */
function chooseLocale({ locale, company_locales }: ServerUser): UserLocale {
  const own = { ...locale, id: locale?.id || PAGE_LOCALE };
  if (classicHost.isInClassicHost()) return own;
  const query = new URLSearchParams(location.search);
  const localeId = query.has('lang') ? query.get('localeId') : null;
  const offered = company_locales?.filter(Boolean) ?? [];
  const chosen = offered.find(({ locale_id }) => String(locale_id) === localeId);
  return { ...own, ...chosen };
}
