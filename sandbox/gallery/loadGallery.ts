import type { UserRecord } from '@tovu/runtime';
import { LOCALES } from '../../ui/platform/runtime/stores/pageLocale';

/**
 * The component gallery needs a signed-in user, and a language: the one in the address or else the user's
 * own. The page must know the language before the gallery's modules load.
 */
const response = await fetch('/ta/rest/ui/bootstrap/me?demo=1');
const user: UserRecord = await response.json();
const wanted = new URLSearchParams(location.search).get('lang') ?? user.locale?.id;
const locale = LOCALES.find((code) => code === wanted) ?? 'en-US';
document.documentElement.dataset.lang = locale;
document.documentElement.lang = locale;
user.locale = user.company_locales?.find(({ id }) => id === locale) ?? user.locale;

if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
const { startGallery } = await import('./startGallery');
startGallery(user);
