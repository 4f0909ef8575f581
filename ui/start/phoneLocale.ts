import { LOCALES } from '../platform/runtime/stores/pageLocale';

/** Finds the locale for a language code. Unknown countries get the first locale of their language. */
export function pickPhoneLocale(language: string) {
  const wanted = language.toLowerCase();
  const sameLanguage = `${wanted.split('-')[0]}-`;
  return (
    LOCALES.find((locale) => locale.toLowerCase() === wanted) ??
    LOCALES.find((locale) => locale.startsWith(sameLanguage)) ??
    'en-US'
  );
}

/** Sets the page's language, which determines the language of all texts. */
export function setPhoneLocale() {
  const locale = pickPhoneLocale(navigator.language);
  document.documentElement.lang = locale;
  document.documentElement.dataset.lang = locale;
}
