/*
 * Checks which locale a page speaks and how the user record answers before and after data arrives.
 * Each test builds its own `UserClass`, so the shared `User` stays untouched.
 */
import { expect, test } from 'vitest';
import { getPageLocale } from './pageLocale';
import { UserClass } from './User';

// The page's locale wins. The browser's is matched without regard to case, so `PT-br` gives the
// listed `pt-BR`, and the unlisted `xx-XX` gives `en-US`.
test.each([
  ['de-DE', 'fr-FR', 'de-DE'],
  [undefined, 'PT-br', 'pt-BR'],
  ['', 'xx-XX', 'en-US'],
])('a page in %s and a browser in %s speak %s', (page, browser, locale) => {
  // Passes an empty text, since without an argument the test page's own locale would be used.
  expect(getPageLocale(page ?? '', browser)).toBe(locale);
});

test('a user who is not known yet has no toggles, preferences or currency', () => {
  const user = new UserClass();
  expect(user.isToggleEnabled('ANY')).toBe(false);
  expect(user.getPreference('any')).toBe(undefined);
  expect([user.getEECurrencyCode(), user.getEECurrencySymbol()]).toEqual(['', '']);
  expect([user.isMultiCurrencyEnabled, user.isPartnerCompany]).toEqual([false, false]);
});

test('only a missing currency symbol of the employee gives way to the company', () => {
  const user = new UserClass();
  user.set({ locale: { currency_symbol: '€' } });
  expect(user.getEECurrencySymbol()).toBe('€');
  // `set` replaces the whole `locale` rather than merging it, so the company's symbol has to be
  // given again. The empty text then wins over `€`.
  user.set({ locale: { currency_symbol: '€', employee_currency_symbol: '' } });
  expect(user.getEECurrencySymbol()).toBe('');
});

test('turning a preference over makes a new list, an unknown one keeps it', () => {
  const user = new UserClass();
  const preferences = [
    { name: 'a', value: true },
    { name: 'b', value: true },
  ];
  user.set({ preferences });
  user.togglePreference('c');
  // The same list object must remain, which works because `set` stores the given list without
  // copying it.
  expect(user.preferences).toBe(preferences);
  user.togglePreference('b');
  expect(user.preferences).toEqual([preferences[0], { name: 'b', value: false }]);
  // The inverted entry is a copy, so whoever holds the old list still sees `true`.
  expect(preferences[1]?.value).toBe(true);
});

test('no answer of the service takes the methods of the user', () => {
  const user = new UserClass();
  // The parsed text has an own `__proto__` key. Copying it would replace the user's prototype with
  // `{}`, and `isToggleEnabled` would be gone.
  user.set(JSON.parse('{ "first_name": "Zoë", "__proto__": {} }'));
  expect(user.first_name).toBe('Zoë');
  expect(user.isToggleEnabled('ANY')).toBe(false);
});
