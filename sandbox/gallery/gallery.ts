import type { UserRecord } from '@tovu/runtime';

/** The gallery is drawn for the signed-in user, whose language the page must have before it starts. */
const response = await fetch('/ta/rest/ui/bootstrap/me?demo=1');
const user: UserRecord = await response.json();
document.documentElement.dataset.lang = user.locale?.id ?? 'en-US';
document.documentElement.lang = user.locale?.id ?? 'en';

if (!('Temporal' in globalThis)) await import('temporal-polyfill/global');
const { startGallery } = await import('./startGallery');
startGallery(user);
