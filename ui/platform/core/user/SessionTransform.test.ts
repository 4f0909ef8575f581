import { Config, User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { emptyEachPart } from '../../runtime/objects/emptyEachPart';
import { getDateLocale, setDateLocale } from '../dates/datePatterns';
import { RUNTIME_EVENTS, RuntimeEvents } from '../events/RuntimeEvents';
import { classicHost } from '../navigation/classicHost';
import { type ServerUser, SessionTransform } from './SessionTransform';

afterEach(() => {
  vi.restoreAllMocks();
  history.replaceState(null, '', location.pathname);
  setDateLocale('en-US');
  User.set({ account_id: null, company: undefined, locale: { id: 'en-US' } });
});

const GERMAN = {
  id: 'de-DE',
  date_format: 'dd.mm.yyyy',
  decimal_separator: ',',
  total_time_decimal: true,
  time_of_day_am_pm: false,
  currency_symbol: '€',
};

test('a loaded user fills both stores, then is announced', () => {
  const handleUser = vi.fn(() => [User.account_id, Config.locale]);
  RuntimeEvents.subscribe(RUNTIME_EVENTS.USER_INIT, handleUser);
  User.set({ photo_href: '/old.png' });
  SessionTransform.user({
    account_id: 5,
    photo_href: '',
    first_week_day: 'SUN',
    company: { id: 3, enabled_feature_toggles: ['NEW_CLOCK'] },
    locale: GERMAN,
    sub_systems: ['TA', 'XX', 'HR'],
  });
  RuntimeEvents.unsubscribe(RUNTIME_EVENTS.USER_INIT, handleUser);

  expect(handleUser).toHaveReturnedWith([5, 'de-DE']);
  expect(User.photo_href).toBeUndefined();
  expect(User.firstWeekDayNumber).toBe(7);
  expect(User.company).toEqual({ id: 3, toggles: ['NEW_CLOCK'] });
  expect(getDateLocale()).toBe('de-DE');
  expect(Config).toMatchObject({
    features: ['dashboard', 'reports', 'employee', 'time', 'hr'],
    locale: 'de-DE',
    lang: 'de',
    ampm: false,
    am: 'am',
    pm: 'pm',
    currency_symbol: '€',
    separator: ',',
    sep: ',',
    timeTotal: true,
    timeSep: '.',
    bulkHolder: '0,00',
    dateFormat: 'DD.MM.YYYY',
    dateHolder: 'dd.mm.yyyy',
    shortYear: false,
  });
});

test('a user without settings is loaded in the language of the page', () => {
  SessionTransform.user({ account_id: 5, locale: GERMAN });
  SessionTransform.user({ account_id: 6 });
  expect(User).toMatchObject({ account_id: 6, company: { toggles: [] }, locale: { id: 'en-US' } });
  expect(Config).toMatchObject({ locale: 'en-US', lang: 'en', bulkHolder: '00:00', timeSep: ':' });
  expect(Config.dateFormat).toBeUndefined();
  expect(getDateLocale()).toBe('en-US');
});

test('what the service sends as null is missing', () => {
  const record = { account_id: 6, company: null, locale: null, sub_systems: null };
  SessionTransform.user({ ...record, company_locales: null } as unknown as ServerUser);
  expect(User).toMatchObject({ company: { toggles: [] }, locale: { id: 'en-US' } });
  expect(User.isToggleEnabled('ANY')).toBe(false);
  SessionTransform.config({ locale: null } as unknown as ServerUser);
  expect(Config.features).toEqual(['dashboard', 'reports', 'employee']);
});

const full: ServerUser = {
  account_id: 6,
  first_week_day: 'SUN',
  sub_systems: ['TA'],
  security_items: {},
  preferences: [{ name: 'A', value: 1 }],
  company: { id: 3, enabled_feature_toggles: ['NEW_CLOCK'] },
  locale: GERMAN,
  company_locales: [{ id: 'fr-FR', locale_id: 12 }],
};
test.each(emptyEachPart(full))('a user without $path is loaded', ({ record }) => {
  SessionTransform.user(record);
  expect(Config.features).toContain('dashboard');
  expect(User.isToggleEnabled('ANY')).toBe(false);
});

test.each([
  ['?lang=fr&localeId=12', 'fr-FR', 'ff', false],
  ['?lang=fr&localeId=99', 'de-DE', 'de', false],
  ['?lang=fr', 'de-DE', 'de', false],
  ['?localeId=12', 'de-DE', 'de', false],
  ['?lang=fr&localeId=12', 'de-DE', 'de', true],
])('with %s in the address the user reads %s', (query, locale, lang, isInClassicHost) => {
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(isInClassicHost);
  history.replaceState(null, '', query);
  const record: ServerUser = { locale: GERMAN, company_locales: [{ id: 'fr-FR', locale_id: 12 }] };
  SessionTransform.user(record);
  expect(Config).toMatchObject({ locale, lang, currency_symbol: '€' });
});

test('a date pattern with a short year says so', () => {
  SessionTransform.config({ locale: { id: 'en-US', date_format: 'mm/dd/yy' } });
  expect(Config).toMatchObject({ dateFormat: 'MM/DD/YY', dateHolder: 'mm/dd/yy', shortYear: true });
});
