import { whenShellReady } from '../platform/core/shell/ShellBridge';
import { DEVICE_KEYS, type UserConfig } from '../platform/core/user/UserConfig';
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

/**
 * The locale of the user who has signed in on this phone, or else the phone's own. The company's site stores
 * the labels of the punch buttons in the user's language, so the app's texts have to be in that one, too.
 */
export async function findPhoneLocale() {
  const language = await readUserLanguage().catch(() => undefined);
  return pickPhoneLocale(language ?? navigator.language);
}

/** Reads the phone's store itself, since `StorageService` would load modules with texts. */
async function readUserLanguage() {
  const { secureStore } = await whenShellReady();
  const stored: UserConfig | '' = JSON.parse(await secureStore.get(DEVICE_KEYS.USER_CONFIG));
  return stored ? stored.user?.locale?.id : undefined;
}

/** Sets the page's language, which determines the language of all texts. */
export function setPageLocale(locale: string) {
  document.documentElement.lang = locale;
  document.documentElement.dataset.lang = locale;
}
