import { createRegions, REGION_NAMES } from '../../../ui/platform/app/container/settings';
import { SHELL_READY_EVENT } from '../../../ui/platform/core/shell/ShellBridge';
import { createBridge } from './bridge';
import { isOnPhone } from './isOnPhone';
import { movePageTime } from './pageTime';
import { changeSettings, getSettings } from './settings';
import { handOverPunches, welcomePhone } from './sitePages';
import { store } from './store';
import { simulateWebView } from './webView';

const shell = { getSettings, changeSettings, store };

declare global {
  interface Window {
    /** Changes the simulated phone's settings, from a test or the browser's console. */
    sandbox?: { shell: typeof shell };
  }
}

const { ahead } = document.currentScript?.dataset ?? {};
if (ahead) movePageTime(Number(ahead));

if (isOnPhone()) {
  const language = new URLSearchParams(location.search).get('lang');
  if (language) changeSettings({ language });
  simulateWebView();
  window.sandbox = { shell };
  // All regions of the service are on this machine.
  globalThis.appSettings = { regions: createRegions(REGION_NAMES.map(() => location.origin)) };
  const isSite = /^\/ta\/[^/]+\.home$/.test(location.pathname);
  if (isSite && getSettings().isConnected) handOverPunches();
  // As on a real phone, the app's native part is ready only after some of the client's modules have run.
  document.addEventListener('DOMContentLoaded', () => {
    window.shellBridge = createBridge();
    document.dispatchEvent(new Event(SHELL_READY_EVENT));
    if (isSite) welcomePhone();
    // Ignores a failure, since the script of the service worker doesn't exist in development.
    if (isSite) keepFiles().catch(() => {});
  });
}

/** Stores the app's files in the user's language, which is the site's. */
async function keepFiles() {
  const { lang } = document.documentElement.dataset;
  await navigator.serviceWorker?.register(`/app/files.js?locale=${lang}`);
}
