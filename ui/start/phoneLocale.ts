import { LOCALES } from '../platform/runtime/stores/pageLocale';

/** The locale that fits a web view's language best. The first of a language serves all countries without their own. */
export function pickPhoneLocale(language: string) {
  const wanted = language.toLowerCase();
  const sameLanguage = `${wanted.split('-')[0]}-`;
  return (
    LOCALES.find((locale) => locale.toLowerCase() === wanted) ??
    LOCALES.find((locale) => locale.startsWith(sameLanguage)) ??
    'en-US'
  );
}

/** Marks the page, which is what all texts go by. */
export function setPhoneLocale() {
  const locale = pickPhoneLocale(navigator.language);
  document.documentElement.lang = locale;
  document.documentElement.dataset.lang = locale;
}
